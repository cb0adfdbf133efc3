/*
 * Holds what a runner's movement states share and passes the movement itself to whichever of the
 * three is current. onWake and onFirstFrame set it up, after which characterState points at
 * running, splineRun or pathRun, and swipes and move directions go through that pointer. Each late
 * frame advances the timers, calls the UpdateLate hook and then revives a runner that has stalled.
 * Stopping moves the wanted speed from currentSpeed into preSpeed, and resuming moves it back.
 */
#include "game/run/runner/character_control.h"

#include "game/app/data_controller.h"
#include "game/bosses/running/pleb_obstacle.h"
#include "game/core/helper/game_helper.h"
#include "game/enemies/enemy_track_info.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/camera/camera_follow_player.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/track_info.h"
#include "game/run/events.h"
#include "game/run/player/player_date.h"
#include "game/run/player/player_flags.h"
#include "game/run/rules/master.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/run/runner/path_run.h"
#include "game/run/runner/running.h"
#include "game/run/runner/spline_run.h"
#include "game/run/runner/swipe.h"
#include "game/run/types.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

#include "engine/physics/character_controller.h"
#include "engine/physics/collider.h"
#include "engine/render/particles.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/world_text.h"

namespace game {

// SetCharacterState has two overloads, so OVERLOAD spells out the signature to register: the one
// that takes a state, not the one that takes an event.
DESCRIBE(CharacterControl::SwipeInfo, void, FIELDS(distanceMin, doubleTapDuration))
DESCRIBE(CharacterControl, Component,
         FIELDS(Player_NPC_id, NewSpeedUpParticle, NewSpeedUpParticleLong, NewSpeedDownParicle, trans,
                shipsContrl, currentSwipe, characterState, character, running, splineRun, pathRun,
                slideEffect, curCollider, speed, currentSpeed, baseSpeed, maxShiftSpeedMultiple, speedRatio,
                weaponAttackForce, petCritRate, mechaSpeed, currentMechaSpeed, verticalSpeed,
                mechaEndVerticalSpeed, gravity, curVerticalSpeed, roadWidth, changeCurGround, swipe, flags,
                characterData, tutorialManager, curRank, isBalanceShift, isDrevan, deathType,
                characterModelCtrl, skillControl, petId, driverId, isHavePet, isDrivering, isPauseRuntimeAdd,
                rankLabel, rewardId, fallDis, fallDelay, speedUpParticle, pipeEffect, isBuffProp, isInit,
                isPlayer, isDrawDebuffGUI, tempCurSpeed, isSlowedByUFO, isStopRun, preSpeed, hitMarkObj,
                hitedDuration, curHitedDuration, curBuffTime, buffDuration, isInRoof, charCtrl, fixErrorStep,
                lastObstacle, sameColliderCD, changeCharacterState, characterStateMoveDirect, mouse,
                isFingerExit, direction, preSlideEnemy, slideEnemy, isEnemySlide, isMouseDown, damage,
                damageTextPosInUI, tempScreenPos, isDirKey, cameraFollow, playerTrackInfo)
             METHODS(Init, UpdateLate, HandleSwipe, changeTargetTrackId, MoveToTargetTrack, OnFlyOver, OnJump,
                     OnRoll, OnTurnLeft, OnTurnRight, OnStartAcc, OnBounceJump, OnGround, OnPkHurt, OnFall,
                     OnDead, OnResurrect, OnDestroyObstacle, HandleControl, IsPleb, GetCurrentSpeed,
                     GetCurrentGravity, IsPlayer, ResetRunning, IsRuning, IsSplineRun, IsPathRun,
                     GetMoveDirect, UpdatePlayerTrackInfo, StopRun, StopRunTurnBased, ResetRun, SetMoveSpeed,
                     HandleControls, HandleTap, HandleDebugControls, UseDriverSkill, getObstacleHeight,
                     useBuffProp, useBombBuffProp, SetBuffProp, onUFOBuffOver, onMarkedBySeekerBomb,
                     hitedOver, showSpeedupParticle, ShowSpeedUpParticle, StopSpeedParticle,
                     ShowNewSpeedParticle, doOnGotBuffProp, doSpeedupParticle, ShowParticle, UpdateEnemyTouch,
                     UpdateEnemyMouse, isCrit, ShowSlideEffect, HideSlideEffect, UpdateSlidePosition,
                     ShowSlideEffectCoroutine, ResetPathRun, PlayEffect)
                 OVERLOAD(SetCharacterState, void(Ref<CharacterState>)))

CharacterControl::CharacterControl() : characterData(std::make_shared<PlayerDate>()) {}

void CharacterControl::changeTargetTrackId(int32_t) {}

void CharacterControl::MoveToTargetTrack(int32_t, float) {}

void CharacterControl::OnTurnLeft(bool) {}

void CharacterControl::OnTurnRight(bool) {}

void CharacterControl::OnBounceJump(int32_t) {}

void CharacterControl::OnDead(DeathType) {}

// Forgets the obstacle but leaves sameColliderCD alone; that keeps running down in onLateFrame.
void CharacterControl::OnResurrect() {
    lastObstacle = nullptr;
}

void CharacterControl::OnDestroyObstacle(bool, bool, int32_t) {}

// Goes straight to the state, without the tutorial and isDirKey checks that HandleSwipe makes
// first.
void CharacterControl::HandleControl(SwipeDir dir) {
    if (characterState) characterState->HandleSwipe(dir);
}

// Built on the eased speed, not on currentSpeed, so a new target shows up here gradually. The
// multiplier is shared by all runners: at speed 20 and multiplier 1.5 this gives 30.
float CharacterControl::GetCurrentSpeed() const {
    return speed * CharacterState::speedMultiplier;
}

float CharacterControl::GetCurrentGravity() const {
    return gravity;
}

AnimatorControl* CharacterControl::Animator() const {
    return characterModelCtrl ? characterModelCtrl->aniControl.get() : nullptr;
}

// Without a model the event is dropped, so callers needn't check for one.
void CharacterControl::ShowAction(AnimatorEventType event, int32_t param) const {
    if (characterModelCtrl) characterModelCtrl->OnAnimatorEvent(event, param);
}

void CharacterControl::SetCharacterState(Ref<CharacterState> state) {
    characterState = state;
}

// Only moves the pointer. The chosen state keeps whatever it held from its last use; ResetRunning
// and ResetPathRun are the ways in that start it afresh.
void CharacterControl::SetCharacterState(const CharacterStateChangeEvent& evt) {
    switch (evt.characterStateType) {
    case CharacterStateType::Running:
        characterState = running;
        break;
    case CharacterStateType::SplineRun:
        characterState = splineRun;
        break;
    case CharacterStateType::PathRun:
        characterState = pathRun;
        break;
    }
}

// Needs a pathRun, which Init treats as optional. It is reset before it becomes current, so it is
// never current here with the data of an earlier path.
void CharacterControl::ResetPathRun(Ref<PlebObstacle> plebObs) {
    pathRun->Reset(plebObs);
    characterState = pathRun;
}

void CharacterControl::ResetRunning() {
    running->Reset();
    characterState = running;
}

bool CharacterControl::IsRuning() const {
    return characterState && characterState.get() == running.get();
}

bool CharacterControl::IsSplineRun() const {
    return characterState && characterState.get() == splineRun.get();
}

// Without the first test, a runner with neither a current state nor a pathRun would compare null
// with null and count as running a path.
bool CharacterControl::IsPathRun() const {
    return characterState && characterState.get() == pathRun.get();
}

void CharacterControl::onWake() {
    trans = &object();
    characterData->init(this);
    // The scene object's name decides this, so renaming the object changes how KeepRunning,
    // hitedOver and the prop code treat it.
    isPlayer = object().name() == "Player";
}

void CharacterControl::onFirstFrame() {
    Init();
}

// running and splineRun must be assigned by now; pathRun may be missing. It ends in the running
// state whatever was current before, so a repeated call also takes the runner off a spline or
// path.
void CharacterControl::Init() {
    isInit = true;
    trans = &object();
    flags = PlayerFlags::instance;
    running->Init();
    splineRun->Init();
    if (pathRun) pathRun->Init();
    characterState = running;
    tutorialManager = TutorialManager::instance;
    if (!skillControl) skillControl = object().get<SkillControl>();
    isInRoof = false;
}

// Needs a current state. The call changes what it reads: it uses up changeCharacterState, so two
// calls in a row after a change may give different directions.
Vector3 CharacterControl::GetMoveDirect() {
    // For one call after a change the old direction is kept, and the new state isn't asked yet.
    if (changeCharacterState) {
        changeCharacterState = false;
        return characterStateMoveDirect;
    }
    const Vector3 direction = characterState->GetMoveDirect();
    // The limit is on the squared length, so a direction shorter than 0.00001 is ignored and the
    // last usable one is returned instead of a zero vector.
    if (direction.lengthSquared() >= 1e-10f) characterStateMoveDirect = direction;
    return characterStateMoveDirect;
}

// Describes the runner's place as a node index plus a distance past that node. A road piece with
// fewer than two nodes has no stretch to measure along, so the earlier info stays as it was.
void CharacterControl::UpdatePlayerTrackInfo() {
    const Ref<Ground> ground = RoadPiece();
    if (!ground || ground->trackNode.size() < 2) return;
    // Made once and then updated in place, so whoever holds the pointer sees the new values.
    if (!playerTrackInfo) playerTrackInfo = std::make_shared<EnemyTrackInfo>();
    EnemyTrackInfo& info = *playerTrackInfo;
    info.curGround = ground;
    info.curGroundNodes = ground->trackNode;
    // A spline run already keeps a distance. Any other state, a path run included, is placed by
    // running's track info, where the share of the stretch is turned into a distance: a length of
    // 12 at percent 0.25 gives 3.
    if (IsSplineRun()) {
        info.trackPoint.curIndex = splineRun->RoadNode();
        info.trackPoint.deltaDistance = splineRun->trackInfo.deltaDistance;
    } else {
        const TrackInfo& track = *running->curTrackInfo;
        info.trackPoint.curIndex = track.id;
        info.trackPoint.deltaDistance =
            running->GetGroundDistance(ground->trackNode, track.id) * track.percent;
    }
    // The last node leads nowhere.
    const size_t index =
        std::min(static_cast<size_t>(std::max(0, info.trackPoint.curIndex)), info.curGroundNodes.size() - 2);
    // With 5 nodes the index is held within 0 to 3, so index + 1 is at most 4. Only this local
    // index is clamped; trackPoint.curIndex keeps its raw value.
    info.start = info.curGroundNodes[index]->position();
    const Vector3 way = info.curGroundNodes[index + 1]->position() - info.start;
    info.moveDir = way.normalized();
    info.wayPointDis = way.length();
}

void CharacterControl::StopRun() {
    // A second stop would save the 0 set by the first, and ResetRun would then resume at 0.
    if (isStopRun) return;
    isStopRun = true;
    preSpeed = currentSpeed;
    currentSpeed = 0;
}

void CharacterControl::StopRunTurnBased() {
    if (isStopRun) return;
    StopRun();
    // StopRun clears only the target; clearing the eased speed as well leaves nothing to coast on.
    speed = 0;
}

void CharacterControl::ResetRun() {
    // A stray call on a moving runner would otherwise overwrite its speed with an old preSpeed.
    if (!isStopRun) return;
    isStopRun = false;
    currentSpeed = preSpeed;
}

// A stopped runner stays put: with preSpeed 20, a call with 30 leaves currentSpeed at 0, and
// ResetRun then resumes at 30. The parameter hides the field speed, which isn't touched.
void CharacterControl::SetMoveSpeed(float speed) {
    (isStopRun ? preSpeed : currentSpeed) = speed;
}

void CharacterControl::onLateFrame() {
    // Timers stand still outside a run, except on level completion, when they go on.
    if (!Master::IsGameRun() && Master::GameState() != GameState::LevelComplete) return;
    const float dt = engine::frame::delta();
    sameColliderCD = std::max(0.0f, sameColliderCD - dt);
    if (hitedDuration > 0) {
        curHitedDuration += dt;
        // hitedOver sets hitedDuration back to 0, so it is called once for a hit.
        if (curHitedDuration >= hitedDuration) hitedOver();
    }
    if (isBuffProp) {
        if (curBuffTime < buffDuration)
            curBuffTime += dt;
        else
            isBuffProp = false;
    }
    // Comes after the timers, so an override sees the speed and flags as they are once a hit or
    // prop has run out.
    UpdateLate();
    // A tutorial may hold the runner still on purpose, so it isn't revived there; PK mode ignores
    // the tutorial flag.
    const bool isGuided = tutorialManager && tutorialManager->isTutorial && !DataController::isPkMode();
    if (Master::IsGameRun() && !isGuided) KeepRunning(dt);
    if (isInRoof) DataController::setRoofRunTime(DataController::RoofRunTime() + dt);
}

// Whatever went wrong, a runner doesn't stand for ever.
void CharacterControl::KeepRunning(float dt) {
    if (!charCtrl) charCtrl = object().get<engine::CharacterController>();
    if (!charCtrl) return;
    // Counts only unbroken time without a controller; one frame with it enabled starts again from
    // 0. At 5 seconds the hit is ended by force, so one meant to last 8 is cut short.
    fixErrorStep = charCtrl->isEnabled() ? 0 : fixErrorStep + dt;
    if (fixErrorStep >= 5) {
        fixErrorStep = 0;
        hitedOver();
        charCtrl->setEnabled(true);
    }
    // A deliberate stop is respected, but any other speed under 5 counts as stalled. To hold a
    // runner still, use StopRun; a currentSpeed of 3 set directly is soon replaced by the starting
    // speed.
    if (isStopRun || currentSpeed >= 5) return;
    if (isPlayer || GameHelper::isFromLoading() || DataController::isPkMode())
        currentSpeed = DataController::instance ? DataController::instance->PLAYER_NPC_InitSpeed : 10;
}

// Each hit overwrites the answer, so the latest one counts. The sides must equal Below exactly:
// touching a wall at the same time makes it false, even on top of an obstacle.
void CharacterControl::onControllerHit(const engine::ControllerHit& hit) {
    isInRoof = hit.controller.touchedSides() == engine::CharacterController::Below &&
               hit.collider.object().getInParents<ObstacleComponent>();
}

}
