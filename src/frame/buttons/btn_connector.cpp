/*
 * Keeps a focus, a place in the list of buttons, and moves it through the graph of neighbour ids.
 * The graph comes from the layout or from the Register calls and must stand before Initialize,
 * which hooks the buttons and sets the first focus. After that KeyProc turns keys into a search
 * for the next usable button and requests clicks from the UIManager, while a click on a button
 * pulls the focus to it through Refresh. The frame step only places, swings and fades the cursor.
 */
#include "frame/buttons/btn_connector.h"

#include "core/language.h"
#include "core/util_extension.h"
#include "data/audio/audio_manager.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "frame/input/game_pad_controller.h"
#include "frame/input/game_pad_manager.h"
#include "frame/windows/ui_manager.h"

void BtnConnector::BtnRegister::fields(Fields& f) {
  std::string letter;
  f("button", m_btn)("attach", letter)("id", m_id)("guide", m_guide);
  f("up", m_move[eKeyDir::Up])("down", m_move[eKeyDir::Down]);
  f("left", m_move[eKeyDir::Left])("right", m_move[eKeyDir::Right]);
  if (letter.empty()) return;
  // Turns the letter into a number, so that "C" gives 2. Without a letter the node stays in the
  // unit of A.
  m_attach = letter[0] - 'A';
  if (letter.size() > 1 || m_attach < 0 || m_attach > 25) f.fail("attach", "is no letter A to Z");
}

void BtnConnector::CursorRegister::fields(Fields& f) {
  f("dummy", m_dummy_cursor)("object", m_cursor)("frames", m_frames)("addPos", m_add_pos)(
      "addPosEn", m_add_pos_en);
  f("startShow", m_start_show)("hideWithoutKeys", m_non_find_hk_cursor_hide);
  f("keyConfirm", m_key_confirm)("moveConfirm", m_move_confirm)("fade", m_fad_show);
  f("backKey", m_use_android_back_key)("animTarget", m_anim_target);
  f("playSe", m_se_play)("se", m_se_no);
  f.oneOf("anim", m_anim_type,
          {{"none", eCursorAnim::None},
           {"x", eCursorAnim::Pingpong_X},
           {"y", eCursorAnim::Pingpong_Y},
           {"alpha", eCursorAnim::Pingpong_Alpha}});
}

void BtnConnector::CursorRegister::SetCursorAlpha(float alpha) {
  if (auto* group = m_cursor ? m_cursor->get<Group>() : nullptr) group->opacity = alpha;
}

void BtnConnector::fields(Fields& f) {
  f("cursor", m_cursor)("btn", m_btns)("init", m_btn_init_id);
  for (size_t i = 0; i < m_btns.size(); ++i)
    if (m_btns[i].m_id < 0) m_btns[i].m_id = static_cast<int>(i);
}

void BtnConnector::Register_BtnLength(int length) {
  m_btns.assign(std::max(length, 0), {});
}

void BtnConnector::Register_Btn(int p, Button& btn, int attach, Object* guide) {
  // Throws when p is outside the list, so Register_BtnLength has to come first.
  BtnRegister& node = m_btns.at(p);
  node.m_btn = &btn;
  node.m_attach = attach;
  node.m_id = p;
  node.m_guide = guide;
}

void BtnConnector::Register_Btn_MoveID(int p, int u, int d, int l, int r) {
  m_btns.at(p).m_move = {u, d, l, r};
}

// --- the graph

bool BtnConnector::CanUse(int p) const {
  if (p < 0 || p >= std::ssize(m_btns)) return false;
  // Its own switches only: screens prepare their graph while all of them are still locked.
  const Button* btn = m_btns[p].m_btn;
  return btn && btn->isEnabled() && btn->interactable && btn->object().activeInTree();
}

// Ids needn't match places, since a layout may number its buttons freely. Of duplicate ids the
// first in the list wins.
int BtnConnector::FindID(int id) const {
  if (id < 0) return -1;
  for (int p = 0; p < std::ssize(m_btns); ++p)
    if (m_btns[p].m_id == id) return p;
  return -1;
}

int BtnConnector::Next(int p, int dir) const {
  return p >= 0 && p < std::ssize(m_btns) ? FindID(m_btns[p].m_move[dir]) : -1;
}

