/*
 * Tests the flashing of pictures and buttons, the handing out and freeing of shader materials, and
 * the lights, shadows and camera passes of dark maps. The fixtures build on each other: the base
 * registers the game and requests the asset list on one shared managers object, and the fixtures
 * for flashing and for map lights add the manager under test to it. Tests change objects, let
 * frames run with step() and then read colours, transforms or material values; where no step()
 * stands between a call and its check, the call itself has to take effect at once.
 */
#include <fstream>

#include "core/scene_names.h"
#include "core/util_game.h"
#include "engine/draw/camera.h"
#include "frame/effects/flash_manager.h"
#include "frame/effects/material_manager.h"
#include "frame/effects/post_effect_light.h"
#include "frame/effects/post_effect_util.h"
#include "frame/effects/shader_binder_manager.h"
#include "game.h"
#include "support/game_test.h"

// Flashing pictures, materials, and the lights of dark maps.

namespace {

class LooksTest : public GameTest {
 protected:
  LooksTest() {
    registerGame();
    managers.tag = TagName::SettingsAssetList;
    managers.add<SettingsAssetList>().RequestLoad();
  }
  Object& managers = Object::create("managers");
};

class FlashTest : public LooksTest {
 protected:
  FlashTest() {
    auto* settings = Util_Game::GetSettings<FlashManagerObject>();
    settings->SettingList.assign(2, {});
    // Kind 0 keeps its default colours; kind 1 goes from black to white, so the red channel alone
    // tells how far a swing has come.
    settings->SettingList[1].MinColor = {0, 0, 0, 1};
    settings->SettingList[1].MaxColor = {1, 1, 1, 1};
    flash = &managers.add<FlashManager>();
  }
  Image& image() { return Object::create("image").add<Image>(); }
  FlashManager* flash;
};

TEST_F(FlashTest, SwingsBetweenItsColours) {
  Image& img = image();
  img.object().add<ImageFlashEntry>([](ImageFlashEntry& e) { e.EntryFlashKind = 1; });
  flash->AddImg(&img, 0);  // before its entry starts: the first type holds
  flash->RemoveImg(&img);
  // A swing from black to white takes 30 frames: red is 0.5 after 15, 1 after 30 and 0.5 again
  // after 45, on the way back. The tolerance of 0.04 is a little more than the 1/30 that a frame
  // adds on average.
  step(15);
  EXPECT_NEAR(img.color.r, 0.5, 0.04);
  step(15);
  EXPECT_NEAR(img.color.r, 1, 0.04);
  step(15);
  EXPECT_NEAR(img.color.r, 0.5, 0.04);

  img.object().destroyNow();
  step();  // a picture that is gone is not painted
}

TEST_F(FlashTest, ButtonsFlashWhileTheyCanBeUsed) {
  Image& img = image();
  auto& btn = img.object().add<Button>();
  flash->AddBtn(&img.object(), 1);
  // Twenty frames lie past the half-way point at 15, so a flashing picture cannot be mistaken for
  // one held at 0.5.
  step(20);
  EXPECT_NE(img.color.r, 0.5f);
  // A button that cannot be used is held at the middle of its two colours. Switching its flash off
  // freezes the last colour instead, and RemoveBtn() puts the middle back without waiting for a
  // frame.
  btn.interactable = false;
  step();
  EXPECT_EQ(img.color.r, 0.5f);
  btn.interactable = true;
  step();
  flash->SetBtnFlashEnable(&btn, false);
  Color last = img.color;
  step(5);
  EXPECT_EQ(img.color, last);
  flash->RemoveBtn(&btn, false);
  EXPECT_EQ(img.color.r, 0.5f);
}

TEST_F(FlashTest, WhatIsTakenOffTheListsKeepsItsColour) {
  Image& img = image();
  img.object().add<Button>();
  flash->AddImg(&img, 1);
  step(20);
  const Color swinging = img.color;
  // The colour is overwritten and then asked back, so SetImgColor() has to paint the current flash
  // colour itself; no frame runs in between.
  img.setColor({});
  flash->SetImgColor(&img);
  EXPECT_EQ(img.color, swinging);
  flash->ClearImg();
  step(5);
  EXPECT_EQ(img.color, swinging);

  flash->AddBtn(&img.object(), 1);
  step();
  EXPECT_NE(img.color, swinging);
  // Unlike RemoveBtn() above, clearing the list does not go back to 0.5: the picture keeps what it
  // was last painted with.
  flash->ClearBtn();
  const Color last = img.color;
  step(5);
  EXPECT_EQ(img.color, last);
}

TEST_F(LooksTest, MaterialsAreSharedCopiedAndFreed) {
  auto& shaders = managers.add<ShaderBinderManager>();
  // A Ref turns false once its material is destroyed, which is how this test sees what has been
  // freed.
  Ref<Material> shadow = shaders.GetMaterial(ShaderBinderID::CharaShadow);
  Ref<Material> blur = shaders.GetMaterial(ShaderBinderID::NoiseBlur_Vertical);
  EXPECT_EQ(shaders.GetMaterial(ShaderBinderID::CharaShadow), shadow.get());
  EXPECT_FALSE(shaders.GetMaterial(99));

  Object& user = Object::create("user");
  // A copy belongs to its user: the monitoring spares it while the user lives and frees it on the
  // first call after the user is destroyed.
  Ref<Material> copy = shaders.GetMaterial(ShaderBinderID::CharaShadow, true, &user);
  EXPECT_NE(copy.get(), shadow.get());
  shaders.MonitoringMaterialDestroy(false);
  EXPECT_TRUE(copy);
  user.destroyNow();
  shaders.MonitoringMaterialDestroy(false);
  EXPECT_FALSE(copy);

  // With true the blur material survives while the shadow one goes, though it can be fetched anew.
  // With false the blur goes as well.
  shaders.AllMaterialDestroy(true);
  EXPECT_FALSE(shadow);
  EXPECT_TRUE(blur);
  EXPECT_TRUE(shaders.GetMaterial(ShaderBinderID::CharaShadow));
  shaders.AllMaterialDestroy(false);
  EXPECT_FALSE(blur);

  Material* figures = managers.add<MaterialManager>().GetMaterial(MaterialName::Qv_XmlAnimDefault);
  ASSERT_TRUE(figures);
  EXPECT_EQ(figures->name(), "Qv_XmlAnimDefault");
}

TEST_F(LooksTest, WarmsUpACollectionAFrame) {
  auto& shaders = managers.add<ShaderBinderManager>();
  // Counts how often the routine pauses, which is the number of frames it is spread over.
  auto frames = [&] {
    int count = 0;
    for (Routine routine = shaders.AllShaderWarpUp_Async(); routine.step();) ++count;
    return count;
  };
  EXPECT_EQ(frames(), 3);
  EXPECT_EQ(frames(), 0);  // all are there
}

TEST_F(LooksTest, WarmsUpAllCollectionsAtOnce) {
  auto& shaders = managers.add<ShaderBinderManager>();
  shaders.AllShaderWarpUp();
  EXPECT_FALSE(shaders.AllShaderWarpUp_Async().step());
}

class MapLightsTest : public LooksTest {
 protected:
  MapLightsTest() {
    // The manager has to be there before Instance() is asked for a material. The lights write into
    // the same material that the tests read.
    managers.add<ShaderBinderManager>();
    camera.tag = "MainCamera";
    camera.add<Camera>();
    mat = ShaderBinderManager::Instance()->GetMaterial(ShaderBinderID::PostDarkness);
    lights = &managers.add<PostEffectLight>();
    lights->SetMaterial(mat);
  }
  // A light that follows `tgt` without an offset.
  void light(int id, Object& tgt) { lights->Light_Add(id, 0, 0, 2, eLight_Traking::Player, &tgt); }
  // Joins the numbers of the enabled keywords into one: 4 and 5 together would give 45, and none
  // gives 0. An expected single digit so also proves that no other keyword is left on.
  int keyword() const {
    int found = 0;
    for (int k = 1; k <= 5; ++k)
      if (mat->hasKeyword("_COUNT_LIGHT_" + std::to_string(k))) found = found * 10 + k;
    return found;
  }
  Object& camera = Object::create("camera");
  Object& lamp = Object::create("lamp");
  Material* mat;
  PostEffectLight* lights;
};

TEST_F(MapLightsTest, TheMaterialKnowsUpToFiveLights) {
  // Six lights are offered and the sixth is refused.
  for (int id = 0; id < 6; ++id) light(id, lamp);
  EXPECT_EQ(lights->Lights().size(), 5u);
  step();
  EXPECT_EQ(keyword(), 5);
  lamp.setPosition({1, 1});
  step();
  Vec2 seen = Camera::main()->worldToScreen({1, 1});
  // Light ids count from 0 and the names in the material from 1, so the light with id 4 is read as
  // number 5. Positions are passed on in screen coordinates.
  EXPECT_EQ(mat->getVector("_LightPos_5"), (Vec4{seen.x, seen.y, 0, 0}));
  lights->Light_SetRange(4, 3);
  EXPECT_EQ(mat->getFloat("_LightRange_5"), 3);

  lights->Light_Reset();
  step();
  // With no lights left the keyword of the former count stays; it changes only when there is a
  // light to count again.
  EXPECT_EQ(keyword(), 5);
  light(0, lamp);
  step();
  EXPECT_EQ(keyword(), 1);
}

TEST_F(MapLightsTest, ShadowsPointAwayFromTheLightAndFadeTowardItsEnd) {
  light(0, lamp);
  Object& figure = Object::create("figure");
  lights->Shadow_Add(figure);
  lights->Shadow_Add(figure);
  ASSERT_EQ(lights->Shadows().size(), 1u);
  Object& shadow = lights->Shadows()[0].m_sp[0]->object();
  // The light stands at the origin with a range of 2. At distance d the length is 1 + d / 2 and
  // the strength 1 - d / 2, not below 0: d = 1 gives 1.5 and 0.5, d = 4 gives 3 and 0.
  const struct {
    Vec2 from_light;
    float degrees, length, strength;
  } cases[] = {
      {{1, 0}, 0, 1.5f, 0.5f}, {{0, -2}, -90, 2, 0}, {{0, 4}, 90, 3, 0}, {{0, 0}, 0, 1, 1}};
  for (const auto& c : cases) {
    // The distance is measured from a point 0.12 above the figure's position, so the figure is set
    // lower by that much.
    figure.setPosition(c.from_light - Vec2{0, 0.12f});
    step();
    EXPECT_NEAR(shadow.rotation(), c.degrees, 1e-3);
    EXPECT_NEAR(shadow.scale().x, c.length, 1e-5);
    EXPECT_NEAR(shadow.get<SpriteRenderer>()->color.a, c.strength, 1e-5);
  }

  // The two switches overlap here: the figure is disabled while everything is hidden and enabled
  // after the hiding ends. Neither may leave the object or its sprite switched off.
  lights->Shadow_SetHide(true);
  lights->Shadow_SetEnable(figure, false);
  lights->Shadow_SetHide(false);
  lights->Shadow_SetEnable(figure, true);
  EXPECT_TRUE(shadow.activeInTree() && shadow.get<SpriteRenderer>()->isEnabled());

  figure.destroyNow();
  step();
  lights->Shadow_NullDestroy();
  EXPECT_TRUE(lights->Shadows().empty());
}

TEST_F(MapLightsTest, ShadowsTurnWhileTheCameraFollowsTheLight) {
  light(0, lamp);
  Object& figure = Object::create("figure");
  figure.setPosition({2, -0.12f});
  lights->Shadow_Add(figure);
  step(2);
  // Moving both by the same way keeps the light at the same spot on the screen, yet the figure is
  // now 2 below it, so the shadow must turn to -90.
  for (Object* moved : {&lamp, &camera}) moved->setPosition({2, 2});
  step();
  EXPECT_NEAR(lights->Shadows()[0].m_sp[0]->object().rotation(), -90, 1e-3);
}

TEST_F(MapLightsTest, FindTheCameraAgain) {
  lights->Light_Add(0, 0, 0, 2, eLight_Traking::Camera, nullptr);
  // The light was added without a target; binding looks up the camera, and the light then stands
  // where the camera does.
  lights->Light_TrakingTargetBind();
  camera.setPosition({3, 1});
  step();
  EXPECT_EQ(lights->Lights()[0].m_pos, (Vec2{3, 1}));
}

// A grey flashback on a dark map.
TEST_F(MapLightsTest, PassesFollowEachOther) {
  // Red is full and blue is 0, so equal red and blue prove the grey pass, and a blue of 0 proves
  // that it is gone.
  Camera::main()->background = {1, 0.5f, 0, 1};
  Material* gray = ShaderBinderManager::Instance()->GetMaterial(ShaderBinderID::PostGrayScale);
  auto& dark = camera.add<PostEffectUtil>();
  dark.SetMaterial(mat);
  auto& flashback = camera.add<PostEffectUtil>();
  flashback.SetMaterial(gray);
  // Runs a frame and gives the first three colour values of the picture's first pixel.
  auto pixel = [&] {
    step();
    std::ifstream in(screenshot(), std::ios::binary);
    std::vector<uint8_t> bytes{std::istreambuf_iterator<char>(in), {}};
    Bytes pixels = Texture::decode("", bytes)->readPixels();
    return std::vector<int>(pixels.begin(), pixels.begin() + 3);
  };
  std::vector<int> both = pixel();
  EXPECT_EQ(both[0], both[2]);
  dark.destroyNow();
  const int lit = pixel()[0];
  EXPECT_GT(lit, 100);
  EXPECT_LT(both[0], lit / 2);
  flashback.destroyNow();
  EXPECT_EQ(pixel()[2], 0);
}

}  // namespace
