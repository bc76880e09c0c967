#pragma once
#include <string>

// Interface texts with their placeholders filled, as the menu and the shops show them.
namespace MenuText {
std::string Empty();                     // "N/A"
std::string Gold(int gold);              // "1,200 G"
std::string Count(int count);            // "×3"
std::string LeftMax(int left, int max);  // "80/120"
}  // namespace MenuText
