/*
 * Runs the game with random swipes and checks in each frame that the runner stays on his road and
 * keeps moving. Fingers::run() is the heart of it: it heals him, swipes, moves the game on,
 * revives him after a death and updates a few timers that must stay short. The tests choose the
 * pieces, speeds and seeds, and whether he heads for portals. The journeys counted on the way tell
 * them if he got into one.
 */
#include "tests/game/run/pilot.h"
#include "tests/game/run/run_test.h"

#include "game/presentation/effects/quality_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/triggers/dead_trigger.h"
#include "game/run/player/healthy.h"
#include "game/run/rules/tutorial_manager.h"

#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"

using namespace game;
using engine::Key;

// Steers without a look at the road, and watches what must never happen. Who does so dies often: he is
// healed.
struct Fingers : RunTest {
    engine::RandomSource chance;
    bool wantsPortals = false;
    int32_t journeys = 0;

    // Swipes in one frame out of twenty on average, about three times a second. A portal to one
    // side takes precedence over chance. It hides RunTest::press, which therefore has to be called
    // by its full name.
    Key press() {
        static constexpr Key keys[] = {Key::Left, Key::Right, Key::Up, Key::Down};
        Key key = chance.range(0, 20) ? Key::None : keys[chance.range(0, 4)];
        if (const float side = wantsPortals ? Pilot::toPortal(player()) : 0; side != 0)
            key = side < 0 ? Key::Left : Key::Right;
        if (key != Key::None) RunTest::press(key);
        return key;
    }
    // Boards are missing there.
    static bool isAtHole() {
        // A fall is accepted within 15 of such a trigger; anywhere else it means that the road
        // itself let him through.
        for (const auto* hole : engine::SceneObject::findComponents<DeadTrigger>())
            if (distance(hole->object().position(), position()) < 15) return true;
        return false;
    }
    void run(float seconds) {
        // Seconds for which a doubtful state has lasted without a break. Each goes back to 0 as
        // soon as the state ends, so short moments are forgiven.
        float inAir = 0, aside = 0, standing = 0, shown = 0;
        const auto frames = static_cast<int>(seconds / frameLength);
        // Stops at the first failure, which would otherwise be repeated in each of the following
        // frames.
        for (int i = 0; i < frames && !HasFailure(); ++i) {
            if (state().healthy) state().healthy->setHealthyValue(100);
            const engine::Vector3 before = position();
            const bool wasInPortal = state().isTimeTravel;
            press();
            frame();
            // Counts only the frame in which a journey begins, not those during it.
            journeys += state().isTimeTravel && !wasInPortal;
            const Ground* road = GroundManager::Instance()->curGround;
            SCOPED_TRACE(engine::str(i * frameLength, " s, on ", road ? road->object().name() : "no road",
                                     " ", road ? road->obstacleID : 0, " path ", road ? road->curRoadID : 0,
                                     " at ", position().x, " ", position().y, " ", position().z, ", lane ",
                                     state().trackId));
            ASSERT_TRUE(road);
            if (player().IfDie) {
                EXPECT_TRUE(player().deathType != DeathType::掉落死亡 || isAtHole()) << "he fell";
                // The frames until he runs again are played here, outside the checks, and standing
                // starts anew because he didn't move meanwhile.
                player().Resurrection(true, true);
                while (Master::GameState() != GameState::Running) frame();
                standing = 0;
            }
            const bool isFlying = player().curFlyingObject != nullptr;
            // Feet higher than 20 count as on the road too; jumps, journeys and flights have
            // nothing below them by their nature.
            inAir =
                heightOfFeet() < 20 || state().isJump || isTravelling() || isFlying ? 0 : inAir + frameLength;
            EXPECT_LT(inAir, 0.3f) << "there is nothing below him";
            // A curve has no lanes' track.
            aside = player().IsSplineRun() || std::abs(offset()) < 5 ? 0 : aside + frameLength;
            EXPECT_LT(aside, 0.2f) << "he is beside his path by " << offset();
            // 0.05 a frame is 3 a second, far below the running speeds used here.
            standing = distance(position(), before) > 0.05f ? 0 : standing + frameLength;
            // A boss shows himself first, and a melon waits to be cut.
            shown = Master::IsGameRun() && !TutorialManager::instance->isShowUI ? 0 : shown + frameLength;
            if (shown > 0) standing = 0;
            // Standing may last 3 seconds. A hint or another state than the run may last 15, since
            // 12 are taken off first.
            EXPECT_LT(std::max(standing, shown - 12), 3) << "he is stuck";
        }
    }
};

struct PlanFingers : Fingers, testing::WithParamInterface<int32_t> {};

