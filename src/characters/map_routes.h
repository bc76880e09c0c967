#pragma once
#include "engine/base/math.h"

// Ways of the leader over the map that is shown.
namespace MapRoutes {
void Root_CahceCreate();  // whenever what can be walked on has changed
void Root_Search(Vec2 world, bool coll_skip, bool step_skip);
bool Root_IsSuccess();
void Root_PosListCreate(Vec2 goal);  // the points that the leader is to walk
// A way to whichever side of a thing is reached first; false when there is none.
bool Root_SearchBeside(Rect thing);
bool Root_GoAround();  // another way to the same end, past whoever has come into this one
void Root_StopAnalyzing();
}  // namespace MapRoutes
