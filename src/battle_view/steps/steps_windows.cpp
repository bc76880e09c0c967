/*
 * Queues the steps that fade, move, mark and refresh the windows of allies and enemies and the
 * nodes of the order bar. Window and node pointers are taken while queueing and must stay valid
 * until the step is over; the fighters' values are read when it starts or while it runs. HP and BP
 * counts begin at the figure the window shows and end at the fighter's value, and they update the
 * order bar's gauge in the same frame, so the two don't drift apart. OrderNodeUI_Update goes the
 * other way and writes to the fighter.
 */
#include "battle_view/battle_view.h"
#include "core/util_math.h"
#include "engine/base/clock.h"

// Steps of the combatants' windows and of the order bar.

namespace {

using Window = PlayerUIController;

// Binds a window's method to one ally, so that the simple on and off steps need no closure of
// their own. The window is looked up now, the method is called when the step runs.
auto OnAly(BattleView& view, int p, void (Window::*does)()) {
  return [ui = &view.Windows().Aly_GetUI(p), does] { (ui->*does)(); };
}

auto OnAlys(BattleView& view, void (Window::*does)()) {
  // Holds the windows and not their list, which is read when the step runs.
  return [windows = &view.Windows(), does] {
    for (Window* ui : windows->Alys()) (ui->*does)();
  };
}

// Both sides' HP counts pass through here with the figure being shown, not the fighter's real HP,
// so that the bar moves along with the window.
void Node_SetHP(BattleView& view, const Chr_Root& chr, int hp) {
  view.Order_GetCtrl()
      .Node(chr.IsAly(), chr.GetChrP())
      .Update_HP(CharaUIController::GaugeRate(hp, chr.Sts_HP_GetMax(), chr.IsAlive()));
}

}  // namespace

// --- allies

void ViewSteps::AlyUI_Show(float time) {
  BattleWindows* windows = &m_view.Windows();
  Timed(
      eView::AlyUI_Show, time, [=](float rate) { windows->AlyUI_SetAlpha(rate); }, {},
      [=] { return windows->AlyUI_GetAlpha(); });
}

void ViewSteps::AlyUI_Hide(float time) {
  BattleWindows* windows = &m_view.Windows();
  Timed(
      eView::AlyUI_Hide, time, [=](float rate) { windows->AlyUI_SetAlpha(1 - rate); }, {},
      [=] { return 1 - windows->AlyUI_GetAlpha(); });
}

void ViewSteps::AlyUI_SelectOn(int p) {
  Once(eView::AlyUI_SelOn, OnAly(m_view, p, &Window::SelectON));
}

void ViewSteps::AlyUI_SelectOff(int p) {
  Once(eView::AlyUI_SelOff, OnAly(m_view, p, &Window::SelectOFF));
}

void ViewSteps::AlyUI_DarkOn(int p) {
  Once(eView::AlyUI_DarkOn, OnAly(m_view, p, &Window::DarkON));
}

void ViewSteps::AlyUI_DarkOff(int p) {
  Once(eView::AlyUI_DarkOff, OnAly(m_view, p, &Window::DarkOFF));
}

void ViewSteps::AlyUI_GrayOn(int p) {
  Once(eView::AlyUI_GrayOn, OnAly(m_view, p, &Window::GrayON));
}

void ViewSteps::AlyUI_GrayOff(int p) {
  Once(eView::AlyUI_GrayOff, OnAly(m_view, p, &Window::GrayOFF));
}

void ViewSteps::AlyUI_AllGrayOn() {
  Once(eView::AlyUI_AllGrayOn, OnAlys(m_view, &Window::GrayON));
}

void ViewSteps::AlyUI_AllGrayOff() {
  Once(eView::AlyUI_AllGrayOff, OnAlys(m_view, &Window::GrayOFF));
}

