/*
 * Turns the rows of "prop_page_config" into pages of items and picks one to show. LoadConfig fills
 * a static map keyed by page id and has each row parse its own message into items first.
 * OnConfigUpdate goes through the same load again when it is called with this table's name. Both
 * lookups read that map, so they return null until a load has brought rows.
 */
#include "game/hud/death/prop_page_manager.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/riders/rider_manager.h"
#include "game/pets/records/pet_manager.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"

#include <array>

namespace game {

DESCRIBE_ENUM(PropConfigType, Normal, Model, PropGift, RoleGift, PetGift, RiderGift)
DESCRIBE(PropPageConfig, void,
         FIELDS(id, levelId, isPush, message, type, desc, payConfigItem, useConfigPrice)
             METHODS(Init, isValidate) FIELD_AS("items", items, engine::NotStored))
DESCRIBE(PropPageManager, void,
         METHODS(Init, LoadConfig, OnConfigUpdate) RECORDS(getPropConfig, getRandomPropConfig))

void PropPageConfig::Init() {
    // Appends without clearing, so a second call on the same row would double its items.
    // LoadConfig calls it once for a row, before the row is stored.
    for (const std::string& entry : engine::split(message, ",")) {
        const auto parts = engine::split(entry, "_");
        if (parts.size() < 2) continue;
        const auto item = engine::parseInt(parts[0]), count = engine::parseInt(parts[1]);
        // Tests that both numbers could be parsed, not that they differ from zero. "32_1" gives
        // one of item 32, while "32" or "x_1" is skipped and the rest of the message still counts.
        if (item && count) items.push_back(ItemManager::instance->CloneItem(*item, *count));
    }
}

void PropPageManager::LoadConfig() {
    std::vector<std::shared_ptr<PropPageConfig>> rows;
    FileUtil::loadConfig(ConfigName, rows, {OnConfigUpdate});
    // A load that brings no rows keeps the pages already there, which is why the map is cleared
    // only after this check.
    if (rows.empty()) return;
    configs.clear();
    for (const auto& row : rows) {
        row->Init();
        if (configs.contains(row->id))
            engine::logError(engine::str("prop_page_config has two pages ", row->id));
        // The later of two rows with the same id wins; the earlier one is dropped after the log
        // entry.
        configs[row->id] = row;
    }
}

void PropPageManager::OnConfigUpdate(const std::string& fileName) {
    if (fileName == ConfigName) LoadConfig();
}

std::shared_ptr<PropPageConfig> PropPageManager::getPropConfig(int32_t configId) {
    const auto* page = configs.find(configId);
    return page ? *page : nullptr;
}

// Gifts and models of the level come first, then its other pages, then the same of other levels.
std::shared_ptr<PropPageConfig> PropPageManager::getRandomPropConfig(int32_t levelId) {
    // A gift page counts only while something of its kind is still to be had. No rider manager
    // means no rider gifts, and a type number outside the enum is refused by the default case.
    const auto isLeft = [](PropConfigType type) {
        switch (type) {
        case PropConfigType::RoleGift:
            return !RoleManager::instance().isAllRoleGot();
        case PropConfigType::PetGift:
            return !PetManager::instance().IsAllPetGot();
        case PropConfigType::RiderGift:
            return RiderManager::instance && !RiderManager::instance->isAllRiderGot();
        default:
            return type >= PropConfigType::Normal && type <= PropConfigType::RiderGift;
        }
    };
    std::array<std::vector<std::shared_ptr<PropPageConfig>>, 4> candidates;
    for (const auto& [id, page] : configs) {
        if (!isLeft(page->type)) continue;
        const bool isPlain = page->type == PropConfigType::Normal || page->type == PropConfigType::PropGift;
        // Lower index means higher priority. For level 5, a PetGift of level 5 goes to 0, a Normal
        // page of level 5 to 1, a Model of level 7 to 2 and a PropGift of level 7 to 3.
        candidates[(page->levelId == levelId ? 0u : 2u) + (isPlain ? 1u : 0u)].push_back(page);
    }
    for (const auto& list : candidates)
        if (!list.empty()) return engine::random::pick(list);
    return nullptr;
}

}
