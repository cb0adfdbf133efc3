/*
 * Keeps one table of test health values across scenes, filled once on waking.
 */
#include "game/enemies/test_enemy_hp.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(TestEnemyHPConfig, void, FIELDS(levelId, HP, EnemyHPScale, UseTest))
DESCRIBE(TestEnemyHP, Component, FIELDS(testEnemyHPCfgs))

// It lives as long as the game; the first one stays.
void TestEnemyHP::onWake() {
    // A later copy removes its whole object and leaves the table alone.
    if (instance && instance != this) {
        engine::destroy(&object());
        return;
    }
    instance = this;
    object().surviveSceneChange();
    // For a repeated level the first row stays and the second is logged.
    for (const TestEnemyHPConfig& config : testEnemyHPCfgs)
        if (!testEnemyHPDict.emplace(config.levelId, config).second)
            engine::logError(engine::str(object().path(), ": level ", config.levelId, " is there twice"));
}

}
