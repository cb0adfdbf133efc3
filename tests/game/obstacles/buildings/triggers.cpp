/*
 * Puts trigger volumes on the road and lets the player meet them: a deadly fall, locked stretches,
 * forced swipes, jumps, bans on flying, forks and curves. The helpers build a thin box across his
 * way and run him into it, and the checks then read what the trigger changed in the player, his
 * skills and his state. Some triggers are also filled from their stored records and written back.
 */
#include "tests/game/run/run_test.h"

#include "game/presentation/camera/camera_follow.h"
#include "game/road/pieces/ground.h"
#include "game/road/triggers/change_track_node_by_touch.h"
#include "game/road/triggers/dead_trigger.h"
#include "game/road/triggers/fly_trigger.h"
#include "game/road/triggers/lock_track_trigger.h"
#include "game/road/triggers/move_instantly_trigger.h"
#include "game/road/triggers/road_change_trigger.h"
#include "game/road/triggers/road_spline_trigger.h"
#include "game/run/player/healthy.h"
#include "game/skills/skill_control.h"
#include "game/track/data/building_records.h"
#include "game/track/data/obstacle_records.h"

#include "engine/physics/body.h"
#include "engine/physics/collider.h"

using namespace game;

struct RoadTriggers : RunTest {
    // A wall of air across the road, so far ahead.
    template <class T> static T& add(float ahead) {
        SceneObject& object = SceneObject::create("volume");
        object.setPosition(position() + player().object().forward() * ahead);
        // Turned like the runner, so the box, 12 wide, 40 high and 1 thick, lies square across his
        // way.
        object.setRotation(player().object().rotation());
        auto& box = object.add<engine::BoxCollider>();
        box.setTrigger(true);
        box.setSize({12, 40, 1});
        return object.add<T>();
    }
    // Until the runner is well inside or past it.
    static void runTo(const Component& volume) {
        // Measured in the runner's own frame: below -1 the volume's centre is more than a unit
        // behind him. That is past a box 1 thick, but still inside one 30 long.
        const auto ahead = [&] { return player().object().pointToLocal(volume.object().position()).z; };
        // Ends after 600 frames, or when the run stops, as it does when the volume kills him.
        for (int i = 0; i < 600 && Master::IsGameRun() && ahead() > -1; ++i) frame();
    }
};

TEST_F(RoadTriggers, ADeadlyFallLeadsToItsPlaceOfRevival) {
    begin({1});
    if (!state().healthy) state().healthy = &SceneObject::create("h", &player().object()).add<Healthy>();
    state().healthy->Init(3);
    auto& trap = add<DeadTrigger>(10);
    trap.resurrectPosition = {0, 0, 5};
    // The place of revival turns with the trap but does not grow with it: 5 ahead becomes 5 along
    // x after 90 degrees, not 15 in spite of the scale of 3.
    trap.object().setEulerAngles({0, 90, 0});
    trap.object().setLocalScale({3, 3, 3});
    EXPECT_LT(distance(trap.GetResurrectPosition(), trap.object().position() + Vector3{5, 0, 0}), 1e-4f);
    trap.object().setRotation(player().object().rotation());
    runTo(trap);
    EXPECT_EQ(Master::GameState(), GameState::Die);
    // Of the 3 set above none is left, so the fall does not cost just one.
    EXPECT_EQ(state().healthy->HealthyValue(), 0);
    EXPECT_TRUE(player().isDeadTrigger);
    EXPECT_EQ(player().resurrectPosition, trap.GetResurrectPosition());
}

