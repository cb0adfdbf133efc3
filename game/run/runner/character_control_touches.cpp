// What happens when a runner touches something, by the tag of the other collider.
#include "game/run/runner/character_control.h"

#include "game/app/data_controller.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/obstacle/on_collide_camera.h"
#include "game/pickups/prop_spawn.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/road/triggers/mechanism.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/seconds_of_run.h"
#include "game/run/runner/character.h"

#include "engine/physics/collider.h"
#include "engine/physics/physics.h"
#include "engine/render/camera.h"
#include "engine/render/particles.h"

namespace game {
namespace {

// In a level that asks for this, one more is done.
void countForLevel(LevelType goal, int32_t id) {
    if (runningLevel::isOn() && runningLevel::asksFor(goal, id))
        LevelModelManager::Instance->AddLevelTargetProgress(1);
}

}

// Looks straight down from 10 above the runner and 2 further along world z, over a length of 100:
// for a runner at height 0 that covers 10 down to -90. The result goes into a static of
// PlayerControl, so each touch by any runner overwrites it; -1 stands for no ground found.
void CharacterControl::getObstacleHeight() {
    engine::physics::Hit hit;
    const Vector3 above = trans->position() + Vector3{0, 10, 2};
    PlayerControl::ObstacleHeight =
        engine::physics::raycast({above, -Vector3::up()}, 100, hit, engine::layers::mask({"Ground"}))
            ? hit.point.y
            : -1;
}

void CharacterControl::onTriggerEnter(engine::Collider& other) {
    getObstacleHeight();
    // While climbing, a touch only refreshes the obstacle height.
    if (character->isClimp) return;
    SceneObject& object = other.object();
    const std::string& tag = object.tag();
    // A tag that contains "JumpQuest" equals none of the tags compared below, so such a collider
    // does nothing but count the jump.
    if (tag.find("JumpQuest") != tag.npos && character->isJump) {
        const auto obstacle = object.getInParents<ObstacleComponent>();
        if (obstacle && obstacle->triggerType == TriggerType::上跳) {
            TobrinLog::Error("上跳任务成功");
            DataController::setJumpThroughObstacle(DataController::JumpThroughObstacle() + 1);
        }
    }
    if (tag == "Obstacle" || tag == "Obstacle_Interective") {
        TouchObstacle(object);
    } else if (tag == "Prop") {
        if (PropSpawn* prop = object.get<PropSpawn>()) {
            // Read before GetProp, after which the prop may no longer be there to ask.
            const int32_t id = prop->spawnID;
            prop->GetProp(this);
            countForLevel(LevelType::GetProp, id);
        }
    } else if (tag == "Bomb") {
        // The event lives on this stack frame, so a listener must not keep a pointer to it.
        const CharacterGetHurtEvent hurt(1);
        GameEventDispatcher::dispatcherEvent(engine::Value(this), &hurt);
    } else if (tag == "DeathCollider") {
        const CharacterGetDeathEvent death(DeathType::掉落死亡);
        GameEventDispatcher::dispatcherEvent(engine::Value(this), &death);
    } else if (tag == "EndDoor") {
        LevelModelManager::Instance->isLevelFinish = true;
    } else if (tag == "Mechanism") {
        if (const auto mechanism = object.get<Mechanism>()) mechanism->Wake();
    }
}

// Decides whether a touch is ignored, avoided or a hit. An avoided obstacle goes to PassObstacle;
// a hit goes to the obstacle's GetObstacle and counts towards the level's goal.
void CharacterControl::TouchObstacle(SceneObject& touched) {
    const Ref<ObstacleComponent> obstacle = touched.getInParents<ObstacleComponent>();
    if (!obstacle || obstacle->CheckHitFly()) return;
    // Several touches of one object count once while the cooldown lasts. Another object is let
    // through at once and becomes the remembered one, with the cooldown set anew.
    if (&touched == lastObstacle.get() && sameColliderCD > 0) return;
    sameColliderCD = 2;
    lastObstacle = &touched;
    // Comes before the test for avoiding, so neither a jump nor a roll helps here, and nothing is
    // counted for the level.
    if (IsPleb() && obstacle->triggerResult == TriggerResult::中毒) {
        obstacle->GetObstacle(this);
        return;
    }
    // The move has to match the kind: rolling under a 上跳 obstacle is still a hit, and other
    // trigger types can't be avoided at all.
    const bool isAvoided = (obstacle->triggerType == TriggerType::上跳 && character->isJump) ||
                           (obstacle->triggerType == TriggerType::下滑 && character->isRoll);
    if (isAvoided) {
        PassObstacle(*obstacle, touched);
        return;
    }
    // Kept beforehand because GetObstacle may remove the obstacle; the Ref is tested again below
    // for the same reason.
    const int32_t id = obstacle->obstacleID;
    obstacle->GetObstacle(this);
    countForLevel(LevelType::GetObstacle, id);
    if (obstacle && obstacle->triggerResult == TriggerResult::生成物体) obstacle->Deactivate();
}

void CharacterControl::PassObstacle(ObstacleComponent& obstacle, SceneObject& touched) {
    const auto word = [](bool flag) { return flag ? "True" : "False"; };
    TobrinLog::Error(engine::str("是否上跳", word(character->isJump), "是否下滑", word(character->isRoll)));
    // Only rolls are counted here; jumps are counted in onTriggerEnter through the "JumpQuest"
    // tag.
    if (obstacle.triggerType == TriggerType::下滑)
        DataController::setRollThroughObstacle(DataController::RollThroughObstacle() + 1);
    const auto effect = touched.get<OnCollideCamera>();
    // An avoided obstacle counts for the level only if the object tagged "Player" passed it and it
    // carries an OnCollideCamera.
    if (object().tag() == "Player" && effect) {
        obstacle.PlaySound();
        effect->StartCollide();
        countForLevel(LevelType::GetObstacle, obstacle.obstacleID);
    }
}

void CharacterControl::onTriggerExit(engine::Collider& other) {
    // An "Obstacle_Interective" is handled on entering but hears nothing on leaving.
    if (other.object().tag() != "Obstacle") return;
    if (ObstacleComponent* obstacle = other.object().getInParents<ObstacleComponent>())
        obstacle->ExitObstacle(this);
}

void CharacterControl::ShowDestroyed(Ref<SceneObject> effectTemplate) const {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (QualityManager::isLow || !effectTemplate || !camera || !camera->cam) return;
    // As a child of the camera's object the effect travels along with the view for its 0.7
    // seconds. The zero local rotation gives it the camera's own orientation, while its place is
    // the runner's.
    SceneObject& effect = clone(*effectTemplate, &camera->cam->object());
    effect.setLocalRotation({});
    effect.setPosition(trans->position());
    destroy(&effect, 0.7f);
}

// ---------------------------------------------------------------- looks of a change of speed

void CharacterControl::showSpeedupParticle(float time) {
    if (!speedUpParticle) return;
    // An older timer would switch the new effect off too early: with 5 seconds started at 0 and
    // again at 3, it would go dark at 5 instead of 8. Routines are found by this name, so it must
    // be the same in starting and stopping.
    stopRoutines("doSpeedupParticle");
    startRoutine("doSpeedupParticle", time);
}

Routine CharacterControl::doSpeedupParticle(float time) {
    ShowSpeedUpParticle(true);
    co_await secondsOfRun(time);
    ShowSpeedUpParticle(false);
}

void CharacterControl::ShowSpeedUpParticle(bool active) {
    if (speedUpParticle) speedUpParticle->setActive(active);
}

// Stops the timer as well as the effect. The particles started by ShowParticle are left to run out
// their own time.
void CharacterControl::StopSpeedParticle() {
    stopRoutines("doSpeedupParticle");
    ShowSpeedUpParticle(false);
}

void CharacterControl::ShowNewSpeedParticle(bool isSpeedUp, float time) {
    if (isSpeedUp ? NewSpeedUpParticle : NewSpeedDownParicle)
        startRoutine(ShowParticle(isSpeedUp, time), "ShowParticle");
}

// The length picks the effect for speeding up: 0.5 takes the short one, 1 and more the long one.
// Slowing down has a single effect for any time.
Routine CharacterControl::ShowParticle(bool isSpeedUp, float time) {
    const Ref<engine::ParticleSystem> effect = !isSpeedUp ? NewSpeedDownParicle
                                               : time < 1 ? NewSpeedUpParticle
                                                          : NewSpeedUpParticleLong;
    // Stopping first makes an effect that is still running start over.
    effect->Stop();
    effect->object().setActive(true);
    effect->Play();
    co_await secondsOfRun(time);
    // The runner's effect may have been destroyed during the wait.
    if (effect) effect->object().setActive(false);
}

// Restarts all systems below the effect, in two passes: those still playing are stopped and
// emptied before any is started, so no old particles mix with the new ones. The effect must not be
// null.
void CharacterControl::PlayEffect(Ref<SceneObject> effect) {
    const auto systems = effect->getAllBelow<engine::ParticleSystem>(true);
    for (engine::ParticleSystem* system : systems)
        if (system->isPlaying()) {
            system->Stop(false);
            system->Clear(false);
        }
    for (engine::ParticleSystem* system : systems) system->Play(false);
}

}
