/*
 * Writes a small game to a folder, spoils it and checks what the builder prints on stderr.
 * smallGame gives the files as a map from path to contents, kMistakes lists replacements with the
 * words expected for them, and the fixture Mistakes writes the files and runs buildAll. The output
 * folder is kept between the builds of a test, so a spoiled file is restored and a silent build
 * seen before the next mistake comes. Further tests cover several mistakes together, the files a
 * whole game needs, and the separate text_table program.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "content_builder/build.h"
#include "content_builder/sheet_folder.h"
#include "support/game_test.h"

// A small game in which everything is right, and one mistake in it at a time. Each must be told
// with its file and line, and with what would be right.

namespace fs = std::filesystem;

namespace {
using Files = std::map<std::string, std::string>;

// Reads in binary, since pictures and sounds must come through byte for byte. A file that can't be
// opened gives an empty string.
std::string fromSample(const std::string& file) {
  std::ifstream in(contentFolder() / file, std::ios::binary);
  return {std::istreambuf_iterator<char>(in), {}};
}

Files smallGame() {
  const std::string picture = fromSample("resources/Effects/dot.png");
  const std::string sound = fromSample("groups/Audio_SE/se096.ogg");
  // The map is one row of five cells, 2,1,1,1,1. Tile number 2 is the one with id 1 in the
  // tileset, a wall, so cell 0 is blocked and 1 to 4 are free: location 0 lies on 1, the people on
  // 2 and 3, the warp on 4. The .names files turn names into numbers, so the person guard is 2 and
  // the flag horn is 3. The script town starts with a byte order mark, which the builder has to
  // accept.
  Files files = {
      {"resources/MapData/Town.xml",
       "<MapDataObject tile_map='maps/town'>\n"
       "<start res='town' file='arrive'/>\n"
       "<location id='0' x='1' y='0'/>\n"
       "<warp x='4' to='Town' location='0' flag='horn' icon='0'/>\n"
       "<npc id='1' x='2' y='0'><anim res='XmlAnim_4_who' action='1'/>\n"
       "<event><script res='town' file='arrive'/><flags flags='horn,-4,-horn'/></event></npc>\n"
       "<npc id='guard' x='3' y='0' rect_w='1'/>\n"
       "</MapDataObject>"},
      {"resources/maps/town.tmx",
       "<map width='5' height='1'><tileset source='../tiles/town.tsx'/>\n"
       "<layer name='ground'><data encoding='csv'>2,1,1,1,1</data></layer></map>"},
      {"resources/tiles/town.tsx",
       "<tileset tilewidth='1' columns='2' tilecount='2'>\n"
       "<image source='town.png'/><tile id='1' type='wall'/></tileset>"},
      {"resources/tiles/town.png", picture},
      {"resources/MapDataTemplate/NpcDataTemplate.xml",
       "<MapDataNPCTemplate>\n<npc id='0'/>\n<use coll='true'/>\n</MapDataNPCTemplate>"},
      {"resources/Settings/Audio.xml", "<AudioManagerObject\nse_channelCount='9'/>"},
      {"resources/shaders/plain.glsl", "void main() {\n  result = picture(uv);\n}"},
      {"resources/ui/panel.png", picture},
      {"resources/Prefabs/part.xml",
       "<object>\n<object name='text'><Text id='3'/></object>\n</object>"},
      {"resources/Prefabs/menu.xml",
       "<object>\n"
       "<Image sprite='ui/panel'/>\n"
       "<include template='Prefabs/part'><part path='text'><Text id='4'/></part></include>\n"
       "<object><Button/><Btn_Down unique='2000' se='96'/><Text id='UTIL_OK_ID'/></object>\n"
       "<object><Button/><Btn_Down unique='Menu_Back'/></object>\n"
       "</object>"},
      {"resources/Prefabs/Canvas/canvas_menu.xml",
       "<object>\n<Button/><Btn_Down action='select' group='1' select='8'/>\n</object>"},
      {"groups/Texture/Texture_btl_bg_e_00.png", picture},
      {"groups/Texture/Texture_btl_bg_e_01.png", picture},
      {"groups/Effects/Effects_rain.xml",
       "<effect>\n<part name='drop' sprite='ui/panel'/>\n"
       "<action length='1'><track part='drop'><key time='0'/></track></action></effect>"},
      {"groups/Effects_Enemy/Effects_Enemy_crab.xml", "<effect><action length='1'/></effect>"},
      {"groups/XmlAnim_4/XmlAnim_4_who.xml",
       "<sheet dirs='0'>\n<module rect='0 0 1 1'/>\n"
       "<frame cy='0'><sprite module='0'/></frame>\n"
       "<action><step frame='0'/></action><action><step frame='0'/></action></sheet>"},
      {"groups/XmlAnim_4/XmlAnim_4_who.png", picture},
      {"groups/Audio_BGM/bgm00.ogg", sound},
      {"groups/Audio_BGM/bgm01.ogg", sound},
      {"groups/Audio_SE/se002.ogg", sound},
      {"groups/Audio_SE/se096.ogg", sound},
      {"scripts/flags.names", "name horn = 3\n"},
      {"scripts/people.names", "name guard = 2\n"},
      {"scripts/cave.txt", "event echo"},
      {"scripts/ev_battle.txt", "event EV_CALL"},
      {"scripts/town.txt",
       "\xEF\xBB\xBF"
       "event arrive\n talk 1 1 \"\" \"...\"\n start \"cave\" \"echo\"\n go_to_map_at \"Town\" 0\n"
       " music 1\n sound 96\n shop 1\n battle 20 7\n reward 1 700 1\n join 0\n"
       " create 5 0 1 0 1\n effect_create 0 1 1 0\n"},
      {"tables/interface_texts.tsv", "id\tname\tjp\ten\n0\tPAY\t【金額】\t【金額】\n"},
      {"tables/map_text.tsv", "id\tname_jp\tname_en\n0\t町\tTown\n"},
      {"tables/names.tsv",
       "set\tid\tlabel\neSkl_"
       "Type\t1\tHeal\neMinimapIcon\t0\thome\neTrsr\t0\tItem\neTrsr\t4\tEny\n"},
      {"tables/map_data.tsv", "id\tname_jp\tname_en\tres\tbgm\n0\t町\tTown\tTown\t1\n"},
      {"tables/chara_status.tsv", "id\tname_jp\tname_en\n0\t灯\tEbb\n"},
      {"tables/npc_res.tsv", "id\tres\n0\tXmlAnim_4_who\n"},
      {"tables/effect.tsv", "id\tprefab\n1\tEffects/rain\n"},
      {"tables/enemy.tsv", "id\tname_jp\tname_en\teffect\thp\n0\t蟹\tCrab\tcrab\t80\n"},
      {"tables/encount.tsv", "ctrl\tid\teny0_id\tlabel\n20\t7\t0\tcrabs\n"},
      {"tables/material.tsv", "id\tlabel\tname_jp\tname_en\n700\tshell\t【限定】貝\tShell\n"},
      {"tables/shop.tsv", "item\tshop0\tshop1\nshell\t\t1\n"},
      {"tables/btl_evt.tsv", "id\teventer\n0\tEV_CALL\n"},
      {"tables/quest.tsv",
       "id\tname_jp\tname_en\trelease_flg\tclear_flg\teffect\n"
       "0\t蟹\tCrab\t5\t-horn\tcrab\n"},
      {"tables/warp.tsv", "id\ttext_jp\ttext_en\tflg\tmap\tlocale\n0\t町\tTown\t6\t0\t\n"},
      {"tables/treasure.tsv",
       "id\tmap\tx\ty\titem_type:eTrsr\titem_id\n"
       "0\t0\t1\t0\tItem\tshell\n1\t0\t1\t0\tEny\tcrabs\n"},
      {"tables/btl_bg.tsv", "id\timg\n0\t0\n"},
      {"tables/grow.tsv", "hp\n1\n"},
      {"tables/grow_enemy.tsv", "hp\n1\n"}};
  const MasterTables tables;
  // Sheets not given above are filled in from the list of tables, so that none is missing;
  // try_emplace leaves those that are there as they are. A mistake can take away such a filler
  // too, as the one for tips.tsv does.
  for (const TableBase* table : tables.all)
    files.try_emplace("tables/" + sheetName(*table) + ".tsv", "# nothing yet\n");
  return files;
}

// One row of the table below. The first place where right stands in the file becomes wrong, and an
// empty wrong cuts it out. file must be a key of what smallGame returns.
struct Mistake {
  std::string file, right, wrong;  // what it says in place of what; no `right`: the file is gone
  // Looked for anywhere in the output, so it may leave out the folders in front or stop before
  // wording that doesn't matter, as "Town.xml:8: " does.
  std::string said;
  // Only the row that renames horn to bell needs more. horn is written once on the warp, twice in
  // the event's flags and once in quest.tsv, which makes 4.
  int lines = 1;  // one for a mistake, whatever follows from it
};

// These must stand before kMistakes, whose rows copy them: within one file such objects are
// initialised in the order they are written.
const std::string kMap = "resources/MapData/Town.xml", kTiles = "resources/maps/town.tmx",
                  kScript = "scripts/town.txt", kMenu = "resources/Prefabs/menu.xml";

// right has to be long enough to hit the intended place, as only the first match is replaced. 【金額】
// stands twice on its line, for example, and the line break after it picks the English cell, the
// last one. Where a message lists what there is, it gives the ids and not how many: "shops are 1"
// means that shop 1 is the only one with goods, and "items are 700" that there is just item 700.
const Mistake kMistakes[] = {
    // maps
    {kMap, "<script res='town' file='arrive'/>", "", "Town.xml:6: event script: it has none"},
    {kMap, "file='arrive'/>\n<loc", "file='leave'/>\n<loc",
     "Town.xml:2: the script town has no event leave"},
    {kMap, "flag='horn'", "flag='2000'", "Town.xml:4: there is no flag 2000; flags are 1 to 1439"},
    {kMap, "-4", "-2000", "Town.xml:6: there is no flag 2000"},
    {kMap, "flag='horn'", "flag='hron'",
     "Town.xml:4: warp flag: \"hron\" is no integer and no flag"},
    {kMap, "-horn", "-guard", "Town.xml:6: flags flags: \"-guard\" is no integer and no flag"},
    {"scripts/flags.names", "horn", "bell", "Town.xml:4: warp flag: \"horn\" is no", 4},
    {kMap, "npc id='guard'", "npc id='1'", "Town.xml:7: person 1 is on line 5 already"},
    {kMap, "x='3'", "x='9'",
     "Town.xml:7: person 2 is outside the map Town, which has 5 by 1 cells"},
    {kMap, "x='3'", "x='0'", "Town.xml:7: person 2 is on a blocked cell, 0 0; 1 0 is free"},
    {kMap, "x='1'", "x='0'", "Town.xml:3: location 0 is on a blocked cell"},
    {kMap, "action='1'", "action='2'",
     "Town.xml:5: the figure XmlAnim_4_who has no action 2; actions are 0 to 1"},
    {kMap, "_who", "_whom", "Town.xml:5: there is no figure XmlAnim_4_whom; is it XmlAnim_4_who?"},
    {kMap, "location='0'", "location='4'",
     "Town.xml:4: the map Town has no location 4; locations are 0"},
    {kMap, "to='Town'", "to='Tow'", "Town.xml:4: there is no map Tow; is it Town?"},
    {kMap, "warp x='4'", "warp x='2'",
     "Town.xml:4: location 0 of the map Town lies on or beside its way to Town (line 4)"},
    {kMap, "</Map", "</map", "Town.xml:8: "},
    {kTiles, "<layer name='ground'><data encoding='csv'>2,1,1,1,1</data></layer>", "",
     "maps/town.tmx:1: map: it has no layer of tiles"},
    {kTiles, "2,1,1", "2,1,0", "Town.xml:1: town.tmx has no ground at 2 0, where one can walk"},
    {kTiles, "2,1", "1", "maps/town.tmx:2: ground: it has 4 tiles in place of 5"},
    {"resources/tiles/town.tsx", "town.png", "lost.png",
     "tiles/town.tsx:2: image: the picture lost.png is missing"},
    {"tables/map_data.tsv", "Town\tTown", "Town\t",
     "no line of tables/map_data.tsv has the res Town"},
    {kMap, "", "", "map_data.tsv:2: there is no map Town"},

    // scripts
    {kScript, "talk 1", "talk 99",
     "town.txt:2: nobody on the map Town has the number 99; its people are 1 to 2"},
    {kScript, "\"...\"", "\"\x8A\x43\"", "town.txt:2: the file isn't in UTF-8"},
    {kScript, "music 1", "if hron\n else\n end", "town.txt:5: the flag must be a number, not hron"},
    {kScript, "music 1", "flag_on 2000", "town.txt:5: there is no flag 2000"},
    {kScript, "\"Town\" 0", "\"Nowhere\" 0", "town.txt:4: there is no map Nowhere"},
    {kScript, "music 1", "music 40",
     "town.txt:5: there is no music 40; pieces of music are 0 to 1"},
    {kScript, "sound 96", "sound 400", "town.txt:6: there is no sound 400"},
    {kScript, "shop 1", "shop 12", "town.txt:7: there is no shop 12; shops are 1"},
    {kScript, "battle 20 7", "battle 20 8", "town.txt:8: the group 20 has no formation 8"},
    {kScript, "battle 20 7", "battle 21 7", "town.txt:8: there is no formation group 21"},
    {kScript, "reward 1 700", "reward 1 799", "town.txt:9: there is no item 799"},
    {kScript, "join 0", "join 40", "town.txt:10: there is no character 40"},
    {kScript, "create 5 0", "create 5 9", "town.txt:11: there is no figure 9"},
    {kScript, "1 0 1\n", "1 0 7\n", "town.txt:11: the figure XmlAnim_4_who has no action 7"},
    {kScript, "effect_create 0 1", "effect_create 0 99", "town.txt:12: there is no effect 99"},
    {kScript, "\"Town\" 0", "\"Town\" 5", "town.txt:4: the map Town has no location 5"},
    {kScript, "\"echo\"", "\"nothing\"", "town.txt:3: the script cave has no event nothing"},
    {"scripts/ev_battle.txt", "", "", "btl_evt.tsv:2: there is no script ev_battle"},

    // tables
    {"tables/quest.tsv", "\t5\t", "\t2000\t", "quest.tsv:2: there is no flag 2000"},
    {"tables/quest.tsv", "horn", "hron",
     "quest.tsv:2: \"hron\" is neither a number nor a name of flag"},
    {"tables/quest.tsv", "crab", "crabb",
     "quest.tsv:2: there is no figure for battles crabb; is it crab?"},
    {"tables/warp.tsv", "\t6\t", "\t2000\t", "warp.tsv:2: there is no flag 2000"},
    {"tables/warp.tsv", "0\t\n", "0\t8\n", "warp.tsv:2: the map Town has no location 8"},
    {"tables/map_data.tsv", "Town\t1", "Town\t44", "map_data.tsv:2: there is no music 44"},
    {"tables/treasure.tsv", "1\t0", "1\t7", "treasure.tsv:2: chest 0 is outside the map Town"},
    {"tables/treasure.tsv", "1\t0", "0\t0", "treasure.tsv:2: chest 0 is on a blocked cell"},
    {"tables/treasure.tsv", "shell", "708", "treasure.tsv:2: there is no item 708; items are 700"},
    {"tables/treasure.tsv", "crabs", "900", "treasure.tsv:3: there is no battle 900"},
    {"tables/treasure.tsv", "crabs", "shell",
     "treasure.tsv:3: \"shell\" is neither a number nor a name of battle"},
    {"tables/map_text.tsv", "0\t町\tTown\n", "", "map_data.tsv:2: map_text has no name"},
    {"tables/enemy.tsv", "80", "-80", "enemy.tsv:2: hp: -80 is not within 1 to"},
    {"groups/Texture/Texture_btl_bg_e_00.png", "", "",
     "btl_bg.tsv:2: there is no picture of a battle's background 0"},
    {"tables/interface_texts.tsv", "【金額】\n", "【金頟】\n",
     "interface_texts.tsv:2: 【金額】 is missing in English"},
    {"tables/interface_texts.tsv", "【金額】\n", "Pay\n", "interface_texts.tsv:2: 【金額】"},
    {"tables/enemy.tsv", "\tCrab", "", "enemy.tsv:2: 4 cells for 5 columns"},
    {"tables/shop.tsv", "shell", "5", "shop.tsv:2: there is no item 5; items are 700"},
    {"tables/shop.tsv", "shell", "shall", "shop.tsv:2: \"shall\" is neither a number nor a name"},
    {"tables/effect.tsv", "Effects/rain", "Effects/lost",
     "effect.tsv:2: there is no effect Effects/lost"},
    {"tables/tips.tsv", "", "", "tips.tsv: the sheet is missing"},
    {"tables/names.tsv", "Heal", "Heel", "names.tsv:2: eSkl_Type has no Heel in the code"},
    {"tables/names.tsv", "1", "2", "names.tsv:2: Heal is 1 in the code"},

    // layouts
    {kMenu, "<Button/>", "<Buton/>", "menu.xml:4: there is no component type Buton"},
    {kMenu, "sprite=", "sprit=", "menu.xml:2: Image sprit: there is no such field"},
    {kMenu, "</object>\n</object>", "</object>\n", "menu.xml:"},
    {kMenu, "path='text'", "path='txt'",
     "menu.xml:3: Prefabs/part has no part \"txt\"; there are text"},
    {kMenu, "ui/panel", "ui/panels", "menu.xml:2: there is no resource ui/panels; is it ui/panel?"},
    {kMenu, "Prefabs/part", "Prefabs/parts",
     "menu.xml:3: there is no resource Prefabs/parts; is it Prefabs/part?"},
    {kMenu, "id='4'", "id='99999'", "menu.xml:3: there is no text 99999; texts are 0 to"},
    {kMenu, "unique='2000'", "unique='77'", "menu.xml:4: there is no button code 77"},
    {kMenu, "UTIL_OK", "UTIL_OKAY",
     "menu.xml:4: Text id: \"UTIL_OKAY_ID\" is no integer and no text"},
    {kMenu, "Menu_Back", "Menu_Bakc",
     "menu.xml:5: Btn_Down unique: \"Menu_Bakc\" is no integer and no button"},
    {"resources/Prefabs/part.xml", "<Text id='3'/>", "<Txt/>",
     "part.xml:2: there is no component type Txt"},

    {kMenu, "</object>\n</object>", "</object>\n<TipsTicker/></object>",
     "menu.xml:6: TipsTicker needs text"},
    {kMenu, "<Button/><Btn_Down unique='2000'", "<Btn_Down unique='2000'",
     "menu.xml:4: Btn_Down needs a Button beside it"},
    {"resources/Prefabs/Canvas/canvas_menu.xml", "select='8'", "select='12'",
     "canvas_menu.xml:2: there is no menu screen 12; menu screens are 0 to 10"},

    // other files
    {"groups/Effects/Effects_rain.xml",
     "sprite=", "sprit=", "Effects_rain.xml:2: part sprit: there is no"},
    {"groups/Effects/Effects_rain.xml", "part='drop'", "part='drip'",
     "Effects_rain.xml:3: the effect Effects_rain has no part drip; is it drop?"},
    {"groups/XmlAnim_4/XmlAnim_4_who.xml", "<frame cy", "<frme cy", "XmlAnim_4_who.xml:3: "},
    {"groups/XmlAnim_4/XmlAnim_4_who.png", "", "", "XmlAnim_4_who.png is missing"},
    {"resources/Settings/Audio.xml", "se_ch", "ch",
     "Audio.xml:1: AudioManagerObject channelCount: there is no such field"},
    {"resources/shaders/plain.glsl", "main", "man", "plain.glsl:1: "},
    {"resources/shaders/plain.glsl", "picture", "pictur", "plain.glsl:2: "},
    {"resources/MapDataTemplate/NpcDataTemplate.xml", "coll=", "col=", "NpcDataTemplate.xml:3: "},
    {"resources/ui/panel.png", "", "",
     "Effects_rain.xml:2: there is no resource ui/panel (also menu.xml:2)"},
    {"resources/ui/panel.png", "PNG", "GNP", "panel.png: "},
    {"groups/Audio_SE/se096.ogg", "OggS", "Oggs", "se096.ogg: "},
    {"groups/Audio_SE/se096.ogg", "", "", "there is no sound 96; sounds are 2 (also town.txt:6)"},
};

// Each test gets a folder with the whole small game in it, which the destructor removes. build can
// be called repeatedly, with write or fs::remove in between, and each time finds the output of the
// build before.
class Mistakes : public testing::Test {
 protected:
  Mistakes() {
    std::string pattern = (fs::temp_directory_path() / "mistakes_test_XXXXXX").string();
    folder = mkdtemp(pattern.data());
    // game is filled already, though it is declared further down: members are initialised before
    // the body of the constructor runs.
    for (const auto& [file, text] : game) write(file, text);
  }
  ~Mistakes() override { fs::remove_all(folder); }

  void write(const std::string& file, const std::string& text) {
    const fs::path path = folder / "content" / file;
    fs::create_directories(path.parent_path());
    // Binary keeps pictures, sounds and the bytes of one mistake that aren't UTF-8 as they are.
    // The stream closes at the end of the statement, so the file is complete before a build reads
    // it.
    std::ofstream(path, std::ios::binary) << text;
  }
  // What the builder says; nothing when all is right.
  std::string build() {
    testing::internal::CaptureStderr();
    Build build(folder / "content", folder / "out");
    buildAll(build);
    const std::string said = testing::internal::GetCapturedStderr();
    // A fault without a message fails here, and so does a message without a fault, whatever the
    // calling test looks for.
    EXPECT_EQ(build.faults() == 0, said.empty()) << said;
    return said;
  }

  const Files game = smallGame();
  fs::path folder;
};
}  // namespace

TEST_F(Mistakes, AreNamedWithFileAndLine) {
  // If the unspoiled game already gave messages, those of the mistakes would prove nothing, so the
  // test ends here in that case.
  ASSERT_EQ(build(), "");
  for (const auto& [file, right, wrong, said, lines] : kMistakes) {
    std::string text = game.at(file);
    if (right.empty()) {
      fs::remove(folder / "content" / file);
    } else {
      // When the small game is edited, a row's right may no longer be found. Then there is nothing
      // to spoil, and the test stops and names the row.
      ASSERT_NE(text.find(right), text.npos) << file << " has no " << right;
      write(file, text.replace(text.find(right), right.size(), wrong));
    }
    const std::string told = build();
    EXPECT_NE(told.find(said), told.npos) << "expected: " << said << "\nsaid: " << told;
    // Each message is one line, so this also catches messages that merely follow from the mistake.
    // With Town.xml gone, the script, the chests and the warp table all lead to a map that isn't
    // there, yet one line is expected. A missing picture or sound that is used in two places is
    // told once as well, with the second place after "also".
    EXPECT_EQ(std::ranges::count(told, '\n'), lines) << told;
    EXPECT_EQ(build(), told) << "it is told again as long as it is there";
    // This also brings back a file that was removed, so the next row starts from the whole game
    // again.
    write(file, game.at(file));
    ASSERT_EQ(build(), "") << "after " << said;
  }
}

TEST_F(Mistakes, AreToldAllAtOnce) {
  write(kMap, "<MapDataObject/>");
  write(kScript, "event arrive\n music 40\n dance\n");
  write(kMenu, "<object><Text id='99999'/></object>");
  const std::string said = build();
  for (const char* part :
       {"Town.xml:1: the map names no tile_map", "town.txt:2: there is no music 40",
        "town.txt:3: there is no command dance", "menu.xml:1: there is no text"})
    EXPECT_NE(said.find(part), said.npos) << said;
}

// Only a whole game has scenes; then all that code asks for must be there.
TEST_F(Mistakes, IncludeWhatCodeLooksForInVain) {
  // One empty scene is enough for the game to count as whole. As this file is there, it mustn't be
  // among those reported, which the last check confirms.
  write("resources/unique/Scenes/Map.xml", "<scene/>");
  const std::string said = build();
  // The two parts that end with a line break fix the end of their message too: no place that uses
  // the event or the sound follows, because it is the code that asks for them.
  for (const char* part :
       {"unique/Scenes/Battle.xml: the file is missing; the game shows this layout",
        "Prefabs/Canvas/canvas_item.xml: the file is missing",
        "Prefabs/Help/help_01_field.xml: the file is missing",
        "the game needs the event EV_BOSS of the script ev_RogueLike\n",
        "Audio_SE/se055.ogg: the file is missing; it is sound 55\n"})
    EXPECT_NE(said.find(part), said.npos) << part << said;
  EXPECT_EQ(said.find("unique/Scenes/Map.xml"), said.npos);
}

TEST(InterfaceTexts, AreReadWhateverTheEditorWrote) {
  std::string pattern = (fs::temp_directory_path() / "texts_test_XXXXXX").string();
  const fs::path folder = mkdtemp(pattern.data());
  // Writes the sheet, runs the text_table program on it and returns the two files it made as one
  // string. Each call writes over the files of the call before.
  auto made = [&](const std::string& sheet) {
    std::ofstream(folder / "sheet.tsv", std::ios::binary) << sheet;
    const fs::path tool = contentFolder().parent_path() / "text_table";
    // The command changes into the folder first, where a relative path to the program would lead
    // elsewhere, so the path is made absolute.
    const std::string command = fmt::format("cd {} && {} sheet.tsv names.inc texts.inc",
                                            folder.string(), fs::absolute(tool).string());
    // If a run failed, the files of the run before could still be there and the comparison below
    // would pass on them.
    EXPECT_EQ(std::system(command.c_str()), 0);
    return readText(folder / "names.inc") + readText(folder / "texts.inc");
  };
  const std::string plain = made("id\tname\tjp\ten\n0\tOK\t\xE3\x81\xAF\xE3\x81\x84\tYes\n");
  // Two empty results would be equal as well, so the first must hold something.
  EXPECT_FALSE(plain.empty());
  // The same sheet with a byte order mark in front and CR LF at the line ends, which must change
  // neither file.
  EXPECT_EQ(made("\xEF\xBB\xBFid\tname\tjp\ten\r\n0\tOK\t\xE3\x81\xAF\xE3\x81\x84\tYes\r\n"),
            plain);
  // Reached even after a failed check, since EXPECT goes on where ASSERT would leave the test.
  fs::remove_all(folder);
}
