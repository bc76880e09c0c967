#pragma once

void registerEvents();  // the component types of this folder that layouts name
