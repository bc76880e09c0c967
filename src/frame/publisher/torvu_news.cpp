/*
 * Creates the news once and remembers whether it is shown, so that repeated calls of Show or Hide
 * don't reach Platform twice.
 */
#include "frame/publisher/torvu_news.h"

#include "engine/device/platform.h"
#include "engine/engine.h"

void TorvuNews::Create(const std::string& language) {
  m_news_show = false;
  if (!std::exchange(m_torvu_adv_pop, true)) Platform::instance().createNews(language);
}

void TorvuNews::Show(bool is_news) {
  if (!m_torvu_adv_pop || std::exchange(m_news_show, true)) return;
  Platform::instance().showNews(is_news, 75, Screen::height() - 175);
}

void TorvuNews::Hide() {
  if (m_torvu_adv_pop && std::exchange(m_news_show, false)) Platform::instance().hideNews();
}

bool TorvuNews::Reset() {
  if (!m_torvu_adv_pop || !Platform::instance().newsWantsReopening()) return false;
  // While m_news_show is set, Show returns at once, so Hide has to come first.
  Hide();
  Show(false);
  return true;
}

void TorvuNews::onPause(bool paused) {
  if (paused)
    Hide();
  else
    Show(true);
}
