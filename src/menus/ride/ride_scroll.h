#pragma once
#include "engine/ui/graphic.h"
#include "frame/lists/btn_scroll.h"
#include "frame/lists/id_scroll.h"
#include "menus/common/menu_figure.h"

// What a row of the ride screen stands for. Below 100 its identifier is a Varnek to board.
namespace RideRow {
constexpr int LIST_RIDE_OFF = 100, LIST_STORE = 200;  // plus the Varnek
constexpr bool IsVarnek(int id) {
  return id >= 0 && id < LIST_RIDE_OFF;
}
constexpr bool IsStore(int id) {
  return id >= LIST_STORE;
}
constexpr int VarnekOf(int id) {
  return id % LIST_RIDE_OFF;
}
}  // namespace RideRow

// A row of the ride screen: a Varnek with its rider and its slots, or just the words of an action.
class RideNode final : public Btn_Scroll {
 public:
  void fields(Fields& f) override;
  void Setup(int id);

 private:
  void SetVarnek(int vnk_id);

  Ref<Object> m_info_root;
  Ref<MenuFigure> m_human_create_root, m_varnek_create_root;
  Ref<Text> m_name, m_non_data;
  std::vector<Ref<TextureImage>> m_idea_slot, m_psv_slot;
};

// The list of what a member can board, leave or store.
class RideScroll final : public IdScroll {
 public:
  void SetNodeUnique(int index, Object& node) override;
};
