#pragma once
#include "engine/scene/object.h"

class Qv_XmlAnim_Data;
class Sprite;

// The moving figure of a party member or a Varnek, standing on its object's place
// (Prefabs/parts/figure). It is only made anew when it changes.
class MenuFigure final : public Component {
 public:
  static constexpr int FACE_DOWN = 0, FACE_DOWN_LEFT = 7;  // standing

  void ShowChr(int chr_id, int anim = FACE_DOWN);          // nobody unless he is in the party
  void ShowVarnek(int vnk_id, int anim = FACE_DOWN_LEFT);  // nothing for -1
  void Clear() { Show(nullptr, 0, 0); }

  static Sprite* ChrFace(int chr_id);
  static Sprite* VarnekFace(int vnk_id);  // the robot's own body has his face

 private:
  void Show(Qv_XmlAnim_Data* sheet, int anim, float height);

  Ref<Object> m_create_space;
  Ref<Qv_XmlAnim_Data> m_sheet;
  int m_anim = -1;
};
