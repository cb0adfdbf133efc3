#pragma once

#include "game/engine.h"

namespace engine {
class ClipPlayer;
}

namespace game {

// A logo comes in once and then moves on by itself.
class LogoAniControl : public Component {
    DESCRIBED(LogoAniControl)
public:
    Ref<engine::ClipPlayer> ani; // has the clips "LogoAni" and "LogoLoopAni"

    Routine PlayLogo();

protected:
    void onWake() override;
    void onEnabled() override;
};

}
