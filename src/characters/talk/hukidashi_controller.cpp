/*
 * Runs one speech balloon from its set-up until it is free again. Resister waits until an older
 * text has shrunk away; VariousSetting then measures the new one, picks a side and keeps the full
 * window size in m_staging_target_size, and StagingProc starts the routine that grows the window
 * to it. RequestStagingDown goes the other way and ends in Reset. The set-up depends on its order:
 * the side is chosen with the window at full size, and sprites and tail need the final side.
 */
#include "characters/talk/hukidashi_controller.h"

#include "characters/move_camera.h"
#include "characters/talk/hukidashi_manager.h"
#include "core/util_extension.h"
#include "core/util_text.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"

void HukidashiController::fields(Fields& f) {
  f("group", m_group)("window", m_window)("corner", m_corner)("tapWait", m_tap_wait);
  f("name", m_name)("message", m_mes)("leftTop", m_guide_lt)("rightBottom", m_guide_rb);
  f("mask", m_mask);
}

const HukidashiController::sFrame& HukidashiController::GetFrame(int frame_type) {
  static constexpr sFrame kDefault{{30, 20}, 10, {-7.5f, 3.5f}, 6.066895f, {75, 25}};
  static constexpr sFrame kShout{{60, 40}, 25, {-15, 11}, 15.6f, {75, 55}};
  // MindVoice has the measures of Default and differs only in its tail.
  return frame_type == eFrameType::Shout ? kShout : kDefault;
}

// --- sides

int HukidashiController::ConvertAnchorX(int number) {
  // Numbers 0 to 2 lie at the top and 3 to 5 at the bottom, both counted Right, Center, Left. So 4
  // is Center and Bottom, and a number beyond 5 ends up as Right and Top.
  if (number == 1 || number == 4) return eAnchorX::Center;
  return number == 2 || number == 5 ? eAnchorX::Left : eAnchorX::Right;
}

int HukidashiController::ConvertAnchorY(int number) {
  return number >= 3 && number <= 5 ? eAnchorY::Bottom : eAnchorY::Top;
}

int HukidashiController::ConvertNumberToAnchor(int x, int y) {
  // The way back from the two sides to the number: Left and Bottom give 5. A column out of range
  // is clamped, and a row other than Bottom counts as Top.
  constexpr int kNumbers[2][3] = {{2, 1, 0}, {5, 4, 3}};
  return kNumbers[y == eAnchorY::Bottom][std::clamp<int>(x, eAnchorX::Left, eAnchorX::Right)];
}

// --- its life: free, popping up, up, shrinking, free

Routine HukidashiController::Resister(sSetup setup, std::function<void()> after) {
  // The shrinking ends in Reset, which would wipe a new text, so the set-up waits for it.
  if (m_active && m_show) {
    RequestStagingDown();
    while (CheckStaging()) co_yield Wait::frame();
  }
  VariousSetting(setup);
  StagingProc(true, std::move(after));
}

void HukidashiController::Reset(bool awake, bool sprite_reset) {
  m_active = false;
  ChangeShowState(false);
  m_window->object().setSize({0, 0});
  m_corner->object().setSize({0, 0});
  SetTapWaitEnable(false);
  m_name->setText("");
  m_mes->setText("");
  m_traking_target = nullptr;
  m_target_id = -1;
  if (sprite_reset) Sprite_Set(eFrameType::None);
  SetScene(m_scene);
  if (!awake) return;
  m_mes->setLineSpacing(MES_SPACE_SIZE);
  m_mes->object().setPosition({0, 0});
  m_tap_wait->setNaturalSize();
}

void HukidashiController::SetScene(int scene) {
  m_scene = scene;
  m_name->setSize(scene == eSceneType::Battle ? NAME_FONT_SIZE_BTL : NAME_FONT_SIZE);
  m_mes->setSize(scene == eSceneType::Battle ? MES_FONT_SIZE_BTL : MES_FONT_SIZE);
}

void HukidashiController::ChangeShowState(bool show) {
  m_show = show;
  m_group->opacity = show ? 1 : 0;
}

const Camera* HukidashiController::GetCamera() const {
  const Canvas* canvas = object().above<Canvas>();
  return canvas ? canvas->camera.get() : nullptr;
}

