/*
 * Stops the runner at a place, then counts down a halt or runs a staged fight before letting him
 * go. onFrame picks the step: HoldRunner when he gets there, RunHalt while stopTimer lasts,
 * RunStage otherwise. Release ends either one by setting isPause. curTime starts at zero when he
 * is held, and enemies, obstacles, cameras and stories come when it reaches their times. Enemies
 * that go are reported to RemoveEnemyEvt, which can end the fight early.
 */
#include "game/enemies/defend/defend_enemy_stop.h"

#include "game/bosses/fight/boss_control.h"
#include "game/enemies/defend/defend_enemy_obstacle.h"
#include "game/enemies/enemy_control.h"
#include "game/enemies/enemy_manager.h"
#include "game/enemies/logics/enemy_data.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/road/triggers/story_control.h"
#include "game/run/player/player_control.h"
#include "game/run/player/standing.h"
#include "game/run/rules/master.h"
#include "game/skills/skill_manager.h"

#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(DefendEnemyStop, Component,
         FIELDS(maxEnemyCount, distance, justStopPlayer, stopPlayerTime, isPlayerStop, isPause, enemyCtrlList,
                curTime, enemyList, isTimeLocked, defendObstacleList, cameraParamList, storyControlList,
                stopTimer) METHODS(RemoveEnemyEvt, ComparisonAppearTime))

void DefendEnemyStop::onEnabled() {
    // Lets the same object serve again after it was disabled. curTime and isTimeLocked are not
    // reset here but in HoldRunner.
    isPlayerStop = isPause = false;
    enemyCtrlList.clear();
    enemyList.clear();
    defendObstacleList.clear();
    cameraParamList.clear();
    storyControlList.clear();
    stopTimer = 0;
}

void DefendEnemyStop::onDisabled() {
    // Going away in the middle of a stop would leave the runner standing, so he is let go first.
    // The instance is tested because Release needs it.
    if (isPlayerStop && !isPause && PlayerControl::instance) Abandon();
}

void DefendEnemyStop::onFrame() {
    if (!Master::IsGameRun()) return;
    if (isPause) {
        if (!justStopPlayer) return;
        curTime += engine::frame::delta();
        return ApplyCameras();
    }
    const SceneObject& runner = *PlayerControl::Instance()->trans;
    const Vector3 way = object().position() - runner.position();
    constexpr float farAway = 15;
    // Stands before the halt and the stage, so that either one ends when the runner is carried
    // off.
    if (isPlayerStop && way.length() > farAway) return Abandon();
    if (stopTimer > 0) return RunHalt();
    if (isPlayerStop) return RunStage();
    const float ahead = dot(way, runner.forward());
    // ahead is positive while the place is still in front of him. A runner 2 past it has -2 and is
    // held; one 6 past it is too far away and runs on.
    if (ahead <= 0 && way.length() < 5) HoldRunner(ahead);
}

// ---------------------------------------------------------------- the halt

void DefendEnemyStop::HoldRunner(float ahead) {
    PlayerControl& player = *PlayerControl::Instance();
    isPlayerStop = true;
    isTimeLocked = false;
    player.isDefendEnemyStop = true;
    curTime = 0;
    if (justStopPlayer && stopPlayerTime <= 0 && !BossControl::instance) {
        isPause = true;
        return;
    }
    // ahead is zero or negative here, so this moves him back level with the stop: at -0.3 he goes
    // back 0.3 along his own direction and keeps his place across the road.
    player.trans->setPosition(player.trans->position() + player.trans->forward() * ahead);
    player.StopRun();
    stand(player, true);
    if (!justStopPlayer) return CollectStage();
    stopTimer = stopPlayerTime;
    if (stopTimer <= 0) isPause = true; // until the boss is beaten
}

void DefendEnemyStop::RunHalt() {
    const float dt = engine::frame::delta();
    stopTimer -= dt;
    curTime += dt;
    ApplyCameras();
    if (stopTimer > 0) return;
    stopTimer = 0;
    Release();
}

void DefendEnemyStop::Release() {
    isPause = true;
    PlayerControl& player = *PlayerControl::Instance();
    const Ref<SkillManager> skills = SkillManager::instance;
    // While a skill uses the camera, running and standing are left as they are and only the flags
    // change. A missing SkillManager counts as no such skill.
    if (!skills || !skills->IsPushSkillUseCamera()) {
        player.ResetRun();
        stand(player, false);
    }
    player.isDefendEnemyStop = false;
}

// ---------------------------------------------------------------- the stage

int32_t DefendEnemyStop::ComparisonAppearTime(Ref<EnemyControl> a, Ref<EnemyControl> b) {
    const float first = a->defendEnemyData->appearTime, second = b->defendEnemyData->appearTime;
    return first > second ? 1 : first == second ? 0 : -1;
}

