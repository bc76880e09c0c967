/*
 * Carries out a route step by step. follow() takes the steps in order and handles the conditional
 * end of a move itself; run() looks up the method for a verb, calls it and lets the game come to
 * rest, so that the next step finds a screen that stands still. The methods press through the
 * player's hands, walk through the player and leave battles to the fighter. Whatever goes wrong is
 * thrown as a Failure, to which follow() adds the place in the route.
 */
#include "play_through/route_player.h"

#include <fmt/format.h>

#include "battle_view/battle_view.h"
#include "characters/character_manager.h"
#include "characters/treasure_controller.h"
#include "characters/warp_contlloer.h"
#include "core/util_game.h"
#include "data/load_data_manager.h"
#include "data/map_rules.h"
#include "field/map_scene.h"
#include "frame/lists/btn_scroll.h"
#include "frame/windows/ui_manager.h"
#include "play_through/device.h"
#include "play_through/sight.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"
#include "start/title_scene.h"

namespace {
using Code = eButtonUniqueType;
constexpr float kCell = TileMap::kCell;

CharacterManager& characters() {
  return *CharacterManager::Instance();
}

// The cell on whose lower edge something stands.
Rect cellAt(Vec2 feet) {
  return {feet.x - kCell / 2, feet.y, kCell, kCell};
}

// Reads column and row from two neighbouring words, beginning with the given one; a step with two
// cells has its second at word 2.
Rect cellOf(const Step& step, size_t word = 0) {
  return cellAt(
      Util_Game::ConvertGridToMapCoordinate(step.number(word), step.number(word + 1), false));
}

// Compares the middle across but the lower edge in height, because the leader's area needn't be as
// tall as a cell. The cell is copied into the goal, which outlives this call.
WayFinder::Goal standingOn(const Rect& cell) {
  return [cell](const Rect& leader) {
    return std::abs(leader.center().x - cell.center().x) < 0.05f &&
           std::abs(leader.y - cell.y) < 0.05f;
  };
}

// Looks a word up in a small table, and fails with the word itself when it isn't there. Verbs,
// conditions, vehicles and tactics all go through here, so a misspelt one is told by name.
template <class Value>
Value named(const std::string& word,
            std::initializer_list<std::pair<std::string_view, Value>> values) {
  for (const auto& [name, value] : values)
    if (word == name) return value;
  throw Failure("what is " + word + "?");
}

// "3" is the fourth row; "item 700" and "varnek 2" are those that show the name.
Hands::RowTest rowOf(const Step& step) {
  if (step.words.size() == 1)
    return [index = step.number(0)](const Btn_Scroll& row) { return row.m_self_p == index; };
  constexpr int kWorn = 100;  // from this group on, a row is what somebody wears
  const LoadDataManager& data = *LoadDataManager::Instance();
  const bool item = named<bool>(step.word(0), {{"item", true}, {"varnek", false}});
  return [item, name = item ? data.Item_GetName(step.number(1))
                            : data.Vnk_GetName(step.number(1))](const Btn_Scroll& row) {
    // For an item, a worn piece of the same name doesn't count. Rows for a varnek are told by the
    // name alone.
    return (!item || row.GroupIndex < kWorn) && Sight::shows(row.object(), name);
  };
}

// Nobody has lost half of what he fights with.
bool isFit() {
  SaveDataManager& save = *SaveDataManager::Instance();
  return std::ranges::all_of(save.m_party_sh, [&](int id) {
    // A negative id is an empty place in the party.
    if (id < 0) return true;
    // A human with a varnek is judged by its BP, everybody else by his own HP.
    const int varnek = LoadDataManager::Instance()->Chr_IsHuman(id) ? save.Chr_GetVarnekID(id) : -1;
    // Doubled instead of halved, as whole numbers would round: 50 of 101 is unfit, though 101 / 2
    // gives 50.
    return varnek < 0 ? 2 * save.Chr_GetLeftHP(id) >= save.Chr_GetMaxHP(id)
                      : 2 * save.Vnk_GetLeftBP(varnek) >=
                            save.Vnk_Sts_GetVal(varnek, PlayerState::eVnk_Sts::BP);
  });
}

// Answers the condition of an expect or a done_if; its first word names it, and the others are its
// numbers.
bool holds(const Step& step) {
  const SaveDataManager& save = *SaveDataManager::Instance();
  auto owned = [&](int id) {
    return save.Item_GetCnt(save.Item_GetItemTypeAtID(id), LoadDataManager::Item_GetArrP(id));
  };
  // The table holds functions, and only the chosen one is called. So a condition without numbers
  // isn't asked for them, and the state is read at this moment. Outside the rogue levels the floor
  // is 0.
  return named<std::function<bool()>>(
      step.word(0),
      {{"flag", [&] { return StoryFlags::Current()->CheckFlg(step.number(1)); }},
       {"item", [&] { return owned(step.number(1)) > 0; }},
       {"rider", [&] { return save.Chr_GetVarnekID(step.number(1)) == step.number(2); }},
       {"floor",
        [&] { return (save.Rogue_IsEnable() ? save.Rogue_GetLevel() : 0) == step.number(1); }},
       {"no_question", [] { return !UIManager::Instance()->SysMes_HasButtons(); }},
       {"poorer", [&] { return save.User_GetGold() < step.number(1); }},
       {"fit", isFit},
       {"map", [] { return Sight::isFreeOnMap(); }}})();
}

// -1 without a title scene, so that it can be asked while the game is still loading.
int titleTurn() {
  const TitleScene* title = World::first<TitleScene>();
  return title ? title->GetTurn() : -1;
}
}  // namespace

