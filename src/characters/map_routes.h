#pragma once
#include "engine/base/math.h"

// Ways of the leader over the map that is shown.
namespace MapRoutes {
void Root_CahceCreate();  // whenever what can be walked on has changed
void Root_Search(Vec2 world, bool coll_skip, bool step_skip);
bool Root_IsSuccess();
void Root_PosListCreate(Vec2 goal);  // the points that the leader is to walk
// One frame of walking there. Who is stopped gets a way around, and has none after a while.
enum class eWay { Same, New, None };
eWay Root_Watch(Vec2 leader);
void Root_StopAnalyzing();
}  // namespace MapRoutes
