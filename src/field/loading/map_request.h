#pragma once
#include <string>

#include "characters/map_data_object.h"

// Which map is to be shown, and how the party comes there. A load uses it up.
struct MapRequest {
  enum class eFrom {
    MapChange,    // also a new game
    SavedGame,    // the party stands as saved, and nothing is saved
    OpeningSkip,  // the same, and the opening's camera work ends
    Battle,       // only what the battle replaced is built anew
  };

  std::string map_name;
  int locat_number = -1;  // a place of the map; -1 for its first one
  eFrom from = eFrom::MapChange;
  bool use_fade = false;         // the old map darkens first
  bool rogue_like_next = false;  // a run goes one floor deeper
  bool rider_off = true;         // a map change leaves the vehicle behind
  Ref<MapDataObject> record;     // the load fetches it

  bool UsesSaveData() const { return from == eFrom::SavedGame || from == eFrom::OpeningSkip; }
};
