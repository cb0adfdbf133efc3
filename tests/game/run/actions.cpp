/*
 * Feeds touches, keys and trigger volumes to a running player and checks the lane, jump, roll,
 * speed and falls that follow. Each test begins a run on plain pieces, lets it settle for some
 * frames, acts once and then steps on before it reads the state. Lanes are numbered -1, 0 and 1
 * and lie three units apart, and the results depend on where the step before has left the runner.
 */
#include "tests/game/run/run_test.h"

#include "game/run/player/player_action_input.h"
#include "game/run/player/player_action_utils.h"
#include "game/run/rules/tutorial_manager.h"

#include "engine/physics/collider.h"

using namespace game;
using engine::Key;
using engine::SceneObject;
using engine::TouchPhase;
using engine::Vector2;
using engine::Vector3;

struct Actions : RunTest {
    static SceneObject& box(const char* layer, Vector3 place, Vector3 size) {
        SceneObject& object = SceneObject::create("box");
        object.setLayer(layer);
        object.setPosition(place);
        object.add<engine::BoxCollider>().setSize(size);
        return object;
    }
    // A finger that goes down, moves on in a few frames and stays.
    static void drag(Vector2 way) {
        // The way is split into four equal moves with a frame after each. The finger stays down at
        // the end, so lift() has to follow before the next drag.
        const Vector2 from{360, 640};
        engine::input::feedTouch(0, TouchPhase::Begin, from);
        frame();
        for (int i = 1; i <= 4; ++i) {
            engine::input::feedTouch(0, TouchPhase::Move, from + way * (0.25f * static_cast<float>(i)));
            frame();
        }
    }
    static void lift() {
        engine::input::feedTouch(0, TouchPhase::End, {360, 640});
        frame();
    }
};

TEST_F(Actions, ASwipeActsBeforeTheFingerLiftsAndATapDoesNothing) {
    begin({1});
    frames(240);
    // The rows build on each other: "left" leads to lane -1, and "right" from there only back to
    // 0. An equal share of up and right counts as up.
    const struct {
        const char* name;
        Vector2 way;
        int32_t lane;
        bool isJump, isRoll;
    } swipes[] = {
        {"tap", {20, 10}, 0, false, false},     {"left", {-150, 40}, -1, false, false},
        {"right", {150, -40}, 0, false, false}, {"as much up as right", {150, 150}, 0, true, false},
        {"down", {30, -200}, 0, false, true},
    };
    for (const auto& swipe : swipes) {
        drag(swipe.way);
        EXPECT_EQ(state().trackId, swipe.lane) << swipe.name;
        EXPECT_EQ(state().isJump, swipe.isJump) << swipe.name;
        EXPECT_EQ(state().isRoll, swipe.isRoll) << swipe.name;
        lift();
        // Lets the jump or roll run out, so that its flag is not taken for the answer to the next
        // swipe.
        frames(90);
    }
}

TEST_F(Actions, AWallBesideTheRunnerStopsALaneChange) {
    begin({1});
    frames(240);
    // The wall reaches from x = -3 to -2 and so blocks the lane at -3. Moved to -4.5 it covers -5
    // to -4, beside that lane, and the same key works.
    SceneObject& wall = box("Ground", position() + Vector3{-2.5f, 1, 30}, {1, 4, 80});
    press(Key::Left);
    frames(15);
    EXPECT_EQ(state().trackId, 0);
    EXPECT_NEAR(position().x, 0, 0.01f);
    wall.setPosition(position() + Vector3{-4.5f, 1, 30});
    press(Key::Left);
    frames(15);
    EXPECT_EQ(state().trackId, -1);
}

TEST_F(Actions, ABounceLandsOnItsTargetInTheLaneThere) {
    begin({1});
    frames(240);
    const Vector3 from = position(), target = from + Vector3{3, 0, 40};
    state().isCanShift = false; // until it lands
    running().BounceToPosition(from, target, 25, 30, nullptr);
    press(Key::Up); // no jump from the air
    float highest = 0;
    int inAir = 0;
    do {
        // Steps once before asking, and the limit of 300 frames ends the loop should he never
        // land.
        frame();
        highest = std::max(highest, position().y);
    } while (state().isBounce && ++inAir < 300);
    // The way of 40 units at the given 25 takes 40 / 25 = 1.6 seconds.
    EXPECT_NEAR(static_cast<float>(inAir) * frameLength, 1.6f, 0.1f);
    EXPECT_GT(highest, 8);
    EXPECT_NEAR(position().z, target.z, 1);
    // The target is 3 to the side, so the lane has to change along with the position.
    EXPECT_EQ(state().trackId, 1);
    EXPECT_FALSE(state().isJump);
}

