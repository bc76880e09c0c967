/*
 * Passes a timeline event on to the audio manager or the live battle, after dropping those whose
 * effect is no longer registered or has lost its object.
 */
#include <charconv>

#include "battle_view/battle_view.h"
#include "data/audio/audio_manager.h"
#include "frame/effects/effect_manager.h"

// What effects raise at the right moment of their timelines. All but sounds belong to the battle.

namespace {

int ToInt(const std::string& text) {
  int value = 0;
  const char* end = text.data() + text.size();
  auto result = std::from_chars(text.data(), end, value);
  // The whole text has to be a number: "12" gives 12, while "12a" or one too large for an int
  // gives 0.
  return result.ec == std::errc() && result.ptr == end ? value : 0;
}

}  // namespace

void EffectManager::GetUserData(EffectPlayer& player, const EffectPlayer::Event& data) {
  const EffectViewCtrl* view = GetViewList(player.slot);
  if (!view || !view->m_obj) return;
  // Missing text gives -1, unlike unreadable text.
  const int value = data.text ? ToInt(*data.text) : -1;
  const int code = data.number.value_or(eUser::None);
  if (code == eUser::SE) {
    if (AudioManager* audio = AudioManager::Instance()) audio->SE_Play(value, true, true);
    return;
  }
  if (BattleView* battle = BattleView::Live())
    battle->Effect_OnEvent(player.slot, code, value, data.point.value_or(Vec2{}));
}
