// What is paid and what is got, on each of the three builds.
#include "tests/game/economy/shop_test.h"

#include "game/economy/deals/ui_universal_view.h"
#include "game/server/log_sender.h"

#include <stdexcept>

using namespace economy_test;

namespace {

struct Deals : ShopTest {
    // A view that was shown before can still exist while it is inactive, so both are checked.
    bool isOfferOpen() const {
        return UIUniversalView::instance && UIUniversalView::instance->object().isActive();
    }
};

}

// Each row sets a price and what the player owns, tries one upgrade from level 3 and compares the
// answer, what was taken and the tip. A price in coins, diamonds and fragments is a choice between
// them, not a sum: with 5000 coins or 10 fragments asked, a player on ios with 10 fragments pays
// just those, and one with 9 pays the coins.
TEST_F(Deals, AnUpgradeTakesOnePriceOrNothing) {
    constexpr const char* fragments = "碎片不足,请到游戏中获取!";
    struct {
        const char* profile;
        int32_t coins, diamonds, fragments; // the price
        // On ios a price in money lets the deal through without taking items: with 1000 coins or 6
        // in money asked and 999 coins owned, the answer is + and the coins stay.
        float money;
        int32_t hasCoins, hasDiamonds, hasFragments;
        // + for a deal that went through, - for a refused one, and empty if the callback isn't
        // called.
        const char* answer;
        int32_t paidCoins, paidDiamonds, paidFragments;
        const char* tip; // in Chinese, where the build speaks it
    } const cases[] = {
        // fragments first, then coins, then diamonds
        {"ios", 5000, 0, 10, 0, 9000, 0, 10, "+", 0, 0, 10, ""},
        {"ios", 5000, 0, 10, 0, 9000, 0, 9, "+", 5000, 0, 0, ""},
        {"ios", 1000, 50, 0, 0, 1000, 50, 0, "+", 1000, 0, 0, ""},
        {"ios", 0, 50, 0, 0, 0, 50, 0, "+", 0, 50, 0, ""},
        {"ios", 0, 0, 0, 0, 0, 0, 0, "+", 0, 0, 0, ""},
        {"ios", 0, 0, 0, 6, 0, 0, 0, "+", 0, 0, 0, ""},
        {"ios", 1000, 0, 0, 6, 999, 0, 0, "+", 0, 0, 0, ""},
        {"ios", 1000, 50, 0, 0, 999, 50, 0, "-", 0, 0, 0, ""},
        // the world's Android stores take fragments only where nothing else is asked
        {"gp", 5000, 0, 10, 0, 9000, 0, 10, "+", 5000, 0, 0, ""},
        {"gp", 1000, 0, 0, 0, 999, 0, 0, "-", 0, 0, 0, ""},
        {"gp", 0, 50, 0, 0, 0, 49, 0, "-", 0, 0, 0, ""},
        {"gp", 0, 0, 10, 0, 0, 0, 10, "+", 0, 0, 10, ""},
        {"gp", 0, 0, 0, 0, 0, 0, 0, "+", 0, 0, 0, ""},
        // at home a shortage has no answer
        {"domestic", 1000, 0, 0, 0, 1000, 0, 0, "+", 1000, 0, 0, ""},
        {"domestic", 1000, 0, 0, 0, 999, 0, 0, "", 0, 0, 0, "金币不足!"},
        {"domestic", 1000, 50, 0, 0, 1000, 49, 0, "", 0, 0, 0, "钻石不足!"},
        {"domestic", 1000, 50, 0, 0, 999, 50, 0, "-", 0, 0, 0, "金币不足!"},
        {"domestic", 0, 0, 10, 0, 0, 0, 10, "+", 0, 0, 10, ""},
        {"domestic", 0, 0, 10, 0, 0, 0, 9, "", 0, 0, 0, fragments},
        {"domestic", 0, 0, 0, 0, 0, 0, 0, "+", 0, 0, 0, ""},
    };
    int row = 0;
    for (const auto& c : cases) {
        SCOPED_TRACE(testing::Message() << "row " << row++ << " on " << c.profile);
        play(c.profile);
        // Row 2 is the one an upgrade is paid by; an unlock uses row 1.
        price(2, c.coins, c.diamonds, c.fragments, c.money);
        own(coin, c.hasCoins), own(diamond, c.hasDiamonds), own(fragment, c.hasFragments);
        items->UpgradeItemTo(thing, 3);
        // The bare call of tips() drops what the row before may have left.
        answers.clear(), tips();
        GameHelper::dealPay(record, DealReason::Upgrade, hear(), 0, 0);
        EXPECT_EQ(answers, c.answer);
        EXPECT_EQ(level(), answers == "+" ? 4 : 3);
        EXPECT_EQ(c.hasCoins - count(coin), c.paidCoins);
        EXPECT_EQ(c.hasDiamonds - count(diamond), c.paidDiamonds);
        EXPECT_EQ(c.hasFragments - count(fragment), c.paidFragments);
        EXPECT_EQ(tips(), c.tip);
        // A refusal opens the offer on the two builds for abroad. The domestic one answers with a
        // tip, even in the row where it also says -.
        EXPECT_EQ(isOfferOpen(), answers == "-" && std::string(c.profile) != "domestic");
        // The dialog takes a while to go. 0.6 seconds of frames keep it out of the next row.
        UIUniversalView::Hide();
        for (int i = 0; i < 30; ++i) engine::frame::advance(0.02f);
    }
}

