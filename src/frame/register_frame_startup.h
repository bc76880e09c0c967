#pragma once

void registerFrameStartup();  // the scenes up to the title, fades, the loading screen, the pace
