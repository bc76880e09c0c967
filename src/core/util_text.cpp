/*
 * Formats numbers and colours for display and replaces parts of texts in place.
 */
#include "core/util_text.h"

#include <fmt/format.h>

#include <algorithm>

namespace Util {

std::string ConvSeparator_1000(int val) {
  std::string text = std::to_string(val);
  if (val < 1000) return text;
  // Going from the right keeps the remaining positions valid: 1234567 gets its commas at 4, then
  // at 1.
  for (int at = static_cast<int>(text.size()) - 3; at > 0; at -= 3) text.insert(at, ",");
  return text;
}

std::string ConvColorText(const std::string& text, Color color) {
  // The clamp keeps each channel at two hex digits; 0.5 becomes 127, written 7F.
  auto channel = [](float value) { return std::clamp(TruncToInt(value * 255), 0, 255); };
  return fmt::format("<color=#{:02X}{:02X}{:02X}{:02X}>{}</color>", channel(color.r),
                     channel(color.g), channel(color.b), channel(color.a), text);
}

void ReplaceAll(std::string& text, std::string_view from, std::string_view to) {
  // An empty text is found everywhere, so the loop would never end.
  if (from.empty()) return;
  // The search goes on behind the inserted text, so a `to` that contains `from` is not replaced
  // again.
  for (size_t at = 0; (at = text.find(from, at)) != std::string::npos; at += to.size())
    text.replace(at, from.size(), to);
}

}  // namespace Util
