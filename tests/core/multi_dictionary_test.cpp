/*
 * Equal values under one key are kept separately, and a removed key comes back without its old
 * values.
 */
#include "core/multi_dictionary.h"

#include <gtest/gtest.h>

TEST(MultiDictionary, KeepsEqualValuesUntilTheirKeyGoes) {
  MultiDictionary<int, char> letters;
  letters.Add(1, 'a');
  letters.Add(1, 'a');
  EXPECT_FALSE(letters.RemoveKey(2));
  EXPECT_EQ(letters.GetValuesCount(1), 2);
  EXPECT_TRUE(letters.RemoveKey(1));
  letters.EntryKey(1);
  EXPECT_FALSE(letters.Contains(1, 'a'));
}
