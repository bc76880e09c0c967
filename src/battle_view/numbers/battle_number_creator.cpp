/*
 * Turns values into groups of digits and runs each group from its creation until it is out of
 * view. Create takes a free group and lays out its digits unseen, PlayWaitingAnim starts them, and
 * onFrame moves them on. When the last digit is done, the hide mode of the motion decides whether
 * the group ends, flares out or stays. Groups are reused and not removed, so an index stays valid,
 * but it stands for another number once its group has been free and taken again.
 */
#include "battle_view/numbers/battle_number_creator.h"

#include <algorithm>

#include "battle/turn_records.h"
#include "core/util_math.h"
#include "engine/base/clock.h"

using eHide = BattleNumberMotionData::eHide;

// Lowest digit first: 120 gives 0, 2, 1. The loop runs at least once, so 0 gives one digit, and
// the sign is dropped from each remainder, so even the lowest int works. The two label values are
// caught before they could be split.
std::vector<int> BattleNumberCreator::DivisionNumber(int value) {
  constexpr int OTHER_SPRITE_KIND_MISS = 0, OTHER_SPRITE_KIND_CR = 1;
  if (value == TurnRecords::NUMBER_KIND_MISS) return {OTHER_SPRITE_KIND_MISS};
  if (value == TurnRecords::NUMBER_KIND_CR) return {OTHER_SPRITE_KIND_CR};
  std::vector<int> digits;
  do digits.push_back(std::abs(value % 10));
  while (value /= 10);
  return digits;
}

// A kind past the end of the list gets a motion with default values instead of reading outside it.
const BattleNumberMotionData& BattleNumberCreator::Motion(int kind) const {
  static const BattleNumberMotionData none;
  return kind < std::ssize(SelfData->MotionList) ? SelfData->MotionList[kind] : none;
}

int BattleNumberCreator::FreeGroup() {
  const auto free = std::ranges::find(m_view_list, false, &NumberViewCtrl::m_is_view);
  // Taken before the list may grow, which would make the iterator invalid. With no free group it
  // equals the old size, just where the new one lands.
  const int p = static_cast<int>(free - m_view_list.begin());
  if (free == m_view_list.end()) m_view_list.emplace_back();
  return p;
}

int BattleNumberCreator::Create(const std::vector<Ref<Sprite>>& sprites, int value, int motion,
                                const sShow& show) {
  const std::vector<int> digits = DivisionNumber(value);
  const int len = static_cast<int>(digits.size()), p = FreeGroup();
  // The reference may only be taken after FreeGroup, as a growing list moves its groups.
  NumberViewCtrl& group = m_view_list[p];
  group.m_len = len;
  group.m_is_view = group.m_is_waiting = true;
  group.m_motio_ctrl_p = motion;
  group.m_show = show;
  // A reused group may still hold the end of its last flare and would vanish at once.
  group.m_flare_end.reset();
  // Digits are added but not removed: a group that once showed four keeps them and uses the first
  // two for 42.
  while (std::ssize(group.m_root_list) < len)
    group.m_root_list.push_back(SelfData->NumberRoot->copy(&object()).get<BattleNumberRoot>());

  for (int i = 0; i < len; ++i) {
    // `i` is the order of appearance and `place` the position within the number. Reversing changes
    // the first only, so the number reads the same.
    const int place = show.reversed ? len - 1 - i : i, digit = digits[place];
    // Centres the row: three digits with a margin of 20 lie at 20, 0 and -20, the lowest on the
    // right.
    const float x =
        Motion(motion).MarginX * (0.5f * static_cast<float>(len - 1) - static_cast<float>(place));
    BattleNumberRoot& root = *group.m_root_list[i];
    root.object().setWorldPosition(show.pos);
    root.object().setPosition(root.object().position() + Vec2{x, 0} + show.offset);
    root.Create(Motion(motion), digit < std::ssize(sprites) ? sprites[digit].get() : nullptr,
                show.speed);
  }
  return p;
}

void BattleNumberCreator::PlayWaitingAnim(int p, bool skip_delay) {
  NumberViewCtrl& group = m_view_list.at(p);
  // A group that plays already, or is free, is left alone, so PlayWaitingAllAnim can go through
  // the whole pool.
  if (!std::exchange(group.m_is_waiting, false)) return;
  const float between = Motion(group.m_motio_ctrl_p).m_next_digit_show_delay / group.m_show.speed;
  for (int i = 0; i < group.m_len; ++i) {
    group.m_root_list[i]->object().moveLast();  // the latest lies on top
    // The speed shortens the gap between digits but not the delay of the group: a gap of 0.1 at
    // speed 2 with a delay of 0.3 starts them at 0.3, 0.35 and 0.4.
    group.m_root_list[i]->Initialize(
        skip_delay ? 0 : between * static_cast<float>(i) + group.m_show.delay);
  }
}

void BattleNumberCreator::PlayWaitingAllAnim() {
  for (int p = 0; p < std::ssize(m_view_list); ++p) PlayWaitingAnim(p, false);
}

bool BattleNumberCreator::IsPlayEnd() const {
  return std::ranges::none_of(m_view_list, &NumberViewCtrl::m_is_view);
}

void BattleNumberCreator::onFrame() {
  for (NumberViewCtrl& group : m_view_list)
    if (group.m_is_view && !group.m_is_waiting) Play(group);
}

void BattleNumberCreator::Play(NumberViewCtrl& group) {
  constexpr float FLARE_TIME = 0.4f;
  for (int i = 0; i < group.m_len; ++i) group.m_root_list[i]->Play();
  // The last digit starts no earlier than the others and all run equally long, so its end is the
  // end of the group.
  if (!group.m_root_list[group.m_len - 1]->IsFinish()) return;

  const eHide hide = Motion(group.m_motio_ctrl_p).m_hide;
  // Def is done here and All goes on to flare. Connect stays in view until a group that links to
  // it takes it along.
  if (hide == eHide::Def) group.m_is_view = false;
  if (hide != eHide::All) return;
  const float time = FLARE_TIME / group.m_show.speed;
  // Set once, in the first frame after the last digit ends; later frames measure against it. At
  // speed 2 the flare takes 0.2 instead of 0.4.
  if (!group.m_flare_end) group.m_flare_end = Time::now() + time;
  const float rate = 1 - Util::RestRate(*group.m_flare_end, Time::now(), time);
  HideProc(group, rate);
  // The link is an index into this same pool, so it has to come from Create of this creator.
  if (group.m_show.link != -1) HideProc(m_view_list[group.m_show.link], rate);
}

void BattleNumberCreator::HideProc(NumberViewCtrl& group, float rate) {
  for (int i = 0; i < group.m_len; ++i) group.m_root_list[i]->Hide(rate);
  if (rate >= 1) group.m_is_view = false;
}
