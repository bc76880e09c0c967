/*
 * Builds tab-separated sheets into the game's binary tables and reads them back through
 * LoadDataManager. A test writes its sheets into a temporary content folder, calls faults() to run
 * the build and fetch what it printed, and then load() to start the managers on the output. load()
 * reads the files that faults() has written, so this order is fixed. Refused sheets must give
 * their message and leave no ev_data behind.
 */
#include <fstream>

#include "content_builder/build.h"
#include "data/load_data_manager.h"
#include "frame/locale/locale_manager.h"
#include "script/event_manager.h"
#include "support/game_test.h"

namespace fs = std::filesystem;

namespace {
class TableSheets : public GameTest {
 protected:
  TableSheets() {
    // mkdtemp replaces the six X in place, so it needs a writable string, and the folder it
    // creates belongs to this one test.
    std::string pattern = (fs::temp_directory_path() / "sheets_test_XXXXXX").string();
    folder = mkdtemp(pattern.data());
    fs::create_directories(folder / "content/tables");
  }
  ~TableSheets() override { fs::remove_all(folder); }

  void sheet(const std::string& name, const std::string& text) {
    std::ofstream(folder / "content/tables" / (name + ".tsv")) << text;
  }
  std::string faults() {
    // The build reports on stderr, so the capture spans both buildTables and finish(). An empty
    // result means that nothing was refused.
    testing::internal::CaptureStderr();
    Build build(folder / "content", folder / "out");
    buildTables(build);
    build.finish();
    return testing::internal::GetCapturedStderr();
  }
  // Starts the game's managers on what was built and loads all tables.
  LoadDataManager& load(int language = eLocaleLanguage::JP) {
    // These become resources before AllLoading runs, since the managers look for them there.
    for (const char* name : {"ev_data", "ev_str_ev_data_jp", "ev_str_ev_data_en"}) {
      auto asset = std::make_unique<BytesAsset>();
      asset->bytes = readWholeFile(folder / "out/resources/Bin" / name).value();
      resource(std::string("Bin/") + name, std::move(asset));
    }
    Object& managers = Object::create("managers");
    managers.add<LocaleManager>();
    Language::set(language);
    managers.add<EventManager>();
    auto& data = managers.add<LoadDataManager>();
    // Loading is a routine that works in steps; it is run to its end here, so the caller gets
    // complete tables.
    Routine loading = data.AllLoading();
    while (loading.step()) {
    }
    return data;
  }

  fs::path folder;
};
}  // namespace

TEST_F(TableSheets, BecomeTheTablesThatTheGameReads) {
  sheet("names", "set\tid\tlabel\neSkl_Type\t1\tHeal\n");
  // The order of rows is free: id 2 stands before id 0, and the table still gets 3 rows with an
  // empty one for id 1. The ? after a column lets a row end before it, as bump does with 4 of 7
  // cells. Heal becomes 1 through the names sheet.
  sheet("skill",
        "# comment\n"
        "id\tlabel\tname_jp\tname_en\ttype:eSkl_Type?\teff1_val2\teff1_power_sts_val\n"
        "\n"
        "2\tmend\tつくろい\tMend\tHeal\t-70000\t9\n"
        "0\tbump\t体当たり\tBump\n");
  // The header skl:skill has the cell looked up among the labels of the skill sheet, so mend
  // becomes 2.
  sheet("weapon", "id\tname_jp\tname_en\tskl:skill\n1\tかぎ\tHook\tmend\n");
  ASSERT_EQ(faults(), "");

  LoadDataManager& data = load(eLocaleLanguage::EN);
  EXPECT_EQ(data.m_skl.len(), 3);
  EXPECT_EQ(data.Skl_GetName(0), "Bump");
  EXPECT_EQ(data.Skl_GetType(2), 1);
  // This value needs more than 16 bits. The range depends on the column: hit refuses 40000 in the
  // test of faults.
  EXPECT_EQ(data.Skl_Eff_GetVal(2, 1, 2), -70000);
  EXPECT_EQ(data.Skl_Eff_GetPowerStsVal(2, 1), 9);
  EXPECT_EQ(data.Skl_Eff_GetPowerStsVal(2, 0), 0);
  EXPECT_EQ(data.m_skl[1].derive_id, -1) << "a number left out is a row of empty cells";
  EXPECT_EQ(data.Wpn_GetSkl(0, 1), 2);
  // A table without a sheet is still there, with no rows.
  EXPECT_EQ(data.m_matl.len(), 0);
}

