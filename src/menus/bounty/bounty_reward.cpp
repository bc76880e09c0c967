/*
 * Pays the reward as soon as the screen opens; the button merely confirms what was already
 * credited. Reward_ProcStart calls PayOut and keeps the callback, Reward_MainProc waits for the
 * button each frame, and Accept closes directly or after a message about items that didn't fit.
 * Close runs the callback last.
 */
#include "menus/bounty/bounty_reward.h"

#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "engine/ui/toast.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/item_row.h"
#include "menus/common/menu_input.h"
#include "menus/common/menu_text.h"
#include "menus/common/ware.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;

void Bounty_RewardScroll::SetNodeUnique(int index, Object& node) {
  const Ware ware(GetID(index));
  if (auto* row = Bind<ItemRow>(index, node)) row->Show(ware.kind, ware.row);
}

void BountyRewardCtrl::fields(Fields& f) {
  needed(f)("gold", m_reward_gold)("scroll", m_reward_scroll)("focus", m_reward_connector);
}

void BountyRewardCtrl::Reward_ProcStart(Action on_close) {
  m_on_close = std::move(on_close);
  SetOpen(true);
  PayOut();
  m_reward_connector->Initialize();
  MenuInput::PlaySE(ConstantName::SE_GET_REWARD);
}

void BountyRewardCtrl::PayOut() {
  SaveDataManager& save = *SaveDataManager::Instance();
  int gold = 0;
  std::vector<int> items;
  save.Qst_GetReward(gold, items);
  save.User_AddGold(gold);
  m_reward_gold->setText(MenuText::Gold(gold));

  m_reward_item_max = false;
  m_reward_scroll->Register();
  for (int id : items) {
    const Ware ware(id);
    // Has to be asked before Add(), and item by item: with room for one and two of the same in the
    // reward, the first fits and the second sets the flag. The |= keeps it set for the items after
    // that.
    m_reward_item_max |= !ware.HasRoomFor(1);
    ware.Add(1);
    m_reward_scroll->AddIndexes(id);
  }
  m_reward_scroll->Rebuild();
}

void BountyRewardCtrl::Reward_MainProc() {
  if (!IsEnable() || MenuInput::BoxProc()) return;
  // Back doesn't leave this screen; it shows a notice and skips the rest of the frame.
  if (GamePadController::PUSH_BACK_ONE()) return Toast::show(GetLocaleText(ANDROID_NON_BACKKEY_ID));

  m_reward_scroll->KeyProc();
  m_reward_connector->KeyProc();
  if (BtnEvent::Take().uniq == eButtonUniqueType::Menu_Common_Yes) Accept();
}

void BountyRewardCtrl::Accept() {
  if (!m_reward_item_max) {
    MenuInput::PlaySE(ConstantName::SE_BUY_SELL);
    return Close();
  }
  MenuInput::PlaySE(ConstantName::SE_CURSOR_CONFIRM);
  // The box outlasts this call, so the callback tests whether the screen still exists before it
  // closes it.
  MenuInput::Tell(GetLocaleText(BOUNTY_REWARD_ITEM_FULL_ID), [self = Ref(this)] {
    if (self) self->Close();
  });
  // Applies to the box that is open, so it has to come after Tell().
  UIManager::Instance()->SysMes_SetBtnSE(ConstantName::SE_BUY_SELL, ConstantName::SE_CANCEL);
}

void BountyRewardCtrl::Close() {
  SetOpen(false);
  m_on_close();
}
