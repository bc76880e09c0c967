/*
 * Configures two message boxes through the options of their base class; the second also has rows
 * that callers blank and then fill by index.
 */
#include "menus/menu_message_boxes.h"

Menu_SysMesController::Menu_SysMesController() : SysMesController({.filter_stops_cross = true}) {}

Kaizou_SysMesController::Kaizou_SysMesController()
    : SysMesController({.window_add_w = 350,
                        .btn_pivot_center = true,
                        .filter_stops_cross = true,
                        .btn_group = 1}) {}

void Kaizou_SysMesController::fields(Fields& f) {
  SysMesController::fields(f);
  // Bound without needed, unlike the required parts of the screens, so the users of both test for
  // null.
  f("changesLayout", m_check_layout)("changes", m_kaizou_list);
}

void Kaizou_SysMesController::LayoutContent() {
  if (m_check_layout) m_check_layout->RunLayout();
}

void Kaizou_SysMesController::InitKaizouKoumoku() {
  for (int i = 0; i < std::ssize(m_kaizou_list); ++i) SetKaizouKoumoku(i, false, "", 0, 0);
}

void Kaizou_SysMesController::SetKaizouKoumoku(int i, bool act, const std::string& text, int num,
                                               int max) {
  // An index outside the rows is dropped silently: with 4 rows, 0 to 3 are filled and 4 does
  // nothing.
  if (i < 0 || i >= std::ssize(m_kaizou_list)) return;
  if (Kaizou_List* row = m_kaizou_list[static_cast<size_t>(i)]) row->Init_act(act, text, num, max);
}
