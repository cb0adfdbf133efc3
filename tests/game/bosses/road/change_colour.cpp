/*
 * Checks the flash of a hurt object by setting the run clock and advancing frames by hand, reading
 * the material's alpha after each.
 */
#include "game/bosses/road/change_colour.h"
#include "game/core/values/dynamic_data.h"

#include "engine/render/renderer.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <gtest/gtest.h>

using namespace game;

TEST(HurtFlash, PulsesForItsTimeAndThenClears) {
    SceneObject& object = SceneObject::create("Hurt");
    auto& renderer = object.add<engine::MeshRenderer>();
    renderer.setMaterial(std::make_shared<engine::Material>("Vex/Curved Transparent"));
    auto& flash = object.add<ChangeColour>();
    flash.SetColorByTime(1); // no renderer: nothing to do
    flash.m_render = &renderer;
    DynamicData::setRunTime(10);
    flash.SetColorByTime(0.5f);
    EXPECT_EQ(renderer.material()->color(), Color(1, 1, 1, 0));

    int peaks = 0;
    for (int i = 1; i <= 25; ++i) {
        // Keeps the clock a millisecond short of each step, so the last one, 10.499, is still
        // inside the flash that ends at 10.5.
        DynamicData::setRunTime(10 + i * 0.02f - 0.001f);
        engine::frame::advance(0.02f);
        peaks += renderer.material()->color().a == 1;
    }
    // 0.5 / 0.2 gives 2.5 peaks, so 2 or 3 will do.
    EXPECT_NEAR(peaks, 2.5, 0.5); // one in 0.2 s
    DynamicData::setRunTime(10.51f);
    engine::frame::advance(0.02f);
    EXPECT_EQ(renderer.material()->color().a, 0);
}
