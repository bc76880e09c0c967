#pragma once
#include "engine/scene/fields.h"
#include "engine/scene/object.h"

// Small components that scenes put on their objects.

// Its object stays when other scenes are loaded.
class DontDestroyObject final : public Component {
 public:
  void onCreate() override { object().surviveScenes(); }
};

// Notes of a scene about one of its objects.
class EntryController final : public Component {
 public:
  void fields(Fields& f) override { f("kind", m_kind)("id", m_id); }
  int m_kind = -1, m_id = -1;
};

class UtilScene final : public Component {};
