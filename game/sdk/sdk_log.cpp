/*
 * Composes records of play, spending and page changes and hands them to the platform field by
 * field. __LogSender fills a record through its own setters, which go by way of records() to the
 * ILog that WQZControl supplies. Log_GP passes the fields over the bridge, while Log_Editor drops
 * them. A record needs InitLog first, then its fields, then SendLog with the same type. Init has
 * to run before all of that, or Log_GP drops the calls.
 */
#include "game/sdk/sdk_log.h"

#include "game/sdk/bridge/sdk_callback.h"
#include "game/sdk/wqz_control.h"
#include "game/sdk/wqzsdk.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/math.h"
#include "engine/base/text.h"
#include "engine/device/bridge.h"

namespace game {

// SendPageLog has two overloads, so its signature is spelled out to pick the one with four
// arguments, which does the sending.
DESCRIBE(__LogSender, void,
         METHODS(SendStartGameLog, SendGameOverLog, SendConsumeLog, SendPlayLog, InitLog, SendLog,
                 SetDeathScore, SetDeathDistance, SetDeathRoadName, SetDeathRevieveCount, SetDeathItemCosts,
                 SetDeathDiamondNum, SetDeathResult, SetDeathItems, SetDeathGameStar, SetDeathCoinCollection,
                 SetDeathGameTime, SetDeathPath, SetDeathHeroId, SetConsumeItemId, SetConsumeDistance,
                 SetConsumeMaxLevel, SetConsumeCardNum, SetConsumeDiamondNum, SetConsumePath,
                 SetConsumeHeroId, SetPageType, SetPageFrom, SetPageTo, SetPageRemark)
             OVERLOAD(SendPageLog, void(bool, const std::string&, const std::string&, const std::string&)))

namespace WQZSDKLOG {

// The line says that the method has no implementation on the platform WQZControl names.
void ILog::printNotImpl(const std::string& method) {
    engine::logGame(engine::str(method, "方法在平台(", WQZControl::platName(), ")没有实现"));
}

// Keeps no field itself: a setter becomes a bridge call at once, so the platform sees the calls in
// the order they are made here.
class Log_GP : public ILog {
public:
    // Looks the class up once. Until this has run, mJava is false and the methods below do
    // nothing, without a message.
    void Init() override { mJava = engine::bridge::hasClass(LogAPI); }
    // The platform's name for this is initLogT. Method names are plain strings here, so the
    // compiler can't catch a wrong one.
    void InitLog(int32_t logType) override { call("initLogT", logType); }
    void SendLog(int32_t logType) override { call("sendLog", logType); }
    void SetDeathScore(int32_t score) override { call("setDeathScore", score); }
    void SetDeathDistance(int32_t distance) override { call("setDeathDistance", distance); }
    void SetDeathRoadName(int32_t deadRoadName) override { call("setDeathRoadName", deadRoadName); }
    void SetDeathRevieveCount(int32_t revieveCount) override { call("setDeathRevieveCount", revieveCount); }
    void SetDeathItemCosts(const std::string& itemCosts) override { call("setDeathItemCosts", itemCosts); }
    void SetDeathDiamondNum(int32_t diamondNum) override { call("setDeathDiamondNum", diamondNum); }
    void SetDeathResult(int32_t result) override { call("setDeathResult", result); }
    void SetDeathItems(const std::string& items) override { call("setDeathItems", items); }
    void SetDeathGameStar(int32_t gameStar) override { call("setDeathGameStar", gameStar); }
    void SetDeathCoinCollection(int32_t coins) override { call("setDeathCoinCollection", coins); }
    void SetDeathGameTime(int32_t gameTime) override { call("setDeathGameTime", gameTime); }
    void SetDeathPath(int32_t path) override { call("setDeathPath", path); }
    void SetDeathHeroId(const std::string& heroId) override { call("setDeathHeroId", heroId); }
    void SetConsumeItemId(int32_t itemId) override { call("setConsumeItemId", itemId); }
    void SetConsumeDistance(int32_t distance) override { call("setConsumeDistance", distance); }
    void SetConsumeMaxLevel(int32_t maxLevel) override { call("setConsumeMaxLevel", maxLevel); }
    void SetConsumeCardNum(int32_t cardNum) override { call("setConsumeCardNum", cardNum); }
    void SetConsumeDiamondNum(int32_t diamondNum) override { call("setConsumeDiamondNum", diamondNum); }
    void SetConsumePath(int32_t path) override { call("setConsumePath", path); }
    void SetConsumeHeroId(const std::string& heroId) override { call("setConsumeHeroId", heroId); }
    void SetPageType(int32_t type) override { call("setPageType", type); }
    void SetPageFrom(const std::string& from) override { call("setPageFrom", from); }
    void SetPageTo(const std::string& To) override { call("setPageTo", To); }
    void SetPageRemark(const std::string& remark) override { call("setPageRemark", remark); }

private:
    static constexpr char LogAPI[] = "com.vodur.id.sdks.account.log.LogAPI";

    // T follows the setter's argument, int32_t or std::string, and the bridge gets it as that
    // type; changing a setter's parameter type therefore changes the call the platform receives.
    template <class T> void call(const char* method, const T& value) {
        if (mJava) engine::bridge::call(LogAPI, method, value);
    }

