/*
 * Chooses one price table, loads it and keeps its rows by id for getPayConfig. Initialize settles
 * the file name before the first load, and a config update loads again under that name. A load
 * that yields no rows returns before the clear, so the former prices stay.
 */
#include "game/economy/deals/pay_config_manager.h"

#include "game/core/log/log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"

#include "engine/base/record_results.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(PayConfigItem, void,
         FIELDS(id, desc, priceInCoin, priceInDiamond, priceInMoney, buyInFragmentId, priceInFragment,
                priceInLess))
DESCRIBE(PayConfigManager, void,
         STATICS(Pay_Config_File_Name) METHODS(Initialize, OnConfigUpdateResult) RECORDS(getPayConfig))

void PayConfigManager::Initialize() {
    const Ref<QuorlinManager> server = QuorlinManager::Instance();
    const std::string channel = server && server->quorlinSDK ? server->quorlinSDK->getChannelID() : "";
    // Tried in this order, and the first file that exists wins: "pay_config-v", then the same with
    // the channel added, then with the define symbol. If none exists, the plain name stays.
    const std::string variants[] = {"", channel,
                                    GameDataManager::getValstr(G_DataType::Channel_ScriptDefineSymbol)};
    for (const std::string& variant : variants) {
        const std::string name = engine::str(Pay_Config_File_Name, "-v", variant);
        if (!FileUtil::HasCfg(name)) continue;
        // The loop has to stop here: the name is also the base for the next candidate, which would
        // get a second "-v".
        Pay_Config_File_Name = name;
        break;
    }
    load();
}

void PayConfigManager::load() {
    std::vector<std::shared_ptr<PayConfigItem>> rows;
    FileUtil::loadConfig(Pay_Config_File_Name, rows, OnConfigUpdateResult);
    if (rows.empty()) return Log::e("加载价格配置文件出错");
    configs.clear();
    // The first row of an id wins; a later one is logged and dropped.
    for (const std::shared_ptr<PayConfigItem>& row : rows)
        if (configs.contains(row->id))
            engine::logError(engine::str("The prices have two rows for ", row->id));
        else
            configs[row->id] = row;
}

std::shared_ptr<PayConfigItem> PayConfigManager::getPayConfig(int32_t configId) {
    const auto* row = configs.find(configId);
    return row ? *row : nullptr;
}

void PayConfigManager::OnConfigUpdateResult(const std::string&) {
    Log::e("计费配置文件更新");
    load();
}

}
