#pragma once

#include "game/engine.h"

namespace game {

// A minion of a fight boss: rushes at the runner and strikes until it is killed.
class SummonedEnemy : public Component {
    DESCRIBED(SummonedEnemy)
public:
    float curHealth = 0;

    void Init(float health, float attack, float movespeed);
    void OnHurt(int32_t attack);
    bool CheckEnemyDead() const { return curHealth <= 0; }
};

}
