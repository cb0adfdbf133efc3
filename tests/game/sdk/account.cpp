/*
 * Checks the SDK layer from both sides: what it asks of the platform, and what it tells the game
 * when the platform sends something. Calls go out through WQZSDK and its neighbours and are read
 * as text with takeCalls, while messages come in through send, addressed by object and method
 * name, and end in the Game callback. Both records are emptied when read, so an expectation covers
 * only what happened since the last look. Many answers arrive a frame later, which is why frames()
 * often stands between a request and its check.
 */
#include "platform/account.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/sdk/bridge/sdk_callback.h"
#include "game/sdk/bridge/sdk_callback_inf.h"
#include "game/sdk/bridge/sdk_getter.h"
#include "game/sdk/common_api.h"
#include "game/sdk/game_events.h"
#include "game/sdk/log_uploader.h"
#include "game/sdk/sdk_log.h"
#include "game/sdk/user.h"
#include "game/sdk/vex_ping.h"
#include "game/sdk/wqzsdk.h"
#include "tests/game/sdk/platform_test.h"

#include "engine/base/date.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/ui/text.h"

#include <chrono>
#include <set>
#include <thread>

using namespace game;

// Writes all callbacks into one string, so that their order is tested along with their content.
// The two levels differ to show which one a record asked for: 5 is the current level, 12 the
// highest.
struct Game : DefaultSDKCallback {
    std::string heard;
    void OnMailCountChanged(int32_t count) override { heard += engine::str("mails ", count, ";"); }
    void OnGotServerData(const std::string&, const std::vector<GRewardItem>& items) override {
        heard += "got";
        for (const GRewardItem& item : items)
            heard += engine::str(" ", item.type, "/", item.typeId, "/", item.itemId, "/", item.count);
        heard += ";";
    }
    void UseUIMode(int32_t mode) override { heard += engine::str("mode ", mode, ";"); }
    int32_t GetGameLevel(bool isMax) override { return isMax ? 12 : 5; }
    std::string take() { return std::exchange(heard, {}); }
};

struct AccountTest : PlatformTest {
    std::shared_ptr<Game> game = std::make_shared<Game>();

    // Init answers in the next frame, so that frame is stepped first and everything the start
    // caused is then thrown away. Tests that use this see only their own calls.
    void start() {
        WQZSDK::Init(game);
        frames();
        takeCalls();
        game->take();
    }
};

TEST_F(AccountTest, StartsOnceAndIsToldAFrameLater) {
    engine::setClock(engine::DateTime::of(2024, 3, 7, 12));
    EXPECT_EQ(WQZSDK::user->getUid(), "") << "nobody is asked before the start";
    EXPECT_EQ(takeCalls(), "");
    int lists = 0;
    WQZSDK::OnGotPackageListDataEvent += [&](const std::string&) { ++lists; };
    WQZSDK::Init(game);
    EXPECT_TRUE(takeCalls().starts_with("initAPI(\"<current activity>\", "));
    // The list must not arrive inside Init itself, only in the frame after it.
    EXPECT_EQ(lists, 0);
    frames();
    EXPECT_EQ(lists, 1);
    EXPECT_EQ(game->take(), "mails 1;");
    EXPECT_TRUE(engine::SceneObject::find("SDKLinkUI"));

    takeCalls();
    // A second Init without a callback asks the platform nothing and keeps the first callback.
    WQZSDK::Init();
    EXPECT_EQ(takeCalls(), "");
    EXPECT_EQ(WQZSDK::mInf, game);
    EXPECT_EQ(WQZSDK::user->getUid(), "10000001");

    EXPECT_TRUE(WQZSDK::isFirstOpenDay());
    // The day counts by the calendar, not by 24 hours: from noon on the 7th to midnight is only 12
    // hours, yet the first day is over.
    engine::setClock(engine::DateTime::of(2024, 3, 8));
    EXPECT_FALSE(WQZSDK::isFirstOpenDay());
}