TEST_F(Actions, OffTheRoadTheRunnerFallsAndIsDeadInASecond) {
    begin({1});
    frames(240);
    // Far to the side of the road, where nothing carries him, but at the same distance along it.
    player().object().setPosition({60, 0, position().z});
    frames(20);
    EXPECT_TRUE(state().isFall);
    press(Key::Up);
    frame();
    EXPECT_FALSE(state().isJump);
    frames(50);
    EXPECT_EQ(Master::GameState(), GameState::Die);
    EXPECT_EQ(player().deathType, DeathType::掉落死亡);
    player().Resurrection(true, true);
    EXPECT_LT(heightOfFeet(), 0.1f);
}

TEST_F(Actions, SpeedPadsPushAndLetGo) {
    begin({1}, 30);
    frames(300);
    running().StartAcc(0.6f, nullptr, true, false);
    // The push lasts 0.6 seconds; 35 frames are about 0.58, so the speed is read just before it
    // ends. Another 90 frames bring it back to 30.
    frames(35);
    EXPECT_GT(player().speed, 85);
    frames(90);
    EXPECT_NEAR(player().speed, 30, 1);
    // With the third argument false the same call slows him down, and this too has to wear off.
    running().StartAcc(0.6f, nullptr, false, false);
    frames(35);
    EXPECT_LT(player().speed, 21);
    EXPECT_GT(player().speed, 10);
    frames(90);
    EXPECT_NEAR(player().speed, 30, 1);
}

TEST_F(Actions, ALessonLetsOnlyItsGestureThrough) {
    begin({1});
    frames(240);
    TutorialManager& lessons = *TutorialManager::instance;
    lessons.isTutorial = true;
    // While a lesson runs, input is refused altogether until it is enabled, and after that only
    // the wanted gesture passes.
    press(Key::Left);
    frames(2);
    EXPECT_EQ(state().trackId, 0) << "none is wanted";
    lessons.isEnableInput = true;
    lessons.curGesture = Gesture::Up;
    press(Key::Left);
    frames(2);
    EXPECT_EQ(state().trackId, 0);
    press(Key::Up);
    frames(2);
    EXPECT_TRUE(state().isJump);
    EXPECT_EQ(lessons.inputGesture, Gesture::Up);
}

TEST_F(Actions, VolumesOnTheRoadActForTheRunner) {
    begin({1});
    frames(240);
    SceneObject& swipe = box("Default", position() + Vector3{0, 1, 10}, {9, 2, 1});
    swipe.get<engine::BoxCollider>()->setTrigger(true);
    auto& once = swipe.add<PlayerActionInput>();
    frames(60);
    EXPECT_EQ(state().trackId, 1);
    EXPECT_TRUE(once.isTriggered);
    SceneObject& lead = box("Default", position() + Vector3{0, 1, 10}, {9, 2, 1});
    lead.get<engine::BoxCollider>()->setTrigger(true);
    lead.add<PlayerActionUtils>().param = -1;
    frames(60);
    // He comes from lane 1, so a step of -1 would end in lane 0. Reaching -1 shows that the value
    // names the lane itself.
    EXPECT_EQ(state().trackId, -1);
}

TEST_F(Actions, AMoveToALaneHasASpeedOfItsOwnForAMoment) {
    begin({1});
    frames(240);
    const float usual = running().shiftSpeed;
    player().MoveToTargetTrack(1, 60);
    frames(4);
    // The second move begins while the first is still under way. Afterwards the usual speed has to
    // return, not the 60 of the move that was cut off.
    player().MoveToTargetTrack(-1, 80);
    EXPECT_FLOAT_EQ(running().shiftSpeed, 80);
    frames(30);
    EXPECT_FLOAT_EQ(running().shiftSpeed, usual);
    EXPECT_NEAR(position().x, -3, 0.01f);
}
