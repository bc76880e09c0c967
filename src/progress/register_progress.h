#pragma once

void registerProgress();  // the component types of this folder that layouts name
