/*
 * Plays the chests, task chains, task cards and daily rewards through their screens and checks
 * that each pays the right amount once, under double taps, the back key and a changed clock. The
 * fixture starts from an empty folder and a fixed date, clones the managers and initialises the
 * data. Tests then arrange counts and tables, show a panel and press its handlers. Panels, item
 * counts and saved values are singletons that all tests reach in the same way, so values have to
 * be set before the panel that reads them is shown. The last test loads the real game scene
 * instead.
 */
#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_values.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/pickups/pickup_spawn.h"
#include "game/run/player/player_control.h"
#include "game/tasks/cards/task_cards_ui.h"
#include "game/tasks/chains/task_item.h"
#include "game/tasks/chains/ui_task.h"
#include "game/tasks/chests/box_reward_item.h"
#include "game/tasks/chests/chest_box_item.h"
#include "game/tasks/chests/chest_box_manager.h"
#include "game/tasks/chests/chest_box_panel.h"
#include "game/tasks/chests/show_open_box_panel.h"
#include "game/tasks/chests/ui_fragment_tip.h"
#include "game/tasks/ladder/daily_ad_reward_ui.h"
#include "game/tasks/login/seven_day_reward_ui.h"
#include "game/tasks/timed/reward_time_manager.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/date.h"
#include "engine/base/files.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/input/input.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

// The menus' long-lived objects, as the game ships them.
struct Rewards : testing::Test {
    Rewards() {
        engine::files::useFreshPersistentFolder();
        engine::device().editor = true; // videos are watched at once
        // A fixed start for the clock, so that waiting times and day changes don't depend on when
        // the tests run.
        engine::setClock(engine::DateTime::of(2026, 3, 7, 9));
        for (const char* part : {"Managers/Platform", "Managers/Interface", "Managers/PlayerData"})
            clone(*engine::resources::loadTemplate(part));
        seconds(1);
        DataController::instance->initData();
    }
    static void seconds(float time) {
        // Coarse steps of 0.05 s; the limit of 0.001 absorbs float remainders, so wait() below
        // runs two frames.
        for (; time > 0.001f; time -= 0.05f) engine::frame::advance(0.05f);
    }
    static void pressBack() {
        engine::input::feedKey(engine::Key::Escape, true);
        // The key is held for one frame and then released, so that the next call counts as a new
        // press. The half second after it lets the panel close.
        seconds(0.05f);
        engine::input::feedKey(engine::Key::Escape, false);
        seconds(0.5f);
    }
    static int32_t count(int32_t item) { return ItemManager::instance->GetItem(item)->Count(); }
    static bool isOpen(const char* panel) {
        // A panel that was never created counts as closed, so tests may ask before its first
        // showing.
        const SceneObject* found = UIManager::instance->GetPanel(panel);
        return found && found->isActive();
    }
    // The first chest ever was opened before.
    static ChestBoxItem& slot(int32_t chests) {
        // Both marks and the number of chests are set before the panel is shown. Without the marks
        // the first chest would open at once with its fixed contents, as in
        // TheFirstChestHoldsThreeFixedThings.
        PlayerUtils::Save("isfirstrewardOpen", 1);
        ChestBoxPanel::setIsFirstTutorialOpenBoxEnd(true);
        GameHelper::setChestboxInGameCount(chests);
        ChestBoxPanel::Show();
        return *ChestBoxPanel::instance->boxInGame[0];
    }
    static void wait(int32_t time) {
        // Negative times are allowed and set the clock back.
        engine::setClock(engine::DateTime::now().plusSeconds(time));
        seconds(0.1f);
    }
};

}

// ---------------------------------------------------------------- chests

