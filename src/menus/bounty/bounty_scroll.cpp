/*
 * Decides from the story flags which bounties are listed, and draws their rows.
 * SetNodeCreateLength collects the identifiers in two groups, open and finished, before the base
 * class goes on; SetNodeUnique later fills a row from its identifier and group. The group is thus
 * fixed when the list is built, and text colour and mark both follow it.
 */
#include "menus/bounty/bounty_scroll.h"

#include "core/story_flags.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "engine/scene/needed.h"
#include "frame/windows/optional_ui.h"
#include "menus/common/menu_text.h"
#include "progress/save_data_manager.h"

namespace {
constexpr int SEQUEL = 5;  // is only known once the bounty before it is beaten

bool IsOn(int flag) {
  return StoryFlags::Current()->CheckFlg(flag);
}

// Either flag is enough: beaten, or already paid.
bool IsFinished(int id) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  return IsOn(data.Qst_GetClearFlg(id)) || IsOn(data.Qst_GetRewardFlg(id));
}

// The disabling flag is tested first and hides even a finished bounty; 0 means that there is none.
// After that, bounty 5 needs the clear flag of bounty 4. A finished one stays listed even if its
// release flag is off.
bool IsListed(int id) {
  const LoadDataManager& data = *LoadDataManager::Instance();
  if (const int disable = data.Qst_GetDisableFlg(id); disable != 0 && IsOn(disable)) return false;
  if (id == SEQUEL && !IsOn(data.Qst_GetClearFlg(SEQUEL - 1))) return false;
  return IsOn(data.Qst_GetReleaseFlg(id)) || IsFinished(id);
}
}  // namespace

void BountyNode::fields(Fields& f) {
  Btn_Scroll::fields(f);
  needed(f)("title", m_text);
  f("mark", m_warn_icon);
}

void BountyNode::Setup(int id, bool finished, Sprite* mark) {
  m_text->setText(id == -1 ? MenuText::Empty()
                           : LoadDataManager::Instance()->Qst_GetName(id, false));
  m_text->setColor(finished ? ConstantName::GetTextColor_Gray()
                            : ConstantName::GetTextColor_Default());
  OptionalUI::SetSprite(m_warn_icon, mark);
}

void BountyScroll::fields(Fields& f) {
  IdScroll::fields(f);
  f("ranks", m_rank_sprites)("finished", m_clear_sprite);
}

void BountyScroll::SetNodeCreateLength(int type) {
  Register();
  // One pass for each group keeps the order of identifiers inside it: if 0, 1 and 2 are listed and
  // 1 is finished, the rows are 0, 2, 1.
  for (eGroup group : {OPEN, FINISHED})
    for (int id = 0; id < SaveDataManager::Instance()->Qst_GetLen(); ++id)
      if (IsListed(id) && IsFinished(id) == (group == FINISHED)) AddIndexes(id, group);
  IdScroll::SetNodeCreateLength(type);
}

void BountyScroll::SetNodeUnique(int index, Object& node) {
  if (auto* row = Bind<BountyNode>(index, node))
    row->Setup(GetID(index), GetGroup(index) == FINISHED, MarkOf(index));
}

Sprite* BountyScroll::MarkOf(int index) const {
  // The empty row has no bounty to look up, so it leaves before the rank is read.
  if (GetID(index) == EMPTY) return nullptr;
  if (GetGroup(index) == FINISHED) return m_clear_sprite;
  const int rank = LoadDataManager::Instance()->Qst_GetWarnig(GetID(index));
  // A rank without a picture gives no mark: with three sprites, rank 2 takes the last one and rank
  // 3 none.
  return rank >= 0 && rank < std::ssize(m_rank_sprites) ? m_rank_sprites[rank].get() : nullptr;
}
