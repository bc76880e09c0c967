#pragma once

class Camera;

// Sorts, batches and draws what the cameras see, and over that what lies on the window itself.
namespace Painter {
void open();  // needs the window's graphics context
void close();
void drawFrame();
// For frames that nobody looks at. The first lays out and sorts, which is all that the game can
// notice of a frame; the second also builds the triangles, but sends nothing to the device.
void arrangeFrame();
void rehearseFrame();
void draw(Camera& camera);  // now, into its target

// Of the last frame that was drawn or rehearsed: calls to the device, and triangles.
struct Counts {
  int calls = 0, triangles = 0;
};
Counts counts();
}  // namespace Painter
