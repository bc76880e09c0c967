/*
 * Runs the menu's home page and its three windows, for the options, for escaping and for healing.
 * MainProc takes one button event for each call and gives it to the window that is open, or to
 * Top_Proc when none is. Opening or closing the healing window also moves the party display, and
 * opening it builds the list from HealPlan. The button pressed there decides whether humans,
 * machines or both are healed, and the window then closes.
 */
#include "menus/top/menu_top_ctrl.h"

#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "field/map_scene.h"
#include "field/scene/map_menu.h"
#include "frame/buttons/btn_anim.h"
#include "frame/publisher/admob_manager.h"
#include "menus/common/menu_input.h"
#include "menus/common/menu_text.h"
#include "menus/menu_scene.h"
#include "menus/save/save_ui_ctrl.h"
#include "menus/top/top_parts.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

using namespace LocaleTextNames;

namespace {
constexpr Color ENABLE_COLOR{1, 1, 1, 1}, DISABLE_COLOR{0.5f, 0.5f, 0.5f, 1},
    DISABLE_FACE{0.3f, 0.3f, 0.4f, 1};

// The Cure functions return false for an empty plan, which is answered with the cancel sound.
void PlayCureSE(bool cured) {
  MenuInput::PlaySE(cured ? ConstantName::SE_CURE : ConstantName::SE_CANCEL);
}
}  // namespace

void MenuTopCtrl::fields(Fields& f) {
  needed(f)("focus", m_top_connector)("time", m_play_time)("gold", m_gold)("place", m_city_name);
  needed(f)("party", m_chrs)("tips", m_tips)("system", m_option.m_connector);
  needed(f)("escape", m_esc.m_connector)("escapeEntry", m_esc_btn_text);
  needed(f)("escapeText", m_escape_text)("cure", m_cure.m_connector)("cureList", m_cure_scroll);
  needed(f)("partyHome", m_cure_replace_top)("partyInCure", m_cure_replace_cure);
}

void MenuTopCtrl::Initialize() {
  MapScene::Live()->Menu().Menu_SetUnderAlpha(1);
  m_top_connector->Initialize();
  m_option.SetEnable(false);
  Esc_SetEnable(false);
  // Closing this window also moves the party to its home place and calls its Setup, so Initialize
  // needs no call of its own for that.
  Cure_SetEnable(false);
  SetPlayTimeText(true);
  const bool can_escape = LoadDataManager::Esc_IsCanUse();
  // Only the colours change here. Top_Proc asks again on a click, so the grey entry opens nothing.
  m_esc_btn_text->setColor(can_escape ? ENABLE_COLOR : DISABLE_COLOR);
  m_esc_btn_text->object().above<Image>()->setColor(can_escape ? ENABLE_COLOR : DISABLE_FACE);
  CityName_Tips_Display();
}

void MenuTopCtrl::ComeBack() {
  m_chrs->Setup();
}

void MenuTopCtrl::SetPlayTimeText(bool init) {
  const int seconds = SaveDataManager::Instance()->User_GetPlayTime();
  // The exchange stands first in the condition so that the new time is stored in each case. The
  // text is set again only when the second has changed, or when `init` asks for it.
  if (std::exchange(m_play_time_prev, seconds) != seconds || init)
    m_play_time->setText(SaveDataManager::User_GetPlayTimeString(seconds));
}

void MenuTopCtrl::CityName_Tips_Display() {
  const LoadDataManager& data = *LoadDataManager::Instance();
  m_city_name->setText(data.Map_GetName(UserCacheManager::Instance()->m_map_data_p));
  m_tips->TipsSetup(data.TIPS_GetText());
  m_gold->setText(MenuText::Gold(SaveDataManager::Instance()->User_GetGold()));
}

void MenuTopCtrl::MainProc() {
  // While the box has the input, nothing below runs, so the play time shown waits as well.
  if (MenuInput::BoxProc()) return;
  SetPlayTimeText(false);
  MenuInput::CancelClicks(GetBackBtn());
  const BtnEvent event = BtnEvent::Take();
  if (m_esc.IsEnable()) return Esc_Proc(event);
  if (m_cure.IsEnable()) return Cure_Proc(event);
  if (m_option.IsEnable()) return Option_Proc(event);
  Top_Proc(event);
}

