#pragma once
#include "engine/ui/graphic.h"
#include "field/widgets/opacity_fade.h"

class Btn_Default;

// The button that examines what lies before the leader. It is there only while something does.
class Map_CheckBtn final : public Component {
 public:
  void fields(Fields& f) override;
  void Initialize();
  void FadRegister(bool enable);
  void Upd();
  void SetAlpha(bool initialize);  // takes over the pad's opacity from the options
  Object& GetObj() const { return m_img->object(); }
  bool Is_CheckBtn_Enable() const { return m_enable; }

 private:
  using eFad = OpacityFade::eFad;
  // Its pulse, around the grey that leaves its picture as it is.
  static constexpr float COLOR_PLAIN = 0.5f, COLOR_MIN = 0.45f, COLOR_MAX = 0.55f,
                         COLOR_TIME = 0.17f;
  static constexpr float SILENT_ALPHA = 0.05f;

  void SetEnable(bool enable);
  void SetFad(eFad fad) { m_fade.Start(fad, m_img->color.a); }
  void SetBtnAlpha(float alpha);
  void SetGrey(float grey);

  Ref<Canvas> m_cvs;
  Ref<Image> m_img;
  Ref<Btn_Default> m_btn;
  bool m_enable = true;
  OpacityFade m_fade;
  float m_alpha_cur = 1;  // what it fades in to
};
