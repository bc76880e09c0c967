/*
 * Runs the battle commands of a script, from starting an encounter to changing single fighters.
 * Btl_EvtProc handles those that work from the map itself and offers the others to three groups in
 * turn: Btl_Fighters, Btl_Course and, if a view is live, Btl_Staging. Each group tells by its
 * result whether the command was its own. Victory flags are kept in m_btn_win_ef until
 * Btl_UseWinEf hands them to the story flags.
 */
#include "events/commands/fight_commands.h"

#include <cmath>

#include "battle_view/battle_view.h"
#include "characters/character_manager.h"
#include "data/load_data_manager.h"
#include "field/map_scene.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"
#include "script/script_command.h"

namespace {

// How scripts name fighters. The target -1 stands for the whole side.
struct eBtl_Chr {
  enum Value : int { Aly_ID, Aly_Order, Eny_Order, Eny_ID };
};

// What a script changes about a fighter, or asks.
struct eBtl_Act {
  enum Value : int {
    HP,
    SP,
    AT,
    DF,
    Spd,
    Split,
    Dodge,
    CR,
    CR_AT,
    Stamina,
    HP_Rate,
    HP_Max,
    Elem_Change,
    Cure,
    Buf,
    Act_Set = 50,
    Revival,
    Summon,
    Effect,
    Act_Multi,
    Alpha,
    Effect_EncEvt,
    Effect_EncEvt_Center,
    ActTgt_Main = 100,
    ActTgt_Sub_1,
    ActTgt_Sub_2,
    Jump_Alive = 1000,
    Jump_HP_Over
  };
};

// Everything but the two allied kinds is looked for among the enemies.
bool IsAlySide(int kind) {
  return kind == eBtl_Chr::Aly_ID || kind == eBtl_Chr::Aly_Order;
}

// Returns the matching fighters by position: all of the side for -1, at most one for another
// number, none if nobody fits. Callers loop over the result and so need no test for an empty one.
std::vector<Chr_Root*> Find(BattleScene& btl, int kind, int tgt) {
  std::vector<Chr_Root*> found;
  const bool aly = IsAlySide(kind);
  // Tells apart enemies with the same ID. The number 52 means the second enemy with ID 5: the
  // first one raises the count to 1 and is passed over, the next makes it 2 and fits. The count
  // must rise only on a matching ID, so the ID is tested first.
  int same = 0;
  for (int p = 0; p < btl.GetChrCnt(aly); ++p) {
    Chr_Root& chr = btl.GetChr(aly, p);
    bool fits = tgt == -1;
    if (!fits && kind == eBtl_Chr::Aly_ID) fits = chr.GetID() == tgt;
    if (!fits && kind == eBtl_Chr::Aly_Order) fits = p == tgt;
    if (!fits && kind == eBtl_Chr::Eny_Order) fits = btl.GetEny(p).GetEncP() == tgt;
    if (!fits && kind == eBtl_Chr::Eny_ID)  // ten times the enemy, and which of them
      fits = chr.GetID() == tgt / 10 && ++same == tgt % 10;
    if (!fits) continue;
    found.push_back(&chr);
    if (tgt != -1) break;
  }
  return found;
}

// Reads the HP back from the fighter, so it has to be called after the change. It does nothing
// when no view is live.
void Btl_UpdHPUI(const Chr_Root& chr) {
  const BattleView* view = BattleView::Live();
  if (!view) return;
  const int hp = chr.Sts_HP_Get();
  if (chr.IsAly()) {
    PlayerUIController& ui = view->Windows().Aly_GetUI(chr.GetChrP());
    ui.HP_SetMaxVal();
    ui.HP_SetCurVal(hp, hp, hp);
  } else {
    EnemyUIController& ui = view->Windows().Eny_GetUI(chr.GetChrP());
    ui.HP_SetMaxImg();
    ui.HP_SetCurImg(hp, hp, hp);
  }
}

// The one way by which commands here set HP, so that the limits and the window are always seen to.
// At a maximum of 300, -20 becomes 0 and 450 becomes 300.
void SetHP(Chr_Root& chr, int hp) {
  hp = std::clamp(hp, 0, chr.Sts_HP_GetMax());
  if (hp == chr.Sts_HP_Get()) return;
  chr.Sts_HP_Set(hp);
  Btl_UpdHPUI(chr);
}

void SetHPMax(Chr_Root& chr, int max) {
  // A maximum of at least 1 keeps the range that SetHP clamps to from shrinking to nothing.
  max = std::max(max, 1);
  if (max == chr.Sts_HP_GetMax()) return;
  chr.Sts_HP_AddMax(max - chr.Sts_HP_GetMax());
  // Puts the present HP through the limits once more, in case it is above the lowered maximum.
  SetHP(chr, chr.Sts_HP_Get());
  // Needed besides SetHP, which doesn't draw when the HP itself stays the same.
  Btl_UpdHPUI(chr);
}

// Whom the fixed action goes to.
void SetActTgt(BattleScene& btl, Chr_Root& chr, int slot, int kind, int tgt) {
  // The side follows from the kind of the target, not from the fighter who acts. An ally's ID has
  // to be looked up to get a position; for the two orders the number is the position itself, and
  // for a single Eny_ID nothing is set.
  const bool aly = IsAlySide(kind);
  if (tgt == -1) {
    for (int p = 0; p < btl.GetChrCnt(aly); ++p) chr.SetActFixTgt(slot, aly, p);
  } else if (kind == eBtl_Chr::Aly_ID) {
    for (Chr_Root* found : Find(btl, kind, tgt)) chr.SetActFixTgt(slot, true, found->GetChrP());
  } else if (kind != eBtl_Chr::Eny_ID && tgt >= 0 && tgt < btl.GetChrCnt(aly)) {
    chr.SetActFixTgt(slot, aly, tgt);
  }
}

// Changes one of a fighter's numbers; with `add` by the value, otherwise to it. False when the act
// is something else.
bool SetSts(Chr_Root& chr, int act, bool add, int value) {
  using Act = eBtl_Act;
  // Adds as a double and limits the result before it becomes an int again, so that large script
  // values can't overflow. With 9,999,000 present, adding 5,000 gives 9,999,999.
  auto set = [&](int now, double to) {
    constexpr double kMost = 9'999'999;
    return TruncToInt(std::clamp(to + (add ? now : 0), -kMost, kMost));
  };
  switch (act) {
    case Act::HP:
      SetHP(chr, set(chr.Sts_HP_Get(), value));
      return true;
    case Act::HP_Rate:
      // The value is a percentage of the maximum, not of the present HP. With a maximum of 600 and
      // 450 left, adding -50 takes 300 away and leaves 150.
      SetHP(chr, set(chr.Sts_HP_Get(),
                     TruncToInt(static_cast<double>(value) * chr.Sts_HP_GetMax() / 100)));
      return true;
    case Act::HP_Max:
      SetHPMax(chr, set(chr.Sts_HP_GetMax(), value));
      return true;
    case Act::SP:
      // Sts_SP_Add takes a change, so the present SP is taken off the goal: to get from 70 to 30
      // it is given -40.
      chr.Sts_SP_Add(set(chr.Sts_SP_Get(), value) - chr.Sts_SP_Get());
      return true;
    case Act::AT:
    case Act::DF:
    case Act::Spd:
    case Act::Split:
    case Act::Dodge:
    case Act::CR:
    case Act::CR_AT:
    case Act::Stamina: {
      // Entries stand in the order of the acts from AT on. CR is 7 and AT is 2, so CR picks entry
      // 5, m_cr_def. A new act in between needs an entry at the same place.
      static constexpr int Chr_Root::*kStats[] = {&Chr_Root::m_at_def,    &Chr_Root::m_df_def,
                                                  &Chr_Root::m_spd_def,   &Chr_Root::m_split_def,
                                                  &Chr_Root::m_dodge_def, &Chr_Root::m_cr_def,
                                                  &Chr_Root::m_cr_at_def, &Chr_Root::m_stamina_def};
      int& stat = chr.*kStats[act - Act::AT];
      stat = set(stat, value);
      return true;
    }
    default:
      return false;
  }
}

// What the parameter means depends on the act.
void Btl_SetData(BattleScene& btl, Chr_Root& chr, int act, int p, int value) {
  using Act = eBtl_Act;
  // For plain numbers `p` only says whether to add. The meanings below apply once SetSts has
  // turned the act down.
  if (SetSts(chr, act, p != 0, value)) return;
  const bool aly = chr.IsAly();
  const int chr_p = chr.GetChrP();
  // Used by the effects alone; a parameter of 25 delays by 0.25.
  const float delay = static_cast<float>(p) / 100;
  switch (act) {
    case Act::Elem_Change:
      // Here `p` is the new element. If it is the present one, no change is recorded for the view
      // to show.
      if (chr.Sts_Elem_Get() == p) return;
      chr.Sts_Elem_Set(p);
      return btl.m_records.ViewCtrl_Add_Elem(aly, chr_p);
    case Act::Cure:
      return chr.Buf_ReleaseMinus(100, true, true, false);
    case Act::Buf:
      chr.Buf_Add(btl, p, value, {.val = 100});
      return;
    case Act::Act_Set:
      return chr.SetActFix(p, value);
    case Act::Revival:
      chr.Calc_Revival(btl, value, -1);
      return;
    case Act::Summon:
      // Allies are passed over, also when the command names their whole side.
      if (!aly) chr.Calc_Summon(btl, value, false);
      return;
    case Act::Effect:
      btl.m_records.ViewCtrl_Eff_Register(aly, chr_p, value, {.add_delay = delay});
      return;
    case Act::Act_Multi:
      return chr.SetActionReCnt(value);
    case Act::Alpha:
      // The value is in percent, so 40 makes an alpha of 0.4.
      if (BattleView* view = BattleView::Live())
        view->SetChrAlpha(aly, chr_p, static_cast<float>(value) / 100);
      return;
    case Act::Effect_EncEvt:
    case Act::Effect_EncEvt_Center:
      if (BattleView* view = BattleView::Live())
        view->ViewCtrl_Eff_LoadPlay(aly, chr_p, value, delay, act == Act::Effect_EncEvt_Center);
      return;
    case Act::ActTgt_Main:
    case Act::ActTgt_Sub_1:
    case Act::ActTgt_Sub_2:
      // The parameter names the kind of the target and the value its number. ActTgt_Sub_1 is 101,
      // which makes slot 1.
      return SetActTgt(btl, chr, act - Act::ActTgt_Main, p, value);
  }
}

// Jump_Alive leaves the value unused. For Jump_HP_Over the limit itself counts as reached: 30
// percent left passes a value of 30. Other acts never hold.
bool Holds(const Chr_Root& chr, int act, int value) {
  if (act == eBtl_Act::Jump_Alive) return chr.IsAlive();
  return act == eBtl_Act::Jump_HP_Over && TruncToInt(chr.Sts_HP_GetRate() * 100) >= value;
}

// Stores the encounter and, if asked to, starts the battle on the live map. battle_prepare leaves
// `start` false, so the encounter waits in the cache. A row of -1 never starts a battle.
void Btl_Encount(int row, bool rogue_boss, bool start) {
  UserCacheManager* cache = UserCacheManager::Instance();
  if (!cache) return;
  cache->SetEncntTbl(-1, row, false, false, rogue_boss, -1);
  MapScene* map = MapScene::Live();
  if (start && row != -1 && map) map->Btl_StartProc(false, false);
}

// Each of the following runs one group of commands; false when the command is not of that group.

bool Btl_Fighters(ScriptCommand& cmd, BattleScene& btl) {
  switch (cmd.opcode) {
    case "battle_act"_cmd: {
      const auto [kind, tgt, act, p] = cmd.Numbers<4>();
      // Read before the search, so that the script's position is right even if no fighter fits.
      const int value = cmd.Long();
      for (Chr_Root* chr : Find(btl, kind, tgt)) Btl_SetData(btl, *chr, act, p, value);
      return true;
    }
    case "jump_if_fighter"_cmd: {
      const auto [kind, tgt, act] = cmd.Numbers<3>();
      const int value = cmd.Long(), block = cmd.Block();
      // One fitting fighter is enough, and an empty search counts as false. The block number has
      // been read by then, whether the jump is taken or not.
      cmd.JumpIf(std::ranges::any_of(Find(btl, kind, tgt),
                                     [&](const Chr_Root* chr) { return Holds(*chr, act, value); }),
                 block);
      return true;
    }
    case "battle_effect"_cmd: {
      const auto [kind, tgt, effect] = cmd.Numbers<3>();
      // The first effect leads the chain of those that play together.
      int chain = -1;
      bool first = true;
      for (const Chr_Root* chr : Find(btl, kind, tgt)) {
        // If the first call returns slot 4, the later ones pass 4 as their chain; only the first
        // passes -1.
        const int slot = btl.EvtKeep_Register(cEvtKeep::EVT_KEEP_EFF, effect, chr->IsAly(),
                                              chr->GetChrP(), chain);
        if (std::exchange(first, false)) chain = slot;
      }
      return true;
    }
    default:
      return false;
  }
}

// What happens to the battle as a whole.
bool Btl_Course(ScriptCommand& cmd, BattleScene& btl) {
  switch (cmd.opcode) {
    case "battle_win"_cmd:
      btl.TurnChange_Win(true);
      return true;
    case "battle_lose"_cmd:
      btl.TurnChange_Lose(true);
      return true;
    case "battle_effect_centre"_cmd:
      btl.EvtKeep_Register(cEvtKeep::EVT_KEEP_EFF, cmd.Number(), true, -1, -1);
      return true;
    case "battle_queue_wait"_cmd:
      btl.EvtKeep_Register(cEvtKeep::EVT_KEEP_WAIT, cmd.Number(), true, 0, -1);
      return true;
    case "battle_effect_now"_cmd: {
      // Kept in a variable because it must be read before the delay, and a call doesn't fix the
      // order of its arguments.
      const int effect = cmd.Number();
      btl.m_records.ViewCtrl_Eff_Register(true, 0, effect,
                                          {.add_delay = cmd.Hundredths(), .center_show = true});
      return true;
    }
    case "enemy_change_summons"_cmd:
      btl.EnyChange_SetAft(BattleNames::eEnyChange_Aft::Summon, cmd.Number());
      return true;
    case "enemy_change_kills"_cmd:
      btl.EnyChange_SetAft(BattleNames::eEnyChange_Aft::Kill, cmd.Number());
      return true;
    default:
      return false;
  }
}

// These commands act on the view itself, so the caller has to make sure that one is live.
bool Btl_Staging(ScriptCommand& cmd, const BattleScene& btl, BattleView& view) {
  switch (cmd.opcode) {
    case "battle_wait"_cmd:
      view.SetWaitEvent(cmd.Hundredths());
      return true;
    case "last_boss"_cmd: {
      const auto [boss, next] = cmd.Numbers<2>();
      view.Boss().LastBoss_Setup(boss, next);
      return true;
    }
    case "enemy_change"_cmd: {
      const auto [enemy, into] = cmd.Numbers<2>();
      int p = 0;
      while (p < btl.m_eny_cnt && btl.GetEny(p).GetID() != enemy) ++p;
      // `p` equals the count when no enemy has this ID, and nothing changes then. With several of
      // the same ID the first one is changed.
      if (p < btl.m_eny_cnt) view.Change().Start(p, into);
      return true;
    }
    default:
      return false;
  }
}

}  // namespace

