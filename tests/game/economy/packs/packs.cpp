// Packs, VIP levels, and the offers that open by themselves. With the game's own tables.
#include "tests/game/economy/shop_test.h"

#include "game/core/values/player_utils.h"
#include "game/economy/packs/pack_panels.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"
#include "game/server/server_data.h"

#include "engine/base/date.h"

using namespace economy_test;

namespace {

// Checks what packs and VIP levels give, when they count as owned, and which offers open by
// themselves. SetUp picks the domestic store and stops the clock at a fixed noon, and the other
// fixtures build on it, so tests that need another day move the clock with tomorrow. Small packs
// are made by pack from a text of gifts, id_count_level joined by #, while the tests of twins, VIP
// levels and pushes mostly read the loaded tables. Pushes registers panel entries that write their
// id into opened, so the order of the offers can be compared as one string.
struct Packs : ShopTest {
    void SetUp() override {
        ShopTest::SetUp();
        play("domestic");
        engine::setClock(engine::DateTime::of(2024, 3, 7, 12));
    }
    static PackageConfigUI pack(int32_t id, const std::string& gifts) {
        PackageConfigUI pack;
        pack.itemID = id;
        pack.GiftItem = gifts;
        return pack;
    }
    static void tomorrow() { engine::setClock(engine::DateTime::now().plusDays(1)); }
};

}

TEST_F(Packs, GiveWhatTheyHoldAndNeverTakeLevels) {
    // The third entry can't be read and is passed over, yet 20_2_0 behind it is still given.
    PackageConfigUI three = pack(123, "100_1_3#2_5000_0#nonsense#20_2_0");
    // The hero starts at level 5, above the 3 that the pack brings. The gift makes two of it but
    // must leave the level at 5.
    items->AddItem(100, 1), items->UpgradeItemTo(100, 5);
    three.dealSuccess(DealReason::Upgrade, 0); // packs are only bought
    EXPECT_EQ(count(123), 0);
    three.dealSuccess(DealReason::Unlock, 0);
    EXPECT_EQ(std::make_tuple(count(100), items->GetItem(100)->Level()), std::make_tuple(2, 5));
    EXPECT_EQ(std::make_tuple(count(2), count(20), count(123)), std::make_tuple(5000, 2, 1));
    EXPECT_EQ(tips(), "恭喜获得\n阿星 X1\n金币 X5000\n强力磁铁 X2");

    // Now the pack's level 7 is above the hero's 5, so the hero rises to 7.
    pack(124, "100_1_7#2_1_0").dealSuccess(DealReason::Unlock, 0);
    EXPECT_EQ(items->GetItem(100)->Level(), 7);
    // The earlier call of tips took its lines away with it, and this pack adds none.
    EXPECT_EQ(tips(), "");
    // A pack without gifts isn't booked at all: its own count stays 0 after the purchase.
    pack(125, "").dealSuccess(DealReason::Unlock, 0);
    EXPECT_EQ(count(125), 0);
}

TEST_F(Packs, AreOwnedEachInItsWay) {
    const std::string gifts = "100_1_3#2_50_0";
    struct {
        int32_t id;
        int bought, owned, leveled; // after buying; with all gifts; with the hero at level 3
    } const cases[] = {{120, 1, 1, 1}, {121, 1, 0, 0}, {122, 0, 0, 1}};
    // The three ids stand for three rules. 120 is owned once bought or once all its gifts are
    // there, 121 only by buying it, and 122 only when the hero has the level that the gift names.
    for (const auto& c : cases) {
        const PackageConfigUI offer = pack(c.id, gifts);
        own(100, 0), own(2, 0);
        EXPECT_FALSE(offer.isGet());
        own(c.id, 1);
        EXPECT_EQ(offer.isGet(), c.bought) << c.id;
        // The pack is taken away again, so only the gifts can speak for it. Level 1 is below the 3
        // in the gift text, which tells having the hero from having it as strong as the pack gives
        // it.
        own(c.id, 0), own(100, 1), own(2, 1), items->UpgradeItemTo(100, 1);
        EXPECT_EQ(offer.isGet(), c.owned) << c.id;
        items->UpgradeItemTo(100, 3);
        EXPECT_EQ(offer.isGet(), c.leveled) << c.id;
    }
    EXPECT_TRUE(pack(800, "").isGet());
}

