#pragma once
#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>

// Interface texts with their placeholders filled, as the menu and the shops show them.
namespace MenuText {
// Fill(RIDE_STORE_ID, {{"【ヴァルネク】", name}})
std::string Fill(int id,
                 std::initializer_list<std::pair<std::string_view, std::string>> words = {});
std::string Empty();                     // "N/A"
std::string Gold(int gold);              // "1,200 G"
std::string Count(int count);            // "×3"
std::string LeftMax(int left, int max);  // "80/120"
}  // namespace MenuText
