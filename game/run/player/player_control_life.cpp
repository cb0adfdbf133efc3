// Death, the end of the run, and the way back.
#include "game/run/player/player_control.h"

#include "game/app/data_controller.h"
#include "game/arena/battle/turn_based_stop.h"
#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/enemies/enemy_manager.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/riders/rider_manager.h"
#include "game/hud/death/push_ui.h"
#include "game/hud/death/ui_resurrection.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/run/game_run_ui.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/dead_camera_changer.h"
#include "game/presentation/sound/music_manager.h"
#include "game/presentation/types.h"
#include "game/road/pieces/track_info.h"
#include "game/road/triggers/dead_trigger.h"
#include "game/run/events.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_date.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/seconds_of_run.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/lanes.h"
#include "game/run/runner/running.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/physics/character_controller.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {
namespace {

// Takes the runner from his death to a revival or to the end of the run. OnDead shows the death,
// and once IfDie is set IfDeath lets this many seconds pass before GameOver chooses between a free
// revival, a revival within the lesson and a pause with an offer. Resurrection undoes it all:
// camera, place on the road, health, flags and nearby obstacles, and a short routine then sets the
// game running again. Falling off the road for too long skips the offer and closes the run.
constexpr float deathShow = 1.5f;

}

void PlayerControl::OnDead(DeathType deathType) {
    // Things bound to the run until death are released first, before anything of the death is
    // shown.
    RunScope::letGo(Until::Death);
    // Kept for later: StartDieCamera and resurrectResetPosition treat a fall differently from
    // other deaths.
    this->deathType = deathType;
    if (tutorialManager) tutorialManager->hideCurTutorialTip();
    ShowAction(AnimatorEventType::Dead, engine::toInt(engine::random::range(0.0f, 2.0f)));
    if (character->healthy) character->healthy->ResetFlash();
    if (shipsContrl && shipsContrl->Pet) shipsContrl->Pet->setActive(false);
    character->isJumpDouble = false;
}

void PlayerControl::IfDeath(bool enabled) {
    if (!enabled) return;
    DieTime += engine::frame::delta();
    // DieTime stays above the limit until a revival resets it, so GameOver would be called again
    // in each frame; the Pause it sets stops that. At 0.02 s a frame the first call comes after
    // about 76 frames.
    if (DieTime > deathShow && Master::GameState() != GameState::Pause) GameOver();
}

void PlayerControl::GameOver() {
    TobrinLog::Log("GameOver");
    if (isAutoResurrect) {
        // Cleared before use, so it pays for one revival. In a turn-based level it is used up
        // without a revival, and the next call goes on to the choices below.
        isAutoResurrect = false;
        if (!runningLevel::isTurnBased()) Resurrection(true, true);
        return;
    }
    // The order matters: the free ways back come before the pause. Neither this one nor the
    // lesson's adds to the count of resurrections.
    if (isCanGoOn()) {
        Resurrection(false, true);
        // After the revival, so the skill acts on a living player in his new place.
        UseRiderSkill();
        return;
    }
    if (tutorialManager && tutorialManager->isTutorial) {
        Resurrection(false, true);
        return;
    }
    // Paused before anything is offered, which also keeps IfDeath from calling again while the
    // player decides.
    Master::setGameState(GameState::Pause);
    if (!GameHelper::isFromLoading()) return;
    if (runningLevel::isTurnBased())
        UIResurrection::Show(); // the fight goes on
    else if (runningLevel::isOn())
        LevelModelManager::Instance->OnPlayerDie();
    else
        OfferRevival();
}

void PlayerControl::OfferRevival() {
    // Wrapped as a callback, because the relay display gets the same offer to use in its turn;
    // without a relay it is made at once.
    const CallBack_Void offer = [] {
        PushUI::Show(PushPageType::Resurrect, PushTypes::Random, -1, false, -1);
        PackagePushManage::Show(TypePos::游戏内到死亡复活);
    };
    RoleManager& heroes = RoleManager::instance();
    const Ref<GameRunUI> display = GameRunUI::instance;
    // The roll stands last, so it is made only when a relay is possible at all; about three in
    // five then get one.
    const bool isRelay = display && display->object().isActive() &&
                         (!tutorialManager || tutorialManager->IsEndAllTutorial()) &&
                         !DataController::isPkMode() && heroes.getRoleCount() > 1 && heroes.isCanRelay() &&
                         engine::random::range(0, 100) >= 40;
    if (!isRelay) return offer();
    heroes.SetRelayCount();
    display->ShowRelay(offer);
}

