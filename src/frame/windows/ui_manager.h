#pragma once
#include <limits>
#include <optional>
#include <string>
#include <vector>

#include "core/singleton_component.h"
#include "engine/ui/graphic.h"
#include "frame/buttons/btn_event.h"
#include "frame/windows/save_write_icon_controller.h"
#include "frame/windows/sys_mes.h"

class Btn_Default;
class InputFieldManager;
class ListController;
class SelectController;
class SysMesController;

// The last click of each kind of button, until a screen asks for it.
struct sBtnTemp {
  int m_group = -1;  // of the button that reported last, whatever its kind
  bool m_is_yes_no = false;
  bool m_ret_yes_no = false;  // it was Yes
  bool m_is_select = false;
  int m_ret_select = -1;
  bool m_is_uniq = false;
  int m_ret_uniq = eButtonUniqueType::None;
  void Initialize() { *this = {}; }
};

// The interface: what buttons report, the input lock, and the windows that all screens share.
//
// No screen talks to a button. A click is kept here, and the screen in charge asks for it once a
// frame with BtnEvent::Take(), which takes everything: nobody else may ask in that frame.
class UIManager final : public SingletonComponent<UIManager> {
 public:
  void fields(Fields& f) override;
  void onCreate() override;
  void onStart() override;
  void onDestroy() override;
  void Initialize();
  void UtilUI_LocaleSetup();  // the current language for the texts of the shared windows

  // --- what was clicked
  // Gives a button the action that reports its clicks. One that has nothing to report becomes a
  // Default one, which stays silent.
  void BtnEvtRegister(Btn_Default& btn);
  // The event of one kind: 1 for yes and no, the select index or the unique code; -1 for none.
  int GetBtnEvt(int act, bool skip_clear = false);
  BtnEvent GetAllBtnEvt();
  void ResetBtnData() { m_btns.Initialize(); }
  int GetBtnGroup() const { return m_btns.m_group; }

  // --- input
  // Locks touches of interface elements, and drops what was clicked. Synthetic clicks still arrive.
  void SetEventSystemEnable(bool enable);
  bool GetEventSystemEnable() const;
  // To the handlers of that object only: how hard keys press the buttons of the screen.
  static void RequestBtnClick(Object* tgt);
  static void RequestBtnDown(Object* tgt);
  static void RequestBtnUp(Object* tgt);
  static bool CheckSelectedObject();
  static void ClearSelectedObject();

  // --- the choice window
  void Select_Resister(bool evt, const std::string& ques_text, Texture* tex, Rect tex_rect,
                       int sel_cnt, const std::vector<std::string>& sel_texts, bool align_left);
  int Select_InputProcess();  // the answer, or -1
  bool Select_IsEnabled() const;

  // --- the list window of scripts
  void List_Register(int view_pos, int width_len, const std::vector<std::string>& title,
                     const std::vector<int>& block, int now_pos);
  int List_InputProcess();  // the chosen row, or -1
  int List_Jump(int row) const;
  void List_SetEnable(bool enable);
  int List_Back() const;  // the read position that the list was opened with
  int List_Release() const { return List_Back(); }
  bool List_IsEnabled() const;

  // --- the message box
  void SysMes_Register(const sSysMes& box);
  bool SysMes_InputProcess();  // true in the frame in which it closes
  bool SysMes_Finish(bool func_yes, bool func_no);
  bool SysMes_IsEnabled() const;
  bool SysMes_IsEvtEnabled() const;
  bool SysMes_HasButtons() const;
  // For the box that is opened next:
  void SysMes_SetEvtEnable(bool enable);
  void SysMes_SetTextAlign(int align);  // SysMesController::eAlign
  void SysMes_MultiText_Register(int cnt);
  void SysMes_MultiText_Register(int index, const std::string& text);
  void SysMes_Icon_Register(int id, int type, const std::string& text, bool anchor_top);
  void SysMes_Fad_Register(bool use_in, bool use_out, float in_time, float out_time);
  // For the open one:
  void SysMes_SetBtnSE(int yes_se, int no_se);
  void SysMes_SetHKBackBtnSkip();

  // --- name entry
  void InputField_ProcStart(int id);
  bool InputField_InputProc();  // true while it takes the input

  // --- the caption. Place and size are fractions of the reference screen.
  // horizontal_align: 0 left, 2 centre, anything else right. Without a colour the last one stays.
  void Telop_Show(const std::string& text, float x, float y, float w, float h,
                  std::optional<Color> color, bool evt, int horizontal_align);
  bool Telop_IsShown() const;
  bool Telop_Proc();  // true in the frame in which it begins to close
  void Telop_SetHideTime(float time);

  Ref<SaveWriteIconController> m_save_write_icon;

 private:
  static constexpr const char* TELOP_WINDOW = "Canvas_Telop/Window";
  static constexpr const char* TELOP_TAP_IMG = "Canvas_Telop/tap_img_area/tap_img";
  static constexpr float TELOP_TAP_IMG_FLASH_SPD = 1.9f, TELOP_FADE_TIME = 0.1f,
                         TELOP_WAIT_TIME = 0.2f;

  void Telop_Initialize();
  void Telop_SetEnable(bool enable);
  void Telop_SetColor(Color color);
  void Telop_KillRoutine();
  void Telop_SetTapAlpha(float alpha);  // 0 hides it
  void Telop_Close();
  void Telop_SetAlpha(float alpha);
  Routine Telop_Proc_Active(bool active, float time);

  sBtnTemp m_btns;
  Ref<SelectController> m_sel_ctrl;
  Ref<SysMesController> m_sysmes_ctrl;
  Ref<InputFieldManager> m_input_field_ctrl;
  Ref<ListController> m_list_ctrl;

  Ref<Canvas> m_telop_canvas;
  Ref<Object> m_telop_window;
  Ref<Graphic> m_telop_tap_img;
  RunningRoutine m_telop_fade;
  // Until then it takes no input.
  double m_telop_waitTime = 0;
  double m_telop_auto_hide_time = 0;
  bool m_telop_now_evt = false, m_telop_auto_hide = false, m_telop_tap_fade_sign = true;
};
