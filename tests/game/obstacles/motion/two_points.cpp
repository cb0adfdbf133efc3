/*
 * Checks the small pieces that move obstacles, each on bare scene objects and without a run.
 * Movement between two points is stepped by hand or by advancing the engine's frame, and the place
 * after known times is compared with one worked out from speed and distance. The same settings are
 * reset, initialised or loaded repeatedly, as a pooled obstacle's would be. Waves, timed moves,
 * the motor behaviour and the figure that shows its extra part are covered in the same way.
 */
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/motion/obstacle_more_move_vo.h"
#include "game/obstacles/motion/obstacle_motor_cs.h"
#include "game/obstacles/motion/obstacle_mult_anim_move_vo.h"
#include "game/obstacles/motion/wave_obstacle_attribute.h"
#include "game/obstacles/obstacle/lego_message.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/obstacle/trigger_target_info.h"
#include "game/obstacles/plans/move_object_spawn.h"

#include "engine/base/text.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

void expectNear(Vector3 is, Vector3 shouldBe, float gap = 1e-3f) {
    EXPECT_LT(distance(is, shouldBe), gap) << is.x << ' ' << is.y << ' ' << is.z;
}

// The owner is turned by 90 degrees, so its own z runs along the world's x. Mixing up local and
// world directions thus shows at once.
struct TwoPoints : testing::Test {
    SceneObject& owner = SceneObject::create("owner");
    SceneObject& part = SceneObject::create("part", &owner);
    MoveObstacleAttribute move;

    void SetUp() override {
        owner.setPose({10, 0, 5}, Quaternion::euler(0, 90, 0));
        move.Self = &owner;
        move.child = &part;
        move.PointB = {0, 0, 3.9f}; // towards the world's x
        move.Speed = 2;
        // Comes last, as it begins the movement from the settings above.
        move.Reset();
    }
    // How far it is after each half second.
    std::vector<float> ways(int count) {
        std::vector<float> result;
        while (count-- > 0) {
            move.Update(0.5f);
            // Rounded to tenths, which lets the lists below be compared exactly.
            result.push_back(std::round((part.position().x - owner.position().x) * 10) / 10);
        }
        return result;
    }
};

TEST_F(TwoPoints, GoOutAndBackOrOnlyOut) {
    using Ways = std::vector<float>;
    // Both ways of reckoning, with and without turning, must give the same places.
    for (const MoveSpaceType space : {MoveSpaceType::相对世界位置移动, MoveSpaceType::相对局部位置移动})
        for (const float turning : {0.0f, 5.0f}) {
            move.spaceType = space;
            move.RoationSmooth = turning;
            move.isLoop = true;
            move.Reset();
            // One unit per step, but the fourth stops at 3.9. The 0.1 left over isn't spent on the
            // way back, so 2.9 follows and not 2.8.
            EXPECT_EQ(ways(9), (Ways{1, 2, 3, 3.9f, 2.9f, 1.9f, 0.9f, 0, 1}));
            move.isLoop = false;
            move.Reset();
            EXPECT_EQ(ways(6), (Ways{1, 2, 3, 3.9f, 3.9f, 3.9f}));
        }
    // A pooled one begins where it stands now.
    owner.setPosition({-20, 0, 0});
    move.Reset();
    EXPECT_EQ(ways(4).back(), 3.9f);
}

TEST_F(TwoPoints, ThePartLooksWhereItGoesUnlessToldNot) {
    // 5 seconds at this speed are half a unit, so the part is still on its way out and has one
    // direction to look in.
    move.Speed = 0.1f;
    for (int i = 0; i < 100; ++i) move.Update(0.05f);
    expectNear(part.forward(), Vector3::right());
    // Turned to the world's z, which is neither the owner's direction nor that of the movement; it
    // can stay so only if the update leaves it alone.
    part.setRotation({});
    move.RoationSmooth = 0;
    move.Update(0.05f);
    expectNear(part.forward(), Vector3::forward());
}

TEST_F(TwoPoints, AWayWithoutLengthKeepsItInPlace) {
    // There is no direction to go or look in. The part must keep its place and its turn instead of
    // getting values that aren't numbers.
    move.PointB = {};
    for (int i = 0; i < 10; ++i) move.Update(0.05f);
    expectNear(part.position(), owner.position());
    expectNear(part.forward(), owner.forward());
}

