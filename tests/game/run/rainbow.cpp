/*
 * Sends the runner over the rainbow road and checks that he comes back to the right piece of the
 * usual one. A crossing starts with the prop or a direct call, then the tests wait until the road
 * has changed, and then until he is back. The helpers have to be called in this order, as they
 * wait for what the step before has begun. Pieces with a mapID above 30 belong to the rainbow.
 */
#include "tests/game/run/run_test.h"

#include "game/road/pieces/ground.h"
#include "game/road/sequence/map_config.h"
#include "game/road/sequence/rainbow_manger.h"

#include "engine/resources/resources.h"

using namespace game;

struct Rainbow : RunTest {
    static RainbowManger& rainbow() { return *RainbowManger::instance; }
    static GroundManager& road() { return *GroundManager::instance; }
    // The prop stands right before the hero.
    static void take() {
        engine::SceneObject& prop = clone(*engine::resources::loadTemplate("Props/RainbowProp"));
        prop.setPosition(position() + player().object().forward() * 3);
        // The limit on frames turns a prop that doesn't work into a failure instead of an endless
        // loop. The assertion leaves only this helper, not the test that calls it.
        for (int i = 0; i < 60 && !rainbow().isInRainbow; ++i) frame();
        ASSERT_TRUE(rainbow().isInRainbow);
    }
    static void untilOnIt() {
        for (int i = 0; i < 120 && road().groundType != GroundType::Rainbow; ++i) frame();
        ASSERT_EQ(road().groundType, GroundType::Rainbow);
        frames(2);
        EXPECT_GT(road().curGround->mapID, 30);
    }
    // Behind the second step.
    static void addControlStep(int32_t code, float count) {
        // The fixture's road has to be named in full, as the one above hides it. There must be at
        // least two steps in the list for the new one to go behind.
        std::vector<MapContent>& steps = RunTest::road().mapContentArrList.at(0).mapContents;
        steps.emplace(steps.begin() + 2, MapType::特殊, code, 0, count, 0.0f, 0, 1, false);
    }
    // Over a rainbow that begins here.
    static void cross() {
        rainbow().EnterRainbowRoad(1);
        untilOnIt();
        // Stops in the first frame on a usual piece, so the caller can read which one he came back
        // to.
        for (int i = 0; i < 60 * 40 && road().curGround->mapID > 30; ++i) frame();
    }
    // Over the whole rainbow, and on.
    static void comeBack() {
        float lowest = 100;
        for (int i = 0; i < 60 * 40 && rainbow().isInRainbow; ++i) {
            frame();
            // Measured against the start of the piece he is on, so a road that climbs or sinks
            // doesn't look like a fall.
            lowest = std::min(lowest, position().y - road().trackInfo->start.y);
        }
        ASSERT_FALSE(rainbow().isInRainbow) << "nothing leads back";
        EXPECT_GT(lowest, -8) << "the hero fell off";
        EXPECT_TRUE(state().healthy->isInvincible());
        frames(90);
        EXPECT_EQ(road().groundType, GroundType::Normal);
        EXPECT_LT(road().curGround->mapID, 30);
        // Plenty of health, so that what he runs into during the next frames doesn't end the run
        // before it is checked.
        state().healthy->setHealthyValue(50);
        // He may still be flying when the rainbow ends, and his height means something only after
        // that.
        for (int i = 0; i < 600 && state().isFly; ++i) frame();
        frames(240);
        EXPECT_TRUE(Master::IsGameRun());
        EXPECT_LT(heightOfFeet(), 8);
    }
};

TEST_F(Rainbow, LeadsBackWhereverItBegan) {
    const struct {
        const char* where;
        int32_t piece, theme;
        int seconds;
    } places[] = {{"straight on", 1, 1, 3},
                  {"on a hill", 4, 1, 12},
                  {"up a hill", 4, 1, 8},
                  {"in a bend", 2, 1, 9},
                  {"in the jungle", 4, 2, 11}};
    for (const auto& place : places) {
        SCOPED_TRACE(place.where);
        begin({place.piece}, 20, 1, 0, place.theme);
        // The seconds choose the spot: on piece 4 he is still climbing after 8 and on the hill
        // after 12.
        frames(place.seconds * 60);
        take();
        untilOnIt();
        comeBack();
    }
}

