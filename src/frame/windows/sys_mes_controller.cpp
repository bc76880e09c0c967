/*
 * Runs a modal box from opening through its pages to the answer. The request methods store
 * settings for the next box, and Register uses up their flags with std::exchange, so they must be
 * called before it and hold for one box. InputProcess, polled each frame, reads taps or button
 * events and hands them to Finish, which runs the actions and then turns the page or closes.
 * m_routine holds the running fade or page turn, and input waits until it has ended.
 */
#include "frame/windows/sys_mes_controller.h"

#include "characters/character_manager.h"
#include "core/draw_order.h"
#include "core/util_extension.h"
#include "core/util_text.h"
#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/touch_manager.h"
#include "frame/scenes/base_scene.h"
#include "frame/windows/item_ui_data_view.h"
#include "frame/windows/ui_manager.h"

namespace {
// "Go%rnow" becomes two lines.
std::string BreakLines(std::string text) {
  Util::ReplaceAll(text, "%r", "\n");
  return text;
}
}  // namespace

void SysMesController::fields(Fields& f) {
  needed(f)("group", m_cvs_group)("window", m_window)("text", m_text)("textGroup", m_text_group);
  needed(f)("buttonRow", m_btn_space)("focus", m_hk);
  f("canvas", m_canvas)("buttons", m_btn_anim)("labels", m_btn_text)("tapMark", m_tap_img);
  f("filter", m_back_filter)("back", m_back_btn)("icon", m_icon_img)("iconText", m_icon_text);
}

void SysMesController::Initialize() {
  m_enable = m_multi_use_enable = false;
  m_multi_use_cnt = 0;
  SetEnable(false);
}

void SysMesController::SetEnable(bool enable) {
  if (m_canvas) m_canvas->setEnabled(enable);
}

void SysMesController::ResetBtnFunction() {
  m_box.func_yes = m_box.func_no = m_box.func_util = {};
}

// --- requests for the next box

void SysMesController::MultiText_Register(int cnt) {
  // A count of 0 or less takes the request back, and the box shows its own text. Pages that are
  // not filled afterwards stay empty but still have to be turned.
  m_multi_use_enable = cnt > 0;
  m_multi_texts.assign(static_cast<size_t>(std::max(cnt, 0)), "");
}

// Call it after the version with a count, which empties the texts; an index outside the pages is
// ignored.
void SysMesController::MultiText_Register(int p, const std::string& text) {
  if (p >= 0 && p < std::ssize(m_multi_texts))
    m_multi_texts[static_cast<size_t>(p)] = BreakLines(text);
}

void SysMesController::Fad_Register(bool use_in, bool use_out, float in_time, float out_time) {
  m_use_fad_in = use_in;
  m_use_fad_out = use_out;
  m_fad_in_time = in_time < 0 ? FAD_IN_TIME : in_time;
  m_fad_out_time = out_time < 0 ? FAD_OUT_TIME : out_time;
}

void SysMesController::Icon_Register(int id, int type, const std::string& text, bool anchor_top) {
  if (!m_icon_img || !m_icon_text) return;
  m_icon_enable = true;
  m_icon_anchor_top = anchor_top;
  ItemUIDataView::SetIcon(*m_icon_img, type, id, 1, false);
  m_icon_text->setText(text);
  Object& caption = m_icon_text->object();
  // Pivot and anchor are opposite, so the caption stands outside its parent: its lower edge 7.5
  // above the parent's top, or its upper edge 32.5 below the parent's bottom.
  caption.setPivot({0.5f, anchor_top ? 0.0f : 1.0f});
  Util_Extension::SetAnchorBoth(caption, {0.5f, anchor_top ? 1.0f : 0.0f});
  Util_Extension::SetAnchoredPositionY(caption, anchor_top ? ICON_TOP_Y : ICON_BTM_Y);
}

// Has to follow Register, because Buttons_Setup puts the default sounds back for a box with
// buttons.
void SysMesController::SetBtnSe(int yes_se, int no_se) {
  m_btn_anim[0]->SeName = yes_se;
  m_btn_anim[1]->SeName = no_se;
}

// --- opening

void SysMesController::Register(const sSysMes& box) {
  // The fade-out of the previous box would otherwise end by switching off the canvas of this one.
  m_routine.stop();
  m_enable = true;
  m_evt_enable = std::exchange(m_evt_enable_set, false);
  m_text_align = std::exchange(m_text_align_set, eAlign::Center);
  m_box = box;
  m_hk_cross_btn_skip = false;

  if (BaseScene* scene = box.type == eSceneType::Field ? BaseScene::Live() : nullptr)
    scene->UI_HideProc(false, true);
  if (box.type == eSceneType::Field || box.type == eSceneType::Field_UI_Skip)
    if (CharacterManager* characters = CharacterManager::Instance()) characters->Player_Stop();

  m_canvas->setRank(box.is_fad_overlay ? DrawOrder::kWindowOverCover : DrawOrder::kWindow);
  SetEnable(true);
  if (m_back_filter) {
    m_back_filter->object().setActive(box.use_back_filter);
    m_back_filter->interactable = !box.skip_filter_touch;
  }
  if (m_back_btn) m_back_btn->setActive(box.use_back_btn);
  if (m_tap_img) m_tap_img->setOpacity(0);
  Window_Setup();
  Buttons_Setup();

  // The fade-out is needed only when Finish closes this box, so its flag is kept aside and the
  // request is cleared for the next one.
  m_use_fad_out_keep = std::exchange(m_use_fad_out, false);
  // Without a requested fade the time is 0, and Fade_Async skips its loop and goes straight to
  // full opacity.
  const float fade = std::exchange(m_use_fad_in, false) ? m_fad_in_time : 0;
  WaitInput(fade);
  m_routine = start(Fade_Async(true, fade));
}

