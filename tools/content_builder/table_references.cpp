/*
 * Checks that identifiers and effect names in loaded rows lead to something that exists. For each
 * row checkTableReferences makes a RowReferences and hands both to the overload of check for that
 * row type, which picks the fields to test. RowReferences reports a bad one through the fault
 * function and goes on, so a row can have several faults. The tables must be loaded before, since
 * their lengths bound the valid identifiers.
 */
#include <fmt/format.h>

#include "content_builder/table_rules.h"
#include "frame/effects/effect_manager.h"

namespace {
// What one row names.
class RowReferences {
 public:
  // Keeps references to all but the row number, so the object must not outlive what it was made
  // from; here it lasts for one call of check.
  RowReferences(const MasterTables& tables, const Build& build, const TableFault& fault,
                const TableBase& table, int row)
      : tables_(tables), build_(build), fault_(fault), table_(table), row_(row) {}

  void skill(int id) const { rowOf(tables_.m_skl.len(), id, "skill"); }
  void passive(int id) const { rowOf(tables_.m_psv.len(), id, "passive"); }
  void enemy(int id) const { rowOf(tables_.m_eny.len(), id, "enemy"); }
  void effect(int id) const { rowOf(tables_.m_eff.len(), id, "effect"); }
  void map(int id) const { rowOf(tables_.m_map.len(), id, "map"); }
  void effectAsset(const std::string& key) const { asset("Effects", key); }
  // The name is tested before the path is made, because asset sees only the finished path, which
  // need not be empty when the name is.
  void figure(const std::string& name) const {
    if (!name.empty()) asset("Effects_Enemy", EffectManager::GetLoadPath_Eny(name));
  }

 private:
  // 0 and -1 pass whatever the length. With 50 rows, 1 to 49 pass too, while 50 and -2 are faults.
  void rowOf(int count, int id, const char* what) const {
    if (id != -1 && id != 0 && (id < 0 || id >= count))
      fault_(table_, row_, fmt::format("there is no {} {}", what, id));
  }
  // Tables can be built on their own, without any assets.
  void asset(const char* group, const std::string& key) const {
    // A key may hold folders: "a/b" in the group Effects stands for groups/Effects/a/b.xml.
    const Build::Path folder = build_.source() / "groups" / group;
    if (!key.empty() && exists(folder) && !exists(folder / (key + ".xml")))
      fault_(table_, row_, fmt::format("there is no effect groups/{}/{}.xml", group, key));
  }

  const MasterTables& tables_;
  const Build& build_;
  const TableFault& fault_;
  const TableBase& table_;
  int row_;
};

// A field is checked only if the overload for its row names it, so a new reference in a row type
// needs a line here as well. Unused skill slots need no test of their own, as rowOf lets 0 and -1
// pass.
void check(const EquipmentRow& row, const RowReferences& names) {
  names.skill(row.skl);
  names.skill(row.skl_chase);
  for (const EquipmentRow::Skill& skill : row.skills.all) names.skill(skill.id);
  names.passive(row.psv_id);
}

void check(const EnemyRow& row, const RowReferences& names) {
  names.skill(row.def_skl);
  for (const EnemyRow::Skill& skill : row.skl.all) names.skill(skill.id);
  for (const EnemyRow::Action& action : row.act.all) names.skill(action.skl);
  for (int passive : row.psv.all) names.passive(passive);
  names.figure(row.effect);
}

void check(const EncounterRow& row, const RowReferences& names) {
  for (const EncounterRow::Group& group : row.eny.all) names.enemy(group.id);
}

void check(const MaterialRow& row, const RowReferences& names) {
  names.skill(row.skl_id);
}
void check(const CharacterSkillRow& row, const RowReferences& names) {
  names.skill(row.skl_id);
}
void check(const LearningRow& row, const RowReferences& names) {
  names.skill(row.skl_id);
}
void check(const ActionRuleRow& row, const RowReferences& names) {
  names.skill(row.skl);
}
void check(const SkillRow& row, const RowReferences& names) {
  names.effect(row.eff_id);
}
void check(const WindRow& row, const RowReferences& names) {
  names.effect(row.eff);
}
void check(const CharacterRow& row, const RowReferences& names) {
  names.figure(row.effect);
}
void check(const VarnekRow& row, const RowReferences& names) {
  names.figure(row.effect);
}
// The prefab is used as the key directly, whereas the effect of a MapEffectRow goes through
// GetLoadPath first.
void check(const EffectRow& row, const RowReferences& names) {
  names.effectAsset(row.prefab);
}
void check(const EncounterAreaRow& row, const RowReferences& names) {
  names.map(row.map);
}
void check(const MapEffectListRow& row, const RowReferences& names) {
  names.map(row.map);
}
void check(const MapEffectRow& row, const RowReferences& names) {
  if (!row.effect.empty()) names.effectAsset(EffectManager::GetLoadPath(row.effect));
}
}  // namespace

void checkTableReferences(const MasterTables& t, const Build& build, const TableFault& fault) {
  // A generic lambda keeps each table's own type, so the compiler picks the overload of check by
  // the row type; a table added below needs such an overload. The braces build the RowReferences.
  auto rowsOf = [&](const auto& table) {
    for (int row = 0; row < table.len(); ++row) check(table[row], {t, build, fault, table, row});
  };
  auto all = [&](const auto&... tables) { (rowsOf(tables), ...); };
  // m_eqp is a group of tables, so it is looped over instead of being passed to all.
  for (const auto& table : t.m_eqp) rowsOf(table);
  all(t.m_eny, t.m_encnt_tbl, t.m_matl, t.m_chr_skl, t.m_learn, t.m_act_chr, t.m_skl, t.m_wind);
  all(t.m_chr, t.m_vnk, t.m_eff, t.m_encnt_list, t.m_map_eff_list, t.m_map_eff);
}
