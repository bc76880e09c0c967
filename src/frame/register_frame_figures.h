#pragma once

void registerFrameFigures();  // effects, figures, lights, flashing pictures, materials
