#pragma once
#include "engine/assets/curve.h"
#include "engine/assets/settings.h"

// How winds rise and fall: curves over a phase from 0 to 1, which the rows of the wind table name.
class LoadDataSO final : public SettingsOf<LoadDataSO> {
 public:
  std::vector<Curve> m_wind_curves;
  float m_wind_corr = 0.001f;  // from strength to push
  void fields(Fields& f) override { f("curves", m_wind_curves)("corr", m_wind_corr); }
};
