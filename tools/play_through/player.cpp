/*
 * Plays the parts of the game that need no plan, and turns a goal on the map into steering and
 * presses. settle() runs the game frame by frame through goAlong(), which reads texts and lets the
 * fighter act, until a decision is due. walk() alternates between steering and settling, since a
 * battle or a text may interrupt the way, and check() walks, turns and presses on top of it. Input
 * goes through one pair of hands, a keyboard or a finger, which the fighter shares.
 */
#include "play_through/player.h"

#include "battle_view/battle_view.h"
#include "characters/character_manager.h"
#include "field/map_scene.h"
#include "field/widgets/map_check_btn.h"
#include "frame/buttons/button_types.h"
#include "frame/scenes/fade_manager.h"
#include "play_through/device.h"
#include "play_through/sight.h"
#include "progress/user_cache_manager.h"
#include "start/title_scene.h"

namespace {
constexpr Vec2 kSides[] = {{0, 1}, {0, -1}, {1, 0}, {-1, 0}};

std::unique_ptr<Hands> makeHands(Device& device, bool keyboard) {
  if (keyboard) return std::make_unique<Keyboard>(device);
  return std::make_unique<Finger>(device);
}

Rect leaderRect() {
  return CharacterManager::Instance()->GetMainCollRect();
}

// The direction in which an area lies right before the leader.
std::optional<Vec2> sideOf(const Rect& area, const Rect& leader) {
  // Probes a point 0.11 beyond half the leader's width on each side; a leader 0.3 wide is probed
  // 0.26 from his centre. The area is shrunk first, so a point barely on its edge doesn't count.
  for (Vec2 side : kSides)
    if (area.grown(-0.03f).contains(leader.center() + side * (leader.w / 2 + 0.11f))) return side;
  return std::nullopt;
}
}  // namespace

// The fighter keeps to the same hands, so hands_ must stay declared before fighter_: members are
// built in that order.
Player::Player(Device& device, bool keyboard)
    : device_(device), hands_(makeHands(device, keyboard)), fighter_(device, *hands_) {}

// --- going along

void Player::settle() {
  constexpr double kLongestBattle = 3600;  // with all its retries
  constexpr int kRest = 8;                 // frames: one script may hand over to the next
  int rested = 0;
  device_.waitFor(
      "the player's turn", [&] { return rested >= kRest; }, kLongestBattle,
      [&] {
        // One busy frame starts the count again; only eight quiet frames in a row end the wait.
        rested = goAlong() ? 0 : rested + 1;
        device_.frames();
      });
}

// The order matters: a text is read before the battle beneath it goes on, and the map is asked
// only once battle and title are ruled out.
bool Player::goAlong() {
  if (Sight::isChangingScene()) return true;
  if (Sight::isReading()) return read(), true;
  if (BattleView* view = BattleView::Live()) return fighter_.act(*view);
  // At "touch the screen" it is the player's turn at once; elsewhere on the title only when no
  // fade runs and there are buttons.
  if (const TitleScene* title = World::first<TitleScene>())
    return title->GetTurn() != TitleScene::TURN_TOUCH_SCREEN &&
           (FadeManager::Instance()->IsFading() || Sight::buttons().empty());
  // Neither battle, title nor map: something is still on its way, so it goes on.
  if (!MapScene::Live()) return true;
  if (Sight::isShowingPrize()) return read(), true;
  return !Sight::isAsking() && !Sight::isFreeOnMap();
}

void Player::read() {
  device_.wait(0.15);
  device_.checkFit();
  if (Button* ok = Sight::button("quick/ok")) return hands_->press(*ok);
  // Asked again, because the text may have gone during the wait.
  if (Sight::isReading()) hands_->acknowledge();
}

// --- on the map

void Player::walk(const WayFinder::Goal& goal) {
  const int map = UserCacheManager::Instance()->m_map_id;
  const double end = device_.played() + 1800;
  for (settle(); Sight::isFreeOnMap() && UserCacheManager::Instance()->m_map_id == map;) {
    // The exchange stores the new count before afterBattle runs. That call may walk as well, and
    // would otherwise answer the same victory again.
    if (std::exchange(wonBefore_, fighter_.tally().won) != fighter_.tally().won && afterBattle) {
      device_.wait(1);  // the menu's button comes back once the party stands
      afterBattle();
    }
    const bool there = walkUntilStopped(goal);
    // Lets go before settling, or the direction would still be held while texts are read. An
    // interrupted way is then planned afresh by the loop.
    hands_->steer({});
    settle();
    if (there) return;
    if (device_.played() > end) throw Failure("the way has no end");
  }
}

bool Player::walkUntilStopped(const WayFinder::Goal& goal) {
  constexpr int kLookEvery = 40, kMostLooks = 200;  // people move, and may stand in the way
  constexpr float kWide = 0.045f,
                  kNarrow = 0.01f;  // where he is stopped, a gap may be as narrow as he
  Vec2 before;
  for (int looks = 0; looks < kMostLooks; ++looks) {
    // The way is planned anew every 40 frames, at most 200 times, which makes 8000 frames before
    // it gives up.
    const WayFinder way(goal);
    for (int frame = 0; frame < kLookEvery; ++frame) {
      if (!Sight::isFreeOnMap()) return false;
      const Vec2 place = CharacterManager::Instance()->MainPlayer_GetTransform()->worldPosition();
      const bool stands = std::exchange(before, place) == place;
      const auto direction = way.directionFrom(place, stands ? kNarrow : kWide);
      // A zero direction counts as having arrived. No direction at all is different: he stands
      // still until the next look, as whoever blocks the way may move on.
      if (goal(leaderRect()) || direction == Vec2{}) return true;
      hands_->steer(direction.value_or(Vec2{}));
      device_.frames();
    }
  }
  throw Failure("there is no way");
}

void Player::face(Vec2 direction) {
  hands_->steer(direction);
  device_.frames(4);
  hands_->steer({});
  device_.frames(2);
}

bool Player::check(const std::function<Rect()>& area) {
  for (int tries = 0; tries < 20; ++tries) {
    // The area is asked for anew at each use, since what he goes to may have moved since the last
    // call.
    walk([&](const Rect& leader) { return sideOf(area(), leader).has_value(); });
    if (!Sight::isFreeOnMap()) return false;
    if (!area().grown(0.35f).overlaps(leaderRect())) continue;
    const Vec2 way = area().center() - leaderRect().center();
    // Takes the side that points most towards the area: for a way of (0.1, -0.3) the products are
    // -0.3, 0.3, 0.1 and -0.1, so (0, -1) wins. It serves when the area has just slipped out of
    // reach of sideOf().
    const Vec2 nearest =
        std::ranges::max(kSides, {}, [&](Vec2 side) { return side.x * way.x + side.y * way.y; });
    face(sideOf(area(), leaderRect()).value_or(nearest));
    device_.wait(0.3);
    Button* button = Sight::buttonWithCode(eButtonUniqueType::Map_FrontCheck);
    // The button can be there and still be disabled, when he doesn't face anything to check; then
    // he approaches again.
    if (!button || !Sight::isFreeOnMap() ||
        !MapScene::Live()->Widgets().CheckBtn().Is_CheckBtn_Enable())
      continue;
    hands_->press(*button, {"Return"});
    settle();
    return true;
  }
  throw Failure("it can't be checked");
}
