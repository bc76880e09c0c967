#pragma once
#include "frame/buttons/btn_connector.h"

// A window within a screen that takes the input while it is open. A layout names it by the object
// that holds all of it and its BtnConnector.
class MenuPopup {
 public:
  Ref<BtnConnector> m_connector;

  bool IsEnable() const { return m_connector->object().isActive(); }
  void SetEnable(bool enable) {
    m_connector->object().setActive(enable);
    if (enable) m_connector->Initialize();
  }
  void KeyProc() { m_connector->KeyProc(); }
};
