#pragma once
#include "engine/base/ref.h"

class EventManager;
class ScriptCommand;

// A staged event: the screen is covered, the party makes way for the actors, and comes back at the
// end. A script begins each step with one command and waits for it with the next.
class StagedEvent : public Referable {
 public:
  static constexpr float FAD_B_TIME = 1;

  explicit StagedEvent(EventManager& events) : m_events(events) {}

  void Chr_Stage_EvtProc(ScriptCommand& cmd);
  void Chr_EventEnd(bool fade);
  void Abandon();  // its script was cut off, and can't give the control back
  void Talk_RequestMapUISetActive(bool enable);
  // Whom the overlays and effects of the map follow.
  static void Chr_ChangeTrakingTarget_NPC(int id);
  static void Chr_ChangeTrakingTarget_Player();

  bool m_party_changed = false;     // its figures have to be loaded when the event ends
  float m_fad_b_time = FAD_B_TIME;  // of the next opening

 private:
  void Chr_EventInit();
  void Chr_EventStart();
  void Chr_EventAfter();
  void Chr_EventEnded();

  EventManager& m_events;
  bool m_chr_input_disable_keep = false;
  // One for each fade, while it runs.
  bool m_chr_eventInit = false, m_chr_eventStart = false, m_chr_eventAfter = false,
       m_chr_eventEnd = false;
};
