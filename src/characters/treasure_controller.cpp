/*
 * Runs a chest from its placement to its opening. Register loads state and contents and builds
 * picture, rectangle and icon from them; Coll_IsSearch answers the leader's checks, and SetOpen
 * and SetClose change m_is_free, the saved state and the minimap together. IsRogue decides
 * throughout whether the saved floor or the chest table is asked.
 */
#include "characters/treasure_controller.h"

#include "characters/character_manager.h"
#include "characters/emotion_controller.h"
#include "characters/leader_view.h"
#include "characters/map_stage.h"
#include "core/chara_layer_manager.h"
#include "core/util_game.h"
#include "data/load_data_manager.h"
#include "data/minimap_marks.h"
#include "progress/save_data_manager.h"

void TreasureController::onCreate() {
  if (auto* characters = CharacterManager::Instance()) characters->Trsr_Entry(*this);
}

void TreasureController::onDestroy() {
  Emo_Hide();
  // Both managers are told, so that neither keeps a chest that is gone; at the end of a scene they
  // may be gone themselves.
  if (auto* characters = CharacterManager::Instance()) characters->Trsr_Remove(*this);
  if (auto* layers = CharaLayerManager::Instance()) layers->RemoveList(object());
}

void TreasureController::Register(int id, int rogue_id, Qv_XmlAnim_Data* xml,
                                  std::span<const Ref<Sprite>> emo_sprites, bool new_entry,
                                  int anim_spd) {
  m_self_id = id;
  m_rogue_id = rogue_id;
  // onCreate has entered the object once and doesn't run again when it is reused.
  if (new_entry) CharacterManager::Instance()->Trsr_Entry(*this);
  // With neither identifier the object stays blank: it can't be opened, doesn't block the way, and
  // nothing is loaded for it.
  if (id == -1 && rogue_id == -1) {
    m_is_free = false;
    m_coll_skip = true;
    return;
  }
  const SaveDataManager& save = *SaveDataManager::Instance();
  m_is_free = IsRogue() ? save.Rogue_TrsrCheckClose(rogue_id) : save.Trsr_IsFree(id);
  // Read before Place and SetAnim, which both depend on the contents; SetAnim needs m_is_free as
  // well.
  m_contents = GetContents();

  m_anim_ctrl = object().get<Chara_Xml>();
  m_anim_ctrl->Initialize(xml, false, Chara_Xml::eXmlType::Other, 0, static_cast<float>(anim_spd));
  Place();
  SetAnim();
  CharaLayerManager::Instance()->EntryList(object(), {}, m_anim_ctrl->GetMeshRenderer());
  Emo_Setup(emo_sprites);
  // Emo_Setup has just placed the icon without an offset. This moves it to the middle of all the
  // chest's cells, which Place has worked out.
  if (m_emo_ctrl) m_emo_ctrl->SetPosition(1, m_rect_add_pos, false);
}

TreasureController::Contents TreasureController::GetContents() const {
  // On a generated floor, count stays 1 and icon stays -1; the position is asked for in Place.
  if (IsRogue()) {
    const SaveDataManager& save = *SaveDataManager::Instance();
    return {.type = save.Rogue_TrsrGetItemType(m_rogue_id),
            .id = save.Rogue_TrsrGetItemID(m_rogue_id)};
  }
  const LoadDataManager& data = *LoadDataManager::Instance();
  return {.type = data.Trsr_GetItemType(m_self_id),
          .id = data.Trsr_GetItemID(m_self_id),
          .count = data.Trsr_GetItemCnt(m_self_id),
          .map_id = data.Trsr_GetMapID(m_self_id),
          .x = data.Trsr_GetX(m_self_id),
          .y = data.Trsr_GetY(m_self_id),
          .icon = data.Trsr_GetIcon(m_self_id)};
}

void TreasureController::Place() {
  constexpr float CELL = Util_Game::MAP_CELL;
  const LoadDataManager& data = *LoadDataManager::Instance();
  Vec2 size{CELL, CELL};
  // The table's size applies to its ordinary chests; a Varnek's and those of a generated floor
  // take one cell.
  if (!IsRogue() && m_contents.type != eTrsr::Varnek)
    size = {CELL * static_cast<float>(data.Trsr_GetSizeW(m_self_id)),
            CELL * static_cast<float>(data.Trsr_GetSizeH(m_self_id))};
  const Vec2 pos = IsRogue()
                       ? SaveDataManager::Instance()->Rogue_TrsrGetPos(m_rogue_id)
                       : Util_Game::ConvertGridToMapCoordinate(m_contents.x, m_contents.y, false);
  object().setWorldPosition(pos);
  // The position belongs to the first cell, and a larger chest grows from there towards greater x
  // and smaller y. At 2 by 2 cells the rectangle starts one cell below the position, and the
  // offset is half a cell in x and minus half a cell in y.
  m_rect = {pos.x - CELL / 2, pos.y + CELL - size.y, size.x, size.y};
  m_rect_add_pos = {(size.x - CELL) / 2, (CELL - size.y) / 2};
  m_anim_ctrl->RestoreDrawingPosition();
  m_anim_ctrl->DisplaceDrawingPosition(m_rect_add_pos);
}

