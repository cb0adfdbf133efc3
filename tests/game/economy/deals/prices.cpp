// Rows of prices, and what buttons and screens make of them.
#include "tests/game/economy/shop_test.h"

#include "game/core/tables/file_util.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/direct_deals.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/server/server_data.h"

using namespace economy_test;

namespace {

// Downloaded ones.
struct PriceTable : testing::Test {
    using Rows = std::vector<std::shared_ptr<PayConfigItem>>;

    // With a new player's folder and an empty content folder, the only tables are those a test
    // writes.
    void SetUp() override {
        engine::files::useFreshPersistentFolder();
        engine::resources::setContentFolder(engine::files::makeTemporaryFolder());
    }
    // The id is 1 for every row, so two rows of this kind in one table are twins.
    static std::shared_ptr<PayConfigItem> costing(int32_t coins) {
        auto row = std::make_shared<PayConfigItem>();
        row->id = 1;
        row->priceInCoin = coins;
        return row;
    }
    // -1 stands for a missing row, as 0 would be a real price.
    static int32_t coins() {
        const auto row = PayConfigManager::getPayConfig(1);
        return row ? row->priceInCoin : -1;
    }
};

}

TEST_F(PriceTable, TakesTheFirstVariantOfItsName) {
    FileUtil::writeConfigToFile("pay_config", Rows{costing(10)}, false);
    // The second call must find the same name again instead of building on the one that the first
    // left in Pay_Config_File_Name.
    for (int i = 0; i < 2; ++i) PayConfigManager::Initialize();
    EXPECT_EQ(PayConfigManager::Pay_Config_File_Name, "pay_config");
    EXPECT_EQ(coins(), 10);
    FileUtil::writeConfigToFile("pay_config-v", Rows{costing(20)}, false);
    for (int i = 0; i < 2; ++i) PayConfigManager::Initialize();
    // The plain table still exists, but the variant with the suffix goes first.
    EXPECT_EQ(PayConfigManager::Pay_Config_File_Name, "pay_config-v");
    EXPECT_EQ(coins(), 20);
}

TEST_F(PriceTable, KeepsItsRowsWhenANewOneIsEmptyAndTheFirstOfTwins) {
    FileUtil::writeConfigToFile("pay_config", Rows{costing(10), costing(20)}, false);
    PayConfigManager::Initialize();
    EXPECT_EQ(coins(), 10);
    const auto held = PayConfigManager::getPayConfig(1);
    FileUtil::writeConfigToFile("pay_config", Rows{}, false);
    // Reports the new file as a finished download would. An empty table is ignored, so the price
    // of 10 stays; the next one, with a row in it, replaces it by 30.
    PayConfigManager::OnConfigUpdateResult("pay_config");
    EXPECT_EQ(coins(), 10);
    FileUtil::writeConfigToFile("pay_config", Rows{costing(30)}, false);
    PayConfigManager::OnConfigUpdateResult("pay_config");
    EXPECT_EQ(coins(), 30);
    // A new table brings new rows and doesn't change the old ones, so a row that somebody still
    // holds keeps its price.
    EXPECT_EQ(held->priceInCoin, 10);
    EXPECT_EQ(PayConfigManager::getPayConfig(-1), nullptr);
}

namespace {

// A button put together by hand, with its texts as child objects. The parts that init() shows and
// hides are the texts' own objects, so a test can read the result from them.
struct PriceButton : ShopTest {
    ButtonPayConfig* button = nullptr;
    Ref<engine::Text> label, copy, amount, fragments, number;

    Ref<engine::Text> text(const char* name) {
        return &SceneObject::create(name, &button->object()).add<engine::Text>();
    }
    void SetUp() override {
        ShopTest::SetUp();
        play("domestic");
        button = &SceneObject::create("Button").add<ButtonPayConfig>();
        button->m_labelButton = label = text("Label");
        button->m_labelBtnCopy = {copy = text("Copy")};
        button->m_labelPay = amount = text("Pay");
        button->m_objectPay = &amount->object();
        button->m_labelFragment = fragments = text("Fragment");
        button->m_objectFragment = &fragments->object();
        button->m_labelNumber = number = text("Number");
        button->m_objectNumber = &number->object();
    }
    // A hidden text reads as -, which tells it apart from one that is shown but empty.
    static std::string shown(const Ref<engine::Text>& text) {
        return text->object().isActive() ? text->text : "-";
    }
    // Sets the button up and returns its label, price and fragments in one string. The function
    // passed to init() tells whether there is a price to show; if not, the label is the other
    // text.
    std::string look(const std::shared_ptr<PayConfigItem>& price, TypeButtonPay type, bool isPrice = true,
                     const std::string& other = "") {
        button->init(
            price, [=] { return isPrice; }, "升级", other, type, 0);
        return shown(label) + " " + shown(amount) + " " + shown(fragments);
    }
};

}

