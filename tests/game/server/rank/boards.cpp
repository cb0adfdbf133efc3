/*
 * Covers the common leaderboards, the texts exchanged for player against player, and the
 * competition data. Requests are normally answered in a later frame, so the tests ask, let frames
 * pass and then compare what their listeners gathered. In the editor, where no object could
 * receive a reply, the listeners are called during the request itself with empty or -1 values. Odd
 * replies are given directly to the parsing functions, which shows what is kept of a partly
 * readable text.
 */
#include "game/core/helper/game_helper_hooks.h"
#include "game/server/rank/common_pvp_rank.h"
#include "game/server/rank/common_rank.h"
#include "game/server/rank/competition_manager.h"
#include "tests/game/server/server_test.h"

using namespace game;

// The listener writes into a local by reference, so the answer has to arrive within the frames run
// here. If none comes, the caller gets a default board without a myRank, which the test asserts
// before going on.
static CommonRankData boardOf(const std::string& name) {
    CommonRankData board;
    CommonRank::Instance()->getNearRanks(name, 2, [&](const CommonRankData& data) { board = data; });
    PlatformTest::frames();
    return board;
}

TEST_F(ServerTest, ARunsEndIsOnTheBoardAmongRivals) {
    // The score is set inside playAndKill and read after a second start, so the board has to be
    // built from what outlasted the first game.
    playAndKill([&] {
        start();
        GameHelper::BridgeGP_setRanks("BR_RunDistance", 600);
        frames();
    });
    start();
    const CommonRankData board = boardOf("BR_RunDistance");
    ASSERT_TRUE(board.myRank);
    EXPECT_EQ(board.myRank->score, 600);
    // Two neighbours on either side and the player make 2 * 2 + 1 = 5 rows. The highest score
    // comes first, which puts the player at index 2.
    ASSERT_EQ(board.ranks.size(), 5u);
    EXPECT_EQ(board.ranks[2].uid, board.myRank->uid);
    EXPECT_GT(board.ranks[1].score, 600);
    EXPECT_LT(board.ranks[3].score, 600);
    EXPECT_GT(board.nextSettleTime, 0);
}

TEST_F(ServerTest, ReadsRowsOfAllSorts) {
    // Numbers may come as text, as the period does, and nextTime is too large for 32 bits. An
    // array in place of the myRank object counts as no rank, and the bare 3 among the rows is
    // passed over, leaving two.
    const CommonRankData board =
        CommonRank::ParseCommonRankData(R"({"period":"7","nextTime":99999999999,"myRank":[],
        "data":[{"uid":5,"rank":"x","score":"1.5","info":{"a":1}},3,{"nickname":"n","score_ext":"x","info":5}]})");
    EXPECT_FALSE(board.myRank);
    EXPECT_EQ(board.period, 7);
    EXPECT_EQ(board.nextSettleTime, 99999999999);
    ASSERT_EQ(board.ranks.size(), 2u);
    // A value that is there but unreadable becomes 0, like the rank "x"; one that is absent
    // becomes -1, like score_ext here.
    EXPECT_EQ(board.ranks[0].ToString(), "用户ID => 5\n昵称 => \n名次 => 0\n分数 => 1.5\n其他 => -1\n");
    // Whatever JSON stands in info is kept as its text, be it an object or a number.
    EXPECT_EQ(board.ranks[0].info, R"({"a":1})");
    EXPECT_EQ(board.ranks[1].ToString(), "用户ID => \n昵称 => n\n名次 => -1\n分数 => -1\n其他 => 0\n");
    EXPECT_EQ(board.ranks[1].info, "5");
}

TEST_F(ServerTest, EachWhoAsksGetsAnAnswer) {
    start();
    std::string heard;
    const Ref<CommonRank> ranks = CommonRank::Instance();
    // All three requests are open before a frame runs, so each answer has to find its own
    // listener.
    ranks->GetRanks("BR_RunDistance", 3, "", [&](const CommonRankData&) { heard += "first "; });
    ranks->GetRanks("Brimble_PKSco", 3, "", [&](const CommonRankData&) { heard += "second "; });
    ranks->SetRanks("Brimble_PKSco", 120, "", [&](float score, float ext, const std::string& reply) {
        heard += engine::str(score, "/", ext, reply.empty() ? " none" : " ");
    });
    frames();
    // The upload gave no extra score, hence the -1, and its reply text isn't empty.
    EXPECT_EQ(heard, "first second 120/-1 ");
}

