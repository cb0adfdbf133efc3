#pragma once

#include "game/engine.h"

namespace game {

// Turns a flat object's face to the runner.
class LookPlayer : public Component {
    DESCRIBED(LookPlayer)
protected:
    void onFrame() override;
};

// Starts the first clip below anywhere within it, so that neighbours don't move alike.
class PlayRandomAniFrame : public Component {
    DESCRIBED(PlayRandomAniFrame)
protected:
    void onEnabled() override;
};

}
