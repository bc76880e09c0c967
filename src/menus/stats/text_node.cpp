/*
 * Shows one row of a character's numbers and compares it with what would be. Initalize has to come
 * first: it stores the subject, keeps the numbers to compare with in m_default and writes the row.
 * Sts_Update and Sts_Update_Ride then read again with other equipment or another Varnek and colour
 * the result against m_default. Reading goes through Read, which chooses between human, Varnek and
 * robot. Meanwhile onFrame may switch an attack row between its two weapons.
 */
#include "menus/stats/text_node.h"

#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_layout_names.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/windows/optional_ui.h"
#include "menus/common/menu_text.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;
using eItem = PlayerState::eItem_Type;

namespace {
// Turns channels of 0 to 255 into the range 0 to 1: 255, 210, 0 becomes 1, about 0.82, 0.
constexpr Color Rgb(float r, float g, float b) {
  return {r / 255, g / 255, b / 255, 1};
}
constexpr Color COL_HIGHER = Rgb(32, 194, 133), COL_COST = Rgb(255, 210, 0),
                COL_MAIN_EQP = Rgb(246, 158, 11), COL_SUB_EQP = Rgb(46, 189, 152);
// A -1 keeps what is worn in that place.
constexpr EquipSet WORN{-1, -1, -1, -1};

// For a machine the four places are main weapon, sub weapon, core and CPU. ReadHuman takes the
// same places as weapon, armour and ring, with the last unused, so a set only makes sense together
// with its subject.
sVnkPreview PreviewOf(const EquipSet* eqp) {
  if (!eqp) return {};
  const auto [main, sub, core, cpu] = *eqp;
  return {.main = main, .sub = sub, .core = core, .cpu = cpu};
}

// Leaves out inverse and cost, so a rise from 10 to 12 gets COL_HIGHER even on an inverse row.
Color Compared(int after, int before) {
  return TextNode::GetStatusColor(after > before, after == before, false, false);
}
}  // namespace

// The stat's number is the index, so the entries have to keep the order of the enums. For a
// machine, 1 and 12 both read as attack. A number outside the table, such as -1, gives the empty
// text.
std::string TextNode::GetStatusName(int sts, bool isVnkSts) {
  static constexpr int CHR[] = {STS_HP_ID, STS_ATK_ID,   STS_DEF_ID,    STS_INTELI_ID, STS_SPD_ID,
                                STS_CR_ID, STS_CR_AT_ID, STS_SPILIT_ID, STS_DODGE_ID};
  static constexpr int VNK[] = {STS_BP_ID,       STS_ATK_ID,   STS_DEF_ID,       STS_SPD_2_ID,
                                STS_CR_ID,       STS_CR_AT_ID, STS_SPILIT_ID,    STS_DODGE_ID,
                                STS_MAGAZINE_ID, STS_COST_ID,  STS_ENDURANCE_ID, UTIL_EMPTY_ID,
                                STS_ATK_ID};
  const std::span<const int> names = isVnkSts ? std::span<const int>(VNK) : CHR;
  return GetLocaleText(sts >= 0 && sts < std::ssize(names) ? names[sts] : UTIL_EMPTY_ID);
}

Color TextNode::GetStatusColor(bool up, bool same, bool inverse, bool is_cost) {
  using namespace LocaleFontNames;
  // The order counts: cost has its own colour whatever the comparison says, and an equal value is
  // white whatever `up` and `inverse` say.
  if (is_cost) return COL_COST;
  if (same) return GetLocaleFont_Color(UTIL_COLOR_WHITE_ID);
  return up != inverse ? COL_HIGHER : GetLocaleFont_Color(MENU_BLUE_COLOR_ID);
}

void TextNode::SetStatusArrow(TextureImage& arrow, bool up, bool same, bool inverse, bool is_cost) {
  arrow.object().setActive(!same && !is_cost);
  // Picks the left or right half of the picture. The arrow tells better or worse rather than the
  // direction: on an inverse row a fall shows the up arrow.
  arrow.setPicture(arrow.picture, {up != inverse ? 0 : 0.5f, 0, 0.5f, 1});
}

void TextNode::fields(Fields& f) {
  needed(f)("name", m_name)("value", m_value);
  f("bonus", m_add_val)("arrow", m_up_down_icon);
  f("swapAttack", m_swap_atk)("inverse", m_up_down_inverse);
  // A row can carry a human stat and a machine stat at once; IsMachineRow decides which of them
  // counts.
  f.oneOf("human", m_chr_sts,
          {{"hp", eChr_Sts::HP},
           {"attack", eChr_Sts::AT},
           {"defense", eChr_Sts::DF},
           {"intelligence", eChr_Sts::Inteli},
           {"speed", eChr_Sts::Spd},
           {"critical rate", eChr_Sts::CR},
           {"critical power", eChr_Sts::CR_AT},
           {"spirit", eChr_Sts::Split},
           {"dodge", eChr_Sts::Dodge}});
  f.oneOf("machine", m_vnk_sts,
          {{"bp", eVnk_Sts::BP},
           {"attack", eVnk_Sts::ATK},
           {"defense", eVnk_Sts::DEF},
           {"mobility", eVnk_Sts::SPD},
           {"critical rate", eVnk_Sts::CR},
           {"critical power", eVnk_Sts::CR_AT},
           {"spirit", eVnk_Sts::Resist},
           {"dodge", eVnk_Sts::Dodge},
           {"magazines", eVnk_Sts::Magagine},
           {"cost", eVnk_Sts::Cost},
           {"endurance", eVnk_Sts::Remodel}});
}

