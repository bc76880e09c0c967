/*
 * Leads an ally from the start of the turn to a chosen action. Cmd_Init_Turn brings in the panel,
 * Cmd_Turn reads the input, Cmd_Run opens a window, a second row or the aiming, TgtSel_Update
 * waits for a target, and TurnTarget_AlyChange hands the action to the rules. RequestTurnChange
 * moves between these stages, which share m_cmd_sel and m_cmd_skl_id in the battle. Keys mostly
 * ask for a click on a button, so that they end up in the same BtnEvent as touches. Initialize
 * must come before all of it.
 */
#include "battle_view/commands/battle_commands.h"

#include "battle_view/battle_view.h"
#include "battle_view/commands/btl_escape.h"
#include "battle_view/commands/lists/choice_window.h"
#include "battle_view/commands/panel/auto_label.h"
#include "battle_view/status/btl_status.h"
#include "data/audio/audio_manager.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/game_pad_manager.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

namespace {
using B = BattleScene;
using Code = eButtonUniqueType;
using Pad = GamePadController;
using eAct = BattleScene::eAct;

// Seconds of the panel's moves, before the battle's speed divides them.
constexpr float MOVE_TIME = 0.1f, MOVE_DELAY = 0.05f, FIRST_MOVE_TIME = 0.25f,
                FIRST_MOVE_DELAY = 0.1f, OPTION_FADE_TIME = 0.2f;

int Cmd_ConvCndToAct(int cmd) {
  // Indexed by the command's number, so the order must match the CMD_ values: 1 gives Guard. A
  // number outside the table gives None.
  constexpr int ACTS[] = {eAct::Attack,         eAct::Guard,       eAct::Item,
                          eAct::None,           eAct::Attack_Main, eAct::Attack_Sub,
                          eAct::Attack_Special, eAct::Skl,         eAct::Auto};
  return cmd >= 0 && cmd < std::ssize(ACTS) ? ACTS[cmd] : eAct::None;
}

int CmdOf(int uniq) {
  // The button codes from Attack to Atk_Skill must be consecutive and in the order of the
  // commands, as the distance from Attack is the command. Other buttons give -1.
  const bool is_cmd = uniq >= Code::Battle_Command_Attack && uniq <= Code::Battle_Command_Atk_Skill;
  return is_cmd ? uniq - Code::Battle_Command_Attack : -1;
}

void PlaySE(int se) {
  AudioManager::Instance()->SE_Play(se);
}
}  // namespace

void BattleCommands::fields(Fields& f) {
  needed(f)("back", m_back_btn)("panel", m_cmd_ctrl)("options", m_option_ctrl);
  needed(f)("autoLabel", m_auto_label)("escape", m_esc_ctrl)("status", m_status_ctrl);
  needed(f)("tutorial", m_tutorial);
  f("skills", m_skl_ctrl)("items", m_item_ctrl)("specials", m_special_ctrl);
}

void BattleCommands::Initialize(BattleView& view) {
  m_view = &view;
  // Built here and not with the object, because they need the view and the parts that fields has
  // filled in.
  m_option_input.emplace(view, *m_option_ctrl, *m_auto_label, m_back_key);
  m_targets.emplace(view);
  m_cmd_ctrl->Initialize();
  m_option_ctrl->SetOptEnable(false);
  m_auto_label->AutoLabel_SetEnable(false);
  m_esc_ctrl->Close();
  m_tutorial->Initialize();
  for (ChoiceWindow* window : {m_skl_ctrl, m_item_ctrl, m_special_ctrl}) window->SetEnable(false);
  SetBackBtnEnable(false);
}

BattleScene& BattleCommands::Btl() const {
  return m_view->Battle();
}

Chr_Aly& BattleCommands::Acter() const {
  return Btl().GetAly(Btl().m_act_order.m_chr_p);
}

void BattleCommands::Status_Hide() {
  m_status_ctrl->object().setActive(false);
}

void BattleCommands::Option_Proc() {
  // Until Initialize has run there is no input to process.
  if (!m_option_input) return;
  m_option_input->Cmd_ProcOpt(true);
  m_auto_label->AutoLabel_Proc();
}

// --- the beginning of the battle and of a turn

