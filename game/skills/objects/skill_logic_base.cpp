/*
 * Ties a skill's logic to its owner and the object it moves, and turns a touch into a knock or a
 * hurt. SetSkillInfo has to run before Attack, because Attack reads Self and enemyLayer, which are
 * set there.
 */
#include "game/skills/objects/skill_logic_base.h"

#include "game/presentation/camera/camera_follow.h"
#include "game/skills/objects/skill.h"
#include "game/skills/objects/skill_hits.h"

#include "engine/base/math.h"
#include "engine/physics/collider.h"

namespace game {

DESCRIBE(SkillLogicBase, void,
         FIELDS(Self, skill, speed, obstacleLayer, enemyLayer, groundLayer, attackPoint, useShakeScreen,
                shakeTime, shakeIntensity, attackDistance)
             METHODS(SetAttackPoint, SetAttackDistance, SetShakeCamera, GetAttackPoint, Start, Logic, LetGo,
                     SetSkillInfo))

void SkillLogicBase::SetSkillInfo(Ref<Skill> owner) {
    skill = owner;
    // Self starts as the skill's own object, but a derived logic may point it elsewhere, as
    // SkillPushLogic does with a collider below.
    Self = &owner->object();
    obstacleLayer = engine::layers::find("Obstacle");
    enemyLayer = engine::layers::find("Enemy");
    groundLayer = engine::layers::find("Ground");
}

void SkillLogicBase::SetShakeCamera(bool useShake, float time, float intensity) {
    useShakeScreen = useShake;
    shakeTime = time;
    shakeIntensity = intensity;
}

int32_t SkillLogicBase::GetAttackPoint() const {
    return engine::toInt(attackPoint);
}

void SkillLogicBase::ShakeCamera() const {
    if (useShakeScreen && CameraFollow::Instance)
        CameraFollow::Instance->ShakeCamera(shakeIntensity, shakeTime);
}

void SkillLogicBase::Attack(engine::Collider& other, bool isBackwards) const {
    const Vector3 forward = Self->forward();
    // Obstacles are dealt with before the layer is looked at, so one that could not be knocked
    // away is not hurt either.
    if (skillHits::clear(other, isBackwards ? -forward : forward, Self->up())) return;
    if (other.object().layer() == enemyLayer) skillHits::hurt(other.object(), GetAttackPoint());
}

}
