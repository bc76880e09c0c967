/*
 * Shows prizes one at a time on a sliding banner. Register puts them in a queue, and a single
 * routine, Proc_Async, takes them from the front and runs slide, stay and fade for each until the
 * queue is empty. All three phases count time through Tick, so m_timer_stop freezes the banner
 * wherever it is. BtnProc sets that flag when it opens the details; Map_Item::Back or a new
 * Register clears it.
 */
#include "field/widgets/map_log.h"

#include "characters/character_manager.h"
#include "core/util_text.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "field/widgets/map_item.h"
#include "field/widgets/map_widgets.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/optional_ui.h"
#include "frame/windows/ui_manager.h"

using namespace LocaleTextNames;

namespace {
using eItemType = ItemUIDataView::eItemType;

Color NameColor(const Prize& prize) {
  constexpr Color EQUIPMENT{0.37f, 0.99f, 0.27f, 1}, MATERIAL{0.97f, 0.99f, 0.27f, 1},
      GOLD{1, 0.92f, 0.016f, 1}, PASSIVE{0.35f, 0.93f, 1, 1};
  if (prize.trsr == eTrsr::Item) return prize.IconType() == eItemType::Matl ? MATERIAL : EQUIPMENT;
  return prize.trsr == eTrsr::Gold ? GOLD : prize.trsr == eTrsr::Psv ? PASSIVE : Color{};
}

std::string Headline(const Prize& prize) {
  const std::string name = Format(
      MAP_TRSR_NAME_FORMAT_ID, {{"【名前】", Util::ConvColorText(prize.Name(), NameColor(prize))}});
  if (prize.trsr == eTrsr::Gold || prize.trsr == eTrsr::Ally) return name;
  // Only materials show their real count: three of them read 3, while any other prize that gets
  // this far reads 1, whatever its cnt.
  const int count = prize.IconType() == eItemType::Matl ? prize.cnt : 1;
  return name + Format(MAP_TRSR_CNT_FORMAT_ID, {{"【数値】", std::to_string(count)}});
}
}  // namespace

void Map_Log::fields(Fields& f) {
  f("canvas", m_canvas)("group", m_cvs_gp)("root", m_root)("back", m_bg)("button", m_btn);
  f("icon", m_icon)("name", m_name)("text", m_text)("info", m_info_sprite);
  f("goldIcon", m_gold_icon)("allyIcon", m_ally_icon);
}

void Map_Log::Register(int trsr, int id, int cnt) {
  if (!live()) return;
  // The prize on show has already left the queue, so ten more can wait behind it; a further one is
  // lost.
  if (m_temps.size() < TEMP_LEN) m_temps.push_back({trsr, id, cnt});
  m_timer_stop = false;
  // A running routine finds the new prize by itself, so a second one is never started beside it.
  if (!m_routine) m_routine = start(Proc_Async());
}

void Map_Log::Stop() {
  m_routine.stop();
  m_temps.clear();
  m_canvas->setEnabled(false);
}

// A scene or the menu may have taken the interface away in the middle of a prize.
void Map_Log::onEnable() {
  // A canvas that is on without a routine means that the banner was cut off. Stop turns the canvas
  // off, so a banner ended that way doesn't come back, although m_cur still holds its prize. The
  // prize goes to the front of the queue and slides in again from the start.
  if (!m_canvas || !m_canvas->isEnabled() || m_routine || m_cur.trsr == eTrsr::None) return;
  m_temps.push_front(m_cur);
  m_routine = start(Proc_Async());
}

void Map_Log::HardKeyProc() const {
  if (IsEnable() && GamePadController::PUSH_SQUARE_ONE())
    UIManager::RequestBtnClick(&m_btn->object());
}

bool Map_Log::BtnProc(int btn_uniq) {
  if (btn_uniq != eButtonUniqueType::Map_Trsr || !IsEnable()) return false;
  m_timer_stop = true;
  CharacterManager::Instance()->Player_Stop();
  MapWidgets::Live()->Item().Register(m_cur.trsr, m_cur.id, true);
  return true;
}

void Map_Log::Show(const Prize& prize) {
  m_cur = prize;
  SetIcon(prize);
  m_info_sprite->setActive(HasDetails());
  m_btn->interactable = HasDetails();
  OptionalUI::SetTextFitWidth(m_name, Headline(prize));
  OptionalUI::SetTextFitWidth(m_text, prize.ShortText());
  Util_Extension::SetSizeDeltaW(
      *m_bg, std::max(m_name->preferredWidth(), m_text->preferredWidth()) + BG_ADD_W);
  AudioManager::Instance()->SE_Play(ConstantName::SE_GET_REWARD);
}

void Map_Log::SetIcon(const Prize& prize) {
  if (prize.trsr != eTrsr::Gold && prize.trsr != eTrsr::Ally)
    return ItemUIDataView::SetIcon(*m_icon, prize.IconType(), prize.Row(), 1, false);
  const Sprite& own = prize.trsr == eTrsr::Gold ? *m_gold_icon : *m_ally_icon;
  m_icon->setPicture(own.texture, own.uv());
  m_icon->setColor({});
}

// --- its way in and out

float Map_Log::Tick() const {
  return m_timer_stop ? 0 : MapWidgets::NoticeTime();
}

Routine Map_Log::Proc_Async() {
  m_canvas->setEnabled(true);
  while (!m_temps.empty()) {
    Show(m_temps.front());
    m_temps.pop_front();
    co_yield SlideIn_Async();
    co_yield Stay_Async();
    co_yield FadeOut_Async();
  }
  m_canvas->setEnabled(false);
}

Routine Map_Log::SlideIn_Async() {
  // Show has just fitted the width to the texts, so the banner starts exactly its own width away.
  // At t = 0.1 it is halfway in and about two thirds opaque.
  const float start = m_bg->size().x;
  for (float t = 0;; t += Tick()) {
    m_cvs_gp->opacity = std::min(t / FAD_INT_TIME, 1.0f);
    Util_Extension::SetAnchoredPositionX(*m_root, start * std::max(1 - t / MOVE_TIME, 0.0f));
    // Tested only after placing, so the last step leaves the banner at exactly 0.
    if (t >= MOVE_TIME) break;
    co_yield Wait::frame();
  }
}

Routine Map_Log::Stay_Async() {
  for (float left = WAIT_TIME; left >= 0; left -= Tick()) {
    // With another prize waiting, 2.5 seconds left shrink to 0.3; a rest that is already shorter
    // stays as it is.
    if (!m_temps.empty()) left = std::min(left, NEXT_WAIT_TIME);
    co_yield Wait::frame();
  }
}

// The next prize doesn't wait for it.
Routine Map_Log::FadeOut_Async() {
  for (float t = 0; t < FAD_OUT_TIME && m_temps.empty(); t += Tick()) {
    m_cvs_gp->opacity = 1 - t / FAD_OUT_TIME;
    co_yield Wait::frame();
  }
}
