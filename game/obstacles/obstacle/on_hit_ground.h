#pragma once

#include "game/engine.h"

namespace game {

// Makes an effect where a falling thing meets the road. The effect has to end by itself.
class OnHitGround : public Component {
    DESCRIBED(OnHitGround)
public:
    Ref<SceneObject> particle; // a template

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
