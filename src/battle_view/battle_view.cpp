/*
 * Joins the rules in BattleScene to the parts that draw a battle and take its commands. fields
 * links the parts and onCreate hands the view to the scene. UI_Create then starts the loading and
 * sets the parts up, and UI_Load tells for each side when its pictures are ready. In the running
 * battle Screen_Proc passes the present turn state to the part in charge, while other methods move
 * the camera, play the queued views and report whether staging is going on.
 */
#include "battle_view/battle_view.h"

#include "battle_view/battle_exits.h"
#include "battle_view/commands/battle_commands.h"
#include "battle_view/result/btl_lose.h"
#include "battle_view/result/result_ui_controller.h"
#include "data/load_data_manager.h"
#include "engine/base/clock.h"
#include "engine/scene/needed.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"

// The screen's life: its set-up, its frame and its states.

BattleView* BattleView::Live() {
  // The answer is nullptr without a scene manager or a battle scene, so callers outside a battle
  // have to test it.
  const UserSceneManager* scenes = UserSceneManager::Instance();
  const BattleScene* btl = scenes ? scenes->GetScene<BattleScene>() : nullptr;
  return btl ? btl->object().get<BattleView>() : nullptr;
}

void BattleView::fields(Fields& f) {
  needed(f)("battle", m_btl)("settings", m_self)("cameras", m_cameras)("pinchi", m_pinchi);
  needed(f)("shake", m_shake)("effects", m_effects)("allyBackground", m_aly_bg_ctrl);
  needed(f)("enemyBackground", m_eny_bg_ctrl)("allyNumbers", m_aly_number_ctrl);
  needed(f)("enemyNumbers", m_eny_number_ctrl)("windows", m_windows)("captions", m_captions);
  needed(f)("header", m_header)("order", m_order_ctrl)("commands", m_commands);
  needed(f)("result", m_result_ctrl)("lose", m_lose_ctrl);
}

void BattleView::onCreate() {
  m_btl->SetView(*this);
}

void BattleView::onDestroy() {
  // The manager may already be gone when the view is destroyed, so it is asked for first. Only the
  // data kept for the battle is cleared.
  if (EffectManager* effects = EffectManager::Instance()) effects->DataClear(eCtrl::Btl);
}

// In a narrow window many enemies, or a large one, take a wider view than the picture was made for.
void BattleView::onLateFrame() {
  GetBG_Ctrl(false).Fill(m_cameras->GetCamera(false).view());
}

BattleCommands& BattleView::Commands() const {
  return *m_commands;
}

Vec2 BattleView::Calc_CenterPos(bool aly) const {
  std::vector<int> slots;
  // Allies count at every place, dead or alive, so their centre stays put when one falls. Enemies
  // count only while alive, so theirs moves to those that remain.
  for (int p = 0; p < m_btl->GetChrCnt(aly); ++p)
    if (aly || m_btl->IsChrAlive(aly, p)) slots.push_back(p);
  return m_windows->GetCenterPos(aly, slots);
}

// --- set-up

void BattleView::UI_Create() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  // Both sides use the same background picture, but each loads it for itself, and UI_Load asks for
  // them separately.
  for (bool aly : {true, false})
    UserCacheManager::Instance()->BtlBG_Load(data.BtlBG_GetImg(m_btl->m_bg_id), aly);
  m_effects->SetDarkColor(m_self->EffectDarkColor);
  // This effect, the figures and the guns are only requested here; UI_Load finds out when they
  // have arrived.
  m_effects->ViewCtrl_Eff_RegisterInLoading(data.BtlBG_GetEff(m_btl->m_bg_id));
  m_figures.Load();
  m_guns.Load();

  m_cameras->Camera_Initialize();
  m_header->HeaderMes_SetEnable(false);
  m_windows->Initialize(*m_btl, *m_self);
  m_order_ctrl->Initialize(*m_btl);
  m_commands->Initialize(*this);
  m_result_ctrl->Initialize();
  m_lose_ctrl->Initialize();
}

