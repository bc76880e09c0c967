/*
 * Prepares a quiet map scene and shortcuts for checking widgets on it. The constructor switches
 * FLG_OPENING off before town() enters the map; town() then fills `map`, which widgets() relies
 * on. The second fixture repeats its tests once per language and sets that language before the
 * test body runs.
 */
#pragma once
#include "core/story_flags.h"
#include "core/util_game.h"
#include "events/script_runner.h"
#include "frame/windows/ui_manager.h"
#include "support/field_test.h"
#include "support/table_rows.h"

// The party on the square of Orna, with nobody else about and nothing to start an event.
class WidgetsTest : public FieldTest {
 protected:
  static constexpr const char* ORNA = "T00_A_オルナ";
  static constexpr int X = 27, Y = 18;  // a cell with free ground all around

  WidgetsTest() { events().ms_EV_EF_OFF(ConstantName::FLG_OPENING); }

  void town() {
    map = &enter(ORNA, 0);
    listen();
    characters->NPC_SetEnable(-1, false, false);
    characters->Evt_Clear();
    // The player stands at (27, 19), one row from the cell (27, 18).
    stand(X, Y + 1);
  }
  void stand(int x, int y, int dir = Chara_GraphicInterface::ePlayDir::Up) {
    characters->Player_SetPosition(x, y);
    // Comes after the move, so that the party lines up from the new cell and not from the old one.
    characters->Player_PartyFollowInitialize();
    characters->MainPlayer_SetDirection(dir);
    wait(0.6);
  }
  void run(const std::string& commands) {
    runScript(events(), commands);
    step(3);
  }
  int orna() const { return data->Map_GetIDFromRes(ORNA); }
  static Vec2 cell(int x, int y) { return Util_Game::ConvertGridToMapCoordinate(x, y, false); }
  static EventManager& events() { return *EventManager::Instance(); }
  static UIManager& ui() { return *UIManager::Instance(); }
  MapWidgets& widgets() const { return map->Widgets(); }
  const std::string& text(const std::string& path) { return object(path).get<Text>()->text(); }
  bool shown(const std::string& path) { return object(path).activeInTree(); }

  Ref<MapScene> map;
};

// For what has to fit in both languages.
class WidgetsInLanguage : public WidgetsTest, public testing::WithParamInterface<int> {
 protected:
  WidgetsInLanguage() { speak(GetParam()); }
  void look(const std::string& what) {
    // The suffix keeps the picture of one language from replacing that of the other.
    screenshot(what + (GetParam() == eLocaleLanguage::JP ? "_jp" : "_en"));
    expectFit(what);
  }
};
inline const auto LANGUAGES = testing::Values(+eLocaleLanguage::JP, +eLocaleLanguage::EN);
