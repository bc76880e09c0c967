#pragma once
#include "battle/battle_presentation.h"
#include "battle/battle_state.h"

class EventManager;
class LoadDataManager;

// One battle: a chain of numbered states, of which each does its work once and asks for the next.
//
// Nothing waits inside of a state. What is to be seen goes into records (TurnRecords), what
// passives have to do into a list of steps; both run before the next state begins. Coded values and
// constants are in BattleNames, everything that a battle knows in BattleState.
class BattleScene : public BattleState {
 public:
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  void SetView(BattlePresentation& view) { m_view = &view; }
  BattlePresentation& View() const;

  // --- states (battle_states.cpp)
  // Goes there once everything that was asked for has been seen. skip_buf leaves out what has
  // happened to status effects.
  void RequestTurnChange(int turn, bool skip_buf = false);
  void RequestTurnChangePrev();  // leaves the presentation's wait

  // --- set-up (battle_setup.cpp)
  void SetLearnTemp();

  // --- lasting effects (battle_psv_flg.cpp)
  void PsvFlg_Add(const sPsvFlg& flg) { m_psv_flg_list.push_back(flg); }
  void PsvFlg_Remove(int p) { m_psv_flg_list.erase(m_psv_flg_list.begin() + p); }
  int PsvFlg_ExistsIfArrayP(bool is_psv, bool user_aly, int user_p, int slot_p, int eff_p) const;
  // Adds the val_p-th of the values to that of the effect.
  void PsvFlg_Dup(int p, int val_1, int val_2, int val_3, int val_p);
  void PsvFlg_SklTurnProc(bool user_aly, int user_p);  // the source has acted
  bool PsvFlg_Exists(int e, int val, bool tgt_aly, int tgt_p) const;
  // The sum for an eSkl_Eff_FlgSts. minus_disable and plus_disable say that lowering and raising
  // effects count: their names mean the opposite.
  int PsvFlg_ExistsFlgSts(int sts, const Chr_Root& chr, int dead_cnt, bool minus_disable,
                          bool plus_disable) const;

  // --- status effects within a turn (battle_status.cpp)
  void Buf_Proc(bool user_aly, int user_p);  // those that act at the start of its turn
  bool Buf_Proc(int buf, bool user_aly, int user_p, bool skip_view, int proc_order);
  void Buf_IsNeedUse();    // looks for bombs that have to go off
  bool Buf_ProcNeedUse();  // and lets them
  void Buf_Upd();
  void Buf_Upd_ViewProc(Chr_Root& chr);

  // --- the end of a battle (battle_end.cpp)
  void TurnChange_Win(bool psv_set);
  void TurnChange_Lose(bool psv_set);
  void RequestChangeProcResult();
  void RequestChangeProcBattleEnd();
  void TurnBtlEnd();
  void GotoTitle(bool need_save);
  void GotoBtl();
  void GotoRogue() { RequestTurnChange(TURN_FINISH); }  // its script tells the ending
  void Save_StatusData(Chr_Aly& aly, bool isHeal);
  void Save_All();  // on the way to the map
  void RevertLearnTemp();

  // --- materials: what is used is the player's until the battle is won or has led back to the map
  void Matl_Initialize();
  void Matl_LoadCntAll();
  void Matl_SaveAll();
  int Matl_GetCnt(int id) const;
  int Matl_GetSklID(int id) const;
  void Matl_Add(int id, int cnt);
  void Matl_Sub(int id, int cnt);

  // --- what scripts ask for (battle_events.cpp, battle_changes.cpp)
  void EvtKeep_Initialize();
  int EvtKeep_Register(int type, int id, bool is_aly, int aly_p, int chain_p);  // its slot, or -1
  bool EvtKeep_CheckWait();
  bool EvtKeep_Push();
  bool Talk_Upd();  // true while the battle has to wait
  void EnyChange_SetAft(int e, int id);
  void EnyChange_AftReset(int e);
  void EnyChange_Initialize();
  void EnyChange_SetSts(int p, int id, bool hp_reset);
  // Those that go and come with a change. Both tell who they were.
  std::vector<int> EnyChange_Kill();
  std::vector<int> EnyChange_Summon();
  void LastBoss_Finish();  // the battle begins anew

