/*
 * Fills the panel that previews a member on a Varnek: both figures and names, the BP gauge and the
 * list of stats. The list is first set up with the Varnek he has now, then updated for the one in
 * question.
 */
#include "menus/ride/menu_ride_chara_data.h"

#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "progress/save_data_manager.h"

void MenuRide_CharaData::fields(Fields& f) {
  needed(f)("human", m_human_anim_root)("humanName", m_chara_name)("varnek", m_varnek_anim_root);
  needed(f)("varnekName", m_varnek_name)("bp", m_hp_gauge)("stats", m_nodes);
}

void MenuRide_CharaData::Setup(int chr_id, int vnk_id) {
  using namespace LocaleTextNames;
  const LoadDataManager& data = *LoadDataManager::Instance();
  SaveDataManager& save = *SaveDataManager::Instance();
  m_chara_name->setText(data.Chr_GetName(chr_id));
  m_human_anim_root->ShowChr(chr_id);
  m_varnek_name->setText(vnk_id == -1 ? GetLocaleText(RIDE_NONE_ID) : data.Vnk_GetName(vnk_id));
  m_varnek_anim_root->ShowVarnek(vnk_id);
  // BP depends on the rider as well: 80 left with a maximum of 60 for him shows as 60 of 60. On
  // foot the maximum is 0, and the clamp makes the gauge 0 of 0.
  const int max = vnk_id == -1 ? 0 : save.Vnk_Sts_GetVal(vnk_id, PlayerState::eVnk_Sts::BP, chr_id);
  m_hp_gauge->Set(std::clamp(save.Vnk_GetLeftBP(vnk_id), 0, max), max);
  m_nodes->Setup({chr_id, save.Chr_GetVarnekID(chr_id), true});
  m_nodes->Sts_Update_Ride(vnk_id);
}
