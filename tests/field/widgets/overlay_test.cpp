/*
 * Fills the table of image effects and checks where each overlay lies in the world and how large
 * it is. Some cover fixed cells, others the whole view, and these can follow the leader or a
 * person. The last test reads the hole from the material, where it is stored in screen
 * coordinates.
 */
#include "characters/i_img_eff_controller.h"
#include "widgets_test.h"

namespace {
struct Overlays : WidgetsTest {
  const SpriteRenderer& overlay(int p) {
    return *characters->m_img_effs.at(p)->object().get<SpriteRenderer>();
  }
  static Vec2 sizeOf(const SpriteRenderer& drawn) {
    // Pixels of the sprite divided by pixels per unit give its own size, and the object's scale
    // makes that the size in the world.
    return drawn.sprite->area.size() / drawn.sprite->pixelsPerUnit * drawn.object().worldScale();
  }
  static void expectNear(Vec2 a, Vec2 b) { EXPECT_LT((a - b).length(), 0.01f); }
};

TEST_F(Overlays, OneCoversItsCellsAnotherTheViewOfAnyShape) {
  fillTable(data->m_img_eff,
            {{{"map", orna()}, {"x", 2}, {"y", 3}, {"w", 4}, {"h", 2}, {"full_screen", 0}},
             {{"map", orna()}, {"full_screen", 1}, {"layer", 1}}});
  town();
  screenshot("overlay_sand");
  // Columns 2 to 5 and rows 3 and 4 have their middle 4 cells from the left and from the top: 4
  // times 0.24 is 0.96.
  expectNear(overlay(0).object().worldPosition(), {0.96f, -0.96f});
  expectNear(sizeOf(overlay(0)), {0.96f, 0.48f});

  Screen::resize(1200, 540);
  // Walking moves the camera, and the overlay has to keep up with it, 5 percent larger than the
  // view.
  hold("Left");
  wait(0.5);
  expectNear(overlay(1).object().worldPosition(), Camera::main()->view().center());
  expectNear(sizeOf(overlay(1)), Camera::main()->view().size() * 1.05f);
  letGo("Left");

  fillTable(data->m_img_eff, {});
  town();
  EXPECT_TRUE(characters->m_img_effs.empty());
}

TEST_F(Overlays, OneOfTheWholeScreenCanFollowOthersUntilTheNextBattle) {
  fillTable(data->m_img_eff, {{{"map", orna()}, {"full_screen", 1}, {"layer", 1}}});
  town();
  IImgEffController& ctrl = *characters->m_img_effs.at(0);
  const NPCController& person = *characters->m_npcs.at(0);
  auto expectAt = [&](Vec2 place) {
    step();
    expectNear(ctrl.object().worldPosition(), place);
  };
  ctrl.TrakingChange_NPC(person.GetID());
  expectAt(person.object().worldPosition());
  ctrl.TrakingChange_Player();
  expectAt(leader());
  // Coming back from a battle ends the following, and the overlay returns to the camera.
  characters->ImgEff_Comeback_Btl();
  expectAt(Camera::main()->view().center());
}

TEST_F(Overlays, TheHoleFollowsTheLeaderOrAPerson) {
  fillTable(data->m_img_eff,
            {{{"map", orna()}, {"shader", 1}, {"img", 2}, {"full_screen", 1}, {"layer", 1}}});
  town();
  screenshot("overlay_hole");
  auto expectHoleAt = [&](Vec2 feet) {
    const Vec4 hole = overlay(0).material->getVector("_HolePos");
    expectNear(Camera::main()->screenToWorld({hole.x, hole.y}), feet + Vec2{0, 0.185f});
  };
  expectHoleAt(leader());
  // The size is 400 on a screen 1080 high and shrinks with it: 540 would give 200.
  EXPECT_FLOAT_EQ(overlay(0).material->getFloat("_HoleSize"), 400 * Screen::size().y / 1080);

  NPCController& person = *characters->m_npcs.at(0);
  const Vec2 place = person.object().worldPosition();
  characters->ImgEff_TrakingChange_NPC(person.GetID());
  step();
  expectHoleAt(place);
  // When the person it follows is gone, the hole must stay at the last place.
  person.object().destroyNow();
  step(2);
  expectHoleAt(place);
  characters->ImgEff_SetEnable(false);
  EXPECT_FALSE(overlay(0).object().isActive());
}
}  // namespace
