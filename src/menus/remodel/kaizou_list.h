#pragma once
#include <string>

#include "engine/ui/graphic.h"

// One change in the question of the remodelling screen: what it was and what it will be.
class Kaizou_List final : public Component {
 public:
  void fields(Fields& f) override;
  void Init_act(bool act, const std::string& text, int num, int max);

 private:
  Ref<Object> m_obj;
  Ref<Text> m_localtext, m_num, m_max;
};
