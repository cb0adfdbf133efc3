/*
 * Checks what the game reports about spending, runs, pages and steps. On the simulated phone a log
 * shows up among the calls that takeCalls() returns and empties; in the editor it stays in
 * logData, where single fields can be read. LogSender::curPayLog is shared by the tests on money:
 * it holds the purpose of a payment and goes into the log of the spending that follows.
 */
#include "game/core/values/dynamic_data.h"
#include "game/server/log_sender.h"
#include "game/server/server_lib_control.h"
#include "game/server/server_log.h"
#include "game/server/step_logs.h"
#include "tests/game/server/server_test.h"

using namespace game;

TEST_F(ServerTest, SpendingMoneyIsLogged) {
    start();
    ItemManager& items = *ItemManager::instance;
    // Enough of each item for the spending below to succeed.
    for (const int32_t id : {1, 2, 3}) items.AddItem(id, 100);
    items.UseItem(3, 10);
    items.UseItemWithoutLog(1, 10);
    EXPECT_EQ(takeCalls(), "") << "neither gifts, props nor quiet changes are";

    *LogSender::curPayLog = {static_cast<int32_t>(PayReason::Buy), 104, 2, 0, "", 0, PayPos::商店界面};
    items.UseItem(1, 30);
    const std::string diamonds = takeCalls();
    EXPECT_TRUE(engine::contains(diamonds, "30")) << diamonds;
    EXPECT_TRUE(engine::contains(diamonds, "104")) << diamonds;
    items.UseItem(1, 30);
    // The purpose isn't set again before this spending, yet the log is the same to the letter, so
    // sending doesn't use it up.
    EXPECT_EQ(takeCalls(), diamonds) << "the purpose holds until there's another";

    // Without a network a spending is neither sent nor reported in any other way.
    engine::device().networkOverride = engine::Network::None;
    items.UseItem(2, 30);
    EXPECT_EQ(takeCalls(), "");
}

TEST_F(ServerTest, TheEditorWritesItsLogsDown) {
    startInEditor();
    // The cast holds only after startInEditor(), which makes the editor's log the current one.
    auto& log = static_cast<ServerLib_LOG::Log_Editor&>(ServerLibControl::getLog());
    // Nothing has been put into the log yet, so one line complains that it is empty.
    log.SendLog(1);
    EXPECT_EQ(count("日志信息为空?"), 1);

    GameDataManager::setVal(G_DataType::Role_Id, 100);
    GameDataManager::setVal(G_DataType::Weapon_Id, 210);
    GameDataManager::setVal(G_DataType::Game_Mode, 5);
    GameDataManager::setVal(G_DataType::Score_Game, 1234);
    DynamicData::setRunDistance(350.7f);
    DynamicData::setRunTime(62.5f);
    GameDataManager::addCostItem(ItemID::Coin, 8);
    LogSender::sendPlayLog(true);
    const auto field = [&](const char* name) { return log.logData.getText(name); };
    // The values set above come back in one text: 100 for the role, 210 for the weapon and 5 for
    // the mode.
    EXPECT_EQ(field("setDeathHeroId"), "100_1_-1_-1_210_0_-1_-1_5");
    EXPECT_EQ(field("setDeathScore"), "1234");
    // Distance and time are cut, not rounded: 350.7 gives 350 and 62.5 gives 62.
    EXPECT_EQ(field("setDeathDistance"), "350");
    EXPECT_EQ(field("setDeathGameTime"), "62");
    EXPECT_EQ(field("setDeathItemCosts"), "[\"2_8\"]");
    EXPECT_EQ(field("setDeathResult"), "1");

    LogSender::SendCollectInfo(
        {ItemManager::instance->CloneItem(2, 5), ItemManager::instance->CloneItem(1, 1)}, 3);
    // The items keep the order they were given in, as id_count with a comma after each.
    EXPECT_EQ(log.logData.text(),
              R"({"setOutPutType":"3","setOutPutItems":"2_5,1_1,","setOutPutGamemode":"5"})");
    engine::device().networkOverride = engine::Network::None;
    LogSender::SendCollectInfo(ItemManager::instance->CloneItem(1, 9), 3);
    // The page log is written down without a network too. That nothing but its own fields is there
    // shows that the old ones were cleared.
    LogSender::SendPageLog(false, "幸运大转盘界面", "开始按钮", "");
    EXPECT_EQ(
        log.logData.text(),
        R"({"setPageType":"2","setPageFrom":"幸运大转盘界面","setPageTo":"开始按钮","setPageRemark":""})");
}

TEST_F(ServerTest, TellsWhatMoneyWasFor) {
    start();
    LogSender& sender = *QuorlinManager::instance->logSender;
    GameDataManager::setVal(G_DataType::Game_Level, 3);
    *LogSender::curPayLog = {2, 104, 5, 7, "more", 0, PayPos::AD};
    // The 3 before the remark is the game level set above; the other numbers come from the
    // purpose.
    EXPECT_EQ(sender.getExtraData(), "2_104_5_7_0_3_more");
    // Takes just the first three numbers of the purpose and fills up with zeros.
    EXPECT_EQ(LogSender::ParseHeroId(false), "2_104_5_0_0_0");
    // No purpose at all is a valid state, and both texts are then empty.
    LogSender::curPayLog = nullptr;
    EXPECT_EQ(sender.getExtraData(), "");
    EXPECT_EQ(LogSender::ParseHeroId(false), "");
}

TEST_F(ServerTest, LevelsOfTheLogs) {
    EXPECT_EQ(LogSender::MaxLevel(), 0);
    start();
    EXPECT_EQ(LogSender::MaxLevel(), 0);
    ItemManager::instance->AddItem(ItemID::GameLevel, 4);
    GameDataManager::setHasEnterLevelMode(true);
    // Four of the level item give level 5, one past those done, now that the level mode counts as
    // entered.
    EXPECT_EQ(LogSender::MaxLevel(), 5);
}

TEST_F(ServerTest, StepsAreKept) {
    const auto steps = StepLoggerManager::Instance();
    EXPECT_EQ(steps, StepLoggerManager::Instance());
    EXPECT_FALSE(steps->IsStepSend(3));
    steps->SaveStepSaved(3);
    EXPECT_TRUE(steps->IsStepSend(3));
    LogPageManager::Instance()->curTopPage = 4;
    EXPECT_EQ(LogPageManager::Instance()->TopPageId(), 4);
}
