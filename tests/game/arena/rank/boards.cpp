// The rank boards and the nickname, as one meets them from the title.
#include "game/app/packs/ui_universa_un_net.h"
#include "game/arena/rank/ui_change_name.h"
#include "game/arena/rank/ui_rank.h"
#include "game/arena/rank/ui_rank_item.h"
#include "game/core/helper/game_helper.h"
#include "game/core/values/player_utils.h"
#include "game/sdk/user.h"
#include "game/sdk/wqzsdk.h"
#include "game/server/rank/common_rank.h"
#include "game/ui/localisation/language_manager.h"
#include "tests/game/menu/title/title_test.h"

#include "engine/base/text.h"
#include "engine/ui/input_field.h"
#include "engine/ui/text.h"

using namespace game;

namespace {

// Shared ground for the tests of both boards. Both switches that TearDown puts back live outside
// the fixture, so a test that takes the network away or claims little memory would otherwise pass
// that on to the next one.
struct Boards : TitleTest {
    void SetUp() override { begin(); }
    void TearDown() override {
        engine::device().networkOverride.reset();
        GameHelper::s_isLowRAM = false;
    }

    // A screen that was never shown has no instance, and a closed one may still have its own, so
    // both are checked.
    template <class Screen> static bool isOpen() {
        return Screen::instance && Screen::instance->object().isActive();
    }
    // Hands the reply straight to the board's callback. No server takes part, so a test can feed
    // it any text, however broken. UIRank must have been shown before.
    static void read(const std::string& reply) {
        auto board = std::make_shared<CommonRankData>();
        board->data = reply;
        UIRank::instance->GetRankDataCallBack(board);
    }
    // Places count from 1, the list from 0. A place beyond the list throws out of at() instead of
    // reading past the end.
    static UIRankItem& row(size_t place) {
        return *UIRank::instance->m_RankItemList.at(place - 1)->get<UIRankItem>();
    }
    // Types a name and confirms it. The 0.2 seconds give the answer time to come before the caller
    // looks at the result.
    static void confirm(const std::string& name) {
        UIChangeNameP::instance->inputText->text = name;
        UIChangeNameP::instance->SetUsrName();
        seconds(0.2f);
    }
    static bool hasName() { return PlayerUtils::GetInt("isChangeName", 0) == 1; }
};

// Builds a list whose scores fall as the places rise: row 4 has the score "996" in quotes and the
// rank 4 as a bare number. The tests below cut single rows out of shape by searching for exactly
// these texts.
std::string rows(int count) {
    std::string list;
    for (int i = 1; i <= count; ++i)
        list += engine::str(i > 1 ? "," : "", R"({"uid":"u)", i, R"(","nickname":"玩家)", i, R"(","score":")",
                            1000 - i, R"(","rank":)", i, "}");
    return "[" + list + "]";
}

// Puts the parts in as raw text, without checking them, so that a case can also pass something
// that is no list, no object or no number.
std::string answer(const std::string& list, const std::string& own = "{}",
                   const std::string& next = "1000000000") {
    return R"({"status":"1","showNum":60,"nextTime":)" + next + R"(,"data":)" + list + R"(,"myRank":)" + own +
           "}";
}

std::string own(int score, int rank) {
    return engine::str(R"({"uid":"me","nickname":"Me","score":)", score, R"(,"rank":)", rank, "}");
}

}

