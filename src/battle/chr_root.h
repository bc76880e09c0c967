#pragma once
#include <array>
#include <deque>
#include <optional>
#include <string>
#include <vector>

#include "battle/act_data.h"
#include "battle/psv_temp.h"
#include "core/util_game.h"
#include "data/constant_name.h"
#include "data/table_enums.h"

class BattleScene;
class SaveDataManager;

// A fighter of either side. Where it is asked for a stat, down_disable and up_disable say that
// effects which lower or raise it count: their names mean the opposite.
class Chr_Root {
 public:
  struct ePlatoon {
    enum Value : int { FRONT, CENTER, BACK, MAX };
  };
  // What is told about a status effect.
  struct eBuf_Text {
    enum Value : int { None = -1, Success, Resist, Disable, Dispel, Cure, Sts_Up };
  };
  // The stat that the power of a skill follows.
  struct eStsUP {
    enum Value : int {
      None = -1,
      Level,
      HP_Max,
      HP,
      HP_Rate,
      HP_Down,
      AT,
      DF,
      Spd,
      Inteli,
      Btl,
      PT_Death,
      BP_MAX,
      BP,
      BP_Rate
    };
  };
  // When an enemy may use a skill.
  struct eSkl_UseFlg {
    enum Value : int {
      Always,
      Flg,
      Turn_0,
      Turn_1,
      Turn_2,
      Turn_3,
      Hp_Over,
      Hp_Under,
      Buf,
      Buf_Not,
      Dead_Over,
      Dead_Under,
      Aly_Hp_Over,
      Aly_Hp_Under,
      Aly_Buf_Bad,
      Aly_Alive,
      Eny_Buf,
      Eny_Buf_Not,
      Eny_Buf_Good,
      Eny_Alive
    };
  };
  static constexpr float s_acter_rate = 0.05f;  // what a point of speed adds to the action counter
  static constexpr float ACT_PERMIT_VALUE = 100.0f;  // where it lets a combatant act
  static constexpr int PSV_LEN = ConstantName::PSV_LEN, PSV_EFF_LEN = 2, PSV_TEMP_ROWS = 37,
                       PSV_TEMP_LEN = 6;
  static constexpr int BUF_RST_SKIP = 100, BUF_ADD_LEN = 20, BUF_SKL_TEMP_LEN = 5;

  Chr_Root(bool user_aly, int user_p, int chr_id);
  Chr_Root(const Chr_Root&) = delete;
  virtual ~Chr_Root() = default;

  // --- who it is
  bool IsAly() const { return m_is_aly; }
  int GetChrP() const { return m_chr_p; }
  int GetID() const { return m_self_id; }
  const std::string& GetName() const { return m_self_name; }
  bool IsBoss() const { return m_is_boss; }
  int GetPlatoon() const { return m_platoon; }
  bool IsSame(const Chr_Root& chr) const {
    return m_is_aly == chr.m_is_aly && m_chr_p == chr.m_chr_p;
  }
  bool IsRock() const;                                 // the robot of the party
  virtual bool IsRideVarnek() const { return false; }  // on a machine that works
  bool IsMachine() const { return !m_is_aly || IsRideVarnek() || IsRock(); }
  bool m_is_aly;
  int m_chr_p;    // its slot on its side
  int m_self_id;  // of the character or the enemy
  std::string m_self_name;
  bool m_is_boss = false;
  int m_platoon = ePlatoon::FRONT;

  // --- life. A combatant whose HP are gone stays alive until the deaths of the turn are settled.
  bool IsAlive() const { return m_is_alive; }
  bool IsOverKill() const { return m_is_over_kill; }
  bool IsSummon() const { return m_is_summon; }
  // A summon that was never called is neither alive nor dead.
  bool IsAliveCntContain() const { return !(m_is_summon && m_is_summon_first); }
  bool m_is_alive = true;
  bool m_is_over_kill = false;
  bool m_first_dead = true;  // an enemy that isn't among the beaten ones
  bool m_is_summon = false;
  bool m_is_summon_first = true;
  bool m_killer_aly = false;
  int m_killer_p = 0;

