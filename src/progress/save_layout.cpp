// Where a value lies in a save: the version, the table of sizes and the sections follow each other
// without gaps, all numbers big-endian, in the order of Priv_Layout and Share_Layout
// (save_data_files.cpp). The gold of a game is at byte 4 + 4 * 70 + 4 * USER_GOLD = 304.
//
// SD_PRIVATE_1 is the autosave, 2 to 4 are the player's. What the list of saves tells of them is a
// copy in SD_SHARE, from byte 284. While a save is inside the generated dungeon, its normal game
// lies parked beside it in SD_PRIVATE_101 to 104; that of the run being played is SD_PRIVATE_100.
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
