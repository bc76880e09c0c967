#pragma once
#include <functional>

// The kinds of presentation steps.
struct eView {
  // clang-format off
  enum Value : int {
    None = -1,
    Wait, Fad_In, Fad_Out,
    Eff_Play, Eff_Change, Eff_WaitToPlayEnd, Eff_FadIn, Eff_FadOut, Eff_MovePos, Eff_SetOrder,
    Eff_Red, Eff_ColorOff, EFF_LoadPlay,
    AlyUI_Show, AlyUI_Hide, AlyUI_SelOn, AlyUI_SelOff, AlyUI_DarkOn, AlyUI_DarkOff, AlyUI_GrayOn,
    AlyUI_GrayOff, AlyUI_AllGrayOn, AlyUI_AllGrayOff, AlyUI_Shake, AlyUI_ShowMove, AlyUI_HideMove,
    AlyUI_Move, AlyUI_ActWindowHide, AlyUI_TurnSmallOn, AlyUI_TurnSmallOff, AlyUI_BufUpdate,
    AlyUI_SPGauge, AlyUI_Flash, AlyUI_HPUpdate, AlyUI_BPUpdate,
    EnyUI_Show, EnyUI_Hide, EnyUI_ShowIndex, EnyUI_HideIndex, EnyUI_BufUpdate, EnyUI_HPUpdate,
    HeadMsg, HeadMsg_ShowOnly, HeadMsg_HideOnly,
    ChrUI_Elem, ChrUI_StackRelease,
    Cmd_FadIn, Cmd_FadOut, Cmd_DarkOn, Cmd_DarkOff, Cmd_ShowMoveX, Cmd_HideMoveX, Cmd_ShowMoveY,
    Cmd_HideMoveY,
    Opt_FadIn, Opt_FadOut, Opt_FadInWithout, Opt_FadOutWithout, Opt_DarkOn, Opt_DarkOff,
    BG_DarkOn, BG_DarkOff, BG_FadColor, BG_Flash,
    BackBtn_Show, BackBtn_Hide,
    Num_Create, Num_Play, Num_PlayAll, Num_WaitToEnd, Num_AllEndToWait,
    Audio_SE_Play, Pinchi_Update, Shake_Upd,
    OrderUI_FadIn, OrderNode_FadIn, OrderNode_FadOut, OrderNode_MoveToEnd, OrderNode_Reset,
    OrderNode_Update,
    ActView_Show,
    Camera_Move, Camera_Move_Tgt, Camera_Move_Pos, Camera_Zoom, Camera_Zoom_Aly,
    Varnek_Break
  };
  // clang-format on
};

// One step of the presentation: queued, then permitted, playing and finished.
class cViewData {
 public:
  // Called once with `init` when the step is permitted, then every frame. True ends the step.
  using Proc = std::function<bool(bool init)>;

  cViewData(int view, bool next_play, bool wait_to_finish, Proc proc)
      : m_view(view),
        m_next_play(next_play),
        m_wait_to_finish(wait_to_finish),
        m_proc(std::move(proc)) {}

  void PermitPlay();
  bool Play();  // whether the next step may start
  bool IsTurnProcessBack() const { return m_playing && (m_finish || !m_wait_to_finish); }
  bool IsDestorySelf() const { return m_finish; }

  const int m_view;  // eView
  const bool m_next_play, m_wait_to_finish;

 private:
  void Finish() { m_finish = m_playing = true; }

  Proc m_proc;
  bool m_permit = false, m_playing = false, m_finish = false;
};
