#include "battle_view/windows/btl_order.h"

#include "battle/battle_scene.h"
#include "core/util_text.h"
#include "data/load_data_manager.h"
#include "engine/scene/needed.h"

Sprite* Btl_OrderSO::GetSpriteFromName(std::string name) const {
  Util::ReplaceAll(name, CONTOROL, "");
  for (Sprite* sprite : m_enemy_parts)
    if (sprite && sprite->name().find(name) != std::string::npos) return sprite;
  return nullptr;
}

void Btl_Order::fields(Fields& f) {
  needed(f)("settings", m_mine_data)("strip", m_move_dist)("allyNode", m_chr_prefabs);
  needed(f)("enemyNode", m_eny_prefabs);
  f("faces", m_chr_faces)("allies", m_chr_parent)("enemies", m_eny_parent);
}

void Btl_Order::Initialize(const BattleScene& btl) {
  btl.ForAll([&](const Chr_Root& chr) {
    const bool aly = chr.IsAly();
    Object& node = aly ? m_chr_prefabs->copy(m_chr_parent) : m_eny_prefabs->copy(m_eny_parent);
    (aly ? m_chr_node : m_eny_node).emplace_back(node.get<Btl_Order_node>());
    Node_SetUp(chr);
  });
}

void Btl_Order::Node_SetUp(const Chr_Root& chr) {
  const int id = chr.GetID();
  Sprite* face = !chr.IsAly()
                     ? m_mine_data->GetSpriteFromName(LoadDataManager::Instance()->Eny_GetEff(id))
                 : id < std::ssize(m_chr_faces) ? m_chr_faces[id].get()
                                                : nullptr;
  Node(chr.IsAly(), chr.GetChrP()).SetUp(chr, face);
}

void Btl_Order::Node_MoveAll() {
  for (const auto* side : {&m_chr_node, &m_eny_node})
    for (const Btl_Order_node* node : *side)
      if (const Chr_Root& chr = node->GetChr(); chr.IsAlive())
        Node_Move(chr.IsAly(), chr.GetChrP());
}

void Btl_Order::Node_Move(bool aly, int p) {
  const Rect strip = m_move_dist->rect();
  Node(aly, p).Move(strip.x, strip.x + strip.w);
}
