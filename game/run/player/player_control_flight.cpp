// What a flight does to the road ahead, and where the model stands meanwhile.
#include "game/run/player/player_control.h"

#include "game/core/log/tobrin_log.h"
#include "game/modes/fly/fly_base.h"
#include "game/modes/fly/rainbow_fly.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/travel/time_travel_dead_zone_trigger.h"
#include "game/road/travel/time_travel_entrance_group.h"
#include "game/run/player/healthy.h"
#include "game/run/runner/character.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

#include "engine/physics/character_controller.h"
#include "engine/physics/collider.h"
#include "engine/render/particles.h"

namespace game {

namespace {

// By the pit beside it.
bool isPortal(SceneObject& hit) {
    const TimeTravelDeadZoneTrigger* pit = hit.get<TimeTravelDeadZoneTrigger>();
    return pit && pit->object().isActive();
}

}

// The flight gets the plain gravity and may answer with its own; on foot the plain value holds.
float PlayerControl::GetCurrentGravity() const {
    return curFlyingObject ? curFlyingObject->Gravity(gravity) : gravity;
}

// Sweeps a box along the forward axis of trans and clears what it meets. The sweep starts 5 units
// behind, so that things beside or just behind him are caught too; the distance counts from there,
// and with 20 the centre of the box ends 15 ahead. One track narrows the box to the controller's
// radius, otherwise it spans the road.
void PlayerControl::DestroyObstacles(Ref<SceneObject> trans, float distance, bool oneTrack, bool showEffect) {
    if (FlyCameraParam) FlyCameraParam->TriggerResult();
    const Vector3 ahead = trans->forward();
    const Vector3 extents{oneTrack ? character->characterController->radius() : roadWidth * 3, 10, 10};
    const int count = engine::physics::boxCastAll(trans->position() - ahead * 5, extents, ahead,
                                                  trans->rotation(), distance, flytargetColliders,
                                                  engine::layers::mask({"Ground", "Obstacle"}));
    for (size_t i = 0; i < static_cast<size_t>(count); ++i) {
        const Ref<engine::Collider> collider = flytargetColliders[i].collider;
        if (!collider) continue; // went with one before it
        // Portals come before the tag test, because they go by their pit and not by their tag. The
        // whole entrance group is switched off, not just the collider that was hit.
        if (isPortal(collider->object())) {
            if (showEffect) skillControl->CreatBoomParticle(&collider->object());
            collider->object().getInParents<TimeTravelEntranceGroup>()->object().setActive(false);
            continue;
        }
        const std::string& tag = collider->object().tag();
        if (tag != groundTag && tag != obstacleTag && tag != slopeTag) continue;
        const Ref<ObstacleComponent> obstacle = collider->object().getInParents<ObstacleComponent>();
        // One obstacle can own several colliders in the list, so those no longer active are passed
        // over. A true CheckHitFly leaves the obstacle standing.
        if (!obstacle || obstacle->CheckHitFly() || !obstacle->object().isActive()) continue;
        if (showEffect) skillControl->CreatBoomParticle(&obstacle->object());
        obstacle->Deactivate();
    }
}

// ---------------------------------------------------------------- into the sky

void PlayerControl::StartFly2() {
    // The flag goes up only after CanBegin agrees, and before Begin, so the flight starts with it
    // already set.
    if (!rainbowFly || !FlyBase::CanBegin(*this)) return;
    character->isRainbowFly = true;
    FlyBase::Begin(*this, rainbowFly);
}

void PlayerControl::UpdateFlyingObject() {
    // The local copy keeps the flight alive until Update returns, even if Update ends the flight
    // and curFlyingObject is cleared meanwhile.
    if (const std::shared_ptr<FlyBase> flight = curFlyingObject) flight->Update();
}

float PlayerControl::FlyingBonus() const {
    return curFlyingObject ? curFlyingObject->GetScoresAddition() : 0;
}

// Call it only during a flight: curFlyingObject is used without a test.
void PlayerControl::EndFlyingObject() {
    curFlyingObject->Destroy();
    curFlyingObject = nullptr;
}

void PlayerControl::OnFlyComplete() {
    if (const Ref<Healthy> health = character->healthy) health->HasHit(5);
    const Ref<GroundManager> road = GroundManager::Instance();
    // The speed comes from the road piece he comes down on, not from the one where he took off.
    if (road && road->curGround) speed = road->curGround->moveSpeed;
}

void PlayerControl::SetFlyParticle() {
    // Makes repeated calls harmless: a trail that plays is neither restarted nor is its knife put
    // back.
    if (!FlyTrail || FlyTrail->isPlaying()) return;
    FlyTrail->object().setActive(true);
    FlyTrail->Play();
    if (FlyEndKnife) FlyEndKnife->object().setLocalPosition(KnifeInitialPos);
}

void PlayerControl::SetFlyEndParticle() {
    // The trail doubles as the mark of a flight under way, so the road ahead is cleared once per
    // trail and a second call does nothing.
    if (!FlyTrail || !FlyTrail->isPlaying()) return;
    FlyTrail->Stop();
    FlyTrail->object().setActive(false);
    DestroyObstacles(&object(), static_cast<float>(EndFlyClearDis), false, true);
}

// ---------------------------------------------------------------- in front of the camera, for the boat

void PlayerControl::characterMoveToCamera() {
    TobrinLog::Log("characterMoveToCamera");
    isPushCam = true;
    // Must be paired with characterMoveOutCamera. A second call in between would store the place
    // before the camera as the one to return to.
    boatPos = shipsContrl->PlayerContainer->localPosition();
    shipsContrl->PlayerContainer->setLocalPosition({-0.2515755f, 3.108061f, -5.742645f});
}

void PlayerControl::characterMoveOutCamera() {
    TobrinLog::Log("characterMoveOutCamera");
    isPushCam = false;
    shipsContrl->PlayerContainer->setLocalPosition(boatPos);
}

}
