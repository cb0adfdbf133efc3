/*
 * Checks which units are requested, in what order, and what happens when they fail, hang or
 * arrive. Each test starts with a configuration, reads the requests with takeLoads, reports news
 * with tell and lets time pass. Reading also empties the record, so an empty result means that
 * nothing was requested since the last look.
 */
#include "game/sdk/ads/handler.h"
#include "game/sdk/ads/loader.h"
#include "game/sdk/ads/loader_manager.h"
#include "tests/game/sdk/ads/ads_test.h"

using namespace game;

// Deliberately out of order, and each name carries its own rank, so v9 must come first.
static const std::string five =
    "sunny|a|k|v9|1|9|9 sunny|a|k|v1|1|9|1 sunny|a|k|v5|1|9|5 sunny|a|k|v7|1|9|7 sunny|a|k|v3|1|9|3";

TEST_F(AdsTest, LoadsTheBestPaidFirst) {
    start(config(pool(1, five)));
    EXPECT_EQ(takeLoads(), "v9 v7 v5");
    tell("onLoadFail", "v7"); // two are left, and a request isn't limited by what is missing
    EXPECT_EQ(takeLoads(), "v3 v1");
    tell("onLoadSuccess", "v5");
    tell("onLoadSuccess", "v9");
    EXPECT_EQ(takeLoads(), "");
    // The better unit is offered, although v5 arrived first.
    EXPECT_EQ(LoaderManager::getReadyAd(AdType::Video)->mAdUnitID, "v9");
}

TEST_F(AdsTest, RequestHoldsOneMoreThanTheCache) {
    start(config(pool(1, five, R"(,"cacheSize":1)")));
    EXPECT_EQ(takeLoads(), "v9 v7");
}

TEST_F(AdsTest, BannerIsLoadedOnce) {
    start(config(pool(2, "sunny|a|k|b1|2|9|2 sunny|a|k|b2|2|9|1", R"(,"batchSize":1)")));
    EXPECT_EQ(takeLoads(), "b1");
    tell("onLoadSuccess", "b1", 2);
    tell("onPlaySuccess", "b1", 2);
    tell("onClose", "b1", 2);
    // A closed banner stays ready, so neither b1 nor b2 is requested again.
    EXPECT_EQ(takeLoads(), "");
    EXPECT_EQ(LoaderManager::getReadyAd(AdType::Banner)->mAdUnitID, "b1");
}

// The unit fails so often until it's left alone.
static void expectTries(AdsTest& test, const std::string& plat, int tries) {
    // After each failure nothing is requested until the rest is over, which 91 seconds outlast.
    // After the last try even that brings no new request.
    test.start(AdsTest::config(AdsTest::pool(1, plat + "|a|k|v1|1|9|9")));
    for (int i = 1; i <= tries; ++i) {
        EXPECT_EQ(AdsTest::takeLoads(), "v1") << "try " << i;
        AdsTest::tell("onLoadFail", "v1", 1, plat);
        EXPECT_EQ(AdsTest::takeLoads(), "") << "it must rest first";
        AdsTest::pass(91);
    }
    EXPECT_EQ(AdsTest::takeLoads(), "");
}
TEST_F(AdsTest, UnitsThatFailRestAndAreThenLeftAlone) {
    expectTries(*this, "sunny", 3);
}
TEST_F(AdsTest, OneNetworkGetsFewerTries) {
    expectTries(*this, "huaweiad", 2);
}

TEST_F(AdsTest, FailuresAreForgottenAfterSomeMinutes) {
    engine::setClock(engine::DateTime::of(2031, 5, 6));
    start(R"({"status":1,"resetDelay":2,"data":[)" + pool(1, "sunny|a|k|v1|1|9|9", R"(,"retryTimes":1)") +
          "]}");
    takeLoads();
    tell("onLoadFail", "v1");
    // With one try allowed, the unit is given up after its first failure, and 100 seconds are less
    // than the two minutes of resetDelay. Once clock and timers are past them, it is tried again.
    pass(100);
    EXPECT_EQ(takeLoads(), "");
    engine::setClock(engine::DateTime::of(2031, 5, 6, 0, 2, 30));
    pass(130);
    EXPECT_EQ(takeLoads(), "v1");
}

TEST_F(AdsTest, LoadingForAMinuteIsAFailure) {
    start(config(pool(1, five, R"(,"cacheSize":1,"batchSize":1)")));
    EXPECT_EQ(takeLoads(), "v9");
    // No news came within 60 seconds, so v9 counts as failed once and the next unit takes its
    // turn.
    pass(61);
    EXPECT_EQ(takeLoads(), "v7");
    const auto unit = PushDataManager::findAdDetail(AdType::Video, "sunny", "v9");
    EXPECT_EQ(LoaderManager::mLoader().getLoadFailTimes(unit), 1);
    tell("onLoadSuccess", "v7"); // in time, so that its own minute means nothing any more
    pass(61);
    EXPECT_EQ(LoaderManager::getReadyAd(AdType::Video)->mAdUnitID, "v7");
    EXPECT_EQ(takeLoads(), "");
}

TEST_F(AdsTest, TimersThatEndTogetherTakeAFrameEach) {
    std::string order;
    for (const char* name : {"a", "b", "c"})
        GHandler::WaitForMillSeconds(500, [&order, name] { order += name; });
    // Due at the same moment as the others but stopped before, so the fourth frame must add
    // nothing.
    const engine::Timer stopped = GHandler::WaitForMillSeconds(500, [&order] { order += "x"; });
    stopped.stop();
    engine::advanceTimers(1);
    for (const char* expected : {"a", "ab", "abc", "abc"}) {
        frames();
        EXPECT_EQ(order, expected);
    }
}
