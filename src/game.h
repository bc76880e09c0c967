#pragma once

// Tells the engine all that it has to know of the game: component types, sorting layers, texts.
// Before the first scene.
void registerGame();

// Where the game begins; the other one skips the logos and the download.
inline constexpr const char* kFirstScene = "unique/Scenes/Logo";
inline constexpr const char* kDebugScene = "unique/Scenes/Debug";

// What the options show of this release.
inline constexpr const char* kVersion = "1.0.0";
inline constexpr const char* kBuildTime = "2026/12/26 12:00:00";
