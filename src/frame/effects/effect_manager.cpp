/*
 * Registers effects and finds them again by handle. A handle is an index into m_p_list, which
 * holds the effect's place in m_views, so the views can close up while handles stay the same.
 * Creation attaches a hidden, stopped player whose callbacks lead back here. Look-ups by category
 * go from handle to place to view and then compare the owner.
 */
#include "frame/effects/effect_manager.h"

#include <algorithm>

#include "core/util_extension.h"
#include "data/asset_loader.h"
#include "frame/effects/effect_object_layer_entry.h"

// --- one effect

bool EffectViewCtrl::IsCtrlEqual(int type) const {
  if (type == eCtrl::All || m_ctrl == eCtrl::All || type == m_ctrl) return true;
  // This works in one direction: Map reaches an effect of Evt_Map, but Evt_Map doesn't reach one
  // of Map.
  return type == eCtrl::Map && (m_ctrl == eCtrl::Evt_Map || m_ctrl == eCtrl::Evt_Map_Non_Destroy);
}

// --- creation

int EffectManager::Entry(Object& obj) {
  for (size_t handle = 0; handle < m_p_list.size(); ++handle) {
    const int index = m_p_list[handle];
    if (index < 0 || m_views[static_cast<size_t>(index)]->m_is_view) continue;
    // The new view takes over both the handle and the place of one that has ended, so its place
    // isn't always the last.
    m_views[static_cast<size_t>(index)] = std::make_unique<EffectViewCtrl>(obj);
    return static_cast<int>(handle);
  }
  m_views.push_back(std::make_unique<EffectViewCtrl>(obj));
  // With handles {0, -1, 1} and both effects still running, the new view gets place 2 and handle
  // 1.
  auto free = std::find_if(m_p_list.begin(), m_p_list.end(), [](int index) { return index < 0; });
  if (free == m_p_list.end()) free = m_p_list.insert(free, -1);
  *free = static_cast<int>(m_views.size()) - 1;
  return static_cast<int>(free - m_p_list.begin());
}

int EffectManager::Create(int ctrl, EffectData& effect, const Setup& setup) {
  Object& object = Object::create(effect.name(), setup.parent);
  object.setWorldPosition(setup.position);
  object.setScale(setup.scale);

  const int handle = Entry(object);
  EffectViewCtrl& view = *GetViewList(handle);
  view.m_ctrl = ctrl;
  view.m_delay = setup.delay;
  view.m_is_play_end = effect.failed();  // nobody waits for what can't be seen
  using End = EffectViewCtrl::End;
  // When both flags are set, destroying wins over hiding.
  view.m_end = setup.after_destroy ? End::Destroy : setup.after_hide ? End::Hide : End::Keep;

  object.add<EffectPlayer>([&](EffectPlayer& player) {
    player.data = &effect;
    player.slot = handle;
    player.hidden = player.startStopped = true;
    player.speed = setup.speed;
    player.loop = setup.loop;
    player.sortingLayer = setup.layer;
    player.setAction(setup.action);
    // The callbacks look the manager up when they run and don't capture it, as an effect's object
    // may outlive it. Without a manager the end reports true, which keeps the object.
    player.onEvent = [](EffectPlayer& p, const EffectPlayer::Event& data) {
      if (EffectManager* self = Instance()) self->GetUserData(p, data);
    };
    player.onEnd = [](EffectPlayer& p) {
      EffectManager* self = Instance();
      return !self || self->PlayEnd(p);
    };
  });
  return handle;
}

void EffectManager::Load(const std::string& key, ResultFunc result, int ctrl, const Setup& setup) {
  // The copied setup holds a plain pointer to the parent, so the Ref beside it shows whether the
  // parent still exists once loading is done. If it doesn't, no effect is made and `result` isn't
  // called.
  auto loaded = [=, self = Ref(this), parent = Ref(setup.parent)](EffectData& effect) {
    // Whoever asked for it has closed its screen meanwhile.
    if (!self || (setup.parent && !parent)) return;
    const int handle = self->Create(ctrl, effect, setup);
    if (result) result(handle);
  };
  AssetLoader::LoadAsset<EffectData>(key).then(std::move(loaded));
}

