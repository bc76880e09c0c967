#pragma once

class Chr_Root;
struct cEvtKeep;

// All that the rules ask of the screen. As it stands it is no screen at all: it shows nothing and
// keeps nobody waiting. BattleView is the real one.
class BattlePresentation {
 public:
  virtual ~BattlePresentation() = default;

  // --- the parts of a frame, in their order
  virtual void Camera_Update() {}
  virtual void Option_Proc() {}
  virtual void ViewDataProc() {}
  virtual bool Staging_Proc() { return false; }  // true while an enemy turns into another
  virtual void Screen_Proc(int /*turn*/) {}      // the states that show, or ask the player

  // --- what was written down becomes steps, and changes of state wait for those
  virtual void ViewCtrl_Proc() {}
  virtual bool ViewCtrl_IsNowWait() const { return false; }  // for their effects to load
  virtual void View_PermitPlay() {}
  virtual bool View_IsTurnProcessBack() const { return true; }  // no step holds the battle
  virtual bool View_IsEmpty() const { return true; }

  // --- the beginning and the end
  virtual void UI_Create() {}                          // the combatants are there
  virtual bool UI_Load(bool /*aly*/) { return true; }  // whether that side's pictures have arrived
  virtual void Show_Opening() {}
  virtual void Show_Victory() {}
  virtual void Show_Closing() {}
  enum class eExit { Map, Title, Retry };
  virtual void Leave(eExit) {}

  // --- moments of a turn
  virtual void Show_Counters() {}
  virtual void Show_TurnStart(const Chr_Root& /*acter*/) {}
  virtual void Show_TurnEnd(const Chr_Root& /*acter*/) {}
  virtual void Show_Bufs(const Chr_Root&) {}
  virtual void Show_Gauge(int /*aly_p*/) {}  // that of the machine, or of its rider
  virtual void Show_Ride(int /*aly_p*/) {}   // he has got on or off
  virtual void Eny_ShowAsTgt(int /*p*/) {}
  virtual void Eny_SetIdle(int /*p*/) {}

  // --- the player
  virtual bool IsAutoON() const { return false; }

  // --- effects that scripts play between two turns
  virtual void Evt_LoadEff(int /*eff_id*/) {}
  virtual bool Evt_PlayEff(const cEvtKeep&) { return true; }  // false while any is loading
  virtual bool Evt_IsEffPlaying() const { return false; }
};
