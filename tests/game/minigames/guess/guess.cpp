/*
 * Plays the guessing game through its panel's click handlers and checks what is paid, won and
 * kept. A test opens the board through the begin panel, presses start and then guesses star by
 * star, with the chance of the current star overwritten so that the result is known. Handlers are
 * often called twice without a frame between them, since a second tap must neither charge nor pay
 * again. Prices, prizes and saved stars come from the manager's current row.
 */
#include "game/minigames/guess/guess_begin_panel.h"
#include "game/minigames/guess/pao_ma_deng.h"
#include "game/minigames/guess/pu_ke_pai.h"
#include "game/minigames/guess/ui_guess_main_panel.h"
#include "game/minigames/guess/ui_guess_manager.h"
#include "tests/game/minigames/minigame_test.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"

using namespace game;

namespace {

// A chance wins in chance + 1 of 100 tries, so 99 can't lose and -1 can't win.
constexpr int32_t diamonds = 1, coins = 2, always = 99, never = -1;

struct Guess : MinigameTest {
    static UIGuessManager& manager() { return *UIGuessManager::instance; }
    static UIGuessMainPanel& board() { return *UIGuessMainPanel::instance; }
    static GuessConfig& row() {
        return manager().guessConfigList.at(static_cast<size_t>(manager().guessCfgId));
    }

    // A failed ASSERT leaves only this helper and not the test. The second wait lets the lamps'
    // opening run end before the board is used.
    static void open() {
        GuessBeginPanel::Show();
        ASSERT_LT(until([] { return isOpen(UIGuessMainPanel::c_name); }), 200);
        until([] { return !PaoMaDengsBegin::instance->doingPaoMaDengsBegin; });
    }
    // Fixes the result by overwriting the chance of the current star, so curlevel must still be
    // below the number of stars. It returns when the board takes guesses again, after a loss too,
    // where the question is then open.
    static void guess(int32_t chance) {
        board().guesschanceList.at(static_cast<size_t>(board().curlevel)) = chance;
        board().OnBigOrSmallClick(true);
        ASSERT_EQ(board().guessState, GuessState::Choosed);
        until([] { return board().guessState == GuessState::Choosing; });
    }
    static bool asks() { return board().m_AlertPanel.AlertPanelObj->activeSelf(); }
    static void leave() {
        board().OnAlertExitClick();
        seconds(0.1f);
    }
};

}

TEST_F(Guess, KeepsARowForEachVersion) {
    auto& rows = manager().guessConfigList;
    // Row 0 is left alone, so 1 is the first row that is given version 3, and 2 is another valid
    // choice.
    for (size_t i = 1; i < rows.size(); ++i) rows[i].competition_version = 3;
    manager().init(3);
    EXPECT_EQ(manager().guessCfgId, 1);
    EXPECT_EQ(PlayerUtils::GetString("GuessCompetitionVersion.3", ""), "1");
    PlayerUtils::Save("GuessCompetitionVersion.3", "2");
    manager().init(3);
    EXPECT_EQ(manager().guessCfgId, 2);
    // A saved id that can't be used, be it a number or a word, falls back to 1 instead of stopping
    // init.
    for (const char* broken : {"77", "two"}) {
        PlayerUtils::Save("GuessCompetitionVersion.3", broken);
        manager().init(3);
        EXPECT_EQ(manager().guessCfgId, 1) << broken;
    }
}

TEST_F(Guess, TheLastStarWinsThePrize) {
    open();
    const int32_t prize = row().rewarditem_id, before = count(prize), paid = count(diamonds);
    board().OnStartClick();
    const auto stars = static_cast<int32_t>(board().guesschanceList.size());
    for (int32_t i = 0; i < stars; ++i) {
        EXPECT_EQ(count(prize), before);
        guess(always);
    }
    EXPECT_EQ(count(prize), before + 1);
    EXPECT_EQ(count(diamonds), paid - stars * row().use_itemnum);
    EXPECT_TRUE(board().m_BigWinPanel.BigWinPanelObj->activeSelf());
    board().OnBigOrSmallClick(true); // there is no star left
    EXPECT_EQ(board().guessState, GuessState::Choosing);
    // The prize was counted with the last star, so neither closing nor OK may add another;
    // together they only bring the board back to its start.
    board().OnClose();
    board().OnBigWinOKClick();
    EXPECT_EQ(board().guessState, GuessState::ChooseStart);
    EXPECT_EQ(board().curlevel, 0);
    EXPECT_EQ(count(prize), before + 1);
}

