/*
 * Wraps changes to the command panel, option bar and back button as steps of the battle view. Each
 * method passes an eView kind and small functions to Timed, Staggered or Once, which decide when
 * they run. The functions hold pointers or references to the widgets and no copies, so the widgets
 * must outlive the step.
 */
#include "battle_view/battle_view.h"
#include "battle_view/commands/battle_commands.h"

// Steps of the command panel, the option bar and the back button.

void ViewSteps::Cmd_FadIn(int first, float time) {
  // A pointer, because [=] would copy the panel itself if this were a reference.
  Btl_Cmd* panel = &m_view.Commands().Panel();
  Timed(
      eView::Cmd_FadIn, time, [=](float rate) { panel->SetCmdAlpha(rate); },
      [=] {
        panel->SetCmdEnable(true);
        panel->ResetCmd(first, Btl_Cmd::eCmd_Reset::Hide);
      });
}

void ViewSteps::Cmd_FadOut(float time) {
  Timed(eView::Cmd_FadOut, time, [panel = &m_view.Commands().Panel()](float rate) {
    panel->SetCmdAlpha(1 - rate);
    // The panel is disabled at full rate, when its alpha has reached 0; at rate 0.25 it is still
    // 0.75.
    if (rate >= 1) panel->SetCmdEnable(false);
  });
}

void ViewSteps::Cmd_DarkOn(int skip) {
  // The flag has the opposite sense of the step's name: false for darkening, true for Cmd_DarkOff.
  Once(eView::Cmd_DarkOn,
       [skip, &panel = m_view.Commands().Panel()] { panel.SetCmdDarkState(false, skip); });
}

void ViewSteps::Cmd_DarkOff(int skip) {
  Once(eView::Cmd_DarkOff,
       [skip, &panel = m_view.Commands().Panel()] { panel.SetCmdDarkState(true, skip); });
}

// The four show and hide moves differ in kind and in the showing flag; X and Y are treated alike.
void ViewSteps::Cmd_ShowMoveX(float time, float delay) {
  Cmd_MoveCommon_Proc(eView::Cmd_ShowMoveX, time, delay, true);
}

void ViewSteps::Cmd_HideMoveX(float time, float delay) {
  Cmd_MoveCommon_Proc(eView::Cmd_HideMoveX, time, delay, false);
}

void ViewSteps::Cmd_ShowMoveY(float time, float delay) {
  Cmd_MoveCommon_Proc(eView::Cmd_ShowMoveY, time, delay, true);
}

void ViewSteps::Cmd_HideMoveY(float time, float delay) {
  Cmd_MoveCommon_Proc(eView::Cmd_HideMoveY, time, delay, false);
}

// The buttons stay in their places; the step only takes their time.
void ViewSteps::Cmd_MoveCommon_Proc(int kind, float time, float delay, bool showing) {
  Btl_Cmd* panel = &m_view.Commands().Panel();
  // The first function returns the number of buttons, from which the staggered time follows, and
  // the one for a single button is empty. Hiding also enables the panel at first and disables it
  // when the step is over.
  Staggered(
      kind, time, delay,
      [=] {
        panel->SetCmdEnable(true);
        if (showing) panel->ResetCmd(0, Btl_Cmd::eCmd_Reset::Pos_Origin);
        return panel->GetCmdLength();
      },
      [](int, float) {}, [=] { panel->SetCmdEnable(showing); });
}

void ViewSteps::Option_FadIn(float time) {
  BattleCommands* commands = &m_view.Commands();
  Timed(
      eView::Opt_FadIn, time, [=](float rate) { commands->Options().SetOptAlpha(rate); },
      [=] {
        commands->CMD_SetOptionEnable(true, true);
        // Enabling comes first and alpha is then set to 0, so the bar doesn't flash at full
        // strength before the fade.
        commands->Options().SetOptAlpha(0);
      });
}

void ViewSteps::Option_FadOut(float time) {
  Timed(eView::Opt_FadOut, time, [&commands = m_view.Commands()](float rate) {
    commands.Options().SetOptAlpha(1 - rate);
    // Disabled only when the fade is complete, as it would otherwise vanish at once.
    if (rate >= 1) commands.CMD_SetOptionEnable(false, false);
  });
}

// Changes the alpha through SetEscAlpha and leaves the enabled state of the bar as it is, unlike
// Option_FadIn.
void ViewSteps::Option_FadInWithout(float time) {
  Timed(eView::Opt_FadInWithout, time,
        [&bar = m_view.Commands().Options()](float rate) { bar.SetEscAlpha(rate); });
}

void ViewSteps::Option_FadOutWithout(float time) {
  Timed(eView::Opt_FadOutWithout, time,
        [&bar = m_view.Commands().Options()](float rate) { bar.SetEscAlpha(1 - rate); });
}

void ViewSteps::Option_DarkOn() {
  Once(eView::Opt_DarkOn, [&bar = m_view.Commands().Options()] {
    bar.SetOptDarkState(ButtonDarkState::eState::Dark);
  });
}

void ViewSteps::Option_DarkOff() {
  Once(eView::Opt_DarkOff,
       [&bar = m_view.Commands().Options()] { bar.SetOptDarkState(ButtonDarkState::eState::Def); });
}

void ViewSteps::BackBtn_Show() {
  Once(eView::BackBtn_Show, [&commands = m_view.Commands()] { commands.SetBackBtnEnable(true); });
}

void ViewSteps::BackBtn_Hide() {
  Once(eView::BackBtn_Hide, [&commands = m_view.Commands()] { commands.SetBackBtnEnable(false); });
}
