// The game settings of the options.
#include "core/util_text.h"
#include "data/locale_text_names.h"
#include "engine/scene/fields.h"
#include "engine/scene/needed.h"
#include "engine/scene/world.h"
#include "frame/buttons/btn_default.h"
#include "frame/layout/ui_hide.h"
#include "frame/windows/ui_manager.h"
#include "menus/options/config_controller.h"
#include "progress/save_data_manager.h"

using namespace LocaleTextNames;

// Ties a row's group to the getter and setter of its value in the save data, so that sliders and
// button rows share one code path.
struct ConfigController::sSetting {
  int group;
  int (SaveDataManager::*get)() const;
  void (SaveDataManager::*set)(int);
  // Text id for the label beside a slider; rows of buttons leave it at -1 because they show no
  // number.
  int format = -1;  // of a slider's value
};

const ConfigController::sSetting* ConfigController::FindSetting(int group) {
  using Save = SaveDataManager;
  // The table is static because callers keep using the returned pointer after the function ends.
  static constexpr sSetting SETTINGS[] = {
      {eGameBtn::BGM, &Save::Sys_GetBgmVolume, &Save::Sys_SetBgmVolume,
       CONFIG_AUDIO_VOLUME_FORMAT_ID},
      {eGameBtn::SE, &Save::Sys_GetSeVolume, &Save::Sys_SetSeVolume, CONFIG_AUDIO_VOLUME_FORMAT_ID},
      {eGameBtn::Input, &Save::Sys_GetMoveType, &Save::Sys_SetMoveType},
      {eGameBtn::Input_Pad, &Save::Sys_GetPadType, &Save::Sys_SetPadType},
      {eGameBtn::Input_Touch, &Save::Sys_GetTouchType, &Save::Sys_SetTouchType},
      {eGameBtn::Talk, &Save::Sys_GetTalkSpd, &Save::Sys_SetTalkSpd},
      {eGameBtn::MinMap_Size, &Save::Sys_GetMinimapSize, &Save::Sys_SetMinimapSize},
      {eGameBtn::MinMap_Alpha, &Save::Sys_GetMinmapAlpha, &Save::Sys_SetMinmapAlpha,
       CONFIG_UI_MINIMAP_ALPHA_FORMAT_ID},
      {eGameBtn::Pad_Alpha, &Save::Sys_GetPadAlpha, &Save::Sys_SetPadAlpha,
       CONFIG_UI_PAD_ALPHA_FORMAT_ID},
      {eGameBtn::Pad_Size, &Save::Sys_GetPadSize, &Save::Sys_SetPadSize},
      {eGameBtn::LowMode, &Save::Sys_GetLowMode, &Save::Sys_SetLowMode},
      {eGameBtn::TapEff, &Save::Sys_GetTapEffect, &Save::Sys_SetTapEffect},
  };
  for (const sSetting& setting : SETTINGS)
    if (setting.group == group) return &setting;
  // Guide_Show ends here: it has no entry in the table and is handled by Guide_Set.
  return nullptr;
}

void ConfigController::sSlider::fields(Fields& f) {
  needed(f)("slider", m_slider)("value", m_value)("minus", m_btn_left)("plus", m_btn_right);
  f("group", m_group);
}

void ConfigController::sBtns::fields(Fields& f) {
  f("group", m_group)("buttons", m_obj);
}

Object* ConfigController::GetBtns(int group) const {
  for (const sBtns& row : m_btns)
    if (row.m_group == group) return row.m_obj;
  return nullptr;
}

const ConfigController::sSlider* ConfigController::GetSlider(int group) const {
  for (const sSlider& row : m_sliders)
    if (row.m_group == group) return &row;
  return nullptr;
}

void ConfigController::Game_Initialize(bool initialize) {
  m_top_text->setNumber(CONFIG_HEADER_GAME_ID);
  m_proc_type = eProc::Game;
  m_game.m_space->setActive(true);
  // A mere change of tab stops here; the rows keep what they show, and the listeners are not set
  // again.
  if (!initialize) return;

  const SaveDataManager& save = *SaveDataManager::Instance();
  for (const sSlider& row : m_sliders) Slider_Setup(row);
  // The two mute rows are painted from their own flags, because the table entries for BGM and SE
  // hold the volume. That is also why the loop below leaves them out.
  Btn_Mute(eGameBtn::BGM, true, save.Sys_IsBgmMute());
  Btn_Mute(eGameBtn::SE, true, save.Sys_IsSeMute());
  for (const sBtns& row : m_btns)
    if (row.m_group != eGameBtn::BGM && row.m_group != eGameBtn::SE)
      BtnSwitch(row.m_group, true, 0);
  m_game.Setup();
}

bool ConfigController::Game_Proc() {
  m_game.KeyProc();
  const auto [sel, uniq, group] = BtnEvent::Take();
  if (sel < 0) return Util_Proc(uniq);

  const sSlider* slider = GetSlider(group);
  // BGM and SE have a slider and mute buttons under one group, so the select index decides: 10 and
  // 11 step the slider, 0 mutes and 1 unmutes. The step test must therefore come first. A step
  // from 95 upward asks for 105, and Slider_Changed stores at most 100.
  if (slider && (sel == SLIDER_MINUS || sel == SLIDER_PLUS))
    slider->m_slider->setValue(slider->m_slider->value() +
                               (sel == SLIDER_PLUS ? SLIDER_STEP : -SLIDER_STEP));
  else if (group == eGameBtn::BGM || group == eGameBtn::SE)
    Btn_Mute(group, false, sel == 0);
  else if (group == eGameBtn::Guide_Show)
    Guide_Set(sel != 0);
  else if (!slider)
    BtnSwitch(group, false, sel);
  DataChanged();
  return true;
}

