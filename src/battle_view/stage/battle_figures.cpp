/*
 * Loads, places and orders the figures of both sides. Load sizes the lists by the battle's counts
 * and starts the loads; once IsLoaded holds, Place makes a looping effect of each result and keeps
 * its handle by slot, and for allies by form too. Both forms of an ally exist side by side, and
 * Aly_ShowForm pauses one and resumes the other. Later calls for speed, idling and order look the
 * handle up again, so a figure can be exchanged in its slot.
 */
#include "battle_view/stage/battle_figures.h"

#include <algorithm>

#include "battle_view/battle_view.h"
#include "data/asset_loader.h"
#include "progress/shortcuts.h"

namespace {

using Shortcuts::Data;

constexpr int HUMAN = BattleNames::ALY_EFF_HUMAN, VARNEK = BattleNames::ALY_EFF_VARNEK;
constexpr int IDLE = BattleNames::ENY_IDLE_ACT;

Operation<EffectData> LoadFigure(const std::string& name) {
  return AssetLoader::LoadAsset<EffectData>(BattleEffects::Effect_GetPath(name));
}

}  // namespace

// --- loading and placing

void BattleFigures::Load() {
  const BattleScene& btl = m_view.Battle();
  // Sizes come first, since the loads below write straight into their slots. Handles start at -1,
  // which stands for no figure until Place.
  m_alys_eff_obj.assign(btl.m_aly_cnt, {});
  m_alys_eff_p.assign(btl.m_aly_cnt, {-1, -1});
  m_eny_effs_obj.assign(btl.m_eny_cnt, {});
  m_eny_effs_p.assign(btl.m_eny_cnt, -1);
  for (const auto& aly : btl.m_alys) {
    AlyEffLoad(aly->GetChrP(), HUMAN, aly->GetID());
    AlyEffLoad(aly->GetChrP(), VARNEK, aly->GetVarnekID());
  }
  for (const auto& eny : btl.m_enys) EnyEffLoad(eny->GetChrP(), eny->GetID());
}

void BattleFigures::AlyEffLoad(int p, int kind, int id) {
  // The ally has no such form; its slot stays empty and its handle -1.
  if (id == -1) return;
  m_alys_eff_obj[p][kind] =
      LoadFigure(kind == HUMAN ? Data().Chr_GetEff(id) : Data().Vnk_GetEff(id));
}

void BattleFigures::EnyEffLoad(int p, int id) {
  m_eny_effs_obj.at(p) = LoadFigure(Data().Eny_GetEff(id));
}

bool BattleFigures::IsLoaded(bool aly) const {
  // A side without combatants counts as loaded, as all_of holds for an empty list.
  auto done = [](const auto& loads) { return std::ranges::all_of(loads, &AssetOperation::done); };
  return aly ? std::ranges::all_of(m_alys_eff_obj, done) : done(m_eny_effs_obj);
}

int BattleFigures::Start(const Operation<EffectData>& figure, bool aly, Vec2 pos, float scale) {
  // A missing figure becomes -1 rather than an error, and the later calls on that handle have no
  // effect.
  if (!figure.result()) return -1;
  const int handle = m_view.Effects().Effect_Create(
      *figure.result(), aly,
      {.position = pos, .scale = scale, .speed = m_view.Battle().GetBtlSpd_Aly(), .loop = true});
  BattleEffects::Effect_Play(handle);
  return handle;
}

void BattleFigures::SetAlyEffect(int p, int kind) {
  const Chr_Aly& aly = m_view.Battle().GetAly(p);
  const Vec2 scale =
      kind == HUMAN ? Data().Chr_GetSacle(aly.GetID()) : Data().Vnk_GetScale(aly.GetVarnekID());
  m_alys_eff_p[p][kind] =
      Start(m_alys_eff_obj[p][kind], true, m_view.Windows().GetPos(true, p), scale.x);
  // Allies sort by slot, so slot 2 is drawn over slot 1.
  EffectManager::Instance()->SetSortingOrder(m_alys_eff_p[p][kind], eCtrl::Btl, p);
}