TEST_F(AccountTest, ReadsRewards) {
    start();
    // Status must be the number 1, or the game hears nothing. A missing list, or one that is no
    // array, still gives an empty "got". An entry is type, item and count, so "2_5_1" is type 2,
    // item 5, count 1. For type 3 the item picks the meaning: -1, 0 and 1 unlock levels in
    // different ways, and 7 is read as an ordinary item. An unknown type is passed on as such, "x"
    // with type 0, but one entry with too few parts drops the whole list.
    for (const auto& [text, heard] :
         {std::pair{R"({"status":"0","data":["1_2_3"]})", ""},
          {R"({"status":0})", ""},
          {R"({"data":["1_2_3"]})", ""},
          {R"({"status":1})", "got;"},
          {R"({"status":1,"data":"1_2_3"})", "got;"},
          {R"({"status":1,"data":["1_2_100","2_5_1"]})", "got 添加物品/1/2/100 升级物品/2/5/1;"},
          {R"({"status":1,"data":["3_-1_0","3_0_0","3_1_0","3_7_0"]})",
           "got 开启全关卡/3/-1/0 解锁后面关卡/3/0/0 解锁到指定关卡/3/1/0 添加物品/3/7/0;"},
          {R"({"status":1,"data":["9_1_1","x_2_3"]})", "got 类型未知/9/1/1 类型未知/0/2/3;"},
          {R"({"status":1,"data":["1_2_3","1_2"]})", ""}}) {
        send("JavaCallback11", "giveUserReward", text);
        EXPECT_EQ(game->take(), heard) << text;
        // Both receiving objects must treat the same text alike.
        send("SDKLinkUI", "giveUserReward", text);
        EXPECT_EQ(game->take(), heard) << text;
    }
    // Here the text is only item and count, so "2_50" takes 50 of item 2 and the type stays 0. A
    // missing count or a word in place of the number is ignored.
    for (const auto& [text, heard] :
         {std::pair{"2_50", "got 消耗物品/0/2/50;"}, {"2", ""}, {"a_5", ""}, {"", ""}}) {
        send("JavaCallback11", "reduceUserItems", text);
        EXPECT_EQ(game->take(), heard) << text;
    }
    send("JavaCallback11", "UseUIMode", "4");
    // A mode that is no number never reaches the game, so only the 4 is heard.
    send("JavaCallback11", "UseUIMode", "four");
    EXPECT_EQ(game->take(), "mode 4;");
}

TEST_F(AccountTest, SwitchesComeFromRemoteSettingsThenFromThePackageList) {
    // Remote settings win where they hold something: "both" stays 7 though the package list says
    // 1. The empty remote text doesn't count, so "empty" comes from the list as "table".
    platform::setKnown("remote", R"({"both":7,"flag":"1","empty":""})");
    start();
    const std::string before = WQZSDK::GetServerParamS("backBtnType", "none");
    EXPECT_EQ(before, "0");
    send(
        "JavaCallback11", "onGotPackListData",
        R"({"param":{"n":5,"t":"abc","l":[1,2],"none":null,"both":1,"on":"1","off":-3,"f":"2.5","empty":"table"}})");
    // A new list is merged into the old one: backBtnType isn't in it and keeps its value.
    EXPECT_EQ(WQZSDK::GetServerParamS("backBtnType", "none"), "0") << "older switches stay";
    EXPECT_EQ(WQZSDK::GetServerParamS("l", ""), "[1,2]");
    // A null in the list counts as an empty text, while a name that isn't there at all gives the
    // default.
    EXPECT_EQ(WQZSDK::GetServerParamS("none", "x"), "");
    EXPECT_EQ(WQZSDK::GetServerParamS("missing", "x"), "x");
    EXPECT_EQ(WQZSDK::GetServerParamS("empty", "x"), "table");
    EXPECT_EQ(WQZSDK::GetServerParamI("both", 0), 7);
    EXPECT_EQ(WQZSDK::GetServerParamI("n", 0), 5);
    // "abc" is neither a number nor a switch, so the default is returned here and for the bool
    // below. A negative number like -3 is a proper answer and means off, even against a default of
    // true.
    EXPECT_EQ(WQZSDK::GetServerParamI("t", 3), 3);
    EXPECT_TRUE(WQZSDK::GetServerParamB("flag", false));
    EXPECT_TRUE(WQZSDK::GetServerParamB("on", false));
    EXPECT_FALSE(WQZSDK::GetServerParamB("off", true));
    EXPECT_TRUE(WQZSDK::GetServerParamB("t", true));
    EXPECT_FLOAT_EQ(WQZSDK::GetServerParamF("f", 0), 2.5f);
}

