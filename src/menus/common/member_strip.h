#pragma once
#include "frame/buttons/btn_connector.h"
#include "menus/common/party_walk.h"

class Template;

// A row of buttons that show the figures of party members, with a frame on the chosen one
// (Prefabs/parts/member_strip). Moving it by keys clicks. The Varnek that somebody rides may have a
// button below his.
class MemberStrip final : public Component {
 public:
  // A button reports one of these, in the group CHR_LIST_GRP + its character.
  enum : int { SEL_HUMAN, SEL_VARNEK };
  static constexpr int CHR_LIST_GRP = 10;

  void fields(Fields& f) override;
  void Setup(const std::vector<PartyWalk::sMember>& members, int chosen_chr);  // once
  void KeyProc() { m_connector->KeyProc(); }

 private:
  void AddButton(int p, const PartyWalk::sMember& member, int sel);

  Ref<Template> m_button;
  Ref<Object> m_row;
  Ref<BtnConnector> m_connector;
  Vec2 m_step;  // from one member to the next, and from him to his Varnek
  bool m_with_varnek = false;
};
