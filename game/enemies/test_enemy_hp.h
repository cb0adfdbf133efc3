/*
 * Declares health rows by level: the list testEnemyHPCfgs is the input, and onWake fills
 * testEnemyHPDict from it.
 */
#pragma once

#include "game/engine.h"

#include <map>

namespace game {

struct TestEnemyHPConfig {
    DESCRIBED(TestEnemyHPConfig)
    int32_t levelId = 0;
    float HP = 0;
    std::vector<float> EnemyHPScale; // by enemy id, from 1
    bool UseTest = false;
};

// The health of enemies by level.
class TestEnemyHP : public Component {
    DESCRIBED(TestEnemyHP)
public:
    static inline Ref<TestEnemyHP> instance;

    std::vector<TestEnemyHPConfig> testEnemyHPCfgs;
    // By levelId; later changes to the list don't reach it.
    std::map<int32_t, TestEnemyHPConfig> testEnemyHPDict;

protected:
    void onWake() override;
};

}
