#include "tests/game/run/run_test.h"
#include "tests/sanitizers.h"

#include "game/core/helper/game_helper_values.h"
#include "game/core/values/player_utils.h"
#include "game/road/pieces/ground.h"
#include "game/road/travel/time_travel_entrance_group.h"

using namespace game;

struct Distance : RunTest {
    // Up to the first road that doesn't count, or for the first time to the one that tells the story; without
    // journeys to elsewhere.
    static float leftAtTheEnd(bool knowsStory) {
        const Ref<GroundManager> road = GroundManager::Instance();
        for (int i = 0; i < 60 * 600; ++i) {
            state().isInvicinble = true;
            if (!GameHelper::isCoverShow()) player().CoverPits();
            if (const auto portal = SceneObject::findComponent<TimeTravelEntranceGroup>())
                portal->object().setActive(false);
            road->canCreateFlyProp = false;
            frame();
            const Ground& ground = *road->curGround;
            const bool isStory = !knowsStory && ground.key == road->firstCutSceneKey;
            if (road->curRoadCount > 0 && (!ground.isDistanceFlag || isStory)) break;
        }
        return road->LastRoadDistance() - road->roadOffset;
    }
};

TEST_F(Distance, NothingIsLeftWhereTheWayEnds) {
    for (uint64_t seed = 0; seed < (isSanitized() ? 2 : 8); ++seed) {
        const bool knowsStory = seed > 0;
        PlayerUtils::Save("FirstCutScene", knowsStory ? 1 : 0);
        PlayerUtils::Save("IsAssistShowed", 1);
        knowLessons();
        beginHere({}, 20, seed);
        EXPECT_GT(GroundManager::Instance()->roadCount, knowsStory ? 7 : 4);
        EXPECT_NEAR(leftAtTheEnd(knowsStory), 0, 1) << "seed " << seed;
        // There somebody waits for the parcel.
        const auto isHandedOver = [] { return Master::GameState() == GameState::Cutscenes; };
        for (int i = 0; i < 60 * 20 && !isHandedOver(); ++i) frame();
        EXPECT_TRUE(isHandedOver()) << "seed " << seed;
    }
}