  // --- marks of the turn
  void TurnInitialize();
  void SetGuard(bool val) { m_is_guard = val; }
  bool IsGuard() const { return m_is_guard; }
  void SetCR(bool val) { m_is_cr = val; }
  void SetReact(bool val) { m_is_react = val; }
  bool CanReact() const { return m_is_react; }
  void SetTurnCnt(int val) { m_get_turn = val; }
  int GetTurnCnt() const { return m_get_turn; }
  int TurnCntAdd(int add) { return m_get_turn += add; }
  void SetSelfAtkTgt(const Chr_Root& tgt);
  int GetReciveDmg() const { return m_recive_dmg; }
  void ResetSklMainDmg() { m_skl_main_dmg = 0; }
  int GetSklMainDmg() const { return m_skl_main_dmg; }
  void AddSklMainDmg(int val) { m_skl_main_dmg += val; }
  void ComboReset() { m_combo = BattleNames::eCombo::None; }
  int GetCombo() const { return m_combo; }
  bool m_is_guard = false;
  bool m_is_cr = false;                // it has landed a critical hit
  bool m_is_react = false;             // it acts again at once
  int m_get_turn = 0;                  // how many turns it has had
  bool m_self_atk_tgt_enable = false;  // who attacked it last
  bool m_self_atk_tgt_aly = false;
  int m_self_atk_tgt_p = 0;
  int m_recive_dmg = 0, m_recive_heal = 0;  // the last ones
  int m_skl_main_dmg = 0;                   // dealt by its current action
  int m_combo = BattleNames::eCombo::None;  // that the last hit has set up

  // --- the chosen action
  void Act_Initialize() { m_act_data.Initialize(); }
  void Act_Setup(int act, int skl_id, bool atk_normal, bool is_psv, bool tgt_aly, int skl_val,
                 int skl_eff, bool can_dead_sel);
  void Act_AddTgt(int p, bool need_clear = false);
  int Act_GetTgtLen() const { return m_act_data.GetTgtLen(); }
  int Act_GetAct() const { return m_act_data.m_act; }
  bool Act_IsTgtAly() const { return m_act_data.m_tgt_aly; }
  bool Act_IsAtkNormal() const { return m_act_data.m_atk_normal; }
  bool Act_IsAtkSkl() const { return !m_act_data.m_is_psv; }
  int Act_GetSklID() const { return m_act_data.m_skl_id; }
  bool Act_CanDeadSel() const { return m_act_data.m_can_dead_sel; }
  void Act_OverWriteSklID(int id) { m_act_data.m_skl_id = id; }
  cActData m_act_data;

  // --- an action that a script has fixed, and its targets: a bit for each slot
  void SetActFix(int type, int id);
  bool IsActFix() const { return m_act_fix; }
  int GetActFixType() const { return m_act_fix_type; }
  int GetActFixID() const { return m_act_fix_id; }
  void ResetActFix() { m_act_fix = false; }
  void SetActFixTgt(int p, bool tgt_aly, int tgt_p);
  bool IsActFixTgt(int p) const { return m_act_fix_tgts.at(p).m_enable; }
  bool GetActFixTgtAly(int p) const { return m_act_fix_tgts.at(p).m_aly; }
  int GetActFixTgtP(int p) const { return m_act_fix_tgts.at(p).m_p; }
  void ResetActFixTgt(int p);
  void SetActionReCnt(int cnt) { m_act_re_cnt = cnt; }
  bool m_act_fix = false;
  int m_act_fix_type = 0, m_act_fix_id = 0;
  struct sActFixTgt {
    bool m_enable = false, m_aly = false;
    int m_p = 0;
  };
  std::array<sActFixTgt, 3> m_act_fix_tgts;
  int m_act_re_cnt = 0;
  bool m_act_re_proc = false;

  // --- cool times (chr_root.cpp)
  virtual void Reset_CoolTime(int) {}
  virtual void Reset_AllCoolTime();
  virtual void Calc_CoolTime(int val);

  // --- stats: the stored ones, and how effects change them (chr_stats.cpp)
  virtual void Sts_Initialize() {}
  int Sts_GetLevel() const { return m_level; }
  int Sts_HP_Get() const { return m_hp; }
  int Sts_HP_GetMax_NonBreak() const { return m_hp_max; }
  int Sts_HP_GetMax() const { return m_hp_max - m_hp_break; }  // what all rules go by
  // What takes the damage: the HP, or the BP of the machine that it rides.
  virtual int Sts_Body_Get() const { return m_hp; }
  virtual int Sts_Body_GetMax() const { return Sts_HP_GetMax(); }
  float Sts_Body_GetRate() const {
    return static_cast<float>(Sts_Body_Get()) / static_cast<float>(Sts_Body_GetMax());
  }
  float Sts_HP_GetRate() const;
  float Sts_HP_GetRate_Virtual(int val) const;  // if it had that many HP
  int Sts_HP_GetRate_RateUpValue() const;       // percent that are missing
  void Sts_HP_Set(int val) { m_hp = val; }
  void Sts_HP_AddMax(int val) { m_hp_max += val; }
  int Sts_SP_Get() const { return m_sp; }
  void Sts_SP_Add(int val);
  int Sts_Elem_Get() const { return m_elem; }
  void Sts_Elem_Set(int elem) { m_elem = elem; }

