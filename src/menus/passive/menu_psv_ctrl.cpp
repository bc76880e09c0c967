/*
 * Lets the player choose the passive slot that a Varnek uses, with the current passive and the
 * candidate shown side by side. Initialize takes the wearer from the menu's errand and fills the
 * panels; MainProc then moves the cursor or confirms. Both ways out return to the state named in
 * the errand.
 */
#include "menus/passive/menu_psv_ctrl.h"

#include "battle_view/details/ui_equip_data.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "frame/buttons/btn_connector.h"
#include "menus/common/menu_figure.h"
#include "menus/common/menu_gauge.h"
#include "menus/common/menu_input.h"
#include "menus/passive/menu_psv_node.h"
#include "progress/save_data_manager.h"

void MenuPsvCtrl::fields(Fields& f) {
  needed(f)("name", m_name)("bp", m_bp_gauge)("figure", m_anim_root)("prev", m_psv_prev);
  needed(f)("next", m_psv_next)("focus", m_btn_connector);
  f("slots", m_nodes);
}

void MenuPsvCtrl::Initialize() {
  SaveDataManager& save = *SaveDataManager::Instance();
  m_errand = Menu()->GetErrand();
  m_vnk_id = m_errand.slot.wearer;
  m_name->setText(LoadDataManager::Instance()->Vnk_GetName(m_vnk_id));
  m_anim_root->ShowVarnek(m_vnk_id, MenuFigure::FACE_DOWN);
  m_bp_gauge->Set(save.Vnk_GetLeftBP(m_vnk_id),
                  save.Vnk_Sts_GetVal(m_vnk_id, PlayerState::eVnk_Sts::BP));
  for (int slot = 0; slot < std::ssize(m_nodes); ++slot) m_nodes[slot]->Initalize(m_vnk_id, slot);
  ShowPassive(*m_psv_prev, save.Vnk_GetUsePassiveSlot(m_vnk_id));
  ShowPassive(*m_psv_next, m_cursor_p);
  m_btn_connector->Initialize(m_cursor_p);
}

void MenuPsvCtrl::ShowPassive(UI_EquipData_Delta& panel, int slot) const {
  panel.Setup(UI_EquipData::eEqp::Psv, LoadDataManager::Instance()->Vnk_GetPsvID(m_vnk_id, slot),
              false, false);
}

void MenuPsvCtrl::MainProc() {
  // While a box is open, it alone gets the input.
  if (MenuInput::BoxProc()) return;
  MenuInput::CancelClicks(GetBackBtn());
  m_btn_connector->KeyProc();
  const BtnEvent event = BtnEvent::Take();
  if (event.IsBack()) return ChangeMenu(m_errand.prev_state);
  if (event.group != BTN_GP_TOP || event.sel < 0) return;
  // The first click on a slot only previews it and a second one confirms: with the cursor on 0, a
  // click on 2 shows slot 2, and another click on 2 calls Confirm.
  if (std::exchange(m_cursor_p, event.sel) == event.sel) return Confirm();
  ShowPassive(*m_psv_next, m_cursor_p);
}

void MenuPsvCtrl::Confirm() {
  using namespace LocaleTextNames;
  if (!m_nodes[m_cursor_p]->CanSelect()) return MenuInput::Tell(GetLocaleText(M_PSV_LOCK_ID));
  SaveDataManager::Instance()->Vnk_SetUsePassiveSlot(m_vnk_id, m_cursor_p);
  // Told after the slot is saved, so the callback can already read the new choice.
  if (m_errand.func_changed) m_errand.func_changed();
  ChangeMenu(m_errand.prev_state);
}
