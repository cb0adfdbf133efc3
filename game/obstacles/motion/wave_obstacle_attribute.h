#pragma once

#include "game/engine.h"

#include "engine/base/curve.h"

namespace game {

// Lets an obstacle bob on the water, each in its own time.
struct WaveObstacleAttribute {
    DESCRIBED(WaveObstacleAttribute)
    engine::Curve WaterClip; // height by time
    float swing = 0.5f;
    Vector3 TempPos; // at rest
    Ref<SceneObject> Self;
    std::vector<engine::CurveKey> ks;

    void Init(Ref<SceneObject> trans);
    void Update();
    // Makes the usual WaterClip.
    void GetCurve();
};

}
