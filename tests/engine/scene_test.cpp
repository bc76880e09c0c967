/*
 * Checks the life of objects and components: the order of their hooks, destruction in awkward
 * moments, placement in the tree, layouts read from XML, and the loading of scenes. Probe
 * components append "id.hook" to one shared list, and joined() returns that list as text and
 * empties it, so each expectation covers just what happened since the previous call. Most tests
 * build a small tree, advance whole frames with step() and compare the text. LoadTest adds a
 * running scene "old" and a loadable scene "new".
 */
#include <gtest/gtest.h>

#include "engine/scene/fields.h"
#include "engine/ui/pointer.h"
#include "support/game_test.h"

namespace {
std::vector<std::string> events;

std::string joined() {
  std::string all;
  for (auto& event : std::exchange(events, {})) all += (all.empty() ? "" : " ") + event;
  return all;
}

// Notes its hooks under its name.
struct Probe : Component {
  std::string id, inStart;
  Ref<Object> target;
  Ref<Probe> other;
  std::vector<Ref<Object>> many;
  // Let a test act from inside a hook. They run after the hook has been noted, so the events they
  // cause come later in the list.
  std::function<void()> inFrame, inCreate, inDestroy;

  void fields(Fields& f) override { f("id", id)("target", target)("other", other)("many", many); }
  void note(const char* hook) { events.push_back(id + "." + hook); }
  void onCreate() override {
    note("create");
    if (inCreate) inCreate();
  }
  void onEnable() override { note("enable"); }
  void onDisable() override { note("disable"); }
  void onStart() override { note("start"); }
  void onFrame() override {
    note("frame");
    if (inFrame) inFrame();
  }
  void onDestroy() override {
    note("destroy");
    if (inDestroy) inDestroy();
  }
};

struct EarlyProbe final : Probe {
  // Steps run by ascending order, so this goes before a plain Probe in onStart and onFrame.
  // Creating and enabling don't look at it and follow the tree.
  static constexpr int kStepOrder = -10;
};

class SceneTest : public GameTest {
 protected:
  SceneTest() {
    // Layouts find component types by these names, so they must be registered before the first
    // layout is read. The list is global and may still hold events of the previous test.
    ComponentTypes::add<Probe>("Probe");
    ComponentTypes::add<EarlyProbe>("EarlyProbe");
    events.clear();
  }
  Probe& add(const std::string& id, Object* parent = nullptr) {
    // The callback sets the id before onCreate runs. Set after add returned, it would come too
    // late and the first events would have no name.
    return Object::create(id, parent).add<Probe>([&](Probe& probe) { probe.id = id; });
  }
};

TEST_F(SceneTest, HooksRunInOrder) {
  layout(
      R"(<object><Probe id="a"/><object><Probe id="b"/></object><EarlyProbe id="early"/></object>)");
  // The whole tree is created before any of it is enabled, and an object's own components come
  // before its children, even where the child is written first. Starting waits for the next frame.
  EXPECT_EQ(joined(), "a.create early.create b.create a.enable early.enable b.enable");
  step();
  EXPECT_EQ(joined(), "early.start a.start b.start early.frame a.frame b.frame");
  object("object").setActive(false);
  EXPECT_EQ(joined(), "a.disable early.disable b.disable");
  step();
  object("object").setActive(true);
  step();
  // Switching back on repeats neither create nor start, and the frame spent inactive left no
  // events.
  EXPECT_EQ(joined(), "a.enable early.enable b.enable early.frame a.frame b.frame");
  object("object").destroy();
  // destroy() only marks the object. The hooks follow in the next step, which gives it no further
  // frame hook.
  EXPECT_EQ(joined(), "");
  step();
  EXPECT_EQ(joined(), "a.disable early.disable b.disable a.destroy early.destroy b.destroy");
}

TEST_F(SceneTest, AFrameKeepsItsOrder) {
  struct Steps : Component, DownHandler {
    void onStart() override { events.push_back("start"); }
    void onPointerDown(PointerEvent&) override { events.push_back("pointer"); }
    void onFrame() override { events.push_back("frame"); }
    void onPlay() override { events.push_back("effects"); }
    void onLateFrame() override { events.push_back("late"); }
    void onDestroy() override { events.push_back("destroy"); }
    Routine routine() {
      co_yield Wait::frame();
      events.push_back("routine");
      object().destroy();
    }
  };
  layout("<object><Canvas/><object name='area' size='90 90'><TouchArea/></object></object>");
  Steps& steps = object("area").add<Steps>();
  // The first step runs here, up to the co_yield. The rest comes in the next frame after onFrame
  // and destroys the object, so effects and late are missing from the first expectation. The
  // second, without the routine, shows them.
  steps.start(steps.routine());
  touch(placeOf(object("area")));
  EXPECT_EQ(joined(), "start pointer frame routine destroy")
      << "what is destroyed has no late step";

  object("object").add<Steps>();
  step();
  EXPECT_EQ(joined(), "start frame effects late");
}

TEST_F(SceneTest, GameTimeMovesByWholeFramesAndNotAtOnceAfterAStop) {
  step();
  EXPECT_FLOAT_EQ(Time::delta(), 1 / 60.0f);
  // Moves the clock without running a frame, as if the program had been halted. The next frame
  // sees the full 2.7 s plus its own 1/60 in unscaledDelta, while delta is capped at 0.1 so that
  // the game doesn't leap.
  Clock::instance().step(2.7);
  step();
  EXPECT_NEAR(Time::unscaledDelta(), 2.7 + 1 / 60.0, 1e-6);
  EXPECT_FLOAT_EQ(Time::delta(), 0.1f);
  Screen::setFramesPerSecond(30);
  step(3);
  EXPECT_FLOAT_EQ(Time::delta(), 1 / 30.0f);
}

TEST_F(SceneTest, SwitchesAreSeparate) {
  Object& parent = Object::create("parent");
  parent.setActive(false);
  Probe& probe = add("a", &parent);
  probe.setEnabled(false);
  step();
  EXPECT_EQ(joined(), "") << "created only when first active";
  parent.setActive(true);
  step();
  EXPECT_EQ(joined(), "a.create") << "a disabled component doesn't start";
  probe.setEnabled(true);
  step();
  EXPECT_EQ(joined(), "a.enable a.start a.frame");
  EXPECT_TRUE(probe.live());
  probe.object().setActive(false);
  // live() needs both the component's own switch and an active object. isEnabled() tells only the
  // former, so it stays true.
  EXPECT_FALSE(probe.live());
  EXPECT_TRUE(probe.isEnabled());
}

TEST_F(SceneTest, WhatAStartMakesStartsBeforeAnyFrameStep) {
  Probe& first = add("a");
  first.inCreate = nullptr;
  struct Maker : Component {
    void onStart() override {
      Object::create("late").add<Probe>([](Probe& p) { p.id = "late"; });
    }
  };
  first.object().add<Maker>();
  events.clear();
  step();
  // The object made in a's onStart is created, enabled and started before the first frame hook of
  // this step, and gets its own frame hook in the same step.
  EXPECT_EQ(joined(), "a.start late.create late.enable late.start a.frame late.frame");
}

TEST_F(SceneTest, AnErrorEndsOnlyItsOwnHook) {
  add("a").inFrame = [] { throw std::runtime_error("broken"); };
  add("b");
  step();
  events.clear();
  step();
  // The hook already threw in the first step. That a.frame is noted again shows that an error
  // doesn't switch the component off.
  EXPECT_EQ(joined(), "a.frame b.frame");
  expectError("Probe of a, frame: broken");
}

TEST_F(SceneTest, DestroyedThingsAreSkippedAtOnceAndDeadAfterTheFrame) {
  Object& parent = Object::create("parent");
  Ref<Probe> a = &add("a", &parent);
  Ref<Probe> b = &add("b", &parent);
  Ref<Object> object = &a->object();
  // Inside the frame b vanishes from counts, lookups and searches at once, and its own frame hook
  // is skipped. The memory stays until the frame ends, so code still holding a reference can
  // finish.
  a->inFrame = [&] {
    b->object().destroy();
    EXPECT_EQ(parent.childCount(), 1);
    EXPECT_EQ(parent.child(1), nullptr);
    EXPECT_EQ(parent.find("b"), nullptr);
    EXPECT_EQ(parent.allBelow<Probe>().size(), 1u);
    EXPECT_TRUE(b) << "references hold until the end of the frame";
  };
  step();
  EXPECT_FALSE(b);
  EXPECT_THROW(b->note("x"), DeadReference);
  EXPECT_EQ(joined(),
            "a.create a.enable b.create b.enable a.start b.start a.frame b.disable "
            "b.destroy");

  a->inFrame = [&] {
    // Unlike destroy(), this kills the references immediately. The running closure is stored in
    // the very component it destroys and still reads its captures below, so that memory has to
    // outlast the call.
    a->object().destroyNow();  // from its own step
    EXPECT_FALSE(a);
    EXPECT_FALSE(object);
  };
  step();
  EXPECT_EQ(joined(), "a.frame a.disable a.destroy");
  step();
  EXPECT_EQ(joined(), "");
}

TEST_F(SceneTest, DestructionSurvivesAnyNesting) {
  Object& parent = Object::create("parent");
  Probe& a = add("a", &parent);
  Probe& b = add("b", &a.object());
  b.object().destroy();
  a.destroy();
  // While b is being destroyed, its hook destroys the parent around it, and a's hook then adds a
  // child to a dying object. Both a and b must still get their hooks exactly once, and the late
  // child gets none. Nothing starts, because both were marked before the first step.
  b.inDestroy = [&] { parent.destroyNow(); };
  a.inDestroy = [&] { add("left behind", &a.object()); };
  step(2);
  EXPECT_FALSE(exists("parent"));
  EXPECT_EQ(joined(),
            "a.create a.enable b.create b.enable b.disable b.destroy a.disable a.destroy");
}

TEST_F(SceneTest, ListsMayChangeWhileTheyAreWalked) {
  Object& parent = Object::create("parent");
  for (const char* id : {"a", "b", "c"}) add(id, &parent);
  step();
  events.clear();
  parent.child(0)->get<Probe>()->inFrame = [&, done = false]() mutable {
    if (std::exchange(done, true)) return;
    // Removing b shifts c to index 1, so the same index below means c. The hundred additions make
    // the lists grow while they are being walked, and moving c to the front must neither skip it
    // nor step it twice.
    parent.child(1)->destroyNow();
    for (int i = 0; i < 100; ++i) add("new", &parent).setEnabled(false);
    parent.child(1)->moveFirst();
  };
  step();
  // The added probes note their creation too, which is of no interest here.
  std::erase_if(events, [](auto& event) { return event.starts_with("new"); });
  EXPECT_EQ(joined(), "a.frame b.disable b.destroy c.frame");
}

TEST_F(SceneTest, TheTreeKeepsOrderAndPlaces) {
  Object& parent = Object::create("parent");
  parent.setPosition({10, 5});
  parent.setRotation(90);
  parent.setScale({-2, 2});
  Object& a = Object::create("a", &parent);
  Object& b = Object::create("b", &parent);
  a.setPosition({1, 0});
  a.setRotation(30);
  // The point (1, 0) is scaled to (-2, 0), turned by 90 degrees to (0, -2) and moved by (10, 5),
  // which gives (10, 3).
  EXPECT_NEAR(a.worldPosition().y, 3, 1e-5);
  b.moveFirst();
  EXPECT_EQ(a.index(), 1);

  // A point away from the origin also reveals a wrong rotation or mirroring, which comparing
  // positions alone would miss.
  const Vec2 corner = a.toWorld() * Vec2{3, 4};
  a.setParent(nullptr);
  const Vec2 after = a.toWorld() * Vec2{3, 4};
  EXPECT_NEAR(after.x, corner.x, 1e-4);
  EXPECT_NEAR(after.y, corner.y, 1e-4);
  a.setParent(&parent, false);
  // Would close a loop, as a is already below parent. It is refused with an error and the tree
  // stays as it was.
  parent.setParent(&a);
  expectError("lies below it");
  EXPECT_EQ(parent.parent(), nullptr);
}

TEST_F(SceneTest, AreasFollowTheirParents) {
  struct Resized : Component {
    int count = 0;
    void onResize() override { ++count; }
  };
  Object& panel = layout(R"(
    <object name="panel" size="400 200">
      <object name="corner" anchor="0 1" pos="20 -20" size="100 50"/>
      <object name="inner" stretch="10 20 30 40"><object name="full" stretch="0"/></object>
    </object>)");
  Object& full = object("panel/inner/full");
  // The stretch values are the margins left, bottom, right and top: 400 - 10 - 30 = 360 and 200 -
  // 20 - 40 = 140. The panel is centred on the origin, so the lower left corner lies at (-200 +
  // 10, -100 + 20).
  EXPECT_EQ(full.size(), (Vec2{360, 140}));
  EXPECT_EQ(full.toWorld() * full.rect().min(), (Vec2{-190, -80}));
  // The anchor is the upper left corner of the panel, (-200, 100), and pos is added to it.
  EXPECT_EQ(object("corner").worldPosition(), (Vec2{-180, 80}));

  Resized& resized = full.add<Resized>();
  const uint32_t version = full.placementVersion();
  panel.setSize({500, 200});
  EXPECT_EQ(full.size(), (Vec2{460, 140}));
  EXPECT_EQ(resized.count, 1);
  // A changed version tells holders of a computed placement that it is out of date.
  EXPECT_NE(full.placementVersion(), version);
}

// --- layouts

TEST_F(SceneTest, LayoutsIncludeTemplatesAndReferToAnythingInThem) {
  resource("parts/row", R"(<object name="row" size="10 10"><Probe id="row" target="."/>
    <object name="mark"/></object>)");
  // The list refers to objects written after it, so references can be resolved only when the whole
  // tree exists. A path may start at any depth below: "second/mark" is found without naming the
  // group. The ".." leads out of the layout to the object it was placed under.
  layout(R"(
    <object name="list">
      <Probe id="list" target="second/mark" other="first" many="first, second/mark, .."/>
      <include template="parts/row" name="first"/>
      <object name="group">
        <include template="parts/row" name="second" pos="0 -10"><object name="extra"/></include>
      </object>
    </object>)",
         &Object::create("outer"));
  Probe& list = component<Probe>("list");
  EXPECT_EQ(list.target, &object("second/mark"));
  EXPECT_EQ(&list.other->object(), &object("first"));
  EXPECT_EQ(list.many.size(), 3u);
  EXPECT_EQ(list.many[2], &object("outer"));
  EXPECT_TRUE(exists("second/extra"));

