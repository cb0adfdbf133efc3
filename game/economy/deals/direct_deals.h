#pragma once

#include <cstdint>
#include <memory>

namespace game {

class PayConfigItem;
enum class ItemID : int32_t;

enum class DealSkillReason : int32_t { Unlock, Upgrade, QuickUpgrade };
enum class DealSkinReason : int32_t { Unlock, Upgrade, QuickUpgrade };

// Deals about one item, without a record, without offers when something is missing, and without an answer.

struct PayItemManager {
    static void dealPay(const std::shared_ptr<PayConfigItem>& payItem, ItemID itemId, int32_t count);
};

struct SkillUpgradeManager {
    static void dealPay(const std::shared_ptr<PayConfigItem>& payItem, ItemID roleId, int32_t toLevel,
                        int32_t maxLevel, DealSkillReason reason);
};

struct SkinUpgradeManager {
    static void dealPay(const std::shared_ptr<PayConfigItem>& payItem, ItemID roleId, int32_t toLevel,
                        DealSkinReason reason);
};

}
