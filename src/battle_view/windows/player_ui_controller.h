#pragma once
#include "battle_view/windows/chara_ui_controller.h"

class Chr_Aly;

// The window of an ally in the party's row: face, gauges and status icons.
class PlayerUIController final : public CharaUIController {
 public:
  static constexpr float START_POS_X = 1800;  // beyond the screen

  void fields(Fields& f) override;
  // `btn` and `cursor` lie on the stage, where the ally stands.
  void Initialize(Sprite* face, Chr_Aly& chr, Button& btn, Group& cursor,
                  const BattleSceneObject& look);

  // --- choosing
  void SetBtnEnable(bool enable) override;
  void SetCursorEnable(bool enable) { m_cursor->object().setActive(enable); }
  void SetCursorAlpha(float alpha) { m_cursor->opacity = alpha; }
  void SelectON() { m_order_cursor_root->setActive(true); }
  void SelectOFF() { m_order_cursor_root->setActive(false); }
  Object* GetMesWindowGuide() const { return m_mes_window_guide; }

  // --- gauges. Values are on their way from `start` to `end`.
  void HP_SetCurVal(int val, int start, int end);
  void BP_SetCurVal(int val, int start, int end);
  void HP_SetMaxVal();
  void BP_SetMaxVal();
  void BP_SetUI(int start, int end);  // the bar alone
  int HP_GetCurVal() const { return m_hp_cur_val; }
  int BP_GetCurVal() const { return m_bp_cur_val; }
  Object& BP_GetUI() const { return m_bp_bar->object(); }
  void GaugeSwap();  // BP on a machine, HP on foot

  // --- the face
  void DarkON() { SetLook(m_dark_enable, true); }
  void DarkOFF() { SetLook(m_dark_enable, false); }
  void GrayON() { SetLook(m_gray_enable, true); }
  void GrayOFF() { SetLook(m_gray_enable, false); }
  void ChrImgShake(bool is_end, Vec2 offset);
  void ChrImgFlash(float rate);
  void ChrImgSetAlpha(float alpha) { m_chr_img->setOpacity(alpha); }
  void ChrImgOrderFirst() { m_chr_img->object().moveFirst(); }
  void ChrImgSetScale(Vec2 scale) { m_chr_img->object().setScale(scale); }
  // It shrinks toward its lower edge, and grows back to the size that it had.
  void SetSmallInitialize() { m_prev_small_scale = m_chr_img->object().scale(); }
  void SmallProc(float rate);
  void SmallReverseProc(float rate) { SmallProc(1 - rate); }

  // That share of the way that is left.
  void MovePosToTgt(Vec2 tgt, float rate);

  // --- offered, not used by the game
  Object& GetHpRoot() const { return *m_hp_root; }
  void ChrImgOrderLast() { m_chr_img->object().moveLast(); }
  void ChrImgSetPos(Vec2 pos) { m_chr_img->object().setPosition(pos); }
  void ChrImgAddPos(Vec2 delta) { ChrImgSetPos(m_chr_img->object().position() + delta); }
  void ChrImgSetParent(Object& parent);  // it stays where it is on the screen
  void ScaleChange(float time, float tgt_scale);
  void ScaleChange_KillCoroutine() { m_scaling.stop(); }

 private:
  static constexpr float TURN_SMALL_SCALE = 0.8f;
  // The face's material doubles its colour.
  static constexpr float COLOR_DEF = 128 / 255.0f, COLOR_DEAD = 30 / 255.0f,
                         COLOR_STOP = 79 / 255.0f;
  static constexpr Vec2 CHR_IMG_POS[] = {{20, 12}, {25, 12}, {25, 12}, {15, 12}};

  void Buf_Upd_Ext() override { ChrImgSetColor(); }
  void HP_Initialize();
  void BP_Initialize();
  void SetLook(bool& flag, bool on);
  void ChrImgSetColor();
  Routine ScaleChange_Async(float time, float tgt_scale);

  const Chr_Aly* m_sts = nullptr;  // of the same scene
  Ref<Image> m_chr_img;
  Ref<Object> m_order_cursor_root, m_mes_window_guide;
  Ref<Button> m_sts_btn;
  Ref<Group> m_cursor;
  Vec2 m_chr_pos_init;
  Vec2 m_prev_small_scale{1, 1};
  RunningRoutine m_scaling;
  bool m_dark_enable = false, m_gray_enable = false;

  Ref<Object> m_hp_root, m_bp_root;
  Ref<Image> m_hp_bar, m_hp_icon, m_bp_bar, m_bp_icon;
  Ref<Text> m_hp_text, m_bp_text;
  int m_hp_cur_val = 0, m_hp_max_val = 0, m_bp_cur_val = 0, m_bp_max_val = 0;
};