// On a split screen the speaker is seen through another camera than his balloon.
static Vec2 PlaceFor(const Camera& own, const Object& speaker) {
  // The camera's layers are a bit mask, with one bit for the speaker's layer.
  auto sees = [&](const Camera* camera) { return camera->layers >> speaker.layer & 1; };
  const auto other = std::ranges::find_if(Camera::all(), sees);
  // His own place will do if the balloon's camera sees him too, or if no camera does.
  if (sees(&own) || other == Camera::all().end()) return speaker.worldPosition();
  constexpr float EDGE = 0.1f;
  // The place goes from the other camera's viewport by way of the screen into the world of the
  // balloon's camera. A speaker outside the view, say at x 1.3, is held at 0.9.
  const Vec2 at = (*other)->worldToViewport(speaker.worldPosition());
  const Vec2 inside{std::clamp(at.x, EDGE, 1 - EDGE), std::clamp(at.y, EDGE, 1 - EDGE)};
  return own.screenToWorld((*other)->worldToScreen((*other)->viewportToWorld(inside)));
}

void HukidashiController::UpdatePosition() {
  if (!m_traking_target) return;
  const Camera* own = GetCamera();
  UpdatePosition(own ? PlaceFor(*own, *m_traking_target) : m_traking_target->worldPosition());
}

void HukidashiController::UpdatePosition(Vec2 pos) {
  object().setWorldPosition(pos);
}

void HukidashiController::SetTapWaitEnable(bool enable) {
  m_tap_wait_enable = enable;
  SetTapWaitAlpha(enable ? 1 : 0);
}

void HukidashiController::SetTapWaitAlpha(float alpha) {
  m_tap_wait->setOpacity(alpha);
}

// --- set-up

void HukidashiController::VariousSetting(const sSetup& setup) {
  // Reset clears the target, the texts and m_active, so it has to come before they are filled in.
  Reset(false, true);
  m_active = true;
  ChangeShowState(true);
  object().moveLast();
  m_target_id = setup.target_id;
  m_traking_target = setup.target;
  // This place counts only without a target; with one, the next call replaces it.
  UpdatePosition(setup.pos);
  UpdatePosition();

  const sFrame& frame = GetFrame(setup.frame_type);
  m_mask->setEnabled(false);
  Util_Extension::SetOffset(m_mask->object(), frame.mask, frame.mask, frame.mask, frame.mask);

  // Without a name there is nothing to set off, and no line for it.
  m_name->setText(setup.name.empty() ? "" : setup.name + NAME_ADD_TEXT);
  const Vec2 name_size =
      setup.name.empty() ? Vec2{} : Vec2{m_name->preferredWidth(), m_name->preferredHeight()};
  Object& name = m_name->object();
  name.setSize(name_size);
  // Shrinking changes the anchors of the name, so they are set anew for each text. The name itself
  // stays unseen until StagingAfter.
  name.setAnchors({0, 1}, {0, 1});
  name.setPosition({frame.margin.x / 2 - frame.mask, frame.mask - frame.margin.y / 2});
  m_name->setOpacity(0);
  m_tap_wait->object().setPosition(frame.tap_pos);

  const Vec2 mes_size = Mes_Measure(setup.mes);
  m_mes->object().setSize(mes_size);
  m_anchor_x = ConvertAnchorX(setup.anchor);
  m_anchor_y = ConvertAnchorY(setup.anchor);
  // The x of tap_pos is negative, so taking it away adds room for the mark. A default frame with a
  // message 100 wide and a mark 10 wide gives 30 + 100 + 10 + 0.5 + 7.5 = 148.
  m_window->object().setSize({frame.margin.x + std::max({mes_size.x, name_size.x, WIN_MIN_SIZE}) +
                                  m_tap_wait->object().size().x + TAP_MARGIN_W - frame.tap_pos.x,
                              frame.margin.y + mes_size.y + name_size.y});
  // Window_Place measures the window by its corners, so it runs at full size. Only afterwards is
  // the window set to the small size from which it grows.
  Window_Place();
  m_staging_target_size = m_window->object().size();
  m_window->object().setSize(frame.staging_min);
  Sprite_Set(setup.frame_type);
  Corner_Set();
}

std::string HukidashiController::RemoveExtraFromText(const std::string& text,
                                                     const std::string& page) {
  std::string left;
  for (size_t i = 0; i < text.size(); ++i) {
    // A percent sign takes the next character with it: r gives a line break, c the page mark, and
    // other codes vanish, so "a%wb" becomes "ab". A percent sign at the very end stays.
    if (text[i] != '%' || i + 1 == text.size()) {
      left += text[i];
      continue;
    }
    const char code = text[++i];
    if (code == 'r') left += '\n';
    if (code == 'c') left += page;
  }
  return left;
}