  virtual int Sts_Atk_GetDef() const { return m_at_def; }
  virtual int Sts_Df_GetDef() const { return m_df_def; }
  virtual int Sts_Spd_GetDef() const { return m_spd_def; }
  virtual int Sts_Inteli_GetDef() const { return m_intel_def; }
  virtual int Sts_Split_GetDef() const { return m_split_def; }
  virtual int Sts_Dodge_GetDef() const { return m_dodge_def; }
  virtual int Sts_CR_GetDef() const { return m_cr_def; }
  virtual int Sts_CrAt_GetDef() const { return m_cr_at_def; }

  int Sts_Atk_Get(const BattleScene& btl, bool down_disable, bool up_disable, int add = 0) const;
  int Sts_Df_Get(const BattleScene& btl) const;
  int Sts_Spd_Get(const BattleScene& btl) const;
  int Sts_Split_Get(const BattleScene& btl) const;
  int Sts_Dodge_Get(const BattleScene& btl) const;
  int Sts_CR_Get(const BattleScene& btl) const;
  int Sts_CrAt_Get(const BattleScene& btl) const;
  // By eStsUP.
  virtual int Sts_GetSklVal(const BattleScene& btl, int type, bool user_aly, bool down_disable,
                            bool up_disable) const;
  int GetBtlPower() const;
  int Sts_Atk_After_Add_Get() const { return m_at_after_add; }
  void Sts_Atk_After_Add_Set(int val) { m_at_after_add = val; }
  // What worn equipment does in battle, by eItemEff; `type` is the element or the status effect.
  virtual void Sts_SetItemVal(SaveDataManager&) {}
  virtual int Sts_GetItemVal(int, int = -1) const { return 0; }
  int m_level = 1;
  int m_hp = 0, m_hp_max = 0, m_hp_prev = 0;
  int m_hp_break = 0;  // taken off the maximum
  int m_sp = 0, m_sp_max = 0, m_sp_prev = 0;
  int m_at_def = 0, m_df_def = 0, m_spd_def = 0, m_intel_def = 0, m_tec_def = 0, m_split_def = 0,
      m_dodge_def = 0, m_cr_def = 0, m_cr_at_def = 0, m_stamina_def = 0;
  int m_at_after_add = 0;  // the weapon's part in its last attack, which combos use again
  int m_elem = Util_Game::eElem::Normal;

  // --- the action counter: at 100 it is the combatant's turn (chr_stats.cpp)
  void Sts_Acter_Init();
  void Sts_Acter_Spd_Set(int value) { m_acter_spd = s_acter_rate * static_cast<float>(value); }
  float Sts_Acter_Proc_Counter_Get() const { return m_acter_proc_counter; }
  float Sts_Acter_Proc_Counter_Add() { return m_acter_proc_counter += m_acter_spd; }
  float Sts_Acter_Proc_Counter_Add(float add);
  void Sts_Acter_Proc_Counter_Set(float val) { m_acter_proc_counter = val; }
  // These ask for a change that the presentation makes while it shows it. Somebody else's counter
  // may resist being set back.
  float Sts_Acter_Proc_Counter_Set(float val, const BattleScene& btl);
  void Sts_Acter_Proc_Counter_Add(int add, const BattleScene& btl);
  float Sts_Acter_Plus_Minus_Add(float add);
  int Sts_Acter_Plus_Minus_Check() const;  // 0 when it has gained, 1 when it has lost, -1
  void Sts_Chase_Add(int val) { m_chase_add += val; }
  int Sts_Chase_Add_Get() const { return m_chase_add; }
  void Sts_Chase_Add_Reset() { m_chase_add = 0; }
  float m_acter_proc_counter = 0, m_acter_plus_minus = 0, m_acter_spd = 0;
  float m_acter_counter_stack = 0;
  int m_chase_add = 0;  // percent more for the chance of a chase

