#pragma once

#include "game/engine.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class AudioClip;
class Material;
}

namespace game {

class Ground;

struct RoadTune {
    DESCRIBED(RoadTune)
    std::string key;
    int32_t theme = 0;              // any
    std::vector<std::string> skies; // of its countries; any
};

// Each country has its music. What else plays, a boss or the rainbow, plays on.
class RoadMusic : public Component {
    DESCRIBED(RoadMusic)
public:
    std::vector<RoadTune> tunes; // the first that fits
    std::string fight;           // while a boss is there

protected:
    void onFrame() override;

private:
    std::string Wanted(int32_t theme) const;

    Ref<Ground> heard_;                       // the piece it has seen to
    const engine::Material* sky_ = nullptr;   // over it
    bool isFight_ = false;                    // what it plays
    std::shared_ptr<engine::AudioClip> clip_; // what was on then; a revival starts the plain tune
};

}
