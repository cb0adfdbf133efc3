/*
 * Checks what a player keeps between starts of the game and what the server may change. The
 * fixture empties the stored values and fixes the clock, and start() then builds a new ItemManager
 * and DataController over whatever has been saved, so calling it twice plays a restart. Tests move
 * the clock to reach another day, fill ServerData::Dynamicparams to play the server, and record
 * bridge calls or hook a callback to see what leaves the game.
 */
#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_values.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/server/server_data.h"

#include "engine/base/date.h"
#include "engine/base/files.h"
#include "engine/device/bridge.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

struct PlayerData : testing::Test {
    DataController* data = nullptr;

    PlayerData() {
        engine::files::useFreshPersistentFolder();
        engine::preferences().removeAll();
        engine::useProfile("gp");
        // Noon on 7 March is the "today" that the expected days and activity dates below are
        // reckoned from.
        engine::setClock(engine::DateTime::of(2026, 3, 7, 12));
        ServerData::Dynamicparams.clear();
    }
    ~PlayerData() override {
        // Clock and profile are global, so both are put back for later tests; one test here
        // switches to "ios".
        engine::setClockSource(nullptr);
        engine::useProfile("gp");
    }
    // As after the start of the game.
    void start() {
        // The old managers are destroyed at once, so that the new ones have to take their state
        // from storage and not from objects still alive.
        if (ItemManager::instance) engine::destroyNow(&ItemManager::instance->object());
        if (DataController::instance) engine::destroyNow(&DataController::instance->object());
        SceneObject::create("Items").add<ItemManager>();
        data = &SceneObject::create("Data").add<DataController>();
    }
    static int32_t count(int32_t id) { return ItemManager::instance->GetItem(id)->Count(); }
};

}

TEST_F(PlayerData, KeepsItsKeysAndDefaults) {
    EXPECT_EQ(DataController::HighBestScore(), 0);
    DataController::setHighBestScore(1234);
    EXPECT_EQ(PlayerUtils::GetInt("record_HighBestScore", 0), 1234);
    DataController::setLoginGameTimes(7);
    EXPECT_EQ(PlayerUtils::GetInt("", 0), 7);

    // Flags: only a 1 is true.
    EXPECT_TRUE(DataController::isGetPetADBox());
    DataController::setIsGetPetADBox(false);
    EXPECT_FALSE(DataController::isGetPetADBox());
    EXPECT_FALSE(DataController::FirstPackageisDeliverd());
    PlayerUtils::Save("FirstPackageisDeliverd", 2);
    EXPECT_FALSE(DataController::FirstPackageisDeliverd());
}

TEST_F(PlayerData, ANewcomerIsGivenSomethingOnce) {
    start();
    data->initItemCount();
    EXPECT_EQ(count(100), 1);
    EXPECT_EQ(ItemManager::instance->GetItem(100)->Level(), 1);
    EXPECT_EQ(count(2), 2000);
    EXPECT_EQ(count(1), 20);
    for (const int32_t prop : {3, 4, 5}) EXPECT_EQ(count(prop), 1);

    // Spending everything shows that the gift is remembered as given. If a count of 0 were the
    // sign of a newcomer, the second start would hand out 2000 again.
    ItemManager::instance->UseItem(2, 2000);
    start();
    data->initItemCount();
    EXPECT_EQ(count(2), 0);
    EXPECT_EQ(count(100), 1);
}

TEST_F(PlayerData, BeginsEachDayAnew) {
    start();
    const std::string name = GameHelper::PKPlayerName();
    EXPECT_TRUE(name.starts_with("玩家"));
    EXPECT_EQ(DataController::LoginGameTimes(), 1);
    DataController::setTodayEnterGameTimes(5);
    DataController::setTodayLottertTimes(2);
    DataController::setIsGetGoldADBox(false);
    // A second start on the same day counts no new login and keeps the day's numbers.
    start();
    EXPECT_EQ(DataController::LoginGameTimes(), 1);
    EXPECT_EQ(DataController::todayEnterGameTimes(), 5);

    // A little over twelve hours have passed, but the date is another, and that alone starts a new
    // day: logins go from 1 to 2 and the daily counters and flags return to their defaults. The
    // player's name stays.
    engine::setClock(engine::DateTime::of(2026, 3, 8, 0, 1));
    start();
    EXPECT_EQ(DataController::LoginGameTimes(), 2);
    EXPECT_EQ(DataController::todayEnterGameTimes(), 0);
    EXPECT_EQ(DataController::TodayLottertTimes(), 0);
    EXPECT_TRUE(DataController::isGetGoldADBox());
    EXPECT_EQ(GameHelper::PKPlayerName(), name);
}