void BattleCommands::Cmd_Init_PrevTurn() {
  BattleScene& btl = Btl();
  // A result of -1 means that no event is set for this encounter, and there is nothing to play.
  if (btl.CalcSkl_EvtSet(UserCacheManager::Instance()->m_encnt_list_p, 0, B::eEvt::Enc) != -1)
    btl.CalcSkl_EvtPlay();
  UIManager::Instance()->SetEventSystemEnable(true);
  const float speed = btl.GetBtlSpd();
  m_view->View_Add(true, true).Option_FadIn(OPTION_FADE_TIME / speed);
  m_view->View_Add(true, true).OrderUI_FadIn(0.3f / speed);
  m_view->View_Add(true, true).AlyUI_ShowMove(FIRST_MOVE_TIME / speed, FIRST_MOVE_DELAY / speed);
  // From now on Cmd_Init_Turn passes its branch for the first time and lets an ally act.
  btl.m_cmd_first_proc = false;
  m_option_input->Start();
  btl.RequestTurnChange(B::TURN_CMD_INIT_ALY);
}

void BattleCommands::Cmd_Init_Turn() {
  BattleScene& btl = Btl();
  // If this returns true, no step is queued and no turn change is requested here.
  if (btl.TurnCalc_DeadCheck(false)) return;
  // Forgetting the last ally makes the skill window build a fresh list when it first opens in this
  // turn.
  btl.m_cmd_sel = btl.m_cmd_skl_prev_chr_id = -1;
  if (m_option_ctrl->IsAutoON()) {
    ShowActer();
    // The panel isn't brought in for an automatic action, and the last argument skips hiding it.
    return TurnTarget_AlyChange(eAct::Auto, TargetSelection::NO_SINGLE_TGT, true);
  }

  btl.Calc_Turn_Counter();
  const bool first = btl.m_cmd_first_proc;  // a wanted enemy was shown, and nobody acts yet
  const float speed = btl.GetBtlSpd();
  const BattleSceneObject& look = m_view->Look();
  const Camera& camera = m_view->Cameras().GetCamera(false);
  auto step = [&] { return m_view->View_Add(true, true); };
  // The shift is the distance between two points of the viewport, converted to world units.
  // Tgt_TurnStartPrevSetup takes it back with a zero vector.
  step().Pinchi_Update(look.UpZoomTime / speed, {}, {},
                       camera.viewportToWorld(look.UpZoomCenterViewPort) -
                           camera.viewportToWorld(look.DefaultZoomCenterViewPort));
  step().Cmd_ShowMoveX((first ? FIRST_MOVE_TIME : MOVE_TIME) / speed,
                       (first ? FIRST_MOVE_DELAY : MOVE_DELAY) / speed);
  step().Option_FadInWithout(0);
  step().Option_DarkOff();
  if (first) {
    // The panel slides in but takes no presses yet, and the acting ally isn't touched on this
    // path.
    m_cmd_ctrl->SetInteractable(false);
    btl.m_buf_proc_cut = 0;
    return btl.RequestTurnChange(B::TURN_CMD_STACK);
  }

  m_view->View_Add(false, true).Camera_Move(eCamTurn::Cam_Aly);
  // wait_to_finish is false, so the command can be chosen while the camera is still moving.
  m_view->View_Add(true, false)
      .Camera_Move_Tgt(true, Acter().GetChrP(), BattleCamera::CAM_MOVE_TGT_TIME);
  m_view->View_Add(true, false).Camera_ShowEnys();
  ShowActer();
  MenuReset();
  m_option_ctrl->SetInteractable(true);
  btl.TurnCalc_ViewProc();
  btl.RequestTurnChange(B::TURN_CMD);
}

void BattleCommands::ShowActer() {
  // Everybody is greyed before the acting ally is taken out again; the other way round he would be
  // grey as well.
  m_view->View_Add(true, true).AlyUI_AllGrayOn();
  m_view->View_Add(true, true).AlyUI_GrayOff(Acter().GetChrP());
  m_view->View_Add(true, true).AlyUI_SelectOn(Acter().GetChrP());
}

// --- the command

