#pragma once
#include <array>

#include "menus/common/menu_screen.h"

class BtnConnector;
class Chara_Delta;
class Equip_Delta;
class MemberStrip;
struct BtnEvent;

// The screen with a page of numbers and worn things for each party member, for the Varnek that he
// rides, and for the robot. Its slots lead to the equipment and the passive screen.
class MenuStatusController final : public MenuScreen {
 public:
  void fields(Fields& f) override;
  void Initialize() override;
  void MainProc() override;

 private:
  struct eProc {
    enum Value : int { Human, Varnek, Rock, Max };
  };
  struct sPage {
    Ref<Chara_Delta> m_delta;  // on the page's root
    Ref<Equip_Delta> m_eqp_delta;
    Ref<BtnConnector> m_connector;
    void fields(Fields& f);
  };

  void ShowPage(int proc);
  void SetFocus(bool on_slots);
  bool FocusKeys();
  bool Common_Btn_Action(const BtnEvent& event);
  void Slot_Proc(int sel);
  static void Set_CheckSpace(int msg_id);
  sPage& Page() { return m_pages[m_proc]; }
  int& Cursor() { return m_proc == eProc::Human ? m_human_cursor_p : m_varnek_cursor_p; }

  Ref<MemberStrip> m_nodes;
  std::array<sPage, eProc::Max> m_pages;
  int m_proc = eProc::Human;
  int m_grp_p = 0;                                  // the character shown
  int m_human_cursor_p = 0, m_varnek_cursor_p = 0;  // the robot shares the second
  bool m_sel_eqp = false;                           // the keys are on the slots, not on the members
};