  // --- damage, healing, death (chr_damage.cpp)
  // One hit as the formula sees it.
  struct sHit {
    bool is_atk_normal = false, is_atk_skl = false;
    int skl_eff = Util_Game::eSkl_Eff::B_Dmg;
    bool is_pent = false;                           // it ignores defence
    int pow = 0;                                    // percent of the attack
    int sts_pow = eStsUP::None, sts_power_val = 0;  // and percent of another stat
    int elem_at = Util_Game::eElem::None;
    int add_cr = 0;
    bool psv_atk_flg = false;  // the conditions of passives learn of the attack
    bool skip_dodge = false;
    int hit_rate = 100;
    bool down_disable = true, up_disable = true;
    int atk_add = 0;
    bool combo = false;
    int atk_wpn = eEqp_Category::None;
    bool is_atk_sp = false;
  };
  struct sHitRet {
    int dmg = BattleNames::MISS_DMG;  // that stands for a miss and for a dodge
    bool is_cr = false, is_dodge = false;
  };
  static sHitRet Calc_Dmg_Val(BattleScene& btl, Chr_Root& user, Chr_Root& tgt, const sHit& hit);
  // With is_over_kill the death is settled later. The result is 0, 1 when that will be so, or 2
  // when it is the machine of an ally that broke.
  struct sDmgView {
    bool skip_wait = false;
    int proc_order = 0;
  };
  virtual int Calc_Dmg(BattleScene& btl, Chr_Root* user, int dmg, bool is_over_kill,
                       const sDmgView& view);
  int CalcDmgBuf(int dmg);  // what a shield lets through
  void FindCombo(int elem);
  bool IsDisableDmg(const BattleScene& btl, bool atk_normal, bool atk_skl) const {
    return IsCorrectDmg(Util_Game::eSkl_Eff::C_Dmg_Disable, btl, atk_normal, atk_skl);
  }
  bool IsAbsorbDmg(const BattleScene& btl, bool atk_normal, bool atk_skl) const {
    return IsCorrectDmg(Util_Game::eSkl_Eff::C_Dmg_Absorb, btl, atk_normal, atk_skl);
  }
  bool IsCorrectDmg(int eff, const BattleScene& btl, bool atk_normal, bool atk_skl) const;

  // The kind of the heal tells whether it is for the body or the machine.
  static int Calc_HpHeal_Val(const BattleScene& btl, const Chr_Root& user, Chr_Root& tgt, int power,
                             int sts_power, int sts_power_val, bool is_psv, int eff);
  static int Calc_HpHeal_Val(Chr_Root& tgt, float val, bool is_psv);
  virtual void Calc_HpHeal(BattleScene& btl, int val, int eff, int proc_order);
  int Calc_Revival(BattleScene& btl, int val, int proc_order);
  int Calc_Summon(BattleScene& btl, int hp_rate, bool skip_view);
  static bool Calc_Death(const BattleScene& btl, const Chr_Root& user, const Chr_Root& tgt);

  bool Check_Dead(BattleScene& btl);  // settles a death; whether there was one
  void SetupAtDead(int e, int elem, bool killer_aly, int killer_p);
  void Vanish();
  // How much the automatic choice wants it as a target.
  int GetAutoTgtRatingVal() const;

  // --- status effects: slots for good ones and for bad ones (chr_status.cpp, chr_status_set.cpp)
  struct sBuf {
    int m_type = Util_Game::eBuf::None;
    int m_turn = 0;            // of a bomb: until it goes off
    bool m_skip_turn = false;  // the next count-down passes it over
    void Set(int type, int turn, bool skip_turn) { *this = {type, turn, skip_turn}; }
    void Clear() { *this = {}; }
    bool IsEmpty() const { return m_type == Util_Game::eBuf::None; }
  };
  using Bufs = std::array<std::vector<sBuf>, Util_Game::BUF_TYPE_LENGTH>;

