#include "battle_view/windows/chara_ui_controller.h"

#include <algorithm>

#include "data/battle_rules.h"
#include "engine/base/random.h"
#include "engine/scene/needed.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "frame/lists/button_item_list_non_list.h"

void CharaUIController::fields(Fields& f) {
  needed(f)("statuses", m_buff_space)("captionGuide", m_actionViewCreateGuide);
  needed(f)("effectGuide", m_effectCreateGuide);
  f("icons", m_buff_icons)("turns", m_buff_texts);
}

float CharaUIController::GaugeRate(int val, int max, bool keep_min) {
  const float rate = max > 0 ? static_cast<float>(val) / static_cast<float>(max) : 0;
  return std::clamp(rate, keep_min ? GAUGE_MIN : 0, 1.0f);
}

void CharaUIController::Setup(bool aly, int p, const BattleSceneObject& look) {
  m_self_aly = aly;
  m_look = &look;
  GetBtn().get<Btn_Default>()->UniqueType += p;
  SetBtnEnable(false);
  Buf_Initialize();
}

// --- status icons

void CharaUIController::Buf_Initialize() {
  m_buf_turns.clear();
  Buf_SpriteUpdate();
}

void CharaUIController::Buf_Update(const Chr_Root& user) {
  m_buf_turns.clear();
  for (const auto& row : user.Buf_Get())
    for (const Chr_Root::sBuf& buf : row)
      if (!buf.IsEmpty()) m_buf_turns.push_back(buf);
  Buf_SpriteUpdate();
  Buf_Upd_Ext();
}

void CharaUIController::Buf_SpriteProc() {
  if (m_buf_turns.size() <= m_buff_icons.size()) return;
  ++m_buf_page_cnt;
  Buf_SpriteUpdate();
}

void CharaUIController::Buf_SpriteUpdate() {
  const size_t len = std::min(m_buff_icons.size(), m_buff_texts.size());
  if (m_buf_page_cnt * len >= m_buf_turns.size()) m_buf_page_cnt = 0;
  for (size_t i = 0; i < len; ++i) {
    const size_t p = m_buf_page_cnt * len + i;
    const bool shown = p < m_buf_turns.size();
    m_buff_icons[i]->object().setActive(shown);
    m_buff_texts[i]->object().setActive(shown);
    if (!shown) continue;
    const Chr_Root::sBuf& buf = m_buf_turns[p];
    m_buff_icons[i]->setSprite(m_look->GetBufSprite(buf.m_type));
    m_buff_texts[i]->setText(eBuf_Ext::IsNumDisable(buf.m_type) ? "" : std::to_string(buf.m_turn));
  }
  if (auto* row = m_buff_space->get<DirectionalLayoutGroupCustom>()) row->RunLayout();
}

bool CharaUIController::Buf_IsStopEnable() const {
  return std::ranges::any_of(m_buf_turns, eBuf_Ext::IsStop, &Chr_Root::sBuf::m_type);
}

// --- the button

void CharaUIController::SetBtnEnable(bool enable) {
  m_btn->interactable = enable;
  GetBtn().get<Graphic>()->touchable = enable;
}

void CharaUIController::PushBtn(bool skip_anim) {
  GetBtn().get<ButtonItemList_NonList>()->RequestStatePush(skip_anim);
}

// At random it lies to one side, and above or below.
Vec2 CharaUIController::GetEffectCreatePosition(bool random) const {
  if (!random) return m_effectCreateGuide->worldPosition();
  const Vec2 near = m_self_aly ? Vec2{200, 100} : Vec2{100, 100};
  const Vec2 far = m_self_aly ? Vec2{700, 500} : Vec2{150, 150};
  Random& draw = Random::shared();
  const float left = draw.range(-far.x, -near.x), right = draw.range(near.x, far.x);
  const float down = draw.range(-far.y, -near.y), up = draw.range(near.y, far.y);
  const float x = draw.range(0, 2) == 0 ? left : right;
  const float y = draw.range(0, 2) == 0 ? down : up;
  return m_effectCreateGuide->toWorld() * Vec2{x, y};
}