// --- the numbers

std::string TextNode::sNumbers::Text() const {
  // What is left may exceed the maximum of a preview: 120 left with a maximum of 100 shows as 100
  // of 100. The inner max keeps the upper bound from falling below 0, which std::clamp does not
  // allow.
  return is_pair ? MenuText::LeftMax(std::clamp(second, 0, std::max(value, 0)), value)
                 : std::to_string(value);
}

// The robot's intelligence is a character's; all else of him is a machine's.
bool TextNode::IsMachineRow() const {
  return m_subject.is_varnek || (m_isRock && m_chr_sts != eChr_Sts::Inteli);
}

bool TextNode::IsAttack() const {
  return IsMachineRow() && (m_vnk_sts == eVnk_Sts::ATK || m_vnk_sts == eVnk_Sts::Atk_Sub);
}

TextNode::sNumbers TextNode::Read(const EquipSet* eqp) const {
  // Has to be asked before IsMachineRow, which is true for a Varnek as well.
  if (m_subject.is_varnek) return ReadVarnek(eqp);
  if (IsMachineRow()) return ReadRock(eqp);
  // Only the robot's intelligence gets here. The places of his set hold machine parts, which must
  // not be read as a weapon, armour and ring, so a preview uses what is worn.
  return ReadHuman(m_isRock && eqp ? &WORN : eqp);
}

TextNode::sNumbers TextNode::ReadHuman(const EquipSet* eqp) const {
  SaveDataManager& save = *SaveDataManager::Instance();
  const int id = m_subject.chr_id;
  const auto [wpn, armr, ring, none] = eqp ? *eqp : WORN;
  const sChrPreview set{.wpn = wpn, .armr = armr, .ring = ring};
  const int total = save.Chr_Sts_GetVal(id, m_chr_sts, true, set);
  // Here the total is the maximum, and the second number is what is left, not a bonus.
  if (m_chr_sts == eChr_Sts::HP) return {total, save.Chr_GetLeftHP(id), true};
  const int base = save.Chr_Sts_GetVal(id, m_chr_sts, false);
  if (m_def_st) return {base, save.Chr_Sts_GetEqp_Val(id, m_chr_sts, set)};
  return {eqp || m_isRock ? total : base};
}

TextNode::sNumbers TextNode::ReadVarnek(const EquipSet* eqp) const {
  SaveDataManager& save = *SaveDataManager::Instance();
  const int id = m_subject.vnk_id, rider = m_subject.chr_id, sts = m_vnk_sts;
  // Without a Varnek the numbers are 0, but BP and endurance stay pairs so that their text keeps
  // its form.
  if (id == -1) return {0, 0, sts == eVnk_Sts::BP || sts == eVnk_Sts::Remodel};
  // Endurance does not depend on the equipment set, so a preview leaves it as it is.
  if (sts == eVnk_Sts::Remodel)
    return {save.Vnk_GetRemodelMaxEndurance(id), save.Vnk_GetRemodelEndurance(id), true};
  const auto [main, sub, core, cpu] = eqp ? *eqp : WORN;
  const sVnkPreview set = PreviewOf(eqp);
  const int total = save.Vnk_Sts_GetVal(id, sts, rider, set);
  if (sts == eVnk_Sts::BP) return {total, save.Vnk_GetLeftBP(id), true};
  const int base = save.Vnk_Sts_GetBaseVal(id, sts, rider, set);
  if (m_def_st) return {base, save.Vnk_GetUpValue(id, rider, sts, main, sub, core, cpu)};
  return {eqp ? total : base};
}

TextNode::sNumbers TextNode::ReadRock(const EquipSet* eqp) const {
  SaveDataManager& save = *SaveDataManager::Instance();
  const int sts = m_vnk_sts;
  sVnkPreview set = PreviewOf(eqp);
  set.bp_limit = !eqp;  // a preview has to show that no BP would be left
  const int total = save.Rock_Sts_GetVal(sts, set);
  // The robot is a character with a machine's stats: the maximum is his BP, while what is left is
  // kept as his HP.
  if (sts == eVnk_Sts::BP) return {total, save.Chr_GetLeftHP(m_subject.chr_id), true};
  if (eqp && !m_def_st) return {total};
  return {save.Rock_Sts_GetBaseVal(sts, set), save.Rock_GetUpValue(sts, set)};
}

