/*
 * Turns sheets into the binary scripts that the game loads its tables from, and loads the tables
 * from those same bytes. For each table write builds a SheetFields, which visits the fields once
 * to find their columns and once more for each row to store the cells. Code gathers in code_,
 * strings in texts_ and finished scripts in script_, so save comes after run. A ContentError
 * becomes a fault at its row's line, and the next row follows.
 */
#include "content_builder/table_writer.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>

#include "core/event_names.h"

// Writes the rows of a table in their stored form, from the cells of a sheet. Tells which values
// belong to other lists.
class SheetFields : public NamedRowFields {
 public:
  using Used = std::function<void(const char* set, int owner, const std::string& value)>;

  SheetFields(const TableBase& table, const Sheet& sheet, const SheetNames& names,
              StringFile& texts, CodeWriter& code, Used used)
      : table_(table),
        sheet_(sheet),
        names_(names),
        texts_(texts),
        code_(code),
        used_(std::move(used)) {
    // The fields are the same in every row: a first visit finds their columns.
    table_.visitRow(*this);
    // Until here number and text returned early and stored nothing; from now on nextColumn takes
    // the columns from the list.
    finding_ = false;
  }

  // Without a row all cells are empty.
  void write(const Sheet::Row* row) {
    row_ = row;
    // Columns are matched by position alone, so visitRow must ask for the same fields in the same
    // order as on the first visit.
    next_ = 0;
    table_.visitRow(*this);
  }
  // Compares addresses, so the column must come from the very sheet that the fields were made
  // with.
  bool uses(const Sheet::Column& column) const {
    return std::find(columns_.begin(), columns_.end(), &column) != columns_.end();
  }

 private:
  int number(const Number& field) override {
    const Sheet::Column* column = nextColumn(field.column, "");
    const From from = takeFrom();
    if (finding_) return 0;
    const std::string& text = cell(column);
    // An empty cell stores the field's blank value, which is neither held against the range nor
    // told as used.
    int64_t value = field.blank;
    if (!text.empty()) {
      // column cannot be null here: cell gives an empty text for a missing column.
      value = names_.number(text, setOf(*column, from));
      if (value < field.min || value > field.max)
        throw ContentError(fmt::format("{}: {} is not within {} to {}", column->name, value,
                                       field.min, field.max));
      // 0 may be a row like any other; links.cpp knows the lists where it is none.
      if (from.set) used_(from.set, from.owner, std::to_string(value));
    }
    code_.number(value, field.bytes, field.isSigned);
    return static_cast<int>(value);
  }

  std::string text(const char* name, bool translated) override {
    const Sheet::Column* japanese = nextColumn(name, translated ? "_jp" : "");
    // An untranslated text takes both languages from one column, so it cannot fail the test below.
    const Sheet::Column* english = translated ? nextColumn(name, "_en") : japanese;
    const From from = takeFrom();
    if (finding_) return {};
    Translated text{cell(japanese), cell(english)};
    if (text.ja.empty() != text.en.empty())
      throw ContentError(fmt::format("{}: the text is missing in one language", name));
    if (from.set && !text.ja.empty()) used_(from.set, from.owner, text.ja);
    // Only the text's number goes into the row, as two bytes; WrittenRows::ReadEvent_String reads
    // it back the same way.
    code_.u16(texts_.number(text));
    return {};
  }

  // Whose names may stand in the column: those that it asks for, else those of its list.
  std::string setOf(const Sheet::Column& column, const From& from) const {
    // If neither set applies the result is empty, and SheetNames::number then takes plain numbers
    // only.
    return column.set.empty() && from.set && names_.has(from.set) ? from.set : column.set;
  }

  const Sheet::Column* nextColumn(const char* name, const char* suffix) {
    if (!finding_) return columns_[next_++];
    const Sheet::Column* column = nullptr;  // reserved fields have none
    if (name) column = sheet_.column(fullName(name) + suffix);
    // Missing columns are kept as null, so that the list has an entry for each call and next_
    // stays in step. A translated text takes two entries.
    columns_.push_back(column);
    return column;
  }

