/*
 * Turns a picture's number into its resource name and that into its path; unknown numbers give an
 * empty name.
 */
#pragma once
#include <string>

// The pictures that overlays show.
namespace ImgEff_ImgID {
constexpr int DESERT = 0, SHADOW = 1, WAVE = 2;

inline std::string GetResourcesName(int id) {
  return id == DESERT ? "desert" : id == SHADOW ? "shadow" : id == WAVE ? "wave" : "";
}
inline std::string GetResourcesName(const std::string& name) {
  return "Texture/ImgEff/" + name;
}
}  // namespace ImgEff_ImgID