TEST_F(AccountTest, RecordsAreFilledFieldByField) {
    start();
    // A record is opened with its type, filled by one call for each field and sent with the same
    // type. Fractions are cut towards zero: 12.9 becomes 12 and -0.5 becomes 0. The road comes
    // from the game's current level.
    WQZSDK::SendGameOverLog(true, 2, -0.5f, 12.9f, 60, 33);
    EXPECT_EQ(takeCalls(), "initLogT(1)\nsetDeathScore(12)\nsetDeathDistance(0)\nsetDeathRoadName(5)\n"
                           "setDeathRevieveCount(2)\nsetDeathCoinCollection(33)\nsetDeathGameTime(60)\n"
                           "setDeathResult(1)\nsendLog(1)\n");
    // A start uses the same record type as a game over and is told apart by its result of -100,
    // with -1 in the fields that have no value yet.
    WQZSDK::SendStartGameLog();
    EXPECT_EQ(takeCalls(), "initLogT(1)\nsetDeathScore(-1)\nsetDeathDistance(-1)\nsetDeathRoadName(5)\n"
                           "setDeathRevieveCount(-1)\nsetDeathCoinCollection(0)\nsetDeathGameTime(0)\n"
                           "setDeathResult(-100)\nsendLog(1)\n");
    // Both 12s at the end differ in origin: the path is the argument, the max level comes from the
    // game.
    WQZSDK::SendConsumeLog(false, 30, 1, 7, 12);
    EXPECT_EQ(takeCalls(),
              "initLogT(2)\nsetConsumeHeroId(\"4_7\")\nsetConsumeCardNum(1)\nsetConsumeItemId(7)\n"
              "setConsumeDiamondNum(30)\nsetConsumePath(12)\nsetConsumeMaxLevel(12)\nsendLog(2)\n");
    WQZSDK::SendPageLog(false, "a", "b", "");
    EXPECT_EQ(takeCalls(), "initLogT(8)\nsetPageType(2)\nsetPageFrom(\"a\")\nsetPageTo(\"b\")\n"
                           "setPageRemark(\"\")\nsendLog(8)\n");
    LogUploader::sendGameLog("pk", "");
    EXPECT_EQ(takeCalls(), "reportGameLog(\"pk\", \"\")\n");
    // The first call may send something, which is dropped. Only the silence of the second one
    // matters, as this event goes out once.
    GameEvents::sendEnterMainPage();
    takeCalls();
    GameEvents::sendEnterMainPage();
    EXPECT_EQ(takeCalls(), "");
    GameEvents::sendGameStart(100);
    EXPECT_EQ(takeCalls(),
              "showTestToast(\"开始关卡(100)日志发送\")\nsendStreamEvent(\"zLevelStart\", \"lv_100\", 0)\n");
}

TEST_F(AccountTest, ScreensSendEventsFromOneStoreOnly) {
    engine::setClock(engine::DateTime::of(2024, 3, 7, 12));
    start();
    // On the first open day the version is added to the event's name, so "Entergamelog" becomes
    // "Entergamelog1.0". A day later the plain name is sent, and under the domestic profile
    // nothing at all.
    GameHelper::SendGPFirebaseLog("Entergamelog", "主界面", false);
    EXPECT_EQ(takeCalls(), "sendStreamEvent(\"Entergamelog1.0\", \"主界面\", 0)\n")
        << "the version on the first day";
    engine::setClock(engine::DateTime::of(2024, 3, 8, 12));
    GameHelper::SendGPFirebaseLog("Entergamelog", "主界面", true);
    EXPECT_EQ(takeCalls(), "sendStreamEvent(\"Entergamelog\", \"主界面\", 1)\n");
    engine::useProfile("domestic");
    GameHelper::SendGPFirebaseLog("Entergamelog", "主界面", false);
    EXPECT_EQ(takeCalls(), "");
}

