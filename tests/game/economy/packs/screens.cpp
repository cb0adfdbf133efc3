// The screens of packs: each shows its own, sells it once, and tells who opened it.
#include "tests/game/economy/shop_test.h"

#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_panels.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/economy/packs/ui_package_companion.h"
#include "game/economy/packs/ui_package_equipment.h"
#include "game/economy/packs/ui_package_helper.h"
#include "game/economy/packs/ui_package_month.h"
#include "game/economy/packs/ui_package_new_sub_scription.h"
#include "game/economy/packs/ui_package_pet.h"
#include "game/economy/packs/ui_package_team.h"
#include "game/economy/packs/ui_subcript_helper.h"
#include "game/heroes/records/role_manager.h"
#include "game/levels/rewards/model_level_reward.h"
#include "game/levels/rewards/model_level_reward_button.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/sdk/ui/ui_share_facebook.h"
#include "game/server/server_data.h"
#include "game/tasks/timed/reward_time_item_button.h"
#include "game/ui/widgets/reward_reveal.h"

#include "engine/base/date.h"
#include "engine/base/random.h"

using namespace economy_test;

namespace {

// Works the pack screens by their buttons and checks the counts, the labels and the answer that
// reaches whoever opened them. Show opens a screen and sets its instance, on which the tests then
// tap. Closing takes time, so pass has to run the frames before isOpen can tell that a panel is
// gone. What hear is told gathers in answers: + after a purchase, - after a close without one.
// Further down, doors and badges that lead to the packs are checked against what is owned, and
// rewards are revealed one after the other.
struct PackScreens : ShopTest {
    void SetUp() override {
        ShopTest::SetUp();
        engine::setClock(engine::DateTime::of(2024, 3, 7, 12));
        PayConfigManager::Initialize();
        RoleManager::instance().Initialize();
    }
    static bool isOpen(const char* panel) {
        const SceneObject* found = UIManager::instance->GetPanel(panel);
        // A closed panel can still exist, so finding it isn't enough: it must be active too.
        return found && found->activeSelf();
    }
    static void pass(float seconds) {
        // Time moves in small frames, as closing and revealing run step by step. pass(1) makes
        // about 50 of them, and rounding may add one.
        for (; seconds > 0; seconds -= 0.02f) engine::frame::advance(0.02f);
    }
    static std::string label(const UIPackageBasic& screen) { return screen.m_textButton->text; }
};

}

TEST_F(PackScreens, AreSoldOnceInEveryStore) {
    for (const char* store : {"gp", "ios", "domestic"}) {
        play(store);
        // The store before has left its purchase behind, so the counts are set back, or the pack
        // would already be owned. Of 400 diamonds, the price of 300 leaves 100.
        own(120, 0), own(diamond, 400), own(102, 0);
        answers = "";
        UIPackageRole::Show(hear());
        UIPackageRole& screen = *UIPackageRole::instance;
        EXPECT_EQ(label(screen), "花费300钻石即可获得");
        screen.OnClickBuy();
        screen.OnClickBuy(); // a second finger
        EXPECT_EQ(std::make_tuple(count(diamond), count(120), count(102)), std::make_tuple(100, 1, 1))
            << store;
        pass(1);
        EXPECT_FALSE(isOpen("UIPackageRole"));
        EXPECT_EQ(answers, "+");
        // The answer has been given by now. A late close must not put a - behind the +.
        screen.OnClose(); // the back key comes too late
        EXPECT_EQ(answers, "+");
        tips();
    }
}

TEST_F(PackScreens, StayWithoutDiamondsInTheWorldAndCloseElsewhere) {
    // Ten diamonds are too few. On ios the screen closes by itself and answers -, while the other
    // two leave it open and answer nothing yet.
    const struct {
        const char *store, *answers;
        bool isOpen;
    } cases[] = {{"gp", "", true}, {"ios", "-", false}, {"domestic", "", true}};
    for (const auto& c : cases) {
        play(c.store);
        own(diamond, 10);
        answers = "";
        UIPackageWing::Show(hear());
        UIPackageWing::instance->OnClickBuy();
        pass(1);
        EXPECT_EQ(isOpen("UIPackageWing"), c.isOpen) << c.store;
        EXPECT_EQ(answers, c.answers) << c.store;
        EXPECT_EQ(std::make_tuple(count(diamond), count(124)), std::make_tuple(10, 0));
        // Where the screen stayed open it is closed here, and pass lets that finish before the
        // next store. The - that this may bring is dropped when the next round empties answers.
        UIPackageWing::instance->OnClose();
        pass(1);
    }
}

