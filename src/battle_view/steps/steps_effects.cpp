/*
 * Queues the steps that play, change, fade and move effects, set off the numbers and show
 * captions. Calling an operation only stores closures in the view's queue; what they do happens
 * later, when the step is permitted and then frame by frame. The header, number and caption
 * controllers are looked up while queueing and held by pointer, so they must outlive the step,
 * whereas positions and battle speed are read once it runs. The header's enabled flag links the
 * show-only and hide-only steps, which skip their fade depending on it.
 */
#include "battle_view/battle_view.h"
#include "core/util_math.h"
#include "engine/base/clock.h"

// Steps of effects, figures, numbers and captions.

using Effects = BattleEffects;

void ViewSteps::Eff_Play(int handle) {
  Once(eView::Eff_Play, [=] { Effects::Effect_Play(handle); });
}

void ViewSteps::Eff_Change(int handle, int action, float speed, sChange how) {
  constexpr Vec2 ZOOM_POINT{0, 0.5f};
  Once(eView::Eff_Change, [=, view = &m_view] {
    Effects::Effect_Change(handle, action, speed, how.loop, how.restore);
    // The position is asked for when the step runs, so the zoom goes to where the effect stands by
    // then, not where it stood at queueing.
    if (how.zoom)
      view->Pinchi().Pinchi_RequestProc(0, ePinchi_Tgt::Sel,
                                        Effects::Effect_GetPos(handle, ZOOM_POINT));
  });
}

void ViewSteps::Eff_WaitToPlayEnd(int handle, int action, bool skip_frame, bool zoom) {
  Until(eView::Eff_WaitToPlayEnd, {}, [=, view = &m_view]() mutable {
    // The first check swaps skip_frame to false and reports "not over" without looking at the
    // effect, so it costs exactly one check. After that the step ends once the effect is no longer
    // at this action, at once if it never was.
    if (std::exchange(skip_frame, false) || Effects::Effect_IsAt(handle, action)) return false;
    if (zoom) view->Pinchi().Pinchi_RequestProc(-1, ePinchi_Tgt::OFF, {});
    return true;
  });
}

void ViewSteps::Eff_FadIn(int handle, float time) {
  Timed(eView::Eff_FadIn, time, [=](float rate) { Effects::Effect_SetAlpha(handle, rate); });
}

void ViewSteps::Eff_FadOut(int handle, float time) {
  Timed(eView::Eff_FadOut, time, [=](float rate) { Effects::Effect_SetAlpha(handle, 1 - rate); });
}

void ViewSteps::Eff_MovePos(int handle, Vec2 offset, float time) {
  EffectManager* effects = EffectManager::Instance();
  // The start action writes the position and the show action reads it. They are separate closures,
  // so they need a shared value; a captured copy in each would leave the offset added to zero.
  auto from = std::make_shared<Vec2>();
  Timed(
      eView::Eff_MovePos, time,
      [=](float rate) { effects->SetAnchordPosition(handle, eCtrl::Btl, *from + offset * rate); },
      [=] { *from = effects->GetAnchordPosition(handle, eCtrl::Btl); });
}

void ViewSteps::Eff_SetOrder(int handle, int order) {
  Once(eView::Eff_SetOrder, [=] { Effects::Effect_OrderSet(handle, order); });
}

void ViewSteps::Eff_ToRed(int handle) {
  Once(eView::Eff_Red, [=] {
    EffectManager::Instance()->ColorOn(handle, eCtrl::Btl, BlendMode::Normal, {1, 0, 0, 0.5f});
  });
}

void ViewSteps::Eff_ColorOff(int handle) {
  Once(eView::Eff_ColorOff, [=] { Effects::Effect_ColorOff(handle); });
}

void ViewSteps::Eff_LoadPlay(bool tgt_aly, int tgt_p, int eff_id, float delay, bool cam_center) {
  Until(eView::EFF_LoadPlay, {}, [=, view = &m_view] {
    // Asked again every frame until the effect is loaded. Only then is the position taken, so it
    // is where the camera or the window is at that moment; with cam_center, tgt_p plays no part.
    if (!view->Effects().ViewCtrl_Eff_WaitLoading(eff_id)) return false;
    const BattleScene& btl = view->Battle();
    const Vec2 pos = cam_center
                         ? view->Cameras().GetViewCenter(tgt_aly)
                         : view->Windows().GetChrUI(tgt_aly, tgt_p).GetEffectCreatePosition();
    // The delay is given for normal speed and shrinks with the battle's: 0.6 at speed 2 becomes
    // 0.3.
    Effects::Effect_Play(view->Effects().Effect_Create(
        eff_id, tgt_aly,
        {.pos = pos, .speed = btl.GetBtlSpd_Eff(false), .delay = delay / btl.GetBtlSpd()}));
    return true;
  });
}

