#pragma once
#include <array>

#include "engine/assets/effect_data.h"

class LoadDataManager;

// Areas of cells in which the leader is pushed. Scripts place them and switch them on and off.
class MapWinds : public Referable {
 public:
  explicit MapWinds(const LoadDataManager& data) : m_data(data) {}

  void Wind_Create(int ctrl_p, int id, bool all, int x, int y, int w, int h);
  bool Wind_Loading(int ctrl_p);  // true once the wind has its effect
  void Wind_SetEnable(bool enable, int ctrl_p);
  bool Wind_IsProc() const;
  Vec2 Wind_Proc(const Rect& player_rect);  // the push of this frame
  void Wind_Release();

 private:
  // A wind where a script has placed it.
  struct sWind {
    bool m_enable = false;
    int m_ctrl_p = -1;  // the script's own number for it, -1 free
    int m_id = -1;
    int m_eff_p = -1;
    bool m_eff_first = true;  // its effect hasn't played yet
    bool m_all = false;       // blows on the whole map
    Rect m_rect;
    int m_cycle_cnt = 0;  // the phase, and how far it is
    float m_cycle_time = 0;
  };
  sWind* Wind_Find(int ctrl_p);
  float Wind_Strength(int curve, float at) const;

  const LoadDataManager& m_data;
  std::array<sWind, 10> m_winds;
  bool m_wind_enable = false;
  bool m_wind_loading = false;  // one effect at a time
  Operation<EffectData> m_wind_load;
  Ref<EffectData> m_wind_load_obj;
};