// Walks from p in one direction and returns the first usable place, or -1. With None it tries all
// four directions, right first. Nodes with the letter of p are passed one by one; a node with
// another letter stands for its whole group, which SearchGroup looks through before the walk goes
// on behind it.
int BtnConnector::SerachCanUsedBtn(int p, int dir, bool self) const {
  if (dir == eKeyDir::None) {
    for (int d : {eKeyDir::Right, eKeyDir::Left, eKeyDir::Down, eKeyDir::Up})
      if (int found = SerachCanUsedBtn(p, d, self); found >= 0) return found;
    return -1;
  }
  if (self && CanUse(p)) return p;
  int now = Next(p, dir);
  // Coming back to p ends the walk. The limit ends it when the neighbours form a ring that doesn't
  // contain p.
  for (int step = 0; step < 1000 && now >= 0 && now != p; ++step) {
    if (CanUse(now)) return now;
    if (m_btns[now].m_attach == m_btns[p].m_attach) {
      now = Next(now, dir);
      continue;
    }
    int outside = -1;
    if (int found = SearchGroup(now, dir, outside); found >= 0) return found;
    // Still -1 when no walk left the group, which ends the loop.
    now = outside;
  }
  return -1;
}

// Looks for a usable button in the group of p: onward first, then to both sides. `outside` is where
// the walks first left the group.
int BtnConnector::SearchGroup(int p, int dir, int& outside) const {
  // Indexed by dir, so None is not allowed here. Moving right, the walk tries right, then down,
  // then up; moving up, it tries up, then left, then right.
  constexpr int kSide[] = {eKeyDir::Left, eKeyDir::Right, eKeyDir::Up, eKeyDir::Down};
  constexpr int kOther[] = {eKeyDir::Right, eKeyDir::Left, eKeyDir::Down, eKeyDir::Up};
  for (int d : {dir, kSide[dir], kOther[dir]}) {
    // Starts behind p, which the caller has already found unusable.
    int now = Next(p, d);
    for (int step = 0; step < 100 && now >= 0 && now != p; ++step, now = Next(now, d)) {
      if (m_btns[now].m_attach != m_btns[p].m_attach) {
        // The first exit is kept, so the way onward takes precedence over those to the sides.
        if (outside < 0) outside = now;
        break;
      }
      if (CanUse(now)) return now;
    }
  }
  return -1;
}

// --- the focus

void BtnConnector::Initialize(int overwrite_btn_p) {
  m_initialized = true;
  m_back_hold = GamePadController::GetNowKey_Android_Back();  // from the screen before
  // Replaces the listeners of each button, and each new one remembers a place in the list. After
  // the list is rebuilt, Initialize has to run again or clicks no longer move the focus correctly.
  for (int p = 0; p < std::ssize(m_btns); ++p)
    if (m_btns[p].m_btn)
      m_btns[p].m_btn->listeners = {[self = Ref<BtnConnector>(this), p] {
        if (self) self->Refresh(p, false);
      }};

  m_cursor_p = -1;
  m_cursor_enable = m_cursor.m_start_show;
  if (m_cursor_enable && m_cursor.m_non_find_hk_cursor_hide && GamePadManager::Instance())
    m_cursor_enable = GamePadManager::m_hardkey_enable;
  if (m_cursor.m_cursor) m_cursor.m_cursor->setActive(m_cursor_enable);

  if (m_cursor_enable && m_cursor.m_fad_show) {
    m_cursor_img = m_cursor.m_anim_target ? m_cursor.m_anim_target->get<Graphic>() : nullptr;
    if (!m_cursor_img && m_cursor.m_cursor) m_cursor_img = m_cursor.m_cursor->get<Graphic>();
    if (m_cursor_img) {
      SetCursorAlpha(0);
      m_fad_cnt = CURSOR_FADE_CNT;
    }
  }
  // If neither the argument nor the id gives a place, p is -1 and nothing has the focus; the first
  // direction key then starts from place 0.
  Refresh(overwrite_btn_p >= 0 ? overwrite_btn_p : FindID(m_btn_init_id), true);
}

void BtnConnector::Refresh(int p, bool initialize) {
  if (!m_cursor.m_cursor && !m_cursor.m_dummy_cursor) return;
  const int found = SerachCanUsedBtn(p, eKeyDir::None, true);
  // Layouts settle during the first frames.
  if (initialize) m_cursor_pos_update_cnt = CURSOR_POS_UPDATE_CNT;
  if (found >= 0) return SetFocus(found);
  // With nothing usable in reach, an opening screen still focuses the place it asked for, while a
  // click leaves the focus where it was.
  if (initialize && p >= 0 && p < std::ssize(m_btns)) SetFocus(p);
}

void BtnConnector::SetFocus(int p) {
  m_cursor_p = p;
  PlaceCursor();
}

void BtnConnector::PlaceCursor() {
  if (m_cursor.m_dummy_cursor || !m_cursor.m_cursor) return;
  if (m_cursor_p < 0 || m_cursor_p >= std::ssize(m_btns)) return;
  const BtnRegister& node = m_btns[m_cursor_p];
  if (m_cursor.m_frames && node.m_btn) {
    const Object& btn = node.m_btn->object();
    m_cursor.m_cursor->setSize(btn.size());
    return m_cursor.m_cursor->setWorldPosition(btn.toWorld() * btn.rect().center());
  }
  const Object* place = node.m_guide;
  if (!place && node.m_btn) place = node.m_btn->object().find("guide");
  if (!place && node.m_btn) place = &node.m_btn->object();
  if (!place) return;
  const bool english = Language::current() == eLocaleLanguage::EN;
  Object& cursor = *m_cursor.m_cursor;
  // The offset is added after the world position is set, so placing the cursor again in the next
  // frames starts afresh and doesn't add it twice.
  cursor.setWorldPosition(place->worldPosition());
  cursor.setPosition(cursor.position() + (english && m_cursor.m_add_pos_en ? *m_cursor.m_add_pos_en
                                                                           : m_cursor.m_add_pos));
}

