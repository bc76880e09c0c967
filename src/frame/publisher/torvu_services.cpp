/*
 * Two entry points that keep no state and hand over to Platform.
 */
#include "frame/publisher/torvu_services.h"

#include "engine/device/platform.h"

void TorvuEula::ShowPrivacy() {
  Platform::instance().showPrivacyChoice();
}

void TorvuOtoiawase::Otoiawase() {
  Platform::instance().sendMail("", PRODUCT_CODE, "");
}
