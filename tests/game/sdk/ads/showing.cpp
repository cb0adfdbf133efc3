/*
 * Drives the ad facade from both ends: a test configures ad units and places, asks for an ad as
 * the game would, then plays the phone's part through tell, naming the unit that was loaded, shown
 * or closed. What the listener hears, what the phone was asked and how the day's play counts move
 * are compared after each step. An ad has to be reported as loaded before it can be shown, and a
 * play counts once success is told, so the order of the messages matters. Later tests check the
 * wording Push gives its callers, results arriving as text, and the editor, where no call reaches
 * the phone.
 */
#include "game/sdk/ads/ad_helper.h"
#include "game/sdk/ads/data_helper.h"
#include "game/sdk/ads/loader_manager.h"
#include "game/sdk/ads/push.h"
#include "game/sdk/ads/push_data_manager.h"
#include "tests/game/sdk/ads/ads_test.h"

#include "engine/device/device.h"

using namespace game;

// The units differ in name and in the last field, 9 against 7; v1 is the one shown first, and v2
// is the ready one while v1 plays.
static const std::string videos = AdsTest::pool(1, "sunny|a|k|v1|1|9|9 sunny|a|k|v2|1|9|7");

// With both units loaded.
static void startWithVideos(AdsTest& test) {
    test.start(AdsTest::config(videos));
    AdsTest::tell("onLoadSuccess", "v1");
    AdsTest::tell("onLoadSuccess", "v2");
    // The loads asked for at the start are dropped here, so a later takeLoads returns just those
    // asked for since.
    AdsTest::takeLoads();
}

TEST_F(AdsTest, VideoIsShownCountedAndReplaced) {
    startWithVideos(*this);
    std::string heard;
    const engine::Delegate<void(bool, AdStatus)> listen = [&](bool isSuccess, AdStatus status) {
        heard += engine::str(isSuccess, " ", status, ";");
    };
    EXPECT_EQ(LAdsAPI::ShowAd(-4, listen), AdStatus::PLAYING);
    const auto shown = takeCalls("ShowAd");
    ASSERT_EQ(shown.size(), 1u);
    EXPECT_TRUE(shown[0].starts_with("-4,") && engine::contains(shown[0], R"("unit":"v1")")) << shown[0];
    EXPECT_EQ(heard, "");
    // A request that is accepted returns PLAYING and leaves the listener silent. One made while
    // another ad is under way is refused through the listener at once, with the same status.
    LAdsAPI::ShowAd(-4, listen);
    EXPECT_EQ(heard, "False PLAYING;") << "the first has only begun";

    tell("onStartShow", "v1");
    tell("onPlaySuccess", "v1");
    EXPECT_EQ(heard, "False PLAYING;True READY;");
    EXPECT_EQ(AdHelper::GetAdPlayedTimesToDayAtPosition(-4), 1);
    EXPECT_EQ(AdHelper::GetPushItemAlreadyPlayTimesToday(
                  *PushDataManager::findAdDetail(AdType::Video, "sunny", "v1")),
              1);
    // While v1 plays it no longer counts as ready, so the next candidate is v2.
    EXPECT_EQ(LoaderManager::getReadyAd(AdType::Video)->mAdUnitID, "v2");
    tell("onClose", "v1");
    // Closing v1 asks for v1 again; v2 is still loaded and isn't requested a second time.
    EXPECT_EQ(takeLoads(), "v1");

    pass(4);
    LAdsAPI::ShowAd(-4, listen);
    // A failed play reaches the listener as ERROR and leaves the day's count at 1. Afterwards
    // nothing is ready: v2 is used up, and the new load of v1 was never reported as done.
    tell("onPlayFail", "v2");
    EXPECT_EQ(heard, "False PLAYING;True READY;False ERROR;");
    EXPECT_EQ(AdHelper::GetAdPlayedTimesToDayAtPosition(-4), 1);
    pass(4);
    LAdsAPI::ShowAd(-4, listen);
    EXPECT_TRUE(heard.ends_with("False NO_READY;"));
}

TEST_F(AdsTest, InterstitialsKeepTheRulesOfTheirPlace) {
    // Place 0 has rate 100 and may play, place 1 has rate 0 and is skipped, and place 2 has no
    // entry, which gives NO_ADVANCE.
    start(config(pool(0, "sunny|a|k|s1|0|9|9"),
                 R"({"site":0,"rate":100,"limit":2},{"site":1,"rate":0,"limit":2})"));
    const auto show = [](int32_t position) { return LAdsAPI::ShowAd(position, [](bool, float) {}); };
    EXPECT_EQ(show(0), AdStatus::NO_READY);
    tell("onLoadSuccess", "s1", 0);
    EXPECT_EQ(show(1), AdStatus::RATE_SKIP);
    EXPECT_EQ(show(2), AdStatus::NO_ADVANCE);
    // A limit of two lets a third one pass, but buttons ask first.
    for (int plays = 0; plays < 4; ++plays) {
        // With two plays counted, canPlayToday already says no while ShowAd still plays; with
        // three counted, ShowAd refuses as well.
        EXPECT_EQ(LAdsAPI::canPlayToday(0, AdType::AD), plays < 2);
        EXPECT_EQ(show(0), plays < 3 ? AdStatus::PLAYING : AdStatus::PALY_TIMES_LIMIT);
        tell("onPlaySuccess", "s1", 0);
        // The unit is loaded again in each round, so the refusal in the last one comes from the
        // limit and not from the lack of an ad.
        tell("onLoadSuccess", "s1", 0);
        pass(4);
    }
}

