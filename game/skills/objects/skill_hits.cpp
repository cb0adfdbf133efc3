/*
 * Settles what a skill's touch does: an obstacle is sent flying and may count toward the level's
 * goal, while other targets take the attack value. A caller with a bare collider tries clear first
 * and goes on to hurt only when the answer is false.
 */
#include "game/skills/objects/skill_hits.h"

#include "game/enemies/enemy_base.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/running_level.h"
#include "game/skills/skill_control.h"

#include "engine/base/random.h"
#include "engine/physics/collider.h"

namespace game {

void skillHits::knockAway(ObstacleComponent& obstacle, Vector3 forward, Vector3 up) {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (player && player->skillControl) player->skillControl->CreatBoomParticle(&obstacle.object());
    obstacle.OnHitFly(forward, up);
    if (runningLevel::isOn() && runningLevel::asksFor(LevelType::GetObstacle, obstacle.obstacleID))
        LevelModelManager::Instance->AddLevelTargetProgress(1);
}

bool skillHits::clear(const engine::Collider& other, Vector3 forward, Vector3 up) {
    if (other.object().tag() != "Obstacle") return false;
    const auto obstacle = other.object().getInParents<ObstacleComponent>();
    // An obstacle that skills may not use stays put, yet the answer is still true, so the caller
    // does not go on to hurt it.
    if (obstacle && obstacle->CanUseSkill()) knockAway(*obstacle, forward, up);
    return true;
}

void skillHits::hurt(SceneObject& target, int32_t attack) {
    if (const auto enemy = target.getInParents<EnemyBase>())
        enemy->OnSkillHurt(static_cast<float>(attack), engine::random::range(0, 2) == 0);
    else
        target.send("OnHurt", attack);
}

}
