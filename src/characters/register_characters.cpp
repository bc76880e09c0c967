#include "characters/register_characters.h"

#include "characters/character_manager.h"
#include "characters/move_camera.h"
#include "engine/scene/template.h"
#include "events/emotion_controller.h"

void registerCharacters() {
  ComponentTypes::add<BaseCharacterMove>("BaseCharacterMove");
  ComponentTypes::add<Chara_Effect>("Chara_Effect");
  ComponentTypes::add<Chara_Xml>("Chara_Xml");
  ComponentTypes::add<CharacterMoveCustom>("CharacterMoveCustom");
  ComponentTypes::add<EmotionController>("EmotionController");
  ComponentTypes::add<MainPlayerController>("MainPlayerController");
  ComponentTypes::add<MoveCamera>("MoveCamera");
  ComponentTypes::add<NPCController>("NPCController");
  ComponentTypes::add<PlayerTraking>("PlayerTraking");
  ComponentTypes::add<RiderController>("RiderController");
  ComponentTypes::add<SubPlayerController>("SubPlayerController");
  ComponentTypes::add<VarnekController>("VarnekController");
  SettingsTypes::add<CharacterManagerObject>("CharacterManagerObject");
}
