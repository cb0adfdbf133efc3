/*
 * Follows what CurvedShaderManager writes to a material while it eases from one bend to the next,
 * with time passed in by hand.
 */
#include "game/road/builder/curved_shader_manager.h"
#include "game/track/data/obstacle_records.h"

#include "engine/render/material.h"

#include <gtest/gtest.h>

using namespace game;

TEST(CurvedWorld, EasesFromTargetToTarget) {
    CurvedShaderManager& world = SceneObject::create("World").add<CurvedShaderManager>();
    const auto material = std::make_shared<engine::Material>("Vex/Curved");
    // The empty entry must not keep the material after it from being written.
    world.materialList = {nullptr, material};
    ObstacleComponentCurvedVO bend;
    bend.target = {10, -4};
    bend.distance = 200;
    const auto expect = [&](float x, float y, float distance) {
        const engine::Vector4 offset = material->vector("_Offset");
        EXPECT_NEAR(offset.x, x, 1e-4f);
        EXPECT_NEAR(offset.y, y, 1e-4f);
        EXPECT_NEAR(material->number("_Distance"), distance, 1e-4f);
    };
    world.SetCurved(bend);
    world.UpdateCurved(1);
    // Halfway from (0, 0) at distance 100 to (10, -4) at distance 200.
    expect(5, -2, 150);
    bend.target = {0, 0};
    world.SetCurved(bend); // from where the first one wanted to go
    world.UpdateCurved(0);
    expect(10, -4, 200);
    // More time than the bend takes stops at the target and does not overshoot.
    world.UpdateCurved(5);
    expect(0, 0, 200);
    // Without a duration the target is reached even by an update of zero time.
    bend.duration = 0;
    bend.target = {3, 3};
    world.SetCurved(bend);
    world.UpdateCurved(0);
    expect(3, 3, 200);
    bend.isOpen = false;
    world.SetCurved(bend);
    // Closing resets the material at once, before any update.
    expect(0, 0, 100);
    world.UpdateCurved(1);
    expect(0, 0, 100);
}