  void Buf_Initialize();
  const Bufs& Buf_Get() const { return m_bufs; }
  int Buf_GetEnableArrayIndex(int e) const;  // the first slot that holds it
  bool Buf_Enable(int e) const { return Buf_GetEnableArrayIndex(e) >= 0; }
  int Buf_GetEnableCnt(int e) const;
  int Buf_AddFreeSpace(int e);
  int Buf_GetTurn(int e) const;
  int Buf_GetCntPlus(bool only_buf, bool only_sup) const;
  int Buf_GetCntMinus(bool only_debuf, bool only_bad, bool skip_stop) const;
  int Buf_GetCntStop() const;
  int Buf_GetCntSplit() const;
  int Buf_GetCnt(int buf, bool exc_veil) const;  // of an effect or of an eBuf_Ext
  bool Buf_StopEnable() const { return Buf_GetCntStop() > 0; }
  bool Buf_PlusEnable(bool only_buf, bool only_sup) const {
    return Buf_GetCntPlus(only_buf, only_sup) > 0;
  }
  bool Buf_MinusEnable(bool only_debuf, bool only_bad, bool skip_stop) const {
    return Buf_GetCntMinus(only_debuf, only_bad, skip_stop) > 0;
  }
  bool Buf_CheckRunCntDown(int e) const;
  bool Buf_NeedSpriteUpdate() const { return m_buf_need_upd || m_buf_need_turn; }
  void Buf_ClearUpdateFlg() { m_buf_need_upd = m_buf_need_turn = false; }

  struct sBufSet {
    int val = 0;  // a bomb's power
    bool is_skl = false;
    Chr_Root* user = nullptr;
    bool skip_turn = false;
    int sts_pow = eStsUP::None, sts_val = 0;  // a shield's stat and percentage
    bool unseen = false;                      // only its icon tells of it
  };
  // From BUF_RST_SKIP on, nothing resists it, and that much is taken off the turns.
  bool Buf_Add(const BattleScene& btl, int e, int turn, const sBufSet& set);
  void Buf_Release(int e);
  void Buf_Release(int arr, int p);
  void Buf_ReleaseAll();
  void Buf_ReleasePlus(int cnt, bool only_buf, bool only_sup);
  void Buf_ReleaseMinus(int cnt, bool only_debuf, bool only_bad, bool skip_stop);
  void Buf_ReleaseStop(int cnt);
  void Buf_ReleaseSplit(int cnt);
  void Buf_ReleaseCntDown(int e);
  void Buf_TurnUpdate(bool is_turn_prev);
  void Buf_TurnAdd(int arr, int p, int cnt);
  void Buf_Plus_TurnAdd(int cnt);
  void Buf_Minus_TurnAdd(int cnt, bool skip_stop);
  void Buf_TurnLost(int e);
  int Buf_GetPoisonDmg(const BattleScene& btl);
  int Buf_GetBombDmg() const;
  int Buf_GetAutoHealVal() const;

  // What is to be told about them.
  struct sBufAdd {
    int m_buf, m_text;  // a group as a whole is None
  };
  struct Sts_Buf {
    int m_sts, m_add;
  };
  struct Unique_Buf {
    int m_eff, m_value;
    bool m_resist;
  };
  void Buf_AddList(int buf, int text);
  void Buf_ClearAddList() { m_buf_adds.clear(); }
  int Buf_GetAddListLen() const { return static_cast<int>(m_buf_adds.size()); }
  void Buf_ResetSklAddTemp() { m_buf_skl_add_temp.clear(); }
  void Buf_SetSklAddTemp(int e);
  bool Buf_IsSklAddTemp(int e) const;
  void Buf_Sts_Add(int sts, int val) { m_buf_sts.push_back({sts, val}); }
  std::optional<Sts_Buf> Get_Sts_Buf_First();
  void Buf_Unique_Add(int eff, int val, bool resist) { m_unique_buf.push_back({eff, val, resist}); }
  std::optional<Unique_Buf> Get_Unique_Buf_First();

  Bufs m_bufs;
  bool m_buf_need_upd = false, m_buf_need_turn = false;  // since the presentation looked last
  int m_buf_val_shield = 0;
  std::vector<int> m_buf_val_bomb;  // by slot
  bool m_buf_use_bomb = false;      // one goes off outside of the turn's start
  bool m_buf_stack_finish = false, m_buf_curse_set = false;
  std::vector<sBufAdd> m_buf_adds;
  std::deque<Sts_Buf> m_buf_sts;
  std::deque<Unique_Buf> m_unique_buf;
  std::vector<int> m_buf_skl_add_temp;  // told already during this skill

