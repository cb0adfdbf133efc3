/*
 * Gets the ads' configuration from the platform, turns it into pools of units and rules for
 * places, and counts the plays of a day. LoadADConfig asks, OnConfig picks a text (the fresh
 * answer, the cached one, then the built-in default), and ParseADConfig fills PushDataManager and
 * starts the loaders. The counters lie in DataHelper under keys that hold the day. Parsing already
 * consults them, so the clock and the saved counters must be in place before it.
 */
#include "game/sdk/ads/ad_helper.h"

#include "game/sdk/ads/ads_api.h"
#include "game/sdk/ads/data_helper.h"
#include "game/sdk/ads/handler.h"
#include "game/sdk/ads/loader_manager.h"
#include "game/sdk/ads/log_helper.h"
#include "game/sdk/ads/plat.h"
#include "game/sdk/ads/push_data_manager.h"
#include "game/sdk/bridge/json_helper.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

#include <stdexcept>

namespace game {

DESCRIBE(AdHelper, void,
         FIELDS(mAdReloadTimes) METHODS(LoadADConfig, GetDayKey, GetAdPlayedTimesToDayAtPosition,
                                        AddAdPlayedTimesToDayAtPosition, SetAdPlayedTimesToDayAtPosition))

namespace {

constexpr char cachedConfig[] = "ad_config_cache_pre";

void sendConfigLog(const std::string& message) {
    PlatManager::CurrentPlat().SendKVLog("AdConfig", AdType::Null, 0, message, "");
}
void sendEvent(const char* category) {
    PlatManager::CurrentPlat().SendFirebaseLog(category, "");
}

}

AdHelper& AdHelper::Instance() {
    static AdHelper helper;
    return helper;
}

void AdHelper::LoadADConfig() {
    // At 0, 1 and 2 a request goes out; the fourth call finds 3 and gives up, as OnConfig doesn't
    // set the count back.
    if (mAdReloadTimes > 2) {
        LogHelper::logI("广告配置重复请求3次， 不再重复请求");
        sendConfigLog("empty");
        sendEvent("AdConfigFail");
        return;
    }
    ++mAdReloadTimes;
    LogHelper::logI("开始加载广告配置");
    PlatManager::CurrentPlat().GetAdConfig({this, &AdHelper::OnConfig});
}

void AdHelper::OnConfig(const std::string& answer) {
    try {
        LogHelper::logI("从服务器获取到广告配置数据: " + answer);
        // What is no configuration at all counts as none, and must not replace the last good one.
        const bool isFresh = !JsonHelper::ParseToJson(answer).isNull();
        if (!answer.empty() && !isFresh) LogHelper::logAlways("解析广告配置报错: no JSON object");
        // An answer that can't be used falls back on the text stored by an earlier good answer,
        // which may be empty too.
        std::string text = isFresh ? answer : engine::preferences().getText(cachedConfig);
        if (isFresh)
            engine::preferences().setText(cachedConfig, text);
        else
            LogHelper::logI("缓存中读取到配置:" + text);
        if (text.empty()) {
            text = PlatManager::CurrentPlat().GetDefaultAdConfig();
            LogHelper::logI("本地默认配置:" + text);
            if (!text.empty()) sendEvent("AdConfigCache");
        }
        if (text.empty()) {
            LogHelper::logI("没有获取到广告控制参数， 间隔30秒重新请求");
            // The repeat is handed to the main thread, and it counts towards the three requests of
            // LoadADConfig.
            GHandler::WaitForMillSeconds(30'000, [this] {
                Handler::ExecuteOnMainThread({this, &AdHelper::LoadADConfig});
            });
            return;
        }
        sendEvent("AdConfigSuccess");
        const engine::Json json = JsonHelper::ParseToJson(text);
        if (json.isNull()) throw std::runtime_error("no JSON object");
        // Any other status ends the matter here: the clock, the counters and the pools stay as
        // they are, and no repeat is planned.
        if (json.getInt("status") != 1) return;
        // Only a fresh date may set the clock; the one in a cached text is as old as the cache and
        // would turn the day back.
        if (const auto date = engine::DateTime::parse(json.getText("dt")); isFresh && date)
            LAdsAPI::setNow(*date);
        // Comes after setNow because load compares the saved day with LAdsAPI::Now to drop old
        // counters, and before the parsing, which reads them.
        DataHelper::load();
        ParseADConfig(json);
    } catch (const std::exception& error) {
        LogHelper::logE(error.what());
        sendEvent("AdConfigEx");
        sendConfigLog(engine::str("e1:", error.what()));
    }
}

// --- the configuration