// --- showing them

void TextNode::Initalize(const sSubject& subject, bool view_default, const sFocus& focus) {
  m_subject = subject;
  m_def_st = view_default;
  // Has to be set before IsAttack and Read, which both depend on it through IsMachineRow.
  m_isRock = !subject.is_varnek && LoadDataManager::Instance()->Chr_IsRock(subject.chr_id);
  // Comes before Read because it may turn the row to the sub weapon.
  if (IsAttack() && (m_def_st || m_isRock)) PrepareAttack(focus);
  m_default = Read(nullptr);

  const Color color = GetStatusColor(false, true, false, IsCost());
  m_name->setText(GetStatusName(IsMachineRow() ? m_vnk_sts : m_chr_sts, IsMachineRow()));
  m_name->setColor(color);
  m_value->setText(m_default.Text());
  m_value->setColor(color);
  SetBonus(m_default, BonusColor());
  OptionalUI::Show(m_up_down_icon, false);
}

// With a machine's weapon in focus, the layout decides whether the row takes turns, and a turn
// changes the value too. With any other item the row always takes turns, but only the bonus
// changes.
void TextNode::PrepareAttack(const sFocus& focus) {
  m_base_color_change = focus.item_type == eItem::Wpn_G;
  if (!m_base_color_change)
    m_swap_atk = true;
  else if (!focus.is_main)
    m_vnk_sts = eVnk_Sts::Atk_Sub;
}

void TextNode::Sts_Update(const EquipSet& eqp, const sFocus& focus) {
  // Has to happen before Read, which goes by m_vnk_sts.
  if (IsAttack() && !focus.is_main) m_vnk_sts = eVnk_Sts::Atk_Sub;
  const sNumbers after = Read(&eqp);
  if (!m_def_st) return ShowTotal(after);
  // Unless a machine's weapon is being chosen, the colour of an attack bonus says which weapon it
  // belongs to. Otherwise it shows the comparison: 5 before and 8 after gives COL_HIGHER.
  const bool tells_weapon = IsAttack() && focus.item_type != eItem::Wpn_G;
  SetBonus(after, tells_weapon ? BonusColor() : Compared(after.second, m_default.second));
  m_value->setText(after.Text());
  m_value->setColor(Compared(after.value, m_default.value));
}

// m_default stays as Initalize read it, so trying several Varneks in a row compares each with the
// first one, not with the one before.
void TextNode::Sts_Update_Ride(int vnk_id) {
  m_subject.vnk_id = vnk_id;
  ShowTotal(Read(nullptr));
}

void TextNode::ShowTotal(const sNumbers& after) {
  const bool up = after.value > m_default.value, same = after.value == m_default.value;
  m_value->setText(after.Text());
  // On an inverse row, going from 10 to 12 gives the menu's blue and the down arrow.
  m_value->setColor(GetStatusColor(up, same, m_up_down_inverse, IsCost()));
  if (m_up_down_icon) SetStatusArrow(*m_up_down_icon, up, same, m_up_down_inverse, IsCost());
}

void TextNode::SetBonus(const sNumbers& numbers, Color color) {
  // The second number of a pair is what is left, so it must not appear as a bonus. A bonus of 0 is
  // left blank; others carry their sign, as in +5 or -3.
  const bool none = numbers.is_pair || numbers.second == 0;
  OptionalUI::SetText(m_add_val, none ? "" : fmt::format("{:+}", numbers.second));
  OptionalUI::SetColor(m_add_val, color);
}

// A change of weapon does not rewrite the row's name, so this colour is what tells the two apart.
Color TextNode::BonusColor() const {
  if (!IsAttack()) return COL_HIGHER;
  return m_vnk_sts == eVnk_Sts::ATK ? COL_MAIN_EQP : COL_SUB_EQP;
}

void TextNode::onFrame() {
  if (!m_swap_atk || !IsAttack()) return;
  // Only the first frame of a turn sets the end. A turn that starts at 10 ends at 13; the first
  // frame after that swaps the weapon, and the next frame starts a new turn.
  if (!std::exchange(m_is_started, true)) m_end = Time::now() + SWAP_TIME;
  if (Time::now() <= m_end) return;
  m_is_started = false;
  m_vnk_sts = m_vnk_sts == eVnk_Sts::ATK ? eVnk_Sts::Atk_Sub : eVnk_Sts::ATK;
  const sNumbers now = Read(nullptr);
  SetBonus(now, BonusColor());
  if (!m_base_color_change) return;
  m_value->setText(now.Text());
  // Equal numbers give white, since a change of weapon is not a gain or a loss.
  m_value->setColor(Compared(0, 0));
}
