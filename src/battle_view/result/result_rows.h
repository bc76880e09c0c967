#pragma once
#include "engine/ui/graphic.h"

// An ally on the result screen: his experience counts up, and a new level is cheered.
class Ret_Chr final : public Component {
 public:
  void fields(Fields& f) override;
  void Register(int id);
  bool UpdUI(int total_exp, float rate);  // whether it has reached a new level
  void LavelUpStaging();                  // every frame

 private:
  static constexpr float LEVEL_UP_STAGING_TIME = 2.0f, LEVEL_TEXT_MOVE_DIS = 6,
                         LEVEL_IMG_MOVE_DIS = 12;

  void SetLevel(int lv);
  void SetExp(int exp);

  Ref<Object> m_anim_root, m_create;
  Ref<Text> m_name, m_lv_text, m_exp;
  Ref<Image> m_exp_gauge;
  Ref<Graphic> m_lv_up;
  int m_id = -1, m_lv_prev = -1;
  bool m_proc = false;  // it still counts
  bool m_lv_up_proc = false;
  float m_lv_pos_init_y = 0, m_lv_up_pos_init_y = 0;
  double m_lv_up_start_time = 0;
};

// A drop on the result screen.
class Ret_Item final : public Component {
 public:
  void fields(Fields& f) override;
  void Register(int id, int cnt);

 private:
  Ref<TextureImage> m_icon;
  Ref<Text> m_name, m_cnt;
};

// What a figure shows on its way up to `total`.
inline int CountedUp(int total, float rate) {
  if (rate >= 1) return total;
  return std::max(std::min(TruncToInt(static_cast<float>(total) * rate), total), 0);
}
