#pragma once
#include <optional>

#include "engine/assets/effect_data.h"
#include "engine/ui/graphic.h"

// A monster breathing on a page (Prefabs/parts/monster_preview). It is loaded in the background,
// one at a time, while a wait mark turns; only the one that was asked for last appears.
class MonsterPreview final : public Component {
 public:
  struct Monster {
    std::string effect;
    Vec2 position;
    float scale = 1;
  };

  void fields(Fields& f) override;
  void onDestroy() override { Eff_Release(); }

  void Show(const Monster& monster);
  void Clear();
  // It is drawn above every canvas, so it has to step aside for a window.
  void SetCovered(bool covered) { m_eff_space->setActive(!covered); }
  void Eff_LoadCheck();  // once a frame
  void Eff_Release();    // when the screen is left

 private:
  static constexpr float EFF_LOAD_RAD = -300;                     // degrees a second
  static constexpr float EFF_LOAD_ALPHA = 15, EFF_ALPHA_SPD = 6;  // opacity a second
  static constexpr int ORDER = 100;

  void Eff_Load();
  void Eff_Play(EffectData& effect);
  void Eff_Destroy();
  void TurnWaitMark();

  Ref<Object> m_eff_space;
  Ref<Graphic> m_loading_img;

  std::optional<Monster> m_wanted;  // until it plays
  std::optional<Operation<EffectData>> m_eff_loading;
  std::string m_loading_name;
  int m_eff_ctrl_id = -1;
  float m_eff_alpha = 0;
};
