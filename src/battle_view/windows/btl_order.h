#pragma once
#include <vector>

#include "battle_view/windows/btl_order_node.h"
#include "engine/assets/settings.h"
#include "engine/scene/template.h"

class BattleScene;

// The heads of the enemies.
class Btl_OrderSO final : public SettingsOf<Btl_OrderSO> {
 public:
  void fields(Fields& f) override { f("m_enemy_parts", m_enemy_parts); }
  Sprite* GetSpriteFromName(std::string name) const;  // of its figure; none when there is none

 private:
  static constexpr const char* CONTOROL = "_Control";
  std::vector<Ref<Sprite>> m_enemy_parts;
};

// The race for the next turn: everybody's head travels along a bar with his action counter.
class Btl_Order final : public Component {
 public:
  void fields(Fields& f) override;
  void Initialize(const BattleScene& btl);

  Btl_Order_node& Node(bool aly, int p) const { return *(aly ? m_chr_node : m_eny_node).at(p); }
  void Node_SetUp(const Chr_Root& chr);  // anew, for an enemy that has changed
  void Node_MoveAll();                   // the living
  void Node_Move(bool aly, int p);
  void Node_SwapGauge(int p) { Node(true, p).SwapGauge(); }

 private:
  Ref<Btl_OrderSO> m_mine_data;
  Ref<Template> m_chr_prefabs, m_eny_prefabs;
  Ref<Object> m_chr_parent, m_eny_parent;
  std::vector<Ref<Sprite>> m_chr_faces;  // by character
  Ref<Object> m_move_dist;               // from a full counter on its left to an empty one
  std::vector<Ref<Btl_Order_node>> m_chr_node, m_eny_node;
};
