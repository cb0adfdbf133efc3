#pragma once

#include "game/core/tables/item.h"
#include "game/core/types.h"

#include "engine/base/ordered_map.h"
#include "engine/scene/component.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace game {

// What the player owns. Every change is saved, then told over the event bus.
class ItemManager : public engine::Component {
    DESCRIBED(ItemManager)
public:
    using Items = std::vector<std::shared_ptr<Item>>;

    static inline engine::Ref<ItemManager> instance;

    // An unknown id gives a new item of its own, with nothing owned.
    std::shared_ptr<Item> GetItem(int32_t id) const;
    void AddItem(int32_t id, int32_t num);
    // False when there are fewer; then nothing changes.
    bool UseItem(int32_t id, int32_t num);
    bool UseItemWithoutLog(int32_t id, int32_t num);
    bool UseItems(const Items& items);
    void UpgradeItem(int32_t id, int32_t level);
    void UpgradeItemTo(int32_t id, int32_t levelTo);

    std::shared_ptr<Item> GetItem(ItemID id) const { return GetItem(static_cast<int32_t>(id)); }
    void AddItem(ItemID id, int32_t num) { AddItem(static_cast<int32_t>(id), num); }
    bool UseItem(ItemID id, int32_t num) { return UseItem(static_cast<int32_t>(id), num); }
    void UpgradeItem(ItemID id, int32_t level) { UpgradeItem(static_cast<int32_t>(id), level); }
    void UpgradeItemTo(ItemID id, int32_t levelTo) { UpgradeItemTo(static_cast<int32_t>(id), levelTo); }

    // An item for display: changing it changes nothing that is owned.
    std::shared_ptr<Item> CloneItem(int32_t id, int32_t count) const { return CloneItem(id, 0, count); }
    std::shared_ptr<Item> CloneItem(int32_t id, int32_t level, int32_t count) const;

    const Items& getItemsByTag(std::string_view tag) const; // empty for an unknown one
    const engine::OrderedMap<int32_t, std::shared_ptr<Item>>& getItems() const { return ItemDic; }
    // "1_100_1,2_5000_1,": id, count and level of all that is owned.
    std::string GetItemDataString() const;

protected:
    void onWake() override;

private:
    void DealAddItem(int32_t id, int32_t num, bool sendLog);
    Item* find(int32_t id) const;

    engine::OrderedMap<int32_t, std::shared_ptr<Item>> ItemDic;
    std::map<std::string, Items, std::less<>> itemsByTag;
};

}
