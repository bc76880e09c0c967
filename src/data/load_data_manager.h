/*
 * Answers questions about the master data by picking fields out of the table rows, scaling stored
 * whole numbers to fractions and splitting item identifiers into a kind and a row. The rows come
 * in through the loading methods first; after that the const accessors look them up by identifier
 * or by row, depending on the table. Equipment of different kinds shares one row type and goes
 * through Eqp, which the Eqp_, Wpn_, CPU_ and Idea_ accessors build on. Little changes after
 * loading: the copy of one prize box, the two cursors for learned skills and the winds of the
 * current map.
 */
#pragma once
#include "core/singleton_component.h"
#include "core/util_game.h"
#include "data/constant_index.h"
#include "data/load_data_so.h"
#include "data/table_enums.h"
#include "data/tables/master_tables.h"
#include "engine/assets/effect_data.h"
#include "engine/base/math.h"
#include "engine/base/routine.h"

// These classes appear below just as references, pointers or the target of a unique_ptr, so their
// names are enough here. A method that is written inline and uses one of their members would need
// the full header.
class BattleScene;
class Chr_Root;
class StoryFlags;
class LoadingManager;
class MapWinds;
class MinimapMarks;
class PostEffectLight;
class SaveDataManager;

// The master data of the game. The tables are public to read; accessors are named
// <Table>_Get<Column>(id) and answer 0, false or no text for an id outside their table.
class LoadDataManager final : public SingletonComponent<LoadDataManager>,
                              public MasterTables,
                              public ConstantIndex {
 public:
  LoadDataManager();
  ~LoadDataManager() override;
  void onCreate() override;

  // --- loading (load_data_manager.cpp)
  Routine AllLoading();  // one script of "ev_data" a step
  // Plays one script of "ev_data" to its tables and then counts one step of progress. The loading
  // screen may be null; the script is still played and the count is left out. The progress also
  // moves on when there is no EventManager.
  void FileRead(const std::string& name, LoadingManager* loading);
  // An opcode that no table carries changes nothing and takes nothing from the source.
  void Load(int opcode, TableSource& source);
  void Release();  // the map is left; the tables stay

  // --- constants, experience and growth (load_tuning.cpp)
  float Const_Get_Value(int type) const;
  // The fraction of the constant is lost here, so a constant that serves as a rate or a time has
  // to be read with Const_Get_Value.
  int Const_Get_Value_Int(int type) const { return TruncToInt(Const_Get_Value(type)); }
  // chr_id -1 stands for nobody in particular.
  int EXP_GetNextNeedVal(int lv, int chr_id) const;
  // The current level and experience go in by value and the results come out through end_lv and
  // end_exp. The method is const and gets no character object, so the caller has to store what
  // comes back.
  void EXP_AddProc(int now_lv, int& end_lv, int now_exp, int gain, int& end_exp, int chr_id) const;
  int EXP_GetRoguLikeEnyGuide(int lv) const;
  int Grow_Calc(int chr_id, int lv, int e) const;
  int Grow_GetEny(int id, int e) const;

  // --- characters and what they learn (load_character.cpp)
  const std::string& Chr_GetName(int id) const { return m_chr[id].name; }
  // Here e is the position in the row itself, counted from 0. Vnk_GetSts differs: it takes an
  // eVnk_Sts value and subtracts ATK first, so the two numberings must not be mixed.
  int Chr_GetSts(int id, int e) const { return m_chr[id].sts[e]; }
  int Chr_GetInitLv(int id) const { return m_chr[id].lv; }
  int Chr_GetInitEquipSlot(int id, int slot) const { return m_chr[id].equip[slot]; }
  bool Chr_IsHuman(int id) const { return m_chr[id].type == 0; }
  bool Chr_IsRock(int id) const { return m_chr[id].type == 1; }
  // Type 0 is human and type 1 is rock, and both may fight. A type from 2 upward is neither of
  // them and stays out of battle, so a new fighting type needs this limit raised.
  bool Chr_IsCanEntryBattle(int id) const { return m_chr[id].type < 2; }
  // The row is looked up before AIWeight tests the id. An id of -1 therefore relies on the table
  // accepting it, and the empty row is then ignored in favour of the weight 1.
  int Chr_GetAI(int id, int type) const { return AIWeight(id, m_chr[id].ai, type); }
  const std::string& Chr_GetEff(int id) const { return m_chr[id].effect; }
  Vec2 Chr_GetSacle(int id) const { return Scale(m_chr[id].scale); }
  // Characters have neither a tribe nor an element of their own. The id is ignored, so callers get
  // no text here and 0 from Chr_GetElem.
  std::string Chr_GetTribe(int) const { return {}; }
  int Chr_GetElem(int) const { return 0; }
  int Chr_GetAtkDefID(int id, bool need_replace) const;  // the skill of the normal attack

  // Skill positions below this are rows of the character-skill table, above it learning rows.
  static constexpr int CHR_SKL_LEARNING_P = 10000;
  bool ChrSkl_UpdLearn();  // true when somebody learned something

  // --- Varnek (load_varnek.cpp)
  const std::string& Vnk_GetName(int id) const { return m_vnk[id].name; }
  const std::string& Vnk_GetEff(int id) const { return m_vnk[id].effect; }
  const std::string& Vnk_GetParts(int id) const { return m_vnk[id].parts; }
  std::string Vnk_GetFlavor(int id) const { return LineBreaks(m_vnk[id].flavor); }
  Vec2 Vnk_GetScale(int id) const { return Scale(m_vnk[id].scale); }
  // The cost is the ninth entry of the same array that Vnk_GetSts reads, so inserting or
  // reordering columns before it would make this return another value.
  int Vnk_GetCost(int id) const { return m_vnk[id].sts[8]; }
  int Vnk_GetInitMainWpn(int id) const { return m_vnk[id].init_main; }
  int Vnk_GetInitSubWpn(int id) const { return m_vnk[id].init_sub; }
  int Vnk_GetInitCore(int id) const { return m_vnk[id].init_core; }
  int Vnk_GetInitCPU(int id) const { return m_vnk[id].init_cpu; }
  int Vnk_GetMagazineLimit(int id) const { return m_vnk[id].remodel_mag_limit; }
  int Vnk_GetSts(int id, int e, bool sub) const;
  int Vnk_Get_StsSub(int id, int e) const;
  int Vnk_GetInitIdea(int id, int slot) const { return SlotID(m_vnk[id].idea, slot); }
  // Indexes the slot directly, unlike Vnk_GetInitIdea, which answers -1 for a slot outside 0 to 2.
  // Keep the slot in that range here and in Vnk_GetPsvInit.
  bool Vnk_GetReleaseIdea(int id, int slot) const { return m_vnk[id].idea[slot].open; }
  int Vnk_GetPsvID(int id, int slot) const { return SlotID(m_vnk[id].psv, slot); }
  bool Vnk_GetPsvInit(int id, int slot) const { return m_vnk[id].psv[slot].open; }
  int Vnk_GetRemodelAdd(int id, int kind) const { return m_vnk[id].remodel[kind].add; }
  int Vnk_GetRemodelStress(int id, int kind) const { return m_vnk[id].remodel[kind].stress; }
  // What it costs to raise a remodel level, or what lowering it gives back.
  int Vnk_GetRemodelGold(int id, int kind, int now_level, int tgt_level) const;
  int Vnk_GetAI(int id, int type) const { return AIWeight(id, m_vnk[id].ai, type); }

  // --- item identifiers: a hundred for each kind of equipment, materials from 700 (load_item.cpp)
  static constexpr int WPN_ID_SUB = 0, ARMR_ID_SUB = 100, RING_ID_SUB = 200, WPNG_ID_SUB = 300,
                       CORE_ID_SUB = 400, CPU_ID_SUB = 500, IDEA_ID_SUB = 600, MATL_ID_SUB = 700;
  // There is no upper bound, so materials have to stay the last range. A new kind with identifiers
  // above them would be taken for a material.
  static bool Matl_IsID(int id) { return id >= MATL_ID_SUB; }
  static int Matl_GetArrP(int id) { return id - MATL_ID_SUB; }
  static int Item_GetArrP(int id);
  // Kinds 1 to 6 lose a hundred per kind, so kind 2 with identifier 215 gives row 15; kind 0 and
  // kinds outside the range keep the number as it is. The hundreds have to agree with the _ID_SUB
  // constants. Whether the identifier belongs to the kind is not tested: kind 1 with 215 gives
  // 115.
  static int Eqp_GetArrP(int kind, int id) { return kind >= 1 && kind <= 6 ? id - 100 * kind : id; }
  static int Eqp_GetArrType(int id);
  const std::string& Item_GetName(int id) const;

  // --- equipment by kind and row
  const EquipmentRow& Eqp(int type, int p) const {
    // Stands in for kinds outside 0 to 6. It is static because accessors such as Eqp_GetName pass
    // on references into the row, and those have to stay valid after the call.
    static const EquipmentRow kNone{};
    // Tests the kind and leaves the row to the table. The seven kinds here are the same count that
    // Eqp_GetArrayLength uses, so both change together when a kind is added.
    return type >= 0 && type < 7 ? m_eqp[type][p] : kNone;
  }
  // An unknown kind has length 0, so a loop over its rows ends before it starts.
  int Eqp_GetArrayLength(int kind) const { return kind >= 0 && kind < 7 ? m_eqp[kind].len() : 0; }
  int Eqp_GetID(int type, int p) const { return Eqp(type, p).id; }
  int Eqp_GetAlbum(int type, int p) const { return Eqp(type, p).album; }
  int Eqp_GetVal(int type, int p) const { return Eqp(type, p).val; }
  int Eqp_GetCategory(int type, int p) const { return Eqp(type, p).category; }
  int Eqp_GetBuy(int type, int p) const { return Eqp(type, p).buy; }
  int Eqp_GetSell(int type, int p) const { return Eqp(type, p).sell; }
  int Eqp_GetLimit(int type, int p) const { return Eqp(type, p).limit; }
  int Eqp_GetIcon(int type, int p) const { return Eqp(type, p).icon; }
  const std::string& Eqp_GetName(int type, int p) const { return Eqp(type, p).name; }
  const std::string& Eqp_GetType(int type, int p) const { return Eqp(type, p).type; }
  const std::string& Eqp_GetShortText(int type, int p) const { return Eqp(type, p).trs_text; }
  // Returned by value because LineBreaks builds a new string. Eqp_GetName and Eqp_GetShortText
  // give references to the stored text, where a "%r" would still be visible.
  std::string Eqp_GetText(int type, int p) const { return LineBreaks(Eqp(type, p).text); }
  int Eqp_GetEff(int type, int p, int slot) const { return Eqp(type, p).eff[slot].type; }
  // The accessor names are one step off the fields: Eqp_GetEff returns type, this one returns val1
  // and Eqp_GetEff_Val returns val2. Read the three with the same slot, since they describe one
  // effect.
  int Eqp_GetEff_Type(int type, int p, int slot) const { return Eqp(type, p).eff[slot].val1; }
  int Eqp_GetEff_Val(int type, int p, int slot) const { return Eqp(type, p).eff[slot].val2; }
  std::string Eqp_GetEff_Name(int type, int p, int slot) const;

  // The kind is a parameter because rows of both Wpn and Wpn_G carry a skill. Wpn_GetElem and
  // WpnG_GetElem fix the one or the other and take the row alone.
  int Wpn_GetSkl(int type, int p) const { return Eqp(type, p).skl; }
  int Wpn_GetSklChase(int type, int p) const { return Eqp(type, p).skl_chase; }
  int Wpn_GetChaseRate(int type, int p) const { return Eqp(type, p).skl_chase_rate; }
  int Wpn_GetChaseDmg(int type, int p) const { return Eqp(type, p).skl_chase_dmg; }
  int Wpn_GetChaseSklMax(int type, int p) const { return Eqp(type, p).skl_chase_max; }
  int Wpn_GetAttenuation(int type, int p) const { return Eqp(type, p).attenuation; }
  const std::string& Wpn_GetReplaceText(int type, int p) const { return Eqp(type, p).text_change; }
  // The element is not stored with the weapon. It takes two lookups, from the weapon's row to its
  // skill and from there to the skill's element, so giving a weapon another skill can change its
  // element as well.
  int Wpn_GetElem(int p) const { return Skl_GetElem(Wpn_GetSkl(EquipmentRow::Wpn, p)); }
  int WpnG_GetElem(int p) const { return Skl_GetElem(Wpn_GetSkl(EquipmentRow::Wpn_G, p)); }
  int WpnG_GetCT(int p) const { return Eqp(EquipmentRow::Wpn_G, p).ct; }
  int WpnG_GetCost(int p) const { return Eqp(EquipmentRow::Wpn_G, p).cost; }
  int WpnG_GetCellMap(int p) const { return Eqp(EquipmentRow::Wpn_G, p).cellmap_id; }
  int WpnG_GetCell(int p) const { return Eqp(EquipmentRow::Wpn_G, p).cell_id; }
  int CPU_GetInfluenceVal(int p, int type) const {
    // The type picks one influence of the CPU and is used as an index without a test of its own.
    return Eqp(EquipmentRow::CPU, p).influence[type].val;
  }
  std::string CPU_GetRankString(int p, int type) const;
  // Tests for exactly 1, so another nonzero number in the column does not restrict the idea.
  // Matl_IsRogueLike treats its column the same way.
  bool Idea_IsRockOnly(int p) const { return Eqp(EquipmentRow::Idea, p).lock_only == 1; }
  int Idea_GetCoolTime(int p) const { return Eqp(EquipmentRow::Idea, p).cool_time; }
  int Idea_GetPsv(int p) const { return Eqp(EquipmentRow::Idea, p).psv_id; }
  int Idea_GetSklID(int p, int j) const { return Eqp(EquipmentRow::Idea, p).skills[j].id; }
  int Idea_GetSklWpn(int p, int j) const { return Eqp(EquipmentRow::Idea, p).skills[j].wpn; }
  // What a skill consumes belongs to entry j of the idea, next to the skill's id and weapon. The
  // skill itself cannot tell, since Skl_GetSP answers 0 for each id, so the cost has to be asked
  // for here with the same j.
  int Idea_GetSklConsume(int p, int j) const { return Eqp(EquipmentRow::Idea, p).skills[j].sp; }
  std::string Get_Eqp_Name(int kind) const;  // of an eEqp_Idea_Wpn

  // --- materials by row
  int Matl_GetID(int p) const { return m_matl[p].id; }
  int Matl_GetAlbum(int p) const { return m_matl[p].album; }
  int Matl_GetCategory(int p) const { return m_matl[p].category; }
  int Matl_GetBuy(int p) const { return m_matl[p].buy; }
  int Matl_GetSell(int p) const { return m_matl[p].sell; }
  int Matl_GetCntLimit(int p) const { return m_matl[p].limit; }
  int Matl_GetSklID(int p) const { return m_matl[p].skl_id; }
  // Reads the same column as Matl_GetSklID. Which of the two meanings holds depends on the
  // material, so the caller has to know its sort before it uses the number.
  int Matl_GetEff_Ex(int p) const {
    return m_matl[p].skl_id;
  }  // of materials that work by being held
  int Matl_GetVal(int p) const { return m_matl[p].val; }
  int Matl_GetIcon(int p) const { return m_matl[p].icon; }
  const std::string& Matl_GetName(int p) const { return m_matl[p].name; }
  const std::string& Matl_GetShortText(int p) const { return m_matl[p].short_text; }
  const std::string& Matl_GetType(int p) const { return m_matl[p].type; }
  std::string Matl_GetText(int p) const { return LineBreaks(m_matl[p].text); }
  bool Matl_IsRogueLike(int p) const { return m_matl[p].rogue_like == 1; }

  // --- skills; eff_p is one of two effects (load_skill.cpp)
  const std::string& Skl_GetName(int id) const { return m_skl[id].name; }
  int Skl_GetType(int id) const { return m_skl[id].type; }
  int Skl_GetCalc(int id) const { return m_skl[id].calc; }
  // Belongs to the skill as a whole. The values of its two effects are separate and come from
  // Skl_Eff_GetVal, where the effect is chosen first and the value second.
  int Skl_GetVal(int id, int p) const { return m_skl[id].val[p]; }
  int Skl_GetHit(int id) const { return m_skl[id].hit; }
  int Skl_GetHitRate(int id) const { return m_skl[id].hit_rate; }
  int Skl_GetElem(int id) const { return m_skl[id].elem; }
  int Skl_GetCR(int id) const { return m_skl[id].cr; }
  int Skl_GetRange(int id) const { return m_skl[id].range; }
  int Skl_GetEffID(int id) const { return m_skl[id].eff_id; }
  int Skl_GetIcon(int id) const { return m_skl[id].icon; }
  int Skl_GetUseFlg(int id) const { return m_skl[id].use_flg; }
  int Skl_GetUseFlgVal(int id) const { return m_skl[id].use_flg_val; }
  int Skl_GetPowSts(int id) const { return m_skl[id].power_sts; }
  int Skl_GetPowStsVal(int id) const { return m_skl[id].power_sts_val; }
  int Skl_GetDeriveFlg(int id) const { return m_skl[id].derive_flg; }
  // Stored in hundredths, so 150 becomes 1.5. The divisor has to be a float: dividing by the
  // integer 100 would cut 150 down to 1.
  float Skl_GetDeriveDelayTime(int id) const { return m_skl[id].derive_wait / 100.0f; }
  bool Skl_IsEffOneDraw(int id) const { return m_skl[id].eff_one_draw; }
  bool Skl_IsDodgeDisable(int id) const { return m_skl[id].dodge_disable; }
  bool Skl_IsDeriveShowText(int id) const { return m_skl[id].derive_name_show; }
  bool Skl_IsAddEffHit(int id) const { return m_skl[id].add_eff_hit; }
  bool Skl_IsDeriveResetTgt(int id) const { return m_skl[id].derive_reset_tgt; }
  bool Skl_IsAlyAutoUse(int id) const { return m_skl[id].aly_auto_use; }
  int Skl_GetSP(int) const { return 0; }  // skills cost no SP, have no speed and no situation
  int Skl_GetTim(int) const { return 0; }
  bool Skl_IsSituationShow(int) const { return false; }
  bool Skl_IsTgtDeadOnly(int id) const;
  std::string Skl_GetText(int id) const { return LineBreaks(m_skl[id].text); }
  std::string Skl_GetSpText(int id) const;
  std::string Skl_GetViewText(int id) const;
  std::string Skl_GetEvt(int id, int eff_p) const;
  int Skl_Eff_GetType(int id, int eff_p) const { return m_skl[id].eff[eff_p].type; }
  int Skl_Eff_GetTgtProc(int id, int eff_p) const { return m_skl[id].eff[eff_p].tgt; }
  int Skl_Eff_GetFlg(int id, int eff_p) const { return m_skl[id].eff[eff_p].flg; }
  int Skl_Eff_GetFlgVal(int id, int eff_p) const { return m_skl[id].eff[eff_p].flg_val; }
  int Skl_Eff_GetTgtFlg(int id, int eff_p) const { return m_skl[id].eff[eff_p].flg_tgt; }
  int Skl_Eff_GetTgtType(int id, int eff_p) const { return m_skl[id].eff[eff_p].tgt_type; }
  int Skl_Eff_GetRate(int id, int eff_p) const { return m_skl[id].eff[eff_p].rate; }
  int Skl_Eff_GetTurn(int id, int eff_p) const { return m_skl[id].eff[eff_p].turn; }
  int Skl_Eff_GetVal(int id, int eff_p, int p) const { return m_skl[id].eff[eff_p].val[p]; }
  int Skl_Eff_GetPowerSts(int id, int eff_p) const { return m_skl[id].eff[eff_p].power_sts; }
  int Skl_Eff_GetPowerStsVal(int id, int eff_p) const { return m_skl[id].eff[eff_p].power_sts_val; }
  // The data of an effect lies in two arrays under the same eff_p: eff holds what it does, view
  // holds how it is shown. Skl_GetEffID and Skl_IsEffOneDraw are their counterparts for the skill
  // as a whole.
  int Skl_Eff_GetEffID(int id, int eff_p) const { return m_skl[id].view[eff_p].id; }
  bool Skl_Eff_IsEffOneDraw(int id, int eff_p) const { return m_skl[id].view[eff_p].once; }
  bool Skl_Eff_IsMissShot(int id, int eff_p) const { return m_skl[id].view[eff_p].miss_shot; }
  float Skl_Eff_GetDelay(int id, int eff_p) const;  // seconds
  // Whether a hit ignores the target's defence.
  bool Skl_IsPent(int id, Chr_Root& user, Chr_Root& tgt, int psv_chr_p, int psv_slot_p,
                  BattleScene& btl, bool user_aly, int user_p) const;
  // The skill that follows this one, or -1.
  int Skl_IsDerive(int id, Chr_Root& chr, int psv_chr_p, int psv_slot_p, BattleScene& btl,
                   bool user_aly, int user_p, int derive_cnt) const;
  void Skl_DeriveAfter(int id, BattleScene& btl, Chr_Root& chr) const;

  // --- passives; p is one of two conditions, eff_p one of two effects (load_passive.cpp)
  const std::string& Psv_GetName(int id) const { return m_psv[id].name; }
  int Psv_GetTim(int id) const { return m_psv[id].tim; }
  bool Psv_IsBreakUse(int id) const;
  int Psv_GetFlgMultiple(int id) const { return m_psv[id].flg_multiple; }
  int Psv_GetCnt(int id) const { return m_psv[id].cnt; }
  int Psv_GetCoolTime(int id) const { return m_psv[id].ct; }
  int Psv_GetIcon(int id) const { return m_psv[id].icon; }
  // A condition is made of tgt, tgt_type, kind and val under the same p. Psv_GetFlg is the
  // accessor that returns the kind, so a condition can be judged only with all four read from one
  // p.
  int Psv_GetFlgTgt(int id, int p) const { return m_psv[id].flg[p].tgt; }
  int Psv_GetTgtType(int id, int p) const { return m_psv[id].flg[p].tgt_type; }
  int Psv_GetFlg(int id, int p) const { return m_psv[id].flg[p].kind; }
  int Psv_GetFlgVal(int id, int p) const { return m_psv[id].flg[p].val; }
  bool Psv_IsViewOnce(int id) const { return m_psv[id].view_once; }
  bool Psv_IsStopUse(int id) const { return m_psv[id].stop_proc; }
  bool Psv_IsViewSkip(int id) const { return m_psv[id].view_skip; }
  // Unlike a skill, a passive keeps the rules and the display of an effect in one entry: eff_id,
  // eff_once and delay stand beside type, tgt and rate, so there is no second array to keep in
  // step.
  int Psv_Eff_GetType(int id, int eff_p) const { return m_psv[id].eff[eff_p].type; }
  int Psv_Eff_GetTgt(int id, int eff_p) const { return m_psv[id].eff[eff_p].tgt; }
  int Psv_Eff_GetRate(int id, int eff_p) const { return m_psv[id].eff[eff_p].rate; }
  int Psv_Eff_GetTurn(int id, int eff_p) const { return m_psv[id].eff[eff_p].turn; }
  int Psv_Eff_GetEffID(int id, int eff_p) const { return m_psv[id].eff[eff_p].eff_id; }
  int Psv_Eff_GetVal(int id, int eff_p, int p) const { return m_psv[id].eff[eff_p].val[p]; }
  int Psv_Eff_GetPwrSts(int id, int eff_p) const { return m_psv[id].eff[eff_p].pwr_sts; }
  int Psv_Eff_GetPwrStsVal(int id, int eff_p) const { return m_psv[id].eff[eff_p].pwr_sts_val; }
  bool Psv_Eff_IsDup(int id, int eff_p) const { return m_psv[id].eff[eff_p].dup; }
  bool Psv_Eff_IsRemove(int id, int eff_p) const { return m_psv[id].eff[eff_p].remove; }
  bool Psv_Eff_IsEffOnce(int id, int eff_p) const { return m_psv[id].eff[eff_p].eff_once; }
  // Hundredths again, so 25 gives 0.25.
  float Psv_Eff_GetDelay(int id, int eff_p) const { return m_psv[id].eff[eff_p].delay / 100.0f; }
  bool Psv_IsDeadUse(int id) const;
  // Whether an event of the battle, an ePsv_Tim with its value, triggers a passive of its owner.
  bool Psv_IsTim(BattleScene& btl, int tgt_e, int tgt_val, int id, int psv_slot_p,
                 const Chr_Root& owner, bool acter_aly) const;
  // The text may have a front part for the item log, set off by "$".
  std::string Psv_GetText(int id) const;
  std::string Psv_GetFrontText(int id) const;
  std::string Psv_GetEvt(int id, int eff_p) const;

  // --- enemies (load_enemy.cpp)
  const std::string& Eny_GetName(int id) const { return m_eny[id].name; }
  const std::string& Eny_GetEff(int id) const { return m_eny[id].effect; }
  // The element is 0 for each enemy, and so are Eny_GetRst_Death and Eny_GetRst_Elem. They ignore
  // their arguments, so no entry in the enemy table can show through them.
  int Eny_GetElem(int) const { return 0; }
  int Eny_GetExp(int id) const { return m_eny[id].exp; }
  int Eny_GetGold(int id) const { return m_eny[id].gold; }
  int Eny_GetDefSkl(int id) const { return m_eny[id].def_skl; }
  int Eny_GetDefMotion(int id) const { return m_eny[id].def_motion; }
  int Eny_GetMonsterID(int id) const { return m_eny[id].mnstr_id; }
  Vec2 Eny_GetScale(int id) const { return Scale(m_eny[id].scale); }
  // The cast comes before the division, which keeps the fraction and the sign: a stored -25 gives
  // -0.25. Without it the integer division would give 0.
  float Eny_GetCorPosY(int id) const { return static_cast<float>(m_eny[id].y_cor_pos) / 100; }
  bool Eny_IsBoss(int id) const { return m_eny[id].boss; }
  bool Eny_IsQuest(int id) const { return m_eny[id].quest; }
  int Eny_GetAI(int id, int type) const { return AIWeight(id, m_eny[id].ai, type); }
  int Eny_GetRst_Minus(int id, int buf) const { return m_eny[id].rst[buf]; }
  int Eny_GetRst_Death(int) const { return 0; }
  // A skill of an enemy is spread over this accessor, its flag, the flag's value and
  // Eny_GetSkl_CT. All four have to be asked with the same p, or the condition of one skill is
  // applied to another.
  int Eny_GetSklID(int id, int p) const { return m_eny[id].skl[p].id; }
  int Eny_GetSklFlg(int id, int p) const { return m_eny[id].skl[p].flg; }
  int Eny_GetSklFlgVal(int id, int p) const { return m_eny[id].skl[p].flg_val; }
  int Eny_GetSkl_CT(int id, int p) const { return m_eny[id].skl[p].ct; }
  int Eny_GetSklMotion(int id, int skl) const;
  int Eny_GetPsvID(int id, int p) const { return m_eny[id].psv[p]; }
  // Actions are a list of their own, counted by a and separate from the skills counted by p. The
  // two indexes are not interchangeable, although both lead to a skill identifier.
  int Eny_GetActSklID(int id, int a) const { return m_eny[id].act[a].skl; }
  int Eny_GetActTgt(int id, int a) const { return m_eny[id].act[a].tgt; }
  int Eny_GetActCT(int id, int a) const { return m_eny[id].act[a].ct; }
  int Eny_GetActFlgID(int id, int a) const;
  int Eny_GetLv(int id, bool rogue) const;
  int Eny_GetSts(int id, int e, bool rogue, int lv) const;
  void Eny_ReleaseMonsterAlbum(int id) const;
  // The struct gives the names a scope, while the plain enum inside still converts to the int that
  // Eny_GetDrop returns. Success is 0, so the result must be compared with it by name; used as a
  // truth value it would read the wrong way round.
  struct eEnemyDrop {
    enum Value : int { Success, NoData, RateOut, NoItemCnt, NoSpace };
  };
  // Draws what a beaten enemy leaves and hands it to the player.
  int Eny_GetDrop(int eny_id, int& item_id, int& item_cnt, bool is_psv, int bonus, bool rogue,
                  SaveDataManager& save_m, BattleScene& btl) const;

  // --- effects, battle events and backgrounds, automatic actions (load_battle.cpp)
  const std::string& Eff_GetPrefabName(int p) const { return m_eff[p == 0 ? -1 : p].prefab; }
  // Reads row 0 like any other, as the inline accessors after it do. Eff_GetPrefabName is the
  // exception: it turns 0 into -1, a row outside the table, so that effect 0 stands for no effect
  // and has no prefab.
  int Eff_GetAction(int p) const { return m_eff[p].action; }
  bool Eff_IsLoop(int p) const { return m_eff[p].loop; }
  bool Eff_IsViewPosY(int p) const { return m_eff[p].view_pos_y; }
  bool Eff_IsAspectCorrect(int p) const { return m_eff[p].aspect_correct; }
  bool Eff_IsMinimap(int p) const { return m_eff[p].minimap; }
  float Eff_GetSpeed(int p) const { return m_eff[p].speed / 100.0f; }
  // Divided by 100 twice, so a stored 10000 means full size and 2500 gives 0.25. Eff_GetSpeed
  // divides once, where 100 already means 1, so the two columns are on different scales.
  float Eff_GetScaleMap(int p) const { return m_eff[p].scale_map / 100.0f / 100.0f; }
  Vec2 Eff_GetScaleBtlVec(int p) const;
  void Eff_SetLayer(int p, int ctrl_p, int eff_type) const;
  std::string BtlEvt_GetEvt(int id) const;  // the first of that identifier
  int BtlBg_GetArrP(int id) const;
  // The id is the identifier of a background and not its row, so BtlBg_GetArrP translates it
  // first. Using it directly as an index would pick whatever row has that number.
  int BtlBG_GetImg(int id) const { return m_btl_bg[BtlBg_GetArrP(id)].img; }
  int BtlBG_GetEff(int id) const;
  Vec2 BtlBG_GetEffPos(int id) const;  // a fraction of the screen
  int ActFlg_GetTgt(int p) const { return m_act_flg[p].tgt; }
  int ActFlg_GetFlg(int p) const { return m_act_flg[p].flg; }
  int ActFlg_GetFlgVal(int p) const { return m_act_flg[p].flg_val; }
  // Turns an id and a count into the row p that the ActChr_ accessors below expect. They take no
  // character id themselves.
  int ActChr_GetArrP_FromFirst(int id, int cnt) const;
  int ActChr_GetFlgID(int p) const { return m_act_chr[p].flg_id; }
  int ActChr_GetSklID(int p) const { return m_act_chr[p].skl; }
  int ActChr_GetTgt(int p) const { return m_act_chr[p].tgt; }

  // --- encounters: areas p of the maps, formations p of their groups (load_encounter.cpp)
  int Encnt_List_GetTblID(int p) const { return m_encnt_list[p].tbl; }
  int Encnt_List_GetBtlBg(int p) const { return m_encnt_list[p].btl_bg; }
  int Encnt_List_GetDisableFlg(int p) const { return m_encnt_list[p].disable_flg; }
  // One missing side is enough: width 0 with height 5 already makes the area count everywhere. Ask
  // this before using Encnt_List_GetRect, because such an area has no usable rectangle.
  bool Encnt_List_IsAllCollision(int p) const {
    return m_encnt_list[p].w <= 0 || m_encnt_list[p].h <= 0;
  }
  Rect Encnt_List_GetRect(int p) const;
  int Encnt_List_GetCreateLength(int map) const;
  int Encnt_List_GetCtrlID(int map, int k) const;  // the k-th area of a map, or -1
  // The battle event of an area, or no text.
  std::string Encnt_List_GetEvt(int p, const StoryFlags& evt_m, bool start) const;
  int Encnt_Tbl_GetCtrlID(int p) const { return m_encnt_tbl[p].ctrl; }
  int Encnt_Tbl_GetBtlBG(int p) const { return m_encnt_tbl[p].btl_bg; }
  int Encnt_Tbl_GetPlat(int p, int group) const { return m_encnt_tbl[p].eny[group].plat; }
  int Encnt_Tbl_GetRateType(int p) const { return m_encnt_tbl[p].rate_type; }
  int Encnt_Tbl_GetResultBGM(int p) const { return m_encnt_tbl[p].result_bgm; }
  // One column holds three cases: 1 forbids escape, 2 makes it succeed, and another value leaves
  // it to the usual rules. This method and Encnt_Tbl_IsEscSuccess can thus never both be true,
  // though both can be false.
  bool Encnt_Tbl_IsEscDisable(int p) const { return m_encnt_tbl[p].esc_kind == 1; }
  bool Encnt_Tbl_IsEscSuccess(int p) const { return m_encnt_tbl[p].esc_kind == 2; }
  // Stored in tenths, not in hundredths like the scales and delays: 15 gives a rate of 1.5 and 10
  // leaves the experience as it is. The gold rate follows the same scale.
  float Encnt_Tbl_GetExpRate(int p) const { return m_encnt_tbl[p].exp_rate / 10.0f; }
  float Encnt_Tbl_GetGoldRate(int p) const { return m_encnt_tbl[p].gold_rate / 10.0f; }
  void Encnt_Tbl_BtlBgmPlay() const;
  int Encnt_Tbl_GetArrNumFromCtrlAndID(int ctrl, int id) const;
  int Encnt_Tbl_GetArrNumFromCtrl(int ctrl) const;   // drawn from all of the group
  int Encnt_Tbl_GetUseID_FromCtrID(int ctrl) const;  // drawn from those whose flags allow it
  int Encnt_Tbl_GetEnyIDs(int p) const;              // draws the enemies into the cross-scene cache

  // --- the generated dungeon (load_rogue.cpp)
  static constexpr int ROGUE_ITEM_TYPE_WPN = 0, ROGUE_ITEM_TYPE_ARMR = 1, ROGUE_ITEM_TYPE_RING = 2,
                       ROGUE_ITEM_TYPE_MAT = 3, ROGUE_ITEM_TYPE_SKL = 4, ROGUE_ITEM_TYPE_ALY = 5,
                       ROGUE_ITEM_TYPE_JOB = 6;
  static constexpr int ROGUE_ITEM_TREND_FIRST = 0, ROGUE_ITEM_TREND_NORMAL = 1,
                       ROGUE_ITEM_TREND_LAST = 2;
  int Rogue_GetLevelRange(int level) const;
  // The dungeon level is first put into a range, and the row of that range holds the level for
  // enemies and for bosses. Dungeon levels within one range therefore share both numbers.
  int Rogue_GetEnyLevel(int level) const { return m_rogue_level[Rogue_GetLevelRange(level)].eny; }
  int Rogue_GetBossLevel(int level) const { return m_rogue_level[Rogue_GetLevelRange(level)].boss; }
  int Rogue_GetEnyTbl(int area) const { return m_rogue_area[area].eny; }
  int Rogue_GetBossTbl(int area) const { return m_rogue_area[area].boss; }
  int Rogue_GetMapID(int area) const { return m_rogue_area[area].map; }
  int Rogue_GetAreaID(int area, int level) const;  // the one after `area`
  // Gives the row p for the room counts and sizes below. Those accessors do not take a dungeon
  // level, so it has to pass through here first.
  int Rogue_GetMapRangeID(int level) const;
  int Rogue_GetMinRoom(int p) const { return m_rogue_map_range[p].floor_min; }
  int Rogue_GetMaxRoom(int p) const { return m_rogue_map_range[p].floor_max; }
  int Rogue_GetWidth(int p) const { return m_rogue_map_range[p].w; }
  int Rogue_GetHeight(int p) const { return m_rogue_map_range[p].h; }
  // Taken from row 0 whatever the area or level, so one limit holds for the whole dungeon.
  int Rogue_GetEncntLimit() const { return m_rogue_exit[0].encnt_limit; }
  int Rogue_GetObjCreateLength(int kind, bool sure, int factor) const;
  // A result of 32 is ROGUE_ITEM_TYPE_MAT, which is 3, with grade 2. The type is the number
  // divided by 10 and the grade is the remainder, so a grade has to stay below 10.
  int Rogue_GetItemType() const;  // type * 10 + grade
  // Lists the candidates of a type with their weights, then draws one after the other.
  void Rogue_AllocItemID(std::vector<int>& ids, std::vector<int>& rates, int& total, int level,
                         int type, bool rare, const std::vector<int>& level_list) const;
  // Expects the ids, rates and total that Rogue_AllocItemID has filled. They go in by reference
  // and belong together: the total has to match the weights in rates, and each weight has to stand
  // at the position of its id.
  int Rogue_GetItemID(std::vector<int>& ids, std::vector<int>& rates, int& total, int type,
                      int level, int tries) const;

  // --- shops, prize boxes, the monster book (load_shop.cpp)
  void Shop_GetItemIDs(int shop, int kind, std::vector<int>& list) const;  // adds to the list
  std::vector<int> Shop_GetItemIDs_SP_Only() const;
  // Has to be called before the gacha_ accessors, which read the copy and not the whole prize
  // table. They take no box as an argument and answer for the one copied last.
  void Init_CopyListTable(int type);  // the prizes of one box, for the accessors below
  static constexpr int COPY_LOAD_GACHA_SIZE = 15;
  // Goes with the copied rows and tells how far they are filled. A loop over the prizes should end
  // here and not at COPY_LOAD_GACHA_SIZE, which is the room there is.
  int m_copy_gacha_len = 0;
  int gacha_table_id(int row) const { return m_copy_gacha[row].table_id; }
  int gacha_max(int row) const { return m_copy_gacha[row].max; }
  // Here p is a row of the whole prize table. The gacha_ accessors count rows of the copied box,
  // so a row number from there must not be passed in unchanged.
  bool GachaTbl_CanReAppearance(int p) const { return m_gacha_tbl[p].re_appearance; }
  int Mnstr_GetAlbum(int p) const { return m_mnstr[p].album; }
  int Mnstr_GetEffY(int p) const { return m_mnstr[p].eff_y; }
  int Mnstr_GetDropID_Item(int p, int slot) const { return m_mnstr[p].drop[slot]; }
  const std::string& Mnstr_GetName(int p) const { return m_mnstr[p].name; }
  const std::string& Mnstr_GetPlace(int p) const { return m_mnstr[p].place; }
  const std::string& Mnstr_GetEff(int p) const { return m_mnstr[p].effect; }
  std::string Mnstr_GetFlavor(int p) const { return LineBreaks(m_mnstr[p].flavor); }

  // --- maps: p is a row of the table, id the map's identifier (load_map.cpp)
  int Map_GetType(int p) const { return m_map[p].type; }
  // In the map table entry 0 of rider is the sky and entry 1 the sea, for the position as well as
  // the direction.
  GridCell Map_GetRiderPos_Sky(int p) const { return m_map[p].rider[0].cell(); }
  GridCell Map_GetRiderPos_Sea(int p) const { return m_map[p].rider[1].cell(); }
  int Map_GetRiderDir_Sky(int p) const { return m_map[p].rider[0].dir; }
  int Map_GetRiderDir_Sea(int p) const { return m_map[p].rider[1].dir; }
  // Gives the identifier of the map, while Map_GetIndexFromRes gives its row. Both are plain ints,
  // so the compiler does not notice when one is passed where the other is wanted.
  int Map_GetIDFromRes(const std::string& res) const;
  int Map_GetIndexFromRes(const std::string& res) const;
  std::string Map_GetResNameFromID(int id) const;
  bool Map_IsTagSkip(int p1, int p2) const {
    // Two maps match when they carry the same same_id, so rows 4 and 9 that both hold 3 give true,
    // and a row always matches itself. The tests for -1 come first, or two unknown maps would be
    // compared through empty rows and count as the same.
    return p1 != -1 && p2 != -1 && m_map[p1].same_id == m_map[p2].same_id;
  }
  std::string Map_GetName(int p) const;
  int Map_GetBGM(int p, bool use_rider) const;
  void Map_PlayBGM(int p) const;
  void Map_PlayBGM(int p, int rider) const;
  const std::string& MapText_GetName(int p) const { return m_map_text[p].name; }
  // Both want the map as the minimap's rows name it. The first shows all icons that apply, the
  // second brings those up to date that depend on a flag.
  void MapIcon_Create(MinimapMarks& minimap, int map_id, bool upd_only) const;
  void MapIcon_Update(MinimapMarks& minimap, int map_id, bool upd_only) const;
  const std::string& AM_Tile_GetName(int p) const { return m_am_tile[p].name; }
  int AM_Tile_GetTileLength(int p) const { return m_am_tile[p].tile; }
  int AM_Tile_GetFixObjectLength(int p) const { return m_am_tile[p].fix_object; }
  int AM_Tile_GetAnimObjectLength(int p) const { return m_am_tile[p].anim_object; }
  int AM_Tile_GetAnimSpd(int p) const { return m_am_tile[p].anim_spd; }
  // No object of a generated floor is in the way.
  static bool Get_Tileset_Permission_Collision_Object(int) { return false; }
  static int Get_Tileset_Collision_Fix_Object(int) { return 0; }
  static int Get_Tileset_Collision_Anim_Object(int) { return 0; }
  const std::string& Warp_GetText(int p) const { return m_warp[p].text; }
  int Warp_GetAlbum(int p) const { return m_warp[p].album; }
  // The sign of the stored flag is dropped, so -12 and 12 both give flag 12. Code that cares about
  // the sign has to read the row itself.
  int Warp_GetFlg(int p) const { return std::abs(m_warp[p].flg); }
  int Warp_GetMap(int p) const { return m_warp[p].map; }
  int Warp_GetLocale(int p) const { return m_warp[p].locale; }
  int Warp_GetIcon(int p) const { return m_warp[p].icon; }
  // The order is the reverse of the map table: here entry 0 of rider is the sea and entry 1 the
  // sky. Copying an index from Map_GetRiderPos_Sea would swap the two places.
  GridCell Warp_GetPos_Sea(int p) const { return m_warp[p].rider[0].cell(); }
  GridCell Warp_GetPos_Sky(int p) const { return m_warp[p].rider[1].cell(); }
  int Warp_GetDir_Sea(int p) const { return m_warp[p].rider[0].dir; }
  int Warp_GetDir_Sky(int p) const { return m_warp[p].rider[1].dir; }
  void Warp_SetAllFlg(bool enable) const;  // on locks all destinations
  static bool Esc_IsCanUse();

  // --- what dresses a map (load_map_effects.cpp)
  const std::string& MapEff_GetEff(int p) const { return m_map_eff[p].effect; }
  int MapEff_GetAct(int p) const { return m_map_eff[p].act; }
  // Tells whether the effect follows something at all; what it follows comes from
  // MapEff_GetTraking.
  bool MapEff_IsTraking(int p) const { return m_map_eff[p].traking != eMapEff_Traking::None; }
  int MapEff_GetTraking(int p) const;  // as the effect registry counts it
  int MapEff_GetLayer(int p) const;
  int MapEff_GetOrder(int p) const { return m_map_eff[p].order; }
  int MapEff_GetPlace(int p) const { return m_map_eff[p].place; }
  // Positions are stored in hundredths, so x 250 and y -50 give 2.5 and -0.5.
  Vec2 MapEff_GePos(int p) const { return {m_map_eff[p].x / 100.0f, m_map_eff[p].y / 100.0f}; }
  Vec2 MapEff_GetScale(int p) const;
  bool MapEff_IsLoop(int p) const { return m_map_eff[p].loop; }
  bool MapEff_IsReStart(int p) const { return m_map_eff[p].restart; }
  bool MapEff_IsLayerEntry(int p) const { return m_map_eff[p].layer_entry; }
  bool MapEff_IsMinimap(int p) const { return m_map_eff[p].minimap; }
  int MapEffList_GetLength(int id) const;
  // A -1 says that this one entry does not apply now, not that the list has ended. A loop up to
  // MapEffList_GetLength should skip it and go on with the next count, and must not pass it on as
  // p.
  int MapEffList_GetArrP(int id, int cnt) const;  // -1 when its flag is against it
  Rect MapEffList_GetRect(int p) const;
  int MapEffList_GetEffID(int p) const { return m_map_eff_list[p].eff; }
  int MapEffList_GetPriority(int p) const { return m_map_eff_list[p].priority; }
  // Stored in hundredths, so 50 gives 0.5.
  float MapEffList_GetFadTime(int p) const { return m_map_eff_list[p].fad / 100.0f; }
  bool MapEffList_IsRect(int p) const { return m_map_eff_list[p].rect; }
  bool MapEffList_IsMulti(int p) const { return m_map_eff_list[p].multi; }
  int ImgEff_GetCreateLength(int map_id) const;
  int ImgEff_GetCreateID(int map_id, int create_cnt) const;
  int ImgEff_GetShaderType(int p) const { return m_img_eff[p].shader; }
  std::string ImgEff_GetImgName(int p) const;
  int ImgEff_GetSortingLayerID(int p) const;
  int ImgEff_GetSortingOrder(int p) const { return m_img_eff[p].order; }
  bool ImgEff_GetFullScreen(int p) const { return m_img_eff[p].full_screen; }
  Rect ImgEff_GetRect(int p) const;
  bool Light_CheckEnable(int map_id) const;
  void Light_Add(int map_id, PostEffectLight& post) const;
  float Light_GetRange(int id) const;

  static Rect AreaRect(int x, int y, int w, int h);  // cells of the map in the world

  // --- winds
  MapWinds& Winds() const { return *m_map_winds; }
  // Fetched in onCreate and empty until then, so code that runs earlier cannot rely on it.
  Ref<LoadDataSO> m_so;

  // --- bounties, story, chests, people, tips (load_story.cpp)
  const std::string& Qst_GetName(int id, bool) const { return m_qst[id].name; }
  const std::string& Qst_GetMap(int id) const { return m_qst[id].map; }
  const std::string& Qst_GetSize(int id) const { return m_qst[id].size; }
  const std::string& Qst_GetEff(int id) const { return m_qst[id].effect; }
  const std::string& Qst_GetHint(int id) const { return m_qst[id].hint; }
  std::string Qst_GetText(int id) const;
  int Qst_GetGold(int id) const { return m_qst[id].gold; }
  int Qst_GetItem(int id) const { return m_qst[id].item; }
  int Qst_GetReleaseFlg(int id) const { return m_qst[id].release_flg; }
  int Qst_GetClearFlg(int id) const { return m_qst[id].clear_flg; }
  int Qst_GetRewardFlg(int id) const { return m_qst[id].reward_flg; }
  // The row calls this flag lost_flg. It is separate from the release, clear and reward flags, so
  // the state of a bounty has to be put together from several of them.
  int Qst_GetDisableFlg(int id) const { return m_qst[id].lost_flg; }
  int Qst_GetWarnig(int id) const { return m_qst[id].warn; }
  Vec2 Qst_GetPos(int id) const;
  Vec2 Qst_GetScale(int id) const { return Scale(m_qst[id].scale); }
  void Qst_StoreIndex(std::vector<int>& list) const;  // released ones, the last first
  std::string Story_GetName(int p, bool need_num) const;
  std::string Story_GetText(int p) const { return LineBreaks(m_story[p].text); }
  int Story_GetFlg(int p) const { return m_story[p].flg; }
  void Story_StoreIndex(std::vector<int>& list) const;
  // The parameter is the row of the chest, as in the other Trsr_ accessors. What comes back is the
  // identifier stored in that row, which need not be the same number.
  int Trsr_GetID(int id) const { return m_trsr[id].id; }
  int Trsr_GetMapID(int id) const { return m_trsr[id].map; }
  int Trsr_GetX(int id) const { return m_trsr[id].x; }
  int Trsr_GetY(int id) const { return m_trsr[id].y; }
  int Trsr_GetSizeW(int id) const { return m_trsr[id].w; }
  int Trsr_GetSizeH(int id) const { return m_trsr[id].h; }
  int Trsr_GetItemType(int id) const { return m_trsr[id].item_type; }
  int Trsr_GetItemID(int id) const { return m_trsr[id].item_id; }
  int Trsr_GetItemCnt(int id) const { return m_trsr[id].item_cnt; }
  int Trsr_GetIcon(int id) const { return m_trsr[id].icon; }
  int Trsr_GetAnim(int id, bool is_free) const {
    return is_free ? m_trsr[id].anim_free : m_trsr[id].anim_close;
  }
  // Picture and visibility are stored separately for the two states. Pass the same is_free here
  // and to Trsr_GetAnim, or the picture of one state is combined with the visibility of the other.
  bool Trsr_IsInvisible(int id, bool is_free) const {
    return is_free ? m_trsr[id].invisible_free : m_trsr[id].invisible_close;
  }
  int NPC_GetType(int p) const { return m_npc[p].type; }
  const std::string& NPC_GetRes(int p) const { return m_npc[p].res; }
  // Width and height are scaled on their own here, so 100 and 200 give 1 and 2. The characters,
  // Varnek, enemies and bounties have one number for both and go through Scale.
  Vec2 NPC_GetScale(int p) const { return {m_npc[p].scale_x / 100.0f, m_npc[p].scale_y / 100.0f}; }
  float NPC_GetPlaySpd(int p) const { return m_npc[p].play_spd / 100.0f; }
  std::string TIPS_GetText() const;  // one of those that apply, drawn by weight

  // --- offered, not used by the game
  bool Chr_IsCanEqp(int, int) const { return false; }  // no table restricts it
  // Lists what a character has learned: one position a call, then -1. One walk at a time.
  int ChrSkl_GetLearnedP(int chr_id, int lv, bool is_first);
  // Takes a position as ChrSkl_GetLearnedP lists it, which may lie on either side of
  // CHR_SKL_LEARNING_P and so belong to either table.
  int ChrSkl_GetSklID(int p) const;
  int ChrSkl_GetSortID(int p) const;
  int Learn_GetLearnedP(int chr_id);
  // Here p is a plain row of the learning table, without the CHR_SKL_LEARNING_P that a position
  // for ChrSkl_GetSklID may include.
  int Learn_GetSklID(int p) const { return m_learn[p].skl_id; }
  int Learn_GetSort(int p) const { return m_learn[p].sort; }
  static bool Wpn_IsID(int id) { return id < ARMR_ID_SUB; }  // negative ones included
  // Each range includes its start and excludes the next one: 199 is still armour and 200 is a
  // ring. With Wpn_IsID open below and Matl_IsID open above, an identifier fits exactly one of
  // these tests.
  static bool Armr_IsID(int id) { return id >= ARMR_ID_SUB && id < RING_ID_SUB; }
  static bool Ring_IsID(int id) { return id >= RING_ID_SUB && id < WPNG_ID_SUB; }
  static bool WpnG_IsID(int id) { return id >= WPNG_ID_SUB && id < CORE_ID_SUB; }
  static bool Core_IsID(int id) { return id >= CORE_ID_SUB && id < CPU_ID_SUB; }
  static bool CPU_IsID(int id) { return id >= CPU_ID_SUB && id < IDEA_ID_SUB; }
  static bool Idea_IsID(int id) { return id >= IDEA_ID_SUB && id < MATL_ID_SUB; }
  static int Wpn_GetArrP(int id) { return id - WPN_ID_SUB; }
  static int Armr_GetArrP(int id) { return id - ARMR_ID_SUB; }
  // Subtracts without testing, like its neighbours: 215 gives row 15, but an armour identifier
  // such as 150 gives -50. Use the matching _IsID test first when the kind is not known.
  static int Ring_GetArrP(int id) { return id - RING_ID_SUB; }
  static int WpnG_GetArrP(int id) { return id - WPNG_ID_SUB; }
  static int Core_GetArrP(int id) { return id - CORE_ID_SUB; }
  static int CPU_GetArrP(int id) { return id - CPU_ID_SUB; }
  static int Idea_GetArrP(int id) { return id - IDEA_ID_SUB; }
  int Eqp_GetSort(int type, int p, int sort_p) const { return Eqp(type, p).sort[sort_p]; }
  static std::string Eqp_GetSortName(int sort);
  static std::string Eqp_GetCategory_Name(int) { return {}; }
  int Matl_GetSort(int p) const { return m_matl[p].sort; }
  int Psv_GetAlbum(int id) const { return m_psv[id].album; }
  int Psv_GetSort(int id, int sort_p) const { return m_psv[id].sort[sort_p]; }
  static std::string Psv_GetSortName(int val);
  bool Psv_IsSort(int id, int val) const;
  bool Psv_IsSort(int id, int sort_p, int val) const;
  int Eny_GetRst_Elem(int, int) const { return 0; }
  int gacha_item_id(int row) const { return m_copy_gacha[row].item_id; }
  int gacha_get_cnt(int row) const { return m_copy_gacha[row].get_cnt; }
  int gacha_rank(int row) const { return m_copy_gacha[row].rank; }
  // Together with gacha_getid this splits the prize's identifier into the type and the row that
  // the Eqp_ accessors take.
  int gacha_itemtype(int row) const { return Eqp_GetArrType(gacha_item_id(row)); }
  int gacha_getid(int row) const { return Item_GetArrP(gacha_item_id(row)); }
  // The number of items the prize can give in total: 3 at a time with a maximum of 5 times makes
  // 15.
  int gacha_allmax(int row) const { return gacha_get_cnt(row) * gacha_max(row); }
  int Warp_GetUsableCnt() const;
  // Tells whether the map has entries, not whether one of them applies. MapEffList_GetArrP may
  // still answer -1 for them because of their flags.
  bool MapEffList_IsEnable(int id) const { return MapEffList_GetLength(id) > 0; }
  static int Qst_SearchSklID(int) { return -1; }  // no bounty is about a skill

 private:
  // Takes the text by value and changes that copy, so the table keeps its "%r". A stored
  // "one%rtwo" comes back as two lines.
  static std::string LineBreaks(std::string text);  // "%r" in stored texts
  // One stored number serves both directions: 150 gives 1.5 by 1.5, and 0 gives a scale of 0, not
  // the normal size.
  static Vec2 Scale(int hundredths) {
    float scale = static_cast<float>(hundredths) / 100;
    return {scale, scale};
  }
  // Whoever has no weights of his own weighs everything alike.
  static int AIWeight(int id, const Slots<int16_t, 4>& weights, int type) {
    // The tests come before the index, since weights has just the entries 0 to 3. The fallback is
    // 1 and not 0, because a weight of 0 would rule the choice out where it should count like the
    // others.
    return id < 0 || type < 0 || type > 3 ? 1 : weights[type];
  }
  static int SlotID(const Slots<VarnekRow::Slot, 3>& slots, int slot) {
    // A slot outside the three gives -1, which is no row. A 0 would name the first row of the
    // table and be taken for a real entry.
    return slot < 0 || slot > 2 ? -1 : slots[slot].id;
  }

  void MapIcon_Show(MinimapMarks& minimap, int p, bool upd_only) const;

  // Owned by the manager for its whole life. Release empties the winds through it but keeps the
  // object, so a reference from Winds() stays valid when the map is left.
  std::unique_ptr<MapWinds> m_map_winds;
  // The cursors of the two walks over learned skills. There is one of each for the whole manager
  // and not one per character, so starting a second walk before the first has ended disturbs both.
  int m_chr_skl_check_p = 0, m_learn_check_p = 0;
  // There is room for one box at a time and for no more than COPY_LOAD_GACHA_SIZE prizes. Finish
  // with one box before copying the next, because both use these rows.
  Slots<GachaRow, COPY_LOAD_GACHA_SIZE> m_copy_gacha{};
};