void SysMesController::Buttons_Setup() {
  m_btn_space->setActive(HasButtons());
  if (!HasButtons()) return;
  const int count = m_box.ButtonCount();
  m_btn_text[0]->setText(LocaleTextNames::GetLocaleText(m_box.text_yes));
  m_btn_text[1]->setText(LocaleTextNames::GetLocaleText(m_box.text_no));
  float label = m_btn_text[0]->preferredWidth();
  // Both buttons get the width of the wider label; the second label counts only if its button
  // shows.
  if (count == 2) label = std::max(label, m_btn_text[1]->preferredWidth());

  for (int i = 0; i < 2; ++i) {
    Object& btn = m_btn_anim[i]->object();
    const float side = count == 1 ? 0 : i == 0 ? 1 : -1;  // yes stands on the right
    btn.setActive(i < count);
    // By default each of two buttons grows outwards from its inner edge: yes has pivot 0 at 70, no
    // has pivot 1 at -70, which leaves a gap of 140 whatever their width. A single button is
    // centred.
    btn.setPivot({m_rules.btn_pivot_center ? 0.5f : 0.5f - side / 2, 0.5f});
    btn.setPosition({side * BTN_MARGIN_CENTER, 0});
    // A label 200 wide gives 368; one of 100 would give 268 and is raised to 320.
    btn.setSize({std::max(BTN_MIN_W, label + BTN_TEXT_MARGIN_W), BTN_MIN_H});
    m_btn_anim[i]->Reset();
  }
  SetBtnSe(ConstantName::SE_CURSOR_CONFIRM, ConstantName::SE_CANCEL);
  m_hk->Initialize(m_box.overwrite_cur_no);
}

void SysMesController::Window_Setup() {
  const bool pages = std::exchange(m_multi_use_enable, false);
  const bool icon = std::exchange(m_icon_enable, false);
  if (!pages) m_multi_texts = {BreakLines(m_box.text)};
  // Counts the pages after the first: 2 for three pages, and 0 for a single text, which lets the
  // first Finish close the box.
  m_multi_use_cnt = m_multi_texts.size() - 1;

  constexpr Align kAligns[] = {Align::MiddleLeft, Align::MiddleCenter, Align::MiddleRight};
  m_text->setAlign(kAligns[std::clamp<int>(m_text_align, eAlign::Left, eAlign::Right)]);
  m_text->setColor(ConstantName::GetTextColor_Default());
  m_text_group->opacity = 1;

  // As large as the largest page.
  Vec2 size;
  // Width and height are taken separately: pages of 500 x 80 and 300 x 120 give 500 x 120. The
  // window thus keeps its size when a page is turned.
  for (const std::string& page : m_multi_texts) {
    m_text->setText(page);
    size = {std::max(size.x, m_text->preferredWidth()),
            std::max(size.y, m_text->preferredHeight())};
  }
  m_text->setText(m_multi_texts.front());
  m_text->object().setSize(size);
  Util_Extension::SetAnchoredPositionY(m_text->object(), !icon               ? TEXT_POS_Y_DEF
                                                         : m_icon_anchor_top ? TEXT_POS_Y_ICON_TOP
                                                                             : TEXT_POS_Y_ICON_BTM);
  if (m_icon_text) {
    m_icon_text->object().setActive(icon);
    Util_Extension::UpdatePreferredSize(*m_icon_text, true, false);
  }
  Util_Extension::SetAnchoredPositionY(*m_window,
                                       HasButtons() ? WINDOW_POS_BTN_Y : WINDOW_POS_DEF_Y);
  // With the default rules a text of 300 x 120 gives 550, raised to 650, by 370; an icon adds 60
  // to the height, but not with pages.
  m_window->setSize({std::max(size.x + m_rules.window_add_w, WINDOW_MIN_SIZE_W),
                     size.y + WINDOW_ADD_SIZE_H + (icon && !pages ? WINDOW_ADD_SIZE_ICON_Y : 0)});
  LayoutContent();
}

void SysMesController::WaitInput(float time) {
  // After a fade of 0.1 seconds input opens 0.6 seconds after Register, or 0.1 with skip_wait.
  m_wait_timer = Time::now() + time + (m_box.skip_wait ? 0 : WAIT_TIME);
}

