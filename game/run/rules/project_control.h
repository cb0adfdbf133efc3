#pragma once

#include "game/engine.h"

namespace game {

// Gives the screens the running game, before there is a run.
class ProjectControl : public Component {
    DESCRIBED(ProjectControl)
protected:
    void onWake() override;
    void onFirstFrame() override;
};

}
