#pragma once

#include "game/engine.h"

#include <string>

namespace engine {
class Image;
}

namespace game {

// What is paid flies off and bursts.
class FlyDaiBi : public Component {
    DESCRIBED(FlyDaiBi)
public:
    // From where the price stands, with its picture.
    static void Fly(const std::string& path, SceneObject& layer, const Ref<engine::Image>& price);
    void FlyAniEnd();

private:
    Routine burst();
};

}
