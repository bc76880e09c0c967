#pragma once
#include "core/scene_names.h"
#include "engine/draw/sorting.h"

// What lies over what among the canvases that fill the window, from back to front. Layouts take
// their place by its name: <Canvas rank="screen"/>.
namespace DrawOrder {
using Rank = SortingLayers::Rank;
using namespace SortingLyaerIDs;

constexpr Rank kBackdrop{"backdrop", Default, 0};
constexpr Rank kWidgets{"widgets", Default, 1};  // a scene's own buttons and signs
constexpr Rank kMenuDim{"menu dim", Default, 3};
constexpr Rank kMenu{"menu", Default, 4};      // its first screen
constexpr Rank kPanel{"panel", Default, 5};    // what opens over them
constexpr Rank kScreen{"screen", Default, 6};  // options, saves, shops, the menu's other screens
constexpr Rank kScreenOverScreen{"screen over screen", Default, 7};
constexpr Rank kShield{"shield", Default, 8};  // keeps touches from sliding screens

// Over every scene.
constexpr Rank kWindow{"window", BattleOverlay, 1000};  // choices, lists, captions, message boxes
constexpr Rank kTouchMark{"touch mark", BattleOverlay, 1500};
constexpr Rank kCover{"cover", BattleOverlay, 2000};
constexpr Rank kWindowOverCover{"window over cover", BattleOverlay, 2500};
constexpr Rank kLoadingBackdrop{"loading backdrop", BattleOverlay, 3000};
constexpr Rank kLoading{"loading", BattleOverlay, 3001};
constexpr Rank kSaving{"saving", BattleOverlay, 3500};

constexpr Rank kAll[] = {kBackdrop, kWidgets,          kMenuDim,         kMenu,    kPanel,
                         kScreen,   kScreenOverScreen, kShield,          kWindow,  kTouchMark,
                         kCover,    kWindowOverCover,  kLoadingBackdrop, kLoading, kSaving};
}  // namespace DrawOrder
