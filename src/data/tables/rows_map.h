#pragma once
#include "data/table_enums.h"
#include "data/tables/table.h"

// Cells count from the upper left corner. Flags are conditions as StoryFlags::CheckFlg reads
// them, 0 is none.

struct GridCell {
  int x = 0, y = 0;
  bool operator==(const GridCell&) const = default;
};

// Where a vehicle stands; -1 leaves it where it is.
struct ParkingPlace {
  int16_t x, y, dir;
  GridCell cell() const { return {x, y}; }
  void fields(RowFields& f) { f("x", x, -1)("y", y, -1)("dir", dir, -1); }
};

struct MapRow {
  struct Music {
    int16_t flg, bgm;
    void fields(RowFields& f) { f.in("flag")("flg", flg).in("music")("bgm", bgm, -1); }
  };
  int16_t id;
  std::string name, res;  // res: what scenes, events and saves call it
  int16_t type, same_id;  // same_id: no name banner between maps that share it
  int16_t bgm;
  Slots<Music, 2> bgm_ev;        // in place of the usual music, the first that applies
  Slots<ParkingPlace, 2> rider;  // sky, sea
  void fields(RowFields& f) {
    f("id", id)("name", name).in("map file").same("res", res)("type", type)("same_id", same_id);
    f.in("music")("bgm", bgm, -1)("bgm_ev", bgm_ev)({"sky", "sea"}, rider);
  }
};
struct MapTextRow {
  int16_t id, flg;
  std::string name;
  void fields(RowFields& f) { f("id", id).in("flag")("flg", flg)("name", name); }
};
struct MapIconRow {
  int16_t id, img, flg, x, y;  // id: the map
  std::string name;
  Slots<int16_t, 4> text;  // place of the label: x and y in Japanese, then in English
  void fields(RowFields& f) {
    f.in("map")("map", id).in("minimap icon")("img", img);
    f.in("flag")("flg", flg)("x", x)("y", y)("name", name);
    f("text_x", text.all[0])("text_y", text.all[1]);
    f("text_x_en", text.all[2])("text_y_en", text.all[3]);
  }
};
struct TileSetRow {
  int16_t id;
  std::string name;  // a resource
  int16_t tile, fix_object, anim_object, anim_spd;
  void fields(RowFields& f) {
    f("id", id).in("tile set").same("name", name)("tile", tile)("fix_object", fix_object);
    f("anim_object", anim_object)("anim_spd", anim_spd);
  }
};

// --- what dresses a map

struct MapEffectRow {
  std::string effect;
  int16_t act, traking;  // eMapEff_Traking
  bool loop, restart;
  int16_t place, x, y;       // eMapEff_Place; hundredths of a world unit
  int32_t scale_x, scale_y;  // ten-thousandths; the first serves for both
  bool layer_entry;          // drawn by its height, like the people of the map
  int16_t layer, order;
  bool minimap;
  void fields(RowFields& f) {
    f.in("effect name").same("effect", effect)("act", act)("traking", traking, 2)("loop", loop, 1);
    f("restart", restart)("place", place)("x", x)("y", y)("scale_x", scale_x, 10000);
    f("scale_y", scale_y, 10000)("layer_entry", layer_entry)("layer", layer)("order", order);
    f("minimap", minimap);
  }
};
// An effect on a map, perhaps only in a part of it.
struct MapEffectListRow {
  int16_t map, eff, flg;
  bool rect;
  int16_t x, y, w, h, priority, fad;  // fad: hundredths of a second
  bool multi;                         // shows together with a preferred one
  void fields(RowFields& f) {
    f.in("map")("map", map).in("map effect")("eff", eff, -1);
    f.in("flag")("flg", flg)("rect", rect)("x", x)("y", y)("w", w)("h", h);
    f("priority", priority)("fad", fad, 100)("multi", multi);
  }
};
struct OverlayRow {
  int16_t id, map, shader, img, flg;
  bool full_screen;
  int16_t x, y, w, h, layer, order;
  void fields(RowFields& f) {
    f("id", id).in("map")("map", map)("shader", shader).in("overlay")("img", img);
    f.in("flag")("flg", flg);
    f("full_screen", full_screen, 1)("x", x)("y", y)("w", w)("h", h);
    f("layer", layer)("order", order);
  }
};
struct LightRow {
  int16_t id, map, x, y, traking, r, g, b;  // eLight_Traking
  int32_t range, intensity;                 // range: hundredths of a world unit
  void fields(RowFields& f) {
    f("id", id).in("map")("map", map)("x", x)("y", y)("traking", traking);
    f.within(0, 255)("r", r).within(0, 255)("g", g).within(0, 255)("b", b);
    f.within(0)("range", range).within(0)("intensity", intensity);
  }
};
struct WindRow {
  struct Cycle {
    int16_t id, time;  // the curve of its strength, -1 none; hundredths of a second
    void fields(RowFields& f) { f("id", id, -1)("time", time, 100); }
  };
  int16_t eff, dir;  // eWind_Dir
  Slots<Cycle, 3> cycle;
  void fields(RowFields& f) { f.in("effect")("eff", eff, -1)("dir", dir)("cycle", cycle); }
};

// --- travel

struct WarpRow {
  int16_t album;  // its place in the list
  std::string text;
  int16_t flg;  // locked while it is on
  int16_t map, locale, icon;
  Slots<ParkingPlace, 2> rider;  // sea, sky
  void fields(RowFields& f) {
    f("album", album)("text", text).in("flag")("flg", flg).in("map")("map", map);
    f.in("location", map)("locale", locale).in("icon")("icon", icon);
    f({"sea", "sky"}, rider);
  }
};
struct EscapeRow {
  int16_t flg;
  std::string text;
  void fields(RowFields& f) { f.in("flag")("flg", flg)("text", text); }
};

struct TreasureRow {
  int16_t id, map, x, y, w, h;
  int16_t anim_free, anim_close;  // before and after it was opened
  bool invisible_free, invisible_close;
  int16_t item_type;  // eTrsr
  int32_t item_id, item_cnt;
  int16_t icon;
  void fields(RowFields& f) {
    f.in("map")("map", map)("x", x)("y", y).within(1)("w", w, 1).within(1)("h", h, 1);
    f("anim_free", anim_free);
    f("anim_close", anim_close)("invisible_free", invisible_free);
    f("invisible_close", invisible_close)("item_type", item_type);
    f.in(prizes()).within(0)("item_id", item_id).within(1)("item_cnt", item_cnt, 1);
    f.in("minimap icon")("icon", icon);
  }
  // What item_id is a number of; none for gold, which is the amount.
  const char* prizes() const {
    switch (item_type) {
      case eTrsr::Item:
        return "item";
      case eTrsr::Psv:
        return "passive";
      case eTrsr::Eny:
        return "battle";
      case eTrsr::Varnek:
        return "varnek";
      default:
        return nullptr;
    }
  }
};
// The look of people who come in during play.
struct PersonRow {
  int16_t id;
  std::string res;
  int16_t type, scale_x, scale_y, play_spd, layer, order;  // eNPC_AnimType; hundredths
  void fields(RowFields& f) {
    f("id", id).in("figure file").same("res", res)("type", type);
    f("scale_x", scale_x, 100)("scale_y", scale_y, 100);
    f("play_spd", play_spd, 100)("layer", layer)("order", order);
  }
};
