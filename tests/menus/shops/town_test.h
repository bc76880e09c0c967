#pragma once
#include <algorithm>

#include "data/constant_name.h"
#include "data/locale_text_names.h"
#include "engine/ui/graphic.h"
#include "events/script_runner.h"
#include "frame/lists/btn_scroll.h"
#include "frame/windows/ui_manager.h"
#include "menus/common/menu_text.h"
#include "menus/common/ware.h"
#include "support/field_test.h"

// Orna, for the screens that its people open. Paths count from the screen that was opened last.
class TownTest : public FieldTest {
 protected:
  TownTest() { setFlag(ConstantName::FLG_OPENING, false); }

  // Before the map is entered. Varnek -1 walks.
  void join(int chr_id, int vnk_id = -1) {
    if (!save->Chr_IsEntry(chr_id)) save->Chr_SetEntry(chr_id, false);
    if (save->Party_GetChrOrder(chr_id) == -1) save->Party_Entry(chr_id, false);
    if (vnk_id == -1) return;
    save->Vnk_SetEntry(vnk_id, ConstantName::VNK_GARRAGE_ID, 0, 0);
    save->Vnk_Ride(vnk_id, chr_id, true, true);
  }
  // Twelve, with all Varnek and a few of every item.
  void fullParty() {
    for (int chr_id = 0, vnk_id = 0; chr_id < ConstantName::PARTY_MAX_LEN; ++chr_id) {
      const bool rides = data->Chr_IsHuman(chr_id) && vnk_id < ConstantName::VNK_ROCK_ID;
      join(chr_id, rides ? vnk_id++ : -1);
    }
    for (const Ware& ware : allWares()) ware.Add(2);
  }
  std::vector<Ware> allWares() {
    std::vector<Ware> wares;
    for (int id = 0; id < 800; ++id)
      if (!data->Item_GetName(id).empty()) wares.emplace_back(id);
    return wares;
  }
  // A row of the tables, for a test that needs other numbers than the sample's.
  template <class Row>
  static Row& edit(const Row& row) {
    return const_cast<Row&>(row);
  }
  void setFlag(int flag, bool on = true) { EventManager::Instance()->ms_EV_EF_SET(flag, on); }

  void arrive() {
    if (!MapScene::Live()) enter(ConstantName::MAP_FIRST_NAME_OP_SKIP, 0);
  }
  void open(const std::string& script, const std::string& canvas) {
    arrive();
    runScript(*EventManager::Instance(), script);
    wait(0.2);
    screen = &object(canvas);
  }
  Object& at(const std::string& path) {
    std::vector<Object*> open{screen};
    for (size_t i = 0; i < open.size(); ++i) {
      if (Object* found = open[i]->find(path)) return *found;
      for (Object* child : open[i]->children()) open.push_back(child);
    }
    throw std::runtime_error("the screen has no " + path);
  }
  bool shown(const std::string& path) { return at(path).activeInTree(); }
  std::string text(const std::string& path) { return at(path).get<Text>()->text(); }
  // The identifiers of the list's rows that exist now, from the top.
  std::vector<int> rows() {
    std::vector<Btn_Scroll*> btns = screen->allBelow<Btn_Scroll>();
    std::ranges::sort(btns, {}, &Btn_Scroll::m_self_p);
    std::vector<int> ids;
    for (const Btn_Scroll* btn : btns) ids.push_back(btn->SelectIndex);
    return ids;
  }
  Object& row(int id) {
    for (Btn_Scroll* btn : screen->allBelow<Btn_Scroll>())
      if (btn->SelectIndex == id) return btn->object();
    throw std::runtime_error("the list shows no " + std::to_string(id));
  }

  // These let the buttons finish their animation.
  void click(const Object& button) {
    tap(button);
    wait(0.25);
  }
  void click(const std::string& path) { click(at(path)); }
  void keys(std::initializer_list<const char*> names) {
    for (const char* name : names) {
      press(name);
      wait(0.25);
    }
  }

  // What the shared message box says; nothing while it is closed.
  std::string told() {
    const bool open = UIManager::Instance()->SysMes_IsEnabled();
    return open ? component<Text>("Canvas_SysMes/window/text").text() : "";
  }
  void answer(const char* key = "Return") {
    wait(0.6);
    keys({key});
  }
  static std::string textOf(int id) { return LocaleTextNames::GetLocaleText(id); }
  int gold() { return save->User_GetGold(); }
  void look(const std::string& what) { expectFit(what); }

  Ref<Object> screen;
};

// The same in each language.
class TownInBothLanguages : public TownTest, public testing::WithParamInterface<int> {
 protected:
  TownInBothLanguages() { speak(GetParam()); }
};
