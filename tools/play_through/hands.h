#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/controls.h"

class Btn_Scroll;
class Device;

// The only means by which the player acts on the game: either one finger or the keyboard.
class Hands {
 public:
  using Keys = std::vector<std::string>;
  using RowTest = std::function<bool(const Btn_Scroll&)>;

  explicit Hands(Device& device) : device_(device) {}
  virtual ~Hands() = default;

  // The keys are for a button that the cursor doesn't reach.
  virtual void press(Button& button, const Keys& keys = {}) = 0;
  virtual void pointAt(Button&) {}                     // only keys have to
  virtual void select(Button& button) = 0;             // one that only marks a choice
  virtual void type(const Keys&) {}                    // where keys go a step further than a finger
  virtual void pointAtRow(const RowTest& wanted) = 0;  // the cursor of the list comes to it
  virtual void takeRow() = 0;                          // the one at the cursor
  virtual void acknowledge() = 0;
  virtual void steer(Vec2 direction) = 0;   // until told otherwise; the zero vector lets go
  virtual bool tap(Vec2) { return false; }  // on the window; only a finger can

 protected:
  Device& device_;
};

class Finger final : public Hands {
 public:
  using Hands::Hands;
  void press(Button& button, const Keys& keys) override;
  void select(Button& button) override { press(button, {}); }
  void pointAtRow(const RowTest& wanted) override;
  void takeRow() override;
  void acknowledge() override;
  void steer(Vec2 direction) override;
  bool tap(Vec2 place) override;

 private:
  void scroll(const Object& view, bool onwards);

  bool steering_ = false;
};

class Keyboard final : public Hands {
 public:
  using Hands::Hands;
  void press(Button& button, const Keys& keys) override;
  void pointAt(Button& button) override { moveCursor(button); }
  void select(Button& button) override { moveCursor(button); }
  void type(const Keys& keys) override;
  void pointAtRow(const RowTest& wanted) override;
  void takeRow() override { hit("Return"); }
  void acknowledge() override { hit("Return", 2); }
  void steer(Vec2 direction) override;

 private:
  bool moveCursor(const Button& button);  // true when coming to it has clicked it
  void hit(const std::string& key, int pause = 15);

  Vec2 held_;
};