TEST_F(TwoPoints, TellAnEnemyItsOffset) {
    move.Init(Ref<SceneObject>(&owner), Ref<SceneObject>(&part));
    // Each frame advances the engine's clock before the offset is asked for. The last call's
    // answer decides: -1 stands for a finished movement, which no offset here can equal, as they
    // lie between 0 and 3.9.
    const auto offsetAfter = [&](int frames) {
        Vector3 offset;
        bool isOver = false;
        while (frames-- > 0) {
            engine::frame::advance(0.05f);
            isOver = move.UpdateLocalPos(offset);
        }
        return isOver ? -1 : offset.x;
    };
    // 20 frames of 0.05 s at speed 2 make 2 units. After 40 it would be 4 and is held at 3.9; a
    // second later it is 2 back, give or take the step lost at the turn.
    EXPECT_NEAR(offsetAfter(20), 2, 1e-3);
    EXPECT_NEAR(offsetAfter(20), 3.9f, 1e-3);
    EXPECT_NEAR(offsetAfter(20), 1.9f, 0.11);
    move.isLoop = false;
    move.Init(Ref<SceneObject>(&owner), Ref<SceneObject>(&part));
    EXPECT_EQ(offsetAfter(40), -1);
    move.isLoop = true;
    // Without speed it neither gets anywhere nor counts as finished.
    move.Speed = 0;
    move.Init(Ref<SceneObject>(&owner), Ref<SceneObject>(&part));
    EXPECT_EQ(offsetAfter(3), 0);
}

TEST_F(TwoPoints, OneTriggerBoxServesAllItsPlaces) {
    ObstacleComponentFieldInfo info;
    info.activeType = ActiveType::触发器激活;
    info.triggerTargetInfo = std::make_shared<TriggerTargetInfo>();
    info.triggerTargetInfo->localScale = Vector3::one();
    info.triggerTargetInfo->size = {9, 2, 1};
    move.Deserialize(info, &owner);
    // The touch leaves the box switched off, so loading again has to switch it on besides moving
    // it.
    move.triggerTarget->get<engine::Collider>()->setEnabled(false); // as a touch does
    info.triggerTargetInfo->localPosition = {0, 0, -30};
    move.Deserialize(info, &owner);
    // The part and one box: the second load took over the existing object.
    EXPECT_EQ(owner.childCount(), 2);
    EXPECT_EQ(move.triggerTarget->localPosition().z, -30);
    const auto box = move.triggerTarget->get<engine::BoxCollider>();
    EXPECT_EQ(move.triggerTarget->getAll<engine::Collider>().size(), 1u);
    EXPECT_EQ(box->size().x, 9);
    EXPECT_TRUE(box->isTrigger() && box->isEnabled());
}

TEST(Waves, LiftWhatFloatsByTimeAndPlace) {
    SceneObject& buoy = SceneObject::create("buoy");
    buoy.setLocalPosition({0, 3, 0});
    WaveObstacleAttribute wave;
    // The curve is made before Init, which takes the resting height of 3 from the object.
    wave.GetCurve();
    wave.Init(&buoy);
    const auto now = static_cast<float>(engine::frame::now());
    // Heights swing by 0.5 around 3. Past either end the curve runs backwards: 1.25 gives what
    // 0.75 does, and -0.25 what 0.25 does.
    for (const auto& [phase, height] : std::initializer_list<std::pair<float, float>>{
             {0, 3}, {0.25f, 3.5f}, {0.75f, 2.5f}, {1, 3}, {1.25f, 2.5f}, {2, 3}, {-0.25f, 3.5f}}) {
        // The time and both level coordinates add up to the phase, as 7 and -7 cancel out. The
        // height of 1 set here must not matter.
        buoy.setPosition({phase - now + 7, 1, -7});
        wave.Update();
        EXPECT_NEAR(buoy.position().y, height, 1e-3) << phase;
        EXPECT_NEAR(buoy.position().x, phase - now + 7, 1e-4);
    }
}

