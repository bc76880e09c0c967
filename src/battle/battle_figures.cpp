/*
 * Loads the fighters' pictures and puts them on the field as waiting effects. AlyEffLoad and
 * EnyEffLoad start the loads and keep each result by the fighter's place. Figures_Place, which
 * needs those results, creates the effects through SetAlyEffect and SetEnyEffect and keeps their
 * handles; a picture that isn't there leaves its handle at -1. BG_PlaceEffect does the like for
 * the effect of the background.
 */
#include "battle/battle_scene.h"
#include "battle/battle_tools.h"
#include "data/asset_loader.h"
#include "frame/effects/effect_manager.h"

// The pictures of the fighters. All of them are effects.

using namespace BattleTools;

Operation<EffectData> BattleScene::Figure_Load(const std::string& name) {
  return AssetLoader::LoadAsset<EffectData>(Effect_GetPath(name));
}

void BattleScene::AlyEffLoad(int p, int kind, int id) {
  // Emptied first, so that the old picture can't be placed while the new one loads, or when id is
  // -1 and there is none to load.
  m_alys_eff_obj.at(p).at(kind) = nullptr;
  if (id == -1) return;
  Figure_Load(kind == ALY_EFF_HUMAN ? Data().Chr_GetEff(id) : Data().Vnk_GetEff(id))
      .then([self = Ref(this), p, kind](EffectData& figure) {
        if (self) self->m_alys_eff_obj.at(p).at(kind) = &figure;
      });
}

void BattleScene::EnyEffLoad(int p, int id) {
  m_eny_effs_obj.resize(m_eny_cnt);
  m_eny_effs_obj.at(p) = nullptr;
  if (id == -1) return;
  Figure_Load(Data().Eny_GetEff(id)).then([self = Ref(this), p](EffectData& figure) {
    // Figures_Place clears this list, so a load that ends after it finds no place and is dropped
    // instead of writing past the end.
    if (self && p < static_cast<int>(self->m_eny_effs_obj.size()))
      self->m_eny_effs_obj[p] = &figure;
  });
}

void BattleScene::SetAlyEffect(int p, int kind) {
  EffectData* figure = m_alys_eff_obj.at(p).at(kind);
  if (!figure) return;
  const Chr_Aly& aly = GetAly(p);
  Vec2 scale = kind == ALY_EFF_HUMAN ? Data().Chr_GetSacle(aly.GetID())
                                     : Data().Vnk_GetScale(aly.GetVarnekID());
  m_alys_eff_p.at(p).at(kind) =
      Effect_Create(*figure, true, Aly_GetEffPos(p), scale.x, 0, GetBtlSpd_Aly(), true);
}

void BattleScene::SetEnyEffect(int p) {
  // This throws once Figures_Place has cleared the pictures, until EnyEffLoad has sized the list
  // again.
  EffectData* figure = m_eny_effs_obj.at(p);
  if (!figure) return;
  float scale = Data().Eny_GetScale(GetEny(p).GetID()).x;
  m_eny_effs_p.at(p) =
      Effect_Create(*figure, false, Eny_GetEffPos(p), scale, ENY_IDLE_ACT, GetBtlSpd_Eny(), true);
}

void BattleScene::Figures_Place() {
  EffectManager* effects = EffectManager::Instance();
  // Both lists get their size before the return below, so handles can be looked up by place even
  // without an effect manager; they are all -1 then.
  m_alys_eff_p.assign(m_aly_cnt, {-1, -1});
  m_eny_effs_p.assign(m_eny_cnt, -1);
  if (!effects) return;
  for (int p = 0; p < m_aly_cnt; ++p) {
    for (int kind : {ALY_EFF_HUMAN, ALY_EFF_VARNEK}) {
      SetAlyEffect(p, kind);
      effects->Play_Waiting(m_alys_eff_p[p][kind], eCtrl::Btl);
      // Both pictures of an ally share his place as sorting order, so switching between them
      // doesn't change who is drawn in front.
      effects->SetSortingOrder(m_alys_eff_p[p][kind], eCtrl::Btl, p);
    }
    if (GetAly(p).GetVarnekID() != -1)
      effects->PauseOn(m_alys_eff_p[p][ALY_EFF_HUMAN], eCtrl::Btl, false);
    if (GetAly(p).IsRideVarnek()) Aly_SetWeaponImg(p);
  }
  for (int p = 0; p < m_eny_cnt; ++p) {
    SetEnyEffect(p);
    effects->Play_Waiting(m_eny_effs_p[p], eCtrl::Btl);
  }
  m_eny_effs_obj.clear();
}

void BattleScene::BG_PlaceEffect() {
  // Without a result nothing is placed. The load is let go in either case, so the same effect
  // isn't placed twice.
  if (EffectData* effect = m_bg_eff_load.result()) {
    const LoadDataManager& data = Data();
    int eff = data.BtlBG_GetEff(m_bg_id);
    int handle = Effect_Create(*effect, true, GetBG_GuidePos(data.BtlBG_GetEffPos(m_bg_id), true),
                               data.Eff_GetScaleBtlVec(eff).x, data.Eff_GetAction(eff),
                               data.Eff_GetSpeed(eff), data.Eff_IsLoop(eff));
    if (EffectManager* effects = EffectManager::Instance())
      effects->Play_Waiting(handle, eCtrl::Btl);
  }
  m_bg_eff_load = {};
}
