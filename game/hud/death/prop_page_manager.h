/*
 * Describes a page of items and the static store that keeps such pages by id. A page has its items
 * only once Init has parsed the message, which loading does before the page can be looked up.
 */
#pragma once

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class Item;

enum class PropConfigType : int32_t { Normal, Model, PropGift, RoleGift, PetGift, RiderGift };
ENUM_NAMES(PropConfigType)

// A page that offers several items at once: a row of "prop_page_config".
class PropPageConfig {
    DESCRIBED(PropPageConfig)
public:
    int32_t id = 0, levelId = 0;
    int32_t isPush = 0;
    std::string message = "1_10,2_10,32_1"; // "item_count,…"
    PropConfigType type = PropConfigType::Normal;
    std::string desc;
    int32_t payConfigItem = 0; // its price
    int32_t useConfigPrice = 1;
    // Filled by Init and left out of the stored fields, so a change to the message needs a new
    // load to show up here.
    std::vector<std::shared_ptr<Item>> items; // of the message

    void Init();
    bool isValidate() const { return true; }
};

class PropPageManager {
    DESCRIBED(PropPageManager)
public:
    static constexpr char ConfigName[] = "prop_page_config";

    // Callers get the same objects that are held here, so a change to one reaches its other users.
    // A reload swaps the pages, while a pointer taken earlier keeps its old page alive.
    static inline engine::OrderedMap<int32_t, std::shared_ptr<PropPageConfig>> configs;

    static void Init() { LoadConfig(); }
    static void LoadConfig();
    static void OnConfigUpdate(const std::string& fileName);
    // Or none.
    static std::shared_ptr<PropPageConfig> getPropConfig(int32_t configId);
    // Null if no page has anything left to offer.
    static std::shared_ptr<PropPageConfig> getRandomPropConfig(int32_t levelId);
};

}
