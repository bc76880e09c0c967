/*
 * Opens the list window from its real template and chooses rows by touch, by key and with the back
 * button. The helpers feed one input, let frames pass and hand back the row that List_InputProcess
 * reported, or -1 if there was none. Block numbers are looked up from the row afterwards.
 */
#include "frame/input/game_pad_manager.h"
#include "frame/widgets_test.h"
#include "frame/windows/item_ui_data_view.h"
#include "frame/windows/list_controller.h"
#include "progress/player_state.h"

namespace {

// The window in which scripts let the player choose, as the game shows it.
class ListWindow : public WidgetsTest {
 protected:
  ListWindow() { open(960, 540); }

  void open(int width, int height) {
    EngineOptions options = standardOptions();
    options.width = width;
    options.height = height;
    restart(options);
    Object& root = Assets::resource<Template>("Prefabs/UIManager").copy();
    ui = root.get<UIManager>();
    root.add<GamePadManager>();
    step(2);
  }
  void show(int rows) {
    std::vector<std::string> titles;
    std::vector<int> blocks;
    for (int i = 0; i < rows; ++i) {
      titles.push_back((i % 2 ? "Lighthouse " : "灯台の話 ") + std::to_string(i));
      // Row i leads to block 10 + i, and 77 is the block for going back, so the two can't be mixed
      // up.
      blocks.push_back(10 + i);
    }
    ui->List_Register(0, 0, titles, blocks, 77);
    run(3);
  }
  // Polls after every frame, since a choice may be reported in any one of them, and keeps the
  // last.
  int run(int frames = 1) {
    int chosen = -1;
    while (frames-- > 0) {
      step();
      if (int row = ui->List_InputProcess(); row >= 0) chosen = row;
    }
    return chosen;
  }
  int key(const std::string& name) {
    hold(name);
    int chosen = run();
    letGo(name);
    // The choice may come while the key is down or after it is let go; as -1 is below every row,
    // the larger value is the choice.
    return std::max(chosen, run(10));
  }
  int finger(const Object& at) {
    tap(at);
    return run(10);
  }
  Object& row(int number) {
    // Looks by the number a node carries at the moment, because rows out of view may have no node.
    for (ListBtn* btn : object("content").allBelow<ListBtn>())
      if (btn->m_self_p == number) return btn->object();
    throw std::runtime_error("row " + std::to_string(number) + " isn't there");
  }
};

TEST_F(ListWindow, IsUsedByTouch) {
  EXPECT_FALSE(ui->List_IsEnabled());
  show(30);
  EXPECT_TRUE(ui->List_IsEnabled());
  EXPECT_EQ(finger(row(3)), -1) << "the first touch only selects";
  EXPECT_EQ(finger(row(3)), 3);
  EXPECT_EQ(ui->List_Jump(3), 13);
  EXPECT_EQ(ui->List_Back(), 77);
  drag(placeOf(row(4)), placeOf(row(4)) + Vec2{0, 150});
  // Lets the scrolling come to rest, so that the row is found where it stays.
  run(90);
  EXPECT_EQ(finger(row(8)), -1);
  EXPECT_EQ(finger(row(8)), 8);
  // Going back is reported as the last row, here 29 of 30.
  EXPECT_EQ(finger(object("window/back")), 29);
  ui->List_SetEnable(false);
  EXPECT_FALSE(object("Canvas_List").isActive());
}

TEST_F(ListWindow, IsUsedByKeys) {
  show(30);
  EXPECT_EQ(key("Return"), 0);
  EXPECT_EQ(key("Up"), -1);  // round to the end, whose row has no node yet
  EXPECT_EQ(key("Return"), 29);
  for (int i = 0; i < 12; ++i) EXPECT_EQ(key("Up"), -1);
  // Twelve steps up from row 29 end on 17.
  EXPECT_EQ(key("Return"), 17);
  // Touch and keys share one selection: after a touch on 19, Down leads to 20.
  finger(row(19));
  key("Down");
  EXPECT_EQ(key("Return"), 20);
  EXPECT_EQ(key("Escape"), 29);
}

TEST_F(ListWindow, ShowsThatThereIsNothingToChoose) {
  show(0);
  EXPECT_EQ(component<Text>("content/0").text(), "なし");
  EXPECT_EQ(finger(row(0)), -1);
  // A second touch, which would choose an ordinary row, still gives nothing here.
  EXPECT_EQ(finger(row(0)), -1);
  EXPECT_EQ(finger(object("window/back")), -1);
  show(2);
  // The first row is selected from the start, so a single touch chooses it.
  EXPECT_EQ(finger(row(0)), 0);
}

TEST_F(ListWindow, FitsEveryDisplay) {
  for (auto [width, height] : {std::pair{1920, 1080}, {1440, 1080}, {2400, 1080}}) {
    open(width, height);
    show(30);
    key("Down");
    key("Down");
    run(10);
    screenshot("list_window_" + std::to_string(width));
    // The frontmost thing hit at the middle of each part must belong to it, so nothing may cover
    // it on a display of this shape.
    for (const char* part : {"window/back", "bar/handle"})
      EXPECT_TRUE(Pointer::hitsAt(placeOf(object(part))).front()->isBelow(object(part))) << part;
  }
}

TEST(ItemIcons, KeepTheirKindsApart) {
  using namespace ItemUIDataView;
  using Sav = PlayerState::eItem_Type;
  // Turning a kind into an item type and back must give the same kind, except for Max, which
  // becomes None.
  for (int kind = Sav::None; kind <= Sav::Psv; ++kind)
    EXPECT_EQ(GetSavType(GetItemType(kind)), kind == Sav::Max ? Sav::None : kind);
  EXPECT_EQ(GetSavType(eItemType::Skl), Sav::None);
  EXPECT_EQ(GetItemType_Eqp(eItemType::Matl), eItemType::None);
  EXPECT_EQ(GetEqpType(eItemType::Matl), 0);
}
}  // namespace
