/*
 * Moves the player along a Hermite curve through pivot objects and gives him a lane at its end.
 * Deserialize builds the pivots and the volume; entering the volume lays the curve from the
 * pivots' world positions and sets enabled here and isRoadSpline on the player. From then on
 * onFrame places him by updateTime, moves that clock on and adds the arc of a jump. The ride ends
 * at Duration, when something else carries him, when isRoadSpline is cleared elsewhere, or when
 * this component is disabled.
 */
#include "game/road/triggers/road_spline_trigger.h"

#include "game/obstacles/motion/spline_obstacle_interpolator.h"
#include "game/road/triggers/player_touch.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/run/runner/running.h"
#include "game/track/data/building_records.h"

#include "engine/base/text.h"
#include "engine/physics/collider.h"
#include "engine/render/debug_draw.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <utility>

namespace game {

DESCRIBE(RoadSplineTrigger, Component,
         FIELDS(mSplineInterp, mTransforms, Duration, speed, trackId, updateTime, enabled)
             METHODS(getPointAtTime, OnDrawGizmos))

std::shared_ptr<RoadSplineData> RoadSplineTrigger::Serialize() const {
    // The object must have a box: its center and size are read below without a test.
    const Ref<engine::BoxCollider> box = object().get<engine::BoxCollider>();
    auto data = std::make_shared<RoadSplineData>();
    data->localPosition = object().localPosition();
    data->localRotation = object().localRotation();
    data->localScale = object().localScale();
    data->speed = speed;
    data->trackId = trackId;
    for (const Ref<SceneObject>& pivot : mTransforms) {
        data->splineNodesPos.push_back(pivot->localPosition());
        data->splineNodesRot.push_back(pivot->localRotation());
    }
    data->colliderCenter = box->center();
    data->colliderSize = box->size();
    return data;
}

void RoadSplineTrigger::Deserialize(const RoadSplineData& data, Ref<SceneObject> parent) {
    SceneObject& trans = object();
    trans.setParent(parent, false);
    trans.setLocalPosition(data.localPosition);
    trans.setLocalRotation(data.localRotation);
    trans.setLocalScale(data.localScale);
    // Pivots of an earlier use go first, so that the curve has this record's points alone.
    for (const Ref<SceneObject>& pivot : mTransforms) engine::destroyNow(pivot);
    mTransforms.clear();
    trans.getOrAdd<SplineObstacleInterpolator>();
    // Positions and rotations pair up by index, and the shorter list decides: 5 positions with 4
    // rotations give 4 pivots.
    const size_t count = std::min(data.splineNodesPos.size(), data.splineNodesRot.size());
    for (size_t i = 0; i < count; ++i) {
        // Index 8 is named pivot09 and index 9 pivot10.
        SceneObject& pivot = SceneObject::create(engine::str("pivot", i < 9 ? "0" : "", i + 1), &trans);
        pivot.setLocalPosition(data.splineNodesPos[i]);
        pivot.setLocalRotation(data.splineNodesRot[i]);
        mTransforms.emplace_back(&pivot);
    }
    if (!trans.get<engine::BoxCollider>()) {
        auto& box = trans.add<engine::BoxCollider>();
        box.setTrigger(true);
        trans.setLayer("Obstacle");
        box.setCenter(data.colliderCenter);
        box.setSize(data.colliderSize);
    }
    speed = data.speed;
    trackId = data.trackId;
}

Vector3 RoadSplineTrigger::getPointAtTime(float time) const {
    return mSplineInterp->GetHermiteAtTime(time);
}

void RoadSplineTrigger::SetupSplineInterpolator(Ref<SplineObstacleInterpolator> interp,
                                                const std::vector<Ref<SceneObject>>& trans) const {
    interp->Reset();
    Quaternion rotation;
    for (size_t i = 0; i < trans.size(); ++i) {
        // A point looks toward the next one; the last has no next and keeps the rotation before
        // it.
        if (i + 1 < trans.size())
            rotation =
                Quaternion::lookRotation(trans[i + 1]->position() - trans[i]->position(), trans[i]->up());
        // Times are spread evenly, however far apart the points lie: Duration 10 and 5 points give
        // 0, 2.5, 5, 7.5 and 10. Testing i also keeps a single point from a division by zero.
        const float time = i ? Duration / static_cast<float>(trans.size() - 1) * static_cast<float>(i) : 0;
        interp->AddPoint(trans[i]->position(), rotation, time, {0, 1});
    }
}

void RoadSplineTrigger::onEnabled() {
    enabled = false;
    updateTime = 0;
}

// Its piece may go while it carries him.
void RoadSplineTrigger::onDisabled() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // Other curves use the player's flag as well, so it is cleared only if this one was carrying
    // him.
    if (std::exchange(enabled, false) && player) player->isRoadSpline = false;
}

