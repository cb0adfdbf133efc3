#pragma once

#include "game/engine.h"

#include "engine/base/curve.h"

#include <memory>

namespace engine {
class Camera;
class Mesh;
}

namespace game {

class TrackChunkBehavior;

// The shape of a scene's waves: one runs along the river, the other crosses it.
class WaveCurve : public Component {
    DESCRIBED(WaveCurve)
public:
    float speed_H = 1.5f;
    float L = 1; // waves along one texture length
    engine::Curve Curve1, Curve2, Curve3;
    engine::Curve Curve_H;
    float speed_W = 0.2f;
    float W = 2;
    float Height = 1;
    bool IfVc = false;
};

// Lifts and lowers the surface of a river. It stays still in a scene without WaveCurve, or without a camera.
class GroundWave : public Component {
    DESCRIBED(GroundWave)
public:
    bool Enabled = false; // while it is seen

    void SetMainCamera(engine::Camera* camera);
    void UpdateCurve();
    // Between the camera and its far end?
    bool CheckPointInCamera(Vector3 position) const;
    // The vertices in view, but for the first and the last row.
    void CalcVerticle(int32_t& start, int32_t& end) const;

protected:
    void onWake() override;
    void onSeen() override { Enabled = true; }
    void onUnseen() override { Enabled = false; }

private:
    Vector3 RowStart(size_t row) const;

    std::shared_ptr<engine::Mesh> mesh;
    std::vector<Vector3> baseHeight, vertices;
    Ref<WaveCurve> waveCurve;
    Ref<engine::Camera> mainCamera;
    size_t verticlesCountInRow = 0, waypointsLength = 0;
};

}
