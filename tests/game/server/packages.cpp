/*
 * Checks how the package list from the server is read into ServerData, the data slots and the
 * preferences. Each test hands a text to onGotPackageListData() and compares what was stored,
 * while events counts how often the list was announced as applied. Fields may come as numbers or
 * as texts, may be missing or of the wrong kind, and the tests fix what each of these does.
 * Parameters already in Dynamicparams affect the reading of a later list, so the order of the
 * lists matters.
 */
#include "game/core/tables/config_update_manager.h"
#include "game/core/values/player_utils.h"
#include "game/server/sdk_utils.h"
#include "game/server/server_data.h"
#include "tests/game/server/server_test.h"

using namespace game;

struct PackageTest : ServerTest {
    int events = 0;

    PackageTest() {
        // Set before start(), so the list that arrives during the start is an empty one and
        // applies nothing. The tests then begin with no parameters and no event.
        platform::setKnown("packages", "{}");
        start();
        QuorlinSDK::OnGotPackageListData += [this] { ++events; };
    }
    static int32_t slot(G_DataType type) { return GameDataManager::getVali(type); }
};

TEST_F(PackageTest, TheShortestListResetsTheDrops) {
    // A list needs the status 1. None of these has it, so even the parameter a in the fifth is not
    // stored.
    for (const char* text : {"", "x", "[]", "{}", R"({"status":"0","param":{"a":1}})", R"({"status":1.5})"})
        sdk().onGotPackageListData(text);
    EXPECT_EQ(events, 0);
    EXPECT_FALSE(sdk().isSDKInitialized);
    EXPECT_TRUE(ServerData::Dynamicparams.empty());

    // The status may also be a text.
    const std::string shortest = R"({"status":"1"})";
    const auto numbers = {G_DataType::Card_Min_Distance, G_DataType::Card_Max_Distance,
                          G_DataType::Random_Card_Num, G_DataType::Get_Pet_Distance};
    // The 9 makes it visible that a missing number is written as 0 and doesn't keep its old value.
    for (const auto type : numbers) GameDataManager::setVal(type, 9);
    ServerData::isShowResurrectCloseBtn = true;
    sdk().onGotPackageListData(shortest);
    for (const auto type : numbers) EXPECT_EQ(slot(type), 0);
    EXPECT_FALSE(ServerData::isShowResurrectCloseBtn);
    EXPECT_EQ(GameDataManager::getValstr(G_DataType::PackageList_Data), shortest);
    EXPECT_TRUE(sdk().isSDKInitialized);
    EXPECT_EQ(events, 1);
}

TEST_F(PackageTest, AppliesAllThatItKnows) {
    // These two get values that the list below must not replace: -1 is no distance and "x" no
    // type.
    GameDataManager::setVal(G_DataType::Card_Min_Distance, 7);
    GameDataManager::setVal(G_DataType::PUSH_TYPE, 7);
    sdk().onGotPackageListData(R"({
        "status": 1,
        "dropList": {"rate1": [[1, 2], ["3"]], "rate2": 5, "level": [4, "5"], "items": ["2_50", "1", ""]},
        "probability": [10, 20],
        "param": {"skipPropPage": "x", "closeGiftConfirm": "3", "pushType": "x", "advanceButtonPosition": 2,
            "OpenGiftReward": 3, "deviceLog": [1], "appLog": "x", "adPages": "a__b", "openActivity": 4,
            "channelIcon": "5", "payShowCfg": "noSuchTable", "mine": 2.5},
        "cardMinDis": -1, "cardMaxDis": "800", "randomCardNum": "x", "petDistance": 30,
        "showResurrectCloseBtn": "2"})");
    // Numbers written as texts are read like numbers, so "3" and "5" appear as 3 and 5. The 5
    // given for rate2 is no table and leaves an empty one.
    EXPECT_EQ(ServerData::TresureBoxDropTable1, (ServerData::Table{{1, 2}, {3}}));
    EXPECT_TRUE(ServerData::TresureBoxDropTable2.empty());
    EXPECT_EQ(ServerData::TresureBoxNumTable, (std::vector<int32_t>{4, 5}));
    const auto& items = ServerData::TresureBoxItemTable;
    // Bad entries keep their place in the table: "1" has no count and gives 0, and the empty text
    // gives a null item.
    ASSERT_EQ(items.size(), 3u);
    EXPECT_EQ(items[0]->name, "金币");
    EXPECT_EQ(items[0]->Count(), 50);
    EXPECT_EQ(items[1]->Count(), 0);
    EXPECT_FALSE(items[2]);
    EXPECT_EQ(sdk().getLotteryProbebility(), (std::vector<float>{10, 20}));
    // The text is split at each underscore, and the empty piece between two of them is kept.
    EXPECT_EQ(ServerData::initAddPages, (std::vector<std::string>{"a", "", "b"}));
    EXPECT_TRUE(ServerData::isShowResurrectCloseBtn);
    // A parameter that the game doesn't know is still kept, as text.
    EXPECT_EQ(ServerData::Dynamicparams.at("mine"), "2.5");
    EXPECT_EQ(PlayerUtils::GetString("device_log", ""), "[1]");
    // 0 and not the default 5, so the unreadable value was stored as 0.
    EXPECT_EQ(PlayerUtils::GetInt("appLog", 5), 0);
    EXPECT_EQ(count("没找到配置文件--noSuchTable"), 1);
    // Fields treat bad values differently: "x" gives -1 for SKIP_PROP_PAGE, 0 for Random_Card_Num,
    // and leaves PUSH_TYPE at 7. CLOSE_GIFT_CONFIRM is a switch, so "3" becomes 1.
    const std::pair<G_DataType, int32_t> slots[] = {
        {G_DataType::SKIP_PROP_PAGE, -1},     {G_DataType::CLOSE_GIFT_CONFIRM, 1},
        {G_DataType::PUSH_TYPE, 7},           {G_DataType::AdvanceButtonPosition, 2},
        {G_DataType::Open_Gift_Reward, 3},    {G_DataType::Open_Activity, 4},
        {G_DataType::Channel_Icon, 5},        {G_DataType::Card_Min_Distance, 7},
        {G_DataType::Card_Max_Distance, 800}, {G_DataType::Random_Card_Num, 0},
        {G_DataType::Get_Pet_Distance, 30}};
    for (const auto& [type, value] : slots) EXPECT_EQ(slot(type), value) << engine::str(type);
    EXPECT_EQ(events, 1);
}