TEST_F(AccountTest, NamesAndMailsChangeOnTheOtherSide) {
    start();
    std::string heard;
    const NicknameCallback hear = [&](bool isFine, const std::string& reply) {
        heard += (isFine ? "yes " : "no ") + reply + ";";
    };
    WQZSDK::user->updateUserInfo("Pia", "", hear);
    frames();
    EXPECT_EQ(heard, "yes {\"status\":1};");
    EXPECT_EQ(WQZSDK::user->getNickName(), "Pia");
    heard.clear();
    // The platform refuses this name, and after a refusal the old nickname must stay.
    WQZSDK::user->updateUserInfo("an admin", "", hear);
    frames();
    EXPECT_EQ(heard, "no {\"status\":0};");
    EXPECT_EQ(WQZSDK::user->getNickName(), "Pia");

    // The callback is still listening after the platform's own answer, so a second reply reaches
    // it too. An empty reply counts as success. An object without status and a broken text both
    // count as failure and are handed on as they came, while a bare number isn't reported at all.
    for (const auto& [reply, said] : {std::pair{"", "yes ;"}, {"{}", "no {};"}, {"5", ""}, {"{", "no {;"}}) {
        heard.clear();
        WQZSDK::user->updateUserInfo("Pia", "", hear);
        send("SDKLinkUI", "OnResult", reply);
        EXPECT_EQ(heard, std::string("yes {\"status\":1};") + said) << reply;
    }

    WQZSDK::user->showMailDialog();
    // Asking twice must not pay twice: the rewards come once, when the letter is closed, and the
    // new count of mails follows them.
    WQZSDK::user->showMailDialog();
    frames();
    EXPECT_EQ(game->take(), "") << "first it is read";
    closeLetter();
    EXPECT_EQ(game->take(), "got 添加物品/1/1/20 添加物品/1/2/500;mails 0;");
    WQZSDK::user->showMailDialog();
    closeLetter();
    EXPECT_EQ(game->take(), "") << "a mail gives once";
    heard.clear();
    WQZSDK::user->delMails("1", hear);
    frames();
    EXPECT_EQ(heard, "yes {\"status\":1};");
    WQZSDK::user->getMailList([&](const std::string& list) { heard = list; });
    frames();
    // The mail is gone on the other side too, so the list is proper but empty.
    EXPECT_EQ(heard, R"({"status":1,"data":[]})");
}

TEST_F(AccountTest, TheMailsAreAskedForUntilTheyOpen) {
    // Throws on the first calls, as many as failures says, and then answers. With 2 the first two
    // throw and the third gets through.
    struct Phone : engine::bridge::Services {
        int failures = 0;
        bool hasClass(std::string_view) const override { return true; }
        engine::Value call(const engine::bridge::Call&) override {
            if (failures-- > 0) throw std::runtime_error("no such form");
            return {};
        }
    };
    start();
    const auto phone = std::make_shared<Phone>();
    engine::bridge::setServices(phone);
    // Each failure leads to another try, but there are three at most, so 5 failures still make 3
    // calls. The third try differs from the others in that it passes one argument.
    for (const auto& [failures, calls] : {std::pair{0, 1}, {1, 2}, {2, 3}, {5, 3}}) {
        phone->failures = failures;
        // Starts the record anew, so that calls of the row before aren't counted.
        engine::bridge::recordCalls();
        WQZSDK::user->showMailDialog();
        const auto& made = engine::bridge::recordedCalls();
        ASSERT_EQ(made.size(), static_cast<size_t>(calls)) << failures;
        EXPECT_EQ(made.back().arguments.size(), calls == 3 ? 1u : 0u);
    }
}

TEST_F(AccountTest, StorageRefusalReachesWhoComesLate) {
    start();
    send("SDKLinkUI", "RefuseStoragePermission", "");
    int heard = 0;
    // The refusal has already happened, so a listener is called as soon as it is added.
    WQZSDK::addOnRefuseStoragePermissionEvent([&] { ++heard; });
    EXPECT_EQ(heard, 1);
    WQZSDK::addOnRefuseStoragePermissionEvent([&] { heard += 10; });
    // Adding the second listener calls the first one again as well: 1 + 1 + 10 is 12.
    EXPECT_EQ(heard, 12);
    // No such class exists on the platform, so the last call must be a dialog with the given tip.
    WQZSDK::checkObbStoragePermission("No/Such/Thing", "tip");
    EXPECT_TRUE(takeCalls().ends_with("showDialog(\"tip\")\n"));
}

TEST_F(AccountTest, EditorHasFixedAnswers) {
    // Must be set before the start, as in the editor the start makes no SDKLinkUI object. The
    // platform isn't asked for anything, so parameters give their defaults and logs send nothing.
    engine::device().editor = true;
    start();
    EXPECT_EQ(WQZSDK::user->getNickName() + WQZSDK::getCountryCode() + WQZSDK::getLanguage(), "pcCNZH");
    EXPECT_EQ(WQZSDK::GetServerParamI("backBtnType", 9), 9);
    WQZSDK::SendStartGameLog();
    EXPECT_EQ(takeCalls(), "");
    EXPECT_FALSE(engine::SceneObject::find("SDKLinkUI"));
}

