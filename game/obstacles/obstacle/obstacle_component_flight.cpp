// How an obstacle leaves the road: knocked off it, or back into its pool.
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/plans/obstacle_container.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/run/player/player_control.h"

#include "engine/base/random.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <cmath>

namespace game {

void ObstacleComponent::SetFlyDirection(Vector3 forward, Vector3 up) {
    // This is a speed per second, which FlyOff multiplies by the frame time: a frame of 0.02
    // seconds moves the obstacle 4 units forward and 1.2 up, given unit vectors.
    flyDir = forward * 200 + up * 60;
}

void ObstacleComponent::OnHitFly(Vector3 forward, Vector3 up) {
    // State 0 sends onFrame to FlyOff; the 1 set in OnMechaHitFly sends it to FlyOffMecha.
    hitFlyState = 0;
    isHitFly = true;
    SetFlyDirection(forward, up);
}

// Flies in a straight line without gravity and is deactivated once triggerEndTime has gone past 2
// seconds.
void ObstacleComponent::FlyOff(float dt) {
    triggerEndTime += dt;
    object().setPosition(object().position() + flyDir * dt);
    if (triggerEndTime <= 2) return;
    isTriggered = false;
    Deactivate();
}

// Fixes everything FlyOffMecha needs at the moment of the hit. Directions are kept from then on,
// so later turns of the player don't bend the flight.
void ObstacleComponent::OnMechaHitFly(Ref<engine::Collider> collider) {
    const PlayerControl& player = *PlayerControl::Instance();
    curTime = 0;
    hitFlyState = 1;
    isHitFly = true;
    const float angle = engine::random::range(0, 2) == 0 ? player.hitFlyAngle : -player.hitFlyAngle;
    hitForward = player.trans->forward();
    hitFlyDir = Quaternion::angleAxis(angle, Vector3::up()) * hitForward;
    // The starting speed that just reaches hitHeight under hitGravity: with a gravity of 20 and a
    // height of 2.5, it is the root of 100, so 10, and the top comes after half a second.
    hitStartSpeed = std::sqrt(2 * player.hitGravity * player.hitHeight);
    curHitSpeed = player.hitSpeed;
    // Kept in local space so the turning point travels with the obstacle. Without a collider it is
    // the object's own origin.
    centerLocal = collider ? object().pointToLocal(collider->bounds().center) : Vector3();
}

void ObstacleComponent::UpdatePreviewMechaHitFly() {
    if (isHitFly) FlyOffMecha(engine::frame::delta());
}

// Sideways in an arc, along with the runner.
void ObstacleComponent::FlyOffMecha(float dt) {
    const PlayerControl& player = *PlayerControl::Instance();
    if (curTime >= player.hitTotalTime) return Deactivate();
    curTime += dt;
    // Uses the speed before this frame's loss, less half the gravity term, so the height of the
    // arc doesn't depend on the frame rate.
    const float rise = hitStartSpeed * dt - player.hitGravity * dt * dt / 2;
    hitStartSpeed -= player.hitGravity * dt;
    float step = curHitSpeed * dt;
    if (curHitSpeed > player.hitMinSpeed) {
        // Braking may not turn the step backwards, and the speed never drops below hitMinSpeed
        // through it.
        step = std::max(0.0f, step - player.hitAccerate * dt * dt / 2);
        curHitSpeed = std::max(player.hitMinSpeed, curHitSpeed - player.hitAccerate * dt);
    }
    const float drift = (player.GetCurrentSpeed() - player.hitRelativeSpeed) * dt;
    object().setPosition(object().position() + hitFlyDir * step + Vector3::up() * rise + hitForward * drift);
    // Turned after the shift, so the pivot is worked out from the new position.
    object().turnAround(object().pointToWorld(centerLocal), object().forward(), player.hitRotateSpeed * dt);
}

// ---------------------------------------------------------------- back into the pools

void ObstacleComponent::PutBack() {
    slot = nullptr;
    SpawnManager::Instance()->PutbackSpawnObject(&object());
}

void ObstacleComponent::RecurrentClearObstacleEvent(float distance) {
    RecycleObstalce(this, nullptr);
    const Ref<PlayerControl> player = PlayerControl::Instance();
    std::vector<Ref<ObstacleComponent>> near;
    for (ObstacleComponent* obstacle : SceneObject::findComponents<ObstacleComponent>()) {
        if (obstacle->object().tag() != "Obstacle" || !obstacle->CanUseSkill()) continue;
        const Vector3 way = obstacle->object().position() - player->trans->position();
        // Measures along the player's forward only, so obstacles behind count as negative and are
        // taken too. With a distance of 50, those at 50 and -10 go and one at 51 stays.
        if (dot(way, player->trans->forward()) <= distance) near.push_back(obstacle);
    }
    while (!near.empty()) RecycleObstalce(Ref<ObstacleComponent>(near.front()), &near);
}

// Puts back a whole container at once, pickups included, or just the obstacle if it stands in
// none. The obstacle is passed by value because entries are erased from the list meanwhile; a
// reference to its first entry would change under the loop. Erasing each one also keeps the caller
// from putting it back twice.
void ObstacleComponent::RecycleObstalce(Ref<ObstacleComponent> obstacleComponent,
                                        std::vector<Ref<ObstacleComponent>>* list) {
    const auto putBack = [&](const Ref<ObstacleComponent>& obstacle) {
        obstacle->PutBack();
        if (list) std::erase(*list, obstacle);
    };
    const auto parent = obstacleComponent->object().parent();
    if (!parent || !parent->getInParents<ObstacleContainer>()) return putBack(obstacleComponent);
    SceneObject& container = parent->getInParents<ObstacleContainer>()->object();
    for (PickupSpawn* pickup : container.getAllBelow<PickupSpawn>(true))
        SpawnManager::Instance()->PutbackSpawnObject(&pickup->object());
    for (ObstacleComponent* obstacle : container.getAllBelow<ObstacleComponent>(true)) putBack(obstacle);
}

void ObstacleComponent::RecycleObstacleAtTime(float time) {
    startRoutine("Recycle", time);
}

// After the wait only this obstacle goes back, not the rest of its container.
Routine ObstacleComponent::Recycle(float time) {
    co_await engine::seconds(time);
    PutBack();
}

}
