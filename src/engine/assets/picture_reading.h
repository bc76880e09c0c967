#pragma once
#include <cstdint>
#include <span>

class Texture;

// A picture that the game's thread asks for is there at once, with its size. Its pixels are read in
// the background; whoever needs them sooner waits for them.
namespace PictureReading {
// While one is alive, pictures that the game's thread decodes may come later. Whoever decodes a
// file without it wants to know at once whether it is sound.
class MayBeLater {
 public:
  MayBeLater();
  ~MayBeLater();
  MayBeLater(const MayBeLater&) = delete;
  static bool holds();

 private:
  const bool outer_;
};

void begin(Texture& texture, std::span<const uint8_t> file);
void finish(const Texture& texture);  // waits, if it is still to come
void forget(const Texture& texture);

// Takes over what has been read. On a stepped clock it waits for all, so that every run says the
// same in the same frame.
void update();

// How many pictures have been asked for, and whether the first `count` of them have been read.
uint64_t asked();
bool isRead(uint64_t count);

// For what nobody sees. While one is alive, drawing doesn't wait for pictures: it leaves out those
// that aren't there yet, and sends only a few to the device. On a stepped clock it does wait.
class Glance {
 public:
  explicit Glance(bool hidden);
  ~Glance();
  Glance(const Glance&) = delete;
  bool complete() const { return complete_; }  // whether it has left nothing out so far
  static bool leavesOut(const Texture& texture);

 private:
  const bool hidden_;
  bool complete_ = true;
  int sent_ = 0;  // pixels
};
}  // namespace PictureReading
