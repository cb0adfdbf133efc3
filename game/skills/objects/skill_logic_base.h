#pragma once

#include "game/engine.h"

namespace engine {
class Collider;
}

namespace game {

class Skill;

// What moves a skill's object and what it does to those it meets.
class SkillLogicBase {
    DESCRIBED(SkillLogicBase)
public:
    Ref<SceneObject> Self; // what it moves
    Ref<Skill> skill;      // whose it is
    float speed = 0;
    int32_t obstacleLayer = 0, enemyLayer = 0, groundLayer = 0;
    float attackPoint = 0;
    bool useShakeScreen = false;
    float shakeTime = 0, shakeIntensity = 0;
    float attackDistance = 0;

    virtual ~SkillLogicBase() = default;

    virtual void Start(float angle) = 0;
    // True when it is done.
    virtual bool Logic() = 0;
    // Taken away before its end: the runner and the camera are free again.
    virtual void LetGo() {}

    void SetSkillInfo(Ref<Skill> skill);
    void SetAttackPoint(float point) { attackPoint = point; }
    void SetAttackDistance(float distance) { attackDistance = distance; }
    void SetShakeCamera(bool useShakeScreen, float shakeTime, float shakeIntensity);
    int32_t GetAttackPoint() const;

protected:
    void ShakeCamera() const;
    // What touches it is knocked away or hurt.
    void Attack(engine::Collider& other, bool isBackwards) const;
};

}
