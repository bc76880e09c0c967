/*
 * Keeps the battle's own stock of materials, those that the player holds and that have a skill, in
 * a normal and a special list. Matl_Initialize fills it from the save data, Matl_Add and Matl_Sub
 * change only this copy, and Matl_SaveAll writes back what was used.
 */
#include <algorithm>

#include "battle/battle_scene.h"
#include "battle/battle_tools.h"

using namespace BattleTools;
using eItem_Type = SaveDataManager::eItem_Type;

namespace {
template <class Lists>
auto* Find(Lists& normal, Lists& special, int id) {
  for (auto* list : {&normal, &special})
    for (auto& matl : *list)
      if (matl.id == id) return &matl;
  // The cast gives both returns the same pointer type, which auto* demands; it is a pointer to
  // const when the lists are const.
  return static_cast<decltype(normal.data())>(nullptr);
}
}  // namespace

void BattleScene::Matl_Initialize() {
  m_matl_normal.clear();
  m_matl_special.clear();
  Matl_LoadCntAll();
}

void BattleScene::Matl_LoadCntAll() {
  enum { NORMAL = 1, SPECIAL };
  const LoadDataManager& data = Data();
  for (int id = 0; id < data.m_matl.len(); ++id) {
    int category = data.Matl_GetCategory(id), cnt = Save().Item_GetCnt(eItem_Type::Matl, id);
    if ((category != NORMAL && category != SPECIAL) || cnt <= 0 || data.Matl_GetSklID(id) == -1)
      continue;
    (category == NORMAL ? m_matl_normal : m_matl_special)
        .push_back({id, cnt, data.Matl_GetSklID(id), data.Matl_GetAlbum(id)});
  }
  // Ids were added in ascending order, and the stable sort keeps that order among equal sort
  // values.
  for (auto* list : {&m_matl_normal, &m_matl_special})
    std::stable_sort(list->begin(), list->end(),
                     [](const Matl_Data& a, const Matl_Data& b) { return a.sort < b.sort; });
}

// He may have been given some meanwhile.
void BattleScene::Matl_SaveAll() {
  for (auto* list : {&m_matl_normal, &m_matl_special})
    for (Matl_Data& matl : *list) {
      // Subtracting from the present count keeps later gifts: 5 at the start, 2 used and 3 given
      // meanwhile make 8 - 2 = 6. Setting used to 0 keeps a second save from subtracting again.
      const int held = Save().Item_GetCnt(eItem_Type::Matl, matl.id);
      Save().Item_SetCnt(eItem_Type::Matl, matl.id, held - std::exchange(matl.used, 0));
    }
}

int BattleScene::Matl_GetCnt(int id) const {
  const Matl_Data* matl = Find(m_matl_normal, m_matl_special, id);
  return matl ? matl->cnt : 0;
}

int BattleScene::Matl_GetSklID(int id) const {
  const Matl_Data* matl = Find(m_matl_normal, m_matl_special, id);
  return matl ? matl->skl_id : 0;
}

void BattleScene::Matl_Add(int id, int cnt) {
  // Only cnt grows, so Matl_SaveAll doesn't write the addition to the save data.
  if (Matl_Data* matl = Find(m_matl_normal, m_matl_special, id)) matl->cnt += cnt;
}

void BattleScene::Matl_Sub(int id, int cnt) {
  Matl_Data* matl = Find(m_matl_normal, m_matl_special, id);
  if (!matl) return;
  matl->cnt -= cnt;
  matl->used += cnt;
}
