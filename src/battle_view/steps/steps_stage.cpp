/*
 * Queues the steps for waiting, screen fades, sound, backgrounds, shaking and the two sides'
 * cameras. Camera positions and sizes go through Camera_Glide and Camera_Size, which the public
 * camera operations call with a goal. Both keep a counter per side in the camera's data, and a
 * step that finds the counter changed knows a newer one has taken over and leaves the camera
 * alone. Zoom goals are worked out from the living enemies when the step is queued, while starting
 * values are read when it begins.
 */
#include "battle_view/battle_view.h"
#include "core/util_math.h"
#include "data/audio/audio_manager.h"
#include "engine/base/clock.h"
#include "engine/engine.h"
#include "frame/scenes/fade_manager.h"

// Steps of the whole screen and of the cameras.

namespace {

// Half the height of a view that holds all living enemies at that swing of the split, in so much of
// its height.
float SizeForEnys(BattleView& view, float swing, float height = 1) {
  constexpr float MARGIN = 1.05f;
  constexpr float FIGURE = 0.8f;  // of its picture, which has room to move in
  // Width of this side's view for each unit of its height; swing shifts the split away from one
  // half. A screen twice as wide as high with swing 0.25 gives 2 * 0.75 = 1.5.
  const float aspect = Screen::size().x / Screen::size().y * (0.5f + swing);
  const Vec2 center = view.Calc_CenterPos(false);
  float size = 0;
  for (const auto& eny : view.Battle().m_enys) {
    if (!eny->IsAlive()) continue;
    const Rect area = view.Windows().Eny_GetUI(eny->GetChrP()).GetBtn().worldRect();
    // Bosses are wider than what is touched of them.
    const Rect picture = BattleEffects::Effect_GetBounds(view.Figures().Eny_GetEff(eny->GetChrP()));
    const Vec2 away = area.center() - center;
    const Vec2 half = Vec2{std::max(area.w, picture.w * FIGURE), area.h} / 2;
    // Each enemy must fit both ways, so the larger need wins. With aspect 1.5 and height 1, an
    // enemy reaching 2 up and 4.5 sideways from the centre needs max(2, 4.5 / 1.5) = 3, or 3.15
    // with the margin. With no enemy alive the result is 0, so callers put a lower bound on it.
    size = std::max(
        {size, (std::abs(away.y) + half.y) / height, (std::abs(away.x) + half.x) / aspect});
  }
  return size * MARGIN;
}

}  // namespace

void ViewSteps::Wait(float time) {
  Timed(eView::Wait, time, {});
}

// A fade the other way drops the end actions of this one, so the step asks instead.
void ViewSteps::Fade(int kind, float time, Color color) {
  Until(
      kind,
      [=] {
        FadeManager& fade = *FadeManager::Instance();
        fade.SetColor(color);
        // The names cross over: Fad_In covers the screen, which the fade manager calls fading out.
        kind == eView::Fad_In ? fade.FadeOut(time) : fade.FadeIn(time);
      },
      [] { return !FadeManager::Instance()->IsFading(); });
}

void ViewSteps::Fad_In(float time, Color color) {
  Fade(eView::Fad_In, time, color);
}

void ViewSteps::Fad_Out(float time, Color color) {
  Fade(eView::Fad_Out, time, color);
}

void ViewSteps::Audio_SePlay(int se) {
  Once(eView::Audio_SE_Play, [se] { AudioManager::Instance()->SE_Play(se, true); });
}

void ViewSteps::BG_FadColor(float grey, float time) {
  Btl_BG* bg = &m_view.GetBG_Ctrl(false);
  // Filled when the step starts, so the fade sets out from the grey that an earlier step left
  // behind.
  auto from = std::make_shared<float>();
  Timed(
      eView::BG_FadColor, time, [=](float rate) { bg->SetGrey(lerp(*from, grey, rate)); },
      [=] { *from = bg->GetGrey(); });
}

// The backgrounds have no filter to switch and nothing that flashes.
void ViewSteps::BG_DarkOn() {
  Once(eView::BG_DarkOn, {});
}

void ViewSteps::BG_DarkOff() {
  Once(eView::BG_DarkOff, {});
}

void ViewSteps::BG_Flash(float wait, float time) {
  Timed(eView::BG_Flash, wait + time, {});
}

void ViewSteps::Pinchi_Update(float time, std::optional<Vec2> center, std::optional<float> zoom,
                              std::optional<Vec2> offset) {
  RectPinchi* pinchi = &m_view.Pinchi().Pinchi_GetCtrl();
  Timed(
      eView::Pinchi_Update, time, [=](float rate) { pinchi->UpdatePinchi(rate); },
      [=] {
        // The goals are set before the first UpdatePinchi. A missing centre or offset is not
        // touched, but a missing zoom calls ResetZoomRate.
        if (center) pinchi->SetCenterPositoonAtWorld(*center);
        zoom ? pinchi->SetZoomRate(*zoom) : pinchi->ResetZoomRate();
        if (offset) pinchi->SetAddPositionAtWorld(*offset);
      });
}

void ViewSteps::Shake_Upd(int level) {
  BattleShake* shake = &m_view.Shake();
  Until(
      eView::Shake_Upd, [=] { shake->Shake_Proc(level); },
      [=] { return !shake->Shake_ProcEndWait(); });
}

// --- cameras

