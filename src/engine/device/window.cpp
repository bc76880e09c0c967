#include "engine/device/window.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#include <SDL_image.h>

#include <cmath>
#include <cstdlib>
#include <stdexcept>
#include <vector>

#include "engine/base/log.h"
#include "engine/device/platform.h"
#include "engine/device/window_input.h"
#include "engine/draw/painter.h"
#include "engine/engine.h"

namespace {
SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;
bool headless = false, hidden = false;
int width = 0, height = 0;
int rate = 60;
double due = 0;  // when the next frame may be shown

void require(bool success, const char* what) {
  if (!success) throw std::runtime_error(std::string(what) + ": " + SDL_GetError());
}

void noteSize() {
  SDL_GL_GetDrawableSize(window, &width, &height);
}

double seconds() {
  return static_cast<double>(SDL_GetPerformanceCounter()) /
         static_cast<double>(SDL_GetPerformanceFrequency());
}

void waitUntil(double time) {
  for (double left = time - seconds(); left > 0; left = time - seconds())
    SDL_Delay(left > 0.002 ? static_cast<uint32_t>((left - 0.001) * 1000) : 0);
}

// A display whose refreshes fall together with the frames keeps the time more evenly than a timer.
bool displayKeepsPace() {
  SDL_DisplayMode mode;
  if (SDL_GL_GetSwapInterval() == 0 ||
      SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window), &mode) != 0)
    return false;
  double refreshes = static_cast<double>(mode.refresh_rate) / rate;
  return refreshes > 0.9 && std::abs(refreshes - std::round(refreshes)) < 0.02 * refreshes;
}

void noteWindowEvent(uint8_t event) {
  if (event == SDL_WINDOWEVENT_SIZE_CHANGED) noteSize();
  if (event == SDL_WINDOWEVENT_SHOWN || event == SDL_WINDOWEVENT_RESTORED) Window::setHidden(false);
  if (event == SDL_WINDOWEVENT_HIDDEN || event == SDL_WINDOWEVENT_MINIMIZED)
    Window::setHidden(true);
  // Whoever has the input now doesn't tell when a finger or button is lifted.
  if (event == SDL_WINDOWEVENT_FOCUS_LOST) WindowInput::cancelTouches();
}

void openWindow(const EngineOptions& options) {
  if (options.headless) {
    SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
    // The desktop's message bus is of no use without a window, and its library leaks.
    setenv("DBUS_SESSION_BUS_ADDRESS", "disabled:", 1);
  }
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  uint32_t parts = SDL_INIT_VIDEO | (options.headless ? 0 : SDL_INIT_GAMECONTROLLER);
  require(SDL_Init(parts) == 0, "No display");
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);

  uint32_t flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
  if (options.fullscreen) flags |= SDL_WINDOW_FULLSCREEN_DESKTOP;
  // An unseen surface can't grow later on: it begins with room for every size that tests ask for.
  window = SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                            options.headless ? 2560 : options.width,
                            options.headless ? 1600 : options.height, flags);
  require(window, "No window");
  context = SDL_GL_CreateContext(window);
  require(context, "No OpenGL ES 3 graphics");
  if (!options.headless) SDL_GL_SetSwapInterval(1);
  WindowInput::open();
}
}  // namespace

void Window::open(const EngineOptions& options) {
  headless = options.headless;
  if (!window) openWindow(options);
  if (headless) SDL_SetWindowSize(window, options.width, options.height);
  noteSize();
  hidden = false;
  rate = 60;
  due = 0;
}

void Window::close() {
  // Starting the graphics driver takes longer than most tests: an unseen surface stays for the next
  // engine.
  if (headless || !window) return;
  WindowInput::close();
  SDL_GL_DeleteContext(context);
  SDL_DestroyWindow(window);
  context = nullptr;
  window = nullptr;
  SDL_Quit();
}

void Window::pump() {
  SDL_Event event;
  while (SDL_PollEvent(&event)) {
    if (event.type == SDL_QUIT) {
      Engine::quit();
    } else if (event.type == SDL_WINDOWEVENT) {
      noteWindowEvent(event.window.event);
    } else {
      WindowInput::take(event);
    }
  }
  WindowInput::readPads();
}

void Window::present() {
  if (headless) return;
  const double length = 1.0 / rate;
  const bool inStep = displayKeepsPace();
  waitUntil(due - (inStep ? 0.15 * length : 0));
  SDL_GL_SwapWindow(window);
  const double now = seconds();
  if (inStep) {
    due =
        std::max(now + length, due + 0.995 * length);  // a display may claim to wait, and not do it
  } else {
    due = std::max(due + length, now);  // what a long frame lost isn't made up for in a rush
  }
}

void Window::setHidden(bool hide) {
  hidden = hide;
  if (hide) WindowInput::cancelTouches();
}

bool Window::paused() {
  return hidden;
}

void Window::setTextInput(bool on, Rect where) {
  if (!window) return;
  if (!on) return SDL_StopTextInput();
  int w, h;
  SDL_GetWindowSize(window, &w, &h);
  const float points = static_cast<float>(w) / static_cast<float>(::width);
  SDL_Rect area{TruncToInt(where.x * points), h - TruncToInt((where.y + where.h) * points),
                TruncToInt(where.w * points), TruncToInt(where.h * points)};
  SDL_SetTextInputRect(&area);
  SDL_StartTextInput();
}

int Screen::width() {
  return ::width;
}
int Screen::height() {
  return ::height;
}
Rect Screen::safeArea() {
  const Rect all{0, 0, static_cast<float>(::width), static_cast<float>(::height)};
  return Platform::instance().safeArea().value_or(all);
}

void Screen::resize(int newWidth, int newHeight) {
  int w, h;
  SDL_GetWindowSize(window, &w, &h);  // in points, of which a dense display has fewer than pixels
  SDL_SetWindowSize(window, newWidth * w / ::width, newHeight * h / ::height);
  noteSize();
}

void Screen::setFramesPerSecond(int newRate) {
  rate = std::clamp(newRate, 1, 60);
}
int Screen::framesPerSecond() {
  return rate;
}

bool Screen::savePicture(const std::filesystem::path& file) {
  Painter::drawFrame();  // the last frame may be unpainted, or dropped once it was shown
  const int w = ::width, h = ::height;
  std::vector<uint32_t> pixels(static_cast<size_t>(w) * h), rows(pixels.size());
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  glPixelStorei(GL_PACK_ALIGNMENT, 4);
  glReadPixels(0, 0, w, h, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
  for (int y = 0; y < h; ++y)
    std::copy_n(&pixels[static_cast<size_t>(h - 1 - y) * w], w, &rows[static_cast<size_t>(y) * w]);
  // Without alpha: what lies behind the window doesn't belong to the picture.
  SDL_Surface* surface =
      SDL_CreateRGBSurfaceWithFormatFrom(rows.data(), w, h, 32, w * 4, SDL_PIXELFORMAT_XBGR8888);
  bool saved = surface && IMG_SavePNG(surface, file.string().c_str()) == 0;
  if (!saved) Log::error("No picture saved to {}: {}", file.string(), SDL_GetError());
  SDL_FreeSurface(surface);
  return saved;
}
