/*
 * Shows one party member at the supply terminal and remembers whether the refill of his machine is
 * paid. Setup and Release start him as unpaid, Pay decides by the gold offered, and Recovery acts
 * on that decision, so Pay has to come between Setup and Recovery.
 */
#include "menus/supply/supply_chr.h"

#include "data/load_data_manager.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "progress/save_data_manager.h"

void Supply_chr::fields(Fields& f) {
  needed(f)("name", m_name)("human", m_human_anim_root)("varnek", m_varnek_anim_root);
  needed(f)("bp", m_bp_bar)("preview", m_bp_prev);
  f("alone", m_alone_pos)("beside", m_beside_pos);
}

void Supply_chr::Setup(const PartyWalk::sMember& member) {
  m_member = member;
  m_can_recovery = false;
  object().setActive(true);
  m_name->setText(LoadDataManager::Instance()->Chr_GetName(member.chr_id));
  m_human_anim_root->ShowChr(member.chr_id);
  m_human_anim_root->object().setPosition(member.vnk_id == -1 ? m_alone_pos : m_beside_pos);
  m_varnek_anim_root->ShowVarnek(member.vnk_id);
  m_bp_prev->setActive(false);
  const PartyWalk::sHealth bp = PartyWalk::BP(member);
  m_bp_bar->Set(bp.left, bp.max);
}

void Supply_chr::Release() {
  m_member = {};
  m_can_recovery = false;
  m_human_anim_root->Clear();
  m_varnek_anim_root->Clear();
  object().setActive(false);
}

int Supply_chr::Cost() const {
  SaveDataManager& save = *SaveDataManager::Instance();
  return m_member.is_rock ? save.Rock_GetRecovery_Gold()
                          : save.Vnk_GetRecovery_Gold(m_member.vnk_id, m_member.chr_id);
}

int Supply_chr::Pay(int gold) {
  // A machine whose refill costs 0 still counts as paid, so a result of 0 doesn't tell whether he
  // is included. With 50 gold and a cost of 80 he is left out, and the result is 0 too.
  m_can_recovery = m_member.HasMachine() && Cost() <= gold;
  m_bp_prev->setActive(m_can_recovery);
  return m_can_recovery ? Cost() : 0;
}

bool Supply_chr::Recovery() {
  constexpr int FULL = 100;  // percent
  // A full machine counts as not refilled, which lets the caller tell whether anything was done at
  // all.
  if (!m_can_recovery || PartyWalk::BP(m_member).IsFull()) return false;
  SaveDataManager& save = *SaveDataManager::Instance();
  if (m_member.is_rock)
    save.Chr_Recovery(m_member.chr_id, FULL, false);
  else
    save.Vnk_Recovery(m_member.vnk_id, FULL, false);
  return true;
}
