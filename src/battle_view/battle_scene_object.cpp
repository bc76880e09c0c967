/*
 * Reads the configured look of the battle screen by name and builds the table of status effect
 * icons. The icon paths are worked out once from the battle rules; fields turns them into sprites,
 * and GetBufSprite finds one by the number of its effect.
 */
#include "battle_view/battle_scene_object.h"

#include <fmt/core.h>

#include "core/asked_by_code.h"
#include "data/battle_rules.h"
#include "engine/scene/needed.h"

namespace {
// Of each status effect; empty for those that aren't shown.
const std::vector<std::string> kBuffIcons = [] {
  // eBuf::None serves as the count, so every effect numbered below it has a slot.
  std::vector<std::string> icons(Util_Game::eBuf::None);
  // An icon number of 5 becomes ui/state_05. For -1 the slot stays empty instead of being left
  // out, so the later effects keep their index.
  for (int buf = 0; buf < std::ssize(icons); ++buf)
    if (const int icon = eBuf_Ext::GetIconP(buf); icon != -1)
      icons[buf] = AskedByCode::one("resource", fmt::format("ui/state_{:02}", icon));
  return icons;
}();
}  // namespace

void BattleSceneObject::sWait::fields(Fields& f) {
  f("before", m_wait_tgt_move_before)("move", m_tgt_move)("after", m_wait_tgt_move_after);
}

void BattleSceneObject::fields(Fields& f) {
  needed(f)("m_aly_ui", m_aly_ui)("m_eny_ui", m_eny_ui)("m_actionViewPrefab", m_actionViewPrefab);
  // Without this, reading the fields a second time would append a second set of icons.
  m_img_buff.clear();
  // An empty path still adds a null sprite, because the position in m_img_buff has to equal the
  // effect's number.
  for (const std::string& icon : kBuffIcons)
    m_img_buff.emplace_back(icon.empty() ? nullptr : &Assets::resource<Sprite>(icon));
  f("m_img_num_def", m_img_num_def)("m_img_num_rec_hp", m_img_num_rec_hp);
  f("m_img_num_rec_sp", m_img_num_rec_sp)("m_img_num_other", m_img_num_other);
  f("m_zoomTimes", m_zoomTimes)("m_zoomValues", m_zoomValues)("m_zoomOffTime", m_zoomOffTime);
  f("InitZoomRate", InitZoomRate)("InitZoomTime", InitZoomTime);
  f("DefaultZoomCenterViewPort", DefaultZoomCenterViewPort);
  f("UpZoomCenterViewPort", UpZoomCenterViewPort)("UpZoomTime", UpZoomTime);
  f("m_shakeTimes", m_shakeTimes)("m_shakeLevels", m_shakeLevels);
  f("m_shakeCurveRepeatScales", m_shakeCurveRepeatScales)("m_shakeCurve", m_shakeCurve);
  f("PlayerUIShakeCurve", PlayerUIShakeCurve)("m_aly_ui_shake_1", m_aly_ui_shake_1);
  f("m_aly_ui_shake_2", m_aly_ui_shake_2)("m_aly_ui_shake_3", m_aly_ui_shake_3);
  f("m_wait_act_view", m_wait_act_view)("m_actionViewAlphaCurve", m_actionViewAlphaCurve);
  f("m_actionViewMoveCurve", m_actionViewMoveCurve)("EffectDarkColor", EffectDarkColor);
  f("m_sp_gaugeProcCurve", m_sp_gaugeProcCurve)("m_camera_move_curve", m_camera_move_curve);
}

// nullptr stands both for a number outside the table and for an effect without an icon, so callers
// must test the result.
Sprite* BattleSceneObject::GetBufSprite(int buf) const {
  return buf >= 0 && buf < std::ssize(m_img_buff) ? m_img_buff[buf].get() : nullptr;
}
