// Videos, an activity's shop and its bonus: each pays once, whatever is pressed.
#include "game/app/kv_ui_interface.h"
#include "game/app/test_ui_interface.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/menu/hub/ui_main.h"
#include "game/minigames/puzzle/puzzle_manger.h"
#include "game/tasks/offers/active_ui.h"
#include "game/tasks/offers/ad_box_ui.h"
#include "game/tasks/offers/christmas_bonus_panel.h"
#include "game/tasks/offers/commodity_item.h"
#include "game/tasks/offers/super_gift_panel.h"
#include "game/tasks/offers/ui_activity_introduction.h"
#include "game/tasks/offers/ui_video_box_reward.h"
#include "game/tasks/offers/ui_video_view.h"
#include "tests/game/menu/title/title_test.h"

#include "engine/base/date.h"
#include "engine/device/preferences.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

using namespace game;

namespace {

struct Offers : TitleTest {
    Offers() {
        begin();
        engine::device().editor = true; // videos end at once
    }
    // The device is shared by the whole process, so the flag is taken back for the tests that
    // follow.
    ~Offers() override { engine::device().editor = false; }
    static int32_t count(int32_t item) { return ItemManager::instance->GetItem(item)->Count(); }
};

}

TEST_F(Offers, TheShopLaysItsGoodsOutInTwoColumns) {
    DataController::isActivityShow = true;
    // 7389.5 s are 2 h, 3 min and 9.5 s. The half second covers the frame that passes before the
    // text is read, and the parts aren't padded with zeros.
    DataController::instance->activityEndDate = engine::DateTime::now().plusSeconds(7389.5);
    ActiveUI::Show();
    ActiveUI& shop = *ActiveUI::instance;
    seconds(0.02f);
    EXPECT_EQ(shop.textTimeCount->text, "2:3:9");
    // An end that has already passed shows zeros instead of negative numbers.
    DataController::instance->activityEndDate = engine::DateTime::now().plusSeconds(-5);
    seconds(0.02f);
    EXPECT_EQ(shop.textTimeCount->text, "0:0:0");
    std::vector<CommodityItem*> cards = shop.cardParent->getAllBelow<CommodityItem>(true);
    ASSERT_EQ(cards.size(), shop.list.size());
    const auto place = [&](size_t card) { return cards[card]->object().layout().anchoredPosition; };
    // Cards 0 and 1 share a row and card 2 starts the next one. Card 8 is therefore in the fifth
    // row, four steps down, plus the extra 100.
    EXPECT_EQ(place(1).x - place(0).x, shop.offsetHor.x);
    EXPECT_EQ(place(2).y - place(0).y, shop.offsetVer.y);
    EXPECT_EQ(place(8).y - place(0).y, 4 * shop.offsetVer.y - 100) << "the special ones stand lower";

    CommodityItem& hero = *cards[8];
    ASSERT_EQ(hero.rewardIndex, 104);
    hero.OnClickBuy();
    EXPECT_EQ(count(104), 0) << "without tokens";
    // Item 21 is what this card is paid with. The second purchase must neither take the price
    // again nor raise the count above 1.
    ItemManager::instance->AddItem(21, 1000);
    hero.OnClickBuy();
    hero.OnClickBuy();
    EXPECT_EQ(count(104), 1);
    EXPECT_EQ(count(21), 1000 - hero.payPrice);
    EXPECT_FALSE(hero.priceBtn->activeSelf());
    EXPECT_EQ(CommodityItem::getLogBtnIDByItem(21, 50), 11026);
    EXPECT_EQ(CommodityItem::getLogBtnIDByItem(21, 30), 11025);
    DataController::isActivityShow = false;
}

TEST_F(Offers, ADoubleTapBuysGoodsOnce) {
    ActiveUI::Show();
    // Plenty of all three currencies, so a second purchase can't fail merely for lack of money and
    // make the test pass by accident.
    for (const int32_t item : {1, 2, 21}) ItemManager::instance->AddItem(item, 100000);
    for (const CommodityItem* card : ActiveUI::instance->cardParent->getAllBelow<CommodityItem>(true)) {
        const int32_t before = count(card->rewardIndex);
        // Goes through the button instead of the handler, so the way from a click to the purchase
        // is tested too.
        for (int tap = 0; tap < 2; ++tap) card->priceBtn->get<engine::Button>()->click();
        EXPECT_EQ(count(card->rewardIndex), before + card->rewardCount) << card->rewardIndex;
    }
}

TEST_F(Offers, ABoxPaysWhatItShows) {
    KVUIInterface::instance->SetUIInterface(std::make_shared<TestUIInterface>());
    // The main screen has to exist, because open() writes the kind of box into its instance.
    UIMain::Show(false, -1, RoleAni::Select, false, false);
    const auto jigsaw = PuzzleManger::instance().getAttrByIndex(1, PuzzleType::role);
    // All other jigsaws are finished by granting their prize, which leaves this one as the box's
    // choice.
    for (const auto& other : PuzzleManger::instance().UnacquiredPuzzleItemList(PuzzleType::role))
        if (other != jigsaw) ItemManager::instance->AddItem(other->giftID, 1);
    for (size_t i = 0; i < 3; ++i) ItemManager::instance->AddItem(jigsaw->groupItems[i], 1);
    const auto open = [](int32_t kind) {
        // Replaces the whole table with a single kind, so the box that comes up isn't left to
        // chance.
        UIMain::instance->adBoxTypeDic = {{kind, true}};
        ADBoxUI::Show({});
        ADBoxUI::instance->OnClickGetReward();
        ADBoxUI::instance->OnClickGetReward();
        ADBoxUI::instance->OnClose();
    };
    open(0);
    EXPECT_FALSE(DataController::isGetRoleADBox());
    EXPECT_EQ(ADBoxUI::instance->rewardNums->text, "4");
    // Pieces 0 to 2 were there before. The box adds four, 5 to 8, so 3 and 4 are still missing,
    // and no piece is held twice.
    for (size_t i = 0; i < 9; ++i) EXPECT_EQ(count(jigsaw->groupItems[i]), i < 3 || i > 4 ? 1 : 0) << i;
    const int32_t coins = count(2), diamonds = count(1);
    open(3);
    EXPECT_EQ(count(2), coins + 500);
    open(4);
    EXPECT_EQ(count(1), diamonds + 10);
    // With the last jigsaw finished the box has no pieces to give and pays 10 diamonds instead.
    // Together with the 10 of kind 4 that makes 20.
    ItemManager::instance->AddItem(jigsaw->giftID, 1);
    open(0);
    EXPECT_EQ(count(1), diamonds + 20) << "all heroes are here";
}

