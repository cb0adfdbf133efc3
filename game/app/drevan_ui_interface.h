#pragma once

#include "game/engine.h"

namespace engine {
class Camera;
}

namespace game {

// The other way round: what the game may ask of itself without knowing where it stands. Nobody does yet.
class DrevanUIInterface {
public:
    virtual ~DrevanUIInterface() = default;
    virtual Ref<engine::Camera> GetMainCamera() = 0;
};

class DrevanUIInterfaceImpl : public DrevanUIInterface {
public:
    Ref<engine::Camera> GetMainCamera() override;
    int32_t GetCoinNum();
};

}