TEST_F(PriceButton, ShowsWhatTheDealWillAsk) {
    const auto both = price(1, 5000, 50, 10);
    own(fragment, 4);
    EXPECT_EQ(look(both, TypeButtonPay::Upgrade), "升级 X5000 4/10");
    own(fragment, 10);
    // With 10 of 10 fragments the deal would take those, so the price of 5000 coins is hidden.
    // With 4 both are shown.
    EXPECT_EQ(look(both, TypeButtonPay::Upgrade), "升级 - 10/10");
    EXPECT_EQ(look(price(1, 0, 50), TypeButtonPay::Upgrade), "升级 X50 -");
    EXPECT_EQ(look(price(1, 0, 0, 20), TypeButtonPay::Upgrade), "升级 - 10/20");
    EXPECT_EQ(look(nullptr, TypeButtonPay::Upgrade), "升级 - -");
    EXPECT_EQ(look(both, TypeButtonPay::Upgrade, false, "购买"), "购买 - -");
    EXPECT_EQ(look(both, TypeButtonPay::Upgrade, false), "- - -"); // no other label: no button

    // A price in money alone is free on this build. The four kinds of deal each have their own
    // words for that, while None keeps the given label and shows the price as X0.
    const auto gift = price(1, 0, 0, 0, 6);
    EXPECT_EQ(look(gift, TypeButtonPay::None), "升级 X0 -");
    EXPECT_EQ(look(gift, TypeButtonPay::Unlock), "免费解锁 - -");
    EXPECT_EQ(look(gift, TypeButtonPay::Reborn), "免费进化 - -");
    EXPECT_EQ(look(gift, TypeButtonPay::QuickUpgrade), "免费一键升级 - -");
    EXPECT_EQ(look(gift, TypeButtonPay::QuickReborn), "免费一键进化 - -");
    EXPECT_EQ(shown(number), "-");
    // The number stays hidden until it is set, and appears with the next Refresh().
    button->m_number = 1;
    button->Refresh();
    EXPECT_EQ(shown(number), "1");
}

// The server's words count on the domestic build while GeneralControl is 1: ShowBtUI 2 makes 购买
// into 解锁, 1 makes it 领取, and 0 leaves it. With GeneralControl at 0 another label, 觉醒, gets 购买 in
// front. The gp build keeps the given label.
TEST_F(PriceButton, SpeaksAsTheServerWants) {
    struct {
        const char *profile, *control, *words, *given, *label;
    } const cases[] = {{"domestic", "1", "2", "购买", "解锁"}, {"domestic", "1", "1", "购买", "领取"},
                       {"domestic", "1", "0", "购买", "购买"}, {"domestic", "0", "2", "购买", "购买"},
                       {"gp", "1", "2", "购买", "购买"},       {"domestic", "0", "0", "觉醒", "购买觉醒"},
                       {"domestic", "1", "0", "觉醒", "觉醒"}};
    for (const auto& c : cases) {
        play(c.profile);
        ServerData::Dynamicparams["GeneralControl"] = c.control;
        ServerData::Dynamicparams["ShowBtUI"] = c.words;
        button->switchButtonText(label, c.given);
        EXPECT_EQ(label->text, c.label) << c.profile << c.control << c.words;
        // The copies of the label must follow it.
        EXPECT_EQ(copy->text, c.label);
    }
}

namespace {

// A manager that lives in memory. Its setters ignore what they are given, so inUse changes only
// where a test writes to it. With nothing in use the current id is -1.
struct Family : IManager {
    Records records;
    std::vector<int32_t> inUse;

    const Records& IData() override { return records; }
    int32_t ICurrentID() override { return inUse.empty() ? -1 : inUse.front(); }
    void setICurrentID(int32_t) override {}
    std::vector<int32_t> ICurrentIDs() override { return inUse; }
    void setICurrentIDs(std::vector<int32_t>) override {}
};

struct Questions : ShopTest {};

}

// True means that the player could have it now with what he owns. One sufficient currency is
// enough: no coins but 60 diamonds pay a price of 1000 coins or 50 diamonds. If money is asked
// too, 1000 coins don't count, but enough fragments do. No price at all is payable.
TEST_F(Questions, WhatCanBePaidAtOnce) {
    struct {
        int32_t coins, diamonds, fragments;
        float money;
        int32_t hasCoins, hasDiamonds, hasFragments;
        bool isPayable;
    } const cases[] = {{1000, 50, 0, 0, 0, 60, 0, true},   {1000, 50, 0, 0, 999, 49, 0, false},
                       {1000, 0, 0, 6, 1000, 0, 0, false}, {1000, 0, 5, 6, 0, 0, 5, true},
                       {0, 0, 5, 0, 0, 0, 4, false},       {0, 0, 0, 0, 0, 0, 0, true}};
    for (const auto& c : cases) {
        // Rows 1 and 2 get the same price, so the questions about unlocking and upgrading must
        // have the same answer.
        for (int32_t id : {1, 2}) price(id, c.coins, c.diamonds, c.fragments, c.money);
        own(coin, c.hasCoins), own(diamond, c.hasDiamonds), own(fragment, c.hasFragments);
        EXPECT_EQ(GameHelper::isUnlockDontPay(*record), c.isPayable);
        EXPECT_EQ(GameHelper::isUpgradeDontPay(*record), c.isPayable);
    }
    own(thing, 1);
    EXPECT_FALSE(GameHelper::isUnlockDontPay(*record)); // owned
    items->UpgradeItemTo(thing, 5);
    EXPECT_FALSE(GameHelper::isUpgradeDontPay(*record)); // at the top
}

