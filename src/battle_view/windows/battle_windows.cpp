#include "battle_view/windows/battle_windows.h"

#include "battle/battle_scene.h"
#include "engine/scene/needed.h"
#include "progress/user_cache_manager.h"

void BattleWindows::fields(Fields& f) {
  f("stands", m_aly_spaces)("row", m_aly_ui_spaces)("platoons", m_eny_ui_spaces);
  needed(f)("allyGroup", m_aly_cvs_gp)("enemyGroup", m_eny_cvs_gp)("allyCursor", m_aly_crsr);
  needed(f)("enemyCursor", m_eny_crsr);
}

void BattleWindows::Initialize(BattleScene& btl, const BattleSceneObject& look) {
  m_btl = &btl;
  Alys_Create(look);
  Enys_Create(look);
  Aly_SetCursolEnable(false);
  Eny_SetCursolEnable(false);
  Aly_SetAllCursolEnable(false, false, false, false);
}

void BattleWindows::Alys_Create(const BattleSceneObject& look) {
  for (int p = 0; p < std::ssize(m_aly_spaces); ++p)
    m_aly_spaces[p]->setActive(p < m_btl->m_aly_cnt);
  for (const auto& aly : m_btl->m_alys) {
    Object& stand = *m_aly_spaces.at(aly->GetChrP());
    Object& window = look.m_aly_ui->copy(m_aly_ui_spaces.at(aly->GetChrP()));
    m_aly_uis.emplace_back(window.get<PlayerUIController>())
        ->Initialize(UserCacheManager::Instance()->GetChrFace(aly->GetID()), *aly,
                     *stand.below<Button>(true), *stand.below<Group>(true), look);
  }
}

void BattleWindows::Enys_Create(const BattleSceneObject& look) {
  const std::vector<Vec2> places = Eny_GetWindowPos(*m_btl);
  for (const auto& eny : m_btl->m_enys) {
    const int platoon = std::clamp<int>(eny->GetPlatoon(), 0, Chr_Root::ePlatoon::MAX - 1);
    Object& window = look.m_eny_ui->copy(m_eny_ui_spaces.at(platoon));
    window.setPosition(window.position() + places[eny->GetChrP()]);
    m_eny_uis.emplace_back(window.get<EnemyUIController>())->Initialize(*eny, look);
  }
}

// A row grows away from its first enemy, the middle one to both sides.
std::vector<Vec2> BattleWindows::Eny_GetWindowPos(const BattleScene& btl) {
  constexpr Vec2 SPACE{270, 140};
  std::vector<Vec2> places;
  for (const auto& eny : btl.m_enys) {
    const bool center = eny->GetPlatoon() == Chr_Root::ePlatoon::CENTER;
    int before = 0, same = -1;
    for (const auto& other : btl.m_enys) {
      if (other->GetChrP() >= eny->GetChrP() || other->GetPlatoon() != eny->GetPlatoon()) continue;
      ++before;
      if (other->GetID() == eny->GetID()) same = other->GetChrP();
    }
    const int steps = !center || before == 0 ? before : before == 1 ? -1 : before - 1;
    places.push_back(SPACE * static_cast<float>(-steps));
    if (center && before == 1 && same != -1) std::swap(places.back(), places[same]);
  }
  return places;
}

CharaUIController& BattleWindows::GetChrUI(bool aly, int p) const {
  if (aly) return Aly_GetUI(p);
  return Eny_GetUI(p);
}

Vec2 BattleWindows::GetPos(bool aly, int p) const {
  return (aly ? *m_aly_spaces.at(p) : Eny_GetUI(p).object()).worldPosition();
}

Vec2 BattleWindows::GetCenterPos(bool aly, const std::vector<int>& slots) const {
  if (slots.empty()) return {};
  Vec2 min = GetPos(aly, slots.front()), max = min;
  for (int p : slots) {
    const Vec2 pos = GetPos(aly, p);
    min = {std::min(min.x, pos.x), std::min(min.y, pos.y)};
    max = {std::max(max.x, pos.x), std::max(max.y, pos.y)};
  }
  return (min + max) / 2;
}

void BattleWindows::Buf_Proc(float time) {
  if ((m_buf_upd_timer += time) < BattleScene::BUF_CHANGE_TIME) return;
  m_buf_upd_timer = 0;
  ForAll([](CharaUIController& ui) { ui.Buf_SpriteProc(); });
}

// --- cursors

void BattleWindows::Aly_SetAllCursolEnable(bool enable, bool dead_allowed, bool human_only,
                                           bool varnek_only) {
  for (const auto& aly : m_btl->m_alys) {
    bool fits = aly->IsAlive() || (dead_allowed && !aly->IsRock());
    if (human_only) fits = fits && !aly->IsRock() && !aly->IsRideVarnek();
    if (varnek_only) fits = fits && (aly->IsRock() || aly->CanRide());
    Aly_GetUI(aly->GetChrP()).SetCursorEnable(enable && fits);
  }
}

void BattleWindows::Eny_SetAllCursolEnable(bool enable) {
  for (const auto& eny : m_btl->m_enys) {
    const bool shown = enable && eny->IsAlive();
    Eny_GetUI(eny->GetChrP()).SetCursorEnable(shown);
    Eny_GetUI(eny->GetChrP()).SetAlpha(shown ? 1 : 0);
  }
}
