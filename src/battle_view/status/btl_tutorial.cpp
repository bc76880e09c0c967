/*
 * Walks through a fixed chain of states, one Proc call per frame: darken, swing the arrow, open
 * the window with its button locked, wait for the button, brighten again. The timed states share
 * m_end_time, which SetNextProc sets together with the state, while the arrow runs on its own
 * counter. At the end Initialize puts everything back to Init, and the battle is asked to go on
 * with its turn.
 */
#include "battle_view/status/btl_tutorial.h"

#include "battle_view/battle_view.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/optional_ui.h"
#include "frame/windows/ui_manager.h"

std::string e_tuto_tgt::GetText(int e) {
  using namespace LocaleTextNames;
  if (e == Btl_Tutorial::eTgt::Order) return GetLocaleText(TUTO_BTL_ORDER_ID);
  return e == Btl_Tutorial::eTgt::SP ? GetLocaleText(TUTO_BTL_SP_ID) : "";
}

void Btl_Tutorial::fields(Fields& f) {
  needed(f)("window", m_window)("scroll", m_scroll)("text", m_text)("button", m_btn)("keys", m_hk);
  needed(f)("filter", m_filter)("copies", m_create_space)("arrow", m_cursor);
}

void Btl_Tutorial::Initialize() {
  SetEnable(false);
  m_proc = eProc::Init;
}

void Btl_Tutorial::SetNextProc(eProc proc, float time) {
  m_proc = proc;
  // Counted in Time::now(), the clock that Proc compares with; a state's fade must divide by the
  // same duration that was passed here.
  m_end_time = Time::now() + time;
}

void Btl_Tutorial::Proc(BattleView& view) {
  const bool over = Time::now() >= m_end_time;
  switch (m_proc) {
    case eProc::Init:
      return Proc_Init();
    case eProc::FilterFade:
      m_filter->setOpacity((1 - Util::RestRate(m_end_time, Time::now(), FILTER_FADE_TIME)) *
                           FILTER_MAX_ALPHA);
      if (over) Create(view, eTgt::Order);
      return;
    case eProc::ArrowMove:
      return Proc_CursorAnim();
    case eProc::BtnWait:
      // The text can be scrolled already while the button is still locked.
      m_scroll->HardkeyScroll(false, 0, true, SCROLL_SPD);
      if (!over) return;
      m_btn->interactable = true;
      m_proc = eProc::Btn;
      // Button data is reset as the button unlocks, so that Proc_Btn starts without earlier input.
      return UIManager::Instance()->ResetBtnData();
    case eProc::Btn:
      return Proc_Btn();
    case eProc::End:
      m_filter->setOpacity(Util::RestRate(m_end_time, Time::now(), END_TIME) * FILTER_MAX_ALPHA);
      if (!over) return;
      // Switches the object off and rearms Init before the turn change is requested.
      Initialize();
      return view.Battle().RequestTurnChange(BattleScene::TURN_CALC_PROC_ACT_COUNT);
  }
}

void Btl_Tutorial::Proc_Init() {
  SetEnable(true);
  m_filter->setOpacity(0.1f);
  m_cursor->setActive(false);
  SetWindowEnable(false);
  SetNextProc(eProc::FilterFade, FILTER_FADE_TIME);
}

void Btl_Tutorial::Create(BattleView& view, int tgt) {
  m_tgt = tgt;
  if (tgt == eTgt::SP && !e_tuto_tgt::IsSkipCreate(tgt))
    SetCursorUI(CopyGauge(view.Windows().Aly_GetUI(0).BP_GetUI()), {-25, -138});
  m_cursor_time = 0;
  m_proc = eProc::ArrowMove;
}

// Builds a look-alike under m_create_space. Sprite, kind and fill are taken once, so the copy
// doesn't follow later changes of the gauge. The pivot is copied as well, because the same world
// position would otherwise put the copy elsewhere.
Object& Btl_Tutorial::CopyGauge(const Object& gauge) {
  Object& copy = Object::create("gauge", m_create_space);
  copy.add<Image>([original = gauge.get<Image>()](Image& image) {
    image.sprite = original->sprite;
    image.kind = original->kind;
    image.fill = original->fill;
  });
  copy.setPivot(gauge.pivot());
  copy.setSize(gauge.size());
  copy.setWorldPosition(gauge.worldPosition());
  return copy;
}

void Btl_Tutorial::SetCursorUI(Object& parent, Vec2 pos) {
  m_cursor->setParent(&parent, false);
  m_cursor->setActive(true);
  m_cursor->setPosition(pos);
  // Remembers the resting coordinate on the swing axis, from which Proc_CursorAnim subtracts its
  // offset.
  m_cursor_temp_pos = e_tuto_tgt::IsCursorMoveX(m_tgt) ? pos.x : pos.y;
}

void Btl_Tutorial::Proc_CursorAnim() {
  // Three swings there and back over 30 units make 180, which takes 1.8 seconds at a speed of 100.
  // Clamping to this whole number of swings brings the arrow to rest where it began.
  constexpr float WAY = CURSOR_MOVE_CNT * 2 * CURSOR_DIS;
  m_cursor_time = std::min(m_cursor_time + Time::delta() * CURSOR_ANIM_SPD, WAY);
  const float at = m_cursor_temp_pos - Util::Pingpong(m_cursor_time, CURSOR_DIS);
  const Vec2 pos = m_cursor->position();
  m_cursor->setPosition(e_tuto_tgt::IsCursorMoveX(m_tgt) ? Vec2{at, pos.y} : Vec2{pos.x, at});
  // Opening the window also moves the state on to BtnWait, so this happens once per run.
  if (m_cursor_time >= WAY) SetWindowEnable(true);
}

void Btl_Tutorial::SetWindowEnable(bool enable) {
  m_window->setActive(enable);
  // Locked in both cases; when the window opens, BtnWait releases the button after BTN_WAIT_TIME.
  m_btn->interactable = false;
  if (!enable) return;
  // The text is fitted first, since the scroll content takes its height from it, and the scroll
  // bar is updated after that.
  OptionalUI::SetTextFitHeight(m_text, e_tuto_tgt::GetText(m_tgt));
  Util_Extension::SetAnchoredPositionY(*m_scroll->content, 0);
  Util_Extension::SetSizeDeltaH(*m_scroll->content, m_text->object().size().y);
  m_scroll->SetVerticalScrollBarActive();
  m_hk->Initialize();
  SetNextProc(eProc::BtnWait, BTN_WAIT_TIME);
}

void Btl_Tutorial::Proc_Btn() {
  m_scroll->HardkeyScroll(false, 0, true, SCROLL_SPD);
  m_hk->KeyProc();
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(&m_btn->object());
  const int uniq = UIManager::Instance()->GetBtnEvt(eButtonActionType::Unique);
  if (uniq != eButtonUniqueType::Menu_Common_Yes) return;
  SetWindowEnable(false);
  DestroyTgt();
  SetNextProc(eProc::End, END_TIME);
}

void Btl_Tutorial::DestroyTgt() {
  if (!e_tuto_tgt::IsNeedDestroy(m_tgt)) return;
  // The arrow may hang below a copy, so it is moved back to this object first; otherwise it would
  // be destroyed with its parent.
  m_cursor->setParent(&object(), false);
  m_cursor->setActive(false);
  for (Object* copy : m_create_space->children()) copy->destroy();
}
