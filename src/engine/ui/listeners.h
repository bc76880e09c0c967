#pragma once
#include "engine/engine.h"
#include "engine/ui/controls.h"

// Listeners may change their own list, and an error in one leaves the others running.
template <class... Args>
void raise(const char* what, ListenersOf<Args...> listeners, std::type_identity_t<Args>... args) {
  for (auto& listener : listeners) Engine::guarded(what, [&] { listener(args...); });
}
