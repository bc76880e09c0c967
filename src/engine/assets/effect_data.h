#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/assets/assets.h"
#include "engine/assets/picture.h"

class Fields;

// A drawn effect: named parts with keyed values, numbered actions, and events. XML, times in frames
// of 1/60 s, places in pixels with y upwards:
//
//   <effect>
//     <part name="ring" sprite="Effects/ring" order="1" blend="add"/>
//     <part name="sparks" sprite="Effects/spark"><particles burst="20" speed="0 80"/></part>
//     <action length="45">
//       <track part="ring">
//         <key time="0" scale="0.2 0.2"/><key time="45" scale="2 2" opacity="0"/>
//       </track>
//       <event time="12" number="3" text="se" point="0 10"/>
//     </action>
//   </effect>
//
// A part is seen from its track's first key on. It keeps the values of the last one.
class EffectData final : public Asset {
 public:
  static constexpr const char* kExtensions = "xml";
  static std::unique_ptr<EffectData> decode(const std::string& name,
                                            std::span<const uint8_t> bytes);
  static std::unique_ptr<EffectData> standIn(const std::string& name);  // empty, ends at once

  // Copies of the part's sprite that fly from its place, the same in every play. They appear
  // between the first and the last key of its track.
  struct Particles {
    float rate = 0;           // per second
    int burst = 0;            // at the first key
    float life = 0.5f;        // seconds
    Vec2 speed, speedSpread;  // pixels per second
    Vec2 gravity, area;       // area: how far around the place they appear
    float spin = 0;           // degrees per second
    float startScale = 1, endScale = 1, startOpacity = 1, endOpacity = 0;
    void fields(Fields& f);
  };
  struct Part {
    std::string name;
    Ref<Sprite> sprite;
    int order = 0;  // among the effect's parts
    BlendMode blend = BlendMode::Normal;
    Particles particles;
    void fields(Fields& f);
  };
  struct Key {
    float time = 0;
    Vec2 pos, scale{1, 1};
    float rotation = 0, opacity = 1;
    Color color;
    Ref<Sprite> sprite;  // changes the part's picture from here on
    bool hold = false;   // keeps its values until the next key instead of blending into it
    void fields(Fields& f);
  };
  struct Track {
    std::string part;
    std::vector<Key> keys;  // by time
    void fields(Fields& f);
    Key at(float time) const;  // needs a key
  };
  struct Event {
    float time = 0;
    std::optional<int> number;
    std::optional<std::string> text;
    std::optional<Vec2> point;
    void fields(Fields& f);
  };
  struct Action {
    float length = 0;
    std::vector<Track> tracks;
    std::vector<Event> events;  // by time
    void fields(Fields& f);
  };

  std::vector<Part> parts;  // from back to front
  std::vector<Action> actions;
};
