#pragma once
#include <array>

#include "engine/ui/graphic.h"
#include "frame/input/quantity_keys.h"

class BtnConnector;

// The window in which the player spends the robot's points on attack, defence and speed: those of
// new levels, or in a reset all of them, for the price of an item.
class RockStatusController final : public Component {
 public:
  void fields(Fields& f) override;
  void Initialize(int lv_prev, int lv_after, bool use_back_filter, bool use_back_btn,
                  bool is_reset);  // opens it
  bool MainProc();                 // true once, when it is done; the caller then releases it
  void Release();
  bool IsEnabled() const { return m_enabled; }
  bool GetReturnValue() const { return m_ret; }

 private:
  // The row of one remodel level. Its buttons report the row as their group.
  struct Row {
    Ref<Text> init_text, add_text;
    Ref<Object> minus, plus;
    int init = 0;         // the level that stays
    int pt = 0, def = 0;  // the points on top of it, now and when the window opened
    int Sum() const { return init + pt; }
    void fields(Fields& f);
  };
  enum ReadOut { ATK, DEF, SPD, INTELI, CR, CR_AT, RESIST, DODGE, MAGAZINE, COST, READ_OUTS };
  static constexpr int ROWS = 3;

  void ShowRobot();
  void ShowFixedValues();
  void ShowPoints();
  void SetValue(ReadOut which, int value);
  int GetLeft() const;
  bool IsChanged() const;
  bool KeyProc();  // false when the frame is over
  void Step(Row& row, int step);
  void AskToReset();
  void Store();

  Ref<Object> m_root, m_chr_root, m_create_space, m_confirm_space, m_back_filter, m_back_btn;
  Ref<Text> m_header, m_chr_name, m_chr_lv, m_pt_left_text;
  std::array<Ref<Text>, READ_OUTS> m_sts_text;
  std::vector<Row> m_rows;        // by eVnk_Remodel_Type
  Ref<BtnConnector> m_connector;  // over the rows, then the confirm button
  QuantityKeys m_keys;

  bool m_enabled = false, m_reset = false, m_ret = false;
  int m_lv_after = 1, m_pt_init = 0;
};
