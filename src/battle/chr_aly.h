#pragma once
#include "battle/chr_root.h"
#include "progress/state_table.h"

class LoadDataManager;

// A party member in battle. A human on a machine fights with it: it takes the damage, and its
// stats, weapons and ideas count, until it breaks. The robot is a machine himself and never rides.
class Chr_Aly final : public Chr_Root {
 public:
  // A part of a machine that gives it one passive or up to three skills.
  class Idea {
   public:
    static constexpr int SKL_LEN = 3;
    Idea() = default;
    Idea(const LoadDataManager& data, int id, int ct);

    int GetID() const { return m_id; }
    int Get_Skl_ID(int slot) const { return m_skls.at(slot).m_id; }
    int Get_Skl_Consume(int slot) const { return m_skls.at(slot).m_consume; }
    int Get_Skl_Eqp(int slot) const { return m_skls.at(slot).m_category; }
    int Get_Psv_ID() const { return m_psv_id; }
    // Of the skill with that identifier; 0 when there is none.
    int Get_Idea_Index_FromSklID(int id) const;
    int Get_Idea_Eqp_FromSklID(int id) const;
    int Get_Idea_Consume_FromSklID(int id) const;

    int Get_CoolTime() const { return m_cool_time; }
    int Get_MaxCoolTime() const { return m_cool_time_max; }
    bool Can_UseIdea() const { return !m_ct_wait_reset && m_cool_time <= 0; }
    void Calc_CoolTime(int val);
    void Reset_CoolTime();
    void Set_ResetWait(bool wait) { m_ct_wait_reset = wait; }
    bool Is_NeedReset() const { return m_ct_wait_reset; }

   private:
    struct Skl {
      int m_id = -1;
      int m_consume = 0;
      int m_category = eEqp_Idea_Wpn::None;
    };
    int m_id = -1;
    int m_cool_time = 0, m_cool_time_max = 0;
    std::array<Skl, SKL_LEN> m_skls;
    int m_psv_id = -1;
    bool m_ct_wait_reset = false;  // the cool time begins after the current action
  };

  class Wpn {
   public:
    Wpn() = default;
    Wpn(int id, int type, const LoadDataManager& data);  // a row of that kind of item

    int GetID() const { return m_id; }
    const std::string& GetName() const { return m_name; }
    int GetCategory() const { return m_category; }
    int GetAttack() const { return m_atk; }
    int GetSkillID() const { return m_skl_id; }
    int GetChaseSkillID() const { return m_chase_skl_id; }
    int GetChaseRate() const { return m_chase_rate; }
    int GetChaseSklDmgRate() const { return m_chase_dmg; }
    int GetChaseMaxCnt() const { return m_chase_max_cnt; }
    int GetChaseRateMinus() const { return m_chase_rate_minus; }
    int Get_CoolTime() const { return m_cool_time; }
    int Get_MaxCoolTime() const { return m_cool_time_max; }
    bool CanUse() const {
      return m_id != -1 && !(m_category == eEqp_Category::Canon && m_cool_time > 0);
    }
    void CalcCoolTime(int add);
    void ResetCoolTime() { m_cool_time = m_cool_time_max; }

   private:
    int m_id = -1;
    std::string m_name;
    int m_atk = 0;
    int m_cool_time = 0, m_cool_time_max = 1;
    int m_skl_id = -1;
    int m_chase_skl_id = -1, m_chase_rate = 0, m_chase_dmg = 0, m_chase_max_cnt = 0,
        m_chase_rate_minus = 0;
    int m_category = eEqp_Category::None;
  };

  Chr_Aly(bool user_aly, int user_p, int chr_id);

  // --- the machine
  bool IsRideVarnek() const override { return m_g_is_ride && !m_g_is_break; }
  void SetRideVarnek(bool ride) { m_g_is_ride = ride && !m_g_is_break; }
  bool CanRide() const { return m_g_id != -1 && !m_g_is_break; }
  bool IsVarnekBroken() const { return m_g_id != -1 && m_g_is_break; }
  int GetVarnekID() const { return m_g_id; }
  const std::string& GetVarnekName() const { return m_g_name; }
  bool Vnk_IsOverBreak() const { return m_g_is_over_break; }
  // Settles its destruction: 1 when a ring saved it, 0 when it broke, -1 when all is well.
  int Check_OverBreak(BattleScene& btl);
  int Sts_BP_Get() const { return m_g_bp_def; }
  int Sts_BP_GetMax() const { return m_g_bp_max; }
  int Sts_BP_GetDown() const { return m_g_bp_max - m_g_bp_def; }
  int Sts_BP_GetDownRate() const;  // percent
  float Sts_BP_GetRate() const;

  // --- special ammunition: so many shots a battle, and those loaded for the current action
  bool CanUseSpecial() const;
  int Get_MagazineCanUseCnt() const { return m_g_magazine_max - m_g_magazine_use; }
  void Magazine_AddUseCnt(int val) { m_g_magazine_use += val; }
  void Set_Magazine(std::vector<int> list) { m_use_specialList = std::move(list); }
  int Get_Magazine(int p) const { return m_use_specialList.at(p); }
  int Magazine_GetLength() const { return static_cast<int>(m_use_specialList.size()); }
  void Magazine_Clear(bool used);

