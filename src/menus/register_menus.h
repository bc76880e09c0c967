#pragma once

void registerMenus();  // the component types of this folder that layouts name
