#pragma once
#include <array>
#include <vector>

#include "engine/ui/controls.h"

// Moves a cursor over the buttons of a screen by the direction keys, and clicks the focused one
// with the confirm key. The buttons form a graph of neighbours.
//
//   <BtnConnector init="0">
//     <cursor object="cursor" addPos="-20 0"/>
//     <btn button="yes_btn" right="1"/>
//     <btn button="no_btn" left="0"/>
//   </BtnConnector>
class BtnConnector final : public Component {
 public:
  enum class eCursorAnim { None, Pingpong_X, Pingpong_Y, Pingpong_Alpha };
  struct eKeyDir {
    enum Value : int { Up, Down, Left, Right, None };
  };
  static constexpr int ATTACH_INIT = 0;

  struct BtnRegister {
    Ref<Button> m_btn;
    // Buttons with the same letter (0 for A) act as one unit: coming in lands on the first usable
    // one in the direction of travel, or beside it.
    int m_attach = ATTACH_INIT;
    int m_id = -1;                              // its place in the list when a layout leaves it out
    std::array<int, 4> m_move{-1, -1, -1, -1};  // ids of the neighbours by eKeyDir, -1 for none
    Ref<Object> m_guide;  // where the cursor goes; else to the button's child "guide" or the button
    void fields(Fields& f);
  };
  struct CursorRegister {
    bool m_dummy_cursor = false;  // the focus moves without being drawn
    Ref<Object> m_cursor;
    bool m_frames = false;  // it lies around the button and takes its size
    Vec2 m_add_pos;
    std::optional<Vec2> m_add_pos_en;  // in English
    bool m_start_show = true;
    bool m_non_find_hk_cursor_hide = true;  // hidden while there are no hard keys
    bool m_key_confirm = true;              // the confirm key clicks the focused button
    bool m_move_confirm = false;            // a move clicks it at once
    bool m_fad_show = false;                // it fades in
    bool m_use_android_back_key = false;    // the back key clicks it, too
    bool m_anim_enable = true;
    eCursorAnim m_anim_type = eCursorAnim::None;
    Ref<Object> m_anim_target;
    bool m_se_play = true;
    int m_se_no = 96;
    void fields(Fields& f);
    void SetCursorAlpha(float alpha);
  };

  CursorRegister m_cursor;
  std::vector<BtnRegister> m_btns;
  int m_btn_init_id = -1;  // the one that has the focus first

  void fields(Fields& f) override;
  void onFrame() override;

  // When a screen opens; the focus goes to that place of the list, or to the first one's id.
  void Initialize(int overwrite_btn_p = -1);
  void KeyProc();  // once a frame, while the screen has the input
  void SetCursorEnable(bool enable, bool is_external = true);
  void SetCursorAlpha(float alpha);
  Object* GetCursorRect() const { return m_cursor.m_cursor; }
  int GetCursorP() const { return m_cursor_p; }  // place in the list, -1 for none
  int GetNeighbour(int p, int dir) const { return SerachCanUsedBtn(p, dir, false); }  // -1 for none
  int GetKeyDir() const { return m_key_dir_hold; }
  bool GetKeyConfirm() const { return m_key_confirm; }  // the last key step clicked the button

  // Building the graph in code. The id of node p is p.
  void Register_BtnLength(int length);
  void Register_Btn(int p, Button& btn, int attach, Object* guide = nullptr);
  void Register_Btn_MoveID(int p, int u, int d, int l, int r);
  void Register_BtnRelease() { m_btns.clear(); }

 private:
  static constexpr int CURSOR_POS_UPDATE_CNT = 5, CURSOR_FADE_CNT = 7;

  bool CanUse(int p) const;
  int FindID(int id) const;
  int Next(int p, int dir) const;  // the neighbour's place, -1 for none
  int SerachCanUsedBtn(int p, int dir, bool self) const;
  int SearchGroup(int p, int dir, int& outside) const;
  void Refresh(int p, bool initialize);
  void SetFocus(int p);
  void PlaceCursor();
  void Confirm();

  bool m_initialized = false, m_cursor_enable = true, m_key_confirm = false, m_back_hold = false;
  int m_cursor_p = -1, m_cursor_pos_update_cnt = 0, m_fad_cnt = 0;
  int m_key_dir_hold = eKeyDir::None;
  Ref<Graphic> m_cursor_img;
};
