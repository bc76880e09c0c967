#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/assets/font.h"

// A text cut into lines, with a place for every character. All measures are units of its canvas.
struct TextLayout {
  struct Style {
    float size = 32;
    std::optional<Color> color;  // the text's own when none
    bool bold = false, italic = false;
  };
  struct Character {
    char32_t code;
    float x, advance;  // from the line's beginning
    Style style;
  };
  struct Line {
    std::vector<Character> characters;
    float width = 0;  // without blanks at the end
    float ascent = 0, height = 0;
    float baseline = 0;  // below the text's upper edge
  };
  struct Options {
    float size = 32, lineSpacing = 1;
    bool tags = true;
  };

  // Lines are wrapped at `wrapWidth` unless that is negative.
  TextLayout(const std::string& text, Font& font, const Options& options, float wrapWidth);

  std::vector<Line> lines;
  float wrapWidth, width = 0, height = 0;
};
