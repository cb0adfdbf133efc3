#pragma once

#include "game/engine.h"

#include "engine/base/curve.h"

namespace game {

// A bomb that the road boss left on a lane: it bobs, and goes off when touched.
class BossBomb : public Component {
    DESCRIBED(BossBomb)
public:
    Ref<SceneObject> Self;
    engine::Curve WaterClip; // of the bobbing
    Vector3 TempPos;         // where it began
    Ref<SceneObject> explosion;
    engine::Curve ks; // all keys of a plain wave

    // Fills WaterClip with a plain wave.
    void GetCurve();

protected:
    void onFirstFrame() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;
};

}