void MenuTopCtrl::Top_Proc(const BtnEvent& event) {
  m_top_connector->KeyProc();
  m_tips->TipsProc();
  if (event.IsBack()) return Menu()->Top_MenuEnd();
  if (event.group == BTN_GP_SCREEN) return ChangeMenu(event.sel);
  if (event.group != BTN_GP_TOP) return;
  switch (event.sel) {
    case BTN_TOP_OPT:
      m_option.SetEnable(true);
      break;
    case BTN_TOP_ESC:
      Esc_SetEnable(LoadDataManager::Esc_IsCanUse());
      break;
    case BTN_TOP_CURE:
      Cure_SetEnable(true);
      break;
  }
  // The window would take what the row is about to report for its own.
  if (m_option.IsEnable() || m_esc.IsEnable() || m_cure.IsEnable())
    Btn_Anim::ForgetBelow(m_top_connector->object());
}

// It stays open under the screen that it leads to.
void MenuTopCtrl::Option_Proc(const BtnEvent& event) {
  m_option.KeyProc();
  if (event.IsBack()) return m_option.SetEnable(false);
  if (event.group == BTN_GP_SCREEN) return ChangeMenu(event.sel);
  if (event.group != BTN_GP_OPTION) return;
  switch (event.sel) {
    case BTN_OP_SAVE:
      return Menu()->Save_ChangeTurn(SaveUICtrl::eProc::Save);
    case BTN_OP_LOAD:
      return Menu()->Save_ChangeTurn(SaveUICtrl::eProc::Load);
  }
}

// --- escaping

void MenuTopCtrl::Esc_SetEnable(bool enable) {
  // The name comes from the page's own text, so CityName_Tips_Display has to have set it before
  // the window opens. Initialize may close the window earlier, because closing skips this step.
  if (enable)
    m_escape_text->setText(Format(MENU_ESCAPE_TEXT_ID, {{"【マップ名】", m_city_name->text()}}));
  m_esc.SetEnable(enable);
}

void MenuTopCtrl::Esc_Proc(const BtnEvent& event) {
  m_esc.KeyProc();
  if (event.IsBack()) return Esc_SetEnable(false);
  if (event.uniq != eButtonUniqueType::Menu_Common_Yes) return;
  const UserCacheManager& cache = *UserCacheManager::Instance();
  Menu()->Top_MenuEnd();
  MapScene::Live()->Menu().Menu_SetMapChange(cache.m_escapeMapName, cache.m_escapeLocationIndex);
  // There may be no advert manager, and the escape goes ahead without it.
  if (AdmobManager* adverts = AdmobManager::Instance()) adverts->Admob_View_Warp_Check();
}

// --- healing

void MenuTopCtrl::Cure_SetEnable(bool enable) {
  m_cure.SetEnable(enable);
  m_chrs->object().setParent(enable ? m_cure_replace_cure : m_cure_replace_top, false);
  // On closing, Setup brings the party display up to date with the health that a cure may just
  // have changed.
  enable ? Cure_SetList() : m_chrs->Setup();
}

void MenuTopCtrl::Cure_SetList() {
  HealPlan::Plan plan = HealPlan::CalcHealHuman();
  // Working out a plan uses nothing up, so both halves of the list start from the same stock.
  std::ranges::copy(HealPlan::CalcHealVarnek(), std::back_inserter(plan));
  m_cure_scroll->Register(plan);
  m_cure_scroll->Rebuild();
}

void MenuTopCtrl::Cure_Proc(const BtnEvent& event) {
  m_cure_scroll->KeyProc();
  m_cure.KeyProc();
  if (event.IsBack()) return Cure_SetEnable(false);
  if (event.group != BTN_GP_CURE || event.sel < 0) return;
  // Each line excludes only the button of the other kind, so a button that is neither of the two
  // heals both. The humans come first, and CureVarnek then plans with the stock that they left.
  if (event.sel != BTN_CURE_VARNEK) PlayCureSE(HealPlan::CureHuman());
  if (event.sel != BTN_CURE_HUMAN) PlayCureSE(HealPlan::CureVarnek());
  // The window closes even when nothing was healed.
  Cure_SetEnable(false);
}