// As wide as the widest line, and as high as the highest page.
Vec2 HukidashiController::Mes_Measure(const std::string& mes) {
  constexpr const char* kPage = "\f";
  m_mes->setText(RemoveExtraFromText(mes, "\n"));
  Vec2 size{m_mes->preferredWidth(), 0};
  const std::string pages = RemoveExtraFromText(mes, kPage);
  // The last page has no mark after it: `to` becomes npos, substr takes the rest, and the loop
  // ends. An empty text still gets one pass.
  for (size_t from = 0, to = 0; to != pages.npos; from = to + 1) {
    to = pages.find(kPage, from);
    m_mes->setText(pages.substr(from, to - from));
    size.y = std::max(size.y, m_mes->preferredHeight());
  }
  m_mes->setText("");
  return size;
}

// Left, Center and Right give a pivot of 0, 0.5 and 1, so the window extends away from the
// speaker. Top extends upwards from 90 and Bottom downwards from -10.
void HukidashiController::Window_Locate() {
  Object& window = m_window->object();
  window.setPivot({static_cast<float>(m_anchor_x) / 2, m_anchor_y == eAnchorY::Top ? 0.0f : 1.0f});
  window.setPosition({0, m_anchor_y == eAnchorY::Top ? WIN_POS_TOP : WIN_POS_BOTTOM});
}

// A window that leaves the view changes its side, at most twice.
void HukidashiController::Window_Place() {
  m_shift_x = 0;
  Window_Locate();
  const Camera* camera = GetCamera();
  // On the map only a camera with a MoveCamera has a view to keep to; in battle any camera will
  // do.
  if (!camera || (m_scene != eSceneType::Battle && !camera->object().get<MoveCamera>())) return;
  const Rect view = camera->view();
  // The first pass turns a window that sticks out on the left to Left, and one on the right to
  // Right. If it still sticks out, the second pass takes Center. The corners are read again in
  // each pass because Window_Locate has moved them.
  for (const bool first : {true, false}) {
    const Vec2 lt = m_guide_lt->worldPosition(), rb = m_guide_rb->worldPosition();
    const bool left = lt.x<view.min().x, right = rb.x> view.max().x;
    int x = m_anchor_x, y = m_anchor_y;
    if (first && (left || right)) x = left ? eAnchorX::Left : eAnchorX::Right;
    if (!first && (left || right)) x = eAnchorX::Center;
    if (rb.y < view.min().y)
      y = eAnchorY::Top;
    else if (lt.y > view.max().y)
      y = eAnchorY::Bottom;
    if (x == m_anchor_x && y == m_anchor_y) break;
    m_anchor_x = x;
    m_anchor_y = y;
    Window_Locate();
  }
  Window_KeepInside(view);
}

// What no side could mend: the window moves, and its tail stays with the speaker.
void HukidashiController::Window_KeepInside(Rect view) {
  const Vec2 unit = object().worldScale();
  // The shift is divided by this scale to get from world units to those of the window.
  if (unit.x <= 0 || unit.y <= 0) return;
  const Vec2 lt = m_guide_lt->worldPosition(), rb = m_guide_rb->worldPosition();
  // The shift that brings a span into the view: 0 if it fits, and for one larger than the view the
  // shift that centres it. From 8 to 12 in a view from 0 to 10 gives -2.
  auto push = [](float low, float high, float min, float max) {
    if (high - low > max - min) return (min + max - low - high) / 2;
    return low < min ? min - low : high > max ? max - high : 0;
  };
  const Vec2 shift = Vec2{push(lt.x, rb.x, view.min().x, view.max().x),
                          push(rb.y, lt.y, view.min().y, view.max().y)} /
                     unit;
  m_shift_x = shift.x;
  Util_Extension::AddAnchoredPosition(m_window->object(), shift.x, shift.y);
}

