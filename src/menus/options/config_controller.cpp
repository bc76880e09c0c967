/*
 * Runs the options screen: it fills two tabs of rows, switches between them and turns button
 * events into changed settings. Initialize stores the callbacks, fills both pages and opens the
 * game tab; from then on MainProc hands the input to the open tab, which m_proc_type names. An
 * event that is not a click on a row goes on to Util_Proc, which handles leaving and changing
 * tabs.
 */
#include "menus/options/config_controller.h"

#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/publisher/torvu_services.h"
#include "frame/windows/ui_manager.h"
#include "progress/review.h"

using namespace LocaleTextNames;
using eUniq = eButtonUniqueType;

void ConfigController::sPage::fields(Fields& f) {
  needed(f)("space", m_space)("scroll", m_scroll)("layout", m_layout)("focus", m_hk);
}

void ConfigController::fields(Fields& f) {
  needed(f)("tabs", m_tabs)("title", m_top_text)("filter", m_back_filter)("version", m_version);
  needed(f)("languages", m_lan_layout);
  f("game", m_game)("slider", m_sliders)("choice", m_btns)("other", m_other);
  f("language", m_lan_btns);
}

void ConfigController::Initialize(const Action& func_back, const Action& func_data_change,
                                  const Action& func_title_back) {
  m_back_filter->setOpacity(func_title_back ? 0 : m_back_filter->color.a * 2);
  m_func_back = func_back;
  m_func_data_change = func_data_change;
  m_func_title_back = func_title_back;
  // The callbacks must be stored by now: filling the game page already reports through
  // DataChanged, and the other page tests m_func_title_back. Both pages are active while they are
  // laid out; ShowTab then hides the second one and sets m_proc_type back to Game.
  Game_Initialize(true);
  Other_Initialize(true);
  ShowTab(eProc::Game);
  m_tabs->Initialize(eProc::Game);
}

void ConfigController::Destroy() {
  m_func_back = m_func_data_change = m_func_title_back = {};
}

void ConfigController::DataChanged() {
  if (m_func_data_change) m_func_data_change();
}

void ConfigController::ShowTab(int proc) {
  m_game.m_space->setActive(proc == eProc::Game);
  m_other.m_space->setActive(proc == eProc::Other);
  proc == eProc::Game ? Game_Initialize(false) : Other_Initialize(false);
}

// --- a page of rows

void ConfigController::sPage::Setup() {
  m_layout->RunLayout();
  m_hk->Initialize();
  m_scroll->SetVerticalScrollBarActive();
  if (auto* traking = m_scroll->content->get<ScrollTraking>()) traking->ReSetPosition();
}

void ConfigController::sPage::KeyProc() {
  m_hk->KeyProc();
  const int dir = m_hk->GetKeyDir(), p = m_hk->GetCursorP();
  if ((dir != BtnConnector::eKeyDir::Up && dir != BtnConnector::eKeyDir::Down) || p < 0) return;
  // The focused button may sit deep inside its row, so the climb stops at the direct child of the
  // scroll content and the whole row is brought into view.
  const Object* row = &m_hk->m_btns[static_cast<size_t>(p)].m_btn->object();
  while (row->parent() && row->parent() != m_scroll->content.get()) row = row->parent();
  m_scroll->NodeShowPosMove_UseRect(*row);
}

// --- input

bool ConfigController::MainProc() {
  UIManager& ui = *UIManager::Instance();
  // An open box takes the input first, so no row behind it reacts.
  if (ui.SysMes_IsEnabled()) {
    ui.SysMes_InputProcess();
    return true;
  }
  return m_proc_type == eProc::Game ? Game_Proc() : Other_Proc();
}

bool ConfigController::Other_Proc() {
  m_other.KeyProc();
  const auto [sel, uniq, group] = BtnEvent::Take();
  if (sel < 0) return Util_Proc(uniq);
  switch (group) {
    case eOtherBtn::TitleBack:
      Other_TitleBack();
      break;
    case eOtherBtn::Version:
      Other_SetVersion(1 - m_version_type);
      break;
    case eOtherBtn::Eula:
      TorvuEula::ShowPrivacy();
      break;
    case eOtherBtn::Mail:
      Other_Mail();
      break;
    case eOtherBtn::Review:
      Review::RequestReview(true, false);
      break;
    case eOtherBtn::Language:
      Other_Language(sel);
      break;
  }
  return true;
}

bool ConfigController::Util_Proc(int unique) {
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(GetBackBtn());
  m_tabs->KeyProc();
  if (unique == eUniq::Menu_Back) {
    // Destroy empties m_func_back, so a copy is called; after it no member may be touched.
    if (const Action back = m_func_back) back();  // it may release this screen
    return false;
  }
  if (m_tabs->Proc(unique)) ShowTab(m_tabs->Now());
  return true;
}