TEST_F(Rewards, TheFirstChestHoldsThreeFixedThings) {
    GameHelper::setChestboxInGameCount(1);
    ChestBoxPanel::Show();
    const int32_t coins = count(2), diamonds = count(1);
    ChestBoxItem& chest = *ChestBoxPanel::instance->boxInGame[0];
    // Three taps open one screen: the number of things left reads 3 and isn't used up by the extra
    // taps.
    for (int tap = 0; tap < 3; ++tap) chest.OnClickOpenBoxBtn();
    ShowOpenBoxPanel& opening = *ShowOpenBoxPanel::instance;
    EXPECT_EQ(opening.RewardNum->text, "3");
    seconds(2.5f);
    // The first card comes up without a tap.
    EXPECT_EQ(opening.card->rewardNum->text, "1000") << "by itself";
    opening.OnClickOpenBox();
    EXPECT_EQ(opening.RewardNum->text, "2") << "the card is still coming up";
    // Each tap needs time before it, as one that comes while a card is still moving doesn't take
    // the next. At the end the 1000 coins, 10 diamonds and one item 4022 are there once.
    for (int tap = 0; tap < 3; ++tap) seconds(0.6f), opening.OnClickOpenBox();
    EXPECT_EQ(count(2), coins + 1000);
    EXPECT_EQ(count(1), diamonds + 10);
    EXPECT_EQ(count(4022), 1);
    seconds(0.5f);
    EXPECT_FALSE(isOpen(ShowOpenBoxPanel::c_name));
    // Opening used up the chest and also ended the tutorial, which the test never does itself.
    EXPECT_EQ(GameHelper::chestboxInGameCount(), 0);
    EXPECT_TRUE(ChestBoxPanel::isFirstTutorialOpenBoxEnd());
}

TEST_F(Rewards, ChestsOpenOneAfterTheOther) {
    ChestBoxItem &first = slot(2), &second = *ChestBoxPanel::instance->boxInGame[1];
    second.OnClickOpenBoxBtn();
    EXPECT_EQ(second.cur_Boxingame->boxStatus(), 0) << "it isn't its turn";
    first.OnClickOpenBoxBtn();
    seconds(0.1f);
    EXPECT_EQ(first.txt_timecountdown->text, "01:00:00");
    // After a jump of a week into the past the hour starts anew instead of growing by seven days.
    // From then on it runs by the new clock.
    wait(-7 * 86400);
    EXPECT_EQ(first.txt_timecountdown->text, "01:00:00") << "the clock was set back";
    // 3590 s leave 10 s of the hour, so the claim is refused. Another 15 s make 3605, and the
    // chest is ready.
    wait(3590);
    first.onclickfree();
    EXPECT_FALSE(isOpen(ShowOpenBoxPanel::c_name)) << "not yet";
    wait(15);
    EXPECT_TRUE(first.Bg_BoxOpen->activeSelf());
    for (int tap = 0; tap < 2; ++tap) first.onclickfree();
    seconds(0.1f);
    for (int key = 0; key < 2; ++key) pressBack();
    EXPECT_EQ(GameHelper::chestboxInGameCount(), 1);
    // The opened chest is gone and the other moved up: slot 0 holds a chest that hasn't been
    // started, slot 1 is empty with -1.
    EXPECT_EQ(ChestBoxManager::BoxIndexrecord(), "1_2_0");
    EXPECT_EQ(ChestBoxManager::BoxInGameList[0]->boxStatus(), 0);
    EXPECT_EQ(ChestBoxManager::BoxInGameList[1]->boxStatus(), -1);
}

TEST_F(Rewards, AVideoOpensAChestAtOnceAndBringsAnother) {
    ChestBoxItem& chest = slot(1);
    chest.OnClickOpenBoxBtn();
    chest.onclickVideoGetReward();
    EXPECT_TRUE(isOpen(ShowOpenBoxPanel::c_name));
    pressBack();
    // By now the chest has been used, so a reward arriving late must neither open the screen nor
    // push the count below 0.
    chest.onclickVideoGetReward(); // a second video, which came late
    EXPECT_FALSE(isOpen(ShowOpenBoxPanel::c_name));
    EXPECT_EQ(GameHelper::chestboxInGameCount(), 0);
    // Five taps, but there is room for three chests.
    for (int tap = 0; tap < 5; ++tap) chest.OnclickAddBoxBtn();
    EXPECT_EQ(GameHelper::chestboxInGameCount(), 3);
}

