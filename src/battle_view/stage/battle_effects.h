#pragma once
#include <map>
#include <optional>
#include <string>

#include "core/scene_names.h"
#include "frame/effects/effect_manager.h"

// The effects of a battle: it loads each once, and plays them on the layer of a side. Operations
// on a handle of -1 do nothing.
class BattleEffects final : public Component {
 public:
  void fields(Fields& f) override;
  static std::string Effect_GetPath(const std::string& name);

  // --- rows of the effect table. One that can't be loaded is empty and ends at once.
  bool ViewCtrl_Eff_RegisterInLoading(int id);  // false: the row names no picture
  bool ViewCtrl_Eff_IsLoading() const;
  bool ViewCtrl_Eff_WaitLoading(int id) const;  // true once there is nothing to wait for
  EffectData* ViewCtrl_Eff_GetObj(int id) const;

  // --- they wait unseen for Effect_Play
  int Effect_Create(EffectData& effect, bool aly, EffectManager::Setup setup);
  // Loads it by its name first; `result` gets the handle.
  void Effect_Create(EffectManager::ResultFunc result, const std::string& name, bool aly,
                     EffectManager::Setup setup);
  struct sRowPlay {
    Vec2 pos;
    float speed = 1;  // times that of the row
    float delay = 0;
    bool loop = false;
    bool after_destroy = true;
    int layer = SortingLyaerIDs::BattleViewData;
    int order = 0;
  };
  int Effect_Create(int id, bool aly, const sRowPlay& play);

  static void Effect_Play(int handle);
  static void Effect_Change(int handle, int action, float speed, bool loop, bool restore);
  static void Effect_SetPlayScale(int handle, float speed);
  static void Effect_SetAlpha(int handle, float alpha);
  static void Effect_OrderSet(int handle, int order);
  static void Effect_ColorOff(int handle);
  void Effect_DarkOn(int handle, float alpha) const;
  static void Effect_Remove(int& handle);
  static Vec2 Effect_GetPos(int handle, Vec2 point = {});  // of a point in its own units
  static Rect Effect_GetBounds(int handle);                // of its pictures at rest, in the world
  // Whether it has yet to reach the end of that action.
  static bool Effect_IsAt(int handle, int action);
  static bool Effect_IsOver(int handle);

  void SetDarkColor(Color color) { m_dark = color; }

 private:
  Ref<Object> m_aly_eff_view_space, m_eny_eff_view_space;
  Color m_dark;
  std::map<std::string, Operation<EffectData>> m_eff_load_dic;
};