void HukidashiController::Sprite_Set(int frame_type) {
  m_frame_type = frame_type;
  HukidashiManager* manager = HukidashiManager::Instance();
  const bool shown = frame_type != eFrameType::None && manager;
  m_window->setEnabled(shown);
  m_corner->setEnabled(shown);
  if (!shown) return;
  const bool shout = frame_type == eFrameType::Shout;
  m_window->setSprite(manager->GetWindowSprite(shout));
  m_window->kind = shout ? Image::Kind::Tiled : Image::Kind::Sliced;
  m_window->changed();
  // The sprites go by number: 0 at a side, 1 in the centre, and 2 more for MindVoice, so a centred
  // MindVoice takes 3.
  m_corner->setSprite(manager->GetCornerSprite((m_anchor_x == eAnchorX::Center ? 1 : 0) +
                                               (frame_type == eFrameType::MindVoice ? 2 : 0)));
}

void HukidashiController::Corner_Set() {
  const bool center = m_anchor_x == eAnchorX::Center;
  // One drawing serves all sides: it is mirrored across for Right and upside down for Bottom.
  const Vec2 mirror{m_anchor_x == eAnchorX::Right ? -1.0f : 1.0f,
                    m_anchor_y == eAnchorY::Bottom ? -1.0f : 1.0f};
  Object& corner = m_corner->object();
  const Vec2 anchor{static_cast<float>(m_anchor_x) / 2, m_anchor_y == eAnchorY::Top ? 0.0f : 1.0f};
  corner.setScale(mirror);
  corner.setPivot({center ? 0.5f : 0.0f, 1});
  corner.setAnchors(anchor, anchor);
  m_corner->setNaturalSize();

  // It doesn't leave the straight part of the window's edge.
  const float width = m_staging_target_size.x, half = center ? corner.size().x / 2 : 0;
  // Taking away the window's shift leaves the tail at the speaker.
  float x = (center ? 0 : CORNER_POS_X * mirror.x) - m_shift_x;
  const float from = width * anchor.x + x + (mirror.x > 0 ? -half : -corner.size().x);
  const float last = width - CORNER_POS_X - corner.size().x;
  // `from` is the tail's left edge seen from that of the window. For a Left window 200 wide,
  // pushed 30 to the right, with a tail 20 wide, it is 14 - 30 = -16; the range is 14 to 166, so x
  // returns to 14. The test of `last` also keeps the bounds of clamp in order.
  if (m_shift_x != 0 && last > CORNER_POS_X) x += std::clamp(from, CORNER_POS_X, last) - from;
  corner.setPosition({x, GetFrame(m_frame_type).corner_y * mirror.y});
}

// --- growing and shrinking

void HukidashiController::RequestStagingDown() {
  if (!m_active || !m_show) return Reset(false, true);
  // A balloon that is shrinking already is left to finish. One that still grows is first brought
  // to its full size, and the `after` of its growth never runs.
  if (CheckStaging() && !m_staging_up) return;
  if (CheckStaging()) StagingStop();
  StagingProc(false, {});
}

void HukidashiController::StagingProc(bool is_up, std::function<void()> after) {
  m_staging_up = is_up;
  if (!is_up) {
    // The words stay where they are while the window closes over them.
    Util_Extension::SetAnchorWithKeepPosition(
        m_name->object(),
        {static_cast<float>(m_anchor_x) / 2, m_anchor_y == eAnchorY::Bottom ? 1.0f : 0.0f});
    SetTapWaitEnable(false);
    m_mask->setEnabled(true);
  }
  // Growth and shrinking both begin at the size the window has now.
  m_staging = start(Staging_Async(
      is_up, m_window->object().size(),
      is_up ? m_staging_target_size : GetFrame(m_frame_type).staging_min, std::move(after)));
}

Routine HukidashiController::Staging_Async(bool is_up, Vec2 from, Vec2 to,
                                           std::function<void()> after) {
  const float time = is_up ? STAGING_UP_TIME : STAGING_DOWN_TIME;
  // The rate stands for the time that is left, which is why `to` comes first in the lerp.
  for (const double end = Time::now() + time; Time::now() < end; co_yield Wait::frame())
    m_window->object().setSize(lerp(to, from, Util::RestRate(end, Time::now(), time)));
  // The last frame of the loop need not hit the end exactly, so the final state is set here.
  // `after` comes last and finds the balloon fully up, or reset.
  StagingAfter(is_up);
  if (after) after();
}

void HukidashiController::StagingStop() {
  m_staging.stop();
  StagingAfter(m_staging_up);
}

// Both the natural end and StagingStop come through here, so a staging cut short leaves the same
// state as a finished one.
void HukidashiController::StagingAfter(bool is_up) {
  if (!is_up) return Reset(false, true);
  m_window->object().setSize(m_staging_target_size);
  m_name->setOpacity(1);
}