void ViewSteps::Varnek_Break(int p) {
  Once(eView::Varnek_Break, [=, view = &m_view] {
    view->Figures().Aly_ShowForm(p, false);
    view->Order_GetCtrl().Node_SwapGauge(p);
  });
}

// --- numbers

// They are made before their steps are, so nothing is left to do.
void ViewSteps::Num_Create() {
  Once(eView::Num_Create, {});
}

void ViewSteps::Num_Play(int group, bool aly, bool skip_delay) {
  Once(eView::Num_Play,
       [=, numbers = &m_view.GetNumberCtrl(aly)] { numbers->PlayWaitingAnim(group, skip_delay); });
}

void ViewSteps::Num_PlayAll(bool aly) {
  Once(eView::Num_PlayAll,
       [numbers = &m_view.GetNumberCtrl(aly)] { numbers->PlayWaitingAllAnim(); });
}

void ViewSteps::Num_WaitToEnd(int group, bool aly) {
  // Nothing is started here, the group is only watched. Num_Play has to be queued earlier for
  // there to be an animation to wait for.
  Until(eView::Num_WaitToEnd, {},
        [=, numbers = &m_view.GetNumberCtrl(aly)] { return numbers->IsPlayEnd_AtArrP(group); });
}

void ViewSteps::Num_AllEndToWait(bool aly) {
  Until(eView::Num_AllEndToWait, {},
        [numbers = &m_view.GetNumberCtrl(aly)] { return numbers->IsPlayEnd(); });
}

// --- captions

void ViewSteps::ActView_Show(const sActView& caption) {
  BattleView* view = &m_view;
  // The controller is reserved while queueing, but gets its content and camera only when the step
  // is permitted.
  ActionViewController* object = &view->Captions().Reserve(caption.aly, view->Look());
  Add(eView::ActView_Show, [=, end = 0.0](bool init) mutable {
    if (init) {
      object->ActView_Initialize(caption.kind, caption.val, caption.val_2, caption.pos,
                                 view->Cameras().GetCamera(caption.aly));
      // The end covers the delay too. With delay 0.2 and time 1 nothing moves until 0.2 s, the
      // progress is 0.5 at 0.7 s, and the step is over at 1.2 s.
      end = Time::now() + caption.delay + caption.time;
      return false;
    }
    if (Time::now() < end - caption.time) return false;
    const float rest = Util::RestRate(end, Time::now(), caption.time);
    // The last frame asks the caption to finish instead of showing progress 1, so ActView_Proc
    // only gets values below 1.
    rest > 0 ? object->ActView_Proc(1 - rest) : object->RequestFinish();
    return rest <= 0;
  });
}

void ViewSteps::HeadMsg(const std::string& text, float show, float hold, float hide) {
  HeaderMessage* header = &m_view.Header();
  const float time = show + hold + hide;
  Timed(
      eView::HeadMsg, time,
      [=](float rate) {
        const float at = rate * time;
        // With show 0.5, hold 1 and hide 0.5 the time is 2: at 0.25 s the alpha is 0.5 on the way
        // in, at 1.75 s it is 0.5 on the way out. A show of 0 never reaches the division, since no
        // time is below it.
        header->HeaderMes_SetAlpha(at < show ? at / show : Util::RestRate(time, at, hide));
        if (rate >= 1) header->HeaderMes_SetEnable(false);
      },
      [=] {
        header->HeaderMes_SetEnable(true);
        header->HeaderMes_Register(text, true);
      });
}

void ViewSteps::HeadMsg_ShowOnly(const std::string& text, float show, float wait) {
  Add(eView::HeadMsg_ShowOnly, [=, header = &m_view.Header(), end = 0.0](bool init) mutable {
    if (init) {
      // A header that is already up only changes its text: the step ends right here, with neither
      // fade nor wait. The flag has to be read before the next line sets it.
      const bool shown = header->HeaderMes_CheckEnable();
      header->HeaderMes_SetEnable(true);
      header->HeaderMes_Register(text, !shown);
      end = Time::now() + show;
      return shown;
    }
    header->HeaderMes_SetAlpha(1 - Util::RestRate(end, Time::now(), show));
    // A negative wait counts as none, so it can't cut the fade short.
    return Time::now() >= end + std::max(wait, 0.0f);
  });
}

void ViewSteps::HeadMsg_HideOnly(float time) {
  Add(eView::HeadMsg_HideOnly, [=, header = &m_view.Header(), end = 0.0](bool init) mutable {
    if (init) {
      end = Time::now() + time;
      // With no header up there is nothing to fade, and the step ends at once.
      return !header->HeaderMes_CheckEnable();
    }
    const float rest = Util::RestRate(end, Time::now(), time);
    header->HeaderMes_SetAlpha(rest);
    // Switching the header off is what lets the next HeadMsg_ShowOnly see it as gone and fade it
    // in again.
    if (rest <= 0) header->HeaderMes_SetEnable(false);
    return rest <= 0;
  });
}
