/*
 * Hooks itself to the Button beside it, so that a click runs ButtonProc, which derived kinds
 * override to animate first. The report goes through SelfEvent, and without one a click does
 * nothing more than clear the selected object.
 */
#include "frame/buttons/btn_default.h"

#include "data/audio/audio_manager.h"
#include "engine/base/log.h"
#include "engine/scene/needed.h"
#include "frame/windows/ui_manager.h"

void Btn_Default::fields(Fields& f) {
  Needed::beside<Button>(*this);
  f.oneOf("action", ActionType,
          {{"default", eButtonActionType::Default},
           {"yes", eButtonActionType::Yes},
           {"no", eButtonActionType::No},
           {"select", eButtonActionType::Select},
           {"unique", eButtonActionType::Unique},
           {"list", eButtonActionType::List}});
  f("group", GroupIndex).in("choice", std::to_string(GroupIndex))("select", SelectIndex);
  f.in("button")("unique", UniqueType);
  f.in("sound")("se", SeName)("seCancel", SeCancel)("seForceStop", SeForceStop);
}

void Btn_Default::onCreate() {
  if (auto* button = object().get<Button>())
    button->fixedListeners.push_back([self = Ref<Btn_Default>(this)] {
      if (self && self->live()) self->ButtonProc();
    });
  else
    Log::error("{} has no Button that could be pressed", object().name);
  // A button that already has its own event keeps it and isn't registered.
  if (UIManager* ui = UIManager::Instance(); ui && !SelfEvent) ui->BtnEvtRegister(*this);
}

void Btn_Default::ButtonProc() {
  UIManager::ClearSelectedObject();
  if (!SelfEvent) return;
  PlayEvt(true);
  PlaySE();
}

void Btn_Default::PlaySE() {
  AudioManager* audio = AudioManager::Instance();
  // A negative number means that the button has no sound.
  if (audio && !SeCancel && SeName >= 0) audio->SE_Play(SeName, SeForceStop);
}

void Btn_Default::PlayEvt(bool anim_after) {
  // False lets an animation end without a report.
  if (anim_after && SelfEvent) SelfEvent();
}
