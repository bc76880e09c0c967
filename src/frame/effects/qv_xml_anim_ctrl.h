#pragma once
#include <vector>

#include "engine/draw/drawable.h"
#include "engine/ui/graphic.h"
#include "frame/buttons/button_types.h"
#include "frame/effects/qv_xml_anim_data.h"

// Plays the actions of a figure: in the world as one mesh, on interface screens as images.
class Qv_XmlAnim_Ctrl final : public Component {
 public:
  struct eViewType {
    enum Value : int { Mesh = 0, RawImage = 10 };
  };
  struct ePlayDirection {
    enum Value : int { Default, Reverse, Pingpong };
  };
  struct ePlayMode {
    enum Value : int { Loop, Limit };
  };
  struct ePlayEndAfter {
    enum Value : int { Hide, AlphaFade, Delete, None };  // the first two leave the last frame, too
  };

  void fields(Fields& f) override;
  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

  void EntryData(Qv_XmlAnim_Data& data, bool editor = false);
  void EntryData(Qv_XmlAnim_Data& data, float play_spd, bool editor);
  // Without reset the tick stays, so that a walk keeps its step when the figure turns.
  void SetAnimationNumber(int number, bool reset);
  void ResetAnimTimer();
  void SetAnimationSpd(float spd) { m_play_speed_scale = spd; }
  void SetLoopON() { m_play_mode = ePlayMode::Loop; }
  void SetLoopOFF(const Action& func = {}, bool func_reset = false, int repeat_cnt = 1,
                  int after = ePlayEndAfter::None);
  void SetViewEnable(bool enable);  // a hidden figure stands still
  void SetLayerName(const std::string& name);
  void GetRawImageData(Texture*& tex, Rect& rect, int id) const;  // a part of the sheet
  void Release();

  Qv_XmlAnim_Data* GetAnimData() const { return m_data; }
  int GetAnimationNumber() const { return m_anim_number; }
  int GetPlayCnt() const { return m_play_cnt; }
  bool IsViewEnable() const { return m_view_enable; }
  bool IsPlayReverse() const;
  MeshRenderer* Mesh_GetRenderer() const { return m_renderer; }

  // A part of the frame being drawn; `part` is its record in the sheet's texture data.
  void AddMesh(const float* part, bool flip_x, bool flip_y, Vec2 pos);
  void AddRawImage(const float* part, bool flip_x, bool flip_y, Vec2 pos);

  int m_view_type = eViewType::Mesh;
  int m_play_direction = ePlayDirection::Default;
  int m_play_mode = ePlayMode::Loop;
  int m_play_limit_count = 0;
  int m_play_end_after = ePlayEndAfter::None;
  float m_play_speed_scale = 1;
  int m_anim_number = 0;
  int m_anim_timer = 0;  // the tick of the action

 private:
  static constexpr float FRAME_BASE_CNT = 0.05f;  // seconds a tick
  static constexpr int PLAY_CNT_LIMIT = 10000;
  static constexpr const char* MAT_CHECK_NAME = "Qv_XmlAnim";
  static constexpr const char* RAW_CTLR_NAME = "controll";
  static constexpr const char* RAW_CHILD_NAME = "anim_";

  void Prepare();
  void Mesh_Prepare();
  void RawImage_Prepare();
  void RawImage_Create();
  void SetPlayStart(int anim);
  bool PlayRound();  // at the action's end; false when there is nothing new to draw
  void PlayEnd();
  void Draw();

  Ref<Qv_XmlAnim_Data> m_data;
  int m_prev_anim_number = -1, m_prev_anim_timer = -1;
  bool m_play_pingpong = false, m_play_end = false, m_func_after_reset = false;
  bool m_view_enable = true;
  Action m_play_end_func;
  float m_frame_cnt_time = 0;
  int m_play_cnt = 0;

  Ref<MeshRenderer> m_renderer;
  Ref<Object> m_raw_ctrl;
  std::vector<Ref<TextureImage>> m_raw_list;
  int m_raw_list_use_length = 0;
};

namespace Util_Game {
// A figure on an interface screen: replaces `create` by a new child of `parent`.
void Create_XmlAnim(Object& parent, Ref<Object>& create, Qv_XmlAnim_Data& xml, int view_type,
                    float playScale, int anim_number);
}  // namespace Util_Game
