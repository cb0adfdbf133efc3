/*
 * Uses the hub's hero page as a player would and checks what it offers, what it takes and what the
 * player has afterwards. The fixture opens the hub for one store and one hero, sets coins,
 * diamonds and fragments to exact amounts and calls the page's click handlers. hub(), hero() and
 * level() ask for the page shown at that moment, so after turn() they speak of another hero.
 * Timers and frames move on through pass(), on which watch() relies to play a video. Some tests
 * run once per store, the others choose a single one.
 */
#include "game/app/kv_ui_interface.h"
#include "game/app/packs/app_bundle_utils.h"
#include "game/app/packs/ui_universal_view_download.h"
#include "game/app/test_ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/store/exchange_panel_ui.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/menu/heroes/hero_pack.h"
#include "game/menu/heroes/ui_main_buy_role.h"
#include "game/menu/heroes/ui_main_fragment.h"
#include "game/menu/hub/ui_main.h"
#include "game/sdk/ads/push.h"
#include "game/sdk/ui/ui_share_facebook.h"
#include "game/sdk/wqzsdk.h"
#include "game/ui/localisation/language_manager.h"
#include "platform/phone.h"
#include "platform/test_ad.h"
#include "tests/game/menu/title/title_test.h"

#include "engine/base/timer.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/control.h"

using namespace game;

namespace {

// Item numbers. The fragments are those of the hero on page 2; another hero needs others.
constexpr int32_t coin = 2, diamond = 1, fragment = 1041;

// The hub with a hero on its page: 1 is owned, 2 to 5 may be tried or put together, 6 only bought.
struct HubHeroes : TitleTest {
    void open(int32_t page, const char* store = "gp") {
        // Comes first, so that timers started while the game begins are already the ones pass()
        // moves.
        engine::useSteppedTimers();
        begin(store);
        KVUIInterface::instance->SetUIInterface(std::make_shared<TestUIInterface>()); // no stage
        pass(3);
        GameHelper::ShowPanelPoor(UIManager::instance, "UIMain", 0);
        turn(page);
    }
    // Sets the page directly, without the arrows, and so has to refresh the page, its pay buttons
    // and its upgrade part itself. Calling it with the same page shows what has changed since.
    static void turn(int32_t page) {
        hub().m_roleIndex = page;
        hub().Refresh(false, false);
        hub().RefreshRolePayButton();
        hub().RefreshUpgradeObject();
    }
    static void pass(float time) {
        // Goes in steps of a tenth of a second and rounds up: pass(0.25) takes three steps. Timers
        // move before the frame that may react to them.
        for (; time > 0; time -= 0.1f) {
            engine::advanceTimers(0.1);
            engine::frame::advance(0.1f);
        }
    }
    // The video that was asked for, to its end or not.
    static void watch(bool isToItsEnd = true) {
        // Six seconds reach the end of the video, two don't. The ad must be open by then, as it is
        // closed by hand, and the last second lets its result arrive.
        pass(isToItsEnd ? 6 : 2);
        SceneObject::findComponent<platform::TestAd>()->Close();
        pass(1);
    }
    static UIMain& hub() { return *UIMain::instance; }
    static std::shared_ptr<RoleAttr> hero() { return hub().roleAttr(); }
    // Sets the amount, taking away what is too much, so a test doesn't depend on what the player
    // started with.
    static void own(int32_t id, int32_t amount) { ItemManager::instance->AddItem(id, amount - count(id)); }
    static int32_t count(int32_t id) { return ItemManager::instance->GetItem(id)->Count(); }
    static int32_t level() { return GameHelper::getLevel(*hero()); }
    static void raise(int32_t to) { ItemManager::instance->UpgradeItemTo(hero()->itemID, to); }
    // Puts the visible buttons into one text in a fixed order. Comparing the whole text also
    // catches a button that should not be there.
    static std::string offers() {
        std::string text;
        // Generic, because some of the buttons are passed as plain addresses and others as the
        // pointers that hold them. activeSelf() asks for the object's own switch and not for that
        // of its parents.
        const auto add = [&](const auto& one, const char* name) {
            if (one->activeSelf()) text += name;
        };
        add(&hub().m_buttonRoleUnlock->object(), "buy ");
        add(&hub().m_buttonIosUnlock->object(), "unlock ");
        add(hub().GPTryUseBtn, "try ");
        add(hub().AndroidTryuseBtn, "tryAtHome ");
        add(hub().btnJigsaw, "jigsaw ");
        add(hub().m_useTip, "onTrial ");
        add(&hub().m_buttonUpgradeCenter->object(), "upgrade ");
        return text;
    }
};

}

// Runs its tests for each store, as the trial button and the sharing differ between them.
struct HubOffers : HubHeroes, testing::WithParamInterface<const char*> {};
INSTANTIATE_TEST_SUITE_P(Stores, HubOffers, testing::Values("gp", "ios", "domestic"));

