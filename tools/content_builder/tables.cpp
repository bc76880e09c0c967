#include <fmt/format.h>

#include <algorithm>

#include "content_builder/build.h"
#include "content_builder/sheet.h"
#include "content_builder/table_rules.h"
#include "data/tables/master_tables.h"

namespace {
constexpr int EV_FINISH = 1;
// Sheets of the folder that are no tables of their own.
constexpr const char* kOtherSheets[] = {"names", "interface_texts"};

// Writes the rows of a table in their stored form, from the cells of a sheet.
class SheetFields : public NamedRowFields {
 public:
  SheetFields(const TableBase& table, const Sheet& sheet, const SheetNames& names,
              StringFile& texts, CodeWriter& code)
      : table_(table), sheet_(sheet), names_(names), texts_(texts), code_(code) {
    // The fields are the same in every row: a first visit finds their columns.
    table_.visitRow(*this);
    finding_ = false;
  }

  // Without a row all cells are empty.
  void write(const Sheet::Row* row) {
    row_ = row;
    next_ = 0;
    table_.visitRow(*this);
  }
  bool uses(const Sheet::Column& column) const {
    return std::find(columns_.begin(), columns_.end(), &column) != columns_.end();
  }

 private:
  int number(const Number& field) override {
    const Sheet::Column* column = nextColumn(field.column, "");
    if (finding_) return 0;
    const std::string& text = cell(column);
    int64_t value = field.blank;
    if (!text.empty()) {
      value = names_.number(text, column->set);
      if (value < field.min || value > field.max)
        throw ContentError(fmt::format("{}: {} is not within {} to {}", column->name, value,
                                       field.min, field.max));
    }
    code_.number(value, field.bytes, field.min < 0);
    return 0;
  }

  std::string text(const char* name, bool translated) override {
    const Sheet::Column* japanese = nextColumn(name, translated ? "_jp" : "");
    const Sheet::Column* english = translated ? nextColumn(name, "_en") : japanese;
    if (finding_) return {};
    Translated text{cell(japanese), cell(english)};
    if (text.ja.empty() != text.en.empty())
      throw ContentError(fmt::format("{}: the text is missing in one language", name));
    code_.u16(texts_.number(text));
    return {};
  }

