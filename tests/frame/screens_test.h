#pragma once
#include "data/audio/audio_manager.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "frame/input/game_pad_manager.h"
#include "frame/input/touch_manager.h"
#include "frame/locale/locale_manager.h"
#include "frame/windows/ui_manager.h"
#include "game.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "progress/user_scene_manager.h"
#include "script/event_manager.h"
#include "support/game_test.h"

// The managers of the running game with the sample game's tables and the shared windows, and an
// owner who polls the open screen once a frame.
class ScreensTest : public GameTest {
 protected:
  struct Owner final : Component {
    Action poll;
    void onFrame() override {
      if (poll) poll();
    }
  };

  ScreensTest() {
    registerGame();
    open(960, 540, eLocaleLanguage::EN);
  }

  void open(int width, int height, int language) {
    EngineOptions options = standardOptions();
    options.width = width;
    options.height = height;
    restart(options);
    Object& root = Object::create("managers");
    root.tag = "SingletonObject";
    root.add<LocaleManager>();
    Language::set(language);
    root.add<AudioManager>();
    root.add<GamePadManager>();
    root.add<TouchManager>();
    root.add<EventManager>();
    root.add<LoadDataManager>().AllLoading().finish();
    root.add<UserSceneManager>();
    root.add<UserCacheManager>();
    save = &root.add<SaveDataManager>();
    save->Share_AllInitialize();
    save->Priv_Initialize(false);
    ui = Assets::resource<Template>("Prefabs/UIManager").copy().get<UIManager>();
    ui->UtilUI_LocaleSetup();
    owner = &Object::create("owner").add<Owner>();
    layout(R"(<object name="sea" ><Canvas order="-1"/>
                <object stretch="0"><Image color="#3a8c82" touchable="false"/></object></object>)");
    step(2);
  }
  // Taps it and waits until a pressed button has come back up.
  void click(const std::string& path) {
    tap(object(path));
    wait(0.2);
  }
  void key(const std::string& name) {
    press(name);
    wait(0.2);
  }
  // Shows it in both languages on the usual shapes of a display, for the eye, and checks that every
  // text has the room it needs.
  void look(const std::string& name, const std::function<void()>& show) {
    struct Display {
      const char* name;
      int width;
    };
    for (const Display& display :
         {Display{"16x9", 960}, Display{"4x3", 720}, Display{"20x9", 1200}})
      for (const int language : {eLocaleLanguage::JP, eLocaleLanguage::EN}) {
        open(display.width, 540, language);
        show();
        wait(0.7);
        const char* ending = language == eLocaleLanguage::JP ? "_jp_" : "_en_";
        screenshot(name + ending + display.name);
        for (const Text* text : World::all<Text>()) {
          const Vec2 room = text->object().size();
          if (text->text().empty() || room.x <= 0) continue;
          EXPECT_LE(text->wrap() ? text->preferredHeight() : text->preferredWidth(),
                    (text->wrap() ? room.y : room.x) + 1)
              << name << ending << ": " << text->text();
        }
      }
  }

  Ref<SaveDataManager> save;
  Ref<UIManager> ui;
  Ref<Owner> owner;
};