TEST_P(HubOffers, DependOnWhatThePlayerMayDoWithTheHero) {
    open(1, GetParam());
    const std::string tryIt = GetParam() == std::string("domestic") ? "tryAtHome " : "try ";
    EXPECT_EQ(offers(), "upgrade ");
    turn(6);
    EXPECT_EQ(offers(), "buy ");
    turn(2);
    EXPECT_EQ(offers(), "unlock " + tryIt);
    // 101 is the hero on page 2. While he is on trial the jigsaw takes the place of the trial
    // button.
    RoleManager::instance().setCurFreeRoleID(101);
    turn(2);
    EXPECT_EQ(offers(), "unlock jigsaw onTrial ");
    own(101, 1); // the jigsaw is complete
    turn(2);
    EXPECT_EQ(offers(), "upgrade ");
    // The trial of one hero changes nothing for another: page 3 still offers its own.
    turn(3);
    EXPECT_EQ(offers(), "unlock " + tryIt);
    // With no trials left the jigsaw appears as well, but without the note that a trial is
    // running.
    hero()->setFreeUseCountRecord(0);
    turn(3);
    EXPECT_EQ(offers(), "unlock jigsaw ");
}

TEST_F(HubHeroes, SharingSpeaksThePlayersLanguage) {
    open(1, "gp");
    hub().ShowUIShareFaceBook();
    EXPECT_EQ(UIShareFaceBook::StrShareCont, "Share information");
    engine::device().setLanguage("zh", "");
    // A new device language alone is not enough. The manager is destroyed and created again, so
    // that the new one starts with Chinese.
    engine::destroyNow(&languageManager::instance->object());
    SceneObject::create("Language").add<languageManager>();
    pass(1);
    hub().ShowUIShareFaceBook();
    EXPECT_EQ(UIShareFaceBook::StrShareCont, "分享信息");
}

TEST_P(HubOffers, FragmentsBringAHeroWithoutCoins) {
    open(2, GetParam());
    own(coin, 0);
    // The hero costs 40 fragments, so 10 of the 50 remain, and a player without a single coin can
    // have him.
    own(fragment, 50);
    hub().OnClickUnlockFragment();
    EXPECT_TRUE(hero()->isGet());
    EXPECT_EQ(count(fragment), 10);
}

TEST_P(HubOffers, TheMainButtonTakesNoCoinsFromWhoHasTheFragments) {
    open(2, GetParam());
    // Coins are plentiful, so paying with them would succeed. That the amount is unchanged shows
    // that the fragments go first.
    own(coin, 1'000'000);
    own(fragment, 50);
    hub().OnClickUnlock();
    EXPECT_TRUE(hero()->isGet());
    EXPECT_EQ(count(fragment), 10);
    EXPECT_EQ(count(coin), 1'000'000);
}

TEST_P(HubOffers, AHeroIsBoughtOnceAndOnlyForItsPrice) {
    open(6, GetParam());
    const auto price = PayConfigManager::getPayConfig(hero()->getPayConfigIDUnlock());
    const int32_t currency = price->priceInCoin > 0 ? coin : diamond;
    // The price is in one currency and the other field doesn't exceed it, so the larger of the two
    // is the cost.
    const int32_t cost = std::max(price->priceInCoin, price->priceInDiamond);
    // One short of the price: nothing may be bought and nothing taken.
    own(currency, cost - 1);
    hub().OnClickUnlock();
    EXPECT_FALSE(hero()->isGet());
    EXPECT_EQ(count(currency), cost - 1);
    // Enough for two purchases. Only if the second click is refused does exactly one price remain.
    own(currency, cost * 2);
    hub().OnClickUnlock();
    hub().OnClickUnlock();
    EXPECT_TRUE(hero()->isGet());
    EXPECT_EQ(level(), 1);
    EXPECT_EQ(count(currency), cost);
    // The invitation to share follows a purchase in the gp store alone.
    EXPECT_EQ(UIShareFaceBook::instance && UIShareFaceBook::instance->object().isActive(),
              GameHelper::IsGP());
}

