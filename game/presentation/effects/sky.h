#pragma once

#include "game/engine.h"

namespace engine {
class Material;
class Texture;
}

namespace game {

class GroundManager;

// A sky box that travels with the player.
class SkyboxCtrl : public Component {
    DESCRIBED(SkyboxCtrl)
public:
    Ref<SceneObject> tr; // itself

protected:
    void onWake() override { tr = &object(); }
    void onLateFrame() override;
};

// Each theme of the road has its sky.
class SkyBoxSet : public Component {
    DESCRIBED(SkyBoxSet)
public:
    std::shared_ptr<engine::Material> mat;
    std::vector<std::shared_ptr<engine::Texture>> skyBoxs{4}; // by theme, from 1
    Ref<GroundManager> groundsManager;

protected:
    void onGui() override;
};

}
