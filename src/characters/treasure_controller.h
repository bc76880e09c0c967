#pragma once
#include "characters/touchable.h"
#include "data/table_enums.h"

// A chest: one of the chest table, or an object of a generated floor.
class TreasureController final : public Touchable {
 public:
  void onCreate() override;
  void onDestroy() override;
  // One of the two identifiers is -1. new_entry: the object was another chest before.
  void Register(int id, int rogue_id, Qv_XmlAnim_Data* xml,
                std::span<const Ref<Sprite>> emo_sprites, bool new_entry, int anim_spd);

  void SetOpen();  // unless the party can't carry what is inside
  void SetClose();
  bool IsFree() const { return m_is_free; }  // still closed
  void SetVisual(bool enable);
  bool IsOffered() const override { return m_is_free && Touchable::IsOffered(); }
  // Hands out a prize, an eTrsr; the result is an item's row in the inventory. A Varnek needs the
  // object of its chest, which turns into it.
  static int ItemGetProc(int type, int id, int value, int map_id, int x, int y, Object* obj);

  // Shows its icon while the leader is near. True when the check was for it.
  bool Coll_IsSearch(Rect rect, Rect around_rect, CharacterManager& chr_m, bool is_front_check,
                     int trsr_p);
  bool IsOverlaped(Rect rect) const { return m_rect.overlaps(rect); }

  void Minmap_Upd() const;  // a closed one gets its icon
  int Minmap_GetIconID() const;

 private:
  // What the table or the floor says of it.
  struct Contents {
    int type = eTrsr::None, id = -1, count = 1;
    int map_id = 0, x = 0, y = 0;
    int icon = -1;
  };

  void Use() override { SetOpen(); }
  bool IsRogue() const { return m_rogue_id != -1; }
  Contents GetContents() const;
  void Place();
  void SetAnim();
  bool RefuseIfFull() const;
  void GetItem();

  int m_self_id = -1, m_rogue_id = -1;
  Contents m_contents;
  bool m_is_free = true, m_invisible = false;
  Vec2 m_rect_add_pos;  // from the middle of its first cell to that of all its cells
};