TEST_F(RoadTriggers, ALockedStretchTakesControlAndFlight) {
    // Ways to reach the stretch, run after begin(). They differ in state, and the stretch has to
    // end each of them.
    const std::pair<const char*, void (*)()> arrivals[] = {
        {"on foot", [] {}},
        {"as a car", [] { player().StartChangeToMecha(60); }},
        {"as a robot",
         [] {
             player().StartChangeToMecha(60);
             // Asked again each frame until it succeeds, for at most 300 frames.
             for (int i = 0; i < 300 && !player().ChangeCarToMecha(); ++i) frame();
         }},
        {"in flight",
         [] {
             player().skillControl->StartFly(60, 0);
             for (int i = 0; i < 60 && !state().isFly; ++i) frame();
         }},
        {"about to fly", [] { player().skillControl->StartFly(60, 0); }},
        {"on the tiger", [] { player().skillControl->startDriverTiger(); }},
    };
    for (const auto& [name, arrive] : arrivals) {
        SCOPED_TRACE(name);
        begin({1});
        // Starts him off lane 0, so that the return to it can be seen.
        state().trackId = 1;
        arrive();
        // Placed before he runs, because add() measures from where he is now. The entrance 3 ahead
        // keeps the type a new trigger has, which locks.
        auto& exit = add<LockTrackTrigger>(40);
        exit.type = LockTrackTrigger::LockTrack::离开;
        runTo(add<LockTrackTrigger>(3));
        // Gives the changes back to the runner on foot time to finish before they are checked.
        frames(30);
        EXPECT_FALSE(state().isCanControl);
        EXPECT_FALSE(state().isChangeToMecha || state().isFly || state().isDriverTiger);
        EXPECT_TRUE(player().skillControl->isFlyClosed);
        EXPECT_EQ(state().trackId, 0);
        runTo(exit);
        EXPECT_TRUE(state().isCanControl);
        EXPECT_FALSE(player().skillControl->isFlyClosed);
    }
}

TEST_F(RoadTriggers, SwipeAndThrowThePlayer) {
    begin({1});
    auto& swipe = add<RoadChangeTrigger>(10);
    swipe.swipeDir = SwipeDir::Left;
    runTo(swipe);
    EXPECT_EQ(state().trackId, -1);
    CameraFollow::Instance = &SceneObject::create("camera").add<CameraFollow>();
    // Switched off so that it does not follow by itself, and whatever moves it is the jump.
    CameraFollow::Instance->setEnabled(false);
    auto& jump = add<MoveInstantlyTrigger>(5);
    jump.distance = 40;
    const Vector3 before = position(), camera = CameraFollow::Instance->object().position();
    runTo(jump);
    // More than 40, because he also runs up to the trigger; the camera gets the jump alone and so
    // moves by just 40.
    EXPECT_GT(distance(position(), before), 40);
    EXPECT_NEAR(distance(CameraFollow::Instance->object().position(), camera), 40, 1e-3f);
}

TEST_F(RoadTriggers, FlightIsStoredAndForbidden) {
    begin({1});
    FlyTriggerData data;
    // The trigger's object has no parent, so a local pose is the same as one in the world.
    data.localPosition = position() + player().object().forward() * 10;
    data.localRotation = player().object().rotation();
    data.localScale = {1, 1, 1};
    data.colliderSize = {12, 12, 1};
    // Type 0 is the kind that forbids flying, as the last check shows.
    data.type = 0;
    auto& trigger = SceneObject::create("fly").add<FlyTrigger>();
    trigger.Deserialize(data);
    EXPECT_EQ(trigger.Serialize()->colliderSize, data.colliderSize);
    runTo(trigger);
    EXPECT_TRUE(player().skillControl->isFlyClosed);
}

TEST_F(RoadTriggers, OnlyTheRunnerHimselfEndsABanOnFlying) {
    begin({1});
    auto& end = add<FlyTrigger>(40);
    end.type = FlyTrigger::FlyType::恢复飞行;
    const auto sendThrough = [](const Component& volume) {
        // Something other than the runner, with a body and a collider of its own so that physics
        // reports it to the volume.
        SceneObject& pet = SceneObject::create("petskill1");
        pet.add<engine::Body>();
        pet.add<engine::SphereCollider>();
        pet.setPosition(volume.object().position());
        frames(3);
    };
    // A pet may start a ban by passing through, but the ban then holds when it goes through the
    // end volume as well.
    sendThrough(add<FlyTrigger>(20));
    EXPECT_TRUE(player().skillControl->isFlyClosed);
    sendThrough(end);
    EXPECT_TRUE(player().skillControl->isFlyClosed);
    runTo(end);
    EXPECT_FALSE(player().skillControl->isFlyClosed);
}