// All replies go to the same board one after the other, so the order of the cases matters: where a
// reply brings no usable place of the player's own, the labels must still show those of an earlier
// case.
TEST_F(Boards, ReadWhatCanBeReadOfAnAnswer) {
    UIRank::Show(false, false);
    const std::string none = GameHelper::GetStrByKey("KeyNoRankData");
    struct Case {
        std::string reply;
        size_t rows;
        std::string place, score;
    } const cases[]{
        {answer(rows(20), own(500, 37)), 20, "37", "500"},
        {answer(rows(150)), 100, "37", "500"},
        {answer(rows(3), own(-1, -1)), 3, none, GameHelper::GetStrByKey("KeyNoRankScore")},
        {answer(rows(3), own(7, 2)), 3, "2", "7"},
        {answer(rows(3), own(0, 5)), 3, none, GameHelper::GetStrByKey("KeyNoRankScore")},
        {answer(engine::replaceAll(rows(9), R"(,"rank":5)", ""), own(7, 2)), 4, "2", "7"},
        {answer(engine::replaceAll(rows(9), "\"996\"", "\"9.5\""), own(7, 2)), 3, "2", "7"},
        {"", 3, "2", "7"},
        {answer("7", R"({"score":"x","rank":1})", "\"soon\""), 0, "2", "7"},
        {R"({"status":"1"})", 0, "2", "7"},
        {answer(rows(2), "[]"), 2, "2", "7"},
        {R"({"status":"0","data":)" + rows(2) + "}", 0, "2", "7"},
        {answer(rows(2)), 2, "2", "7"},
        {"<html>", 0, "2", "7"},
    };
    UIRank& board = *UIRank::instance;
    for (const Case& each : cases) {
        read(each.reply);
        EXPECT_EQ(board.m_RankItemList.size(), each.rows) << each.reply.substr(0, 200);
        EXPECT_EQ(board.textMyRank->text, each.place) << each.reply.substr(0, 200);
        EXPECT_EQ(board.textMyScore->text, each.score) << each.reply.substr(0, 200);
        // The first reply sets this time. It has to survive the later ones that carry "soon" or no
        // time whatever.
        EXPECT_EQ(board.m_OverTime, 1000000000);
    }
}

TEST_F(Boards, PutARowBelowTheOther) {
    UIRank::Show(false, false);
    read(answer(rows(20)));
    const UIRank& board = *UIRank::instance;
    // Each row is 100 high, so 20 rows need 2000, and the twentieth starts 19 * 100 = 1900 below
    // the top.
    EXPECT_EQ(board.transItemFather->rect().height, 2000);
    EXPECT_EQ(board.m_RankItemList[19]->name(), "item_20");
    EXPECT_EQ(board.m_RankItemList[19]->localPosition(), Vector3(0, -1900, 0));
    EXPECT_TRUE(board.m_RankItemList[19]->isActive());
    EXPECT_EQ(row(20).textRank->text, "20");
    EXPECT_EQ(row(20).textScore->text, "980");
    // The list says "玩家20". In English the prefix is replaced, while under Indonesian, below, the
    // name stays as it came.
    EXPECT_EQ(row(20).textName->text, "Player20");
    languageManager::instance->curLanguageType = engine::Language::Indonesian;
    EXPECT_EQ(UIRankItem::getNickname("玩家20"), "玩家20");
    // TearDown doesn't touch the language, so it is put back here.
    languageManager::instance->curLanguageType = engine::Language::English;
}

// Goes the player's way: scores are stored for both boards, SetRankData sends them on, and the
// button on the title asks for a name before it shows the board.
TEST_F(Boards, ShowThePlayersOwnPlaceUnderHisName) {
    CommonRank::Instance()->SetRanks("BR_RunScore2019", 950000, "", {});
    CommonRank::Instance()->SetRanks("Brimble_PKSco", 2000, "", {});
    DataController::instance->SetRankData();
    seconds(0.5f);
    SelectModelUI::Show();
    SelectModelUI::instance->OnRankUIShow();
    ASSERT_TRUE(isOpen<UIChangeNameP>());
    EXPECT_FALSE(isOpen<UIRank>());
    // A blank name must neither close the screen nor be saved.
    for (const char* bad : {"", "  "}) confirm(bad);
    EXPECT_TRUE(isOpen<UIChangeNameP>());
    EXPECT_FALSE(hasName());

    // Latin, Cyrillic and Japanese letters together have to reach the row of the board unchanged.
    UIChangeNameP::instance->inputText->text = "Łukasz Ёж 星ほし";
    UIChangeNameP::instance->SetUsrName();
    // Confirmed a second time before the first answer is in. The name must still be saved and the
    // board opened as after a single tap.
    UIChangeNameP::instance->SetUsrName();
    seconds(1);
    EXPECT_TRUE(hasName());
    EXPECT_FALSE(isOpen<UIChangeNameP>());
    ASSERT_TRUE(isOpen<UIRank>());
    EXPECT_EQ(row(1).textName->text, "Łukasz Ёж 星ほし");
    EXPECT_EQ(UIRank::instance->textMyRank->text, "1");
    EXPECT_EQ(UIRank::instance->PlayerObj.size(), 3u);
    UIRank::instance->OnClose();
    SelectModelUI::instance->OnRankUIShow();
    EXPECT_TRUE(isOpen<UIRank>()) << "asked once";
    UIRank::instance->OnClose();

    // The other board reads its own score, the 2000 stored above and not the 950000.
    PKUIRank::Show(false, true);
    seconds(0.5f);
    EXPECT_EQ(PKUIRank::instance->textMyScore->text, "2000");
}

