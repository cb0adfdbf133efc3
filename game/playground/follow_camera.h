#pragma once

#include "game/engine.h"

#include <vector>

namespace engine {
class Material;
class Renderer;
}

namespace game {

// Keeps its distance from somebody, and so swings in behind them by itself.
class FollowCamera : public Component {
    DESCRIBED(FollowCamera)
public:
    static constexpr uint32_t extraHandlers = RunsLast;

    Ref<SceneObject> followed;
    float distance = 7.5f, height = 3.6f, aim = 1.3f; // aim: above their feet
    std::shared_ptr<engine::Material> veil;           // worn by a "Tree" that stands in the way

protected:
    void onFirstFrame() override;
    void onLateFrame() override;

private:
    struct Veiled {
        Ref<engine::Renderer> renderer;
        std::shared_ptr<engine::Material> own;
        bool isInTheWay = true;
    };

    float freeShare(Vector3 eye, Vector3 way);
    void hide(const SceneObject& tree);

    float ground_ = 0, rise_ = 0; // follows their feet softly
    float reach_ = 1;             // share of the distance that is kept now
    std::vector<Veiled> veiled_;
};

}