  // --- turn order and the phases of a turn (battle_order.cpp, battle_phases.cpp)
  void Calc_Turn_Act_Count();
  void Calc_Turn_Counter();
  void Calc_Turn_Get_Turn();
  void Buf_Proc();  // status effects at its start
  void Calc_Turn_Prev();
  void Calc_Turn_Act_Prev(int next_turn);
  void Calc_Turn_Combo();
  void Calc_Turn_Dead(int next_turn);
  void Calc_Turn_Cool_Time();
  void Calc_Turn_After();
  void Calc_Turn_Chase();
  void Buf_Proc_Turn_After();
  void Calc_Turn_React();
  void Calc_Turn_End();
  void Buf_RequestStart(bool prev, int cut, int next_turn);
  bool TurnCalc_DeadCheck(bool turn_change_cnacel);  // whether one side is beaten
  void TurnCalc_ViewProc();  // the presentation takes over what was written down

  // --- the chosen action (battle_act_setup.cpp)
  void Calc_Initialize();
  void Calc_EnyAutoActSetup(int eny_p, bool re_setting);
  void Calc_SetChrAct_Atk(Chr_Root& user, int skl_id, int act);
  void Calc_SetChrAct_Atk(Chr_Root& user, int skl_id, bool is_normal, bool tgt_aly, int tgt_p,
                          int act);
  void Calc_SetChrAct_Guard(Chr_Root& user);
  void Calc_SetChrAct_Auto(Chr_Root& user);
  void Swap_Ride(int p);  // an ally gets on or off
  // A living combatant, or with dead_only a fallen one; 0 when there is none.
  int TgtSel_GetRndTgt(bool tgt_aly, bool dead_only) const;
  static bool ActIsAttack(int act) { return act == eAct::Attack || act >= eAct::Skl; }
  static bool ActIsNormal(int act) {
    return act == eAct::Attack || act == eAct::Attack_Main || act == eAct::Attack_Sub;
  }

  // --- carrying it out (battle_act.cpp)
  void Calc_Turn_Act();
  struct sActAttack {
    int act = eAct::None;
    int atk_add = 0;
    int over_write_skl_id = -1, over_write_val1 = -1;  // in place of the action's own
    bool is_chase = false;
  };
  // False when its first skill found nobody.
  bool Calc_Act_Attack(Chr_Root& user, const sActAttack& set);

  // --- passives (battle_passives.cpp)
  void Psv_Add_ProcList(std::function<bool()> step);  // false: run it again
  void Psv_Start_ProcList(int next_turn);
  void Psv_Run_ProcList();
  void Psv_Clear_ProcList() { m_psv_proc_list.clear(); }
  void Psv_TempReset();
  bool Psv_Check(int tim, int tim_val, Chr_Root& user, bool acter_aly, bool move_skip);
  bool Psv_Check_All(int tim, int tim_val);
  void Calc_PsvTimSetup(int tim_val, Chr_Root& user, int act);
  struct sPsvCheck {  // a passive whose time has come
    int id, slot;
    int flg_p;  // the condition tested last
    bool move_skip;
  };
  static bool Psv_IsReady(const Chr_Root& user, int slot);
  void Psv_Answer(Chr_Root& user, sPsvCheck psv);  // its effects, where its conditions hold
  bool Psv_IsFlg(Chr_Root& user, sPsvCheck& psv);
  void Psv_Proc(Chr_Root& user, const sPsvCheck& psv, int row);
  void Psv_RemoveFlg(const Chr_Root& user, int slot, int row);  // its lasting effect
  void Psv_ProcReset(Chr_Root& user, int id);
  int Psv_Flg_GetStsVal(const Chr_Root& chr, int type) const;