void TreasureController::SetAnim() {
  if (IsRogue()) {
    m_anim_ctrl->SetAnimationNumber(SaveDataManager::Instance()->Rogue_TrsrGetAnim(m_rogue_id),
                                    true);
    // An opened object of a generated floor vanishes and leaves the way free.
    m_coll_skip = m_invisible = !m_is_free;
  } else {
    const LoadDataManager& data = *LoadDataManager::Instance();
    m_anim_ctrl->SetAnimationNumber(data.Trsr_GetAnim(m_self_id, m_is_free), true);
    m_invisible = data.Trsr_IsInvisible(m_self_id, m_is_free);
    // A hidden chest that will show once it is opened is in the way already.
    m_coll_skip = m_contents.type == eTrsr::Varnek ||
                  (m_invisible && data.Trsr_IsInvisible(m_self_id, false));
  }
  // Brings the m_invisible just found into effect; SetVisual lets nothing show against it.
  SetVisual(true);
}

void TreasureController::SetVisual(bool enable) {
  Touchable::SetVisual(enable && !m_invisible);
}

// --- opening and closing

bool TreasureController::Coll_IsSearch(Rect rect, Rect around_rect, CharacterManager& chr_m,
                                       bool is_front_check, int trsr_p) {
  if (!m_is_free || !object().activeInTree()) return false;
  const bool in_front = IsAhead(rect) || LeaderView::Faces(chr_m, m_rect);
  // Or-ed in, so that a chest further off doesn't undo what the one in front has set.
  chr_m.m_trsr_around_alive |= in_front;
  if (!AnswerSearch(chr_m, in_front, m_rect.overlaps(around_rect), is_front_check, false))
    return false;
  // A chest that is merely near has answered the check by turning the leader, and opens on a later
  // one.
  if (in_front) {
    chr_m.MainPlayer_SetFrontCheck(false);  // or a Varnek from the chest would answer it again
    chr_m.Trsr_Open(trsr_p);
  }
  return true;
}

void TreasureController::SetOpen() {
  // The refusal comes before any change, so a chest that can't be emptied stays closed. Clearing
  // m_is_free right after it makes a second call return here.
  if (!m_is_free || RefuseIfFull()) return;
  m_is_free = false;
  SetAnim();
  SaveDataManager& save = *SaveDataManager::Instance();
  if (IsRogue()) {
    save.Rogue_TrsrSetOpen(m_rogue_id);
  } else {
    // The table's calls go by other words than the floor's: Trsr_SetClose belongs to opening,
    // Trsr_SetFree to closing.
    save.Trsr_SetClose(m_self_id);
  }
  if (MapStage* map = MapStage::Live()) map->Marks().IconDelete(Minmap_GetIconID());
  if (m_emo_ctrl) m_emo_ctrl->RequestHideProc(false);
  GetItem();  // last: the chest may be gone afterwards
}

void TreasureController::SetClose() {
  // A blank from Register isn't free either, but it may have no animation to set, so it stops
  // here.
  if (m_is_free || !m_anim_ctrl) return;
  m_is_free = true;
  SetAnim();
  SaveDataManager& save = *SaveDataManager::Instance();
  if (IsRogue()) {
    save.Rogue_TrsrSetClose(m_rogue_id);
  } else {
    save.Trsr_SetFree(m_self_id);
  }
  Minmap_Upd();
}

// --- minimap

int TreasureController::Minmap_GetIconID() const {
  // Table and floor number their chests separately, so either kind counts from a base of its own.
  return IsRogue() ? MinimapMarks::ICON_ID_TRSR_ROGUE + m_rogue_id
                   : MinimapMarks::ICON_ID_TRSR_DEF + m_self_id;
}

void TreasureController::Minmap_Upd() const {
  MapStage* map = MapStage::Live();
  // An icon of -1 means no mark; contents of a generated floor leave it at that.
  if (!map || !m_is_free || m_contents.icon == -1) return;
  map->Marks().IconShow(Minmap_GetIconID(), object().worldPosition(), {}, m_contents.icon);
}
