/*
 * Plays the actions of an effect: `advance` turns seconds into frames, `moveTo` raises the events
 * passed on the way, and `finish` ends a play without loop. `draw` works out the picture from
 * `time_` alone, particles included, so it can be called at any time and after any `seek`. Each
 * command from outside raises `commands_`, by which a move under way notices that a callback has
 * taken over.
 */
#include "engine/draw/effect_player.h"

#include <algorithm>
#include <cmath>

#include "engine/engine.h"
#include "engine/scene/fields.h"
#include "engine/scene/object.h"

namespace {
using Data = EffectData;

// A particle's own fractions: scattered, and the same every time.
float share(int particle, int purpose) {
  // Four slots per particle keep its purposes 0 to 3 from sharing a number with the next particle.
  auto mixed = static_cast<uint32_t>(particle * 4 + purpose) * 0x9e3779b1u;
  mixed = (mixed ^ (mixed >> 15)) * 0x85ebca77u;
  mixed = (mixed ^ (mixed >> 13)) * 0xc2b2ae3du;
  // The upper 24 bits fit a float exactly, so the result stays below 1.
  return static_cast<float>((mixed ^ (mixed >> 16)) >> 8) / (1 << 24);
}

Affine placeOf(const Data::Key& key) {
  return Affine::of(key.pos / 100, key.rotation, key.scale);
}
}  // namespace

void EffectPlayer::fields(Fields& f) {
  Drawable::fields(f);
  f("data", data)("action", action_)("speed", speed)("loop", loop)("pingPong", pingPong);
  f("startStopped", startStopped)("hidden", hidden)("opacity", opacity);
}

void EffectPlayer::onStart() {
  // A command given before the start counts: after an early `stop` or `seek` the effect doesn't
  // play by itself.
  if (!startStopped && commands_ == 0) play();
}

const Data::Action* EffectPlayer::current() const {
  return data && action_ >= 0 && action_ < actionCount()
             ? &data->actions[static_cast<size_t>(action_)]
             : nullptr;
}

void EffectPlayer::setAction(int number) {
  action_ = number;
  seek(0);
}

void EffectPlayer::seek(float time) {
  ++commands_;
  time_ = time;
  direction_ = 1;
  // From 0, events at 0 are still to come; from a later time, one exactly there counts as passed.
  begun_ = time > 0;
  rounds_ = 0;
}

void EffectPlayer::play() {
  seek(0);
  playing_ = true;
}

void EffectPlayer::stop() {
  ++commands_;
  playing_ = false;
}

void EffectPlayer::resume() {
  ++commands_;
  playing_ = true;
}

bool EffectPlayer::moveTo(float to) {
  // The time is set before any callback runs, so a `seek` made in one isn't overwritten.
  const float from = std::exchange(time_, to);
  const bool first = !std::exchange(begun_, true);
  const uint32_t command = commands_;
  const Ref<EffectData> playing = data;  // a callback may put another one in its place
  const std::vector<Event>& events = current()->events;
  auto raise = [&](const Event& event) {
    if (onEvent) Engine::guarded("effect event", [&] { onEvent(*this, event); });
    return command == commands_ && playing.get() == data.get() && !destroyed();
  };
  // Forwards the start is left out, unless nothing has been raised yet, and the goal is included;
  // backwards likewise. An event at the turning point of a ping-pong thus comes on the way there
  // and not again on the way back.
  if (to >= from) {
    for (const Event& e : events)
      if (e.time <= to && (e.time > from || (first && e.time == from)) && !raise(e)) return false;
  } else {
    for (auto e = events.rbegin(); e != events.rend(); ++e)
      if (e->time >= to && e->time < from && !raise(*e)) return false;
  }
  return true;
}

void EffectPlayer::advance(float seconds) {
  if (!playing_ || !data) return;
  const Data::Action* action = current();
  if (!action || action->length <= 0) return finish();
  const float length = action->length, round = pingPong ? length * 2 : length;
  // However long the frame, an event comes once.
  float left = std::clamp(seconds * speed * 60, 0.0f, round);
  // With length 20, time 15 and 10 frames left, a loop first goes 5 to the end, starts again at 0
  // and goes the other 5.
  while (true) {
    const float end = direction_ > 0 ? length : 0;
    const float way = std::abs(end - time_);
    if (left < way) {
      moveTo(time_ + direction_ * left);
      return;
    }
    // After a new command the rest of the frame's time is dropped, since it belonged to the old
    // play.
    if (!moveTo(end)) return;
    left -= way;
    if (pingPong && direction_ > 0) {
      direction_ = -1;
    } else if (!loop) {
      return finish();
    } else {
      ++rounds_;
      direction_ = 1;
      // A ping-pong has raised the events at 0 on its way back, so only a plain loop makes them
      // due again.
      if (!pingPong) {
        time_ = 0;
        begun_ = false;
      }
    }
    if (left <= 0) return;
  }
}

