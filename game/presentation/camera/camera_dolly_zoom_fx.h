#pragma once

#include "game/engine.h"

namespace engine {
class Camera;
}

namespace game {

class CameraFollowPlayer;

// Trades distance against field of view, so that what is framed keeps its height. On a camera.
class CameraDollyZoomFx : public Component {
    DESCRIBED(CameraDollyZoomFx)
public:
    bool fxActive = false, fxStopping = false;
    float initHeightAtDist = 0, defaultFOV = 0, defaultFollowZ = 0;
    float dzDistance = 0, dzStart = 0, dzEnd = 0, dzSmoothTime = 0, dzDistanceSmoothVelocity = 0, time = 0;
    Ref<engine::Camera> cam;
    Ref<CameraFollowPlayer> camFollowPlayer;

    bool FxActive() const { return fxActive; }
    bool FxStopping() const { return fxStopping; }
    float DzDistance() const { return dzDistance; }

    void StartFx(float startDistance, float endDistance, float smoothTime);
    void StopFx();
    void ResetFx();
    static float FrustumHeightAtDistance(float distance, float fov);
    // At most the run camera's MaxFOV.
    static float FOVForHeightAndDistance(float height, float distance);

protected:
    void onWake() override;
    void onFrame() override;
};

}