TEST_F(Rewards, ChestsAreBoughtOnceAndGiveAllTheyHold) {
    slot(0);
    ItemManager::instance->AddItem(2, 10000);
    const auto chests = ChestBoxPanel::instance->m_boxInPriceParent->getAllBelow<ChestBoxItem>();
    ASSERT_EQ(chests.size(), 3u);
    ChestBoxItem &free = *chests[0], &golden = *chests[1], &jewelled = *chests[2];
    free.OnclickChargeGet();
    EXPECT_FALSE(isOpen(ShowOpenBoxPanel::c_name)) << "its time hasn't come";
    const int32_t coins = count(2);
    golden.OnclickChargeGet();
    EXPECT_EQ(count(2), coins - 3000);
    // The contents are drawn at random, so the whole list of items is compared as text. It is
    // taken after the price was paid; otherwise the payment alone would make a difference.
    const std::string before = ItemManager::instance->GetItemDataString();
    for (int tap = 0; tap < 2; ++tap) golden.onclickfree();
    ASSERT_TRUE(isOpen(ShowOpenBoxPanel::c_name));
    EXPECT_EQ(ShowOpenBoxPanel::instance->jackpotIdList.size(), 2u);
    // Leaves before a card was turned over.
    pressBack();
    EXPECT_NE(ItemManager::instance->GetItemDataString(), before) << "who leaves early still gets it";
    EXPECT_TRUE(golden.BtnChargeGetBtn->activeSelf()) << "for sale again";
    jewelled.OnclickChargeGet();
    EXPECT_FALSE(jewelled.isCanGetReward()) << "20 diamonds are too few";
    // The free chest needs four hours; one more second puts the clock past them.
    wait(4 * 3600 + 1);
    free.onclickfree();
    EXPECT_TRUE(isOpen(ShowOpenBoxPanel::c_name));
}

// The game may be closed while the cards come up: what it gives and the chest are saved in the same moment.
TEST_F(Rewards, AChestIsUsedUpWithWhatItGives) {
    const auto open = [](const char* name, auto tap, int32_t coins) {
        SCOPED_TRACE(name);
        const int32_t before = count(2), chests = GameHelper::chestboxInGameCount();
        tap();
        // Read straight after the tap, with no frame and no card shown: the reward is booked when
        // the chest opens, and the cards merely display it.
        EXPECT_EQ(count(2), before + coins);
        ASSERT_TRUE(isOpen(ShowOpenBoxPanel::c_name));
        ChestBoxPanel::instance->Refresh(); // as the next start does
        // One found chest is used up per opening. Below zero there is nothing to take, which is
        // the case for the bought chest.
        EXPECT_EQ(GameHelper::chestboxInGameCount(), std::max(chests - 1, 0));
        for (ChestBoxItem* chest : SceneObject::findComponents<ChestBoxItem>())
            EXPECT_FALSE(chest->isCanGetReward());
        ShowOpenBoxPanel::instance->OnClose();
        if (isOpen(UIFragmentTip::c_name)) UIFragmentTip::instance->Onclickok();
        EXPECT_EQ(count(2), before + coins) << "shown, not given again";
        seconds(0.5f);
    };
    // Each jackpot gets a single entry, item 4000 once with weight 100, so whatever is drawn is
    // known beforehand.
    for (auto& jackpot : ChestBoxManager::instance().m_ChestBoxJackpotList)
        jackpot = std::make_shared<ChestBoxJackpotList>(jackpot->jackpotId, "4000_1_100");
    GameHelper::setChestboxInGameCount(3);
    // The first chest holds 1000 coins and item 4022. Owning that piece already turns it into
    // another 1000, hence the sum below.
    ItemManager::instance->AddItem(4022, 1);
    ChestBoxPanel::Show();
    ChestBoxItem& found = *ChestBoxPanel::instance->boxInGame[0];
    open(
        "the first ever", [&] { found.OnClickOpenBoxBtn(); }, 1000 + 1000);
    ItemManager::instance->AddItem(4000, 1);
    const auto draws = [](const ChestBoxItem& chest) {
        // The reward text lists its draws with underscores between them: "0_0_1" would be three
        // draws. Item 4000 is owned by now, so each is worth 1000 coins.
        return static_cast<int32_t>(engine::split(chest.rewardStr, "_").size());
    };
    found.OnClickOpenBoxBtn();
    open(
        "found on a run", [&] { found.onclickVideoGetReward(); }, 1000 * draws(found));
    ItemManager::instance->AddItem(2, 3000);
    ChestBoxItem& golden = *ChestBoxPanel::instance->m_boxInPriceParent->getAllBelow<ChestBoxItem>()[1];
    // The first press pays, the one inside open() takes the contents. That way the price isn't
    // part of the coins compared there.
    golden.OnclickChargeGet();
    EXPECT_TRUE(golden.isCanGetReward());
    // A bought chest uses up none of the found ones, but open() expects one less unless there are
    // none, so the count is set to 0.
    GameHelper::setChestboxInGameCount(0);
    open(
        "bought", [&] { golden.OnclickChargeGet(); }, 1000 * draws(golden));
}