// A quick deal goes to the end of the stage, from 3 to 5 and from 8 to 10. An upgrade is paid by
// row 3, or by row 4 for an alternating record at level 3; a quick reborn is paid by row 4.
TEST_F(Deals, QuickOnesEndWithTheStage) {
    struct {
        int32_t level, reborns;
        bool isAlternating;
        DealReason reason;
        int32_t to, row;
    } const cases[] = {{3, 1, false, DealReason::QuickUpgrade, 5, 3},
                       {8, 1, false, DealReason::QuickUpgrade, 10, 3},
                       {3, 1, true, DealReason::QuickUpgrade, 5, 4},
                       {8, 1, true, DealReason::QuickUpgrade, 10, 3},
                       {3, 1, false, DealReason::QuickReborn, 5, 4}};
    play("ios");
    // Row 3 costs 300 and row 4 costs 400, so the coins that are gone tell which row was used.
    for (int32_t row : {3, 4}) price(row, row * 100, 0);
    for (const auto& c : cases) {
        record->reborns = c.reborns, record->isAlternating = c.isAlternating;
        // This sets the level downwards too: the third case goes back from 10 to 3.
        items->UpgradeItemTo(thing, c.level);
        own(coin, 1000);
        GameHelper::dealPay(record, c.reason, {}, 0, 0);
        EXPECT_EQ(level(), c.to);
        EXPECT_EQ(1000 - count(coin), c.row * 100);
    }
}

// The price is taken before the record's onDeal runs, so an exception there has to return it: the
// coins are 150 again, not 50. The exception stays inside dealPay() and the caller just hears -.
TEST_F(Deals, ARecordThatFailsGetsItsPriceBack) {
    record->onDeal = [] { throw std::runtime_error("broken"); };
    for (const char* profile : {"ios", "gp", "domestic"}) {
        play(profile);
        price(2, 100, 0);
        own(coin, 150);
        answers.clear();
        GameHelper::dealPay(record, DealReason::Upgrade, hear(), 0, 0);
        EXPECT_EQ(answers, "-") << profile;
        EXPECT_EQ(count(coin), 150) << profile;
    }
}

// A missing row is a refusal, not a free deal. That differs from a row whose prices are all 0,
// which goes through.
TEST_F(Deals, WithoutAPriceThereIsNone) {
    for (const char* profile : {"ios", "gp", "domestic"}) {
        play(profile);
        answers.clear();
        GameHelper::dealPay(record, DealReason::Other, hear(), 0, 0);
        GameHelper::dealPay(record, DealReason::Unlock, hear(), 0, 0); // no row 1
        GameHelper::dealPay(record, DealReason::UnlockExtended, hear(), 0, 0);
        GameHelper::dealPay(0, 77, 0, hear(), 1, 0);
        EXPECT_EQ(answers, "----") << profile;
        EXPECT_EQ(record->isGet(), false);
    }
    // With neither a record nor a callback nobody could hand over what was paid for, so this
    // throws even though the row exists.
    EXPECT_THROW(GameHelper::dealPay(0, price(5, 1, 0), 0, {}, 1, 0), std::invalid_argument);
}

// Of 40 diamonds the first deal takes 30. The second finds 10, answers - and leaves them. Without
// a record the callback is the one place where the caller learns that it may hand over the goods.
TEST_F(Deals, WithoutARecordOnlyTheAnswerTells) {
    int32_t logged = 0;
    GameHelper::evtSendUseLog = [&](int32_t, int32_t, int32_t, int32_t, int32_t, int32_t) { ++logged; };
    price(5, 0, 30);
    for (const char* profile : {"ios", "gp", "domestic"}) {
        play(profile);
        own(diamond, 40);
        answers.clear();
        for (int i = 0; i < 2; ++i) GameHelper::dealPay(0, 5, 0, hear(), 1, 0);
        EXPECT_EQ(answers, "+-") << profile;
        EXPECT_EQ(count(diamond), 10) << profile;
    }
    EXPECT_EQ(logged, 0);
}

