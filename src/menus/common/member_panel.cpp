/*
 * Shows one member from the data that PartyWalk gathers, and can be set up again for another. Each
 * part is shown or hidden anew, so nothing stays from the member before.
 */
#include "menus/common/member_panel.h"

#include "data/load_data_manager.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"

void Menu_Chr::fields(Fields& f) {
  needed(f)("name", m_name)("human", m_chr_anim_root)("varnek", m_vnk_anim_root);
  needed(f)("hpSpace", m_human_space)("hp", m_chr_hp_gauge)("bpSpace", m_vnk_root);
  needed(f)("bp", m_vnk_bp_gauge);
  f("alone", m_alone_pos)("beside", m_beside_pos);
}

void Menu_Chr::Setup(const PartyWalk::sMember& member) {
  object().setActive(true);
  m_name->setText(LoadDataManager::Instance()->Chr_GetName(member.chr_id));
  m_chr_anim_root->ShowChr(member.chr_id, MenuFigure::FACE_DOWN_LEFT);
  m_chr_anim_root->object().setPosition(member.vnk_id == -1 ? m_alone_pos : m_beside_pos);
  m_vnk_anim_root->ShowVarnek(member.vnk_id);

  // For the robot BP gives his HP, so his one value appears in the machine's gauge and the human
  // one is hidden.
  const PartyWalk::sHealth hp = PartyWalk::HP(member.chr_id), bp = PartyWalk::BP(member);
  m_human_space->setActive(!member.is_rock);
  m_chr_hp_gauge->Set(hp.left, hp.max);
  m_vnk_root->setActive(member.HasMachine());
  m_vnk_bp_gauge->Set(bp.left, bp.max);
}
