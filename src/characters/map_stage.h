#pragma once
#include <span>
#include <string>

#include "engine/ui/graphic.h"
#include "frame/scenes/base_scene.h"

class MinimapMarks;

// The scene of the map, as far as those who stand on it know it: what it waits for, and what they
// set off.
class MapStage : public BaseScene {
 public:
  using BaseScene::BaseScene;
  static MapStage* Live();  // none unless the map is the scene of now

  virtual MinimapMarks& Marks() const = 0;
  virtual std::span<const Ref<Sprite>> EmotionSprites() const = 0;  // talk, question, exclamation

  virtual bool CheckMapFirstEventEnd() const = 0;
  virtual bool Btl_IsStart() const = 0;
  virtual bool IsOnSeaOrSky() const = 0;

  virtual void Btl_StartProc(bool eff_skip, bool eff_only) = 0;
  virtual bool Warp_Go(const std::string& map_name, int location) = 0;  // false: it failed before
  virtual void Log_Register(int type, int id, int count) = 0;           // what was found, an eTrsr
  virtual void Rider_SetupUI(int rider) = 0;                            // gets on
  virtual void Rider_Varnek_Layout() = 0;               // the party or its Varnek have changed
  virtual void Ride_ProcStart(int next_varnek_id) = 0;  // asks who is to ride it
};
