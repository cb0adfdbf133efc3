/*
 * Checks the free ranking client: which requests its cache can answer, how uploads reach a board,
 * and what is left of broken replies. The fixture fills LCFreeRankCache by hand and then tells a
 * cached answer from a request by whether a platform call was made. Cached rows are good until the
 * server time passes their refresh time. Damaged texts go through parsing, caching and lookup in
 * turn, so a bad value accepted early would show in a later step.
 */
#include "game/server/rank/free_rank_api.h"
#include "game/server/rank/free_rank_cache.h"
#include "tests/game/sdk/damaged.h"
#include "tests/game/sdk/platform_test.h"

#include "engine/base/date.h"
#include "engine/base/text.h"
#include "engine/device/device.h"

using namespace game;

struct FreeRanksTest : PlatformTest {
    std::string ranks; // of the last answer
    // Turns an answer into text such as "1: 8 9", the status code followed by the rank numbers. It
    // writes to this fixture, which must outlive requests still open.
    LCFreeRankAPI::Callback<LCFreeRankList> hear = [this](const LCFreeRankList& list) {
        ranks = engine::str(list.StatusCode(), ":");
        for (const LCFreeRankItem& row : list.Ranks) ranks += engine::str(" ", row.RankNum);
    };

    // What a server would say of the ranks from one to another.
    static LCFreeRankList rows(int32_t first, int32_t last, int32_t total, int32_t own,
                               int64_t refresh = 1000) {
        LCFreeRankList list;
        for (int32_t rank = first; rank <= last; ++rank) {
            LCFreeRankItem row;
            row.RankNum = rank;
            list.Ranks.push_back(row);
        }
        list.MyRank.RankNum = own;
        list.TotalRanks = total;
        list.NextRefreshTime = refresh;
        return list;
    }
    // Earlier calls are dropped first, so a call found afterwards belongs to this request. In that
    // case "asked" is returned, because ranks would still show an older answer.
    std::string near(int32_t limit) {
        takeCalls();
        LCFreeRankAPI::GetTop3AndNearRanks("b", limit, hear);
        return takeCalls().empty() ? ranks : "asked";
    }
    std::string page(int32_t first, int32_t limit) {
        takeCalls();
        LCFreeRankAPI::GetRanks("b", first, limit, hear);
        return takeCalls().empty() ? ranks : "asked";
    }
};

TEST_F(FreeRanksTest, KnownPagesComeFromTheCacheUntilTheNextRefresh) {
    EXPECT_EQ(page(1, 3), "asked");
    const LCFreeRankList nine = rows(1, 9, 9, 2);
    LCFreeRankCache::AddCache("b", &nine);
    // A start of 0 is read as rank 1. Nine rows suffice for a page of ten since the board has no
    // more than nine in total.
    EXPECT_EQ(page(0, 10), "1: 1 2 3 4 5 6 7 8 9");
    EXPECT_EQ(page(8, 5), "1: 8 9");
    // Beyond the end of a fully known board the answer is an empty list, with no request made.
    EXPECT_EQ(page(20, 5), "1:");

    const LCFreeRankList more = rows(12, 14, 50, 2);
    LCFreeRankCache::AddCache("b", &more);
    // Ranks 8 to 12 are wanted. The same page came from the cache before, but with a total of 50
    // the missing ranks can no longer be explained by the board's end.
    EXPECT_EQ(page(8, 5), "asked") << "10 and 11 aren't known";
    EXPECT_EQ(page(12, 3), "1: 12 13 14");

    LCFreeRankConfig config;
    // One past the refresh time of 1000 that the rows carry. The next lookup then asks the server
    // and also drops the old board from the cache.
    config.ServerTime = 1001;
    LCFreeRankCache::OnGotServerConfig(&config);
    EXPECT_EQ(page(12, 3), "asked");
    EXPECT_TRUE(LCFreeRankCache::Cache.empty());
}

TEST_F(FreeRanksTest, TopThreeAndNeighbours) {
    LCFreeRankList list = rows(1, 50, 50, 2);
    LCFreeRankCache::AddCache("b", &list);
    // The top three overlap with the neighbours of rank 2, and no row is listed twice. The list
    // ends at 2 + 5 = 7.
    EXPECT_EQ(near(5), "1: 1 2 3 4 5 6 7");
    list = rows(1, 100, 100, -1);
    LCFreeRankCache::AddCache("b", &list);
    // A player without a rank gets the board's last five instead: 100 - 5 + 1 = 96 up to 100.
    EXPECT_EQ(near(5), "1: 1 2 3 96 97 98 99 100");
    // Without this, rows left from the larger lists could still fill the top three. Two rows
    // can't, so the short board is asked for again.
    LCFreeRankCache::Cache.clear();
    list = rows(1, 2, 2, 1);
    LCFreeRankCache::AddCache("b", &list);
    EXPECT_EQ(near(1), "asked");
}

