#pragma once

#include "game/run/runner/ranges.h"
#include "game/skills/objects/skill_logic_base.h"

namespace engine {
class Collider;
}

namespace game {

class EnemyBase;
class ObstacleComponent;

// Chooses what to strike in a cone ahead of the camera, enemies that can be pushed first.
class SkillTrackBase : public SkillLogicBase {
    DESCRIBED(SkillTrackBase)
public:
    Ref<SceneObject> target; // none: there is nothing
    Ref<ObstacleComponent> obstacleComp;
    Ref<EnemyBase> enemy;
    float distance = 0; // around the runner
    int32_t index = 0;
    std::vector<Ref<SceneObject>>* oldList = nullptr; // struck in this use, by all its strikes
    Ref<SceneObject> otherTypeTarget;                 // a boss, what it summoned or threw

    void Init(std::vector<Ref<SceneObject>>& oldList, float distance, float speed, int32_t index);
    void Start(float angleRange) override;
    // Takes out of the list what it never wants.
    Ref<SceneObject> GetSkillTarget(std::vector<engine::Collider*>& colliders);
    bool CheckOldList(const SceneObject& object) const;
    // Below 0 when `a` comes first: the nearer to the runner; obstacles after all others.
    static int32_t ComparisonDistance(const engine::Collider* a, const engine::Collider* b);
    static int32_t ComparisonType(const engine::Collider* a, const engine::Collider* b);
    void RecycleTarget();

protected:
    bool IsTargetLost() const;

private:
    std::vector<engine::Collider*> FindCandidates(float angleRange) const;
    // Whose collider it is, unless that was struck already. isUseless: it never can be.
    Ref<SceneObject> Examine(const SceneObject& candidate, bool& isUseless);
    Ref<SceneObject> ExamineOther(const SceneObject& candidate, bool& isUseless);
};

// Falls from high onto a target, else onto a spot beside the runner.
class SkillFallTraceLogic : public SkillTrackBase {
    DESCRIBED(SkillFallTraceLogic)
public:
    float interval = 0.2f; // between the strikes of one use
    FloatRange rangeShift; // to the side without a target; its width is also the cone's angle
    FloatRange rangeDistance, fallAngle;
    Vector3 startPoint, endPoint;
    Vector3 localEndPoint; // seen from the runner
    Vector3 targetPos;
    Ref<SceneObject> hitEffect;
    float hitEffectShowTime = 1;
    bool waitRecycle = false; // has struck
    float hitEffectTimer = 0;
    float StartHeight = 30, gravity = 10;
    float curSpeed = 0;
    Vector3 moveDir;

    void Start(float angle) override;
    bool Logic() override;

private:
    Vector3 ChooseSpot() const;
    // True once it is there.
    bool FallTo(Vector3 point);
    void ShowHitEffect(bool isShown) const;
};

}