// A row that is put in moves the others, and no chest shall hold another one's fight.
TEST_F(TableSheets, ChestsKeepWhatTheyNameByLabel) {
  sheet("names", "set\tid\tlabel\neTrsr\t0\tItem\neTrsr\t4\tEny\neTrsr\t5\tVarnek\n");
  sheet("encount", "ctrl\tid\tlabel?\n1\t1\n1\t2\n9\t7\tcrabs\n");
  sheet("varnek", "id\tlabel\n3\tcrabs\n");
  sheet("armor", "id\tlabel\n102\tcrabs\n");
  // The label crabs stands in three sheets, and item_type says which one counts. An Eny chest gets
  // the row in encount, 2 counted from 0, and not the 7 of its id column. A Varnek chest gets 3
  // and an Item chest 102.
  sheet("treasure",
        "id\titem_type:eTrsr\titem_id\n0\tEny\tcrabs\n1\tVarnek\tcrabs\n2\tItem\tcrabs\n");
  ASSERT_EQ(faults(), "");
  LoadDataManager& data = load();
  EXPECT_EQ(data.Trsr_GetItemID(0), 2);
  EXPECT_EQ(data.Trsr_GetItemID(1), 3);
  EXPECT_EQ(data.Trsr_GetItemID(2), 102);
}

TEST_F(TableSheets, RefuseWhatDoesNotFit) {
  struct Case {
    const char *sheet, *text, *fault;
  };
  for (Case c : {
           Case{"skill", "id\tpowr\n", "skill.tsv:1: the table has no column powr"},
           {"skill", "id\thit\n0\t40000\n", "skill.tsv:2: hit: 40000 is not within"},
           {"skill", "id\thit\n0\tmany\n", "skill.tsv:2: \"many\" is no number"},
           {"skill", "id\ttype:eSkl_Type\n0\tHeel\n", "neither a number nor a name of eSkl_Type"},
           {"skill", "id\tname_jp\tname_en\n0\t名\t\n", "the text is missing in one language"},
           {"skill", "id\thit\n0\t1\n0\t2\n", "skill.tsv:3: line 2 has that id"},
           {"skill", "id\thit\n0\t1\t2\n", "more cells than columns"},
           {"skill", "id\thit\thit\n", "two columns hit"},
           {"armor", "id\n99\n", "id must be a number from 100"},
           {"learning", "id\tsort\n-1\t1\n", "means the end of the table"},
           {"constant", "id\tvalue\tdivisor\n0\t1\t0\n", "constant.tsv:2: the divisor is 0"},
           {"map_data", "id\n0\n2\n", "map_data.tsv:3: the id of a map must be its row"},
           {"gacha", "table\n0\n0\n0\n0\n0\n0\n0\n0\n0\n0\n0\n0\n0\n0\n0\n0\n",
            "gacha.tsv:17: a box holds 15 prizes at most"},
           {"exp", "id\tneed\teny_cnt\n1\t4\n", "exp.tsv:2: 2 cells for 3 columns"},
           {"weapon", "\xEF\xBB\xBF# note\nid\tskl\n0\tmany\n",
            "weapon.tsv:3: \"many\" is no number"},
           {"skil", "id\n", "there is no such table"},
           {"skill", "id\tname_jp\tname_en\n0\t\x8A\x43\tSea\n", "skill.tsv:2: the file isn't in"},
           {"gacha", "table\n1\n1\n1\n1\n1\n1\n1\n1\n1\n1\n1\n1\n1\n1\n1\n2\n1\n",
            "gacha.tsv:18: a box holds 15 prizes at most"},
       }) {
    // A sheet left from the case before would be built again and bring its own faults along.
    fs::remove_all(folder / "content/tables");
    fs::create_directories(folder / "content/tables");
    sheet(c.sheet, c.text);
    EXPECT_NE(faults().find(c.fault), std::string::npos) << c.fault;
    EXPECT_FALSE(fs::exists(folder / "out/resources/Bin/ev_data"));
  }
}
