#pragma once

#include "game/arena/types.h"
#include "game/engine.h"

namespace game {

class EnemyTurnBased;

// Places the enemy of a turn-based fight.
class EnemyTurnBasedControl : public Component {
    DESCRIBED(EnemyTurnBasedControl)
public:
    int32_t enemyID = 0;
    bool isRandomEnemy = false; // one of enemyIDs
    std::vector<int32_t> enemyIDs;
    int32_t enmeyHP = 0;
    float enemyAttackCD = 0; // seconds between attacks
    float enemyAttack = 0;
    TypeEnemyTurnBasedDrop deadDropType = TypeEnemyTurnBasedDrop::None;
    int32_t deadDropCount = 0;
    float damageAdd = 0; // each blow of the second turn skill adds it
    Ref<EnemyTurnBased> m_enemyTurnedBased;

    // Made on first use.
    Ref<EnemyTurnBased> CreateInstanceEnemy();

protected:
    void onEnabled() override;
    void onFrame() override;
    void onDisabled() override;

private:
    bool isNew_ = true; // since the road lies here
};

}
