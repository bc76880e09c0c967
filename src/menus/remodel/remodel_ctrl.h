#pragma once
#include "frame/layout/custom_image.h"
#include "menus/remodel/remodel_plan.h"

// Attack, defence and mobility of a Varnek as numbers and as a triangle, and its magazines: what
// it has, and what a plan makes of it.
class Remodel_Ctrl final : public Component {
 public:
  void fields(Fields& f) override;
  void Show(const RemodelPlan& plan);

 private:
  static constexpr int CORNERS = 3;
  // How far the corners lie from the middle: at level 0, and all of them at their maximum.
  static constexpr float m_fast_flo_size = 20, m_defspd_flo_size_x = 50, m_defspd_flo_size_y = 90,
                         m_flo_size = 200;

  void UpdateNum(const RemodelPlan& plan);
  void UpdateData_Mag(int num, int up);
  void Update_Graph(const RemodelPlan& plan);
  static void SetCorners(CreateTriangle& triangle, const RemodelPlan& plan,
                         const RemodelPlan::Levels& levels);

  std::array<Ref<Text>, CORNERS> m_nums;
  Ref<Text> m_mag_num, m_mag_text_yaji, m_mag_text_2;
  Ref<CreateTriangle> m_blue, m_lightblue, m_red;  // saved, common to both, planned
};

// A row of slots, each as an open or a locked mark.
class RemodelSlotIcons : public Component {
 public:
  void fields(Fields& f) override { f("slots", m_slots); }
  void Update_Slot(const RemodelSlots& slots);

 protected:
  explicit RemodelSlotIcons(int release_icon) : m_release_icon(release_icon) {}

 private:
  static constexpr int NON_RELEASE_ICON = 25;
  int m_release_icon;
  std::vector<Ref<TextureImage>> m_slots;
};

class Remodel_Idea final : public RemodelSlotIcons {
 public:
  static constexpr int RELEASE_ICON = 24;
  Remodel_Idea() : RemodelSlotIcons(RELEASE_ICON) {}
};

class Remodel_Pass final : public RemodelSlotIcons {
 public:
  static constexpr int RELEASE_ICON = 26;
  Remodel_Pass() : RemodelSlotIcons(RELEASE_ICON) {}
};
