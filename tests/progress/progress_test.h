#pragma once
#include "data/load_data_manager.h"
#include "data/table_enums.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"
#include "script/event_manager.h"
#include "support/game_test.h"
#include "support/table_rows.h"

// A fresh game on small tables: characters are human, but 3 is the robot and 5 a guest; the
// inventory takes 99 of everything; Varnek carry nothing of their own.
class ProgressTest : public GameTest {
 protected:
  using State = SaveDataManager;
  using Item = State::eItem_Type;
  using ChrSts = State::eChr_Sts;
  using VnkSts = State::eVnk_Sts;

  ProgressTest() {
    std::vector<TableRow> characters(16);
    for (size_t id = 0; id < characters.size(); ++id)
      characters[id] = {{"name", "Chr" + std::to_string(id)}, {"hp", 100}, {"inteli", 50}};
    characters[3].push_back({"type", 1});
    characters[5].push_back({"type", 2});
    fillTable(data.m_chr, characters);
    for (auto& table : data.m_eqp) fillTable(table, std::vector<TableRow>(100));
    fillTable(data.m_matl, std::vector<TableRow>(20, {{"category", 1}}));
    fillTable(data.m_vnk, std::vector<TableRow>(10, {{"remodel_init", 100}}));
    std::vector<TableRow> constants(44);
    constants[1] = {{"value", 100}};                            // divides intelligence
    for (int i : {38, 40, 42}) constants[i] = {{"value", -1}};  // no items at the start
    fillTable(data.m_const, constants);
    save.Share_AllInitialize();
    save.Priv_Initialize(false);
  }

  // A file is loaded only when it holds a game that has begun, on a map that exists.
  void begin() {
    fillTable(data.m_map, {{{"id", 0}, {"res", "T00"}},
                           {{"id", 1}, {"res", UserCacheManager::MAP_ROGUE_NAME}}});
    save.m_user_i[State::USER_FIRST_PLAY] = 1;
    save.m_user_i[State::USER_MAP_ID] = 0;
  }

  void join(std::initializer_list<int> ids) {
    for (int id : ids) {
      save.Chr_SetEntry(id, false);
      save.Party_Entry(id, false);
    }
  }
  std::vector<int> party() const {
    std::vector<int> ids(save.m_party_sh.begin(), save.m_party_sh.end());
    while (!ids.empty() && ids.back() == -1) ids.pop_back();
    return ids;
  }

  Object& managers = Object::create("managers");
  EventManager& events = managers.add<EventManager>();
  LoadDataManager& data = managers.add<LoadDataManager>();
  SaveDataManager& save = managers.add<SaveDataManager>();
  UserSceneManager& scenes = managers.add<UserSceneManager>();
  UserCacheManager& cache = managers.add<UserCacheManager>();
};