// --- sliders

void ConfigController::Slider_Setup(const sSlider& row) {
  const sSetting* setting = FindSetting(row.m_group);
  // A slider without a setting gets no listener, which is why Slider_Changed can use its setting
  // untested.
  if (!setting) return;
  // The listener keeps the group and looks the row up again when it runs, and it does nothing once
  // the controller is gone.
  row.m_slider->listeners = {[self = Ref(this), group = row.m_group](float value) {
    if (self) self->Slider_Changed(*self->GetSlider(group), value);
  }};
  const int value = (SaveDataManager::Instance()->*setting->get)();
  row.m_slider->setValue(static_cast<float>(value), false);
  // Called by hand so that the label and the step buttons match the stored value from the start.
  // It also writes that same value back and reports a change.
  Slider_Changed(row, static_cast<float>(value));
}

void ConfigController::Slider_Changed(const sSlider& row, float value) {
  const sSetting* setting = FindSetting(row.m_group);
  // The fraction is cut off before the range is applied: 54.9 is stored as 54, and 107 as 100.
  const int v = std::clamp(TruncToInt(value), 0, 100);
  std::string text = GetLocaleText(setting->format);
  // A format text carries the placeholder for volume or the one for transparency; replacing the
  // absent one changes nothing.
  for (const char* place : {"【音量】", "【透明度】"})
    Util::ReplaceAll(text, place, std::to_string(v));
  row.m_value->setText(text);
  (SaveDataManager::Instance()->*setting->set)(v);
  DataChanged();
  // The step buttons vanish at the ends of the range: at 0 there is no minus, at 100 no plus.
  row.m_btn_left->setActive(v > 0);
  row.m_btn_right->setActive(v < 100);
}

// --- rows of buttons

void ConfigController::Btn_Mute(int group, bool init, bool enable) {
  SaveDataManager& save = *SaveDataManager::Instance();
  const bool bgm = group == eGameBtn::BGM;
  // A click on the state already set ends here. With init the flag is not written, but the row is
  // painted even so.
  if (!init && (bgm ? save.Sys_IsBgmMute() : save.Sys_IsSeMute()) == enable) return;
  if (!init) bgm ? save.Sys_SetBgmMute(enable) : save.Sys_SetSeMute(enable);
  // Button 0 stands for muted and button 1 for audible, the same order that Game_Proc reads. The
  // group needs both a row of buttons and a slider, since neither lookup is tested.
  BtnSwitch(*GetBtns(group), enable ? 0 : 1);
  if (Object* bar = GetSlider(group)->m_slider->object().find(SLIDER_BAR))
    bar->get<Graphic>()->setColor(enable ? Color{0.5f, 0.5f, 0.5f, 1} : Color{});
  DataChanged();
}

// With init the type is ignored and the row only shows what is saved. Otherwise a new type is
// stored first and then read back, so the row shows what the save data really holds.
void ConfigController::BtnSwitch(int group, bool init, int type) {
  SaveDataManager& save = *SaveDataManager::Instance();
  const sSetting* setting = FindSetting(group);
  const Object* obj = GetBtns(group);
  if (!setting || !obj) return;
  if (!init && (save.*setting->get)() == type) return;
  if (!init) (save.*setting->set)(type);
  BtnSwitch(*obj, (save.*setting->get)());
}

void ConfigController::BtnSwitch(const Object& obj, int sel) {
  // The plate tells what is chosen; the words of the other choices must stay readable.
  constexpr Color kDimPlate{0.5f, 0.5f, 0.5f, 1}, kDimText{0.85f, 0.85f, 0.85f, 1};
  for (const Btn_Default* btn : obj.allBelow<Btn_Default>(true))
    for (Graphic* graphic : btn->object().allBelow<Graphic>(true)) {
      // Text is a Graphic too, so the cast picks out the words and gives them the lighter grey.
      const Color dim = dynamic_cast<Text*>(graphic) ? kDimText : kDimPlate;
      graphic->setColor(btn->SelectIndex == sel ? Color{} : dim);
    }
}

// --- the guide

void ConfigController::Guide_Set(bool show) {
  SaveDataManager::Instance()->Sys_SetGuideShow(show);
  if (const Object* obj = GetBtns(eGameBtn::Guide_Show)) BtnSwitch(*obj, show);
  start(GuideSwitch());
}

Routine ConfigController::GuideSwitch() {
  // The flag is read after the wait, so if the player switches twice in quick succession, both
  // routines apply the latest choice.
  co_yield Wait::frame();
  const bool show = SaveDataManager::Instance()->Sys_IsEnableGuideShow();
  for (UIHide_Guide* guide : World::all<UIHide_Guide>(true)) show ? guide->Show() : guide->Hide();
}
