#pragma once
#include <list>

#include "battle/battle_state.h"
#include "battle_view/battle_scene_object.h"
#include "battle_view/btl_lose.h"
#include "battle_view/btl_option.h"
#include "battle_view/btl_order.h"
#include "battle_view/enemy_ui_controller.h"
#include "battle_view/player_ui_controller.h"
#include "battle_view/result_ui_controller.h"
#include "battle_view/turn_view_data.h"
#include "battle_view/view_data.h"

// The screen of a battle. The rules draw nothing: they write down what is to be seen, and wait in
// the state TURN_VIEW until it has been played.
//
// So far nothing is seen, and allies act by themselves.
class BattleView : public BattleState {
 public:
  void fields(Fields& f) override;

  // --- turn-view records: what an action did, played in the order of their numbers
  struct sActViewSet {
    int id = -1;  // what the caption names
    int val_2 = 0;
    float add_delay = 0;
    bool skip_wait = false, sam_tim_play = false, cam_move_skip = false;
    int proc_order = 0;
  };
  void TurnView_Add_ActView(bool tgt_aly, int tgt_p, int e, const sActViewSet& set);
  struct sEffViewSet {
    bool one_draw = false;  // once for all targets
    int ac_entry_id = -1;   // the motion that sets it off
    float add_delay = 0;
    bool center_show = false, skip_wait = false, same_tim_play = false;
    int proc_order = 0;
  };
  // The entry that numbers can be tied to, or -1.
  int ViewCtrl_Eff_Register(bool tgt_aly, int tgt_p, int eff_id, const sEffViewSet& set);
  struct sNumViewSet {
    int eff_entry = -1;  // the effect that reveals it, as its digit-th number
    int digit = 0;
    bool is_cr = false;
    float add_delay = 0;
    int eff_id = -1;
    bool skip_wait = false;
    int proc_order = 0;
  };
  void ViewCtrl_Num_Register(bool tgt_aly, int tgt_p, int val, int e, const sNumViewSet& set);
  int ViewCtrl_Add_ChrAct(bool tgt_aly, int tgt_p, int action_eff, int skl_id);
  void ViewCtrl_Add_ChrDmg(bool tgt_aly, int tgt_p, bool skip_wait, int proc_order);
  void ViewCtrl_Add_HpUI(bool tgt_aly, int tgt_p, int proc_order);
  void ViewCtrl_Add_BpUI(bool tgt_aly, int tgt_p, int proc_order);
  void ViewCtrl_Add_Revival(bool tgt_aly, int tgt_p, int proc_order);
  void ViewCtrl_Add_Elem(bool tgt_aly, int tgt_p);
  void ViewCtrl_Add_VarnekBreak(int tgt_p, int proc_order);
  void ViewCtrl_AddWait(float wait, int proc_order);
  std::vector<sTurnViewData> m_turn_views;

  void ViewCtrl_Initialize() { m_turn_views.clear(); }
  void ViewCtrl_Proc() { m_turn_views.clear(); }     // turns the records into steps
  bool ViewCtrl_IsNowWait() const { return false; }  // that is still going on

  // --- effects that have to be loaded first
  bool ViewCtrl_Eff_RegisterInLoading(int eff_id);
  bool ViewCtrl_Eff_IsLoading() const { return false; }
  bool ViewCtrl_Eff_WaitLoading(int) const { return true; }
  EffectData* ViewCtrl_Eff_GetObj(int) const { return nullptr; }
  void ViewCtrl_Eff_LoadPlay(bool tgt_aly, int tgt_p, int id, float delay, bool cam_center) {
    ViewCtrl_Eff_Register(tgt_aly, tgt_p, id, {.add_delay = delay, .center_show = cam_center});
  }
  void SetChrAlpha(bool, int, float) {}

  // --- steps
  cViewData& View_Add(int view, bool next_play, bool wait_to_finish) {
    return m_view_list.emplace_back(view, next_play, wait_to_finish);
  }
  void ViewDataProc();
  bool View_IsTurnProcessBack() const;  // every step lets the battle go on
  std::list<cViewData> m_view_list;

