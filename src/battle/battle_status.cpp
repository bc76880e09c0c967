/*
 * Lets acid, bombs and automatic recovery act on a combatant and shows what has changed in his
 * effects. The short Buf_Proc steps through the three kinds, one that acts per call, and the long
 * one works out a single effect, records it for the view and starts the playback. Bombs can also
 * go off between two states, by way of Buf_IsNeedUse and Buf_ProcNeedUse. Buf_Upd empties the
 * queues of changes into texts on the screen.
 */
#include <utility>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/battle_rules.h"

using namespace BattleTools;
using Util_Game::eBuf;
using Util_Game::eElem;
using Util_Game::eItemEff;
using Util_Game::eSkl_Eff;

void BattleScene::Buf_Proc(bool user_aly, int user_p) {
  Chr_Root& user = GetChr(user_aly, user_p);
  // Buf_RequestStart raises m_buf_init, so the chance to shake off bad effects is drawn once per
  // start, though this method is called again for the later effects. A value of 30 succeeds for
  // draws 0 to 29.
  if (std::exchange(m_buf_init, false)) {
    int cure = user.Sts_GetItemVal(eItemEff::Dispel);
    constexpr int ALL = 100;
    if (cure > 0 && Draw(cure)) user.Buf_ReleaseMinus(ALL, true, true, false);
  }
  // Only the first that applies acts.
  constexpr int BUFS[] = {eBuf::Acid, eBuf::Bomb, eBuf::Auto_Recovery};
  // The counter moves on before the effect is tried, so the next call resumes behind it. With a
  // bomb and recovery, the first call skips acid, lets the bomb act and leaves 2; the second
  // starts at recovery.
  while (m_buf_proc_cut < 3)
    if (Buf_Proc(BUFS[m_buf_proc_cut++], user_aly, user_p, false, 0)) return;
  // 3 can also mean that recovery has just acted; 4 tells that a call ended with nothing acting.
  m_buf_proc_cut = 4;
}

bool BattleScene::Buf_Proc(int buf, bool user_aly, int user_p, bool skip_view, int proc_order) {
  Chr_Root& user = GetChr(user_aly, user_p);
  const bool heal = buf == eBuf::Auto_Recovery;
  // Equipment can heal without the status effect, but only a living wearer.
  const bool worn = heal && user.IsAlive() && user.Sts_GetItemVal(eItemEff::Auto_Heal) > 0;
  if (!worn && !(buf == eBuf::Bomb ? user.Buf_CheckRunCntDown(buf) : user.Buf_Enable(buf)))
    return false;

  // Wiped only after the check above, so an effect that doesn't apply leaves the shared data as it
  // was.
  m_calc_temp.Initialize();
  const int val = heal                ? user.Buf_GetAutoHealVal()
                  : buf == eBuf::Bomb ? user.Buf_GetBombDmg()
                                      : user.Buf_GetPoisonDmg(*this);
  m_records.TurnView_Add_ActView(user_aly, user_p, eActView::Buf,
                                 {.id = buf, .proc_order = proc_order});
  // The entry is handed to the number registered below, which ties it to this effect.
  int entry = m_records.ViewCtrl_Eff_Register(user_aly, user_p, eBuf_Ext::GetEffID(buf),
                                              {.proc_order = proc_order});
  if (heal) {
    user.Calc_HpHeal(*this, val, eSkl_Eff::B_Heal, proc_order);
  } else if (user.Calc_Dmg(*this, nullptr, val, true, {}) == 1) {
    user.SetupAtDead(ePsv_TempDead::Buf, eElem::None, user_aly, user_p);
  }
  m_records.ViewCtrl_Num_Register(user_aly, user_p, val,
                                  heal ? eViewCtrl_Num::HP_Heal : eViewCtrl_Num::Dmg,
                                  {.eff_entry = entry, .proc_order = proc_order});

  m_calc_temp.TgtAdd(
      user_aly, user_p, eAct::Buf,
      {.m_tgt_aly = user_aly, .m_tgt_p = user_p, .m_is_dmg = !heal, .m_is_hp_heal = heal});
  m_calc_temp.m_buf = buf;
  if (!skip_view) TurnCalc_ViewProc();
  return true;
}

