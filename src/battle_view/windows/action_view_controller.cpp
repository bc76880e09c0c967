#include "battle_view/windows/action_view_controller.h"

#include <algorithm>

#include "battle_view/windows/act_view_ext.h"
#include "engine/scene/needed.h"
#include "frame/windows/item_ui_data_view.h"

namespace {
constexpr float ICON_SIZE = 64, GAP = 12, PADDING = 48;
constexpr int OUTLINE = 3;
}  // namespace

void ActionViewController::fields(Fields& f) {
  needed(f)("group", m_group)("text", m_selfText)("icon", m_selfIcon)("element", m_icon_sub);
}

void ActionViewController::RequestPlaying(const BattleSceneObject& look) {
  m_look = &look;
  m_playing = true;
}

void ActionViewController::RequestFinish() {
  m_playing = m_shown = false;
  object().setActive(false);
}

void ActionViewController::ActView_Initialize(int e, int val, int val2, Vec2 pos,
                                              const Camera& camera) {
  m_pos = pos;
  m_camera = &camera;
  m_selfText->setText(eActView_Ext::GetName(e, val, val2));
  m_selfText->setColor(eActView_Ext::GetColor(e, val));
  m_selfText->setOutline(OUTLINE, eActView_Ext::GetOutlineColor());
  const int icon = eActView_Ext::GetIcon(e, val, val2);
  SetIcon(icon);
  m_icon_sub->setSprite(eActView_Ext::GetSubIcon(e, val, val2));
  m_icon_sub->setEnabled(m_icon_sub->sprite);

  Object& text = m_selfText->object();
  const float before = PADDING + (icon == -1 ? 0 : ICON_SIZE + GAP);
  text.setSize({m_selfText->preferredWidth(), text.size().y});
  text.setPosition({before, 0});
  m_selfIcon->object().setPosition({PADDING, 0});
  object().setSize({before + text.size().x + PADDING, object().size().y});
  object().moveLast();
  object().setActive(!m_selfText->text().empty());
  m_group->opacity = 0;
}

void ActionViewController::SetIcon(int icon) {
  constexpr int BUFF = eActView_Ext::ACTION_VIEW_ICON_BUFF_KIND;
  m_selfIcon->object().setActive(icon != -1);
  if (icon == -1) return;
  if (icon < BUFF) return ItemUIDataView::SetIconDataAtTexture(*m_selfIcon, icon, {});
  const Sprite* sprite = m_look->GetBufSprite(icon - BUFF);
  m_selfIcon->object().setActive(sprite);
  if (sprite) m_selfIcon->setPicture(sprite->texture, sprite->uv());
}

void ActionViewController::ActView_Proc(float rate) {
  constexpr float ACTION_VIEW_DISTANCE_Y = 133;
  m_group->opacity = m_look->m_actionViewAlphaCurve.at(rate);
  object().setWorldPosition(m_pos);
  if (!std::exchange(m_shown, true)) FindRow();
  object().setPosition({object().position().x,
                        m_row + m_look->m_actionViewMoveCurve.at(rate) * ACTION_VIEW_DISTANCE_Y});
  KeepInView();
}

// What befalls a whole side is told over all at once, so each begins above those of the others.
void ActionViewController::FindRow() {
  constexpr float GAP = 6;
  const float height = object().size().y;
  const auto all = object().parent()->allBelow<ActionViewController>();
  auto in_the_way = [&](const ActionViewController* other) {
    return other->m_shown && other->m_pos != m_pos && std::abs(other->m_row - m_row) < height;
  };
  m_row = object().position().y;
  while (true) {
    const auto other = std::ranges::find_if(all, in_the_way);
    if (other == all.end()) return;
    m_row = (*other)->m_row + height + GAP;
  }
}

// Every frame, since the split swings while it is read.
void ActionViewController::KeepInView() {
  const Rect view = m_camera->view();
  const float half = object().size().x / 2 * object().worldScale().x;
  const float room = std::max(view.w / 2 - half, 0.0f), middle = view.center().x;
  const Vec2 pos = object().worldPosition();
  object().setWorldPosition({std::clamp(pos.x, middle - room, middle + room), pos.y});
}