// The store lies above a pack that can't be paid, and has the same pack.
TEST_F(PackScreens, WhoOpenedThemFirstStillHearsOfTheEnd) {
    play("domestic");
    UIPackageRole::Show(hear());
    // This call brings no listener of its own while the first still waits. It must not push the
    // first one out, so the close below has to bring exactly one -.
    UIPackageRole::Show();
    UIPackageRole::instance->OnClose();
    EXPECT_EQ(answers, "-");
    pass(1);
    // The first listener was done with at the close before. If it were still held, this round
    // would add two signs and answers would be "---".
    UIPackageRole::Show(hear());
    UIPackageRole::instance->OnClose();
    EXPECT_EQ(answers, "--") << "and only he who opened it this time";
}

TEST_F(PackScreens, ThePetsPackIsToldOfByItsName) {
    play("gp");
    // The text to share is written by the purchase, so there must be diamonds enough for it to go
    // through.
    own(diamond, 900);
    UIPackagePet::Show();
    UIPackagePet::instance->OnClickBuy();
    EXPECT_TRUE(UIShareFaceBook::StrShareCont.find("宠物礼包") != std::string::npos)
        << UIShareFaceBook::StrShareCont;
}

TEST_F(PackScreens, TheFriendsPackSaysThatItIsOwned) {
    play("ios");
    for (const int32_t owned : {0, 1}) {
        own(121, owned);
        // The screen isn't closed between the rounds, so Show must write the label anew for a
        // panel that is already open.
        UIPackageCompanion::Show(PayPosCustom::商店界面, nullptr, nullptr, 0);
        const UIPackageCompanion& screen = *UIPackageCompanion::instance;
        EXPECT_TRUE(screen.m_textIsGet->object().isActive()) << owned;
        EXPECT_EQ(screen.m_textIsGet->text, owned ? "已购买" : "立即购买");
    }
}

// The map's chest opens it with what the next level brings, once.
TEST_F(PackScreens, TheFriendsPackPaysTheNextLevelsReward) {
    play("gp");
    // With 1150 at 4, the next level is 5, whose reward is read below for comparison.
    own(1150, 4);
    clone(*engine::resources::loadTemplate("UI/Rewards/Timed"))
        .get<RewardTimeItemButton>()
        ->OnClickPackageCompanion();
    const auto reward = ModelLevelRewardManage::instance().getRewardByLevel(5);
    // Counted after the screen has opened and before the taps, so the difference is the reward
    // alone.
    const int32_t coins = count(coin);
    auto& button = *UIPackageCompanion::instance->m_objectRewardLevel;
    // The second tap must bring nothing: the coins may rise by one reward only, though the button
    // stays in sight.
    for (int i = 0; i < 2; ++i) button.OnClickGet();
    EXPECT_TRUE(button.object().isActive());
    EXPECT_EQ(count(coin), coins + reward->listItem.front()->Count());
}

TEST_F(PackScreens, OpenAboveWhatIsThere) {
    play("ios");
    // Turns the z of a panel back into its depth: a z of -3800 gives 800.
    const auto depth = [](const SceneObject& panel) { return -panel.localPosition().z - 3000; };
    // UIHelp lies at the depth top before the screens open. The guests' screen has to come out
    // above it both times: 800 over 300, and 10500 over 10200.
    const struct {
        int32_t top;
        float guests, star;
    } cases[] = {{300, 800, 300}, {10200, 10500, 10000}};
    for (const auto& c : cases) {
        // The + turns each lambda into a plain function pointer. Without it the two would have
        // different types, and the loop couldn't take them as one list.
        for (const auto show : {+[] { UIPackageIronvale::Show(); }, +[] { UIPackagePemba::Show(); }}) {
            UIManager::instance->ShowPanel("UIHelp", c.top);
            show();
            UIManager::instance->HidePanel("UIHelp", false);
        }
        EXPECT_EQ(depth(UIPackageIronvale::instance->object()), c.guests);
        EXPECT_EQ(depth(UIPackagePemba::instance->object()), c.star);
        // Both are hidden, so that the next case opens them anew and doesn't measure the depths of
        // this one.
        UIManager::instance->HidePanel("UIPackageIronvale", false);
        UIManager::instance->HidePanel("UIPackagePemba", false);
    }
}

