#include "battle_view/battle_view.h"

#include <algorithm>

#include "battle/battle_scene.h"
#include "core/util_game.h"
#include "engine/draw/camera.h"
#include "frame/effects/effect_manager.h"
#include "frame/windows/ui_manager.h"
#include "progress/user_cache_manager.h"

void BattleView::fields(Fields& f) {
  f("settings", m_self)("option", m_option_ctrl)("order", m_order_ctrl)("lose", m_lose_ctrl);
  f("result", m_result_ctrl)("aly_ui_spaces", m_aly_ui_spaces)("eny_ui_spaces", m_eny_ui_spaces);
  f("aly_eff_space", m_aly_eff_view_space)("eny_eff_space", m_eny_eff_view_space);
}

BattleScene& BattleView::Btl() {
  return static_cast<BattleScene&>(*this);
}

const BattleSceneObject& BattleView::GetLook() const {
  return m_self ? *m_self : *Util_Game::GetSettings<BattleSceneObject>();
}

// --- steps

void BattleView::ViewDataProc() {
  bool next = false;
  // Steps that begin meanwhile wait for the next frame.
  auto step = m_view_list.begin();
  for (size_t left = m_view_list.size(); left > 0; --left, ++step) {
    if (next) step->PermitPlay(Btl());
    next = step->Play(Btl());
  }
  m_view_list.remove_if([](const cViewData& view) { return view.IsDestorySelf(); });
}

bool BattleView::View_IsTurnProcessBack() const {
  return std::all_of(m_view_list.begin(), m_view_list.end(),
                     [](const cViewData& view) { return view.IsTurnProcessBack(); });
}

void BattleView::TurnView() {
  if (!m_view_list.empty()) m_view_list.front().PermitPlay(Btl());
  if (View_IsTurnProcessBack()) Btl().RequestTurnChangePrev();
}

// --- figures

std::string BattleView::Effect_GetPath(const std::string& name) {
  bool figure = name.starts_with("enemy_") || name.starts_with("chr_");
  return figure ? EffectManager::GetLoadPath_Eny(name) : EffectManager::GetLoadPath(name);
}

Vec2 BattleView::GetViewCenter() {
  const Camera* camera = Camera::main();
  return camera ? camera->viewportToWorld({0.5f, 0.5f}) : Vec2{};
}

int BattleView::Effect_Create(EffectData& effect, bool is_aly, Vec2 position, float scale,
                              int action, float speed, bool loop) {
  EffectManager* effects = EffectManager::Instance();
  if (!effects) return -1;
  return effects->Create(eCtrl::Btl, effect,
                         {.parent = is_aly ? m_aly_eff_view_space : m_eny_eff_view_space,
                          .position = position,
                          .scale = scale,
                          .action = action,
                          .speed = speed,
                          .loop = loop});
}

void BattleView::Effect_ColorOff(int handle) {
  if (EffectManager* effects = EffectManager::Instance()) effects->ColorOff(handle, eCtrl::Btl);
}

void BattleView::Aly_SetPlayScale(int p, int kind) {
  if (EffectManager* effects = EffectManager::Instance())
    effects->SetPlaySpd(m_alys_eff_p.at(p).at(kind), eCtrl::Btl, GetBtlSpd_Aly());
}

void BattleView::Eny_SetPlayScale(int p) {
  if (EffectManager* effects = EffectManager::Instance())
    effects->SetPlaySpd(m_eny_effs_p.at(p), eCtrl::Btl, GetBtlSpd_Eny());
}

Vec2 BattleView::Aly_GetEffPos(int p) const {
  const Object* space = At(m_aly_ui_spaces, p);
  return space ? space->worldPosition() : Vec2{};
}

Vec2 BattleView::Eny_GetEffPos(int p) const {
  const EnemyUIController* ui = Eny_GetUI(p);
  return ui ? ui->GetEnyEffGuide() : Vec2{};
}

void BattleView::Swap_Ride(int p) {
  GetAly(p).SetRideVarnek(!GetAly(p).IsRideVarnek());
  if (PlayerUIController* ui = Aly_GetUI(p)) ui->GaugeSwap();
}

// --- windows

void BattleView::UI_Initialize() {
  if (m_lose_ctrl) m_lose_ctrl->Initialize();
  if (m_result_ctrl) m_result_ctrl->Initialize();
}

void BattleView::UI_CreateWindows() {
  const BattleSceneObject& look = GetLook();
  m_aly_uis.assign(m_aly_cnt, {});
  m_eny_uis.assign(m_eny_cnt, {});
  for (int p = 0; p < m_aly_cnt; ++p) {
    Object* space = At(m_aly_ui_spaces, p);
    if (!space || !look.m_aly_ui) continue;
    m_aly_uis[p] = look.m_aly_ui->copy(space).below<PlayerUIController>(true);
    if (m_aly_uis[p])
      m_aly_uis[p]->Initialize(UserCacheManager::Instance()->GetChrFace(GetAly(p).GetID()),
                               GetAly(p), p);
  }
  const std::vector<Vec2> places = Eny_GetWindowPos();
  for (int p = 0; p < m_eny_cnt; ++p) {
    Object* space = At(m_eny_ui_spaces, GetEny(p).GetPlatoon());
    if (!space || !look.m_eny_ui) continue;
    Object& window = look.m_eny_ui->copy(space);
    window.setPosition(window.position() + places[p]);
    m_eny_uis[p] = window.below<EnemyUIController>(true);
    if (m_eny_uis[p]) m_eny_uis[p]->Initialize(GetEny(p), p);
  }
  if (m_order_ctrl) m_order_ctrl->Initialize(Btl());
}

// A row grows away from its first enemy, the middle one to both sides.
std::vector<Vec2> BattleView::Eny_GetWindowPos() const {
  constexpr Vec2 SPACE{270, 140};
  std::vector<Vec2> places;
  for (const auto& eny : m_enys) {
    const bool center = eny->GetPlatoon() == Chr_Root::ePlatoon::CENTER;
    int before = 0, same = -1;
    for (const auto& other : m_enys) {
      if (other->GetChrP() >= eny->GetChrP() || other->GetPlatoon() != eny->GetPlatoon()) continue;
      ++before;
      if (other->GetID() == eny->GetID()) same = other->GetChrP();
    }
    float steps = static_cast<float>(!center || before == 0 ? before
                                     : before == 1          ? -1
                                                            : before - 1);
    places.push_back(SPACE * -steps);
    if (center && before == 1 && same != -1) std::swap(places.back(), places[same]);
  }
  return places;
}

CharaUIController* BattleView::GetChrUI(bool is_aly, int p) const {
  if (is_aly) return Aly_GetUI(p);
  return Eny_GetUI(p);
}