void EffectPlayer::finish() {
  // Cleared before the callback, so that a `play` called in there lasts.
  playing_ = false;
  if (!onEnd) return;
  const auto ended = onEnd;  // it may install another one
  bool keep = true;
  Engine::guarded("effect end", [&] { keep = ended(*this); });
  if (!keep) object().destroy();
}

const Sprite* EffectPlayer::pictureOf(const Data::Part& part, const Data::Key& key) const {
  const auto own = pictures.find(part.name);
  if (own != pictures.end() && own->second) return own->second;
  return key.sprite ? key.sprite : part.sprite;
}

void EffectPlayer::draw(DrawList& list) {
  const Data::Action* action = current();
  if (hidden || !action || opacity <= 0) return;
  // Every track starts from this place again; otherwise the keys' places would pile up.
  const Affine place = list.place;
  list.color = color.withAlpha(color.a * opacity);
  list.setOverlay(overlay, overlayBlend);
  for (const Data::Part& part : data->parts) {
    for (const Data::Track& track : action->tracks) {
      if (track.part != part.name || track.keys.empty()) continue;
      list.place = place;
      list.blend = part.blend == BlendMode::Normal ? blend : part.blend;
      const Data::Particles& particles = part.particles;
      if (particles.rate > 0 || particles.burst > 0) {
        // With length 60 at time 10, the second call draws for time 70: a particle born at 50 in
        // the round before is then 20 frames old.
        drawParticles(list, part, track, time_);
        // Those of the last round fly on.
        if (rounds_ > 0 && !pingPong) drawParticles(list, part, track, time_ + action->length);
        continue;
      }
      if (time_ < track.keys.front().time) continue;
      const Data::Key key = track.at(time_);
      const Sprite* sprite = pictureOf(part, key);
      if (!sprite || key.opacity <= 0) continue;
      list.place = place * placeOf(key);
      list.sprite(*sprite, key.color.withAlpha(key.color.a * key.opacity));
    }
  }
}

void EffectPlayer::drawParticles(DrawList& list, const Data::Part& part, const Data::Track& track,
                                 float time) const {
  const Data::Particles& p = part.particles;
  const Affine place = list.place;
  const float first = track.keys.front().time, last = track.keys.back().time;
  const float length = current()->length, end = track.keys.size() > 1 ? last : length;
  // Nothing is stored for a particle: its number and time of birth give its whole flight. Picture,
  // colour and starting place come from the key at its birth.
  auto drawOne = [&](int number, float born) {
    const float age = (time - born) / 60;
    if (age < 0 || age >= p.life) return;
    const Data::Key key = track.at(born);
    const Sprite* sprite = pictureOf(part, key);
    if (!sprite) return;
    constexpr float kGoldenAngle = 2.3999632f;  // even a few fly to all sides
    const float angle = static_cast<float>(number & 0xfff) * kGoldenAngle;
    // The square root spreads the speeds evenly over the disc instead of crowding them at its
    // middle.
    const float reach = std::sqrt(share(number, 1));
    const Vec2 speed = p.speed + p.speedSpread * Vec2{std::cos(angle), std::sin(angle)} * reach;
    const Vec2 begin = p.area * (Vec2{share(number, 2), share(number, 3)} * 2 - Vec2{1, 1});
    const Vec2 offset = begin + speed * age + p.gravity * (age * age / 2);
    const float t = age / p.life;
    Data::Key now = key;
    now.pos += offset;
    now.rotation += p.spin * age * (number % 2 ? -1.0f : 1.0f);
    now.scale *= lerp(p.startScale, p.endScale, t);
    list.place = place * placeOf(now);
    list.sprite(*sprite, key.color.withAlpha(key.color.a * key.opacity *
                                             lerp(p.startOpacity, p.endOpacity, t)));
  };
  for (int i = 0; i < p.burst; ++i) drawOne(i, first);
  if (p.rate <= 0) return;
  const float step = 60 / p.rate;
  // Only those that can be alive are visited. With a rate of 30, a life of 1 and `first` 0, at
  // time 100 the step is 2 frames and the numbers run from 20 to 50; number 20 has just reached
  // its life and is skipped by `drawOne`.
  const int oldest = std::max(0, TruncToInt(std::ceil((time - p.life * 60 - first) / step)));
  const int newest = TruncToInt(std::floor((std::min(time, end) - first) / step));
  for (int i = oldest; i <= newest; ++i) drawOne(i, first + static_cast<float>(i) * step);
}