RoutePlayer::RoutePlayer(Device& device, Options options)
    : device_(device), options_(std::move(options)), player_(device, options_.keyboard) {}

void RoutePlayer::play(const Route& route) {
  // The route is held by reference, so it must live as long as battles can be won in this play.
  player_.afterBattle = [&] { follow(route.afterBattle); };
  auto first = route.steps.begin();
  if (!options_.from.empty()) {
    // Begins at the station step itself, which is therefore carried out again after loading.
    first = std::ranges::find_if(route.steps, [&](const Step& step) {
      return step.verb == "station" && step.word(0) == options_.from;
    });
    if (first == route.steps.end()) throw Failure("the route has no station " + options_.from);
    resume();
  }
  follow({first, route.steps.end()});
}

void RoutePlayer::follow(std::span<const Step> steps) {
  for (auto step = steps.begin(); step != steps.end(); ++step) {
    try {
      // A done_if that holds skips the rest of its move. With 2 steps left at index 4, the
      // iterator goes to 6 and the loop's own step to 7, the first behind the move. Outside a move
      // rest is -1, and the whole list ends.
      if (step->verb != "done_if")
        run(*step);
      else if (holds(*step) && step->rest < 0)
        return;
      else if (holds(*step))
        step += step->rest;
    } catch (const Failure& failure) {
      // A failure in the steps after a battle passes through here twice, once for the inner list
      // and once for the step that was walking, so the outer place is told first.
      throw Failure(fmt::format("{}\n{}", step->where, failure.what()));
    }
  }
}

// Without a station it only starts the device. Otherwise the saves are put in place before the
// start, so that the title can offer to continue. choose() is called directly here and not through
// run(), hence the rest() at the end.
void RoutePlayer::resume() {
  if (options_.from.empty()) return device_.start();
  device_.copySavesFrom(options_.saves / options_.from);
  start({});
  choose({.words = {"continue"}});
  rest();
}

