#pragma once
#include <functional>
#include <string>
#include <vector>

#include "frame/buttons/btn_connector.h"
#include "frame/buttons/button_types.h"
#include "frame/layout/directional_layout_group_custom.h"
#include "frame/lists/scroll_rect_custom.h"
#include "menus/save/save_slot.h"

// The screen for saving and loading. It writes saves itself; what follows a load, and its own end,
// are up to whoever opened it. Loading from the title, a cleared game can also be carried over into
// a new one.
class SaveUICtrl final : public Component {
 public:
  struct eProc {
    enum Value : int { Save, Load };
  };
  struct eBackBtn {
    enum Value : int { None, Dialog_Close, Dialog_GotoTitle };  // what it asks before it closes
  };
  using FileAction = std::function<void(int file_number)>;
  static constexpr int SLOT_LENGTH = 4, SLOT_AUTO = 0;  // slot n is file n + 1

  void fields(Fields& f) override;
  void onDestroy() override { Release(); }
  // func_op_skip tells func_take_over, which follows it, whether to skip the opening.
  void Initialize(int proc, int back_func_type, const Action& func_end, const FileAction& func_load,
                  const FileAction& func_take_over, const std::function<void(bool)>& func_op_skip);
  bool InputProc();  // once a frame; always false
  void Release();
  void SetFilterAlpha(float alpha);
  static std::string GetSlotName(int slot);
  static void ShowLoadFailed(int scene_type);  // a SysMesController::eSceneType
  static void ShowWriteFailed(int scene_type, const Action& func_closed = {});

 private:
  struct sPanel {
    Ref<Object> m_obj;
    Ref<BtnConnector> m_hk;
    void fields(Fields& f);
    void SetEnable(bool enable);
    bool IsEnable() const { return m_obj->isActive(); }
    int InputProc();  // the unique code of the pressed button
  };

  void List_Proc();
  void List_Select(int slot);
  bool Back_Check();
  void Back_End();
  void Empty_Show(int slot);
  void Check_SetEnable(bool enable);
  void Check_Proc();
  void Check_Yes();
  void TakeOver_Proc();
  void OpSkip_Proc();
  void Save(int slot);

  int m_proc = eProc::Save, m_back_func_type = eBackBtn::None, m_select_p = -1;
  bool m_write_failed = false;  // still to be told
  Action m_func_end;
  FileAction m_func_load, m_func_take_over;
  std::function<void(bool)> m_func_op_skip;

  Ref<Canvas> m_canvas;
  Ref<Object> m_back_btn, m_top_area, m_take_over_btn;
  Ref<Text> m_header, m_check_header, m_check_yes_text;
  Ref<Graphic> m_filter;
  std::vector<Ref<Save_Slot>> m_slots;
  Ref<Save_Slot> m_check_slot;
  Ref<DirectionalLayoutGroupCustom> m_layout;
  Ref<BtnConnector> m_hk;
  Ref<ScrollRectCustom> m_scroll;
  sPanel m_check, m_take_over, m_op_skip;
};
