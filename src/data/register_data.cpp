/*
 * Connects the game's data code to the engine by registering types under the names that layouts
 * and settings use, defining the sorting layers and installing the text lookups. A changed name
 * string here must change in those layouts and settings too.
 */
#include "data/register_data.h"

#include "core/draw_order.h"
#include "core/scene_names.h"
#include "data/audio/audio_manager.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/draw/sorting.h"
#include "engine/scene/template.h"
#include "engine/scene/value_sets.h"
#include "engine/ui/graphic.h"

void registerData() {
  ComponentTypes::add<LoadDataManager>("LoadDataManager");
  SettingsTypes::add<LoadDataSO>("LoadDataSO");
  ComponentTypes::add<AudioManager>("AudioManager");
  SettingsTypes::add<AudioManagerObject>("AudioManagerObject");
  SortingLayers::define({std::begin(SortingLyaerNamess::ALL), std::end(SortingLyaerNamess::ALL)});
  SortingLayers::defineRanks({std::begin(DrawOrder::kAll), std::end(DrawOrder::kAll)});
  // The lambda leaves out the language, so each lookup uses the one current at that moment.
  Text::setLookup([](int number) { return LocaleTextNames::GetLocaleText(number); });
  ValueSets::addNames("text", LocaleTextNames::FindLocaleText);
}
