/*
 * Feeds a text into a Text component over time. Play takes it apart into code points and resets
 * the state; onFrame then adds letters as their delays run out, while ReadCodes takes in codes and
 * tags between them at no cost in time. A %w halts everything until Next or SetFast releases it,
 * and the end callback gets what %F and %k have left in m_clear.
 */
#include "characters/talk/text_typer.h"

#include "engine/base/clock.h"
#include "engine/base/text_codec.h"
#include "progress/save_data_manager.h"

void TextTyper::Play(const std::string& text, Output output) {
  m_out = std::move(output);
  m_text = TextCodec::toCodePoints(text);
  m_at = 0;
  m_lines = {U""};
  m_scrolled = m_waiting = m_rush = m_clear = false;
  m_playing = true;
  m_rest = 0;
  Show();
}

void TextTyper::Next() {
  if (m_waiting)
    Release();
  else
    m_rush = true;
}

void TextTyper::SetFast(bool fast) {
  m_fast = fast;
  if (fast) Release();
}

void TextTyper::Release() {
  if (!m_waiting) return;
  m_waiting = false;
  m_rest = 0;
  m_out.wait(false);
}

void TextTyper::onFrame() {
  if (!m_playing || m_waiting) return;
  m_rest -= Time::delta();
  // What follows a letter without being one belongs to it: a wait begins as soon as all is said.
  ReadCodes();
  bool printed = false;
  // m_rest may fall below zero, and the surplus pays for further letters. From 0, a frame of 0.05
  // s prints three letters of 0.02 s and leaves 0.01 s.
  while (m_playing && !m_waiting && m_at < m_text.size() && (m_rush || m_rest <= 0)) {
    const char32_t letter = m_text[m_at++];
    m_lines.back() += letter;
    m_rest += GetDelay(letter);
    printed = true;
    ReadCodes();
  }
  // The rushed letters have added their delays as well; without this the text would stand still
  // for their sum afterwards.
  if (m_rush) m_rest = 0;
  if (printed) Show();
  if (!m_playing || m_waiting || m_at < m_text.size()) return;
  m_playing = false;
  m_out.end(m_clear);
}

void TextTyper::ReadCodes() {
  while (!m_waiting && m_at < m_text.size()) {
    if (m_text[m_at] == U'%' && m_at + 1 < m_text.size()) {
      // Moves past the code before it is carried out, so that reading goes on behind a %w once it
      // is released.
      m_at += 2;
      ReadCode(m_text[m_at - 1]);
      continue;
    }
    const size_t end = m_text[m_at] == U'<' ? m_text.find(U'>', m_at) : m_text.npos;
    // A "<" that is never closed, like a "%" at the very end, is left to be printed as a letter.
    if (end == m_text.npos) return;
    m_lines.back() += m_text.substr(m_at, end + 1 - m_at);
    m_at = end + 1;
  }
}

void TextTyper::ReadCode(char32_t code) {
  switch (code) {
    case U'r':
      m_lines.emplace_back();
      // With three lines, the third %r opens a fourth and drops the first. From then on Show
      // aligns the text to the bottom.
      if (std::ssize(m_lines) <= m_out.lines) return;
      m_lines.erase(m_lines.begin());
      m_scrolled = true;
      return;
    case U'c':
      m_lines = {U""};
      m_scrolled = false;
      Show();
      return m_out.wait(false);
    case U'w':
      m_waiting = true;
      m_rush = false;
      return m_out.wait(true);
    case U'S':
      m_rush = true;
      return;
    case U'F':
      m_clear = true;
      return;
    case U'k':
      m_clear = false;
      return;
  }
}

void TextTyper::Show() {
  if (!m_out.text) return;
  std::u32string shown;
  for (const std::u32string& line : m_lines)
    shown += (&line == &m_lines.front() ? U"" : U"\n") + line;
  m_out.text->setAlign(m_scrolled ? Align::LowerLeft : Align::UpperLeft);
  m_out.text->setText(TextCodec::fromCodePoints(shown));
}

float TextTyper::GetDelay(char32_t letter) const {
  constexpr std::u32string_view kPunctuation = U"、。，．！？,.!?";
  float time = LETTER_TIME;
  const SaveDataManager* save_m = SaveDataManager::Instance();
  const int spd = save_m ? save_m->Sys_GetTalkSpd() : 1;
  if (spd == 0) time /= 2;
  if (spd == 2) time *= 2;
  // A comma at speed setting 2 takes 0.02 * 2 * 8 = 0.32 s.
  if (kPunctuation.find(letter) != kPunctuation.npos) time *= 8;
  return m_fast ? time * 0.9f : time;
}