TEST_F(PackScreens, SpeakOfCollectingWhenTheServerWantsIt) {
    play("domestic");
    ServerData::Dynamicparams["GeneralControl"] = "1";
    ServerData::Dynamicparams["ShowBtUI"] = "1";
    UIPackageMonth::PackagePanel::Show();
    UIPackageRole::Show();
    EXPECT_EQ(label(*UIPackageRole::instance), "立即领取");
    EXPECT_EQ(UIPackageMonth::instance->m_textPayfig->text, "花费150钻石即可获得");
    ServerData::Dynamicparams["ShowBtUI"] = "2";
    // The screen is already open, so it must be told to read the setting again. With 2 it names no
    // price.
    UIPackageMonth::instance->Refresh();
    EXPECT_EQ(UIPackageMonth::instance->m_textPayfig->text, "");
    // The large area buys only then.
    own(diamond, 900);
    // There are diamonds enough for the pack, so the count of 0 comes from the switch alone: the
    // same tap buys as soon as it is 1 again.
    ServerData::Dynamicparams["GeneralControl"] = "0";
    UIPackageRole::instance->OnClickBuyCheck();
    EXPECT_EQ(count(120), 0);
    ServerData::Dynamicparams["GeneralControl"] = "1";
    UIPackageRole::instance->OnClickBuyCheck();
    EXPECT_EQ(count(120), 1);
}

TEST_F(PackScreens, ShowTheTeamInTheStagesOfThePack) {
    play("domestic");
    // The text is changed in the shared pack before Show, because the screen takes the team from
    // its gifts.
    PackageManager::instance().getPackConfigByItemID(133)->GiftItem = "101_1_1#850_1_11#33_1_13";
    UIPackageIronvale::Show();
    const UIPackageIronvale& screen = *UIPackageIronvale::instance;
    EXPECT_EQ(screen.m_modelRole->m_item->itemId, 101);
    EXPECT_EQ(screen.m_modelRole->m_rebornCount, 2);
    EXPECT_EQ(screen.m_modelPet->m_rebornCount, 2);
    // 1602 is in none of the gifts: the screen works out the mech's item and doesn't copy it from
    // the text.
    EXPECT_EQ(screen.m_modelMech->m_item->itemId, 1602);
}

TEST_F(PackScreens, TheMonthCardGivesOnceADay) {
    play("domestic");
    engine::device().simCarrier = "CM";
    UIPackageMonth::Show();
    // For the carrier CM this card isn't offered, so Show makes no screen at all. With CU the same
    // call opens it.
    EXPECT_FALSE(UIPackageMonth::instance);
    engine::device().simCarrier = "CU";
    own(diamond, 150);
    UIPackageMonth::Show(hear());
    UIPackageMonth& card = *UIPackageMonth::instance;
    // The first tap spends all 150 diamonds and brings the day's 10. The second finds today
    // collected and must add nothing, or there would be 20.
    card.OnClickBuy();
    card.OnClickBuy();
    EXPECT_EQ(count(diamond), 10); // the first day's gift
    EXPECT_EQ(label(card), "今日已领取");
    EXPECT_EQ(card.m_textGetCould->text, "已领取1/30天，还剩29天");
    engine::setClock(engine::DateTime::now().plusDays(1));
    // The card has stayed open overnight and needs a Refresh before its button offers the new
    // day's gift.
    card.Refresh();
    EXPECT_EQ(label(card), "领取今日奖励");
    card.OnClickBuy();
    card.OnClickBuy();
    EXPECT_EQ(count(diamond), 20);
    // The purchase decides the answer, even though the card is closed a day after it: one + and no
    // -.
    card.OnClose();
    EXPECT_EQ(answers, "+");
}