TEST_F(Packs, AMonthCardGivesThirtyTimes) {
    PackageConfigUI card = pack(127, "1_10_0#100_1_1");
    items->AddItem(100, 1);
    for (int month = 1; month <= 2; ++month) {
        // Buying hands out the first day's gift at once, so the count is 1 and today is already
        // collected.
        card.dealSuccess(DealReason::Unlock, 0);
        EXPECT_EQ(card.specailCount(), 1);
        EXPECT_TRUE(card.isTodayHasCollected());
        tips();
        // Days 2 to 30 are collected by hand, 29 times, which makes 30 with the first. At 10
        // diamonds each, a month brings 300 and both together 600. The card must count as owned
        // until the last gift is taken.
        for (int day = 2; day <= 30; ++day) {
            EXPECT_TRUE(card.isGet());
            tomorrow();
            EXPECT_FALSE(card.isTodayHasCollected());
            card.getUnlockGift();
        }
        EXPECT_FALSE(card.isGet()); // and can be bought again
        EXPECT_EQ(count(1), month * 300);
        EXPECT_NE(tips().find("恭喜您获得 钻石X10\n恭喜您"), std::string::npos); // the hero was there before
    }
}

TEST_F(Packs, TwinsHoldTheSame) {
    const auto& packs = PackageManager::instance();
    // The raw gift texts are compared, so even the order of the gifts must be the same in both
    // packs.
    for (const auto& [shown, sold] : {std::pair{122, 1003}, {126, 132}, {125, 133}})
        EXPECT_EQ(packs.getPackConfigByItemID(shown)->GiftItem, packs.getPackConfigByItemID(sold)->GiftItem);
    // An id without a pack gives null, so callers must check the result before they read from it.
    EXPECT_EQ(packs.getPackConfigByItemID(7), nullptr);
}

namespace {

struct VIPLevels : Packs {
    // Passing -1 asks for the best level that the player owns, and gives null while there is none.
    static std::shared_ptr<VipMessage> level(int32_t card) { return VIPManager::getMessage(card); }
};

}

TEST_F(VIPLevels, BringAFriendAndAGiftEachDay) {
    const auto first = level(803);
    // The friend is there already, at level 4, to show that the card neither adds a second one nor
    // lowers its level.
    items->AddItem(first->bindItemId, 1), items->UpgradeItemTo(first->bindItemId, 4);
    PayConfigManager::Initialize();
    own(diamond, 1000);
    EXPECT_FALSE(VIPManager::isVip());
    GameHelper::dealPay(first, DealReason::Unlock, hear(), 0, 0);
    EXPECT_EQ(answers, "+");
    // The price of 300 goes and the first day's 10 come at once, which leaves 710.
    EXPECT_EQ(count(diamond), 1000 - 300 + 10);
    EXPECT_EQ(std::make_tuple(count(103), items->GetItem(103)->Level()), std::make_tuple(1, 4));
    EXPECT_TRUE(VIPManager::isVip());
    EXPECT_TRUE(VIPManager::isTodayHasCollected(803));
    tomorrow();
    EXPECT_FALSE(VIPManager::isTodayHasCollected(803));
    EXPECT_NE(tips().find("钻石X10\n"), std::string::npos);
}

TEST_F(VIPLevels, TheBestOneCounts) {
    EXPECT_EQ(level(-1), nullptr);
    own(805, 1);
    EXPECT_EQ(level(-1), level(805));
    EXPECT_FALSE(VIPManager::isVip()); // only the first card makes one
    own(803, 1);
    EXPECT_EQ(level(-1), level(805));
    EXPECT_EQ(VIPInfImp().getAdditionresurrection(), 2);
    // Asked twenty times, so that a choice that varies from call to call would show.
    for (int i = 0; i < 20; ++i) EXPECT_EQ(VIPManager::getBuyMessage()->itemID, 808);
    own(808, 1);
    EXPECT_EQ(VIPManager::getBuyMessage(), nullptr);
    VIPManager::AddResurrectd(), VIPManager::AddResurrectd();
    // The tries are counted under the name of the day, with no zero before month or day. A new day
    // has a new name and so starts from 0.
    EXPECT_EQ(PlayerUtils::GetInt("2024_3_7", 0), 2);
}