void BattleScene::Buf_IsNeedUse() {
  m_buf_need_use = false;
  // A fallen combatant doesn't count, even if his flag is still up.
  ForAll([&](const Chr_Root& chr) { m_buf_need_use |= chr.IsAlive() && chr.m_buf_use_bomb; });
}

bool BattleScene::Buf_ProcNeedUse() {
  m_buf_need_use = false;
  bool any = false;
  ForAll([&](Chr_Root& chr) {
    if (!chr.IsAlive() || !std::exchange(chr.m_buf_use_bomb, false)) return;
    // The long Buf_Proc checks the countdown, so the release has to come after it. Its view is
    // skipped, because all bombs are played together at the end.
    any |= Buf_Proc(eBuf::Bomb, chr.IsAly(), chr.GetChrP(), true, 0);
    chr.Buf_ReleaseCntDown(eBuf::Bomb);
    View().Show_Bufs(chr);
  });
  if (any) TurnCalc_ViewProc();
  return any;
}

void BattleScene::Buf_Upd() {
  ForAll([&](Chr_Root& chr) {
    if (chr.Buf_NeedSpriteUpdate()) {
      View().Show_Bufs(chr);
      chr.Buf_ClearUpdateFlg();
    }
    Buf_Upd_ViewProc(chr);
  });
}

void BattleScene::Buf_Upd_ViewProc(Chr_Root& chr) {
  // Returns before the queues are emptied, so their entries stay for a later call.
  if (chr.IsOverKill()) return;
  enum { ORDER_BUF = 100, ORDER_STS, ORDER_UNIQUE };
  // Texts follow each other at this distance: at speed 1 the third one is delayed by 1.8, at speed
  // 2 by 0.9.
  const float step = 0.9f / GetBtlSpd();
  int shown = 0;
  auto show = [&](int view, int id, int val_2, int order) {
    if (!chr.IsAlive()) return;  // dropped, or it would come up after a revival
    m_records.TurnView_Add_ActView(chr.IsAly(), chr.GetChrP(), view,
                                   {.id = id,
                                    .val_2 = val_2,
                                    .add_delay = static_cast<float>(shown) * step,
                                    .sam_tim_play = true,
                                    .cam_move_skip = true,
                                    .proc_order = order});
  };

  using eText = Chr_Root::eBuf_Text;
  for (const Chr_Root::sBufAdd& add : chr.m_buf_adds) {
    int view = add.m_text == eText::Success   ? eActView::Buf
               : add.m_text == eText::Resist  ? eActView::Buf_Resist
               : add.m_text == eText::Disable ? eActView::Buf_Disable
               : add.m_text == eText::Dispel  ? eActView::Buf_Dispel
               : add.m_text == eText::Cure    ? eActView::Buf_Cure
                                              : eActView::None;
    // An effect that was gained and is already gone again gets no text.
    if (view == eActView::None || (view == eActView::Buf && !chr.Buf_Enable(add.m_buf))) continue;
    show(view, add.m_buf, 0, ORDER_BUF);
    ++shown;
  }
  chr.Buf_ClearAddList();
  // The getter must take the entry out of its queue, or this loop wouldn't end.
  while (auto sts = chr.Get_Sts_Buf_First()) {
    show(eActView::Buf_Sts_UP, sts->m_sts, sts->m_add, ORDER_STS);
    ++shown;
  }
  while (auto unique = chr.Get_Unique_Buf_First()) {
    int view = unique->m_resist                                ? eActView::Buf_Resist
               : unique->m_eff == eSkl_Eff::B_Act_Counter_Calc ? eActView::Act_Counter
               : unique->m_eff == eSkl_Eff::B_Turn_Get         ? eActView::Get_Turn
               : unique->m_eff == eSkl_Eff::B_Cool_Time_Calc   ? eActView::Cool_Time
                                                               : eActView::None;
    show(view, unique->m_value, 0, ORDER_UNIQUE);
  }
}
