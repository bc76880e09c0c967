// Compares places with the maps that they lie on, and people with those whom scripts speak of.
#include <fmt/format.h>

#include <algorithm>

#include "content_builder/links.h"

namespace {
// Gathers the grounds, ways and locations of all maps in tables first, then checks each place
// against the ground of its map and each way against the ways that leave from where it ends. The
// tables hold pointers into the notes, so the notes must stay where they are until run is done.
class Places {
 public:
  Places(Build& build, const OwnerNames& owners) : build_(build), owners_(owners) {}

  void run() {
    build_.forNotes(&Notes::grounds, [&](const Notes::Ground& g) { grounds_[g.map] = &g; });
    build_.forNotes(&Notes::ways, [&](const Notes::Way& w) { ways_[w.map].push_back(&w); });
    build_.forNotes(&Notes::locations, [&](const Notes::Location& l) {
      locations_[{l.map, l.number}] = &l;
    });
    build_.forNotes(&Notes::places, [&](const Notes::Place& place) { check(place); });
    build_.forNotes(&Notes::ways, [&](const Notes::Way& way) { check(way); });
  }

 private:
  static int height(const Notes::Ground& g) {
    // A ground without width counts as having no rows, which avoids a division by zero and puts
    // every cell outside. Six cells at width 3 give a height of 2.
    return g.width ? static_cast<int>(g.free.size()) / g.width : 0;
  }
  static bool contains(const Notes::Ground& g, int x, int y) {
    return x >= 0 && y >= 0 && x < g.width && y < height(g);
  }
  static bool isFree(const Notes::Ground& g, int x, int y) {
    return contains(g, x, y) && g.free[static_cast<size_t>(y * g.width + x)] == '1';
  }
  static std::string nextFree(const Notes::Ground& g, int x, int y) {
    // Tries squares that grow from 1 to 9 cells around the spot, each from its top left corner,
    // row by row. From 5 5 the first cell tried is 4 4. Inner cells are tried again, which changes
    // nothing, as none of them was free.
    for (int way = 1; way < 10; ++way)
      for (int dy = -way; dy <= way; ++dy)
        for (int dx = -way; dx <= way; ++dx)
          if (isFree(g, x + dx, y + dy)) return fmt::format("; {} {} is free", x + dx, y + dy);
    return "";
  }

  void check(const Notes::Place& place) const {
    const std::string map = owners_.of(place.map);
    const auto found = grounds_.find(map);
    // Without a noted ground there is nothing to compare with, so the place is passed over here.
    if (found == grounds_.end()) return;
    const Notes::Ground& ground = *found->second;
    if (!contains(ground, place.x, place.y))
      build_.fault(place.file, place.line,
                   fmt::format("{} is outside the map {}, which has {} by {} cells", place.what,
                               map, ground.width, height(ground)));
    else if (place.needsFree && !isFree(ground, place.x, place.y))
      build_.fault(place.file, place.line,
                   fmt::format("{} is on a blocked cell, {} {}{}", place.what, place.x, place.y,
                               nextFree(ground, place.x, place.y)));
  }

  // Who arrived on a way would go on at once, and perhaps come back for ever.
  void check(const Notes::Way& way) const {
    const auto end = locations_.find({way.to, way.location});
    const auto next = ways_.find(way.to);
    // Needs both the location where the way ends and some way leaving that map. If either is
    // absent, nobody could be sent on, and this check stays silent.
    if (end == locations_.end() || next == ways_.end()) return;
    const Notes::Location& arrival = *end->second;
    const auto hit = std::ranges::find_if(
        next->second, [&](const Notes::Way* other) { return reaches(arrival, *other); });
    if (hit == next->second.end()) return;
    build_.fault(way.file, way.line,
                 fmt::format("location {} of the map {} lies on or beside its way to {} (line {}): "
                             "one would go on at once; leave a cell in between",
                             way.location, way.to, (*hit)->to, (*hit)->line));
  }
  // A party on machines is one and a half cells wide and high, upwards from where it stands.
  static bool reaches(const Notes::Location& arrival, const Notes::Way& way) {
    // The party reaches from x - 1 to x + 5 and from y - 2 to y + 4, six quarters each way.
    // Arriving at x = 5 it covers 19 to 25: a way at x = 6 begins at 24 and is hit, one at x = 7
    // begins at 28 and is not. Edges that only touch don't count, so a way right below, at y + 4,
    // isn't reached.
    const int x = 4 * arrival.x, y = 4 * arrival.y;  // in quarters of a cell
    return x + 5 > 4 * way.x && x - 1 < 4 * (way.x + way.w) && y + 4 > 4 * way.y &&
           y - 2 < 4 * (way.y + way.h);
  }

