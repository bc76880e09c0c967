/*
 * Tries the shared layout templates in two ways: each copied alone onto an empty canvas, and then
 * together on one screen that is tapped and dragged. On that screen the layout text does the
 * wiring, and the unique number of a button is what clicked() reports after a tap.
 */
#include "frame/buttons/btn_connector.h"
#include "frame/widgets_test.h"

namespace {

class SharedParts : public WidgetsTest {};

TEST_F(SharedParts, StandOnTheirOwn) {
  // The parts are found by their folder, so a new one is covered without a change here. Nothing is
  // expected of them but to start and run a frame without trouble.
  for (const std::string& path : Assets::resourcesIn("Prefabs/parts")) {
    Object& part = Assets::resource<Template>(path).copy(&canvas(""));
    step();
    part.parent()->destroyNow();
  }
}

// One screen with all of them, as a look at how they go together.
TEST_F(SharedParts, MakeUpAScreen) {
  // The right and left of a btn hold the index of its neighbour in the connector's list: yes is 0
  // and leads to 1, no is 1 and leads back to 0.
  canvas(R"(
    <object name="back" stretch="0"><Image color="#45315c"/></object>
    <BtnConnector init="1">
      <cursor object="cursor" hideWithoutKeys="false" animTarget="cursor/swing" anim="x"/>
      <btn button="yes" right="1"/><btn button="no" left="0"/>
    </BtnConnector>
    <include template="Prefabs/parts/header"><part path="title"><Text text="持ち物"/></part></include>
    <object name="tabs" anchor="0 1" pos="90 -153" size="900 130"><BtnGroupCtrl/>
      <include template="Prefabs/parts/tab" name="tab0" anchor="0 0" pivot="0 0"><Btn_Tab unique="3100" selected="true"/>
        <part path="text"><Text text="武器"/></part></include>
      <include template="Prefabs/parts/tab" name="tab1" anchor="0 0" pivot="0 0" pos="280 0"><Btn_Tab unique="3101"/>
        <part path="text"><Text text="防具"/></part></include>
      <include template="Prefabs/parts/tab" name="tab2" anchor="0 0" pivot="0 0" pos="560 0"><Btn_Tab unique="3102"/>
        <part path="text"><Text text="Accessories"/></part></include>
    </object>
    <include template="Prefabs/parts/window" anchor="0 1" pos="60 -280" size="840 640">
      <include template="Prefabs/parts/slider" name="volume" pos="0 180"><Slider value="0.4"/></include>
      <include template="Prefabs/parts/slider" name="silent" pos="0 80"/>
      <include template="Prefabs/parts/text" stretch="60 60 60 340"><Text text="潮が引いてから四十年、&#10;海の底には灯りがともる。"/></include>
    </include>
    <include template="Prefabs/parts/dialog" pos="440 -60">
      <include template="Prefabs/parts/text" stretch="60 180 60 60"><Text align="center" text="これを捨てますか？"/></include>
      <include template="Prefabs/parts/button" name="yes" pos="-220 -110"><Btn_Down unique="3150"/>
        <part path="text"><Text text="はい"/></part></include>
      <include template="Prefabs/parts/button" name="no" pos="220 -110"><Btn_Down unique="3151" se="1"/>
        <part path="text"><Text text="いいえ"/></part></include>
    </include>
    <include template="Prefabs/parts/cursor"/>)");
  // The connector names buttons and a cursor that come further down in the text, so it is set up
  // after the whole screen has been built.
  component<BtnConnector>("canvas").Initialize();
  wait(0.2);
  screenshot("shared_parts");
  tap(object("yes"));
  wait(0.2);
  EXPECT_EQ(clicked(), "code 3150");
  tap(object("header/back"));
  wait(0.2);
  // This number is not in the text above; it comes with the header template.
  EXPECT_EQ(clicked(), "code 2000");
  tap(object("tab1"));
  EXPECT_EQ(clicked(), "code 3101");
  // The slider starts at 0.4, so a value near 0.5 shows that the handle has followed the drag to
  // the middle of the track.
  drag(placeOf(object("volume/Handle Area/Handle")), placeOf(object("volume/Track")));
  EXPECT_NEAR(component<Slider>("volume").value(), 0.5f, 0.02f);
}
}  // namespace
