#pragma once
#include "frame/windows/sys_mes_controller.h"
#include "menus/remodel/kaizou_list.h"

// The box of the menu's own interface manager.
class Menu_SysMesController final : public SysMesController {
 public:
  Menu_SysMesController();
};

// The box of the remodelling screen, which lists what will change.
class Kaizou_SysMesController final : public SysMesController {
 public:
  Kaizou_SysMesController();
  void fields(Fields& f) override;
  void InitKaizouKoumoku();  // hides the rows
  void SetKaizouKoumoku(int i, bool act, const std::string& text, int num, int max);

 private:
  void LayoutContent() override;
  Ref<DirectionalLayoutGroupCustom> m_check_layout;
  std::vector<Ref<Kaizou_List>> m_kaizou_list;
};
