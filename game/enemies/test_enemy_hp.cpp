#include "game/enemies/test_enemy_hp.h"

#include "engine/scene/scene.h"

namespace game {

DESCRIBE(TestEnemyHPConfig, void, FIELDS(levelId, HP, EnemyHPScale, UseTest))
DESCRIBE(TestEnemyHP, Component, FIELDS(testEnemyHPCfgs))

void TestEnemyHP::onWake() {
    instance = this;
    engine::scene::keep(object());
    for (const TestEnemyHPConfig& config : testEnemyHPCfgs)
        if (!testEnemyHPDict.emplace(config.levelId, config).second)
            engine::logError(engine::str(object().path(), ": level ", config.levelId, " is there twice"));
}

}
