#pragma once
#include <string>

// What a balloon hangs on.
struct eMes_Tgt {
  enum Value : int {
    NPC,  // a person of the map
    Pos,
    Player,
    Btl_Aly_ID,  // a fighter by its identifier, or by its place on its side
    Btl_Aly_Order,
    Btl_Eny_Order,
    Btl_Eny_ID,
    SubPlayer  // one of the party, by 100 and the character
  };
};

// What somebody says.
struct sTalk {
  int m_id = -1;  // of the balloon: whoever talks with it again takes the same one
  int m_anchor = 0;
  int m_frame_type = 0;
  std::string m_name, m_mes;
};

// Talk in a battle that waits for its turn.
struct cTalkHold {
  bool m_enable = false;
  int m_tgt_type = eMes_Tgt::Btl_Aly_Order;
  int m_tgt_id = -1;
  bool m_not_found = false;
  sTalk m_talk;
};