void ViewSteps::AlyUI_Shake(int p, int level, float time) {
  const BattleSceneObject* look = &m_view.Look();
  // Other levels give a zero offset: the step takes its time, but the picture stays where it is.
  const Vec2 offset = level == 0   ? look->m_aly_ui_shake_1
                      : level == 1 ? look->m_aly_ui_shake_2
                      : level == 2 ? look->m_aly_ui_shake_3
                                   : Vec2{};
  Timed(eView::AlyUI_Shake, time, [=, ui = &m_view.Windows().Aly_GetUI(p)](float rate) {
    // The first argument is true only in the last frame, when the shake is to end.
    ui->ChrImgShake(rate >= 1, offset * look->PlayerUIShakeCurve.at(rate));
  });
}

void ViewSteps::AlyUI_Flash(int p, float wait, float time) {
  Timed(eView::AlyUI_Flash, wait + time, [=, ui = &m_view.Windows().Aly_GetUI(p)](float rate) {
    // Seconds since the wait was over, negative until then. With wait 0.5 and time 1, a rate of
    // 2/3 is 1 s into the step and 0.5 s into the flash, which puts Pingpong's argument at 1, the
    // middle of its way from 0 to 2.
    const float at = rate * (wait + time) - wait;
    // A time of 0 would divide by zero, so no flash is shown then.
    if (at >= 0 && time > 0) ui->ChrImgFlash(Util::Pingpong(at / time * 2, 1));
  });
}

void ViewSteps::AlyUI_ShowMove(float time, float delay) {
  BattleWindows* windows = &m_view.Windows();
  Staggered(
      eView::AlyUI_ShowMove, time, delay,
      [=] {
        // The windows may have been faded out before, and moving them in would then show nothing.
        windows->AlyUI_SetAlpha(1);
        return static_cast<int>(windows->Alys().size());
      },
      [=](int p, float rate) { windows->Aly_GetUI(p).MovePosToTgt({}, rate); });
}

void ViewSteps::AlyUI_HideMove(float time, float delay) {
  // The last window leaves first: with four of them, i = 0 moves number 3 and i = 3 moves number
  // 0. The count is taken at the start, so the list must not shrink while the step runs.
  const auto* alys = &m_view.Windows().Alys();
  Staggered(
      eView::AlyUI_HideMove, time, delay, [=] { return static_cast<int>(alys->size()); },
      [=](int i, float rate) {
        (*alys->at(alys->size() - 1 - i)).MovePosToTgt({Window::START_POS_X, 0}, rate);
      });
}

void ViewSteps::AlyUI_Move(int p, float time, Vec2 pos, bool back_move) {
  Window* ui = &m_view.Windows().Aly_GetUI(p);
  Timed(
      eView::AlyUI_Move, time, [=](float rate) { ui->MovePosToTgt(pos, rate); },
      [=] {
        if (back_move) ui->ChrImgOrderFirst();
      });
}

// The windows have no line for the chosen action that could be hidden.
void ViewSteps::AlyUI_ActWindowHide() {
  Once(eView::AlyUI_ActWindowHide, {});
}

// Every window is prepared by SetSmallInitialize when the step starts, before the first SmallProc.
// The way back has no such preparation.
void ViewSteps::AlyUI_TurnSmallOn(float time) {
  BattleWindows* windows = &m_view.Windows();
  Timed(
      eView::AlyUI_TurnSmallOn, time,
      [=](float rate) {
        for (Window* ui : windows->Alys()) ui->SmallProc(rate);
      },
      OnAlys(m_view, &Window::SetSmallInitialize));
}

void ViewSteps::AlyUI_TurnSmallOff(float time) {
  Timed(eView::AlyUI_TurnSmallOff, time, [windows = &m_view.Windows()](float rate) {
    for (Window* ui : windows->Alys()) ui->SmallReverseProc(rate);
  });
}

void ViewSteps::AlyUI_BuffUpdate(int p) {
  // The fighter is read when the step runs, so the window shows the effects that hold then and not
  // those at queueing.
  Once(eView::AlyUI_BufUpdate,
       [=, view = &m_view] { view->Windows().Aly_GetUI(p).Buf_Update(view->Battle().GetAly(p)); });
}

