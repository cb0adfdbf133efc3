/*
 * Follows the server client from start-up through its switches, dialogs, account callbacks and
 * advertisements. Several tests are about absence: a platform without a feature, a device without
 * a network, or callbacks that arrive before the game has its managers. Such calls are expected to
 * end in a neutral value, a message to the player or silence, and never in a late answer.
 */
#include "game/server/language_inf.h"
#include "game/server/payment_sdk.h"
#include "game/server/sdk_instance.h"
#include "game/server/sdk_manager.h"
#include "game/server/server_data.h"
#include "game/server/wqzsdk_callback_impl.h"
#include "tests/game/server/server_test.h"

#include "engine/device/preferences.h"

using namespace game;

TEST_F(ServerTest, StartsThePlatformAndGetsItsSwitches) {
    // The channel has to be there before the clone, because start-up copies it into the game data.
    engine::device().channelId = "0001582";
    int lists = 0;
    QuorlinSDK::OnGotPackageListData += [&] { ++lists; };
    // Cloned by hand, since start would let frames pass and throw away the calls, hiding both
    // initAPI and the moment at which the list arrives.
    engine::clone(*engine::resources::loadTemplate("Managers/Server"));
    EXPECT_TRUE(takeCalls().starts_with("initAPI("));
    EXPECT_EQ(GameDataManager::getVali(G_DataType::GAME_APP_ID), sdk().appId);
    EXPECT_EQ(GameDataManager::getValstr(G_DataType::Channel_ID), "0001582");
    EXPECT_EQ(GameDataManager::getValstr(G_DataType::Channel_ScriptDefineSymbol), "gp");
    EXPECT_EQ(GameDataManager::getCurrentChannel(), GameChannel::CMMM);
    EXPECT_TRUE(sdk().isOperators());
    EXPECT_EQ(lists, 0) << "answers come with a later frame";
    frames();
    EXPECT_EQ(lists, 1);
    EXPECT_TRUE(sdk().isSDKInitialized);
    EXPECT_EQ(ServerData::Dynamicparams.at("play_fish_count"), "5");
    // Switches are stored as text and converted when read; an unknown name gives back the caller's
    // own default.
    EXPECT_EQ(ServerData::GetIntParam("play_fish_count", 0), 5);
    EXPECT_TRUE(ServerData::GetBoolParam("LowCountry", false));
    EXPECT_EQ(ServerData::GetStringParam("no such switch", "own"), "own");
}

TEST_F(ServerTest, WhatADeviceDoesntHaveStaysSilent) {
    start();
    bool isAnswered = false;
    const auto answer = [&](const std::string&) { isAnswered = true; };
    sdk().getGameRank(answer);
    sdk().initLogFlag(answer);
    sdk().getBeatRat(5);
    sdk().openOldRank("", "normal");
    // Enough time for a late answer, so the silence isn't just a matter of looking too soon.
    frames(3);
    EXPECT_FALSE(isAnswered);
    EXPECT_FALSE(sdk().IsCanShareWX());
    EXPECT_FALSE(PaymentSDK::haveMoreGame());
    EXPECT_TRUE(PaymentSDK::isMusic());
    EXPECT_EQ(PaymentSDK::getAbout(), "Brimble Run");
    EXPECT_EQ(screens.take(), "");

    // Leaving is noted as a wish on the device, which lets the test carry on and check it.
    PaymentSDK::exitGame();
    EXPECT_TRUE(engine::device().isQuitWanted);
}

TEST_F(ServerTest, SaysWhatNeedsANetwork) {
    start();
    engine::device().networkOverride = engine::Network::None;
    // The callback is empty, so the note on the screen is the one sign of the failure.
    sdk().getGameRank({});
    sdk().openOldRank("", "normal");
    EXPECT_FALSE(sdk().UpdateNickName("a", "", {}));
    EXPECT_FALSE(sdk().showActivityPage(true));
    // One message for each of the four calls, in their order.
    EXPECT_EQ(screens.take(), "note GET_RANK_DATA NO_NET|note OPEN_RANK NO_NET|" +
                                  LanguageInf().getNetErrorTip() + "|数据异常，请检查你的网络|");
    // With a network the page still can't be shown, but the player is given a different reason.
    engine::device().networkOverride = engine::Network::Local;
    EXPECT_FALSE(sdk().showActivityPage(true));
    EXPECT_EQ(screens.take(), "活动暂未开启，敬请期待|");
}

TEST_F(ServerTest, CountsThePlatformsDialogs) {
    std::string heard;
    QuorlinManager::OnSDKDialogShowEvent2 +=
        [&](bool isShown, int32_t count) { heard += engine::str(isShown, count, " "); };
    start();
    for (const char* text : {"0", "1", "1"}) send("QuorlinManager", "SDKDialogShow", text);
    // The count starts at 0 and isn't held there: closing first gives -1, and two openings bring
    // it to 0 and 1.
    EXPECT_EQ(heard, "False-1 True0 True1 ");
}

TEST_F(ServerTest, AnswersTheAccountFromTheGame) {
    WQZSDKCallbackImpl game;
    // Nothing has been started yet, so the account gets empty values, and the two notifications
    // below just have to come through.
    EXPECT_EQ(game.GetUserData(), "");
    EXPECT_EQ(game.GetMaxScore(), 0);
    EXPECT_EQ(game.GetGameLevel(true), 0);
    game.OnMailCountChanged(3);
    game.OnGotServerData("", {});
    start();
    ItemManager::instance->AddItem(2, 7);
    // Each item is written as id_count_level with a comma after it: seven of item 2 at level 1.
    EXPECT_EQ(game.GetUserData(), "2_7_1,");
    // Outside a run there is no level to report, which -9999 stands for. Setting the level isn't
    // enough; the game must also count as being played.
    EXPECT_EQ(game.GetGameLevel(false), -9999);
    GameDataManager::setVal(G_DataType::Game_Level, 12);
    GameDataManager::setCurrentGaming(true);
    EXPECT_EQ(game.GetGameLevel(false), 12);
}

TEST_F(ServerTest, TheBasePlatformHasNoAdvertisements) {
    start();
    SDKInstance& base = *SDKManager::instance->sdkInstance;
    bool isCalled = false;
    base.ShowVideo([&](bool) { isCalled = true; });
    // The calls run one after another only as long as each gives false, so ShowRank is reached
    // last. It returns false too, yet it still opens the rank panel, as the next line shows.
    EXPECT_FALSE(isCalled || base.ShowAD() || base.ShowBannerAd(true) || base.ShowRank(PanelType::Rank_UI));
    EXPECT_EQ(screens.take(), "panel RankUI 0|");
}