    bool mJava = false; // the class is there
};

// Accepts a whole record and drops it, so __LogSender needs no test for the editor.
class Log_Editor : public ILog {
public:
    void Init() override {}
    void InitLog(int32_t) override {}
    void SendLog(int32_t) override {}
    void SetDeathScore(int32_t) override {}
    void SetDeathDistance(int32_t) override {}
    void SetDeathRoadName(int32_t) override {}
    void SetDeathRevieveCount(int32_t) override {}
    void SetDeathItemCosts(const std::string&) override {}
    void SetDeathDiamondNum(int32_t) override {}
    void SetDeathResult(int32_t) override {}
    void SetDeathItems(const std::string&) override {}
    void SetDeathGameStar(int32_t) override {}
    void SetDeathCoinCollection(int32_t) override {}
    void SetDeathGameTime(int32_t) override {}
    void SetDeathPath(int32_t) override {}
    void SetDeathHeroId(const std::string&) override {}
    void SetConsumeItemId(int32_t) override {}
    void SetConsumeDistance(int32_t) override {}
    void SetConsumeMaxLevel(int32_t) override {}
    void SetConsumeCardNum(int32_t) override {}
    void SetConsumeDiamondNum(int32_t) override {}
    void SetConsumePath(int32_t) override {}
    void SetConsumeHeroId(const std::string&) override {}
    void SetPageType(int32_t) override {}
    void SetPageFrom(const std::string&) override {}
    void SetPageTo(const std::string&) override {}
    void SetPageRemark(const std::string&) override {}
};

// The caller owns the result and sees only ILog, so Log_GP can stay defined in this one source
// file.
std::unique_ptr<ILog> makeLog_GP() {
    return std::make_unique<Log_GP>();
}
std::unique_ptr<ILog> makeLog_Editor() {
    return std::make_unique<Log_Editor>();
}

}

namespace {

// Gives 0 as long as mInf isn't set. Play records ask with false, spending records with true.
int32_t level(bool isMax) {
    return WQZSDK::mInf ? WQZSDK::mInf->GetGameLevel(isMax) : 0;
}

}

// Asked anew for each field, not cached. The implementation must not change between InitLog and
// SendLog, or one record would be split over two objects.
WQZSDKLOG::ILog& __LogSender::records() {
    return WQZControl::getLogImpl();
}

void __LogSender::Init() {
    records().Init();
}

// A start is a play record with result -100, which can't be mistaken for the 1 or 0 of a finished
// game. Revive count, distance and score are -1, time and coins 0.
void __LogSender::SendStartGameLog() {
    SendPlayLog(-100, -1, -1, -1, 0, 0);
}

// The bool becomes the number in the result field: 1 for a win, 0 for a loss.
void __LogSender::SendGameOverLog(bool isWin, int32_t revieveCount, float distance, float score,
                                  int32_t gameTimeSeconds, int32_t coinCollection) {
    SendPlayLog(isWin, revieveCount, distance, score, gameTimeSeconds, coinCollection);
}

// Shared by the start and the end of a game, which differ only in the values they pass.
void __LogSender::SendPlayLog(int32_t result, int32_t revieveCount, float distance, float score,
                              int32_t gameTime, int32_t coins) {
    InitLog(WQZSDKLOG::Play);
    // The platform takes whole numbers, so any fraction of score and distance ends here.
    SetDeathScore(engine::toInt(score));
    SetDeathDistance(engine::toInt(distance));
    // Despite its name, this field carries the game level.
    SetDeathRoadName(level(false));
    SetDeathRevieveCount(revieveCount);
    SetDeathCoinCollection(coins);
    SetDeathGameTime(gameTime);
    SetDeathResult(result);
    SendLog(WQZSDKLOG::Play);
}

void __LogSender::SendConsumeLog(bool isBuyItem, int32_t costCount, int32_t coinOrDiamondId,
                                 int32_t itemIdFor, int32_t consumePath) {
    InitLog(WQZSDKLOG::Consumption);
    // The hero field carries the kind of spending and the item: item 7 gives "1_7" when an item is
    // bought and "4_7" otherwise.
    SetConsumeHeroId(engine::str(isBuyItem ? "1_" : "4_", itemIdFor));
    // The card number holds which currency was used, not an amount; the amount goes into the
    // diamond number below, for coins too.
    SetConsumeCardNum(coinOrDiamondId);
    SetConsumeItemId(itemIdFor);
    SetConsumeDiamondNum(costCount);
    SetConsumePath(consumePath);
    SetConsumeMaxLevel(level(true));
    SendLog(WQZSDKLOG::Consumption);
}

void __LogSender::SendPageLog(bool isPage, const std::string& from, const std::string& to,
                              const std::string& mark) {
    InitLog(WQZSDKLOG::Page);
    // The platform gets 1 for a page and 2 for anything else.
    SetPageType(isPage ? 1 : 2);
    SetPageFrom(from);
    SetPageTo(to);
    SetPageRemark(mark);
    SendLog(WQZSDKLOG::Page);
}

}