void RoutePlayer::run(const Step& step) {
  using R = RoutePlayer;
  // Every verb of the route language but done_if, which follow() deals with because it changes
  // what comes next. A new verb needs its entry here and a method taking a Step.
  const auto verb = named<void (R::*)(const Step&)>(
      step.verb, {{"start", &R::start},   {"station", &R::station}, {"look", &R::look},
                  {"expect", &R::expect}, {"choose", &R::choose},   {"try", &R::attempt},
                  {"select", &R::select}, {"enter", &R::enter},     {"type", &R::type},
                  {"point", &R::point},   {"take", &R::take},       {"back", &R::back},
                  {"close", &R::close},   {"answer", &R::answer},   {"spend", &R::spend},
                  {"walk", &R::walk},     {"tap", &R::tap},         {"leave", &R::leave},
                  {"talk", &R::talk},     {"open", &R::open},       {"board", &R::board},
                  {"land", &R::land},     {"loot", &R::loot},       {"descend", &R::descend},
                  {"tactic", &R::tactic}, {"aim", &R::aim},         {"roam", &R::roam}});
  (this->*verb)(step);
  rest();
}

void RoutePlayer::rest() {
  device_.wait(0.2);
  player_.settle();
  // On the map one check is enough. Anything else is a screen that waits for an answer, so it gets
  // more time to come to a stop and is checked in every shape.
  if (Sight::isFreeOnMap()) return device_.checkFit();
  device_.wait(0.5);
  device_.checkFitEveryShape();
}

// --- the game as a whole

void RoutePlayer::start(const Step& step) {
  // With a word behind it, the step starts nothing and only waits for a title that the game itself
  // returns to.
  if (step.words.empty()) device_.start();
  device_.waitFor(
      "the title", [] { return titleTurn() == TitleScene::TURN_TOUCH_SCREEN; }, 300,
      [&] {
        device_.frames();
        // This question may come up before the title, and would hold it back until answered.
        if (Button* download = Sight::button("windows/check/window/yes"))
          player_.hands().press(*download);
      });
  device_.waitFor(
      "the title's menu", [] { return titleTurn() == TitleScene::TURN_MAIN; }, 10,
      [&] {
        device_.wait(0.7);
        // Asked again after the wait: if the menu has opened meanwhile, another touch would land
        // on it.
        if (titleTurn() == TitleScene::TURN_TOUCH_SCREEN) player_.hands().acknowledge();
      });
}

void RoutePlayer::station(const Step& step) {
  const SaveDataManager& save = *SaveDataManager::Instance();
  fmt::print("{:3.0f} min  {:<14} level {:2}, {:5} gold, {:3} battles won, {} lost\n",
             device_.played() / 60, step.word(0), save.Chr_GetLv(0), save.User_GetGold(),
             tally().won, tally().lost);
  // Shows the line at once, even when the output goes to a file or a pipe.
  std::fflush(stdout);
  // The folder bears the station's name, which is where resume() looks for it.
  if (!options_.saves.empty()) device_.copySavesTo(options_.saves / step.word(0));
  look(step);
}

void RoutePlayer::look(const Step& step) {
  device_.wait(0.6);
  // The number is raised before use, so the first picture is 01, and only when pictures are kept.
  if (options_.pictures) device_.picture(fmt::format("{:02}_{}", ++pictures_, step.word(0)));
}

void RoutePlayer::expect(const Step& step) {
  if (!holds(step)) throw Failure("that is not so");
}

// --- screens

void RoutePlayer::press(const std::string& what, const std::function<Button*()>& find,
                        const Hands::Keys& keys) {
  // The button is looked up again after the wait, so the press gets the one that is there now.
  device_.waitFor(what, find);
  player_.hands().press(*find(), keys);
}

void RoutePlayer::choose(const Step& step) {
  press(
      "the button " + step.word(0), [&] { return Sight::button(step.word(0)); }, step.keys);
}

void RoutePlayer::attempt(const Step& step) {
  // Doesn't wait: a button that isn't there yet counts as absent, and the step passes without a
  // failure.
  if (Sight::button(step.word(0))) choose(step);
}

