/*
 * Tests the turn-based arena from signing up to leaving a level. The progress, the opponent and
 * the won bonuses are static in TurnBasedData, so one screen leaves them there for the next. The
 * tests call the button handlers on each screen's instance and let time run until its locks open.
 * Entering and leaving a level only adds to the counters of Ways, which makes it visible when a
 * double tap would enter, pay or leave twice.
 */
#include "game/arena/screens/game_over_turn_based.h"
#include "game/arena/screens/turn_based_data.h"
#include "game/arena/screens/ui_turn_based.h"
#include "game/arena/screens/ui_turn_based_arena.h"
#include "game/arena/screens/ui_turn_based_registered.h"
#include "game/arena/screens/ui_turn_based_vs.h"
#include "game/arena/screens/ui_turn_based_vs_failure.h"
#include "game/arena/screens/ui_turn_based_vs_win.h"
#include "game/core/tables/game_data_manager.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/levels/bridge/level_model_interface.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_message.h"
#include "tests/game/minigames/minigame_test.h"

#include "engine/render/texture.h"
#include "engine/ui/input_field.h"
#include "engine/ui/text.h"

#include <set>

using namespace game;

namespace {

// Counts the ways into a level and out of it.
struct Ways : LevelModelInterface {
    // Static, so that the tests can read them after the object has been handed to the controller.
    static inline int entered = 0, left = 0;
    void EnterModelLevel() override { ++entered; }
    void OnGameOver(int32_t) override { ++left; }
    void clearFishData() override {}
};

struct Arena : MinigameTest {
    void SetUp() override {
        MinigameTest::SetUp();
        // From here on no real level is entered or left, only counted.
        ModelLevelUIController::setModelLevelImpl(std::make_shared<Ways>());
    }
    // Fills in what the sign-up screen would store, for tests that begin at the match.
    static void signUp() {
        TurnBasedData::setS_name("Maple");
        TurnBasedData::setS_stringBigImage("2");
    }
    // The current level is kept in two places, in the manager and in the game data. Both are set,
    // as they are when a match begins.
    static void play(int32_t level) {
        ModelLevelManager::instance().setCurLevelID(level);
        GameDataManager::setVal(G_DataType::Game_Level, level);
    }
    static UITurnBasedVS& match() { return *UITurnBasedVS::instance; }
    static void meet() {
        UITurnBasedVS::Show();
        // The screen is locked while it counts down and uncovers the opponent. A failed ASSERT
        // leaves only this helper, so the calling test would still run on.
        ASSERT_LT(until([] { return !match().m_isLock; }), 400);
    }
};

}

// ---------------------------------------------------------------- what it knows

TEST_F(Arena, LeaguesEndWithTheFifth) {
    EXPECT_EQ(TurnBasedData::s_stringDefaultName.size(), 634u);
    EXPECT_EQ(TurnBasedData::s_stringDefaultrRegion.size(), 34u);
    std::set<std::string> names;
    // Five wins make a league, and progress stops at 20: 12 wins give league 2, 20 and 25 wins
    // both give league 4. That makes five different names over the 26 rounds.
    for (int wins = 0; wins <= 25; ++wins) {
        EXPECT_EQ(TurnBasedData::s_progress(), std::min(wins, 20));
        EXPECT_EQ(TurnBasedData::s_level(), std::min(wins, 20) / 5);
        names.insert(TurnBasedData::s_levelInfo().second);
        TurnBasedData::addProgress();
    }
    EXPECT_EQ(names.size(), 5u);
    // addProgress never gets this far, so 30 has to be set directly. It stands for a league beyond
    // the fifth, which must still get an answer.
    TurnBasedData::setS_progress(30);
    EXPECT_EQ(TurnBasedData::s_levelInfo().first, "");
}

