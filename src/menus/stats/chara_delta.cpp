/*
 * Fills the head and the rows of numbers on a character's or Varnek's page from the save and the
 * data tables. Setup stores the subject, lets the virtual SetHead write the name, figure and
 * gauges, and then hands the subject to the status list, which passes it to its TextNodes.
 * Comparisons go through the same list, so they need a Setup first.
 */
#include "menus/stats/chara_delta.h"

#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;

void Chara_StatusList::fields(Fields& f) {
  f("withBonus", m_view_default_sts);
}

void Chara_StatusList::Setup(const TextNode::sSubject& subject, const TextNode::sFocus& focus) {
  for (TextNode* row : Rows()) row->Initalize(subject, m_view_default_sts, focus);
}

void Chara_StatusList::Sts_Update(const EquipSet& eqp, const TextNode::sFocus& focus) {
  for (TextNode* row : Rows()) row->Sts_Update(eqp, focus);
}

void Chara_StatusList::Sts_Update_Ride(int vnk_id) {
  for (TextNode* row : Rows()) row->Sts_Update_Ride(vnk_id);
}

// --- a character

void Chara_Delta::fields(Fields& f) {
  needed(f)("name", m_name)("stats", m_sts);
  f("level", m_level)("figure", m_anim_root)("health", m_hp_gauge)("exp", m_exp_gauge);
  f("expText", m_exp_text);
}

void Chara_Delta::Setup(int chr_id, int vnk_id, const TextNode::sFocus& focus) {
  // Only the id of the page's own kind decides: a Varnek without a rider is still shown. Setup
  // only hides; showing the page again takes SetEnable(true).
  if ((IsVarnek() ? vnk_id : chr_id) == -1) return SetEnable(false);
  m_subject = {chr_id, vnk_id, IsVarnek()};
  SetHead();
  Setup_Sts(focus);
}

void Chara_Delta::SetHead() {
  SaveDataManager& save = *SaveDataManager::Instance();
  const int id = m_subject.chr_id, level = save.Chr_GetLv(id);
  m_name->setText(LoadDataManager::Instance()->Chr_GetName(id));
  if (m_level) m_level->setText(Format(STS_LEVEL_ID, {{"【レベル】", std::to_string(level)}}));
  if (m_anim_root) m_anim_root->ShowChr(id);
  if (m_hp_gauge) m_hp_gauge->Set(save.Chr_GetLeftHP(id), save.Chr_GetMaxHP(id));
  // SetExp fills the gauge as well, so a layout with the gauge but no text leaves it untouched.
  if (m_exp_text) SetExp(level);
}

void Chara_Delta::SetExp(int level) {
  const int id = m_subject.chr_id;
  const bool is_max = level >= ConstantName::CHR_LV_MAX;
  const int need = LoadDataManager::Instance()->EXP_GetNextNeedVal(level, id);
  // At the highest level `have` equals `need`, so 0 is left. Below it, a need of 100 with 30
  // gained shows 70.
  const int have = is_max ? need : SaveDataManager::Instance()->m_chr_i(id, PlayerState::CHR_I_EXP);
  m_exp_text->setText(std::to_string(std::max(need - have, 0)));
  if (m_exp_gauge) is_max ? m_exp_gauge->SetFill(1) : m_exp_gauge->Set(have, need);
}

// --- a Varnek

void Varnek_Delta::fields(Fields& f) {
  Chara_Delta::fields(f);
  f("endurance", m_endu_gauge);
}

// Replaces the base version without calling it, since the rider's id may be -1 here.
void Varnek_Delta::SetHead() {
  SaveDataManager& save = *SaveDataManager::Instance();
  const int id = m_subject.vnk_id;
  m_name->setText(LoadDataManager::Instance()->Vnk_GetName(id));
  if (m_anim_root) m_anim_root->ShowVarnek(id);
  if (m_hp_gauge)
    m_hp_gauge->Set(save.Vnk_GetLeftBP(id), save.Vnk_Sts_GetVal(id, PlayerState::eVnk_Sts::BP));
  if (m_endu_gauge)
    m_endu_gauge->Set(save.Vnk_GetRemodelEndurance(id), save.Vnk_GetRemodelMaxEndurance(id));
}
