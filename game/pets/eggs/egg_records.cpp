/*
 * Turns table text into eggs to draw from and packs of rewards. OpenEggInfo::parse reads prices
 * and weighted items; EggRewardPack::Parse fills a pack that getItems then shuffles. Both parsers
 * clone items through ItemManager::instance, which must be set by then.
 */
#include "game/pets/eggs/egg_records.h"

#include "game/core/tables/item_manager.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"

#include <utility>

namespace game {

DESCRIBE(OpenEggConfig, void,
         FIELDS(roleEggPrice, roleEggItems, petEggPrice, petEggItems, evolveEggPrice, evolveEggItems,
                weaponEggPrice, weaponEggItems))
DESCRIBE(EggRewardPack, void,
         FIELDS(itemId, content) METHODS(Parse) RECORDS(getItems) FIELD_AS("items", items, engine::NotStored))

OpenEggInfo OpenEggInfo::parse(const std::string& price, const std::string& items) {
    OpenEggInfo egg;
    const std::vector<std::string> prices = engine::split(price, ",");
    const auto one = engine::parseInt(prices[0]), ten = engine::parseInt(prices.back());
    // Both ids are set or neither: otherwise they stay -1 and isOffered() is false, though the
    // items are still read.
    if (prices.size() == 2 && one && ten) {
        egg.configNormalId = *one;
        egg.configSuperId = *ten;
    } else {
        engine::logError("The table openEggConfig has no price rows in " + price);
    }
    for (const std::string& entry : engine::split(items, ",")) {
        const std::vector<std::string> parts = engine::split(entry, "_");
        // A short entry gives nullopt here instead of a read past its end.
        const auto number = [&](size_t i) {
            return i < parts.size() ? engine::parseInt(parts[i]) : std::nullopt;
        };
        // Item and weight are added together, so index i matches in both lists. "20_100_25" adds
        // 100 of item 20 with weight 25. A bad entry is logged and left out.
        if (const auto id = number(0), count = number(1), weight = number(2); id && count && weight) {
            egg.EggItems.push_back(ItemManager::instance->CloneItem(*id, *count));
            egg.EggRate.push_back(*weight);
        } else {
            engine::logError("The table openEggConfig has no item, count and weight in " + entry);
        }
    }
    return egg;
}

void EggRewardPack::Parse() {
    // Without this a second Parse would add the items again.
    items.clear();
    for (const std::string& entry : engine::split(content, ",")) {
        std::vector<std::string> parts = engine::split(entry, "_");
        // Makes parts[1] and parts[2] readable even for a short entry.
        parts.resize(3);
        const int32_t id = engine::parseInt(parts[0], 0);
        // Entries without a positive id are dropped silently. "101_5_2" passes 101, 2, 5: the last
        // two change places.
        if (id > 0)
            items.push_back(ItemManager::instance->CloneItem(id, engine::parseInt(parts[2], 0),
                                                             engine::parseInt(parts[1], 0)));
    }
}

const std::vector<std::shared_ptr<Item>>& EggRewardPack::getItems() {
    if (!items.empty())
        for (int i = 0; i < 10; ++i) {
            // Ten swaps of random pairs, done in the list itself, so a reference from an earlier
            // call sees the new order too.
            auto& first = engine::random::pick(items);
            std::swap(first, engine::random::pick(items));
        }
    return items;
}

}
