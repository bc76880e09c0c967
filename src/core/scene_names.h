/*
 * Collects the strings and numbers that tie code to the scenes: object names, camera layers and
 * sorting layers. The sorting layers appear three times, as names, as the ordered list ALL and as
 * numbers, and the three have to be changed together.
 */
#pragma once

// Names by which code finds the objects and layers of a scene.

namespace TagName {
// These are plain pointers, so == between two of them compares addresses. Compare the text
// instead, for example through std::string.
constexpr const char* SingletonObject = "SingletonObject";  // the root of the managers
constexpr const char* SettingsAssetList = "SettingsAssetList";
constexpr const char* UIsCanvas = "UIs/Canvas";
constexpr const char* AudioObject = "AudioObject";
constexpr const char* MapAutoTileMap = "Map/AutoTileMap";
constexpr const char* MapEffectData = "Map/EffectData";
constexpr const char* MapEncountData = "Map/EncountData";
constexpr const char* MapEventData = "Map/EventData";
constexpr const char* MapGizmo = "Map/Gizmo";
constexpr const char* MapMainPlayer = "Map/MainPlayer";
constexpr const char* MapNpcData = "Map/NpcData";
constexpr const char* MapSubPlayer = "Map/SubPlayer";
constexpr const char* MapTreasureData = "Map/TreasureData";
constexpr const char* MapWarpData = "Map/WarpData";
constexpr const char* MapVarnekData = "Map/VarnekData";
constexpr const char* MapRiderData = "Map/RiderData";
}  // namespace TagName

// Layers that cameras choose.
namespace LayerName {
// The numbers are written out because they have gaps: 3, 6 and 7 have no name here.
constexpr int Default = 0, TransparentFX = 1, IgnoreRaycast = 2, Water = 4, UI = 5,
              Default_Minimap = 8, Minimap_Only = 9;
}

// Sorting layers, from back to front.
namespace SortingLyaerNamess {
constexpr const char* BattleBG = "Battle/BG";
constexpr const char* BattleEnemy = "Battle/Enemy";
constexpr const char* TitleBG = "Title/BG";
constexpr const char* TitleEffect = "Title/Effect";
constexpr const char* MapUnder = "Map/Under";
constexpr const char* BattleUnder = "Battle/Under";
constexpr const char* Default = "Default";
constexpr const char* MapVarnek = "Map/Varnek";
constexpr const char* MapRider = "Map/Rider";
constexpr const char* MapOverlay = "Map/Overlay";
constexpr const char* MapRiderSora = "Map/RiderSora";
// In front of all the map layers, but behind the battle layers from BattleEnemyUI on.
constexpr const char* Menu = "Menu";
constexpr const char* BattleEnemyUI = "Battle/EnemyUI";
constexpr const char* BattleChara = "Battle/Chara";
constexpr const char* BattleCommand = "Battle/Command";
constexpr const char* BattleViewData = "Battle/ViewData";
constexpr const char* BattleOption = "Battle/Option";
constexpr const char* BattleResult = "Battle/Result";
constexpr const char* BattleOverlay = "Battle/Overlay";
// The order of this list counts, not that of the constants above. A layer put in the middle raises
// the place of every later one, so the numbers in SortingLyaerIDs must move along.
constexpr const char* ALL[] = {BattleBG,      BattleEnemy,  TitleBG,       TitleEffect,
                               MapUnder,      BattleUnder,  Default,       MapVarnek,
                               MapRider,      MapOverlay,   MapRiderSora,  Menu,
                               BattleEnemyUI, BattleChara,  BattleCommand, BattleViewData,
                               BattleOption,  BattleResult, BattleOverlay};
}  // namespace SortingLyaerNamess

// The engine's numbers of these layers, once SortingLayers::define has got the list above.
namespace SortingLyaerIDs {
// Each number but that of Default is the layer's place in ALL, counted from 1: BattleBG comes
// first and has 1, MapVarnek comes eighth and has 8.
enum : int {
  BattleBG = 1,
  BattleEnemy = 2,
  TitleBG = 3,
  TitleEffect = 4,
  MapUnder = 5,
  BattleUnder = 6,
  // Seventh in ALL, yet numbered 0, which leaves 7 unused. The numbers therefore don't sort by
  // depth: Default lies in front of BattleUnder, although 0 is less than 6.
  Default = 0,
  MapVarnek = 8,
  MapRider = 9,
  MapOverlay = 10,
  MapRiderSora = 11,
  Menu = 12,
  BattleEnemyUI = 13,
  BattleChara = 14,
  BattleCommand = 15,
  BattleViewData = 16,
  BattleOption = 17,
  BattleResult = 18,
  BattleOverlay = 19,
};
}
