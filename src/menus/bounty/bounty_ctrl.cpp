/*
 * Runs the bounty board as a screen beside the map. ProcStart opens it on the first row, and
 * MainProc then has to be called each frame: it moves through the list, takes the clicks and hands
 * over to Hint_Proc while the hint is open. SetDelta makes a row the current one and fills all the
 * texts and the preview from it; m_list_p keeps that row for the hint. The reward screen runs
 * apart from this, through the Reward_ methods.
 */
#include "menus/bounty/bounty_ctrl.h"

#include "core/story_flags.h"
#include "core/util_text.h"
#include "data/load_data_manager.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/menu_input.h"
#include "menus/common/menu_text.h"
#include "menus/common/ware.h"

void BountyCtrl::fields(Fields& f) {
  needed(f)("scroll", m_scroll)("name", m_name)("gold", m_gold)("item", m_item)("size", m_size);
  needed(f)("place", m_map)("flavor", m_flavor)("preview", m_preview);
  needed(f)("hintButton", m_hint_btn_object)("hint", m_hint_connector)("hintText", m_hint_text);
  // Not among the needed ones, so Reward_MainProc tests it before use.
  f("reward", m_reward);
}

void BountyCtrl::Initialize(UISwitch map_ui_enable, Action reward_release,
                            Action resolution_convert) {
  SetOpen(false);
  m_map_ui_enable = std::move(map_ui_enable);
  m_func_reward_release = std::move(reward_release);
  m_func_resolution_convert = std::move(resolution_convert);
}

// --- the board

void BountyCtrl::ProcStart(bool after_ui_show) {
  m_after_ui_show = after_ui_show;
  // The mark for new bounties goes out when the board is opened with false, not when it is opened
  // with true.
  if (!after_ui_show) StoryFlags::Current()->ms_EV_EF_SET(ConstantName::FLG_BOUNTY_NEW_INFO, false);
  SetOpen(true);
  m_map_ui_enable(false);
  SetHint(false);
  m_scroll->Rebuild();
  SetDelta(m_scroll->GetFirstIndex());
}

void BountyCtrl::FuncBack() {
  m_preview->Eff_Release();
  SetOpen(false);
  // Shows the map's widgets again or keeps them hidden, as ProcStart was told. In the second case
  // the release action follows at the end.
  m_map_ui_enable(m_after_ui_show);
  m_func_resolution_convert();
  if (!m_after_ui_show) m_func_reward_release();
}

void BountyCtrl::MainProc() {
  if (!IsEnable()) return;
  MenuInput::CancelClicks(GetBackBtn());
  // Has to return before the Take() below, which would empty the clicks that Hint_Proc asks for.
  if (m_hint_proc) return Hint_Proc();

  m_preview->Eff_LoadCheck();
  // The key presses the hint button itself, so key and tap end in the same branch below.
  if (GamePadController::PUSH_CIRCLE_ONE())
    UIManager::RequestBtnClick(m_hint_btn_object);
  else
    m_scroll->KeyProc();

  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack()) return FuncBack();
  // -1 means that no row was clicked. A click on the current row is dropped, which spares loading
  // the same preview again.
  if (event.sel != -1 && event.sel != m_list_p) SetDelta(event.sel);
  if (event.uniq == eButtonUniqueType::Menu_Quest_Hint) SetHint(true);
}

void BountyCtrl::SetDelta(int id) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const bool none = id == IdScroll::EMPTY;
  m_list_p = id;
  m_scroll->Follow(id);
  m_name->setText(none ? MenuText::Empty() : data.Qst_GetName(id, false));
  m_gold->setText(MenuText::Gold(none ? 0 : data.Qst_GetGold(id)));
  m_item->setText(Ware(none ? -1 : data.Qst_GetItem(id)).Name());
  m_size->setText(none ? "0.0 m" : data.Qst_GetSize(id));
  m_map->setText(none ? MenuText::Empty() : data.Qst_GetMap(id));
  m_flavor->SetText(data.Qst_GetText(id));
  m_hint_btn_object->setActive(!none);
  // An empty board has no effect, position or scale to look up, so the preview is cleared instead.
  if (none) return m_preview->Clear();
  m_preview->Show({data.Qst_GetEff(id), data.Qst_GetPos(id), data.Qst_GetScale(id).x});
}

void BountyCtrl::SetHint(bool show) {
  m_hint_proc = show;
  m_hint_connector->object().setActive(show);
  m_preview->SetCovered(show);
  if (!show) return;
  // The hint is looked up when it opens, for the row that SetDelta chose last.
  std::string hint = LoadDataManager::Instance()->Qst_GetHint(m_list_p);
  Util::ReplaceAll(hint, "%r", "\n");
  m_hint_text->SetText(hint);
  // Comes after the window was made active and its text was set.
  m_hint_connector->Initialize();
}

void BountyCtrl::Hint_Proc() {
  m_hint_connector->KeyProc();
  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack() || event.uniq == eButtonUniqueType::Menu_Common_Yes) SetHint(false);
}

// --- the rewards

void BountyCtrl::Reward_ProcStart() {
  m_map_ui_enable(false);
  m_reward->Reward_ProcStart(
      [release = m_func_reward_release, convert = m_func_resolution_convert] {
        release();
        convert();
      });
}

void BountyCtrl::Reward_MainProc() {
  if (m_reward) m_reward->Reward_MainProc();
}
