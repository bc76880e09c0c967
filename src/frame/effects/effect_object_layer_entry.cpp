/*
 * Puts the object into the layer manager's drawing list at most once, and takes it out on
 * destruction only if that entry had succeeded.
 */
#include "frame/effects/effect_object_layer_entry.h"

#include "core/chara_layer_manager.h"

void Effect_ObjectLayerEntry::EntryList(int kind, int order, int priority, Layered* renderer) {
  CharaLayerManager* layers = CharaLayerManager::Instance();
  if (!m_entryed && layers)
    m_entryed = layers->EntryList(object(), {kind, order, priority}, renderer);
}

void Effect_ObjectLayerEntry::onDestroy() {
  CharaLayerManager* layers = CharaLayerManager::Instance();
  if (m_entryed && layers) layers->RemoveList(object());
}