  const std::string& cell(const Sheet::Column* column) const {
    static const std::string kEmpty;
    return row_ && column ? row_->cells[column->index] : kEmpty;
  }

  const TableBase& table_;
  const Sheet& sheet_;
  const SheetNames& names_;
  StringFile& texts_;
  CodeWriter& code_;
  const Used used_;
  bool finding_ = true;
  std::vector<const Sheet::Column*> columns_;  // of the fields, in their order
  size_t next_ = 0;
  const Sheet::Row* row_ = nullptr;
};

namespace {
// Reads written rows back, as the game will.
class WrittenRows : public TableSource {
 public:
  WrittenRows(std::span<const uint8_t> bytes, const StringFile& texts)
      : bytes_(bytes), texts_(texts) {}
  int ReadEvent(int count) override {
    // The high byte comes first: 1 and 2 give 1 * 256 + 2 = 258. Two bytes of 255 give 65535, not
    // -1; the sign is left to the caller.
    uint32_t value = 0;
    while (count-- > 0) value = value << 8 | bytes_[position_++];
    return static_cast<int>(value);
  }
  std::string ReadEvent_String() override { return texts_.text(ReadEvent(2)).ja; }

 private:
  std::span<const uint8_t> bytes_;
  const StringFile& texts_;
  size_t position_ = 0;
};

std::vector<const Sheet::Row*> inOrder(const Sheet& sheet) {
  std::vector<const Sheet::Row*> rows;
  for (const Sheet::Row& row : sheet.rows) rows.push_back(&row);
  return rows;
}
}  // namespace

void TableWriter::run(MasterTables& tables) {
  for (size_t i = 0; i < tables.all.size(); ++i) {
    const TableBase::Place& place = tables.all[i]->place;
    const TableBase::Place* next = i + 1 < tables.all.size() ? &tables.all[i + 1]->place : nullptr;
    // Neighbours with the same opcode share one, written before the first of them.
    if (i == 0 || tables.all[i - 1]->place.opcode != place.opcode) code_.s16(place.opcode);
    write(*tables.all[i]);
    // Neighbours with the same eventer go into one script, so the order of tables.all decides what
    // is joined. The std::string makes this compare the text instead of the pointers.
    if (next && std::string(next->eventer) == place.eventer) continue;
    code_.s16(EventNames::EV_FINISH);
    script_.add(place.eventer, code_.bytes());
    code_ = {};
  }
}

void TableWriter::save() {
  build_.write("resources/Bin/ev_data", script_.bytes());
  build_.write("resources/Bin/ev_str_ev_data_jp", texts_.bytes(&Translated::ja));
  build_.write("resources/Bin/ev_str_ev_data_en", texts_.bytes(&Translated::en));
}

void TableWriter::write(TableBase& table) {
  const Sheet& sheet = sheets_.of(table);
  const RowForm& form = table.place.form;
  const bool keyed = form.lead == RowForm::Lead::Key;
  // The function given to fields refers to this variable, so it must be set before a row is
  // written for uses to be told at the right line.
  int line = 0;
  SheetFields fields(
      table, sheet, sheets_.names(), texts_, code_,
      [&](const char* set, int owner, const std::string& value) {
        const Notes::Owner map{std::to_string(owner), "map"};
        // An owner of -1 means none; other numbers are told as a map.
        build_.use({sheet.file, line, set, owner == -1 ? Notes::Owner{} : map, value});
      });
  checkColumns(table, fields);

  std::vector<const Sheet::Row*> rows = keyed ? byKey(table) : inOrder(sheet);
  // A table without a count has exactly one row: further rows are dropped, and for an empty sheet
  // a null row is added, which is written as empty cells.
  if (!form.count) rows.resize(1);
  // code_ may already hold an opcode and earlier tables of the same script, so reading back has to
  // begin at this position.
  const int start = code_.position(), faults = build_.faults();
  if (form.count) code_.u16(static_cast<int64_t>(rows.size()));
  for (size_t i = 0; i < rows.size(); ++i) {
    line = rows[i] ? rows[i]->line : 0;
    // Gaps get an entry too, and it is made before writeRow can throw, so the index stays the row
    // number that lineOf is asked for.
    lines_[&table].push_back(line);
    try {
      writeRow(table, fields, rows[i], i);
    } catch (const ContentError& error) {
      build_.fault(sheet.file, line, error.what());
    }
  }
  if (form.lead != RowForm::Lead::None) code_.u16(form.end);
  if (form.endWord) code_.u16(0);
  // A row that threw may have left only part of its bytes, and reading on from there would shift
  // all that follows.
  if (build_.faults() > faults) return;
  WrittenRows written(std::span(code_.bytes()).subspan(start), texts_);
  table.Load(written);
}

