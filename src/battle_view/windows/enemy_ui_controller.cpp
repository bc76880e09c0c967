#include "battle_view/windows/enemy_ui_controller.h"

#include "battle/chr_eny.h"
#include "core/util_extension.h"
#include "data/load_data_manager.h"
#include "engine/base/clock.h"
#include "engine/scene/needed.h"

void EnemyUIController::fields(Fields& f) {
  CharaUIController::fields(f);
  needed(f)("group", m_cvs_gp)("cursor", m_cursor_root)("figureGuide", m_eny_eff_guide);
  needed(f)("name", m_name)("gauge", m_hp_gauge)("autoIcon", m_auto_icon);
  needed(f)("questIcon", m_quest_icon);
  f("button", m_btn);
}

void EnemyUIController::Initialize(Chr_Eny& eny, const BattleSceneObject& look) {
  m_sts = &eny;
  m_guide_init_pos = m_eny_eff_guide->position();
  SetCursorEnable(false);
  SetAutoIconEnable(false);
  m_quest_icon->object().setActive(false);
  SetName(eny);
  SetEnyEffGuide(eny);
  HP_Initialize();
  SetAlpha(0);
  Setup(false, eny.GetChrP(), look);
}

void EnemyUIController::SetName(const Chr_Eny& eny) {
  m_name->setText(eny.GetName());
}

Vec2 EnemyUIController::GetAnchoredPosition() const {
  return object().position() + object().parent()->position();
}

void EnemyUIController::SetEnyEffGuide(const Chr_Eny& eny) {
  m_eny_eff_guide->setPosition(m_guide_init_pos +
                               Vec2{0, LoadDataManager::Instance()->Eny_GetCorPosY(eny.GetID())});
}

Vec2 EnemyUIController::GetEnyEffGuide() {
  if (!m_eny_create_pos) m_eny_create_pos = m_eny_eff_guide->worldPosition();
  return *m_eny_create_pos;
}

// --- marks

void EnemyUIController::SetCursorEnable(bool enable) {
  m_cursor_root->object().setActive(enable);
  if (enable) SetCursorAlpha(1);
}

void EnemyUIController::SetAutoIconEnable(bool enable) {
  m_auto_icon->object().setActive(enable);
  if (enable) SetAutoIconAlpha(1);
}

void EnemyUIController::SetAutoIconPosY(float y) {
  Util_Extension::SetAnchoredPositionY(m_auto_icon->object(), y);
}

Routine EnemyUIController::QstStaging_Async(float time) {
  constexpr double BLINK_SPEED = 1.5;
  m_quest_icon->object().setActive(true);
  for (const double end = Time::now() + time; Time::now() <= end;) {
    m_quest_icon->setOpacity(
        Util::Pingpong(static_cast<float>(std::fmod(Time::now() * BLINK_SPEED, 2)), 1));
    co_yield Wait::frame();
  }
  m_quest_icon->object().setActive(false);
}

// --- the gauge

void EnemyUIController::HP_Initialize() {
  m_hp_cur = m_sts->Sts_HP_Get();
  HP_SetMaxImg();
}

void EnemyUIController::HP_SetMaxImg() {
  m_hp_max = m_sts->Sts_HP_GetMax();
  HP_SetCurImg(m_hp_cur, m_hp_cur, m_hp_cur);
}

void EnemyUIController::HP_SetCurImg(int val, int start, int end) {
  m_hp_cur = val;
  m_hp_gauge->setFill(
      GaugeRate(GaugeValue(val, start, end), m_hp_max, m_sts->IsAlive() && !m_sts->IsOverKill()));
}
