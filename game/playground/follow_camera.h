#pragma once

#include "game/engine.h"

namespace game {

// Keeps its distance from somebody, and so swings in behind them by itself.
class FollowCamera : public Component {
    DESCRIBED(FollowCamera)
public:
    static constexpr uint32_t extraHandlers = RunsLast;

    Ref<SceneObject> followed;
    float distance = 7.5f, height = 3.6f, aim = 1.3f; // aim: above their feet

protected:
    void onFirstFrame() override;
    void onLateFrame() override;

private:
    Vector3 freePlace(Vector3 eye, Vector3 place) const;

    float ground_ = 0, rise_ = 0; // follows their feet softly
};

}
