#pragma once
#include "engine/scene/fields.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"

// Shows that the game is saving itself: an icon that plays once.
class SaveWriteIconController final : public Component {
 public:
  void fields(Fields& f) override { f("canvas", m_cvs)("icon", m_icon); }
  void onCreate() override;

  void ProcStart();  // from the first picture on, also while it plays
  void SetEnable(bool enable);

 private:
  static constexpr int RAW_LEN = 9;  // pictures side by side in the texture
  static constexpr float RAW_W = 0.109375f, SHOW_TIME = 0.2f;

  Routine Show_Async();

  Ref<Canvas> m_cvs;
  Ref<TextureImage> m_icon;
  RunningRoutine m_show;
};
