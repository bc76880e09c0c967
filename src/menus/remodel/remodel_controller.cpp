/*
 * Runs the workshop as two modes, one to choose a rider's Varnek and one to plan its changes.
 * MainProc offers the input first to the help window, then to messages and questions, then to the
 * page of the current mode. Clicks and keys become the same button codes, which edit m_plan or
 * lead to Ask. Saved data changes only in the action of a yes. Initialize has to come before
 * ProcStart, which calls the map switch.
 */
#include "menus/remodel/remodel_controller.h"

#include "core/util_math.h"
#include "data/load_data_manager.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/touch_manager.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/menu_input.h"
#include "menus/common/party_walk.h"
#include "menus/common/ware.h"
#include "menus/remodel/kaizou_ui_manager.h"
#include "menus/remodel/remodel_util.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;

namespace {
using Code = eButtonUniqueType;
using Pad = GamePadController;
constexpr int PASSIVE_HELP = Code::Menu_Char_Equip, RAISE_CEILING = Code::Menu_Common_Next_1;

struct sKey {
  bool pressed;
  int code;
};

// The code of the button that was clicked; else that of the first of these keys, with its sound.
int TakeCode(std::initializer_list<sKey> keys) {
  if (const int code = BtnEvent::Take().uniq; code != Code::None) return code;
  // The order of the list is the priority when several keys go down in one frame; the first
  // pressed one wins.
  for (const sKey& key : keys) {
    if (!key.pressed) continue;
    MenuInput::PlaySE(ConstantName::SE_CURSOR_CONFIRM);
    return key.code;
  }
  return Code::None;
}

void TellMissing(int text_id, int item_id) {
  MenuInput::Tell(Format(text_id, {{"<itemname>", Ware(item_id).Name()}}));
}

int RefusalOf(const RemodelPlan& plan) {
  // Gives the text of the first objection, or -1 for none. Gold is asked first, so a plan that is
  // both too dear and too wearing is refused for its price.
  if (!plan.NotOverMoney_Check()) return KAIZOU_GO_NO_ID;
  if (!plan.HasChange()) return KAIZOU_GO_NULL_ID;
  return plan.Check_taikyuu_OK() ? -1 : KAIZOU_GO_TAIKYUU_NG_ID;
}

// What a row of the plan has now, and what it will have.
std::pair<int, int> ChangeOf(const RemodelPlan& plan, int row) {
  if (row < RemodelPlan::KAIZOU_ST_4_LEN)
    return {plan.Value(row, plan.Saved()), plan.Value(row, plan.Planned())};
  const RemodelSlots& slots = plan.Slots(row);
  return {slots.OpenCount(), slots.OpenCount() + slots.NewCount()};
}
}  // namespace

void Remodel_Controller::fields(Fields& f) {
  needed(f)("title", m_title)("choice", m_choice)("plan", m_page)("dim", m_back_img);
}

void Remodel_Controller::Initialize(UISwitch map_ui_enable) {
  SetOpen(false);
  m_func_map_ui_enable = std::move(map_ui_enable);
}

void Remodel_Controller::ProcStart() {
  // Leaves before the party is stopped or the map's UI goes off. SetMode indexes the riders and
  // needs at least one.
  if (PartyWalk::Riders().empty()) return;
  StopParty();
  m_func_map_ui_enable(false);
  SetOpen(true);
  // The slider reports a change against the saved level, not a level: -1 on a saved level 3 plans
  // level 2. The row is asked at each slide, so one callback serves all level rows.
  m_page->Level().on_slide = [self = Ref(this)](int change) {
    self->m_plan.SetChange(self->m_page->Row(), change);
    self->m_page->UpdateYaji_Gra_Var(self->m_plan);
  };
  m_select_party = 0;
  SetMode(eRemodelMode::Select_Varnek);
}

void Remodel_Controller::Free_Release() {
  SetOpen(false);
  m_func_map_ui_enable(true);
}

// Either page begins without a plan.
void Remodel_Controller::SetMode(eRemodelMode mode) {
  const bool planning = mode == eRemodelMode::Select_Param;
  m_mode = mode;
  // Read anew from the saved data at each change of mode or Varnek, so going back drops whatever
  // was planned but not carried out.
  m_plan = RemodelPlan(PartyWalk::Riders()[m_select_party].vnk_id);
  m_choice->object().setActive(!planning);
  m_page->object().setActive(planning);
  if (planning) {
    const std::string& name = LoadDataManager::Instance()->Vnk_GetName(m_plan.VarnekID());
    m_title->setText(Format(KAIZOU_VARNEK_NAME_ID, {{"【名前】", name}}));
    m_page->SelectParam_Init(m_plan);
  } else {
    m_title->setText(GetLocaleText(KAIZOU_VARNEK_TITLE_ID));
    m_choice->Update_Select_Varnek(m_plan);
  }
}

