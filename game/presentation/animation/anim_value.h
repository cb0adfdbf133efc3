#pragma once

#include "game/engine.h"

#include "engine/animation/clip.h"

namespace engine {
class ClipPlayer;
}

namespace game {

// How a clip is played.
struct animValue {
    DESCRIBED(animValue)
    float speed = 1;
    engine::WrapMode wrapMode = engine::WrapMode::ClampForever;

    // Nothing happens without a clip.
    void set(const Ref<engine::ClipPlayer>& player, const std::shared_ptr<engine::Clip>& clip) const;
};

}
