// What the player's runner does each frame, and the account of the run.
#include "game/run/player/player_control.h"

#include "game/app/data_controller.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/enemies/enemy_track_info.h"
#include "game/hud/run/game_run_ui.h"
#include "game/modes/fly/fly_base.h"
#include "game/modes/fly/shuttle_pad.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/clear_view.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/travel/portal_fall.h"
#include "game/run/player/developer_keys.h"
#include "game/run/player/player_date.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/running.h"
#include "game/run/runner/spline_run.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"

#include "engine/animation/animator.h"
#include "engine/input/input.h"
#include "engine/physics/character_controller.h"
#include "engine/render/material.h"
#include "engine/render/scene_settings.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <array>

namespace game {
namespace {

// Drives the runner through one frame and keeps the account of the run. onFrame first settles
// animation, flight and camera, then picks by game state between running, waiting and dying; RunOn
// holds the order of a running frame, and UpdateLate follows once the rest has moved. The current
// road piece and the node he has reached decide pipe running and speed, while the distance feeds
// the score. flyThroughBackState links the return from a flight with the camera that stands still
// until he has landed.
Ref<Ground> currentGround() {
    return GroundManager::instance ? GroundManager::instance->curGround : nullptr;
}

// A completed level still counts, so he runs on past the finish although IsGameRun no longer
// holds.
bool isMoving() {
    return Master::IsGameRun() || Master::GameState() == GameState::LevelComplete;
}

}

void PlayerControl::onFrame() {
    UpdateAnimatorSpeed();
    // The flight goes first, because the camera checks and the running code below read the state
    // it leaves behind.
    UpdateFlyingObject();
    if (LeavesWaitingCamera()) HaveCameraFollow();
    KeepViewClear();
    if (isMoving()) {
        // Input must still be read while the lesson holds him, since the shown gesture is what
        // resumes the run. This return and the next two also skip the hole check, the developer
        // keys and the clearing of obstacles.
        if (IsHeldByLesson()) return UpdateControl();
        if (IsDraggedByBoss()) return;
        if (runningLevel::is(LevelType::Fish)) return UpdateRunTime(); // who fishes stands still
        RunOn();
    } else if (Master::GameState() == GameState::Die) {
        if (characterState) characterState->Dead();
        // IfDie is handed over rather than tested here; while it is false no time of death is
        // counted.
        IfDeath(IfDie);
        if (runSmoke) runSmoke->setActive(false);
    }
    CheckHole();
    if (hasDeveloperKeys()) UseDeveloperKeys();
    // Runs in each frame of a flight, without boom particles, so the road below is already clear
    // when he comes down.
    if (character->isFly) DestroyObstacles(trans, static_cast<float>(RaycastLength), false, true);
}

void PlayerControl::RunOn() {
    isinit = true;
    // During the first lesson onFrame reads input only while the lesson pauses the run; between
    // the pauses he runs without control.
    if (!IsLedByLesson()) UpdateControl();
    if (characterState && !isRoadSpline) {
        // Move comes first: the track point is taken from the new position, and
        // UpdatePlayerRunning then picks the chunks by that point.
        characterState->Move();
        UpdatePlayerTrackInfo();
        UpdatePlayerRunning();
        TurnSky();
    }
    if (character->isChangeToMecha) UpdateMecha();
    UpdateSpeedRatio();
    UpdateRunTime();
    characterData->updateInfo();
    UpdateFlyThroughBack();
    if (!isRoadSpline) fixOutRoad();
    if (runSmoke)
        runSmoke->setActive(!character->isJump && !character->isBounce && !character->isFall &&
                            !character->isAutoMove && currentSpeed != 0);
    if (shipsContrl) shipsContrl->UpdateShadowMaterial(trans->right());
}

void PlayerControl::UpdateLate() {
    // Leaves out the states in which onFrame returns before Move, so a dragged or fishing player
    // gets no late step without a first one.
    if (isMoving() && !IsDraggedByBoss() && !runningLevel::is(LevelType::Fish) && characterState)
        characterState->UpdateLate();
}

void PlayerControl::UpdateControl() {
    if (runningLevel::isTurnBased()) return;
    // Input needs the player's switch, the state's canControl and the character's isCanControl
    // together; Resurrection sets canControl again. On a spline road it is never read.
    if (!EnableInput || isRoadSpline || !characterState || !characterState->canControl ||
        !character->isCanControl)
        return;
    HandleControls();
    HandleDebugControls();
}

void PlayerControl::TurnSky() {
    const auto& sky = engine::sceneSettings().sky;
    if (!sky || !GroundManager::instance) return;
    // At speed 30 the sky turns by exactly skyboxRotateSpeed degrees a second, at 15 by half of
    // that. The game's time scale is a factor too, so slow motion slows the sky.
    const float degrees = GroundManager::instance->skyboxRotateSpeed * engine::frame::delta() *
                          GameControl::gameTimeScale * GetCurrentSpeed() / 30;
    sky->setNumber(skyboxMaterialRotateName, sky->number(skyboxMaterialRotateName) + degrees);
}

void PlayerControl::UpdateSpeedRatio() {
    // Kept between 1 and maxShiftSpeedMultiple: with a base of 10, a speed of 12 gives 1.2 and a
    // speed of 8 still gives 1, so the animation never drops below its normal pace. A base of 0
    // gives 1 instead of a division by zero.
    speedRatio = baseSpeed > 0 ? engine::clamp(speed / baseSpeed, 1.0f, maxShiftSpeedMultiple) : 1;
    // The exact comparison is enough, as equal inputs give equal results; it keeps the animator
    // from being set in each frame.
    if (speedRatio == preSpeedRatio) return;
    preSpeedRatio = speedRatio;
    if (AnimatorControl* animator = Animator()) animator->SetFloat("SpeedMultiple", speedRatio);
}

// ---------------------------------------------------------------- its place on the road

Ref<Ground> PlayerControl::RoadPiece() const {
    const Ref<Ground> ground = currentGround();
    return ground && ground->trackNode.size() >= 3 ? ground : nullptr; // the first one leads nowhere
}

namespace {

std::vector<TrackChunkInfo>* chunksOf(Ground* ground) {
    // Road ids count from 1. An id of 0 becomes a huge unsigned index, fails the bounds test below
    // and yields null like a missing road piece.
    const size_t path = ground ? static_cast<size_t>(ground->curRoadID - 1) : 0;
    return ground && path < ground->trackChunks.size() ? &ground->trackChunks[path] : nullptr;
}

}

// Applies the chunks he has newly reached, each just once thanks to isUsed. With ids 0, 4 and 9
// and node 5, the first two are applied in list order, so the values of 4 stay, and 9 waits until
// node 9. Without track info the node counts as 0.
void PlayerControl::UpdatePlayerRunning() {
    const Ref<Ground> ground = currentGround();
    const int32_t node = playerTrackInfo ? playerTrackInfo->trackPoint.curIndex : 0;
    if (auto* chunks = chunksOf(ground)) {
        // Taken before the loop, so it holds the pipe state of the frame before even when a new
        // chunk changes it now.
        isPrePipeRun = isPipeRun;
        for (TrackChunkInfo& chunk : *chunks) {
            if (chunk.isUsed || chunk.id > node) continue;
            chunk.isUsed = true;
            isPipeRun = chunk.isPipeRun;
            if (AnimatorControl* animator = Animator())
                animator->SetInteger("runType", isPipeRun ? 0 : equipId + 1);
            // A flight has a speed of its own, which the road below must not overwrite.
            if (!curFlyingObject) SetMoveSpeed(isPipeRun ? ground->pipeMoveSpeed : ground->moveSpeed);
        }
    }
    UpdatePipe();
}

void PlayerControl::UpdatePipe() {
    // Runs in each frame, not just when a chunk changes, because a jump or a fall hides the effect
    // in the middle of a pipe.
    if (pipeEffect)
        pipeEffect->setActive(isPipeRun && !character->isJump && !character->isFall && !character->isFly &&
                              !character->isBounce && !character->isShiftMove && !character->isClimp);
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    // The particles are shared with flights and the skill effect. While one of those is on,
    // nothing is touched here, or the pipe state would switch them off.
    if (camera && camera->AccParticle && !curFlyingObject && !SkillManager::isShowAccEffect &&
        !character->isFly)
        camera->AccParticle->setActive(isPipeRun || character->isDriverTiger ||
                                       (IsMechaCar() && !isMechaStart));
}

int32_t PlayerControl::GetRunTypeId() const {
    const int32_t node = playerTrackInfo ? playerTrackInfo->trackPoint.curIndex : 0;
    if (const auto* chunks = chunksOf(currentGround()))
        for (const TrackChunkInfo& chunk : *chunks)
            if (chunk.id <= node) return chunk.isPipeRun ? 0 : 1;
    return 0;
}

// The camera looks on from the road when the player has dropped below it.
void PlayerControl::CheckHole() {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (!camera || !running || !running->groundTrackInfo) return;
    const Vector3 position = trans->position(), up = trans->up();
    // Positive when he is below the road: with the road at 0 and him at -3 the depth is 3. At road
    // height or above no ray is cast, and the camera is told that he is in no hole.
    const float depth = running->groundTrackInfo->GetCurrentPosition().y - position.y;
    std::array<engine::physics::Hit, 16> hits; // coins may hang above a hole
    // The ray starts 100 above him and ends 100 below, so it also finds a hole whose collider he
    // has already fallen through. Just the first count entries of hits are filled, hence the
    // bounded search.
    const int count = depth > 0 ? engine::physics::raycastAll({position + up * 100, -up}, 200, hits) : 0;
    const bool isInHole = std::any_of(hits.begin(), hits.begin() + count, [this](const auto& hit) {
        return hit.collider->object().tag() == DeadTagForHole;
    });
    camera->CheckPlayerUnderGround(isInHole, isInHole ? depth : 0);
}

// ---------------------------------------------------------------- account of the run

void PlayerControl::UpdateRunTime() {
    const Ref<DataController> data = DataController::instance;
    const float dt = engine::frame::delta();
    // A lesson keeps its own clock and counts neither distance nor score. PK mode goes on to the
    // normal account even when the tutorial flag is set.
    if (tutorialManager && tutorialManager->isTutorial && data && !DataController::isPkMode()) {
        if (Master::IsGameRun()) DynamicData::setLessonTime(DynamicData::LessonTime() + dt);
        return;
    }
    if (Master::IsGameRun()) DynamicData::setRunTime(DynamicData::RunTime() + dt);
    const Vector3 position = trans->position();
    // The distance comes from time and speed, in hundredths: 0.02 s at speed 12.1 is 0.242 and
    // counts as 0.24. The position only tells whether he moved at all, by more than about 0.03
    // units, so running against a wall earns nothing.
    runDis = 0;
    if ((position - prePosition).lengthSquared() > 0.001f)
        runDis = static_cast<float>(engine::toInt(dt * GetCurrentSpeed() * 100)) / 100;
    if (const Ref<GroundManager> roads = GroundManager::instance) {
        GameRunUI::setSurplusDistance(std::max(0, engine::roundToInt(roads->LastRoadDistance())));
        if (data) data->CurPKRoadLength = static_cast<float>(engine::roundToInt(roads->GetPkMapDistance()));
    }
    AddRunDistance(runDis);
    // Has to come after the comparison above, otherwise he would seem to stand still for good.
    prePosition = position;
}

void PlayerControl::AddRunDistance(float distance) {
    DynamicData::setRunDistance(DynamicData::RunDistance() + distance);
    GameDataManager::setVal(G_DataType::Distance_Game, DynamicData::RunDistance());
    // Each unit of distance is worth one point before the bonus.
    AddRunScore(distance);
}

void PlayerControl::AddRunScore(float score) {
    // The bonus is a share of the score: 10 points with a flying bonus of 0.5 add 15, and 5 of
    // them are also kept in flyAddScores. Without a flight the share is 0.
    const float bonus = score * FlyingBonus();
    flyAddScores += bonus;
    DynamicData::setRunScore(DynamicData::RunScore() + score + bonus);
}

bool PlayerControl::HasScoreMultiple() const {
    return isPipeRun || character->isAcc || character->isBounce;
}

// ---------------------------------------------------------------- back from a flight

void PlayerControl::HaveCameraFollow() {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (!camera) return;
    // The camera is given its own present place before it is enabled, so following takes up from
    // there.
    camera->SetCameraPos(camera->tr->position());
    camera->EnableCamera();
}

// It stands still until he has landed.
bool PlayerControl::HasWaitingCamera() const {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    // State 1 waits for the landing, state 2 lets lastFlyThroughTime run out after it, and state 3
    // means done. A camera that follows already, or one that the portal fall holds, isn't waiting.
    const bool isWaiting = flyThroughBackState == 1 || flyThroughBackState == 2;
    if (!camera || camera->Enable || !isWaiting) return false;
    return !PortalFall::instance || !PortalFall::instance->hasCamera();
}

// Nothing may stand before a camera that doesn't follow, nor before the one that shows the dead.
void PlayerControl::KeepViewClear() const {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    const auto view = camera ? camera->object().get<ClearView>() : nullptr;
    // Set in each frame from both conditions, so it goes off by itself once neither holds.
    if (view) view->setEnabled(deadCameraChanger || HasWaitingCamera());
}

// It would lose him.
bool PlayerControl::LeavesWaitingCamera() const {
    if (!HasWaitingCamera()) return false;
    const Character& state = *character;
    // In these states he leaves the road or changes form, so the camera follows at once instead of
    // waiting for the landing.
    if (IfDie || state.isFly || state.isShot || state.isBounce || state.isChangeToMecha) return true;
    constexpr float farthest = 20;
    return distance(trans->position(), CameraFollow::Instance->tr->position()) > farthest;
}

// Only aside, to another lane or into a bend.
void PlayerControl::TakeWaitingCameraAlong() {
    if (!HasWaitingCamera()) return;
    SceneObject& camera = *CameraFollow::Instance->tr;
    // Just the part of the gap along the camera's right axis is used, so its height and depth
    // stay. At 0.02 s a frame closes a fifth of it, 0.6 of 3 units; the clamp keeps frames longer
    // than 0.1 s from overshooting.
    const float side = dot(camera.right(), trans->position() - camera.position());
    camera.move(camera.right() * (side * engine::clamp01(10 * engine::frame::delta())), false);
}

void PlayerControl::UpdateFlyThroughBack() {
    TakeWaitingCameraAlong();
    if (flyThroughBackState == 1) {
        const bool fliesOn = character->isFly; // before he has landed
        // Stays in state 1 until his feet touch the ground, unless a new flight has begun, which
        // needs no landing and goes straight to state 3.
        if (!fliesOn && !characterState->characterController->isGrounded()) return;
        flyThroughBackState = fliesOn ? 3 : 2;
        curFlyingObject = nullptr;
        if (i)
            i = 0;
        else if (!fliesOn)
            OnRoll();
        // Both speeds are set together, so he neither speeds up nor brakes towards an old flying
        // speed after the landing.
        speed = currentSpeed = groundspeed;
        CharacterState::speedMultiplier = 0;
    } else if (flyThroughBackState == 2) {
        lastFlyThroughTime -= engine::frame::delta();
        if (lastFlyThroughTime > 0) return;
        // Has to be asked before the state becomes 3, since HasWaitingCamera is false from then on
        // and the camera would not be released here.
        if (HasWaitingCamera()) HaveCameraFollow();
        flyThroughBackState = 3;
    }
}

// ---------------------------------------------------------------- the model keeps step with the game

void PlayerControl::UpdateAnimatorSpeed() {
    AnimatorControl* control = Animator();
    // Runs at the start of each frame, so without this test and the next it would undo the zero
    // speed set by PauseAnimator.
    if (Master::GameState() == GameState::Pause || !control || !control->animator) return;
    if (tutorialManager && tutorialManager->isShowUI) return; // a hint holds him
    if (control->animator->speed != GameControl::gameTimeScale) control->setSpeed(GameControl::gameTimeScale);
}

void PlayerControl::PauseAnimator() {
    AnimatorControl* control = Animator();
    if (!control || !control->animator) return;
    // A pause freezes him only if neither the special skill nor his death is being shown, as those
    // animations play on. A lesson or its hint freezes him whatever the game state.
    const bool isPaused = Master::GameState() == GameState::Pause && !SkillManager::isYiJiBiSha && !IfDie &&
                          control->animator->speed > 0;
    const Ref<TutorialManager> lessons =
        GameControl::instance ? GameControl::instance->tutorialManager : nullptr;
    if (isPaused || (lessons && (lessons->IsTutorial() || lessons->isShowUI))) {
        control->setSpeed(0);
        if (curFlyingObject) curFlyingObject->PauseAnimator();
    }
}

void PlayerControl::ResumeAnimator() {
    AnimatorControl* control = Animator();
    // The game state must have left Pause before this is called, otherwise nothing happens.
    if (Master::GameState() == GameState::Pause || !control || !control->animator) return;
    // Speed 0 is the mark that PauseAnimator leaves; a model that still moves keeps its speed, and
    // its flight is left alone too.
    if (control->animator->speed != 0) return;
    control->setSpeed(GameControl::gameTimeScale);
    if (curFlyingObject) curFlyingObject->ResumeAnimator();
}

void PlayerControl::UseDeveloperKeys() {
    using engine::Key;
    // Not during a run, as a revival moves him and clears obstacles.
    if (engine::input::isDown(Key::R) && !Master::IsGameRun()) Resurrection(true, true);
    if (engine::input::isDown(Key::F) && skillControl) {
        // The height is set before the flight starts, so StartFly finds it in place.
        skillControl->targetFlyHeight = skillControl->flyHeight;
        skillControl->StartFly(5, 0);
    }
    if (engine::input::isDown(Key::V)) StartFly2();
    if (engine::input::isDown(Key::J))
        if (ShuttlePad* shuttle = object().getBelow<ShuttlePad>(true)) shuttle->Launch();
    if (engine::input::isDown(Key::M)) StartChangeToMecha(10);
    if (engine::input::isDown(Key::P)) shipsContrl->TryNextPet();
    if (engine::input::isDown(Key::B)) shipsContrl->TryNextRide();
    if (engine::input::isDown(Key::K)) SkillManager::Instance()->TryHeroSkill();
    if (engine::input::isDown(Key::L)) SkillManager::Instance()->TryPetSkill();
    if (engine::input::isDown(Key::G) && skillControl) skillControl->TryEquip();
    if (engine::input::isDown(Key::N)) SkillManager::Instance()->TryMechSkill();
}

}
