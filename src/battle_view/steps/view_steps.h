#pragma once
#include <optional>
#include <string>

#include "battle_view/steps/view_data.h"
#include "engine/base/math.h"

class BattleView;

// The steps that there are. Each operation queues one; times are seconds, as they are to pass.
class ViewSteps {
 public:
  ViewSteps(BattleView& view, bool next_play, bool wait_to_finish)
      : m_view(view), m_next_play(next_play), m_wait_to_finish(wait_to_finish) {}

  // --- the screen (steps_stage.cpp)
  void Wait(float time);
  void Fad_In(float time, Color color);   // covers it
  void Fad_Out(float time, Color color);  // clears it
  void Audio_SePlay(int se);
  void BG_FadColor(float grey, float time);
  // What is left out stays as it is. `center` and `offset` are in the world.
  void Pinchi_Update(float time, std::optional<Vec2> center, std::optional<float> zoom,
                     std::optional<Vec2> offset = {});

  // --- cameras
  void Camera_Move(int turn);  // an eCamTurn: the side that gets most of the screen
  void Camera_Move_Tgt(bool aly, int p, float time);
  void Camera_Move_Pos(bool aly, Vec2 goal, float time);
  void Camera_Zoom(bool zoom_out);      // as far as the enemies' rows need it
  void Camera_ShowEnys();               // all of them in the narrow part, beside a command
  void Camera_Zoom_Aly(bool zoom_out);  // as far as the party needs it

  // --- effects and figures, by their handles (steps_effects.cpp)
  struct sChange {
    bool loop = false;
    bool restore = false;  // goes back to what it did before
    bool zoom = false;
  };
  void Eff_Play(int handle);
  void Eff_Change(int handle, int action, float speed, sChange how);
  void Eff_WaitToPlayEnd(int handle, int action, bool skip_frame, bool zoom);
  void Eff_FadIn(int handle, float time);
  void Eff_FadOut(int handle, float time);
  void Eff_ColorOff(int handle);
  void Eff_LoadPlay(bool tgt_aly, int tgt_p, int eff_id, float delay, bool cam_center);
  void Varnek_Break(int p);

  // --- numbers and captions
  void Num_Play(int group, bool aly, bool skip_delay);
  void Num_WaitToEnd(int group, bool aly);
  struct sActView {
    bool aly;
    int kind, val, val_2;  // an eActView and what it names
    Vec2 pos;
    float time, delay;
  };
  void ActView_Show(const sActView& caption);
  void HeadMsg_ShowOnly(const std::string& text, float show, float wait);
  void HeadMsg_HideOnly(float time);

  // --- the windows of allies (steps_windows.cpp)
  void AlyUI_SelectOn(int p);
  void AlyUI_SelectOff(int p);
  void AlyUI_DarkOn(int p);
  void AlyUI_DarkOff(int p);
  void AlyUI_GrayOff(int p);
  void AlyUI_AllGrayOn();
  void AlyUI_AllGrayOff();
  void AlyUI_ShowMove(float time, float delay);
  void AlyUI_ActWindowHide();
  void AlyUI_BuffUpdate(int p);
  void AlyUI_HpUpdate(int p, float time);
  void AlyUI_BpUpdate(int p, float time);

  // --- the windows of enemies, and of both sides
  void EneUI_Show(float time);
  void EneUI_Hide(float time);
  void EneUI_ShowAtIndex(int p, float time);
  void EneUI_HideAtIndex(int p, float time);
  void EneUI_BuffUpdate(int p);
  void EneUI_HPUpdate(int p, float time);
  void ChrUI_StackRelease();

  // --- the order bar
  void OrderUI_FadIn(float time);
  void OrderNodeUI_FadIn(bool aly, int p, float time);
  void OrderNodeUI_FadOut(bool aly, int p, float time);
  void OrderNodeUI_MoveToEnd(bool aly, int p, float time);
  void OrderNodeUI_Reset(bool aly, int p);
  // The only place where a skill changes an action counter.
  void OrderNodeUI_Update(bool aly, int p, float amount, float time);

  // --- the command panel and the option bar (steps_commands.cpp)
  void Cmd_ShowMoveX(float time, float delay);
  void Cmd_HideMoveX(float time, float delay);
  void Option_FadIn(float time);
  void Option_FadInWithout(float time);  // the escape button alone
  void Option_FadOutWithout(float time);
  void Option_DarkOff();

  // --- offered, not used by the game
  void BG_DarkOn();
  void BG_DarkOff();
  void BG_Flash(float wait, float time);
  void Shake_Upd(int level);
  void Eff_MovePos(int handle, Vec2 offset, float time);
  void Eff_SetOrder(int handle, int order);
  void Eff_ToRed(int handle);
  void Num_Create();
  void Num_PlayAll(bool aly);
  void Num_AllEndToWait(bool aly);
  void HeadMsg(const std::string& text, float show, float hold, float hide);
  void AlyUI_Show(float time);
  void AlyUI_Hide(float time);
  void AlyUI_GrayOn(int p);
  void AlyUI_Shake(int p, int level, float time);
  void AlyUI_Flash(int p, float wait, float time);
  void AlyUI_HideMove(float time, float delay);
  void AlyUI_Move(int p, float time, Vec2 pos, bool back_move);  // the face goes to the back
  void AlyUI_TurnSmallOn(float time);
  void AlyUI_TurnSmallOff(float time);
  void AlyUI_SPGauge(int p, int from, int to, int max, float time);
  void ChrUI_Elem(bool aly, int p);
  void Cmd_FadIn(int first, float time);
  void Cmd_FadOut(float time);
  void Cmd_DarkOn(int skip);
  void Cmd_DarkOff(int skip);
  void Cmd_ShowMoveY(float time, float delay);
  void Cmd_HideMoveY(float time, float delay);
  void Option_FadOut(float time);
  void Option_DarkOn();
  void BackBtn_Show();
  void BackBtn_Hide();

 private:
  using Start = std::function<void()>;
  using Show = std::function<void(float rate)>;

  // --- the shapes that steps have (view_steps.cpp)
  void Add(int kind, cViewData::Proc proc);
  void Once(int kind, Start work);
  void Until(int kind, Start start, std::function<bool()> over);
  // `show` gets 0 to 1 over the time, and 1 in the last frame. `head_start` is taken off the time.
  void Timed(int kind, float time, Show show, Start start = {},
             std::function<float()> head_start = {});
  // `count` things that set off one after the other.
  void Staggered(int kind, float time, float delay, std::function<int()> start,
                 std::function<void(int i, float rate)> show, Start end = {});
  // From the figure that is shown when it starts to the value that holds then.
  struct sCount {
    int from, to;
  };
  void Counted(int kind, float time, std::function<sCount()> start,
               std::function<void(int shown, sCount)> show);

  void Fade(int kind, float time, Color color);
  void Camera_Glide(int kind, bool aly, float time, std::function<Vec2()> goal);
  void Camera_Size(int kind, bool aly, bool zoom_out, float far, bool beside_cmd = false);
  void Cmd_MoveCommon_Proc(int kind, float time, float delay, bool showing);

  BattleView& m_view;
  bool m_next_play, m_wait_to_finish;
};
