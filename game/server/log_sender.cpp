/*
 * Gathers the current game state and sends it to the server log in four kinds: spending, play
 * results, collected items and page changes. Each sender reads its values, opens the log with
 * InitLog, makes one typed call, repeats the values through named setters and closes with SendLog,
 * in that order. Spending is triggered by item-count events. The reason for it comes from the
 * static curPayLog, which must be set before the currency changes, because the event itself does
 * not carry it.
 */
#include "game/server/log_sender.h"

#include "game/core/log/log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/core_events.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/server/payment_sdk.h"
#include "game/server/server_lib_control.h"
#include "game/server/server_log.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(PayLogInfo, void, FIELDS(type, itemId, level, pos, extra, time, path))
DESCRIBE(LogSender, Component,
         FIELDS(lastTime, lastPayInfo) STATICS(curPayLog)
             METHODS(sendConsumeLog, SendStartGameLog, SendPageLog, OnPageChangeEvent, ParseHeroId, InitLog,
                     SendLog, IsHaveInternet, MaxLevel, CurLevel, getExtraData))

namespace {

// Shares the result code with 1 for a win and 0 for a loss, so it must differ from both.
constexpr int32_t startOfGame = -100;

ServerLib_LOG::ILog& layer() {
    return ServerLibControl::getLog();
}

int32_t slot(G_DataType type) {
    return GameDataManager::getVali(type);
}

// Gives -1 for an id below 1, meaning nothing is equipped, or when there is no ItemManager. Any
// other id must be one that GetItem can resolve, since its result is dereferenced at once.
int32_t levelOf(int32_t itemId) {
    return itemId < 1 || !ItemManager::instance ? -1 : ItemManager::instance->GetItem(itemId)->Level();
}

std::string ownedItems() {
    return ItemManager::instance ? ItemManager::instance->GetItemDataString() : "";
}

// Builds a JSON array of "id_count" strings: two used of item 5 become the entry "5_2".
std::string spentItems() {
    engine::Json list = engine::Json::array();
    for (const auto& [id, item] : GameDataManager::getCostItems())
        list.push(engine::str(id, "_", item->Count()));
    return list.text();
}

}

// Both listeners are bound to this object, so onRemoved has to detach exactly the same pairs. A
// listener added here needs its removal there, or the dispatcher would go on calling a removed
// component.
void LogSender::Initialize() {
    GameEventDispatcher::addListener(ItemCountChangeEvent::ITEM_COUNT_CHAGE_EVENT_TAG,
                                     {this, &LogSender::OnItemCountListener});
    GameEventDispatcher::addListener(G_StartGameEvent::EVT_TAG, {this, &LogSender::OnStartGameListener});
    layer().doInitLog();
}

void LogSender::onRemoved() {
    GameEventDispatcher::removeListener(ItemCountChangeEvent::ITEM_COUNT_CHAGE_EVENT_TAG,
                                        {this, &LogSender::OnItemCountListener});
    GameEventDispatcher::removeListener(G_StartGameEvent::EVT_TAG, {this, &LogSender::OnStartGameListener});
}

void LogSender::OnItemCountListener(const engine::Value&, const GameEvent& evt) {
    // The cast is valid only because this handler is registered for the item-count tag alone.
    const auto& change = static_cast<const ItemCountChangeEvent&>(evt);
    if (!change.isConsume || !change.needSendLog) return;
    // Only the two currencies are logged. The sign is flipped, so nums of -30 is sent as a cost of
    // 30, and the item id -1 makes sendConsumeLog take the item from curPayLog.
    if (change.itemId == ItemID::Diamond || change.itemId == ItemID::Coin)
        sendConsumeLog(-change.nums, static_cast<int32_t>(change.itemId), -1);
}

void LogSender::InitLog(int32_t type) {
    layer().InitLog(type);
}
void LogSender::SendLog(int32_t type) {
    layer().SendLog(type);
}
bool LogSender::IsHaveInternet() {
    return PaymentSDK::isHaveInternet();
}

