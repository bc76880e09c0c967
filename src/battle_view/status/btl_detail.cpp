/*
 * Shows one ally at full size and lets the player page through the party. Set_Chr records whom the
 * view belongs to, ProcStart opens it, and MainProc then handles input and the cycling status
 * display until SetEnable(false) closes it. The moves run beside this as a single routine, m_move,
 * which reads the window's current shape and glides to a target. Paging changes m_chr_p alone, so
 * the closing move can find its way back to the ally stored in m_init_chr_p.
 */
#include "battle_view/status/btl_detail.h"

#include "battle_view/battle_view.h"
#include "battle_view/commands/battle_commands.h"
#include "core/util_math.h"
#include "core/util_text.h"
#include "data/battle_rules.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/ui_manager.h"
#include "progress/user_cache_manager.h"

namespace {
constexpr Vec2 WINDOW_HALF_POS{0, 0}, WINDOW_HALF_SIZE{700, 700};
constexpr Vec2 WINDOW_FULL_POS{0, 850}, WINDOW_FULL_SIZE{2500, 2500};
constexpr Vec2 HUMAN_IMG_CLOSE_POS{-50, 400}, HUMAN_IMG_FULL_POS{0, -1000};
// Indexed by ally ID; StartOpen uses entry 0 for an ID past the end.
constexpr Vec2 HUMAN_IMG_HALF_POS[] = {{-80, -70}, {-100, -40}, {-100, 0}, {-150, 200}};

void ShowGauge(Text& text, Image& gauge, int now, int max) {
  using namespace LocaleTextNames;
  text.setText(Format(STS_LEFT_MAX_ID, {{"【現在】", Util::ConvSeparator_1000(now)},
                                        {"【最大】", Util::ConvSeparator_1000(max)}}));
  gauge.setFill(CharaUIController::GaugeRate(now, max, false));
}

Sprite* Portrait(int chr_id) {
  return UserCacheManager::Instance()->GetChrBig(chr_id);
}
}  // namespace

void Btl_Detail::fields(Fields& f) {
  needed(f)("detail", m_detail_canvas)("mask", m_mask)("portrait", m_human_img);
  needed(f)("name", m_human_name)("hp", m_hp)("hpGauge", m_hp_gauge)("varnek", m_varnek_space);
  needed(f)("varnekName", m_varnek_name)("bp", m_bp)("bpGauge", m_bp_gauge)("status", m_buf_space);
  needed(f)("statusIcon", m_buf_icon)("statusName", m_buf_name);
  f("buttons", m_btn_canvas)("human", m_human_space);
}

// Sets the shown ally and the original one alike, so no portrait swap is due until the player
// pages.
void Btl_Detail::Set_Chr(const Chr_Aly& aly) {
  m_chr_p = m_init_chr_p = aly.GetChrP();
  m_init_chr_id = aly.GetID();
  m_human_img->setSprite(Portrait(m_init_chr_id));
}

void Btl_Detail::ProcStart(const BattleView& view) {
  SetEnable(true);
  SetDelta(view);
}

// Closing doesn't hide the portrait: StartClose leads back to the half-size window, with the mask
// on again and the detail parts switched off. Both directions force their move, so a quick change
// of mind replaces the one under way.
void Btl_Detail::SetEnable(bool enable) {
  m_enable = enable;
  m_mask->setEnabled(!enable);
  for (Object* part : {m_btn_canvas, m_human_space, m_varnek_space, m_buf_space})
    part->setActive(enable);
  if (enable) return StartFullOpen(MOVE_TIME, true);
  StartClose(MOVE_TIME, true);
}

void Btl_Detail::SetDelta(const BattleView& view) {
  const Chr_Aly& aly = view.Battle().GetAly(m_chr_p);
  m_human_img->setSprite(Portrait(aly.GetID()));
  m_human_name->setText(aly.GetName());
  // Kept once, before the gauge's sprite can be replaced below. Without it, paging from an ally
  // with IsRock() to another would leave the BP sprite on the HP gauge.
  if (!m_register_sprite) m_register_sprite = m_hp_gauge->sprite;
  m_hp_gauge->setSprite(aly.IsRock() ? m_bp_gauge->sprite : m_register_sprite);
  ShowGauge(*m_hp, *m_hp_gauge, aly.Sts_HP_Get(), aly.Sts_HP_GetMax());

  m_varnek_space->setActive(aly.GetVarnekID() != -1);
  m_varnek_name->setText(aly.GetVarnekName());
  ShowGauge(*m_bp, *m_bp_gauge, aly.Sts_BP_Get(), aly.Sts_BP_GetMax());

  // Flattens the rows of effects into one list of types without the empty slots. Display starts
  // with the last entry, and MainProc goes on from there: with three effects the order is 2, 0, 1,
  // 2.
  m_bufList.clear();
  for (const auto& row : aly.Buf_Get())
    for (const Chr_Root::sBuf& buf : row)
      if (!buf.IsEmpty()) m_bufList.push_back(buf.m_type);
  m_buf_space->setActive(!m_bufList.empty());
  if (!m_bufList.empty()) ShowBuf(view, static_cast<int>(m_bufList.size()) - 1);
}

