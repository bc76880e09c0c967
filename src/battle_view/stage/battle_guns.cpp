/*
 * Puts pictures of the fitted guns on the party's figures and lets fire come out of them. Load
 * fetches the fire effects, one for each sheet that the guns use. Show swaps the pictures of the
 * gun parts on a figure that already stands, and Fire reads from the running motion where the gun
 * is held and starts the fire there. All of them choose the gun through Wpn_Get, so the picture
 * and the fire agree.
 */
#include "battle_view/stage/battle_guns.h"

#include <fmt/format.h>

#include <algorithm>

#include "battle_view/battle_view.h"
#include "data/asset_loader.h"
#include "data/battle_rules.h"
#include "progress/shortcuts.h"

using Shortcuts::Data;

// Without a side gun the main one does its work.
const Chr_Aly::Wpn& BattleGuns::Wpn_Get(const Chr_Aly& aly, bool main) {
  return main || aly.m_g_sub_wpn.GetID() == -1 ? aly.m_g_main_wpn : aly.m_g_sub_wpn;
}

int BattleGuns::Figure(const Chr_Aly& aly) const {
  // For an ally with IsRock the guns sit on the figure for HUMAN; Part looks up its part names
  // under VNK_ROCK_ID to match.
  return m_view.Figures().Aly_GetEff(
      aly.GetChrP(), aly.IsRock() ? BattleNames::ALY_EFF_HUMAN : BattleNames::ALY_EFF_VARNEK);
}

std::string BattleGuns::Part(const Chr_Aly& aly, bool main) {
  const std::string& part =
      Data().Vnk_GetParts(aly.IsRock() ? ConstantName::VNK_ROCK_ID : aly.GetVarnekID());
  return main ? part : part + "_side";
}

void BattleGuns::Load() {
  m_fires.clear();
  for (const auto& aly : m_view.Battle().m_alys)
    for (bool main : {true, false}) {
      const int gun = Wpn_Get(*aly, main).GetID();
      if (gun == -1) continue;
      const int sheet = Data().WpnG_GetCellMap(gun);
      // Guns on the same sheet share one load. The number is padded to two digits: sheet 3 loads
      // "weapons_03_Control".
      if (!m_fires.contains(sheet))
        m_fires[sheet] = AssetLoader::LoadAsset<EffectData>(
            EffectManager::GetLoadPath_Eny(fmt::format("weapons_{:02}_Control", sheet)));
    }
}

bool BattleGuns::IsLoaded() const {
  return std::ranges::all_of(m_fires, [](const auto& fire) { return fire.second.done(); });
}

void BattleGuns::Show(int p) {
  const Chr_Aly& aly = m_view.Battle().GetAly(p);
  const EffectViewCtrl* view = EffectManager::Instance()->GetViewList(Figure(aly));
  // The ally has no figure to put a gun on.
  if (!view) return;
  EffectPlayer& machine = *view->GetRoot();
  for (bool main : {true, false}) {
    const std::string part = Part(aly, main);
    const int gun = Wpn_Get(aly, main).GetID();
    // Not every figure has a part for both guns, and a missing part is passed over. With no side
    // gun fitted, the side part shows the main one.
    if (gun == -1 || std::ranges::count(machine.data->parts, part, &EffectData::Part::name) == 0)
      continue;
    // Replaces the picture for this player only, by part name; the loaded EffectData stays as it
    // is.
    machine.pictures[part] = &Assets::resource<Sprite>(fmt::format(
        "Effects_Enemy/weapons_{:02}#{}", Data().WpnG_GetCellMap(gun), Data().WpnG_GetCell(gun)));
  }
}

// It stays where it came out, while the machine recoils and the screen turns to the targets.
void BattleGuns::Fire(int figure) {
  const auto& alys = m_view.Battle().m_alys;
  const auto aly =
      std::ranges::find_if(alys, [&](const auto& other) { return Figure(*other) == figure; });
  // The -1 needs its own test: an ally without a figure also gives -1 and would be found by the
  // search.
  if (figure == -1 || aly == alys.end()) return;
  const EffectPlayer& machine = *EffectManager::Instance()->GetViewList(figure)->GetRoot();
  const int motion = machine.action(), skill = (*aly)->Act_GetSklID();
  // Motions below ALY_MOTION_ATK_MAIN don't shoot, and neither does a skill whose range isn't
  // aimed at enemies.
  if (motion < ConstantName::ALY_MOTION_ATK_MAIN ||
      !eSkl_Range_Ext::IsTgtEny(Data().Skl_GetRange(skill)))
    return;

  // Motions above ALY_MOTION_ATK_MAIN belong to the side gun.
  const bool main = motion == ConstantName::ALY_MOTION_ATK_MAIN;
  const int gun = Wpn_Get(**aly, main).GetID();
  const auto& tracks = machine.data->actions[motion].tracks;
  const auto held = std::ranges::find(tracks, Part(**aly, main), &EffectData::Track::part);
  // Without a track for the part, the motion doesn't move this gun and there is no place for the
  // fire to start.
  if (gun == -1 || held == tracks.end() || held->keys.empty()) return;
  // at() throws for an unknown sheet, so the guns must be the ones that Load saw.
  EffectData* fire = m_fires.at(Data().WpnG_GetCellMap(gun)).result();
  if (!fire) return;
  // The key at this very moment of the motion gives place and angle. A position of 250 is 2.5 in
  // the machine's own units, which toWorld then turns into a place on the stage.
  const EffectData::Key mount = held->at(machine.time());
  const int handle =
      m_view.Effects().Effect_Create(*fire, true,
                                     {.position = machine.object().toWorld() * (mount.pos / 100),
                                      .scale = machine.object().scale().x,
                                      .action = Data().WpnG_GetCell(gun),
                                      .speed = m_view.Battle().GetBtlSpd_Eff(false),
                                      .layer = SortingLyaerIDs::BattleViewData,
                                      .after_destroy = true});
  // The angle is set between creation and Effect_Play, so the fire doesn't show unrotated first.
  EffectManager::Instance()->GetEffectObject(handle, eCtrl::Btl)->setRotation(mount.rotation);
  BattleEffects::Effect_Play(handle);
}
