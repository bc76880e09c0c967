/*
 * Keeps a cursor object on a chosen row and plays its animation. RequestMove and Reset name the
 * row through SetGuide and place the cursor at once with TrakingPosUpd, which onLateFrame repeats
 * to finish a glide or to correct a jump. A glide drops its row when it lands; from then on
 * ScrollProc alone carries the cursor along with the content, if that is enabled.
 */
#include "frame/lists/parent_btn_scroll.h"

#include "core/util_extension.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"

void Parent_BtnScroll::fields(Fields& f) {
  f("cursor", m_traking_tgt)("tracking", m_use_traking);
  f("waitForReset", m_start_traking_cancel)("skipTracking", m_skip_traking);
  f("followScroll", m_scroll_enable)("animEnable", m_anim_enable)("animTarget", m_anim_tgt);
  f("animImage", m_anim_img)("animSprites", m_anim_sprites);
  f.oneOf("anim", m_anim,
          {{"none", eAnim::None},
           {"x", eAnim::Pingpong_X},
           {"y", eAnim::Pingpong_Y},
           {"alpha", eAnim::Pingpong_Alpha},
           {"roll", eAnim::Roll_Img}});
}

void Parent_BtnScroll::onCreate() {
  // Reset may have run before creation; the tracking that it switched on must then stay on.
  if (!m_traking_setup) m_now_traking = !m_start_traking_cancel;
}

void Parent_BtnScroll::onLateFrame() {
  AnimUpd();
  if (m_skip_traking || !m_now_traking) return;
  TrakingPosUpd();
  if (m_scroll_enable) ScrollProc();
}

void Parent_BtnScroll::RequestMove(Object& rt, bool skip_anim) {
  // With m_skip_traking set, onLateFrame does not get to TrakingPosUpd and a glide would stay at
  // its start; zero time lands the cursor in the call below.
  SetGuide(&rt, skip_anim || m_skip_traking ? 0 : 0.08f);
  TrakingPosUpd();
}

void Parent_BtnScroll::SetGuide(Object* guide, float move_time) {
  m_traking_pos_prev.reset();
  m_tgt = guide;
  // TrakingPosUpd lets the counts 0 to 5 through, so the placement at the request of a jump is
  // followed by up to five more.
  m_traking_frame_cnt = 0;
  m_traking_proc = move_time >= 0.001f;
  if (!m_traking_proc) return;
  m_traking_time_s = Time::now();
  m_traking_time_e = m_traking_time_s + move_time;
  if (m_traking_tgt) m_traking_pos_s = m_traking_tgt->worldPosition();
}

void Parent_BtnScroll::TrakingPosUpd() {
  if (!m_use_traking || !m_tgt || !m_traking_tgt) return;
  // After a jump the row may still settle for some frames.
  if (!m_traking_proc && m_traking_frame_cnt++ > TRAKING_FRAME) return;
  const bool over = Time::now() >= m_traking_time_e;
  Vec2 place = m_tgt->worldPosition();
  if (m_traking_pos_prev && Util_Extension::ApproximatelyEqual(place, *m_traking_pos_prev)) {
    if (m_traking_proc && over) m_traking_proc = false, m_tgt = nullptr;
    return;
  }
  if (m_traking_proc && over) {
    m_traking_proc = false;
    m_tgt = nullptr;
  } else if (m_traking_proc) {
    const double rate = (Time::now() - m_traking_time_s) / (m_traking_time_e - m_traking_time_s);
    place = lerp(m_traking_pos_s, place, static_cast<float>(rate));
  }
  m_traking_pos_prev = place;
  m_traking_tgt->setWorldPosition(place);
  // The new place already includes the scrolling so far; without this, ScrollProc, which runs next
  // in the frame, would add it again.
  if (m_scroll_enable) m_scroll_prev_pos = object().position();
}

void Parent_BtnScroll::ScrollProc() {
  const float moved = object().position().y - m_scroll_prev_pos.y;
  // Steps within Epsilon leave m_scroll_prev_pos as it is, so slow scrolling adds up until it is
  // applied.
  if (!m_traking_tgt || std::abs(moved) <= Util::Epsilon) return;
  Util_Extension::AddAnchoredPositionY(*m_traking_tgt, moved);
  m_scroll_prev_pos = object().position();
}

void Parent_BtnScroll::SetTgtEnable(bool enable) {
  m_tgt_enable = enable;
  if (m_traking_tgt) m_traking_tgt->setActive(enable);
  if (m_anim_tgt) m_anim_tgt->setActive(enable);
}

void Parent_BtnScroll::Reset() {
  Object* first = nullptr;
  for (Object* row : object().children()) {
    if (!row->isActive()) continue;
    // The first active child wins unless a later one stands higher at a positive y: 20, 60, 40
    // picks 60. At zero or below, the order of the children decides.
    if (!first || (row->position().y > 0 && row->position().y > first->position().y)) first = row;
  }
  SetTgtEnable(first);
  if (!first) return;
  SetGuide(first, 0);
  TrakingPosUpd();
  m_now_traking = m_traking_setup = true;
}

void Parent_BtnScroll::SetAlpha(float alpha) {
  if (auto* group = m_anim_tgt ? m_anim_tgt->get<Group>() : nullptr) group->opacity = alpha;
}

void Parent_BtnScroll::AnimUpd() {
  if (!m_anim_tgt || !m_tgt_enable || !m_anim_enable) return;
  const double now = Time::now();
  const float swing = Util::Pingpong(static_cast<float>(std::fmod(now * 140, 60)), 30);
  switch (m_anim) {
    case eAnim::None:
      break;
    case eAnim::Pingpong_X:
      return Util_Extension::SetAnchoredPositionX(*m_anim_tgt, swing - 15);
    case eAnim::Pingpong_Y:
      return Util_Extension::SetAnchoredPositionY(*m_anim_tgt, swing - 15);
    case eAnim::Pingpong_Alpha:
      return SetAlpha(static_cast<float>(std::abs(std::sin(now))));
    case eAnim::Roll_Img: {
      // Scaling by count - 1 keeps the index within the vector: with 5 sprites a swing of 15 gives
      // 15 / 30 * 4 = 2, and 30 gives 4.
      const int count = static_cast<int>(m_anim_sprites.size());
      if (m_anim_img && count > 0)
        m_anim_img->setSprite(
            m_anim_sprites[TruncToInt(swing / 30 * static_cast<float>(count - 1))]);
      return;
    }
  }
}
