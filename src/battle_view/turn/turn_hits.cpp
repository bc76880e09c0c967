/*
 * Creates the effects and numbers of a pass ahead of time and holds their handles until something
 * starts them. That is either the play step added along with each, or a call of ViewCtrl_Eff_Play
 * or ViewCtrl_Num_Proc with a number that equals the hold's m_link. Each Setup must run before its
 * SetWait, which adds one wait for every hold it finds.
 */
#include "battle_view/turn/turn_hits.h"

#include <algorithm>

#include "battle_view/battle_view.h"

namespace {

using eNum = BattleNames::eViewCtrl_Num;
using eTurnView = BattleNames::eTurnView;
using Numbers = BattleNumberCreator;

bool IsBig(int e) {
  return e == eNum::Dmg_Big || e == eNum::HP_Heal_Big;
}

// The big kinds are tested first, and kinds not named here get the default motion.
int MotionOf(int e) {
  if (IsBig(e)) return Numbers::MOTION_KIND_BIG;
  if (e == eNum::SP_Heal) return Numbers::MOTION_KIND_SP;
  return e == eNum::Miss ? Numbers::MOTION_KIND_MISS : Numbers::MOTION_KIND_DEFAULT;
}

// A big heal has the pictures of a plain one and big damage the default set, so MotionOf and the
// extra label make the difference.
const BattleSceneObject::Sprites& ViewCtrl_Num_GetSprite(const BattleSceneObject& look, int e) {
  if (e == eNum::HP_Heal || e == eNum::HP_Heal_Big) return look.m_img_num_rec_hp;
  if (e == eNum::SP_Heal) return look.m_img_num_rec_sp;
  return e == eNum::Miss || e == eNum::CR ? look.m_img_num_other : look.m_img_num_def;
}

Vec2 PlaceOn(BattleView& view, const sTurnViewData& record) {
  return view.Windows()
      .GetChrUI(record.m_tgt_aly, record.m_tgt_p)
      .GetEffectCreatePosition(record.m_repeat > 0);
}

}  // namespace

// --- effects

int TurnHits::CreateEffect(int eff_id, const sTurnViewData& record, Vec2 pos) {
  // The delay shrinks with the battle's speed, 0.5 becoming 0.25 at speed 2, while the effect
  // plays at a speed of its own.
  const BattleScene& btl = m_view.Battle();
  return m_view.Effects().Effect_Create(
      eff_id, record.m_tgt_aly,
      {.pos = pos, .speed = btl.GetBtlSpd_Eff(false), .delay = record.m_delay / btl.GetBtlSpd()});
}

void TurnHits::ViewCtrl_Eff_Setup(const Records& pass, bool special) {
  m_eff_dic.clear();
  m_eff_psv_wait_skip = false;
  for (const sTurnViewData& record : pass) {
    if (record.m_proc != eTurnView::Show_Eff) continue;
    m_eff_psv_wait_skip |= record.m_val == ConstantName::EFF_PSV_ACTIVE_ID;
    const Vec2 center = m_view.Cameras().GetViewCenter(record.m_tgt_aly);
    // CENTER takes the middle of the view, ONE_DRAW only its x at the target's height, and the
    // rest stay at the target.
    Vec2 pos = record.m_val_2 == record.CENTER ? center : PlaceOn(m_view, record);
    if (record.m_val_2 == record.ONE_DRAW) pos.x = center.x;

    const int handle = CreateEffect(record.m_val, record, pos);
    // The effect carries the record's entry, and its numbers hold the same one as their link.
    EffectManager::Instance()->SetUserEntryID(handle, eCtrl::Btl, eUser::Dmg, record.m_entry);
    m_view.View_Add(special, true).Eff_Play(handle);
    m_eff_dic.push_back({record.m_link, handle});
  }
}

void TurnHits::ViewCtrl_Eff_SetWait(bool special) {
  // One passive effect with that id in a special pass drops the waits for all its effects.
  if (special && m_eff_psv_wait_skip) return;
  for (const sEffHold& hold : m_eff_dic)
    m_view.View_Add(false, true).Eff_WaitToPlayEnd(hold.m_eff_p, 0, false, false);
}

