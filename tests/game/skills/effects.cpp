#include "tests/game/run/run_test.h"
#include "game/road/pieces/ground.h"

#include "game/skills/skill_control.h"

using namespace game;

struct EffectsTest : RunTest {
    static SkillControl& effects() { return *player().skillControl; }
};

TEST_F(EffectsTest, Scratch) {
    begin();
    frames(60);
    effects().StartFly(8, 0);
    for (int i = 0; i < 700; ++i) {
        frame();
        if (i % 15 == 0)
            printf("%d fly %d offset %.2f speed %.1f y %.1f h %.1f piece %s\n", i, state().isFly, offset(), player().speed, position().y, heightOfFeet(),
                   GroundManager::Instance()->curGround->object().name().c_str());
    }
}