void BattleCommands::Cmd_Turn() {
  // An open window takes the whole frame, and after it the escape dialog, so the panel's keys and
  // buttons don't react behind them.
  if (ChoiceWindow* window = WindowOf(Btl().m_cmd_sel); window && window->CheckEnable())
    return Window_Proc(*window);
  if (m_esc_ctrl->IsOpen()) return Escape_Proc();

  m_option_input->Cmd_ProcOpt(false);
  Cmd_KeyProc();
  const int uniq = BtnEvent::Take().uniq;
  // Tested before the buttons, so automatic battle wins over a press in the same frame.
  if (m_option_ctrl->IsAutoON()) return Cmd_Run(B::CMD_AUTO);
  if (uniq == Code::Menu_Back) return MenuBack();
  if (uniq == Code::Battle_Option_Escape) return m_esc_ctrl->Open(Btl());
  if (CmdOf(uniq) != -1) Cmd_Run(CmdOf(uniq));
}

void BattleCommands::Cmd_KeyProc() {
  if (Pad::PUSH_R1_ONE()) UIManager::RequestBtnClick(m_option_ctrl->GetEscBtn());
  if (Pad::PUSH_SQUARE_ONE()) UIManager::RequestBtnClick(m_status_ctrl->GetBtnObject());
  m_cmd_ctrl->GetBtnConnector().KeyProc();
  if (GamePadManager::m_hardkey_enable) m_cmd_ctrl->ShowFocus(Acter());

  // The back key counts as Cross too, so it is tested first, and the else keeps one press from
  // clicking twice. It goes back if the back button is showing, and otherwise asks to escape.
  if (!m_option_ctrl->IsAutoON() && m_back_key.PushAndroidBackKey(true)) {
    UIManager::RequestBtnClick(m_back_btn->activeInTree() ? GetBackBtn()
                                                          : m_option_ctrl->GetEscBtn());
  } else if (Pad::PUSH_CROSS_ONE()) {
    UIManager::RequestBtnClick(m_back_btn);
  }
}

void BattleCommands::Cmd_Run(int cmd) {
  BattleScene& btl = Btl();
  // Set before the switch, because WindowOf and the aiming look it up there.
  btl.m_cmd_sel = cmd;
  Chr_Aly& aly = Acter();
  switch (cmd) {
    case B::CMD_ATK:
      return Cmd_Attack();
    case B::CMD_GUARD:
      PlaySE(ConstantName::SE_CHANGE);
      // Guarding and automatic action both need no target and differ only in the sound.
      [[fallthrough]];
    case B::CMD_AUTO:
      return TurnTarget_AlyChange(Cmd_ConvCndToAct(cmd), TargetSelection::NO_SINGLE_TGT, false);
    case B::CMD_RIDE:
      // Changing the ride doesn't use up the turn: no turn change is requested, and the panel goes
      // on.
      if (aly.CanRide()) btl.Swap_Ride(aly.GetChrP());
      return;
    case B::CMD_ATK_MAIN:
      if (aly.Get_MainWeapon().CanUse()) Cmd_Aim(aly.Get_MainWeapon().GetSkillID());
      return;
    case B::CMD_ATK_SUB:
      return Cmd_Aim(aly.Get_SubWeapon().GetSkillID());
    case B::CMD_ATK_SKILL:
      PlaySE(ConstantName::SE_CURSOR_CONFIRM);
      // The list is rebuilt only for another ally. With id 7 the first opening finds -1 and builds
      // it, the second finds 7 and keeps it.
      return Window_SetEnable(true,
                              std::exchange(btl.m_cmd_skl_prev_chr_id, aly.GetID()) != aly.GetID());
    default:
      PlaySE(ConstantName::SE_CURSOR_CONFIRM);
      Window_SetEnable(true, true);
  }
}

void BattleCommands::Cmd_Attack() {
  Chr_Aly& aly = Acter();
  if (!aly.IsMachine()) {
    // A weapon without a skill gives -1, and the ally's normal attack takes its place.
    const int of_weapon = aly.Get_Weapon().GetSkillID();
    return Cmd_Aim(of_weapon != -1 ? of_weapon : aly.Skl_GetNormalID());
  }
  PlaySE(ConstantName::SE_CURSOR_CONFIRM);
  SetBackBtnEnable(true);
  // A machine has several weapons, so a second row of buttons comes up and nothing is aimed yet.
  m_cmd_ctrl->SwapBtnConnector(aly, true);
}

