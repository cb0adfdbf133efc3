/*
 * Fetches one enemy from SpawnManager, puts it where this object stands and hands it this object's
 * numbers through initData. That happens in the first frame after enabling, or sooner if
 * CreateInstanceEnemy is called before; further calls return the same enemy until onDisabled
 * forgets it.
 */
#include "game/arena/battle/enemy_turn_based_control.h"

#include "game/arena/battle/enemy_turn_based.h"
#include "game/pickups/spawn_manager.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(EnemyTurnBasedControl, Component,
         FIELDS(enemyID, isRandomEnemy, enemyIDs, enmeyHP, enemyAttackCD, enemyAttack, deadDropType,
                deadDropCount, damageAdd, m_enemyTurnedBased) METHODS(CreateInstanceEnemy))

void EnemyTurnBasedControl::onEnabled() {
    isNew_ = true;
}

// The road's piece has its place by now.
void EnemyTurnBasedControl::onFrame() {
    // The flag falls before the call, so a failed spawn isn't tried again every frame.
    if (std::exchange(isNew_, false)) CreateInstanceEnemy();
}

Ref<EnemyTurnBased> EnemyTurnBasedControl::CreateInstanceEnemy() {
    if (m_enemyTurnedBased) return m_enemyTurnedBased;
    const auto count = static_cast<int32_t>(enemyIDs.size());
    const int32_t id =
        isRandomEnemy && count > 0 ? enemyIDs[static_cast<size_t>(engine::random::range(0, count))] : enemyID;
    const Ref<SceneObject> enemy = SpawnManager::Instance()->GetSpawnObject(SpawnType::小怪, id);
    if (!enemy) return nullptr;
    enemy->setPosition(object().position());
    enemy->setRotation(object().rotation());
    // Also undoes the shrinking by BreakDefence in an earlier fight, which the enemy's own reset
    // leaves in place.
    enemy->setLocalScale(object().localScale());
    enemy->setActive(true);
    m_enemyTurnedBased = enemy->get<EnemyTurnBased>();
    if (m_enemyTurnedBased)
        m_enemyTurnedBased->initData(*this);
    else
        engine::logError(engine::str("enemy ", id, " can't fight in turns"));
    return m_enemyTurnedBased;
}

void EnemyTurnBasedControl::onDisabled() {
    // Drops the reference alone; the enemy goes back to SpawnManager by its own OnDead.
    m_enemyTurnedBased = nullptr;
}

}
