/*
 * Exercises RankManager: the day's best score and distance, the share of players beaten, and the
 * reading of ranking replies. Days pass by setting the clock and replacing the manager with a
 * fresh one, so a best that is still there afterwards must come from storage and not from the
 * object. Most replies are handed straight to the onGot handlers; where a listener is expected to
 * hear them, the asking call comes first.
 */
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/values/dynamic_data.h"
#include "game/server/rank/rank_manager.h"
#include "tests/game/server/server_test.h"

#include "engine/base/date.h"
#include "engine/device/preferences.h"

using namespace game;

// The clock is set before the new manager exists, so whatever it reads of the date while starting
// already sees the wanted day.
static void startOn(int month, int day) {
    engine::setClock(engine::DateTime::of(2026, month, day, 12));
    if (RankManager::instance) engine::destroyNow(&RankManager::instance->object());
    SceneObject::create("RankManager").add<RankManager>();
    PlatformTest::frames();
}
static RankManager& bests() {
    return *RankManager::instance;
}

TEST_F(ServerTest, BestsHoldForADay) {
    start();
    startOn(3, 5);
    EXPECT_TRUE(bests().SaveScore(100));
    EXPECT_TRUE(bests().SaveDistance(40));
    EXPECT_FALSE(bests().SaveScore(100));
    EXPECT_EQ(RankManager::MaxScore(), 100);
    startOn(3, 5);
    EXPECT_EQ(bests().highestScore, 100);
    EXPECT_EQ(bests().highestDistance, 40);
    startOn(4, 5); // the same day of another month
    EXPECT_EQ(bests().highestScore, 100);
    // Another day of the month clears both daily bests. MaxScore is not part of that and still
    // gives 100 at the end.
    startOn(4, 6);
    EXPECT_EQ(bests().highestScore, 0);
    EXPECT_EQ(bests().highestDistance, 0);
    EXPECT_FALSE(bests().SaveScore(0));
    EXPECT_EQ(RankManager::MaxScore(), 100);
}

TEST_F(ServerTest, TellsHowManyWereBeaten) {
    start();
    std::string heard;
    const auto ask = [&] {
        bests().HandlePlayerScoreOnDie([&](const std::string& text) { heard += text + "|"; });
    };
    engine::device().networkOverride = engine::Network::None;
    ask();
    EXPECT_EQ(std::exchange(heard, {}), "[000000]网络不通!\n无法获取您的排行信息！[-]|");
    EXPECT_EQ(bests().highestDistance, 0);

    engine::device().networkOverride = engine::Network::Local;
    // The fraction is cut off, not rounded: 70.9 is kept as 70.
    DynamicData::setRunDistance(70.9f);
    GameDataManager::setVal(G_DataType::Score_Game, 500);
    ask();
    EXPECT_EQ(std::exchange(heard, {}), "[000000]网络连接中...[-]|");
    EXPECT_EQ(bests().highestScore, 500);
    EXPECT_EQ(bests().highestDistance, 70);

    // None of these holds two numbers around an underscore, so the listener isn't called.
    for (const char* text : {"", "50%", "x_5", "5_x"}) bests().onGotBeatOver(text);
    EXPECT_EQ(heard, "");
    bests().onGotBeatOver("50%_1000");
    EXPECT_EQ(std::exchange(heard, {}),
              "[000000]你已经超过了全国[ff0000]50%[-]的玩家。\n距离第一名还差1000积分。|");
    // Answered at once from the stored 50 percent and 1000 missing points: 50 * 500 / 1000 = 25.
    ask(); // no new best
    EXPECT_TRUE(engine::contains(heard, "[000000]恭喜你成功打败全国[ff0000]25.00%的玩家。")) << heard;
    // With 0 points missing the text speaks of first place instead of 87%, but the percentage is
    // stored all the same.
    bests().onGotBeatOver("87%_0");
    EXPECT_EQ(engine::preferences().getInt("beat_percent"), 87);
    EXPECT_EQ(bests().detail, "[000000]恭喜你成功打败全国[ff0000]所有玩家[-]。\n成为第一名！");
}

TEST_F(ServerTest, AShareIsAlwaysOneToAHundred) {
    const struct {
        int32_t percent, left, score;
        float share;
    } cases[] = {{50, 1000, 500, 25}, {0, 0, 0, 1},          {0, 1000, 500, 1},
                 {50, 0, 500, 100},   {50, 1000, 9000, 100}, {50, 1000, -5, 1}};
    // Results are held between 1 and 100: a score of 9000 would give 50 * 9000 / 1000 = 450 and
    // becomes 100, while -5 would give -0.25 and becomes 1.
    for (const auto& each : cases) {
        RankManager::setBeatInfo(each.percent, each.left);
        EXPECT_FLOAT_EQ(RankManager::getBeatInfo(each.score), each.share) << each.percent << " " << each.left;
    }
}

TEST_F(ServerTest, ReadsTheGamesRanking) {
    start();
    int answers = 0;
    bests().GetGameRank([&] { ++answers; });
    bests().onGotRankInfo(
        R"({"status":1,"data":{"time":93780,"images":"a.png","myrank":{"score":"70","rank":3},
        "rank":[{"uid":"u","nickname":"n","score":90,"rank":1},{"uid":"u"},{"uid":"v","nickname":"n","score":1,"rank":2}]}})");
    EXPECT_EQ(answers, 1);
    // 93780 seconds are 86400 + 2 * 3600 + 3 * 60.
    EXPECT_EQ(bests().overTime, "1天2时3分");
    EXPECT_EQ(bests().userCount, "100000+");
    EXPECT_EQ(bests().mUserInfo.score, "70");
    ASSERT_EQ(bests().rankUsersInfo.size(), 3u);
    EXPECT_EQ(bests().rankUsersInfo[0].score, "90");
    // The second row has nothing but a uid. The list keeps its length of three, yet the complete
    // row after it stays without a userId.
    EXPECT_EQ(bests().rankUsersInfo[2].userId, "");
    for (const char* text : {"", "[]", R"({"status":1})"}) bests().onGotRankInfo(text);
    EXPECT_EQ(answers, 1);
    // A refusal still answers the listener of the first request, whereas a reply that can't be
    // read, or a status of 1 without data, doesn't.
    bests().onGotRankInfo(R"({"status":0})");
    EXPECT_EQ(answers, 2);
    for (const auto& [time, text] : {std::pair{59, ""}, {60, "0天0时1分"}, {-90, ""}})
        EXPECT_EQ(RankManager::GetTimeFormatStr(time), text);
}
