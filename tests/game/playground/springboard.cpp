/*
 * Drops a ball onto the springboard template twice, first bare and then with a component that has
 * a Spring method. Only the second landing may count as a jump, hand over the board's height and
 * change the cloth's scale.
 */
#include "game/playground/springboard.h"

#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

// The board can't know this local type, so Spring is registered by DESCRIBE.
class Jumper : public Component {
    DESCRIBED(Jumper)
public:
    float height = 0;
    void Spring(float h) { height = h; }
};
DESCRIBE(Jumper, Component, METHODS(Spring))

}

TEST(Springboard, ThrowsUpWhoeverCanJump) {
    SceneObject& board = clone(*engine::resources::loadTemplate("Playground/Springboard"));
    SceneObject& ball = SceneObject::create("Ball");
    ball.add<engine::SphereCollider>();
    ball.add<engine::Body>(); // moved by code
    const auto fallOnto = [&] {
        ball.setPosition({0, 5, 0});
        engine::frame::advance(0.02f);
        ball.setPosition({0, 0.8f, 0});
        engine::frame::advance(0.02f);
    };
    fallOnto();
    EXPECT_EQ(board.get<Springboard>()->jumps, 0);

    auto& jumper = ball.add<Jumper>();
    fallOnto();
    EXPECT_EQ(board.get<Springboard>()->jumps, 1);
    EXPECT_FLOAT_EQ(jumper.height, board.get<Springboard>()->height);
    EXPECT_NE(board.child("Cloth")->localScale().y, 1);
    // 60 frames of 0.02 make 1.2 seconds for the cloth to settle.
    for (int i = 0; i < 60; ++i) engine::frame::advance(0.02f);
    EXPECT_EQ(board.child("Cloth")->localScale().y, 1);
}
