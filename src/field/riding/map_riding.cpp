/*
 * Takes the leader on and off what he rides. m_rider_type says what that is, and m_staging holds
 * the routine that plays the change; Rider_EffProc moves it on by a step per call. Rider_SetupUI
 * starts getting on, and Rider_CheckCancel starts getting off if CanLand agrees, or else shows a
 * message. The last two methods serve a map change and set the state at once, with no staging.
 */
#include "field/riding/map_riding.h"

#include <algorithm>
#include <utility>

#include "characters/character_manager.h"
#include "characters/move_camera.h"
#include "characters/room_search.h"
#include "core/util_math.h"
#include "data/audio/audio_manager.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "engine/base/clock.h"
#include "field/riding/ride_hud.h"
#include "field/widgets/map_widgets.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

namespace {
using Dir = Chara_GraphicInterface::ePlayDir;
constexpr float RIDER_SORA_STAGE_UP_TIME = 1.5f, RIDER_SORA_STAGE_DOWN_TIME = 1;
constexpr float RIDER_UMI_STAGE_DOWN_TIME = 0.7f;
// Used both by the landing check and by the step itself, so the leader ends on the very spot that
// was checked.
constexpr float STEP_ASHORE = 0.39f;

MainPlayerController& Leader() {
  return *CharacterManager::Instance()->m_main_ctrl;
}

void PlayMusic(int rider) {
  LoadDataManager::Instance()->Map_PlayBGM(UserCacheManager::Instance()->m_map_data_p, rider);
}

bool IsOverWarp() {
  return CharacterManager::Instance()->Warp_IsOverlaped(Leader().Coll_GetRect());
}

// It is left lying along the shore.
int MooredDirection(int facing) {
  // A quarter turn from the way she faced: Down gives Right, Right gives Up, Up gives Left. Left
  // falls to the default.
  switch (facing) {
    case Dir::Down:
      return Dir::Right;
    case Dir::Right:
      return Dir::Up;
    case Dir::Up:
      return Dir::Left;
    default:
      return Dir::Down;
  }
}
}  // namespace

void MapRiding::fields(Fields& f) {
  f("hud", m_hud)("camera", m_camera);
}

// The land vehicle is heard only while it drives.
void MapRiding::onFrame() {
  const MainPlayerController* leader = CharacterManager::Instance()->MainPlayer_GetCtrl();
  if (m_rider_type != eRider::Riku || !leader) return;
  // Compares this frame's place with the last one and keeps the new one in the same step; an equal
  // place mutes the loop.
  const Vec2 before = std::exchange(m_place, leader->object().worldPosition());
  AudioManager::Instance()->SE_MuteLoop(ConstantName::SE_RIKU, m_place == before);
}

RideHud& MapRiding::Hud() const {
  return *m_hud;
}

// True while a change is being played, including the call that plays its last step.
bool MapRiding::Rider_EffProc() {
  if (!IsStaging()) return false;
  m_staging.step();
  return true;
}

bool MapRiding::Rider_InputProc(int uniq) {
  m_hud->Rdr_OFF_SetInteractable(IsOnVehicle());
  if (uniq != eButtonUniqueType::Menu_Back) return m_hud->Varnek_InputProc(uniq);
  Rider_CheckCancel();
  return true;
}

bool MapRiding::Rider_BackKey() {
  // If the button takes the click, getting off runs through it and there is nothing to refuse
  // here. Otherwise the player hears the cancel sound and reads why nothing happens.
  if (m_hud->Rdr_OFF_Click()) return false;
  AudioManager::Instance()->SE_Play(ConstantName::SE_CANCEL);
  Refuse(LocaleTextNames::MAP_RIDER_NOT_RIDE_OFF_ID);
  return true;
}

// --- getting on

void MapRiding::Rider_SetupUI(int rider) {
  // Set before the routine is made, which reads it to tell what is being mounted.
  m_rider_type = rider;
  m_hud->Rdr_OFF_SetEnable(IsOnVehicle(), false);
  CharacterManager::Instance()->Player_Stop();
  m_staging = GetOn_Async();
}

