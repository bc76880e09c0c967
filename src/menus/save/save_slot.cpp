/*
 * Fills the summary of a save from its slot. Save_Slot finds out first whether the slot is used,
 * hides what an unused one can't tell, and has a Save_Chr draw each place of the party that is
 * taken. A Save_Chr keeps the two figures it made, so that the next Setup can replace them.
 */
#include "menus/save/save_slot.h"

#include "core/util_game.h"
#include "data/load_data_manager.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/effects/qv_xml_anim_ctrl.h"
#include "menus/save/save_ui_ctrl.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

namespace {
void ShowFigure(Object& root, Ref<Object>& figure, Qv_XmlAnim_Data* sheet) {
  // Removes the former figure first, or repeated calls would pile figures up under the root. The
  // Ref is cleared as well, so without a sheet the place is simply empty.
  if (figure) figure->destroy();
  figure = nullptr;
  if (sheet)
    Util_Game::Create_XmlAnim(root, figure, *sheet, Qv_XmlAnim_Ctrl::eViewType::RawImage, 1, 0);
}
}  // namespace

void Save_Chr::fields(Fields& f) {
  needed(f)("name", m_name)("level", m_level)("human", m_human_root)("varnek", m_varnek_root);
}

void Save_Chr::Setup(int slot, int place, int id) {
  const SaveDataManager& save = *SaveDataManager::Instance();
  const UserCacheManager& cache = *UserCacheManager::Instance();
  m_name->setText(save.Slot_GetChrName(slot, place));
  m_level->setText("Lv." + std::to_string(save.Slot_GetChrLv(slot, place)));
  ShowFigure(*m_human_root, m_human, cache.PartySaveXmls_Get(id));
  ShowFigure(*m_varnek_root, m_varnek, cache.VarnekXmls_Get(save.Slot_GetVarnekID(slot, place)));
}

void Save_Slot::fields(Fields& f) {
  needed(f)("title", m_title)("clearMark", m_clear_mark)("autoMark", m_auto_mark)("place", m_place);
  needed(f)("clock", m_clock)("time", m_time)("party", m_chr_area);
  f("members", m_chrs);
}

void Save_Slot::Setup(int slot) {
  SaveDataManager& save = *SaveDataManager::Instance();
  const bool used = save.Slot_IsExsist(slot, true);
  // -1 stands for no place and leaves the text empty, so an unused slot never asks for a map's
  // name.
  const int map = used ? save.Slot_GetMapID(slot) : -1;
  m_title->setText(SaveUICtrl::GetSlotName(slot));
  m_clear_mark->setActive(used && save.Slot_IsClearData(slot));
  m_auto_mark->setActive(slot == SaveUICtrl::SLOT_AUTO);
  m_place->setText(map == -1 ? "" : LoadDataManager::Instance()->MapText_GetName(map));
  m_clock->setActive(used);
  m_time->object().setActive(used);
  // Set for an unused slot too, where the line above has hidden it.
  m_time->setText(SaveDataManager::User_GetPlayTimeString(save.Slot_GetPlayTime(slot)));

  m_chr_area->setActive(used);
  // An unused slot skips the loop: the whole area is hidden, so members left from an earlier Setup
  // don't show.
  for (int place = 0; used && place < std::ssize(m_chrs); ++place) {
    const int id = save.Slot_GetChrID(slot, place);
    // A party may have fewer members than the row has places; -1 marks a free one, which is hidden
    // and not set up.
    m_chrs[static_cast<size_t>(place)]->object().setActive(id != -1);
    if (id != -1) m_chrs[static_cast<size_t>(place)]->Setup(slot, place, id);
  }
}
