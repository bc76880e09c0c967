// The shared windows. A scene whose layout lacks one never opens it.
#include "frame/windows/input_field_manager.h"
#include "frame/windows/list_controller.h"
#include "frame/windows/select_controller.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"

// Passes the calls of the screens on to the controllers of the choice, list, message and name
// entry windows, which hold the state. Each call tests its controller first; without one, a
// command does nothing and a query gives a neutral answer: -1 for a choice, 0 for a list position
// or jump, false for the rest. The options of a message box split in two: some have to be set
// before SysMes_Register, others while the box is open.
void UIManager::Select_Resister(bool evt, const std::string& ques_text, Texture* tex, Rect tex_rect,
                                int sel_cnt, const std::vector<std::string>& sel_texts,
                                bool align_left) {
  if (m_sel_ctrl)
    m_sel_ctrl->Resister(evt, ques_text, tex, tex_rect, sel_cnt, sel_texts, align_left);
}

// Without the window this is the same -1 as for no answer yet, so a caller that waits for an
// answer can't tell the two apart; Select_IsEnabled can.
int UIManager::Select_InputProcess() {
  return m_sel_ctrl ? m_sel_ctrl->InputProcess() : -1;
}

bool UIManager::Select_IsEnabled() const {
  return m_sel_ctrl && m_sel_ctrl->IsEnabled();
}

void UIManager::List_Register(int view_pos, int width_len, const std::vector<std::string>& title,
                              const std::vector<int>& block, int now_pos) {
  if (m_list_ctrl) m_list_ctrl->Register(view_pos, width_len, title, block, now_pos);
}

int UIManager::List_InputProcess() {
  return m_list_ctrl ? m_list_ctrl->MainProc() : -1;
}

// Without a list the 0 can't be told from a real 0 of the controller.
int UIManager::List_Jump(int row) const {
  return m_list_ctrl ? m_list_ctrl->Get_Jump_Event(row) : 0;
}

void UIManager::List_SetEnable(bool enable) {
  if (m_list_ctrl) m_list_ctrl->SetEnable(enable);
}

// List_Release returns this value too, so a change here reaches both.
int UIManager::List_Back() const {
  return m_list_ctrl ? m_list_ctrl->m_read_pos_prev : 0;
}

bool UIManager::List_IsEnabled() const {
  return m_list_ctrl && m_list_ctrl->m_enable;
}

void UIManager::SysMes_Register(const sSysMes& box) {
  if (m_sysmes_ctrl) m_sysmes_ctrl->Register(box);
}

// Without a box this stays false, so don't wait for its closing unless SysMes_IsEnabled was true.
bool UIManager::SysMes_InputProcess() {
  return m_sysmes_ctrl && m_sysmes_ctrl->InputProcess();
}

bool UIManager::SysMes_Finish(bool func_yes, bool func_no) {
  return m_sysmes_ctrl && m_sysmes_ctrl->Finish(func_yes, func_no);
}

bool UIManager::SysMes_IsEnabled() const {
  return m_sysmes_ctrl && m_sysmes_ctrl->IsEnable();
}

// SysMes_IsEnabled comes first because it also covers a missing controller, which the second call
// would dereference.
bool UIManager::SysMes_HasButtons() const {
  return SysMes_IsEnabled() && m_sysmes_ctrl->HasButtons();
}

bool UIManager::SysMes_IsEvtEnabled() const {
  return m_sysmes_ctrl && m_sysmes_ctrl->IsEvtEnable();
}

// Waits in the controller for the next box, so it goes before SysMes_Register.
void UIManager::SysMes_SetEvtEnable(bool enable) {
  if (m_sysmes_ctrl) m_sysmes_ctrl->m_evt_enable_set = enable;
}

void UIManager::SysMes_SetTextAlign(int align) {
  if (m_sysmes_ctrl) m_sysmes_ctrl->m_text_align_set = align;
}

// Takes the count alone; the overload below takes one text and its index.
void UIManager::SysMes_MultiText_Register(int cnt) {
  if (m_sysmes_ctrl) m_sysmes_ctrl->MultiText_Register(cnt);
}

void UIManager::SysMes_MultiText_Register(int index, const std::string& text) {
  if (m_sysmes_ctrl) m_sysmes_ctrl->MultiText_Register(index, text);
}

void UIManager::SysMes_Icon_Register(int id, int type, const std::string& text, bool anchor_top) {
  if (m_sysmes_ctrl) m_sysmes_ctrl->Icon_Register(id, type, text, anchor_top);
}

void UIManager::SysMes_Fad_Register(bool use_in, bool use_out, float in_time, float out_time) {
  if (m_sysmes_ctrl) m_sysmes_ctrl->Fad_Register(use_in, use_out, in_time, out_time);
}

// Belongs after the box is opened, as BountyRewardCtrl::Accept does it.
void UIManager::SysMes_SetBtnSE(int yes_se, int no_se) {
  if (m_sysmes_ctrl) m_sysmes_ctrl->SetBtnSe(yes_se, no_se);
}

void UIManager::SysMes_SetHKBackBtnSkip() {
  if (m_sysmes_ctrl) m_sysmes_ctrl->m_hk_cross_btn_skip = true;
}

void UIManager::InputField_ProcStart(int id) {
  if (m_input_field_ctrl) m_input_field_ctrl->ProcStart(id);
}

// False without a name field as well, so a loop that runs while this is true ends at once.
bool UIManager::InputField_InputProc() {
  return m_input_field_ctrl && m_input_field_ctrl->InputProc();
}