TEST_P(HubOffers, TheFirstUpgradeIsPaidTheNextCostAVideoIfThereIsOne) {
    open(1, GetParam());
    own(coin, 100000);
    // Returns the coins an upgrade cost. It is 0 for one that asks for a video and for one that is
    // refused.
    const auto upgrade = [] {
        const int32_t before = count(coin);
        hub().OnClickRoleUpgrade();
        return before - count(coin);
    };
    raise(2);
    hub().OnClickToUpgrade();
    EXPECT_TRUE(hub().roleUpgradePay->activeSelf()) << "never free in words and paid in coins";
    const int32_t first = PayConfigManager::getPayConfig(hero()->getUpgradePayConfigID(2))->priceInCoin;
    // From level 2 the price is that of the entry for level 2, and it is paid in coins at once.
    // After it the icon of the video appears.
    EXPECT_EQ(upgrade(), first);
    EXPECT_EQ(level(), 3);
    EXPECT_TRUE(hub().roleUpgradeADIcon->activeSelf());

    EXPECT_EQ(upgrade(), 0);
    // Asking for the video raises nothing yet, and one closed before its end leaves the hero at
    // level 3.
    watch(false);
    EXPECT_EQ(level(), 3) << "closed too early";
    upgrade();
    watch();
    EXPECT_EQ(level(), 4);

    // From here on ads fail to load, yet the one that was loaded before can still be shown.
    platform::Phone::instance->ads = "fail";
    WQZSDK::push->isVideoReady([](bool isReady) { EXPECT_TRUE(isReady) << "one is left"; });
    // Level 10 is the highest: the click costs nothing and changes nothing, although a video would
    // be ready.
    raise(10);
    EXPECT_EQ(upgrade(), 0) << "at the top";
    EXPECT_EQ(level(), 10);
}

TEST_P(HubOffers, AQuickUpgradeNeverTakesALevelBack) {
    open(1, GetParam());
    // Start and expected end. A quick upgrade leads from 3 to 6, stops at 10 when it starts from
    // 8, and does nothing at 10.
    for (const auto& [from, to] : {std::pair{3, 6}, {8, 10}, {10, 10}}) {
        raise(from);
        own(diamond, 1000);
        hub().OnClickQuickUpgrade();
        EXPECT_EQ(level(), to);
        // Diamonds are spent exactly when the level rises, so nobody pays at the top.
        EXPECT_EQ(count(diamond) < 1000, from < to);
    }
    raise(2);
    // Without diamonds the level stays as it is.
    own(diamond, 0);
    hub().OnClickQuickUpgrade();
    EXPECT_EQ(level(), 2);
}

// Tests for which one store is enough: gp, unless the test opens another.
struct HubHeroesAtOnce : HubHeroes {};

TEST_F(HubHeroesAtOnce, ATrialTakesAVideoAndOneOfItsUses) {
    open(2);
    hub().OnclickGptryUseVideoBtn();
    watch(false);
    // 0 stands for no hero on trial, so the video that was closed early gave nothing.
    EXPECT_EQ(RoleManager::instance().curFreeRoleID(), 0);
    hub().OnclickIosTryUseVideobtn();
    // The page is turned while the video plays. The trial must go to the hero it was asked for,
    // 101.
    hub().OnClickNextRole();
    watch();
    EXPECT_EQ(RoleManager::instance().curFreeRoleID(), 101) << "who was asked for, not who is shown by then";
    hub().OnClickPreviousRole();
    // His trial is used up, and a trial doesn't make him the player's own.
    EXPECT_EQ(hero()->FreeUseCountRecord(), 0);
    EXPECT_FALSE(hero()->isGet());
}

TEST_F(HubHeroesAtOnce, FragmentsUnlockAndTheirPanelShowsWhatIsMissing) {
    open(2, "ios");
    const auto isOpen = [] {
        return UIMainFragment::instance && UIMainFragment::instance->object().isActive();
    };
    // One fragment short of the 40, and no coins to make up for it, so the panel opens instead of
    // the purchase.
    own(fragment, 39);
    own(coin, 0);
    hub().OnClickUnlockFragment();
    ASSERT_TRUE(isOpen());
    UIMainFragment::instance->OnClickExchange();
    ASSERT_TRUE(ExchangePanelUI::instance) << "who doesn't want the hero gets props for them";
    ExchangePanelUI::instance->OnClose();
    hub().OnClickUnlockFragment();
    UIMainFragment::instance->OnClickBuy();
    // Buying in the panel is refused with the same 39 fragments. With 50 it succeeds and leaves
    // 10.
    EXPECT_FALSE(hero()->isGet());
    own(fragment, 50);
    UIMainFragment::instance->OnClickBuy();
    EXPECT_TRUE(hero()->isGet());
    EXPECT_EQ(count(fragment), 10);
    pass(1);
    EXPECT_FALSE(isOpen()) << "nothing left to unlock";

    turn(3);
    // The fragments for this hero are looked up in his price, as they are not the ones of page 2.
    const int32_t other = PayConfigManager::getPayConfig(hero()->getPayConfigIDUnlock())->buyInFragmentId;
    own(other, 100);
    hub().OnClickUnlockFragment();
    EXPECT_TRUE(hero()->isGet());
    // Whoever has enough gets the hero directly and doesn't see the panel.
    EXPECT_FALSE(isOpen());
}