TEST_F(Guess, WinsAsOftenAsItsChanceSays) {
    open();
    // Two chances with 1500 tries each make 3000 guesses, and the stock has to last for them all.
    give(diamonds, 5000);
    board().OnStartClick();
    for (const int32_t chance : {0, 49}) {
        int wins = 0;
        constexpr int tries = 1500;
        for (int i = 0; i < tries; ++i) {
            // The previous guess was cut off halfway, so level, pause and state are put back by
            // hand.
            board().curlevel = 0;
            board().gamePause = false;
            board().guessState = GuessState::Choosing;
            board().guesschanceList[0] = chance;
            board().OnBigOrSmallClick(i % 2 == 0);
            const bool isWon = board().guessResult != GuessResult::Lose;
            wins += isWon;
            // A number above 5 is big, and even tries bet on big. A won big bet and a lost small
            // one both need a number above 5, the other two cases 5 or less.
            EXPECT_EQ(board().randNumber > 5, isWon == (i % 2 == 0)) << "the card shows why";
            board().stopRoutines();
        }
        // Chance 49 should win half of the 1500 tries, 750, and 4 percent allows 60 more or fewer.
        EXPECT_NEAR(wins * 100.0 / tries, chance + 1, 4);
    }
}

TEST_F(Guess, ALossIsPaidForAlsoLater) {
    open();
    ASSERT_EQ(row().ifsavestars, "Y");
    board().OnStartClick();
    guess(always);
    guess(never);
    EXPECT_TRUE(asks());
    EXPECT_EQ(board().curlevel, 1);
    leave();
    EXPECT_FALSE(UIGuessMainPanel::instance);

    open();
    EXPECT_EQ(board().curlevel, 1);
    EXPECT_FALSE(asks());
    board().OnStartClick();
    // The unpaid loss outlives the panel: the star is back on opening, but the question only
    // returns with the start.
    EXPECT_TRUE(asks());
    const int32_t before = count(diamonds);
    board().OnAlertContinueClick();
    board().OnAlertContinueClick(); // in the same frame
    EXPECT_EQ(count(diamonds), before - row().coutinue_itemnum);
    EXPECT_FALSE(asks());

    guess(never);
    ItemManager::instance->UseItem(diamonds, count(diamonds));
    board().OnAlertContinueClick();
    EXPECT_TRUE(asks()) << "nothing to pay with";
    leave();
}

TEST_F(Guess, StarsThatArentKeptGo) {
    row().ifsavestars = "N";
    open();
    board().OnStartClick();
    guess(always);
    guess(never);
    leave();
    open();
    board().OnStartClick();
    EXPECT_EQ(board().curlevel, 0);
    EXPECT_FALSE(asks());
}

TEST_F(Guess, TakesOneTapAtATime) {
    open();
    board().OnStartClick();
    const int32_t before = count(diamonds);
    // With each chance at 99 the first tap surely wins, and curlevel is 1 at once, before the card
    // has turned.
    board().guesschanceList.assign(5, always);
    board().OnBigOrSmallClick(true);
    board().OnBigOrSmallClick(false);
    board().OnRefreshClick();
    board().OnClose();
    EXPECT_EQ(count(diamonds), before - row().use_itemnum);
    EXPECT_EQ(board().curlevel, 1);
    EXPECT_FALSE(asks());
    until([] { return board().guessState == GuessState::Choosing; });

    const int32_t rich = count(coins), old = board().guessConfigId;
    board().OnRefreshClick();
    // The second refresh and the guess arrive while the first refresh runs, so just one
    // RefreshCostNum is taken.
    board().OnRefreshClick();
    board().OnBigOrSmallClick(true);
    until([] { return board().guessState == GuessState::ChooseStart; });
    EXPECT_EQ(count(coins), rich - board().RefreshCostNum);
    EXPECT_NE(board().guessConfigId, old);
    EXPECT_EQ(board().m_RewardInfo.RewardItem->color.a, 1);
}

TEST_F(Guess, CardsGoFromAceToTen) {
    open();
    const auto card = board().object().getBelow<PuKePai>();
    card->ShowNum(1, PuKePai::GetHuaSeColor(0));
    EXPECT_EQ(card->number1->text, "A");
    EXPECT_EQ(card->number2->color, engine::Color(1, 0, 0, 1));
    for (int i = 0; i < 300; ++i) {
        engine::frame::advance(1.0f / 60);
        const std::string& face = card->number1->text;
        // Any face that isn't a number, apart from A, makes stoi throw and so fails the test as
        // well.
        EXPECT_TRUE(face == "A" || (std::stoi(face) >= 2 && std::stoi(face) <= 10)) << face;
    }
}
