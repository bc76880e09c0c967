#pragma once
#include <optional>

#include "engine/base/math.h"

class BaseCharacterController;

// Finds room for a leader who is stuck, say in a machine too large for the place where he climbed
// in.
namespace RoomSearch {
// The nearest place where he can stand and walk on, by the way that he could go on foot. It leads
// past no wall, cliff, person or chest, and never onto a way out or into an event.
std::optional<Vec2> Nearest(const BaseCharacterController& leader);
// Whether he gets anywhere who leaves boat or balloon there, on foot or in his machine.
bool LeadsOn(const BaseCharacterController& leader, Vec2 place);
}  // namespace RoomSearch