void LogSender::sendConsumeLog(int32_t cost, int32_t costItemId, int32_t itemId) {
    // Without a connection the entry is dropped; it is not queued for later.
    if (!IsHaveInternet()) return;
    // Works on a copy, or on a default PayLogInfo if no purpose was set. In that case ParseHeroId
    // also logs an error and returns an empty string, but the entry is still sent.
    const PayLogInfo purpose = curPayLog ? *curPayLog : PayLogInfo();
    if (itemId < 1) itemId = purpose.itemId;
    const auto type = static_cast<int32_t>(LogType::消费日志);
    const std::string heroId = ParseHeroId(false);
    const auto path = static_cast<int32_t>(purpose.path);
    InitLog(type);
    layer().sendConsumeLog(purpose.type == static_cast<int32_t>(PayReason::Buy), heroId, costItemId, itemId,
                           CurLevel(), cost, path, MaxLevel());
    // The setters repeat the typed call's values and are chosen by text, so the compiler will not
    // notice a misspelt name.
    layer().CallMethod("setConsumeHeroId", heroId);
    layer().CallMethod("setConsumeCardNum", costItemId);
    layer().CallMethod("setConsumeItemId", itemId);
    layer().CallMethod("setConsumeDistance", CurLevel());
    layer().CallMethod("setConsumeDiamondNum", cost);
    layer().CallMethod("setConsumePath", path);
    layer().CallMethod("setConsumeMaxLevel", MaxLevel());
    SendLog(type);
}

// The code is 1 or 0 from the bool overload, or startOfGame, so a start and a result share one log
// kind.
void LogSender::sendPlayLog(int32_t code) {
    if (!IsHaveInternet()) return;
    const auto type = static_cast<int32_t>(LogType::死亡日志);
    // Everything is read before the log is opened, so the typed call and the setters carry the
    // same snapshot. With no ItemManager the diamond count is 0.
    const std::string heroId = ParseHeroId(true), cost = spentItems(), items = ownedItems();
    const int32_t score = slot(G_DataType::Score_Game), star = slot(G_DataType::Game_Star),
                  coin = slot(G_DataType::Coin_Collection), level = slot(G_DataType::Game_Level),
                  revivals = slot(G_DataType::Resurrect_Count), path = slot(G_DataType::游戏难度),
                  time = engine::toInt(DynamicData::RunTime()),
                  diamond =
                      ItemManager::instance ? ItemManager::instance->GetItem(ItemID::Diamond)->Count() : 0;
    const float run = DynamicData::RunDistance();
    // The live run distance wins when it is above zero; otherwise the stored distance of the game
    // is used.
    const int32_t distance =
        engine::toInt(run > 0 ? run : GameDataManager::getValf(G_DataType::Distance_Game, true));
    InitLog(type);
    layer().sendPlayLog(heroId, score, star, coin, distance, level, revivals, cost, diamond, code, items,
                        time, path);
    Log::d(engine::str("游戏星级：", star));
    layer().CallMethod("setDeathHeroId", heroId);
    layer().CallMethod("setDeathScore", score);
    layer().CallMethod("setDeathGameStar", star);
    layer().CallMethod("setDeathCoinCollection", coin);
    layer().CallMethod("setDeathDistance", distance);
    layer().CallMethod("setDeathRoadName", level);
    layer().CallMethod("setDeathRevieveCount", revivals);
    layer().CallMethod("setDeathItemCosts", cost);
    layer().CallMethod("setDeathDiamondNum", diamond);
    layer().CallMethod("setDeathResult", code);
    layer().CallMethod("setDeathItems", items);
    layer().CallMethod("setDeathGameTime", time);
    layer().CallMethod("setDeathPath", path);
    SendLog(type);
}

void LogSender::sendPlayLog(bool isSuccess) {
    // The conditional yields an int and so selects the other overload; passing the bool itself
    // would call this function again without end.
    sendPlayLog(isSuccess ? 1 : 0);
}
void LogSender::SendStartGameLog() {
    sendPlayLog(startOfGame);
}

void LogSender::SendCollectInfo(const std::shared_ptr<Item>& item, int32_t type) {
    SendCollectInfo(Items{item}, type);
}

void LogSender::SendCollectInfo(const Items& items, int32_t type) {
    if (!IsHaveInternet()) return;
    std::string message;
    // Each entry ends in a comma, the last one too: two of item 3 and one of item 7 give
    // "3_2,7_1,". An empty list sends an empty string, and a null item is not allowed.
    for (const auto& item : items) message += engine::str(item->itemId, "_", item->Count(), ",");
    const auto log = static_cast<int32_t>(LogType::产出日志);
    const int32_t mode = slot(G_DataType::Game_Mode);
    InitLog(log);
    layer().SendCollectInfo(type, message, mode);
    layer().CallMethod("setOutPutType", type);
    layer().CallMethod("setOutPutItems", message);
    layer().CallMethod("setOutPutGamemode", mode);
    SendLog(log);
}

