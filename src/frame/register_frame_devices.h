#pragma once

void registerFrameDevices();  // sound, touches and keys, the language, the publisher's services,
                              // the fitting of screens, and small widgets
