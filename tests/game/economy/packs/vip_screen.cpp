// The VIP screen: the next level with something to do, its gift of each day, and its badge on other screens.
#include "tests/game/economy/shop_test.h"

#include "game/economy/deals/button_pay_config.h"
#include "game/economy/packs/ui_vip.h"
#include "game/economy/packs/ui_vip_get.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/sdk/ui/universal_video_manager.h"

#include "engine/base/date.h"
#include "engine/input/input.h"
#include "engine/render/camera.h"
#include "engine/ui/canvas.h"

using namespace economy_test;

namespace {

// The base has to go first, since it makes the item table in which these tests count their goods.
// The pay rows, bonuses and heroes are loaded here once for each test, before a screen or badge
// asks for them.
struct VIPScreen : ShopTest {
    void SetUp() override {
        ShopTest::SetUp();
        play("domestic");
        // Noon is far from both ends of the day, so the few seconds a test waits cannot reach
        // midnight. A new day begins only where a test moves the clock.
        engine::setClock(engine::DateTime::of(2024, 3, 7, 12));
        PayConfigManager::Initialize();
        AdditionManager::instance().init();
        RoleManager::instance().Initialize();
    }
    void open() {
        // Each call of the callback adds a c, so answers tells how often a closing was reported.
        UIVIP::Show(-1, -1, [this] { answers += 'c'; });
    }
    static UIVIP& screen() { return *UIVIP::instance; }
    static int32_t level() { return screen().m_message->itemID; }
    static std::string button() { return screen().m_buttonUnlock->m_labelButton->text; }
    // Runs whole frames until the time is used up: 0.04 gives two of them, and any positive time
    // gives at least one.
    static void pass(float seconds) {
        for (; seconds > 0; seconds -= 0.02f) engine::frame::advance(0.02f);
    }
    // Takes the way of a real finger through the input instead of calling the button's handler.
    // Begin and end each get a frame of their own, so that both are seen.
    static void tap() {
        const SceneObject& price = screen().m_buttonUnlock->object();
        const Vector3 place = engine::Canvas::of(price)->camera->worldToScreen(price.position());
        for (const auto phase : {engine::TouchPhase::Begin, engine::TouchPhase::End}) {
            engine::input::feedTouch(0, phase, place.xy());
            pass(0.02f);
        }
    }
};

}

TEST_F(VIPScreen, APurchaseLeadsToTheNextLevelButDoesntBuyIt) {
    own(diamond, 2000);
    open();
    pass(0.6f);
    EXPECT_EQ(level(), 803);
    // The second and third tap begin about 0.24 and 0.48 seconds after the first, when the button
    // already stands for 805. They must not buy it.
    for (int i = 0; i < 3; ++i) tap(), pass(0.2f); // meant for the first one
    EXPECT_EQ(level(), 805);
    EXPECT_EQ(std::make_tuple(count(803), count(805), count(103)), std::make_tuple(1, 0, 1));
    // 300 is paid for 803 and 10 comes back with it, which leaves 1710.
    EXPECT_EQ(count(diamond), 2000 - 300 + 10);
    pass(0.6f);
    tap();
    EXPECT_EQ(count(805), 1);
}

TEST_F(VIPScreen, EachDayHasItsGiftAndThreeVideos) {
    own(803, 1), own(805, 1), own(808, 1);
    // With the gifts of 805 and 808 marked as taken, 803 is the one level that still has something
    // to give.
    for (const int32_t card : {805, 808}) VIPManager::setTodayHasCollected(card, true);
    open();
    EXPECT_EQ(level(), 803);
    EXPECT_EQ(button(), "领取");
    const int32_t before = count(diamond);
    screen().OnClickButtonUnlock();
    EXPECT_EQ(count(diamond), before + 10);
    pass(0.04f);
    EXPECT_EQ(tips(), "恭喜获得钻石X10\n金币X500\n");
    EXPECT_EQ(level(), 808); // all is taken: the last one stays
    EXPECT_TRUE(screen().VideoGetRewardBtn->activeSelf());
    // Three is the full number of videos for a day, so the button has to give way to the label.
    screen().setDailyCollectTime(3);
    screen().Refresh(false);
    EXPECT_FALSE(screen().VideoGetRewardBtn->activeSelf());
    EXPECT_TRUE(screen().collectedLabel->activeSelf());
    pass(1);
    // A further click on the same day must add nothing: the balance stays at the 10 gained above.
    screen().OnClickButtonUnlock();
    EXPECT_EQ(count(diamond), before + 10);
    engine::setClock(engine::DateTime::now().plusDays(1));
    open();
    EXPECT_EQ(level(), 803);
    screen().OnClose();
    // The screen was opened twice and is closed twice, yet only one closing may be reported.
    screen().OnClose();
    EXPECT_EQ(answers, "c");
}

TEST_F(VIPScreen, ABadgeIsOnWhatComesWithTheNextLevel) {
    auto& badge = SceneObject::create("Badge").add<UIVIPGet>();
    const auto hero = RoleManager::instance().getRoleAttr(103);
    EXPECT_TRUE(badge.init(hero));
    EXPECT_FALSE(badge.init(RoleManager::instance().getRoleAttr(102)));
    // 103 comes with 803. Once 803 is owned, the badge has to leave this hero.
    own(803, 1); // now the second level is next
    EXPECT_FALSE(badge.init(hero));
    // Takes 803 back, so that it is next again. Now owning the hero is the reason that there is no
    // badge.
    own(803, 0), own(103, 1);
    EXPECT_FALSE(badge.init(hero));
    EXPECT_FALSE(badge.object().activeSelf());
}
