/*
 * Checks how machines, guns, effects, drawing orders and cursors come out of the data while the
 * fight stands still. The battle hands out figures as integer handles, and player() turns such a
 * handle into the EffectPlayer whose data, pictures or order can be compared. What a figure reads
 * while it is being built has to be prepared before stand(), whereas the fighters can only be
 * changed after it, since it starts the fight.
 */
#include "battle_view/stage_test.h"
#include "data/load_data_manager.h"

namespace {

using Figures = StageTest;

TEST_F(Figures, AMachineShowsTheGunThatIsFitted) {
  auto load = Assets::request<EffectData>(BattleEffects::Effect_GetPath(data->Vnk_GetEff(0)));
  stepUntil([&] { return load.done(); });
  const Ref<EffectData> machine = load.result();
  // The gun's picture is hung on the part that Vnk_GetParts names, so the loaded effect gets such
  // a part before the battle builds its figure from this same object.
  machine->parts.push_back({.name = data->Vnk_GetParts(0)});
  const int gun = save->Vnk_GetMainWpn(0);
  // Map 0 and cell 3, for example, give Effects_Enemy/weapons_00#3.
  Sprite& picture = resource(fmt::format("Effects_Enemy/weapons_{:02}#{}",
                                         data->WpnG_GetCellMap(gun), data->WpnG_GetCell(gun)),
                             Sprite::standIn("gun"));
  stand();
  const EffectPlayer& figure = player(view->Figures().Aly_GetEff(1, BattleScene::ALY_EFF_VARNEK));
  ASSERT_EQ(figure.data.get(), machine.get());
  EXPECT_EQ(figure.pictures.at(data->Vnk_GetParts(0)), &picture);
}

TEST_F(Figures, TheGunThatAMotionUsesFires) {
  using eAct = BattleScene::eAct;
  stand();
  Chr_Aly& rider = btl->GetAly(1);
  const int figure = view->Figures().Aly_GetEff(1, BattleScene::ALY_EFF_VARNEK);
  auto fires = [&] {
    std::vector<int> actions;
    // Shots are recognised by the effect they play, and their action number is the cell of the
    // gun.
    for (const EffectPlayer* effect : World::all<EffectPlayer>())
      if (effect->data->path() == "Effects_Enemy_weapons_00_Control")
        actions.push_back(effect->action());
    return actions;
  };
  // The action and the motion must both be set before Fire, which chooses the gun by them. The
  // wait at the end lets the shot die away, or the next call would count it again.
  auto shoot = [&](int motion, int skill, int act) {
    btl->Calc_SetChrAct_Atk(rider, skill, true, false, 0, act);
    player(figure).setAction(motion);
    view->Guns().Fire(figure);
    player(figure).setAction(0);
    const std::vector<int> seen = fires();
    stepUntil([&] { return fires().empty(); });
    return seen;
  };
  const int main = rider.m_g_main_wpn.GetID(), side = rider.m_g_sub_wpn.GetID();
  EXPECT_EQ(
      shoot(ConstantName::ALY_MOTION_ATK_MAIN, rider.m_g_main_wpn.GetSkillID(), eAct::Attack_Main),
      std::vector{data->WpnG_GetCell(main)});
  EXPECT_EQ(
      shoot(ConstantName::ALY_MOTION_ATK_GUN, rider.m_g_sub_wpn.GetSkillID(), eAct::Attack_Sub),
      std::vector{data->WpnG_GetCell(side)});
  int mending = 0;
  while (data->Skl_GetRange(mending) != Util_Game::eSkl_Range::Varnek) ++mending;
  // The motion is the side gun's, but the action is a skill, so nothing may be fired.
  EXPECT_EQ(shoot(ConstantName::ALY_MOTION_ATK_GUN, mending, eAct::Skl), std::vector<int>{});
}

TEST_F(Figures, AnEffectCanBeLoadedByItsName) {
  stand();
  int handle = -1;
  for (const std::string& name : {data->Eny_GetEff(0), data->Chr_GetEff(0)}) {
    view->Effects().Effect_Create([&](int made) { handle = made; }, name, false, {});
    stepUntil([&] { return handle != -1; });
    EXPECT_EQ(player(handle).data->path(), BattleEffects::Effect_GetPath(name));
    BattleEffects::Effect_Remove(handle);
  }
}

TEST_F(Figures, TheHugeAreNeverBroughtToTheFront) {
  stand();
  auto order = [&](int p) { return player(view->Figures().Eny_GetEff(p)).order; };
  auto orders = [&] { return std::vector{order(0), order(1), order(2)}; };
  view->Figures().Eny_RequestOrder(1);
  // The enemy asked for gets the highest order, 730, above the 710 and 720 of the others.
  EXPECT_EQ(orders(), (std::vector{710, 730, 720}));
  btl->GetEny(1).m_self_id = 171;
  view->Figures().Eny_RequestOrder(1);
  // With identifier 171 the same request puts it at 700, below both of the others, which keep
  // their orders.
  EXPECT_EQ(orders(), (std::vector{710, 700, 720}));
}

TEST_F(Figures, CursorsStandOverWhoCanBeMeant) {
  stand();
  // Leaves ally 0 alive on foot, ally 1 alive on a machine, and 2 and 3 dead. Asking for the dead
  // too adds a cursor for 2 but none for 3.
  for (int p : {2, 3}) btl->GetAly(p).m_is_alive = false;
  struct Case {
    const char* who;
    bool dead, human, varnek;
    std::vector<bool> shown;
  };
  for (const Case& c : {Case{"the living", false, false, false, {true, true, false, false}},
                        Case{"the dead too", true, false, false, {true, true, true, false}},
                        Case{"on foot", false, true, false, {true, false, false, false}},
                        Case{"machines", false, false, true, {false, true, false, false}}}) {
    view->Windows().Aly_SetAllCursolEnable(true, c.dead, c.human, c.varnek);
    std::vector<bool> shown;
    for (int p = 0; p < 4; ++p)
      shown.push_back(view->Windows().Aly_GetUI(p).GetBtn().parent()->find("mark")->isActive());
    EXPECT_EQ(shown, c.shown) << c.who;
  }
}

}  // namespace
