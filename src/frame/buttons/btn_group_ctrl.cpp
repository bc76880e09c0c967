/*
 * Links buttons so that one of them can call all the others. Link hands each member actions that
 * run over the rest of the group, and disabling this component resets them all. Members that join
 * later need another Link.
 */
#include "frame/buttons/btn_group_ctrl.h"

#include "engine/scene/fields.h"

void BtnGroupCtrl::fields(Fields& f) {
  f("targets", m_tgts);
  m_use_tgt = !m_tgts.empty();
}

std::vector<Ref<IBtnGroup>> BtnGroupCtrl::Members() const {
  std::vector<Ref<IBtnGroup>> members;
  if (m_use_tgt) {
    for (const Ref<Object>& tgt : m_tgts)
      if (IBtnGroup* member = tgt ? tgt->get<IBtnGroup>() : nullptr) members.emplace_back(member);
  } else {
    for (IBtnGroup* member : object().allBelow<IBtnGroup>()) members.emplace_back(member);
  }
  return members;
}

void BtnGroupCtrl::Link() {
  const std::vector<Ref<IBtnGroup>> members = Members();
  if (members.size() < 2) return;
  auto forOthers = [&](IBtnGroup* self, void (IBtnGroup::*call)()) -> Action {
    // The action holds its own copy of the list, whose Refs are checked at each call.
    return [members, self = Ref<IBtnGroup>(self), call] {
      for (const Ref<IBtnGroup>& member : members)
        if (member && member.get() != self.get()) (member->*call)();
    };
  };
  for (const Ref<IBtnGroup>& member : members) {
    member->SetPullAnim(forOthers(member, &IBtnGroup::RunPullAnim));
    member->SetFuncAlign(forOthers(member, &IBtnGroup::RunFuncAlign));
  }
  // With null as self nobody is left out.
  m_func_all_reset = forOthers(nullptr, &IBtnGroup::AllReset);
}

void BtnGroupCtrl::onDisable() {
  if (m_func_all_reset) m_func_all_reset();
}
