#pragma once

class ScriptCommand;

// What the game adds to the interpreter: the commands, and the talk that holds scripts up. The
// folder with the commands hands it in.
class ScriptHost {
 public:
  virtual ~ScriptHost() = default;

  // True ends the run of the script for this frame.
  virtual bool RunCommand(ScriptCommand&) { return true; }
  virtual void EventerEnded() {}
  virtual void AllEventersDeleted() {}  // in the middle of what they did

  virtual bool IsTextPrinting() const { return false; }  // whoever talks waits for it
  virtual bool IsTalking() const { return false; }
  virtual bool TalkInput(bool /*touch_cancel*/) { return true; }  // true when nobody talks
  virtual bool IsHurried() const { return false; }                // the player holds it down
};