void DefendEnemyStop::CollectStage() {
    // The search starts at the parent, so it also finds what stands beside this stop and not only
    // what is below it.
    SceneObject& plan = *object().parent();
    const auto isNear = [this](const Component& thing) {
        return engine::distance(thing.object().position(), object().position()) <= distance;
    };
    for (EnemyControl* enemy : plan.getAllBelow<EnemyControl>())
        if (enemy->crossType == EnemyCrossType::防守 && !enemy->isCreated && isNear(*enemy))
            enemyCtrlList.emplace_back(enemy);
    // RunStage looks only at the front, so the earliest must come first. Places with equal times
    // keep the order in which they were found.
    std::ranges::stable_sort(enemyCtrlList, [](const Ref<EnemyControl>& a, const Ref<EnemyControl>& b) {
        return ComparisonAppearTime(a, b) < 0;
    });
    for (DefendEnemyObstacle* obstacle : plan.getAllBelow<DefendEnemyObstacle>(true))
        if (!obstacle->isCreated && isNear(*obstacle)) defendObstacleList.emplace_back(obstacle);
    // Cameras and stories are chosen by their time flag alone, whatever their distance.
    for (CameraParameterRecorder* camera : plan.getAllBelow<CameraParameterRecorder>())
        if (camera->isTimeTrigger) cameraParamList.emplace_back(camera);
    for (StoryControl* story : plan.getAllBelow<StoryControl>())
        if (story->openTimeTrigger) storyControlList.emplace_back(story);
}

void DefendEnemyStop::RunStage() {
    // An enemy that vanished without a report would otherwise keep the stage open.
    std::erase_if(enemyList, [](const Ref<EnemyBase>& enemy) { return !enemy; });
    // Obstacles still to come are not asked about, so they don't hold the runner back. A running
    // mech skill does.
    if (enemyCtrlList.empty() && enemyList.empty() && cameraParamList.empty() && storyControlList.empty() &&
        !SkillManager::isMechSkill)
        return Release();
    // A lock stops the clock, and with it all later cues, until the living enemies are gone. The
    // clock moves again in the frame after that.
    if (isTimeLocked) {
        isTimeLocked = !enemyList.empty();
        return;
    }
    // Counted anew on each call, since the loop below adds enemies. While places remain and the
    // limit is reached the clock stands still, which keeps the planned gaps between them.
    const auto isFull = [this] { return static_cast<int32_t>(enemyList.size()) >= maxEnemyCount; };
    // Later cues still come when all enemies are there.
    if (!enemyCtrlList.empty() && isFull()) return;
    curTime += engine::frame::delta();
    // With times 0, 0 and 3 and room for five, the first two come in the same frame and the third
    // when the clock reaches 3.
    while (!enemyCtrlList.empty() && !isFull() &&
           curTime >= enemyCtrlList.front()->defendEnemyData->appearTime) {
        // Copied out and taken off the list before the enemy is made, because RemoveEnemyEvt may
        // clear that list. If no enemy comes of it, the place is still used up.
        const Ref<EnemyControl> place = enemyCtrlList.front();
        enemyCtrlList.erase(enemyCtrlList.begin());
        isTimeLocked = place->defendEnemyData->isTimeLocked;
        place->isCreated = true;
        if (const Ref<EnemyBase> enemy = place->CreateEnemy({this, &DefendEnemyStop::RemoveEnemyEvt}))
            enemyList.push_back(enemy);
    }
    FireCues();
}

void DefendEnemyStop::FireCues() {
    std::erase_if(defendObstacleList, [this](const Ref<DefendEnemyObstacle>& obstacle) {
        if (!obstacle) return true;
        if (obstacle->appearTime > curTime) return false;
        obstacle->object().setActive(true);
        obstacle->OnStart();
        // The assignment also gives the true that takes it off the list. The mark keeps another
        // stop nearby from collecting the same obstacle.
        return obstacle->isCreated = true;
    });
    ApplyCameras();
    std::erase_if(storyControlList, [this](const Ref<StoryControl>& story) {
        if (!story) return true;
        if (story->time > curTime) return false;
        story->ShowStory();
        return true;
    });
}

void DefendEnemyStop::ApplyCameras() {
    std::erase_if(cameraParamList, [this](const Ref<CameraParameterRecorder>& camera) {
        if (!camera) return true;
        if (camera->appearTime > curTime) return false;
        camera->UpdateCameraParameter();
        return true;
    });
}

void DefendEnemyStop::Abandon() {
    // Drops only the places still to come; enemies already out are not cleared, unlike in
    // RemoveEnemyEvt.
    enemyCtrlList.clear();
    stopTimer = 0;
    Release();
}

void DefendEnemyStop::RemoveEnemyEvt(Ref<EnemyBase> enemy) {
    std::erase(enemyList, enemy);
    // Any other enemy just leaves the list, and RunStage notices when the list is empty. The
    // isPause test keeps an enemy that goes after the end from releasing the runner a second time.
    if (!enemy || !enemy->needStopDefendWhenDie || isPause) return;
    enemyCtrlList.clear();
    if (EnemyManager::instance) EnemyManager::instance->ClearEnemy();
    Release();
}

}