TEST_F(Rewards, ADrawFollowsTheWeightsAndPiecesOwnedBecomeCoins) {
    slot(0);
    auto& jackpots = ChestBoxManager::instance().m_ChestBoxJackpotList;
    // Jackpot 0 gives item 4000 with full weight. Jackpot 1 has weight 0, and no jackpot 7 exists.
    // Of the five draws the first three thus give the piece, and the other two add 10 diamonds in
    // all.
    jackpots = {std::make_shared<ChestBoxJackpotList>(0, "4000_1_100"),
                std::make_shared<ChestBoxJackpotList>(1, "4000_1_0")};
    const int32_t diamonds = count(1), coins = count(2);
    int closed = 0;
    ShowOpenBoxPanel::Show(
        "0_0_0_1_7", [&closed] { ++closed; }, 0);
    // Turns the cards over until the tip about pieces appears; nine taps are the upper limit, so a
    // missing tip can't hang the test.
    for (int tap = 0; tap < 9 && !isOpen(UIFragmentTip::c_name); ++tap)
        ShowOpenBoxPanel::instance->OnClickOpenBox(), seconds(0.7f);
    EXPECT_EQ(count(4000), 3);
    EXPECT_EQ(count(1), diamonds + 10) << "where the weights leave room";
    ASSERT_TRUE(isOpen(UIFragmentTip::c_name));
    for (int tap = 0; tap < 2; ++tap) UIFragmentTip::instance->Onclickok();
    // Three pieces were drawn. The first was new, the two repeats are worth 1000 coins each, and
    // confirming twice adds nothing.
    EXPECT_EQ(count(2), coins + 2000);
    EXPECT_EQ(closed, 1);
}

// ---------------------------------------------------------------- tasks

TEST_F(Rewards, AChainGoesOnWhenItsTaskIsPaid) {
    const TaskManager& tasks = *TaskManager::instance;
    ASSERT_EQ(tasks.getCurrentTask().size(), 3u);
    // Stars are put on record before the task is looked at, and the task must not count them.
    tasks.SetTargetLevel(1, 3);
    UITask::Show();
    UITask& screen = *UITask::instance;
    screen.OnClickGet();
    EXPECT_FALSE(screen.m_objectFinish->activeSelf()) << "what was before doesn't count";
    tasks.SetTargetLevel(1, 0);
    tasks.SetTargetLevel(2, 3);
    EXPECT_FALSE(tasks.getCurrentTask()[0]->isFinish());
    ModelLevelManager& levels = ModelLevelManager::instance();
    levels.setCurLevelID(1);
    // The result still shows three stars, but as the level was lost the task ignores them.
    EXPECT_EQ(levels.gameOverAndGetReward(9999, true, false, true)->starNumber, 3);
    EXPECT_FALSE(tasks.getCurrentTask()[0]->isFinish()) << "a lost level earns it no star";
    for (int times = 0; times < 3; ++times) levels.gameOverAndGetReward(9999, true, true, true);
    screen.init();
    // Three wins, but progress stops at the target instead of showing 3/1.
    EXPECT_EQ(screen.m_textLeft->text, "1/1");
    const int32_t coins = count(2);
    for (int tap = 0; tap < 2; ++tap) screen.OnClickGet();
    EXPECT_EQ(count(2), coins + 300);
    EXPECT_EQ(tasks.getIndexByType(1), 1);
    screen.OnClickLeft();
    // Going left from the first of the three chains leads round to the last.
    EXPECT_EQ(screen.m_indexTaskID, 2);
}

