#pragma once

#include "game/engine.h"

namespace game {

// The size for which an interface was made. The canvas does the rest.
class ScreenAutoset : public Component {
    DESCRIBED(ScreenAutoset)
public:
    int32_t scaleWidth = 0, scaleHeight = 0;
};

}
