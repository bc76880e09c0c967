/*
 * Lets the player share out the robot's points among attack, defence and speed, after a level-up
 * or as a reset of all of them. Initialize fills the rows, and each click changes a row through
 * Step, which redraws the figures that depend on it. Nothing reaches the save before Store. The
 * caller runs MainProc each frame until it returns true, then calls Release.
 */
#include "field/widgets/rock_status_controller.h"

#include <algorithm>

#include "core/util_screen.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "frame/buttons/btn_connector.h"
#include "frame/effects/qv_xml_anim_ctrl.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

using namespace LocaleTextNames;

namespace {
using eVnk_Sts = SaveDataManager::eVnk_Sts;
constexpr int ROCK = ConstantName::CHR_ROCK_ID;
constexpr int CONST_POINTS_PER_LEVEL = 24;  // row of the constant table

int ResetItem() {
  return LoadDataManager::Matl_GetArrP(ConstantName::ITEM_REBUILDER);
}
}  // namespace

void RockStatusController::Row::fields(Fields& f) {
  f("base", init_text)("added", add_text)("minus", minus)("plus", plus);
}

void RockStatusController::fields(Fields& f) {
  f("root", m_root)("filter", m_back_filter)("back", m_back_btn)("header", m_header);
  f("figure", m_chr_root)("name", m_chr_name)("level", m_chr_lv)("values", m_sts_text);
  f("row", m_rows)("left", m_pt_left_text)("confirm", m_confirm_space)("keys", m_connector);
  // The order of the rows matters too: a row's place is the type under which its points are loaded
  // and stored.
  if (m_rows.size() != ROWS) f.fail("row", "attack, defence and speed need one each");
}

void RockStatusController::Initialize(int lv_prev, int lv_after, bool use_back_filter,
                                      bool use_back_btn, bool is_reset) {
  const SaveDataManager& save = *SaveDataManager::Instance();
  m_enabled = true;
  m_ret = false;
  m_reset = is_reset;
  m_lv_after = lv_after;
  // The pool covers each level between the two. With 3 points a level, going from 4 to 5 gives 3,
  // and a reset from 1 to 5 gives 12.
  m_pt_init = LoadDataManager::Instance()->Const_Get_Value_Int(CONST_POINTS_PER_LEVEL) *
              (lv_after - lv_prev);
  for (int type = 0; Row & row : m_rows) {
    const int stored = save.Rock_GetSts_Level(type++);
    // After a level-up the stored points are the fixed base and the additions start at 0. A reset
    // has no base: the stored points become additions that can be taken back, and def remembers
    // them for IsChanged. Stored 4, 5 and 3 out of 12 so open with nothing left to spend.
    row.init = is_reset ? 0 : stored;
    row.pt = row.def = is_reset ? stored : 0;
  }

  m_root->setActive(true);
  m_back_filter->setActive(use_back_filter);
  m_back_btn->setActive(use_back_btn);
  m_header->setNumber(is_reset ? M_ROCK_TOP_RESET_ID : M_ROCK_TOP_LEVEL_UP_ID);
  ShowRobot();
  ShowFixedValues();
  ShowPoints();
  m_connector->Initialize();
}

void RockStatusController::Release() {
  // Clears the pending result as well, so whoever wants to report an end must set m_ret after this
  // call.
  m_enabled = m_ret = false;
  m_root->setActive(false);
}

// --- what it shows

void RockStatusController::ShowRobot() {
  m_chr_name->setText(LoadDataManager::Instance()->Chr_GetName(ROCK));
  m_chr_lv->setText(fmt::format("Lv.{}", m_lv_after));
  // Without a sheet for him the figure is left out and the rest of the window still works.
  if (Qv_XmlAnim_Data* sheet = UserCacheManager::Instance()->PartySaveXmls_Get(ROCK))
    Util_Game::Create_XmlAnim(*m_chr_root, m_create_space, *sheet,
                              Qv_XmlAnim_Ctrl::eViewType::RawImage, 1, 0);
}

void RockStatusController::SetValue(ReadOut which, int value) {
  m_sts_text[which]->setText(std::to_string(value));
}

// These don't depend on the points being shared out, so they are filled in once on opening. The
// level handed over is used where one is needed.
void RockStatusController::ShowFixedValues() {
  SaveDataManager& save = *SaveDataManager::Instance();
  auto value = [&](int stat, int lv) { return save.Rock_Sts_GetVal(stat, {.lv = lv}); };
  SetValue(INTELI,
           save.Chr_Sts_GetVal(ROCK, SaveDataManager::eChr_Sts::Inteli, true, {.lv = m_lv_after}));
  SetValue(CR, value(eVnk_Sts::CR, -1));
  SetValue(CR_AT, value(eVnk_Sts::CR_AT, -1));
  SetValue(RESIST, value(eVnk_Sts::Resist, -1));
  SetValue(DODGE, value(eVnk_Sts::Dodge, -1));
  SetValue(MAGAZINE, value(eVnk_Sts::Magagine, m_lv_after));
  SetValue(COST, value(eVnk_Sts::Cost, m_lv_after));
}