TEST_F(PackScreens, TheOtherMonthCardAsksOnceMore) {
    play("domestic");
    engine::device().simCarrier = "CT";
    own(diamond, 300);
    UIPackageMonthCT::Show();
    // While the card isn't owned, this button only opens a second panel. Closing that one costs
    // nothing, and the purchase is made there.
    UIPackageMonthCT::instance->OnClickInfo();
    EXPECT_EQ(UIPackageMonthCTInfo::instance->m_textButton->text, "立即购买");
    UIPackageMonthCTInfo::instance->OnClose();
    EXPECT_EQ(count(131), 0);
    UIPackageMonthCT::instance->OnClickInfo();
    UIPackageMonthCTInfo::instance->OnClickBuy();
    UIPackageMonthCTInfo::instance->OnClickBuy(); // while it closes
    // 300 less the price of 150 and plus the first gift of 10 makes 160. That would pay for a
    // second card, so the count shows that a closing panel takes no more taps.
    EXPECT_EQ(std::make_tuple(count(131), count(diamond)), std::make_tuple(1, 160));
    engine::setClock(engine::DateTime::now().plusDays(1));
    // Once the card is owned, the same button collects at once. The first tap makes 170 of 160,
    // and the second finds the day's gift taken.
    for (int tap = 0; tap < 2; ++tap) UIPackageMonthCT::instance->OnClickInfo();
    EXPECT_EQ(count(diamond), 170) << "the next day's gift";
}

TEST_F(PackScreens, TheMonthlyGiftBringsAFriend) {
    play("domestic");
    UIPackageNewSubScription::Show();
    // The later calls of Show bring back this same screen, so the reference can be kept through
    // the test.
    UIPackageNewSubScription& gift = *UIPackageNewSubScription::instance;
    EXPECT_EQ(gift.LblCollectButton->text, "领取");
    const int32_t diamonds = count(diamond);
    // Two taps on one day bring the 10 diamonds and the friend once.
    gift.NewMonthlyOnclickCollect();
    gift.NewMonthlyOnclickCollect();
    EXPECT_EQ(std::make_tuple(count(diamond) - diamonds, count(101)), std::make_tuple(10, 1));
    UIPackageNewSubScription::Show();
    EXPECT_EQ(gift.LblCollectButton->text, "已领取");
    engine::setClock(engine::DateTime::now().plusDays(1));
    UIPackageNewSubScription::Show();
    EXPECT_EQ(gift.LblCollectButton->text, "领取");
    gift.NewMonthlyOnclickCollect();
    // The second day adds another 10 diamonds, 20 in all, but no second friend.
    EXPECT_EQ(std::make_tuple(count(diamond) - diamonds, count(101)), std::make_tuple(20, 1));
}

TEST_F(PackScreens, CloseWhenTheTableLacksTheirPack) {
    play("domestic");
    UIPackageCallControl::Show();
    // No pack has the id 4711, so init throws. The panel was opened properly before, to show that
    // a failed init also closes it, which is done only after some frames.
    EXPECT_THROW(UIPackageCallControl::instance->init(4711, "UIPackageCallControl", {}, false, true),
                 std::exception);
    pass(1);
    EXPECT_FALSE(isOpen("UIPackageCallControl"));
}

TEST_F(PackScreens, OpenedByTheirNamesTheyShowTheirPacks) {
    play("domestic");
    // Here the panels are opened by name and not by their own Show, so they must find their packs
    // themselves.
    for (const char* name : {"UIPackageLucky", "UIPackageCompanion"}) UIManager::instance->ShowPanel(name, 0);
    EXPECT_EQ(UIPackageLucky::instance->m_config->itemID, 123);
    EXPECT_EQ(UIPackageCompanion::instance->m_config->itemID, 121);
}

// ---------------------------------------------------------------- ways to them

TEST_F(PackScreens, AScreenOffersOneOfThemByWeight) {
    std::vector<Ref<UIPackageHelper>> buttons;
    for (const auto& [pack, weight] : {std::pair(120, 3.f), std::pair(121, 1.f), std::pair(123, 1.f)}) {
        SceneObject& door = SceneObject::create("Door");
        door.setActive(false);
        auto& button = door.add<UIPackageHelper>();
        button.m_itemID = pack;
        button.m_ratio = weight;
        buttons.emplace_back(&button);
    }
    own(121, 1);
    int shown[3] = {};
    for (int i = 0; i < 400; ++i) {
        // ShowOne turns on one door and turns off the rest, including the one from the round
        // before, so each round must leave exactly one active.
        ASSERT_TRUE(UIPackageHelper::ShowOne(buttons));
        int all = 0;
        for (size_t k = 0; k < 3; ++k)
            if (buttons[k]->object().activeSelf()) ++shown[k], ++all;
        ASSERT_EQ(all, 1);
    }
    EXPECT_EQ(shown[1], 0);
    // 121 is owned and drops out, which leaves the weights 3 and 1. So 120 should win 3 rounds of
    // 4, or 300 of 400. Chance strays by about 9 either way, so a margin of 50 is wide enough.
    EXPECT_NEAR(shown[0], 300, 50);
    // Now nothing is left to offer. ShowOne has to say so and also hide the door that the last
    // round left open.
    own(120, 1), own(123, 1);
    EXPECT_FALSE(UIPackageHelper::ShowOne(buttons));
    for (const auto& button : buttons) EXPECT_FALSE(button->object().activeSelf());
}

