#pragma once
#include "data/load_data_manager.h"
#include "data/table_bytes.h"
#include "support/game_test.h"

// The stored order of tables, on rows whose numbers count up: a field that is read from the wrong
// place gives a wrong number.
class StoredOrderTest : public GameTest {
 protected:
  // Words from `first` on, `count` of them.
  TableBytes& up(int first, int count) {
    for (int i = 0; i < count; ++i) bytes.h({first + i});
    return bytes;
  }
  void load(int opcode) {
    data.Load(opcode, bytes);
    EXPECT_TRUE(bytes.atEnd()) << "opcode " << opcode;
  }

  LoadDataManager data;
  TableBytes bytes;
};