TEST_F(RoadTriggers, ASwipeInsideChoosesAnotherPath) {
    begin({9});
    state().trackId = 1; // the paths part here: only from this lane the other one is in reach
    frames(8);
    auto& fork = add<ChangeTrackNodeByTouch>(8);
    // Long enough that the runner is still inside when runTo() stops, so the second swipe happens
    // within the volume.
    fork.object().get<engine::BoxCollider>()->setSize({12, 12, 30});
    fork.roadID = 2;
    fork.turnInput = TurnDir::Left;
    for (float ahead : {1.0f, 1000.0f}) {
        SceneObject& point = SceneObject::create("point");
        point.setPosition(position() + player().object().forward() * ahead);
        fork.points.emplace_back(&point);
    }
    const Ref<Ground> piece = GroundManager::Instance()->curGround;
    // Set before he has met the volume, so it must not count. The same swipe given inside, further
    // down, does.
    state().turnInput = TurnDir::Left;
    runTo(fork);
    EXPECT_EQ(piece->curRoadID, 1) << "swiped before";
    state().turnInput = TurnDir::Left;
    frames(2);
    EXPECT_EQ(piece->curRoadID, 2);
    // The swipe that changes the path also takes him from lane 1 to lane 0.
    EXPECT_EQ(state().trackId, 0);
}

TEST_F(RoadTriggers, ACurveCarriesThePlayerIntoItsLane) {
    begin({1});
    RoadSplineData data;
    data.localPosition = position() + player().object().forward() * 10;
    data.localRotation = player().object().rotation();
    data.localScale = {1, 1, 1};
    data.colliderSize = {12, 12, 1};
    data.speed = 10;
    data.trackId = 1;
    for (int i = 0; i < 12; ++i) {
        // i % 11 is 0 for the first and last of the 12 nodes, so the curve starts and ends on the
        // ground and runs 8 high in between, over a length of 44.
        data.splineNodesPos.push_back({0, i % 11 ? 8.0f : 0.0f, static_cast<float>(i) * 4});
        data.splineNodesRot.emplace_back();
    }
    SceneObject& object = SceneObject::create("guide");
    auto& guide = object.add<RoadSplineTrigger>();
    guide.Deserialize(data, nullptr);
    // A child is made for each node, numbered from 01 to 12.
    EXPECT_TRUE(object.child("pivot01") && object.child("pivot12"));
    EXPECT_EQ(guide.Serialize()->splineNodesPos, data.splineNodesPos);
    int carried = 0;
    for (int i = 0; i < 240; ++i) {
        frame();
        if (!player().isRoadSpline) continue;
        ++carried;
        // Paused after the 20th carried frame and running again after the next one. He stays on
        // the curve meanwhile, which is where the extra frame in the count comes from.
        Master::SetState(carried == 20 ? GameState::Pause : GameState::Running);
        if (carried == 30) {
            EXPECT_GT(position().y, data.localPosition.y + 5);
        }
    }
    EXPECT_NEAR(carried, 61, 2) << "a second, and the frame of the pause";
    EXPECT_EQ(state().trackId, 1);
    EXPECT_LT(heightOfFeet(), 0.1f);

    // The guide is laid ahead of him and switched on again, which makes it ready for another ride.
    object.setPosition(position() + player().object().forward() * 10);
    object.setActive(true);
    frames(40);
    ASSERT_TRUE(player().isRoadSpline);
    // Leaves for the rainbow road in the middle of the ride. The ride must end without setting him
    // back on the curve.
    GroundManager::Instance()->EnterRainbowRoad(true);
    const Vector3 onRainbow = position();
    frames(5);
    EXPECT_FALSE(player().isRoadSpline);
    EXPECT_LT(distance(position(), onRainbow), 5) << "he was taken back, to a road that is gone";

    for (const bool isPortal : {false, true}) {
        object.setPosition(position() + player().object().forward() * 10); // as a piece used again
        object.setActive(true);
        frames(40);
        EXPECT_TRUE(player().isRoadSpline);
        EXPECT_LT(distance(position(), object.position()), 40);
        // Two ways to break off a ride: the flag for the portal, or switching the guide off. One
        // frame is enough for either.
        if (isPortal)
            state().isTimeTravel = true;
        else
            object.setActive(false);
        frame();
        EXPECT_FALSE(player().isRoadSpline) << "a portal takes him, or its piece went away";
    }
}
