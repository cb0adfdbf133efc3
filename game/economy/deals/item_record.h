#pragma once

#include "game/economy/deals/i_pay_data.h"

#include <string>

namespace game {

// A record that stands for one item. What it leaves out has no evolution and no price for one.
class ItemRecord : public IPayData {
public:
    int32_t getPayConfigIDQuickReborn() const override { return 0; }
    bool isGet() const override;
    int32_t getRebornMaxCount() const override { return 0; }
    int32_t getMaxLevelOffset() const override { return 0; }
    bool isQuickUpgradeAndQuickReborn() const override { return false; }
    // The inventory's own, looked up once.
    std::shared_ptr<Item> Iitem() const override;

protected:
    virtual int32_t ownItemID() const = 0;
    // Owned exactly once.
    void own() const;
    void raiseTo(int32_t level) const;
    // A short message about it: {0} is the name of the stage reached.
    void tell(const std::string& pattern) const;

private:
    mutable std::shared_ptr<Item> item;
};

}
