/*
 * Runs moving obstacles against a live runner and checks what he feels of them: hits, rides,
 * thefts and near misses. Obstacles come out of the spawn manager's pools, get their settings from
 * a changed copy of their own record, are initialised, play for a number of frames and go back. As
 * the pools hand objects out again, several tests repeat their rounds to see that nothing of an
 * earlier use shows in a later one. Frames count as sixtieths of a second.
 */
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/motion/broken_line_attribute.h"
#include "game/obstacles/motion/keyframe_anim_attribute.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/obstacle/trigger_target_info.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/pieces/ground.h"
#include "game/run/player/healthy.h"
#include "tests/game/run/run_test.h"

#include "engine/animation/clip_player.h"
#include "engine/resources/resources.h"

#include <cmath>
#include <map>

using namespace game;
using engine::Key;

namespace {

struct Movers : RunTest {
    void SetUp() override {
        begin({1});
        frames(60);
        // The first prefab becomes the low barrier, so that asking the pools for obstacle 1 gives
        // what the thrower leaves behind.
        SpawnManager::instance->prefabs.at(0) = engine::resources::loadTemplate("Obstacle/BarrierLow");
    }

    // The way is measured along the runner's own directions, but the height is his, so that a
    // tilted forward doesn't lift or sink the obstacle.
    static Vector3 ahead(float way, float aside = 0) {
        const SceneObject& runner = player().object();
        const Vector3 place = position() + runner.forward() * way + runner.right() * aside;
        return {place.x, position().y, place.z};
    }
    // As a plan places it. `change` may set what the plan's record says.
    template <class Change>
    static ObstacleComponent& put(const std::string& name, float way, float aside, Change change) {
        // The object may have served before. It is woken first, then given its record, then
        // initialised, so that Init starts from the new place and not from the last one.
        SceneObject* object = SpawnManager::instance->GetSpawnObjectByPrefab(
            engine::resources::loadTemplate("Obstacle/" + name));
        object->setActive(true);
        auto& obstacle = *object->get<ObstacleComponent>();
        const auto info = obstacle.Serialized();
        info->localPosition = ahead(way, aside);
        info->localRotation = player().object().rotation();
        info->localScale = Vector3::one();
        // Comes after the place is filled in, so a test can override that too, as the buoy's does
        // with its height.
        change(*info);
        obstacle.Deserialize(*info, true);
        obstacle.Init();
        return obstacle;
    }
    static ObstacleComponent& put(const std::string& name, float way, float aside = 0) {
        return put(name, way, aside, [](auto&) {});
    }
    static void putBack(ObstacleComponent& obstacle) {
        SpawnManager::instance->PutbackSpawnObject(&obstacle.object());
    }
    static int health() { return state().healthy->HealthyValue(); }
    // Back in the middle, unhurt and vulnerable.
    static void recover() {
        // One press leads back from either outer lane; a negative track is to the left.
        if (state().trackId != 0) press(state().trackId < 0 ? Key::Right : Key::Left);
        // The change of lanes gets time to end before the wait for vulnerability, without which
        // the next hit would not count.
        frames(40);
        while (state().healthy->isInvincible()) frame();
    }
    // Signed distance to the runner's side, 0 in his lane and negative to his left. How far ahead
    // or how high the object is doesn't matter.
    static float laneOf(const SceneObject& object) {
        const SceneObject& runner = player().object();
        return dot(object.position() - runner.position(), runner.right());
    }
};

struct Case {
    const char* name;
    float way;    // ahead
    float choice; // seconds until the runner has to have chosen
    Key dodge;
    // Negative is to the left; the gate starts one lane, 3 units, over there.
    float aside = 0;
};

// Both rounds use the same distance and time, so the key press is the one difference between
// keeping all hearts and losing one.
TEST_F(Movers, MeetTheRunnerWhoCanDodgeThem) {
    for (const Case& test : std::initializer_list<Case>{{"Cart", 65, 1.7f, Key::Left},
                                                        {"BusOncoming", 80, 1.8f, Key::Left},
                                                        {"LogRoll", 55, 1.73f, Key::Up},
                                                        {"Barrel", 55, 1.73f, Key::Up},
                                                        {"Gate", 60, 2.3f, Key::Left, -3}}) {
        SCOPED_TRACE(test.name);
        for (const bool isDodging : {true, false}) {
            recover();
            const int before = health();
            ObstacleComponent& obstacle = put(test.name, test.way, test.aside);
            const Vector3 start = obstacle.ObstacleTrans()->position();
            // Cut down to whole frames: 1.73 s make 103.8 and so 103.
            frames(static_cast<int>(test.choice * 60));
            // Obstacles that go between two points must be well on their way by now; otherwise the
            // test would be about one standing still.
            if (obstacle.type == ObstacleType::两点移动) {
                EXPECT_GT(distance(obstacle.ObstacleTrans()->position(), start), 10);
            }
            if (isDodging) press(test.dodge);
            // Long enough for the two to pass each other. The count afterwards has to be exact, so
            // a second hit by the same obstacle fails as well.
            frames(90);
            EXPECT_EQ(before - health(), isDodging ? 0 : 1) << isDodging;
            putBack(obstacle);
        }
    }
}

TEST_F(Movers, TheDroneSweepsOverAllLanesAndLetsSlidersPass) {
    recover();
    const int before = health();
    // Seven distances from 60 to 84 let the runner meet the drone at different moments of its
    // sweep.
    for (int start = 60; start < 85; start += 4) {
        ObstacleComponent& drone = put("Drone", static_cast<float>(start));
        const Vector3 middle = drone.object().position(), right = drone.object().right();
        float least = 0, most = 0;
        for (int i = 0; i < 330; ++i) {
            const float ahead =
                dot(drone.obstacleTrans->position() - position(), player().object().forward());
            // He slides when it is less than 5 ahead, and not again while he still rolls. From
            // behind him it needs no answer.
            if (ahead > 0 && ahead < 5 && !state().isRoll) press(Key::Down);
            frame();
            // The sweep is measured from where the drone's root stood at first, along its own
            // right, as just the inner part is expected to move.
            const float aside = dot(drone.obstacleTrans->position() - middle, right);
            least = std::min(least, aside);
            most = std::max(most, aside);
        }
        // The outer lanes lie 3 to either side, so 2.9 both ways covers them.
        EXPECT_LT(least, -2.9f);
        EXPECT_GT(most, 2.9f);
        putBack(drone);
    }
    EXPECT_EQ(health(), before);
}

TEST_F(Movers, TheLiftCarriesTheRunnerAndLetsHimGo) {
    recover();
    ObstacleComponent& lift = put("Lift", 20);
    const Vector3 start = lift.object().position();
    frames(30);
    // At 20 units ahead it hasn't picked him up yet after half a second, which keeps the count of
    // carried frames complete.
    EXPECT_FALSE(state().isAutoMove);
    float highest = 0;
    int carried = 0;
    for (int i = 0; i < 240; ++i) {
        frame();
        highest = std::max(highest, position().y - start.y);
        carried += state().isAutoMove;
        if (state().isAutoMove) {
            // He may lag behind the platform by no more than this while it holds him. The bound is
            // checked in each carried frame, not just at the end.
            ASSERT_LT(distance(position(), lift.obstacleTrans->position()), 0.6f);
        }
    }
    EXPECT_NEAR(highest, 3, 0.3);
    // Comes to about 83 frames, so between 79 and 88 pass.
    EXPECT_NEAR(carried, 60 * 36.1f / 26, 5);
    EXPECT_FALSE(state().isAutoMove);
    // Being let go means more than the end of the flag: he stands on the ground, in the middle
    // lane, and far beyond the start.
    EXPECT_TRUE(isGrounded());
    EXPECT_LT(std::abs(offset()), 0.2f);
    EXPECT_GT(distance(position(), start), 60);

    // Taken away on the way, it doesn't leave him in the air.
    putBack(lift);
    ObstacleComponent& second = put("Lift", 20);
    frames(90);
    // Makes sure that the lift is taken away during the ride; before or after it the rest would
    // show nothing.
    ASSERT_TRUE(state().isAutoMove);
    putBack(second);
    frames(60);
    EXPECT_FALSE(state().isAutoMove);
    EXPECT_TRUE(isGrounded());
}

TEST_F(Movers, TheBuoyFloatsWhereverItIsPutNext) {
    for (const float height : {0.0f, 4.0f}) {
        const float rest = position().y + height;
        // The second round asks for a place 4 higher. A pooled buoy that remembered its first
        // height would miss the bounds below.
        ObstacleComponent& buoy = put("Buoy", 60, 0, [&](auto& info) { info.localPosition.y = rest; });
        // Starting values beyond any real height, so the first frame replaces both.
        float least = 100, most = -100;
        for (int i = 0; i < 100; ++i) {
            frame();
            least = std::min(least, buoy.object().position().y - rest);
            most = std::max(most, buoy.object().position().y - rest);
        }
        // It rises from its resting height and never sinks below it, and 100 frames are enough to
        // see both ends.
        EXPECT_NEAR(least, 0, 0.02);
        EXPECT_NEAR(most, 0.35f, 0.02);
        putBack(buoy);
    }
}

TEST_F(Movers, ABoxOnTheRoadStartsThem) {
    ObstacleComponent& cart = put("Cart", 60, 0, [](ObstacleComponentFieldInfo& info) {
        info.activeType = ActiveType::触发器激活;
        info.triggerTargetInfo = std::make_shared<TriggerTargetInfo>();
        // The box lies 40 nearer to the runner than the cart, thus 20 ahead of him, and 9 across
        // reaches over the three lanes.
        info.triggerTargetInfo->localPosition = {0, 0, -40};
        info.triggerTargetInfo->localScale = Vector3::one();
        info.triggerTargetInfo->size = {9, 4, 1};
    });
    frames(30);
    // Asleep until the box is touched: half a second isn't enough to run 20 units, a second and a
    // half is.
    EXPECT_FALSE(cart.Enabled);
    frames(60);
    EXPECT_TRUE(cart.Enabled);
    EXPECT_GT(cart.obstacleTrans->localPosition().length(), 1);
}

TEST_F(Movers, TheThrowerLeavesABarrierThatGoesBackToItsPool) {
    size_t pooled = 0;
    // Round 0 fills the pool, round 2 gives the barrier to another user, round 3 switches it off
    // early, and the others go the plain way.
    for (int round = 0; round < 5; ++round) {
        recover();
        ObstacleComponent& thrower = put("Thrower", 48);
        frames(30);
        // Followed by reference through the whole round, as the thrower lets go of it on the way.
        const Ref<SceneObject> barrier = thrower.brokenLineAttribute->curItem;
        ASSERT_TRUE(barrier);
        EXPECT_GT(barrier->position().y, position().y + 2);
        frames(90);
        // Thrown, it hangs on nothing, lies at the height of the runner's feet and in his lane.
        EXPECT_FALSE(barrier->parent());
        EXPECT_NEAR(barrier->position().y, position().y, 0.1);
        EXPECT_LT(std::abs(laneOf(*barrier)), 0.5f);
        // Having thrown, the figure goes away by itself within a second and a half, while its root
        // waits to be put back.
        for (int i = 0; i < 90 && thrower.anim->object().isActive(); ++i) frame();
        EXPECT_FALSE(thrower.anim->object().isActive());
        if (round == 2) {
            // Someone else takes it first: it isn't the thrower's any more.
            SpawnManager::instance->PutbackSpawnObject(barrier);
            const Ref<SceneObject> next = SpawnManager::instance->GetSpawnObject(SpawnType::障碍物, 1);
            next->setActive(true);
            putBack(thrower);
            // The thrower going back must leave alone what it threw but no longer owns.
            EXPECT_TRUE(next->isActive());
            SpawnManager::instance->PutbackSpawnObject(next);
        } else {
            if (round == 3) barrier->get<ObstacleComponent>()->Deactivate(); // as a hit does
            putBack(thrower);
        }
        EXPECT_FALSE(barrier->isActive());
        const size_t now = SpawnManager::instance->objectDicPool["BarrierLow"].size();
        // The count is the same from round to round, so a barrier is neither lost nor put back
        // twice, whichever way it left.
        if (round > 0) {
            EXPECT_EQ(now, pooled);
        }
        pooled = now;
    }
}

TEST_F(Movers, TheThiefTakesCoinsAndOnePineapple) {
    recover();
    ObstacleComponent& thief = put("Thief", 43);
    std::vector<Ref<SceneObject>> coins;
    // The order is that of a plan: place, wake, then Init, which starts the pickup where it now
    // lies.
    const auto lay = [&](int32_t id, float way, float aside) {
        const Ref<SceneObject> pickup = SpawnManager::instance->GetSpawnObject(SpawnType::收集物, id);
        pickup->setPosition(ahead(way, aside));
        pickup->setActive(true);
        pickup->get<PickupSpawn>()->Init(true);
        return pickup;
    };
    // Five coins in the thief's lane, 3 apart from 48 to 60, all before the first pineapple at 66.
    for (int i = 0; i < 5; ++i) coins.push_back(lay(1, 48 + 3 * static_cast<float>(i), 0));
    lay(7, 66, 0);
    // The two that must stay: a coin one lane to the left, and a pineapple behind the one already
    // taken.
    const Ref<SceneObject> other = lay(1, 54, -3), second = lay(7, 70, 0);
    frames(130);
    for (const auto& coin : coins) EXPECT_FALSE(coin->isActive());
    EXPECT_TRUE(other->isActive());
    EXPECT_TRUE(second->isActive());
    const Ref<SceneObject> loot = thief.brokenLineAttribute->curItem;
    ASSERT_TRUE(loot);
    // What it carries hangs on its catching point, and so moves along with it until both are gone.
    EXPECT_EQ(loot->parent(), thief.brokenLineAttribute->catchTrans);
    frames(180);
    EXPECT_FALSE(loot->isActive());
    // The reference is cleared too, so a later use doesn't begin with old loot.
    EXPECT_FALSE(thief.brokenLineAttribute->curItem);
}

// From either side, as plans place it.
TEST_F(Movers, ABarrelCrossesTheRoadWhenTheRunnerIsThere) {
    for (const float speed : {20.0f, 30.0f})
        for (const float side : {1.0f, -1.0f}) {
            // Each combination begins a new run, as the moment of meeting depends on the runner's
            // speed.
            begin({1}, speed, 1, 1);
            frames(60);
            // A hit would disturb the run before the barrel's place can be measured.
            state().healthy->SetInvincible(1000, false);
            ObstacleComponent& barrel = put("BarrelCrossing", 60, 9 * side, [&](auto& info) {
                info.localRotation = player().object().rotation() * Quaternion::euler(0, 90 * side, 0);
            });
            Ground& road = *GroundManager::Instance()->curGround;
            KeyframeAnimAttribute& meeting = *barrel.moveObstacleAttribute->keyframeAttribute;
            const auto& nodes = road.trackNodes.at(0).nodes;
            const float place = barrel.object().position().z;
            // Looks for the segment the barrel stands in by going on while the next node lies
            // before it. With nodes at 0, 10 and 20, a place of 13 gives index 1 and 3 units into
            // it.
            meeting.wayPointIndex = 0;
            while (nodes.at(static_cast<size_t>(meeting.wayPointIndex) + 1)->position().z < place)
                ++meeting.wayPointIndex;
            meeting.deltaDistance = place - nodes[static_cast<size_t>(meeting.wayPointIndex)]->position().z;
            barrel.object().setParent(&road.object());
            // A second Init, because the first one in put knew neither the segment nor the piece
            // of road as parent.
            barrel.Init();
            const auto way = [&] { return barrel.obstacleTrans->position() - position(); };
            // Ends when the barrel is within one unit ahead, which is the moment to compare their
            // lanes.
            for (int i = 0; i < 300 && dot(way(), player().object().forward()) > 1; ++i) frame();
            EXPECT_LT(std::abs(dot(way(), player().object().right())), 1.2f) << speed << ' ' << side;
            // It starts 9 to the side, so after 9 units it is in the middle of the road.
            EXPECT_NEAR(distance(barrel.obstacleTrans->position(), barrel.object().position()), 9, 1.2);
        }
}

TEST_F(Movers, LeaveNothingBehind) {
    // A lambda can't name itself, hence the first parameter, through which it goes down the tree
    // and counts each object with its children.
    const auto count = [](const auto& self, const SceneObject& object) -> size_t {
        const Vector3 place = object.position();
        // One component that is infinite or not a number spoils the sum, so a single test covers
        // the three.
        EXPECT_TRUE(std::isfinite(place.x + place.y + place.z)) << object.path();
        size_t all = 1;
        for (const SceneObject* child : object.children()) all += self(self, *child);
        return all;
    };
    const size_t roots = SceneObject::roots().size();
    std::map<std::string, size_t> sizes;
    for (int round = 0; round < 6; ++round) {
        std::vector<ObstacleComponent*> all;
        for (const char* name : {"Cart", "BusOncoming", "LogRoll", "Barrel", "Lift", "Buoy", "Drone",
                                 "Thrower", "Thief", "Gate"})
            all.push_back(&put(name, 40 + static_cast<float>(round), 30));
        frames(40);
        for (ObstacleComponent* obstacle : all) putBack(*obstacle);
        // What is removed at the end of a frame is gone before the counting.
        frame();
        EXPECT_EQ(SceneObject::roots().size(), roots);
        for (ObstacleComponent* obstacle : all) {
            const size_t now = count(count, obstacle->object());
            // The first use may add parts that stay, so the size after it is the measure and not
            // the size of the prefab.
            if (round == 0) sizes[obstacle->object().name()] = now;
            EXPECT_EQ(now, sizes[obstacle->object().name()]) << obstacle->object().name();
        }
    }
}

}