TEST_F(Arena, OpponentsAreAsStrongAsTheLeague) {
    ASSERT_EQ(TurnBasedData::listData.size(), 5u);
    for (const TurnBasedPlayerVS& row : TurnBasedData::listData) {
        // Choosing the opponent's item also draws his attack and health from the row of the
        // present league. The lower bound can be drawn, the upper one can't.
        TurnBasedData::setS_itemIDVS(103);
        EXPECT_GE(TurnBasedData::s_attack, row.attackMin);
        EXPECT_LT(TurnBasedData::s_attack, row.attackMax);
        EXPECT_GE(TurnBasedData::s_enmeyHP, row.HPMin);
        EXPECT_LT(TurnBasedData::s_enmeyHP, row.HPMax);
        // Five more wins move on to the next league and so to the next row.
        TurnBasedData::setS_progress(TurnBasedData::s_progress() + 5);
    }
    TurnBasedData::listData.resize(3);
    // Lowest and highest health are both 800, so the draw can only give 800 and shows which row
    // was used.
    TurnBasedData::listData[2] = {7, 7, 800, 800, 1, 1};
    TurnBasedData::setS_itemIDVS(103);
    EXPECT_EQ(TurnBasedData::s_enmeyHP, 800) << "the last row serves all higher leagues";
    // With no rows there is nothing to draw from: the item still changes to 104, but the health
    // stays at the 800 of the draw before.
    TurnBasedData::listData.clear();
    TurnBasedData::setS_itemIDVS(104);
    EXPECT_EQ(TurnBasedData::s_enmeyHP, 800);
    EXPECT_EQ(TurnBasedData::s_itemIDVS(), 104);
}

// ---------------------------------------------------------------- to a match

TEST_F(Arena, KeepsTheDrawnNameAndThePortrait) {
    const auto screen = [] { return UITurnBasedRegistered::instance; };
    UITurnBasedRegistered::Show();
    ASSERT_EQ(screen()->m_listCard.size(), 3u);
    screen()->OnClose();
    seconds(1);
    // Closing the screen is not signing up.
    EXPECT_FALSE(TurnBasedData::s_isRegistered());
    UITurnBasedRegistered::Show();
    // Going back from the first of three cards leads round to the last, index 2.
    screen()->OnClickPrevious();
    EXPECT_EQ(screen()->m_index, 2);
    EXPECT_TRUE(screen()->m_listCard[2]->m_objectName->isActive());
    EXPECT_FALSE(screen()->m_listCard[0]->m_objectName->isActive());
    const std::string name = screen()->m_stringName;
    // Typed text doesn't count. The name drawn by the screen is the one that is stored.
    screen()->m_inputFieldName->text = "typed";
    screen()->OnClickRegistered();
    // The first tap has settled it. If the card could still change, this would go on from index 2
    // to 0 and the portrait would no longer be "3", which is index 2 plus one.
    screen()->OnClickNext();
    screen()->OnClickRegistered();
    EXPECT_EQ(TurnBasedData::s_name(), name);
    EXPECT_EQ(TurnBasedData::s_stringBigImage(), "3");
    seconds(1);
    EXPECT_FALSE(isOpen(UITurnBasedRegistered::c_name));
    for (int visit = 0; visit < 2; ++visit) {
        EXPECT_TRUE(isOpen(UITurnBasedArena::c_name));
        EXPECT_EQ(UITurnBasedArena::instance->m_listCard.size(), 5u);
        UITurnBasedArena::instance->OnClose();
        // Once signed up, the sign-up screen gives way to the arena at once, which the second
        // visit then finds open.
        UITurnBasedRegistered::Show();
        EXPECT_FALSE(isOpen(UITurnBasedRegistered::c_name));
    }
}

