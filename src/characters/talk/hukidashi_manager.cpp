/*
 * Puts spoken text into balloons and clears them away again. ResisterInList picks a balloon,
 * prepares the text and starts the balloon's routine, whose callback sets the shared typer going;
 * the typer reports its end to TextAnalysisEnd. If the balloons are to go, they are asked to stage
 * down, and onLateFrame calls Finish once CheckStaging holds for none of them. m_list_resistering
 * spans the whole course, m_now_analyzing just the part up to the end of the printing.
 */
#include "characters/talk/hukidashi_manager.h"

#include "battle/battle_scene.h"
#include "characters/character_manager.h"
#include "core/language.h"
#include "core/scene_names.h"
#include "core/util_game.h"
#include "core/util_math.h"
#include "engine/base/clock.h"
#include "engine/draw/sorting.h"
#include "progress/user_scene_manager.h"

void HukidashiManager::fields(Fields& f) {
  f("canvas", m_self_canvas)("balloon", m_hukidashi_prefab)("typer", m_text_Typer);
  f("windows", m_window_sprites)("corners", m_corner_sprites)("viewGuide", m_view_guide);
}

void HukidashiManager::onCreate() {
  if (!CheckInstance()) return;
  // Balloons that already hang below this object are used first; GetFree copies the prefab when
  // they run out.
  for (HukidashiController* balloon : object().allBelow<HukidashiController>(true))
    m_list.emplace_back(balloon);
  if (m_self_canvas) m_self_canvas->setEnabled(false);
}

// --- a new text

void HukidashiManager::ResisterInList(HukidashiController::sSetup setup, int scene) {
  if (CharacterManager* characters = CharacterManager::Instance()) characters->HideEmotion(true);
  HukidashiController& balloon = GetFree(setup.target_id);
  balloon.SetScene(scene);
  setup.name = Util_Game::ConvCharaName(setup.name);
  setup.mes = Util_Game::ConvCharaName(setup.mes);
  if (Language::current() == eLocaleLanguage::EN)
    setup.mes =
        Util_Game::LFConv_EN(Util_Game::LF_CONV_EN_TYPE_0, setup.mes, *balloon.GetMessage());
  // Comes last, so that it sees the text just as the typer will get it, after the names and the
  // English conversion have changed it.
  setup.mes = ConvertRichTag(setup.mes);

  m_self_canvas->setEnabled(true);
  Camera_Setup();
  m_list_resistering = m_now_analyzing = true;
  // Calls off a clearing that is still under way; otherwise onLateFrame could end in Finish and
  // turn the canvas off under the new text.
  m_all_process_finish_checker = false;
  // The routine before may not have reached its callback yet. Left running, it would play its old
  // text over the new one.
  HukidashiStop();
  m_text_Typer->Stop();
  // Copied here because setup is moved into Resister, while the callback still needs the text
  // later. The callback checks both references, since manager or balloon may be gone by then.
  std::string mes = setup.mes;
  m_resister = balloon.start(balloon.Resister(
      std::move(setup), [self = Ref(this), target = Ref(&balloon), mes = std::move(mes)] {
        if (self && target) self->Print(*target, mes);
      }));
}

HukidashiController& HukidashiManager::GetFree(int target_id) {
  HukidashiController* free = nullptr;
  // The search can't stop at the first free balloon: one further on may already belong to this
  // speaker. With a free balloon first and an active one for target 7 second, GetFree(7) returns
  // the second.
  for (HukidashiController* balloon : m_list) {
    if (balloon->IsActive() && balloon->GetTargetID() == target_id) return *balloon;
    if (!balloon->IsActive() && !free) free = balloon;
  }
  if (free) return *free;
  m_list.emplace_back(m_hukidashi_prefab->copy(&object()).get<HukidashiController>());
  return *m_list.back();
}

// Every scene brings its own camera, and with it the place of the balloons.
void HukidashiManager::Camera_Setup() {
  // Layer, order and scale are chosen together with the camera, so they stay as they are while the
  // canvas has one.
  if (m_self_canvas->camera) return;
  const Object* own = World::tagged("BalloonCamera");
  m_self_canvas->camera = own ? own->get<Camera>() : Camera::main();
  const auto* scenes = UserSceneManager::Instance();
  const bool battle = scenes && scenes->GetScene<BattleScene>();
  m_self_canvas->sortingLayer = SortingLayers::number(battle ? SortingLyaerNamess::BattleOverlay
                                                             : SortingLyaerNamess::MapOverlay);
  m_self_canvas->order = battle ? LAYER_BTL_ORDER : LAYER_MAP_ORDER;
  m_self_canvas->object().setScale(battle ? SCALE_BTL : SCALE_MAP);
}

