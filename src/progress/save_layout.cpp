// Where a value lies. All numbers are big-endian, the offsets are those of the files written today.
//
// SD_PRIVATE_n.sav holds a game (1: the autosave, 2 to 4: the slots), in the order of
// SaveDataManager::Priv_Layout: version 0, sizes 4, user 284 (gold at 304, map at 308), story flags
// 404, inventory 584, characters 3784 and 5064, party 5192, quests 5216, chests 5716, run 5796 and
// 5880, records 6600, monsters 7028, skills 7068, Varnek 7108 and 7908, prize box 8308 to 8387.
// SD_SHARE.sav: version 0, sizes 4, settings 84, then a copy of what the slot list shows (284 gold,
// time and map; 380 characters; 476 names). Each save of a game renews its copy; a load ignores it.
//
// During a run through the dungeon, SD_PRIVATE_n.sav holds the run. The normal game lies parked in
// SD_PRIVATE_100.sav, and for each saved run in SD_PRIVATE_(100 + n).sav.
#include "progress/save_layout.h"

#include <algorithm>
#include <stdexcept>

#include "core/util_bytes.h"

namespace {

struct Writer {
  std::span<uint8_t> buffer;
  int at = 0;

  template <class T>
  void operator()(const T& cell) {
    Util::ConnectWrite(cell, buffer, at, sizeof(T));
    at += sizeof(T);
  }
  void operator()(const std::string& text) { at += Util::ConnectWriteString(text, buffer, at); }
};

struct Reader {
  std::span<const uint8_t> file;
  int at = 0;

  template <class T>
  void operator()(T& cell) {
    cell = static_cast<T>(Util::ConnectRead(file, at, sizeof(T)));
    at += sizeof(T);
  }
  void operator()(std::string& text) {
    text = Util::RemoveUnusableByShiftjis(Util::ConnectReadString(file, at));
    at += Util::GetStoredStringLength(file, at);
  }
};

// Reads without keeping anything.
struct Checker : Reader {
  template <class T>
  void operator()(const T&) {
    T cell;
    Reader::operator()(cell);
  }
};

}  // namespace

void SaveLayout::add(Cells cells, std::initializer_list<Count> counts) {
  Section& section = sections_.emplace_back();
  section.cells = cells;
  std::copy(counts.begin(), counts.end(), section.counts.begin());
}

// Every field that lies outside the file or buffer throws.
template <class Codec>
void SaveLayout::walk(Codec& codec, std::span<const int32_t> sizes) const {
  for (const Section& section : sections_) {
    std::array<int, 3> n;
    for (int i = 0; i < 3; ++i) {
      const Count& count = section.counts[i];
      n[i] = count.entry == kFixed ? count.size : std::max(sizes[count.entry], 0);
      if (n[i] > count.size || n[i] < count.least) throw std::out_of_range("section size");
    }
    auto cells = [&](auto* first) {
      for (int a = 0; a < n[0]; ++a)
        for (int b = 0; b < n[1]; ++b)
          for (int c = 0; c < n[2]; ++c)
            codec(first[(a * section.counts[1].size + b) * section.counts[2].size + c]);
    };
    std::visit(cells, section.cells);
  }
}

bool SaveLayout::write(std::span<uint8_t> buffer) {
  for (const Section& section : sections_)
    for (const Count& count : section.counts)
      if (count.entry != kFixed) sizes_[count.entry] = count.size;
  try {
    Writer writer{buffer};
    writer(version_);
    for (int32_t size : sizes_) writer(size);
    walk(writer, sizes_);
    return true;
  } catch (const std::out_of_range&) {
    return false;
  }
}

bool SaveLayout::isWhole(std::span<const uint8_t> file) const {
  try {
    Reader header{file};
    int32_t version;
    header(version);
    std::vector<int32_t> sizes(sizes_.size());
    for (int32_t& size : sizes) header(size);
    Checker checker{header};
    walk(checker, sizes);
    return true;
  } catch (const std::out_of_range&) {
    return false;
  }
}

void SaveLayout::read(std::span<const uint8_t> file) {
  Reader reader{file};
  reader(version_);
  for (int32_t& size : sizes_) reader(size);
  walk(reader, sizes_);
}