void BattleCommands::Cmd_Aim(int skl_id) {
  // Without a skill the press has no effect, not even a sound.
  if (skl_id == -1) return;
  PlaySE(ConstantName::SE_CHANGE);
  // TurnTarget_AlyChange reads this id once a target is confirmed, so it must be stored before the
  // aiming starts.
  Btl().m_cmd_skl_id = skl_id;
  TgtSel_SetupUI(TargetRange::OfSkill(skl_id));
}

void BattleCommands::MenuBack() {
  // On the first row there is nothing to go back to.
  if (m_cmd_ctrl->IsAtkRow()) MenuReset();
}

void BattleCommands::MenuReset() {
  SetBackBtnEnable(false);
  m_cmd_ctrl->SwapBtnConnector(Acter(), false);
}

// --- windows

ChoiceWindow* BattleCommands::WindowOf(int cmd) const {
  if (cmd == B::CMD_ITEM) return m_item_ctrl;
  if (cmd == B::CMD_ATK_SKILL) return m_skl_ctrl;
  return cmd == B::CMD_ATK_SPECIAL ? m_special_ctrl.get() : nullptr;
}

void BattleCommands::Window_SetEnable(bool enable, bool new_list) {
  // m_cmd_sel must be a command that has a window, since WindowOf gives null for the others.
  ChoiceWindow& window = *WindowOf(Btl().m_cmd_sel);
  window.SetEnable(enable);
  if (new_list) window.SetList(Btl(), Acter());
  // When a window closes over the attack row, the back button stays, because that row can still be
  // left.
  SetBackBtnEnable(enable || m_cmd_ctrl->IsAtkRow());
  for (const auto& ui : m_view->Windows().Alys()) ui->Buf_SetActive(!enable);
}

void BattleCommands::Window_Proc(ChoiceWindow& window) {
  const eChoice choice = window.MainProc(Btl(), Acter(), m_back_btn);
  if (choice == eChoice::None) return;
  Window_SetEnable(false, false);
  // The press that closed the window may still be held. Unless it is marked as used, Cmd_KeyProc
  // would take it for a new one and click back or escape.
  m_back_key.Consume();
  if (choice == eChoice::Back) return;
  Btl().m_cmd_skl_id = window.GetSklID();
  TgtSel_SetupUI(window.GetRange());
}

void BattleCommands::Escape_Proc() {
  using eOutcome = Btl_Escape::eOutcome;
  const eOutcome outcome = m_esc_ctrl->Proc(Btl());
  if (outcome == eOutcome::None) return;
  m_back_key.Consume();
  if (outcome == eOutcome::Escaped) return Escape_Success();
  // Nothing has changed after a cancel, so the panel stays. The outcomes below end the ally's turn
  // and hide it.
  if (outcome == eOutcome::Cancelled) return;
  HidePanel();
  if (outcome == eOutcome::GaveUp) {
    Tgt_TurnStartPrevSetup();
    return Btl().TurnChange_Lose(false);
  }
  // A failed escape costs the turn: the ally's state is reset and the turn ends without an action.
  Acter().Sts_Acter_Init();
  Btl().RequestTurnChange(B::TURN_CALC_PROC_TURN_END);
}

void BattleCommands::Escape_Success() {
  // An escape is counted only in rogue mode and only from its boss.
  SaveDataManager& save = *SaveDataManager::Instance();
  if (save.Rogue_IsEnable() && UserCacheManager::Instance()->m_encnt_rogue_boss)
    save.Rogue_AddEscapeCount();
  Btl().RequestChangeProcBattleEnd();
}

void BattleCommands::Tgt_TurnStartPrevSetup() {
  auto step = [&] { return m_view->View_Add(true, true); };
  step().AlyUI_ActWindowHide();
  step().AlyUI_AllGrayOff();
  step().Pinchi_Update(m_view->Look().UpZoomTime / Btl().GetBtlSpd(), {}, {}, Vec2{});
}

// --- the target

