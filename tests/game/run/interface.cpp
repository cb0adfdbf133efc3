#include "game/ui/panels/ui_manager.h"
#include "tests/game/run/run_test.h"

#include "engine/resources/resources.h"

using namespace game;

// As with the real display of a run.
TEST_F(RunTest, StartsWithAnInterfaceToo) {
    clone(*engine::resources::loadTemplate("Managers/Interface"));
    ASSERT_TRUE(UIManager::instance);
    begin({2});
    const float start = position().z;
    frames(120);
    EXPECT_GT(position().z, start + 20);
}
