/*
 * Plays a map's name as a title: the mark and lines appear, the letters are written one by one
 * while a flare runs along the line, and then it all fades unless m_show_only is set. Initialize
 * comes first, Register decides whether the name is due, and Proc starts the routine. Each step of
 * the animation is worked out afresh from the time passed in its phase, so the update methods keep
 * no state between frames. At the end m_func_after is called.
 */
#include "field/widgets/map_name_controller.h"

#include "core/util_extension.h"
#include "data/load_data_manager.h"
#include "engine/base/text_codec.h"
#include "engine/scene/fields.h"
#include "field/widgets/map_widgets.h"

using namespace Util_Extension;

namespace {
constexpr float MARK_START_X = -165, MARK_MOVE_DIS = 80, MARK_MOVE_TIME = 0.15f,
                MARK_FAD_TIME = 0.2f;
constexpr float LINE_MIN_SIZE = 650, LINE_SUB_DIS = 450, BG_ADD_W = 170, BG_MAX_ALPHA = 0.6f;
constexpr float NAME_ONE_DRAW_TIME = 0.05f, NAME_ALPHA_RATE = 1.2f, NAME_BLACK_ALPHA_RATE = 0.7f,
                NAME_LAST_MOVE_DIS = 20;
constexpr float FLARE_START_TIME = 0.2f, FLARE_FAD_INT_TIME = 0.05f, FLARE_FAD_OUT_TIME = 0.5f;
constexpr float FLARE_LINE_START_DIS = 168.3f, FLARE_LINE_END_DIS = 260, FLARE_MOVE_DIS = 1400;
constexpr float AFTER_WAIT = 0.5f, END_FAD_OUT_TIME = 0.35f;

float Progress(float time, float length) {
  return std::clamp(time / length, 0.0f, 1.0f);
}
}  // namespace

void MapNameController::fields(Fields& f) {
  f("group", m_cvs_gp)("mark", m_mark)("flare", m_flare)("back", m_bg)("hideBack", m_bg_hide);
  f("longLine", m_line_long)("shortLine", m_line_short);
  f("name", m_name_white)("nameShadow", m_name_black);
  f("letter", m_name_last_white)("letterShadow", m_name_last_black);
}

void MapNameController::Initialize(bool flare_enable, bool show_only, float line_short_limit,
                                   std::function<void()> func_after) {
  m_flare_enable = flare_enable;
  m_show_only = show_only;
  m_line_short_limit = line_short_limit;
  m_func_after = std::move(func_after);
  m_enable = false;
  m_temp_p = -1;
  KillCoroutine();
}

void MapNameController::Register(int map_p, bool is_map_load, bool is_btl_after,
                                 bool skip_map_name) {
  // m_temp_p still holds the previous map here, so the comparison must come before it is
  // overwritten. It is overwritten even when no name is shown, so the next load compares with the
  // right map.
  const bool same_region =
      is_map_load && LoadDataManager::Instance()->Map_IsTagSkip(m_temp_p, map_p);
  m_enable = !is_btl_after && !skip_map_name && !same_region;
  m_temp_p = map_p;
}

void MapNameController::Proc() {
  const std::string name = m_enable ? LoadDataManager::Instance()->Map_GetName(m_temp_p) : "";
  SetEnable(!name.empty());
  if (!name.empty()) {
    m_routine = start(Proc_Async(name));
  } else if (m_enable && m_func_after) {
    // A map without a name has nothing to play, so the callback runs at once. If Register has
    // ruled the name out, it isn't called from here.
    m_func_after();
  }
}

void MapNameController::SetEnable(bool enable) {
  object().setActive(enable);
  SetAlpha(enable ? 1 : 0);
}

void MapNameController::SetMarkAlpha(float alpha) {
  for (Image* part : {m_mark.get(), m_line_long.get(), m_line_short.get()}) part->setOpacity(alpha);
  m_bg->setOpacity(alpha * BG_MAX_ALPHA);
}

float MapNameController::Layout(const std::string& name) {
  // A name 500 wide still gets a line of 650 and a short line of 200; one of 900 gets 900 and 450.
  // A negative m_line_short_limit means no limit for the short line.
  const float line = std::max(m_name_black->widthOf(name), LINE_MIN_SIZE);
  const float short_line = line - LINE_SUB_DIS;
  SetSizeDeltaW(object(), line);
  SetSizeDeltaW(m_line_long->object(), line);
  SetSizeDeltaW(m_line_short->object(),
                m_line_short_limit < 0 ? short_line : std::min(short_line, m_line_short_limit));
  SetSizeDeltaW(m_bg->object(), m_bg_hide ? 0 : line + BG_ADD_W);
  // Empties the texts and darkens the flare, so nothing of an earlier name shows while the mark
  // comes in.
  NameUpd({}, 0);
  FlareUpd(line, 0);
  return line;
}

