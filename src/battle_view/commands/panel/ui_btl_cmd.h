#pragma once
#include <vector>

#include "frame/buttons/btn_default.h"
#include "frame/buttons/btn_press.h"

// One button of the command panel. While it has the focus or is held, it is larger and tells its
// name. Grey is only a colour: whether a command applies is for the turn to decide.
class UI_BtlCmd final : public Component, public DownHandler {
 public:
  static constexpr float SCALE_RATE = 1.5f;

  void fields(Fields& f) override;
  void onCreate() override;
  void onFrame() override;
  void onPointerDown(PointerEvent&) override { ShowDetail(true); }

  void Reset(bool color_reset);
  void SetInteractable(bool enable);
  bool IsInteractable() const { return m_interactable; }
  int GetBtnUniq() const { return m_btn_default->UniqueType; }
  Btn_Press& GetButton() const { return *m_btn; }

  void BeginSelectedAnim();
  void EndSelctedAnim() { Reset(false); }
  bool IsSelected() const { return m_selected; }
  void ShowDetail(bool enable);

 private:
  static constexpr float FRAME_TIME = 0.25f, NAME_ADD_W = 20;

  void SetTint(Color tint);

  Ref<Object> m_parent_rt, m_name_space;
  Ref<Btn_Press> m_btn;
  Ref<Btn_Default> m_btn_default;
  Ref<Image> m_frame, m_icon;
  std::vector<Ref<Sprite>> m_frame_anim_sprites;
  Ref<Sprite> m_frame_unanim_sprite;
  Ref<Text> m_action_name;
  bool m_interactable = true, m_selected = false;
  double m_selected_since = 0;
};
