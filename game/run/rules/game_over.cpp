/*
 * Plays the end of a level at the finish. onFrame takes curState from State_Init through
 * State_Start and State_End to State_None: Approach decides between success and failure and works
 * out where the last stretch starts, StartGameComplete begins it, and Finish halts the runner at
 * the stop. Success can lead over a white screen, whose callback then carries on in place of
 * onFrame. onEnabled has to come first, as the clip times it reads place the start.
 */
#include "game/run/rules/game_over.h"

#include "game/core/helper/game_helper_build.h"
#include "game/hud/run/game_run_target_ui.h"
#include "game/hud/run/ui_game_run_white.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/win_camera.h"
#include "game/presentation/types.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/run/runner/running.h"
#include "game/run/runner/spline_run.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_manager.h"

#include "engine/animation/clip_player.h"
#include "engine/base/random.h"

namespace game {

DESCRIBE(GameOver, Component,
         FIELDS(speed, scene, curTime, totalTime, winCameraTime, start, curState, startMidPos, isLevelSuccess,
                delay, successTotalTime, successKeyFrame, failedTotalTime, faildKeyFrame, startPos, isWhiteUI,
                menAni, successStopTrans, failedStopTrans, OpenDoorDistance, showUITipTime, openDoorPos,
                opendoor, showUITipPos, showUITip) METHODS(StartGameComplete, ResetRunAfterPos))

float GameOver::OffsetTo(Vector3 point) {
    // Measures along the runner's own direction and ignores what lies sideways: a point 5 ahead
    // gives 5, one 2 behind gives -2. So 0 or less means that he has reached it.
    const SceneObject& runner = PlayerControl::Instance()->object();
    return dot(runner.forward(), point - runner.position());
}

void GameOver::onEnabled() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const Ref<GroundManager> road = GroundManager::Instance();
    AnimatorControl* model = player ? player->Animator() : nullptr;
    if (!model || !road || !road->winCamera) return;
    const WinCamera& camera = *road->winCamera;
    curTime = 0;
    curState = State_Init;
    opendoor = showUITip = false; // the piece may have been shown before
    successTotalTime = model->GetAnimatorClipLength("MissionVictory");
    successKeyFrame = camera.successKeyFrame.GetKeyFrameTime(successTotalTime);
    failedTotalTime = model->GetAnimatorClipLength("MissionFail");
    faildKeyFrame = camera.failedKeyFrame.GetKeyFrameTime(failedTotalTime);
    scene->setActive(false);
}

void GameOver::onFrame() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player || player->IsSplineRun()) return;
    if (curState == State_Init) Approach();
    // Looks at the state again after Approach, so a start reached in this frame is also begun in
    // it.
    if (curState == State_End)
        Finish();
    else if (curState == State_Start && !isWhiteUI)
        Begin();
}

// ---------------------------------------------------------------- on the way there

void GameOver::Approach() {
    if (OffsetTo(successStopTrans->position()) < 0) return; // who tries again goes on behind it
    const PlayerControl& player = *PlayerControl::Instance();
    isLevelSuccess = LevelModelManager::Instance && LevelModelManager::Instance->IsLevelComplete();
    const SceneObject& stop = isLevelSuccess ? *successStopTrans : *failedStopTrans;
    const Vector3 ahead = stop.forward();
    // The key frame of the clip should fall on the stop. At a speed of 10 and a key frame at 1.5
    // seconds, the start lies 15 before it.
    start = stop.position() - ahead * (speed * (isLevelSuccess ? successKeyFrame : faildKeyFrame));
    // showUITipTime is a lead in seconds; the present speed makes it a distance, so a faster
    // runner reaches the point farther from the start.
    const float tip = player.currentSpeed * showUITipTime;
    if (isLevelSuccess) {
        openDoorPos = start - ahead * OpenDoorDistance;
        showUITipPos = openDoorPos - ahead * tip;
        if (!opendoor && OffsetTo(openDoorPos) <= 0) OpenGate();
        // OpenGate may have gone all the way through StartGameComplete. Going on could set the
        // state back to State_Start and begin the end a second time.
        if (curState != State_Init) return;
    } else {
        showUITipPos = start - ahead * tip;
    }
    // Reaching the tip takes a frame of its own: the start is checked in a later one, even if both
    // have been passed.
    if (!showUITip && OffsetTo(showUITipPos) <= 0) {
        showUITip = true;
    } else if (OffsetTo(start) <= 0) {
        isWhiteUI = false;
        curState = State_Start;
        SkillManager::canUseSkill = false;
        Master::setGameState(GameState::LevelComplete);
    }
}

