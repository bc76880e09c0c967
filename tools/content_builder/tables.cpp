#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <map>
#include <set>

#include "content_builder/build.h"
#include "content_builder/scripts.h"
#include "content_builder/sheet.h"
#include "content_builder/table_rules.h"
#include "data/tables/master_tables.h"
#include "enum_names.h"

namespace {
constexpr int EV_FINISH = 1;
// Sheets of the folder that are no tables of their own.
constexpr const char* kOtherSheets[] = {"names", "interface_texts"};

// What messages and other files call the rows of a sheet, where it isn't the sheet's own name.
std::string rowsOf(const std::string& sheet) {
  static const std::map<std::string, std::string> kNames = {{"map_data", "map"},
                                                            {"chara_status", "character"},
                                                            {"quest", "bounty"},
                                                            {"npc_res", "figure"},
                                                            {"shop", "shop item"},
                                                            {"btl_evt", "battle event"},
                                                            {"btl_bg", "battle background"},
                                                            {"map_eff", "map effect"},
                                                            {"act_flg", "condition"}};
  const auto found = kNames.find(sheet);
  return found == kNames.end() ? sheet : found->second;
}

// The words in 【 】 that the game fills in are the same in both languages. Headings, which fill a
// line of a longer text, are in brackets too.
void checkPlaceholders(const std::string& column, const Translated& text) {
  auto wordsOf = [](const std::string& text) {
    static const std::string kOpen = "【", kClose = "】", kBreak = "\\n";
    std::set<std::string> words;
    for (size_t end = 0; (end = text.find(kClose, end)) != text.npos; end += kClose.size()) {
      const size_t begin = text.rfind(kOpen, end), after = end + kClose.size();
      if (begin == text.npos) continue;
      const std::string word = text.substr(begin, after - begin);
      const bool starts = begin == 0 || text.substr(0, begin).ends_with(kBreak);
      const bool heading = starts && text.compare(after, 2, kBreak) == 0;
      if (!heading && word.find(kClose) == word.size() - kClose.size()) words.insert(word);
    }
    return words;
  };
  const std::set<std::string> ja = wordsOf(text.ja), en = wordsOf(text.en);
  for (const auto& [these, others, language] :
       {std::tuple{&ja, &en, "English"}, {&en, &ja, "Japanese"}})
    for (const std::string& word : *these)
      if (!others->contains(word))
        throw ContentError(fmt::format("{}: {} is missing in {}", column, word, language));
}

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
    const From from = takeFrom();
    if (finding_) return 0;
    const std::string& text = cell(column);
    int64_t value = field.blank;
    if (!text.empty()) {
      value = names_.number(text, setOf(*column, from));
      if (value < field.min || value > field.max)
        throw ContentError(fmt::format("{}: {} is not within {} to {}", column->name, value,
                                       field.min, field.max));
    }
    code_.number(value, field.bytes, field.min < 0);
    if (from.set && value != field.blank && value != -1)
      used_(from.set, from.owner, std::to_string(value));
    return static_cast<int>(value);
  }

  std::string text(const char* name, bool translated) override {
    const Sheet::Column* japanese = nextColumn(name, translated ? "_jp" : "");
    const Sheet::Column* english = translated ? nextColumn(name, "_en") : japanese;
    const From from = takeFrom();
    if (finding_) return {};
    Translated text{cell(japanese), cell(english)};
    if (text.ja.empty() != text.en.empty())
      throw ContentError(fmt::format("{}: the text is missing in one language", name));
    checkPlaceholders(name, text);
    if (from.set && !text.ja.empty()) used_(from.set, from.owner, text.ja);
    code_.u16(texts_.number(text));
    return {};
  }

  // Whose names may stand in the column. Flags and items have theirs wherever they are used.
  static std::string setOf(const Sheet::Column& column, const From& from) {
    const std::string list = from.set ? from.set : "";
    return column.set.empty() && (list == "flag" || list == "item") ? list : column.set;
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
  const Used used_;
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
    if (build_.faults() > faults) return build_.offer({"shop", "", "*"});  // nobody knows
    const TableFault fault = [this](const TableBase& table, int row, const std::string& reason) {
      // Rows of empty cells fill the gaps between ids; nobody wrote them.
      if (const int line = lines_[&table][row]) build_.fault(sheetOf(table).file, line, reason);
    };
    checkTables(tables_, fault);
    offerShops();
    useChestPlaces();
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
    for (const NameFile& file : readSharedNames(build_)) names_.add(file.set, file.names);
    for (const Build::Path& file : build_.files("tables", ".tsv")) {
      std::string name = file.stem().string();
      const Sheet& sheet = sheets_.emplace(name, Sheet(build_, file)).first->second;
      names_.add(build_, name, sheet);
      bool known = std::any_of(std::begin(kOtherSheets), std::end(kOtherSheets),
                               [&](const char* other) { return name == other; }) ||
                   std::any_of(tables_.all.begin(), tables_.all.end(),
                               [&](const TableBase* table) { return sheetName(*table) == name; });
      if (!known) build_.fault(file, 0, "there is no such table");
      if (name == "names") offerNames(sheet);
      if (name == "interface_texts") checkInterfaceTexts(sheet);
    }
    for (const TableBase* table : tables_.all)
      if (holdsItems(*table)) names_.addPart("item", sheetName(*table));
  }

  // Their rows share one range of identifiers.
  static bool holdsItems(const TableBase& table) {
    return table.place.firstKey >= 100 || sheetName(table) == "weapon";
  }

  void offerNames(const Sheet& sheet) {
    const Sheet::Column *set = sheet.column("set"), *id = sheet.column("id"),
                        *label = sheet.column("label");
    if (!set || !id || !label) return;
    for (const Sheet::Row& row : sheet.rows) {
      build_.offer({row.cells[set->index], "", row.cells[id->index]});
      const std::string wrong =
          wrongName(row.cells[set->index], row.cells[label->index], row.cells[id->index]);
      if (!wrong.empty()) build_.fault(sheet.file, row.line, wrong);
    }
  }

  // Most sets are enumerations of the code, where some go on under the name "..._Ext".
  static std::string wrongName(const std::string& set, const std::string& name,
                               const std::string& number) {
    if (!EnumNames().contains(set)) return "";
    for (const std::string& part : {set, set + "_Ext"})
      if (const auto names = EnumNames().find(part); names != EnumNames().end())
        if (const auto found = names->second.find(name); found != names->second.end())
          return std::to_string(found->second) == number
                     ? ""
                     : fmt::format("{} is {} in the code", name, found->second);
    return fmt::format("{} has no {} in the code", set, name);
  }

  void checkInterfaceTexts(const Sheet& sheet) {
    const Sheet::Column *ja = sheet.column("jp"), *en = sheet.column("en");
    for (const Sheet::Row& row : sheet.rows) try {
        if (ja && en) checkPlaceholders("jp, en", {row.cells[ja->index], row.cells[en->index]});
      } catch (const ContentError& error) {
        build_.fault(sheet.file, row.line, error.what());
      }
  }

  // --- what other files may name

  void offerRow(const TableBase& table, const Sheet& sheet, int number, const Sheet::Row& row) {
    const std::string name = sheetName(table), id = std::to_string(number);
    auto cell = [&](const char* column) {
      const Sheet::Column* found = sheet.column(column);
      return found ? row.cells[found->index] : "";
    };
    const std::string res = cell("res");
    build_.offer({rowsOf(name), "", id, res});
    if (name == "map_data") build_.offer({"map row", "", res});
    if (holdsItems(table)) build_.offer({"item", "", id});
    if (&table != &tables_.m_encnt_tbl) return;
    const Sheet::Column* group = sheet.column("ctrl");
    if (!group) return;
    const std::string ctrl = std::to_string(names_.number(row.cells[group->index], group->set));
    build_.offer({"formation group", "", ctrl});
    build_.offer({"formation", ctrl, id});
  }

  void offerShops() {
    std::set<int> shops;
    for (const ShopRow& row : tables_.m_shop)
      for (int shop = 0; shop < std::ssize(row.shops.all); ++shop)
        if (row.shops[shop]) shops.insert(shop);
    for (const int shop : shops) build_.offer({"shop", "", std::to_string(shop)});
  }

  void useChestPlaces() {
    const Sheet& sheet = sheetOf(tables_.m_trsr);
    for (int id = 0; id < tables_.m_trsr.len(); ++id) {
      const TreasureRow& chest = tables_.m_trsr[id];
      if (const int line = lines_[&tables_.m_trsr][id])
        build_.use({sheet.file, line, "cell", fmt::format("map:{}", chest.map),
                    fmt::format("{} {} chest {}", chest.x, chest.y, id)});
    }
  }

  void writeTable(TableBase& table) {
    const Sheet& sheet = sheetOf(table);
    const RowForm& form = table.place.form;
    bool keyed = form.lead == RowForm::Lead::Key;
    int line = 0;
    SheetFields fields(table, sheet, names_, texts_, code_,
                       [&](const char* set, int owner, const std::string& value) {
                         build_.use({sheet.file, line, set,
                                     owner == -1 ? "" : fmt::format("map:{}", owner), value});
                       });
    build_.offer({rowsOf(sheetName(table)), "", ""});  // there may be none at all
    if (&table == &tables_.m_map) build_.offer({"map row", "", ""});
    for (const Sheet::Column& column : sheet.columns)
      if (!fields.uses(column) && column.name != "label" && !(keyed && column.name == "id"))
        build_.fault(sheet.file, sheet.headLine, "the table has no column " + column.name);

    std::vector<const Sheet::Row*> rows = keyed ? byKey(table, sheet) : inOrder(sheet);
    if (!form.count) rows.resize(1);
    int start = code_.position(), faults = build_.faults();
    if (form.count) code_.u16(static_cast<int64_t>(rows.size()));
    for (size_t i = 0; i < rows.size(); ++i) {
      line = rows[i] ? rows[i]->line : 0;
      lines_[&table].push_back(line);
      try {
        if (rows[i]) offerRow(table, sheet, idOf(table, sheet, *rows[i], i), *rows[i]);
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

  // By which others name a row: its key, else its id where it has one, else its place.
  int idOf(const TableBase& table, const Sheet& sheet, const Sheet::Row& row, size_t place) const {
    const int number = static_cast<int>(place) + table.place.firstKey;
    const Sheet::Column* id = sheet.column("id");
    if (table.place.form.lead == RowForm::Lead::Key || !id || row.cells[id->index].empty())
      return number;
    return static_cast<int>(names_.number(row.cells[id->index], id->set));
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
  for (const NameFile& file : readSharedNames(build)) sheets.push_back(file.path);
  build.product({"resources/Bin/ev_data", "resources/Bin/ev_str_ev_data_jp",
                 "resources/Bin/ev_str_ev_data_en"},
                sheets, [&] { TableWriter(build).run(); });
}
