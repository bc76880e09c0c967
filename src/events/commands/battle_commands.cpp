/*
 * Carries out script opcodes from 3100 to 3124, which lead into battles and steer them.
 * Btl_EvtProc first tries the opcodes that work from the map, then those that need a battle scene.
 * Commands about fighters read a kind and a number, have Find turn them into fighters, and hand
 * these to SetData, to Holds or to the battle's queue of effects. Flags meant for a victory gather
 * in m_btn_win_ef until Btl_UseWinEf applies them.
 */
#include <cmath>

#include "battle_view/battle_view.h"
#include "characters/character_manager.h"
#include "data/load_data_manager.h"
#include "events/interpreter/event_manager.h"
#include "field/map_scene.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"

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

// A kind that is neither of these two counts as the enemy side, unknown numbers included.
bool IsAlySide(int kind) {
  return kind == eBtl_Chr::Aly_ID || kind == eBtl_Chr::Aly_Order;
}

// Walks one side in order of position. With -1 everybody on it is returned, otherwise the first
// match alone, and the list is empty when nobody fits.
std::vector<Chr_Root*> Find(BattleScene& btl, int kind, int tgt) {
  std::vector<Chr_Root*> found;
  const bool aly = IsAlySide(kind);
  // Counts the enemies that share the wanted ID. For 123 the ID is 12 and the wanted one is the
  // third: `same` rises only when the ID matches, because && stops earlier otherwise. It starts at
  // 1 for the first match, so a number that ends in 0 finds nobody.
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

// Brings the fighter's window in line with the HP stored now. Without a live view the stored
// values still change and just aren't drawn.
void UpdHPUI(const Chr_Root& chr) {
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

// Keeps HP between 0 and the maximum: with a maximum of 500, a request for 620 stores 500. When
// nothing changes, the window isn't touched either.
void SetHP(Chr_Root& chr, int hp) {
  hp = std::clamp(hp, 0, chr.Sts_HP_GetMax());
  if (hp == chr.Sts_HP_Get()) return;
  chr.Sts_HP_Set(hp);
  UpdHPUI(chr);
}

void SetHPMax(Chr_Root& chr, int max) {
  max = std::max(max, 1);
  if (max == chr.Sts_HP_GetMax()) return;
  // The maximum can only be moved by a difference here, so going from 1000 to 800 adds -200.
  chr.Sts_HP_AddMax(max - chr.Sts_HP_GetMax());
  // Setting the HP to itself runs it through the clamp again, which lowers it if it lies above the
  // new maximum.
  SetHP(chr, chr.Sts_HP_Get());
  // SetHP returns early when the HP still fits, so the new maximum has to be drawn from here.
  UpdHPUI(chr);
}

// Whom the fixed action goes to.
void SetActTgt(BattleScene& btl, Chr_Root& chr, int slot, int kind, int tgt) {
  // Eny_ID works here with -1 only; with a single number it sets no target. For the two orders the
  // number is a position in the side's list and is ignored when out of range.
  const bool aly = IsAlySide(kind);
  if (tgt == -1) {
    for (int p = 0; p < btl.GetChrCnt(aly); ++p) chr.SetActFixTgt(slot, aly, p);
  } else if (kind == eBtl_Chr::Aly_ID) {
    for (Chr_Root* found : Find(btl, kind, tgt)) chr.SetActFixTgt(slot, true, found->GetChrP());
  } else if (kind != eBtl_Chr::Eny_ID && tgt >= 0 && tgt < btl.GetChrCnt(aly)) {
    chr.SetActFixTgt(slot, aly, tgt);
  }
}

// `p` tells whether a value is added to the present one, or belongs to the act.
void SetData(BattleScene& btl, Chr_Root& chr, int act, int p, int value) {
  using Act = eBtl_Act;
  const bool aly = chr.IsAly();
  const int chr_p = chr.GetChrP();
  // For effects the parameter is a delay in hundredths, so 150 becomes 1.5.
  const float delay = static_cast<float>(p) / 100;
  // With 200 HP and a value of -30, a `p` of 1 gives 170, while a `p` of 0 gives -30, which SetHP
  // then raises to 0.
  auto set = [&](int now) { return value + (p != 0 ? now : 0); };
  switch (act) {
    case Act::HP:
      return SetHP(chr, set(chr.Sts_HP_Get()));
    case Act::HP_Rate:
      // Turns a percentage of the maximum into an amount: 25 at a maximum of 840 makes 210. The
      // product is formed as a double so that it can't overflow an int.
      value = TruncToInt(static_cast<double>(value) * chr.Sts_HP_GetMax() / 100);
      return SetHP(chr, set(chr.Sts_HP_Get()));
    case Act::HP_Max:
      return SetHPMax(chr, set(chr.Sts_HP_GetMax()));
    case Act::SP:
      // SP is changed by a difference. From 25 to a fixed 40 this adds 15; with `p` set the sum is
      // 65 and the difference 40 again.
      return chr.Sts_SP_Add(set(chr.Sts_SP_Get()) - chr.Sts_SP_Get());
    case Act::AT:
    case Act::DF:
    case Act::Spd:
    case Act::Split:
    case Act::Dodge:
    case Act::CR:
    case Act::CR_AT:
    case Act::Stamina: {
      // The order must follow eBtl_Act from AT to Stamina, since the act picks the member by its
      // distance from AT: Spd is 4, AT is 2, so entry 2 is m_spd_def.
      static constexpr int Chr_Root::*kStats[] = {&Chr_Root::m_at_def,    &Chr_Root::m_df_def,
                                                  &Chr_Root::m_spd_def,   &Chr_Root::m_split_def,
                                                  &Chr_Root::m_dodge_def, &Chr_Root::m_cr_def,
                                                  &Chr_Root::m_cr_at_def, &Chr_Root::m_stamina_def};
      int& stat = chr.*kStats[act - Act::AT];
      stat = set(stat);
      return;
    }
    case Act::Elem_Change:
      // The element comes from `p`, not from the value. An element that the fighter already has
      // leaves no entry in the records.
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
      // Summoning is for enemies only; for an ally the command has no effect.
      if (!aly) chr.Calc_Summon(btl, value, false);
      return;
    case Act::Effect:
      btl.m_records.ViewCtrl_Eff_Register(aly, chr_p, value, {.add_delay = delay});
      return;
    case Act::Act_Multi:
      return chr.SetActionReCnt(value);
    case Act::Alpha:
      if (BattleView* view = BattleView::Live())
        view->SetChrAlpha(aly, chr_p, static_cast<float>(value) / 100);
      return;
    // These two go straight to the live view and are dropped without one, whereas Effect goes into
    // the battle's records.
    case Act::Effect_EncEvt:
    case Act::Effect_EncEvt_Center:
      if (BattleView* view = BattleView::Live())
        view->ViewCtrl_Eff_LoadPlay(aly, chr_p, value, delay, act == Act::Effect_EncEvt_Center);
      return;
    case Act::ActTgt_Main:
    case Act::ActTgt_Sub_1:
    case Act::ActTgt_Sub_2:
      // For these acts `p` is the kind and the value is the target. The slot is 0, 1 or 2, counted
      // from ActTgt_Main.
      return SetActTgt(btl, chr, act - Act::ActTgt_Main, p, value);
  }
}

// An act other than the two questions answers false. HP is compared in whole percent, so a rate of
// 0.5 passes a value of 50 but not 51.
bool Holds(const Chr_Root& chr, int act, int value) {
  if (act == eBtl_Act::Jump_Alive) return chr.IsAlive();
  return act == eBtl_Act::Jump_HP_Over && TruncToInt(chr.Sts_HP_GetRate() * 100) >= value;
}

}  // namespace

// --- flags that a victory sets

void EventManager::Btl_UseWinEf() {
  // The list is emptied before the flags are applied, so each entry counts once. The sign tells
  // the direction: 12 turns flag 12 on, -12 turns it off.
  for (int flag : std::exchange(m_btn_win_ef, {}))
    flag < 0 ? ms_EV_EF_OFF(-flag) : ms_EV_EF_ON(flag);
}

// --- into a battle

void EventManager::Btl_Encount(int row, bool rogue_boss, bool start) {
  UserCacheManager* cache = UserCacheManager::Instance();
  if (!cache) return;
  // The encounter is stored even when no battle starts from here, which is what opcode 3105 relies
  // on. A row of -1 is stored too but starts nothing.
  cache->SetEncntTbl(-1, row, false, false, rogue_boss, -1);
  MapScene* map = MapScene::Live();
  if (start && row != -1 && map) map->Btl_StartProc(false, false);
}

bool EventManager::Btl_EvtProc(int opcode) {
  const auto* scenes = UserSceneManager::Instance();
  BattleScene* btl = scenes ? scenes->GetScene<BattleScene>() : nullptr;
  MapScene* map = MapScene::Live();
  const LoadDataManager* data = LoadDataManager::Instance();
  switch (opcode) {
    // --- on the map
    case 3100:
    case 3105: {
      // Declarators are evaluated from left to right, so ctrl is read before id. Both are read
      // even without loaded data, so that the stream stands at the next command.
      const int ctrl = ReadEvent(2), id = ReadEvent(2);
      if (data)
        Btl_Encount(data->Encnt_Tbl_GetArrNumFromCtrlAndID(ctrl, id), false, opcode == 3100);
      return opcode == 3100;
    }
    case 3106:
      if (map) map->Btl_StartProc(false, true);
      return true;
    case 3107:
      if (map && map->Btl_IsEffStart()) return WaitNowEvent();
      return true;
    case 3108:
      if (map) map->Btl_StartProc(true, false);
      return false;
    case 3110:
      // Without a map save_m stays null, and the whole sequence is left out.
      if (SaveDataManager* save_m = map ? SaveDataManager::Instance() : nullptr) {
        map->SaveDataCreate();
        save_m->SaveLoadProc(true, SaveDataManager::FILE_AUTO);
        save_m->SaveLoadProc(true, SaveDataManager::FILE_SHARE);
        Btl_Encount(save_m->Rogue_GetBossTblIndex(), true, true);
      }
      return true;
    case 3111:
      if (CharacterManager* chr_m = CharacterManager::Instance())
        chr_m->NPC_SetRogueBossDeadAfter();
      return false;
    case 3112:
      m_btn_win_ef.push_back(ReadEvent_Short());
      return false;
    // The minus sign marks the flag as one to turn off; Btl_UseWinEf reads it that way.
    case 3113:
      m_btn_win_ef.push_back(-ReadEvent_Short());
      return false;
    case 3114:
    case 3115:
      for (int flag : ReadEvent_List()) m_btn_win_ef.push_back(opcode == 3114 ? flag : -flag);
      return false;
  }

  // These are the opcodes below that return false when they run. Skipping them has to return the
  // same, so the result of SkipCommand is dropped in favour of this one.
  const bool goes_on =
      opcode == 3101 || opcode == 3116 || opcode == 3117 || opcode == 3123 || opcode == 3124;
  if (!btl) return SkipCommand(opcode), !goes_on;
  switch (opcode) {
    case 3101: {
      const auto [kind, tgt, act, p] = ReadEvent_Shorts<4>();
      // All operands are read before the search, so that they are used up even when nobody fits.
      const int value = ReadEvent(4);
      for (Chr_Root* chr : Find(*btl, kind, tgt)) SetData(*btl, *chr, act, p, value);
      return false;
    }
    case 3102:
      btl->TurnChange_Win(true);
      return true;
    case 3103:
      btl->TurnChange_Lose(true);
      return true;
    case 3109:
      // The time is read in the initializer, so it leaves the stream whether or not a view is
      // live.
      if (const float time = GetReadEvent_FloatToShort(2); BattleView::Live())
        BattleView::Live()->SetWaitEvent(time);
      return true;
    case 3116: {
      const auto [kind, tgt, act] = ReadEvent_Shorts<3>();
      const int value = ReadEvent(4), block = ReadEvent(1);
      // One fighter who meets the condition is enough for the jump. When nobody is found there is
      // none.
      for (const Chr_Root* chr : Find(*btl, kind, tgt))
        if (Holds(*chr, act, value)) return ms_EV_JUMP(block, 0);
      return false;
    }
    case 3117: {
      const auto [kind, tgt, effect] = ReadEvent_Shorts<3>();
      // The first effect is registered with -1 and its slot becomes the chain for the rest. If
      // three fighters are found and the first gets slot 7, the chains are -1, 7 and 7.
      int chain = -1;
      bool first = true;
      for (const Chr_Root* chr : Find(*btl, kind, tgt)) {
        const int slot = btl->EvtKeep_Register(cEvtKeep::EVT_KEEP_EFF, effect, chr->IsAly(),
                                               chr->GetChrP(), chain);
        if (std::exchange(first, false)) chain = slot;
      }
      return false;
    }
    case 3118:
      btl->EvtKeep_Register(cEvtKeep::EVT_KEEP_EFF, ReadEvent_Short(), true, -1, -1);
      return true;
    case 3119:
      btl->EvtKeep_Register(cEvtKeep::EVT_KEEP_WAIT, ReadEvent_Short(), true, 0, -1);
      return true;
    case 3120: {
      // Read ahead of the call, because the order in which arguments are evaluated isn't fixed and
      // the delay must be read second.
      const int effect = ReadEvent_Short();
      btl->m_records.ViewCtrl_Eff_Register(
          true, 0, effect, {.add_delay = GetReadEvent_FloatToShort(2), .center_show = true});
      return true;
    }
    case 3121: {
      const auto [boss, next] = ReadEvent_Shorts<2>();
      if (BattleView* view = BattleView::Live()) view->Boss().LastBoss_Setup(boss, next);
      return true;
    }
    case 3122: {
      const auto [enemy, into] = ReadEvent_Shorts<2>();
      // Only the first enemy with this ID changes, and the view gets its position rather than the
      // ID.
      for (int p = 0; p < btl->m_eny_cnt; ++p) {
        if (btl->GetEny(p).GetID() != enemy) continue;
        if (BattleView* view = BattleView::Live()) view->Change().Start(p, into);
        break;
      }
      return true;
    }
    case 3123:
      btl->EnyChange_SetAft(BattleNames::eEnyChange_Aft::Summon, ReadEvent_Short());
      return false;
    case 3124:
      btl->EnyChange_SetAft(BattleNames::eEnyChange_Aft::Kill, ReadEvent_Short());
      return false;
    default:
      return true;
  }
}