TEST_F(Rewards, EveryChainBeginsAgainAfterItsLastTask) {
    TaskManager& tasks = *TaskManager::instance;
    for (const auto& [type, chain] : tasks.m_dict) {
        // One step for each task brings the index back to the start: a chain of four goes 1, 2, 3,
        // 0.
        for (size_t i = 0; i < chain.size(); ++i) tasks.nextTaskByType(type);
        EXPECT_EQ(tasks.getIndexByType(type), 0);
        // A saved index beyond the end of the table, such as 99, must be read as 0 and not used to
        // reach into the chain.
        PlayerUtils::Save(engine::str("TaskMananger_", type), 99); // of a longer table
        EXPECT_EQ(tasks.getIndexByType(type), 0);
    }
}

// What one merely owns pays once: the last task of the chain keeps a newcomer from another round.
TEST_F(Rewards, SavingsPayOnce) {
    // Enough of four items to meet what the third chain asks for, without any further play.
    for (const auto& [item, number] : {std::pair(2, 50000), {1, 1000}, {4, 9}, {7, 9}})
        ItemManager::instance->AddItem(item, number);
    const auto tap = [] {
        UITask::Show();
        UITask::instance->OnClickLeft(); // the third chain
        for (int i = 0; i < 2; ++i) UITask::instance->OnClickGet();
    };
    // Three rounds collect what the savings are worth. Nine more must change neither coins nor
    // diamonds, which shows that the chain doesn't start over.
    for (int i = 0; i < 3; ++i) tap();
    const int32_t coins = count(2), diamonds = count(1);
    for (int i = 0; i < 9; ++i) tap();
    EXPECT_EQ(std::make_pair(count(2), count(1)), std::make_pair(coins, diamonds));
    EXPECT_EQ(coins, 2000 + 50000 + 800 + 2500);
}

TEST_F(Rewards, ACardPaysOnceThenTheNextOneCounts) {
    TaskCardsManager& cards = TaskCardsManager::intance();
    // 299 is one short, so the first stamp is missing while the other two are there. The 20 added
    // later complete it.
    cards.Gather(2, 299), cards.Gather(7, 1), cards.Gather(4, 5);
    TaskCardsUI::Show();
    TaskCardsUI& screen = *TaskCardsUI::instance;
    // One character per task in the order of the screen, + for a visible stamp, so that a failure
    // shows at once which task is wrong.
    const auto stamps = [&screen] {
        std::string text;
        for (const auto& task : screen.m_objectTaskItems)
            text += task->child("Spritestamp")->activeSelf() ? '+' : '-';
        return text;
    };
    EXPECT_EQ(stamps(), "-++");
    EXPECT_FALSE(screen.m_buttonGetReward->activeSelf());
    cards.Gather(2, 20);
    screen.refresh();
    const int32_t coins = count(2);
    for (int tap = 0; tap < 3; ++tap) screen.onClickGotReward();
    EXPECT_EQ(count(2), coins + 500);
    EXPECT_EQ(cards.m_curTask(), 2);
    seconds(0.5f);
    TaskCardsUI::Show();
    // The next card counts from the beginning: the surplus gathered for the first isn't carried
    // over.
    EXPECT_EQ(stamps(), "---");
}