  // --- whether skills and items can be used: an eSkl_Cant (chr_skills.cpp)
  static int Skl_IsCanUse(BattleScene& btl, Chr_Root& user, int skl_id, int slot, bool cost_half);
  static int Item_IsCanUse(BattleScene& btl, int skl_id);
  // What ammunition skills use up: shots of the magazine and as much of their material.
  static int Skl_GetCost(int cost, bool half) { return half ? cost / 2 + cost % 2 : cost; }
  static int Skl_GetMatl(int idea_wpn) {
    return idea_wpn - eEqp_Idea_Wpn::Rocket + ConstantName::SP_ROCKET_ID;
  }

  // --- lists of targets (battle_targets.cpp)
  void CalcTgt_Initialize();
  void CalcTgt_Reset(int kind);
  bool CalcTgt_Add(int kind, int p, int e, int skl_tgt, Chr_Root& user, int auto_id);
  bool CalcTgt_IsFlg(int kind, int p, int e, int flg, int flg_val, int psv_chr_p, int psv_slot_p,
                     const Chr_Root& user);
  bool CalcTgt_ProcPrev(int kind, int p, int rate);
  void CalcTgt_Copy(int kind, int p, int cpy_p) {
    m_tgt_list.at(kind).at(p) = m_tgt_list.at(kind).at(cpy_p);
  }
  static int CalcTgt_Skl_GetP(const Chr_Root& user) {
    return user.GetChrP() + (user.IsAly() ? 0 : SKL_ROW_ENY);
  }
  void CalcTgt_Skl_Reset(const Chr_Root& user);
  void CalcTgt_Skl_Add(const Chr_Root& user, bool tgt_aly, int tgt_p, int list);
  int CalcTgt_Skl_GetCnt(const Chr_Root& user, int list) const;
  int GetDeriveSklTarget(int skl_range, const Chr_Root& chr, int root_range, int root_tgt,
                         bool tgt_aly, bool dead_only) const;

  // --- what skills do (battle_skills.cpp, battle_skill_steps.cpp, battle_skill_rows.cpp)
  struct sEffRow {  // one effect of a skill or a passive
    bool is_psv = false;
    int id = -1;
    int psv_slot_p = 5, psv_eff_p = 0;
    int eff = Util_Game::eSkl_Eff::None_0;
    int flg = 0, flg_val = 0;
    std::array<int, 3> val{};
    int sts_pow = -1, sts_pow_val = 0;
    int turn = 0;
    int eff_id = -1;
    bool eff_once = false;
    float eff_delay = 0, num_delay_add = 0;
    int ac_entry_id = -1;
    int proc_order = 0;
  };
  void CalcSkl_SubProc(int list, int p, Chr_Root& user, const sEffRow& row);
  struct sMainEff {  // the main effect of a skill
    int skl_id = -1;
    int val = 0;  // its power
    int hit_cnt = 1;
    int eff_entry = -1;
    int atk_add = 0;
    bool skip_tgt_save = false;
  };
  bool CalcSkl_MainProc(Chr_Root& user, Chr_Root& tgt, const sMainEff& set);  // all were dodged
  void CalcSkl_CheckEff(Chr_Root& user, int skl_id, int ac_entry_id, bool all_miss, int hit_cnt);
  // One of its steps on one target. Each tells whether it took effect.
  struct sSklStep {
    bool is_psv = false, skl_main = false;
    int id = -1;
    int eff = Util_Game::eSkl_Eff::None_0;
    std::array<int, 3> pow{};
    int sts_pow = -1, sts_pow_val = 0;
    int tgt_len = 1, hit_cnt = 1;
    int eff_entry = -1;
    int atk_add = 0;
    float delay = 0;
    int proc_order = 0;
  };
  bool CalcSkl_Dmg(Chr_Root& user, Chr_Root& tgt, bool& all_miss, const sSklStep& step);
  bool CalcSkl_Heal_HP(Chr_Root& user, Chr_Root& tgt, const sSklStep& step);
  bool CalcSkl_Revival(Chr_Root& user, Chr_Root& tgt, const sSklStep& step);
  bool CalcSkl_Death(Chr_Root& user, Chr_Root& tgt, const sSklStep& step);
  int CalcSkl_EvtSet(int id, int p, int e);  // the script's slot, or -1
  void CalcSkl_EvtPlay();                    // runs scripts to their end
  void Skl_Reset_PrevCalc();
  void Skl_Reset_Eff1Ret();
  void Skl_Set_Eff1Ret(bool aly, int p, bool enable);
  bool Skl_Check_Eff1Ret() const { return m_skl_eff1_ret; }
  bool Skl_Check_Eff1Ret(const Chr_Root& chr) const;
  void Skl_Add_SameTgtHit(const Chr_Root& chr);
  int Skl_Get_SameTgtHit(const Chr_Root& chr) const;