TEST_F(ServerTest, PlayersAgainstPlayersGetTextsAsTheyCome) {
    start();
    const Ref<CommonPVPRank> ranks = CommonPVPRank::Instance();
    std::string heard;
    const auto listen = [&](const std::string& text) {
        // Replies without a data field are noted as "-", so the order of the answers stays
        // visible.
        heard += engine::Json::parse(text).getText("data", "-") + ";";
    };
    // The archive and the rank are both set before the frames run; the next request then reads
    // back the archive just stored.
    ranks->SetPvpArchive("my deeds", listen);
    ranks->GetPvpArchive("Brimble_PKSco", listen);
    ranks->SetPvpRank("Brimble_PKSco", 50, listen);
    ranks->checkCommonFilter("name", "{}", listen);
    ranks->getCommonPVPData("a", CommonPVPRank::Params{{"b", "c"}}, listen);
    // The parameters travel as one JSON text within the call, which is why their quotes are
    // escaped.
    EXPECT_TRUE(engine::contains(takeCalls(), R"(getCommonDataT("a", "{\"b\":\"c\"}", )"));
    frames();
    EXPECT_EQ(heard, "-;my deeds;50;-;-;");
    // No listener waits under these: the texts have no action code, an empty one, or one that was
    // never asked for.
    for (const char* text : {"", "[]", R"({"actionCode":""})", R"({"actionCode":"z"})"})
        ranks->OnGetCommonPVPDataCallback(text);
    EXPECT_EQ(heard, "-;my deeds;50;-;-;");
}

TEST_F(ServerTest, WhatCantBeSentIsAnsweredAtOnce) {
    startInEditor(); // there is no test module
    ASSERT_FALSE(SceneObject::find("SDKLinkUI")) << "nobody could hear an answer";
    std::string heard;
    const auto onBoard = [&](const CommonRankData& board) {
        heard += engine::str("board ", board.ranks.size(), board.data, ";");
    };
    const auto onText = [&](const std::string& text) { heard += text + ";"; };
    const size_t objects = SceneObject::roots().size();
    CommonRank::Instance()->SetRanks("a", 5, "", [&](float score, float ext, const std::string& reply) {
        heard += engine::str(score, ext, reply, ";");
    });
    CommonRank::Instance()->GetRanks("a", 5, "", onBoard);
    CommonRank::Instance()->GetRankR100("a", "", onBoard);
    CommonRank::Instance()->getNearRanks("a", 5, onBoard);
    CommonPVPRank::Instance()->GetPvpRival("a", "b", onText);
    CommonPVPRank::Instance()->getCommonPVPData("a", {}, onText);
    CommonPVPRank::Instance()->checkCommonFilter("a", "", onText);
    // Compared before any frame runs. In order: -1 twice and no reply for the upload, three boards
    // without rows, an empty rival text, a reply naming just its action, and an empty filter text.
    EXPECT_EQ(heard, R"(-1-1;board 0;board 0;board 0;;{"actionCode":"a"};;)");
    frames();
    EXPECT_EQ(SceneObject::roots().size(), objects) << "nobody waits for an answer";
}

TEST_F(ServerTest, NoCompetitionRunsYet) {
    start();
    int nothings = 0;
    // Adds one for each null answer, which is what a listener gets while no competition is known.
    const auto listen = [&](const std::shared_ptr<CompetitionData>& data) { nothings += !data; };
    const Ref<CompetitionManager> competition = CompetitionManager::Instance();
    competition->getCompetitionData(listen);
    EXPECT_EQ(nothings, 1);
    GameDataManager::setVal(G_DataType::Score_Game, 1000);
    // The three shares are summed before they are applied: 1000 * (1 + 0.5 + 0.25 + 0.25) = 2000.
    competition->addCompetitionData({}, 0.5f, 0.25f, 0.25f);
    EXPECT_EQ(count(R"("vipAdd":0.25,"distance":0,"totalScore":2000,"totalTime":0})"), 1);

    std::shared_ptr<CompetitionData> got;
    competition->comptitionCallback = [&](const auto& data) { got = data; };
    // The time is text and is read as 60, false in place of myrank gives no own rank, and of the
    // three rows just the complete one is kept.
    competition->onGotCompetitionData(R"({"status":1,"data":{"time":"60","id":5,"myrank":false,
        "rank":[{"uid":"a","nickname":"n","score":9,"rank":"1"},{"rank":"x"},{"score":1,"rank":2}]}})");
    ASSERT_TRUE(got);
    EXPECT_EQ(got->overTime, 60);
    EXPECT_FALSE(got->mRankInfo);
    EXPECT_EQ(got->otherRankInfos.size(), 1u);
    // On the first pass got still holds the data from above, so finding null there proves that the
    // callback ran with nothing and wasn't merely skipped.
    for (const char* text : {"", R"({"status":"0","data":{"id":1}})", R"({"status":1,"data":{}})"}) {
        competition->onGotCompetitionData(text);
        EXPECT_FALSE(got) << text;
    }
}