// Nobody wins a robot twice, nor pieces for a jigsaw that is done.
TEST_F(Rewards, WhoHasThePrizeGetsSomethingElse) {
    ItemManager::instance->AddItem(RewardLadder::c_mech, 1);
    DailyAdRewardUI::Show({});
    seconds(1);
    // The pause sits in the loop's step, as a second tap that comes too soon isn't accepted.
    for (int step = 0; step < 5; ++step, seconds(0.6f)) DailyAdRewardUI::instance->OnClickGetReward();
    DailyAdRewardUI::instance->OnClose();
    // The clock moves on after each claim, so the fifth claim happens on the fifth day. There the
    // owner of the mech gets 5000 coins.
    for (int day = 1; day <= 5; ++day, wait(86400)) {
        SevenDayRewardUI::Show({}, false);
        const int32_t coins = count(2);
        SevenDayRewardUI::instance->OnClickGetReward();
        if (day == 5) {
            EXPECT_EQ(count(2), coins + 5000);
        }
    }
    EXPECT_EQ(count(RewardLadder::c_mech), 1);

    for (auto& jackpot : ChestBoxManager::instance().m_ChestBoxJackpotList)
        jackpot = std::make_shared<ChestBoxJackpotList>(jackpot->jackpotId, "4000_1_100");
    for (const int32_t hero : {0, 1}) {
        ItemManager::instance->AddItem(101, hero);
        // The piece is taken away again, so it is new in both rounds and can't become coins for
        // being a repeat. What differs is item 101: without it the piece stays a piece, with it
        // the jigsaw is done and 1000 coins come instead.
        ItemManager::instance->AddItem(4000, -count(4000));
        const int32_t coins = count(2);
        slot(1);
        ShowOpenBoxPanel::Show("0", {}, 0);
        EXPECT_EQ(count(2), coins + 1000 * hero);
    }
}

// ---------------------------------------------------------------- videos

TEST_F(Rewards, AQuickSecondTapTakesNoSecondStep) {
    DataController::setIsGetFirstDailyAd(true);
    int closed = 0;
    DailyAdRewardUI::Show([&closed] { ++closed; });
    const int32_t coins = count(2);
    // No frame passes between the taps, so the second has to be refused without relying on an
    // animation.
    for (int tap = 0; tap < 2; ++tap) DailyAdRewardUI::instance->OnClickGetReward();
    EXPECT_EQ(count(2), coins + 500);
    EXPECT_EQ(DailyAdRewardUI::GetRewardCount(), 1);
    for (int key = 0; key < 2; ++key) pressBack();
    EXPECT_EQ(closed, 1);
}

// He who left before the screen first came up leaves no blank picture.
TEST_F(Rewards, BehindTheStepsOfALaterDayStandsTheChestAlone) {
    // A date long past stands for an earlier day on which the ladder was used.
    PlayerUtils::Save("GetSelvoByAd", "20200101");
    DailyAdRewardUI::Show({});
    seconds(1);
    DailyAdRewardUI& screen = *DailyAdRewardUI::instance;
    EXPECT_TRUE(screen.treasure->activeSelf());
    for (const auto* picture : screen.object().getAllBelow<engine::Image>())
        EXPECT_TRUE(picture->sprite || !picture->isEnabled() || picture->color.a < 1)
            << picture->object().path();
}

// ---------------------------------------------------------------- runs

TEST(RewardsOfARun, ReachTheirScreens) {
    engine::files::useFreshPersistentFolder();
    // Uses the whole game scene instead of the cloned managers, since the pickups need a player.
    engine::scene::load("Game");
    Rewards::seconds(3);
    for (const char* name : {"Chest", "Chest", "Magnet", "Shield", "Coin", "Coin"}) {
        const auto pickup =
            clone(*engine::resources::loadTemplate(engine::str("Pickups/", name))).get<PickupSpawn>();
        // The player is set by hand, because nobody runs into the pickup here and its data is
        // added by a direct call.
        pickup->playerCtrl = engine::SceneObject::findComponent<PlayerControl>();
        pickup->AddPickupData();
    }
    std::string gathered;
    for (const TaskCardsData& task : TaskCardsManager::intance().getCompleteTaskCardsProgressList())
        gathered += engine::str(task.itemID, ':', task.itemNumber, ' ');
    // The two coins add up to 2:2, while magnet and shield count one each. Chests aren't part of
    // this card.
    EXPECT_EQ(gathered, "2:2 7:1 4:1 ");
    // The present number is passed back in, so slot() shows what the run brought: two chests, and
    // therefore an icon in the second place but none in the third.
    ChestBoxItem& chest = Rewards::slot(GameHelper::chestboxInGameCount());
    EXPECT_TRUE(chest.OpenBoxBtn->activeSelf());
    EXPECT_TRUE(ChestBoxPanel::instance->boxInGame[1]->obtainedIcon->activeSelf());
    EXPECT_FALSE(ChestBoxPanel::instance->boxInGame[2]->obtainedIcon->activeSelf());
}
