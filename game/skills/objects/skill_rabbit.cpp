/*
 * Flies a small shot while the game runs or the level is complete. One Init sends it after a
 * collider, the other along a direction, and onFrame removes the object once it arrives or has
 * covered its distance.
 */
#include "game/skills/objects/skill_rabbit.h"

#include "game/enemies/enemy_base.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/skills/objects/skill_hits.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(SkillRabbit, Component,
         FIELDS(speed, isEnemyVisible, target, targetPos, distance, dir, curDis)
             OVERLOAD(Init, void(Ref<engine::Collider>)) OVERLOAD(Init, void(Vector3, float)))

void SkillRabbit::Init(Ref<engine::Collider> targetVal) {
    target = targetVal;
    isChasing = isEnemyVisible = true;
}

void SkillRabbit::Init(Vector3 direction, float distanceVal) {
    target = nullptr;
    isChasing = false;
    dir = direction;
    distance = distanceVal;
    curDis = 0;
}

void SkillRabbit::onFrame() {
    if (!Master::IsGameRun() && Master::GameState() != GameState::LevelComplete) return;
    const float way = speed * engine::frame::delta();
    if (isChasing) return Chase(way);
    // dir is used as given, so curDis matches the way really covered only if its length is 1.
    object().move(dir * way, false);
    curDis += way;
    if (curDis >= distance) engine::destroy(&object());
}

void SkillRabbit::Chase(float way) {
    // Once lost, the target is not picked up again: the shot flies on to the last targetPos and
    // ends there without a strike.
    isEnemyVisible = isEnemyVisible && target && target->object().isActive();
    if (isEnemyVisible) targetPos = target->bounds().center;
    const Vector3 position = object().position();
    const float left = engine::distance(position, targetPos);
    if (left < 1) {
        if (isEnemyVisible) Strike();
        engine::destroy(&object());
    }
    object().setPosition(engine::moveTowards(position, targetPos, way));
}

void SkillRabbit::Strike() const {
    if (target->object().getInParents<EnemyBase>()) return;
    const auto obstacle = target->object().getInParents<ObstacleComponent>();
    const SceneObject& runner = *PlayerControl::Instance()->trans;
    // The obstacle flies the way the runner faces, not along the shot's own path.
    if (obstacle && !obstacle->CheckHitFly()) skillHits::knockAway(*obstacle, runner.forward(), runner.up());
}

}
