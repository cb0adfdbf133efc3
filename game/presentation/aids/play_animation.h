#pragma once

#include "game/engine.h"

namespace engine {
class Clip;
class ClipPlayer;
}

namespace game {

// What a digit key plays.
struct AniInfo {
    DESCRIBED(AniInfo)
    std::shared_ptr<engine::Clip> playerClip, bikeClip;
    Ref<SceneObject> parent; // of the vehicle
};

// For developers: the keys 0 to 9 play clips of a rider with its vehicle.
class PlayAnimation : public Component {
    DESCRIBED(PlayAnimation)
public:
    Ref<engine::ClipPlayer> playerAni, bikeAni;
    std::vector<AniInfo> aniInfo;

    Routine Play(int32_t i);

protected:
    void onFrame() override;
};

}
