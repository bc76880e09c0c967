#pragma once
#include "engine/assets/effect_data.h"
#include "engine/base/math.h"
#include "engine/draw/drawable.h"
#include "frame/effects/qv_xml_anim_data.h"

class Qv_XmlAnim_Ctrl;

// How a figure of the map looks: turns a direction and an action into a picture.
class Chara_GraphicInterface : public Component {
 public:
  struct ePlayDir {
    enum Value : int { Down, Down_Right, Right, Up_Right, Up, Up_Left, Left, Down_Left };
  };
  struct ePlayMode {
    enum Value : int { Normal, Reverse, PingPong, PingPong_Reverse };
  };
  // What a figure does; the actions of its sheet follow in this order.
  struct eFixActionType {
    enum Value : int { None = -1, Idle, Move };
  };
  static constexpr const char* CHILD_NAME = "anim";
  static constexpr float CHILD_ADD_POS_Y = 0.09f;

  int m_dir = ePlayDir::Down;
  int m_play_mode = ePlayMode::Normal;
  bool IsPlaying = true;  // otherwise it doesn't turn
  int AnimNumber = 0;
  float AnimSpd = 1;

  // The editor flag shows a figure without playing it.
  virtual void SetAnimCtrl_ToXml(Qv_XmlAnim_Data*, bool) {}
  virtual void SetViewEnable(bool) {}
  virtual bool IsViewEnable() const { return true; }
  // With need_updte also where the direction and the action are the last ones.
  virtual void SetAnimationFromDirection(Vec2, bool) {}       // keeps the action
  virtual void SetAnimationFromDirection(Vec2, int, bool) {}  // no direction keeps the old one
  void SetAnimationFromDirection(Vec2, int) = delete;         // an action isn't a flag
  virtual void SetAction(int) {}
  virtual int GetAction() const { return eFixActionType::Idle; }
  virtual void SetAnimationNumber(int, bool) {}
  virtual void SetAnimationSpd(float) {}
  virtual void SetScale(float) {}
  // A part of its picture, as fractions.
  virtual void GetRawImageData(Texture*& tex, Rect& rect, int) const {
    tex = nullptr;
    rect = {};
  }
  virtual Drawable* GetMeshRenderer() const { return nullptr; }
  virtual int GetPlayCnt() const { return 0; }
  virtual bool CheckFourDirections() const { return false; }
  virtual void ResetAnimTimer_ToXml() {}

  // The child that draws the figure.
  Object& CreateChildObject();
  void SetChildObjectPosition(float x, float y);
  void DisplaceDrawingPosition(Vec2 shift);
  void RestoreDrawingPosition();

  static int ConvertActionNumberToDirection(int number, int xml);

 protected:
  // With conv_four, aslant counts as up or down.
  static int GetPlayDirFromDirection(Vec2 vec, bool conv_four);
};

// One that plays the actions of a sheet.
class Chara_Xml final : public Chara_GraphicInterface {
 public:
  // How many directions a sheet has.
  struct eXmlType {
    enum Value : int { Other = -1, Eight_Dir, Four_Dir };
  };

  void Initialize(Qv_XmlAnim_Data* xml, bool editor, int xml_type, int action_number,
                  float play_spd);
  Qv_XmlAnim_Ctrl* GetCtrl() const { return m_anim_ctrl; }
  Qv_XmlAnim_Data* GetXmlData() const;

  using Chara_GraphicInterface::SetAnimationFromDirection;
  void SetAnimCtrl_ToXml(Qv_XmlAnim_Data* data, bool editor) override;
  void SetViewEnable(bool active) override;
  bool IsViewEnable() const override;
  void SetAnimationFromDirection(Vec2 dir, bool need_updte) override;
  void SetAnimationFromDirection(Vec2 dir, int type, bool need_updte) override;
  void SetAction(int type) override;
  int GetAction() const override { return m_prev_fix_action; }
  void SetAnimationNumber(int number, bool reset) override;
  void SetAnimationSpd(float spd) override;
  void SetScale(float scale) override;
  void PlayLoop(int number);
  void GetRawImageData(Texture*& tex, Rect& rect, int n) const override;
  Drawable* GetMeshRenderer() const override;
  int GetPlayCnt() const override;
  bool CheckFourDirections() const override { return m_xml_type == eXmlType::Four_Dir; }
  void ResetAnimTimer_ToXml() override;

 private:
  void Turn(Vec2 dir);

  Ref<Qv_XmlAnim_Ctrl> m_anim_ctrl;
  int m_xml_type = eXmlType::Eight_Dir;
  Vec2 m_prev_direction;
  int m_prev_fix_action = eFixActionType::None;
};

// One that is an effect and looks the same from all sides.
class Chara_Effect final : public Chara_GraphicInterface {
 public:
  // eff_type is the category of its owner, an eCtrl.
  void SetAnimCtrl_ToEffect(EffectData& eff, bool editor, int eff_type, Object& parent, Vec2 pos,
                            float scale, int action_number, float play_spd, bool play_start);
  void Initialize(EffectData& eff, bool editor, int eff_type, Object& parent, Vec2 pos, float scale,
                  int action_number, float play_spd, bool play_start);
  void SetViewEnable(bool active) override;
  void SetAnimationNumber(int number, bool reset) override;
  void SetAnimationSpd(float spd) override;
  Drawable* GetMeshRenderer() const override;
  void SetLayer(int layer, int order);  // a CharaLayerManager::eLayerType
  void Release();                       // of its effect

  int CtrlIndex = -1;  // its handle
  int EffType = 0;

 private:
  Ref<Object> m_shown;
};

// A figure's look while it shows an emotion, and the way back.
class EmotionLook {
 public:
  bool IsShown() const { return m_prev_xml; }
  // The owner is a figure that can take new data with Anim_SetXml.
  template <class Owner>
  void Show(Owner& owner, Chara_GraphicInterface* look, Qv_XmlAnim_Data* data, int number) {
    auto* anim = dynamic_cast<Chara_Xml*>(look);
    if (!anim || !data) return;
    if (!m_prev_xml) {
      m_prev_xml = anim->GetXmlData();
      m_prev_no = anim->AnimNumber;
    }
    owner.Anim_SetXml(data);
    anim->PlayLoop(number);
  }
  template <class Owner>
  void Revert(Owner& owner, Chara_GraphicInterface* look) {
    auto* anim = dynamic_cast<Chara_Xml*>(look);
    if (!anim || !m_prev_xml) return;
    owner.Anim_SetXml(std::exchange(m_prev_xml, nullptr));
    anim->PlayLoop(m_prev_no);
  }

 private:
  Ref<Qv_XmlAnim_Data> m_prev_xml;
  int m_prev_no = -1;
};

// A figure's look while it faces whoever speaks to it, and the way back.
class ListeningLook {
 public:
  void Turn(Chara_Xml& look, Vec2 dir);
  void Revert();  // unless it plays another sheet by now
  void Keep() { m_look = nullptr; }

 private:
  Ref<Chara_Xml> m_look;
  Ref<Qv_XmlAnim_Data> m_prev_xml;
  int m_prev_dir = 0, m_prev_action = 0, m_prev_no = 0;
};

// Of a Chara_GraphicInterface::ePlayDir.
namespace eAnimDirExtension {
Vec2 GetVector(int dir);
// The action of a figure's sheet: xml is a Chara_Xml::eXmlType, action an eFixActionType.
int ConvertToAnimationNumber(int dir, int xml, int action);
}  // namespace eAnimDirExtension
