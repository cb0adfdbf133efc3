/*
 * Drives a push that travels a set distance along the road or straight ahead. Init stores speed
 * and distance, Start places the push on a copy of the runner's track state, and Logic moves it
 * frame by frame until it returns true. trackInfo carries the place on the road between these
 * steps; once it is null the push flies straight. A change of piece goes through EnterPiece, which
 * looks for a lane to go on in. In camera mode the runner may be stopped meanwhile, and Finish,
 * EndCamera or LetGo frees him.
 */
#include "game/skills/objects/skill_push_logic.h"

#include "game/enemies/enemy_manager.h"
#include "game/enemies/enemy_track_info.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/road/pieces/ground.h"
#include "game/run/player/player_control.h"
#include "game/run/player/standing.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/skills/objects/skill.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"

#include "engine/base/random.h"
#include "engine/physics/physics.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(SkillPushLogic, SkillLogicBase,
         FIELDS(startDistance, rayDistance, isMoveCollider, trackInfo, distance, trackId, curDistance,
                backOutRoadDis, lastTrackDis, isRunAfterLevel, interval, skillObjs, startShakeTime,
                startShakeTimer, isSkillPush, useCameraMode, camObj, moveDelayTime, moveDelayTimer,
                closeCameraTime, closeCameraTimer) METHODS(Init, ShowSkillObjs))

// ---------------------------------------------------------------- before it goes

void SkillPushLogic::Init(float distanceVal, float speedVal) {
    startShakeTimer = 0;
    speed = speedVal;
    distance = distanceVal;
    // Start and the steps after it read this flag, so Init has to run first. Without a
    // LevelModelManager the flag keeps its earlier value.
    if (LevelModelManager::Instance) isRunAfterLevel = runningLevel::isRunAfter();
    moveDelayTimer = moveDelayTime;
    if (const auto look = Self->child(0)) {
        const bool isHeld = SkillManager::isMechSkill && PlayerControl::Instance()->isStopRun;
        look->setLocalEulerAngles({0, isRunAfterLevel && !isHeld ? 180.0f : 0.0f, 0});
    }
}

void SkillPushLogic::ShowSkillObjs(int32_t index) {
    for (size_t i = 0; i < skillObjs.size(); ++i)
        if (skillObjs[i]) skillObjs[i]->setActive(static_cast<int32_t>(i) == index);
}

void SkillPushLogic::Start(float) {
    const PlayerControl& player = *PlayerControl::Instance();
    // A chase with the runner stopped also goes straight, as if the manager had asked for it.
    isSkillPush = SkillManager::isSkillPush || (isRunAfterLevel && player.isStopRun);
    curDistance = 0;
    if (!player.playerTrackInfo || !player.playerTrackInfo->curGround) {
        // Logic sees the 0 and finishes at once, before any step that would need trackInfo.
        distance = 0; // nowhere to go
        return;
    }
    // A copy, so that moving the push does not advance the runner's own place.
    trackInfo = std::make_shared<EnemyTrackInfo>(*player.playerTrackInfo);
    Self->setPosition(trackInfo->GetCurrentPosition());
    if (isSkillPush) {
        Vector3 direction = SkillManager::isMechSkill
                                ? SkillManager::Instance()->startMechCameraRot * Vector3::forward()
                                : CameraFollow::Instance->tr->forward();
        // Height is dropped, so a tilted camera does not send the push upwards or into the road.
        direction.y = 0;
        Self->setForward(direction);
        ChangeMoveTarget();
        return;
    }
    FaceAlongTrack();
    trackId = player.character->trackId;
    backOutRoadDis = 0;
    // Comes after the facing, because the collider that takes over as Self inherits this pose, and
    // before InitStartPoint, so that the start distance moves the collider.
    ChangeMoveTarget();
    InitStartPoint();
    // InitStartPoint may have run off the road and cleared trackInfo.
    if (trackInfo) lastTrackDis = LeftOfPiece();
}

void SkillPushLogic::ChangeMoveTarget() {
    if (!isMoveCollider) return;
    for (SceneObject* child : Self->children())
        if (engine::Collider* collider = child->getBelow<engine::Collider>(true)) {
            // The pose is read before Self changes, since the collider may sit elsewhere below the
            // skill.
            const Vector3 position = Self->position();
            const Quaternion rotation = Self->rotation();
            Self = &collider->object();
            Self->setPose(position, rotation);
            return;
        }
}