  // --- combos (battle_combos.cpp)
  static int FindCombo(int elem, int buf);
  static int FindCombo_RelaseBuf(int combo);
  static int Combo_GetEffID(int combo);
  static bool Combo_IsCalcDmg(int combo) { return Combo_GetMainEff(combo) > 0; }
  static int Combo_GetMainEff(int combo);
  static int Combo_GetMainVal(int combo, bool is_boss);
  static int Combo_GetSubEff(int combo);
  void CalcCombo(Chr_Root& user, int skl_id);

  // --- the automatic choice (battle_auto.cpp, battle_auto_fix.cpp)
  void Auto_Calc(bool is_second, bool skip_act_corr_spd, bool fix_reset);
  int Auto_GetAtkTgt(const Chr_Root& user, bool tgt_aly);

  // --- offered, not used by the game
  static void GetTurnName(int turn);  // into the log
  static bool Buff_StackProc(int) { return false; }
  static bool Buf_Proc_Auto_Revival(Chr_Root&) { return false; }
  int Matl_GetNoramlLength() const { return static_cast<int>(m_matl_normal.size()); }
  int Matl_GetSpecialLength() const { return static_cast<int>(m_matl_special.size()); }
  bool EnyChange_IsAft(int e) const;
  int Auto_GetAct() const { return m_auto_act; }
  int Auto_GetTgtP() const { return m_auto_tgt_p; }
  int Auto_GetSklID() const { return m_auto_skl_id; }
  bool Auto_IsNormalAtk() const { return m_auto_atk_normal; }

 private:
  void State_Proc();
  bool LearnMes_Proc();  // true while the message keeps the battle waiting
  void Turn_Finish();
  void Turn_Enter(int turn);
  void TurnView();
  void Cmd_Init_AlyTurn();
  void Cmd_Init_EnyTurn();
  void Cmd_Stack_Turn();
  void Psv_Btl_Start(bool aly, int next_turn);

  void TurnCreateUI();
  void Turn_AlyEffLoadWait();
  void Turn_EnyEffLoadWait();
  void TurnInitialize();
  void Entry_SetFlg();
  int BG_GetID() const;
  void Alys_Create();
  void Enys_Create();
  void Enys_SetBoss();  // of the rogue-like mode

  // --- turns
  // The rows in which events are kept for whoever asks: passives and effects, or rules of use.
  static constexpr int PSV_ROW_ENY = 4, SKL_ROW_ENY = 12;
  static int PsvRow(const Chr_Root& chr) { return chr.GetChrP() + (chr.IsAly() ? 0 : PSV_ROW_ENY); }
  static constexpr int SKL_COLUMN = 5;
  void Calc_Act_FromAuto(Chr_Root& user);
  int Act_GetIdeaSlot(Chr_Aly& aly, int skl_id);
  struct sActStep;
  void Act_Begin(Chr_Root& user, sActStep& step);
  void Act_BeginWeapon(Chr_Aly& aly, sActStep& step);
  void Act_BeginSkl(Chr_Aly& aly, sActStep& step);
  void Act_BeginSpecial(Chr_Aly& aly, sActStep& step);
  bool Act_Targets(Chr_Root& user, sActStep& step);
  bool Act_FindOthers(Chr_Root& user, int skl_id);
  bool Act_Derive(Chr_Root& user, sActStep& step);