// The record's onDeal starts a second deal while the first is still under way. Both must keep
// their own price and callback: 100 coins and 7 diamonds are gone, and the outer answer comes
// last, after onDeal has returned.
TEST_F(Deals, OneInsideAnotherDisturbsNeither) {
    play("ios");
    price(2, 100, 0), price(5, 0, 7);
    own(coin, 100), own(diamond, 7);
    items->UpgradeItemTo(thing, 1);
    record->onDeal = [&] {
        GameHelper::dealPay(
            0, 5, 0, [&](bool) { answers += "inner "; }, 1, 0);
    };
    GameHelper::dealPay(record, DealReason::Upgrade, hear(), 0, 0);
    EXPECT_EQ(answers, "inner +");
    EXPECT_EQ(level(), 2);
    EXPECT_EQ(count(coin) + count(diamond), 0);
}

TEST_F(Deals, TellWhatWasSpentAndWhichLevelIsReached) {
    std::vector<int32_t> log, levels;
    GameHelper::evtSendUseLog = [&](int32_t a, int32_t b, int32_t c, int32_t d, int32_t e, int32_t f) {
        log = {a, b, c, d, e, f};
    };
    const Callback_V_III listener = [&](int32_t a, int32_t b, int32_t c) {
        levels.insert(levels.end(), {a, b, c});
    };
    // Added twice but told once: after one deal there are three numbers in levels, not six.
    GameHelper::addListenerLevelChange(listener);
    GameHelper::addListenerLevelChange(listener);
    items->UpgradeItemTo(thing, 1);
    price(2, 100, 0);
    own(coin, 300);
    play("ios");
    GameHelper::dealPay(record, DealReason::Upgrade, {}, 0, 10007);
    // The currency, the amount, the position passed as the last argument, the item, and what is
    // left of the currency: 300 - 100 = 200. The second deal leaves 100.
    EXPECT_EQ(log, (std::vector<int32_t>{coin, 100, 10007, thing, 200, 0}));
    EXPECT_EQ(levels, (std::vector<int32_t>{thing, 1, 2}));
    play("gp");
    GameHelper::dealPay(record, DealReason::Upgrade, {}, 0, 10008);
    EXPECT_EQ(log, (std::vector<int32_t>{coin, 100, 10008, thing, 100, 0}));
    EXPECT_EQ(levels.size(), 3u); // this build doesn't tell
}

// GpitemCharge() takes the price and answers, but doesn't raise the level, which stays at 1. A
// caller that uses it directly must do the upgrade when it hears +. answers isn't cleared between
// the two charges, so it grows from - to -+.
TEST_F(Deals, TheStoresOwnDealLeavesTheRecordToTheCaller) {
    play("gp");
    price(2, 2000, 0);
    items->UpgradeItemTo(thing, 1);
    const auto charge = [&] {
        GPChargeManager::GpitemCharge(DealReason::Upgrade, record, 1, thing, 1, hear(), 0);
    };
    own(coin, 1500), charge();
    EXPECT_EQ(answers, "-");
    EXPECT_EQ(count(coin), 1500);
    own(coin, 2500), charge();
    EXPECT_EQ(answers, "-+");
    EXPECT_EQ(count(coin), 500);
    EXPECT_EQ(level(), 1);
}

TEST(ShortageOffers, AreAsLargeAsWhatIsMissing) {
    struct {
        // The offer is the smallest that covers what is missing, and an exact fit is enough: 10000
        // gives 10000, but one more needs the offer of 30000.
        int32_t type, missing, offer;
    } const cases[] = {{0, 10000, 10000}, {0, 10001, 30000}, {1, 70, 70}, {1, 71, 180}};
    for (const auto& c : cases) EXPECT_EQ(GameHelper::GetrequestCountByCha(c.type, c.missing), c.offer);
}

TEST_F(Deals, TellTheServersLogWhatTheyAreFor) {
    play("gp");
    price(2, 100, 0);
    own(coin, 500);
    items->UpgradeItemTo(thing, 3);
    GameHelper::dealPay(record, DealReason::Upgrade, hear(), static_cast<int32_t>(PayPosCustom::VIP界面), 0);
    // Copied, because the next deal puts its own entry in curPayLog.
    const PayLogInfo upgrade = *LogSender::curPayLog;
    EXPECT_EQ(upgrade.type, static_cast<int32_t>(PayReason::Upgrade_Weapon));
    EXPECT_EQ(upgrade.itemId, thing);
    // The level that the deal leads to, from 3 to 4.
    EXPECT_EQ(upgrade.level, 4);
    // The position must be translated by its name. Passing the number of PayPosCustom on as a
    // PayPos would name another screen.
    EXPECT_EQ(upgrade.path, PayPos::VIP界面) << "both lists number their screens apart";
    // Without a record the deal counts as a purchase of the item itself, here diamonds priced by
    // row 2.
    GameHelper::dealPay(diamond, 2, static_cast<int32_t>(PayPosCustom::None), hear(), 1, 0);
    EXPECT_EQ(LogSender::curPayLog->type, static_cast<int32_t>(PayReason::Buy));
    EXPECT_EQ(LogSender::curPayLog->itemId, diamond);
}
