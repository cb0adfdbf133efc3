/*
 * Takes text messages from the platform, reads numbers, item lists or JSON out of them and passes
 * the result to the SDKCallback held in callback. Each handler logs its input and drops what it
 * can't read, so bad text doesn't reach the game as a call. Package list data takes another path:
 * it is stored in the static fields of WQZSDK, and then an event there is raised.
 */
#include "game/sdk/bridge/sdk_callback_inf.h"

#include "game/sdk/bridge/json_helper.h"
#include "game/sdk/bridge/sdk_callback.h"
#include "game/sdk/wqzsdk.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(SDKCallbackInf, Component,
         METHODS(onMailCountChanged, giveUserReward, reduceUserItems, commonMethod, onGotPackListData,
                 jumpPage, UseUIMode))

namespace {

void log(const char* prefix, const std::string& text) {
    engine::logGame(engine::str("SDKCallbackInf ", prefix, text));
}

// Only type 3 looks at the item id, where -1, 0 and 1 choose an unlocking and other ids fall back
// to 添加物品. So type 3 with item 0 gives 解锁后面关卡, while type 4 gives 类型未知 whatever the item.
GRewardType rewardType(int32_t typeId, int32_t itemId) {
    if (typeId == 1) return GRewardType::添加物品;
    if (typeId == 2) return GRewardType::升级物品;
    if (typeId != 3) return GRewardType::类型未知;
    if (itemId == -1) return GRewardType::开启全关卡;
    if (itemId == 0) return GRewardType::解锁后面关卡;
    return itemId == 1 ? GRewardType::解锁到指定关卡 : GRewardType::添加物品;
}

}

void SDKCallbackInf::onWake() {
    object().surviveSceneChange();
}

void SDKCallbackInf::onMailCountChanged(const std::string& data) {
    log("onMailCountChanged:", data);
    // The first test asks whether a number was read, not whether it is nonzero, so "0" still
    // reports an empty mailbox.
    if (const auto count = engine::parseInt(data); count && callback) callback->OnMailCountChanged(*count);
}

void SDKCallbackInf::UseUIMode(const std::string& data) {
    log("UseUIMode:", data);
    if (const auto mode = engine::parseInt(data); mode && callback) callback->UseUIMode(*mode);
}

void SDKCallbackInf::jumpPage(const std::string& data) {
    log("jumpPage : ", data);
    if (callback) callback->JumpPage(data);
}

// Has no effect beyond the log line, and needs both members even for that.
void SDKCallbackInf::commonMethod(const std::string& data) {
    const engine::Json json = JsonHelper::ParseToJson(data);
    if (json.has("method") && json.has("param"))
        log("commonMethod:", json.getText("method") + "," + json.getText("param"));
}

void SDKCallbackInf::giveUserReward(const std::string& data) {
    log("giveUserReward:", data);
    if (data.empty()) return;
    const engine::Json json = JsonHelper::ParseToJson(data);
    if (json.isNull()) {
        engine::logGame("解析出来的数据 = ");
        return;
    }
    // Status is compared as text: a missing one or "0" stops here, and other values go on.
    if (!json.has("status") || json.getText("status") == "0") return;
    std::vector<GRewardItem> items;
    for (const engine::Json& entry : json["data"].items()) {
        const auto parts = engine::split(entry.toText(), "_");
        // One entry with fewer than three parts ends the whole call, and the items already read
        // are not delivered either.
        if (parts.size() < 3) return;
        GRewardItem item;
        // "1_2_100" becomes typeId 1, itemId 2 and count 100, with type 添加物品. A part that is no
        // number counts as 0.
        item.typeId = engine::parseInt(parts[0], 0);
        item.itemId = engine::parseInt(parts[1], 0);
        item.count = engine::parseInt(parts[2], 0);
        item.type = rewardType(item.typeId, item.itemId);
        items.push_back(item);
    }
    if (callback) callback->OnGotServerData(data, items);
}

// "2_5" takes 5 of item 2. Unlike in giveUserReward, a part that is no number drops the message
// instead of becoming 0.
void SDKCallbackInf::reduceUserItems(const std::string& data) {
    log("reduceUserItems:", data);
    const auto parts = engine::split(data, "_");
    if (parts.size() < 2) return;
    const auto itemId = engine::parseInt(parts[0]), count = engine::parseInt(parts[1]);
    if (!itemId || !count || !callback) return;
    // Uses the same call as rewards; the count stays positive and only 消耗物品 marks it as a
    // deduction. The typeId is 0 because the message has none.
    callback->OnGotServerData(data, {{*itemId, *count, 0, GRewardType::消耗物品}});
}

void SDKCallbackInf::onGotPackListData(const std::string& data) {
    log("onGotPackListData:", data);
    if (!data.empty()) {
        // The raw text is kept before parsing, so it is replaced even when the JSON turns out
        // unusable.
        WQZSDK::serverControlData = data;
        const engine::Json json = JsonHelper::ParseToJson(data);
        if (json.has("param")) {
            const engine::Json& param = json["param"];
            // Leaves before the event below, so listeners are not told about a param of the wrong
            // kind.
            if (!param.isObject()) return;
            for (const auto& [key, value] : param.members()) {
                if (key.empty()) continue;
                // Merges into the map: a key sent again is overwritten, and keys absent from this
                // message keep their earlier values.
                WQZSDK::serverDynamicData[key] = value.toText();
                engine::logGame(engine::str(key, "=> ", value.toText()));
            }
        }
    }
    // Empty data also gets here, so listeners must cope with empty text.
    if (!WQZSDK::OnGotPackageListDataEvent) return;
    engine::logGame("call event");
    WQZSDK::OnGotPackageListDataEvent(data);
}

}
