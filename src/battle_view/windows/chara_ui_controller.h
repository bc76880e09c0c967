#pragma once
#include <vector>

#include "battle/chr_root.h"
#include "battle_view/battle_scene_object.h"
#include "engine/scene/object.h"
#include "engine/ui/controls.h"

// What the windows of allies and enemies share: the status icons, the button that chooses the
// combatant, and the places where captions and effects appear.
class CharaUIController : public Component {
 public:
  // The share of a gauge that the living always keep.
  static constexpr float GAUGE_MIN = 0.05f;
  static float GaugeRate(int val, int max, bool keep_min);

  void fields(Fields& f) override;

  // --- status icons, a page at a time
  void Buf_Initialize();
  void Buf_Update(const Chr_Root& user);
  void Buf_SpriteProc();  // the next page
  bool Buf_IsStopEnable() const;
  void Buf_SetActive(bool active) { m_buff_space->setActive(active); }

  // --- the button
  virtual void SetBtnEnable(bool enable);
  void PushBtn(bool skip_anim);
  Object& GetBtn() const { return m_btn->object(); }

  // --- places in the world
  Vec2 ActionView_GetCreatePosition() const { return m_actionViewCreateGuide->worldPosition(); }
  Vec2 GetEffectCreatePosition(bool random = false) const;

 protected:
  void Setup(bool aly, int p, const BattleSceneObject& look);
  virtual void Buf_Upd_Ext() {}
  // A bar drops at once while its figure counts down, and fills along with it.
  static int GaugeValue(int shown, int start, int end) { return end < start ? end : shown; }

  Ref<Button> m_btn;
  Ref<Object> m_actionViewCreateGuide, m_effectCreateGuide;

 private:
  void Buf_SpriteUpdate();

  bool m_self_aly = true;
  Ref<const BattleSceneObject> m_look;
  Ref<Object> m_buff_space;
  std::vector<Ref<Image>> m_buff_icons;
  std::vector<Ref<Text>> m_buff_texts;
  std::vector<Chr_Root::sBuf> m_buf_turns;  // as they were at the last update, without the gaps
  int m_buf_page_cnt = 0;
};
