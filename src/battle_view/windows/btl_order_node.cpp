#include "battle_view/windows/btl_order_node.h"

#include "battle/chr_aly.h"
#include "battle_view/windows/chara_ui_controller.h"
#include "engine/scene/needed.h"

namespace {
const Chr_Aly* AsAly(const Chr_Root& chr) {
  return dynamic_cast<const Chr_Aly*>(&chr);
}
}  // namespace

void Btl_Order_node::fields(Fields& f) {
  needed(f)("face", m_face)("hp", m_hp_gauge)("bp", m_bp_gauge)("canvas", m_canvas);
  needed(f)("group", m_cvs_group);
  f("boss", m_icon_boss);
}

void Btl_Order_node::SetUp(const Chr_Root& chr, Sprite* face) {
  m_chr_root = &chr;
  m_face->setSprite(face);
  m_face->setEnabled(face);
  if (m_icon_boss) m_icon_boss->setEnabled(!chr.IsAly() && chr.IsBoss());
  Update_HP(CharaUIController::GaugeRate(chr.Sts_HP_Get(), chr.Sts_HP_GetMax(), true));
  if (const Chr_Aly* aly = AsAly(chr)) {
    Update_BP(CharaUIController::GaugeRate(aly->Sts_BP_Get(), aly->Sts_BP_GetMax(), true));
    if (aly->IsRock()) m_hp_gauge->setSprite(m_bp_gauge->sprite);
  }
  SwapGauge();
  SetAlpha(1);
}

void Btl_Order_node::SwapGauge() {
  const Chr_Aly* aly = AsAly(*m_chr_root);
  const bool ride = aly && aly->IsRideVarnek();
  m_hp_gauge->setEnabled(!ride);
  m_bp_gauge->setEnabled(ride);
}

void Btl_Order_node::Move(float left, float right) {
  constexpr int ORDER_PER_POINT = 100;
  constexpr float FULL = Chr_Root::ACT_PERMIT_VALUE;
  if (m_lock_move) return;
  const float counter = std::min(m_chr_root->Sts_Acter_Proc_Counter_Get(), FULL);
  object().setLocalPosition({lerp(right, left, counter / FULL), object().localPosition().y});
  m_canvas->order = TruncToInt(counter) * ORDER_PER_POINT;
}

void Btl_Order_node::SetMoveToEnd() {
  m_lock_move = true;
  m_canvas->order = END_SORTING_ORDER;
  m_pos_prev = object().position();
}

void Btl_Order_node::MoveToEnd(float rate) {
  object().setSize(lerp(NORMAL_SIZE, END_SIZE, rate));
  object().setPosition(lerp(m_pos_prev, m_chr_root->IsAly() ? END_POS_ALY : END_POS_ENY, rate));
}

void Btl_Order_node::Reset() {
  m_lock_move = false;
  m_canvas->order = 1;
  object().setSize(NORMAL_SIZE);
  object().setPosition({});
}
