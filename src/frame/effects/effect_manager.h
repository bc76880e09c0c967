#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "core/singleton_component.h"
#include "engine/draw/effect_player.h"

// Who owns an effect. Operations name it, so that no screen reaches the effects of another.
struct eCtrl {
  enum Value : int {
    All,  // reaches every effect, and is reached by everyone
    Map,  // reaches the effects of map events as well
    Btl,
    Menu,
    Title,
    MonsterAlbum,
    Encnt,
    Reward,
    Evt_Map,
    Evt_Map_Non_Destroy,
    Debug
  };
};

// What an effect follows.
struct eTraking {
  enum Value : int { None = -1, Camera, Player, NPC };
};

// Events on the timelines of effects. The first ones are also the kind of what an effect announces.
struct eUser {
  enum Value : int {
    None = -1,
    Dmg,
    SE,
    Shake,
    Zoom_On,
    Zoom_Off,
    Effect,
    StackReleaseWait,
    Learn_Move = 100,
    Learn_Show
  };
};

// One registered effect.
class EffectViewCtrl {
 public:
  explicit EffectViewCtrl(Object& obj) : m_obj(&obj) {}

  bool IsCtrlEqual(int type) const;
  EffectPlayer* GetRoot() const { return m_obj ? m_obj->below<EffectPlayer>(true) : nullptr; }

  void Traking_Register(int type, int tgt_id);
  void Traking_SetTgt();  // looks for the target, which may have been made anew
  void Traking_Release();
  void Traking_Proc();  // moves the effect when its target has moved
  void Traking_PositionReset();
  void Traking_PauseOn() { m_traking_pause = m_traking_enable; }
  void Traking_PauseOff();

  Ref<Object> m_obj;
  bool m_is_view = true;  // until it has ended and destroyed itself
  int m_ctrl = eCtrl::All;
  bool m_is_waiting = true;  // not started yet
  float m_delay = 0;         // seconds from the start to its first picture
  RunningRoutine m_delay_routine;
  bool m_is_pause = false, m_is_play_end = false;

  // What happens at the end of the action, and what a temporary action returns to.
  enum class End { Keep, Hide, Destroy, Restore };
  End m_end = End::Keep;
  int m_prev_anim_index = -1;
  bool m_prev_loop = false, m_prev_play_end_destroy = false;
  End AfterRestore() const { return m_prev_play_end_destroy ? End::Destroy : End::Keep; }

  bool m_traking_enable = false, m_traking_pause = false;
  Ref<Object> m_traking_tgt;
  int m_traking_tgt_id = -1, m_traking_type = eTraking::None;
  Vec2 m_traking_prev_pos, m_traking_init_dis;

  int m_user_entry_e = eUser::None, m_user_entry_id = -1;
};

// Knows every effect on the screen by a number, its handle. An operation whose category doesn't
// match, or whose handle is free, does nothing. A handle is given away again once its effect has
// destroyed itself or was cleared.
class EffectManager final : public SingletonComponent<EffectManager> {
 public:
  using ResultFunc = std::function<void(int handle)>;
  static constexpr float LEARN_MOVE_TIME = 0.4f;  // seconds of eUser::Learn_Move

  static std::string GetLoadPath(const std::string& name) { return RES_PATH + name; }
  static std::string GetLoadPath_Eny(const std::string& name) { return RES_ENY_PATH + name; }

  // --- creation. An effect waits unseen until Play_Waiting.
  struct Setup {
    Object* parent = nullptr;
    Vec2 position;  // in the world
    float scale = 1;
    int action = 0;
    float speed = 1;
    bool loop = false;
    int layer = 0;                                   // a sorting layer; 0 leaves the effect's own
    float delay = 0;                                 // seconds from its start to its first picture
    bool after_destroy = false, after_hide = false;  // at its end; otherwise the last picture stays
  };
  int Create(int ctrl, EffectData& effect, const Setup& setup);
  // These load the effect first. When that fails the result is an empty effect that has ended.
  void ResCreate(ResultFunc result, int ctrl, const std::string& name, const Setup& setup) {
    Load(GetLoadPath(name), std::move(result), ctrl, setup);
  }
  void ResCreate_Eny(ResultFunc result, int ctrl, const std::string& name, const Setup& setup) {
    Load(GetLoadPath_Eny(name), std::move(result), ctrl, setup);
  }

  // --- start and end
  void Play_Waiting(int list_p, int ctrl);
  void Play_UpdPosition(int list_p, int ctrl, Vec2 pos);
  bool Play_EndCheck(int list_p, int ctrl) const;
  bool EndWaitAtAction(int list_p, int ctrl, int act) const;  // still at that action
  void RequestDestroy(int list_p, int ctrl);  // runs out unseen, then ends as it was made to
  void DataClear(int list_p, int ctrl);
  void DataClear(int ctrl);

