#pragma once
#include <cstdint>
#include <vector>

#include "engine/assets/assets.h"
#include "engine/assets/picture.h"

class Qv_XmlAnim_Ctrl;

// The sheet of a figure: parts cut from one picture, frames made of them, and actions that show a
// frame a tick. The tables are flat; the constants name the columns of their records.
class Qv_XmlAnim_Data final : public Asset {
 public:
  static constexpr const char* kExtensions = "sheet";
  static constexpr bool kDecodesInBackground = true;
  static std::unique_ptr<Qv_XmlAnim_Data> decode(const std::string& name,
                                                 std::span<const uint8_t> bytes);
  static std::unique_ptr<Qv_XmlAnim_Data> standIn(const std::string& name);  // shows nothing

  // Rectangles of the picture in pixels, y downwards from its upper edge.
  enum { MODULE_X, MODULE_Y, MODULE_W, MODULE_H, MODULE_LENGTH };
  enum {
    FRAME_SP_START,
    FRAME_SP_CNT,
    FRAME_G_X,
    FRAME_G_Y,
    FRAME_G_W,
    FRAME_G_H,
    FRAME_R_X,
    FRAME_R_Y,
    FRAME_R_W,
    FRAME_R_H,
    FRAME_LENGTH
  };
  // A placed part; y grows downwards. Inverted: 1 left to right, 2 upside down, 3 both.
  enum { SPRITE_MODULE_ID, SPRITE_X, SPRITE_Y, SPRITE_INVERT, SPRITE_LENGTH };
  enum {
    ACTION_SE_START,
    ACTION_SE_CNT,
    ACTION_VX,
    ACTION_VY,
    ACTION_AX,
    ACTION_AY,
    ACTION_LENGTH
  };
  // A part in world units, and its edges as fractions of the picture with y upwards: left, bottom,
  // right, top.
  enum {
    TEXTURE_VERT_W,
    TEXTURE_VERT_H,
    TEXTURE_UV_X,
    TEXTURE_UV_Y,
    TEXTURE_UV_W,
    TEXTURE_UV_H,
    TEXTURE_LENGTH
  };
  static constexpr float TEXTURE_PER_UNIT = 100;
  static constexpr const char* TAG = "Qv_XmlAnim";

  int GetAnimStartTime(int anim, bool reverse) const;
  bool CheckAnimEnd(int anim, int tick, bool reverse) const;
  int GetFrameID(int anim, int tick) const;  // -1 outside the action
  int GetAnimLength(int anim) const;         // in ticks; 0 for an unknown action
  int AnimCount() const { return static_cast<int>(m_actions.size()) / ACTION_LENGTH; }

  // Hand the parts of a frame to the player.
  void DrawProc(int frame, Qv_XmlAnim_Ctrl& player) const;
  void DrawProc_RawImage(int frame, Qv_XmlAnim_Ctrl& player) const;

  Rect GetModule(int id, int tex_height) const;  // in pixels, y upwards
  // Not 0 on frame 0: the figure throws no shadow.
  int GetFrameCY(int frame) const;
  Texture* GetTexture() const { return m_tesxture.get(); }
  void DecodeText(const std::string& name, std::span<const uint8_t> xml);
  void SetTexture(std::unique_ptr<Texture> texture);       // last: works out what follows from it
  int MaxDrawLength() const { return m_max_draw_length; }  // parts of the largest frame
  int ModuleLength() const { return m_module_length; }
  int UserVal_1() const { return m_user_val_1; }  // directions: a Chara_Xml::eXmlType

  std::vector<int16_t> m_modules, m_frames, m_sprites, m_actions;
  std::vector<int16_t> m_sequences;  // the frame of every tick of every action
  std::vector<float> m_texture_data;

 private:
  template <class Call>
  void ForSprites(int frame, const Call& call) const;
  std::unique_ptr<Texture> m_tesxture;
  int16_t m_max_draw_length = -1, m_module_length = -1;
  int m_user_val_1 = -1;
};
