/*
 * Fills one row of a remodelling question or hides it. Hiding returns before the texts are
 * touched, so a hidden row keeps its old ones until it is shown again.
 */
#include "menus/remodel/kaizou_list.h"

#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "menus/remodel/remodel_util.h"

void Kaizou_List::fields(Fields& f) {
  needed(f)("row", m_obj)("label", m_localtext)("now", m_num)("after", m_max);
}

void Kaizou_List::Init_act(bool act, const std::string& text, int num, int max) {
  m_obj->setActive(act);
  if (!act) return;
  m_localtext->setText(text);
  m_num->setText(std::to_string(num));
  m_max->setText(std::to_string(max));
  m_max->setColor(Remodel_Util::GetColorText_Koumoku(num, max));
}