  // --- animation
  void SetAction(int list_p, int ctrl, int act);
  // With after_restore the effect then returns to what it did before.
  void SetAction(int list_p, int ctrl, int act, float play_spd, bool loop, bool after_restore);
  void SetPlaySpd(int list_p, int ctrl, float spd);
  // With replay_skip the effect later goes on where it was, otherwise it begins anew.
  void PauseOn(int list_p, int ctrl, bool replay_skip);
  void PauseOff(int list_p, int ctrl, bool replay_skip);

  // --- placement and look
  void SetPosition(int list_p, int ctrl, Vec2 pos, bool z_skip, float z = 0);
  void ShiftPosition(int list_p, int ctrl, Vec2 d);
  Vec2 GetAnchordPosition(int list_p, int ctrl) const;
  void SetAnchordPosition(int list_p, int ctrl, Vec2 pos);
  // For the caller to run.
  Routine MovePositionAtRoutine(int list_p, int ctrl, Vec2 pos, float time);
  void SetScale(int list_p, int ctrl, float s);
  void MulScale(int list_p, int ctrl, Vec2 v);
  void SetAlpha(int list_p, int ctrl, float a);
  float GetAlpha(int list_p, int ctrl) const;
  void ColorOn(int list_p, int ctrl, BlendMode blend, Color color);
  void ColorOff(int list_p, int ctrl);
  void OrderSet(int list_p, int ctrl, int order);  // its depth: smaller ones lie in front
  void SetLayer(int list_p, int ctrl, int layer, int order);
  void SetSortingLayer(int list_p, int ctrl, int layer);
  void SetSortingOrder(int list_p, int ctrl, int order);
  // Sorts it like the figures of the map; `kind` is a CharaLayerManager::eLayerType.
  void EntryLayerManager(int list_p, int ctrl, int kind, int order, int priority);

  // --- following
  void TrakingSet(int list_p, int ctrl, int type, int tgt_id);
  void TrakingRelease(int list_p, int ctrl);
  void Traking_ResetPosition();

  // --- access
  EffectViewCtrl* GetViewList(int list_p) const;  // whatever its category
  Object* GetEffectObject(int list_p, int ctrl) const;
  Object* GetObjTransform(int list_p, int ctrl) const;
  Drawable* GetMeshRenderer(int list_p, int ctrl) const;
  void SetUserEntryID(int list_p, int ctrl, int user_type, int user_id);

  void onLateFrame() override;

  // --- offered, not used by the game
  void Play_Restart(int list_p, int ctrl);
  void SetLoop(int list_p, int ctrl, bool loop);
  Vec2 GetPosition(int list_p, int ctrl) const;
  void TrakingPauseOn(int list_p, int ctrl);
  void TrakingPauseOff(int list_p, int ctrl);
  void ChangeCtrl(int list_p, int ctrl, int change_ctrl);
  // The same for all effects of a category.
  void Play_Waiting(int ctrl);
  void PauseOn(int ctrl, bool replay_skip);
  void PauseOff(int ctrl, bool replay_skip);
  void SetAlpha(int ctrl, float a);
  void ColorOn(int ctrl, BlendMode blend, Color color);
  void ColorOff(int ctrl);
  void OrderSet(int ctrl, int order);
  void TrakingRelease(int ctrl);
  void TrakingSet_All(int ctrl, int type, int tgt_id);
  void TrakingPauseOn(int ctrl);
  void TrakingPauseOff(int ctrl);

 private:
  static constexpr const char* RES_PATH = "Effects_";
  static constexpr const char* RES_ENY_PATH = "Effects_Enemy_";

  int Entry(Object& obj);  // a handle for a new effect
  void Load(const std::string& key, ResultFunc result, int ctrl, const Setup& setup);
  void Remove(const std::function<bool(const EffectViewCtrl&)>& which);
  EffectViewCtrl* Find(int list_p, int ctrl) const;  // none when the category doesn't match
  EffectPlayer* GetPlayer(int list_p, int ctrl) const;
  EffectPlayer* GetShownPlayer(int list_p, int ctrl) const;
  // Runs an operation on every handle of a category.
  void ForAll(int ctrl, const std::function<void(int list_p)>& call);
  static Routine Play_Delayed(Ref<EffectPlayer> player, float delay);
  static Routine MovePosition(Ref<Object> tgt, Vec2 pos, float time);

  bool PlayEnd(EffectPlayer& player);  // false destroys its object
  void GetUserData(EffectPlayer& player, const EffectPlayer::Event& data);

  std::vector<std::unique_ptr<EffectViewCtrl>> m_views;  // in order of creation
  std::vector<int> m_p_list;                             // by handle: place in m_views, or -1
  static constexpr int m_traking_ctrl = eCtrl::Map;      // only these follow their targets
};
