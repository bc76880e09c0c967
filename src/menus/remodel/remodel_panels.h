#pragma once
#include "frame/buttons/btn_connector.h"
#include "frame/buttons/button_types.h"
#include "menus/remodel/remodel_ctrl.h"

// The panel of a level row: what the plan makes of its value, and the slider that plans it.
class RemodelLevelPanel final : public Component {
 public:
  std::function<void(int change)> on_slide;  // by the player's hand

  void fields(Fields& f) override;
  void onCreate() override;
  void Show(const RemodelPlan& plan, int kind);

 private:
  static constexpr int LEVEL_BAR_W = 580, STOP_BAR_W = 520;

  void Slider_SetW(int level, int stop, int max);
  void Slider_Set(int now, int min, int max);
  void Init_Gauge(int saved, int planned, int stop);

  Ref<Text> m_name, m_now, m_after, m_level;
  Ref<Object> m_level_bar, m_caution;
  Ref<Slider> m_slider;
  Ref<Object> m_base, m_addition, m_removal;  // the parts of the slider's bar
};

// The panel of a slot row: the slots as buttons, and the material that opens them.
class RemodelSlotPanel final : public Component {
 public:
  void fields(Fields& f) override;
  void Open(int slot);  // the focus goes there
  void Show(const RemodelSlots& slots);

  void KeyProc() { m_connector->KeyProc(); }
  // The slot that had the focus before this frame's clicks: only that one is toggled.
  int Slot() const { return m_pos_num; }
  bool FollowFocus();  // true when it has moved

 private:
  Ref<BtnConnector> m_connector;
  Ref<RemodelSlotIcons> m_icons;
  Ref<TextureImage> m_item_icon;
  Ref<Text> m_item_name, m_summary;
  int m_pos_num = 0;
};
