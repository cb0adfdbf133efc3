/*
 * Checks the big wheel: its tables, the draw, the turning, stars and prizes, the price of a spin
 * and the lamps around it. The manager first chooses a wheel for a version and prize, then the
 * panel shows it, and each spin goes from Wheelstart through Wheelend back to Wheelstart. What a
 * spin wins is booked when it begins, while the display follows when the wheel has stopped, so
 * many tests look at both moments. Stars are saved under a key of the wheel's row, and the items
 * tell what was paid and won.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/heroes/level_values.h"
#include "game/hud/results/model_level_result_helper.h"
#include "game/hud/results/ui_game_result.h"
#include "game/minigames/wheels/ui_big_wheel_deng.h"
#include "game/minigames/wheels/ui_big_wheel_main_panel.h"
#include "game/minigames/wheels/ui_big_wheel_manager.h"
#include "game/pickups/cash/calls_manager.h"
#include "tests/game/minigames/minigame_test.h"

#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <numeric>

using namespace game;

namespace {

// The egg can be won again and again, the finch is there only once, and a ticket pays for a spin
// in place of coins.
constexpr int32_t coins = 2, egg = 1160, finch = 36, ticket = 2007;

struct BigWheel : MinigameTest {
    static UIBigWheelManager& manager() { return *UIBigWheelManager::instance; }
    static UIBigWheelMainPanel& wheel() { return *UIBigWheelMainPanel::instance; }
    // Returns the manager's own entry, so a test can change a wheel, which it should do before
    // opening it. A prize without a wheel in that version has no entry, and at may throw.
    static BigWheelConfig& row(int32_t version, int32_t prize) {
        return manager().bigWheelConfigDict.at(manager().GetBigWheelCfgId(version, prize));
    }
    // The panel has to finish its entrance and have its hint closed before it is played. The
    // number is how many of the prize are won at once.
    static void open(int32_t prize, int32_t number = 1) {
        ASSERT_TRUE(manager().init(2, prize, number));
        UIBigWheelMainPanel::Show();
        ASSERT_LT(until([] { return wheel().tweenFinished; }), 100);
        wheel().OnHintOKClick();
    }
    static bool rests() { return wheel().bigWheelState == BigWheelState::Wheelstart; }
    // Forces a segment worth the given stars, where -1 loses one, and returns the frames until the
    // wheel stops. The second wait covers what follows the stop, such as the win panel. With
    // isPaid the spin also takes its price.
    static int spin(int32_t stars, bool isPaid = false) {
        wheel().DoBigWheelStartClick(stars, isPaid);
        const int frames = until([] { return wheel().bigWheelState == BigWheelState::Wheelend; });
        until(rests);
        return frames;
    }
    static int32_t savedStars(int32_t prize) {
        // The default of -1 tells stars never saved from a saved 0.
        return PlayerUtils::GetInt(UIBigWheelManager::starKey(row(2, prize).id), -1);
    }
};

}

// ---------------------------------------------------------------- tables

TEST_F(BigWheel, HasTablesThatFitTogether) {
    for (const BigWheelConfig& row : manager().bigWheelConfigList) {
        SCOPED_TRACE(row.id);
        const auto rows = readNumbers(row.chancesid, ""), prices = readNumbers(row.use_payconfigs, "");
        EXPECT_EQ(readNumbers(row.results, "").size(), 8u);
        // The two lists run side by side, so each list of chances needs a price at the same place.
        EXPECT_EQ(rows.size(), prices.size());
        EXPECT_LT(static_cast<size_t>(row.competition_version), manager().competitionConfigList.size());
        EXPECT_FALSE(ItemManager::instance->GetItem(row.rewarditem_id())->name.empty());
        for (const int32_t price : prices) EXPECT_TRUE(PayConfigManager::getPayConfig(price));
        for (const int32_t place : rows) {
            const auto chances =
                readNumbers(manager().bigWheelChanceConfigList.at(static_cast<size_t>(place)).chances, "");
            EXPECT_EQ(chances.size(), 8u);
            // The eight chances are percentages. A sum below 100 would quietly favour the first
            // segment, which gets the rest.
            EXPECT_EQ(std::accumulate(chances.begin(), chances.end(), 0), 100);
        }
    }
    int32_t offers = 0; // of the level's result, in adventure
    // An id of 0 counts as no wheel, so a level could offer a prize that nobody can spin for.
    for (const auto& offer : CallsManager::instance().getRandomRedPaperReward(100, offers))
        EXPECT_NE(manager().GetBigWheelCfgId(1, offer->rewardID), 0) << offer->rewardID;
}

TEST_F(BigWheel, OffersNoPrizeTwiceThatThereIsOnlyOneOf) {
    for (const int32_t single : {36, 105, 1605}) give(single, 1);
    // Here init picks the prize itself. With the three single items owned only the egg is left,
    // and twenty rounds make a lucky hit unlikely.
    for (int i = 0; i < 20; ++i) {
        ASSERT_TRUE(manager().init(2, 1, false));
        EXPECT_EQ(manager().bigWheelCfgId, row(2, egg).id);
    }
    // Without the egg nothing is left to offer, so init refuses and Show must not open an empty
    // panel.
    std::erase_if(manager().bigWheelConfigList,
                  [](const BigWheelConfig& r) { return r.rewarditem_id() == egg; });
    EXPECT_FALSE(manager().init(2, 1, false));
    EXPECT_FALSE(manager().init(2, 4711, 1)) << "no wheel has this prize";
    UIBigWheelMainPanel::Show();
    EXPECT_FALSE(isOpen(UIBigWheelMainPanel::c_name));
}

// ---------------------------------------------------------------- spinning

TEST_F(BigWheel, DrawsSegmentsByTheirChances) {
    open(egg);
    // The second list adds up to 50, so the first segment should get the other 50 percent, the
    // second 30 and the last 20.
    const std::vector<int32_t> chances[]{wheel().bigWheelchanceList, {0, 30, 0, 0, 0, 0, 0, 20}};
    for (const std::vector<int32_t>& list : chances) {
        wheel().bigWheelchanceList = list;
        std::vector<int32_t> drawn(8);
        constexpr int32_t draws = 20000;
        // No segment is worth -100, and this value asks for a draw by chance instead of a fixed
        // result.
        for (int32_t i = 0; i < draws; ++i) ++drawn[static_cast<size_t>(wheel().GetWheelResultIndex(-100))];
        const int32_t rest = 100 - std::accumulate(list.begin(), list.end(), 0); // goes to the first
        for (size_t i = 0; i < 8; ++i)
            EXPECT_NEAR(drawn[i] * 100.0 / draws, list[i] + (i == 0 ? rest : 0), 1.2) << i;
    }
    // Any other value looks for the segment worth just that, and falls back to index 0 when there
    // is none.
    EXPECT_EQ(wheel().GetWheelResultIndex(3), 5);
    EXPECT_EQ(wheel().GetWheelResultIndex(17), 0) << "no segment has that";
}

TEST_F(BigWheel, StopsExactlyOnEachSegment) {
    open(egg);
    for (int32_t i = 0; i < 8; ++i) {
        wheel().bigWheelResultList.assign(8, 0);
        // Only segment i is worth -1, so the forced spin has to find it wherever it lies.
        wheel().bigWheelResultList[static_cast<size_t>(i)] = -1;
        const int frames = spin(-1);
        EXPECT_GT(frames, 180);
        EXPECT_LT(frames, 420);
        // A segment covers 45 degrees and the wheel stops on its middle: 337.5 for the first,
        // 292.5 for the second, 22.5 for the last.
        EXPECT_EQ(wheel().rotAngle, 337.5f - 45 * static_cast<float>(i));
        EXPECT_EQ(wheel().curIndex(), i);
        EXPECT_EQ(wheel().curlevel(), 0) << "never below none";
    }
}

TEST_F(BigWheel, AFullRowWinsThePrizeOnce) {
    open(egg, 3);
    spin(3);
    EXPECT_EQ(savedStars(egg), 3);
    EXPECT_EQ(count(egg), 0);
    // Three saved stars and three more fill the row. The prize and the cleared stars are booked in
    // this call, while curlevel still shows 3 until the wheel stops.
    wheel().DoBigWheelStartClick(3, false);
    EXPECT_EQ(count(egg), 3) << "the game may be closed while it turns";
    EXPECT_EQ(savedStars(egg), 0);
    EXPECT_EQ(wheel().curlevel(), 3);
    until([] { return wheel().bigWheelState == BigWheelState::Wheelend; });
    EXPECT_EQ(count(egg), 3);
    EXPECT_EQ(savedStars(egg), 0);
    EXPECT_FALSE(wheel().m_BigWinPanel.BigWinPanelObj->activeSelf());
    until(rests);
    EXPECT_TRUE(wheel().m_BigWinPanel.BigWinPanelObj->activeSelf());
    wheel().OnBigWheelStartClick();
    EXPECT_TRUE(rests()) << "the prize comes first";
    // The first close only puts away the win panel and leaves the wheel open.
    wheel().OnClose();
    EXPECT_FALSE(wheel().m_BigWinPanel.BigWinPanelObj->activeSelf());
    EXPECT_TRUE(isOpen(UIBigWheelMainPanel::c_name));
    EXPECT_EQ(count(egg), 3);
}

TEST_F(BigWheel, APrizeThereIsOneOfGivesWayToAnother) {
    open(finch);
    spin(3);
    spin(3);
    EXPECT_EQ(count(finch), 1);
    wheel().OnBigWinOKClick();
    // The second OK comes while the wheel is already changing and must not start another change.
    wheel().OnBigWinOKClick();
    EXPECT_LT(until(rests), 60);
    EXPECT_NE(wheel().bigWheelConfigId, row(2, finch).id);
    EXPECT_EQ(wheel().m_RewardInfo.RewardItem->color.a, 1);

    UIBigWheelMainPanel::close(true);
    seconds(0.1f);
    open(finch); // owned already
    // Opened for a prize the player owns, the wheel must come to rest on one that can still be
    // won, or its stars would lead nowhere.
    EXPECT_LT(until(rests), 60);
    EXPECT_FALSE(wheel().hadThisSingleItem);
    spin(1);
    EXPECT_EQ(wheel().curlevel(), 1) << "it can be played";
}

TEST_F(BigWheel, AServersPrizeNeedsItsWord) {
    row(2, egg).fromserver = "Y";
    open(egg);
    spin(3);
    spin(2); // the next segment is -1 + 3: short
    EXPECT_LT(wheel().curlevel(), 5);
    EXPECT_EQ(count(egg), 0);

    // With four stars and only segments worth 1, the next spin would fill the row. No loss can be
    // chosen here, so the star itself must be withheld until the server agrees.
    wheel().setcurlevel(4);
    wheel().bigWheelResultList.assign(8, 1); // none is short
    spin(1);
    EXPECT_EQ(count(egg), 0);
    EXPECT_EQ(wheel().curlevel(), 4);

    wheel().DoBigWheelStartClick(1, false);
    // The answer arrives while the wheel still turns, and then the same spin wins the egg.
    wheel().OnGotResult(true);
    until([] { return wheel().bigWheelState == BigWheelState::Wheelend; });
    EXPECT_EQ(count(egg), 1);
}

// ---------------------------------------------------------------- paying

TEST_F(BigWheel, TheFirstSpinIsFreeTheOthersArePaidOnce) {
    open(egg);
    const int32_t before = count(coins);
    EXPECT_TRUE(wheel().m_CostInfo.FreeLabel->object().activeSelf());
    // Uses up the free spin, so from here on a price is shown and taken.
    spin(-1, true);
    EXPECT_EQ(count(coins), before);

    EXPECT_EQ(wheel().m_CostInfo.daibi_num->text, " x100");
    // Of the two taps one is paid, and closing or refreshing must wait for the wheel: 100 coins in
    // all.
    wheel().OnBigWheelStartClick();
    wheel().OnBigWheelStartClick(); // in the same frame
    wheel().OnClose();
    seconds(1);
    wheel().OnRefreshClick();
    EXPECT_TRUE(isOpen(UIBigWheelMainPanel::c_name)) << "it still turns";
    EXPECT_EQ(count(coins), before - 100);
    until(rests);

    give(ticket, 2);
    wheel().RefreshCostInfo();
    // One ticket is needed and two are owned. While a ticket is left it goes first and the coins
    // stay untouched.
    EXPECT_EQ(wheel().m_CostInfo.daibi_num->text, "1/2");
    spin(-1, true);
    EXPECT_EQ(count(ticket), 1);
    EXPECT_EQ(count(coins), before - 100);

    ItemManager::instance->UseItem(ticket, 1);
    // Leaves 50 coins and no ticket, less than the 100 a spin costs.
    ItemManager::instance->UseItem(coins, count(coins) - 50);
    wheel().RefreshCostInfo();
    wheel().OnBigWheelStartClick();
    EXPECT_TRUE(rests()) << "too few coins";
}

TEST_F(BigWheel, AnotherPrizeIsPaidOnce) {
    open(egg);
    const int32_t before = count(coins);
    wheel().OnRefreshClick();
    wheel().OnRefreshClick();
    // Neither the second refresh nor the spin may start while the prize changes, so 200 coins are
    // taken once.
    wheel().OnBigWheelStartClick();
    EXPECT_EQ(wheel().bigWheelState, BigWheelState::Refreshing);
    EXPECT_LT(until(rests), 60);
    EXPECT_EQ(count(coins), before - 200);

    for (const int32_t single : {36, 105, 1605}) give(single, 1);
    std::erase_if(manager().bigWheelConfigList,
                  [](const BigWheelConfig& r) { return r.rewarditem_id() == egg; });
    // A refresh that finds no other prize must not be charged, hence the same 200 as above.
    wheel().OnRefreshClick();
    EXPECT_TRUE(rests()) << "there is no other";
    EXPECT_EQ(count(coins), before - 200);
}

TEST_F(BigWheel, EnvelopesOfALevelBuyTheWayToIt) {
    GameDataManager::setVal(G_DataType::红包, 12);
    UIGameResult::Show();
    seconds(0.1f);
    ModelLevelResultHelper& offers = *SceneObject::findComponent<ModelLevelResultHelper>();
    // The offer is copied, so its goal and number can still be compared after the wheel has
    // opened.
    const RedPaperItem offer = *offers.m_listRedPer.at(0);
    offers.onClickWheels0();
    ASSERT_TRUE(isOpen(UIBigWheelMainPanel::c_name));
    EXPECT_EQ(GameDataManager::getVali(G_DataType::红包), 12 - offer.goal);
    EXPECT_EQ(wheel().m_RewardInfo.NumLabel->text, engine::str("X", offer.rewardNumber));
    EXPECT_FALSE(wheel().isUseRefresh);
    wheel().OnBackClick();
    seconds(0.1f);

    // One envelope below the price is the closest case that must be refused.
    GameDataManager::setVal(G_DataType::红包, offer.goal - 1);
    offers.onClickWheels0();
    EXPECT_FALSE(isOpen(UIBigWheelMainPanel::c_name)) << "too few";
}

// ---------------------------------------------------------------- lamps and lines

TEST_F(BigWheel, EverySecondLampIsLitWhileItTurns) {
    open(egg);
    const UIBigWheelDengsBegin& ring = *UIBigWheelDengsBegin::instance;
    // The ring has an opening run of its own, and the colours hold only once it is over.
    until([&] { return !ring.doingBigWheelDengsBegin; });
    const auto lamp = [&](size_t i) {
        return ring.BigWheelDengList.at(i).BigWheelDengObj->get<UIBigWheelDeng>();
    };
    const auto colors = static_cast<int32_t>(manager().bwdColorsConfigList.size());
    // The 16 lamps go through the colour table in turn and start again at its end.
    for (size_t i = 0; i < 16; ++i) EXPECT_EQ(lamp(i)->mStartColorId, static_cast<int32_t>(i) % colors);
    wheel().DoBigWheelStartClick(-1, false);
    seconds(0.5f);
    // Neighbours must differ in curFlash all the way round, which is what makes every second lamp
    // light up.
    for (size_t i = 1; i < 16; ++i) EXPECT_NE(lamp(i)->curFlash, lamp(i - 1)->curFlash);
    EXPECT_NE(lamp(0)->curColorId, 0);
    until([] { return wheel().bigWheelState == BigWheelState::Wheelend; });
    seconds(0.1f);
    EXPECT_EQ(lamp(3)->point->color, lamp(3)->oriColor) << "stars were lost";
    until(rests);
    seconds(0.1f);
    // At rest the lamp returns to its own colour, row 3 for lamp 3, and doesn't keep the look of
    // the loss.
    EXPECT_EQ(lamp(3)->point->color, manager().bwdColorsConfigList[3].color());
}

TEST_F(BigWheel, TellsOfWinnersWithoutNetworkOnly) {
    open(egg);
    manager().BroadCast_MaxTime = 1;
    const auto& strip = wheel().m_BroadCastPanel;
    // Ends the countdown at once, so that only the network can keep the strip hidden.
    wheel().BroadCastDaoJiShi = 0;
    seconds(0.5f);
    EXPECT_FALSE(strip.BroadCastPanelObj->activeSelf());
    engine::device().networkOverride = engine::Network::None;
    seconds(0.5f);
    EXPECT_TRUE(strip.BroadCastPanelObj->activeSelf());
    EXPECT_TRUE(strip.showInfo->text.ends_with("x1!")) << strip.showInfo->text;
    // The strip must go, return and go again, each within 400 frames, so one message can't pass
    // for a working cycle.
    for (const bool isShown : {false, true, false})
        EXPECT_LT(until([&] { return strip.BroadCastPanelObj->activeSelf() == isShown; }), 400);
    // The device is shared with later tests, which would otherwise run without a network.
    engine::device().networkOverride.reset();
}
