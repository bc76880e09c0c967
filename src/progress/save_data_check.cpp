// Whether a file holds a game, and the bounds that its numbers are brought into. A file can be
// whole and still damaged: one wrong bit must not overflow a calculation hours later.
#include <algorithm>
#include <set>

#include "core/story_flags.h"
#include "data/constant_name.h"
#include "data/load_data_manager.h"
#include "progress/save_data_manager.h"
#include "progress/save_layout.h"

namespace {
using namespace ConstantName;
using State = PlayerState;

// Far beyond what play reaches, and far enough from the end of an integer.
constexpr int kMostCounted = 999'999'999, kMostFloors = 99'999, kMostCells = 9'999,
              kMostEndurance = 99'999;

template <class T>
void bound(T& value, int least, int most) {
  value = static_cast<T>(std::clamp<int>(value, least, most));
}

void boundParty(State& game) {
  std::set<int> seen;
  for (int16_t& id : game.m_party_sh)
    if (id < 0 || id >= State::CHR_LEN || !seen.insert(id).second) id = -1;
  for (int id = 0; id < State::CHR_LEN; ++id) {
    bound(game.m_chr_sh(id, State::CHR_SH_LV), 0, CHR_LV_MAX);
    bound(game.m_chr_i(id, State::CHR_I_EXP), 0, kMostCounted);
    bound(game.m_chr_i(id, State::CHR_I_HP), -CHR_HP_MAX, CHR_HP_MAX);
  }
}

void boundVarnek(State& game) {
  for (int id = 0; id < State::VNK_LEN; ++id) {
    bound(game.m_vnk_i(id, State::VNK_I_BP), -VNK_BP_MAX, VNK_BP_MAX);
    bound(game.m_vnk_i(id, State::VNK_I_ENDURANCE_LIMIT_OVER), 0, kMostEndurance);
    for (int column = State::VNK_SH_REMODEL_ATK; column <= State::VNK_SH_REMODEL_MAG; ++column)
      bound(game.m_vnk_sh(id, column), 0, INT16_MAX);
  }
}

void boundBelongings(State& game) {
  bound(game.m_user_i[State::USER_PLAY_TIME], 0, PLAY_TIME_MAX);
  bound(game.m_user_i[State::USER_GOLD], 0, GOLD_MAX);
  bound(game.m_user_i[State::USER_GOLD_TOTAL], 0, GOLD_MAX);
  for (int32_t& count : game.m_achv_i) bound(count, 0, kMostCounted);
  for (int kind = 0; kind < State::E_ITEM_TYPE_LEN; ++kind)
    for (int row = 0; row < State::ITEM_SIZE; ++row)
      bound(game.m_item_sh(kind, row, State::ITEM_SH_CNT), 0, INT16_MAX);
}

void boundRun(State& game) {
  bound(game.m_rouge_i[State::ROUGE_STAGE_LEVEL], 0, kMostFloors);
  for (int column : {State::ROUGE_ENCNT_CNT, State::ROGUE_SCORE_ENY, State::ROGUE_SCORE_BOSS,
                     State::ROGUE_ESCAPE})
    bound(game.m_rouge_i[column], 0, kMostCounted);
  for (int column = State::ROUGE_START_POS_X; column <= State::ROUGE_NEXT_POS_Y; ++column)
    bound(game.m_rouge_i[column], -kMostCells, kMostCells);
  for (int p = 0; p < State::ROUGE_OBJ_LIMIT; ++p)
    for (int column : {State::ROUGE_OBJ_POS_X, State::ROUGE_OBJ_POS_Y})
      bound(game.m_rouge_obj(p, column), -kMostCells, kMostCells);
}
}  // namespace

void SaveDataManager::BoundValues(PlayerState& game) {
  boundParty(game);
  boundVarnek(game);
  boundBelongings(game);
  boundRun(game);
}

std::unique_ptr<SaveDataManager::StoredGame> SaveDataManager::InspectGame(
    const std::optional<Bytes>& file, Purpose purpose) {
  auto game = std::make_unique<StoredGame>();
  GachaHeader box;
  SaveLayout layout = Priv_Layout(*game, game->flags.data(), box);
  if (!file || !layout.isWhole(*file)) return nullptr;
  game->m_user_i[USER_MAP_ID] = -1;  // as in a fresh game, should the file have none
  layout.read(*file);
  BoundValues(*game);

  if (std::ranges::all_of(game->m_party_sh, [](int id) { return id == -1; })) return nullptr;
  if (game->m_user_i[USER_FIRST_PLAY] == 0) return nullptr;
  // The way out of a run names its own map.
  const bool sound = purpose == Purpose::Parked
                         ? game->m_rouge_i[ROUGE_ENABLE] == 0
                         : !Data().Map_GetResNameFromID(game->m_user_i[USER_MAP_ID]).empty();
  return sound ? std::move(game) : nullptr;
}