void SkillPushLogic::InitStartPoint() {
    const float start = isRunAfterLevel ? -startDistance : startDistance;
    if (start != 0) {
        const bool isForward = start > 0;
        const float rest = isForward ? trackInfo->GetLastDistance() : trackInfo->GetPreDistance();
        // Moves at most to the end of this piece and hands the remainder to the neighbour: with a
        // start of 10 and 4 left, it moves 4 here and enters the next piece with 6.
        const float way = std::abs(start);
        MoveOnTrack(std::min(way, rest), isForward);
        if (way > rest) isForward ? InitNextPosition(way - rest) : InitPrePosition(way - rest);
    }
    if (useCameraMode) HoldRunner();
}

// ---------------------------------------------------------------- along the road

void SkillPushLogic::FaceAlongTrack() {
    Self->setRotation(skill->GetQuaternionLerp(*trackInfo));
}

void SkillPushLogic::MoveOnTrack(float way, bool isForward) {
    Self->move(isForward ? skill->MoveForward(*trackInfo, way, false)
                         : -skill->MoveBack(*trackInfo, way, false),
               false);
    FaceAlongTrack();
}

// Measured toward the end the push is heading for: in a chase that is the beginning of the piece,
// so the way behind counts as left.
float SkillPushLogic::LeftOfPiece() const {
    return runningLevel::isRunAfter() ? trackInfo->GetPreDistance() : trackInfo->GetLastDistance();
}

std::array<std::shared_ptr<EnemyTrackInfo>, 3>
SkillPushLogic::GetStartTrackInfo(Vector3 position, Quaternion rotation, float roadWidth, bool isNext) {
    const Vector3 up = rotation * Vector3::up(), right = rotation * Vector3::right();
    std::array<std::shared_ptr<EnemyTrackInfo>, 3> lanes;
    // One ray goes down for each lane, from one unit above the road. The offset is i - 1 road
    // widths along right, so a width of 3 gives -3, 0 and 3: left, middle, right. A lane whose ray
    // finds no Ground stays null.
    for (size_t i = 0; i < 3; ++i) {
        const Vector3 above = position + up + right * ((static_cast<float>(i) - 1) * roadWidth);
        engine::physics::Hit hit;
        if (!engine::physics::raycast({above, -up}, rayDistance, hit, {1u << groundLayer})) continue;
        const auto ground = hit.collider->object().getInParents<Ground>();
        if (!ground) continue;
        lanes[i] = std::make_shared<EnemyTrackInfo>();
        lanes[i]->curGround = ground;
        lanes[i]->curGroundNodes = ground->trackNodes.at(0).nodes;
        isNext ? lanes[i]->Start() : lanes[i]->End();
        skill->RefreshGroundNode(*lanes[i]);
    }
    return lanes;
}

void SkillPushLogic::InitNextPosition(float way) {
    EnterPiece(way, true);
}

void SkillPushLogic::InitPrePosition(float way) {
    EnterPiece(way, false);
}

void SkillPushLogic::Follow(std::shared_ptr<EnemyTrackInfo> lane, float way, bool isNext) {
    trackInfo = std::move(lane);
    MoveOnTrack(way, isNext);
}

// In its own lane, else in one that takes its place.
void SkillPushLogic::EnterPiece(float way, bool isNext) {
    // The lanes are probed one unit beyond Self, so that the rays come down past the edge of the
    // piece it is leaving.
    const Vector3 beyond = isNext ? Self->forward() : -Self->forward();
    const auto lanes = GetStartTrackInfo(Self->position() + beyond, Self->rotation(),
                                         trackInfo->curGround->roadWidth, isNext);
    const auto& [left, middle, right] = lanes;
    // A trackId of -1, 0 or 1 becomes index 0, 1 or 2; at throws for anything else.
    if (const auto& own = lanes.at(static_cast<size_t>(trackId + 1))) {
        Follow(own, way, isNext);
    } else if (trackId == 0 && left && right) {
        Follow(engine::random::range(0, 2) != 0 ? right : left, way, isNext);
    } else if (trackId == -1 && middle && right) {
        Follow(middle, way, isNext);
        Follow(right, way, isNext);
    } else if (trackId == 1 && left && middle) {
        Follow(left, way, isNext);
        Follow(middle, way, isNext);
    } else {
        // No lane fits. Going forward, trackInfo is dropped and Travel flies straight from then
        // on. Going back, it is kept, and Travel counts backOutRoadDis down before it sets the
        // push on the road again.
        if (isNext)
            trackInfo = nullptr;
        else
            backOutRoadDis = way;
        Self->move(beyond * way, false);
    }
}

