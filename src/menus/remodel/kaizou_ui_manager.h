#pragma once
#include "menus/box_manager.h"

// Asks the questions of the remodelling screen, in a box that lists what will change.
class Kaizou_UIManager final : public BoxManager<Kaizou_UIManager, Kaizou_SysMesController> {
 public:
  // The rows of the next question.
  void InitKaizouKoumoku() { Box().InitKaizouKoumoku(); }
  void SetKaizouKoumoku(int i, bool act, const std::string& text, int num, int max) {
    Box().SetKaizouKoumoku(i, act, text, num, max);
  }
  void KaizouSetMessage(const std::string& text, const Action& func_yes, const Action& func_no) {
    Register(true, text, func_yes, func_no, false);
  }
  // The same without rows; with `select` off it only tells.
  void SetMessage(bool select, const std::string& text, const Action& func_yes,
                  const Action& func_no) {
    InitKaizouKoumoku();
    Register(select, text, func_yes, func_no, false);
  }
};
