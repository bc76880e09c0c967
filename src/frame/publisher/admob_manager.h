#pragma once
#include <array>
#include <string>

#include "core/singleton_component.h"
#include "engine/scene/fields.h"

// Decides when a full-screen advert is due: after going back to the title, after saving, after some
// battles, and after some changes of map. The publisher's own adverts stand in for those of the
// network. Whoever must not go on behind one asks Check_Admob_ViewFlag.
class AdmobManager final : public SingletonComponent<AdmobManager> {
 public:
  enum : int { ADMOB_BACKTITLE_GO, ADMOB_SAVE_GO, ADMOB_RESULT_GO, ADMOB_MAXLEN_GO };
  static constexpr int Admob_View_kaisuu_map_before = 10, Admob_View_kaisuu_map_after = 6;

  std::array<std::string, ADMOB_MAXLEN_GO> Admob_View_ID;  // the network's name for each place

  void fields(Fields& f) override { f("units", Admob_View_ID); }
  // True when an advert was shown.
  bool Admob_View_BackTitle() { return Admob_View_Show(ADMOB_BACKTITLE_GO); }
  bool Admob_View_Save() { return Admob_View_Show(ADMOB_SAVE_GO); }
  bool Admob_View_Result() { return Admob_View_Show(ADMOB_RESULT_GO); }
  bool Admob_View_Show(int slot);
  // One of the publisher's own may still be on the screen. True once more after it has gone.
  bool Check_Admob_ViewFlag();
  void TorvuAd_Dismiss();        // closes them
  bool Admob_View_Warp_Check();  // counts a change of map; true when an advert is due after it
  bool Admob_View_Warp_View();   // shows that one
  static bool Check_NetAd();

 private:
  static constexpr int AD_ADDMAP = ADMOB_MAXLEN_GO;  // the own advert for changes of map
  static bool IsAddFlag();                           // adverts come more often from here on

  std::array<int, ADMOB_MAXLEN_GO> Admob_Count_Arrya{};
  bool Admob_view_Flag = false;
  bool Admob_Flag_map = false;
  int Admob_Count_map = 0;
};