  const Sheet::Column* nextColumn(const char* name, const char* suffix) {
    if (!finding_) return columns_[next_++];
    const Sheet::Column* column = nullptr;  // reserved fields have none
    if (name) column = sheet_.column(fullName(name) + suffix);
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
  bool finding_ = true;
  std::vector<const Sheet::Column*> columns_;  // of the fields, in their order
  size_t next_ = 0;
  const Sheet::Row* row_ = nullptr;
};

// Reads written rows back, as the game will.
class WrittenRows : public TableSource {
 public:
  WrittenRows(std::span<const uint8_t> bytes, const StringFile& texts)
      : bytes_(bytes), texts_(texts) {}
  int ReadEvent(int count) override {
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

class TableWriter {
 public:
  explicit TableWriter(Build& build) : build_(build) {}

  void run() {
    int faults = build_.faults();
    readSheets();
    for (size_t i = 0; i < tables_.all.size(); ++i) {
      const TableBase::Place& place = tables_.all[i]->place;
      const TableBase::Place* next =
          i + 1 < tables_.all.size() ? &tables_.all[i + 1]->place : nullptr;
      if (i == 0 || tables_.all[i - 1]->place.opcode != place.opcode) code_.s16(place.opcode);
      writeTable(*tables_.all[i]);
      if (next && std::string(next->eventer) == place.eventer) continue;
      code_.s16(EV_FINISH);
      script_.add(place.eventer, code_.bytes());
      code_ = {};
    }
    if (build_.faults() > faults) return;
    const TableFault fault = [this](const TableBase& table, int row, const std::string& reason) {
      // Rows of empty cells fill the gaps between ids; nobody wrote them.
      if (const int line = lines_[&table][row]) build_.fault(sheetOf(table).file, line, reason);
    };
    checkTables(tables_, fault);
    checkTableReferences(tables_, build_, fault);
    if (build_.faults() > faults) return;
    build_.write("resources/Bin/ev_data", script_.bytes());
    build_.write("resources/Bin/ev_str_ev_data_jp", texts_.bytes(&Translated::ja));
    build_.write("resources/Bin/ev_str_ev_data_en", texts_.bytes(&Translated::en));
  }

 private:
  const Sheet& sheetOf(const TableBase& table) const {
    static const Sheet kNone;
    auto found = sheets_.find(sheetName(table));
    return found == sheets_.end() ? kNone : found->second;
  }

  void readSheets() {
    for (const Build::Path& file : build_.files("tables", ".tsv")) {
      std::string name = file.stem().string();
      const Sheet& sheet = sheets_.emplace(name, Sheet(build_, file)).first->second;
      names_.add(build_, name, sheet);
      bool known = std::any_of(std::begin(kOtherSheets), std::end(kOtherSheets),
                               [&](const char* other) { return name == other; }) ||
                   std::any_of(tables_.all.begin(), tables_.all.end(),
                               [&](const TableBase* table) { return sheetName(*table) == name; });
      if (!known) build_.fault(file, 0, "there is no such table");
    }
  }

  void writeTable(TableBase& table) {
    const Sheet& sheet = sheetOf(table);
    const RowForm& form = table.place.form;
    bool keyed = form.lead == RowForm::Lead::Key;
    SheetFields fields(table, sheet, names_, texts_, code_);
    for (const Sheet::Column& column : sheet.columns)
      if (!fields.uses(column) && column.name != "label" && !(keyed && column.name == "id"))
        build_.fault(sheet.file, sheet.headLine, "the table has no column " + column.name);

    std::vector<const Sheet::Row*> rows = keyed ? byKey(table, sheet) : inOrder(sheet);
    if (!form.count) rows.resize(1);
    int start = code_.position(), faults = build_.faults();
    if (form.count) code_.u16(static_cast<int64_t>(rows.size()));
    for (size_t i = 0; i < rows.size(); ++i) {
      int line = rows[i] ? rows[i]->line : 0;
      lines_[&table].push_back(line);
      try {
        if (keyed) code_.s16(static_cast<int64_t>(i) + table.place.firstKey);
        if (form.lead == RowForm::Lead::Ignored) code_.s16(0);
        int first = code_.position();
        fields.write(rows[i]);
        if (form.lead == RowForm::Lead::Field && wordAt(first) == form.end)
          throw ContentError("the first number of this row means the end of the table");
      } catch (const ContentError& error) {
        build_.fault(sheet.file, line, error.what());
      }
    }
    if (form.lead != RowForm::Lead::None) code_.u16(form.end);
    if (form.endWord) code_.u16(0);
    if (build_.faults() > faults) return;
    WrittenRows written(std::span(code_.bytes()).subspan(start), texts_);
    table.Load(written);
  }

  static std::vector<const Sheet::Row*> inOrder(const Sheet& sheet) {
    std::vector<const Sheet::Row*> rows;
    for (const Sheet::Row& row : sheet.rows) rows.push_back(&row);
    return rows;
  }

  // A key that the sheet leaves out gets a row of empty cells: without one, the game would read 0
  // where "none" is -1.
  std::vector<const Sheet::Row*> byKey(const TableBase& table, const Sheet& sheet) {
    std::vector<const Sheet::Row*> rows;
    const Sheet::Column* id = sheet.column("id");
    if (!id) {
      if (!sheet.rows.empty()) build_.fault(sheet.file, sheet.headLine, "no column id");
      return rows;
    }
    for (const Sheet::Row& row : sheet.rows) {
      int64_t place = -1;
      try {
        place = names_.number(row.cells[id->index], id->set) - table.place.firstKey;
      } catch (const ContentError&) {
      }
      if (place < 0 || place > INT16_MAX - table.place.firstKey) {
        build_.fault(sheet.file, row.line,
                     fmt::format("id must be a number from {}", table.place.firstKey));
        continue;
      }
      if (place >= static_cast<int64_t>(rows.size())) rows.resize(place + 1);
      if (rows[place])
        build_.fault(sheet.file, row.line, fmt::format("line {} has that id", rows[place]->line));
      rows[place] = &row;
    }
    return rows;
  }

  int wordAt(int position) const {
    return code_.bytes()[position] << 8 | code_.bytes()[position + 1];
  }

  Build& build_;
  MasterTables tables_;
  std::map<std::string, Sheet> sheets_;
  std::map<const TableBase*, std::vector<int>> lines_;  // of the rows in their sheets
  SheetNames names_;
  StringFile texts_;
  CodeWriter code_;
  ScriptFile script_;
};
}  // namespace

std::string sheetName(const TableBase& table) {
  std::string name = table.place.name;
  std::transform(name.begin(), name.end(), name.begin(), ::tolower);
  return name;
}

void buildTables(Build& build) {
  std::vector<Build::Path> sheets = build.files("tables", ".tsv");
  if (sheets.empty()) return;
  for (const char* group : {"groups/Effects", "groups/Effects_Enemy"})  // which the rows name
    std::ranges::copy(build.files(group), std::back_inserter(sheets));
  build.product({"resources/Bin/ev_data", "resources/Bin/ev_str_ev_data_jp",
                 "resources/Bin/ev_str_ev_data_en"},
                sheets, [&] { TableWriter(build).run(); });
}
