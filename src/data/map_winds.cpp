/*
 * Runs the winds that scripts place on a map. Wind_Create takes a free slot and may start loading
 * an effect, Wind_Loading is polled until that effect exists, and Wind_SetEnable switches the wind
 * on. Wind_Proc then advances the phases of the active winds, matches their effects to the
 * strength and returns the summed push. Only one effect loads at a time, so a script should see
 * Wind_Loading return true before it places the next wind with an effect.
 */
#include "data/map_winds.h"

#include <algorithm>

#include "core/scene_names.h"
#include "core/util_math.h"
#include "data/asset_loader.h"
#include "data/load_data_manager.h"
#include "engine/base/clock.h"
#include "engine/draw/camera.h"
#include "frame/effects/effect_manager.h"

namespace {
// Passed with every handle to the effect manager, so creation and later calls must agree on it.
constexpr auto OWNER = eCtrl::Map;
constexpr float FADE_WAY = 0.72f;  // the push dies down over the last three cells

Vec2 directionOf(int dir) {
  switch (dir) {
    case eWind_Dir::Down:
      return {0, -1};
    case eWind_Dir::Left_Down:
      return Util::UnitVector2LeftDown;
    case eWind_Dir::Left:
      return {-1, 0};
    case eWind_Dir::Left_Up:
      return Util::UnitVector2LeftUp;
    case eWind_Dir::Up:
      return {0, 1};
    case eWind_Dir::Right_Up:
      return Util::UnitVector2RightUp;
    case eWind_Dir::Right:
      return {1, 0};
    case eWind_Dir::Right_Down:
      return Util::UnitVector2RightDown;
    default:
      // An unknown direction yields no push, as both components are multiplied by it.
      return {};
  }
}

// How much of the wind is left at `at`, between the edges of its area, on one axis.
float fadeOf(float direction, float at, float min, float max) {
  // An axis along which the wind doesn't blow must not weaken it.
  if (direction == 0) return 1;
  // Measures the distance to the edge the wind blows towards. Blowing right with max 10, a centre
  // at 9.64 gives 0.36 / 0.72 = 0.5; at 10 or beyond nothing is left.
  return std::clamp((direction < 0 ? at - min : max - at) / FADE_WAY, 0.0f, 1.0f);
}

// Rectangles that merely touch don't overlap, as the comparisons are strict.
bool overlap(const Rect& a, const Rect& b) {
  return a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h;
}
}  // namespace

// Searching for -1 finds the first free slot.
MapWinds::sWind* MapWinds::Wind_Find(int ctrl_p) {
  auto found = std::find_if(m_winds.begin(), m_winds.end(),
                            [&](const sWind& wind) { return wind.m_ctrl_p == ctrl_p; });
  return found == m_winds.end() ? nullptr : &*found;
}

void MapWinds::Wind_Create(int ctrl_p, int id, bool all, int x, int y, int w, int h) {
  sWind* wind = Wind_Find(-1);
  // Nothing happens when the ten slots are full or the number is taken. A number of -1 is refused
  // too, because the free slot itself matches it.
  if (!wind || Wind_Find(ctrl_p)) return;
  *wind = {};
  wind->m_ctrl_p = ctrl_p;
  wind->m_id = id;
  wind->m_all = all;
  if (!all) wind->m_rect = LoadDataManager::AreaRect(x, y, w, h);
  // Opens the way for Wind_Proc as a whole; the new wind itself stays off until Wind_SetEnable.
  m_wind_enable = true;

  // A wind placed while another effect loads starts no load of its own.
  if (m_data.m_wind[id].eff == -1 || m_wind_loading) return;
  m_wind_loading = true;
  m_wind_load = AssetLoader::LoadAsset<EffectData>(m_data.Eff_GetPrefabName(m_data.m_wind[id].eff));
  // The load may end after this object is gone, hence the check of the reference.
  m_wind_load.then([self = Ref<MapWinds>(this)](EffectData& effect) {
    if (self) self->m_wind_load_obj = &effect;
  });
}

bool MapWinds::Wind_Loading(int ctrl_p) {
  // Also the answer for a wind that never had an effect to load.
  if (!m_wind_loading) return true;
  if (!m_wind_load_obj) return false;
  sWind* wind = Wind_Find(ctrl_p);
  int eff = wind ? m_data.m_wind[wind->m_id].eff : -1;
  if (eff == -1) return true;  // there is nothing to wait for

  EffectManager& effects = *EffectManager::Instance();
  // A wind over the whole map has no rectangle, so its effect starts in the middle of the view and
  // follows the camera from then on.
  Vec2 position = wind->m_rect.center();
  if (wind->m_all)
    position = Camera::main() ? Camera::main()->viewportToWorld({0.5f, 0.5f}) : Vec2{};
  int handle =
      effects.Create(OWNER, *m_wind_load_obj,
                     {World::tagged(TagName::MapEffectData), position, m_data.Eff_GetScaleMap(eff),
                      m_data.Eff_GetAction(eff), m_data.Eff_GetSpeed(eff), m_data.Eff_IsLoop(eff)});
  wind->m_eff_p = handle;
  effects.GetEffectObject(handle, OWNER)->layer =
      m_data.Eff_IsMinimap(eff) ? LayerName::Default_Minimap : LayerName::Default;
  if (m_data.Eff_IsViewPosY(eff)) {
    effects.EntryLayerManager(handle, OWNER, m_data.m_eff[eff].layer, m_data.m_eff[eff].order, 0);
  } else {
    m_data.Eff_SetLayer(eff, handle, OWNER);
  }
  if (wind->m_all) effects.TrakingSet(handle, OWNER, eTraking::Camera, -1);
  // Frees the single loading place for the next Wind_Create.
  m_wind_loading = false;
  m_wind_load_obj = nullptr;
  return true;
}

