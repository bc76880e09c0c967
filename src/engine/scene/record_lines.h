#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <vector>

// The lines on which the records of that name begin in a file's root element, in their order: for
// messages about them.
std::vector<int> recordLines(std::span<const uint8_t> xml, const std::string& name);
