/*
 * Reads the package list, a JSON text, into the game's settings. onGotPackageListData parses it,
 * checks its status, stores the raw text and hands the rest to apply, which fills ServerData's
 * tables, then the parameters, then a few single numbers. The small readers at the top throw on a
 * value of the wrong kind, and the one catch in onGotPackageListData turns that into a warning.
 * OnGotPackageListData is raised only once the whole list has gone through.
 */
#include "game/core/log/log.h"
#include "game/core/tables/config_update_manager.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/sdk/bridge/json_helper.h"
#include "game/server/quorlin_sdk.h"
#include "game/server/sdk_utils.h"
#include "game/server/server_data.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"

#include <stdexcept>

// The package list: the server's switches and tables. What can't be read ends it there; what came before
// stays.
namespace game {

namespace {

using engine::Json;

std::string textOf(const Json& value) {
    if (value.isNull()) throw std::runtime_error("a text is missing");
    return value.toText();
}

// Parses the value's text, so a quoted "50" is taken as 50.
int32_t numberOf(const Json& value) {
    const auto number = engine::parseInt(textOf(value));
    if (!number) throw std::runtime_error("no whole number: " + value.toText());
    return *number;
}

// The reference points into the given value and is good only as long as that value lives.
const Json::Items& listOf(const Json& value) {
    if (!value.isArray()) throw std::runtime_error("no list: " + value.toText());
    return value.items();
}

// The result is built in full before the caller assigns it, so an element that throws leaves the
// old table whole. Inside the body, read means the reader passed in, not this function.
template <class T, class Read> std::vector<T> read(const Json::Items& list, Read read) {
    std::vector<T> result;
    result.reserve(list.size());
    for (const Json& value : list) result.push_back(read(value));
    return result;
}

void InitTresureBoxNumTable(std::vector<int32_t>& target, const Json& list) {
    target = read<int32_t>(listOf(list), numberOf);
}

// [[10,20],[5]] becomes the rows {10,20} and {5}; rows may differ in length, but one bad cell
// rejects the table.
void InitDropTable(ServerData::Table& target, const Json& list) {
    target = read<std::vector<int32_t>>(listOf(list),
                                        [](const Json& row) { return read<int32_t>(listOf(row), numberOf); });
}

// "2_50" is fifty coins.
std::shared_ptr<Item> itemOf(const Json& value) {
    const std::string text = textOf(value);
    // A null item holds the place, so later entries keep their index.
    if (text.empty()) return {};
    const auto parts = engine::split(text, "_");
    // An unreadable id becomes 0 and then takes no number either: "x_50" asks for item 0 with 0,
    // and a bare "2" for item 2 with 0.
    const int32_t id = engine::parseInt(parts[0], 0);
    return ItemManager::instance->CloneItem(id,
                                            id != 0 && parts.size() > 1 ? engine::parseInt(parts[1], 0) : 0);
}

void InitTresureBoxItemsTable(std::vector<std::shared_ptr<Item>>& target, const Json& list) {
    target = read<std::shared_ptr<Item>>(listOf(list), itemOf);
}

void InitLottryProbebility(std::vector<float>& target, const Json& list) {
    target = read<float>(listOf(list), [](const Json& value) { return static_cast<float>(numberOf(value)); });
}

void ParseParam(const Json& json) {
    if (!json.isObject()) throw std::runtime_error("param is no object");
    // emplace doesn't overwrite. A name that Dynamicparams already holds throws, and then none of
    // the settings in applyParam are reached. Entries with an empty name are passed over before
    // their value is looked at.
    for (const auto& [key, value] : json.members())
        if (!key.empty() && !ServerData::Dynamicparams.emplace(key, textOf(value)).second)
            throw std::runtime_error("there is already a parameter " + key);
}

// A missing or unreadable number leaves the saved value alone. Any whole number is stored as it
// comes; there is no limit to 0 and 1.
void CheckParam10(const std::string& key, G_DataType saveKey, const Json& data) {
    if (const auto value = engine::parseInt(data.getText(key))) GameDataManager::setVal(saveKey, *value);
}

void applyDropList(const Json& drops) {
    // A list that comes back null leaves its table as it was.
    const auto apply = [&](const char* key, const auto& init, auto& target) {
        if (const Json list = SDKUtils::GetArray(drops, key); !list.isNull()) init(target, list);
    };
    // The order decides what survives an error: a bad cell in "rate2" leaves the new table 1 in
    // place and the old tables 2 and 3.
    apply("rate1", InitDropTable, ServerData::TresureBoxDropTable1);
    apply("rate2", InitDropTable, ServerData::TresureBoxDropTable2);
    apply("rate3", InitDropTable, ServerData::TresureBoxDropTable3);
    apply("level", InitTresureBoxNumTable, ServerData::TresureBoxNumTable);
    apply("items", InitTresureBoxItemsTable, ServerData::TresureBoxItemTable);
}

// An unknown file name is logged and ignored rather than thrown, so the old prices stay and the
// other parameters are still applied. Initialize takes no argument, hence the name is set before
// it.
void applyPriceTable(const std::string& name) {
    if (name.empty()) return;
    if (!FileUtil::HasCfg(name)) return engine::logError("没找到配置文件--" + name);
    PayConfigManager::Pay_Config_File_Name = name;
    PayConfigManager::Initialize();
}

void applyParam(const Json& param) {
    ParseParam(param);
    if (param.has("payShowCfg")) applyPriceTable(textOf(param["payShowCfg"]));
    if (param.has("skipPropPage"))
        GameDataManager::setVal(G_DataType::SKIP_PROP_PAGE, SDKUtils::GetVal(param, "skipPropPage", -1));
    // Folded to a switch: 3 is saved as 1, and -2 as 0.
    if (param.has("closeGiftConfirm"))
        GameDataManager::setVal(G_DataType::CLOSE_GIFT_CONFIRM,
                                SDKUtils::GetVal(param, "closeGiftConfirm", 0) >= 1 ? 1 : 0);
    CheckParam10("pushType", G_DataType::PUSH_TYPE, param);
    CheckParam10("advanceButtonPosition", G_DataType::AdvanceButtonPosition, param);
    CheckParam10("OpenGiftReward", G_DataType::Open_Gift_Reward, param);
    // Written even when the list has no "deviceLog", unlike "appLog" after it.
    PlayerUtils::Save("device_log", param.getText("deviceLog"));
    if (param.has("appLog")) PlayerUtils::Save("appLog", SDKUtils::GetVal(param, "appLog", 0));
    if (param.has("adPages")) ServerData::initAddPages = engine::split(textOf(param["adPages"]), "_");
    // Text that is no number counts as 0 and is ignored like any version below 1. The version is
    // saved even while there is no ConfigUpdateManager to start.
    if (const int32_t version = engine::parseInt(param.getText("configVerV2"), 0); version > 0) {
        GameDataManager::setVal(G_DataType::CONFIG_VERSION, version);
        if (ConfigUpdateManager::instance) ConfigUpdateManager::instance->Initialize();
    }
    CheckParam10("openActivity", G_DataType::Open_Activity, param);
    CheckParam10("channelIcon", G_DataType::Channel_Icon, param);
}

// Parameters come before the single numbers, so an error in "param" also leaves those and the
// close button switch unchanged.
void apply(const Json& list, const QuorlinSDK& sdk) {
    if (const Json drops = SDKUtils::GetObject(list, "dropList"); !drops.isNull()) applyDropList(drops);
    if (list.has("probability")) InitLottryProbebility(ServerData::lotteryProperties, list["probability"]);
    if (list.has("param")) {
        Json param = SDKUtils::GetObject(list, "param");
        // The editor's own switch is put in before ParseParam sees the object, so it takes the
        // same path as one from the server. A param that is no object is left for ParseParam to
        // refuse.
        if (engine::device().editor && !sdk.testParamKey.empty() && param.isObject())
            param[sdk.testParamKey] = sdk.testParamValue;
        applyParam(param);
    }
    const std::pair<const char*, G_DataType> numbers[] = {
        {"cardMinDis", G_DataType::Card_Min_Distance},
        {"cardMaxDis", G_DataType::Card_Max_Distance},
        {"randomCardNum", G_DataType::Random_Card_Num},
        {"petDistance", G_DataType::Get_Pet_Distance},
    };
    // Unlike CheckParam10, an unreadable number counts as 0 and is stored; only a negative one,
    // such as -5, keeps the old value.
    for (const auto& [key, type] : numbers)
        if (const int32_t value = engine::parseInt(list.getText(key), 0); value >= 0)
            GameDataManager::setVal(type, value);
    ServerData::isShowResurrectCloseBtn = engine::parseInt(list.getText("showResurrectCloseBtn"), 0) >= 1;
}

}

void QuorlinSDK::onGotPackageListData(const std::string& data) {
    engine::logInfo("onGotPackageListData:" + data);
    if (data.empty()) return;
    try {
        const Json list = JsonHelper::ParseToJson(data);
        SDKUtils::Print(list);
        // A missing status reads as -1 and is refused like 0: nothing is stored and no listener
        // hears of it.
        if (SDKUtils::GetVal(list, "status", -1) < 1) return;
        isSDKInitialized = true;
        // Saved before the tables are read, so the raw text is kept even if one of them is faulty.
        GameDataManager::setVal(G_DataType::PackageList_Data, data);
        apply(list, *this);
    } catch (const std::exception& error) {
        engine::logWarning(engine::str("onGotPackageListData---", error.what()));
        return;
    }
    // Outside the try, so an exception from a listener goes to the caller and isn't logged as a
    // bad list.
    OnGotPackageListData();
}

const std::vector<float>& QuorlinSDK::getLotteryProbebility() {
    // A reference to the live table: the next list with a "probability" replaces its contents
    // under whoever holds on to it.
    return ServerData::lotteryProperties;
}

}
