#pragma once

// The darkness over a map that has lights, and the shadows that they throw.
namespace MapLights {
void Load_Light(bool come_back_btl);
void Light_SetView(bool enable);  // the menu is seen without it
void Light_Destroy();
}  // namespace MapLights
