/*
 * Keeps two separate things: the table of what each privilege may bring, and the player's saved
 * award of six counts. The table part is filled by Initialize and read by ID. The award part goes
 * straight to the saved values through awardKeys, so it works without the table, and UsePrivilege
 * adds three of its counts to the running totals.
 */
#include "game/levels/rewards/privilege_manage.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/player_utils.h"

#include "engine/base/record_results.h"
#include "engine/device/preferences.h"

#include <array>
#include <numeric>

namespace game {

DESCRIBE(PrivilegeItem, void,
         FIELDS(ID, infostring) METHODS(Parse) FIELD_AS("m_itemSpecies", m_itemSpecies, engine::NotStored)
             FIELD_AS("m_itemNumbers", m_itemNumbers, engine::NotStored)
                 FIELD_AS("m_itemProbabilityForFree", m_itemProbabilityForFree, engine::NotStored)
                     FIELD_AS("m_itemProbabilityForCoin", m_itemProbabilityForCoin, engine::NotStored)
                         FIELD_AS("m_itemProbabilityForDiamond", m_itemProbabilityForDiamond,
                                  engine::NotStored))
DESCRIBE(Privilege, void,
         FIELDS(coinNumber, diamondNumber, collectNumber, magnetNum, shildNum, doubleCoinNum))
DESCRIBE(PrivilegeManage, void,
         METHODS(Initialize, setPrivilegeAward, UsePrivilege) RECORDS(getPrivilegeItem, getPrivilegeAward))

namespace {

// The order is shared with the fields of Privilege and with the counts in setPrivilegeAward.
// Moving one entry alone would save a number under another's key.
constexpr std::array awardKeys{"privilege_coin",   "privilege_diamond",  "privilege_collection",
                               "privilege_magnet", "privilege_shildNum", "privilege_doubleCoinNum"};

// Reports a wrong sum but rejects nothing, so the row stays in use. The comparison is exact: whole
// percents such as 50, 30 and 20 add up to 100 precisely, while fractions may miss it by rounding.
void check(const std::vector<float>& chances, int32_t id, std::string_view label) {
    const float sum = std::accumulate(chances.begin(), chances.end(), 0.0f);
    if (sum != 100) TobrinLog::Error(engine::str("ID==", id, label, sum, "——————请修正"));
}

}

// Spreads each entry over five lists. "1_100_50_30_20" adds species 1, number 100 and the chances
// 50, 30 and 20 for free, coins and diamonds.
void PrivilegeItem::Parse() {
    m_itemSpecies.clear();
    m_itemNumbers.clear();
    m_itemProbabilityForFree.clear();
    m_itemProbabilityForCoin.clear();
    m_itemProbabilityForDiamond.clear();
    // Returns before the sums are checked, so a row without text logs no error.
    if (infostring.empty()) return;
    for (const std::string& entry : engine::split(infostring, "#")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        const auto readInt = [&](size_t i, std::vector<int32_t>& into) {
            // A missing or unreadable part adds nothing, not even a 0. The lists match by index
            // only while every entry has all its parts.
            if (const auto value = i < parts.size() ? engine::parseInt(parts[i]) : std::nullopt)
                into.push_back(*value);
        };
        const auto readChance = [&](size_t i, std::vector<float>& into) {
            if (const auto value = i < parts.size() ? engine::parseFloat(parts[i]) : std::nullopt)
                into.push_back(*value);
        };
        readInt(0, m_itemSpecies);
        readInt(1, m_itemNumbers);
        readChance(2, m_itemProbabilityForFree);
        readChance(3, m_itemProbabilityForCoin);
        readChance(4, m_itemProbabilityForDiamond);
    }
    check(m_itemProbabilityForFree, ID, "_免费奖励物品概率和为 == ");
    check(m_itemProbabilityForCoin, ID, "_金币奖励物品概率和为 == ");
    check(m_itemProbabilityForDiamond, ID, "_钻石奖励物品概率和为 == ");
}

PrivilegeManage& PrivilegeManage::instance() {
    static PrivilegeManage manager;
    return manager;
}

// The constructor loads nothing, so getPrivilegeItem finds no row until this has run. It clears
// the map first and can be repeated, as the config callback does.
void PrivilegeManage::Initialize() {
    m_dicPrivilege.clear();
    std::vector<std::shared_ptr<PrivilegeItem>> rows;
    FileUtil::loadConfig(c_name, rows, {this, &PrivilegeManage::OnCfgUpdateResult});
    for (const auto& row : rows) {
        if (m_dicPrivilege.contains(row->ID)) {
            engine::logError(engine::str("The table privilegeattrs has two rows for ", row->ID));
            // Later rows with a known ID are dropped before they are parsed.
            continue;
        }
        row->Parse();
        m_dicPrivilege[row->ID] = row;
    }
}

void PrivilegeManage::OnCfgUpdateResult(const std::string& name) {
    if (name == c_name) Initialize();
}

std::shared_ptr<PrivilegeItem> PrivilegeManage::getPrivilegeItem(int32_t id) const {
    const auto* row = m_dicPrivilege.find(id);
    return row ? *row : nullptr;
}

Privilege PrivilegeManage::getPrivilegeAward() const {
    const auto saved = [](size_t i) { return PlayerUtils::GetInt(awardKeys[i], 0); };
    // Filled by position, so this follows the field order of Privilege. A count that was not saved
    // is 0.
    return {saved(0), saved(1), saved(2), saved(3), saved(4), saved(5)};
}

void PrivilegeManage::setPrivilegeAward(int32_t coin, int32_t diamond, int32_t collect, int32_t magnet,
                                        int32_t shield, int32_t doubleCoin) {
    // Lives until the function returns, so the six values are saved within one group.
    const auto saved = engine::preferences().group();
    const std::array counts{coin, diamond, collect, magnet, shield, doubleCoin};
    for (size_t i = 0; i < counts.size(); ++i) PlayerUtils::Save(awardKeys[i], counts[i]);
}

// Magnets, shields and double coins are not handed out here. The saved award stays as it is, so
// with 100 coins saved, a second call adds another 100.
void PrivilegeManage::UsePrivilege() const {
    const Privilege award = getPrivilegeAward();
    GameDataManager::addVal(G_DataType::Coin_Collection, award.coinNumber);
    GameDataManager::addVal(G_DataType::Diamond_Collectdion, award.diamondNumber);
    GameDataManager::addVal(G_DataType::Collect_Item, award.collectNumber);
}

}
