#pragma once

// Which vehicles the party has, and which it can call where it stands. Each is an eRider.
namespace RiderUIController {
bool IsReleaseRiku();
bool IsReleaseUmi();
bool IsReleaseSora();
constexpr bool IsReleaseDungeon() {
  return false;
}
bool IsRelease(int rider);  // the sea vehicle has to be fetched
bool IsReleaseAll();        // any of them

bool IsCanUseRiku();
bool IsCanUseUmi();
bool IsCanUseSora();
constexpr bool IsCanUseDungeon() {
  return false;
}
bool IsCanUse(int rider);
bool IsCanUseAll();
}  // namespace RiderUIController
