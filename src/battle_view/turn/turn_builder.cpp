/*
 * Plans how an action is shown: ViewCtrl_Proc starts a routine that waits until the effects named
 * in the battle's records are loaded, then Build sorts its own list of the records and adds the
 * steps for the whole run in one go. Pass handles one order number at a time, and its order of
 * calls is the order in which the kinds of record get their steps. The passes share the marks for
 * cameras, special acts and the last one down, so Build clears these first. Effects and numbers
 * are left to m_hits.
 */
#include "battle_view/turn/turn_builder.h"

#include <algorithm>

#include "battle_view/battle_view.h"

namespace {

using eActView = BattleNames::eActView;
using eTurnView = BattleNames::eTurnView;
using namespace ConstantName;

// Divided by the battle's speed.
constexpr float LONG = 1, SHORT = 0.5f, NODE_FADE = 0.25f, CAPTION = 2.5f;
constexpr float BLINK = 0.05f;  // at any speed
constexpr int IDLE = 0;

int CamTurn(bool aly) {
  return aly ? eCamTurn::Cam_Aly : eCamTurn::Cam_Eny;
}

}  // namespace

// A run that still waits for its effects takes the new records along.
void TurnBuilder::ViewCtrl_Proc() {
  if (m_view.Battle().m_records.List().empty() || ViewCtrl_IsNowWait()) return;
  m_run = m_view.start(ViewCtrl_Proc_Async());
}

Routine TurnBuilder::ViewCtrl_Proc_Async() {
  while (!LoadEffects()) co_yield Wait::frame();
  // There is no yield from here to the end, so no record can come in after Build has read the list
  // and then be lost in the reset.
  TurnRecords& records = m_view.Battle().m_records;
  // Build takes a vector of its own, as the records must outlive the reset below.
  Build(records.List());
  records.ViewCtrl_Reset();
}

bool TurnBuilder::LoadEffects() {
  BattleEffects& effects = m_view.Effects();
  // The whole list is registered again on every call, one call per frame, so records that came in
  // during the wait get their effects loaded too. A Show_Eff record names its effect in m_val, the
  // others in m_eff_id.
  for (const Record& record : m_view.Battle().m_records.List())
    effects.ViewCtrl_Eff_RegisterInLoading(record.m_proc == eTurnView::Show_Eff ? record.m_val
                                                                                : record.m_eff_id);
  return !effects.ViewCtrl_Eff_IsLoading();
}

// std::invoke takes member functions, called on this, as well as lambdas, which is why the lambdas
// in Pass have an ignored first parameter. The references lead into m_records itself, so a record
// keeps its address through all loops of a run.
template <class Func>
void TurnBuilder::Each(int proc, Func func) {
  for (const Record& record : m_records)
    if (record.m_proc == proc && record.m_proc_order == m_order) std::invoke(func, this, record);
}

// Each once, as they are met. A pause is about nobody.
template <class Fits>
std::vector<int> TurnBuilder::Slots(bool aly, Fits fits) const {
  // Records for slots 2, 0 and 2 give {2, 0}.
  std::vector<int> slots;
  for (const Record& record : m_records)
    if (record.m_tgt_aly == aly && record.m_proc != eTurnView::Wait && fits(record) &&
        std::ranges::count(slots, record.m_tgt_p) == 0)
      slots.push_back(record.m_tgt_p);
  return slots;
}

void TurnBuilder::Build(std::vector<Record> records) {
  m_records = std::move(records);
  if (m_records.empty()) return;
  // Stable, so records with the same order number keep the order they were written in. The highest
  // number ends up last, where the loop over the passes looks for its end.
  std::ranges::stable_sort(m_records, {}, &Record::m_proc_order);
  m_spd = m_view.Battle().GetBtlSpd();
  m_figure_spd = m_view.Battle().GetBtlSpd_Aly();
  m_framed = {};
  m_special = false;
  // A pointer from the run before would lead into the list that was just replaced.
  m_last_down = nullptr;
  m_hits.Reset();

  // The flag is read and cleared in one go, so the release isn't added again by the next run.
  if (std::exchange(BattleScene::m_stack_need_release, false))
    m_view.View_Add(false, true).ChrUI_StackRelease();
  // With captions for two or more allies the side is framed ahead of the first pass, and Caption
  // then leaves out its move to each single one. Captions for slots 0 and 2 centre the camera
  // between both. It zooms out only if at least two allies appear in orders other than 0.
  const auto captioned = Slots(true, [](auto& r) { return r.m_proc == eTurnView::Show_Act; });
  if (captioned.size() > 1)
    Frame(true, captioned, Slots(true, [](auto& r) { return r.m_proc_order != 0; }).size() > 1);
  // Gaps are allowed: with orders 0 and 3, Pass finds nothing for 1 and 2 and returns.
  for (int order = 0; order <= m_records.back().m_proc_order; ++order) Pass(order);
}