void GameOver::OpenGate() {
    opendoor = true;
    if (menAni) menAni->play();
    scene->setActive(true);
    if (LevelModelManager::Instance->IsRunAfterLevel()) {
        // Sets him exactly at the door, whatever the frame has overshot; StartGameComplete later
        // moves him on to the start.
        PlayerControl::Instance()->object().setPosition(openDoorPos);
        if (GameHelper::isFromLoading())
            UIGameRunWhite::Show({this, &GameOver::ResetRunAfterPos});
        else
            ResetRunAfterPos();
    }
    SkillManager::canUseSkill = false;
}

void GameOver::ResetRunAfterPos() {
    // Uses the point on the stop's own line, while Begin keeps the runner in his lane.
    startPos = start;
    isWhiteUI = true;
    curState = State_Start;
    Master::setGameState(GameState::LevelComplete);
    if (const Ref<ShipsControl> models = PlayerControl::Instance()->shipsContrl)
        models->UpdateRunAfterTransform();
    StartGameComplete();
}

// ---------------------------------------------------------------- the last stretch

void GameOver::Begin() {
    const float offset = OffsetTo(start);
    if (offset > 0) return;
    const SceneObject& runner = PlayerControl::Instance()->object();
    // offset is 0 or negative here: an overshoot of 0.3 moves the place back by 0.3 along his way.
    startPos = runner.position() + runner.forward() * offset;
    if (isLevelSuccess && GameHelper::isFromLoading()) {
        // Keeps onFrame from calling Begin again while the white screen is up.
        isWhiteUI = true;
        UIGameRunWhite::Show({this, &GameOver::StartGameComplete});
    } else {
        StartGameComplete();
    }
}

void GameOver::StartGameComplete() {
    PlayerControl& player = *PlayerControl::Instance();
    SceneObject& runner = player.object();
    scene->setActive(isLevelSuccess);
    runner.setPosition(startPos);
    // Who came by air or in a robot arrives on his own feet.
    LevelModelManager::Instance->EndSkill();
    player.ForceEndMecha();
    player.character->isTransform = false;
    player.StandOnGround();

    if (player.IsSplineRun()) {
        startMidPos = player.splineRun->splinePosition;
    } else {
        const Running& lanes = *player.running;
        const Vector3 origin = lanes.groundTrackInfo->start, way = lanes.groundMoveDirection.normalized();
        // The point beside the runner on the line through the track's start: with that start at
        // (0, 0, 0), the way along z and the runner at (2, 0, 30), it is (0, 0, 30).
        startMidPos = origin + way * dot(way, runner.position() - origin);
    }
    WinCamera& camera = *GroundManager::Instance()->winCamera;
    camera.object().setActive(true);
    camera.object().setPosition(runner.position());
    camera.object().setRotation(runner.rotation());
    camera.PlayAnimation(isLevelSuccess);

    if (const Ref<GameRunTargetUI> goal = GameRunTargetUI::instance; goal && goal->object().isActive())
        goal->PlayGameEndAni();

    // The same speed that Approach has reckoned with; at another one the key frame would miss the
    // stop.
    player.speed = player.currentSpeed = speed;
    curState = State_End;
    player.ShowAction(isLevelSuccess ? AnimatorEventType::Mission_Success : AnimatorEventType::Mission_Failed,
                      engine::random::range(1, 3));
    // What remains of the clip after its key frame: 4 seconds with the key at 1.5 leave 2.5, and
    // Finish adds 0.4.
    delay = isLevelSuccess ? successTotalTime - successKeyFrame : failedTotalTime - faildKeyFrame;
    LevelModelManager::Instance->Completed();
    player.character->trackId = 0;
}

void GameOver::Finish() {
    PlayerControl& player = *PlayerControl::Instance();
    SceneObject& runner = player.object();
    const float offset = OffsetTo((isLevelSuccess ? successStopTrans : failedStopTrans)->position());
    if (offset <= 0) {
        // offset is 0 or negative, so this takes back the overshoot.
        runner.setPosition(runner.position() + runner.forward() * offset);
        player.speed = player.currentSpeed = 0;
        curState = State_None;
        LevelModelManager::Instance->PlayFinishAni(isLevelSuccess, delay + 0.4f);
    }
    const Vector3 side = runner.right();
    // Takes out the sideways part, so the camera follows him forward but stays on the line of
    // startMidPos: if he runs 2 to the right of it, the camera is 2 to his left.
    GroundManager::Instance()->winCamera->object().setPosition(
        runner.position() - side * dot(side, runner.position() - startMidPos));
}

}
