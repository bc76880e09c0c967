/*
 * Hands out what a chest holds. RefuseIfFull is asked before the chest changes, GetItem at the
 * very end of the opening. GetItem leaves items, gold, Varnek and allies to ItemGetProc, then
 * starts the battle for an enemy or writes the prize to the log. ItemGetProc is static and needs
 * an object just for a Varnek, so other prizes can be given without a chest.
 */
#include "characters/character_manager.h"
#include "characters/map_stage.h"
#include "characters/treasure_controller.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "progress/save_data_manager.h"
#include "progress/user_cache_manager.h"

// What comes out of a chest.

using namespace LocaleTextNames;

namespace {
// Materials go by their row in the inventory, all else by its identifier.
int InventoryKey(int id) {
  return LoadDataManager::Matl_IsID(id) ? LoadDataManager::Matl_GetArrP(id) : id;
}

void TurnIntoVarnek(Object& chest, int id, int map_id, int x, int y) {
  SaveDataManager& save = *SaveDataManager::Instance();
  CharacterManager& characters = *CharacterManager::Instance();
  // The controller is removed at once, before the Varnek is entered and created for the same cell.
  // Callers mustn't touch the chest after this.
  if (auto* old = chest.get<TreasureController>()) old->destroyNow();
  chest.destroy();
  save.Vnk_SetEntry(id, map_id, x, y);
  characters.Varnek_Create(id, map_id, x, y, true);
  if (VarnekController* unit = characters.Varnek_GetCtrl(id)) unit->GetVarnek();
}

Routine ShowParty_Async() {
  UserCacheManager& cache = *UserCacheManager::Instance();
  // Waits frame by frame until the party's pictures are loaded, since the animations set
  // afterwards draw on them.
  cache.PartyXmls_Load();
  while (cache.PartyXmls_IsNeedLoad()) co_yield Wait::frame();
  CharacterManager::Instance()->Player_AllAnimSetting(false, false, false);
}

void JoinTheRun(int chr_id) {
  SaveDataManager& save = *SaveDataManager::Instance();
  save.Chr_SetEntry(chr_id, true);
  save.Party_Entry(chr_id, false);
  save.Chr_SetLeftHP(chr_id, save.Chr_GetMaxHP(chr_id));
  // Runs on the map, so it doesn't depend on the chest. With no live map the ally still joins in
  // the saved data.
  if (MapStage* map = MapStage::Live()) map->start(ShowParty_Async());
}
}  // namespace

bool TreasureController::RefuseIfFull() const {
  // Gold, allies and the other kinds are never refused.
  if (m_contents.type != eTrsr::Item) return false;
  const SaveDataManager& save = *SaveDataManager::Instance();
  const int kind = save.Item_GetItemTypeAtID(m_contents.id);
  if (!save.Item_IsHaveCntLimitOver(kind, m_contents.id)) return false;

  constexpr int KIND_NAMES[] = {EQU_WEAPON_ID, EQU_ARMOR_ID, EQU_RING_ID, EQU_WEAPON_VARNEK_ID,
                                EQU_CORE_ID,   EQU_CPU_ID,   EQU_IDEA_ID, UTIL_ITEM_ID};
  // The item's kind is the index, so the names must keep the order of the kinds: 1 gives
  // EQU_ARMOR_ID. A kind outside the table is called by the general UTIL_ITEM_ID.
  const int name = kind >= 0 && kind < std::ssize(KIND_NAMES) ? KIND_NAMES[kind] : UTIL_ITEM_ID;
  UIManager& ui = *UIManager::Instance();
  ui.SysMes_Fad_Register(true, true, -1, -1);
  ui.SysMes_Register(
      {.text = Format(MAP_TRSR_CANT_GET_TEXT_ID, {{"【アイテム】", GetLocaleText(name)}}),
       .type = SysMesController::eSceneType::Field,
       .text_yes = MAP_TRSR_CANT_GET_BTN_ID,
       .skip_filter_touch = true});
  return true;
}

void TreasureController::GetItem() {
  // A copy, because a Varnek destroys this controller during the call below; after it, nothing
  // here reads a member.
  const Contents prize = m_contents;
  ItemGetProc(prize.type, prize.id, prize.count, prize.map_id, prize.x, prize.y, &object());
  MapStage* map = MapStage::Live();
  if (!map || prize.type == eTrsr::Varnek || prize.type == eTrsr::None) return;
  // ItemGetProc has no case for an enemy and just returns -1. The encounter is set here before the
  // battle starts.
  if (prize.type == eTrsr::Eny) {
    UserCacheManager::Instance()->SetEncntTbl(-1, prize.id, false, false, false, -1);
    map->Btl_StartProc(false, false);
  } else {
    map->Log_Register(prize.type, prize.id, prize.count);
  }
}

int TreasureController::ItemGetProc(int type, int id, int value, int map_id, int x, int y,
                                    Object* obj) {
  SaveDataManager& save = *SaveDataManager::Instance();
  switch (type) {
    case eTrsr::Item:
      // The one case with a row to return; the others end at -1.
      return save.Item_Add(save.Item_GetItemTypeAtID(id), InventoryKey(id), value);
    case eTrsr::Gold:
      // For gold, the identifier is the amount, and value isn't used.
      save.User_AddGold(id);
      break;
    case eTrsr::Varnek:
      if (obj) TurnIntoVarnek(*obj, id, map_id, x, y);
      break;
    case eTrsr::Ally:
      JoinTheRun(id);
      break;
  }
  return -1;
}