// --- look-ups

EffectViewCtrl* EffectManager::GetViewList(int list_p) const {
  if (list_p < 0 || list_p >= static_cast<int>(m_p_list.size())) return nullptr;
  const int index = m_p_list[static_cast<size_t>(list_p)];
  return index < 0 ? nullptr : m_views[static_cast<size_t>(index)].get();
}

EffectViewCtrl* EffectManager::Find(int list_p, int ctrl) const {
  EffectViewCtrl* view = GetViewList(list_p);
  return view && view->IsCtrlEqual(ctrl) ? view : nullptr;
}

Object* EffectManager::GetEffectObject(int list_p, int ctrl) const {
  EffectViewCtrl* view = Find(list_p, ctrl);
  return view ? view->m_obj.get() : nullptr;
}

// Unlike GetEffectObject, gives nothing once the effect has ended and destroyed itself.
Object* EffectManager::GetObjTransform(int list_p, int ctrl) const {
  EffectViewCtrl* view = Find(list_p, ctrl);
  return view && view->m_is_view ? view->m_obj.get() : nullptr;
}

EffectPlayer* EffectManager::GetPlayer(int list_p, int ctrl) const {
  EffectViewCtrl* view = Find(list_p, ctrl);
  return view ? view->GetRoot() : nullptr;
}

EffectPlayer* EffectManager::GetShownPlayer(int list_p, int ctrl) const {
  EffectViewCtrl* view = Find(list_p, ctrl);
  return view && view->m_is_view ? view->GetRoot() : nullptr;
}

void EffectManager::SetUserEntryID(int list_p, int ctrl, int user_type, int user_id) {
  if (EffectViewCtrl* view = Find(list_p, ctrl)) {
    view->m_user_entry_e = user_type;
    view->m_user_entry_id = user_id;
  }
}

void EffectManager::ChangeCtrl(int list_p, int ctrl, int change_ctrl) {
  if (EffectViewCtrl* view = Find(list_p, ctrl)) view->m_ctrl = change_ctrl;
}

// --- removal

void EffectManager::DataClear(int list_p, int ctrl) {
  // Find has checked the category, so the address alone picks the one view to remove. A mismatch
  // removes nothing.
  if (EffectViewCtrl* view = Find(list_p, ctrl))
    Remove([&](const EffectViewCtrl& v) { return &v == view; });
}

void EffectManager::DataClear(int ctrl) {
  Remove([&](const EffectViewCtrl& v) { return v.IsCtrlEqual(ctrl); });
}

void EffectManager::Remove(const std::function<bool(const EffectViewCtrl&)>& which) {
  // Handles keep their effects, whose places change.
  std::vector<int> places(m_views.size(), -1);
  std::vector<std::unique_ptr<EffectViewCtrl>> kept;
  for (size_t i = 0; i < m_views.size(); ++i) {
    if (which(*m_views[i])) {
      m_views[i]->m_delay_routine.stop();
      if (m_views[i]->m_obj) m_views[i]->m_obj->destroy();
    } else {
      places[i] = static_cast<int>(kept.size());
      kept.push_back(std::move(m_views[i]));
    }
  }
  m_views = std::move(kept);
  // With no views left all handles are dropped, and the next effect starts at 0 again.
  if (m_views.empty()) return m_p_list.clear();
  // If the second of three effects goes, handles {0, 1, 2} become {0, -1, 1}: handle 2 still means
  // the third effect, and handle 1 is free.
  for (int& index : m_p_list)
    if (index >= 0) index = places[static_cast<size_t>(index)];
}

// --- following

void EffectManager::onLateFrame() {
  // Effects that wait or are paused stay where they are.
  for (auto& view : m_views)
    if (view->IsCtrlEqual(m_traking_ctrl) && view->m_is_view && !view->m_is_waiting &&
        !view->m_is_pause)
      view->Traking_Proc();
}

// Also reaches waiting and paused effects, which the frame step passes over.
void EffectManager::Traking_ResetPosition() {
  for (auto& view : m_views)
    if (view->IsCtrlEqual(m_traking_ctrl)) view->Traking_PositionReset();
}