void Remodel_Controller::MainProc() {
  if (!IsEnable()) return;
  // While the help window is open it takes the whole frame, so the page behind it reacts to
  // nothing.
  if (m_choice->IsPsvHelp()) return ViewCloseCheck();
  if (Boxes_Proc()) return;
  MenuInput::CancelClicks(GetBackBtn());
  if (m_mode == eRemodelMode::Select_Param)
    SelectParam_Proc();
  else
    SelectVarnek_Proc();
}

bool Remodel_Controller::Boxes_Proc() {
  // A yes left this notice in an earlier pass. The exchange sets it back to -1, so it is told
  // once.
  if (m_notice != -1) MenuInput::Tell(GetLocaleText(std::exchange(m_notice, -1)));
  if (MenuInput::BoxProc()) return true;
  Kaizou_UIManager& questions = *Kaizou_UIManager::Instance();
  if (!questions.SysMes_IsEnabled()) return false;
  // The frame that ends the question still returns true, so the page doesn't read the answering
  // press as its own.
  if (questions.SysMes_InputProcess()) m_back_img->setActive(false);
  return true;
}

// --- choosing the Varnek

void Remodel_Controller::SelectVarnek_Proc() {
  switch (TakeCode({{Pad::PUSH_LEFT(), Code::Menu_Common_Prev},
                    {Pad::PUSH_RIGHT(), Code::Menu_Common_Next},
                    {Pad::PRESS_TRIANGLE(), PASSIVE_HELP},
                    {Pad::PUSH_CIRCLE_ONE(), Code::Menu_Common_Yes}})) {
    case Code::Menu_Back:
      return Free_Release();
    case Code::Menu_Common_Prev:
      return StepVarnek(-1);
    case Code::Menu_Common_Next:
      return StepVarnek(1);
    case PASSIVE_HELP:
      return m_choice->ViewPsvHelp(true, m_plan.VarnekID());
    case Code::Menu_Common_Yes:
      return SetMode(eRemodelMode::Select_Param);
  }
}

void Remodel_Controller::StepVarnek(int add) {
  const int last = static_cast<int>(PartyWalk::Riders().size()) - 1;
  m_select_party = Util::Clamp_Loop(m_select_party + add, 0, last);
  SetMode(eRemodelMode::Select_Varnek);
}

void Remodel_Controller::ViewCloseCheck() {
  if (!TouchManager::Instance()->CheckTouch(eTouch::Click, false) && !Pad::PUSH_CIRCLE_ONE() &&
      !Pad::PUSH_CROSS_ONE())
    return;
  MenuInput::PlaySE(ConstantName::SE_CANCEL);
  m_choice->ViewPsvHelp(false, m_plan.VarnekID());
  UIManager::Instance()->ResetBtnData();
}

// --- planning

void Remodel_Controller::SelectParam_Proc() {
  m_page->KeyProc();
  const bool level = m_page->IsOnLevel();
  const int code = TakeCode({{Pad::PRESS_TRIANGLE() || Pad::PRESS_SQUARE(), RAISE_CEILING},
                             {level && Pad::PUSH_LEFT(), Code::Menu_Common_Prev},
                             {level && Pad::PUSH_RIGHT(), Code::Menu_Common_Next}});
  if (code == Code::Menu_Back) return SetMode(eRemodelMode::Select_Varnek);
  SelectParam_Button(code);
  // FollowFocus stands on the left so that it runs even when a code was taken. It has to follow
  // SelectParam_Button, where ToggleSlot compares the clicked slot with the focus from before the
  // click.
  if (m_page->FollowFocus() || code != Code::None) m_page->UpdateYaji_Gra_Var(m_plan);
}