void ViewSteps::Camera_Move(int turn) {
  BattleView* view = &m_view;
  // The battle speed is read every frame, so a change of speed takes effect in the middle of the
  // move.
  Until(
      eView::Camera_Move, [=] { view->Cameras().Camera_Init_View_Ctrl(turn); },
      [=] { return view->Cameras().Camera_Update_View_Ctrl(view->Battle().GetBtlSpd()); });
}

void ViewSteps::Camera_Glide(int kind, bool aly, float time, std::function<Vec2()> goal) {
  constexpr float CURVE_LENGTH = 2;
  struct sWay {
    Vec2 from, to;
    int number;
  };
  BattleView* view = &m_view;
  auto way = std::make_shared<sWay>();
  Timed(
      kind, time,
      [=](float rate) {
        BattleCamera& cameras = view->Cameras();
        // A newer glide on this side has raised the counter. This one stops moving the camera, yet
        // still runs out its time, so steps waiting for it are not released early.
        if (way->number != cameras.GetCameraData(aly).m_glides) return;
        // The curve is read from 0 to 2, not to 1: halfway through the time it is read at 1.
        const float share = view->Look().m_camera_move_curve.at(rate * CURVE_LENGTH);
        cameras.Camera_Move_Tgt(aly, way->from, way->to, share);
      },
      [=] {
        // Starting from the present centre lets a new glide take over from an unfinished one
        // without a jump. Raising the counter is what retires the older one.
        BattleCamera& cameras = view->Cameras();
        *way = {cameras.GetViewCenter(aly), goal(), ++cameras.GetCameraData(aly).m_glides};
      });
}

void ViewSteps::Camera_Move_Tgt(bool aly, int p, float time) {
  Camera_Glide(eView::Camera_Move_Tgt, aly, time, [=, view = &m_view] {
    // The target is stored when the glide starts, not when it is queued, together with reading its
    // position.
    view->Cameras().GetCameraData(aly).m_target = p;
    return view->Windows().GetPos(aly, p);
  });
}

void ViewSteps::Camera_Move_Pos(bool aly, Vec2 goal, float time) {
  Camera_Glide(eView::Camera_Move_Pos, aly, time, [goal] { return goal; });
}

void ViewSteps::Camera_Size(int kind, bool aly, bool zoom_out, float far, bool beside_cmd) {
  constexpr float TIME = 0.25f;
  const float goal = zoom_out ? far : BattleCamera::ZOOM_MIN;
  Add(kind,
      [=, view = &m_view, time = 0.0f, end = 0.0, from = 0.0f, number = 0](bool init) mutable {
        BattleCamera::CameraData& data = view->Cameras().GetCameraData(aly);
        if (init) {
          // Views beside a command have a size of their own, so an equal zoom flag doesn't mean an
          // equal size. After Camera_ShowEnys, Camera_Zoom(true) still runs because the old flag
          // was set; a second Camera_Zoom(true) ends at once. Both exchanges run in either case,
          // so the stored state is right even when the step is skipped.
          const bool other = std::exchange(data.m_beside_cmd, beside_cmd) || beside_cmd;
          if (std::exchange(data.m_zoom, zoom_out) == zoom_out && !other) return true;
          // At battle speed 2 the 0.25 s become 0.125 s.
          time = TIME / view->Battle().GetBtlSpd();
          end = Time::now() + time;
          from = data.m_Camera->halfHeight;
          number = ++data.m_zooms;
          return false;
        }
        // Unlike a glide, a zoom that was overtaken ends immediately.
        if (number != data.m_zooms) return true;
        const float rest = Util::RestRate(end, Time::now(), time);
        // The rest runs from 1 to 0, so this goes from the old size to the goal: from 5 to 9 with
        // a rest of 0.25 gives 8.
        data.m_Camera->halfHeight = lerp(goal, from, rest);
        return rest <= 0;
      });
}

void ViewSteps::Camera_Zoom(bool zoom_out) {
  const float usual = m_view.Battle().m_tgt_is_single_plat ? BattleCamera::ZOOM_INIT_SINGLE_PLAT
                                                           : BattleCamera::ZOOM_INIT;
  // The size is fixed while queueing; enemies that die before the step runs still count in it.
  Camera_Size(eView::Camera_Zoom, false, zoom_out,
              std::max(usual, SizeForEnys(m_view, BattleCamera::MOVE_MAX)));
}

void ViewSteps::Camera_ShowEnys() {
  constexpr float BOTTOM = 0.27f, TOP = 0.88f;  // between the commands and the options
  const float size =
      std::max(BattleCamera::ZOOM_MIN, SizeForEnys(m_view, BattleCamera::MOVE_MIN, TOP - BOTTOM));
  Camera_Size(eView::Camera_Zoom, false, true, size, true);
  // The free band lies between 0.27 and 0.88 of the height, so its middle is 0.075 of the height
  // above the screen's, or 0.15 of the half height. The camera goes that much lower to put the
  // enemies there: 0.6 for a size of 4. Both must use the same size, or the enemies miss the band.
  Camera_Move_Pos(false, m_view.Calc_CenterPos(false) - Vec2{0, (TOP + BOTTOM - 1) * size},
                  BattleCamera::CAM_MOVE_TGT_TIME);
}

void ViewSteps::Camera_Zoom_Aly(bool zoom_out) {
  constexpr float PER_ALY = 0.25f;
  // A single ally needs no more than ZOOM_MIN, so zooming out changes nothing; four get 0.75 on
  // top.
  Camera_Size(eView::Camera_Zoom_Aly, true, zoom_out,
              static_cast<float>(m_view.Battle().m_aly_cnt - 1) * PER_ALY + BattleCamera::ZOOM_MIN);
}
