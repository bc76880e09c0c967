#pragma once

void registerFrameWidgets();  // buttons, focus, lists and the shared interface