TEST_F(PackScreens, ADoorGoesWithTheLastThingOfItsPack) {
    SceneObject& door = SceneObject::create("Door");
    // The door sleeps until its pack is set, so that the button wakes with the right id.
    door.setActive(false);
    door.add<UIPackageHelper>().m_itemID = 124;
    door.setActive(true);
    // One of the two wings isn't the whole pack, so the door must stay.
    own(1500, 1);
    EXPECT_TRUE(door.activeSelf());
    own(1501, 1);
    // Nobody calls the button here: it follows the items by itself and hides its door when the
    // last gift is there.
    for (const int32_t wings : {1500, 1501}) items->UpgradeItemTo(wings, 1);
    EXPECT_FALSE(door.activeSelf());
}

TEST_F(PackScreens, ABadgeCountsThoseThatAreMissing) {
    for (const auto& record : PackageManager::instance().IData()) {
        const auto pack = std::static_pointer_cast<PackageConfigUI>(record);
        // Each pack is owned, and its gifts are raised to level 20, so the badge starts with
        // nothing missing and hides.
        own(pack->itemID, 1);
        for (const auto& gift : pack->listItemReward())
            own(gift->itemId, 1), items->UpgradeItemTo(gift->itemId, 20);
    }
    auto& badge = SceneObject::create("Badge").add<UISubcriptHelper>();
    badge.m_textSubcript = &SceneObject::create("Number").add<engine::Text>();
    badge.Refresh();
    EXPECT_FALSE(badge.object().activeSelf());
    // No Refresh follows these changes, so the badge must hear of them by itself, show up again
    // and count anew.
    own(120, 0), own(133, 0), own(121, 0), own(102, 0);
    EXPECT_EQ(badge.m_textSubcript->text, "2"); // 125 holds the same as 133 and isn't sold
    EXPECT_TRUE(badge.object().activeSelf());
}

// ---------------------------------------------------------------- one after the other

TEST_F(PackScreens, RewardsAppearInTurn) {
    play("domestic");
    UIPackageRole::Show();
    RewardReveal& reveal = *UIPackageRole::instance->contents;
    const auto seen = [&] {
        int all = 0;
        // Cells exist before their turn but are still small, so only those above half their size
        // count as seen.
        for (const SceneObject* cell : reveal.object().children()) all += cell->localScale().x > 0.5f;
        return all;
    };
    reveal.interval = 0.5f;
    int ended = 0;
    reveal.onShown += [&] { ++ended; };
    const auto& heroes = PackageManager::instance().getPackConfigByItemID(120)->listItemReward();
    reveal.Show(heroes);
    EXPECT_EQ(seen(), 0);
    // The cells begin at 0, 0.5 and 1 second. After 0.4 seconds one is seen, and after 1.4 seconds
    // three.
    pass(0.4f);
    EXPECT_EQ(seen(), 1);
    pass(1);
    EXPECT_EQ(seen(), 3);
    // Finish brings out the cells still waiting, five in all, and tells onShown. The second call
    // finds the run over and must not tell it again.
    reveal.Finish();
    reveal.Finish();
    EXPECT_EQ(seen(), 5);
    EXPECT_EQ(ended, 1);
    // A new run with a single reward comes to its end by itself, without Finish, and tells onShown
    // once more.
    reveal.Show({heroes[0]});
    pass(1);
    EXPECT_EQ(ended, 2);
    reveal.Show(heroes);
    // Switched off before the first cell has appeared, the run can't go on. When the object comes
    // back it must show all five cells and not stay empty.
    reveal.object().setActive(false);
    reveal.object().setActive(true);
    EXPECT_EQ(seen(), 5); // it was closed meanwhile
}
