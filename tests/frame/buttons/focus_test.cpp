/*
 * Checks how keys move a cursor between buttons that are linked as a graph, and when that clicks
 * them. graph() builds the buttons and links and initialises the connector; key() then plays one
 * whole key press and returns the button on which the cursor ends. The fade and swing of the
 * cursor are tested at the end.
 */
#include "frame/buttons/btn_connector.h"
#include "frame/input/game_pad_manager.h"
#include "frame/widgets_test.h"

namespace {

class Focus : public WidgetsTest {
 protected:
  Focus() { ui->object().add<GamePadManager>(); }

  // Buttons 0 to n - 1, select indices alike, and a graph.
  BtnConnector& graph(int buttons, const std::string& cursor, const std::string& nodes) {
    std::string objects;
    for (int i = 0; i < buttons; ++i)
      objects += "<object name='" + std::to_string(i) + "' size='100 100' pos='" +
                 std::to_string(i * 150 - 600) + " 0'><Image/><Button/>" +
                 "<Btn_Default action='select' select='" + std::to_string(i) + "'/></object>";
    canvas("<BtnConnector init='0'><cursor object='cursor' " + cursor + "/>" + nodes +
           "</BtnConnector><object name='cursor' size='10 10'/>" + objects);
    auto& connector = component<BtnConnector>("canvas");
    connector.Initialize();
    return connector;
  }
  int key(BtnConnector& connector, const std::string& name) {
    hold(name);
    // KeyProc() has to run while the key is down, and the step after letting go makes the next
    // call a fresh press.
    step();
    connector.KeyProc();
    letGo(name);
    step();
    return connector.GetCursorP();
  }
};

TEST_F(Focus, MovesToTheNextUsableButton) {
  BtnConnector& connector = graph(4, "addPos='0 30'", R"(
    <btn button="0" right="1"/><btn button="1" left="0" right="2"/>
    <btn button="2" left="1" right="3"/><btn button="3" left="2"/>)");
  component<Button>("1").interactable = false;
  // Button 1 is unusable, so the move goes on along its right link and ends on 2.
  EXPECT_EQ(key(connector, "Right"), 2);
  EXPECT_EQ(object("cursor").position(), object("2").position() + (Vec2{0, 30}));
  EXPECT_EQ(key(connector, "Up"), 2);
  EXPECT_EQ(clicked(), "-");
  key(connector, "Return");
  EXPECT_TRUE(clicked() == "row 2");
  tap(object("3"));  // the next key goes on from there
  EXPECT_EQ(key(connector, "Left"), 2);
  object("2").setActive(false);
  EXPECT_EQ(key(connector, "Left"), 0);
}

TEST_F(Focus, EntersAGroupAtItsFirstUsableButton) {
  // 0 stands left of the column 1, 2, 3; 4 lies behind it.
  BtnConnector& connector = graph(5, "moveConfirm='true'", R"(
    <btn button="0" right="1"/>
    <btn button="1" attach="B" left="0" right="4" down="2"/>
    <btn button="2" attach="B" left="0" right="4" up="1" down="3"/>
    <btn button="3" attach="B" left="0" right="4" up="2"/>
    <btn button="4" attach="C" left="1"/>)");
  object("1").setActive(false);
  // 1 is hidden, so the cursor enters group B at 2, and moveConfirm clicks it on arrival. Later,
  // with all of B hidden, the way leads through to 4.
  EXPECT_EQ(key(connector, "Right"), 2);
  EXPECT_EQ(clicked(), "row 2");
  connector.Initialize(0);
  object("2").setActive(false);
  object("3").setActive(false);
  EXPECT_EQ(key(connector, "Right"), 4);
}

TEST_F(Focus, ShowsItsCursorOnlyForKeys) {
  // Set before graph(), because Initialize() runs inside it. From then on SetCursorEnable() alone
  // does not show the cursor; it takes a key.
  GamePadManager::m_hardkey_enable = false;
  BtnConnector& connector =
      graph(2, "", R"(<btn button="0" right="1"/><btn button="1" left="0"/>)");
  EXPECT_FALSE(object("cursor").isActive());
  connector.SetCursorEnable(true);
  EXPECT_FALSE(object("cursor").isActive());
  key(connector, "Right");
  EXPECT_TRUE(object("cursor").isActive());
}

TEST_F(Focus, TheBackKeyOfTheScreenBeforeClicksNothing) {
  hold("Escape");
  step();
  // Escape is already down when the connector appears. Only a press that begins afterwards may
  // click button 0, so the key has to be let go first.
  BtnConnector& connector = graph(1, "backKey='true'", R"(<btn button="0"/>)");
  connector.KeyProc();
  EXPECT_EQ(clicked(), "-");
  letGo("Escape");
  step();
  connector.KeyProc();
  key(connector, "Escape");
  EXPECT_EQ(clicked(), "row 0");
}
TEST_F(Focus, ItsCursorFadesInAndSwings) {
  BtnConnector& connector = graph(1, "hideWithoutKeys='false' fade='true'", R"(<btn button="0"/>)");
  const Image& cursor = object("cursor").add<Image>();
  // The image was added after graph() had initialised the connector, so this starts the fade again
  // with the image in place.
  connector.Initialize();
  // The opacity after each frame is 1 divided by the frames left: 1/7, 1/6, 1/5 and so on to 1/2
  // and 1, slow at first and fast at the end.
  for (int left = 7; left > 0; --left) {
    step();
    EXPECT_FLOAT_EQ(cursor.color.a, 1 / static_cast<float>(left));
  }

  Object& mark = Object::create("mark", &object("canvas"));
  const Group& group = mark.add<Group>();
  connector.m_cursor.m_anim_target = &mark;
  using Anim = BtnConnector::eCursorAnim;
  for (const auto& [anim, low, high] : {std::tuple{Anim::Pingpong_X, -15.0f, 15.0f},
                                        {Anim::Pingpong_Y, -15.0f, 15.0f},
                                        {Anim::Pingpong_Alpha, 0.0f, 1.0f}}) {
    connector.m_cursor.m_anim_type = anim;
    float least = 99, most = -99;
    for (int frame = 0; frame < 200; ++frame) {
      step();
      const float now = anim == Anim::Pingpong_X   ? mark.position().x
                        : anim == Anim::Pingpong_Y ? mark.position().y
                                                   : group.opacity;
      least = std::min(least, now);
      most = std::max(most, now);
    }
    // The extremes may fall between two frames, so 8 % of the range is allowed: 0.08 * 30 = 2.4
    // for the places and 0.08 for the opacity.
    EXPECT_NEAR(least, low, 0.08f * (high - low));
    EXPECT_NEAR(most, high, 0.08f * (high - low));
  }
}
}  // namespace
