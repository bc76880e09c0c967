#pragma once
#include <string>
#include <string_view>
#include <vector>

// The named layers of the drawing order, from back to front. The game names them once at start-up;
// unknown names count as "Default", which lies at the back when it isn't listed.
namespace SortingLayers {
inline constexpr int kFront = -1;  // before all named ones
void define(std::vector<std::string> names);
int number(std::string_view name);  // 0 is "Default"; others are positions in the list plus 1
const std::string& name(int number);
int rank(int number);  // place in the drawing order

// A layer and an order that layouts ask for by one name: <Canvas rank="window"/>.
struct Rank {
  std::string_view name;
  int layer, order;
};
void defineRanks(std::vector<Rank> ranks);
const Rank* findRank(std::string_view name);
}  // namespace SortingLayers