bool BattleView::UI_Load(bool aly) {
  const UserCacheManager& cache = *UserCacheManager::Instance();
  // Guns and effects are shared and hold back both sides, while figures and background are asked
  // for by side.
  if (!m_figures.IsLoaded(aly) || !m_guns.IsLoaded() || cache.BtlBG_IsLoading(aly) ||
      m_effects->ViewCtrl_Eff_IsLoading())
    return false;
  Sprite* picture = cache.BtlBG_Get(aly);
  GetBG_Ctrl(aly).GetBG().setSprite(picture);
  // A picture that failed counts as loaded, so the battle can begin; its background is merely
  // switched off.
  GetBG_Ctrl(aly).GetBG().setEnabled(!picture->failed());
  // The effect is placed on the allies' background alone. A further UI_Load(true) after success
  // would create it a second time.
  if (aly) BG_PlaceEffect();
  return true;
}

void BattleView::BG_PlaceEffect() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const int eff = data.BtlBG_GetEff(m_btl->m_bg_id);
  BattleEffects::Effect_Play(m_effects->Effect_Create(
      eff, true,
      {.pos = m_aly_bg_ctrl->GetGuidePos(data.BtlBG_GetEffPos(m_btl->m_bg_id)),
       .loop = data.Eff_IsLoop(eff),
       .layer = SortingLyaerIDs::BattleUnder}));
}

// --- the frame

void BattleView::Camera_Update() {
  m_cameras->Camera_Update();
}

void BattleView::Option_Proc() {
  m_commands->Option_Proc();
}

void BattleView::ViewDataProc() {
  m_queue.ViewDataProc();
  // Scaled by the battle's speed: at speed 2 a frame of 0.02 seconds counts as 0.04.
  m_windows->Buf_Proc(Time::delta() * m_btl->GetBtlSpd());
}

bool BattleView::Staging_Proc() {
  // The last boss is always processed first; while that returns true, m_change is not even asked.
  return m_last_boss.LastBoss_Proc() || m_change.IsChanging();
}

// A state without a case needs nothing from the screen. The two win states share one start and
// differ only in the flag for the last boss.
void BattleView::Screen_Proc(int turn) {
  switch (turn) {
    case BattleScene::TURN_QUEST_EFF_INIT:
      return QuestEff_Proc_Init();
    case BattleScene::TURN_QUEST_EFF_AFTER:
      return QuestEff_Proc_After();
    case BattleScene::TURN_CMD_INIT_PREV:
    case BattleScene::TURN_CMD_PSV_NEXT:
      return m_commands->Cmd_Init_PrevTurn();
    case BattleScene::TURN_CMD_PREV:
      return Cmd_Prev_Turn();
    case BattleScene::TURN_CMD_INIT:
      return m_commands->Cmd_Init_Turn();
    case BattleScene::TURN_CMD:
      return m_commands->Cmd_Turn();
    case BattleScene::TURN_TGT_SEL:
      return m_commands->TgtSel_Update();
    case BattleScene::TURN_TUTORIAL:
      return m_commands->Tutorial().Proc(*this);
    case BattleScene::TURN_LOSE:
      return m_lose_ctrl->Proc_First(*this);
    case BattleScene::TURN_GAMEOVER:
      return m_lose_ctrl->Proc_Main(*m_btl);
    case BattleScene::TURN_WIN:
      return m_result_ctrl->ProcStart(*m_btl, false);
    case BattleScene::TURN_WIN_LAST_BOSS:
      return m_result_ctrl->ProcStart(*m_btl, true);
    case BattleScene::TURN_RESULT:
      return m_result_ctrl->MainProc(*m_btl);
  }
}

void BattleView::Cmd_Prev_Turn() {
  ViewCtrl_Proc();
  // A tutorial that is due takes over here, before the camera turns and before the action count is
  // requested.
  if (Btl_Tutorial::IsNeed()) return m_btl->RequestTurnChange(BattleScene::TURN_TUTORIAL);
  m_cameras->Camera_SwitchTurn(eCamTurn::Cam_Count);
  m_btl->RequestTurnChange(BattleScene::TURN_CALC_PROC_ACT_COUNT);
}

bool BattleView::IsAutoON() const {
  return m_commands->Options().IsAutoON();
}

void BattleView::Show_Victory() {
  m_commands->Status_Hide();
}

void BattleView::Leave(eExit exit) {
  // The ally windows are hidden only on the way to the map; the other exits leave them as they
  // are.
  if (exit == eExit::Map)
    for (PlayerUIController* ui : m_windows->Alys()) ui->object().setActive(false);
  BattleExits::Leave(*m_btl, exit);
}