TEST_F(Arena, RubsTheOpponentFreeAndBegins) {
    signUp();
    UITurnBasedVS::Show();
    // The share of the cover that is still fully opaque: 1 while nothing is rubbed away, 0 when
    // the opponent is free.
    const auto hidden = [] {
        int solid = 0;
        for (const engine::Color32& pixel : match().m_texRender->pixels()) solid += pixel.a == 255;
        return static_cast<float>(solid) / static_cast<float>(match().m_texRender->pixels().size());
    };
    for (const char* number : {"3", "2", "1"}) {
        // Each number stands for a second and is looked at in its middle. The taps on start and
        // close come during the lock and must change nothing.
        seconds(0.5f);
        EXPECT_EQ(match().m_textTime->text, number);
        EXPECT_EQ(hidden(), 1);
        match().OnClickStart();
        match().OnClose();
        seconds(0.5f);
    }
    // 3.9 seconds in, the rubbing is about halfway, hence the wide bounds.
    seconds(0.9f);
    EXPECT_EQ(match().m_textRoleNameVS->text, TurnBasedData::s_nameVS());
    EXPECT_GT(hidden(), 0.2f);
    EXPECT_LT(hidden(), 0.8f);
    until([] { return !match().m_isLock; });
    EXPECT_EQ(hidden(), 0);
    // Nobody taps start here. The match begins by itself between 2.4 and 2.6 seconds after the
    // lock opens.
    seconds(2.4f);
    EXPECT_EQ(Ways::entered, 0);
    seconds(0.2f);
    EXPECT_EQ(Ways::entered, 1);
    EXPECT_FALSE(isOpen(UITurnBasedVS::c_name));
    EXPECT_EQ(ModelLevelManager::instance().CurLevelID(), 520);
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Level), 520);
}

TEST_F(Arena, EntersAMatchOnceOrNotAtAll) {
    signUp();
    meet();
    match().OnClickStart();
    match().OnClickStart();
    match().OnClose();
    seconds(4);
    EXPECT_EQ(Ways::entered, 1);
    // The other way round: closing comes first, so neither the later tap nor the automatic start
    // may enter.
    meet();
    match().OnClose();
    match().OnClickStart();
    seconds(4);
    EXPECT_EQ(Ways::entered, 1) << "closed before it began";
    EXPECT_FALSE(isOpen(UITurnBasedVS::c_name));
}

// ---------------------------------------------------------------- after it

TEST_F(Arena, AWonLevelPaysOnceWhateverIsTapped) {
    play(504);
    // Entries are divided by "#" and hold the item, the amount and a chance: 200 of item 2 and 3
    // of item 24 at 100 are paid each time, item 22 at 0 never.
    ModelLevelManager::instance().getModelLevelMessage()->dropItem = "2_200_100#24_3_100#22_1_0";
    const int32_t coins = count(2), pieces = count(24), others = count(22);
    const auto wait = [] { until([] { return !GameOverTurnBased::instance->m_isLockSuccess; }); };
    // Three ways to leave: closing at once, tapping the reward too early and then twice, and
    // taking the reward before closing twice.
    void (*const ways[])(GameOverTurnBased&, void (*wait)()) = {
        [](GameOverTurnBased& screen, auto) { screen.OnClose(); },
        [](GameOverTurnBased& screen, auto wait) {
            screen.OnGetReward(); // the box is still closed
            EXPECT_FALSE(screen.m_isLockClose);
            wait();
            screen.OnGetReward();
            screen.OnGetReward();
        },
        [](GameOverTurnBased& screen, auto wait) {
            wait();
            screen.OnGetReward();
            seconds(0.5f);
            screen.OnClose();
            screen.OnClose();
        },
    };
    int times = 0;
    for (const auto leave : ways) {
        SCOPED_TRACE(++times);
        GameOverTurnBased::Show(true);
        // Already paid when the screen appears, before any tap. After the third round that makes
        // 600 coins and 9 pieces, so a tap that paid again would show in the next round.
        EXPECT_EQ(count(2), coins + 200 * times);
        EXPECT_EQ(count(24), pieces + 3 * times);
        EXPECT_EQ(count(22), others);
        leave(*GameOverTurnBased::instance, wait);
        seconds(3);
        EXPECT_EQ(Ways::left, times);
        EXPECT_FALSE(isOpen(GameOverTurnBased::c_name));
    }
    // Only the level that was played counts as done.
    EXPECT_TRUE(ModelLevelManager::isTurnBasedOver(TypeLevelSpecial::回合游戏504));
    EXPECT_FALSE(ModelLevelManager::isTurnBasedOver(TypeLevelSpecial::回合游戏503));
}

