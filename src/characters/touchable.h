#pragma once
#include <span>

#include "engine/assets/picture.h"
#include "engine/scene/object.h"
#include "frame/effects/qv_xml_anim_data.h"

class CharacterManager;
class Chara_Xml;
class EmotionController;
class MainPlayerController;
class MapStage;

// What Varnek and vehicles on the map have in common: one stands before them and uses them, by a
// check or by a touch on their icon.
class Touchable : public Component {
 public:
  void SetAnim() { m_coll_skip = true; }
  Chara_Xml* GetAnimCtrl() const { return m_anim_ctrl; }
  void SetVisual(bool visual);
  bool Coll_IsMove(Rect rect, bool skip_disable) const;
  Rect Coll_GetRect() const { return m_rect; }
  virtual bool IsOffered() const;  // it is seen, and can be used by whoever comes

  void Emo_Setup(std::span<const Ref<Sprite>> emo_sps);
  void Emo_Hide();
  bool Emo_IsTouch(Vec2 point) const;
  bool Emo_IsReady() const;  // the leader stands before it
  void Emo_TouchFuncStart(MainPlayerController& leader, bool turn_only);

 protected:
  virtual void Use() = 0;
  void Setup(Vec2 pos, Qv_XmlAnim_Data* xml, int dir, int sorting_layer);
  void SetRectCenter();
  bool IsAhead(Rect front) const;
  // The leader looks around: its icon shows, and a check stops him before it or turns him to it.
  // True when that answered the check.
  bool AnswerSearch(CharacterManager& manager, bool in_front, bool near, bool check, bool riding);

  Ref<Chara_Xml> m_anim_ctrl;
  Ref<EmotionController> m_emo_ctrl;
  bool m_coll_skip = true;  // one walks through it
  Rect m_rect;

 private:
  // Alpha 0 hides the icon.
  void ShowIcon(CharacterManager& manager, float alpha, bool riding);
  void TurnLeader(CharacterManager& manager) const;
};
