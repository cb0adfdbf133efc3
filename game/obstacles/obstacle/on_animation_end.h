#pragma once

#include "game/engine.h"

namespace engine {
class Clip;
class ClipPlayer;
}

namespace game {

// Makes an effect when a clip has run far enough. The effect has to end by itself.
class OnAnimationEnd : public Component {
    DESCRIBED(OnAnimationEnd)
public:
    std::shared_ptr<engine::Clip> animClip;
    Ref<SceneObject> particle; // a template
    Ref<engine::ClipPlayer> anim;
    Ref<SceneObject> particleTr;
    bool isCreate = false;
    float createTime = 0.6f; // share of the clip

protected:
    void onEnabled() override;
    void onFrame() override;
};

}
