/*
 * Opens the store page and, if told to, marks the review as used in SaveDataManager, where
 * CheckCanReviewEvent looks it up.
 */
#include "progress/review.h"

#include "engine/device/platform.h"
#include "progress/save_data_manager.h"

namespace Review {

void RequestReview(bool, bool flg_on) {
  Platform::instance().openStorePage();
  if (!flg_on) return;
  SaveDataManager::Instance()->Sys_SetReviewUsed(true);
  SaveDataManager::Instance()->Auto_All(true, false);
}

bool CheckCanReviewEvent() {
  return !SaveDataManager::Instance()->Sys_GetReviewUsed();
}

}  // namespace Review
