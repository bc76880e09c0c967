/*
 * Turns rows of the effect table, or effects given by name, into playing effects under one of two
 * parent objects, one for each side. A row is registered first, which starts a load that is kept
 * under its prefab name. Effect_Create later finds the data by the same name, joins the row's
 * scale, action and speed with what the caller asks for, and returns a handle. The calls that
 * change, query or remove an effect pass this handle on to the shared EffectManager, together with
 * eCtrl::Btl.
 */
#include "battle_view/stage/battle_effects.h"

#include <algorithm>

#include "data/asset_loader.h"
#include "data/load_data_manager.h"

namespace {

EffectManager& Registry() {
  return *EffectManager::Instance();
}

// The prefix alone picks the path and the loader: "chr_01" goes through the manager's _Eny
// variants, a name without either prefix through the plain ones.
bool IsFigure(const std::string& name) {
  return name.starts_with("enemy_") || name.starts_with("chr_");
}

const std::string& NameOf(int id) {
  return LoadDataManager::Instance()->Eff_GetPrefabName(id);
}

}  // namespace

void BattleEffects::fields(Fields& f) {
  f("allies", m_aly_eff_view_space)("enemies", m_eny_eff_view_space);
}

std::string BattleEffects::Effect_GetPath(const std::string& name) {
  return IsFigure(name) ? EffectManager::GetLoadPath_Eny(name) : EffectManager::GetLoadPath(name);
}

// --- loading

bool BattleEffects::ViewCtrl_Eff_RegisterInLoading(int id) {
  const std::string& name = NameOf(id);
  if (name.empty()) return false;
  // Rows that name the same prefab share one load, so registering a row again starts nothing and
  // leaves a finished result in place.
  if (!m_eff_load_dic.contains(name))
    m_eff_load_dic[name] = AssetLoader::LoadAsset<EffectData>(name);
  return true;
}

bool BattleEffects::ViewCtrl_Eff_IsLoading() const {
  return std::ranges::any_of(m_eff_load_dic, [](const auto& load) { return !load.second.done(); });
}

bool BattleEffects::ViewCtrl_Eff_WaitLoading(int id) const {
  const auto load = m_eff_load_dic.find(NameOf(id));
  // A row that was not registered counts as done, so that a loop waiting for it can end;
  // ViewCtrl_Eff_GetObj then gives null for it.
  return load == m_eff_load_dic.end() || load->second.done();
}

EffectData* BattleEffects::ViewCtrl_Eff_GetObj(int id) const {
  const auto load = m_eff_load_dic.find(NameOf(id));
  return load == m_eff_load_dic.end() ? nullptr : load->second.result();
}

// --- playing

int BattleEffects::Effect_Create(EffectData& effect, bool aly, EffectManager::Setup setup) {
  // The side decides the parent; one that the caller has put into the setup is overwritten.
  setup.parent = aly ? m_aly_eff_view_space : m_eny_eff_view_space;
  return Registry().Create(eCtrl::Btl, effect, setup);
}

void BattleEffects::Effect_Create(EffectManager::ResultFunc result, const std::string& name,
                                  bool aly, EffectManager::Setup setup) {
  setup.parent = aly ? m_aly_eff_view_space : m_eny_eff_view_space;
  IsFigure(name) ? Registry().ResCreate_Eny(std::move(result), eCtrl::Btl, name, setup)
                 : Registry().ResCreate(std::move(result), eCtrl::Btl, name, setup);
}

int BattleEffects::Effect_Create(int id, bool aly, const sRowPlay& play) {
  EffectData* effect = ViewCtrl_Eff_GetObj(id);
  // Covers a row that was not registered as well as one without a result. The caller may keep the
  // -1 and use it like any other handle.
  if (!effect) return -1;
  const LoadDataManager& data = *LoadDataManager::Instance();
  // The two factors multiply: a row at 1.5 played at 2 runs at 3. If either is 0, the product is 0
  // and the setup below falls back to 1.
  const float speed = data.Eff_GetSpeed(id) * play.speed;
  const int handle = Effect_Create(*effect, aly,
                                   {.position = play.pos,
                                    .scale = data.Eff_GetScaleBtlVec(id).x,
                                    .action = data.Eff_GetAction(id),
                                    .speed = speed > 0 ? speed : 1,  // or it would never end
                                    .loop = play.loop,
                                    .layer = play.layer,
                                    .delay = play.delay,
                                    .after_destroy = play.after_destroy});
  // The setup carries the layer but not the order within it, so the order has to follow once there
  // is a handle.
  Registry().SetSortingOrder(handle, eCtrl::Btl, play.order);
  return handle;
}

