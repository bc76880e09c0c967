/*
 * Lets the player choose whom a command hits. Enter stores the range, preselects a target and sets
 * up buttons, cursors, shading and camera; touches then move the selection or confirm it, and
 * Leave undoes the display. Pad keys don't change the selection themselves but request clicks on
 * the windows' buttons. Nearly everything depends on m_range and m_tgt_sel_index, where -1 means
 * that nobody can be chosen. An empty result from a touch means that the choice goes on.
 */
#include "battle_view/commands/target_selection.h"

#include "battle_view/battle_view.h"
#include "core/util_math.h"
#include "data/audio/audio_manager.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/game_pad_manager.h"
#include "frame/windows/ui_manager.h"

namespace {
constexpr float DARK_ALPHA = 0.4f, RND_CURSOR_ALPHA = 0.5f;
}

// --- who can be chosen

bool TargetSelection::IsValid(int p) const {
  const BattleScene& btl = m_view.Battle();
  // GetChrCnt takes true for allies, hence the negated flag here and below.
  if (p < 0 || p >= btl.GetChrCnt(!m_range.eny)) return false;
  if (m_range.eny) return btl.GetEny(p).IsAlive();
  const Chr_Aly& aly = btl.GetAly(p);
  // With dead_only set, the living drop out; without it, the dead do.
  if (aly.IsAlive() == m_range.dead_only) return false;
  // The human flag shuts out machines and varnek shuts out those on foot. With neither set, both
  // kinds pass.
  if (aly.IsMachine() ? m_range.human : m_range.varnek) return false;
  return !m_range.self_only || p == btl.m_act_order.m_chr_p;
}

bool TargetSelection::IsOnlyOne() const {
  int valid = 0;
  for (int p = 0; p < m_view.Battle().GetChrCnt(!m_range.eny); ++p) valid += IsValid(p);
  return valid == 1;
}

int TargetSelection::FirstValid() const {
  const BattleScene& btl = m_view.Battle();
  const int acter = btl.m_act_order.m_chr_p;
  // The acting ally is the natural first choice, unless the range asks for one kind of ally; then
  // the first valid one in order is taken.
  if (!m_range.eny && !m_range.human && !m_range.varnek && IsValid(acter)) return acter;
  for (int p = 0; p < btl.GetChrCnt(!m_range.eny); ++p)
    if (IsValid(p)) return p;
  return -1;
}

bool TargetSelection::IsWithSelected(const Chr_Eny& eny) const {
  // Needs a valid selected index. The callers of MarkEnys make sure of it.
  const Chr_Eny& selected = m_view.Battle().GetEny(m_tgt_sel_index);
  return (m_range.group && eny.GetGroup() == selected.GetGroup()) ||
         (m_range.platoon && eny.GetPlatoon() == selected.GetPlatoon());
}

// --- entering and leaving

void TargetSelection::Enter(const TargetRange& range) {
  m_range = range;
  m_tapped = false;
  // FirstValid reads m_range, and the cursors and shading below read this index, so the three
  // steps must keep their order.
  m_tgt_sel_index = FirstValid();
  SetBtnsEnable(true);
  TgtSel_SetCursolActive(true);
  ShowEnys(true);
  if (m_tgt_sel_index != -1 && !range.IsWide()) {
    // Draws the cursor to it. What that reports is dropped by the change of state.
    m_view.Windows().GetChrUI(!range.eny, m_tgt_sel_index).PushBtn(true);
    if (range.eny) MarkEnys();
  }
  m_view.Cameras().Camera_SwitchTurn(range.eny ? eCamTurn::Cam_Eny : eCamTurn::Cam_Aly);
  MoveCamera(true);
}

void TargetSelection::Leave() {
  // m_range still holds what Enter was given, so the same side is cleared that was set up.
  SetBtnsEnable(false);
  TgtSel_SetCursolActive(false);
  ShowEnys(false);
  m_view.Cameras().Camera_SwitchTurn(eCamTurn::Cam_Aly);
  MoveCamera(false);
}

void TargetSelection::SetBtnsEnable(bool enable) {
  for (int p = 0; p < m_view.Battle().GetChrCnt(!m_range.eny); ++p)
    m_view.Windows().GetChrUI(!m_range.eny, p).SetBtnEnable(enable && IsValid(p));
}