void FightCommands::Btl_UseWinEf(StoryFlags& flags) {
  // std::exchange leaves an empty list behind, so a second call applies nothing. An entry of 8
  // turns flag 8 on and -8 turns it off.
  for (int flag : std::exchange(m_btn_win_ef, {}))
    flag < 0 ? flags.ms_EV_EF_OFF(-flag) : flags.ms_EV_EF_ON(flag);
}

void FightCommands::Btl_EvtProc(ScriptCommand& cmd) {
  const auto* scenes = UserSceneManager::Instance();
  BattleScene* btl = scenes ? scenes->GetScene<BattleScene>() : nullptr;
  MapScene* map = MapScene::Live();
  const LoadDataManager* data = LoadDataManager::Instance();
  switch (cmd.opcode) {
    // --- on the map
    case "battle"_cmd:
    case "battle_prepare"_cmd: {
      // ctrl is read before id, and both before the test for loaded data, so that no operand is
      // left over for the next command.
      const int ctrl = cmd.Word(), id = cmd.Word();
      if (data)
        Btl_Encount(data->Encnt_Tbl_GetArrNumFromCtrlAndID(ctrl, id), false,
                    cmd.opcode == "battle"_cmd);
      return;
    }
    case "battle_flash"_cmd:
      if (map) map->Btl_StartProc(false, true);
      return;
    case "battle_flash_wait"_cmd:
      return cmd.WaitWhile(map && map->Btl_IsEffStart());
    case "battle_start"_cmd:
      if (map) map->Btl_StartProc(true, false);
      return;
    case "battle_dungeon_boss"_cmd:
      // save_m is null without a map as well as without save data, so one test covers both. The
      // fight is set off last, after both files have been dealt with.
      if (SaveDataManager* save_m = map ? SaveDataManager::Instance() : nullptr) {
        map->SaveDataCreate();
        save_m->SaveLoadProc(true, SaveDataManager::FILE_AUTO);
        save_m->SaveLoadProc(true, SaveDataManager::FILE_SHARE);
        Btl_Encount(save_m->Rogue_GetBossTblIndex(), true, true);
      }
      return;
    case "dungeon_boss_beaten"_cmd:
      if (CharacterManager* chr_m = CharacterManager::Instance())
        chr_m->NPC_SetRogueBossDeadAfter();
      return;
    case "win_flag_on"_cmd:
      m_btn_win_ef.push_back(cmd.Number());
      return;
    case "win_flag_off"_cmd:
      m_btn_win_ef.push_back(-cmd.Number());
      return;
    case "win_flags_on"_cmd:
    case "win_flags_off"_cmd:
      // One list command becomes separate entries: turning off 3 and 5 appends -3 and -5.
      for (int flag : cmd.List())
        m_btn_win_ef.push_back(cmd.opcode == "win_flags_on"_cmd ? flag : -flag);
      return;
  }
  BattleView* view = BattleView::Live();
  // From here on a battle is needed. No operand of these commands has been read yet, so the
  // command can still be skipped whole.
  if (!btl) return cmd.Skip();
  // A group that returns false has read nothing, so the next one finds the command untouched.
  // These two come before the test for a view because they work without one.
  if (Btl_Fighters(cmd, *btl) || Btl_Course(cmd, *btl)) return;
  if (!view) return cmd.Skip();
  // A command that no group knows gets here only while both a battle and a view are live;
  // otherwise it has been skipped above.
  if (!Btl_Staging(cmd, *btl, *view)) cmd.Unhandled();
}
