#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>
#include <memory>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

class Item;
enum class DealReason : int32_t;

// A record that is owned as an item: its count says how many, its level how far.
class IItemData {
public:
    virtual ~IItemData() = default;
    virtual std::shared_ptr<Item> Iitem() const = 0;
};

// What can be unlocked and improved for a price. Prices are rows of "pay_config".
class IPayData : public IItemData {
    DESCRIBED(IPayData)
public:
    // The price has been taken: own it, raise its level, say so.
    virtual void dealSuccess(DealReason reason, int32_t toLevel) = 0;
    virtual int32_t getPayConfigIDUnlock() const = 0;
    virtual int32_t getPayConfigIDUpgradeByLevel(int32_t level) const = 0;
    virtual int32_t getPayConfigIDQuickReborn() const = 0;
    virtual int32_t getPayConfigIDQuickUpgrade() const = 0;
    virtual int32_t getMaxLevel() const = 0; // levels of one stage
    virtual int32_t getMinLevel() const = 0;
    virtual bool isGet() const = 0;
    virtual int32_t getRebornMaxCount() const = 0; // stages after the first
    virtual int32_t getMaxLevelOffset() const = 0;
    virtual bool isQuickUpgradeAndQuickReborn() const = 0;
};

// One with an evolved form, which is an item of its own.
class IPayDataExtended {
public:
    virtual ~IPayDataExtended() = default;
    virtual std::shared_ptr<Item> IitemExtended() const = 0;
    virtual int32_t getPayConfigIDUnlockExtended() const = 0;
    virtual bool isGetExtened() const = 0;
    virtual int32_t getMinLevelExtended() const = 0;
};

}
