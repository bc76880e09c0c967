/*
 * Checks how Table reads its different layouts, with two small row types and bytes from
 * TableBytes. Each test builds a fresh Tables, feeds it through into() and then looks at rows, at
 * reads outside them or at refused input.
 */
#include <gtest/gtest.h>

#include "data/table_bytes.h"

namespace {
struct SampleRow {
  int16_t id;
  bool on;
  int32_t big;
  std::string name;
  Slots<uint8_t, 2> part;
  void fields(RowFields& f) { f("on", on)("big", big)("name", name)("part", part); }
};
struct ListedRow {
  int16_t id, value;
  void fields(RowFields& f) { f("id", id)("value", value); }
};

struct Tables {
  std::vector<TableBase*> all;
  // The 100 is the key of row 0, so key 103 lands in row 3.
  Table<SampleRow> keyed{all, {1, "KEYED", Keyed, "KEYED", 100}};
  Table<ListedRow> listed{all, {2, "LISTED", Listed}};
  Table<ListedRow> marked{all, {3, "MARKED", Marked}};
  Table<ListedRow> section{all, {4, "SECTION", ListedSection}};
  Table<ListedRow> part{all, {5, "PART", CountedPart}};
  Table<ListedRow> counted{all, {5, "COUNTED", Counted}};
  Table<ListedRow> single{all, {6, "SINGLE", Single}};
};
}  // namespace

TEST(Table, KeyedRowsFillTheRowsOfTheirKeysInAnyOrder) {
  Tables tables;
  TableBytes bytes;
  bytes.h({5});
  bytes.h({103}).b({2}).w({-70000}).t({"three"}).b({7, 255});
  bytes.h({100}).b({1}).w({1}).t({"zero"}).b({1, 2});
  bytes.h({0xFFFF});
  bytes.into(tables.keyed);

  EXPECT_TRUE(bytes.atEnd());
  ASSERT_EQ(tables.keyed.len(), 5);
  EXPECT_EQ(tables.keyed[3].id, 103);
  EXPECT_FALSE(tables.keyed[3].on) << "only 1 is true";
  EXPECT_EQ(tables.keyed[3].big, -70000);
  EXPECT_EQ(tables.keyed[3].name, "three");
  EXPECT_EQ(tables.keyed[3].part[1], 255);
  EXPECT_TRUE(tables.keyed[0].on);
  for (int unnamed : {1, 2, 4}) EXPECT_EQ(tables.keyed[unnamed].name, "") << unnamed;
}

TEST(Table, ReadsOutsideGiveAnEmptyRow) {
  Tables tables;
  TableBytes().h({1, 100}).b({1}).w({5}).t({"a"}).b({1, 2}).h({0xFFFF}).into(tables.keyed);
  for (int row : {-1, 1, 30000}) {
    EXPECT_EQ(tables.keyed[row].big, 0);
    EXPECT_EQ(tables.keyed[row].name, "");
  }
  EXPECT_EQ(tables.keyed[0].part[2], 0);
  EXPECT_EQ(tables.keyed[0].part[-1], 0);
}

TEST(Table, TheOtherFormsEndWhereTheyShould) {
  Tables tables;
  TableBytes bytes;
  // The count says 3 but the end word comes after two rows, so row 2 stays at its defaults. An id
  // of -2 still begins a row; 0xFFFF, which is -1 in 16 bits, ends the list.
  bytes.h({3, 7, 70, -2, 80, 0xFFFF}).into(tables.listed);
  EXPECT_EQ(tables.listed.len(), 3);
  EXPECT_EQ(tables.listed[0].id, 7);
  EXPECT_EQ(tables.listed[1].id, -2);
  EXPECT_EQ(tables.listed[2].value, 0);

  // The 99 in front of the row is passed over; the id is the 7 after it.
  bytes.h({1, 99, 7, 70, 0xFFFF}).into(tables.marked);
  EXPECT_EQ(tables.marked[0].id, 7);

  bytes.h({2, 7, 70, -1, 80, 0xD8F1}).into(tables.section);
  EXPECT_EQ(tables.section[1].id, -1) << "a section has an end word of its own";

  // Here -1 is an ordinary id, since the count alone decides where the rows stop. The counted form
  // also takes the closing 1234, or the atEnd() check below would fail.
  bytes.h({1, 7, 70}).h({1, -1, 80, 1234}).into(tables.part).into(tables.counted);
  EXPECT_EQ(tables.part[0].value, 70);
  EXPECT_EQ(tables.counted[0].id, -1);

  bytes.h({7, 70}).into(tables.single);
  EXPECT_EQ(tables.single[0].value, 70);
  EXPECT_TRUE(bytes.atEnd());
}

TEST(Table, RefusesRowsThatDoNotFitAndKeepsTheOldOnes) {
  Tables tables;
  TableBytes().h({1, 7, 70, 0xFFFF}).into(tables.listed);
  EXPECT_THROW(TableBytes().h({1, 1, 10, 2, 20, 0xFFFF}).into(tables.listed), std::runtime_error);
  EXPECT_EQ(tables.listed[0].id, 7);
  // With one row only key 100 fits. The bytes stop after the key, and reading on would throw
  // std::out_of_range from at(), which is not a runtime_error, so the key itself has to be
  // refused.
  for (int key : {99, 101, -5})
    EXPECT_THROW(TableBytes().h({1, key}).into(tables.keyed), std::runtime_error) << key;
}
