#pragma once

/* Makes the progress types known to the engine by name. */
void registerProgress();