// The end date counts from its midnight, so an activity ending on 2026-3-7 is already closed at
// noon that day. An empty, incomplete or unreadable date closes it too.
TEST_F(PlayerData, AnActivityIsOpenBetweenTwoDates) {
    const struct {
        const char *start, *end;
        bool isOpen;
    } cases[] = {
        {"2026-3-1", "2026-3-31", true}, {"2026-3-8", "2026-3-31", false}, {"2026-3-1", "2026-3-7", false},
        {"", "2026-3-31", false},        {"2026-3-1", "2026-3", false},    {"2026-x-1", "2026-3-31", false},
    };
    // The dates are set on a prototype, because a clone works out isActivityShow as it is made,
    // which would be too early for dates written to the clone afterwards.
    SceneObject& activity = SceneObject::createPrototype("Activity");
    auto& authored = activity.add<DataController>();
    for (const auto& c : cases) {
        authored.activityStartTime = c.start;
        authored.activityEndTime = c.end;
        // The previous clone has to go first, since DataController is reached through a single
        // instance.
        if (DataController::instance) engine::destroyNow(&DataController::instance->object());
        engine::clone(activity);
        EXPECT_EQ(DataController::isActivityShow, c.isOpen) << c.start << " to " << c.end;
    }
    engine::destroyNow(&activity);
}

// A number above 0 switches on, 0 or less switches off, and text that is no number leaves the
// default, which is why "abc" gives true in one column and false in the other.
TEST_F(PlayerData, ReadsTheServersSwitches) {
    start();
    auto& sent = ServerData::Dynamicparams;
    const struct {
        const char* text;
        bool whenTrue, whenFalse;
    } cases[] = {{"0", false, false},
                 {"1", true, true},
                 {" 2 ", true, true},
                 {"-1", false, false},
                 {"abc", true, false}};
    for (const auto& c : cases) {
        sent["showFinger"] = c.text;
        EXPECT_EQ(data->GetShowFingerInButton(true), c.whenTrue) << c.text;
        EXPECT_EQ(data->isShowFinger(), c.whenFalse) << c.text;
    }
    EXPECT_EQ(data->GetResurrectMax(50), 50);
    sent["resurrectMax"] = "30.5";
    // "30.5" is no whole number, so the caller's 50 stands; "30" replaces it.
    EXPECT_EQ(data->GetResurrectMax(50), 50);
    sent["resurrectMax"] = "30";
    EXPECT_EQ(data->GetResurrectMax(50), 30);

    sent["showButtonInLevelDesc"] = "4_7_9";
    for (int32_t level = 1; level <= 10; ++level)
        EXPECT_EQ(data->GetIsTryShowButtonInLevelDescPanel(level), level > 5 || level == 8) << level;

    // The text is an item id and a count joined by "_", so "5_3" is three of item 5. If either
    // part is missing or unreadable, or the count is 0, the reward falls back to 1000 of item 2.
    const struct {
        const char* text;
        int32_t id, count;
    } rewards[] = {{"", 2, 1000}, {"5_3", 5, 3}, {"5_0", 2, 1000}, {"5", 2, 1000}, {"x_3", 2, 1000}};
    for (const auto& r : rewards) {
        sent["cardVipReward"] = r.text;
        const auto item = data->GetCardVipReward();
        EXPECT_EQ(item->itemId, r.id) << r.text;
        EXPECT_EQ(item->Count(), r.count) << r.text;
    }
    // start() gives no items by itself, so a reward written into the manager's own item would show
    // up here as a count.
    EXPECT_EQ(count(2), 0) << "a copy";
}

TEST_F(PlayerData, LogsItsNumbersInTheirOrder) {
    start();
    engine::bridge::recordCalls();
    data->SendGainLog(1, 10, static_cast<int32_t>(LogPageId::七日登录界面), 3);
    GameHelper::evtSendUseLog(2, 500, 10008, 31, 1500, 3);
    // The third and fourth arguments come out in the other order: 4 is written as taskId and 1 as
    // taskType, with taskType first in the text.
    data->SendLevelLog(900, 60, 4, 1, 2);
    data->SendBtnClickLog(10003, 11013);
    data->SendPkLog(2, 45, 1);
    std::string sent;
    // Other bridge calls are left out. Joining the rest into one text checks the order of the
    // events and of the keys within them together.
    for (const engine::bridge::Call& call : engine::bridge::recordedCalls())
        if (call.method == "reportGameLog")
            sent += call.arguments.at(0).toText() + call.arguments.at(1).toText() + "\n";
    EXPECT_EQ(sent, R"(gain{"items":1,"page":10001,"count":10,"stage":3}
use{"items":2,"count":500,"page":10008,"object":31,"total":1500,"stage":3}
level{"score":900,"time":60,"taskType":1,"taskId":4,"role":2}
click{"page":10003,"butId":11013}
pk{"rank":2,"time":45,"roleid":1}
)");
}

TEST_F(PlayerData, CallsThePlayerBackOnce) {
    std::vector<int32_t> reminders;
    // The hook is static and captures a local by reference, so it has to be cleared before the
    // test returns.
    GameHelper::BridgeIOSSDK_VexPushNotification = [&](const std::string&, int32_t time) {
        reminders.push_back(time);
    };
    start();
    engine::frame::advance(0.02f);
    engine::frame::notifyPaused(true);
    EXPECT_TRUE(reminders.empty()) << "only there";
    engine::useProfile("ios");
    engine::frame::notifyPaused(false);
    engine::frame::notifyPaused(true);
    engine::frame::notifyPaused(true);
    // The times are 86400 multiplied by 1, 3, 7, 15 and 30. The second pause in a row adds nothing
    // to them.
    EXPECT_EQ(reminders, (std::vector<int32_t>{86400, 259200, 604800, 1296000, 2592000}));
    GameHelper::BridgeIOSSDK_VexPushNotification.clear();
}