void BattleEffects::Effect_Play(int handle) {
  Registry().Play_Waiting(handle, eCtrl::Btl);
}

void BattleEffects::Effect_Change(int handle, int action, float speed, bool loop, bool restore) {
  Registry().SetAction(handle, eCtrl::Btl, action, speed, loop, restore);
}

void BattleEffects::Effect_SetPlayScale(int handle, float speed) {
  Registry().SetPlaySpd(handle, eCtrl::Btl, speed);
}

void BattleEffects::Effect_SetAlpha(int handle, float alpha) {
  Registry().SetAlpha(handle, eCtrl::Btl, alpha);
}

void BattleEffects::Effect_OrderSet(int handle, int order) {
  Registry().OrderSet(handle, eCtrl::Btl, order);
}

void BattleEffects::Effect_ColorOff(int handle) {
  Registry().ColorOff(handle, eCtrl::Btl);
}

// Not static like its neighbours, because the tint comes from SetDarkColor; only its strength is
// the caller's. Effect_ColorOff is the way back.
void BattleEffects::Effect_DarkOn(int handle, float alpha) const {
  Registry().ColorOn(handle, eCtrl::Btl, BlendMode::Normal, m_dark.withAlpha(alpha));
}

void BattleEffects::Effect_Remove(int& handle) {
  // The caller's variable becomes -1 before the manager clears the effect, so a second removal
  // through it does nothing.
  Registry().DataClear(std::exchange(handle, -1), eCtrl::Btl);
}

Vec2 BattleEffects::Effect_GetPos(int handle, Vec2 point) {
  // An effect that has no object gives the zero vector, which can't be told from a real place at
  // the origin.
  const Object* effect = Registry().GetEffectObject(handle, eCtrl::Btl);
  return effect ? effect->toWorld() * point : Vec2{};
}

// Joins the rectangles of the parts as the first key of the first action sets them, whatever is
// playing now. Without a view or an action the result is an empty Rect.
Rect BattleEffects::Effect_GetBounds(int handle) {
  const EffectViewCtrl* view = Registry().GetViewList(handle);
  if (!view || view->GetRoot()->actionCount() == 0) return {};
  Vec2 min, max;
  const EffectData& data = *view->GetRoot()->data;
  for (const EffectData::Part& part : data.parts) {
    const auto& tracks = data.actions.front().tracks;
    const auto rest = std::ranges::find(tracks, part.name, &EffectData::Track::part);
    // A part counts only if it has a picture and a key in the first action; the front() below
    // relies on this.
    if (!part.sprite || rest == tracks.end() || rest->keys.empty()) continue;
    const EffectData::Key& key = rest->keys.front();
    // Keys are in hundredths of a unit, pictures in pixels. 200 pixels at 100 per unit and scale
    // 0.5 are 1 unit wide; with the key at 300 and the pivot at 0.5 the part reaches from 3 - 0.5
    // = 2.5 to 3.5.
    const Vec2 size = part.sprite->area.size() / part.sprite->pixelsPerUnit * key.scale;
    const Vec2 corner = key.pos / 100 - size * part.sprite->pivot;
    min = {std::min(min.x, corner.x), std::min(min.y, corner.y)};
    max = {std::max(max.x, corner.x + size.x), std::max(max.y, corner.y + size.y)};
  }
  // Two opposite corners are enough as long as the effect itself isn't rotated.
  min = Effect_GetPos(handle, min);
  max = Effect_GetPos(handle, max);
  return {min.x, min.y, max.x - min.x, max.y - min.y};
}

// A fallen figure stays on the last picture of its action, one that is put away stands still, and
// one at rest never ends. An effect that waits for its start is stopped too, but at the beginning.
bool BattleEffects::Effect_IsAt(int handle, int action) {
  if (!Registry().EndWaitAtAction(handle, eCtrl::Btl, action)) return false;
  const EffectViewCtrl& view = *Registry().GetViewList(handle);
  const EffectPlayer& player = *view.GetRoot();
  // The test against actionCount also guards the index in the next line.
  if (view.m_is_pause || player.loop || action >= player.actionCount()) return false;
  // With an action of 2 seconds, a player that stopped at 2 has reached the end, while one that
  // stands at 0 has yet to begin and still counts as on its way.
  return player.playing() || player.time() < player.data->actions[action].length;
}

bool BattleEffects::Effect_IsOver(int handle) {
  return !Registry().GetViewList(handle) || Registry().Play_EndCheck(handle, eCtrl::Btl);
}
