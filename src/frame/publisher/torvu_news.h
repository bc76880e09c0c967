#pragma once
#include <string>

#include "engine/scene/component.h"

// The publisher's news over the title screen.
class TorvuNews final : public Component {
 public:
  void Create(const std::string& language);  // "ja" or "en"; nothing shows before
  void Show(bool is_news);
  void Hide();
  bool Reset();  // shows it anew when it asks for that
  void RequestDestroy() { Hide(); }
  void onPause(bool paused) override;

 private:
  bool m_torvu_adv_pop = false;  // it exists
  bool m_news_show = false;
};
