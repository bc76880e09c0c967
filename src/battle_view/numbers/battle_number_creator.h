#pragma once
#include <optional>
#include <vector>

#include "battle_view/numbers/battle_number_root.h"
#include "engine/assets/settings.h"
#include "engine/scene/template.h"

class BattleNumberCreaterObject final : public SettingsOf<BattleNumberCreaterObject> {
 public:
  void fields(Fields& f) override { f("MotionList", MotionList)("NumberRoot", NumberRoot); }
  std::vector<BattleNumberMotionData> MotionList;  // by motion kind
  Ref<Template> NumberRoot;                        // a digit
};

// The numbers over the combatants of one side. Each is a group of digits that goes by its place in
// a pool.
class BattleNumberCreator final : public Component {
 public:
  enum : int {
    MOTION_KIND_DEFAULT,
    MOTION_KIND_MISS,
    MOTION_KIND_CR,
    MOTION_KIND_BIG,
    MOTION_KIND_SP
  };
  struct sShow {
    Vec2 pos;  // in the world
    float delay = 0, speed = 1;
    Vec2 offset;
    bool reversed = false;  // from left to right
    int link = -1;          // the group that flares out with it
  };

  void fields(Fields& f) override { f("settings", SelfData); }
  void onFrame() override;

  // A group that waits unseen.
  int Create(const std::vector<Ref<Sprite>>& sprites, int value, int motion, const sShow& show);
  void PlayWaitingAnim(int group, bool skip_delay);
  void PlayWaitingAllAnim();
  bool IsPlayEnd_AtArrP(int group) const { return !m_view_list.at(group).m_is_view; }
  bool IsPlayEnd() const;
  int GetMotionP(int group) const { return m_view_list.at(group).m_motio_ctrl_p; }

  // From the last one; of a label the place of its picture.
  static std::vector<int> DivisionNumber(int value);

 private:
  struct NumberViewCtrl {
    std::vector<Ref<BattleNumberRoot>> m_root_list;  // of which m_len are in use
    int m_len = 0;
    bool m_is_view = false, m_is_waiting = false;
    int m_motio_ctrl_p = 0;
    sShow m_show;
    std::optional<double> m_flare_end;
  };

  const BattleNumberMotionData& Motion(int kind) const;
  int FreeGroup();
  void Play(NumberViewCtrl& group);
  static void HideProc(NumberViewCtrl& group, float rate);

  Ref<BattleNumberCreaterObject> SelfData;
  std::vector<NumberViewCtrl> m_view_list;
};
