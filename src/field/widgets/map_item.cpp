/*
 * Runs a panel with two faces, a quick view and a detailed one, for a single prize. Register fills
 * it and picks the face; from then on Proc reads keys and clicks each frame and returns true until
 * Back has closed it. Closing also lets the clock of Map_Log run again, which its BtnProc holds
 * when it opens the panel.
 */
#include "field/widgets/map_item.h"

#include "battle_view/details/menu_skill_detail.h"
#include "battle_view/details/ui_equip_data.h"
#include "engine/scene/fields.h"
#include "field/map_scene.h"
#include "field/widgets/map_log.h"
#include "frame/buttons/btn_connector.h"
#include "frame/input/game_pad_controller.h"
#include "frame/windows/optional_ui.h"
#include "frame/windows/ui_manager.h"

void Map_Item::fields(Fields& f) {
  f("back", m_back_btn)("quick", m_quick_space)("icon", m_quick_icon)("name", m_quick_name);
  f("more", m_quick_delta_btn)("ok", m_quick_ok_btn)("quickKeys", m_quick_hk);
  f("details", m_delta_space)("item", m_delta_equ)("skills", m_skl_detail);
  f("detailKeys", m_delta_hk);
}

void Map_Item::SetEnable(bool enable) {
  m_enable = enable;
  object().setActive(enable);
}

void Map_Item::Register(int trsr, int id, bool delta_only) {
  const Prize prize{trsr, id};
  SetEnable(true);
  m_item_id = prize.Row();
  m_delta_only = delta_only;
  if (!delta_only) QuickSetup(prize);
  DeltaSetup(prize);
  // This has to come last: DeltaSetup has turned the details on to fill them, and for the quick
  // view they must go off again.
  SwitchUI(!delta_only);
}

void Map_Item::QuickSetup(const Prize& prize) {
  OptionalUI::SetIcon(m_quick_icon, prize.IconType(), prize.Row());
  OptionalUI::SetTextFitWidth(m_quick_name, prize.Name());
}

void Map_Item::DeltaSetup(const Prize& prize) {
  m_delta_space->setActive(true);  // its texts measure themselves
  if (prize.trsr == eTrsr::Item) m_delta_equ->Setup(prize.IconType(), m_item_id, false, true);
  if (prize.trsr == eTrsr::Psv) m_delta_equ->Setup(UI_EquipData::eEqp::Psv, m_item_id, false, true);
}

void Map_Item::SwitchUI(bool quick_enable) {
  m_delta_enable = !quick_enable;
  m_quick_space->setActive(quick_enable);
  m_delta_space->setActive(m_delta_enable);
  (quick_enable ? m_quick_hk : m_delta_hk)->Initialize();
}

bool Map_Item::Proc(MapScene& map) {
  if (!m_enable) return false;
  // While the skill window reports true, neither keys nor clicks are handled here, so the panel
  // beneath it can't close.
  if (m_skl_detail->MainProc()) return true;
  KeyProc();
  switch (BtnEvent::Take().uniq) {
    case eButtonUniqueType::Menu_Back:
    case eButtonUniqueType::Menu_Common_Yes:
      Back(map);
      break;
    case eButtonUniqueType::Menu_Item_Detail:
      m_skl_detail->Setup(m_item_id);
      break;
    case eButtonUniqueType::Menu_Common_Change:
      SwitchUI(false);
      break;
  }
  return true;
}

void Map_Item::KeyProc() {
  (m_delta_enable ? m_delta_hk : m_quick_hk)->KeyProc();
  if (GamePadController::PUSH_CROSS_ONE()) {
    UIManager::RequestBtnClick(m_delta_enable ? m_back_btn : m_quick_ok_btn);
  } else if (!m_delta_enable && GamePadController::PUSH_TRIANGLE_ONE()) {
    UIManager::RequestBtnClick(m_quick_delta_btn);
  }
}

void Map_Item::Back(MapScene& map) {
  // Details reached from the quick view lead back to it, and only a second Back closes the panel.
  // With m_delta_only there is no quick view to return to, since Register never filled it.
  if (m_delta_enable && !m_delta_only) return SwitchUI(true);
  SetEnable(false);
  map.Widgets().Log().TimerStopOff();
}