void BattleCommands::TgtSel_SetupUI(const std::optional<TargetRange>& range) {
  // The range is also the switch: with one the aiming begins, and an empty one returns to the
  // command.
  const bool enter = range.has_value();
  m_cmd_ctrl->ResetButton();
  m_cmd_ctrl->SetCmdDarkState(!enter, Btl().m_cmd_sel);
  // Only aiming at the own side makes the panel vanish; with enemies as targets it stays visible.
  m_cmd_ctrl->SetCmdAlpha(enter && !range->eny ? 0 : 1);
  if (!enter) m_cmd_ctrl->ShowUsable(Acter());
  SetBackBtnEnable(enter || m_cmd_ctrl->IsAtkRow());
  m_option_ctrl->SetOptDarkState(enter ? ButtonDarkState::eState::Dark
                                       : ButtonDarkState::eState::Def);
  m_option_ctrl->StartMoveX(enter);
  if (enter) {
    m_targets->Enter(*range);
  } else {
    m_targets->Leave();
  }
  Btl().RequestTurnChange(enter ? B::TURN_TGT_SEL : B::TURN_CMD);
}

void BattleCommands::TgtSel_Update() {
  if (Pad::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(m_back_btn);
  m_targets->TgtSel_HardKey_Proc();
  const int cmd = Btl().m_cmd_sel;
  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack()) {
    m_back_key.Consume();
    TgtSel_SetupUI({});
    // This comes after TgtSel_SetupUI, which may switch the back button off, while the reopened
    // window needs it. The special list is built anew, the others are kept as they were left.
    if (WindowOf(cmd)) Window_SetEnable(true, cmd == B::CMD_ATK_SPECIAL);
    return;
  }
  // The command's own button confirms, too.
  const std::optional<int> tgt_p = CmdOf(event.uniq) == cmd
                                       ? m_targets->TouchSelected()
                                       : m_targets->Touch(event.uniq, event.sel);
  // Without a confirmed target the state stays as it is, and the next frame asks again.
  if (tgt_p) TurnTarget_AlyChange(Cmd_ConvCndToAct(cmd), *tgt_p, false);
}

// --- the action

void BattleCommands::TurnTarget_AlyChange(int act, int tgt_p, bool auto_continue) {
  BattleScene& btl = Btl();
  const float speed = btl.GetBtlSpd();
  const bool aimed = act != eAct::Guard && act != eAct::Auto;
  // Guarding and automatic action never set a range, so the one in m_targets could be left from an
  // earlier aiming and must not be read.
  const bool at_eny = aimed && m_targets->Range().eny;
  if (aimed) {
    btl.Calc_SetChrAct_Atk(Acter(), btl.m_cmd_skl_id, B::ActIsNormal(act), !at_eny, tgt_p, act);
  } else if (act == eAct::Guard) {
    btl.Calc_SetChrAct_Guard(Acter());
  } else {
    btl.Calc_SetChrAct_Auto(Acter());
  }
  // In automatic battle the living enemies take touches, so that one can be pinned while the
  // action runs.
  if (m_option_ctrl->IsAutoON()) m_option_input->Pin().Cmd_SetEnableAllEneBtn();

  // Skipped when automatic battle goes on from turn to turn, as Cmd_Init_Turn brought in no panel
  // to put away.
  if (!auto_continue) {
    m_option_ctrl->StartMoveX(false);
    m_cmd_ctrl->SetCmdDarkAllOff();
    m_view->View_Add(true, true).Option_FadOutWithout(OPTION_FADE_TIME / speed);
    m_view->View_Add(true, true).Option_DarkOff();
    HidePanel();
    m_view->View_Add(true, true).Camera_Zoom(false);
  }
  // A short pause before the action: 0.25 seconds at speed 1, half of that at speed 2.
  m_view->View_Add(false, true).Wait(0.25f / speed);
  btl.Calc_Initialize();
  btl.RequestTurnChange(B::TURN_CALC_PROC_PREV);
}

void BattleCommands::HidePanel() {
  const float speed = Btl().GetBtlSpd();
  m_view->View_Add(true, true).Cmd_HideMoveX(MOVE_TIME / speed, MOVE_DELAY / speed);
}