TEST_F(FreeRanksTest, AScoreReachesItsBoard) {
    engine::setClock(engine::DateTime::of(2026, 3, 7, 12));
    const std::string board = "BR_RunScore2019";
    LCFreeRankAPI::GetRankConfig([&](const LCFreeRankConfig& config) {
        ASSERT_EQ(config.OpenRanks.size(), 1u);
        EXPECT_EQ(config.OpenRanks[0].RankType, board);
        ASSERT_EQ(config.OpenRanks[0].Rewards.size(), 3u);
        const auto& second = config.OpenRanks[0].Rewards[1];
        // Both ends of the reward's range in one number: 2 * 10 + 3, for ranks 2 to 3.
        EXPECT_EQ(second.Lv.StartLv * 10 + second.Lv.EndLv, 23);
        EXPECT_EQ(second.Items.at(1), 50);
    });
    frames();
    std::string codes;
    const LCFreeRankAPI::Callback<LCFreeRankUploadResult> upload = [&](const LCFreeRankUploadResult& result) {
        codes += engine::str(result.Reason, ";");
    };
    LCFreeRankAPI::UploadRank(board, 5000000, "", upload);
    LCFreeRankAPI::UploadRank("no board", 5, "", upload);
    // The upload has to be through before the board is requested, otherwise the new score could be
    // absent from it.
    frames();
    LCFreeRankAPI::GetRanks(board, 1, 3, [&](const LCFreeRankList& list) {
        ASSERT_EQ(list.Ranks.size(), 3u);
        EXPECT_EQ(list.Ranks[0].Score, 5000000);
        EXPECT_EQ(list.MyRank.RankNum, 1);
    });
    frames();
    EXPECT_EQ(codes, "SUCCESS;CONFIG_NOT_FOUNT;");
    // With no services there is nobody to wait for, so the upload is answered within the call and
    // no frame is needed.
    engine::bridge::setServices(nullptr);
    LCFreeRankAPI::UploadRank(board, 1, "", upload);
    EXPECT_TRUE(codes.ends_with("INVALID;"));
}

TEST_F(FreeRanksTest, DamagedAnswersLeaveOutWhatIsBroken) {
    // Reward keys are a single rank or a range such as 4-10, and each value is a JSON array packed
    // into a string, hence the escaped quotes.
    const std::string config = R"({"status":1,"msg":"","data":{"time":5,"list":[{"type":"b","cycle_num":1,)"
                               R"("reward_config":{"1":"[\"1_1_100\"]","4-10":"[\"1_2_5\"]"}}]}})";
    const std::string list = R"({"status":1,"data":{"list":[{"rank":1,"uid":"a","score":5},{"uid":"b"}],)"
                             R"("my_info":{"rank":7},"next_flush_time":5,"rank_sum":1}})";
    LCFreeRankList good;
    good.Parse(engine::Json::parse(list));
    EXPECT_EQ(good.Ranks.size(), 1u);
    EXPECT_EQ(good.MyRank.RankNum, 7);
    LCFreeRankItemConfig odd;
    EXPECT_TRUE(odd.Parse(engine::Json::parse(
        R"({"type":"b","reward_config":{"x":"[\"1_1_1\"]","2":"[\"1_1\"]","3":"[\"1_1_1\"]","4-":"[]"}})")));
    // Just "3" survives: "x" is no rank, the entry under "2" lacks its third number, and "4-" has
    // no end. Parse still reports success.
    ASSERT_EQ(odd.Rewards.size(), 1u);
    EXPECT_TRUE(odd.Rewards[0].Lv.IsSingle());
    // Nothing is expected of the variants beyond coming through without a crash, here even with an
    // empty callback.
    for (const std::string& text : damaged(config)) ServerResultCall::Call<LCFreeRankConfig>(text, {});
    for (const std::string& text : damaged(list)) {
        LCFreeRankList changed;
        changed.Parse(engine::Json::parse(text));
        LCFreeRankCache::AddCache("b", &changed);
        // Limits at the edges of int32_t, where adding a rank or a start to the limit could
        // overflow.
        near(2147483647);
        page(-2147483647 - 1, 2147483647);
    }
    EXPECT_EQ(LCFreeRankAPI::RandStr(8).size(), 8u);
}
