#pragma once
#include "battle/battle_scene.h"
#include "battle_view/battle_scene_object.h"
#include "battle_view/numbers/battle_number_creator.h"
#include "battle_view/stage/battle_camera.h"
#include "battle_view/stage/battle_effects.h"
#include "battle_view/stage/battle_figures.h"
#include "battle_view/stage/battle_guns.h"
#include "battle_view/stage/battle_pinchi.h"
#include "battle_view/stage/battle_shake.h"
#include "battle_view/stage/btl_bg.h"
#include "battle_view/staging/enemy_change.h"
#include "battle_view/staging/last_boss.h"
#include "battle_view/steps/view_queue.h"
#include "battle_view/steps/view_steps.h"
#include "battle_view/turn/turn_builder.h"
#include "battle_view/windows/action_captions.h"
#include "battle_view/windows/battle_windows.h"
#include "battle_view/windows/btl_order.h"
#include "battle_view/windows/header_message.h"

class BattleCommands;
class Btl_Lose;
class ResultUIController;

// The screen of a battle: it holds its parts together, and turns what the rules ask for into steps.
//
//   rules --records--> TurnBuilder --steps--> ViewQueue --> figures, numbers, windows, cameras
class BattleView final : public Component, public BattlePresentation {
 public:
  static BattleView* Live();  // none outside of battles

  void fields(Fields& f) override;
  void onCreate() override;
  void onDestroy() override;
  void onLateFrame() override;

  BattleScene& Battle() const { return *m_btl; }
  const BattleSceneObject& Look() const { return *m_self; }

  // Queues a step: View_Add(false, true).Wait(0.5f). next_play lets the step behind it start with
  // it; wait_to_finish holds the battle's state until it is over, not only until it has started.
  ViewSteps View_Add(bool next_play, bool wait_to_finish) {
    return ViewSteps(*this, next_play, wait_to_finish);
  }

  // --- its parts
  ViewQueue& Queue() { return m_queue; }
  TurnBuilder& Builder() { return m_builder; }
  BattleCamera& Cameras() const { return *m_cameras; }
  BattlePinchi& Pinchi() const { return *m_pinchi; }
  BattleShake& Shake() const { return *m_shake; }
  BattleEffects& Effects() const { return *m_effects; }
  BattleFigures& Figures() { return m_figures; }
  BattleGuns& Guns() { return m_guns; }
  BattleWindows& Windows() const { return *m_windows; }
  ActionCaptions& Captions() const { return *m_captions; }
  HeaderMessage& Header() const { return *m_header; }
  Btl_Order& Order_GetCtrl() const { return *m_order_ctrl; }
  Btl_BG& GetBG_Ctrl(bool aly) const { return aly ? *m_aly_bg_ctrl : *m_eny_bg_ctrl; }
  BattleNumberCreator& GetNumberCtrl(bool aly) const {
    return aly ? *m_aly_number_ctrl : *m_eny_number_ctrl;
  }
  BattleCommands& Commands() const;
  EnemyChange& Change() { return m_change; }
  LastBoss& Boss() { return m_last_boss; }
  bool IsStaging() const { return m_change.IsChanging() || m_last_boss.IsRunning(); }

  Vec2 Calc_CenterPos(bool aly) const;  // of a side's formation

  // --- for scripts and effects
  void SetChrAlpha(bool aly, int p, float alpha);
  void SetWaitEvent(float time);
  void TurnChange_EnyEsc(int p);  // how it runs away; taking it out of the battle is for the caller
  void ViewCtrl_Eff_LoadPlay(bool tgt_aly, int tgt_p, int id, float delay, bool cam_center);
  // An effect has reached an event of its timeline, an eUser. `point` is in its own units.
  void Effect_OnEvent(int handle, int code, int value, Vec2 point);

  // --- for the rules
  void Camera_Update() override;
  void Option_Proc() override;
  void ViewDataProc() override;
  bool Staging_Proc() override;
  void Screen_Proc(int turn) override;
  void ViewCtrl_Proc() override { m_builder.ViewCtrl_Proc(); }
  bool ViewCtrl_IsNowWait() const override { return m_builder.ViewCtrl_IsNowWait(); }
  void View_PermitPlay() override { m_queue.PermitHead(); }
  bool View_IsTurnProcessBack() const override { return m_queue.IsTurnProcessBack(); }
  bool View_IsEmpty() const override { return m_queue.List().empty(); }
  void UI_Create() override;
  bool UI_Load(bool aly) override;
  void Show_Opening() override;
  void Show_Victory() override;
  void Show_Closing() override;
  void Leave(eExit exit) override;
  void Show_Counters() override;
  void Show_TurnStart(const Chr_Root& acter) override;
  void Show_TurnEnd(const Chr_Root& acter) override;
  void Show_Bufs(const Chr_Root& chr) override;
  void Show_Gauge(int aly_p) override;
  void Show_Ride(int aly_p) override;
  void Eny_ShowAsTgt(int p) override;
  void Eny_SetIdle(int p) override { m_figures.Eny_SetIdle(p); }
  bool IsAutoON() const override;
  void Evt_LoadEff(int eff_id) override;
  bool Evt_PlayEff(const cEvtKeep& item) override;
  bool Evt_IsEffPlaying() const override { return m_evt_keep_eff; }

 private:
  void BG_PlaceEffect();
  void Cmd_Prev_Turn();
  void QuestEff_Proc_Init();
  void QuestEff_Proc_After();

  Ref<BattleScene> m_btl;
  Ref<BattleSceneObject> m_self;
  Ref<BattleCamera> m_cameras;
  Ref<BattlePinchi> m_pinchi;
  Ref<BattleShake> m_shake;
  Ref<BattleEffects> m_effects;
  Ref<BattleWindows> m_windows;
  Ref<ActionCaptions> m_captions;
  Ref<HeaderMessage> m_header;
  Ref<Btl_Order> m_order_ctrl;
  Ref<Btl_BG> m_aly_bg_ctrl, m_eny_bg_ctrl;
  Ref<BattleNumberCreator> m_aly_number_ctrl, m_eny_number_ctrl;
  Ref<BattleCommands> m_commands;
  Ref<ResultUIController> m_result_ctrl;
  Ref<Btl_Lose> m_lose_ctrl;

  ViewQueue m_queue;
  TurnBuilder m_builder{*this};
  BattleFigures m_figures{*this};
  BattleGuns m_guns{*this};
  EnemyChange m_change{*this};
  LastBoss m_last_boss{*this};

  int m_quest_eff_eny_index = -1;
  Ref<Object> m_evt_keep_eff;  // a script's effect, until it has ended
};
