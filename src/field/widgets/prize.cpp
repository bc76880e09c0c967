/*
 * Turns a prize into the texts that the player reads, its name and a short line about it. Both
 * methods branch on the kind of prize, because that decides what the id means: a row to look up
 * or, for gold, the amount itself. An unknown kind gives an empty text.
 */
#include "field/widgets/prize.h"

#include "core/util_text.h"
#include "data/load_data_manager.h"
#include "data/locale_text_names.h"

using namespace LocaleTextNames;

std::string Prize::Name() const {
  const LoadDataManager& data = *LoadDataManager::Instance();
  switch (trsr) {
    case eTrsr::Item:
      // Materials and equipment share one kind of prize and are told apart by id. Equipment needs
      // its icon type as well as its row.
      return LoadDataManager::Matl_IsID(id) ? data.Matl_GetName(Row())
                                            : data.Eqp_GetName(IconType(), Row());
    case eTrsr::Gold:
      return GetLocaleText(UTIL_GOLD_NAME_ID);
    case eTrsr::Psv:
      return data.Psv_GetName(id);
    case eTrsr::Varnek:
      return data.Vnk_GetName(id);
    case eTrsr::Ally:
      return data.Chr_GetName(id);
    default:
      return "";
  }
}

std::string Prize::ShortText() const {
  const LoadDataManager& data = *LoadDataManager::Instance();
  switch (trsr) {
    case eTrsr::Item:
      return LoadDataManager::Matl_IsID(id) ? data.Matl_GetShortText(Row())
                                            : data.Eqp_GetShortText(IconType(), Row());
    case eTrsr::Gold:
      // Built from the inside out: the amount, with its thousands separated, goes into the gold
      // text, and that goes into the sentence.
      return Format(
          MAP_TRSR_GET_UTIL_TEXT_ID,
          {{"【置換：単位】", Format(UTIL_GOLD_ID, {{"【金額】", Util::ConvSeparator_1000(id)}})}});
    case eTrsr::Psv: {
      const std::string front = data.Psv_GetFrontText(id);
      // A skill without a front text falls back to the general word for its kind.
      return front.empty() ? GetLocaleText(UTIL_PSV_ID) : front;
    }
    case eTrsr::Varnek:
      return GetLocaleText(UTIL_VARNEK_ID);
    case eTrsr::Ally:
      return GetLocaleText(MAP_TRSR_ALLY_TEXT_ID);
    default:
      return "";
  }
}
