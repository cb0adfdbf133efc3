#pragma once

#include "game/modes/fly/fly_base.h"

namespace engine {
class Material;
}

namespace game {

class MapRandom;

// A flight to a road of its own, high above. The road below waits.
struct FlyThroughBase : FlyBase {
    DESCRIBED(FlyThroughBase)
    Ref<MapRandom> mapRandom;
    std::shared_ptr<engine::Material> skyboxMaterial;
    float roadStartOffset = 30; // the road begins so far behind the runner
    // Back on the road below.
    float backCameraHeight = 5;
    float backPlayerHeight = 10; // from which he drops; 0: he stands there at once
    float backPlayerSpeed = 10;
    float backPlayerGravity = 10;
    float backFallGroundWaitTime = 0.2f; // before the camera follows again
    std::shared_ptr<engine::Material> startSkyboxMaterial;

    void OnStart() override;
    void OnUpdate() override;
    void OnDestroy() override;
    virtual void OnThroughStart() = 0;
    virtual void OnThroughUpdate() = 0;
    virtual void OnThroughDestroy() = 0;
    virtual void OnFlySceneEnter() = 0;

    void ChangeCameraParameter();
    void SwicthSkybox();
    void ResetSkybox();

protected:
    std::shared_ptr<FlyThroughBase> Self() const;
};

}