Routine SysMesController::Fade_Async(bool in, float time) {
  for (const double end = Time::now() + time; Time::now() < end; co_yield Wait::frame()) {
    const float rest = Util::RestRate(end, Time::now(), time);
    m_cvs_group->opacity = in ? 1 - rest : rest;
  }
  m_cvs_group->opacity = in ? 1 : 0;
  // The canvas has to stay on until here, or the fade-out would not be seen.
  if (!in) SetEnable(false);
}

// --- input

bool SysMesController::InputProcess() {
  if (!m_enable || m_routine.running() || Time::now() < m_wait_timer) return false;
  return HasButtons() ? Btn_Process() : Tap_Process();
}

bool SysMesController::Tap_Process() {
  // TAP_FLASH_TIME is a rate: twice the clock, modulo 2, runs from 0 to 2 in a second, so the mark
  // brightens and dims once a second. Taking the remainder before the cast to float keeps it exact
  // when the clock is large.
  if (m_tap_img)
    m_tap_img->setOpacity(
        Util::Pingpong(static_cast<float>(std::fmod(Time::now() * TAP_FLASH_TIME, 2)), 1));

  TouchManager* touch = TouchManager::Instance();
  if (GamePadController::PUSH_BACK_ONE() || GamePadController::PUSH_CIRCLE_ONE() ||
      (touch && touch->CheckTouch(eTouch::Click, false)) || TouchManager::IsOtherFingerDown())
    return Finish(false, false);

  if (!m_box.use_back_btn) return false;
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(m_back_btn);
  const BtnEvent event = BtnEvent::Take();
  const bool heard = m_rules.btn_group < 0 || event.group == m_rules.btn_group;
  return heard && event.IsBack() && Finish(false, false);
}

bool SysMesController::Btn_Process() {
  m_hk->KeyProc();
  if (!m_hk_cross_btn_skip && GamePadController::PUSH_CROSS_ONE())
    UIManager::RequestBtnClick(CrossTarget());

  // Take empties the store whatever it holds, so a click from another group is dropped here and
  // not kept for later.
  const BtnEvent event = BtnEvent::Take();
  if (m_rules.btn_group >= 0 && event.group != m_rules.btn_group) return false;
  switch (event.uniq) {
    case eButtonUniqueType::Menu_Common_Yes:
      return Finish(true, false);
    case eButtonUniqueType::Menu_Common_No:
      return Finish(false, true);
    case eButtonUniqueType::Menu_Back:
      if (!m_box.is_no_unique) return Finish(false, true);
      // An empty action still lets func_util run; func_no is left out.
      Answer({});
      return Finish(false, false);
  }
  return false;
}

// Called only for a box with buttons, as the last line needs at least one: a single button stands
// for the cross itself, and of two it is no. On nullptr the press does nothing.
Object* SysMesController::CrossTarget() const {
  if (m_box.use_back_btn) return m_back_btn;
  if (m_box.use_back_filter && m_box.skip_filter_touch && m_rules.filter_stops_cross)
    return nullptr;
  return &m_btn_anim[m_box.ButtonCount() - 1]->object();
}

// --- closing

void SysMesController::Answer(Action func) {
  // Copied first, because func may open another box, and Register would then overwrite m_box.
  const Action after = m_box.func_util;
  if (func) func();
  if (after) after();
}

bool SysMesController::Finish(bool func_yes, bool func_no) {
  if (func_yes) Answer(m_box.func_yes);
  if (func_no) Answer(m_box.func_no);
  if (m_tap_img) m_tap_img->setOpacity(0);
  m_routine.stop();
  // While pages are left the box stays open and the caller keeps polling. Any actions asked for
  // have already run, so an answer given on an early page runs them there.
  if (m_multi_use_cnt > 0) {
    m_routine = start(NextPage_Async());
    return false;
  }
  if (BaseScene* scene = m_box.type == eSceneType::Field ? BaseScene::Live() : nullptr)
    scene->UI_ShowProc(false, true);
  ResetBtnFunction();
  // The box counts as closed from here on, though its canvas stays visible until the fade is
  // through.
  m_enable = false;
  // Its click would come in late, to the screen behind.
  if (m_back_btn) m_back_btn->setActive(false);
  m_routine = start(Fade_Async(false, m_use_fad_out_keep ? m_fad_out_time : 0));
  UIManager::Instance()->ResetBtnData();
  return true;
}

Routine SysMesController::NextPage_Async() {
  const double end = Time::now() + MULTI_HIDE_TIME;
  for (; Time::now() < end; co_yield Wait::frame())
    m_text_group->opacity = Util::RestRate(end, Time::now(), MULTI_HIDE_TIME);
  --m_multi_use_cnt;
  // The counter is lowered first: with three pages it goes from 2 to 1, which gives index 3 - 1 -
  // 1 = 1, the second page.
  m_text->setText(m_multi_texts[m_multi_texts.size() - 1 - m_multi_use_cnt]);
  m_text_group->opacity = 1;
  // Starts the wait anew, so that quick tapping doesn't skip the page unread.
  WaitInput(0);
}