TEST_F(Arena, AWonMatchGivesAWinAndACard) {
    play(520);
    for (int wins = 1; wins <= 12; ++wins) {
        GameOverTurnBased::Show(true);
        EXPECT_EQ(TurnBasedData::s_progress(), wins);
        // Both handlers are called in a row, yet one win may give only one card.
        UITurnBasedVSWin::instance->OnClickGetReward();
        UITurnBasedVSWin::instance->OnClose();
        seconds(0.3f * static_cast<float>(wins)); // the eraser is still at work, later no more
        // A card adds one either to health or to attack, so the two together must equal the wins.
        EXPECT_EQ(TurnBasedData::s_addHP() + TurnBasedData::s_addAttack(), wins);
        UITurnBasedVSWinGetReward::instance->OnClose();
        UITurnBasedVSWinGetReward::instance->OnClose();
        seconds(1);
        EXPECT_EQ(Ways::left, wins);
    }
    // Twelve cards have to include both kinds.
    EXPECT_GT(TurnBasedData::s_addHP(), 0);
    EXPECT_GT(TurnBasedData::s_addAttack(), 0);
}

TEST_F(Arena, ALostFightOffersHelp) {
    // An ordinary turn-based level and a match end in the same screen when lost.
    for (const int32_t level : {505, 520}) {
        play(level);
        GameOverTurnBased::Show(false);
        ASSERT_TRUE(isOpen(UITurnBasedVSFailure::c_name));
        UITurnBasedVSFailure::instance->OnClickUpgradeInGame();
        EXPECT_TRUE(isOpen("UpgradeInGame"));
        // The upgrade opens on top, and the failure screen has to be there still when the player
        // returns from it.
        EXPECT_TRUE(isOpen(UITurnBasedVSFailure::c_name));
        UITurnBasedVSFailure::instance->OnClose();
        UITurnBasedVSFailure::instance->OnClose();
        seconds(1);
    }
    EXPECT_EQ(Ways::left, 2);
    EXPECT_EQ(TurnBasedData::s_progress(), 0);
}

// ---------------------------------------------------------------- who fights

TEST_F(Arena, TheHeroOfThePageFights) {
    int starts = 0;
    RoleManager& family = RoleManager::instance();
    UITurnBased::Show([&] { ++starts; });
    const auto screen = [] { return UITurnBased::instance; };
    const int32_t heroes = family.getRoleCount();
    EXPECT_EQ(screen()->m_index, 1);
    screen()->OnClickPre();
    EXPECT_EQ(screen()->m_roleAttr->showIndex, heroes);
    screen()->OnClickStartGame();
    EXPECT_EQ(starts, 0) << "he isn't owned";
    EXPECT_TRUE(isOpen(UITurnBased::c_name));
    // Now he is owned. The second of the two taps must not call the start again.
    give(screen()->m_roleAttr->itemID, 1);
    screen()->OnClickStartGame();
    screen()->OnClickStartGame();
    EXPECT_EQ(starts, 1);
    EXPECT_FALSE(isOpen(UITurnBased::c_name));
    EXPECT_EQ(family.getRoleAttrsByItemID(family.ICurrentID())->showIndex, heroes);
    UITurnBased::Show([&] { ++starts; });
    EXPECT_EQ(screen()->m_index, heroes);
    screen()->OnClickNext();
    EXPECT_EQ(screen()->m_index, 1);
}

TEST_F(Arena, FragmentsBringAHeroWithoutCoins) {
    constexpr int32_t coin = 2, fragment = 1041;
    UITurnBased::Show({});
    UITurnBased::instance->OnClickNext();
    // Tops the coins up to exactly 100000, so that there are plenty and any spent would show. The
    // hero takes 40 of the 50 fragments instead.
    give(coin, 100000 - count(coin));
    give(fragment, 50);
    UITurnBased::instance->OnClickStartGame();
    EXPECT_TRUE(UITurnBased::instance->m_roleAttr->isGet());
    EXPECT_EQ(count(fragment), 10);
    EXPECT_EQ(count(coin), 100000);
}
