#pragma once

#include "game/engine.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

// A badge in place of a mount whose model isn't there.
class DefaultRiderModel : public Component {
    DESCRIBED(DefaultRiderModel)
public:
    Ref<engine::SpriteRenderer> spLogo;
    Ref<SceneObject> rlLogo;
    int32_t riderId = 0;

    void BindPet(int32_t id);

protected:
    void onWake() override;
};

// The same for a hero.
class DefaultRoleModel : public Component {
    DESCRIBED(DefaultRoleModel)
public:
    Ref<engine::SpriteRenderer> spLogo;
    Ref<SceneObject> rlLogo;
    int32_t roleId = 0;

    void BindRole(int32_t id, int32_t skinIndex);

protected:
    void onWake() override;
};

}