void Remodel_Controller::SelectParam_Button(int unique) {
  switch (unique) {
    case Code::Menu_Common_Next:
      if (!m_page->Slots()) m_plan.Raise(m_page->Row());
      return;
    case Code::Menu_Common_Prev:
      if (!m_page->Slots()) m_plan.Lower(m_page->Row());
      return;
    case RAISE_CEILING:
      return SelectParam_Purasu();
    case Code::Menu_Common_Yes:
      return SelectParam_Yes();
    case Code::Menu_Common_Slot_0:
    case Code::Menu_Common_Slot_1:
    case Code::Menu_Common_Slot_2:
      // Relies on the three slot codes being consecutive: Slot_2 minus Slot_0 gives slot 2.
      return ToggleSlot(unique - Code::Menu_Common_Slot_0);
  }
}

void Remodel_Controller::ToggleSlot(int slot) {
  // A click on a slot without the focus plans nothing; once the focus is there, the next click
  // toggles it.
  if (!m_page->Slots() || slot != m_page->Slots()->Slot()) return;
  RemodelSlots& slots = m_plan.Slots(m_page->Row());
  if (slots.Toggle(slot)) return;
  const bool idea = m_page->Row() == RemodelPlan::KAIZOU_ST_IDEA;
  TellMissing(idea ? KAIZOU_IDEA_ITEM_0_ID : KAIZOU_PASS_ITEM_0_ID, slots.ItemID());
}

// --- questions. Their rows lie over the empty lines at the end of the text.

void Remodel_Controller::SelectParam_Yes() {
  if (const int refusal = RefusalOf(m_plan); refusal != -1)
    return MenuInput::Tell(GetLocaleText(refusal));

  // All six rows are set, unchanged ones too, so nothing of an earlier question remains and no
  // reset is needed.
  for (int row = 0; row < RemodelPlan::KAIZOU_ST_LEN; ++row) {
    const auto [now, after] = ChangeOf(m_plan, row);
    Kaizou_UIManager::Instance()->SetKaizouKoumoku(
        row, true, GetLocaleText(Remodel_Util::ROW_TITLES[row]), now, after);
  }
  Ask(
      GetLocaleText(KAIZOU_GO_SELECT_ID) + std::string(RemodelPlan::KAIZOU_ST_LEN, '\n'),
      [this] { m_plan.Apply(); }, KAIZOU_GO_OK_ID);
}

void Remodel_Controller::SelectParam_Purasu() {
  const int vnk_id = m_plan.VarnekID();
  const Ware material(RemodelPlan::ITEM_PURASU_KAIZOU);
  if (SaveDataManager::Instance()->Vnk_IsRemodelMaxEnduranceLimitMax(vnk_id))
    return MenuInput::Tell(GetLocaleText(KAIZOU_TAIKYUU_MAX_ID));
  if (material.Owned() == 0) return TellMissing(KAIZOU_TAIKYUU_ITEM_0_ID, material.id);

  // RaisesLeft gives at least 1, so the row below never promises less than 0.
  const int step = RemodelCeiling::Step(), left = RemodelCeiling::RaisesLeft(vnk_id);
  Kaizou_UIManager& box = *Kaizou_UIManager::Instance();
  // Only rows 2 to 4 are set here; without the reset the others could still show an earlier plan.
  box.InitKaizouKoumoku();
  box.SetKaizouKoumoku(2, true, GetLocaleText(STS_ENDURANCE_ID), m_plan.Ceiling(),
                       m_plan.Ceiling() + step);
  box.SetKaizouKoumoku(3, true, material.Name(), material.Owned(), material.Owned() - 1);
  box.SetKaizouKoumoku(4, true, GetLocaleText(KAIZOU_TAIKYUU_NOKORI_ID), left, left - 1);
  Ask(
      Format(KAIZOU_TAIKYU_SELECT_ID,
             {{"<itemname>", material.Name()}, {"<num>", std::to_string(step)}}),
      [vnk_id] { RemodelCeiling::Raise(vnk_id); }, KAIZOU_TAIKYU_OK_ID);
}

void Remodel_Controller::Ask(const std::string& text, Action func_yes, int done) {
  auto yes = [self = Ref(this), func_yes, done] {
    // func_yes may hold a bare this, as in SelectParam_Yes, so it must not run without self. The
    // redraw comes after it because the plan reads ceiling and endurance from the data that
    // func_yes changes.
    if (!self) return;
    func_yes();
    self->m_page->UpdateYaji_Gra_Var(self->m_plan);
    self->m_notice = done;
  };
  m_back_img->setActive(true);
  Kaizou_UIManager::Instance()->KaizouSetMessage(text, yes, {});
}