  // --- passives: their slots, and the events that their conditions ask for (chr_passives.cpp)
  virtual void Psv_Initialize();
  void Psv_Turn_Initialize();
  void Psv_CmdPrev_Initialize() { Psv_ResetNowTurnUse(); }
  void Psv_ResetNowTurnUse();
  int Psv_GetID(int slot) const { return m_psvs.at(slot).m_id; }
  int Psv_GetAchvID(int id) const;
  void Psv_AddCnt(int slot, int row) { ++m_psvs.at(slot).m_cnts.at(row); }
  void Psv_ResetCnt(int slot, int row) { m_psvs.at(slot).m_cnts.at(row) = 0; }
  int Psv_GetCnt(int slot) const;
  int Psv_GetCoolTime(int slot) const { return m_psvs.at(slot).m_ct; }
  void Psv_ResetCoolTime(int slot);
  void Psv_SetNowTurnUse(int slot, int row) { m_psvs.at(slot).m_now_turn_use.at(row) = true; }
  bool Psv_GetNowTurnUse(int slot, int row) const { return m_psvs.at(slot).m_now_turn_use.at(row); }
  bool Psv_NeedTimDead() const;

  // An event goes into all cells. A condition reads the one of its own passive, and clears only
  // that when it has used it.
  void Psv_Act_Set();
  void Psv_Set_Guard();
  void Psv_Set_ATSet(int type);
  void Psv_Set_ATGet(int type);
  void Psv_Set_CRSet(int type);
  void Psv_Set_CRGet(int type);
  void Psv_Set_DodgeSet(int type);
  void Psv_Set_DodgeGet(int type);
  void Psv_Set_SklElem(int elem);
  void Psv_Set_ElemGet(int elem);
  void Psv_Set_ATGetBuffs(const Bufs& bufs);
  void Psv_Set_KillTgt(int p, int type);
  void Psv_Set_KillCnt();
  void Psv_Dead_Set(int e, int elem);
  void Psv_Set_HpHeal();
  void Psv_Set_Revival();
  void Psv_BufSet_Set(int buf, bool success);
  void Psv_BufRst_Set(bool success);
  void Psv_BufRelease_Set(int buf);

  bool Psv_Act_Get(int row, int col) const { return Psv_Temp(row, col).m_act; }
  bool Psv_Get_Guard(int row, int col) const { return Psv_Temp(row, col).m_is_guard; }
  bool Psv_Get_HpHeal(int row, int col) const { return Psv_Temp(row, col).m_hp_heal; }
  bool Psv_Get_Revival(int row, int col) const { return Psv_Temp(row, col).m_is_revival; }
  bool Psv_Get_ATSet(int val, int row, int col) const {
    return Psv_Temp(row, col).m_at_set.Is(val);
  }
  bool Psv_Get_ATGet(int val, int row, int col) const;
  bool Psv_Get_CRSet(int val, int row, int col) const {
    return Psv_Temp(row, col).m_cr_set.Is(val);
  }
  bool Psv_Get_CRGet(int val, int row, int col) const {
    return Psv_Temp(row, col).m_cr_get.Is(val);
  }
  bool Psv_Get_DodgeSet(int val, int row, int col) const {
    return Psv_Temp(row, col).m_dodge_set.Is(val);
  }
  bool Psv_Get_DodgeGet(int val, int row, int col) const {
    return Psv_Temp(row, col).m_dodge_get.Is(val);
  }
  bool Psv_Get_KillTgt(int val, int row, int col) const {
    return Psv_Temp(row, col).m_kill_tgt.Is(val);
  }
  int Psv_Get_KillCnt(int row, int col) const { return Psv_Temp(row, col).m_kill_cnt; }
  bool Psv_Dead_Get(int val, int row, int col) const;
  int Psv_Get_SklElem(int row, int col) const { return Psv_Temp(row, col).m_skl_elem; }
  bool Psv_Get_ElemGet(int val, int row, int col) const;
  bool Psv_Get_ElemGetOther(int val, int row, int col) const;
  bool Psv_Get_ATGetBuffs(int val, int row, int col) const;
  bool Psv_BufSet_Get(int val, bool success, int row, int col) const;
  bool Psv_BufRelease_Get(int val, int row, int col) const;
  bool Psv_BufRst_Get(bool success, int row, int col) const;