void ViewSteps::AlyUI_SPGauge(int p, int from, int to, int max, float time) {
  Timed(eView::AlyUI_SPGauge, time, [=, view = &m_view](float rate) {
    // The last frame takes 0 instead of asking the curve, so the gauge ends exactly on the goal
    // whatever the curve gives there. From 80 to 20, a curve value of 0.5 shows 20 + 30 = 50.
    const float rest = rate < 1 ? view->Look().m_sp_gaugeProcCurve.at(1 - rate) : 0;
    const int shown = to + TruncToInt(rest * static_cast<float>(from - to));
    view->Windows().Aly_GetUI(p).BP_GetUI().get<Image>()->setFill(
        Window::GaugeRate(shown, max, true));
  });
}

void ViewSteps::AlyUI_HpUpdate(int p, float time) {
  Window* ui = &m_view.Windows().Aly_GetUI(p);
  const Chr_Aly* aly = &m_view.Battle().GetAly(p);
  // The count leads from the figure on display to the HP that the fighter has when the step
  // starts. Several hits queued before it are therefore shown as one count, and a second update
  // after it finds nothing left to count.
  Counted(
      eView::AlyUI_HPUpdate, time,
      [=] {
        return sCount{ui->HP_GetCurVal(), aly->Sts_HP_Get()};
      },
      [=, view = &m_view](int hp, sCount count) {
        ui->HP_SetCurVal(hp, count.from, count.to);
        Node_SetHP(*view, *aly, hp);
      });
}

void ViewSteps::AlyUI_BpUpdate(int p, float time) {
  Window* ui = &m_view.Windows().Aly_GetUI(p);
  const Chr_Aly* aly = &m_view.Battle().GetAly(p);
  Counted(
      eView::AlyUI_BPUpdate, time,
      [=] {
        return sCount{ui->BP_GetCurVal(), aly->Sts_BP_Get()};
      },
      [=, node = &m_view.Order_GetCtrl().Node(true, p)](int bp, sCount count) {
        ui->BP_SetCurVal(bp, count.from, count.to);
        // Read anew every frame, so a break in the middle of the count reaches the gauge at once.
        const bool whole = !aly->IsVarnekBroken() && !aly->Vnk_IsOverBreak();
        node->Update_BP(Window::GaugeRate(bp, aly->Sts_BP_GetMax(), whole));
      });
}

// --- enemies

void ViewSteps::EneUI_Show(float time) {
  BattleWindows* windows = &m_view.Windows();
  Timed(
      eView::EnyUI_Show, time, [=](float rate) { windows->Eny_SetAlpha(rate); }, {},
      [=] { return windows->Eny_GetAlpha(); });
}

void ViewSteps::EneUI_Hide(float time) {
  BattleWindows* windows = &m_view.Windows();
  Timed(
      eView::EnyUI_Hide, time, [=](float rate) { windows->Eny_SetAlpha(1 - rate); }, {},
      [=] { return 1 - windows->Eny_GetAlpha(); });
}

void ViewSteps::EneUI_ShowAtIndex(int p, float time) {
  Timed(eView::EnyUI_ShowIndex, time,
        [ui = &m_view.Windows().Eny_GetUI(p)](float rate) { ui->SetAlpha(rate); });
}

void ViewSteps::EneUI_HideAtIndex(int p, float time) {
  EnemyUIController* ui = &m_view.Windows().Eny_GetUI(p);
  // The icon goes off when the step starts, before any of the fading.
  Timed(
      eView::EnyUI_HideIndex, time, [ui](float rate) { ui->SetAlpha(1 - rate); },
      [ui] { ui->SetAutoIconEnable(false); });  // the pin isn't part of what fades
}

