#pragma once
#include <optional>
#include <vector>

#include "core/singleton_component.h"
#include "engine/assets/settings.h"
#include "engine/scene/template.h"
#include "frame/buttons/button_types.h"

class FadeManagerObject final : public SettingsOf<FadeManagerObject> {
 public:
  Ref<Template> FadeCanvas;  // holds the cover, a FadeSettingInterface
  void fields(Fields& f) override { f("FadeCanvas", FadeCanvas); }
};

// The cover over all scenes.
class FadeSettingInterface {
 public:
  virtual ~FadeSettingInterface() = default;
  virtual float Range() const = 0;
  virtual void SetRange(float range) = 0;  // 0 clear, 1 covered
  virtual void SetFadeColor(Color color) = 0;
};

// Covers the screen and clears it again. A request for the way that already runs keeps that fade's
// time, range and colour; only its end action is added. One for the other way ends the running fade
// at once, without its end actions.
class FadeManager final : public SingletonComponent<FadeManager> {
 public:
  void onCreate() override;
  void onDestroy() override;

  // Raises the cover from min to max, in seconds of game time; 0 is over within the call.
  void FadeOut(float time, Action after = {}, std::optional<Color> color = {}, float min = 0,
               float max = 1) {
    Request(true, time, std::move(after), color, min, max);
  }
  // Lowers it from max to min.
  void FadeIn(float time, Action after = {}, std::optional<Color> color = {}, float min = 0,
              float max = 1) {
    Request(false, time, std::move(after), color, max, min);
  }
  void SetColor(Color color);
  bool IsFading() const { return m_fading; }

 private:
  void Request(bool out, float time, Action after, std::optional<Color> color, float from,
               float to);
  Routine Fade_Async(int fade, float time, float from, float to);
  void SetRange(float range);

  Ref<FadeManagerObject> m_so;
  Ref<FadeSettingInterface> m_ctrl;
  float m_range = 0;
  bool m_fading = false, m_out = false;  // m_out: the way of the running fade
  int m_fade = 0, m_done = 0;            // number of the last fade; how many came to their end
  std::vector<Action> m_func_after;
};