TEST_F(AccountTest, UnknownCallsAreToldAndAnsweredWithNothing) {
    // An unknown call must not throw. It returns an empty value and leaves one line in the log
    // with its arguments, which shows what is still to be answered.
    EXPECT_TRUE(engine::bridge::call("com.vodur.id.sdks.account.GPSDK", "danceWith", 3, "me").isNone());
    EXPECT_EQ(count("phone: unknown GPSDK.danceWith(3, \"me\")"), 1);
}

TEST_F(AccountTest, CommonPages) {
    start();
    EXPECT_EQ(LCommonAPI::GetGameInfo().AppId, 100031);
    EXPECT_EQ(LCommonAPI::GetGameInfo().uid, "10000001");
    // Left empty at first, so that a callback that never came can be told from one that said
    // false.
    std::optional<bool> isGone;
    LCommonAPI::AccountCancellation([&](bool v) { isGone = v; });
    frames();
    EXPECT_EQ(isGone, true);
    bool hasNone = false;
    // This one answers at once, without a frame, and with neither list.
    LInnerPushAPI::getInnerPushConfig(
        [&](const auto& icons, const auto& posters) { hasNone = !icons && !posters; });
    EXPECT_TRUE(hasNone);
    EXPECT_EQ(LSDKInterfaceUtils::getRndString(0), "");
    EXPECT_EQ(LSDKInterfaceUtils::getRndString(8).size(), 8u);
}

TEST_F(AccountTest, EveryPageThatAButtonOpensSaysSomething) {
    start();
    for (void (*open)() : {WQZSDK::jumpToGP, WQZSDK::showComplaintDialog, UserJumpAPI::jumpUserprivacyPage,
                           UserJumpAPI::jumpUserServerPage}) {
        open();
        const auto page = SceneObject::findComponent<platform::Letter>();
        ASSERT_TRUE(page) << takeCalls();
        EXPECT_FALSE(page->text->text.empty());
        // The page is closed before the next one opens, or findComponent could return the old one
        // again.
        closeLetter();
    }
}

TEST_F(AccountTest, LettersAndPagesSpeakThePlayersLanguage) {
    start();
    // Seven languages with five pages each must give 35 different texts. A page that fell back to
    // another language would repeat a text, and the insertion would fail.
    std::set<std::string> seen;
    for (const std::string language : {"en", "zh", "zh-TW", "ru", "pt", "id", "ja"}) {
        // Splits off the region: "zh-TW" becomes "zh" and "TW", while "en" has none.
        engine::device().setLanguage(language.substr(0, 2), language.size() > 3 ? language.substr(3) : "");
        for (void (*open)() :
             {+[] { WQZSDK::user->showMailDialog(); }, &WQZSDK::jumpToGP, &WQZSDK::showComplaintDialog,
              &UserJumpAPI::jumpUserprivacyPage, &UserJumpAPI::jumpUserServerPage}) {
            open();
            const auto page = SceneObject::findComponent<platform::Letter>();
            ASSERT_TRUE(page) << language;
            EXPECT_TRUE(seen.insert(page->text->text).second) << language << ": " << page->text->text;
            closeLetter();
        }
    }
    // A language that has no texts of its own gets the English ones.
    engine::device().setLanguage("tr", "");
    UserJumpAPI::jumpUserprivacyPage();
    EXPECT_EQ(SceneObject::findComponent<platform::Letter>()->title->text, "Privacy");
}

TEST_F(AccountTest, TellsTheNetFromOurServer) {
    const auto ask = [](const char* dns, const char* server) {
        auto& ping = engine::SceneObject::create("Ping").add<VexPing>();
        ping.dnsAddress = dns;
        ping.serverAddress = server;
        // Can't be an empty text, since that is the answer when both addresses are reached.
        std::string heard = "nothing";
        ping.StartPing([&](const std::string& result) { heard = result; });
        // Pings take real time, not game time, so each round also sleeps. 140 rounds of 5 ms wait
        // at least 0.7 s before giving up.
        for (int i = 0; i < 140 && heard == "nothing"; ++i) {
            frames();
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
        }
        return heard;
    };
    // The first address is tried first: its failure is reported although the second would answer.
    EXPECT_EQ(ask("no host", "127.0.0.1"), "70001-2");
    const std::string reached = ask("127.0.0.1", "no host");
    // If even the own machine can't be reached by ping, the system forbids it, and the remaining
    // checks would say nothing.
    if (reached == "70001-2") GTEST_SKIP() << "this machine may not ping";
    EXPECT_EQ(reached, "70002-2");
    EXPECT_EQ(ask("127.0.0.1", "127.0.0.1"), "");
}