namespace {

// "network|appId|appKey|unit|type|limit|eCPM". None for a line that can't be used; throws when its type isn't
// a number.
std::shared_ptr<AdDetail> readUnit(const std::string& line, size_t index, AdType poolType) {
    const auto skip = [](const std::string& reason) {
        LogHelper::logI(reason);
        return nullptr;
    };
    LogHelper::logI("解析: " + line);
    if (line.empty()) return skip(engine::str("广告详情为空: ", index));
    std::vector<std::string> fields = engine::split(line, "|");
    // Blanks around a field would otherwise end up in the network's name and in the counter's key.
    for (std::string& field : fields) field = engine::trim(field);
    if (fields.size() == 1) return skip("广告详情格式不正确: " + line);
    // Fields beyond the seventh are ignored. For example "net|a|k|u|2|10|3.5" gives network net,
    // type number 2, ten plays a day and an eCPM of 3.5.
    if (fields.size() < 7) return skip("广告详情格式不正确: " + line + ", 分割长度小于[7]");
    if (fields[0].empty()) return skip("平台名称不能为空字符");
    const auto number = engine::parseInt(fields[4]);
    // Unlike the skips, this leaves ParseADConfig's loop altogether, so the remaining pools aren't
    // read and the loaders aren't started.
    if (!number) throw std::runtime_error("no ad type: " + fields[4]);
    const auto type = static_cast<AdType>(*number);
    if (type == AdType::Null) return skip("指定广告类型不正确： " + fields[4]);
    if (!PlatManager::CurrentPlat().HasAdType(fields[0], type))
        return skip(engine::str("没有实现的广告： [", fields[0], ", ", type, "]"));

    auto unit = std::make_shared<AdDetail>();
    unit->mAdPlat = fields[0];
    unit->mAdAppID = fields[1];
    unit->mAdAppKey = fields[2];
    unit->mAdUnitID = fields[3];
    unit->mAdUnitType = type;
    unit->mPoolType = poolType;
    // A limit that is no number becomes 0, and with 0 plays allowed the check below drops the
    // unit.
    unit->mAdUnitLimit = engine::parseInt(fields[5], 0);
    unit->mAdUnitECPM = engine::parseFloat(fields[6], 0);
    // Must follow the assignments: the counter's key is made of the type, the app id and the unit
    // id, and the count is compared with the limit.
    if (!AdHelper::isPushItemHasPlayTimeToday(*unit))
        return skip(unit->ToString() + "   ==>已经没有播放的次数了, 不添加到缓存池");
    return unit;
}

void readPool(const engine::Json& entry) {
    const int32_t pool = entry.getInt("pool_type", -1);
    if (pool == -1) return LogHelper::logI(engine::str("广告类型下发错误[", pool, "]"));
    if (!entry["ad_detail"].isArray()) return LogHelper::logI("广告详情下发为空");
    // Each setting is kept per pool, as "retryTimes_4" for pool 4, and is 3 when the entry doesn't
    // name it.
    DataHelper::SetInt(engine::str("retryTimes_", pool), entry.getInt("retryTimes", 3));
    DataHelper::SetInt(engine::str("batchSize_", pool), entry.getInt("batchSize", 3));
    DataHelper::SetInt(engine::str("readyCacheSize_", pool), entry.getInt("cacheSize", 3));
    const auto type = static_cast<AdType>(pool);
    AdDetails units;
    const engine::Json::Items& lines = entry["ad_detail"].items();
    for (size_t i = 0; i < lines.size(); ++i)
        if (auto unit = readUnit(lines[i].toText(), i, type)) units.push_back(std::move(unit));
    PushDataManager::addAdPoolDatas(type, units, entry.getText("pos_control"));
}

}

void AdHelper::ParseADConfig(const engine::Json& retJson) {
    try {
        for (const engine::Json& rules : retJson["coverParam"].items())
            PushDataManager::addConvertItem(AdCoverParam::Parse(rules));
        DataHelper::SetInt("resetDelay", retJson.getInt("resetDelay", 5));
        const engine::Json::Items& pools = retJson["data"].items();
        // Without pools the place rules and resetDelay are still taken over, but no loader is
        // started.
        if (pools.empty()) return;
        for (const engine::Json& pool : pools) readPool(pool);
        PushDataManager::sort();
        LoaderManager::startInit();
    } catch (const std::exception& error) {
        LogHelper::logAlways(engine::str("解析广告配置报错: ", error.what()));
        sendConfigLog(engine::str("e2:", error.what()));
    }
}

// --- plays of the day

namespace {

// With the day in the key, a new day begins at 0 without any reset.
std::string positionKey(const std::string& position) {
    return engine::str("position_", position, "_", AdHelper::GetDayKey());
}

}

std::string AdHelper::GetDayKey() {
    return LAdsAPI::Now().text("yyyy-MM-dd");
}

// The pool isn't part of the key, so a unit listed in two pools has one common count.
std::string AdHelper::GetUniqueKey(const AdDetail& unit) {
    return engine::str(GetDayKey(), "_pushitem_", unit.mAdUnitType, "_", unit.mAdAppID, "_", unit.mAdUnitID);
}

int32_t AdHelper::GetPushItemAlreadyPlayTimesToday(const AdDetail& unit) {
    return DataHelper::GetInt(GetUniqueKey(unit), 0);
}
void AdHelper::AddPushItemAlreadyPlayTimesToday(const AdDetail& unit) {
    SetPushItemAlreadyPlayTimesToday(unit, GetPushItemAlreadyPlayTimesToday(unit) + 1);
}
void AdHelper::SetPushItemAlreadyPlayTimesToday(const AdDetail& unit, int32_t times) {
    DataHelper::SetInt(GetUniqueKey(unit), times);
}
// With a limit of 10, nine plays leave one more and ten leave none.
bool AdHelper::isPushItemHasPlayTimeToday(const AdDetail& unit) {
    return GetPushItemAlreadyPlayTimesToday(unit) < unit.mAdUnitLimit;
}

int32_t AdHelper::GetAdPlayedTimesToDayAtPosition(int32_t position) {
    return DataHelper::GetInt(positionKey(std::to_string(position)), 0);
}
void AdHelper::AddAdPlayedTimesToDayAtPosition(int32_t position) {
    SetAdPlayedTimesToDayAtPosition(std::to_string(position), GetAdPlayedTimesToDayAtPosition(position) + 1);
}
void AdHelper::SetAdPlayedTimesToDayAtPosition(const std::string& position, int32_t times) {
    DataHelper::SetInt(positionKey(position), times);
}

}
