#pragma once

class Camera;
class Layered;

// Sorts, batches and draws what the cameras see, and over that what lies on the window itself.
namespace Painter {
void open();  // needs the window's graphics context
void close();
void drawFrame();
// For frames that nobody looks at. The first lays out and sorts, which is all that the game can
// notice of a frame; the second also builds the triangles, but sends nothing to the device, and
// neither does a call of `draw` after it.
void arrangeFrame();
void rehearseFrame();
void draw(Camera& camera);  // now, into its target

// What lies behind a cover can't be seen: frames don't wait for its pictures. None uncovers it.
void setCover(Layered* cover);
bool isReadyToUncover();  // whether the last frame had all pictures

// Of the last frame that was drawn or rehearsed: calls to the device, and triangles.
struct Counts {
  int calls = 0, triangles = 0;
};
Counts counts();
}  // namespace Painter
