/*
 * Fills the rows of the result screen, one kind for allies and one for drops. Ret_Chr::Register
 * shows the stored level with no gain, and UpdUI then works out level and gauge afresh from the
 * stored values for each amount shown. Nothing adds up between frames, so a jump to the full rate
 * ends on the exact result, but the new experience must not be saved before the counting is over.
 * LavelUpStaging runs by the clock, apart from the counting.
 */
#include "battle_view/result/result_rows.h"

#include <numbers>

#include "battle/battle_tools.h"
#include "battle_view/result/battle_rewards.h"
#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/effects/qv_xml_anim_ctrl.h"
#include "frame/windows/optional_ui.h"
#include "progress/user_cache_manager.h"

using namespace BattleTools;
using namespace LocaleTextNames;
using Util_Extension::SetAnchoredPositionY;

void Ret_Chr::fields(Fields& f) {
  needed(f)("figure", m_anim_root)("name", m_name)("level", m_lv_text)("exp", m_exp);
  needed(f)("gauge", m_exp_gauge)("levelUp", m_lv_up);
}

void Ret_Chr::Register(int id) {
  constexpr int STAND_DOWN_LEFT = 7;
  m_id = id;
  m_name->setText(Data().Chr_GetName(id));
  // Without a sheet the row simply has no figure.
  if (auto* sheet = UserCacheManager::Instance()->PartyXmls_Get(Save().Party_GetChrOrder(id)))
    Util_Game::Create_XmlAnim(*m_anim_root, m_create, *sheet, Qv_XmlAnim_Ctrl::eViewType::RawImage,
                              0, STAND_DOWN_LEFT);
  SetLevel(Save().Chr_GetLv(id));
  SetExp(0);
  // Whoever is at the top level already doesn't count: the gain stays at 0 and the gauge full.
  m_proc = m_lv_prev < ConstantName::CHR_LV_MAX;
  m_exp_gauge->setFill(1);
  m_lv_up_proc = false;
  m_lv_up->setOpacity(0);
  // The staging moves both relative to these places, so they have to be at rest when they are
  // read.
  m_lv_pos_init_y = m_lv_text->object().position().y;
  m_lv_up_pos_init_y = m_lv_up->object().position().y;
}

void Ret_Chr::SetLevel(int lv) {
  m_lv_prev = lv;
  m_lv_text->setText(Format(STS_LEVEL_ID, {{"【レベル】", std::to_string(lv)}}));
}

void Ret_Chr::SetExp(int exp) {
  m_exp->setText(Format(STS_EXP_ADD_ID, {{"【経験値】", std::to_string(exp)}}));
}

bool Ret_Chr::UpdUI(int total_exp, float rate) {
  if (!m_proc) return false;
  const int shown = CountedUp(total_exp, rate);
  SetExp(shown);
  // A gain of 300 at a rate of 0.5 asks for the level at 150 more than what is stored.
  const sLevel now = sLevel::After(m_id, shown);
  m_proc = now.lv < ConstantName::CHR_LV_MAX;
  const auto need = static_cast<float>(Data().EXP_GetNextNeedVal(now.lv, m_id));
  // Having 30 of the 120 needed fills a quarter. With 0 the division is left out.
  const float gauge = now.exp > 0 ? static_cast<float>(now.exp) / need : 0;
  m_exp_gauge->setFill(m_proc ? gauge : 1);
  // Several levels within one step count as one rise, and a rise during the staging starts it
  // anew.
  if (now.lv <= m_lv_prev) return false;
  SetLevel(now.lv);
  m_lv_up_proc = true;
  m_lv_up_start_time = Time::now();
  return true;
}

void Ret_Chr::LavelUpStaging() {
  if (!m_lv_up_proc) return;
  constexpr float HOPS = 3;
  const float p = 1 - Util::RestRate(m_lv_up_start_time + LEVEL_UP_STAGING_TIME, Time::now(),
                                     LEVEL_UP_STAGING_TIME);
  // The last frame still runs through: at p = 1 the text is back in its place and the image has
  // faded out.
  m_lv_up_proc = p < 1;
  SetAnchoredPositionY(m_lv_up->object(), m_lv_up_pos_init_y + LEVEL_IMG_MOVE_DIS * p);
  // It rises to full opacity at half time and falls back to 0.
  m_lv_up->setOpacity(Util::Pingpong(2 * p, 1));
  // Three hops, each lower than the one before. The first peaks at p = 1/6 with 5/6 of the height,
  // 5 of 6 units.
  const float hop = std::abs(std::sin(p * HOPS * std::numbers::pi_v<float>)) * (1 - p);
  SetAnchoredPositionY(m_lv_text->object(), m_lv_pos_init_y + LEVEL_TEXT_MOVE_DIS * hop);
}

void Ret_Item::fields(Fields& f) {
  needed(f)("name", m_name)("count", m_cnt);
  f("icon", m_icon);
}

void Ret_Item::Register(int id, int cnt) {
  const bool matl = LoadDataManager::Matl_IsID(id);
  const int kind = LoadDataManager::Eqp_GetArrType(id);
  // The names are looked up by row, not by identifier. Materials have one table, while equipment
  // needs its kind as well.
  const int row = matl ? LoadDataManager::Matl_GetArrP(id) : LoadDataManager::Eqp_GetArrP(kind, id);
  OptionalUI::SetIcon(m_icon, ItemUIDataView::GetItemType(Save().Item_GetItemTypeAtID(id)), row);
  m_name->setText(matl ? Data().Matl_GetName(row) : Data().Eqp_GetName(kind, row));
  m_cnt->setText(Format(ITEM_COUNT_ID, {{"【個数】", std::to_string(cnt)}}));
}
