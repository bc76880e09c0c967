#pragma once
#include <vector>

#include "battle_view/windows/action_view_controller.h"

// The captions of both sides. Those that have been read are used again.
class ActionCaptions final : public Component {
 public:
  void fields(Fields& f) override;
  ActionViewController& Reserve(bool aly, const BattleSceneObject& look);  // until it finishes

 private:
  Ref<Object> m_aly_action_view_space, m_eny_action_view_space;
  std::vector<Ref<ActionViewController>> m_aly_act_view_objs, m_eny_act_view_objs;
};
