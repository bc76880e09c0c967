/*
 * Opens a question with a column of answers and reports which one is clicked. Resister stops the
 * player, fills and sizes the window, lays out the answers and then places both parts, since Place
 * measures finished sizes. InputProcess is polled while the window is enabled; it returns an
 * answer once and starts the fade that closes the window. m_fade holds the running fade, and
 * m_wait_time holds back input meanwhile.
 */
#include "frame/windows/select_controller.h"

#include "characters/leader_view.h"
#include "core/util_extension.h"
#include "core/util_screen.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/scenes/base_scene.h"
#include "frame/windows/ui_manager.h"

void SelectController::fields(Fields& f) {
  needed(f)("group", m_group)("titleWindow", m_title_window)("title", m_title)("icon", m_chr_icon);
  needed(f)("iconFrame", m_chr_frame)("layout", m_layout)("focus", m_hk);
  f("buttons", m_btns)("labels", m_btn_texts);
}

void SelectController::Initialize() {
  KillRoutine();
  SetEnabled(false);
}

void SelectController::SetEnabled(bool enable) {
  m_enable = enable;
  object().setActive(enable);
}

void SelectController::Resister(bool, const std::string& ques_text, Texture* tex, Rect tex_rect,
                                int sel_cnt, const std::vector<std::string>& sel_texts,
                                bool align_left) {
  // A fade-out still running would end by clearing the picture and switching off the new question.
  KillRoutine();
  SetEnabled(true);
  if (BaseScene* scene = BaseScene::Live()) scene->UI_HideProc(false, false);
  if (CharacterManager* characters = CharacterManager::Instance()) characters->Player_Stop();

  m_title->setText(ques_text);
  m_title->setAlign(align_left ? Align::MiddleLeft : Align::MiddleCenter);
  Util_Extension::UpdatePreferredSize(*m_title, true, true);
  m_title_window->setSize(m_title->object().size() + Vec2{TITLE_ADD_W, TITLE_ADD_H});
  Icon_Setup(tex, tex_rect);

  m_layout->m_padding_top = sel_cnt == 3 ? QUES_SPACE_Y_3 : sel_cnt == 4 ? QUES_SPACE_Y_4 : 0;
  // With sel_cnt 3 and only two texts, two buttons show, while the padding above still goes by 3.
  const int shown = std::min(sel_cnt, static_cast<int>(sel_texts.size()));
  for (int i = 0; i < std::ssize(m_btns); ++i) {
    m_btns[i]->object().setActive(i < shown);
    if (i < shown) m_btn_texts[i]->setText(sel_texts[i]);
  }
  m_layout->RunLayout();
  Place(shown);
  for (const Ref<Btn_Anim>& btn : m_btns) btn->Reset();
  m_hk->Initialize();

  m_wait_time = Time::now() + FADE_IN_TIME;
  m_fade = start(Fade_Async(true, FADE_IN_TIME));
  // A click made before the question opened must not count as its answer.
  UIManager::Instance()->ResetBtnData();
}

// Whoever asks stands in a frame at the left, and the window makes room for it.
void SelectController::Icon_Setup(Texture* tex, Rect tex_rect) {
  m_chr_icon->setPicture(tex, tex_rect);
  m_chr_frame->setActive(tex);
  Util_Extension::SetAnchoredPositionX(m_title->object(), 0);
  if (!tex) return;
  // A part of 0.25 by 0.25 of a 256 x 256 texture gives an icon of 256 x 256 and a frame of 280 x
  // 280; the window then grows 280 wider and the title moves 140 to the right.
  const Vec2 icon = Vec2{tex_rect.w, tex_rect.h} * tex->size() * CHR_ICON_SCALE,
             frame = icon + Vec2{CHR_FRAME_ADD, CHR_FRAME_ADD}, window = m_title_window->size();
  m_chr_icon->object().setSize(icon);
  m_chr_frame->setSize(frame);
  m_title_window->setSize({window.x + frame.x, std::max(window.y, frame.y + 2 * CHR_FRAME_MARGIN)});
  Util_Extension::SetAnchoredPositionX(m_title->object(), frame.x / 2);
}

// A short question stands at the lower edge, or at the upper one when the leader is there: so it
// covers neither him nor what it asks about.
void SelectController::Place(int answers) {
  Object &window = *m_title_window, &list = m_layout->object();
  // Moves window and answers together, so their distance stays the same. m_lowered sums up the
  // shifts, which lets the first call below take back the placement of the previous question.
  auto lower = [&](float by, float anchor) {
    m_lowered += by;
    for (Object* part : {&window, &list}) {
      Util_Extension::SetAnchorBoth(*part, {0.5f, anchor});
      Util_Extension::AddAnchoredPositionY(*part, -by);
    }
  };
  lower(-m_lowered, 0.5f);
  if (answers < 1 || answers > FEW_ANSWERS) return;

  const Vec2 button = m_btns[0]->object().size();
  const float count = static_cast<float>(answers), width = std::max(window.size().x, button.x);
  // The sums take the list's position as its upper edge and the window's as its lower edge. Two
  // buttons reach down by two heights and one gap.
  const float bottom = list.position().y - button.y * count - m_layout->GetSpace().y * (count - 1);
  const float top = window.position().y + window.size().y;
  const Rect low{-width / 2, LOW_MARGIN - object().size().y / 2, width, top - bottom};
  // The shift cancels the old edge and leaves the margin: with bottom at -300, lowering by -354
  // puts it 54 above the lower edge of the screen.
  IsLeaderIn(low) ? lower(top + HIGH_MARGIN, 1) : lower(bottom - LOW_MARGIN, 0);
}

bool SelectController::IsLeaderIn(Rect area) const {
  const Rect leader = LeaderView::Area();
  // The leader's area is in fractions of the screen; taking off 0.5 moves the origin to the
  // middle, where `area` has it too.
  const Vec2 from = (leader.min() - Vec2{0.5f, 0.5f}) * object().size(),
             size = leader.size() * object().size();
  return area.overlaps({from.x, from.y, size.x, size.y});
}

int SelectController::InputProcess() {
  if (!m_enable || Time::now() < m_wait_time) return -1;
  m_hk->KeyProc();
  if (GamePadController::GetNowKey_Android_Back()) {
    Util::ShowToast(LocaleTextNames::GetLocaleText(LocaleTextNames::ANDROID_NON_BACKKEY_ID));
    return -1;
  }
  const int answer = UIManager::Instance()->GetBtnEvt(eButtonActionType::Select);
  if (answer < 0) return -1;
  if (BaseScene* scene = BaseScene::Live()) scene->UI_ShowProc(false, false);
  KillRoutine();
  // The window stays enabled until the fade is through, so this wait keeps a second answer from
  // being taken.
  m_wait_time = Time::now() + FADE_OUI_TIME;
  m_fade = start(Fade_Async(false, FADE_OUI_TIME));
  return answer;
}

Routine SelectController::Fade_Async(bool in, float time) {
  for (const double end = Time::now() + time; Time::now() < end; co_yield Wait::frame()) {
    const float rest = Util::RestRate(end, Time::now(), time);
    m_group->opacity = in ? 1 - rest : rest;
  }
  // The loop can end just short of the final value, so it is set here.
  m_group->opacity = in ? 1 : 0;
  if (in) co_return;
  m_chr_icon->setPicture(nullptr);  // lets go of it
  SetEnabled(false);
}
