// With one value for each currency nothing that can be bought again and again is worth more than its price:
// then no circle of purchases gains anything. The store's own coins and diamonds are free.
#include "tests/game/minigames/minigame_test.h"

#include "game/core/tables/file_util.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/heroes/level_values.h"
#include "game/minigames/wheels/ui_big_wheel_manager.h"
#include "game/modes/fishing/fish_manager.h"
#include "game/pets/eggs/pet_reward_manager.h"
#include "game/pickups/cash/calls_manager.h"
#include "game/tasks/chests/chest_box_manager.h"
#include "game/tasks/chests/ui_fragment_tip.h"
#include "game/tasks/offers/active_ui.h"

#include "engine/base/text.h"

#include <algorithm>

using namespace game;

namespace {

// Measures everything in coins: 3 diamonds are 750 and 2 of item 21 are 200. Anything without a
// value here counts as 0, so it can never make an offer look too generous.
double worth(int32_t item, double count) {
    if (item == 2) return count;
    if (item == 1) return count * 250;
    if (item == 21) return count * 100;
    const bool isPiece = item >= 4000 && item < 4100; // one that is there already becomes coins
    return isPiece ? count * UIFragmentTip::c_coins : 0;
}

// A price below 0 counts as nothing. A row with 500 coins and 2 diamonds costs 1000; other ways to
// pay are not counted.
double price(int32_t row) {
    const auto paid = PayConfigManager::getPayConfig(row);
    return worth(2, std::max(paid->priceInCoin, 0)) + worth(1, std::max(paid->priceInDiamond, 0));
}

// Of all spins until the row of stars is full.
double costOfAWin(const BigWheelConfig& wheel) {
    // The three lists belong together: the stars held choose a price and, through places, a row of
    // chances. Each chance stands at the index of the result it leads to.
    const auto prices = readNumbers(wheel.use_payconfigs, ""), results = readNumbers(wheel.results, ""),
               places = readNumbers(wheel.chancesid, "");
    const auto most = static_cast<int32_t>(places.size());
    // Holds the expected cost of going on from each number of stars. The last entry is the full
    // row; the loop never reaches it, so it stays 0.
    std::vector<double> cost(places.size() + 1, 0);
    // Each round puts the estimates back into the sums, which brings them closer to the true cost.
    // With one star to win, a price of 100 and a chance of 50 percent, they go 100, 150, 175 and
    // on towards 200.
    for (int round = 0; round < 5000; ++round)
        for (size_t stars = 0; stars < places.size(); ++stars) {
            const auto place = static_cast<size_t>(places[stars]);
            const auto chances =
                readNumbers(UIBigWheelManager::instance->bigWheelChanceConfigList.at(place).chances, "");
            double spins = price(prices.at(stars));
            for (size_t i = 0; i < results.size(); ++i) {
                // Stars can't fall below none or rise above the full row.
                const int32_t next = std::clamp(static_cast<int32_t>(stars) + results[i], 0, most);
                spins += cost[static_cast<size_t>(next)] * chances.at(i) / 100;
            }
            cost[stars] = spins;
        }
    return cost[0];
}

}

struct Worth : MinigameTest {};

TEST_F(Worth, NoPurchaseBringsMoreThanItCosts) {
    std::vector<ActiveCommodity> goods;
    FileUtil::loadConfig("ActiveCommodityConfig", goods);
    // An empty table would pass the loop without a single check.
    ASSERT_FALSE(goods.empty());
    for (const ActiveCommodity& row : goods)
        EXPECT_LE(worth(row.ItemIndex, row.Count), worth(row.PayType, row.Price)) << "event, " << row.Index;

    for (const BigWheelConfig& wheel : UIBigWheelManager::instance->bigWheelConfigList) {
        // One win may be worth several pieces. The largest number among the offers with this
        // reward is taken, and at least 1.
        int32_t most = 1;
        for (const auto& [id, offer] : CallsManager::instance().m_dicRedPaperItems)
            if (offer->rewardID == wheel.rewarditem_id()) most = std::max(most, offer->rewardNumber);
        EXPECT_LE(worth(wheel.rewarditem_id(), most), costOfAWin(wheel)) << "wheel " << wheel.id;
    }

    std::vector<ChestBoxShowItem> chests;
    std::vector<ChestBoxJackpot> jackpots;
    FileUtil::loadConfig("ChestBoxShowItem", chests);
    FileUtil::loadConfig("ChestBoxJackpot", jackpots);
    for (const ChestBoxShowItem& chest : chests) {
        if (chest.boxPrice == 0) continue; // they come with time
        // The average content of a chest. Its text names rows of jackpots, so "0_2" adds up the
        // rows 0 and 2, and each item counts by its weight in percent.
        double held = 0;
        for (const std::string& place : engine::split(chest.rewardCount, "_")) {
            const auto row = static_cast<size_t>(engine::parseInt(place, 0));
            for (const JackpotItem& item :
                 ChestBoxJackpotList(0, jackpots.at(row).jackpotContent).jackpotItemList)
                held += worth(item.itemid, item.itemcount) * item.weight / 100;
        }
        // One type of chest is paid in coins; the price of the others is taken as diamonds.
        const bool isForCoins = chest.boxType == static_cast<int32_t>(BoxType::金币购买);
        EXPECT_LE(held, worth(isForCoins ? 2 : 1, chest.boxPrice)) << "chest " << chest.boxId;
    }

    // Who buys at the lowest price and sells at the highest gains at most 2 on each fish.
    for (const auto& fish : FishManager::instance().getFishConfigList())
        EXPECT_LE(fish->priceMax - fish->priceMin, 2) << "the market, " << fish->itemID;

    const OpenEggData& eggs = PetRewardManager::instance().GetOpenEggData();
    for (const OpenEggInfo& egg : {eggs.mRole, eggs.mPet, eggs.mWeapon, eggs.mEvolveInfo}) {
        // The average worth of one draw, by rates in percent: 200 coins at a rate of 25 add 50.
        double drawn = 0;
        for (size_t i = 0; i < egg.EggItems.size(); ++i)
            drawn += worth(egg.EggItems[i]->itemId, egg.EggItems[i]->Count()) * egg.EggRate.at(i) / 100;
        // Without items the sum would be 0 and fit any price.
        EXPECT_FALSE(egg.EggItems.empty());
        EXPECT_LE(drawn, price(egg.configNormalId));
    }
    // A copy of the hero packs, to which the packs of each pet are added, so that all go through
    // the same check.
    OpenEggData::Packs packs = eggs.m_roleEggRewardPacks;
    for (const auto& [pet, own] : eggs.m_eggRewardPacks) packs.insert(packs.end(), own.begin(), own.end());
    for (const auto& pack : packs) {
        // Packs are not averaged: each one by itself must be worth no more than the price.
        double held = 0;
        for (const auto& item : pack->getItems()) held += worth(item->itemId, item->Count());
        EXPECT_LE(held, price(eggs.mRole.configSuperId)) << pack->content;
    }
}