  // --- targets and effects
  void CalcTgt_Add(TgtList& list, const Chr_Root& tgt, const Chr_Root* user, bool dead_only) const;
  void CalcTgt_AddSide(TgtList& list, int e, const Chr_Root& user) const;
  void CalcTgt_AddBest(TgtList& list, int e, const Chr_Root& user) const;
  void CalcTgt_AddReached(TgtList& list, int e, int skl_tgt, const Chr_Root& user) const;
  TgtList CalcTgt_Skl_Create(const Chr_Root& user, int skl_tgt) const;
  void CalcSkl_EffEntry(const TgtList& tgts, const sEffRow& row);
  int CalcSkl_GetEffEntryID(int p) const {
    return p < SKL_PROC_EFF_ENTRY_LEN ? m_skl_proc_eff_entry[p] : -1;
  }
  bool CalcSkl_SubProc_Buf(const TgtList& tgts, Chr_Root& user, const sEffRow& row);
  bool CalcSkl_SubProc_Act(const TgtList& tgts, Chr_Root& user, const sEffRow& row);
  bool CalcSkl_ActOnTgt(Chr_Root& tgt, Chr_Root& user, const sEffRow& row);
  void CalcSkl_SubProc_Flg(const TgtList& tgts, Chr_Root& user, const sEffRow& row);
  void CalcSkl_AddVal(int val, bool is_cr);
  void CalcSkl_TempRegister(bool is_psv, const Chr_Root& user, sTgtCalcTemp ret,
                            const Chr_Root& tgt);
  Chr_Root::sHit CalcSkl_HitOf(Chr_Root& user, Chr_Root& tgt, const sSklStep& step);
  int CalcSkl_Power(const Chr_Root& user, const Chr_Root& tgt, const sSklStep& step, int sum) const;
  void CalcSkl_ShowHits(const Chr_Root& user, const Chr_Root& tgt, const sSklStep& step,
                        bool absorbed, int elem);
  void CalcSkl_Drain(Chr_Root& user, int dmg, const sSklStep& step);
  void CalcSkl_Felled(Chr_Root& user, Chr_Root& tgt, int elem, int kill_type);
  int CalcSkl_PayBody(Chr_Root& user, int val, const sSklStep& step);
  void CalcSkl_Num(const Chr_Root& tgt, int val, int e, const sSklStep& step, int proc_order);

  // --- the automatic choice
  void Auto_Situation(const Chr_Root& user);
  int Auto_GetAILevel(const Chr_Root& user, int type) const;
  void Auto_CalcAICor(const Chr_Root& user);
  int Auto_GetUsableSklID(Chr_Root& user, int type);
  bool Auto_IsHaveSkl(Chr_Root& user, int type);
  void Auto_ActSetup(int act, int tgt_p, int skl_id);
  int Auto_Step(int step, Chr_Root& user);
  bool Auto_Draw(const Chr_Root& user, int type) const;
  // With -1 they look for a skill that can be used.
  bool Auto_Revival_Use(Chr_Root& user, int skl_id);
  bool Auto_Heal_Use(Chr_Root& user, int skl_id);
  bool Auto_Cure_Use(Chr_Root& user, int skl_id);
  bool Auto_Assist_Use(Chr_Root& user, int skl_id);
  bool Auto_UseAtkSkl(Chr_Root& user);
  void Auto_UseNoramalAtkSkl(Chr_Root& user);
  bool Auto_FixSetup(Chr_Root& user, bool reset);
  bool Auto_ActFix_Root(Chr_Root& user);
  bool Auto_ActFix_Aly(Chr_Root& user);
  bool Auto_ActFix_Eny(Chr_Eny& user);
  bool Auto_ActFix_CanUseSkl(int skl_id, Chr_Root& user);
  bool Auto_ActFix_IsFlg(int flg_id, int skl_id, Chr_Root& user);
  bool Auto_ActFix_SetTgt(int tgt, int skl_id, Chr_Root& user);

  // --- scripts and changes
  template <class Func>
  std::vector<int> EnyChange_Each(int e, Func does);
  void Leave(BattlePresentation::eExit exit);

  Ref<BattlePresentation> m_view;
};