void RockStatusController::ShowPoints() {
  for (const Row& row : m_rows) {
    row.init_text->setText(std::to_string(row.init));
    row.add_text->setText(fmt::format("+{}", row.pt));
  }
  m_pt_left_text->setText(std::to_string(GetLeft()));
  // Confirming is offered only when every point is spent, so Store is reached with a complete
  // distribution.
  m_confirm_space->setActive(GetLeft() == 0);

  SaveDataManager& save = *SaveDataManager::Instance();
  // The rows' sums are passed in place of the saved points, so the figures follow each click
  // before anything is stored.
  const sVnkPreview unarmed{.main = -1,
                            .sub = -1,
                            .atk = m_rows[ATK].Sum(),
                            .def = m_rows[DEF].Sum(),
                            .spd = m_rows[SPD].Sum(),
                            .lv = m_lv_after};
  SetValue(ATK, save.Rock_Sts_GetVal(eVnk_Sts::ATK, unarmed));
  SetValue(DEF, save.Rock_Sts_GetVal(eVnk_Sts::DEF, unarmed));
  SetValue(SPD, save.Rock_Sts_GetVal(eVnk_Sts::SPD, unarmed));
}

// --- input

bool RockStatusController::MainProc() {
  // Once closed it passes on the result that the message's answer left behind, and exchange makes
  // sure that this is told only once.
  if (!m_enabled) return std::exchange(m_ret, false);
  UIManager& ui = *UIManager::Instance();
  // An open message takes all the input. The rows therefore can't change between the question and
  // its answer.
  if (ui.SysMes_IsEnabled()) {
    ui.SysMes_InputProcess();
    return false;
  }
  if (!KeyProc()) return false;

  const auto [sel, uniq, group] = BtnEvent::Take();
  if (uniq == eButtonUniqueType::Menu_Back) {
    // Leaving by the back button discards the changes, since only Store writes them.
    Release();
    return true;
  }
  if (uniq == eButtonUniqueType::Menu_Common_Yes && !m_reset) {
    // The window stays open here and leaves the closing to its caller. A reset instead goes
    // through a message first and ends in a later call.
    Store();
    return true;
  }
  if (uniq == eButtonUniqueType::Menu_Common_Yes) {
    AskToReset();
  } else if (uniq != eButtonUniqueType::None && group >= 0 && group < ROWS) {
    // Next adds a point, and whatever other button belongs to a row takes one away.
    Step(m_rows[group], uniq == eButtonUniqueType::Menu_Common_Next ? 1 : -1);
  }
  return false;
}

bool RockStatusController::KeyProc() {
  if (GamePadController::PUSH_CROSS_ONE()) {
    // With the back button hidden the player may not leave without confirming, so the key only
    // brings up a hint and the frame's input ends.
    if (!m_back_btn->isActive()) {
      Util::ShowToast(GetLocaleText(ANDROID_NON_BACKKEY_ID));
      return false;
    }
    UIManager::RequestBtnClick(m_back_btn);
    return true;
  }
  // The cursor's row is read before the connector handles its own keys, which may move it.
  if (const int p = m_connector->GetCursorP(); p >= 0 && p < ROWS)
    m_keys.KeyProc(m_rows[p].minus, m_rows[p].plus);
  m_connector->KeyProc();
  return true;
}

int RockStatusController::GetLeft() const {
  int left = m_pt_init;
  for (const Row& row : m_rows) left -= row.pt;
  return left;
}

bool RockStatusController::IsChanged() const {
  // Compared row by row, not by the sum: 4, 5, 3 turned into 3, 6, 3 is a change, and putting the
  // point back undoes it.
  return std::ranges::any_of(m_rows, [](const Row& row) { return row.pt != row.def; });
}

void RockStatusController::Step(Row& row, int step) {
  if (step > 0 && GetLeft() <= 0) return;
  // Only the additions move, and they stop at 0, so after a level-up the points of earlier levels
  // can't be taken away.
  row.pt = std::max(row.pt + step, 0);
  ShowPoints();
}

void RockStatusController::AskToReset() {
  // Settled when the question is put, so the text, the cancel label and the item that is used up
  // agree with one another. An unchanged distribution costs no item.
  const bool changed = IsChanged();
  const Action reset = [self = Ref(this), changed] {
    if (!self) return;
    self->Store();
    if (changed)
      SaveDataManager::Instance()->Item_Add(PlayerState::eItem_Type::Matl, ResetItem(), -1);
    self->Release();
    // Has to follow Release, which clears it. The next MainProc finds the window closed and
    // returns this true.
    self->m_ret = true;
  };
  UIManager::Instance()->SysMes_Register(
      {.text = Format(changed ? M_ROCK_CHECK_TEXT_ID : M_ROCK_NO_CHANGE_ID,
                      {{"【アイテム名】", LoadDataManager::Instance()->Matl_GetName(ResetItem())}}),
       .type = SysMesController::eSceneType::Other,
       .text_yes = UTIL_OK_ID,
       .func_yes = reset,
       .text_no = changed ? UTIL_CANCEL_ID : -1,
       .use_back_filter = false});
}

void RockStatusController::Store() {
  for (int type = 0; const Row& row : m_rows)
    SaveDataManager::Instance()->Rock_SetSts_Level(row.Sum(), type++);
}
