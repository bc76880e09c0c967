#pragma once
#include <map>
#include <string>

// The names of coded values by their enumeration, as its header has them: those that sheets and
// layouts write in place of numbers.
const std::map<std::string, std::map<std::string, int>>& EnumNames();
