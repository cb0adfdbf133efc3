#pragma once

#include "game/engine.h"

namespace game {

// A won star is felt: its motion calls this.
class UIGuessGetStar : public Component {
    DESCRIBED(UIGuessGetStar)
public:
    void CallShakeScreen();
};

}
