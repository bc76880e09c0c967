/*
 * Runs small coroutines through the loading manager and watches the gauge, the canvas, the pointer
 * and the running flag from frame to frame. The later tests look at what depends on loading or
 * stands beside it: the scene's change signal, the count of play time, the memory display and the
 * single interface manager. Time moves when a test steps or waits, so each expectation belongs to
 * the exact frame at which it stands.
 */
#include "engine/ui/pointer.h"
#include "frame/scenes/base_scene.h"
#include "frame/scenes/fps_manager.h"
#include "frame/scenes/loading_manager.h"
#include "frame/scenes/ui_view_used_memory.h"
#include "frame/windows/ui_manager.h"
#include "game.h"
#include "progress/save_data_manager.h"
#include "progress/user_scene_manager.h"
#include "support/game_test.h"

namespace {
// Counts as a battle scene and makes the inherited scene change query callable from the tests.
struct SampleScene : BaseScene {
  SampleScene() : BaseScene(eUserSceneKind::Battle) {}
  using BaseScene::IsNowSceneChange;
};

struct LoadingTest : GameTest {
  LoadingTest() {
    registerGame();
    layout(R"(<object name="managers" tag="SingletonObject">
      <UserSceneManager/>
      <LoadingManager settings="Settings/LoadingManagerObject" canvas="Prefabs/loading"/>
      <include template="Prefabs/UIManager"/>
    </object>)");
    loading = &component<LoadingManager>();
    step();
  }
  void run(std::function<Routine()> func, int steps, bool keep_up = false) {
    loading->Run(std::move(func), steps, true, keep_up);
  }
  std::string number() { return component<Text>("Loading/front/gauge/number").text(); }