  layout(R"(
    <include template="parts/row" name="third"><Probe id="changed"/>
      <part path="mark" pos="5 0"><Probe id="added"/></part>
    </include>)");
  // A component written in an include changes the template's component of that type instead of
  // adding a second one. Fields it doesn't mention, such as target, keep the template's value, and
  // "." means the copy and not the template.
  EXPECT_EQ(object("third").getAll<Probe>().size(), 1u);
  EXPECT_EQ(component<Probe>("third").id, "changed");
  EXPECT_EQ(component<Probe>("third").target, &object("third"));
  EXPECT_EQ(component<Probe>("third/mark").id, "added");
  EXPECT_EQ(object("third/mark").position(), (Vec2{5, 0}));
  EXPECT_EQ(object("second").size(), (Vec2{10, 10}));
  EXPECT_EQ(object("second").get<Probe>()->target, &object("second"));
}

struct Case {
  const char *xml, *error;
};

TEST_F(SceneTest, LayoutErrorsNameFileAndLine) {
  const Case cases[] = {
      {"<object>\n<Prob/></object>", "test:2: there is no component type Prob"},
      {"<object>\n\n<Probe idd='1'/></object>", "test:3: Probe idd: there is no such field"},
      {"<object>\n<Probe target='gone'/></object>", "test:2: Probe target: there is no object"},
      {"<object>\n<Probe><id/></Probe></object>", "test:2: Probe id: there is no such field"},
      {"<object\npos='1 x'/>", "test:1: object pos: \"1 x\" is not up to 2 numbers"},
      {"<object layer='many'/>", "test:1: object layer: \"many\" is no integer"},
      {"<object><include template='none'/></object>", "test:1: there is no template \"none\""},
      {"<object>\n<Probe enabled='yes'/></object>", "test:2: Probe enabled: \"yes\" is none of"},
  };
  for (auto& c : cases) {
    Object& made = layout(c.xml);
    expectError(c.error);
    EXPECT_TRUE(made.activeInTree()) << "what is sound of a layout still works";
  }
  // XML that isn't well formed leaves no tree to keep, so this throws instead of logging.
  EXPECT_THROW(layout("<object>\n<object></object>"), std::runtime_error);

  resource("self", "<object><include template='self'/></object>");
  Assets::resource<Template>("self").copy();
  expectError("includes itself");
  // Logged by the template='none' case of the table above.
  expectError("can't load none");
}

