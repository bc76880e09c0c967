#pragma once
#include <string>
#include <vector>

#include "frame/buttons/btn_anim.h"
#include "frame/buttons/btn_connector.h"
#include "frame/layout/directional_layout_group_custom.h"

// The choice window of event talk: a question, perhaps with the speaker's picture, and a column of
// answers. The layout holds as many answer buttons as a question can have.
class SelectController final : public Component {
 public:
  void fields(Fields& f) override;
  void Initialize();  // closes it
  // `evt` tells that a script asks. tex_rect is the part of the picture that shows, in fractions.
  void Resister(bool evt, const std::string& ques_text, Texture* tex, Rect tex_rect, int sel_cnt,
                const std::vector<std::string>& sel_texts, bool align_left);
  int InputProcess();  // the answer, or -1
  bool IsEnabled() const { return m_enable; }
  void SetEnabled(bool enable);
  void KillRoutine() { m_fade.stop(); }

 private:
  static constexpr float TITLE_ADD_W = 100, TITLE_ADD_H = 125, CHR_ICON_SCALE = 4,
                         CHR_FRAME_ADD = 24, CHR_FRAME_MARGIN = 36;
  static constexpr float QUES_SPACE_Y_3 = 120, QUES_SPACE_Y_4 = 70;
  static constexpr float FADE_IN_TIME = 0.2f, FADE_OUI_TIME = 0.1f;

  static constexpr int FEW_ANSWERS = 2;
  static constexpr float LOW_MARGIN = 54, HIGH_MARGIN = 24;

  void Icon_Setup(Texture* tex, Rect tex_rect);
  void Place(int answers);
  bool IsLeaderIn(Rect area) const;  // from the middle of the screen
  Routine Fade_Async(bool in, float time);

  Ref<Group> m_group;
  Ref<Object> m_title_window;
  Ref<Text> m_title;
  Ref<TextureImage> m_chr_icon;
  Ref<Object> m_chr_frame;
  Ref<DirectionalLayoutGroupCustom> m_layout;
  std::vector<Ref<Btn_Anim>> m_btns;
  std::vector<Ref<Text>> m_btn_texts;
  Ref<BtnConnector> m_hk;

  float m_lowered = 0;
  bool m_enable = false;
  double m_wait_time = 0;
  RunningRoutine m_fade;
};