  void Psv_Act_Clear(int row, int col) { Psv_Temp(row, col).m_act = false; }
  void Psv_Clear_Guard(int row, int col) { Psv_Temp(row, col).m_is_guard = false; }
  void Psv_Clear_HpHeal(int row, int col) { Psv_Temp(row, col).m_hp_heal = false; }
  void Psv_Clear_Revival(int row, int col) { Psv_Temp(row, col).m_is_revival = false; }
  void Psv_Clear_ATSet(int row, int col) { Psv_Temp(row, col).m_at_set = {}; }
  void Psv_Clear_ATGet(int row, int col) { Psv_Temp(row, col).m_at_get = {}; }
  void Psv_Clear_CRSet(int row, int col) { Psv_Temp(row, col).m_cr_set = {}; }
  void Psv_Clear_CRGet(int row, int col) { Psv_Temp(row, col).m_cr_get = {}; }
  void Psv_Clear_DodgeSet(int row, int col) { Psv_Temp(row, col).m_dodge_set = {}; }
  void Psv_Clear_DodgeGet(int row, int col) { Psv_Temp(row, col).m_dodge_get = {}; }
  void Psv_Clear_KillTgt(int row, int col) { Psv_Temp(row, col).m_kill_tgt = {}; }
  void Psv_Dead_Clear(int row, int col) { Psv_Temp(row, col).m_is_dead = false; }
  void Psv_Clear_SklElem(int row, int col) {
    Psv_Temp(row, col).m_skl_elem = Util_Game::eElem::None;
  }
  void Psv_Clear_ElemGet(int row, int col);
  void Psv_Clear_ATGetBuffs(int val, int row, int col);
  void Psv_BufSet_Clear(int val, int row, int col);
  void Psv_BufRelease_Clear(int val, int row, int col);
  void Psv_BufRst_Clear(bool success, int row, int col);

  struct sPsvSlot {
    int m_id = -1;
    int m_acieve = -1;  // its achievement
    int m_ct = 0;
    std::array<int, PSV_EFF_LEN> m_cnts{};  // uses of each effect
    std::array<bool, PSV_EFF_LEN> m_now_turn_use{};
  };
  std::array<sPsvSlot, PSV_LEN> m_psvs;
  bool m_psv_tim_dead = false;  // one of its passives is about its death

  // --- skills (chr_skills.cpp)
  virtual void Skl_Initialize() {}
  int Skl_GetNormalID() const { return m_skl_id_normal; }
  int Skl_GetID(int p) const { return m_skls.at(p).m_id; }
  int Skl_GetLength() const { return static_cast<int>(m_skls.size()); }
  bool Skl_IsHas(int id) const;
  int Skl_GetQuestID(int id) const;
  int Skl_GetUseCnt(int id) const;
  void Skl_AddUseCnt(int id);
  bool Skl_IsCanUse(BattleScene& btl, int id, bool skip_tim_def_other, bool skip_rnd, int slot);
  bool Skl_IsCanUse_Eny(BattleScene& btl, int id, bool skip_rnd);
  bool Skl_SpecTypeHas(BattleScene& btl, int type, bool skip_tim_def_other);
  virtual int Skl_GetUsableSklID(BattleScene& btl, int type, bool skip_tim_def_other,
                                 bool is_second);
  virtual int GetAutoAI(int type) const;
  struct sSklSlot {
    int m_id = -1;
    int m_quest_id = -1;
    int m_use_cnt = 0;
  };
  int m_skl_id_normal = -1;
  std::vector<sSklSlot> m_skls;
  int m_skl_temp_len = 0;         // candidates that the automatic choice looks at
  int m_skl_use_temp_p = 0;       // the slot that it chose
  int m_skl_first_auto_sel = -1;  // its first choice of this turn