void TargetSelection::TgtSel_SetCursolActive(bool enable) {
  BattleWindows& windows = m_view.Windows();
  const bool single = enable && !m_range.IsWide() && m_tgt_sel_index != -1;
  const bool wide = enable && m_range.IsWide();
  // With a platoon range the shared cursor stays off, as MarkEnys switches on a cursor in each
  // window concerned.
  windows.Eny_SetCursolEnable(single && m_range.eny && !m_range.platoon);
  windows.Aly_SetCursolEnable(single && !m_range.eny);
  windows.Eny_SetAllCursolEnable(wide && m_range.eny);

  const float alpha = m_range.rnd ? RND_CURSOR_ALPHA : 1;
  for (const auto& ui : windows.Enys()) ui->SetCursorAlpha(alpha);
  for (int p = 0; p < m_view.Battle().m_aly_cnt; ++p) {
    // For a wide range each valid ally gets a cursor of its own.
    windows.Aly_GetUI(p).SetCursorEnable(wide && !m_range.eny && IsValid(p));
    windows.Aly_GetUI(p).SetCursorAlpha(alpha);
  }
}

// Enemies that aren't meant step into the shade.
void TargetSelection::ShowEnys(bool selecting) {
  BattleFigures& figures = m_view.Figures();
  const bool single = selecting && m_range.eny && !m_range.IsWide();
  figures.Eny_RequestOrder(single ? m_tgt_sel_index : -1);
  for (const auto& eny : m_view.Battle().m_enys) {
    const int p = eny->GetChrP();
    if (!eny->IsAlive()) continue;
    // Nobody is shaded after the choice or when all enemies are meant. For a single target all but
    // the selected one are, and when allies are chosen every living enemy is.
    if (!selecting || (m_range.eny && (!single || p == m_tgt_sel_index))) {
      figures.Eny_SetIdle(p);
    } else {
      m_view.Effects().Effect_DarkOn(figures.Eny_GetEff(p), DARK_ALPHA);
    }
  }
}

// The windows of the selected enemy and of those that are hit with it.
void TargetSelection::MarkEnys() {
  for (const auto& eny : m_view.Battle().m_enys) {
    EnemyUIController& ui = m_view.Windows().Eny_GetUI(eny->GetChrP());
    const bool with = eny->IsAlive() && IsWithSelected(*eny);
    // Without a group or platoon range, with is false for all: just the selected window stays
    // visible, and the shared cursor marks it.
    ui.SetAlpha(with || eny->GetChrP() == m_tgt_sel_index ? 1 : 0);
    ui.SetCursorEnable(with);
  }
}

// The player goes on meanwhile.
void TargetSelection::MoveCamera(bool entering) {
  constexpr float TIME = BattleCamera::CAM_MOVE_TGT_TIME;
  const BattleScene& btl = m_view.Battle();
  auto step = [&] { return m_view.View_Add(true, false); };
  if (m_range.eny) {
    if (!entering) return step().Camera_ShowEnys();
    step().Camera_Zoom(true);
    return step().Camera_Move_Pos(false, m_view.Calc_CenterPos(false), TIME);
  }
  step().Camera_Zoom_Aly(entering);
  if (!entering) return step().Camera_Move_Tgt(true, btl.m_act_order.m_chr_p, TIME);
  // Divided by the battle speed, so at speed 2 the move is given half the time.
  step().Camera_Move_Pos(true, m_view.Calc_CenterPos(true), TIME / btl.GetBtlSpd());
}

// --- touches

std::optional<int> TargetSelection::Touch(int uniq, int sel) {
  using Code = eButtonUniqueType;
  const int first = m_range.eny ? Code::Battle_Enemy_Min : Code::Battle_Player_Min;
  const int last = m_range.eny ? Code::Battle_Enemy_Max : Code::Battle_Player_Max;
  // A code from outside the range's side falls back to sel. If that isn't valid either, TouchSlot
  // returns empty and nothing changes.
  return TouchSlot(uniq >= first && uniq <= last ? uniq - first : sel);
}

std::optional<int> TargetSelection::TouchSlot(int p) {
  if (!IsValid(p)) return {};
  // For a wide range, any valid one confirms. Otherwise it takes a touch on the one already
  // selected, and one that IsMeant accepts.
  if (m_range.IsWide() || (p == m_tgt_sel_index && IsMeant())) return Confirm();

  AudioManager::Instance()->SE_Play(ConstantName::SE_CURSOR_MOVE);
  m_tgt_sel_index = p;
  // Set even if p was selected before: while the picture moves, the first tap on the preselected
  // target ends here and the second confirms.
  m_tapped = true;
  if (!m_range.eny) return {};
  MarkEnys();
  ShowEnys(true);
  return {};
}

