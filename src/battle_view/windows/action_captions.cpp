#include "battle_view/windows/action_captions.h"

#include <algorithm>

#include "engine/scene/object.h"

void ActionCaptions::fields(Fields& f) {
  f("allies", m_aly_action_view_space)("enemies", m_eny_action_view_space);
}

ActionViewController& ActionCaptions::Reserve(bool aly, const BattleSceneObject& look) {
  auto& pool = aly ? m_aly_act_view_objs : m_eny_act_view_objs;
  auto free = std::ranges::find_if(pool, [](const auto& caption) { return !caption->IsPlaying(); });
  if (free == pool.end()) {
    Object* space = aly ? m_aly_action_view_space : m_eny_action_view_space;
    free = pool.emplace(free, look.m_actionViewPrefab->copy(space).get<ActionViewController>());
    (*free)->RequestFinish();
  }
  (*free)->RequestPlaying(look);
  return **free;
}
