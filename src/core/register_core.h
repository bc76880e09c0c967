#pragma once

void registerCore();  // the component types of this folder that layouts name