void PlayerControl::UseRiderSkill() {
    if (!RiderManager::instance) return;
    if (const auto rider = RiderManager::instance->getRider(shipsContrl->driverId))
        skillControl->UseDriverSkill(rider->skillId);
}

bool PlayerControl::isCanGoOn() {
    return characterData->isCanGoOnWhenDied();
}

// ---------------------------------------------------------------- revival

void PlayerControl::Resurrection(bool isAddResurrectCount, bool isPlayer) {
    // The pits stay covered while he is put back and for coverShowTime after, so he can't drop
    // straight into the one that killed him.
    CoverPits();
    isOpenPlayerJumpTruck = true;
    ResumeDieCamera();
    resurrectResetPosition();
    // The event is emptied before it is called, so each handler runs for one revival only, and one
    // added during the call is kept for the next.
    const PlayerResurrectClearObstacle clear = std::exchange(resurrectClearObstcleEvent, {});
    clear(clearObstacleDistance);
    if (isAddResurrectCount) GameDataManager::addVal(G_DataType::Resurrect_Count, 1);
    if (const Ref<Healthy> health = character->healthy) {
        health->object().setActive(true);
        if (isPlayer)
            health->Resurrection();
        else
            health->PetResurrection();
    }
    // The event lives on the stack, so listeners must not keep its address beyond the call.
    const CharacterResurrectionEvent event;
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
    UncoverPits();
    character->isCanShift = true;
    characterState->canControl = true;
    // Must be false before waitGameState wakes up, as that routine gives up when it finds him
    // dead.
    isGameOver = IfDie = character->isRide = false;
    DieTime = 0;
    CharacterState::speedMultiplier = 0;
    if (const AnimatorControl* control = Animator(); control && control->animator)
        startRoutine("waitGameState");
    else
        engine::logError("animator为空");
    MusicManager::PlayResurrect();
    if (EnemyManager::instance) EnemyManager::instance->ClearEnemy();
    if (TurnBasedStop::instance) TurnBasedStop::instance->ResumeTime();
    if (shipsContrl && shipsContrl->Pet) shipsContrl->Pet->setActive(true);
    // Done after resurrectResetPosition, so the 10 units around his new place are cleared, not
    // those around the place of death.
    for (const engine::Collider* collider :
         engine::physics::overlapSphere(trans->position(), 10, {1u << obstacleLayer}))
        if (collider->object().tag() == obstacleTag)
            if (ObstacleComponent* obstacle = collider->object().getInParents<ObstacleComponent>())
                obstacle->Deactivate();
}

// After a fall, or where the obstacle says so: onto the road again, into the lane of that place.
void PlayerControl::resurrectResetPosition() {
    TobrinLog::Log("deathType:", deathType);
    // Other deaths leave him where he is. isDeadTrigger is set by SetResurrectDistance when an
    // obstacle names its own place.
    if (deathType != DeathType::掉落死亡 && !isDeadTrigger) return;
    const auto track = character->GetMoveDirection(trans->position());
    if (!track) return;
    const Vector3 direction = track->direct.normalized(), up = Vector3::up(), position = trans->position();
    // The nearest point on the track's line, used if the ray below finds no ground. With a track
    // from the origin along z, a fall at (2, -5, 40) gives (0, 0, 40).
    Vector3 place = track->start + direction * dot(position - track->start, direction);
    // The ray starts 100 above the stored place, or above a point 30 units further along the
    // track, to get him past the gap he fell into.
    const Vector3 above = (isDeadTrigger ? resurrectPosition : position + direction * 30) + up * 100;
    // Used up here, otherwise the next death would bring him back to this old place.
    isDeadTrigger = false;
    engine::physics::Hit hit;
    // The ground that is hit replaces the point on the line. The skin width lifts him a little, so
    // that the controller doesn't start inside the ground.
    if (engine::physics::raycast({above, -up}, 1000, hit, {1u << groundLayer}))
        place = hit.point + up * characterState->characterController->skinWidth;
    TobrinLog::Log("targetPos:", place);
    trans->setPosition(place);
    if (character->isBounce) running->EndBounce();
    // The lane must match the new place, or he would be steered back to the lane he died in. Enemy
    // levels keep theirs.
    if (!runningLevel::isEnemyLevel())
        character->trackId = laneAt(place, track->start, track->direct, roadWidth);
}

