#include <fmt/format.h>

#include <set>

#include "content_builder/scripts.h"
#include "content_builder/table_rules.h"
#include "content_builder/table_writer.h"

// The sheets become the game's tables in three steps: all are read and written, the tables are
// checked as a whole, and other files are told what they may name.

namespace {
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

// What other files may name. Rows are offered even if their cells are wrong: who names them isn't.
class TableNotes {
 public:
  TableNotes(Build& build, const SheetFolder& sheets, const MasterTables& tables)
      : build_(build), sheets_(sheets), tables_(tables) {}

  void offerRows() const {
    build_.offer(Notes::list("map row"));
    build_.offer(Notes::list("battle"));
    for (const TableBase* table : tables_.all) {
      build_.offer(Notes::list(rowsOf(sheetName(*table))));
      const Sheet& sheet = sheets_.of(*table);
      for (size_t i = 0; i < sheet.rows.size(); ++i) try {
          offerRow(*table, sheet, sheet.rows[i], static_cast<int>(i));
        } catch (const ContentError&) {  // its writer has told
        }
    }
  }

  void offerShops() const {
    std::set<int> shops;
    for (const ShopRow& row : tables_.m_shop)
      for (int shop = 0; shop < std::ssize(row.shops.all); ++shop)
        if (row.shops[shop]) shops.insert(shop);
    for (const int shop : shops) build_.offer({"shop", "", std::to_string(shop)});
  }

  // What is looked for in the scenery may lie in it.
  void placeChests(const TableWriter& writer) const {
    for (int id = 0; id < tables_.m_trsr.len(); ++id) {
      const TreasureRow& chest = tables_.m_trsr[id];
      if (const int line = writer.lineOf(tables_.m_trsr, id))
        build_.notes().places.push_back({sheets_.of(tables_.m_trsr).file,
                                         line,
                                         {std::to_string(chest.map), "map"},
                                         chest.x,
                                         chest.y,
                                         fmt::format("chest {}", id),
                                         !chest.invisible_free});
    }
  }

 private:
  void offerRow(const TableBase& table, const Sheet& sheet, const Sheet::Row& row,
                int place) const {
    auto cell = [&](const char* column) {
      const Sheet::Column* found = sheet.column(column);
      return found ? row.cells[found->index] : "";
    };
    auto number = [&](const char* column) {
      const Sheet::Column* found = sheet.column(column);
      return std::to_string(sheets_.names().number(cell(column), found ? found->set : ""));
    };
    // Others name a row by its id where it has one, else by its place.
    const std::string id = cell("id").empty() ? std::to_string(place) : number("id");
    const std::string res = cell("res");
    build_.offer({rowsOf(sheetName(table)), "", id, res});
    if (&table == &tables_.m_map) build_.offer({"map row", "", res});
    if (holdsItems(table)) build_.offer({"item", "", id});
    if (&table != &tables_.m_encnt_tbl) return;
    build_.offer({"battle", "", std::to_string(place)});
    build_.offer({"formation group", "", number("ctrl")});
    build_.offer({"formation", number("ctrl"), id});
  }

  Build& build_;
  const SheetFolder& sheets_;
  const MasterTables& tables_;
};

void makeTables(Build& build) {
  MasterTables tables;
  const int faults = build.faults();
  const SheetFolder sheets(build, tables);
  const TableNotes notes(build, sheets, tables);
  notes.offerRows();
  TableWriter writer(build, sheets);
  writer.run(tables);
  if (build.faults() > faults) return build.offer(Notes::anything("shop"));

  checkTables(tables, [&](const TableBase& table, int row, const std::string& reason) {
    if (const int line = writer.lineOf(table, row))
      build.fault(sheets.of(table).file, line, reason);
  });
  notes.offerShops();
  notes.placeChests(writer);
  if (build.faults() == faults) writer.save();
}
}  // namespace

void buildTables(Build& build) {
  std::vector<Build::Path> sheets = build.files("tables", ".tsv");
  if (sheets.empty()) return;
  for (const NameFile& file : readSharedNames(build)) sheets.push_back(file.path);
  build.product({"resources/Bin/ev_data", "resources/Bin/ev_str_ev_data_jp",
                 "resources/Bin/ev_str_ev_data_en"},
                sheets, [&] { makeTables(build); });
}
