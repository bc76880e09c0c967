#include <charconv>

#include "battle/battle_scene.h"
#include "battle_view/chara_ui_controller.h"
#include "core/util_text.h"
#include "data/audio/audio_manager.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"
#include "frame/effects/effect_manager.h"
#include "frame/windows/sys_mes_controller.h"
#include "frame/windows/ui_manager.h"
#include "progress/user_scene_manager.h"

// What effects raise at the right moment of their timelines. All but sounds belong to the battle.

namespace {

int ToInt(const std::string& text) {
  int value = 0;
  const char* end = text.data() + text.size();
  auto result = std::from_chars(text.data(), end, value);
  return result.ec == std::errc() && result.ptr == end ? value : 0;
}

BattleScene* Battle() {
  UserSceneManager* scenes = UserSceneManager::Instance();
  return scenes ? scenes->GetScene<BattleScene>() : nullptr;
}

// A point of the effect that is given in its own units.
Vec2 PointOf(Object& effect, Vec2 point) {
  const Vec2 place = effect.position();
  effect.setPosition(place + point * effect.scale());
  const Vec2 world = effect.worldPosition();
  effect.setPosition(place);
  return world;
}

void StackRelease(BattleScene& btl) {
  auto release = [](CharaUIController* ui) {
    if (ui) ui->m_buf_stack_wait_release = false;
  };
  for (int p = 0; p < btl.m_aly_cnt; ++p) release(btl.Aly_GetUI(p));
  for (int p = 0; p < btl.m_eny_cnt; ++p) release(btl.Eny_GetUI(p));
}

void Learn_Show(BattleScene& btl) {
  using namespace LocaleTextNames;
  btl.m_learn_sys_mes = true;
  btl.m_learn_sys_mes_wait_time = 0;
  const int skl_id = btl.m_learn_skl_id_temp;
  std::string text = GetLocaleText(skl_id == -1            ? BTL_LEARN_NONE_ID
                                   : btl.m_learn_have_temp ? BTL_LEARN_HAVE_ID
                                                           : BTL_LEARN_NEW_ID);
  LoadDataManager* data = LoadDataManager::Instance();
  if (skl_id != -1 && data) Util::ReplaceAll(text, "【スキル名】", data->Skl_GetName(skl_id));
  if (UIManager* ui = UIManager::Instance())
    ui->SysMes_Register(text, SysMesController::eSceneType::Battle, 1,
                        GetLocaleText(BTL_LEARN_BTN_ID), {}, "", {}, {}, true, true, false, true,
                        1);
}

}  // namespace

void EffectManager::GetUserData(EffectPlayer& player, const EffectPlayer::Event& data) {
  const EffectViewCtrl* view = GetViewList(player.slot);
  if (!view || !view->m_obj) return;
  const int value = data.text ? ToInt(*data.text) : -1;
  const int code = data.number.value_or(eUser::None);
  if (code == eUser::SE) {
    if (AudioManager* audio = AudioManager::Instance()) audio->SE_Play(value, true, true);
    return;
  }
  BattleScene* btl = Battle();
  if (!btl) return;
  switch (code) {
    case eUser::Dmg:
      if (view->m_user_entry_e == eUser::Dmg) btl->ViewCtrl_Num_Proc(view->m_user_entry_id);
      break;
    case eUser::Effect:
      if (view->m_user_entry_e == eUser::Effect) btl->ViewCtrl_Eff_Play(view->m_user_entry_id);
      break;
    case eUser::Shake:
      btl->Shake_Proc(value);
      break;
    case eUser::Zoom_On:
      btl->Pinchi_RequestProc(value / 10, value % 10,
                              PointOf(*view->m_obj, data.point.value_or(Vec2{})));
      break;
    case eUser::Zoom_Off:
      btl->Pinchi_RequestProc(-1, BattleScene::ePinchi_Tgt::OFF, {});
      break;
    case eUser::StackReleaseWait:
      StackRelease(*btl);
      break;
    case eUser::Learn_Move:
      if (CharaUIController* ui = btl->m_learn_user_p == -1
                                      ? nullptr
                                      : btl->GetChrUI(btl->m_learn_user_aly, btl->m_learn_user_p))
        start(MovePositionAtRoutine(player.slot, eCtrl::Btl,
                                    ui->GetEffectCreatePosition(false, 0, true),
                                    LEARN_MOVE_TIME / player.speed));
      break;
    case eUser::Learn_Show:
      Learn_Show(*btl);
      break;
  }
}
