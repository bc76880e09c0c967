#pragma once
#include <string>
#include <variant>

#include "data/map_rules.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"

class MapScene;
class MenuScene;

// The menu over the map: opens and closes it, lends it its canvases, and does what was asked for
// in it once it is closed.
class MapMenu final : public Component {
 public:
  // A saved game; without a file, another map of the running one.
  struct sLoad {
    int file_index = -1;
    bool newgame = false;  // begins anew with what that game hands on
    std::string map_name;
    int locat_index = -1;
  };

  void fields(Fields& f) override;
  void Menu_Initialize(MapScene& map);

  // --- its states in the frame of the map
  void Menu_Proc_Init();
  void Menu_Proc_Main();
  void Menu_Proc_FinishPrev();
  void Menu_FinishFadWait();

  // --- what is asked for. Only the last of these happens.
  void Menu_SetMapChange(const std::string& name, int locate);
  void Menu_SetRider(int rider);
  void Menu_SetRideOFF();
  void TitleBack_SetEnable();
  void Load_Register(const sLoad& load);
  void Menu_RequestFinish();

  bool Menu_IsEnable() const { return m_menu_ctrl; }
  MenuScene* Menu_GetCtrl() const { return m_menu_ctrl; }
  bool Menu_IsNeedFadOut() const;
  bool m_menu_need_fad = false;  // it has faded the screen out

  // --- its canvases
  void Menu_SetAlpha(float alpha);
  void Menu_SetUnderAlpha(float alpha);
  void Menu_SetOverCanvasEnable(bool enable);
  void Menu_CvsAllDisable();
  void Menu_ReplaceMinimap();
  Canvas* Menu_GetTopCanvas() const { return m_menu_top_canvas; }
  Image* Menu_GetMapImg() const { return m_menu_top_map_img; }
  Object* Menu_GetMapFrame() const { return m_menu_top_map_frame; }
  Object* Menu_GetMapMask() const { return m_menu_top_map_mask; }

 private:
  static constexpr float MENU_BACK_FADE_TIME = 0.125f, MENU_UNDER_ALPHA_LIMIT = 0.529f,
                         MENU_CVS_FAD_OUT_TIME = 0.2f;
  struct sMapChange {
    std::string name;
    int locate = -1;
  };
  struct sRider {
    int rider = eRider::None;
  };
  struct sRideOff {};
  struct sTitleBack {};

  void Menu_Setup();
  void Menu_Finish();
  bool IsLeavingGame() const;
  void Menu_RefuseDamagedSave();
  void ShowMap();
  void DoPending();
  void Menu_GameLoad(const sLoad& load);

  Ref<MapScene> m_map;
  Ref<MenuScene> m_menu_ctrl;
  Ref<Canvas> m_menu_top_canvas, m_menu_under_canvas, m_menu_over_canvas;
  Ref<Group> m_menu_top_cvs_gp;
  Ref<Image> m_menu_top_map_img, m_menu_under_img;
  Ref<Object> m_menu_top_map_frame, m_menu_top_map_mask;
  bool m_menu_need_setup = true, m_menu_cvs_fad_out = false, m_menu_xml_load_start = false;
  float m_menu_cvs_fad_t = 0;
  std::variant<std::monostate, sMapChange, sRider, sRideOff, sTitleBack, sLoad> m_pending;
};