void TableWriter::writeRow(const TableBase& table, SheetFields& fields, const Sheet::Row* row,
                           size_t place) {
  const RowForm& form = table.place.form;
  // byKey took firstKey off, and here it is added again: with a first key of 100, the row at place
  // 2 gets the key 102.
  if (form.lead == RowForm::Lead::Key)
    code_.s16(static_cast<int64_t>(place) + table.place.firstKey);
  if (form.lead == RowForm::Lead::Ignored) code_.s16(0);
  const int first = code_.position();
  // A row whose cells may be shifted is written as empty; the Sheet constructor has told its
  // fault.
  fields.write(row && row->whole ? row : nullptr);
  // Without a key of its own, the row's first field stands where the end mark would, so the two
  // must differ.
  if (form.lead == RowForm::Lead::Field && wordAt(first) == form.end)
    throw ContentError("the first number of this row means the end of the table");
}

void TableWriter::checkColumns(const TableBase& table, const SheetFields& fields) const {
  const bool keyed = table.place.form.lead == RowForm::Lead::Key;
  const Sheet& sheet = sheets_.of(table);
  // A label is allowed in any sheet, as it only gives names; id is allowed beyond the fields only
  // where it becomes the key.
  for (const Sheet::Column& column : sheet.columns)
    if (!fields.uses(column) && column.name != "label" && !(keyed && column.name == "id"))
      build_.fault(sheet.file, sheet.headLine, "the table has no column " + column.name);
}

// A key that the sheet leaves out gets a row of empty cells: without one, the game would read 0
// where "none" is -1.
std::vector<const Sheet::Row*> TableWriter::byKey(const TableBase& table) const {
  const Sheet& sheet = sheets_.of(table);
  std::vector<const Sheet::Row*> rows;
  const Sheet::Column* id = sheet.column("id");
  if (!id) {
    // A sheet without rows may lack the column, as does the empty one that stands for a missing
    // file.
    if (!sheet.rows.empty()) build_.fault(sheet.file, sheet.headLine, "no column id");
    return rows;
  }
  for (const Sheet::Row& row : sheet.rows) {
    // Stays -1 when the cell cannot be resolved, so the test below covers that case with the same
    // fault.
    int64_t place = -1;
    try {
      place = sheets_.names().number(row.cells[id->index], id->set) - table.place.firstKey;
    } catch (const ContentError&) {
    }
    // The key must fit the signed 16 bits that writeRow stores: with a first key of 100 the last
    // place is 32667, which is key 32767.
    if (place < 0 || place > INT16_MAX - table.place.firstKey) {
      build_.fault(sheet.file, row.line,
                   fmt::format("id must be a number from {}", table.place.firstKey));
      continue;
    }
    // Grows with null rows in between: ids 100 and 103 with a first key of 100 make four rows, the
    // middle two null.
    if (place >= static_cast<int64_t>(rows.size())) rows.resize(place + 1);
    if (rows[place])
      build_.fault(sheet.file, row.line, fmt::format("line {} has that id", rows[place]->line));
    // Of two rows with the same id the later one stays.
    rows[place] = &row;
  }
  return rows;
}

// Puts the high byte first, like WrittenRows::ReadEvent, so the result lies within 0 to 65535.
int TableWriter::wordAt(int position) const {
  return code_.bytes()[position] << 8 | code_.bytes()[position + 1];
}
