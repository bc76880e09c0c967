#pragma once
#include <optional>
#include <span>

#include "characters/emotion_controller.h"
#include "characters/people_data.h"
#include "engine/assets/picture.h"
#include "engine/scene/component.h"

class CharacterManager;
class EventManager;
class MainPlayerController;
class NPCController;

// An event of the map: knows when its script is to start, and shows the icon over a place that the
// leader can check. Once a frame, the character manager gives each its frame and asks whether it
// fires.
class EventController final : public Component {
 public:
  void onCreate() override;
  void onDestroy() override;

  // Takes on a record, on its own or on the person who carries it. The sprites are those of talk,
  // question and exclamation.
  void Register(const MapDataEvent* evt, NPCController* npc, std::span<const Ref<Sprite>> emo_sps,
                bool new_entry);
  void MainProc(const EventManager& evt_m);         // its icon, and the end of a talk
  bool IsEventer(const EventManager& evt_m) const;  // fires now
  void PlayEventer(EventManager& evt_m);
  Rect GetCollRect() const;

  void Emo_SetPos();
  void Emo_Hide();
  bool Emo_IsTouch(Vec2 touch_pos) const;
  bool Emo_IsReady() const;  // the leader stands before it
  // A touch on the icon, or the wish to check from the side: turns the leader or starts the script.
  void Emo_StartTouchProc(MainPlayerController& main, bool dir_only);

  const MapDataEvent* Record() const { return m_self ? &*m_self : nullptr; }

 private:
  bool IsLive(const EventManager& evt_m) const;  // wherever the leader stands
  bool IsChecked() const;                        // starts when the leader checks it, not by contact
  bool IsPlaying(const EventManager& evt_m) const;
  bool IsColl(const CharacterManager& characters) const;
  bool IsHit(Rect touching, bool halved) const;
  NPCController* Listener() const;  // who carries the event and is spoken to
  void Emo_Update(const EventManager& evt_m, CharacterManager& characters, bool hit);

  std::optional<MapDataEvent> m_self;
  bool m_npc_absorb = false;
  Vec2 m_rect_size;
  Vec2 m_rect_add;  // from its place to the middle of the rectangle's lower edge
  Ref<EmotionController> m_emo;
};
