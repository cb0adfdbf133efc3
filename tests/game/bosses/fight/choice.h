/*
 * Picks the one collider that a careful player would cut now, or null when there is none. Thrown
 * things come first, then an unbroken weak point, then the nearest minion and last the boss
 * itself.
 */
#pragma once

#include "game/enemies/enemy_base.h"
#include "tests/game/bosses/fight/fight_test.h"

// Wins over the template for a plain EnemyBase. A type derived from it would match the template
// better and so needs a col.
inline const engine::Collider* cuttable(const game::EnemyBase& foe) {
    return foe.slideCollider.get();
}
template <class T> const engine::Collider* cuttable(const T& foe) {
    return foe.col.get();
}

// Foes with a disabled collider are skipped; at equal distance the first one stays.
template <class T> const engine::Collider* nearest(const std::vector<T*>& foes) {
    const engine::Collider* found = nullptr;
    float best = 1e9f;
    for (const T* foe : foes) {
        const float away = distance(foe->object().position(), RunTest::position());
        if (!cuttable(*foe)->isEnabled() || away >= best) continue;
        best = away;
        found = cuttable(*foe);
    }
    return found;
}

// What a player who reads the signs cuts next.
inline const engine::Collider* choose() {
    if (const auto* amber = nearest(engine::SceneObject::findComponents<game::ThrowItemFlyToPlayer>()))
        return amber;
    for (const game::WeakPoint* weak : engine::SceneObject::findComponents<game::WeakPoint>())
        if (weak->Health > 0) return weak->object().get<engine::Collider>();
    if (const auto* guard = nearest(engine::SceneObject::findComponents<game::SummonedEnemy>())) return guard;
    const game::BossControl& boss = Fight::boss();
    return boss.collider->isEnabled() ? boss.collider.get() : nullptr;
}
