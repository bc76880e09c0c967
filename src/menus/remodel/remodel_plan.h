#pragma once
#include <array>

// The slots of one kind while their opening is planned. Each one takes a material.
class RemodelSlots {
 public:
  static constexpr int MAX_LEN = 3;
  using Flags = std::array<bool, MAX_LEN>;

  RemodelSlots() = default;
  RemodelSlots(int length, int item_id, const Flags& open)
      : m_length(length), m_item_id(item_id), m_act(open), m_act_change(open) {}

  // Plans an opening or takes it back. False when the material for one more is missing.
  bool Toggle(int slot);

  int Length() const { return m_length; }
  int ItemID() const { return m_item_id; }
  int Owned() const;  // of the material
  const Flags& Planned() const { return m_act_change; }
  bool Opens(int slot) const { return m_act_change[slot] && !m_act[slot]; }
  int OpenCount() const;
  int LockedCount() const { return m_length - OpenCount(); }
  int NewCount() const;

 private:
  int m_length = 0, m_item_id = -1;
  Flags m_act{}, m_act_change{};  // open now, and in the plan
};

// The changes that the player has in mind for one Varnek: what they allow, give and cost. Nothing
// of the player's state changes before Apply.
class RemodelPlan {
 public:
  // The rows of the screen. The first four are levels, numbered like eVnk_Remodel_Type.
  enum : int {
    KAIZOU_ST_ATK,
    KAIZOU_ST_DEF,
    KAIZOU_ST_SPD,
    KAIZOU_ST_MAG,
    KAIZOU_ST_IDEA,
    KAIZOU_ST_PSV,
    KAIZOU_ST_LEN,
    KAIZOU_ST_4_LEN = KAIZOU_ST_IDEA
  };
  static constexpr int IDEA_LEN = 2, PSV_LEN = 3;
  static constexpr int ITEM_IDEA_SLOT = 760, ITEM_PURASU_KAIZOU = 761, ITEM_PSV_SLOT = 762;
  using Levels = std::array<int, KAIZOU_ST_4_LEN>;

  RemodelPlan() = default;
  explicit RemodelPlan(int vnk_id);  // without any change
  int VarnekID() const { return m_vnk_id; }

  // --- levels
  const Levels& Saved() const { return m_lv; }
  Levels Planned() const;
  int Change(int kind) const { return m_lv_add[kind]; }
  int LevelMax(int kind) const;   // with the other kinds at level 0
  int LevelStop(int kind) const;  // with the other kinds as they are planned
  void SetChange(int kind, int add) { m_lv_add[kind] = add; }
  void Raise(int kind);  // by one level, when there is room
  void Lower(int kind);

  // --- what they give
  int Value(int kind, const Levels& levels) const;  // the attack is the frame's, without a weapon
  int MaxBP(const Levels& levels) const;

  // --- endurance
  int Ceiling() const;
  int Endurance() const;
  float EnduranceShare() const;
  bool Check_taikyuu_OK() const { return Endurance() >= Floor(); }
  bool Check_taikyuu_Up_OK() const;  // some kind could still be raised
  bool IsWornOut(int kind) const;    // one more level of it would take too much
  bool IsAtLimit(int kind) const;    // that, or all the magazines that fit

  // --- slots; `row` is KAIZOU_ST_IDEA or KAIZOU_ST_PSV
  RemodelSlots& Slots(int row) { return m_slots[row - KAIZOU_ST_IDEA]; }
  const RemodelSlots& Slots(int row) const { return m_slots[row - KAIZOU_ST_IDEA]; }

  int Cost() const;
  bool NotOverMoney_Check() const;
  bool HasChange() const;
  void Apply();  // takes gold and materials; afterwards the plan is without change again

 private:
  int Floor() const;  // the endurance that has to stay
  int Stress(int kind) const;
  int LevelsWithin(int kind, int endurance) const;
  int Stat(int sts, const Levels& levels) const;

  int m_vnk_id = -1;
  Levels m_lv{}, m_lv_add{};
  std::array<RemodelSlots, 2> m_slots;
};

// Raising the endurance ceiling of a Varnek with a material. It holds at once, outside any plan.
namespace RemodelCeiling {
int Step();
int RaisesLeft(int vnk_id);
void Raise(int vnk_id);
}  // namespace RemodelCeiling
