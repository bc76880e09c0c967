#pragma once
#include "menus/common/map_side_screen.h"
#include "menus/remodel/remodel_choice.h"
#include "menus/remodel/remodel_plan_page.h"

// The workshop. The player chooses one of the Varnek that the party rides, plans its levels and
// slots, and has the plan carried out for gold and materials.
class Remodel_Controller final : public MapSideScreen {
 public:
  void fields(Fields& f) override;
  void Initialize(UISwitch map_ui_enable);
  void ProcStart();  // it stays closed when nobody rides
  void MainProc();

 private:
  enum class eRemodelMode { Select_Varnek, Select_Param };

  void Free_Release();
  void SetMode(eRemodelMode mode);
  bool Boxes_Proc();  // true while a message has the frame

  void SelectVarnek_Proc();
  void StepVarnek(int add);
  void ViewCloseCheck();

  void SelectParam_Proc();
  void SelectParam_Button(int unique);
  void ToggleSlot(int slot);
  void SelectParam_Yes();
  void SelectParam_Purasu();
  // `done` is the number of the text that follows a yes.
  void Ask(const std::string& text, Action func_yes, int done);

  Ref<Text> m_title;
  Ref<RemodelChoicePage> m_choice;
  Ref<RemodelPlanPage> m_page;
  Ref<Object> m_back_img;  // dims all behind a question

  UISwitch m_func_map_ui_enable;
  eRemodelMode m_mode = eRemodelMode::Select_Varnek;
  int m_select_party = 0;  // among the riders
  RemodelPlan m_plan;
  int m_notice = -1;  // a text to tell once the question is closed
};