// --- scenes

class LoadTest : public SceneTest {
 protected:
  LoadTest() {
    resource("old", R"(<scene><object name="old"><Probe id="old"/></object></scene>)");
    resource("new", R"(<scene><object name="new"><Probe id="new" target="second"/></object>
      <object name="second"/></scene>)");
    loadScene("old");
    // Gets the start hook of "old" over with, so that it doesn't turn up in the tests'
    // expectations.
    step();
    events.clear();
  }
};

TEST_F(LoadTest, ASingleLoadWaitsForItsReleaseAndEndsTheOldSceneFirst) {
  Object& survivor = Object::create("survivor", &object("old"));
  Ref<Object> old = &object("old");
  survivor.surviveScenes();
  // The second argument adds the scene to the present ones, the third lets it activate by itself.
  // With both false, the load stops at 0.9 and leaves the old scene running until allowActivation.
  auto load = World::load("new", false, false);
  EXPECT_EQ(load->progress(), 0);
  step(5);
  EXPECT_FLOAT_EQ(load->progress(), 0.9f);
  EXPECT_TRUE(old);
  EXPECT_FALSE(exists("new"));
  events.clear();
  load->allowActivation(true);
  step();
  EXPECT_TRUE(load->done());
  // The old scene still gets its frame in this step and is gone completely before the first object
  // of the new one is created.
  EXPECT_EQ(joined(), "old.frame old.disable old.destroy new.create new.enable");
  EXPECT_FALSE(old);
  EXPECT_EQ(World::activeScene()->path, "new");
  EXPECT_EQ(component<Probe>("new").target, &object("second"));
  EXPECT_TRUE(exists("survivor"));
}

