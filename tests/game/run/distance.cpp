/*
 * Plays whole runs to their end and checks that the remaining distance reaches zero where the run
 * really ends. Each run goes frame by frame: carryOn() first clears away what could stop or divert
 * the runner, then frame() moves the game on. The state read is the shared GroundManager, whose
 * LastRoadDistance still contains roadOffset until the last counted road is behind him.
 */
#include "tests/game/run/run_test.h"
#include "tests/sanitizers.h"

#include "game/core/helper/game_helper_values.h"
#include "game/core/values/player_utils.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/rainbow_manger.h"
#include "game/road/travel/time_travel_entrance_group.h"

using namespace game;

struct Distance : RunTest {
    // Has to be called before each frame, not once at the start: the loops renew the protection
    // and switch off a portal that has appeared since.
    static void carryOn() {
        state().isInvicinble = true;
        if (!GameHelper::isCoverShow()) player().CoverPits();
        if (const auto portal = SceneObject::findComponent<TimeTravelEntranceGroup>())
            portal->object().setActive(false);
        GroundManager::Instance()->canCreateFlyProp = false;
    }
    // Up to the first road that doesn't count, or for the first time to the one that tells the story; without
    // journeys to elsewhere.
    static float leftAtTheEnd(bool knowsStory) {
        const Ref<GroundManager> road = GroundManager::Instance();
        // At 60 frames a second this is ten minutes, so a run that never ends leaves the loop and
        // fails at the distance check.
        for (int i = 0; i < 60 * 600; ++i) {
            carryOn();
            frame();
            const Ground& ground = *road->curGround;
            const bool isStory = !knowsStory && ground.key == road->firstCutSceneKey;
            // The first road of a run may not count either, hence the wait for curRoadCount to
            // rise above 0.
            if (road->curRoadCount > 0 && (!ground.isDistanceFlag || isStory)) break;
        }
        return road->LastRoadDistance() - road->roadOffset;
    }
};

TEST_F(Distance, NothingIsLeftWhereTheWayEnds) {
    // Two seeds are the least that cover both cases: seed 0 is the run that tells the story, the
    // later ones know it already.
    for (uint64_t seed = 0; seed < (isSanitized() ? 2 : 8); ++seed) {
        const bool knowsStory = seed > 0;
        PlayerUtils::Save("FirstCutScene", knowsStory ? 1 : 0);
        PlayerUtils::Save("IsAssistShowed", 1);
        knowLessons();
        beginHere({}, 20, seed);
        EXPECT_GT(GroundManager::Instance()->roadCount, knowsStory ? 3 : 2);
        EXPECT_NEAR(leftAtTheEnd(knowsStory), 0, 1) << "seed " << seed;
        // There somebody waits for the parcel.
        const auto isHandedOver = [] { return Master::GameState() == GameState::Cutscenes; };
        float left = 0;
        for (int i = 0; i < 60 * 20 && !isHandedOver(); ++i) {
            // Read before the frame, so that left keeps the value from just before the handover.
            left = GroundManager::Instance()->LastRoadDistance();
            frame();
        }
        EXPECT_TRUE(isHandedOver()) << "seed " << seed;
        EXPECT_NEAR(left, 0, 2) << "seed " << seed;
        frames(60 * 10);
        EXPECT_EQ(GroundManager::Instance()->LastRoadDistance(), 0);
    }
}

// A rainbow that begins at the very end of the way leads over the child's head.
TEST_F(Distance, ALateRainbowLeadsToTheParcelsPlace) {
    PlayerUtils::Save("FirstCutScene", 1);
    PlayerUtils::Save("IsAssistShowed", 1);
    knowLessons();
    for (const float left : {30.0f, 12.0f}) {
        SCOPED_TRACE(left);
        beginHere({}, 20, 3);
        const GroundManager& road = *GroundManager::Instance();
        // Asks once more after the loop, so a timeout after 300 seconds returns false and fails
        // the assertion around it.
        const auto runUntil = [&](const auto& isThere) {
            for (int i = 0; i < 60 * 300 && !isThere(); ++i) {
                carryOn();
                frame();
            }
            return isThere();
        };
        // The rainbow has to begin on the last counted road, with less than 30 or 12 to go.
        ASSERT_TRUE(runUntil([&] {
            return road.curRoadCount + 1 == road.roadCount &&
                   road.LastRoadDistance() < road.roadOffset + left;
        }));
        RainbowManger::instance->EnterRainbowRoad(1);
        ASSERT_TRUE(runUntil([&] { return road.groundType == GroundType::Rainbow; }));
        ASSERT_TRUE(runUntil([&] { return Master::GameState() == GameState::Cutscenes; }));
        EXPECT_EQ(road.curGround->mapID, 12);
        EXPECT_TRUE(runUntil([] { return Master::IsGameRun(); }));
    }
}
