#pragma once
#include "engine/assets/curve.h"
#include "engine/assets/settings.h"
#include "engine/scene/template.h"
#include "engine/ui/graphic.h"
#include "frame/scenes/base_scene.h"

class LogoSceneObject final : public SettingsOf<LogoSceneObject> {
 public:
  std::vector<Ref<Template>> Logos;
  float InitWaitTime = 0.5f, LogoViewTime = 1, BackEndTime = 0.15f, IntervalTime = 0.25f;
  Curve LogoAlphaMotion;  // opacity over the time that a logo is shown, both from 0 to 1
  void fields(Fields& f) override {
    f("Logos", Logos)("InitWaitTime", InitWaitTime)("LogoViewTime", LogoViewTime);
    f("BackEndTime", BackEndTime)("IntervalTime", IntervalTime);
    f("LogoAlphaMotion", LogoAlphaMotion);
  }
};

// The first scene: brings the managers that the game starts with, reads the system settings and
// shows the logos.
class LogoScene final : public BaseScene {
 public:
  enum : int { TURN_INIT, TURN_LOGO_INIT, TURN_LOGO_VIEW, TURN_BACK_HIDE, TURN_SCENE_CHANGE };

  LogoScene();
  void fields(Fields& f) override;
  void onFrame() override;

  static Routine ChangeScene();

  // Settings, slot summaries and the language: before anything is shown or saved.
  static void SystemSaveDataLoading();

 private:
  bool IsLogoLeft() const { return m_create_cnt < static_cast<int>(SelfData->Logos.size()); }
  void Wait(int turn, float time);

  Ref<LogoSceneObject> SelfData;
  Ref<Object> m_createCanvas;
  Ref<Image> m_backImage;
  Ref<Image> LogoObject;
  int m_create_cnt = 0;
  double m_proc_time = 0;
};
