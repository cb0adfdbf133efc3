#pragma once

#include "game/engine.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class AudioClip;
}

namespace game {

class Ground;

// Each theme of the road has its music. What else plays, a boss or the rainbow, plays on.
class RoadMusic : public Component {
    DESCRIBED(RoadMusic)
public:
    std::vector<std::string> keys; // by theme, from 1 on
    std::string fight;             // while a boss is there

protected:
    void onFrame() override;

private:
    Ref<Ground> heard_;                       // the piece it has seen to
    bool isFight_ = false;                    // what it plays
    std::shared_ptr<engine::AudioClip> clip_; // what was on then; a revival starts the plain tune
};

}