TEST_F(PackageTest, AParameterComesOnce) {
    sdk().onGotPackageListData(R"({"status":1,"param":{"a":1},"petDistance":5})");
    // Parameters are taken in the order of the text. b is new and stays, a is known and ends the
    // reading: c is not added, the distance stays 5 and no second event comes.
    sdk().onGotPackageListData(R"({"status":1,"param":{"b":2,"a":3,"c":4},"petDistance":6})");
    EXPECT_EQ(ServerData::Dynamicparams, (decltype(ServerData::Dynamicparams){{"a", "1"}, {"b", "2"}}));
    EXPECT_EQ(slot(G_DataType::Get_Pet_Distance), 5);
    EXPECT_EQ(events, 1);
    EXPECT_EQ(count("onGotPackageListData---"), 1);
}

TEST_F(PackageTest, StartsTheUpdateForAVersionOnly) {
    ConfigUpdateManager::UPDATE_FIEL_URL_ROOT = "http://127.0.0.1:9/";
    for (const char* version : {"0", "\"x\"", "-2"}) {
        // Without this, configVerV2 would be known from the round before and the list would be
        // dropped before its version was looked at.
        ServerData::Dynamicparams.clear();
        sdk().onGotPackageListData(engine::str(R"({"status":1,"param":{"configVerV2":)", version, "}}"));
    }
    // Neither 0, a text without a number nor a negative version starts an update, so the address
    // stays as it was too.
    EXPECT_EQ(slot(G_DataType::CONFIG_VERSION), 0);
    EXPECT_EQ(ConfigUpdateManager::UPDATE_FIEL_URL_ROOT, "http://127.0.0.1:9/");
    ServerData::Dynamicparams.clear();
    sdk().onGotPackageListData(R"({"status":1,"param":{"configVerV2":"3"}})");
    EXPECT_EQ(slot(G_DataType::CONFIG_VERSION), 3);
    // Starting the update adds the app's id to the address.
    EXPECT_EQ(ConfigUpdateManager::UPDATE_FIEL_URL_ROOT,
              engine::str("http://127.0.0.1:9/", sdk().appId, "/"));
}

// The default decides the type that is read. The text "7" reads as the number 7, but 2.5 is not
// cut to a whole number and gives the default 3, as do null and true. GetObject and GetArray give
// null for a value of another kind.
TEST(SDKUtils, ReadsNumbersAndTextsAlike) {
    const engine::Json data = engine::Json::parse(R"({"a":"7","b":2.5,"c":null,"d":{"e":1},"f":true})");
    EXPECT_EQ(SDKUtils::GetVal(data, "a", 0), 7);
    EXPECT_EQ(SDKUtils::GetVal(data, "a", std::string()), "7");
    EXPECT_EQ(SDKUtils::GetVal(data, "b", 3), 3);
    EXPECT_EQ(SDKUtils::GetVal(data, "b", 0.0f), 2.5f);
    EXPECT_EQ(SDKUtils::GetVal(data, "c", std::string("none")), "none");
    EXPECT_EQ(SDKUtils::GetVal(data, "f", 3), 3);
    EXPECT_EQ(SDKUtils::GetObject(data, "d").getInt("e"), 1);
    EXPECT_TRUE(SDKUtils::GetObject(data, "a").isNull());
    EXPECT_TRUE(SDKUtils::GetArray(data, "d").isNull());
}
