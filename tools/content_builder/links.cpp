// Compares what files use of each other with what there is: the rows of tables, the events of
// scripts, the places of maps, pictures and sounds, and the lists that code has.
#include <fmt/format.h>

#include <algorithm>
#include <cstdlib>
#include <map>
#include <set>

#include "content_builder/links.h"
#include "content_builder/sheet_folder.h"
#include "core/asked_by_code.h"
#include "core/story_flags.h"
#include "data/asset_names.h"
#include "data/constant_name.h"
#include "data/img_eff_names.h"
#include "data/locale_text_names.h"
#include "enum_names.h"
#include "menus/menu_scene.h"
#include "menus/top/menu_top_ctrl.h"
#include "progress/user_cache_manager.h"

namespace {
// How messages speak of a list, where it isn't called what it holds.
struct Noun {
  // `one` is used in "there is no ...", `many` in front of the numbers that do exist, and `owner`
  // says what kind of thing has the list. An empty owner means that the list belongs to nobody in
  // particular.
  std::string one, many, owner;
};
Noun nounOf(const std::string& set) {
  static const std::map<std::string, Noun> kNouns = {
      {"action", {"action", "actions", "figure"}},
      {"acting", {"sheet of gestures", "the sheets", ""}},
      {"battle figure", {"figure for battles", "", ""}},
      {"battle picture", {"picture of a battle's background", "the pictures", ""}},
      {"button", {"button code", "", ""}},
      {"effect file", {"effect", "", ""}},
      {"effect key", {"effect", "", ""}},
      {"effect name", {"effect", "", ""}},
      {"enemy", {"enemy", "enemies", ""}},
      {"event", {"event", "events", "script"}},
      {"frame", {"frame", "frames", "figure"}},
      {"module", {"module", "modules", "figure"}},
      {"part", {"part", "parts", "effect"}},
      {"figure file", {"figure", "", ""}},
      {"formation", {"formation", "formations", "group"}},
      {"location", {"location", "locations", "map"}},
      {"map file", {"map", "", ""}},
      {"minimap icon", {"icon for the minimap", "the icons", ""}},
      {"music", {"music", "pieces of music", ""}}};
  const auto found = kNouns.find(set);
  // A set that isn't in the table is called by its own name: "item" becomes "items".
  return found == kNouns.end() ? Noun{set, set + "s", ""} : found->second;
}

// How many letters it takes to get from one word to the other.
size_t distance(const std::string& a, const std::string& b) {
  // Only one row of the usual table of edit distances is kept. Before word a is read, getting to
  // the first j letters of b takes j insertions. From "ab" to "b" the last cell goes 1, 1, 1, so
  // the answer is 1.
  std::vector<size_t> row(b.size() + 1);
  for (size_t j = 0; j <= b.size(); ++j) row[j] = j;
  for (size_t i = 1; i <= a.size(); ++i) {
    // `corner` keeps the cell up and to the left, which the row has already overwritten by the
    // time it is needed.
    size_t corner = std::exchange(row[0], i);
    for (size_t j = 1; j <= b.size(); ++j) {
      const size_t change = corner + (a[i - 1] != b[j - 1]);
      corner = row[j];
      // The three ways are to change or keep a letter, to drop one of a, or to add one of b.
      row[j] = std::min({change, row[j] + 1, row[j - 1] + 1});
    }
  }
  return row.back();
}

// Looks only at which characters occur, so an empty text passes too. It decides how a hint is
// worded, not whether a value is right.
bool isNumber(const std::string& text) {
  return text.find_first_not_of("-0123456789") == text.npos;
}

// What one list has.
struct List {
  std::set<std::string> values;
  bool hasAll = false;  // nobody can tell what is in it

  bool has(const std::string& value) const { return hasAll || values.contains(value); }

  std::string numbers() const {
    // The values are sorted as text, with "10" before "9". ranges() needs them in the order of
    // numbers.
    std::set<int> all;
    for (const std::string& value : values) all.insert(std::atoi(value.c_str()));
    return ranges(all);
  }

  std::string nearest(const std::string& value) const {
    const auto near = std::ranges::min_element(
        values, {}, [&](const std::string& other) { return distance(value, other); });
    // A longer word may differ by more letters: up to 2 for one of five letters, 3 for one of six.
    // An empty list has no nearest word.
    const bool close = near != values.end() && distance(value, *near) <= 1 + value.size() / 3;
    return close ? *near : "";
  }
};

// Gathers lists of what exists, each under its set and owner, and then looks up each use in them.
// Lists come from code, from the products and from the offers in the notes.
class Links {
 public:
  // The names of owners are read from the notes here already, so the files must have been read
  // before this is built.
  explicit Links(Build& build) : build_(build), owners_(build) {}

