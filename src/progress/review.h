#pragma once

// Asks the player to rate the game in the store.
namespace Review {
// Opens the store. With flg_on the game remembers that it has asked.
void RequestReview(bool non_pop_up, bool flg_on);
bool CheckCanReviewEvent();
}  // namespace Review