// A curve needs two points; until then this is no more than a volume.
bool RoadSplineTrigger::LayCurve() {
    if (!mSplineInterp) mSplineInterp = object().get<SplineObstacleInterpolator>();
    if (!mSplineInterp || mTransforms.size() < 2) return false;
    SetupSplineInterpolator(mSplineInterp, mTransforms);
    mSplineInterp->StartInterpolation(true, ObstacleWrapMode::ONCE);
    return true;
}

namespace {

void endFall(PlayerControl& player) {
    // The exchange clears isFall and tells whether it was set, so OnFall is called only for a fall
    // under way.
    if (std::exchange(player.character->isFall, false)) player.OnFall();
}

// Something else carries him: a flight, a rainbow, a portal.
bool isTakenAway(const PlayerControl& player) {
    return player.character->isFly || player.character->isTimeTravel || player.curFlyingObject;
}

}

// A piece that is used again comes up before it has its place on the road.
void RoadSplineTrigger::onTriggerEnter(engine::Collider& other) {
    // Testing enabled keeps a second entry from starting the ride again at 0.
    if (!isPlayerHimself(other) || enabled) return;
    PlayerControl& player = *PlayerControl::Instance();
    if (isTakenAway(player) || !LayCurve()) return;
    enabled = true;
    updateTime = 0;
    player.isRoadSpline = true;
    // A jump goes on above the curve, but a plain fall ends on it.
    if (!player.character->IsJump()) endFall(player);
}

void RoadSplineTrigger::onFrame() {
    if (!enabled) return;
    PlayerControl& player = *PlayerControl::Instance();
    // Comes before the run test, so that the ride is given up even while the game is not running.
    if (isTakenAway(player) || !player.isRoadSpline) {
        enabled = player.isRoadSpline = false;
        return;
    }
    if (!Master::IsGameRun()) return;
    player.trans->setPosition(getPointAtTime(updateTime));
    player.running->RefreshRoadNode(); // the way counts as any other
    player.UpdatePlayerTrackInfo();
    // With Duration 10 and speed 2 the ride takes 5 seconds.
    updateTime += engine::frame::delta() * speed;
    if (updateTime >= Duration) {
        player.character->trackId = trackId;
        enabled = false;
        player.isRoadSpline = false;
        player.running->speedY = 0;
    }
    // If the ride has just ended, the jump is no longer advanced here.
    if (player.isRoadSpline && player.character->IsJump()) AddJump();
}

// The arc of a jump lies on top of the curve.
void RoadSplineTrigger::AddJump() const {
    PlayerControl& player = *PlayerControl::Instance();
    Character& state = *player.character;
    const float t = state.jumpTime += engine::frame::delta();
    // With a vertical speed of 10 and gravity 20, the height is 2.5 after half a second and 0
    // again after one.
    const float height = player.curVerticalSpeed * t - 0.5f * player.gravity * t * t;
    if (height <= 0) {
        state.setIsJump(false);
        state.isJumpDouble = false;
        player.OnGround();
        endFall(player);
    }
    // onFrame has just put him back on the curve, so the whole height is added, not the change
    // since the last frame.
    player.trans->move(player.trans->up() * std::max(height, 0.0f), false);
}

void RoadSplineTrigger::OnDrawGizmos() const {
    const Ref<SplineObstacleInterpolator> interp = object().get<SplineObstacleInterpolator>();
    // The setup follows every pivot, so one empty reference rules out drawing.
    const bool isWhole = std::ranges::all_of(mTransforms, [](const auto& pivot) { return bool(pivot); });
    if (!interp || mTransforms.size() < 2 || !isWhole) return;
    SetupSplineInterpolator(interp, mTransforms);
    interp->StartInterpolation(false, ObstacleWrapMode::ONCE);
    Vector3 last = mTransforms[0]->position();
    // Steps of 0.01 curve time: Duration 10 draws about 1000 short lines.
    for (int step = 1; static_cast<float>(step) * 0.01f <= Duration; ++step) {
        const Vector3 next = interp->GetHermiteAtTime(static_cast<float>(step) * 0.01f);
        engine::debugDraw::line(last, next, {0, 1, 0, 1});
        last = next;
    }
}

}
