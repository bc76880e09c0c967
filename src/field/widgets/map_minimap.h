#pragma once
#include <string>
#include <vector>

#include "data/minimap_marks.h"
#include "engine/scene/template.h"
#include "engine/ui/graphic.h"

class MiniMapGenerator;

// The window with a picture of the whole map, which scrolls under the leader's marker. It lends
// picture and marks to the menu as a big map.
//
// Sources: map_minimap (picture and window), map_minimap_marks (marker, icons and labels).
class Map_Minimap final : public Component, public MinimapMarks {
 public:
  void fields(Fields& f) override;

  // --- the picture
  void Minimap_Generate_Before() { m_minimap_generated = m_minimap_need_upd = false; }
  void Minimap_Setup();  // for a new map: picture, window and all icons
  void Minimap_ReGenerate(bool upd_warp_icon);
  void Minimap_SetNeedUpd() override { m_minimap_need_upd = true; }
  void Minimap_CheckUpd();

  // --- the window
  void Minimap_ChangeScale();                    // to the next of its three sizes
  void CheckSystemSetupChanged(bool time_skip);  // takes over what the options say
  void Stop();                                   // a change of size is over at once
  void PlayerIconUpd(bool initialize);
  Object* GetBtnObj() const { return &m_img->object(); }

  // --- icons
  void IconCreate(int id, Vec2 pos, Vec2 offset, int kind, const std::string& name = "",
                  Vec2 name_pos = {}) override;
  void IconUpd(int id, Vec2 pos, Vec2 offset, int kind) override;
  void IconDelete(int id) override;
  int IconSearchP(int id) const override;

  // --- the big map
  void SetMenuSprite(Image& image, Object* frame, Object* mask) const;  // and sizes all three
  void Replace_BigSetup(Image* image);
  void Replace_Min();

 private:
  static constexpr Vec2 DEF_SIZE{320, 180}, FRAME_ADD{7.5f, 7.5f}, MENU_TOP_MAP_LIMIT{775, 575};
  static constexpr float SCALE_SMALE = 0.75f, SCALE_BIG = 1.5f, MENU_TOP_MAP_ICON_SCALE = 1.5f;
  static constexpr float CHANGE_TIME = 0.125f, ICON_SIZE = 32;

  // The measures of the window.
  struct sTemp {
    Vec2 m_cur_size, m_mask_size;  // of the picture, and of what is seen of it
    float m_alpha = 1, m_icon_scale = 1;
    static sTemp Evolute(float rate, const sTemp& prev, const sTemp& next);
  };
  struct cMinMap {
    int m_id;
    Ref<TextureImage> m_icon;
    Ref<Object> m_text;
  };

  sTemp TempSetup() const;
  void Setup();
  void Setup_Root();
  Routine Setup_Async(sTemp prev, float time);
  void ObjectIconsUpd();
  void IconAllDelete();
  void PlayerIconPlace(Vec2 pos);
  void SetIconScale(float scale);
  void Replace(Object& picture, bool big);
  Vec2 GetAnchor(Vec2 pos) const;  // of a place of the world, on the picture
  Vec2 KeepInside(Vec2 pos) const;

  Ref<MiniMapGenerator> m_minimap_generator;
  bool m_minimap_generated = false, m_minimap_need_upd = false;

  Ref<Group> m_cvs_gp;
  Ref<Image> m_img, m_frame;
  Ref<Object> m_mask;
  float m_map_scale = 2;  // of the picture, against one that just covers the window
  float m_icon_scale_s = 1, m_icon_scale_m = 1.25f, m_icon_scale_l = 1.5f;
  sTemp m_cur, m_next;
  RunningRoutine m_resize;

  // Marks hang on anchors, so they keep their places on a picture of any size.
  Ref<Object> m_marks, m_player_icon, m_icon_space, m_text_space;
  Ref<Template> m_icon_obj, m_text_obj;
  std::vector<cMinMap> m_icons;
  Vec2 m_map_size{1, 1};  // in the world
  Vec2 m_player_prev_pos;
  bool m_stop_upd = false;  // the big map has the marks
};