  // --- asked for by effects at their moment
  virtual void ViewCtrl_Num_Proc(int) {}  // the numbers of a hit
  virtual void ViewCtrl_Eff_Play(int) {}  // the effects linked to another one
  virtual void Shake_Proc(int) {}
  virtual void Pinchi_RequestProc(int, int, Vec2) {}

  // --- camera, backgrounds, figures
  void Camera_Initialize() {}
  void Camera_Update() {}
  void SetBG(Sprite*, bool) {}
  Vec2 GetBG_GuidePos(Vec2, bool) const { return {}; }
  static Vec2 GetViewCenter();  // in the world
  static std::string Effect_GetPath(const std::string& name);
  // It waits until it is played.
  int Effect_Create(EffectData& effect, bool is_aly, Vec2 position, float scale, int action,
                    float speed, bool loop);
  void Effect_ColorOff(int handle);
  void Aly_SetPlayScale(int p, int kind);
  void Eny_SetPlayScale(int p);
  void Eny_RequestOrder(int) {}
  void Pinchi_Set(Vec2, float) {}   // at once
  void Aly_SetWeaponImg(int) {}     // the machine carries the weapon that it has
  Vec2 Aly_GetEffPos(int p) const;  // where their figures stand
  Vec2 Eny_GetEffPos(int p) const;
  void Swap_Ride(int p);  // an ally gets on or off

  // --- windows
  void UI_Initialize();
  void UI_CreateWindows();
  std::vector<Vec2> Eny_GetWindowPos() const;  // from the place of the first in their row
  PlayerUIController* Aly_GetUI(int p) const { return At(m_aly_uis, p); }
  EnemyUIController* Eny_GetUI(int p) const { return At(m_eny_uis, p); }
  CharaUIController* GetChrUI(bool is_aly, int p) const;
  Btl_Order* Order_GetCtrl() const { return m_order_ctrl; }
  void StatusWindow_Hide() {}
  std::vector<Ref<PlayerUIController>> m_aly_uis;
  std::vector<Ref<EnemyUIController>> m_eny_uis;
  Ref<Btl_Option> m_option_ctrl;
  Ref<Btl_Order> m_order_ctrl;
  Ref<Btl_Lose> m_lose_ctrl;
  Ref<ResultUIController> m_result_ctrl;
  Ref<BattleSceneObject> m_self;
  const BattleSceneObject& GetLook() const;
  std::vector<Ref<Object>> m_aly_ui_spaces;  // by slot
  std::vector<Ref<Object>> m_eny_ui_spaces;  // by row
  Ref<Object> m_aly_eff_view_space, m_eny_eff_view_space;

  // --- commands
  void Cmd_ProcOpt(bool) {}
  void AutoLabel_Proc() {}
  void Cmd_Init_PrevTurn();
  void Cmd_Init_AlyTurn();
  void Cmd_Init_EnyTurn();
  void Cmd_Init_Turn(int next_turn, int next_turn_first);
  void Cmd_Prev_Turn();
  void Cmd_Turn() {}
  void TgtSel_Update() {}
  void TurnView();
  // A living combatant, or with dead_only a fallen one; 0 when there is none.
  int TgtSel_GetRndTgt(bool tgt_aly, bool dead_only) const;
  int m_cmd_sel = -1;
  int m_cmd_chr_p = 0;             // the ally that commands are for
  int m_cmd_auto_tgt_p = -1;       // the enemy that the player wants attacked in automatic battle
  int m_cmd_skl_prev_chr_id = -1;  // whose skills the window showed last
  int m_cmd_skl_slot = -1;         // the idea that the chosen skill comes from
  int m_cmd_skl_id = -1;
  int m_cmd_item_id = -1;

  // --- ways out, for the loading screen to run (battle_exits.cpp)
  static Routine ChangeMapScene(Ref<BattleScene> btl);
  static Routine ChangeTitleScene(bool need_save);
  static Routine ChangeBtlScene();

 private:
  BattleScene& Btl();
  template <class Window>
  static Window* At(const std::vector<Ref<Window>>& list, int p) {
    return p >= 0 && p < static_cast<int>(list.size()) ? list[p].get() : nullptr;
  }
  sTurnViewData& AddTurnView(int proc, bool tgt_aly, int tgt_p, int proc_order);
};