void TurnBuilder::Pass(int order) {
  // Each and TurnTo pick their records by m_order, while m_hits gets a copy of the pass.
  m_order = order;
  std::vector<Record> pass;
  std::ranges::copy_if(m_records, std::back_inserter(pass),
                       [&](const Record& record) { return record.m_proc_order == order; });
  if (pass.empty()) return;

  // Captions come first because they set m_special, which the effect calls below read. Once set,
  // it holds for the later passes of the run too.
  Each(eTurnView::Show_Act, &TurnBuilder::Caption);
  Each(eTurnView::Chr_Act, &TurnBuilder::Motion);
  TurnTo(true);
  TurnTo(false);
  m_hits.ViewCtrl_Eff_Setup(pass, m_special);
  // Two rounds, so that every target's motion is added before the first wait for one. In a single
  // round the second target would come behind the wait for the first.
  Each(eTurnView::Chr_Dmg, &TurnBuilder::Hurt);
  Each(eTurnView::Chr_Dmg, &TurnBuilder::HurtEnd);
  m_hits.ViewCtrl_Eff_SetWait(m_special);
  // Without numbers in this pass m_hits still holds those of an earlier one, and waiting would add
  // steps for them a second time.
  const bool numbers = m_hits.ViewCtrl_Num_Setup(pass);
  Each(eTurnView::Chr_HP_UI, &TurnBuilder::Gauge);
  Each(eTurnView::Chr_BP_UI, &TurnBuilder::Gauge);
  Each(eTurnView::Chr_Revival, &TurnBuilder::Revival);
  Each(eTurnView::Varnek_Break, [&](auto, const Record& record) {
    m_view.View_Add(false, true).Varnek_Break(record.m_tgt_p);
  });
  Each(eTurnView::Chr_Dmg, &TurnBuilder::Darken);
  if (numbers) m_hits.ViewCtrl_Num_SetWait();
  Each(eTurnView::Wait,
       [&](auto, const Record& record) { m_view.View_Add(false, true).Wait(record.m_delay); });
}

// --- cameras

void TurnBuilder::Frame(bool aly, const std::vector<int>& slots, bool zoom_out) {
  ViewSteps next = m_view.View_Add(false, true);
  if (zoom_out) {
    aly ? next.Camera_Zoom_Aly(true) : next.Camera_Zoom(true);
    next.Wait(LONG / m_spd);
  }
  // At speed 2 the move gets 0.25 and the wait 0.5, so the camera rests for a moment after it
  // arrives.
  next.Camera_Move_Pos(aly, m_view.Windows().GetCenterPos(aly, slots), SHORT / m_spd);
  next.Wait(LONG / m_spd);
  m_framed[aly] = true;
}

// Order 0 and sides without a record in this pass get no turn. The first turn also frames the side
// with its slots from all orders but 0, so later passes need only the turn.
void TurnBuilder::TurnTo(bool aly) {
  if (m_order == 0 || Slots(aly, [&](auto& r) { return r.m_proc_order == m_order; }).empty())
    return;
  ViewSteps next = m_view.View_Add(false, true);
  next.Camera_Move(CamTurn(aly));
  next.Wait(SHORT / m_spd);
  if (m_framed[aly]) return;
  const auto all = Slots(aly, [](auto& r) { return r.m_proc_order != 0; });
  Frame(aly, all, all.size() > 1);
}

// --- the actor

void TurnBuilder::Caption(const Record& record) {
  const bool aly = record.m_tgt_aly;
  const int p = record.m_tgt_p;
  ViewSteps next = m_view.View_Add(false, true);
  if (!record.m_skip_wait && !record.m_cam_move_skip) {
    const BattleSceneObject::sWait& wait = m_view.Look().m_wait_act_view;
    next.Camera_Move(CamTurn(aly));
    next.Wait(wait.m_wait_tgt_move_before / m_spd);
    // Moving to a single target would undo a framing that holds them all.
    if (!m_framed[aly]) {
      next.Camera_Move_Tgt(aly, p, wait.m_tgt_move / m_spd);
      next.Wait(wait.m_wait_tgt_move_after / m_spd);
    }
  }
  const bool special = record.m_kind == eActView::AtkSpecial;
  m_special = m_special || special;
  m_view.View_Add(true, !special)
      .ActView_Show({.aly = aly,
                     .kind = record.m_kind,
                     .val = record.m_val,
                     .val_2 = record.m_val_2,
                     .pos = m_view.Windows().GetChrUI(aly, p).ActionView_GetCreatePosition(),
                     .time = CAPTION / m_spd,
                     .delay = record.m_delay / m_spd});
  if (record.m_kind == eActView::Act_Counter)
    next.OrderNodeUI_Update(aly, p, static_cast<float>(record.m_val), LONG / m_spd);
}

void TurnBuilder::Motion(const Record& record) {
  ViewSteps next = m_view.View_Add(false, true);
  next.Audio_SePlay(record.m_tgt_aly ? SE_BTL_ALY_ACT : SE_BTL_ENY_ACT);
  // With -1 there is no motion to play, but the sound has been added all the same.
  if (record.m_val == -1) return;
  const int figure = m_view.Figures().GetEff(record.m_tgt_aly, record.m_tgt_p);
  EffectManager::Instance()->SetUserEntryID(figure, eCtrl::Btl, eUser::Effect, record.m_entry);
  next.Eff_Change(figure, record.m_val, m_figure_spd, {.restore = true, .zoom = true});
  next.Eff_WaitToPlayEnd(figure, record.m_val, false, true);
}

