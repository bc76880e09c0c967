/*
 * Enters the characters' component and settings classes in the engine's type tables, each under a
 * text name.
 */
#include "characters/register_characters.h"

#include "characters/base_character_move.h"
#include "characters/chara_graphics.h"
#include "characters/character_manager.h"
#include "characters/emotion_controller.h"
#include "characters/event_controller.h"
#include "characters/main_player_controller.h"
#include "characters/move_camera.h"
#include "characters/npc_controller.h"
#include "characters/rider_controller.h"
#include "characters/sub_player_controller.h"
#include "characters/varnek_controller.h"
#include "engine/scene/template.h"

// Has to run before anything looks one of these classes up by its name.
void registerCharacters() {
  // The name is plain text and doesn't follow when a class is renamed, so data that uses it stays
  // valid only while the text is kept.
  ComponentTypes::add<BaseCharacterMove>("BaseCharacterMove");
  ComponentTypes::add<Chara_Effect>("Chara_Effect");
  ComponentTypes::add<Chara_Xml>("Chara_Xml");
  ComponentTypes::add<CharacterMoveCustom>("CharacterMoveCustom");
  ComponentTypes::add<EmotionController>("EmotionController");
  ComponentTypes::add<EventController>("EventController");
  ComponentTypes::add<MainPlayerController>("MainPlayerController");
  ComponentTypes::add<MoveCamera>("MoveCamera");
  ComponentTypes::add<NPCController>("NPCController");
  ComponentTypes::add<PlayerTraking>("PlayerTraking");
  ComponentTypes::add<RiderController>("RiderController");
  ComponentTypes::add<SubPlayerController>("SubPlayerController");
  ComponentTypes::add<VarnekController>("VarnekController");
  // This one holds settings and isn't a component, so it goes into the other table.
  SettingsTypes::add<CharacterManagerObject>("CharacterManagerObject");
}