void BtnConnector::SetCursorEnable(bool enable, bool is_external) {
  if (!m_cursor.m_cursor) return;
  // Without hard keys a request from a screen can't show the cursor. KeyProc passes false for
  // is_external, so a key that moves the focus does.
  if (enable && is_external && m_cursor.m_non_find_hk_cursor_hide &&
      !GamePadManager::m_hardkey_enable)
    return;
  m_cursor_enable = enable;
  m_cursor.m_cursor->setActive(enable);
}

void BtnConnector::SetCursorAlpha(float alpha) {
  // Initialize finds this graphic only for a cursor that is shown and fades in; otherwise the call
  // has no effect.
  if (m_cursor_img) m_cursor_img->setOpacity(alpha);
}

// --- keys

void BtnConnector::KeyProc() {
  if (!m_initialized) return;
  m_key_confirm = false;
  m_key_dir_hold = GamePadController::PUSH_UP()      ? eKeyDir::Up
                   : GamePadController::PUSH_DOWN()  ? eKeyDir::Down
                   : GamePadController::PUSH_LEFT()  ? eKeyDir::Left
                   : GamePadController::PUSH_RIGHT() ? eKeyDir::Right
                                                     : eKeyDir::None;
  const bool back = m_cursor.m_use_android_back_key && GamePadController::GetNowKey_Android_Back();
  const bool back_pushed = back && !m_back_hold;
  // Stored before the returns below, so that a back key that is held down counts as one push.
  m_back_hold = back;

  // The confirm key counts only in a frame without a direction. A newly pushed back key also
  // clicks after a move, unless the move itself has clicked.
  if (m_key_dir_hold == eKeyDir::None) {
    if (GamePadController::PUSH_CIRCLE_ONE() || back_pushed) Confirm();
    return;
  }
  // Without a focus any direction key just picks the first usable button, searching from place 0
  // and including it.
  const int found = m_cursor_p >= 0 ? SerachCanUsedBtn(m_cursor_p, m_key_dir_hold, false)
                                    : SerachCanUsedBtn(0, eKeyDir::None, true);
  if (found >= 0 && found != m_cursor_p) {
    if (!m_cursor_enable) SetCursorEnable(true, false);
    SetFocus(found);
    AudioManager* audio = AudioManager::Instance();
    if (m_cursor.m_se_play && audio) audio->SE_Play(m_cursor.m_se_no);
    if (m_cursor.m_move_confirm) return UIManager::RequestBtnClick(&m_btns[found].m_btn->object());
  }
  if (back_pushed) Confirm();
}

void BtnConnector::Confirm() {
  if (!m_cursor.m_key_confirm || m_cursor_p < 0 || m_cursor_p >= std::ssize(m_btns)) return;
  m_key_confirm = true;
  if (Button* btn = m_btns[m_cursor_p].m_btn) UIManager::RequestBtnClick(&btn->object());
}

void BtnConnector::onFrame() {
  if (!m_initialized) return;
  if (m_cursor_pos_update_cnt > 0) {
    --m_cursor_pos_update_cnt;
    PlaceCursor();
  }
  if (Object* target = m_cursor.m_anim_enable ? m_cursor.m_anim_target.get() : nullptr) {
    const double now = Time::now();
    // The swing repeats every 60 / 140, or about 0.43 seconds. The remainder is taken in double,
    // before the cast, so that it stays smooth when the clock is large.
    const float swing = Util::Pingpong(static_cast<float>(std::fmod(now * 140, 60)), 30) - 15;
    if (m_cursor.m_anim_type == eCursorAnim::Pingpong_X)
      Util_Extension::SetAnchoredPositionX(*target, swing);
    if (m_cursor.m_anim_type == eCursorAnim::Pingpong_Y)
      Util_Extension::SetAnchoredPositionY(*target, swing);
    if (auto* group = target->get<Group>();
        group && m_cursor.m_anim_type == eCursorAnim::Pingpong_Alpha)
      group->opacity = static_cast<float>(std::abs(std::cos(now)));
  }
  // Gives 1/7, 1/6 and so on up to 1, so the cursor is opaque after seven frames and fades in
  // faster towards the end.
  if (m_fad_cnt > 0) SetCursorAlpha(1 / static_cast<float>(m_fad_cnt--));
}
