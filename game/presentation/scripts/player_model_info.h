#pragma once

#include "game/engine.h"

namespace engine {
class AnimatorController;
class AudioClip;
}

namespace game {

// The sounds of a model.
class ModelSoundControl : public Component {
    DESCRIBED(ModelSoundControl)
public:
    std::shared_ptr<engine::AudioClip> selectSnd, upgradeSnd, maxLevelSnd, jumpSnd, hurtSnd, flySnd,
        resurrectSnd;
};

// What a model brings along.
class PlayerModelInfo : public Component {
    DESCRIBED(PlayerModelInfo)
public:
    std::shared_ptr<engine::AnimatorController> normalControl, rideControl;
    Ref<ModelSoundControl> soundControl;

    // Tells the parent the paths of both controllers.
    void Init() const;
};

}