// Unlike the other senders, this one does not check the connection first.
void LogSender::SendPageLog(bool isPage, const std::string& from, const std::string& to,
                            const std::string& mark) {
    Log::d(engine::str("发送界面跳转日志 ： ", from, "__", to, "__", mark));
    const auto type = static_cast<int32_t>(LogType::页面跳转日志);
    InitLog(type);
    layer().SendPageLog(isPage, from, to, mark);
    // The setter gets 1 or 2, never 0, while the typed call above takes the bool itself.
    layer().CallMethod("setPageType", isPage ? 1 : 2);
    layer().CallMethod("setPageFrom", from);
    layer().CallMethod("setPageTo", to);
    layer().CallMethod("setPageRemark", mark);
    SendLog(type);
}

void LogSender::OnPageChangeEvent(const std::string& from, const std::string& to, const std::string& mark) {
    SendPageLog(true, from, to, mark);
}

// Returns one of two layouts. For spending it has six parts: type 2, item 15, level 3 in mode 1
// give "2_15_3_0_0_1". In play it has nine: role, pet, weapon and ride, each followed by its
// level, then the mode.
std::string LogSender::ParseHeroId(bool isGaming) {
    const int32_t mode = slot(G_DataType::Game_Mode);
    if (!isGaming) {
        if (!curPayLog) {
            engine::logError("没有设置当前消费/充值信息的目的");
            return {};
        }
        return engine::str(curPayLog->type, "_", curPayLog->itemId, "_", curPayLog->level, "_0_0_", mode);
    }
    const int32_t role = GameDataManager::getCurrentRoleId(), pet = GameDataManager::getCurrentPetId(),
                  weapon = slot(G_DataType::Weapon_Id), board = GameDataManager::getCurrentSnowboardId();
    int32_t ride = GameDataManager::getCurrentRiderId();
    // A snowboard fills the ride place only when there is no rider: rider 0 and board 12 give 12.
    if (ride < 1 && board > 0) ride = board;
    if (role < 1) engine::logWarning(engine::str("roleId < 0 ? ", role));
    return engine::str(role, "_", levelOf(role), "_", pet, "_", levelOf(pet), "_", weapon, "_",
                       levelOf(weapon), "_", ride, "_", levelOf(ride), "_", mode);
}

// Outside a running game it returns -9999, which cannot be mistaken for a level number.
int32_t LogSender::CurLevel() {
    return GameDataManager::CurrentGaming() ? slot(G_DataType::Game_Level) : -9999;
}

// Returns 0 without an ItemManager or before level mode was entered, and -1 if there is no
// GameLevel item. Otherwise it is one above the count, so a count of 4 gives 5.
int32_t LogSender::MaxLevel() {
    if (!ItemManager::instance) return 0;
    const auto* levels = ItemManager::instance->getItems().find(static_cast<int32_t>(ItemID::GameLevel));
    if (!levels) return -1;
    return GameDataManager::HasEnterLevelMode() ? (*levels)->Count() + 1 : 0;
}

std::string LogSender::getExtraData() {
    if (!curPayLog) {
        engine::logError("解析玩家消费/计费信息的时候报错了！！~");
        return {};
    }
    const PayLogInfo& purpose = *curPayLog;
    const auto now = static_cast<float>(engine::frame::realtime());
    // The same purpose seen again after more than 0.1 s suggests that nobody set a new one, so an
    // error is logged; the text is still built. Quicker repeats pass silently, and each call
    // restarts the interval.
    if (lastPayInfo && *lastPayInfo == purpose && now - lastTime > 0.1f)
        engine::logError("没有为这条日志设置消费目的");
    // Stores a copy, not the pointer, so a later change to curPayLog in place still compares as
    // different.
    lastPayInfo = std::make_shared<PayLogInfo>(purpose);
    lastTime = now;
    // Six parts, plus a seventh only if extra is not empty: type 1, item 7, level 2, pos 3, mode
    // 0, game level 12 and extra "a" give "1_7_2_3_0_12_a".
    return engine::str(purpose.type, "_", purpose.itemId, "_", purpose.level, "_", purpose.pos, "_",
                       slot(G_DataType::Game_Mode), "_", slot(G_DataType::Game_Level),
                       purpose.extra.empty() ? "" : "_" + purpose.extra);
}

}
