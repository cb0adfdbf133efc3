/*
 * Gives a runner its basic control. One CharacterState at a time is held in characterState; swipes
 * are handed to it, and three queries tell whether it is the running, spline or path state. onWake
 * sets up the object reference, the data and isPlayer, and Init follows on the first frame.
 * Several of the handlers have empty bodies, so a call that ends in one of them changes nothing.
 */
#include "game/run/character_control.h"

#include "game/run/character.h"
#include "game/run/character_state.h"
#include "game/run/path_run.h"
#include "game/run/player_date.h"
#include "game/run/player_flags.h"
#include "game/run/running.h"
#include "game/run/spline_run.h"
#include "game/run/swipe.h"
#include "game/run/tutorial_manager.h"
#include "game/run/types.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

#include "engine/physics/character_controller.h"
#include "engine/physics/collider.h"
#include "engine/render/particles.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"

namespace game {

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
                isPlayer, isDrawDebuffGUI, tempCurSpeed, isStopRun, preSpeed, hitMarkObj, hitedDuration,
                curHitedDuration, curBuffTime, buffDuration, isInRoof, charCtrl, fixErrorStep, lastObstacle,
                sameColliderCD, changeCharacterState, characterStateMoveDirect, mouse, isFingerExit,
                direction, preSlideEnemy, slideEnemy, isEnemySlide, isMouseDown, damage, damageTextPosInUI,
                tempScreenPos, isDirKey)
             METHODS(Init, UpdateLate, HandleSwipe, changeTargetTrackId, MoveToTargetTrack, OnFlyOver, OnJump,
                     OnRoll, OnTurnLeft, OnTurnRight, OnStartAcc, OnBounceJump, OnGround, OnHurt, OnPkHurt,
                     OnFall, OnDead, OnResurrect, OnDestroyObstacle, HandleControl, IsPleb, GetCurrentSpeed,
                     GetCurrentGravity, IsPlayer, ResetRunning, IsRuning, IsSplineRun, IsPathRun,
                     GetMoveDirect, StopRun, StopRunTurnBased, ResetRun, SetMoveSpeed, HandleControls,
                     HandleTap, HandleDebugControls, UseDriverSkill, getObstacleHeight, useBuffProp,
                     useBombBuffProp, SetBuffProp, onUFOBuffOver, onMarkedBySeekerBomb, hitedOver,
                     showSpeedupParticle, ShowSpeedUpParticle, StopSpeedParticle, ShowNewSpeedParticle,
                     doOnGotBuffProp, doSpeedupParticle, ShowParticle, UpdateEnemyTouch, UpdateEnemyMouse,
                     isCrit, ShowSlideEffect, HideSlideEffect, UpdateSlidePosition, ShowSlideEffectCoroutine))

CharacterControl::CharacterControl() : characterData(std::make_shared<PlayerDate>()) {}

// Lane changes, turns and bounces do nothing at this level, which is why the parameters have no
// names.
void CharacterControl::changeTargetTrackId(int32_t) {}

void CharacterControl::MoveToTargetTrack(int32_t, float) {}

void CharacterControl::OnTurnLeft(bool) {}

void CharacterControl::OnTurnRight(bool) {}

void CharacterControl::OnBounceJump(int32_t) {}

// Leaves lastObstacle as it is; OnResurrect is what clears it.
void CharacterControl::OnDead(DeathType) {}

void CharacterControl::OnResurrect() {
    // A new life does not begin with the obstacle of the old one.
    lastObstacle = nullptr;
}

void CharacterControl::OnDestroyObstacle(bool, bool, int32_t) {}

void CharacterControl::HandleControl(SwipeDir dir) {
    // A swipe is dropped while there is no state, before the first is set or after null has been
    // set.
    if (characterState) characterState->HandleSwipe(dir);
}

float CharacterControl::GetCurrentSpeed() const {
    // The multiplier belongs to the class, not to one state, so it applies to all runners at once:
    // at 1.5, a speed of 12 gives 18, while the field speed stays 12.
    return speed * CharacterState::speedMultiplier;
}

void CharacterControl::SetCharacterState(Ref<CharacterState> state) {
    // Only the reference changes; neither the old state nor the new one is told here. Null is
    // accepted and makes the three queries below false.
    characterState = state;
}

bool CharacterControl::IsRuning() const {
    // Compares the objects themselves, not their types. The first test is needed because two null
    // references would be equal, and a runner without any state would count as running.
    return characterState && characterState.get() == running.get();
}

bool CharacterControl::IsSplineRun() const {
    return characterState && characterState.get() == splineRun.get();
}

bool CharacterControl::IsPathRun() const {
    return characterState && characterState.get() == pathRun.get();
}

void CharacterControl::onWake() {
    trans = &object();
    // The constructor has already made the data, and trans is set by now in case init looks at it.
    characterData->init(this);
    // Read from the name once, so a later change of name doesn't alter it here.
    isPlayer = object().name() == "Player";
}

void CharacterControl::onFirstFrame() {
    // Left until now so that it can build on what onWake has set.
    Init();
}

}