TEST(SmallMoves, EndExactlyWhereTheyShould) {
    SceneObject& object = SceneObject::create("object");
    object.setLocalPosition({1, 0, 0});
    ObstacleMoreMovePosVO way(&object, {3, 0, 0}, 1);
    // A quarter of the way from 1 to 3 is 1.5.
    way.Update(0.25f);
    expectNear(object.localPosition(), {1.5f, 0, 0});
    EXPECT_FALSE(way.IsComplete());
    // Far more time than is left must not carry it past the end.
    way.Update(5);
    expectNear(object.localPosition(), {3, 0, 0});
    EXPECT_TRUE(way.IsComplete());
    // With no time to take, the object is at its end as soon as the move is made, with no division
    // by the duration.
    EXPECT_TRUE(ObstacleMoreMovePosVO(&object, {7, 0, 0}, 0).IsComplete());
    expectNear(object.localPosition(), {7, 0, 0});

    // From 350 to 10 degrees it turns the long way round.
    object.setLocalEulerAngles({0, 350, 0});
    ObstacleMoreMoveRotVO turn(&object, {0, 10, 0}, 1);
    turn.Update(0.5f);
    // The angles are blended as plain numbers, and halfway between 350 and 10 lies 180.
    EXPECT_NEAR(object.localEulerAngles().y, 180, 0.01);
    turn.Update(0.5f);
    EXPECT_NEAR(object.localEulerAngles().y, 10, 0.01);

    // By an amount it passes 360.
    object.setLocalEulerAngles({0, 350, 0});
    ObstacleMultAnimMoveVO both;
    both.SetTrans(&object);
    // With no move set there is nothing to wait for.
    EXPECT_TRUE(both.IsComplete());
    both.SetPosMove({0, 2, 0}, 1);
    both.SetRotMove({0, 20, 0}, 2);
    // The shift of 2 is done after its one second, the turn half done: 350 + 10 is 360, the same
    // as 0. It is complete when both are.
    both.Update(1);
    expectNear(object.localPosition(), {7, 2, 0});
    EXPECT_NEAR(std::remainder(object.localEulerAngles().y, 360), 0, 0.01);
    EXPECT_FALSE(both.IsComplete());
    // An object that vanishes on the way ends its moves; otherwise whoever waits for them would
    // wait forever.
    engine::destroyNow(&object);
    both.Update(0.1f);
    EXPECT_TRUE(both.IsComplete());
}

TEST(Motors, RunToAndFroWhileSeen) {
    SceneObject& object = SceneObject::create("object");
    SceneObject& part = SceneObject::create("part", &object);
    auto& motor = object.add<ObstacleMotorCS>();
    motor.child = &part;
    motor.PointB = {0, 0, 2};
    float nearest = 9, farthest = -9;
    // 4 seconds, enough to see both ends of the way.
    for (int i = 0; i < 200; ++i) {
        engine::frame::advance(0.02f);
        nearest = std::min(nearest, part.position().z);
        farthest = std::max(farthest, part.position().z);
    }
    EXPECT_NEAR(nearest, 0, 0.2);
    EXPECT_NEAR(farthest, 2, 0.2);
    motor.Enabled = false;
    engine::frame::advance(0.02f);
    // Switched off, the motor puts the part back exactly, not merely near its start.
    EXPECT_EQ(part.position().z, 0);

    // A spawner remembers the settings of what it replaces.
    auto& spawn = SceneObject::create("spawn").add<MoveObjectSpawn>();
    motor.Speed = 8;
    // As a child of the spawner, the object is found by it and its motor's settings are copied
    // out.
    object.setParent(&spawn.object());
    spawn.GetObjectTransform();
    EXPECT_EQ(spawn.objAttribute.at(0).Speed, 8);
    EXPECT_EQ(spawn.objAttribute[0].PointB.z, 2);
}

TEST(BlockFigures, OnlyOneShowsMoreAtItsEnd) {
    SceneObject& root = SceneObject::create("root");
    auto& obstacle = root.add<ObstacleComponent>();
    SceneObject &figure = SceneObject::create("figure", &root), &more = SceneObject::create("more", &root);
    auto& message = figure.add<LegoMessage>();
    message.showTrans = &more;
    for (const int32_t id : {3, 7}) {
        // Off and on again hides the extra part and makes the figure ready for another showing.
        figure.setActive(false);
        figure.setActive(true);
        EXPECT_FALSE(more.isActive());
        // The figure asks the obstacle above it which one is being built; of the two tried, just 7
        // brings out the extra part.
        obstacle.totemsAniID = id;
        figure.send("onAnimationOver");
        EXPECT_EQ(more.isActive(), id == 7);
    }
    // The extra part is a sibling and wouldn't vanish with the figure by itself.
    figure.setActive(false);
    EXPECT_FALSE(more.isActive());
}

}