// On the real clock it is built over several frames; its release may come before the last of them.
TEST_F(LoadTest, ASceneIsWholeWhenItIsReleasedEarly) {
  std::string many;
  for (int i = 0; i < 10000; ++i) many += "<object><Probe id='many'/></object>";
  resource("large", "<scene>" + many + "</scene>");
  // Switches to the real clock. Ten thousand objects are then too many for one frame, so the
  // release below comes while the scene is still being built.
  Clock::instance().reset(false);
  auto load = World::load("large", false, false);
  engine().frame();
  EXPECT_LT(load->progress(), 0.9f);
  load->allowActivation(true);
  while (!load->done()) engine().frame();
  EXPECT_EQ(std::ranges::count(events, "many.create"), 10000);

  auto dropped = World::load("new", false, false);  // the engine ends before its release
  engine().frame();
}

TEST_F(LoadTest, ScenesAreAddedAndUnloaded) {
  auto load = World::load("new", true);
  stepUntil([&] { return load->done(); });
  EXPECT_TRUE(exists("old"));
  // Adding a scene doesn't make it the active one. That role passes to "new" only when "old" is
  // unloaded.
  EXPECT_EQ(World::activeScene()->path, "old");
  auto unload = World::unload("old");
  stepUntil([&] { return unload->done(); });
  EXPECT_EQ(unload->progress(), 1);
  EXPECT_FALSE(exists("old"));
  EXPECT_EQ(World::activeScene()->path, "new");
}

TEST_F(LoadTest, AMissingSceneLeavesTheOldOne) {
  auto load = World::load("nowhere");
  // A failed load counts as done too, otherwise waiting for it would never end.
  stepUntil([&] { return load->done(); });
  EXPECT_TRUE(load->failed());
  EXPECT_TRUE(exists("old"));
  expectError("there is no scene nowhere");
  expectError("can't load nowhere");
}

TEST_F(LoadTest, ObjectsMadeByDestroyedHooksEndToo) {
  // The ghost is made while its scene is being torn down. It gets its full set of hooks and must
  // be gone before the new scene is created, or it would leak into it.
  component<Probe>("old").inDestroy = [&] { add("ghost"); };
  loadScene("new");
  EXPECT_FALSE(exists("ghost"));
  EXPECT_EQ(joined(),
            "old.frame old.disable old.destroy ghost.create ghost.enable "
            "ghost.disable ghost.destroy new.create new.enable");
}
}  // namespace
