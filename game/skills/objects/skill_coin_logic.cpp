/*
 * Moves a skill over the road for a set distance and lays a row of coins at regular steps. Init
 * sets the distance and speed and resets the counters, Start places the object, and Logic advances
 * it until the distance or the road ends. In a chase the skill's own camera takes over from Start
 * on: the runner is stopped and protected, and both EndCamera and LetGo undo that. Whether the
 * camera is enabled is the state that tells them if there is something to undo.
 */
#include "game/skills/objects/skill_coin_logic.h"

#include "game/enemies/enemy_manager.h"
#include "game/enemies/enemy_track_info.h"
#include "game/hud/run/game_run_ui.h"
#include "game/pickups/pickup_spawn.h"
#include "game/road/pieces/ground.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/skills/objects/lane_travel.h"
#include "game/skills/objects/skill.h"
#include "game/skills/skill_control.h"
#include "game/ui/widgets/auto_hide.h"

#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(SkillCoinLogic, SkillLogicBase,
         FIELDS(coinMinDistance, coinDeltaDistance, targetDistance, row, moveSpeed, startDistance,
                moveDistance, trackInfo, hitpoints, trackId, camera, UICamera, cameraShowTime,
                cameraShowTimer, isRunAfterLevel, isDefending) METHODS(Init, Initalization, CheckSlope))

void SkillCoinLogic::Init(float distance, float speedVal) {
    moveSpeed = speedVal;
    targetDistance = distance;
    moveDistance = 0;
    row = 0;
    // Without a LevelModelManager the former value stays.
    if (LevelModelManager::Instance) isRunAfterLevel = runningLevel::isRunAfter();
}

void SkillCoinLogic::Initalization() {
    // Made on first use and kept, as the logic serves again with each use of its skill.
    if (!trackInfo) trackInfo = std::make_shared<EnemyTrackInfo>();
    laneTravel::start(*skill, *Self, *trackInfo, startDistance, trackId);
}

void SkillCoinLogic::Start(float) {
    Initalization();
    // Outside a chase the camera is switched off, so HasCamera is false and the timer, EndCamera
    // and LetGo have no effect on the runner.
    if (camera) isRunAfterLevel ? StartCamera() : camera->setEnabled(false);
}

void SkillCoinLogic::CheckSlope(float roadWidth) {
    const laneTravel::Lanes lanes = laneTravel::standOnLanes(*Self, roadWidth);
    hitpoints = lanes.points;
    hasGround = lanes.hasGround;
}

bool SkillCoinLogic::Logic() {
    // False means not done yet: the skill waits out a pause with its distance and camera time
    // unchanged.
    if (!Master::IsGameRun() && Master::GameState() != GameState::LevelComplete) return false;
    const float dt = engine::frame::delta();
    // The timer counts down just while the camera is on, so EndCamera runs once; the skill itself
    // may travel on after it.
    if (HasCamera() && (cameraShowTimer -= dt) <= 0) EndCamera();
    if (moveDistance < targetDistance && trackInfo->curGround) {
        laneTravel::advance(*skill, *Self, *trackInfo, moveSpeed * dt);
        moveDistance += moveSpeed * dt;
        if (trackInfo->curGround) CheckSlope(trackInfo->curGround->roadWidth);
    }
    if (moveDistance >= targetDistance || !trackInfo->curGround) {
        // The way can end before the camera time does; without this the runner would be left
        // standing.
        if (isRunAfterLevel && HasCamera()) EndCamera();
        return true;
    }
    // A minimum of 20 and a delta of 8 put rows at 20, 28 and 36. Each call lays one at most,
    // using the ground points CheckSlope has just stored.
    if (moveDistance >= coinMinDistance + coinDeltaDistance * static_cast<float>(row)) LayRow();
    return false;
}

void SkillCoinLogic::LayRow() {
    constexpr float lifetime = 10, delay = 0.5f; // seconds
    ++row;
    for (PickupSpawn* coin : laneTravel::layCoins(*Self, {hitpoints, hasGround})) {
        // The coins outlive the skill, so each gets its own time to disappear.
        coin->object().add<AutoHide>().setVal(lifetime);
        if (PlayerControl::Instance()->isDefendEnemyStop) coin->SetNeedAutoToPlayer(delay);
    }
}

void SkillCoinLogic::DoAttack(engine::Collider& other) {
    Attack(other, isRunAfterLevel);
}

// ---------------------------------------------------------------- in a chase

bool SkillCoinLogic::HasCamera() const {
    return camera && camera->isEnabled();
}

void SkillCoinLogic::SetCamera(bool isOn) {
    camera->setEnabled(isOn);
    if (UICamera) UICamera->setEnabled(!isOn);
    if (GameRunUI::instance) GameRunUI::instance->setVisibleForGame(!isOn); // a pause waits for its end
    // The main view stops seeing the enemy layer while the skill's camera is on, and sees it again
    // afterwards.
    if (engine::Camera* view = engine::Camera::main()) view->setSees(enemyLayer, !isOn);
}

void SkillCoinLogic::StartCamera() {
    cameraShowTimer = cameraShowTime;
    const auto ui = SceneObject::find("UICamera");
    UICamera = ui ? ui->get<engine::Camera>() : nullptr;
    SetCamera(true);
    PlayerControl& player = *PlayerControl::Instance();
    player.character->isInvicinble = true;
    // Must be read before StopRun, which would make it look as if the runner had stood already.
    isDefending = player.isStopRun;
    player.StopRun();
    RunScope::hold({skill.get(), &Skill::LetGo});
}

void SkillCoinLogic::FreeRunner() {
    PlayerControl& player = *PlayerControl::Instance();
    player.skillControl->EndProtection();
    // He runs again only if this skill stopped him: not if he stood before it, nor while an enemy
    // stop still holds him.
    if (player.isStopRun && !isDefending && !player.isDefendEnemyStop) player.ResetRun();
}

void SkillCoinLogic::EndCamera() {
    // The regular end also clears the enemies; LetGo, for a use that is cut short, leaves them.
    if (EnemyManager::instance) EnemyManager::instance->ClearEnemy();
    FreeRunner();
    SetCamera(false);
}

void SkillCoinLogic::LetGo() {
    // SetCamera(false) makes HasCamera false, so a call after EndCamera, or a second LetGo,
    // changes nothing.
    if (!HasCamera()) return;
    FreeRunner();
    SetCamera(false);
}

}
