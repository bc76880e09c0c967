#pragma once

// The screens that scripts open, and the menu's books.
void registerShops();
