#pragma once
#include <array>

#include "characters/talk/hukidashi_controller.h"
#include "characters/talk/text_typer.h"
#include "core/singleton_component.h"
#include "engine/scene/template.h"

// The speech balloons of event talk, on the map and in battles. They share one printer: whoever
// begins to talk ends the printing of the one before.
class HukidashiManager final : public SingletonComponent<HukidashiManager> {
 public:
  using eSceneType = HukidashiController::eSceneType;

  void fields(Fields& f) override;
  void onCreate() override;
  void onDestroy() override { HukidashiStop(); }
  void onLateFrame() override;

  void ResisterInList(HukidashiController::sSetup setup, int scene);
  void TextAnalysisEnd(bool clear);  // all is printed; with `clear` the balloons go
  void RequestClear();               // they go as soon as everything is read
  void RemoveForciblyAll();          // at once, when the scene changes in the middle of a text
  void ChangeAllListShowState(int index, bool show);  // of one speaker, or of all when negative
  void HukidashiStop() { m_resister.stop(); }

  // --- the player's part
  void RequestNextMessage() { m_text_Typer->Next(); }
  void SetFastMode(bool active) { m_text_Typer->SetFast(active); }
  bool CheckNowWaiting() const { return m_text_Typer->IsWaiting(); }

  bool IsRegistered() const { return m_list_resistering; }
  bool IsAnalyzing() const { return m_now_analyzing; }
  // Its anchors are the part of the view, in fractions, for balloons at the edge of the screen.
  Object* GetViewGuide() const { return m_view_guide; }
  Sprite* GetWindowSprite(int index) const { return m_window_sprites.at(index); }
  Sprite* GetCornerSprite(int index) const { return m_corner_sprites.at(index); }

  static std::string ConvertRichTag(const std::string& text);

  bool m_now_analyzing = false;     // a text is being printed; the script that talks waits
  bool m_list_resistering = false;  // somebody has talked, and the balloons aren't gone yet

 private:
  static constexpr int LAYER_MAP_ORDER = 30100, LAYER_BTL_ORDER = 5000;
  static constexpr float SCALE_MAP = 0.005f, SCALE_BTL = 0.0125f, TAP_FLASH_TIME = 2;

  HukidashiController& GetFree(int target_id);
  void Camera_Setup();
  void Print(HukidashiController& balloon, const std::string& mes);
  void Finish();

  Ref<Canvas> m_self_canvas;
  Ref<Template> m_hukidashi_prefab;
  std::vector<Ref<HukidashiController>> m_list;
  Ref<TextTyper> m_text_Typer;
  std::array<Ref<Sprite>, 2> m_window_sprites;
  std::array<Ref<Sprite>, 4> m_corner_sprites;
  Ref<Object> m_view_guide;
  RunningRoutine m_resister;
  bool m_clear_after_reading = false;
  bool m_all_process_finish_checker = false;  // the balloons are on their way out
};