// It may be the city, which comes only once, or the newcomer's story, which would be told again.
TEST_F(Rainbow, LeadsBackToWhatLayAhead) {
    begin({1, 1, 4, 2});
    addControlStep(GroundManager::Special_Type_SkipStory, 1);
    // The next piece may not be laid yet, so it is tested before its key, which is empty on
    // ordinary pieces.
    const auto isStoryAhead = [] {
        const Ref<Ground> next = road().curGround->nextGround;
        return next && !next->key.empty();
    };
    for (int i = 0; i < 60 * 60 && !isStoryAhead(); ++i) frame();
    ASSERT_TRUE(isStoryAhead());
    // Noted before the crossing, which lays other pieces; the same one has to be there afterwards.
    const int32_t ahead = road().curGround->nextGround->mapID;
    cross();
    EXPECT_EQ(road().curGround->mapID, ahead);
    EXPECT_EQ(road().curGround->key, road().firstCutSceneKey);
}

// The second one is laid later than the first.
TEST_F(Rainbow, LeavesBothRoadsOfAChoice) {
    for (const bool isOnFirst : {false, true}) {
        SCOPED_TRACE(isOnFirst ? "on the first" : "before them");
        begin({1, 1, 4, 2});
        addControlStep(GroundManager::Special_Type_Choose, 2);
        road().isChooseRoad = true;
        // "Before them" is the moment the choice is laid. "On the first" waits until his piece has
        // none after it.
        const auto isThere = [&] {
            return road().groundType == GroundType::Choose && (!isOnFirst || !road().curGround->nextGround);
        };
        for (int i = 0; i < 60 * 60 && !isThere(); ++i) frame();
        ASSERT_TRUE(isThere());
        const int32_t first = road().mapConfig->mapID, second = road().chooseMapConfig->mapID;
        cross();
        // From before the choice he must get the first road and then the second. If he was already
        // on the first, he goes straight on to the second.
        if (!isOnFirst) {
            EXPECT_EQ(road().curGround->mapID, first);
            for (int i = 0; i < 60 * 40 && road().curGround->mapID == first; ++i) frame();
        }
        EXPECT_EQ(road().curGround->mapID, second);
    }
}

TEST_F(Rainbow, WaitsForWhoPausesOrDies) {
    begin({1});
    frames(120);
    // The crossing is asked for but hasn't begun. Neither 180 frames of pause nor 180 of death may
    // start it, and after the revival it must still come without being asked for again.
    rainbow().EnterRainbowRoad(1);
    const engine::Vector3 there = position();
    Master::setGameState(GameState::Pause);
    frames(180);
    EXPECT_EQ(road().groundType, GroundType::Normal);
    EXPECT_LT(distance(position(), there), 0.1f);
    Master::setGameState(GameState::Running);
    frames(10);

    state().healthy->SetDead(DeathType::普通陆地死亡);
    frames(180);
    EXPECT_EQ(road().groundType, GroundType::Normal);
    player().Resurrection(true, true);
    for (int i = 0; i < 300 && !Master::IsGameRun(); ++i) frame();
    untilOnIt();
    comeBack();
}

TEST_F(Rainbow, EndsWithTheRun) {
    begin({1});
    frames(60);
    take();
    // He leaves in the middle of the crossing. The new run gets 180 frames, in which a leftover
    // request would have shown itself.
    GameControl::instance->ExitGame();
    frame();
    GameControl::instance->StartGame();
    frames(180);
    EXPECT_FALSE(rainbow().isInRainbow);
    EXPECT_EQ(road().groundType, GroundType::Normal);
    EXPECT_LT(road().curGround->mapID, 30);
}

TEST_F(Rainbow, NobodyLeavesWhoHasNotEntered) {
    begin({1});
    // A real return makes him invincible, as comeBack checks; leaving without having entered must
    // not give him that.
    rainbow().ExitRainbowRoad();
    EXPECT_FALSE(state().healthy->isInvincible());
}
