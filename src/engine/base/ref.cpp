/*
 * Creates an object's slot at its first reference and marks it dead at destruction; the object
 * deletes it only when no Ref still counts on it.
 */
#include "engine/base/ref.h"

#include "engine/base/log.h"

DeadReference::DeadReference(const std::type_info& type)
    : std::runtime_error("use of a dead or empty reference to " + typeName(type)) {}

Referable::Slot* Referable::slot() {
  if (!slot_) slot_ = new Slot;
  return slot_;
}

void Referable::dropReferences() {
  if (!slot_) return;
  slot_->alive = false;
  if (slot_->count == 0) delete slot_;
  slot_ = nullptr;
}