void RoutePlayer::select(const Step& step) {
  device_.waitFor("the button " + step.word(0), [&] { return Sight::button(step.word(0)); });
  player_.hands().select(*Sight::button(step.word(0)));
}

void RoutePlayer::enter(const Step& step) {
  choose(step);
  device_.wait(0.6);
  // Some buttons are only selected by the first press; one that is still there after 0.6 seconds
  // gets a second.
  if (Sight::button(step.word(0))) choose(step);
}

void RoutePlayer::type(const Step& step) {
  player_.hands().type(step.words);
}

void RoutePlayer::point(const Step& step) {
  // Rows can come later than their screen, and a test on an empty list would find nothing.
  device_.waitFor("a list", [] { return !Sight::rows().empty(); });
  player_.hands().pointAtRow(rowOf(step));
}

void RoutePlayer::take(const Step& step) {
  point(step);
  player_.hands().takeRow();
}

void RoutePlayer::back(const Step&) {
  press("a back button", [] { return Sight::buttonWithCode(Code::Menu_Back); }, {"Backspace"});
}

void RoutePlayer::close(const Step& step) {
  // Goes back until the map is free or the game offers a choice, through 8 screens at most. The
  // rest() between them matters, or the next look would meet a screen that is still closing.
  for (int screens = 0;
       screens < 8 && !Sight::isFreeOnMap() && !UIManager::Instance()->Select_IsEnabled();
       ++screens) {
    back(step);
    rest();
  }
}

void RoutePlayer::answer(const Step& step) {
  const std::string& word = step.word(0);
  // "yes" and "no" are found under buttons/, anything else under answers/: "2" becomes answers/2.
  const std::string path = (word == "yes" || word == "no" ? "buttons/" : "answers/") + word;
  press("the answer " + word, [&] { return Sight::button(path); }, {});
}

void RoutePlayer::spend(const Step&) {
  player_.fighter().spendPoints();
}

// --- the map

void RoutePlayer::walk(const Step& step) {
  player_.walk(standingOn(cellOf(step)));
}

void RoutePlayer::tap(const Step& step) {
  constexpr int kMostTaps = 10;  // people may come into the way
  const Rect cell = cellOf(step);
  // Being stopped on the way counts as well, so the step ends there and leaves the text or
  // question to the next one.
  auto there = [&] {
    return !Sight::isFreeOnMap() || standingOn(cell)(characters().GetMainCollRect());
  };
  for (int taps = 0; !there(); ++taps) {
    if (taps == kMostTaps) throw Failure("tapping doesn't lead there");
    // Worked out for each tap, because the camera moves with the party.
    const Vec2 place = MapScene::Live()->m_cam_main->worldToScreen(cell.center());
    // When the hands don't tap, the same cell is reached by walking.
    if (!player_.hands().tap(place)) return walk(step);
    device_.wait(3);
  }
}

// The first word is the beginning of a map's name, for the warp as well as for the arrival. A
// second word picks one of several warps by the number of the place it leads to.
void RoutePlayer::leave(const Step& step) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  const UserCacheManager& cache = *UserCacheManager::Instance();
  auto leadsThere = [&](const Ref<WarpContlloer>& warp) {
    return warp->GetChangeMapName().starts_with(step.word(0)) &&
           (step.words.size() < 2 || warp->GetChangeMapLocationNumber() == step.number(1));
  };
  // Already there, it does nothing. A walk can end early on a battle or a text, so it sets out up
  // to five times.
  for (int tries = 0; !data.Map_GetResNameFromID(cache.m_map_id).starts_with(step.word(0));
       ++tries) {
    if (tries == 5 || !Sight::isFreeOnMap()) throw Failure("the party doesn't get there");
    player_.walk([&](const Rect& leader) {
      return std::ranges::any_of(characters().m_warps, [&](const Ref<WarpContlloer>& warp) {
        // The leader is shrunk by 0.16, so that he steps well onto the warp and doesn't merely
        // brush its edge.
        return leadsThere(warp) && warp->IsOverlaped(leader.grown(-0.16f));
      });
    });
  }
}

