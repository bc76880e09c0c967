#pragma once
#include "engine/ui/graphic.h"

// An invisible area that enlarges what a finger has to hit.
class BtnRectBig final : public TouchArea {};