TEST_F(HubHeroesAtOnce, ADoubleTapPaysForOneStage) {
    open(1);
    own(diamond, 10000);
    hub().OnClickToUpgrade();
    pass(1);
    // Clicks the button itself and not the hub's handler, so that the pause between two clicks
    // counts.
    const auto evolve = hub().m_buttonQuickUpgrade->object().get<engine::Button>();
    evolve->click();
    const int32_t left = count(diamond);
    EXPECT_LT(left, 10000);
    // Refreshing the page must not make the button ready again before its pause is over.
    turn(1); // prices are shown anew
    evolve->click();
    EXPECT_EQ(count(diamond), left);
    // After 0.7 seconds the next click is accepted and paid for.
    pass(0.7f);
    evolve->click();
    EXPECT_LT(count(diamond), left);
}

TEST_F(HubHeroesAtOnce, TheUpgradeViewMakesRoomAndGivesItBack) {
    open(1);
    // The first object of each list speaks for its view: one for the normal page, the other for
    // the upgrade view.
    const auto isNormal = [] { return hub().m_listObjectToUpgrade.at(0)->activeSelf(); };
    const auto isView = [] { return hub().m_listObjectToUnlock.at(0)->activeSelf(); };
    hub().OnClickToUpgrade();
    EXPECT_TRUE(hub().m_isUpgrade && isView() && !isNormal());
    EXPECT_TRUE(hub().UpgradeGuidFingerInner->activeSelf());
    EXPECT_FALSE(hub().petBtn->activeSelf());
    EXPECT_TRUE(hub().roleUpgradePay->activeSelf()) << "the first level shows its price";
    pass(1);
    hub().OnClickRoleUpgrade();
    EXPECT_FALSE(hub().UpgradeGuidFingerInner->activeSelf());

    float longest = 0;
    // An animation ends after its delay and its duration, and the slowest of them decides when the
    // normal page is back.
    for (const auto& one : hub().m_listAniamtionToUpgrade)
        longest = std::max(longest, one->duration + one->delay);
    hub().CloseUpgrade();
    EXPECT_TRUE(!isView() && !isNormal() && hub().petBtn->activeSelf());
    // Stops just before the end. pass() may overshoot by less than a tenth, which still leaves
    // 0.05 seconds; the 0.3 that follow then lead safely beyond it.
    pass(longest - 0.15f);
    EXPECT_FALSE(isNormal());
    pass(0.3f);
    EXPECT_TRUE(isNormal() && !isView());
    hub().OnClickToUpgrade();
    // The guiding finger is gone for good after the first upgrade and doesn't return when the view
    // is opened again.
    EXPECT_FALSE(hub().UpgradeGuidFingerInner->activeSelf());
}

TEST_F(HubHeroesAtOnce, AHeroBoughtInTheWorldComesFromItsStore) {
    // The hero's files come from a store that takes half a second to deliver them.
    platform::Phone::Know("packs", R"({"seconds": 0.5})");
    open(2);
    // The game must know that it lacks part of its resources before the bundles are set up,
    // otherwise no hero would be missing.
    DataController::instance->isAllResourcePackage = false;
    AppBundleUtils::initEngine();
    ASSERT_TRUE(HeroPack::isMissing(*hero()));
    own(coin, 6000);
    hub().OnClickUnlock();
    ASSERT_TRUE(hero()->isGet());
    UIUniversalViewDownload::instance->OnClickOK();
    // The hub is closed while the files are still on their way. They must arrive without it.
    UIMain::Hide(); // the download goes on
    pass(3);
    EXPECT_FALSE(HeroPack::isMissing(*hero()));
}

TEST_F(HubHeroesAtOnce, TheDialogBeforeARunSellsTheHeroOrShowsAnother) {
    const auto isAsking = [] { return UIMainBuyRole::instance->object().isActive(); };
    open(6);
    own(coin, 0);
    own(diamond, 0);
    // The callback is for a hero the player owns. For any other the dialog opens in its place, so
    // a call of it fails the test.
    hub().checkRoleAvailable([] { ADD_FAILURE() << "he isn't owned"; });
    ASSERT_TRUE(isAsking());
    // Without money, OK neither sells the hero nor closes the dialog, so the player can try again.
    UIMainBuyRole::instance->OnClickOK();
    EXPECT_TRUE(isAsking() && !hero()->isGet()) << "too expensive";
    own(coin, 100000);
    own(diamond, 100000);
    UIMainBuyRole::instance->OnClickOK();
    pass(1);
    EXPECT_TRUE(hero()->isGet() && !isAsking());

    turn(5);
    hub().checkRoleAvailable([] { ADD_FAILURE() << "she isn't owned"; });
    UIMainBuyRole::instance->OnClose();
    pass(1);
    // hero() asks for the page shown now. That he is owned means the hub has turned from hero 5 to
    // one the player has.
    EXPECT_TRUE(hero()->isGet() && !isAsking());
}
