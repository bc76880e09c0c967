/*
 * Runs the registration of each module in turn, then lets the value set "button" turn a name of
 * eButtonUniqueType into its code.
 */
#include "game.h"

#include "battle/register_battle.h"
#include "battle_view/details/register_details.h"
#include "battle_view/register_battle_view.h"
#include "characters/register_characters.h"
#include "core/register_core.h"
#include "data/register_data.h"
#include "engine/scene/value_sets.h"
#include "enum_names.h"
#include "events/register_events.h"
#include "field/register_field.h"
#include "frame/register_frame.h"
#include "menus/register_menus.h"
#include "menus/register_shops.h"
#include "progress/register_progress.h"
#include "start/register_start.h"

void registerGame() {
  registerCore();
  registerData();
  registerProgress();
  registerFrame();
  registerBattle();
  registerBattleView();
  registerDetails();
  registerCharacters();
  registerField();
  registerEvents();
  registerMenus();
  registerShops();
  registerStart();
  ValueSets::addNames("button", [](const std::string& name) {
    // at() throws if the whole enum is missing from the table, while an unknown button name just
    // gives no value.
    const auto& codes = EnumNames().at("eButtonUniqueType");
    const auto code = codes.find(name);
    return code == codes.end() ? std::nullopt : std::optional(code->second);
  });
}
