#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>

#include "engine/assets/effect_data.h"
#include "engine/base/clock.h"
#include "engine/draw/drawable.h"

// Plays an effect. It runs at 60 frames a second of game time, also while nothing of it is drawn.
// Its parts are drawn together, at its own place in the drawing order.
class EffectPlayer final : public Drawable {
 public:
  using Event = EffectData::Event;

  void fields(Fields& f) override;
  void onStart() override;

  Ref<EffectData> data;
  float speed = 1;
  bool loop = false, pingPong = false;  // ping-pong turns back at the end and ends at the beginning
  bool startStopped = false;
  bool hidden = false;  // runs on, draws nothing
  float opacity = 1;
  std::optional<Color> overlay;  // a colour over all parts
  BlendMode overlayBlend = BlendMode::Normal;
  std::map<std::string, Ref<Sprite>> pictures;  // by part, in place of all that it has
  int slot = 0;                                 // free for the caller

  // Raised once for every event passed, also in a long frame.
  std::function<void(EffectPlayer&, const Event&)> onEvent;
  // At the end of a play without loop; it may start another action. False destroys the object.
  std::function<bool(EffectPlayer&)> onEnd;

  int action() const { return action_; }
  void setAction(int number);  // goes on from its beginning
  int actionCount() const { return data ? static_cast<int>(data->actions.size()) : 0; }
  void play();  // from the beginning
  void stop();
  void resume();
  bool playing() const { return playing_; }
  float time() const { return time_; }  // in frames of 1/60 s
  void seek(float time);                // raises no events

  void draw(DrawList& list) override;
  void advance(float seconds);
  void onPlay() override { advance(Time::delta()); }

 private:
  const EffectData::Action* current() const;
  // Raises the events on the way; false when one of them gave a new command.
  bool moveTo(float time);
  void finish();
  const Sprite* pictureOf(const EffectData::Part& part, const EffectData::Key& key) const;
  void drawParticles(DrawList& list, const EffectData::Part& part, const EffectData::Track& track,
                     float time) const;

  int action_ = 0;
  float time_ = 0, direction_ = 1;
  bool playing_ = false;
  bool begun_ = false;  // events at the very beginning have been raised
  int rounds_ = 0;      // loops completed
  uint32_t commands_ = 0;
};
