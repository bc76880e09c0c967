/*
 * Lets one entry at a time take typed text. beginEdit ends any other entry's editing, makes this
 * object the pointer's selection and turns typing on; onFrame then passes what was typed to
 * setValue, which cuts it to the limit and tells the listeners. Text still being composed is shown
 * but is not part of the value. Editing ends when typing is done or the selection moves elsewhere.
 */
#include "engine/base/text_codec.h"
#include "engine/device/input.h"
#include "engine/scene/fields.h"
#include "engine/ui/listeners.h"

namespace {
Ref<TextEntry> edited;

Rect placeInWindow(const Object& object) {
  const Canvas* canvas = object.above<Canvas>();
  if (!canvas) return {};
  const Rect area = object.rect();
  const Vec2 a = canvas->worldToWindow(object.toWorld() * area.min());
  const Vec2 b = canvas->worldToWindow(object.toWorld() * area.max());
  return {a.x, a.y, b.x - a.x, b.y - a.y};
}
}  // namespace

void TextEntry::fields(Fields& f) {
  f("text", text)("hint", hint)("limit", limit)("value", value_);
}

void TextEntry::onCreate() {
  // Typed angle brackets must show as they are, not act as tags.
  if (text) text->setTags(false);
  show();
}

bool TextEntry::anyEditing() {
  return edited;
}

void TextEntry::beginEdit() {
  if (editing_ || !live() || !Group::interactableOf(object())) return;
  if (edited) edited->endEdit();
  edited = this;
  editing_ = true;
  // Needed for editing to last: onFrame ends it when another object is selected.
  Pointer::select(&object());
  Input::setTyping(true, placeInWindow(object()));
  show();
}

void TextEntry::endEdit() {
  if (!editing_) return;
  // Cleared first, so a nested call to endEdit returns at once and onEnd is raised once.
  editing_ = false;
  edited = nullptr;
  composing_.clear();
  Input::setTyping(false);
  show();
  raise("TextEntry", onEnd, value_);
}

void TextEntry::setValue(const std::string& value) {
  std::u32string characters = TextCodec::toCodePoints(value);
  // Counts code points, not bytes; a limit of 0 or less means none.
  if (limit > 0 && characters.size() > static_cast<size_t>(limit)) characters.resize(limit);
  std::string cut = TextCodec::fromCodePoints(characters);
  // Compared after the cut, so typing on at the limit raises nothing.
  if (cut == value_) return;
  value_ = std::move(cut);
  show();
  raise("TextEntry", onChange, value_);
}

void TextEntry::onFrame() {
  if (!editing_) return;
  const Input::Typing typing = Input::typing();
  if (typing.deletes > 0 || !typing.text.empty()) {
    std::u32string characters = TextCodec::toCodePoints(value_);
    // Deletions come before the new text, and more of them than there are characters just empties
    // the value.
    characters.resize(characters.size() -
                      std::min(characters.size(), static_cast<size_t>(typing.deletes)));
    setValue(TextCodec::fromCodePoints(characters) + typing.text);
  }
  if (typing.composing != composing_) {
    composing_ = typing.composing;
    show();
  }
  if (typing.done || Pointer::selected() != &object()) endEdit();
}

void TextEntry::show() {
  if (text) text->setText(editing_ ? value_ + composing_ + "|" : value_);
  if (hint) hint->setEnabled(value_.empty() && !editing_);
}