// --- the targets

bool TurnBuilder::IsDown(const Record& record) const {
  // Asks the battle as it stands when the steps are built, since the record doesn't carry the
  // outcome.
  return !m_view.Battle().IsChrAlive(record.m_tgt_aly, record.m_tgt_p);
}

// HurtEnd waits for the motion chosen here, so both must make the same choice. A downed figure
// isn't restored, as it fades out next.
void TurnBuilder::Hurt(const Record& record) {
  const bool aly = record.m_tgt_aly, down = IsDown(record);
  const int p = record.m_tgt_p;
  const int motion = !aly ? ENY_MOTION_DMG : down ? ALY_MOTION_DOWN : ALY_MOTION_DMG;
  m_view.View_Add(false, aly || !record.m_skip_wait)
      .Eff_Change(m_view.Figures().GetEff(aly, p), motion, m_figure_spd, {.restore = !down});
  if (!down) return;
  m_last_down = &record;
  ViewSteps along = m_view.View_Add(true, true);
  aly ? along.AlyUI_BuffUpdate(p) : along.EneUI_BuffUpdate(p);
}

void TurnBuilder::HurtEnd(const Record& record) {
  const bool aly = record.m_tgt_aly, down = IsDown(record);
  const int p = record.m_tgt_p, figure = m_view.Figures().GetEff(aly, p);
  if (aly && down) {
    AlyDown(record);
  } else {
    m_view.View_Add(true, false)
        .Eff_WaitToPlayEnd(figure, aly ? ALY_MOTION_DMG : ENY_MOTION_DMG, true, false);
    // Downed allies took the other branch, so only a downed enemy gets past this.
    if (!down) return;
    m_view.View_Add(false, false).Eff_FadOut(figure, BLINK);
    m_view.View_Add(false, true).EneUI_HideAtIndex(p, BLINK);
  }
  m_view.View_Add(!record.m_skip_wait, true).OrderNodeUI_FadOut(aly, p, NODE_FADE / m_spd);
}

void TurnBuilder::AlyDown(const Record& record) {
  constexpr int BLINKS = 3;
  const int human = m_view.Figures().Aly_GetEff(record.m_tgt_p, BattleNames::ALY_EFF_HUMAN);
  ViewSteps next = m_view.View_Add(false, true);
  next.Audio_SePlay(SE_ENY_DEAD);
  m_view.View_Add(true, false).Eff_WaitToPlayEnd(human, ALY_MOTION_DOWN, true, true);
  // Out and in three times, then out once more: 7 fades of 0.05, or 0.35 in all, which leave the
  // figure hidden until Revival fades it in.
  for (int i = 0; i < BLINKS; ++i) {
    next.Eff_FadOut(human, BLINK);
    next.Eff_FadIn(human, BLINK);
  }
  next.Eff_FadOut(human, BLINK);
}

void TurnBuilder::Gauge(const Record& record) {
  const int p = record.m_tgt_p;
  const float time = SHORT / m_spd;
  // An enemy's BP record adds no step, as only the allies' side has an update for it.
  const bool bp = record.m_proc == eTurnView::Chr_BP_UI;
  if (record.m_tgt_aly) {
    ViewSteps along = m_view.View_Add(true, true);
    bp ? along.AlyUI_BpUpdate(p, time) : along.AlyUI_HpUpdate(p, time);
  } else if (!bp) {
    m_view.View_Add(record.m_skip_wait, !record.m_skip_wait).EneUI_HPUpdate(p, time);
  }
}

void TurnBuilder::Revival(const Record& record) {
  // Whoever is down again by the time the steps are built stays hidden.
  if (IsDown(record)) return;
  const bool aly = record.m_tgt_aly;
  const int p = record.m_tgt_p;
  // For an ally this must be the figure that AlyDown faded out.
  const int figure = aly ? m_view.Figures().Aly_GetEff(p, BattleNames::ALY_EFF_HUMAN)
                         : m_view.Figures().Eny_GetEff(p);
  ViewSteps along = m_view.View_Add(true, true);
  if (aly) along.AlyUI_DarkOff(p);
  along.Eff_ColorOff(figure);
  along.Eff_FadIn(figure, SHORT / m_spd);
  if (!aly) along.EneUI_ShowAtIndex(p, SHORT / m_spd);
  along.Eff_Change(figure, IDLE, m_figure_spd, {.loop = true});
  m_view.View_Add(!record.m_skip_wait, true).OrderNodeUI_FadIn(aly, p, NODE_FADE / m_spd);
}

void TurnBuilder::Darken(const Record& record) {
  // Compares addresses, which works because Each hands out the records themselves and not copies.
  if (record.m_tgt_aly && IsDown(record))
    m_view.View_Add(&record != m_last_down, true).AlyUI_DarkOn(record.m_tgt_p);
}
