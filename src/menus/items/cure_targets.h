#pragma once
#include "frame/buttons/btn_connector.h"
#include "menus/common/menu_figure.h"
#include "menus/common/menu_gauge.h"
#include "menus/common/party_walk.h"

class Template;

// Somebody whom an item may heal. Behind his gauge another shows what it would bring.
class Menu_ItemChrNode final : public Component {
 public:
  void fields(Fields& f) override;
  // With is_vnk it is about BP: those of the member's Varnek, or of the robot.
  void Setup(const PartyWalk::sMember& member, bool is_vnk, int cure);
  void SetCursor(bool shown) { m_cursor_root->setActive(shown); }
  bool Cure_Execute();  // false when he is full

 private:
  void Refresh();

  Ref<MenuFigure> m_anim_root;
  Ref<Text> m_name, m_sts_name;
  Ref<MenuGauge> m_hp_gauge, m_hp_gauge_prev;
  Ref<Sprite> m_human_gauge, m_varnek_gauge;
  Ref<Object> m_cursor_root;

  PartyWalk::sMember m_member;
  bool m_isVarnek = false;
  int m_cure = 0;  // percent of the maximum
};

// The window that chooses whom a healing material is used on.
class CureTargets final : public Component {
 public:
  static constexpr int BTN_GP_SEL = 2;

  void fields(Fields& f) override;
  bool Open(int skill);  // false when it suits nobody
  void Close() { object().setActive(false); }
  bool IsOpen() const { return object().isActive(); }
  void KeyProc() { m_cure_connector->KeyProc(); }
  // A click on a target: the first moves the cursor there, the second treats him. True when the
  // item was used.
  bool Choose(int p);

 private:
  static constexpr int COLUMNS = 3;
  static constexpr float GAP = 6;

  void AddNode();
  void Connect();
  void SetCursor(int p);

  Ref<Template> m_node;
  Ref<Object> m_grid;
  Ref<BtnConnector> m_cure_connector;
  std::vector<Ref<Menu_ItemChrNode>> m_cure_chr_node;
  int m_cure_list_max = 0, m_cure_p = 0;
  bool m_cure_all = false;
};