Routine MapRiding::GetOn_Async() {
  CharacterManager& characters = *CharacterManager::Instance();
  if (const Object* boat = characters.Rider_GetObject(eRider::Umi);
      boat && m_rider_type == eRider::Umi) {
    // The leader moves to the boat's place before the boat is destroyed, as its position can't be
    // read afterwards.
    Leader().Move_SetPosition(boat->worldPosition());
    characters.Rider_DestroySameRider(eRider::Umi);
  }
  if (IsOnVehicle()) {
    TakeVehicleLook();
    while (!characters.Player_PartyCall(false)) co_yield Wait::frame();
  }
  if (m_rider_type == eRider::Sora) co_yield Rider_Sora_Stage(true, RIDER_SORA_STAGE_UP_TIME);
  // On a vehicle this point is reached once Player_PartyCall has returned true, and in the air
  // once the climb is over as well. The save data learns of the ride last.
  PlayMusic(m_rider_type);
  MapWidgets::Live()->UI_ShowProc(true, false);
  SaveDataManager::Instance()->User_SetRiderEnable(true, m_rider_type);
}

void MapRiding::TakeVehicleLook() const {
  Leader().Anim_SetXml(UserCacheManager::Instance()->Rider_GetXml(m_rider_type));
}

Routine MapRiding::Rider_Sora_Stage(bool up, float time) {
  for (const double end = Time::now() + time;; co_yield Wait::frame()) {
    const float rest = Util::RestRate(end, Time::now(), time);
    // The rest runs from 1 to 0: at 0.25 the height is 0.75 on the way up and 0.25 on the way
    // down. It is set before the test for the end, so the final height is applied too.
    m_sky.SetHeight(up ? 1 - rest : rest, Leader(), *m_camera);
    if (rest <= 0) break;
  }
}

// --- getting off

void MapRiding::Rider_CheckCancel() {
  CharacterManager::Instance()->Player_Stop();
  if (m_rider_type == eRider::None) return;
  const bool lands = CanLand();
  // The button goes off only when landing is certain; after a refusal it stays on for another try.
  m_hud->Rdr_OFF_SetEnable(!lands, false);
  if (lands) {
    m_staging = GetOff_Async();
  } else {
    Refuse(m_rider_type == eRider::Umi ? LocaleTextNames::MAP_RIDER_UMI_NOT_RIDE_OFF_ID
                                       : LocaleTextNames::MAP_RIDER_NOT_RIDE_OFF_ID);
  }
}

// A boat needs the shore under her, level ground ahead and a way on from where the leader will
// step. Sora has rules of its own below, and the others can be left anywhere.
bool MapRiding::CanLand() const {
  const Vec2 here = Leader().object().worldPosition();
  if (m_rider_type == eRider::Umi)
    return Rider_CheckUmiProc(false, Leader()) &&
           RoomSearch::LeadsOn(Leader(), here + Leader().GetAnimDirection() * STEP_ASHORE);
  if (m_rider_type != eRider::Sora) return true;
  // Looks at nine points under the leader. None may be -1, shore or sea, and their heights may
  // differ by one at most: n beside n + 1 passes, n beside n + 2 doesn't. He mustn't come down on
  // a warp, nor where there is no way on.
  const std::array<int, 9> steps = Leader().Coll_GetNineCornerStep(true);
  const auto [lowest, highest] = std::ranges::minmax(steps);
  const bool open = std::ranges::none_of(steps, [](int step) {
    return step == -1 || step == TileMap::kShore || step == TileMap::kSea;
  });
  return open && highest - lowest <= 1 && !IsOverWarp() && RoomSearch::LeadsOn(Leader(), here);
}

// Boarding (`up`) needs all four corners on level ground here and on the shore 0.26 ahead; landing
// needs the reverse. One corner on another step is enough to fail.
bool MapRiding::Rider_CheckUmiProc(bool up, const MainPlayerController& player) {
  constexpr float AHEAD = 0.26f;
  auto lies_on = [&](Vec2 pos, int step) {
    int lt, rt, lb, rb;
    player.Coll_GetFourCornerStep(pos, lt, rt, lb, rb, false);
    return lt == step && rt == step && lb == step && rb == step;
  };
  const Vec2 here = player.object().worldPosition();
  return lies_on(here, up ? TileMap::kLevel : TileMap::kShore) &&
         lies_on(here + player.GetAnimDirection() * AHEAD, up ? TileMap::kShore : TileMap::kLevel);
}

