/*
 * Keeps the boss rewards from the "BossAttr" table and hands them out by index. The first call of
 * instance() loads the rows, and init() on each row turns its text into items. When a change of
 * that table is reported, the whole map is built again.
 */
#include "game/bosses/fight/boss_system.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/record_results.h"

namespace game {

DESCRIBE(BossConfig, void, FIELDS(index, rewards))
DESCRIBE(BossSystem, void, METHODS(initLog, getRewardCount) RECORDS(getRewardItem))

void BossConfig::init() {
    // Emptied first, so that a second call doesn't double the items.
    rewardsList.clear();
    if (rewards.empty()) return;
    for (const std::string& pair : engine::split(rewards, "#")) {
        const std::vector<std::string> parts = engine::split(pair, "_");
        const auto item = parts.size() == 2 ? engine::parseInt(parts[0]) : std::nullopt;
        const auto count = parts.size() == 2 ? engine::parseInt(parts[1]) : std::nullopt;
        if (item && count)
            rewardsList.push_back(ItemManager::instance->CloneItem(*item, *count));
        else
            engine::logError(engine::str(BossSystem::c_name, ": row ", index, " has \"", pair, "\""));
    }
}

BossSystem& BossSystem::instance() {
    static BossSystem system;
    return system;
}

void BossSystem::init() {
    m_dictBoss.clear();
    std::vector<std::shared_ptr<BossConfig>> rows;
    FileUtil::loadConfig(c_name, rows, {this, &BossSystem::OnCfgUpdateResult});
    for (const auto& row : rows) {
        row->init();
        // Of two rows with the same index the later one stays.
        if (!m_dictBoss.insert_or_assign(row->index, row).second)
            engine::logError(engine::str(c_name, " has two rows for ", row->index));
    }
}

void BossSystem::OnCfgUpdateResult(const std::string& cfgName) {
    if (cfgName == c_name) init();
}

void BossSystem::initLog() const {
    TobrinLog::Log("BossSystem initLog");
}

std::vector<std::shared_ptr<Item>> BossSystem::getRewardItem(int32_t index) const {
    if (m_dictBoss.empty()) return {};
    // With 3 rows, index 4 gives row 1. This needs rows numbered from 0 without gaps; a missing
    // number yields an empty list. The check above keeps the divisor from being 0.
    const auto set = m_dictBoss.find(index % getRewardCount());
    return set == m_dictBoss.end() ? std::vector<std::shared_ptr<Item>>{} : set->second->rewardsList;
}

}