void PlayerControl::CoverPits() {
    // An older timer may still run from the last revival and would uncover the pits too early.
    stopRoutines("doCoverShow");
    GameHelper::setIsCoverShow(true);
}

void PlayerControl::UncoverPits() {
    // Only one timer at a time, so the cover lasts its full time from the latest revival.
    stopRoutines("doCoverShow");
    startRoutine(doCoverShow(), "doCoverShow");
}

Routine PlayerControl::doCoverShow() {
    co_await secondsOfRun(GameHelper::coverShowTime);
    GameHelper::setIsCoverShow(false);
}

Routine PlayerControl::waitGameState() {
    engine::logGame("进入恢复协程");
    co_await engine::seconds(0.1);
    // A new death within the tenth of a second must keep its state; setting Running would cut it
    // off.
    if (IfDie) co_return; // again, at once
    Master::setGameState(GameState::Running);
    engine::logGame(engine::str("恢复running", Master::GameState()));
}

void PlayerControl::OnResurrect() {
    CharacterControl::OnResurrect();
    engine::logWarning("OnResurrect");
    if (isPushCam) characterMoveOutCamera();
    ShowAction(AnimatorEventType::Resurrection, Healthy::instance ? Healthy::instance->HealthyValue() : 0);
}

void PlayerControl::SetResurrectDistance(Ref<SceneObject> trans) {
    // Without an object the place set before stays as it is.
    if (!trans) return;
    isDeadTrigger = true;
    resurrectPosition = trans->position();
}

void PlayerControl::SetResurrectDistance(Ref<DeadTrigger> trigger) {
    isDeadTrigger = true;
    resurrectPosition = trigger->GetResurrectPosition();
}

// ---------------------------------------------------------------- the view of the dead hero

void PlayerControl::StartDieCamera() {
    if (runningLevel::isTurnBased() || deathType == DeathType::掉落死亡) return;
    // The pointer also serves as the mark that the view is changed: KeepViewClear and
    // ResumeDieCamera go by it, so it is fetched only here and cleared on the way back.
    if (!deadCameraChanger) deadCameraChanger = object().get<DeadCameraChanger>();
    if (deadCameraChanger) {
        // Enemies are hidden from the main camera while it shows the dead hero; ResumeDieCamera
        // makes them visible again.
        if (engine::Camera* camera = engine::Camera::main())
            camera->setSees(engine::layers::find("Enemy"), false);
        deadCameraChanger->ChangeCamera();
    }
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (camera && camera->AccParticle) camera->AccParticle->setActive(false);
}

void PlayerControl::ResumeDieCamera() {
    if (!deadCameraChanger) return;
    if (engine::Camera* camera = engine::Camera::main()) camera->setSees(engine::layers::find("Enemy"), true);
    deadCameraChanger->RestoreCameraParam();
    deadCameraChanger = nullptr;
    // Called after the pointer is cleared, so the clear view goes off at once unless the camera
    // still waits for a landing.
    KeepViewClear();
}

// ---------------------------------------------------------------- off the road

// Who falls for so long doesn't come back.
void PlayerControl::fixOutRoad() {
    const engine::CharacterController* controller = character->characterController;
    if (IsSplineRun() || !controller) return;
    const bool isGuided = tutorialManager && tutorialManager->isTutorial;
    // Each of these explains why he may be off the ground, so the count starts afresh. Only an
    // unbroken fall adds up: 9 seconds, one touch of the ground and 9 more do not end the run.
    if (controller->isGrounded() || curFlyingObject || character->isFly || character->isRide ||
        character->isClimp || character->isAutoMove || isGuided) {
        outRoadTime = 0;
        return;
    }
    outRoadTime += engine::frame::delta();
    if (outRoadTime < 10) return;
    // Reset before the run is closed, so the next frame can't close it a second time.
    outRoadTime = 0;
    OnDead(DeathType::掉落死亡);
    // A level fails by its own rules and leaves here; the rest is for a run without levels.
    if (runningLevel::isOn()) {
        if (LevelModelManager::Instance) LevelModelManager::Instance->OnLevelFail();
        return;
    }
    UIGameOver::Show();
    GameDataManager::addVal(G_DataType::Box, 1); // after the chests of the run
    PackagePushManage::Show(TypePos::死亡复活到结算);
    // With the state at Pause, onFrame neither runs him on nor counts his death.
    Master::setGameState(GameState::Pause);
    GameRunUI::Hide();
}

}
