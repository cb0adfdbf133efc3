#pragma once

#include "game/engine.h"

namespace engine {
class Clip;
class ClipPlayer;
}

namespace game {

// Plays its object's sound once in each round of a looping animation, while it is seen.
class AduioWithAnimation : public Component {
    DESCRIBED(AduioWithAnimation)
public:
    Ref<engine::ClipPlayer> animation;
    std::shared_ptr<engine::Clip> ani;
    float playAudioTime = 0.1f; // in the round, 0 to 1
    bool isPlay = false;        // has sounded in this round

protected:
    void onEnabled() override;
    void onFrame() override;
    void onSeen() override;
    void onUnseen() override { setEnabled(false); }
};

}