std::optional<int> TargetSelection::TouchSelected() {
  // Confirms without asking IsMeant, so the moving picture doesn't hold it back.
  if (!IsValid(m_tgt_sel_index)) return {};
  return Confirm();
}

// A finger may hit one who has just glided under it, so until the picture stands it only selects
// whom no tap has chosen.
bool TargetSelection::IsMeant() const {
  return m_tapped || m_view.View_IsEmpty() || GamePadController::PUSH_CIRCLE_ONE() || IsOnlyOne();
}

int TargetSelection::Confirm() {
  AudioManager::Instance()->SE_Play(ConstantName::SE_CHANGE);
  // Takes away buttons and cursors only; shading and camera stay as they are until Leave.
  SetBtnsEnable(false);
  // The windows of the enemies stay, to show what they lose.
  BattleWindows& windows = m_view.Windows();
  windows.Eny_SetCursolEnable(false);
  windows.Aly_SetCursolEnable(false);
  for (const auto& ui : windows.Enys()) ui->SetCursorEnable(false);
  for (const auto& ui : windows.Alys()) ui->SetCursorEnable(false);

  // Asked before all, so a range with both flags still draws one target.
  if (m_range.rnd) return m_view.Battle().TgtSel_GetRndTgt(!m_range.eny, m_range.dead_only);
  return m_range.all ? NO_SINGLE_TGT : m_tgt_sel_index;
}

// --- keys

void TargetSelection::TgtSel_HardKey_Proc() {
  using Pad = GamePadController;
  // Without a valid target there is no window to click.
  if (m_tgt_sel_index == -1) return;
  auto click = [&](int p) {
    UIManager::RequestBtnClick(&m_view.Windows().GetChrUI(!m_range.eny, p).GetBtn());
  };
  // Confirming comes before the check of m_hardkey_enable, so it works even when moving the
  // selection by keys is off.
  if (Pad::PUSH_CIRCLE_ONE()) return click(m_tgt_sel_index);
  if (!GamePadManager::m_hardkey_enable || m_range.IsWide()) return;

  const int horizontal = Pad::PUSH_RIGHT() ? 1 : Pad::PUSH_LEFT() ? -1 : 0;
  const int vertical = Pad::PUSH_UP() ? 1 : Pad::PUSH_DOWN() ? -1 : 0;
  if (horizontal == 0 && vertical == 0) return;
  const int next = m_range.eny ? NextEny(horizontal, vertical)
                               : NextAly(horizontal > 0 || vertical > 0 ? -1 : 1);
  // Clicking the one already selected could confirm it, so a key that leads nowhere must not
  // click.
  if (next != m_tgt_sel_index) click(next);
}

int TargetSelection::NextAly(int step) const {
  int p = m_tgt_sel_index;
  // Steps over those who can't be chosen. With no other valid ally it comes round to the start and
  // returns the present index.
  do {
    p = Util::Clamp_Loop(p + step, 0, m_view.Battle().m_aly_cnt - 1);
  } while (p != m_tgt_sel_index && !IsValid(p));
  return p;
}

// The nearest one: up and down in another platoon, left and right in the own.
int TargetSelection::NextEny(int horizontal, int vertical) const {
  const BattleScene& btl = m_view.Battle();
  auto place = [&](int p) { return m_view.Windows().Eny_GetUI(p).GetAnchoredPosition(); };
  int best = m_tgt_sel_index;
  float best_distance = std::numeric_limits<float>::max();
  for (int p = 0; p < btl.m_eny_cnt; ++p) {
    if (p == m_tgt_sel_index || !IsValid(p)) continue;
    // If the selected enemy is in platoon 1, one in platoon 2 gives 1 and is reached by up; one in
    // platoon 0 gives -1 and is reached by down.
    const int rows = btl.GetEny(p).GetPlatoon() - btl.GetEny(m_tgt_sel_index).GetPlatoon();
    const Vec2 way = place(p) - place(m_tgt_sel_index);
    // A vertical key wins over a horizontal one pressed with it. Sideways, an enemy at the same x
    // counts for both directions, so it can still be reached.
    const bool lies_there = vertical != 0
                                ? rows * vertical > 0
                                : rows == 0 && way.x * static_cast<float>(horizontal) >= 0;
    // At equal distance the lower index wins, since a later one must be strictly nearer.
    if (!lies_there || way.length() >= best_distance) continue;
    best = p;
    best_distance = way.length();
  }
  // Still the selected index if nobody lies that way.
  return best;
}
