#pragma once
#include <string>

#include "engine/base/math.h"

// Numbers and colours in texts.
namespace Util {
std::string ConvSeparator_1000(int val);  // 1234567 as "1,234,567"; negative ones stay plain
std::string ConvColorText(const std::string& text, Color color);
// Every `from` in the text becomes `to`, from left to right.
void ReplaceAll(std::string& text, std::string_view from, std::string_view to);
}  // namespace Util
