/*
 * Puts the game on a map in a chosen language, fills party and bags through the save, and works
 * the menu as a player would. The menu is looked up anew at each access, since it is null while
 * closed. Taps and keys are followed by settle(), so that the next access meets a screen at rest.
 */
#include "support/menu_test.h"

#include "data/constant_name.h"
#include "frame/lists/btn_scroll.h"
#include "frame/windows/ui_manager.h"

MenuTest::MenuTest(int language) {
  speak(language);
  StoryFlags::Current()->ms_EV_EF_OFF(ConstantName::FLG_OPENING);
  for (int row = 0; row < data->m_matl.len(); ++row) save->Item_Release(eItem::Matl, row, -1);
  enter("T00_A_オルナ", 0);
}

void MenuTest::join(std::initializer_list<int> ids) {
  for (int id : ids) {
    if (!save->Chr_IsEntry(id)) save->Chr_SetEntry(id, false);
    save->Party_Entry(id, false);
  }
  cache->PartyXmls_Load();
  // The files of the new members must be loaded before their animations are set below.
  stepUntil([&] { return !cache->PartyXmls_IsNeedLoad(); });
  characters->Player_AllAnimSetting(false, false, false);
}

void MenuTest::mount(int chr_id, int vnk_id) {
  save->Vnk_SetEntry(vnk_id, ConstantName::VNK_GARRAGE_ID, 0, 0);
  save->Vnk_Ride(vnk_id, chr_id, false, false);
}

void MenuTest::give(int id, int count) {
  const int type = save->Item_GetItemTypeAtID(id);
  // Materials are added by their row, other items by their id, so only the former are converted.
  save->Item_Add(type, type == eItem::Matl ? LoadDataManager::Matl_GetArrP(id) : id, count);
}

void MenuTest::crowd() {
  // These eleven join the one who is already there.
  join({1, 2, 3, 5, 6, 7, 8, 9, 10, 11, 12});
  int vnk_id = 0;
  // Machines are numbered in the order of this list: 0, 1 and 2 get the same number as their
  // rider, 5 gets machine 3.
  for (int chr_id : {0, 1, 2, 5, 6, 7, 8, 9, 10}) mount(chr_id, vnk_id++);
  for (int type = eItem::Wpn; type < eItem::Matl; ++type)
    for (int row = 0; row < data->Eqp_GetArrayLength(type); ++row)
      if (!data->Eqp_GetName(type, row).empty()) give(100 * type + row, 2);
  for (int row = 0; row < data->m_matl.len(); ++row)
    if (!data->Matl_GetName(row).empty()) save->Item_Add(eItem::Matl, row, 9);
}

void MenuTest::open() {
  tap(object("Widgets/all/menu/button"));
  stepUntil([&] { return menu() && menu()->IsAtRest(); }, 3);
}

void MenuTest::close() {
  // Each press may only lead back one screen, hence up to ten of them; if the menu is still open
  // then, the wait below throws.
  for (int tries = 0; menu() && tries < 10; ++tries) keys({"Escape"});
  stepUntil([&] { return !menu(); }, 3);
  wait(0.4);
}

void MenuTest::settle() {
  // Gives the tap time to start something; right after it the menu could still count as at rest.
  wait(0.25);
  stepUntil([&] { return !menu() || menu()->IsAtRest(); }, 3);
}

Object& MenuTest::part(const std::string& path) {
  Object* canvas = menu() ? menu()->GetCanvas(screen()) : nullptr;
  Object* found = canvas ? canvas->find("root/" + path) : nullptr;
  if (!found) throw std::runtime_error("the screen has no " + path);
  return *found;
}

std::string MenuTest::textOf(const std::string& path) {
  return part(path).below<Text>(true)->text();
}

void MenuTest::choose(const std::string& path) {
  tap(part(path));
  settle();
}

void MenuTest::keys(std::initializer_list<const char*> names) {
  for (const char* name : names) {
    press(name);
    settle();
  }
}

std::vector<int> MenuTest::rows(Object& list) {
  std::vector<Btn_Scroll*> shown = list.allBelow<Btn_Scroll>();
  // Sorted by place in the list, though the result holds each row's SelectIndex.
  std::ranges::sort(shown, {}, &Btn_Scroll::m_self_p);
  std::vector<int> ids;
  for (Btn_Scroll* row : shown) ids.push_back(row->SelectIndex);
  return ids;
}

void MenuTest::chooseRow(Object& list, int index) {
  for (Btn_Scroll* row : list.allBelow<Btn_Scroll>()) {
    // The index is the place in the list, not one of the values that rows() returns.
    if (row->m_self_p != index) continue;
    tap(row->object());
    return settle();
  }
  throw std::runtime_error("the list shows no row " + std::to_string(index));
}

std::string MenuTest::message() {
  if (!UIManager::Instance()->SysMes_IsEnabled()) return "";
  return component<Text>("Canvas_SysMes/window/text").text();
}

void MenuTest::answer(bool yes) {
  wait(0.5);
  tap(object(yes ? "Canvas_SysMes/window/buttons/yes" : "Canvas_SysMes/window/buttons/no"));
  wait(0.3);
  settle();
}