void MapRiding::Refuse(int text_id) {
  UIManager::Instance()->SysMes_Register(
      {.text = LocaleTextNames::GetLocaleText(text_id),
       .type = SysMesController::eSceneType::Field_UI_Skip,
       .text_yes = LocaleTextNames::MAP_RIDER_NOT_RIDE_OFF_YES_ID,
       .skip_wait = true,
       .skip_filter_touch = true,
       .use_back_btn = true});
}

// Boat and aircraft hide the widgets and play their stage first; other vehicles go straight to the
// common end. The boat is put down before the leader moves, the aircraft only when he has landed.
Routine MapRiding::GetOff_Async() {
  CharacterManager& characters = *CharacterManager::Instance();
  MapWidgets& widgets = *MapWidgets::Live();
  if (m_rider_type == eRider::Umi) {
    widgets.UI_HideProc(true, false);
    co_yield Rider_Umi_Stage(RIDER_UMI_STAGE_DOWN_TIME);
  } else if (m_rider_type == eRider::Sora) {
    widgets.UI_HideProc(true, false);
    co_yield Rider_Sora_Stage(false, RIDER_SORA_STAGE_DOWN_TIME);
    characters.Rider_Create(eRider::Sora, Leader().GetAnimCtrl()->m_dir,
                            Leader().object().worldPosition(), true);
  }
  // Cleared after the stages, so until then the leader still counts as riding. The save data and
  // the music follow, and then the party is set up again.
  m_rider_type = eRider::None;
  SaveDataManager::Instance()->User_SetRiderEnable(false, eRider::None);
  PlayMusic(eRider::None);
  widgets.UI_ShowProc(true, false);
  characters.Player_PartyFollowInitialize();
  characters.Player_AllAnimSetting(true, true, false);
  Leader().CheckStartContain();
  m_hud->Rider_Varnek_Layout();
}

// The leader steps ashore, and the boat stays behind.
Routine MapRiding::Rider_Umi_Stage(float time) {
  CharacterManager& characters = *CharacterManager::Instance();
  const Vec2 from = Leader().object().worldPosition();
  const Vec2 way = Leader().GetAnimDirection() * STEP_ASHORE;
  characters.Rider_Create(eRider::Umi, MooredDirection(Leader().GetAnimCtrl()->m_dir), from, true);
  characters.Player_AllAnimSetting(true, false, true);
  for (const double end = Time::now() + time;; co_yield Wait::frame()) {
    const float rest = Util::RestRate(end, Time::now(), time);
    // Reckoned from the start each time, not added up, so the frame rate doesn't change where he
    // ends. At a rest of 0.5 he is 0.39 * 0.5 = 0.195 ashore.
    Leader().Move_SetPosition(from + way * (1 - rest));
    if (rest <= 0) break;
  }
}

// --- behind a map change

void MapRiding::Rider_MapChangeRideOff() {
  // Drops a change that is still being played, so it can't go on in the next map. The save data is
  // left as it is.
  m_staging = {};
  m_rider_type = eRider::None;
  m_hud->Rdr_OFF_SetEnable(false, false);
  if (auto* leader = CharacterManager::Instance()->MainPlayer_GetCtrl())
    m_sky.SetHeight(0, *leader, *m_camera);
}

// Restores a ride that is already under way: the party is hidden, the look is taken and Sora is at
// full height from the start. Neither the music nor the save data is touched.
void MapRiding::StartupWhenActivateInProcess(int type) {
  m_rider_type = type;
  m_hud->Rdr_OFF_SetEnable(IsOnVehicle(), true);
  if (!IsOnVehicle()) return;
  CharacterManager::Instance()->SubPlayer_SetActive(false);
  TakeVehicleLook();
  if (type == eRider::Sora) m_sky.SetHeight(1, Leader(), *m_camera);
}
