/*
 * Follows scenes, autosaves, review requests and the cache for maps and pictures through the
 * manager objects of the running game. Scene changes are routines that the tests step by hand,
 * with a frame of the game between the steps, so that the state in the middle of a change can be
 * checked. The cache tests ask for a resource, wait until nothing is loading any more, and compare
 * pointers to tell a kept object from one loaded again. The last test builds its own managers,
 * because it reads the game's real shared pictures.
 */
#include "characters/map_data_object.h"
#include "core/scene_names.h"
#include "core/settings_asset_list.h"
#include "core/story_flags.h"
#include "field/map_scene.h"
#include "frame/windows/ui_manager.h"
#include "game.h"
#include "progress/progress_test.h"
#include "progress/review.h"

namespace {

class FirstScene : public BaseScene {
 public:
  FirstScene() : BaseScene(eUserSceneKind::Logo) {}
};

struct SecondScene : BaseScene {
  SecondScene() : BaseScene(eUserSceneKind::Map) {}
};

class Scenes : public ProgressTest {};

TEST_F(Scenes, TheOneRegisteredLastIsCurrent) {
  Object& root = Object::create("scenes");
  FirstScene& first = root.add<FirstScene>();
  // Adding the component has registered the scene already under its own kind, so this second call
  // with another kind has no effect.
  scenes.Register(first, eUserSceneKind::Title);
  EXPECT_EQ(scenes.m_now_open_scene, eUserSceneKind::Logo) << "it was there already";
  EXPECT_EQ(scenes.GetScene<FirstScene>(), &first);
  SecondScene& map = root.add<SecondScene>();
  EXPECT_EQ(scenes.GetScene<FirstScene>(), nullptr);
  EXPECT_EQ(scenes.GetScene<SecondScene>(), &map);
  // Destroying the current scene makes the one registered before it current again. The kind in
  // m_now_open_scene isn't turned back with it and still says Map.
  map.destroyNow();
  EXPECT_EQ(scenes.GetScene<FirstScene>(), &first);
  EXPECT_EQ(scenes.m_now_open_scene, eUserSceneKind::Map);
}

TEST_F(Scenes, ChangeUnderAReportOfTheProgress) {
  resource("unique/Scenes/Title", "<object name=\"title\"/>");
  managers.surviveScenes();
  // Creating the routine starts nothing; the change begins with the first step. While it runs, its
  // value is a progress from 0 to below 1, and the new scene doesn't exist yet.
  Routine change = scenes.ChangeSceneAsync(eUserSceneKind::Title, false, false);
  EXPECT_FALSE(scenes.IsNowSceneChange());
  while (change.step()) {
    EXPECT_TRUE(scenes.IsNowSceneChange());
    EXPECT_GE(change.value(), 0);
    EXPECT_LT(change.value(), 1);
    EXPECT_FALSE(exists("title"));
    step();
  }
  EXPECT_FALSE(scenes.IsNowSceneChange());
  stepUntil([&] { return exists("title"); }, 1);
}

TEST_F(Scenes, OneLiesOnAnotherUntilItIsUnloaded) {
  resource("unique/Scenes/Logo", "<object name=\"logo\"/>");
  resource("unique/Scenes/DownLoad", "<object name=\"download\"/>");
  managers.surviveScenes();
  // Drives a change to its end with a frame between the steps, then gives the game two more frames
  // to create or remove the objects.
  auto run = [&](Routine change) {
    while (change.step()) step();
    step(2);
  };
  run(scenes.ChangeSceneAsync(eUserSceneKind::Logo, false, false));
  // The last argument lays the new scene over the open one. With false, as for the logo, the new
  // scene takes the old one's place.
  run(scenes.ChangeSceneAsync(eUserSceneKind::DownLoad, false, true));
  EXPECT_TRUE(exists("logo"));
  EXPECT_TRUE(exists("download"));
  run(scenes.UnloadSceneAsync(eUserSceneKind::DownLoad, true));
  EXPECT_TRUE(exists("logo"));
  EXPECT_FALSE(exists("download"));
  EXPECT_TRUE(scenes.IsNowSceneChange()) << "the caller has more to do";
}

class AutoSave : public ProgressTest {
 protected:
  // The icon's object is needed because a save shows it: saving() reads whether the controller has
  // switched it on.
  AutoSave() {
    registerGame();
    managers.add<UIManager>();
    layout(
        R"(<object name="saving"><Canvas/><object name="icon" size="112 112"><TextureImage/></object>
              <SaveWriteIconController canvas="." icon="icon"/></object>)");
    begin();
    join({0});
  }
  bool saving() { return object("saving").isActive(); }
};

TEST_F(AutoSave, WritesTheGameAndTheSettings) {
  EXPECT_FALSE(saving());
  save.User_SetGold(70);
  save.Auto_All(true, true);
  EXPECT_TRUE(save.IsSaveDataExists(1));
  EXPECT_TRUE(save.IsSaveDataExists(0));
  EXPECT_EQ(save.Slot_GetGold(0), 70);

  // The icon plays once, from the beginning for a second save.
  wait(1.0);
  save.Auto_All(false, true);
  wait(1.7);
  EXPECT_TRUE(saving());
  wait(0.3);
  EXPECT_FALSE(saving());
}

TEST_F(AutoSave, StopsWhileTheStoryForbidsIt) {
  // The flag stops the game's file, the shared file and the icon alike, although both are asked
  // for.
  events.ms_EV_EF_ON(ConstantName::FLG_AUTOSAVE_CANCEL);
  save.Auto_All(true, true);
  EXPECT_FALSE(save.IsSaveDataExists(1));
  EXPECT_FALSE(save.IsSaveDataExists(0));
  EXPECT_FALSE(saving());
}

TEST_F(AutoSave, AsksForAReviewOnce) {
  Review::RequestReview(true, false);
  EXPECT_TRUE(Review::CheckCanReviewEvent());
  // The first request opens the question and this one closes it. By then the autosave exists, too.
  Review::RequestReview(false, true);
  EXPECT_FALSE(Review::CheckCanReviewEvent());
  EXPECT_TRUE(save.IsSaveDataExists(1));
}

class Cache : public ProgressTest {};

TEST_F(Cache, LoadsFiguresOnceAndThenOnlyWhatChanged) {
  allowMissing({"XmlAnim_"});
  join({0, 1, 13});
  EXPECT_TRUE(cache.PartyXmls_IsNeedLoad());
  cache.PartyXmls_Load();
  stepUntil([&] { return !cache.PartyXmls_IsNeedLoad(); }, 5);  // a missing file gets a stand-in
  Ref<Qv_XmlAnim_Data> first = cache.PartyXmls_Get(0);
  EXPECT_EQ(cache.PartyXmls_Get(2), nullptr) << "nothing to show";

  save.Party_Release(1, true);
  // Places 1 and 2 become free and character 4 joins, so only the first figure is still right. It
  // has to stay the same object, while the second place gives nothing until its new figure has
  // arrived, rather than showing the old one.
  save.Party_Release(2, true);
  join({4});
  EXPECT_TRUE(cache.PartyXmls_IsNeedLoad());
  cache.PartyXmls_Load();
  EXPECT_EQ(cache.PartyXmls_Get(0), first);
  EXPECT_EQ(cache.PartyXmls_Get(1), nullptr);
  stepUntil([&] { return !cache.PartyXmls_IsNeedLoad(); }, 5);
}

TEST_F(Cache, HoldsOneBackgroundASide) {
  allowMissing({"Texture_btl_bg"});
  // A negative number is taken as background 0, as the path below shows. Asking for 0 afterwards
  // therefore finds it loaded and returns the same sprite.
  cache.BtlBG_Load(-3, true);
  EXPECT_TRUE(cache.BtlBG_IsLoading(true));
  stepUntil([&] { return !cache.BtlBG_IsLoading(true); }, 5);
  Ref<Sprite> held = cache.BtlBG_Get(true);
  EXPECT_EQ(held->texture->path(), "Texture_btl_bg_p_00");
  cache.BtlBG_Load(0, true);
  EXPECT_EQ(cache.BtlBG_Get(true), held);
  cache.BtlBG_Load(7, true);
  // Replaces the request for 7 before that one has finished; only the last background asked for
  // may arrive.
  cache.BtlBG_Load(8, true);
  EXPECT_TRUE(cache.BtlBG_IsLoading(true));
  stepUntil([&] { return !cache.BtlBG_IsLoading(true); }, 5);
  EXPECT_EQ(cache.BtlBG_Get(true)->texture->path(), "Texture_btl_bg_p_08");
  // Nothing was requested for the other side, and that too counts as loading.
  EXPECT_TRUE(cache.BtlBG_IsLoading(false));
}

TEST_F(Cache, KeepsAMapUntilAnotherIsAskedFor) {
  allowMissing({"MapData/", "Prefabs/Canvas/canvas_nowhere"});
  // The second call has to return the same pointer, which shows that the map was kept and not
  // built again.
  MapDataObject* map = cache.GetMapData("T00", false);
  EXPECT_EQ(cache.GetMapData("T00", false), map);
  EXPECT_EQ(cache.GetMapData("D01", false)->name(), "D01");
  EXPECT_EQ(cache.UICanvas_Get("nowhere"), nullptr);
  EXPECT_EQ(cache.Rider_GetXml(MapScene::eRider::Varnek), nullptr);
}

TEST_F(GameTest, SharedPicturesAreFoundByTheirNumbers) {
  registerGame();
  Object& managers = Object::create("managers");
  managers.tag = TagName::SettingsAssetList;
  // The list of assets is requested before the cache is added.
  managers.add<SettingsAssetList>().RequestLoad();
  UserCacheManager& cache = managers.add<UserCacheManager>();
  Texture* first = cache.GetUtilIcon(0);
  ASSERT_TRUE(first);
  // A sheet holds 64 icons, and the sheet is found by a division that drops the remainder. Numbers
  // from -63 to 63 therefore lead to sheet 0, 64 to the next one, and -64 to sheet -1, which
  // doesn't exist.
  for (int id : {-63, 63}) EXPECT_EQ(cache.GetUtilIcon(id), first);
  EXPECT_NE(cache.GetUtilIcon(64), first);
  EXPECT_EQ(cache.GetUtilIcon(-64), nullptr);
  EXPECT_EQ(cache.GetElemIcon(-1), nullptr);
  EXPECT_TRUE(cache.GetChrBig(0));
  EXPECT_EQ(cache.GetChrBig(999), nullptr);
  EXPECT_EQ(cache.GetSortChecer_Yellow()->name(), "check_yellow");
  EXPECT_EQ(cache.GetSortChecer_None()->name(), "check_empty");
  EXPECT_EQ(cache.GetSortChecer_Red()->name(), "check_red");
}

}  // namespace