void MapWinds::Wind_SetEnable(bool enable, int ctrl_p) {
  sWind* wind = Wind_Find(ctrl_p);
  // Without the test for -1 a free slot could be switched on. Repeated calls with the same state
  // change nothing, so the effect isn't paused or resumed twice.
  if (!wind || ctrl_p == -1 || wind->m_enable == enable) return;
  wind->m_enable = enable;
  if (wind->m_eff_p == -1) return;
  EffectManager& effects = *EffectManager::Instance();
  if (!enable) return effects.PauseOn(wind->m_eff_p, OWNER, false);
  // The first time the effect has to be started; after that it is only paused and resumed.
  if (wind->m_eff_first) {
    wind->m_eff_first = false;
    effects.Play_Waiting(wind->m_eff_p, OWNER);
  } else {
    effects.PauseOff(wind->m_eff_p, OWNER, false);
  }
  // Starts from the curve's value at 0 until Wind_Proc sets the strength of the running phase.
  if (int curve = m_data.m_wind[wind->m_id].cycle[wind->m_cycle_cnt].id; curve != -1)
    effects.SetAlpha(wind->m_eff_p, OWNER, Wind_Strength(curve, 0));
}

bool MapWinds::Wind_IsProc() const {
  return m_wind_enable && std::any_of(m_winds.begin(), m_winds.end(), [](const sWind& wind) {
           return wind.m_enable && wind.m_ctrl_p != -1;
         });
}

Vec2 MapWinds::Wind_Proc(const Rect& player_rect) {
  Vec2 push;
  if (!m_wind_enable) return push;
  for (sWind& wind : m_winds) {
    if (!wind.m_enable || wind.m_ctrl_p == -1) continue;
    const WindRow& row = m_data.m_wind[wind.m_id];
    Vec2 direction = directionOf(row.dir), fade{1, 1};
    if (!wind.m_all) {
      // Leaving the area skips the rest of the loop, so the phase stands still and goes on when
      // the player returns.
      if (!overlap(player_rect, wind.m_rect)) continue;
      Vec2 at = player_rect.center(), min = wind.m_rect.min(), max = wind.m_rect.max();
      fade = {fadeOf(direction.x, at.x, min.x, max.x), fadeOf(direction.y, at.y, min.y, max.y)};
    }

    const WindRow::Cycle& cycle = row.cycle[wind.m_cycle_cnt];
    if (cycle.id == -1) continue;
    // A phase without a length is over at once.
    float length = cycle.time / 100.0f;
    // The table gives hundredths: a time of 250 makes a length of 2.5, and a delta of 0.05 adds
    // 0.02 to the phase.
    wind.m_cycle_time += length > 0 ? static_cast<float>(Time::delta()) / length : 1;
    // The last step may overshoot, so the curve is read no further than 1.
    float strength = Wind_Strength(cycle.id, std::min(wind.m_cycle_time, 1.0f));
    if (wind.m_eff_p != -1) EffectManager::Instance()->SetAlpha(wind.m_eff_p, OWNER, strength);
    // With the default factor of 0.001, a strength of 50 becomes a push of 0.05.
    float force = strength * m_data.m_so->m_wind_corr;
    push += {force * fade.x * direction.x, force * fade.y * direction.y};

    if (wind.m_cycle_time < 1) continue;
    // The overshoot is dropped; the next phase begins at 0.
    wind.m_cycle_time = 0;
    wind.m_cycle_cnt = (wind.m_cycle_cnt + 1) % 3;
    // An id of -1 ends the cycle early. With two phases in use, the count goes 0, 1, then 2, which
    // is unused and turns into 0.
    if (row.cycle[wind.m_cycle_cnt].id == -1) wind.m_cycle_cnt = 0;
  }
  return push;
}

float MapWinds::Wind_Strength(int curve, float at) const {
  const std::vector<Curve>& curves = m_data.m_so->m_wind_curves;
  // A curve that doesn't exist counts as strength 0, which means no push.
  return curve >= 0 && curve < static_cast<int>(curves.size()) ? curves[curve].at(at) : 0;
}

// Called for leaving a map: all slots become free and handles are forgotten. The effects
// themselves are not removed here.
void MapWinds::Wind_Release() {
  m_wind_enable = false;
  m_winds.fill({});
  // What still loads belongs to the map that is left.
  if (m_wind_loading) m_wind_load.drop();
  m_wind_loading = false;
  m_wind_load_obj = nullptr;
}