// For steps that must succeed: a question on the way is a failure here, while loot() calls the
// player's own check and answers it.
void RoutePlayer::check(const std::function<Rect()>& area) {
  if (!player_.check(area)) throw Failure("something came between");
}

void RoutePlayer::talk(const Step& step) {
  if (!characters().NPC_GetCtrl(step.number(0))) throw Failure("there is no such person");
  // The place is read at every call, since people walk about; a fixed cell, as in open(), would be
  // left behind.
  check(
      [id = step.number(0)] { return cellAt(characters().NPC_GetTransform(id)->worldPosition()); });
}

void RoutePlayer::open(const Step& step) {
  check([cell = cellOf(step)] { return cell; });
}

void RoutePlayer::board(const Step& step) {
  const Object* vehicle = characters().Rider_GetObject(
      named<int>(step.word(0), {{"boat", eRider::Umi}, {"balloon", eRider::Sora}}));
  // There is an object only when the vehicle is on this map.
  if (!vehicle) throw Failure("it isn't on this map");
  check([cell = cellAt(vehicle->worldPosition())] { return cell; });
}

void RoutePlayer::land(const Step& step) {
  walk(step);
  player_.face({0, 1});
  // The button has the code of a back button, but by keyboard Return presses it here, not
  // Backspace as in back().
  press("the button to get off", [] { return Sight::buttonWithCode(Code::Menu_Back); }, {"Return"});
}

void RoutePlayer::loot(const Step&) {
  constexpr int kMostWhirls = 5;
  for (size_t p = 0; p < characters().m_trsr.size(); ++p) {
    // Only a treasure that is still free is worth the way.
    if (!characters().m_trsr[p]->IsFree()) continue;
    const Rect cell = cellAt(characters().m_trsr[p]->object().worldPosition());
    // The way may lead over the whirl, which asks whether to go down.
    for (int whirls = 0; !player_.check([&] { return cell; }) && whirls < kMostWhirls; ++whirls)
      run({.verb = "answer", .words = {"2"}});
  }
}

void RoutePlayer::descend(const Step& step) {
  const Rect whirl = cellAt(characters().NPC_GetTransform(step.number(0))->worldPosition());
  player_.walk(standingOn(whirl));
  // Once refused, it asks again only after the party has been away.
  for (int tries = 0; tries < 5 && !Sight::isAsking(); ++tries) {
    player_.walk([&](const Rect& leader) { return !leader.overlaps(whirl.grown(10 * kCell)); });
    player_.walk(standingOn(whirl));
  }
}

// --- battles

void RoutePlayer::tactic(const Step& step) {
  using Tactic = Fighter::Tactic;
  player_.fighter().tactic = named<Tactic>(step.word(0), {{"auto", Tactic::Auto},
                                                          {"mend", Tactic::Mend},
                                                          {"flee", Tactic::Flee},
                                                          {"by_hand", Tactic::ByHand},
                                                          {"guard", Tactic::Guard}});
}

void RoutePlayer::aim(const Step&) {
  if (!BattleView::Live()) throw Failure("there is no battle");
  player_.fighter().aim(*BattleView::Live());
}

// Walks to and fro between two cells until an enemy comes. The walk itself fights the battle while
// settling, so it is mostly the changed tally that ends the loop.
void RoutePlayer::roam(const Step& step) {
  auto battles = [&] { return tally().won + tally().fled + tally().lost; };
  const Rect ends[] = {cellOf(step), cellOf(step, 2)};
  const int before = battles();
  for (int ways = 0; battles() == before && !BattleView::Live(); ++ways) {
    if (ways == 50) throw Failure("no enemy comes");
    // Even ways lead to the first cell, odd ones to the second; touching it is enough to turn
    // round.
    player_.walk([&](const Rect& leader) { return leader.overlaps(ends[ways % 2]); });
  }
}