TEST_F(VIPLevels, ReadDamagedRewardsAsFarAsTheyGo) {
    VipMessage message;
    // A fresh message isn't empty: it already holds one reward with a count of 2.
    ASSERT_EQ(message.getRewards().size(), 1u);
    EXPECT_EQ(message.getRewards()[0]->Count(), 2);
    // A comma parts the rewards and _ parts id from count. "20_abc" keeps its id but its count
    // reads as 0, and "3" has no count, which gives 0 too.
    message.rewards = "20_abc,3";
    ASSERT_EQ(message.getRewards().size(), 2u);
    EXPECT_EQ(message.getRewards()[0]->itemId, 20);
    EXPECT_EQ(message.getRewards()[0]->Count() + message.getRewards()[1]->Count(), 0);
}

namespace {

struct Pushes : Packs {
    // Ids in the order of opening, each with a space behind it. Nothing clears it within a test,
    // so each check compares all that has opened so far.
    std::string opened;

    void SetUp() override {
        Packs::SetUp();
        for (const int32_t id : {120, 123, 130, 132, 133, 803})
            PackPanels::Entry(id, [this, id] { opened += std::to_string(id) + " "; });
        ServerData::Dynamicparams["GeneralControl"] = "1";
    }
    static void rules(const std::string& text) { ServerData::Dynamicparams["ShowGiftsbox"] = text; }
};

}

TEST_F(Pushes, FollowTheServersRules) {
    // The first number picks the offer, the second the place, the third the chance and the last
    // how often it may open. At place 5, offer 3 opens 120 once and offer 6 opens 803 twice, while
    // 1_5_0_9 never opens for its chance of 0. The entries x and 2 are too short and are passed
    // over.
    rules("3_5_100_1,x,6_5_100_2,1_5_0_9,1_2_100_9,2");
    PackagePushManage::Show(TypePos::选人到备战);
    EXPECT_EQ(opened, "120 803 ");
    EXPECT_EQ(PackagePushManage::getPayPos(), PayPosCustom::推送选人到备战);
    // 120 has used its one time, so only 803 opens again. By the next call it has had its two, and
    // nothing is added.
    PackagePushManage::Show(TypePos::选人到备战);
    PackagePushManage::Show(TypePos::选人到备战);
    EXPECT_EQ(opened, "120 803 803 ");
    int closed = 0;
    PackagePushManage::Show(TypePos::封面到选人, [&] { ++closed; });
    EXPECT_EQ(opened, "120 803 803 130 ");
    // The first reset calls what Show was given and lets go of it, so the second has nothing left
    // to call and closed stays 1.
    PackagePushManage::resetPayPos();
    PackagePushManage::resetPayPos();
    EXPECT_EQ(closed, 1);
    EXPECT_EQ(PackagePushManage::getPayPos(), PayPosCustom::None);
}

TEST_F(Pushes, AskForTheGatePackAndTheMainSwitch) {
    rules("3_5_100_9");
    // With each gift of 122 there at its level, that pack counts as owned, and as long as it does
    // the offer of 120 stays shut.
    for (const auto& gift : PackageManager::instance().getPackConfigByItemID(122)->listItemReward())
        own(gift->itemId, 1), items->UpgradeItemTo(gift->itemId, gift->Level());
    PackagePushManage::Show(TypePos::选人到备战);
    EXPECT_EQ(opened, "");
    // Losing one gift opens the gate again. The switch is off by then, so it alone keeps the next
    // call from opening anything.
    own(33, 0);
    ServerData::Dynamicparams["GeneralControl"] = "0";
    PackagePushManage::Show(TypePos::选人到备战);
    EXPECT_EQ(opened, "");
    ServerData::Dynamicparams["GeneralControl"] = "1";
    PackagePushManage::Show(TypePos::选人到备战);
    EXPECT_EQ(opened, "120 ");
}