void BattleFigures::SetEnyEffect(int p) {
  // The old handle is overwritten, not removed. Whoever still needs the old figure, to fade it or
  // to remove it, must read Eny_GetEff before this call.
  m_eny_effs_p.at(p) =
      Start(m_eny_effs_obj[p], false, m_view.Windows().Eny_GetUI(p).GetEnyEffGuide(),
            Data().Eny_GetScale(m_view.Battle().GetEny(p).GetID()).x);
  // The new figure has no order of its own yet, so the whole row is sorted afresh.
  Eny_RequestOrder(-1);
}

void BattleFigures::Place() {
  for (const auto& aly : m_view.Battle().m_alys) {
    // Both forms must stand before the next two calls: the guns are put on a figure that is found
    // by its handle, and Aly_ShowForm works on both handles.
    for (int kind : {HUMAN, VARNEK}) SetAlyEffect(aly->GetChrP(), kind);
    m_view.Guns().Show(aly->GetChrP());
    Aly_ShowForm(aly->GetChrP(), aly->IsRideVarnek());
  }
  for (int p = 0; p < std::ssize(m_eny_effs_p); ++p) SetEnyEffect(p);
}

// --- their looks

int BattleFigures::Aly_GetEff(int p) const {
  return Aly_GetEff(p, m_view.Battle().GetAly(p).IsRideVarnek() ? VARNEK : HUMAN);
}

void BattleFigures::Aly_ShowForm(int p, bool ride) {
  EffectManager& effects = *EffectManager::Instance();
  effects.PauseOn(Aly_GetEff(p, ride ? HUMAN : VARNEK), eCtrl::Btl, false);
  effects.PauseOff(Aly_GetEff(p, ride ? VARNEK : HUMAN), eCtrl::Btl, false);
}

void BattleFigures::Eny_SetIdle(int p) {
  BattleEffects::Effect_ColorOff(Eny_GetEff(p));
  BattleEffects::Effect_Change(Eny_GetEff(p), IDLE, m_view.Battle().GetBtlSpd_Eny(), true, false);
}

void BattleFigures::Aly_SetPlayScale() {
  // The form that is paused gets the speed too, so it is right when the ally changes over.
  for (int p = 0; p < std::ssize(m_alys_eff_p); ++p)
    for (int kind : {HUMAN, VARNEK}) Aly_SetPlayScale(p, kind);
}

void BattleFigures::Aly_SetPlayScale(int p, int kind) {
  BattleEffects::Effect_SetPlayScale(Aly_GetEff(p, kind), m_view.Battle().GetBtlSpd_Aly());
}

void BattleFigures::Eny_SetPlayScale() {
  for (int p = 0; p < std::ssize(m_eny_effs_p); ++p) Eny_SetPlayScale(p);
}

void BattleFigures::Eny_SetPlayScale(int p) {
  BattleEffects::Effect_SetPlayScale(Eny_GetEff(p), m_view.Battle().GetBtlSpd_Eny());
}

int BattleFigures::Eny_GetOrderCnt(int eny_cnt, int rank) {
  // Indexed by count, then rank, from back to front. With 3 enemies the row {1, 0, 2} draws slot 1
  // first, then 0, then 2. A count outside 1 to 5 gives slot 0; the rank must be below the count.
  constexpr int SLOTS[5][5] = {{0}, {0, 1}, {1, 0, 2}, {0, 2, 1, 3}, {2, 0, 4, 1, 3}};
  return eny_cnt >= 1 && eny_cnt <= std::ssize(SLOTS) ? SLOTS[eny_cnt - 1][rank] : 0;
}

void BattleFigures::Eny_RequestOrder(int top) {
  constexpr int BETWEEN = 10;
  constexpr int HUGE_FIRST = 170, HUGE_LAST = 173;  // they would hide all the others
  const int count = static_cast<int>(m_eny_effs_p.size());
  auto put = [&](int p, int rank) {
    EffectManager::Instance()->SetSortingOrder(Eny_GetEff(p), eCtrl::Btl,
                                               ENY_IMG_ORDER + BETWEEN * rank);
  };
  // Every figure is put back to its rank first, which also takes down an earlier top. Three
  // enemies get 700, 710 and 720, and a top then moves to 730.
  for (int rank = 0; rank < count; ++rank) put(Eny_GetOrderCnt(count, rank), rank);
  if (top == -1) return;
  const int id = m_view.Battle().GetEny(top).GetID();
  if (id < HUGE_FIRST || id > HUGE_LAST) put(top, count);
}
