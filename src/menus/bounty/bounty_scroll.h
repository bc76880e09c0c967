#pragma once
#include "engine/ui/graphic.h"
#include "frame/lists/id_scroll.h"

// A row of the bounty board.
class BountyNode final : public Btn_Scroll {
 public:
  void fields(Fields& f) override;
  void Setup(int id, bool finished, Sprite* mark);

 private:
  Ref<Text> m_text;
  Ref<Image> m_warn_icon;
};

// The bounties that the player may see: the open ones first, then the finished ones.
class BountyScroll final : public IdScroll {
 public:
  void fields(Fields& f) override;
  void SetNodeCreateLength(int type) override;
  void SetNodeUnique(int index, Object& node) override;

 private:
  enum eGroup { OPEN, FINISHED };
  Sprite* MarkOf(int index) const;

  std::vector<Ref<Sprite>> m_rank_sprites;  // by how dangerous it is
  Ref<Sprite> m_clear_sprite;
};