  Build& build_;
  const OwnerNames& owners_;
  std::map<std::string, const Notes::Ground*> grounds_;  // by map
  // By the map that one leaves, not the one that the way leads to.
  std::map<std::string, std::vector<const Notes::Way*>> ways_;
  std::map<std::pair<std::string, int>, const Notes::Location*> locations_;
};

// Scripts run on the maps that start them, or that start others which do.
class People {
 public:
  People(Build& build, Complaints& complaints) : build_(build), complaints_(complaints) {}

  void run() {
    build_.forNotes(&Notes::offers, [&](const Notes::Offer& offer) {
      if (offer.set == "person") {
        // The entry is made even when the offer has no value, so that a map without people is
        // still followed and can be reported as having none.
        std::set<int>& people = people_[offer.owner];
        // Only an offer of one value holds a number here; the empty value of a bare list would
        // make stoi throw.
        if (offer.extent == Notes::Offer::One) people.insert(std::stoi(offer.value));
      }
      if (offer.set == "new person") created_.insert(offer.value);
    });
    build_.forNotes(&Notes::uses, [&](const Notes::Use& use) {
      if (use.set == "script") started_[resource(use.file)].insert(use.value);
    });
    // Must wait until every start of a script is known, and must be done before the uses are
    // checked, which look up the maps of their script.
    for (const auto& [map, people] : people_) follow(map, map);
    build_.forNotes(&Notes::uses, [&](const Notes::Use& use) {
      if (use.set == "person" && use.owner.name.empty()) check(use);
    });
  }

 private:
  // Maps go by their resource, "MapData/Town", scripts by their own name.
  static std::string resource(const Build::Path& file) {
    const std::string name = file.stem().string();
    return file.extension() == ".txt" ? name : file.parent_path().filename().string() + "/" + name;
  }

  void follow(const std::string& file, const std::string& map) {
    // A script is followed only when the map is new to it, which ends circles. If Town starts A, A
    // starts B and B starts A, then A and B each get Town once, and the second visit to A stops.
    // Entries added to started_ on the way don't disturb the loops, since a std::map keeps its
    // elements in place.
    for (const std::string& script : started_[file])
      if (maps_[script].insert(map).second) follow(script, map);
  }

  void check(const Notes::Use& use) {
    const std::set<std::string>& maps = maps_[resource(use.file)];
    // Passes -1, any number that some script creates, on whatever map, and scripts that no known
    // map leads to.
    if (use.value == "-1" || created_.contains(use.value) || maps.empty()) return;
    const int number = std::stoi(use.value);
    // One map with that person is enough, even if the script runs on others without it. Otherwise
    // the message names just the first map in sorted order.
    if (std::ranges::any_of(maps, [&](const auto& map) { return people_[map].contains(number); }))
      return;
    const std::string& map = *maps.begin();
    complaints_.add(use.file, use.line,
                    fmt::format("nobody on the map {} has the number {}; its people are {}",
                                Build::Path(map).filename().string(), number,
                                people_[map].empty() ? "none" : ranges(people_[map])));
  }

  Build& build_;
  Complaints& complaints_;
  std::map<std::string, std::set<int>> people_;           // by map
  std::set<std::string> created_;                         // by scripts
  std::map<std::string, std::set<std::string>> started_;  // scripts, by who starts them
  std::map<std::string, std::set<std::string>> maps_;     // by the scripts that run there
};
}  // namespace

void checkPlaces(Build& build, const OwnerNames& owners) {
  Places(build, owners).run();
}

void checkPeople(Build& build, Complaints& complaints) {
  People(build, complaints).run();
}
