/*
 * Checks how a configuration of advertisements is fetched, read and kept, and how plays are
 * counted by day. The text comes from the phone's config and ends up in PushDataManager, whose
 * units and rules are then compared. That data and the helpers' counters are shared by the whole
 * process, so tests that read several texts in a row must reset them in between.
 */
#include "game/sdk/ads/ad_helper.h"
#include "game/sdk/ads/data_helper.h"
#include "game/sdk/ads/load_events.h"
#include "game/sdk/ads/push_data_manager.h"
#include "tests/game/sdk/ads/ads_test.h"
#include "tests/game/sdk/damaged.h"

#include "engine/device/preferences.h"

using namespace game;

// One unit in fields split by "|": the fourth is its name, the fifth its type, and the last number
// decides the order, highest first.
static const std::string video = AdsTest::pool(1, "sunny|app|key|v1|1|5|9");

TEST_F(AdsTest, ConfigurationComesFromTheServerTheCacheOrTheDefault) {
    const std::string cached = config(pool(1, "sunny|app|key|old|1|5|9"));
    const std::string builtIn = config(pool(1, "sunny|app|key|default|1|5|9"));
    const struct {
        std::string server, cache, defaultConfig, loaded;
    } cases[] = {{config(video), cached, builtIn, "v1"},
                 {"", cached, builtIn, "old"},
                 {"<html>", cached, builtIn, "old"},
                 {"", "", builtIn, "default"}};
    // The server comes first, then the cache, then the built-in default. An empty answer and one
    // that is no JSON are treated alike.
    for (const auto& [server, cache, defaultConfig, loaded] : cases) {
        // Without this the units of the row before would pass for those of this one. The count of
        // tries is reset below for the same reason.
        PushDataManager::mAdMap.clear();
        engine::preferences().setText("ad_config_cache_pre", cache);
        AdHelper::Instance().mAdReloadTimes = 0;
        phone->defaultConfig = defaultConfig;
        phone->config = server;
        AdHelper::Instance().LoadADConfig();
        frames(2);
        ASSERT_TRUE(PushDataManager::HasData()) << loaded;
        EXPECT_EQ(PushDataManager::mAdMap[AdType::Video].front()->mAdUnitID, loaded);
        // Only a good answer from the server is written to the cache. Reading the cache or the
        // default leaves it as it was.
        EXPECT_EQ(engine::preferences().getText("ad_config_cache_pre"), loaded == "v1" ? server : cache);
    }
}

TEST_F(AdsTest, AsksThreeTimesForAConfiguration) {
    start("");
    // Long enough for all repeats: after the third empty answer nobody asks again, and showing
    // reports that there is no configuration.
    pass(100);
    EXPECT_EQ(takeCalls("getAdConfig").size(), 3u);
    EXPECT_FALSE(PushDataManager::HasData());
    EXPECT_EQ(LAdsAPI::ShowAd(-1, [](bool, float) {}), AdStatus::NO_CONFIG);
}

TEST_F(AdsTest, AnswerWithoutStatusChangesNothing) {
    // The unit in it is good, but status 0 makes the whole answer void.
    start(R"({"status":0,"data":[)" + video + "]}");
    EXPECT_FALSE(PushDataManager::HasData());
}

TEST_F(AdsTest, UnitsThatCannotBeUsedAreLeftOut) {
    // Dropped are lines with too few fields, without a platform, with type -1, with a platform the
    // phone lacks, or with a word as the sixth field. A word as the last field only puts "good" at
    // the end, and an extra field does no harm. Pools of the same type are joined and sorted
    // together: 3, 2, then "good". Of the rules only the first has a site, and its "4" may be
    // text.
    start(config(
        pool(1, "sunny|a|k|short|1|5  plain |a|k|nobody|1|5|9 sunny|a|k|null|-1|5|9 stranger|a|k|odd|1|5|9 "
                "sunny|a|k|never|1|x|9 sunny|a|k|good|1|5|x sunny|a|k|best|1|5|3|more") +
            ",{\"pool_type\":-1},{\"pool_type\":0}," +
            pool(1, "sunny|a|k|second|1|5|2", R"(,"pos_control":" 3,5 ")"),
        R"({"site":"4","rate":50,"limit":2},{"rate":1},7)"));
    std::string units;
    for (const auto& unit : PushDataManager::mAdMap[AdType::Video]) units += unit->mAdUnitID + " ";
    EXPECT_EQ(units, "best second good ");
    EXPECT_EQ(PushDataManager::mAdMap.size(), 1u);
    ASSERT_EQ(PushDataManager::mConvertParams.size(), 1u);
    EXPECT_EQ(PushDataManager::findConvertParam(4)->mPushRate, 50);
    // Places are given with a minus sign, and a type without places gives 0. Only the listed
    // places may be shown, so 5 passes and 4 doesn't.
    EXPECT_EQ(LAdsAPI::getDisplayPosInfo(AdType::Video), "[-3,-5]");
    EXPECT_EQ(LAdsAPI::getDisplayPosInfo(AdType::AD), "[0]");
    EXPECT_TRUE(LAdsAPI::checkCanShowEnter(AdType::Video, 5));
    EXPECT_FALSE(LAdsAPI::checkCanShowEnter(AdType::Video, 4));
}