Routine MapNameController::Proc_Async(std::string name) {
  const float line = Layout(name);
  for (float t = 0; !MarkUpd(t); t += MapWidgets::NoticeTime()) co_yield Wait::frame();

  // Split into code points, so that a letter of several bytes is never cut in the middle.
  const std::u32string letters = TextCodec::toCodePoints(name);
  for (float t = 0;; t += MapWidgets::NoticeTime()) {
    const bool written = NameUpd(letters, t);
    // Kept apart from the line above so that both move on in each frame; the phase ends with the
    // slower of the two.
    const bool flared = !m_flare_enable || FlareUpd(line, t);
    if (written && flared) break;
    co_yield Wait::frame();
  }

  // With m_show_only the title stays on the screen, but the callback still follows.
  if (!m_show_only) {
    for (float t = 0; t < AFTER_WAIT; t += MapWidgets::NoticeTime()) co_yield Wait::frame();
    for (float t = 0; m_cvs_gp->opacity > 0; t += MapWidgets::NoticeTime()) {
      SetAlpha(1 - Progress(t, END_FAD_OUT_TIME));
      co_yield Wait::frame();
    }
  }
  m_routine.stop();
  if (m_func_after) m_func_after();
}

bool MapNameController::MarkUpd(float time) {
  SetMarkAlpha(Progress(time, MARK_FAD_TIME));
  // The mark travels from -165 to -85 and arrives 0.05 seconds before it is fully opaque.
  SetAnchoredPositionX(m_mark->object(),
                       MARK_START_X + MARK_MOVE_DIS * Progress(time, MARK_MOVE_TIME));
  return time >= std::max(MARK_FAD_TIME, MARK_MOVE_TIME);
}

bool MapNameController::NameUpd(const std::u32string& name, float time) {
  // The whole part counts the finished letters, the fraction is the way of the next one. After
  // 0.12 seconds a name of five letters is at 2.4: two are written and the third has an opacity of
  // 0.48, its shadow 0.336, and hangs 12 off its final height.
  const float count = std::min(time / NAME_ONE_DRAW_TIME, static_cast<float>(name.size()));
  const auto done = static_cast<size_t>(count);
  const std::string written = TextCodec::fromCodePoints(name.substr(0, done));
  // Once all is written, done equals the length; substr allows that and returns an empty text,
  // which clears the single letter.
  const std::string letter = TextCodec::fromCodePoints(name.substr(done, 1));
  m_name_white->setText(written);
  m_name_black->setText(written);
  m_name_last_white->setText(letter);
  m_name_last_black->setText(letter);

  const float way = count - static_cast<float>(done), alpha = way * NAME_ALPHA_RATE;
  m_name_last_white->setOpacity(std::min(alpha, 1.0f));
  m_name_last_black->setOpacity(alpha * NAME_BLACK_ALPHA_RATE);
  // The coming letter hangs by its right edge.
  m_name_last_black->object().setPosition(
      m_name_black->object().position() +
      Vec2{m_name_black->widthOf(written + letter), (1 - way) * NAME_LAST_MOVE_DIS});
  return done == name.size();
}

// It lights up, runs along the line and goes flat.
bool MapNameController::FlareUpd(float line, float time) {
  // Layout never makes the line shorter than 650, so way and run stay above zero and Progress can
  // divide by run. At 650 the flare runs 221.7 in about 0.16 seconds.
  const float way = line - FLARE_LINE_END_DIS - FLARE_LINE_START_DIS, run = way / FLARE_MOVE_DIS;
  const float lit = time - FLARE_START_TIME, running = lit - FLARE_FAD_INT_TIME;
  // The height stays 1 until the run is over and then shrinks for half a second. For a line of 650
  // the flare is done after about 0.91 seconds.
  const float height = 1 - Progress(running - run, FLARE_FAD_OUT_TIME);
  m_flare->setOpacity(Progress(lit, FLARE_FAD_INT_TIME));
  SetAnchoredPositionX(m_flare->object(), FLARE_LINE_START_DIS + way * Progress(running, run));
  m_flare->object().setScale({1, height});
  return height <= 0;
}