// With true as its second argument, Show asks for a name first as long as none is saved. Closing
// that screen without a name still leads to the board, but the next visit asks again.
TEST_F(Boards, ARefusedOrMissingNameIsAskedForAgain) {
    DataController::instance->SetRankData();
    seconds(0.5f);
    UIRank::Show(false, true);
    const std::string refused =
        engine::Json::parse(engine::files::read("content/Platform/account.json").value())["refusedNames"]
            .items()
            .at(0)
            .toText();
    // The upper case form is tried as well, because a refused name must not get through by a
    // change of case.
    for (const std::string& name : {refused, engine::toUpper(refused)}) {
        confirm(name);
        EXPECT_TRUE(isOpen<UIChangeNameP>()) << name;
        EXPECT_FALSE(hasName()) << name;
    }
    UIChangeNameP::instance->OnClose();
    seconds(0.5f);
    EXPECT_TRUE(isOpen<UIRank>());
    UIRank::instance->OnClose();
    UIRank::Show(false, true);
    EXPECT_TRUE(isOpen<UIChangeNameP>());
}

TEST_F(Boards, ANameThatComesAfterTheScreenHasGoneIsKept) {
    GameHelper::s_isLowRAM = true;
    DataController::instance->SetRankData();
    seconds(0.5f);
    // The screen is closed while the name is still on its way. The answer has to save the name and
    // open the board without it. The second round does the same with a name already saved.
    for (int round = 0; round < 2; ++round) {
        UIChangeNameP::Show(false);
        UIChangeNameP::instance->inputText->text = "Mika";
        UIChangeNameP::instance->SetUsrName();
        UIChangeNameP::instance->OnClose();
        seconds(1);
        EXPECT_TRUE(hasName());
        ASSERT_TRUE(isOpen<UIRank>());
        EXPECT_EQ(UIRank::instance->m_RankItemList.size(), 20u);
        UIRank::instance->OnClose();
        seconds(0.5f);
        EXPECT_FALSE(isOpen<UIRank>());
    }
}

TEST_F(Boards, NeedANetwork) {
    engine::device().networkOverride = engine::Network::None;
    // Both boards must show the notice in their own place. It is closed after each, so that the
    // second check can't pass on the notice of the first.
    for (void (*show)(bool, bool) : {&UIRank::Show, &PKUIRank::Show}) {
        show(false, false);
        EXPECT_TRUE(isOpen<UIUniversaUnNet>());
        UIUniversaUnNet::instance->OnClose();
        seconds(0.5f);
    }
    EXPECT_FALSE(isOpen<UIRank>());
    EXPECT_FALSE(isOpen<PKUIRank>());
}

// One screen stays in use for three tries that differ in one condition at a time: no board
// fetched, then a board under the "domestic" profile, then the same board under "gp". Only the
// last try saves the name.
TEST_F(Boards, ANameNeedsABoardAndAShopThatTakesIt) {
    UIChangeNameP::Show(false);
    confirm("Mika");
    EXPECT_FALSE(hasName()) << "no board was fetched yet";
    DataController::instance->SetRankData();
    seconds(0.5f);
    engine::useProfile("domestic");
    confirm("Mika");
    EXPECT_FALSE(hasName());
    engine::useProfile("gp");
    confirm("Mika");
    EXPECT_TRUE(hasName());
}
