/*
 * Lets a test write a table by hand and then serves the same bytes as a TableSource. The writers
 * append the high byte first and return the object for chaining; reading moves position_ forward
 * and removes nothing, so several tables can follow one another in one buffer.
 */
#pragma once
#include <stdexcept>

#include "data/tables/table.h"

// A table's bytes written out by hand, with the texts that its numbers stand for.
class TableBytes : public TableSource {
 public:
  TableBytes& h(std::initializer_list<int> words) {
    for (int word : words) put(word, 2);
    return *this;
  }
  TableBytes& w(std::initializer_list<int64_t> words) {
    for (int64_t word : words) put(word, 4);
    return *this;
  }
  TableBytes& b(std::initializer_list<int> bytes) {
    for (int byte : bytes) put(byte, 1);
    return *this;
  }
  TableBytes& t(std::initializer_list<const char*> texts) {
    for (const char* text : texts) {
      texts_.push_back(text);
      // Texts are numbered from 1, and ReadEvent_String takes the 1 off again.
      put(static_cast<int64_t>(texts_.size()), 2);
    }
    return *this;
  }
  template <class Row>
  TableBytes& into(Table<Row>& table) {
    table.Load(*this);
    return *this;
  }

  int ReadEvent(int count) override {
    // Two bytes come back without a sign: -2 is written as FF FE and read as 65534. Four bytes
    // keep their sign.
    uint32_t value = 0;
    for (int i = 0; i < count; ++i) value = value << 8 | bytes_.at(position_++);
    return static_cast<int>(value);
  }
  std::string ReadEvent_String() override { return texts_.at(ReadEvent(2) - 1); }
  bool atEnd() const { return position_ == bytes_.size(); }

 private:
  void put(int64_t value, int count) {
    while (count-- > 0) bytes_.push_back(static_cast<uint8_t>(value >> 8 * count));
  }

  std::vector<uint8_t> bytes_;
  std::vector<std::string> texts_;
  size_t position_ = 0;
};
