#pragma once

class Object;

// An element that can swing in step with others, as the arrows of a screen do.
struct ILinkChildAnim {
  virtual ~ILinkChildAnim() = default;
  virtual bool NowAnimProc() const = 0;  // it is busy with an animation of its own
  virtual Object& GetRectTransform() const = 0;
};
