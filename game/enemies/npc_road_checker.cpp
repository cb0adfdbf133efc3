/*
 * Steers a computer-run runner by casting one ray down each of three lanes. checkRoadObstacle
 * gathers what Look reports, lets an obstacle in the runner's own lane go before props, and passes
 * the chosen swipe through handleControl to npcCtrl. The lane entries in roadObsInfo remember what
 * was seen, so that one obstacle is judged once and not on every frame. Init has to run first,
 * because it creates these entries, and npcCtrl has to be set by then.
 */
#include "game/enemies/npc_road_checker.h"

#include "game/enemies/types.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/run/props/base_buff_prop.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_control.h"

#include "engine/base/random.h"
#include "engine/physics/physics.h"
#include "engine/render/debug_draw.h"

namespace game {

DESCRIBE(NPCRoadChecker, Component,
         FIELDS(npcCtrl, AIWatchDistance, AIHideObsProbably, AIFindPropProbably, autoFindProp, showRayLine,
                targetPath, nextPath, mTrans, obstacleLayerMask, isStart, isMoving)
             METHODS(Init, initRoadInfos, checkRoadObstacle, handleControl, getNextPath, isPassThisObs,
                     isFindThisProp, startAction, destroyThis))

namespace {

// Places 0, 1, 2 in the array are the lanes -1, 0, 1 that trackId uses.
int32_t laneOf(size_t place) {
    return static_cast<int32_t>(place) - 1;
}

}

void NPCRoadChecker::Init() {
    mTrans = &object();
    // A mask has one bit per layer: layer 8 would give 256.
    obstacleLayerMask = 1 << engine::layers::find("Obstacle");
    initRoadInfos();
    // Last, since checkRoadObstacle uses the lane entries as soon as this is set.
    isStart = true;
}

void NPCRoadChecker::initRoadInfos() {
    for (size_t place = 0; place < roadObsInfo.size(); ++place) {
        roadObsInfo[place] = std::make_shared<CheckObstacleInfo>();
        roadObsInfo[place]->trackId = laneOf(place);
    }
}

void NPCRoadChecker::destroyThis() {
    mTrans = nullptr;
    npcCtrl = nullptr;
    roadObsInfo = {};
    // Keeps checkRoadObstacle from touching what was just released. A new Init doesn't restore
    // npcCtrl; that has to be set again.
    isStart = false;
}

// ---------------------------------------------------------------- seeing

void NPCRoadChecker::checkRoadObstacle() {
    if (!isStart || isMoving) return;
    bool isBlocked = false, hasProp = false;
    for (size_t place = 0; place < roadObsInfo.size(); ++place) {
        const Seen seen = Look(place);
        // An obstacle that was already judged ends the whole check, including the lanes not yet
        // looked at. Without this the chance would be drawn again on every frame and the runner
        // would dodge nearly everything.
        if (seen == Seen::Known) return;
        isBlocked = isBlocked || seen == Seen::InTheWay;
        hasProp = hasProp || seen == Seen::Prop;
    }
    if (isBlocked) {
        if (isPassThisObs()) handleControl(curRoadObsInfo->dir);
        // Even when the draw fails, no prop is followed while something blocks the lane.
        return;
    }
    if (!hasProp || !isFindThisProp()) return;
    for (const Lane& lane : roadObsInfo) {
        if (!lane->isProp && !(lane->roadObjInfo && lane->roadObjInfo->GetAIType() == AIType::道具)) continue;
        // Cleared so that one sighting leads to one step; the next ray that meets the prop sets it
        // again.
        lane->isProp = false;
        // Taken from the entry and not from its place in the array, because LookAt may have
        // swapped entries.
        targetPath = lane->trackId;
        return getNextPath();
    }
}

NPCRoadChecker::Seen NPCRoadChecker::Look(size_t place) {
    // Lanes to the side of the runner: from lane -1, place 2 lies two road widths to the right.
    const auto aside = static_cast<float>(laneOf(place) - npcCtrl->character->trackId);
    const engine::Ray ray{mTrans->position() + mTrans->right() * (npcCtrl->roadWidth * aside) +
                              mTrans->up() * 0.5f,
                          mTrans->forward().normalized()};
    // At speed 10 and 0.7 seconds the ray is 7 long; a slow or standing runner still looks 1
    // ahead.
    const float length = std::max(1.0f, npcCtrl->currentSpeed * AIWatchDistance);
    if (showRayLine)
        engine::debugDraw::line(ray.origin, ray.origin + ray.direction * length, {1, 0.92f, 0.02f, 1});
    engine::physics::Hit hit;
    if (engine::physics::raycast(ray, length, hit, {static_cast<uint32_t>(obstacleLayerMask)})) {
        const Seen seen = LookAt(hit.collider->object(), place);
        if (seen != Seen::Nothing) return seen;
    }
    // Also reached when the hit meant nothing. An obstacle in a neighbouring lane is thus
    // forgotten at once and is judged afresh, not taken as known, if the runner moves in front of
    // it.
    Forget(place);
    return Seen::Nothing;
}

void NPCRoadChecker::Forget(size_t place) {
    CheckObstacleInfo& lane = *roadObsInfo[place];
    lane.dir = SwipeDir::None;
    lane.isHaveObstacle = false;
    lane.roadObjInfo = nullptr;
}

NPCRoadChecker::Seen NPCRoadChecker::LookAt(SceneObject& seen, size_t place) {
    if (ObstacleComponent* obstacle = ObstacleOf(&seen)) return LookAtObstacle(*obstacle, place);
    const BaseBuffProp* prop = seen.get<BaseBuffProp>();
    if (!prop) return Seen::Nothing;
    NoteProp(place);
    // Money comes first.
    if (prop->isReward && prop->isRandomRate) std::swap(roadObsInfo[0], roadObsInfo[place]);
    return Seen::Prop;
}

ObstacleComponent* NPCRoadChecker::ObstacleOf(SceneObject* seen) {
    // The object itself is tried first, then its parent and grandparent; the nearest obstacle
    // wins.
    for (int level = 0; seen && level < 3; ++level, seen = seen->parent())
        if (ObstacleComponent* obstacle = seen->get<ObstacleComponent>()) return obstacle;
    return nullptr;
}

NPCRoadChecker::Seen NPCRoadChecker::NoteProp(size_t place) {
    roadObsInfo[place]->isProp = true;
    roadObsInfo[place]->trackId = laneOf(place);
    return Seen::Prop;
}

NPCRoadChecker::Seen NPCRoadChecker::LookAtObstacle(ObstacleComponent& obstacle, size_t place) {
    const Lane lane = roadObsInfo[place];
    if (lane->roadObjInfo == &obstacle) return Seen::Known;
    // Stored before the kind is known, so the next check recognises an obstacle that was reported
    // as in the way or as a prop.
    lane->roadObjInfo = &obstacle;
    const AIType hint = obstacle.GetAIType();
    if (hint == AIType::道具 && autoFindProp) return Seen::Prop;
    if (hint == AIType::普通 && laneOf(place) == npcCtrl->character->trackId) {
        // The obstacle's number is taken over as it is, so both numberings have to agree.
        lane->dir = static_cast<SwipeDir>(obstacle.GetMoveDir());
        lane->isHaveObstacle = true;
        lane->trackId = laneOf(place);
        // Shares the entry with the array; checkRoadObstacle reads the swipe from it.
        curRoadObsInfo = lane;
        return Seen::InTheWay;
    }
    return Seen::Nothing;
}

bool NPCRoadChecker::isPassThisObs() {
    // The limit counts as a success: with 80, a draw of 80 passes and 81 doesn't.
    return engine::random::range(0, 100) <= AIHideObsProbably;
}

bool NPCRoadChecker::isFindThisProp() {
    return engine::random::range(0, 100) <= AIFindPropProbably;
}

// ---------------------------------------------------------------- moving

void NPCRoadChecker::getNextPath() {
    const int32_t lane = npcCtrl->character->trackId;
    if (lane == targetPath) return;
    // One lane per call: from -1 to a target of 1 the next lane is 0. The rest of the way needs
    // another sighting.
    nextPath = lane + (targetPath > lane ? 1 : -1);
    handleControl(nextPath > lane ? SwipeDir::Right : SwipeDir::Left);
}

void NPCRoadChecker::handleControl(SwipeDir dir) {
    // Restarts the pause, so that it counts from the latest command. The routine is found by its
    // name, so the strings have to follow a renaming.
    stopRoutines("startAction");
    startRoutine("startAction");
    npcCtrl->HandleControl(dir);
}

Routine NPCRoadChecker::startAction() {
    // Holds off further checks for a tenth of a second. Stopping the routine midway leaves this
    // set, so it has to be started again, as handleControl does.
    isMoving = true;
    co_await engine::seconds(0.1);
    isMoving = false;
}

}
