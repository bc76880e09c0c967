#pragma once
#include "data/map_rules.h"
#include "engine/scene/component.h"
#include "field/riding/sky_pose.h"

class MainPlayerController;
class MoveCamera;
class RideHud;

// Getting on and off vehicles: where that is possible, and what is seen of it. The ride is stored
// in the player's state once its staging is over.
class MapRiding final : public Component {
 public:
  void fields(Fields& f) override;
  void onFrame() override;
  RideHud& Hud() const;

  int GetRider() const { return m_rider_type; }  // an eRider, from the start of its staging on
  bool IsOnVehicle() const {
    return m_rider_type != eRider::None && m_rider_type != eRider::Varnek;
  }
  bool IsOnSeaOrSky() const { return m_rider_type == eRider::Umi || m_rider_type == eRider::Sora; }
  bool IsStaging() const { return !m_staging.done(); }

  void Rider_SetupUI(int rider);   // gets on
  void Rider_CheckCancel();        // gets off, or tells why that isn't possible here
  bool CanLand() const;            // whether it is
  bool Rider_EffProc();            // one frame of either; true while it takes the frame
  bool Rider_InputProc(int uniq);  // true when the button was one of the ride's
  bool Rider_BackKey();            // on a vehicle; true when it was refused
  // Whether the leader faces the sea from a beach (up), or a beach from the sea.
  static bool Rider_CheckUmiProc(bool up, const MainPlayerController& player);

  // --- without a staging, behind a map change
  void Rider_MapChangeRideOff();
  void StartupWhenActivateInProcess(int type);

 private:
  Routine GetOn_Async();
  Routine GetOff_Async();
  Routine Rider_Sora_Stage(bool up, float time);
  Routine Rider_Umi_Stage(float time);
  void TakeVehicleLook() const;
  static void Refuse(int text_id);

  Ref<RideHud> m_hud;
  Ref<MoveCamera> m_camera;
  int m_rider_type = eRider::None;
  Vec2 m_place;  // of the land vehicle, a frame ago
  Routine m_staging;
  SkyPose m_sky;
};