void HukidashiManager::Print(HukidashiController& balloon, const std::string& mes) {
  m_text_Typer->Play(mes, {.text = balloon.GetMessage(),
                           .lines = HukidashiController::MES_LIMIT_LINE,
                           .end = [this](bool clear) { TextAnalysisEnd(clear); },
                           .wait =
                               [target = Ref(&balloon)](bool waits) {
                                 if (target) target->SetTapWaitEnable(waits);
                               }});
}

// Gives every line of a tagged passage tags of its own, since lines come and go one by one.
std::string HukidashiManager::ConvertRichTag(const std::string& text) {
  // Example: "<b>ab%rcd</b>" becomes "<b>ab</b>%r<b>cd</b>", so either line still has a complete
  // pair when the typer drops the other.
  if (text.find("</") == text.npos) return text;
  std::string result = text;
  // Goes from the last tag to the first. Inserted tags lie behind the current one and aren't
  // visited again, and inner pairs are split before the outer ones, which keeps the nesting right.
  for (size_t at = result.rfind('<'); at != result.npos;
       at = at == 0 ? result.npos : result.rfind('<', at - 1)) {
    std::string close;
    for (const char* name : {"size", "color", "i", "b", "delay"})
      if (result[at + 1] == name[0]) close = std::string("</") + name + ">";
    // Closing tags end up here too, as their "/" matches no name.
    if (close.empty()) continue;
    const size_t opened = result.find('>', at);
    size_t end = result.find(close, at);
    if (opened == result.npos || end == result.npos) break;
    const std::string open = result.substr(at, opened + 1 - at);
    for (size_t i = opened + 1; i + 1 < end; ++i) {
      if (result[i] != '%' || (result[i + 1] != 'r' && result[i + 1] != 'c')) continue;
      // The opening tag goes in first, behind the code; the other way round, the closing tag would
      // have shifted the place for it.
      result.insert(i + 2, open);
      result.insert(i, close);
      // Lands on the last character of the reopened tag, so the loop goes on with the text after
      // it. The end of the passage moves by the same two insertions.
      i += close.size() + 1 + open.size();
      end += close.size() + open.size();
    }
  }
  return result;
}

// --- the end of a text

void HukidashiManager::TextAnalysisEnd(bool clear) {
  m_now_analyzing = false;
  // The exchange stands first so that a remembered request is used up even when clear is set, and
  // can't clear a later text.
  if (!std::exchange(m_clear_after_reading, false) && !clear) return;
  m_all_process_finish_checker = true;
  for (HukidashiController* balloon : m_list)
    if (balloon->IsActive()) balloon->RequestStagingDown();
}

// A script that ends beside the talking one doesn't take the words from the player.
void HukidashiManager::RequestClear() {
  if (m_now_analyzing)
    m_clear_after_reading = true;
  else
    TextAnalysisEnd(true);
}

void HukidashiManager::RemoveForciblyAll() {
  // Routine and typer stop before the balloons are reset, so that neither prints into them
  // afterwards. The typer's Stop doesn't call its end callback, which is why m_now_analyzing is
  // cleared by hand below.
  if (!m_now_analyzing && !m_list_resistering) return;
  HukidashiStop();
  m_text_Typer->Stop();
  for (HukidashiController* balloon : m_list) {
    balloon->stopRoutines();
    balloon->Reset(false, true);
  }
  m_now_analyzing = false;
  Finish();
}

void HukidashiManager::Finish() {
  m_all_process_finish_checker = m_list_resistering = m_clear_after_reading = false;
  m_self_canvas->setEnabled(false);
}

void HukidashiManager::ChangeAllListShowState(int index, bool show) {
  if (!m_list_resistering) return;
  for (HukidashiController* balloon : m_list) {
    if (index >= 0 && balloon->GetTargetID() != index) continue;
    balloon->ChangeShowState(show);
    if (index >= 0) return;
  }
}

void HukidashiManager::onLateFrame() {
  if (!m_list_resistering) return;
  // Wrapped to the range from 0 to 2 before the cast to float, so that a long running time costs
  // no precision. With the factor 2, one rise and fall takes a second.
  const float alpha =
      Util::Pingpong(static_cast<float>(std::fmod(Time::now() * TAP_FLASH_TIME, 2)), 1);
  bool staging = false;
  for (HukidashiController* balloon : m_list) {
    if (balloon->IsActive()) balloon->UpdatePosition();
    if (balloon->IsTapWait() && !m_all_process_finish_checker) balloon->SetTapWaitAlpha(alpha);
    staging = staging || balloon->CheckStaging();
  }
  if (m_all_process_finish_checker && !staging) Finish();
}
