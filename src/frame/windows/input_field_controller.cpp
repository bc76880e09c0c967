/*
 * Wraps a text entry and cleans its text when editing ends. EditEnd cuts the text to the limit,
 * puts the default name in place of an empty one and calls CheckWord, which removes the unwanted
 * words and characters and remembers the result in m_prev_word.
 */
#include "frame/windows/input_field_controller.h"

#include "core/util_bytes.h"
#include "core/util_text.h"
#include "engine/scene/fields.h"

namespace {
constexpr const char* DEL_WORDS[] = {"\n", "\t", "%", "<", ">", "【", "】", "NAME_", " ", "\u3000"};

// A character above 0xffff takes two units and is never split: with a limit of 3, two such
// characters leave just the first.
std::string CutToUtf16Units(const std::string& text, int limit) {
  std::u32string characters = TextCodec::toCodePoints(text);
  size_t kept = 0;
  for (int units = 0; kept < characters.size(); ++kept)
    if ((units += characters[kept] > 0xffff ? 2 : 1) > limit) break;
  return TextCodec::fromCodePoints(characters.substr(0, kept));
}

// A character passes only if it comes back unchanged from the conversion to Shift-JIS.
bool HasShiftJis(char32_t character) {
  const std::string text = TextCodec::fromCodePoints({&character, 1});
  return TextCodec::fromShiftJis(TextCodec::toShiftJis(text)) == text;
}
}  // namespace

void InputFieldController::fields(Fields& f) {
  f("input", m_input)("inputOrg", m_input_org)("limit", m_limit_word_length);
}

void InputFieldController::onCreate() {
  if (!m_input) m_input = object().get<InputField_Custom>();
  if (m_input)
    m_input->onEnd.push_back([self = Ref(this)](const std::string&) {
      // The entry may outlive this controller, so the callback checks its Ref.
      if (self) self->EditEnd();
    });
}

void InputFieldController::SetText(const std::string& text) {
  if (m_input) m_input->setValue(text);
}

std::string InputFieldController::GetText() const {
  return m_input ? m_input->value() : "";
}

void InputFieldController::Select() {
  if (m_input) m_input->beginEdit();
}

void InputFieldController::DeSelect() {
  if (m_input) m_input->endEdit();
}

void InputFieldController::SetDefaultName(const std::string& name) {
  m_def_name = m_prev_word = name;
  SetText(name);
}

void InputFieldController::EditEnd() {
  if (m_limit_word_length >= 0) SetText(CutToUtf16Units(GetText(), m_limit_word_length));
  if (GetText().empty()) SetText(m_def_name);
  CheckWord();
}

void InputFieldController::CheckWord() {
  std::string word = GetText();
  // SetDefaultName sets m_prev_word too, so a default name that nobody changed is not stripped.
  if (word == m_prev_word) return;
  for (const char* removed : DEL_WORDS) Util::ReplaceAll(word, removed, "");
  std::u32string characters = TextCodec::toCodePoints(word);
  std::erase_if(characters, [](char32_t c) { return !HasShiftJis(c); });
  m_prev_word = Util::RemoveUnusableByShiftjis(TextCodec::fromCodePoints(characters));
  SetText(m_prev_word);
}
