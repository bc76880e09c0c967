/*
 * Declares the option bar and the button type it is made of. The bar treats its three buttons
 * alike through Buttons(), and adds what concerns just one of them, such as the sprite for speed
 * or automatic battle. The flag m_auto_proc is what the sprite, the label text and the sound
 * follow.
 */
#pragma once
#include <array>
#include <vector>

#include "engine/ui/controls.h"
#include "frame/buttons/button_dark_state.h"

// One button of the option bar. It reacts while it can be seen and isn't dimmed.
class UI_BtlOpt final : public Component {
 public:
  void fields(Fields& f) override;
  void SetInteractable(bool enable) { m_btn->interactable = enable; }
  void SetAlpha(float alpha);
  void SetSprite(Sprite* sprite) { m_img->setSprite(sprite); }
  void SetDarkState(int state);

 private:
  Ref<Button> m_btn;
  Ref<Image> m_img;
  Ref<Group> m_group;
  Ref<ButtonDarkState> m_dark;
};

// The bar with battle speed, automatic battle and escape. It knows whether automatic battle is on.
class Btl_Option final : public Component {
 public:
  static constexpr float MOVE_X = -1000;

  void fields(Fields& f) override;

  void SetOptEnable(bool enable) { m_opt_space->setActive(enable); }
  // Also false while a parent is hidden, even if SetOptEnable(true) was called.
  bool IsOptEnable() const { return m_opt_space->activeInTree(); }
  void SetInteractable(bool enable);
  void SetOptDarkState(int state);  // a ButtonDarkState::eState
  void SetOptAlpha(float alpha);
  // SetOptAlpha covers this button as well, so a different value for it has to be set afterwards.
  void SetEscAlpha(float alpha) { m_esc->SetAlpha(alpha); }
  void StartMoveX(bool outside);

  Object* GetAutoBtn() const { return &m_auto->object(); }
  Object* GetSpdBtn() const { return &m_spd->object(); }
  Object* GetEscBtn() const { return &m_esc->object(); }
  // p must be an index of the sprite list; at() throws beyond its end.
  void SetSpdSprite(int p) { m_spd->SetSprite(m_spd_sprites.at(p)); }

  bool IsAutoON() const { return m_auto_proc; }
  void PushAutoBtn(bool audio_skip);
  // The flag serves as the index: off takes sprite 0, on takes sprite 1.
  void SetAutoSprite() { m_auto->SetSprite(m_auto_sprites.at(m_auto_proc)); }
  std::string GetAutoLabelText() const;

 private:
  static constexpr float MOVE_TIME = 0.05f;

  std::array<UI_BtlOpt*, 3> Buttons() const { return {m_auto, m_spd, m_esc}; }
  Routine MoveX(float pos, float proc);

  Ref<Object> m_opt_space, m_rt;
  Ref<UI_BtlOpt> m_spd, m_auto, m_esc;
  std::vector<Ref<Sprite>> m_auto_sprites, m_spd_sprites;
  // Kept so that StartMoveX can stop a slide that is still under way.
  RunningRoutine m_slide;
  bool m_auto_proc = false;
};
