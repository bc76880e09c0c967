#pragma once
#include <map>
#include <string>

#include "content_builder/build.h"

// Tells whose list a value comes from, also where only a number was written.
class OwnerNames {
 public:
  explicit OwnerNames(const Build& build);
  void add(const std::string& list, const std::string& number, const std::string& name) {
    names_[{list, number}] = name;
  }
  std::string of(const Notes::Owner& owner) const;

 private:
  std::map<std::pair<std::string, std::string>, std::string> names_;  // by list and number
};

// "0 to 4, 7", with the rest left out of a long list.
std::string ranges(const std::set<int>& numbers);

// --- parts of checkLinks
void checkPlaces(Build& build, const OwnerNames& owners);  // who stands in a wall; where ways end
void checkPeople(Build& build);                            // of whom scripts speak
