#pragma once
#include <gtest/gtest.h>

#include <optional>

#include "engine/assets/assets.h"
#include "engine/base/clock.h"
#include "engine/base/log.h"
#include "engine/engine.h"
#include "engine/scene/template.h"
#include "engine/scene/world.h"

// What the content builder made for this build.
std::filesystem::path contentFolder();

// Runs the real engine without a window, on a clock that only step() moves. Every test begins with
// an empty world and an empty data folder, and fails when an error is logged that it didn't expect;
// an asset that can't be loaded is one.
//
//   TEST_F(GameTest, TheBackButtonClosesTheMenu) {
//     layout(R"(<object name="menu"><Canvas/>...</object>)");
//     tap(object("menu/back"));
//     EXPECT_FALSE(object("menu").isActive());
//   }
class GameTest : public testing::Test {
 protected:
  GameTest();
  ~GameTest() override;
  void TearDown() override;

  // --- time
  void step(int frames = 1);
  void wait(double seconds);  // of game time
  // Steps until it holds; fails the test when that takes too long.
  void stepUntil(const std::function<bool()>& condition, double seconds = 30);

  // --- what is there
  // Makes the objects of a layout; give `parent` for a part of a larger one.
  Object& layout(const std::string& xml, Object* parent = nullptr);
  // Makes an asset that code finds as a built-in resource, instead of a file's.
  template <class T>
  T& resource(const std::string& path, std::unique_ptr<T> asset) {
    return Assets::provide(path, std::move(asset));
  }
  void resource(const std::string& path, const std::string& xml) {
    resource(path, Template::parse(path, xml));
  }
  void loadScene(const std::string& path);  // and steps until it stands

  // The first object of that name or path anywhere, inactive ones included; ends the test when
  // there is none.
  Object& object(const std::string& path);
  bool exists(const std::string& path);
  template <class T>
  T& component(const std::string& path) {
    T* found = object(path).below<T>(true);
    if (!found) throw std::runtime_error(path + " has no " + typeName<T>());
    return *found;
  }
  template <class T>
  T& component() {
    std::vector<T*> found = World::all<T>(true);
    if (found.empty()) throw std::runtime_error("there is no " + typeName<T>());
    return *found.front();
  }

  // --- the player's hands. Places are pixels of the window, y upwards.
  Vec2 placeOf(const Object& object);  // the middle of its area
  void tap(Vec2 place);                // touches, lifts, and lets the game react
  void tap(const Object& object) { tap(placeOf(object)); }
  void touch(Vec2 place);  // stays down until release()
  void move(Vec2 place);
  void release();
  void drag(Vec2 from, Vec2 to, int frames = 10);
  void press(const std::string& key, int frames = 1);  // holds it that long, then lets go
  void hold(const std::string& key);
  void letGo(const std::string& key);
  void pressButton(int joystickButton, int frames = 1);
  void axis(std::string_view name, float value);  // until it is set again

  // --- results
  // That an error was logged which contains `part`; it no longer fails the test.
  void expectError(const std::string& part);
  // For a test on made-up tables: assets whose names begin so may be missing.
  void allowMissing(std::initializer_list<std::string> beginnings);
  // That all on the screen fits (see ScreenFit), in the shapes 16:9, 4:3 and 20:9. Call it while
  // nothing slides; a few frames pass. A misfit leaves a screenshot.
  void expectFit(const std::string& what = "");
  // Saves what is to be seen as build/.../screenshots/<name>.png, named after the test by default.
  std::filesystem::path screenshot(std::string name = "");

  // For tests that need another window or content: set up before the first step.
  void restart(const EngineOptions& options);
  static EngineOptions standardOptions();
  Engine& engine() { return *engine_; }

 private:
  Log::Capture log_;
  std::unique_ptr<Engine> engine_;
  std::filesystem::path dataBefore_, data_;
  Vec2 finger_;
  std::vector<std::string> mayBeMissing_;
};