  LoadingManager* loading;
};

// Steps that end, and what is yielded after them.
Routine work(LoadingManager* loading, std::vector<std::pair<int, float>> frames) {
  // Both parameters are copied into the coroutine, so the temporary lists that callers pass
  // outlive the suspensions. After the last pair the routine simply ends, which ends the run.
  for (auto [steps, value] : frames) {
    for (int i = 0; i < steps; ++i) loading->AddProgress();
    co_yield value;
  }
}

TEST_F(LoadingTest, TheGaugeFollowsTheRoutine) {
  // Each pair stands beside the number it must produce with 10 steps in all. Nothing done shows as
  // 1, and 3 steps with 0.5 yielded give (3 + 0.5) / 10, or 35. A smaller value afterwards doesn't
  // pull the gauge back, 5 steps give 50, and 14 steps stop at 100.
  const std::pair<int, float> frames[] = {{0, 0}, {3, 0.5f}, {0, 0}, {0, -1}, {2, -1}, {9, 0}};
  const char* numbers[] = {"1", "35", "35", "35", "50", "100"};
  bool begun = false;
  run(
      [&, loading = loading] {
        begun = true;
        return work(loading, {std::begin(frames), std::end(frames)});
      },
      10);
  // The pointer is off as soon as Run returns, before a frame has passed.
  EXPECT_FALSE(Pointer::enabled());
  stepUntil([&] { return begun; });
  for (const char* expected : numbers) {
    EXPECT_EQ(number(), expected);
    step();
  }
  // The full gauge isn't the end yet: the run lasts a little longer, and the canvas and the
  // pointer lock go with it.
  EXPECT_TRUE(loading->IsNowLoading());
  wait(0.2);
  EXPECT_FALSE(loading->IsNowLoading());
  EXPECT_FALSE(loading->IsCanvasExist());
  EXPECT_TRUE(Pointer::enabled());
}

TEST_F(LoadingTest, AScreenThatIsKeptUpGoesOnWithTheNextRun) {
  run([loading = loading] { return work(loading, {{1, 0}}); }, 1, true);
  wait(0.2);
  EXPECT_FALSE(loading->IsNowLoading());
  EXPECT_TRUE(loading->IsCanvasExist());
  EXPECT_EQ(number(), "100");
  run([loading = loading] { return work(loading, {{0, 0}, {0, 0}}); }, 1);
  // No step lies between Run and this line, so the kept screen must be fully opaque at once while
  // the gauge starts over at 1.
  EXPECT_EQ(component<LoadingCanvas>().SelfCanvasGroup->opacity, 1);
  EXPECT_EQ(number(), "1");
  wait(0.2);
  EXPECT_FALSE(loading->IsCanvasExist());
}

TEST_F(LoadingTest, TheTextNamesTheCountAndGrowsDots) {
  loading->InitFunc(false, true);
  loading->PlayFunc(3, 10);
  const Text& text = *component<LoadingCanvas>().LoadText;
  const std::string count = text.text();
  EXPECT_TRUE(count.ends_with(" 3/10")) << count;
  // Each wait covers one change of the dots. After three dots it goes on with one, and the count
  // in front stays as it was.
  for (const char* dots : {"..", "...", ".", ".."}) {
    wait(0.27);
    EXPECT_EQ(text.text(), count + dots);
  }
  EXPECT_FALSE(object("Loading/front/gauge").isActive());
}

TEST_F(LoadingTest, AnErrorInTheRoutineEndsTheRun) {
  // The error comes after a yield, so it is thrown when the routine is resumed and not when it is
  // created.
  run(
      []() -> Routine {
        co_yield 0.0f;
        throw std::runtime_error("broken");
      },
      1);
  wait(0.4);
  expectError("broken");
  EXPECT_FALSE(loading->IsNowLoading());
  EXPECT_TRUE(Pointer::enabled());
}

TEST_F(LoadingTest, AScenesStepsWaitForTheLoadingScreen) {
  auto& scene = Object::create("scene").add<SampleScene>();
  EXPECT_EQ(component<UserSceneManager>().GetScene<SampleScene>(), &scene);
  run([loading = loading] { return work(loading, {{1, 0}}); }, 1);
  while (loading->IsNowLoading()) {
    EXPECT_TRUE(scene.IsNowSceneChange());
    step();
  }
  // Asking changes the answer: the first question after loading still gets true and uses it up, so
  // the same call on the next line gets false.
  EXPECT_TRUE(scene.IsNowSceneChange()) << "once more when all is over";
  EXPECT_FALSE(scene.IsNowSceneChange());
  run([loading = loading] { return work(loading, {{1, 0}}); }, 1);
  EXPECT_FALSE(scene.IsNowSceneChange()) << "and never again";
}

TEST_F(LoadingTest, PlayTimeCountsStallsButNoPauses) {
  auto& save = Object::create("save").add<SaveDataManager>();
  auto& pace = Object::create("pace").add<FPSManager>();
  Object::create("scene").add<SampleScene>();
  step();
  const int before = save.User_GetPlayTime();
  // The clock jumps without a frame, and the next step sees the whole gap. Of 2.7 seconds 2 are
  // counted and 0.7 is kept; with the 0.35 that follows this makes 1.05, which gives one more.
  Clock::instance().step(2.7);
  step();
  EXPECT_EQ(save.User_GetPlayTime(), before + 2);
  wait(0.35);
  EXPECT_EQ(save.User_GetPlayTime(), before + 3) << "the rest of the stall carries over";
  // Reporting the end of the pause before the next frame keeps the hour out of the count.
  pace.onPause(false);
  Clock::instance().step(3600);
  step();
  EXPECT_EQ(save.User_GetPlayTime(), before + 3);
}

TEST_F(LoadingTest, OnlyTimeInAGameIsPlayTime) {
  auto& save = Object::create("save").add<SaveDataManager>();
  Object::create("pace").add<FPSManager>();
  component<UserSceneManager>().m_now_open_scene = eUserSceneKind::Title;
  wait(5);
  EXPECT_EQ(save.User_GetPlayTime(), 0) << "on the title";
  Object::create("scene").add<SampleScene>();
  // The routine yields 300 times, so that loading goes on during the four seconds of waiting.
  run([loading = loading] { return work(loading, std::vector(300, std::pair{0, 0.0f})); }, 1);
  wait(4);
  EXPECT_EQ(save.User_GetPlayTime(), 0) << "while it loads";
  stepUntil([&] { return !loading->IsNowLoading(); });
  wait(2.5);
  EXPECT_EQ(save.User_GetPlayTime(), 2);
}

TEST_F(LoadingTest, TheUsedMemoryIsReadEverySixthFrame) {
  auto& view = Object::create("memory").add<UIViewUsedMemory>();
  step(5);
  EXPECT_EQ(view.GetMemoryText(), "");
  step();
  float kilobytes = 0, megabytes = 0;
  // Both numbers must be found, or the comparisons below would run on the zeros set above.
  ASSERT_EQ(std::sscanf(view.GetMemoryText().c_str(), "%fKB  %fMB", &kilobytes, &megabytes), 2);
  EXPECT_GT(megabytes, 1);
  EXPECT_FLOAT_EQ(kilobytes, megabytes * 1024);
}

TEST_F(LoadingTest, ASecondManagerGoesAndANewOneTakesOver) {
  auto& first = component<UIManager>();
  Object::create("second").add<UIManager>();
  step();
  EXPECT_EQ(UIManager::Instance(), &first);
  EXPECT_EQ(World::all<UIManager>(true).size(), 1);
  EXPECT_TRUE(exists("second")) << "only the manager goes, not what carries it";
  // The instance is cleared at once, so a manager added next can take the place without a frame in
  // between.
  first.destroyNow();
  EXPECT_EQ(UIManager::Instance(), nullptr);
  auto& third = object("second").add<UIManager>();
  EXPECT_EQ(UIManager::Instance(), &third);
}
}  // namespace
