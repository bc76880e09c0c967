#pragma once
#include "engine/assets/curve.h"
#include "engine/assets/picture.h"
#include "engine/assets/settings.h"
#include "engine/scene/template.h"

// The configured look of the battle screen. Its times are divided by the battle's speed.
class BattleSceneObject final : public SettingsOf<BattleSceneObject> {
 public:
  using Sprites = std::vector<Ref<Sprite>>;
  // Around a move of the camera.
  struct sWait {
    float m_wait_tgt_move_before = 0, m_tgt_move = 0, m_wait_tgt_move_after = 0;
    void fields(Fields& f);
  };

  void fields(Fields& f) override;
  Sprite* GetBufSprite(int buf) const;

  Ref<Template> m_aly_ui, m_eny_ui;  // the windows of combatants
  Sprites m_img_buff;                // by status effect, from the row that each has in the rules
  Sprites m_img_num_def, m_img_num_rec_hp, m_img_num_rec_sp;  // 0 to 9
  Sprites m_img_num_other;                                    // miss, critical

  std::vector<float> m_zoomTimes, m_zoomValues;  // by level
  float m_zoomOffTime = 0.5f;
  float InitZoomRate = 0.87f, InitZoomTime = 0.25f;  // the battle begins zoomed out
  Vec2 DefaultZoomCenterViewPort{0.5f, 0.5f};
  Vec2 UpZoomCenterViewPort{0.5f, 0.6f};  // the stage makes room for the commands
  float UpZoomTime = 0.2f;

  std::vector<float> m_shakeTimes, m_shakeLevels, m_shakeCurveRepeatScales;  // by level
  Curve m_shakeCurve;
  Curve PlayerUIShakeCurve;
  Vec2 m_aly_ui_shake_1, m_aly_ui_shake_2, m_aly_ui_shake_3;

  Ref<Template> m_actionViewPrefab;
  Curve m_actionViewAlphaCurve, m_actionViewMoveCurve;
  sWait m_wait_act_view;

  Color EffectDarkColor{0, 0, 0, 0.8f};
  Curve m_sp_gaugeProcCurve;
  Curve m_camera_move_curve;  // the share of the way, over a time of 0 to 2
};
