#pragma once

#include "game/engine.h"

namespace engine {
class Clip;
class ClipPlayer;
}

namespace game {

// Plays one clip after the other, as chance and their weights have it.
class RandomAnimation : public Component {
    DESCRIBED(RandomAnimation)
public:
    std::vector<std::shared_ptr<engine::Clip>> anims;
    std::vector<int32_t> p; // a weight for each
    float upTime = 0;       // since the present one was chosen
    std::shared_ptr<engine::Clip> curAnim;
    Ref<engine::ClipPlayer> ani;
    int32_t totalP = 0;

    int32_t GetNextAnimId() const;

protected:
    void onFirstFrame() override;
    void onFrame() override;
};

}
