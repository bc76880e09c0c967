/*
 * Builds event scripts and their texts byte by byte and runs them in an EventManager. ScriptBytes
 * appends to itself and returns itself, so a script can be written as one chain. EventTest turns
 * eventers and texts into two resources under Bin/, starts them with run() and moves them on with
 * pass(). The resources have to exist before SetEventer names them.
 */
#pragma once
#include <initializer_list>
#include <string>
#include <vector>

#include "script/event_manager.h"
#include "support/game_test.h"

// Compiled scripts written out by hand.
struct ScriptBytes {
  std::vector<uint8_t> bytes;

  ScriptBytes& u8(std::initializer_list<int> values) { return put(values, 1); }
  ScriptBytes& s16(std::initializer_list<int> values) { return put(values, 2); }
  ScriptBytes& s32(std::initializer_list<int> values) { return put(values, 4); }
  ScriptBytes& text(const std::string& text) {
    bytes.insert(bytes.end(), text.begin(), text.end());
    return *this;
  }
  ScriptBytes& then(const ScriptBytes& other) {
    bytes.insert(bytes.end(), other.bytes.begin(), other.bytes.end());
    return *this;
  }

 private:
  ScriptBytes& put(std::initializer_list<int> values, int size) {
    // The highest byte goes first: 300 in two bytes becomes 1, 44. Negative numbers keep their
    // two's complement, so -4 becomes 255, 252. Bits beyond the size are cut off silently.
    for (int value : values)
      for (int i = size - 1; i >= 0; --i) bytes.push_back(static_cast<uint8_t>(value >> 8 * i));
    return *this;
  }
};

class EventTest : public GameTest {
 protected:
  struct Eventer {
    std::string name;
    std::vector<int> blocks;
    ScriptBytes code;
  };

  EventTest() : events(Object::create("managers").add<EventManager>()) {}

  void file(const std::string& name, const ScriptBytes& content) {
    auto asset = std::make_unique<BytesAsset>();
    asset->bytes = content.bytes;
    resource("Bin/" + name, std::move(asset));
  }
  void strings(const std::string& script, const std::vector<std::string>& texts,
               const std::string& language = "jp") {
    ScriptBytes content;
    // Eleven bytes stand before the number of texts. The length of a text counts bytes and
    // includes the closing zero.
    content.text("ignored....").s32({static_cast<int>(texts.size())});
    for (const std::string& text : texts)
      content.s16({static_cast<int>(text.size()) + 1}).text(text).u8({0});
    file("ev_str_" + script + "_" + language, content);
  }
  void script(const std::string& name, const std::vector<Eventer>& eventers,
              const std::vector<std::string>& texts = {}) {
    ScriptBytes names, table, body;
    names.u8({static_cast<int>(eventers.size())});
    // The count byte and six bytes for each eventer's offset and length come first; the names are
    // not counted. A single eventer starts at 7, the first of two at 13.
    int offset = 6 * static_cast<int>(eventers.size()) + 1;
    for (const Eventer& eventer : eventers) {
      names.text(eventer.name + "\n");
      ScriptBytes whole;
      whole.s16({static_cast<int>(eventer.blocks.size())});
      for (int block : eventer.blocks) whole.s16({block});
      whole.then(eventer.code);
      // The length covers the list of blocks as well as the commands, so the next eventer starts
      // right behind.
      int length = static_cast<int>(whole.bytes.size());
      table.s32({offset}).s16({length});
      offset += length;
      body.then(whole);
    }
    file(name, names.then(table).then(body));
    strings(name, texts);
  }
  // Starts the only eventer of a new script.
  int run(const ScriptBytes& code, std::vector<int> blocks = {},
          const std::vector<std::string>& texts = {}) {
    // A new name for each run keeps a second script in one test from taking the first one's place.
    std::string name = "test" + std::to_string(++scripts_);
    script(name, {{"main", std::move(blocks), code}}, texts);
    return events.SetEventer(name, "main");
  }
  void pass(int times = 1) {
    for (int i = 0; i < times; ++i) events.PlayEventAll();
  }

  EventManager& events;

 private:
  int scripts_ = 0;
};
