#pragma once
#include "core/util_extension.h"
#include "frame/locale/jpn_hyphenation.h"
#include "frame/windows/item_ui_data_view.h"

// Setters for parts of a panel that a layout may leave out: on a missing part they do nothing.
namespace OptionalUI {

inline void Show(Object* object, bool shown) {
  if (object) object->setActive(shown);
}
inline void Show(Component* part, bool shown) {
  if (part) part->object().setActive(shown);
}
inline void SetText(Text* text, const std::string& value) {
  if (text) text->setText(value);
}
inline void SetText(JpnHyphenation* text, const std::string& value) {
  if (text) text->SetText(value);
}
// The element grows or shrinks with its text, so that what hangs on its end moves along.
inline void SetTextFitWidth(Text* text, const std::string& value) {
  SetText(text, value);
  if (text) Util_Extension::UpdatePreferredSize(*text, true, false);
}
inline void SetTextFitHeight(JpnHyphenation* text, const std::string& value) {
  SetText(text, value);
  if (Text* ctrl = text ? text->GetTextCtrl() : nullptr)
    Util_Extension::UpdatePreferredSize(*ctrl, false, true);
}
inline void SetColor(Graphic* graphic, Color color) {
  if (graphic) graphic->setColor(color);
}
// Without a sprite the image is switched off.
inline void SetSprite(Image* image, Sprite* sprite) {
  if (!image) return;
  image->setSprite(sprite);
  image->setEnabled(sprite);
}
// Entry p of an ItemUIDataView::eItemType; nothing is seen for -1.
inline void SetIcon(TextureImage* icon, int type, int p, bool dark = false) {
  if (icon) ItemUIDataView::SetIcon(*icon, type, p, 1, dark);
}

}  // namespace OptionalUI
