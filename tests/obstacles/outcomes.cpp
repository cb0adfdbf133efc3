/*
 * Puts one obstacle at a time before a live runner and counts the hearts it costs, first with the
 * right key pressed and then with none. The obstacle gets its pose through its serialized record,
 * and the table of cases says what to expect of it.
 */
#include "game/obstacles/obstacle_component.h"
#include "game/obstacles/obstacle_component_field_info.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/curved_shader_manager.h"
#include "game/run/healthy.h"
#include "game/run/obstacle_debuff_info.h"
#include "game/run/player_date.h"
#include "game/track/data/obstacle_records.h"
#include "tests/run/run_test.h"

#include "engine/resources/resources.h"

using namespace game;
using engine::Key;

namespace {

struct Obstacles : RunTest {
    void SetUp() override {
        begin({1});
        frames(60);
    }

    // As a plan places it.
    static ObstacleComponent& put(const std::string& name, float ahead, float aside = 0) {
        SceneObject& object = clone(*engine::resources::loadTemplate("Obstacle/" + name));
        auto& obstacle = *object.get<ObstacleComponent>();
        // The pose goes into the record, because Deserialize sets up the obstacle from it. The
        // height is the runner's own, whatever the two directions add.
        const auto info = obstacle.Serialized();
        const SceneObject& runner = player().object();
        info->localPosition = position() + runner.forward() * ahead + runner.right() * aside;
        info->localPosition.y = position().y;
        info->localRotation = runner.rotation();
        obstacle.Deserialize(*info, true);
        obstacle.Init();
        return obstacle;
    }
    static int32_t health() { return state().healthy->HealthyValue(); }
};

// What each kind does to a runner who makes no move, and to one who makes the right one.
struct Case {
    const char* name;
    Key dodge; // half a second before
    int lost;  // hearts, without it
    // Whether a hit leaves the object inactive: Star costs nothing and goes, FenceStriped costs a
    // heart and stays.
    bool isGone;
};

TEST_F(Obstacles, HurtOnlyThoseWhoDontDodge) {
    const Case cases[] = {
        {"BarrierLow", Key::Up, 1, true},    {"BarrierLog", Key::Up, 1, true},  {"BarHigh", Key::Down, 1, true},
        {"BarHighJungle", Key::Down, 1, true}, {"Truck", Key::Left, 1, true},   {"Bus", Key::Left, 1, true},
        {"FenceStriped", Key::Left, 1, false}, {"Crate", Key::None, 0, false},  {"Star", Key::None, 0, true},
        {"SpeedPad", Key::None, 0, false},     {"GiftCrate", Key::None, 0, true},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.name);
        for (const bool isDodging : {true, false}) {
            // A dodge to the left ends in lane -1, and one press brings the runner back to the
            // middle, where the next obstacle will stand.
            if (state().trackId != 0) press(state().trackId < 0 ? Key::Right : Key::Left);
            frames(130); // nobody is hurt again at once
            // Refilled each time, so that losses don't add up over the cases.
            state().healthy->setHealthyValue(5);
            const int32_t before = health();
            const Ref<SceneObject> object = &put(test.name, std::string_view(test.name) == "Truck" || std::string_view(test.name) == "Bus" ? 18 : 13).object();
            if (isDodging) {
                if (test.dodge == Key::None) continue;
                // The key comes 18 frames after the obstacle, and 30 more let the runner pass it.
                frames(18);
                press(test.dodge);
            }
            frames(isDodging ? 30 : 45);
            EXPECT_EQ(before - health(), isDodging ? 0 : test.lost) << (isDodging ? "dodged" : "hit");
            if (!isDodging) EXPECT_EQ(object->isActive(), !test.isGone);
            engine::destroy(object);
        }
    }
}

}
