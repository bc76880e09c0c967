#pragma once
#include "engine/scene/fields.h"
#include "engine/scene/object.h"

// The button that checks what lies before the leader. So far it comes and goes without fading.
class Map_CheckBtn final : public Component {
 public:
  void fields(Fields& f) override { f("button", m_btn); }
  void Initialize() { FadRegister(false); }
  void FadRegister(bool enable) {
    m_enable = enable;
    if (m_btn) m_btn->setActive(enable);
  }
  void Upd() {}
  void SetAlpha(bool) {}
  Object* GetObj() const { return m_btn; }
  bool m_enable = false;

 private:
  Ref<Object> m_btn;
};