  // --- weapons and ideas
  Wpn& Get_Weapon() { return m_wpn; }
  Wpn& Get_MainWeapon() { return m_g_main_wpn; }
  Wpn& Get_SubWeapon() { return m_g_sub_wpn; }
  Idea& Get_Idea(int slot) { return m_g_idea_slot.at(slot); }
  std::vector<Idea>& Get_IdeaArray() { return m_g_idea_slot; }
  int Get_IdeaLength() const { return static_cast<int>(m_g_idea_slot.size()); }
  bool Is_SklCostHalf() const { return m_g_skl_cost_half; }
  void Set_SklCostHalf(bool half) { m_g_skl_cost_half = half; }
  void Status_AddItemVal(int e, int type, int val);

  // --- what differs from other combatants
  int Calc_Dmg(BattleScene& btl, Chr_Root* user, int dmg, bool is_over_kill,
               const sDmgView& view) override;
  void Calc_HpHeal(BattleScene& btl, int val, int eff, int proc_order) override;
  void Calc_BPHeal(BattleScene& btl, int val, int proc_order);
  void Reset_AllCoolTime() override;
  void Calc_CoolTime(int val) override;
  // After an action, whose own weapon or idea doesn't cool down yet.
  void Calc_CoolTime(int ct, int act, int use_idea_slot);
  void Psv_Initialize() override;
  void Skl_Initialize() override;
  int Skl_GetUsableSklID(BattleScene& btl, int type, bool skip_tim_def_other,
                         bool is_second) override;
  int GetAutoAI(int type) const override;
  void Sts_Initialize() override;
  int Sts_GetSklVal(const BattleScene& btl, int type, bool user_aly, bool down_disable,
                    bool up_disable) const override;
  int Sts_Body_Get() const override { return IsRideVarnek() ? m_g_bp_def : m_hp; }
  int Sts_Body_GetMax() const override { return IsRideVarnek() ? m_g_bp_max : Sts_HP_GetMax(); }
  int Sts_Atk_GetDef() const override { return m_g_is_ride ? m_g_atk_def : m_at_def; }
  int Sts_Df_GetDef() const override { return m_g_is_ride ? m_g_def_def : m_df_def; }
  int Sts_Spd_GetDef() const override { return m_g_is_ride ? m_g_spd_def : m_spd_def; }
  int Sts_Split_GetDef() const override { return m_g_is_ride ? m_g_split_def : m_split_def; }
  int Sts_Dodge_GetDef() const override { return m_g_is_ride ? m_g_dodge_def : m_dodge_def; }
  int Sts_CR_GetDef() const override { return m_g_is_ride ? m_g_cr_def : m_cr_def; }
  int Sts_CrAt_GetDef() const override { return m_g_is_ride ? m_g_cr_dmg_def : m_cr_at_def; }
  void Sts_SetItemVal(SaveDataManager& save_m) override;
  int Sts_GetItemVal(int e, int type = -1) const override;

  Wpn m_wpn;
  int m_g_id = -1;
  std::string m_g_name;
  int m_g_bp_def = 0, m_g_bp_prev = 0, m_g_bp_max = 0;
  int m_g_atk_def = 0;  // without the main weapon
  int m_g_def_def = 0, m_g_spd_def = 0, m_g_cr_def = 0, m_g_cr_dmg_def = 0, m_g_split_def = 0,
      m_g_dodge_def = 0;
  int m_g_magazine_use = 0, m_g_magazine_max = 0;
  bool m_g_skl_cost_half = false;
  std::vector<Idea> m_g_idea_slot;
  Wpn m_g_main_wpn, m_g_sub_wpn;
  bool m_g_is_break = false;
  bool m_g_is_over_break = false;  // destroyed; a ring may still save it
  bool m_g_is_ride = true;
  std::vector<int> m_use_specialList;
  bool m_item_ring_lost = false;  // a ring has saved it

  // --- offered, not used by the game
  void Sts_BP_Set(int val) { m_g_bp_def = val; }
  void Sts_BP_AddMax(int add) { m_g_bp_max += add; }
  int Get_MagazineMax() const { return m_g_magazine_max; }
  int Get_MagazineUseCnt() const { return m_g_magazine_use; }
  bool Magazine_IsEmpty() const { return m_use_specialList.empty(); }
  int Psv_GetSlot(int p) const { return m_psv_slot.at(p); }
  int Skl_GetSlot(int p) const { return m_skl_slot.at(p); }
  bool IsSelectableCmd() const { return m_is_alive; }

 private:
  void Sts_Initialize_Human(SaveDataManager& save_m);
  void Sts_Initialize_Rock(SaveDataManager& save_m);
  void Sts_Initialize_Varnek(SaveDataManager& save_m);
  bool HasMachineSkills() const { return IsRock() || IsRideVarnek(); }

  // Worn equipment, by effect from Heal_Plus on, element or status effect.
  int& ItemVal(int e, int type);
  StateTable<int, 10> m_item_vals;
  StateTable<int, 5> m_item_elem_rst;
  StateTable<int, Util_Game::eBuf::None> m_item_buf_rst;
  bool m_item_sacrifice_ct_heal = false;

  std::array<int, PSV_LEN> m_psv_slot{};  // the idea that gives a passive, -1 none
  std::vector<int> m_skl_slot;            // the idea that gives a skill
};