  void run() {
    listCode();
    listFiles();
    // All offers are taken before the first use is checked, since a file may use what a later one
    // offers.
    build_.forNotes(&Notes::offers, [this](const Notes::Offer& offer) { take(offer); });
    build_.forNotes(&Notes::uses, [this](const Notes::Use& use) { check(use); });
    takeLacks();
    checkPeople(build_, complaints_);
    // Complaints are only collected up to here, so that the same reason from several files becomes
    // one fault.
    complaints_.tell(build_);
    checkPlaces(build_, owners_);
    // whole_ is known only after listFiles().
    if (whole_) checkCode();
  }

 private:
  void add(const std::string& set, const std::string& value, const std::string& owner = "") {
    lists_[{set, owner}].values.insert(value);
  }
  void add(const std::string& set, int number) { add(set, std::to_string(number)); }
  void addActing(int number, const std::string& figure) {
    // Gestures are used by number, but their lists belong to the figure. For 12 the owner becomes
    // "XmlAnim_Other_other_chara_12", and wrongWith() finds that figure's lists through it.
    add("acting", number);
    owners_.add("acting", std::to_string(number), figure);
  }

  void take(const Notes::Offer& offer) {
    // The access creates the list even if no value follows. That makes a difference: an empty list
    // refuses each value, while an unknown one may let it pass.
    List& list = lists_[{offer.set, offer.owner}];
    // Once one offer says that anything goes, later offers can't narrow the list again.
    list.hasAll |= offer.extent == Notes::Offer::Anything;
    if (offer.extent == Notes::Offer::One) list.values.insert(offer.value);
  }

  // --- the lists that no file holds

  void listCode() {
    // Flag 0 is left out; check() lets it pass as no flag.
    for (int flag = 1; flag < StoryFlags::FLAG_COUNT; ++flag) add("flag", flag);
    for (int text = 0; text < LocaleTextNames::CountLocaleTexts(); ++text) add("text", text);
    for (const auto& [name, code] : EnumNames().at("eButtonUniqueType")) add("button", code);
    for (const MenuScene::sScreen& screen : MenuScene::SCREENS) add("menu screen", screen.state);
    // No file stands for this map, so its name and its locations have to be offered here.
    add("map file", UserCacheManager::MAP_ROGUE_NAME);
    take(Notes::anything("location", UserCacheManager::MAP_ROGUE_NAME));
  }

  // What files are there for numbers and names; lists without any folder stay unknown.
  void listFiles() {
    build_.forProducts([this](const std::string& product) {
      // For "resources/icons/icons_2.png" the key is "icons_2" and the resource "icons/icons_2".
      const std::string key = Build::Path(product).stem();
      auto below = [&](const std::string& folder) { return product.starts_with(folder); };
      // Cuts by length and doesn't compare, so the folder asked for beside it must hold only names
      // with that start.
      auto rest = [&](const std::string& start) { return key.substr(start.size()); };
      const std::string resource =
          below("resources/") ? Build::Path(product.substr(10)).replace_extension() : "";
      if (!resource.empty()) add("resource", resource);
      if (below("resources/Prefabs/") || below("resources/unique/")) add("layout", resource);
      if (below("resources/unique/")) whole_ = true;
      if (product.ends_with(".tsx")) add("tile set", resource);
      if (below("resources/MapDataTemplate/")) add("person templates", resource);
      // Each picture holds 64 icons, numbered on from picture to picture: icons_2 has 128 to 191.
      if (below("resources/icons/icons_") && product.ends_with(".png"))
        for (int cell = 0; cell < 64; ++cell)
          add("icon", std::atoi(rest("icons_").c_str()) * 64 + cell);
      if (below("groups/XmlAnim_") && product.ends_with(".sheet")) add("figure file", key);
      // Without a slash at the end this takes in each folder whose name starts with Effects, such
      // as Effects_Enemy. The lines with a slash mean the one folder.
      if (below("groups/Effects")) add("effect key", key);
      if (below("groups/Effects")) add("figure file", key);  // people may look like an effect
      if (below("groups/Effects/")) add("effect file", "Effects/" + rest("Effects_"));
      if (below("groups/Effects/")) add("effect name", rest("Effects_"));
      if (below("groups/Effects_Enemy/")) add("battle figure", rest("Effects_Enemy_"));
      if (below("groups/Texture/Texture_btl_bg_e_"))
        add("battle picture", std::atoi(rest("Texture_btl_bg_e_").c_str()));
      static const std::string kActing = "XmlAnim_Other_other_chara_";
      if (below("groups/XmlAnim_Other/" + kActing) && product.ends_with(".sheet"))
        addActing(std::atoi(rest(kActing).c_str()), key);
      if (below("groups/Audio_BGM/")) sounds_.insert(key);
      if (below("groups/Audio_SE/")) sounds_.insert(key);
    });
    // The names end at the first empty one, so the number of overlays isn't needed.
    for (int overlay = 0; !ImgEff_ImgID::GetResourcesName(overlay).empty(); ++overlay)
      add("overlay", overlay);
    // Needs sounds_, which the walk over the products has just filled.
    listSounds<BgmNames>("music", "groups/Audio_BGM/");
    listSounds<SeNames>("sound", "groups/Audio_SE/");
  }

