/*
 * Fills one passive slot from the game data and the save data. Initalize first settles whether the
 * slot can be chosen; the lock, the icon, the texts and their colour then follow from that, and
 * the screen asks the same CanSelect before it confirms.
 */
#include "menus/passive/menu_psv_node.h"

#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "frame/windows/optional_ui.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;
using namespace OptionalUI;

void MenuPsvNode::fields(Fields& f) {
  f("lock", m_lock_icon)("icon", m_icon)("title", m_title)("name", m_name)("text",
                                                                           m_description_text);
}

void MenuPsvNode::Initalize(int vnk_id, int slot) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const SaveDataManager& save = *SaveDataManager::Instance();
  const int psv = data.Vnk_GetPsvID(vnk_id, slot);
  // An empty slot is tested first, so it reports No_Passive whatever its release state is.
  m_err_type = psv == -1                             ? ePsvNodeErr_Type::No_Passive
               : save.Vnk_IsReleasePsv(vnk_id, slot) ? ePsvNodeErr_Type::None
                                                     : ePsvNodeErr_Type::No_Release;
  // CanSelect reads the m_err_type set just above, so this must not move up.
  const bool in_use = CanSelect() && save.Vnk_GetUsePassiveSlot(vnk_id) == slot;
  SetText(m_title, psv == -1 ? GetLocaleText(PSV_NOT_SET_ID)
                   : in_use  ? GetLocaleText(EQP_EQUIPED_ID)
                             : "");

  Show(m_lock_icon, !CanSelect());
  Show(m_icon, CanSelect());
  SetIcon(m_icon, ItemUIDataView::eItemType::Psv, psv);
  SetText(m_name, psv == -1 ? GetLocaleText(UTIL_EMPTY_ID) : data.Psv_GetName(psv));
  SetText(m_description_text, psv == -1 ? GetLocaleText(UTIL_EMPTY_ID) : data.Psv_GetText(psv));
  const Color color =
      CanSelect() ? ConstantName::GetTextColor_Default() : ConstantName::GetTextColor_Gray();
  SetColor(m_name, color);
  // The hyphenated text is reached through its own control, hence the test before the pointer is
  // followed.
  if (m_description_text) SetColor(m_description_text->GetTextCtrl(), color);
}