// p must be a valid index into m_bufList; callers check that the list isn't empty.
void Btl_Detail::ShowBuf(const BattleView& view, int p) {
  m_buf_p = p;
  m_end_timer = Time::now() + BUF_TIMER;
  m_buf_icon->setSprite(view.Look().GetBufSprite(m_bufList[p]));
  m_buf_name->setText(eBuf_Ext::GetName(m_bufList[p]));
}

bool Btl_Detail::MainProc(const BattleView& view) {
  // The frame that closes the view still returns true, as m_enable is tested before input is read.
  if (!m_enable) return false;
  // Cross is passed on as a click on the back button, so key and button share the handling of the
  // event below.
  if (GamePadController::PUSH_CROSS_ONE()) UIManager::RequestBtnClick(view.Commands().GetBackBtn());
  if (!m_bufList.empty() && Time::now() > m_end_timer)
    ShowBuf(view, (m_buf_p + 1) % static_cast<int>(m_bufList.size()));

  using Code = eButtonUniqueType;
  const int uniq = UIManager::Instance()->GetBtnEvt(eButtonActionType::Unique);
  if (uniq == Code::Menu_Back || uniq == Code::Battle_Status_Detail) SetEnable(false);
  if (uniq == Code::Battle_Status_Next || uniq == Code::Battle_Status_Prev) {
    const int step = uniq == Code::Battle_Status_Next ? 1 : -1;
    // Both bounds are inclusive, hence the count minus one.
    m_chr_p = Util::Clamp_Loop(m_chr_p + step, 0, view.Battle().m_aly_cnt - 1);
    SetDelta(view);
  }
  return true;
}

// --- moves

void Btl_Detail::StartFullOpen(float proc_timer, bool force_stop) {
  StartMove(proc_timer, {WINDOW_FULL_POS, WINDOW_FULL_SIZE, HUMAN_IMG_FULL_POS}, force_stop);
}

void Btl_Detail::StartOpen(float proc_timer, bool force_stop) {
  // With four positions, ID 3 uses its own and ID 4 falls back to the first.
  const bool listed = m_init_chr_id < std::ssize(HUMAN_IMG_HALF_POS);
  StartMove(proc_timer,
            {WINDOW_HALF_POS, WINDOW_HALF_SIZE, HUMAN_IMG_HALF_POS[listed ? m_init_chr_id : 0]},
            force_stop);
}

void Btl_Detail::StartFullClose(float proc_timer, bool force_stop) {
  // The window's position and size aren't named and so take Vec2's default; the portrait alone
  // gets an explicit target.
  StartMove(proc_timer, {.img_pos = HUMAN_IMG_CLOSE_POS}, force_stop);
}

void Btl_Detail::StartMove(float proc_timer, const sShape& shape, bool force_stop) {
  if (m_move.running() && !force_stop) return;
  m_move.stop();
  m_move = start(Move(proc_timer, shape));
}

// On the way, another ally's portrait gives way to that of the first.
Routine Btl_Detail::Move(float proc_timer, sShape shape) {
  Object &window = m_mask->object(), &portrait = m_human_img->object();
  // Starting from the present shape lets a forced move take over from a stopped one without a
  // jump.
  const sShape from{window.position(), window.size(), portrait.position()};
  const bool swaps = m_chr_p != m_init_chr_p;
  const double end = Time::real() + proc_timer;
  // The yield sits in the loop's increment, so the first step is drawn at once, and the last one
  // reaches the exact target before the loop is left.
  for (;; co_yield Wait::frame()) {
    const float rate = 1 - Util::RestRate(end, Time::real(), proc_timer);
    window.setPosition(lerp(from.pos, shape.pos, rate));
    window.setSize(lerp(from.size, shape.size, rate));
    portrait.setPosition(lerp(from.img_pos, shape.img_pos, rate));
    // Opacity falls to 0 at the halfway point and rises again: 0.5 at rate 0.25, 0 at 0.5, 0.5 at
    // 0.75. The sprite changes from the midpoint on, where the portrait is faintest.
    m_human_img->setOpacity(swaps ? std::abs(1 - 2 * rate) : 1);
    if (swaps && rate >= 0.5f) m_human_img->setSprite(Portrait(m_init_chr_id));
    if (rate >= 1) break;
  }
  // Reset at the very end, so if the move is stopped early, the next one still sees the difference
  // and does the swap.
  if (swaps) m_chr_p = m_init_chr_p;
}