void SkillPushLogic::FlyOn(float way) {
    // In a chase the push moves against its own forward, as the object keeps facing along the
    // road. A straight push goes forward even then.
    Self->move(Self->forward() * (isRunAfterLevel && !isSkillPush ? -way : way), false);
}

void SkillPushLogic::Travel(float way) {
    if (isSkillPush || !trackInfo) {
        FlyOn(way);
    } else if (backOutRoadDis > 0) {
        backOutRoadDis -= way;
        FlyOn(way);
        if (backOutRoadDis > 0) return;
        Self->setPosition(trackInfo->GetCurrentPosition());
        FaceAlongTrack();
    } else if (lastTrackDis >= 0) {
        // With 5 left and a step of 2 it stays on the piece with 3 to go. At 0 or below it enters
        // the neighbour and measures anew.
        lastTrackDis -= way;
        MoveOnTrack(way, !isRunAfterLevel);
        if (lastTrackDis > 0) return;
        isRunAfterLevel ? InitPrePosition(0) : InitNextPosition(0);
        if (trackInfo) lastTrackDis = LeftOfPiece();
    }
}

// ---------------------------------------------------------------- each frame

bool SkillPushLogic::Logic() {
    if (distance <= 0) return Finish();
    const float dt = engine::frame::delta();
    // The delay holds back the distance and the camera's clock alike. The frame that brings the
    // timer to 0 still moves nothing.
    if (moveDelayTimer > 0) {
        moveDelayTimer = std::max(0.0f, moveDelayTimer - dt);
        return false;
    }
    if (distance <= curDistance) return false;
    // Water ahead ends the push before this frame's step is taken.
    if (HasCamera() && UpdateCamera(dt)) return true;
    curDistance += speed * dt;
    Travel(speed * dt);
    if (distance <= curDistance) return Finish();
    // The shake comes once, in the frame where the timer reaches startShakeTime. A time of 0 gives
    // no shake here.
    if (startShakeTimer < startShakeTime) {
        startShakeTimer += dt;
        if (startShakeTimer >= startShakeTime) ShakeCamera();
    }
    return false;
}

void SkillPushLogic::DoAttack(engine::Collider& other) {
    Attack(other, isRunAfterLevel);
}

// ---------------------------------------------------------------- the runner stands and looks on

bool SkillPushLogic::HasCamera() const {
    return useCameraMode && camObj && camObj->activeSelf();
}

void SkillPushLogic::HoldRunner() {
    PlayerControl& player = *PlayerControl::Instance();
    // The runner is left as he is. With camObj off, HasCamera is false, so Logic skips the water
    // check and the camera's clock.
    if (player.isDefendEnemyStop) {
        camObj->setActive(false);
        return;
    }
    player.character->isInvicinble = true;
    player.StopRun();
    camObj->setActive(true);
    closeCameraTimer = closeCameraTime;
    RunScope::hold({skill.get(), &Skill::LetGo});
}

bool SkillPushLogic::UpdateCamera(float dt) {
    static const engine::LayerMask water = engine::layers::mask({"Water"});
    const Vector3 ahead = isRunAfterLevel ? -Self->forward() : Self->forward();
    const bool isAtWater = engine::physics::raycast({Self->position(), ahead}, 3, water);
    // A closeCameraTime of 0 stops the clock, and the camera stays until water or the end of the
    // push. When the time does run out, the runner is freed but the push goes on, as only water
    // makes the result true.
    if (!isAtWater && closeCameraTime != 0) closeCameraTimer -= dt;
    if (isAtWater || (closeCameraTime != 0 && closeCameraTimer <= 0)) EndCamera();
    return isAtWater;
}

void SkillPushLogic::EndCamera() {
    if (EnemyManager::instance) EnemyManager::instance->ClearEnemy();
    camObj->setActive(false);
    FreeRunner();
}

void SkillPushLogic::FreeRunner() {
    PlayerControl& player = *PlayerControl::Instance();
    player.skillControl->EndProtection();
    // Protection has ended either way, but the run is reset only for a runner who is stopped, and
    // not by isDefendEnemyStop.
    if (!player.isStopRun || player.isDefendEnemyStop) return;
    player.ResetRun();
    stand(player, false);
}

bool SkillPushLogic::Finish() {
    // EndCamera also clears the enemies, which a push without an active camera leaves alone.
    if (HasCamera())
        EndCamera();
    else
        FreeRunner();
    return true;
}

void SkillPushLogic::LetGo() {
    // Once EndCamera has run there is nothing left to undo. Letting go early frees the runner but
    // does not clear the enemies.
    if (!HasCamera()) return;
    camObj->setActive(false);
    FreeRunner();
}

}