TEST_P(PlanFingers, NeitherLeaveTheRoadNorGetStuck) {
    const int32_t plan = GetParam();
    for (int32_t theme = 1; theme <= 2 && !HasFailure(); ++theme) {
        std::vector<int32_t> pieces;
        // Takes the pieces for which the theme has a road file, so a new file between 1 and 20
        // joins the test by itself.
        for (int32_t map = 1; map <= 20; ++map)
            if (!(map == 14 && plan == 4) && // the queen, for the finger alone
                !(map == 15 && plan == 1) && // the running boss, who leads on to roads of his level
                engine::resources::load<engine::TextFile>(engine::str("Segments/Road_", theme, "_", map)))
                pieces.push_back(map);
        ASSERT_GT(pieces.size(), 5u);
        begin(pieces, 24, static_cast<uint64_t>(plan), plan, theme);
        // Allows 360 of way for each piece, which is 15 seconds at speed 24; ten pieces make 150
        // seconds.
        run(static_cast<float>(pieces.size()) * 360 / 24);
    }
}

INSTANTIATE_TEST_SUITE_P(Samples, PlanFingers, testing::Range(1, 7));

TEST_F(Fingers, ASwipeInAForkNeverLeadsBesideTheRoad) {
    // Three lanes and ten places from 16 to 43 make thirty runs, each with a swipe to the right at
    // another point of the fork.
    for (const Key lane : {Key::Left, Key::None, Key::Right})
        for (float at = 16; at < 46; at += 3) {
            begin({9}, 30);
            // How far he has come along piece 9, measured in its direction from its start; 0 on
            // other pieces, so that the loop below waits for the fork.
            const auto place = [] {
                const Ground& road = *GroundManager::Instance()->curGround;
                return road.mapID == 9
                           ? dot(position() - road.StartPoint()->position(), road.object().forward())
                           : 0;
            };
            RunTest::press(lane);
            while (place() < at) frame();
            RunTest::press(Key::Right);
            for (int i = 0; i < 180; ++i) {
                state().healthy->time = 10;
                frame();
                ASSERT_LT(heightOfFeet(), 10)
                    << "a swipe at " << at << " from lane " << static_cast<int>(lane);
                // The change of lane gets half a second before he has to be near his path.
                if (i > 30) {
                    ASSERT_LT(std::abs(offset()), 4) << "a swipe at " << at;
                }
            }
        }
}

// The other countries wouldn't fit there, nor would their ways home.
TEST_F(Fingers, OnAWeakDeviceNobodyIsSentToAnotherCountry) {
    // Set before begin(), so that the quality is already low when the roads are chosen.
    engine::device().memory = 400;
    // He would steer to any portal, so no journey means that there was none to enter.
    wantsPortals = true;
    begin({}, 20, 2);
    ASSERT_TRUE(QualityManager::isLow);
    run(120);
    EXPECT_EQ(journeys, 0);
}

struct EndlessFingers : Fingers, testing::WithParamInterface<uint64_t> {};

TEST_P(EndlessFingers, RunForEightMinutes) {
    // One seed for the swipes and the same for the road, so a failing run can be repeated.
    chance.seed(GetParam());
    begin({}, 20, GetParam());
    run(480);
}

struct PacedFingers : Fingers, testing::WithParamInterface<float> {};

TEST_P(PacedFingers, PassEveryPortalInThreeRounds) {
    wantsPortals = true;
    begin({}, 20, 1);
    GroundManager& road = *GroundManager::Instance();
    road.mapRandomManager = nullptr; // a bridge would lead to a road without portals
    // The way of one round through the list. The steps are changed after begin() and before run(),
    // so the whole test is played with them.
    float way = 0;
    for (MapContentArr& list : road.mapRandom->mapContentArrList)
        for (MapContent& step : list.mapContents)
            if (step.type != MapType::特殊) {
                // Both speeds are the same, so that the pace stays constant and the time for the
                // way can be worked out.
                step.speed = step.speed2 = GetParam();
                way += 360;
                if (step.type == MapType::分叉路) step.info = "-1,-1"; // the high road has none
            } else if (step.mapID == GroundManager::Special_Type_Boss) {
                // Nobody here beats him, and he would keep the run on his road: it is skipped.
                step.mapID = GroundManager::Special_Type_Tutorial;
            }
    // Time is way divided by speed: one step of 360 takes 20 seconds at 18, but less than 11 at
    // 34.
    run(3 * way / GetParam());
    EXPECT_GE(journeys, 5) << "two a round; a late jump may miss one";
}

INSTANTIATE_TEST_SUITE_P(Samples, PacedFingers, testing::Values(34.0f, 28.0f, 25.0f, 22.0f, 18.0f));

INSTANTIATE_TEST_SUITE_P(Samples, EndlessFingers, testing::Range<uint64_t>(1, 31));
