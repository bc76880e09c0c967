#pragma once
#include <span>

#include "characters/chara_graphics.h"
#include "characters/touchable.h"
#include "frame/effects/qv_xml_anim_data.h"

// A Varnek that nobody rides, where it was left.
class VarnekController final : public Touchable {
 public:
  static constexpr int ICON_ID = 17;  // on the minimap

  void onCreate() override;
  void onDestroy() override;
  void Register(int id, Qv_XmlAnim_Data* xml, std::span<const Ref<Sprite>> emo_sps, bool new_entry,
                bool icon_create);
  void Release() { object().destroy(); }

  // near: there is no room for a Varnek where the leader stands. True when the check was for it.
  bool Coll_IsSearch(Rect front, Rect search, CharacterManager& manager, bool check, int position,
                     bool near, bool riding);
  bool Coll_IsMove(Rect rect, bool skip_disable) const {
    return m_self_id != -1 && Touchable::Coll_IsMove(rect, skip_disable);
  }
  // Asks what is to become of it.
  void GetVarnek();
  static int VarnekGetProc(int id);  // -1 when the party had it already
  static int VarnekStore(int id, bool broke);

  void Minmap_Create(MapStage& map) const;
  void Minmap_Upd(MapStage& map) const;
  void Minmap_Delete(MapStage& map) const;
  int Minmap_GetIconID() const;
  static int GetIconType() { return ICON_ID; }
  int GetID() const { return m_self_id; }

 private:
  void Use() override { GetVarnek(); }
  bool HasRoomFor(int chr_id) const;
  void AskToRide() const;
  void AskToStore(int server) const;
  void AskToSwitch(int server, int ridden) const;

  int m_self_id = -1;
};
