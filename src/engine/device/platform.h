#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/base/math.h"

// What a phone offers around the game. This desktop form does nothing harmful; a phone's replaces
// it.
class Platform {
 public:
  static Platform& instance();
  static void set(std::unique_ptr<Platform> platform);  // none brings back the desktop's
  virtual ~Platform() = default;

  virtual void showToast(const std::string& text);  // a line over everything, gone in seconds
  virtual void openStorePage() {}
  virtual void sendMail(const std::string& address, const std::string& subject,
                        const std::string& text);
  virtual void showPrivacyChoice() {}
  virtual bool networkReachable() { return false; }
  virtual std::string language();  // "ja", "en", ...
  virtual void setLanguage(const std::string&) {}
  virtual float dotsPerInch();  // always above 0
  // What notches and round corners leave of the window, in pixels with y upwards; none for all.
  virtual std::optional<Rect> safeArea() { return {}; }
  virtual long usedMemoryKilobytes();

  // Full-screen adverts: those of a network by their unit, and the publisher's own by a number.
  virtual bool advertLoaded(const std::string& /*unit*/) { return false; }
  virtual void showAdvert(const std::string& /*unit*/) {}
  virtual void showOwnAdvert(int /*number*/) {}
  virtual bool ownAdvertShowing(int /*number*/) { return false; }
  virtual void closeOwnAdvert(int /*number*/) {}

  // The publisher's news, laid over the title screen at a place in pixels.
  virtual void createNews(const std::string& /*language*/) {}
  virtual void showNews(bool /*open*/, int /*x*/, int /*y*/) {}
  virtual void hideNews() {}
  virtual bool newsWantsReopening() { return false; }
};
