#pragma once
#include <cstdint>
#include <span>

#include "engine/base/data_folder.h"

// A picture that the game's thread asks for is there at once, with its size. Its pixels are read in
// the background; whoever needs them sooner waits for them.
namespace PictureReading {
// Takes over what has been read, and reports what was damaged. On a stepped clock it waits for all,
// so that every run says the same in the same frame.
void update();

// How many pictures have been asked for, and whether the first `count` of them have been read.
uint64_t asked();
bool isRead(uint64_t count);

// Whether what is being decoded is for the store. Whoever decodes a file without it wants to know
// at once whether it is sound.
bool mayReadLater();
// The bytes that a decode was given, to read later: without a copy when they are a whole file.
Bytes keep(std::span<const uint8_t> file);

// For what nobody sees. While one is alive, drawing doesn't wait for pictures: it leaves out those
// that aren't there yet, and sends only a few to the device. On a stepped clock it does wait.
class Glance {
 public:
  explicit Glance(bool hidden);
  ~Glance();
  static bool complete();  // whether the last one left nothing out
};
}  // namespace PictureReading
