/*
 * Draws the rows of the ride list. RideScroll looks up the identifier behind a row's index and
 * gives it to the RideNode there, which shows a Varnek with its rider and slots, or a line of text
 * for leaving, storing or an empty list. Each Setup reads the save and the party anew, so a change
 * shows once the rows are set up again.
 */
#include "menus/ride/ride_scroll.h"

#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/windows/item_ui_data_view.h"
#include "menus/common/party_walk.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;

namespace {
constexpr int ICON_IDEA_OPEN = 24, ICON_LOCKED = 25, ICON_PSV_OPEN = 26;

// Of what nobody rides, the menu can't offer anything, but it can tell where it is.
int EmptyText() {
  const SaveDataManager& save = *SaveDataManager::Instance();
  int owned = 0, stored = 0;
  for (int id = 0; id < ConstantName::VNK_ROCK_ID; ++id) {
    if (!save.Vnk_IsEntry(id)) continue;
    ++owned;
    // The comparison adds 1 or 0. Three owned and three in the garage give the garage text, two of
    // three the plain one. With none owned 0 would equal 0, hence the test for owned > 0 below.
    stored += save.Vnk_GetMapID(id) == ConstantName::VNK_GARRAGE_ID;
  }
  return owned > 0 && stored == owned ? RIDE_IN_GARAGE_ID : UTIL_EMPTY_ID;
}

void SetMark(TextureImage& mark, int icon) {
  ItemUIDataView::SetIconDataAtTexture(mark, icon, {1, 1, 1, 1});
}
}  // namespace

void RideNode::fields(Fields& f) {
  Btn_Scroll::fields(f);
  needed(f)("info", m_info_root)("rider", m_human_create_root)("varnek", m_varnek_create_root);
  needed(f)("name", m_name)("title", m_non_data);
  f("ideas", m_idea_slot)("passives", m_psv_slot);
}

void RideNode::Setup(int id) {
  // Both halves are switched every time, so a node that showed a Varnek before can turn into a
  // line of text and back.
  m_info_root->setActive(RideRow::IsVarnek(id));
  m_non_data->object().setActive(!RideRow::IsVarnek(id));
  if (RideRow::IsVarnek(id)) return SetVarnek(id);
  // Has to come before VarnekOf, as the empty row carries no Varnek whose name could be looked up.
  if (id == IdScroll::EMPTY) return m_non_data->setText(GetLocaleText(EmptyText()));
  const std::string& name = LoadDataManager::Instance()->Vnk_GetName(RideRow::VarnekOf(id));
  m_non_data->setText(
      Format(RideRow::IsStore(id) ? RIDE_STORE_ID : RIDE_OFF_ID, {{"【ヴァルネク】", name}}));
}

void RideNode::SetVarnek(int vnk_id) {
  const SaveDataManager& save = *SaveDataManager::Instance();
  m_name->setText(LoadDataManager::Instance()->Vnk_GetName(vnk_id));
  m_varnek_create_root->ShowVarnek(vnk_id);
  const std::vector<PartyWalk::sMember> riders = PartyWalk::Riders();
  const auto rider = std::ranges::find(riders, vnk_id, &PartyWalk::sMember::vnk_id);
  // Clears the figure when nobody rides it, or a rider shown earlier in this node would remain.
  rider == riders.end() ? m_human_create_root->Clear()
                        : m_human_create_root->ShowChr(rider->chr_id);
  // The number of marks comes from the icons bound in the scene, not from the save; each icon's
  // position is the slot it asks about.
  for (int p = 0; p < std::ssize(m_idea_slot); ++p)
    SetMark(*m_idea_slot[p], save.Vnk_IsIdea_Release(vnk_id, p) ? ICON_IDEA_OPEN : ICON_LOCKED);
  for (int p = 0; p < std::ssize(m_psv_slot); ++p)
    SetMark(*m_psv_slot[p], save.Vnk_IsReleasePsv(vnk_id, p) ? ICON_PSV_OPEN : ICON_LOCKED);
}

void RideScroll::SetNodeUnique(int index, Object& node) {
  // Without a RideNode for this index there is nothing to fill.
  if (RideNode* row = Bind<RideNode>(index, node)) row->Setup(GetID(index));
}
