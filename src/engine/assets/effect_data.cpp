/*
 * Reads effects from XML by handing each field with its name to Fields, and works out a track's
 * values at a given time. decode() fills parts and actions, whose own fields() methods read what
 * is nested in them. Keys and events are sorted by time on reading, and Track::at() relies on that
 * order.
 */
#include "engine/assets/effect_data.h"

#include <algorithm>

#include "engine/scene/fields.h"

void EffectData::Particles::fields(Fields& f) {
  f("rate", rate)("burst", burst)("life", life)("speed", speed)("speedSpread", speedSpread);
  f("gravity", gravity)("area", area)("spin", spin)("startScale", startScale)("endScale", endScale);
  f("startOpacity", startOpacity)("endOpacity", endOpacity);
}

void EffectData::Part::fields(Fields& f) {
  f("name", name)("sprite", sprite)("order", order)("particles", particles);
  blendField(f, blend);
}

void EffectData::Key::fields(Fields& f) {
  f("time", time)("pos", pos)("scale", scale)("rotation", rotation)("opacity", opacity);
  f("color", color)("sprite", sprite)("hold", hold);
}

void EffectData::Track::fields(Fields& f) {
  f.in("part", ".")("part", part)("key", keys);
  // Keys with the same time keep their order in the file. at() blends towards the first of them
  // and goes on from the last, which makes a sudden jump.
  std::stable_sort(keys.begin(), keys.end(),
                   [](const Key& a, const Key& b) { return a.time < b.time; });
}

// Before the first key its values hold, after the last key those of the last.
EffectData::Key EffectData::Track::at(float time) const {
  size_t next = 0;
  while (next < keys.size() && keys[next].time <= time) ++next;
  Key now = keys[next > 0 ? next - 1 : 0];
  // A key without a sprite takes it from the nearest earlier key that has one.
  for (size_t i = next; i > 0 && !now.sprite; --i) now.sprite = keys[i - 1].sprite;
  if (next == 0 || next == keys.size() || now.hold) return now;
  const Key& to = keys[next];
  // Keys at 10 and 20 give 0.5 at time 15. The divisor is above zero, since now.time <= time <
  // to.time.
  const float t = (time - now.time) / (to.time - now.time);
  now.pos = lerp(now.pos, to.pos, t);
  now.scale = lerp(now.scale, to.scale, t);
  now.rotation = lerp(now.rotation, to.rotation, t);
  now.opacity = lerp(now.opacity, to.opacity, t);
  now.color = lerp(now.color, to.color, t);
  return now;
}

void EffectData::Event::fields(Fields& f) {
  f("time", time)("number", number)("text", text)("point", point);
}

void EffectData::Action::fields(Fields& f) {
  f("length", length)("track", tracks)("event", events);
  std::stable_sort(events.begin(), events.end(),
                   [](const Event& a, const Event& b) { return a.time < b.time; });
}

std::unique_ptr<EffectData> EffectData::decode(const std::string& name,
                                               std::span<const uint8_t> bytes) {
  auto data = std::make_unique<EffectData>();
  Fields f = Fields::parse(name, bytes);
  f("part", data->parts)("action", data->actions);
  f.finish();
  std::stable_sort(data->parts.begin(), data->parts.end(),
                   [](const Part& a, const Part& b) { return a.order < b.order; });
  return data;
}

std::unique_ptr<EffectData> EffectData::standIn(const std::string&) {
  auto data = std::make_unique<EffectData>();
  data->actions.emplace_back();
  return data;
}
