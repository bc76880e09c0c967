#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/graphic.h"

// Prints a text letter by letter. Codes in it, each a "%" and a letter, are never seen:
//   %r  breaks the line; when the lines are full, the oldest one makes way
//   %c  goes on with an empty page
//   %w  waits for the player
//   %S  prints all up to the next wait at once
//   %F  asks for the balloons to go when the text ends, %k for them to stay
class TextTyper final : public Component {
 public:
  static constexpr std::u32string_view CODES = U"rcwSFk";  // scripts with others are refused
  static constexpr float LETTER_TIME = 0.02f;

  struct Output {
    Ref<Text> text;
    int lines = 3;
    std::function<void(bool clear)> end;
    std::function<void(bool waits)> wait;
  };
  void Play(const std::string& text, Output output);
  void Stop() { m_playing = m_waiting = false; }
  bool IsPlaying() const { return m_playing; }
  bool IsWaiting() const { return m_waiting; }
  void Next();  // ends a wait, or prints up to the next one
  void SetFast(bool fast);

  void onFrame() override;

 private:
  void ReadCodes();
  void ReadCode(char32_t code);
  void Release();
  void Show();
  float GetDelay(char32_t letter) const;

  Output m_out;
  std::u32string m_text;
  size_t m_at = 0;
  std::vector<std::u32string> m_lines;
  bool m_scrolled = false;
  bool m_playing = false, m_waiting = false, m_rush = false, m_fast = false, m_clear = false;
  float m_rest = 0;  // seconds until the next letter
};
