#include "battle_view/commands/battle_commands.h"

#include "battle_view/battle_view.h"
#include "frame/windows/ui_manager.h"
#include "progress/user_cache_manager.h"

void BattleCommands::Initialize(BattleView& view) {
  m_view = &view;
}

void BattleCommands::Cmd_Init_PrevTurn() {
  BattleScene& btl = m_view->Battle();
  if (btl.CalcSkl_EvtSet(UserCacheManager::Instance()->m_encnt_list_p, 0, BattleScene::eEvt::Enc) !=
      -1)
    btl.CalcSkl_EvtPlay();
  UIManager::Instance()->SetEventSystemEnable(true);
  m_view->View_Add(true, true).AlyUI_ShowMove(0.25f / btl.GetBtlSpd(), 0.1f / btl.GetBtlSpd());
  btl.m_cmd_first_proc = false;
  btl.RequestTurnChange(BattleScene::TURN_CMD_INIT_ALY);
}

void BattleCommands::Cmd_Init_Turn() {
  BattleScene& btl = m_view->Battle();
  if (btl.TurnCalc_DeadCheck(false)) return;
  if (btl.m_cmd_first_proc) return btl.RequestTurnChange(BattleScene::TURN_CMD_STACK);
  btl.Calc_SetChrAct_Auto(btl.GetActer());
  btl.Calc_Initialize();
  btl.RequestTurnChange(BattleScene::TURN_CALC_PROC_PREV);
}
