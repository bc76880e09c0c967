/*
 * Fills a table from the operands of a script. Load prepares fresh rows, reads each one through
 * ScriptFields and only then calls finish, which puts them in place, so a throw halfway leaves the
 * old rows untouched.
 */
#include "data/tables/table.h"

#include <fmt/format.h>

#include <optional>
#include <stdexcept>

namespace {
class ScriptFields : public RowFields {
 public:
  explicit ScriptFields(TableSource& source) : source_(source) {}

  // A word that was read to see whether the rows end, and is the next field.
  void putBack(int word) { word_ = word; }

 private:
  int number(const Number& field) override {
    if (!word_) return source_.ReadEvent(field.bytes);
    int word = *word_;
    word_.reset();
    return word;
  }
  std::string text(const char*, bool) override { return source_.ReadEvent_String(); }

  TableSource& source_;
  std::optional<int> word_;
};
}  // namespace

std::string NamedRowFields::fullName(const std::string& column) const {
  if (slots_.empty()) return column;
  return column.empty() ? slots_.back() : slots_.back() + "_" + column;
}

void NamedRowFields::enterSlot(const char* column, int index) {
  // Each entry is a full name already: inside "eff1", "val" with index 0 pushes "eff1_val0".
  slots_.push_back(fullName(index < 0 ? column : column + std::to_string(index)));
}

void TableBase::Load(TableSource& source) {
  const RowForm& form = place.form;
  int count = form.count ? source.ReadEvent(2) : 1;
  start(count);
  ScriptFields fields(source);
  for (int next = 0;; ++next) {
    int row = next, key = 0;
    if (form.lead == RowForm::Lead::None) {
      if (next == count) break;
    } else {
      int word = source.ReadEvent(2);
      if (word == form.end) break;
      // The word has been read as two bytes, so a row's first field must be a number of that size.
      if (form.lead == RowForm::Lead::Field) fields.putBack(word);
      if (form.lead == RowForm::Lead::Key) {
        // The cast turns the unsigned 0xFFFE into key -2; with a firstKey of 100, key 103 is row
        // 3.
        key = static_cast<int16_t>(word);
        row = key - place.firstKey;
      }
    }
    if (row < 0 || row >= count)
      throw std::runtime_error(
          fmt::format("table {}: row {} is outside its {} rows", place.name, row, count));
    readRow(row, key, fields);
  }
  if (form.endWord) source.ReadEvent(2);
  finish();
}