TEST_F(Questions, WhatIsInUseAndWhatComesNext) {
    Family family, other;
    family.records = {record};
    EXPECT_EQ(GameHelper::getDataCurrentPayState(family), DealReason::Unlock);
    EXPECT_EQ(GameHelper::getDataCurrentsPayState(family), DealReason::Unlock);
    // -1 is an empty place. It stays in the result as a null record, so the places keep their
    // order and callers have to expect null.
    family.inUse = {thing, -1};
    EXPECT_EQ(GameHelper::getDataCurrents(family), (IManager::Records{record, nullptr}));
    EXPECT_EQ(GameHelper::getDataCurrentsPayState(family), DealReason::Upgrade);
    EXPECT_EQ(GameHelper::getDataByItemID(other, thing), record); // the last one found, whoever is asked
    EXPECT_EQ(GameHelper::getListAvailableUnlock(family).size(), 1u);
    // Owning the item moves it from those that can be unlocked to those that can be upgraded. At
    // level 5, the top, it leaves that list too and its state becomes Other.
    own(thing, 1);
    EXPECT_EQ(GameHelper::getListAvailableUpgrade(family).size(), 1u);
    items->UpgradeItemTo(thing, 5);
    EXPECT_EQ(GameHelper::getListAvailableUpgrade(family).size(), 0u);
    EXPECT_EQ(GameHelper::getDataCurrentPayState(family), DealReason::Other);
}

// The gift is given whole or not at all; it doesn't fill up to a number. Who has 3 gets nothing
// from a gift of 3, but a gift of 4 adds all 4 and makes 7.
TEST_F(Questions, GiftsAreForThoseWhoHaveFewer) {
    GameHelper::AddItemTo(nullptr, 20, 3);
    EXPECT_EQ(count(20), 3);
    GameHelper::AddItemTo(nullptr, 20, 3);
    EXPECT_EQ(count(20), 3);
    GameHelper::AddItemTo(nullptr, 20, 4);
    EXPECT_EQ(count(20), 7);
}

namespace {

struct DirectDeals : ShopTest {};

}

TEST_F(DirectDeals, TakeFragmentsThenTheCurrency) {
    constexpr auto skill = static_cast<ItemID>(thing);
    play("domestic");
    const auto both = price(1, 100, 0, 5);
    own(coin, 150), own(fragment, 5);
    items->UpgradeItemTo(thing, 4);
    // The 5 fragments pay, so the 150 coins stay. The level isn't lowered from 4 to the 3 that was
    // asked for.
    SkillUpgradeManager::dealPay(both, skill, 3, 9, DealSkillReason::Upgrade); // already beyond
    EXPECT_EQ(std::make_tuple(count(coin), count(fragment), level()), std::make_tuple(150, 0, 4));
    // A quick upgrade goes to the second of the two levels, 9. The fragments are used up, so this
    // time 100 coins are taken.
    SkillUpgradeManager::dealPay(both, skill, 0, 9, DealSkillReason::QuickUpgrade);
    EXPECT_EQ(std::make_tuple(count(coin), level()), std::make_tuple(50, 9));
    // 50 coins are left and 100 are asked: nothing is taken and no magnet comes.
    PayItemManager::dealPay(both, ItemID::Magnet, 3);
    EXPECT_EQ(std::make_tuple(count(coin), count(20)), std::make_tuple(50, 0));

    const auto free = price(1, 0, 0);
    PayItemManager::dealPay(free, ItemID::Magnet, 3); // items without a price aren't sold
    EXPECT_EQ(count(20), 0);
    // Unlike an item, a skin without a price is handed over for nothing.
    SkinUpgradeManager::dealPay(free, skill, 0, DealSkinReason::Unlock);
    EXPECT_EQ(count(thing), 1);
    // The fragments are gone, so the level stays at 9 instead of 20 and the player gets a tip.
    SkinUpgradeManager::dealPay(price(1, 0, 0, 5), skill, 20, DealSkinReason::Upgrade);
    EXPECT_EQ(level(), 9);
    EXPECT_EQ(tips(), "碎片不足,请到游戏中获取!");
}