void ViewSteps::EneUI_BuffUpdate(int p) {
  Once(eView::EnyUI_BufUpdate,
       [=, view = &m_view] { view->Windows().Eny_GetUI(p).Buf_Update(view->Battle().GetEny(p)); });
}

void ViewSteps::EneUI_HPUpdate(int p, float time) {
  EnemyUIController* ui = &m_view.Windows().Eny_GetUI(p);
  const Chr_Eny* eny = &m_view.Battle().GetEny(p);
  // Works like AlyUI_HpUpdate, from the displayed HP to the real one, and moves the enemy's node
  // in the order bar along with it.
  Counted(
      eView::EnyUI_HPUpdate, time,
      [=] {
        return sCount{ui->HP_GetCurVal(), eny->Sts_HP_Get()};
      },
      [=, view = &m_view](int hp, sCount count) {
        ui->HP_SetCurImg(hp, count.from, count.to);
        Node_SetHP(*view, *eny, hp);
      });
}

// The windows show no element.
void ViewSteps::ChrUI_Elem(bool, int) {
  Once(eView::ChrUI_Elem, {});
}

// No status of this game stacks, so no window has any to let go of.
void ViewSteps::ChrUI_StackRelease() {
  Once(eView::ChrUI_StackRelease, {});
}

// --- the order bar

// The bar is there from the start; the step only takes its time.
void ViewSteps::OrderUI_FadIn(float time) {
  Timed(eView::OrderUI_FadIn, time, {});
}

void ViewSteps::OrderNodeUI_FadIn(bool aly, int p, float time) {
  Timed(eView::OrderNode_FadIn, time,
        [node = &m_view.Order_GetCtrl().Node(aly, p)](float rate) { node->SetAlpha(rate); });
}

void ViewSteps::OrderNodeUI_FadOut(bool aly, int p, float time) {
  Timed(eView::OrderNode_FadOut, time,
        [node = &m_view.Order_GetCtrl().Node(aly, p)](float rate) { node->SetAlpha(1 - rate); });
}

void ViewSteps::OrderNodeUI_MoveToEnd(bool aly, int p, float time) {
  Btl_Order_node* node = &m_view.Order_GetCtrl().Node(aly, p);
  // SetMoveToEnd has to come before the first MoveToEnd, so it is the start action.
  Timed(
      eView::OrderNode_MoveToEnd, time, [=](float rate) { node->MoveToEnd(rate); },
      [=] { node->SetMoveToEnd(); });
}

void ViewSteps::OrderNodeUI_Reset(bool aly, int p) {
  // A timed step shows nothing while it is being permitted, so the reset happens when the queue
  // plays the step, not already in PermitHead.
  Timed(eView::OrderNode_Reset, 0,
        [node = &m_view.Order_GetCtrl().Node(aly, p)](float) { node->Reset(); });
}

void ViewSteps::OrderNodeUI_Update(bool aly, int p, float amount, float time) {
  Chr_Root* chr = &m_view.Battle().GetChr(aly, p);
  // This changes the fighter's real counter, not a displayed copy. The full amount has arrived
  // only when the step is over, so whatever reads the counter earlier gets a value in between.
  Add(eView::OrderNode_Update,
      [=, order = &m_view.Order_GetCtrl(), from = 0.0f, end = 0.0](bool init) mutable {
        if (init) {
          from = chr->Sts_Acter_Proc_Counter_Get();
          end = Time::now() + time;
          return false;
        }
        const float rest = Util::RestRate(end, Time::now(), time);
        const float counter = from + amount * (1 - rest);
        // The counter is held at 0, while the unclamped value decides the end below. From 30 with
        // amount -50, three quarters of the time would give -7.5: 0 is stored and the step is over
        // before its time.
        chr->Sts_Acter_Proc_Counter_Set(std::max(counter, 0.0f));
        // The node is placed after the counter is written, so it follows the new value in the same
        // frame.
        order->Node_Move(aly, p);
        return rest <= 0 || counter < 0;
      });
}