TEST_F(AdsTest, UnitTypeThatIsNoNumberEndsTheReading) {
    // Unlike a bad sixth field, which costs only its own unit, a word as the type stops
    // everything: even v1, which stands before it, isn't loaded.
    start(config(video + "," + pool(1, "sunny|a|k|v2|video|5|9")));
    EXPECT_TRUE(takeCalls("LoadAd").empty());
    EXPECT_EQ(count("解析广告配置报错"), 1);
}

TEST_F(AdsTest, DamagedConfigurationsAndNewsAreSurvived) {
    const std::string proper =
        config(pool(1, "sunny|app|key|v1|1|5|9",
                    R"(,"retryTimes":3,"batchSize":3,"cacheSize":3,"pos_control":"all")"),
               R"({"site":1,"rate":30,"limit":5})");
    start(proper);
    // Every damaged text starts from a clean state, with no units, listeners or tries left from
    // the one before. ShowAd then uses whatever was read.
    const auto read = [&](const std::string& text) {
        PushDataManager::mAdMap.clear();
        LoadEvents::LoadResultEvent = {};
        LoadEvents::PlayResultEvent = {};
        LoadEvents::ShowEvent = LoadEvents::CloseEvent = {};
        AdHelper::Instance().mAdReloadTimes = 0;
        phone->config = text;
        AdHelper::Instance().LoadADConfig();
        frames(2);
        LAdsAPI::ShowAd(-1, [](bool, float) {});
    };
    for (const std::string& text : damaged(proper)) read(text);
    // The damaged news below needs a proper unit v1 to refer to.
    read(proper);
    const std::string news =
        R"({"revert":{"channel":"sunny","unit":"v1","unitType":1,"pool":1},"code":0,"ecpm":9,"msg":""})";
    for (const std::string& text : damaged(news))
        for (const char* event :
             {"onLoadSuccess", "onLoadFail", "onStartShow", "onPlaySuccess", "onPlayFail", "onClose"})
            engine::bridge::send("__dynamic_event__", event, text);
    frames(2);
    // Complaints in the log are fine, only exceptions are not.
    for (const Line& line : lines) EXPECT_NE(line.kind, engine::LogKind::Exception) << line.text;
}

TEST_F(AdsTest, ServersDateCountsTheDays) {
    // The server's date sets the day, ten seconds before midnight. Twelve seconds later it is the
    // 7th, and since the day is part of the counter's key, the count is 0 again.
    start(R"({"status":1,"dt":"2031-05-06 23:59:50","data":[)" + video + "]}");
    AdHelper::AddAdPlayedTimesToDayAtPosition(-1);
    EXPECT_EQ(AdHelper::GetDayKey(), "2031-05-06");
    EXPECT_EQ(AdHelper::GetAdPlayedTimesToDayAtPosition(-1), 1);
    pass(12);
    EXPECT_EQ(AdHelper::GetDayKey(), "2031-05-07");
    EXPECT_EQ(AdHelper::GetAdPlayedTimesToDayAtPosition(-1), 0);
}

TEST_F(AdsTest, CountersOfTheLastDayGoTotalsStay) {
    playAndKill([] {
        engine::setClock(engine::DateTime::of(2031, 5, 6));
        AdHelper::AddAdPlayedTimesToDayAtPosition(-1);
        DataHelper::SetInt("VideoSuccessCount", 4);
        frames();
    });
    engine::setClock(engine::DateTime::of(2031, 5, 7));
    EXPECT_EQ(DataHelper::GetInt("VideoSuccessCount", 0), 4);
    // The counter with yesterday's date in its key is removed at the next start, while the total
    // without a date keeps its 4. A value that was never stored gives the default.
    EXPECT_EQ(DataHelper::GetInt("position_-1_2031-05-06", 0), 0);
    EXPECT_EQ(DataHelper::GetInt("resetDelay", 5), 5);
}
