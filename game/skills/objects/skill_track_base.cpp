/*
 * Picks whom a tracking skill goes for and deals the hit. Start gathers colliders around the
 * runner and within the camera's view, sorts them, and lets GetSkillTarget take the first usable
 * one that is not in oldList. The search leaves the victim in obstacleComp, enemy or
 * otherTypeTarget, and IsTargetLost and RecycleTarget choose their action by these. Init has to
 * come before Start, which reads the list and the distance.
 */
#include "game/bosses/fight/boss_control.h"
#include "game/bosses/fight/summoned_enemy.h"
#include "game/bosses/fight/throw_item_fly_to_player.h"
#include "game/enemies/enemy_base.h"
#include "game/enemies/logics/enemy_logic_base.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/run/player/player_control.h"
#include "game/skills/objects/skill_fall_trace_logic.h"
#include "game/skills/objects/skill_hits.h"

#include "engine/physics/physics.h"
#include "engine/render/camera.h"

#include <algorithm>

namespace game {

DESCRIBE(SkillTrackBase, SkillLogicBase, FIELDS(target, obstacleComp, distance, index, otherTypeTarget))

namespace {

float distanceToRunner(const engine::Collider& collider) {
    return distance(collider.object().position(), PlayerControl::Instance()->trans->position());
}

bool isObstacle(const engine::Collider& collider) {
    return collider.object().getInParents<ObstacleComponent>() != nullptr;
}

bool canBePushed(const engine::Collider* collider) {
    const auto enemy = collider->object().getInParents<EnemyBase>();
    return enemy && enemy->IsPushEnemy();
}

}

void SkillTrackBase::Init(std::vector<Ref<SceneObject>>& struck, float distanceVal, float speedVal,
                          int32_t indexVal) {
    // Held by address, not copied: struck has to outlive this logic, and whoever shares the list
    // sees the victims added here.
    oldList = &struck;
    distance = distanceVal;
    speed = speedVal;
    index = indexVal;
}

int32_t SkillTrackBase::ComparisonDistance(const engine::Collider* a, const engine::Collider* b) {
    const float way = distanceToRunner(*a) - distanceToRunner(*b);
    return way > 0 ? 1 : way < 0 ? -1 : 0;
}

int32_t SkillTrackBase::ComparisonType(const engine::Collider* a, const engine::Collider* b) {
    // An obstacle compared with an enemy gives 1 - 0 = 1, which puts obstacles last.
    return static_cast<int32_t>(isObstacle(*a)) - static_cast<int32_t>(isObstacle(*b));
}

bool SkillTrackBase::CheckOldList(const SceneObject& object) const {
    return std::ranges::find(*oldList, &object, &Ref<SceneObject>::get) != oldList->end();
}

std::vector<engine::Collider*> SkillTrackBase::FindCandidates(float angleRange) const {
    const SceneObject& view = engine::Camera::main()->object();
    // The angle spans both sides of the view: a range of 90 allows 45 degrees each way, so
    // narrowest is about 0.707.
    const float narrowest = std::cos(angleRange * 0.017453292f * 0.5f);
    std::vector<engine::Collider*> candidates = engine::physics::overlapSphere(
        PlayerControl::Instance()->trans->position(), distance, {1u << obstacleLayer | 1u << enemyLayer});
    std::erase_if(candidates, [&](const engine::Collider* candidate) {
        const Vector3 way = (candidate->object().position() - view.position()).normalized();
        const float ahead = dot(view.forward(), way);
        // Beyond 180 degrees narrowest turns negative, and the test against 0 still drops what
        // lies beside or behind the camera.
        return ahead <= 0 || ahead <= narrowest;
    });
    return candidates;
}

void SkillTrackBase::Start(float angleRange) {
    std::vector<engine::Collider*> candidates = FindCandidates(angleRange);
    // The later steps are stable and keep this order by distance within their groups: enemies that
    // can be pushed, then the other non-obstacles, then obstacles, each nearest first.
    std::ranges::stable_sort(candidates, [](auto* a, auto* b) { return ComparisonDistance(a, b) < 0; });
    const auto rest = std::ranges::stable_partition(candidates, canBePushed);
    std::ranges::stable_sort(rest, [](auto* a, auto* b) { return ComparisonType(a, b) < 0; });
    if (!oldList->empty()) {
        target = GetSkillTarget(candidates);
        if (!target) oldList->clear(); // all have had theirs
    }
    // A new round over the same candidates, less those the first search erased, so one struck
    // before may be chosen again. If none is usable, target is null.
    if (oldList->empty()) target = GetSkillTarget(candidates);
}

Ref<SceneObject> SkillTrackBase::GetSkillTarget(std::vector<engine::Collider*>& colliders) {
    otherTypeTarget = nullptr;
    obstacleComp = nullptr;
    enemy = nullptr;
    for (auto i = colliders.begin(); i != colliders.end();) {
        SceneObject& candidate = (*i)->object();
        bool isUseless = false;
        if (const Ref<SceneObject> found = Examine(candidate, isUseless)) {
            // The list keeps the owner that Examine found, while the collider's object is
            // returned. Two colliders of one enemy therefore count as one victim.
            oldList->push_back(found);
            return &candidate;
        }
        // Only useless candidates are erased. One that is merely in oldList stays, because Start
        // may search again after clearing that list.
        i = isUseless ? colliders.erase(i) : i + 1;
    }
    return {};
}

Ref<SceneObject> SkillTrackBase::Examine(const SceneObject& candidate, bool& isUseless) {
    Ref<SceneObject> found;
    if (candidate.layer() == obstacleLayer) {
        if (candidate.tag() == "Obstacle") {
            obstacleComp = candidate.getInParents<ObstacleComponent>();
            if (obstacleComp && obstacleComp->CanUseSkill()) found = &obstacleComp->object();
        }
        isUseless = !found;
    } else {
        enemy = candidate.getInParents<EnemyBase>();
        if (!enemy) return ExamineOther(candidate, isUseless);
        isUseless = !enemy->enemyLogic || enemy->CheckEnemyDead();
        if (!isUseless) found = &enemy->object();
    }
    return found && !CheckOldList(*found) ? found : nullptr;
}

Ref<SceneObject> SkillTrackBase::ExamineOther(const SceneObject& candidate, bool& isUseless) {
    float health = 0;
    Ref<SceneObject> found;
    if (const auto boss = candidate.getInParents<BossControl>()) {
        health = boss->HPPercent();
        found = &boss->object();
    } else if (const auto summoned = candidate.getInParents<SummonedEnemy>()) {
        health = summoned->curHealth;
        found = &summoned->object();
    } else if (const auto item = candidate.getInParents<ThrowItemFlyToPlayer>()) {
        health = item->curHealth;
        found = &item->object();
    }
    // An object of no known kind is not found and so not useless either: it is passed over but
    // stays among the candidates.
    isUseless = found && health == 0;
    if (found && !isUseless && !CheckOldList(*found)) otherTypeTarget = found;
    // Null unless this candidate has just set it, since GetSkillTarget clears it before the
    // search.
    return otherTypeTarget;
}

bool SkillTrackBase::IsTargetLost() const {
    // Asked first, because enemy may still hold one that was passed over before the obstacle was
    // chosen.
    if (obstacleComp) return !obstacleComp->CanUseSkill();
    if (enemy) return enemy->CheckEnemyDead();
    return !otherTypeTarget || !otherTypeTarget->isActive();
}

void SkillTrackBase::RecycleTarget() {
    if (obstacleComp) {
        // Asked again, as the obstacle may have stopped being usable since it was chosen.
        if (obstacleComp->CanUseSkill()) skillHits::knockAway(*obstacleComp, Self->forward(), Self->up());
    } else if (enemy) {
        skillHits::hurt(enemy->object(), GetAttackPoint());
    } else if (otherTypeTarget) {
        skillHits::hurt(*otherTypeTarget, GetAttackPoint());
    }
}

}
