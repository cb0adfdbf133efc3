/*
 * Adds a separate scene to a flight. OnStart sets the speed, runs the subclass's start and asks
 * GroundManager to enter the scene, which reports back through OnFlySceneEnter. OnDestroy runs the
 * subclass's cleanup first and then has the scene destroyed. Both pass Self(), so the player's
 * curFlyingObject must still hold this flight at those moments.
 */
#include "game/modes/fly/fly_through_base.h"

#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"

#include "engine/render/scene_settings.h"

namespace game {

DESCRIBE(FlyThroughBase, FlyBase,
         FIELDS(mapRandom, skyboxMaterial, roadStartOffset, backCameraHeight, backPlayerHeight,
                backPlayerSpeed, backPlayerGravity, backFallGroundWaitTime, startSkyboxMaterial)
             METHODS(ChangeCameraParameter, SwicthSkybox, ResetSkybox))

std::shared_ptr<FlyThroughBase> FlyThroughBase::Self() const {
    // Null when the player holds no flight or one of another kind.
    return std::dynamic_pointer_cast<FlyThroughBase>(playerCtrl->curFlyingObject);
}

void FlyThroughBase::OnStart() {
    playerCtrl->SetMoveSpeed(flySpeed);
    OnThroughStart();
    // The sky is noted down for ResetSkybox, and just for a flight that brings a sky of its own.
    if (skyboxMaterial) startSkyboxMaterial = engine::sceneSettings().sky;
    GroundManager::Instance()->EnterFlyScene(Self(), [this] { OnFlySceneEnter(); });
}

void FlyThroughBase::OnUpdate() {
    OnThroughUpdate();
}

void FlyThroughBase::OnDestroy() {
    OnThroughDestroy();
    const Ref<GroundManager> road = GroundManager::Instance();
    road->onFlyFinished = {}; // left before its end
    road->DestroyFlyScene(Self());
}

void FlyThroughBase::ChangeCameraParameter() {
    if (cameraParam) cameraParam->TriggerResult();
}

// At once: clouds hide the change.
void FlyThroughBase::SwicthSkybox() {
    if (skyboxMaterial) engine::sceneSettings().sky = skyboxMaterial;
    engine::followSky(engine::skyChangeLength);
}

void FlyThroughBase::ResetSkybox() {
    // With no sky noted at the start, the present one stays.
    if (skyboxMaterial && startSkyboxMaterial) engine::sceneSettings().sky = startSkyboxMaterial;
    engine::followSky(engine::skyChangeLength);
}

}