  template <class Names>
  void listSounds(const char* set, const std::string& folder) {
    // Sources without any sound get no list at all, rather than a fault for each name.
    if (sounds_.empty()) return;
    for (int number = 0; number < Names::GetLength(); ++number) {
      const std::string file = folder + Names::GetFileName(number) + ".ogg";
      // A number counts only if its file was made. Where the sources aren't a whole game, a
      // missing file is just left out of the list.
      if (build_.has(file))
        add(set, number);
      else if (whole_)
        build_.fault(build_.source() / file, 0,
                     fmt::format("the file is missing; it is {} {}", set, number));
    }
  }

  // --- what is used

  void check(Notes::Use use) {
    // These values mean "none" and refer to nothing.
    if (use.value == "-1" || (use.value == "0" && (use.set == "flag" || use.set == "effect")))
      return;
    // A flag may be written with a minus, and -12 is looked up as 12. For flag 1 this can't be
    // reached, since -1 has passed as "none" above.
    if (use.set == "flag" && use.value.starts_with('-')) use.value.erase(0, 1);
    if (use.set == "battle script") {
      const std::string script = ConstantName::BTL_EV_NAME;
      // Two things must exist: the script itself, which is checked here, and the event in it, with
      // which the rest of this method goes on.
      check({use.file, use.line, "script", {}, script});
      use = {use.file, use.line, "event", {script}, use.value};
    }
    if (use.set == "reward") {
      // The owner's name tells the kind of reward here: 1 is an item, 2 a passive, and other kinds
      // aren't looked up. It is cleared afterwards because neither list has an owner.
      const bool item = use.owner.name == "1";
      if (!item && use.owner.name != "2") return;
      use.set = item ? "item" : "passive";
      use.owner = {};
    }
    if (use.set == "minimap icon") use.set = "eMinimapIcon";
    if (use.set == "choice") {  // a button's; elsewhere its screen numbers them
      const bool leadsOn = use.file.stem() == "canvas_menu" &&
                           use.owner.name == std::to_string(MenuTopCtrl::BTN_GP_SCREEN);
      if (!leadsOn) return;
      use = {use.file, use.line, "menu screen", {}, use.value};
    }
    if (use.set == "person" && use.owner.name.empty()) return;  // whoever is on the map by then
    const std::string wrong = wrongWith(use);
    if (!wrong.empty()) complaints_.add(use.file, use.line, wrong);
  }

  void takeLacks() {
    bool causes = false;
    // Goes through the lacks twice, because a cause may come after what follows from it. If there
    // is any cause, only causes are told; otherwise all lacks are.
    build_.forNotes(&Notes::lacks,
                    [&](const Notes::Lack& lack) { causes |= !lack.perhapsFollows; });
    build_.forNotes(&Notes::lacks, [&](const Notes::Lack& lack) {
      if (!causes || !lack.perhapsFollows) complaints_.add(lack.file, lack.line, lack.reason);
    });
  }

  std::string wrongWith(const Notes::Use& use) const {
    // A use may name its owner by a row, while the list stands under the name that the row gives.
    const std::string owner = owners_.of(use.owner);
    const auto list = lists_.find({use.set, owner});
    // A missing list is a fault only in a whole game and only if the use names no owner.
    if (list == lists_.end())
      return whole_ && owner.empty() ? "nobody knows a list of " + use.set : "";
    if (list->second.has(use.value)) return "";
    if (use.set == "map row")
      return "no line of tables/map_data.tsv has the res " + use.value +
             "; games there can't be saved";
    const Noun noun = nounOf(use.set);
    std::string text = noun.owner.empty() ? fmt::format("there is no {} {}", noun.one, use.value)
                                          : fmt::format("the {} {} has no {} {}", noun.owner, owner,
                                                        noun.one, use.value);
    const List& known = list->second;
    if (known.values.empty()) return text;
    // Numbers get the ranges that exist, as in "there is no item 7; items are 1 to 5, 8". For
    // words the most similar one is suggested, if it is close enough.
    if (isNumber(use.value) && isNumber(*known.values.begin()))
      return text + fmt::format("; {} are {}", noun.many, known.numbers());
    const std::string near = known.nearest(use.value);
    return near.empty() ? text : text + "; is it " + near + "?";
  }

