/*
 * Turns steps in the game into events for the stream log and, for some of them, for FB as well.
 * The public methods choose the event name and its data, and the local helpers decide how it is
 * sent: plainly, once per stored flag, or with a level. The only state is that flag, which lives
 * in the device preferences. Most methods also show a test toast that names the event.
 */
#include "game/sdk/game_events.h"

#include "game/sdk/wqzsdk.h"

#include "engine/base/describe.h"
#include "engine/base/json.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(GameEvents, void,
         METHODS(sendEnterMainPage, sendEnterLevelPage, sendEnterRolePage, sendStartTutorial, sendEndTutorial,
                 sendGameStart, sendGameResult, sendLevelUp, sendSpendVirtualCurrency,
                 sendEarnVirtualCurrency))

namespace {

void send(const std::string& eventName) {
    WQZSDK::SendStreamEvent(eventName, "", false);
    WQZSDK::sendFBEvent(eventName);
}

// The flag is kept under the event name, such as "tag_FirstLoginLevel", so renaming an event makes
// it go out again on devices that have already sent it.
void sendOnce(const std::string& eventName, const std::string& toast) {
    const std::string key = "tag_" + eventName;
    if (engine::preferences().getInt(key) == 1) return;
    // Stored and flushed before sending: if the game dies in between, the event is lost rather
    // than sent twice.
    engine::preferences().setInt(key, 1);
    engine::preferences().flush();
    send(eventName);
    WQZSDK::showTestToast(toast);
}

// The stream gets one event name with the level beside it, while FB gets a name for each level.
// Level 12 of zLevelStart is "lv_12" in the stream and "zLevelStart_12" for FB; from level 100 on,
// only the stream is told.
void sendOfLevel(const std::string& eventName, int32_t level) {
    WQZSDK::SendStreamEvent(eventName, engine::str("lv_", level), false);
    if (level < 100) WQZSDK::sendFBEvent(engine::str(eventName, "_", level));
}

}

void GameEvents::sendEnterMainPage() {
    sendOnce("FirstLoginScreen", "进入选人界面日志发送");
}
void GameEvents::sendEnterLevelPage() {
    sendOnce("FirstLoginLevel", "进入关卡选择界面日志发送");
}
void GameEvents::sendEnterRolePage() {
    sendOnce("FirstLoginRole", "进入选人界面日志发送");
}

// No flag guards the tutorial events, so a repeated call sends them again.
void GameEvents::sendStartTutorial() {
    send("StartTutorial");
    WQZSDK::showTestToast("开始教学日志发送");
}
void GameEvents::sendEndTutorial() {
    send("EndTutorial");
    WQZSDK::sendCompletedTutorialEvent();
    WQZSDK::showTestToast("教学结束日志发送");
}

void GameEvents::sendGameStart(int32_t level) {
    WQZSDK::showTestToast(engine::str("开始关卡(", level, ")日志发送"));
    sendOfLevel("zLevelStart", level);
}

// A win sends a completion event of its own before zLevelSuccess; a loss sends zLevelFail alone.
void GameEvents::sendGameResult(int32_t level, bool result) {
    WQZSDK::showTestToast(engine::str("关卡结束(", level, ", ", result, ")日志发送"));
    if (result) WQZSDK::sendCompleLevelEvent(level);
    sendOfLevel(result ? "zLevelSuccess" : "zLevelFail", level);
}

// Goes to the stream only, with its data as a JSON object rather than a label.
void GameEvents::sendLevelUp(const std::string& character, int64_t level) {
    WQZSDK::showTestToast(engine::str("升级事件(", character, ", ", level, ")日志发送"));
    const auto json = engine::Json::object({{"character", character}, {"level", level}});
    WQZSDK::SendStreamEventJson("level_up", json.text(), false);
}

void GameEvents::sendSpendVirtualCurrency(const std::string& itemName, const std::string& currencyName,
                                          double value) {
    WQZSDK::showTestToast(
        engine::str("消耗虚拟货币事件(", itemName, ", ", currencyName, ", ", value, ")日志发送"));
    const auto json = engine::Json::object(
        {{"item_name", itemName}, {"value", value}, {"virtual_currency_name", currencyName}});
    WQZSDK::SendStreamEventJson("spend_virtual_currency", json.text(), false);
}

// Unlike the spending event, this one shows no toast and names no item.
void GameEvents::sendEarnVirtualCurrency(const std::string& currencyName, double value) {
    const auto json = engine::Json::object({{"value", value}, {"virtual_currency_name", currencyName}});
    WQZSDK::SendStreamEventJson("earn_virtual_currency", json.text(), false);
}

}
