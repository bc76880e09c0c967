#pragma once

class Camera;

// Sorts, batches and draws what the cameras see, and over that what lies on the window itself.
namespace Painter {
void open();  // needs the window's graphics context
void close();
void drawFrame();
void draw(Camera& camera);  // now, into its target

// Of the last frame: calls to the device, and triangles.
struct Counts {
  int calls = 0, triangles = 0;
};
Counts counts();
}  // namespace Painter
