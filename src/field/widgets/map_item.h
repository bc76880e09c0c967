#pragma once
#include "field/widgets/prize.h"

class BtnConnector;
class MapScene;
class MenuSkillDetail;
class UI_EquipData;

// The panel that shows an item or passive which the party has just got: at a glance, or with all
// its details. The map stands still while it is open.
class Map_Item final : public Component {
 public:
  void fields(Fields& f) override;
  void Initialize() { SetEnable(false); }
  void Register(int trsr, int id, bool delta_only);
  bool Proc(MapScene& map);  // once a frame; true while it is open
  bool IsEnable() const { return m_enable; }

 private:
  void SetEnable(bool enable);
  void QuickSetup(const Prize& prize);
  void DeltaSetup(const Prize& prize);
  void SwitchUI(bool quick_enable);
  void KeyProc();
  void Back(MapScene& map);

  Ref<Object> m_back_btn;
  Ref<Object> m_quick_space, m_quick_delta_btn, m_quick_ok_btn;
  Ref<TextureImage> m_quick_icon;
  Ref<Text> m_quick_name;
  Ref<Object> m_delta_space;
  Ref<UI_EquipData> m_delta_equ;
  Ref<MenuSkillDetail> m_skl_detail;
  Ref<BtnConnector> m_quick_hk, m_delta_hk;

  bool m_enable = false, m_delta_only = false, m_delta_enable = false;
  int m_item_id = -1;  // its row within its kind
};