  // --- offered, not used by the game
  bool IsSummonFirst() const { return m_is_summon_first; }
  bool IsSelectableTgt() const { return m_is_alive; }
  void SetDeath() { m_is_alive = false; }
  bool GetCR() const { return m_is_cr; }
  static bool CanChase() { return false; }
  int GetReciveHeal() const { return m_recive_heal; }
  int Act_GetTgtP(int i) const { return m_act_data.m_tgts_p.at(i); }
  int Act_GetSklEff() const { return m_act_data.m_skl_eff; }
  int Act_GetSklVal() const { return m_act_data.m_skl_val; }
  bool IsActReCnt();  // uses up one repetition; true when there was none
  bool IsActReProc() const { return m_act_re_proc; }
  static bool Check_CoolTime() { return true; }
  int Sts_HP_GetPrev() const { return m_hp_prev; }
  int Sts_HP_GetBreak() const { return m_hp_break; }
  void Sts_HP_SetBreak(int val);
  void Sts_HP_AddBreak(int val) { Sts_HP_SetBreak(m_hp_break + val); }
  int Sts_SP_GetPrev() const { return m_sp_prev; }
  int Sts_SP_GetMax() const { return m_sp_max; }
  void Sts_SP_Lost(int val);
  bool Sts_SP_UseSklLost(int skl_id);
  virtual int Sts_Tec_GetDef() const { return m_tec_def; }
  int Sts_Stamina_GetDef() const { return m_stamina_def; }
  void Sts_Atk_AddDef(int val) { m_at_def += val; }
  void Sts_Df_AddDef(int val) { m_df_def += val; }
  void Sts_Spd_AddDef(int val) { m_spd_def += val; }
  void Sts_Inteli_AddDef(int val) { m_intel_def += val; }
  void Sts_Tec_AddDef(int val) { m_tec_def += val; }
  void Sts_Split_AddDef(int val) { m_split_def += val; }
  void Sts_Dodge_AddDef(int val) { m_dodge_def += val; }
  void Sts_CR_AddDef(int val) { m_cr_def += val; }
  void Sts_CrAt_AddDef(int val) { m_cr_at_def += val; }
  void Sts_Stamina_AddDef(int val) { m_stamina_def += val; }
  int Sts_Tec_Get() const { return Sts_Tec_GetDef(); }
  int Sts_Inteli_Get() const { return Sts_Inteli_GetDef(); }
  int Sts_Stamina_Get() const { return m_stamina_def < 0 ? 0 : m_stamina_def; }
  int StsEff_ConvToSts(int eff) const;  // the stored stat of an eSkl_Eff_FlgSts
  float Sts_Acter_Spd_Get() const { return m_acter_spd; }
  float Sts_Acter_Plus_Minus_Get() const { return m_acter_plus_minus; }
  static float Sts_Acter_Base_Get() { return s_acter_rate; }
  void Sts_Acter_Counter_Stack_Set(float val) { m_acter_counter_stack = val; }
  float Sts_Acter_Counter_Stack_Get() const { return m_acter_counter_stack; }
  int GetActOrderVal(const BattleScene& btl) const;
  int Calc_SpHeal(int val, bool is_turn_end, bool need_psv);
  int Calc_SpHeal_TurnEnd() { return Calc_SpHeal(Sts_Stamina_Get(), true, false); }
  static int Calc_Revival_Buf(BattleScene&, int) { return 0; }
  static int GetMissRate() { return 0; }
  bool Buf_SplitEnable() const { return Buf_GetCntSplit() > 0; }
  void Buf_TurnAdd(int e, int cnt);
  int Buf_GetStopEnableType() const;
  int Buf_GetStopCoolTimeType() const { return Buf_GetStopEnableType(); }
  // Nothing stacks.
  static bool Buf_StackEnable() { return false; }
  static int Buf_GetCntStack(int) { return 0; }
  int Buf_GetAddList_Buf(int p) const { return m_buf_adds.at(p).m_buf; }
  int Buf_GetAddList_Text(int p) const { return m_buf_adds.at(p).m_text; }
  int Get_Sts_Buf_Length() const { return static_cast<int>(m_buf_sts.size()); }
  int Get_Unique_Buf_Length() const { return static_cast<int>(m_unique_buf.size()); }
  void Psv_Set_SpHeal();
  void Skl_Register(int p, int id);
  bool Skl_IsFreeSlotExistsRegister(int id, BattleScene& btl);

 protected:
  // The sum of the lasting effects on one eSkl_Eff_FlgSts.
  int PsvFlg(const BattleScene& btl, int sts, bool minus_disable = true,
             bool plus_disable = true) const;
  void Die(BattleScene& btl);
  bool Buf_Resists(const BattleScene& btl, int e, int& text) const;
  template <class Func>
  void Buf_ReleaseIf(int cnt, Func fits);

  sPsvTemp& Psv_Temp(int row, int col) { return m_psv_temps.at(row).at(col); }
  const sPsvTemp& Psv_Temp(int row, int col) const { return m_psv_temps.at(row).at(col); }
  template <class Func>
  void Psv_Record(Func func) {
    for (auto& row : m_psv_temps)
      for (sPsvTemp& cell : row) func(cell);
  }
  // By observer and by passive slot; the last column is that of skills.
  std::array<std::array<sPsvTemp, PSV_TEMP_LEN>, PSV_TEMP_ROWS> m_psv_temps;
};
