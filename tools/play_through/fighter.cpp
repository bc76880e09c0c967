/*
 * Plays a battle in small steps: the caller calls act() again and again, and each call reads the
 * battle's state, does what the tactic asks and lets time pass. note() sees the state first, so
 * that wins and defeats are counted once however often act() runs. Buttons are looked up through
 * Sight at each use and pressed through Hands, so the same code serves finger and keyboard. A
 * false result leaves the decision to the route.
 */
#include "play_through/fighter.h"

#include "battle_view/battle_view.h"
#include "battle_view/commands/battle_commands.h"
#include "battle_view/commands/btl_escape.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/scene/world.h"
#include "field/widgets/rock_status_controller.h"
#include "frame/lists/btn_scroll.h"
#include "play_through/device.h"
#include "play_through/hands.h"
#include "play_through/sight.h"

namespace {
using B = BattleScene;
using Code = eButtonUniqueType;
constexpr int kFastest = 2, kMostRetries = 20;  // the last fight wants more than automatic battle
}  // namespace

bool Fighter::act(BattleView& view) {
  const int state = view.Battle().m_turn_state;
  note(state);
  if (state == B::TURN_GAMEOVER && Sight::button("choice/retry")) return afterDefeat();
  // The retry button is dealt with above, because here any open question is handed back to the
  // route.
  if (Sight::isAsking()) return false;
  if (state == B::TURN_RESULT) {
    isSpendingPoints() ? spendPoints() : hands_.acknowledge();
    device_.wait(0.2);
  } else if (state == B::TURN_CMD || state == B::TURN_TGT_SEL) {
    if (tactic == Tactic::ByHand) return false;
    Button* speed = Sight::buttonWithCode(Code::Battle_Option_Speed);
    // One press a call; the next call compares again, until the highest speed is reached.
    if (speed && view.Battle().m_btl_spd_cnt != kFastest) return hands_.press(*speed, {"Q"}), true;
    if (tactic == Tactic::Mend && mend(view)) return true;
    fightsOn() ? setAuto(view, true) : command();
  } else if (tactic != Tactic::Auto) {
    // Mend needs this too: with automatic off between commands, the battle stops at the next one,
    // and mend() can look at the machines again.
    setAuto(view, false);
  }
  device_.frames();
  return true;
}

void Fighter::note(int state) {
  // A new turn is being worked out, so the next defeat is a new one.
  if (state == B::TURN_CALC_PROC_ACT_COUNT) defeated_ = false;
  // Only the change into the result counts. Later calls in the same state find it already stored
  // and return.
  if (std::exchange(state_, state) == state || state != B::TURN_RESULT) return;
  ++tally_.won;
  retries_ = 0;
}

void Fighter::setAuto(BattleView& view, bool on) {
  Button* button = Sight::buttonWithCode(Code::Battle_Option_Auto);
  // The button toggles, so it is pressed only when the present setting differs.
  if (button && view.Commands().Options().IsAutoON() != on) hands_.press(*button, {"1"});
}

void Fighter::command() {
  if (tactic == Tactic::Flee) return flee();
  if (Button* guard = Sight::buttonWithCode(Code::Battle_Command_Guard)) hands_.press(*guard);
}

// Automatic battle has no eye for how a machine fares.
bool Fighter::mend(BattleView& view) {
  constexpr int kCopperSheet = 11;
  constexpr float kWorn = 0.5f;
  const B& battle = view.Battle();
  if (battle.m_turn_state != B::TURN_CMD || battle.Matl_GetCnt(kCopperSheet) < 1) return false;
  Hands::Keys onwards;  // from the first machine to this one
  for (const auto& aly : battle.m_alys) {
    if (!aly->IsAlive() || !aly->IsMachine()) continue;
    // A machine at exactly half is left alone. Each living machine passed over adds one "Left", so
    // the third is reached by two; the fallen and those who aren't machines add none.
    if (aly->Sts_Body_GetRate() < kWorn) {
      useItem(view, kCopperSheet, aly->GetChrP(), onwards);
      return true;
    }
    onwards.push_back("Left");
  }
  return false;
}

