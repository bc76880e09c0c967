/*
 * Lets a table load rows that a test wrote down. Words first has the table visit its fields once
 * for each row and notes the matching cells in two queues, numbers and texts; Load() then takes
 * them out in the same order. This works only as long as visiting and loading go through the
 * fields alike.
 */
#include "support/table_rows.h"

#include <algorithm>
#include <deque>
#include <stdexcept>

namespace {

// Takes the words of a table in their order, whatever their widths are.
class Words : public TableSource, private NamedRowFields {
 public:
  // Two rows with a count, keys from 10 and one number each give 2, 10, a, 11, b and then the end
  // mark.
  Words(TableBase& table, const std::vector<TableRow>& rows) {
    const RowForm& form = table.place.form;
    if (form.count) numbers_.push_back(static_cast<int>(rows.size()));
    for (size_t i = 0; i < rows.size(); ++i) {
      if (form.lead == RowForm::Lead::Key)
        numbers_.push_back(table.place.firstKey + static_cast<int>(i));
      if (form.lead == RowForm::Lead::Ignored) numbers_.push_back(0);
      row_ = &rows[i];
      used_ = 0;
      table.visitRow(*this);
      // A row of three cells with one misspelt column reaches only 2 here and throws.
      if (used_ != row_->size())
        throw std::runtime_error(std::string(table.place.name) + ": a row names unknown columns");
    }
    if (form.lead != RowForm::Lead::None) numbers_.push_back(form.end);
    if (form.endWord) numbers_.push_back(0);
  }

  int ReadEvent(int) override { return take(numbers_); }
  std::string ReadEvent_String() override { return take(texts_); }

 private:
  int number(const Number& field) override {
    const TableCell* cell = find(field.column);
    numbers_.push_back(cell ? cell->number : field.blank);
    // The result has no meaning in this pass, which only collects; the values come later through
    // ReadEvent().
    return 0;
  }
  std::string text(const char* column, bool) override {
    const TableCell* cell = find(column);
    texts_.push_back(cell ? cell->text : "");
    return {};
  }
  const TableCell* find(const char* column) {
    // A field without a column name gets its blank value.
    if (!column) return nullptr;
    std::string name = fullName(column);
    auto found = std::find_if(row_->begin(), row_->end(),
                              [&](const TableCell& cell) { return cell.column == name; });
    if (found == row_->end()) return nullptr;
    ++used_;
    return &*found;
  }
  template <class T>
  static T take(std::deque<T>& values) {
    if (values.empty()) throw std::runtime_error("the table reads on behind its end");
    T value = values.front();
    values.pop_front();
    return value;
  }

  std::deque<int> numbers_;
  std::deque<std::string> texts_;
  const TableRow* row_ = nullptr;
  size_t used_ = 0;
};

}  // namespace

void fillTable(TableBase& table, const std::vector<TableRow>& rows) {
  Words words(table, rows);
  table.Load(words);
}