  void checkCode() {
    for (const AskedByCode::Entry& asked : AskedByCode::entries()) {
      // An empty value asks for nothing.
      if (asked.value.empty()) continue;
      const auto list = lists_.find({asked.set, asked.owner});
      if (list != lists_.end() && list->second.has(asked.value)) continue;
      if (asked.set == "layout") {
        // A layout has a file of its own, so the fault can name the path where it belongs. For the
        // other sets only the source folder can be named.
        build_.fault(build_.source() / "resources" / (asked.value + ".xml"), 0,
                     "the file is missing; the game shows this layout");
        continue;
      }
      const Noun noun = nounOf(asked.set);
      build_.fault(
          build_.source(), 0,
          fmt::format(
              "the game needs the {} {}{}", noun.one, asked.value,
              asked.owner.empty() ? "" : fmt::format(" of the {} {}", noun.owner, asked.owner)));
    }
  }

  Build& build_;
  std::map<std::pair<std::string, std::string>, List> lists_;  // by what they hold and whose it is
  OwnerNames owners_;
  Complaints complaints_;
  std::set<std::string> sounds_;
  bool whole_ = false;  // a whole game: what code asks for must be there
};

// A table without a sheet would be empty, and nobody would be told.
void requireSheets(Build& build) {
  // Sources without tables are allowed, but a folder of tables must be complete.
  if (!exists(build.source() / "tables")) return;
  const MasterTables tables;
  for (const TableBase* table : tables.all)
    if (const Build::Path file = build.source() / "tables" / (sheetName(*table) + ".tsv");
        !exists(file))
      build.fault(file, 0, "the sheet is missing");
}
}  // namespace

void Complaints::add(const Build::Path& file, int line, const std::string& reason) {
  // Complaints are grouped by their exact wording and stay in the order in which each was first
  // made.
  auto known = std::ranges::find(complaints_, reason, &Complaint::reason);
  if (known == complaints_.end()) known = complaints_.insert(known, {reason, {}});
  known->places.emplace_back(file, line);
}

void Complaints::tell(Build& build) const {
  for (const auto& [reason, places] : complaints_) {
    std::string others;
    // The fault stands at the first place and names up to three more. With six places it ends in
    // "and 2 more".
    for (size_t i = 1; i < places.size() && i < 4; ++i)
      others += fmt::format("{}{}:{}", i > 1 ? ", " : "", places[i].first.filename().string(),
                            places[i].second);
    if (places.size() > 4) others += fmt::format(" and {} more", places.size() - 4);
    build.fault(places[0].first, places[0].second,
                others.empty() ? reason : fmt::format("{} (also {})", reason, others));
  }
}

std::string ranges(const std::set<int>& numbers) {
  std::vector<std::pair<int, int>> found;
  // The set is in ascending order, so a number either extends the last range or begins a new one:
  // 1, 2, 3, 7 gives "1 to 3, 7".
  for (const int number : numbers)
    if (!found.empty() && found.back().second == number - 1)
      found.back().second = number;
    else
      found.emplace_back(number, number);
  std::string text;
  for (size_t i = 0; i < found.size(); ++i) {
    // Six ranges are enough for a message; the dots stand for the rest.
    if (i == 6) return text + " ...";
    const auto [first, last] = found[i];
    text += (i > 0 ? ", " : "") +
            (first == last ? std::to_string(first) : fmt::format("{} to {}", first, last));
  }
  return text;
}

OwnerNames::OwnerNames(const Build& build) {
  build.forNotes(&Notes::offers, [this](const Notes::Offer& offer) {
    // Offers without a name are left out, and of() then returns what the use itself calls its
    // owner.
    if (!offer.name.empty()) add(offer.set, offer.value, offer.name);
  });
}

std::string OwnerNames::of(const Notes::Owner& owner) const {
  const auto named = names_.find({owner.rowOf, owner.name});
  return named == names_.end() ? owner.name : named->second;
}

void checkLinks(Build& build) {
  // Comes first, so missing sheets are reported ahead of the faults in links.
  requireSheets(build);
  Links(build).run();
}