void Fighter::useItem(BattleView& view, int item, int ally, const Hands::Keys& way) {
  setAuto(view, false);
  const std::string& name = LoadDataManager::Instance()->Matl_GetName(item);
  device_.waitFor("the command for items",
                  [] { return Sight::buttonWithCode(Code::Battle_Command_Item); });
  hands_.press(*Sight::buttonWithCode(Code::Battle_Command_Item));
  device_.waitFor("the items", [] { return !Sight::rows().empty(); });
  hands_.pointAtRow([&](const Btn_Scroll& row) { return Sight::shows(row.object(), name); });
  hands_.takeRow();
  device_.waitFor("the choice of a machine",
                  [&] { return view.Battle().m_turn_state == B::TURN_TGT_SEL; });
  device_.wait(0.5);
  // This does nothing for a finger, which touches the target itself. Keys walk there first, and
  // then "Return" confirms.
  hands_.type(way);
  for (int touches = 0; touches < 3 && view.Battle().m_turn_state == B::TURN_TGT_SEL; ++touches)
    if (Button* target = Sight::buttonWithCode(Code::Battle_Player_Min + ally))
      hands_.press(*target, {"Return"});
}

void Fighter::flee() {
  Button* escape = Sight::buttonWithCode(Code::Battle_Option_Escape);
  if (!escape) return;
  hands_.press(*escape, {"E"});
  auto confirm = [&] {
    device_.waitFor("the window of the escape",
                    [] { return Sight::buttonWithCode(Code::Menu_Common_Yes); });
    device_.checkFitEveryShape();
    Button& button = *Sight::buttonWithCode(Code::Menu_Common_Yes);
    // Read before the press, which answers the window that holds the text.
    const bool escaped =
        Sight::shows(button.object().above<Btl_Escape>()->object(),
                     LocaleTextNames::GetLocaleText(LocaleTextNames::BATTLE_ESCAPE_SUCCESS_ID));
    hands_.press(button);
    return escaped;
  };
  // Two windows follow each other: the first asks, the second tells the outcome. After a failed
  // escape the tactic stays Flee, so the next command tries again.
  confirm();
  if (!confirm()) return;
  ++tally_.fled;
  // Fleeing is for one battle only, so the next is fought.
  tactic = Tactic::Auto;
}

void Fighter::aim(BattleView& view) {
  // A first touch may only select.
  for (int touches = 0; touches < 3 && view.Battle().m_turn_state == B::TURN_TGT_SEL; ++touches) {
    Button* target = nullptr;
    // Enemies come before the player's side, whose buttons are tried only when no enemy has one.
    for (int slot = 0; slot < 5 && !target; ++slot)
      target = Sight::buttonWithCode(Code::Battle_Enemy_Min + slot);
    for (int slot = 0; slot < 4 && !target; ++slot)
      target = Sight::buttonWithCode(Code::Battle_Player_Min + slot);
    if (target) hands_.press(*target, {"Return"});
  }
  if (view.Battle().m_turn_state == B::TURN_TGT_SEL) throw Failure("no target can be chosen");
}

bool Fighter::isSpendingPoints() {
  return std::ranges::any_of(World::all<RockStatusController>(), &RockStatusController::IsEnabled);
}

void Fighter::spendPoints() {
  device_.checkFitEveryShape();
  device_.wait(0.6);  // who still reads on quickly doesn't spend any
  constexpr int kMostPoints = 200;
  constexpr const char* kStats[] = {"atk/plus", "def/plus", "spd/plus"};
  // The stats take turns, so seven points give attack 3, defence 2 and speed 2. It ends as soon as
  // the stat whose turn it is has no plus button.
  for (int point = 0; point < kMostPoints; ++point) {
    Button* plus = Sight::button(kStats[point % 3]);
    if (!plus) break;
    hands_.pointAt(*plus);
    hands_.press(*plus, {"Right"});
  }
  device_.waitFor("the robot's confirm button", [] { return Sight::button("window/confirm"); });
  hands_.press(*Sight::button("window/confirm"));
}

bool Fighter::afterDefeat() {
  // The retry button can be seen in many calls, but one defeat counts once.
  if (!std::exchange(defeated_, true)) {
    ++tally_.lost;
    ++retries_;
  }
  if (!fightsOn()) return false;
  // The count is of defeats since the last win: twenty are followed by another try, the 21st ends
  // the run.
  if (retries_ > kMostRetries) throw Failure("this battle can't be won");
  device_.wait(0.5);
  hands_.press(*Sight::button("choice/retry"));
  // The window that asks again may come late or not at all, so it is looked for every 0.2 seconds
  // until the scene changes.
  device_.waitFor("the next try", Sight::isChangingScene, 10, [&] {
    device_.wait(0.2);
    if (Button* sure = Sight::button("buttons/yes")) hands_.press(*sure);
  });
  return true;
}