TEST_F(Offers, GiftsComeOnce) {
    const int32_t diamonds = count(1), shields = count(4);
    ChristmasBonusPanel::Show();
    ChristmasBonusPanel::instance->OnclickGetBonus();
    ChristmasBonusPanel::instance->OnclickGetBonus();
    EXPECT_EQ(count(1), diamonds + 20);
    SuperGiftPanel::Show();
    SuperGiftPanel& gift = *SuperGiftPanel::instance;
    // The close button appears between 4.8 s and 5.2 s. The two checks leave room for the steps of
    // the frames.
    seconds(4.8f);
    EXPECT_FALSE(gift.closeBtn->activeSelf());
    seconds(0.4f);
    EXPECT_TRUE(gift.closeBtn->activeSelf());
    gift.OnClickWQZVideoBtn();
    gift.OnClickWQZVideoBtn();
    // Counted from the start of the test: 20 from the bonus and 10 from this gift, whose second
    // tap adds nothing.
    EXPECT_EQ(count(1), diamonds + 30);
    EXPECT_EQ(count(4), shields + 3);

    UIVideoBoxReward::Show();
    UIVideoBoxReward& box = *UIVideoBoxReward::instance;
    const int32_t item = box.curReward.itemid, before = count(item);
    // Closing already hands over the reward, so the tap that follows must not pay again.
    box.OnClose(); // with the back key, after the video
    box.OnclickGetReward();
    EXPECT_EQ(count(item), before + box.curReward.itemNum);
}

TEST_F(Offers, AVideoIsOfferedAfterEveryThirdRun) {
    const auto isOffered = [](int32_t runs) {
        // Sets the number of runs first and then asks, so each call stands for itself: 0 and 4
        // bring no offer, 6 does.
        DataController::setS_enterGameCount(runs);
        return UIVideoView::isNeed();
    };
    EXPECT_FALSE(isOffered(0));
    EXPECT_FALSE(isOffered(4));
    EXPECT_TRUE(isOffered(6));
    UIVideoView::UpdateSaveTime();
    for (int i = 0; i < 3; ++i) UIVideoView::Show();
    EXPECT_FALSE(UIVideoView::isNeed()) << "three times a day";
    // A stored date in the past makes the next showing the first of a new day. Showing the offer
    // also sets the count of runs back to 0.
    engine::preferences().setText("VideoTime", "20200101");
    UIVideoView::Show();
    EXPECT_TRUE(UIVideoView::isFirsttimeShow());
    EXPECT_EQ(DataController::s_enterGameCount(), 0);
}

TEST_F(Offers, FishingIsFreeSomeTimesADay) {
    int starts = 0;
    const auto start = [&] {
        UIActivityIntroduction::Show(TypeActivity::Fish, [&] { ++starts; });
        // Two taps for each opening, so the expected numbers of starts also prove that a double
        // tap starts one game.
        UIActivityIntroduction::instance->OnClickStartGame();
        UIActivityIntroduction::instance->OnClickStartGame();
    };
    const int32_t diamonds = count(1);
    for (int i = 0; i < UIActivityIntroduction::m_IFishCountMax(); ++i) start();
    EXPECT_EQ(starts, 5);
    EXPECT_EQ(count(1), diamonds);
    // The five free starts are used up. The sixth costs 10 diamonds, and without diamonds the
    // callback isn't called at all.
    start();
    EXPECT_EQ(starts, 6);
    EXPECT_EQ(count(1), diamonds - 10);
    ItemManager::instance->UseItem(1, count(1));
    start();
    EXPECT_EQ(starts, 6) << "nothing left to pay with";
    UIActivityIntroduction::Show(TypeActivity::Shoot, [&] { ++starts; });
    UIActivityIntroduction::instance->OnClickStartGame();
    EXPECT_EQ(starts, 6) << "after the third level";
    ItemManager::instance->AddItem(ItemID::GameLevel, 3);
    // The panel wasn't shown again: after the refusal it is still usable, and it checks the level
    // anew on each tap.
    UIActivityIntroduction::instance->OnClickStartGame();
    EXPECT_EQ(starts, 7);
}

TEST_F(Offers, AnActivityOpenedByItsNameStartsEachTime) {
    for (int i = 0; i < 2; ++i) {
        // Opened by name the panel gets no callback from here. It still has to close after the
        // start, and the second round shows that nothing of the first remains.
        UIManager::instance->ShowPanel(UIActivityIntroduction::c_name, 0);
        UIActivityIntroduction::instance->OnClickStartGame();
        seconds(1);
        EXPECT_FALSE(UIActivityIntroduction::instance->object().isActive());
    }
}
