#include "game.h"

#include "battle/register_battle.h"
#include "characters/register_characters.h"
#include "core/register_core.h"
#include "data/register_data.h"
#include "engine/scene/template.h"
#include "events/register_events.h"
#include "field/register_field.h"
#include "frame/register_frame_devices.h"
#include "frame/register_frame_figures.h"
#include "frame/register_frame_startup.h"
#include "frame/register_frame_widgets.h"
#include "menus/register_menus.h"
#include "progress/register_progress.h"

void registerGame() {
  registerCharacters();
  registerCore();
  registerData();
  registerField();
  registerProgress();
  registerFrameDevices();
  registerFrameWidgets();
  registerFrameFigures();
  registerFrameStartup();
  registerEvents();
  registerMenus();
  registerBattle();
}
