#pragma once
#include "battle/chr_root.h"
#include "progress/state_table.h"

class Chr_Eny final : public Chr_Root {
 public:
  using Encounter = StateTable<int, 5, 5, 2>;  // groups of places: enemy (-1 none), row

  Chr_Eny(bool user_aly, int user_p, int chr_id, const Encounter& all_ids, int encnt_p, int grp_p,
          int platoon);

  int GetGroup() const { return m_encnt_p; }  // enemies of one entry belong together
  int GetEncP() const { return m_encnt_p; }
  void SummonSetup();  // it waits until it is called
  bool IsSkipDeadStaging() const;
  // Turns it into another enemy.
  void EnyChangeID(int id, bool hp_reset);

  bool IsCanUseSkl_CT(int p) const { return m_skl_cts.at(p).now < 1; }
  // A rule that has to wait never applies: nothing counts its wait down.
  static constexpr int ENY_ACT_ARR_LEN = 3;
  bool IsCanUseActSkl_CT(int p) const { return m_act_skl_cts.at(p) < 1; }
  bool IsCanUsePassive(int p) const { return m_psvs.at(p).m_ct < 1; }

  void Reset_CoolTime(int p) override { m_skl_cts.at(p).now = m_skl_cts.at(p).max; }
  void Reset_AllCoolTime() override;
  void Calc_CoolTime(int val) override { Calc_CoolTime(val, -1); }
  void Calc_CoolTime(int val, int use_slot);
  void Psv_Initialize() override;
  void Skl_Initialize() override;
  void Sts_Initialize() override;

  int m_encnt_p = -1;
  int m_grp_p = -1;

 private:
  std::string NameInEncounter(const Encounter& all_ids) const;

  struct CoolTime {
    int now = 0, max = 0;
  };
  std::array<CoolTime, ConstantName::SKL_USE_LEN> m_skl_cts;
  std::array<int, ENY_ACT_ARR_LEN> m_act_skl_cts{};
};
