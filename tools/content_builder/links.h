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

// What is missing is one mistake, however many lines ask for it.
class Complaints {
 public:
  void add(const Build::Path& file, int line, const std::string& reason);
  void tell(Build& build) const;

 private:
  struct Complaint {
    std::string reason;
    std::vector<std::pair<Build::Path, int>> places;
  };
  std::vector<Complaint> complaints_;
};

// "0 to 4, 7", with the rest left out of a long list.
std::string ranges(const std::set<int>& numbers);

// --- parts of checkLinks
void checkPlaces(Build& build, const OwnerNames& owners);  // who stands in a wall; where ways end
void checkPeople(Build& build, Complaints& complaints);    // of whom scripts speak
