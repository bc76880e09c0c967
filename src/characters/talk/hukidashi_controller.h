#pragma once
#include <functional>
#include <string>

#include "engine/ui/graphic.h"

// One speech balloon: a window that pops up over its speaker, with the name and what is said.
class HukidashiController final : public Component {
 public:
  struct eFrameType {
    enum Value : int { None = -1, Default, MindVoice, Shout };
  };
  // Where the window lies, seen from the speaker: Left begins there and Right ends there.
  struct eAnchorX {
    enum Value : int { Left, Center, Right };
  };
  struct eAnchorY {
    enum Value : int { Top, Bottom };
  };
  struct eSceneType {
    enum Value : int { Map, Battle };
  };
  static constexpr int WIN_POS_CAMERA_OUTLINE_CODE = 9999;  // a column or row: the screen's edge
  static constexpr int MES_LIMIT_LINE = 3;

  struct sSetup {
    std::string name, mes;
    int target_id = -1;
    Ref<Object> target;  // none: it stands at `pos`
    int anchor = 0;      // as scripts number the sides
    Vec2 pos;
    int frame_type = eFrameType::Default;
  };

  void fields(Fields& f) override;
  void onCreate() override { Reset(true, true); }
  void onDestroy() override { m_staging.stop(); }

  // Brings the balloon up, after the end of what it showed before. `after` runs once it stands.
  Routine Resister(sSetup setup, std::function<void()> after);
  void RequestStagingDown();
  void Reset(bool awake, bool sprite_reset);
  void SetScene(int scene);  // decides on the size of letters
  void ChangeShowState(bool show);
  void UpdatePosition();
  void UpdatePosition(Vec2 pos);  // in the world
  void SetTapWaitEnable(bool enable);
  void SetTapWaitAlpha(float alpha);

  bool IsActive() const { return m_active; }
  bool CheckStaging() const { return m_staging.running(); }
  int GetTargetID() const { return m_target_id; }
  bool IsTapWait() const { return m_tap_wait_enable; }
  Text* GetMessage() const { return m_mes; }

  static int ConvertAnchorX(int number);
  static int ConvertAnchorY(int number);
  static int ConvertNumberToAnchor(int x, int y);
  // What the window has to have room for, with pages and lines set apart by the given marks.
  static std::string RemoveExtraFromText(const std::string& text, const std::string& page);

 private:
  // The measures of a frame.
  struct sFrame {
    Vec2 margin;       // what the window has beyond its text
    float mask;        // from the edge to what the frame holds
    Vec2 tap_pos;      // of the mark that asks to go on
    float corner_y;    // how far the tail reaches into the window
    Vec2 staging_min;  // the window when it begins to grow
  };
  static const sFrame& GetFrame(int frame_type);
  static constexpr float WIN_MIN_SIZE = 60, TAP_MARGIN_W = 0.5f, CORNER_POS_X = 14,
                         WIN_POS_TOP = 90, WIN_POS_BOTTOM = -10;
  static constexpr float STAGING_UP_TIME = 0.13f, STAGING_DOWN_TIME = 0.09f, MES_SPACE_SIZE = 0.85f;
  static constexpr int NAME_FONT_SIZE = 18, MES_FONT_SIZE = 22, NAME_FONT_SIZE_BTL = 24,
                       MES_FONT_SIZE_BTL = 28;
  static constexpr const char* NAME_ADD_TEXT = "：";

  void VariousSetting(const sSetup& setup);
  Vec2 Mes_Measure(const std::string& mes);
  const Camera* GetCamera() const;
  void Window_Place();
  void Window_Locate();
  void Window_KeepInside(Rect view);
  void Sprite_Set(int frame_type);
  void Corner_Set();
  void StagingProc(bool is_up, std::function<void()> after);
  Routine Staging_Async(bool is_up, Vec2 from, Vec2 to, std::function<void()> after);
  void StagingStop();
  void StagingAfter(bool is_up);

  Ref<Group> m_group;
  Ref<Image> m_window, m_corner, m_tap_wait;
  Ref<Text> m_name, m_mes;
  Ref<Object> m_guide_lt, m_guide_rb;  // two corners of the window
  Ref<Viewport> m_mask;

  bool m_active = false, m_show = false, m_tap_wait_enable = false;
  Ref<Object> m_traking_target;
  int m_target_id = -1;
  int m_frame_type = eFrameType::None;
  int m_anchor_x = eAnchorX::Right, m_anchor_y = eAnchorY::Top;
  float m_shift_x = 0;  // how far the window was pushed back into the view
  Vec2 m_staging_target_size;
  RunningRoutine m_staging;
  bool m_staging_up = false;
  int m_scene = eSceneType::Map;
};