TEST_F(AdsTest, BannerComesOnceItIsLoadedUntilItIsHidden) {
    start(config(pool(2, "sunny|a|k|b1|2|9|2")));
    std::string heard;
    // The listener is told false at once because nothing is loaded, but the wish is remembered:
    // the later load leads to ShowAd without another request.
    LAdsAPI::ShowBanner(100, "0xFF112233", true, [&](bool isShown) { heard += isShown ? "shown" : "none "; });
    EXPECT_EQ(heard, "none ");
    tell("onLoadSuccess", "b1", 2);
    const auto shown = takeCalls("ShowAd");
    ASSERT_EQ(shown.size(), 1u);
    EXPECT_TRUE(engine::contains(shown[0], R"("bottom":true,"bgColor":"0xFF112233")")) << shown[0];
    tell("onPlaySuccess", "b1", 2);
    EXPECT_EQ(heard, "none shown");
    pass(4);
    LAdsAPI::HideBanner();
    // After HideBanner the wish is gone, so a banner that finishes loading stays unshown.
    tell("onLoadSuccess", "b1", 2);
    EXPECT_TRUE(takeCalls("ShowAd").empty());
}

TEST_F(AdsTest, RepeatedRefusalsAreLoggedOnce) {
    start(config(videos));
    takeCalls("");
    for (int i = 0; i < 3; ++i) LAdsAPI::ShowAd(-1, [](bool, float) {});
    EXPECT_EQ(takeCalls("sendKVLog"), std::vector<std::string>{",1,-1,VideoRequest,no_ready"});
    // The three refusals above gave a single log line; after this pause the same refusal is logged
    // again.
    pass(3);
    LAdsAPI::ShowAd(-1, [](bool, float) {});
    EXPECT_EQ(takeCalls("sendKVLog").size(), 1u);
}

TEST_F(AdsTest, MilestonesAreTold) {
    start(config(videos + "," + pool(0, "sunny|a|k|s1|0|9|9")));
    std::string told;
    for (int i = 1; i <= 6; ++i) {
        // Plays 1 to 4 are videos, 5 and 6 interstitials. The third play brings the video and the
        // total count to 3. The sixth brings the total to 6 and tells AdCount_3 again beside
        // AdCount_6, while the fourth and fifth tell nothing.
        const bool isVideo = i <= 4;
        takeCalls("");
        tell("onPlaySuccess", isVideo ? "v1" : "s1", isVideo ? 1 : 0);
        for (const std::string& call : takeCalls("sendFirebaseLog"))
            if (engine::contains(call, "Count_") || engine::contains(call, "Like"))
                told += engine::str(i, call, " ");
    }
    EXPECT_EQ(told, "3VideoLike, 3VideoCount_3, 3AdCount_3, 6AdCount_3, 6AdCount_6, ");
}

TEST_F(AdsTest, FacadeHearsItsOwnTerms) {
    Push push;
    std::string heard;
    const AdResultCallback listen = [&](bool isSuccess, PushType type, AdPlayResultCode code, int32_t value) {
        heard = engine::str(isSuccess, " ", type, " ", code, " ", value);
    };
    start(config(videos, R"({"site":-3,"limit":0})"));
    push.ShowAdAndVideo(2, listen);
    EXPECT_EQ(heard, "False AD 未知 0");
    // A count equal to the limit still passes, so with a limit of 0 one counted play is needed
    // before the place refuses.
    AdHelper::AddAdPlayedTimesToDayAtPosition(-3);
    push.ShowAdAndVideo(-3, listen);
    EXPECT_EQ(heard, "False Video 上限 0");
    tell("onLoadSuccess", "v1");
    push.ShowAdAndVideo(-1, listen);
    tell("onPlaySuccess", "v1");
    EXPECT_EQ(heard, "True Video 成功 0");
    EXPECT_TRUE(push.canPlayToday(9, PushType::WQZWall));
    EXPECT_FALSE(push.canPlayToday(9, PushType::AD));
}

TEST_F(AdsTest, ResultsInTheFacadesTermsAreRead) {
    auto& receiver = engine::SceneObject::create("Results").add<VexAdResultCallback>();
    std::string heard;
    receiver.OnResultEvt = [&](bool isSuccess, PushType type, AdPlayResultCode code, float value) {
        heard += engine::str(isSuccess, " ", type, " ", code, " ", value, ";");
    };
    // The text is the type's number, followed for some methods by an underscore and a value:
    // "1_30.5" is Video with 30.5. The last two messages, a type that isn't a number and an OnCD
    // without its value, raise no event, so six messages give four results.
    const char* const messages[][2] = {{"OnSuccess", "1"},         {"OnLimit", "0"}, {"OnCD", "1_30.5"},
                                       {"OnWQZWallReward", "3_2"}, {"OnFail", "x"},  {"OnCD", "1"}};
    for (const auto& [method, data] : messages) engine::bridge::send("Results", method, data);
    frames();
    EXPECT_EQ(heard, "True Video 成功 0;False AD 上限 0;False Video CD 30.5;True WQZWall 成功 2;");
}

TEST_F(AdsTest, EditorPlaysNothingAndSaysYes) {
    // Set before the start, so the empty list of calls at the end covers the start too.
    engine::device().editor = true;
    start(config(videos));
    std::string heard;
    LAdsAPI::ShowAd(-1, [&](bool isSuccess, AdStatus status) { heard = engine::str(isSuccess, status); });
    EXPECT_EQ(heard, "TrueREADY");
    EXPECT_TRUE(LAdsAPI::hasReadyAd(-1, AdType::Video));
    EXPECT_TRUE(engine::bridge::recordedCalls().empty());
}