void TurnHits::ViewCtrl_Eff_Play(int motion) {
  // Without this, -1 would match the holds that are tied to no motion.
  if (motion == -1) return;
  for (const sEffHold& hold : m_eff_dic)
    if (hold.m_link == motion) BattleEffects::Effect_Play(hold.m_eff_p);
  // Forgotten once started, so a repeated call for the same motion doesn't start them again.
  std::erase_if(m_eff_dic, [&](const sEffHold& hold) { return hold.m_link == motion; });
}

// --- numbers

bool TurnHits::ViewCtrl_Num_Setup(const Records& pass) {
  auto is_number = [](const sTurnViewData& record) { return record.m_proc == eTurnView::Show_Num; };
  // Leaving before the clear keeps the numbers of an earlier pass on hold.
  if (std::ranges::none_of(pass, is_number)) return false;
  m_num_dic.clear();
  for (const sTurnViewData& record : pass)
    if (is_number(record)) CreateNumber(record);
  return true;
}

void TurnHits::CreateNumber(const sTurnViewData& record) {
  constexpr Vec2 LABEL_OFFSET{0, 80};
  const bool aly = record.m_tgt_aly, big = IsBig(record.m_kind);
  const BattleSceneObject& look = m_view.Look();
  const float spd = m_view.Battle().GetBtlSpd();
  Numbers& numbers = m_view.GetNumberCtrl(aly);
  ViewSteps next = m_view.View_Add(false, true);
  // Label and digits get the same link and hit number, so ViewCtrl_Num_Proc reveals them together.
  auto hold = [&](int group, int effect) {
    next.Num_Play(group, aly, false);
    m_num_dic.push_back({record.m_link, group, record.m_val_2, effect, aly});
    return group;
  };

  Numbers::sShow show{.pos = PlaceOn(m_view, record), .delay = record.m_delay / spd, .speed = spd};
  int effect = -1;
  if (big) {
    if (record.m_eff_id != -1)
      next.Eff_Play(effect = CreateEffect(record.m_eff_id, record, show.pos));
    // Copied before reversed is set, so that applies to the digits alone. The label is created
    // first because the digits need its group as their link.
    Numbers::sShow label = show;
    label.offset = LABEL_OFFSET;
    show.reversed = true;
    show.link = hold(numbers.Create(look.m_img_num_other, TurnRecords::NUMBER_KIND_CR,
                                    Numbers::MOTION_KIND_CR, label),
                     -1);
  }
  // A miss has one label, even when the hit would have been critical.
  const int kind = record.m_val == TurnRecords::NUMBER_KIND_MISS ? eNum::Miss : record.m_kind;
  hold(numbers.Create(ViewCtrl_Num_GetSprite(look, kind), record.m_val, MotionOf(record.m_kind),
                      show),
       effect);
}

void TurnHits::ViewCtrl_Num_SetWait() {
  for (const sNumHold& hold : m_num_dic)
    m_view.View_Add(false, true).Num_WaitToEnd(hold.m_ctrl_p, hold.m_tgt_aly);
}

void TurnHits::ViewCtrl_Num_Proc(int entry) {
  if (entry == -1) return;
  // Each call reveals the lowest hit still held for the entry, on all its targets. With hits 0, 0
  // and 1 the first call shows both 0s, the second shows the 1, and a third finds nothing.
  int hit = std::numeric_limits<int>::max();
  for (const sNumHold& hold : m_num_dic)
    if (hold.m_link == entry) hit = std::min(hit, hold.m_digit_cnt);

  auto due = [&](const sNumHold& hold) { return hold.m_link == entry && hold.m_digit_cnt == hit; };
  for (const sNumHold& hold : m_num_dic) {
    if (!due(hold)) continue;
    Numbers& numbers = m_view.GetNumberCtrl(hold.m_tgt_aly);
    // This is -1 for labels and for numbers without an effect.
    BattleEffects::Effect_Play(hold.m_eff_p);
    numbers.PlayWaitingAnim(hold.m_ctrl_p, true);
    // Only the label has this motion, so a big number shakes the view once and not twice.
    if (numbers.GetMotionP(hold.m_ctrl_p) == Numbers::MOTION_KIND_CR) m_view.Shake().Shake_Proc(0);
  }
  // Erased after the loop, which would otherwise lose its place in the list.
  std::erase_if(m_num_dic, due);
}
