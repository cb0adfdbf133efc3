#pragma once

#include "game/economy/deals/i_manager.h"

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class EquipmentConfig;

// The weapons. A hero carries his own one as soon as it's owned.
class EquipmentManage : public IManager {
    DESCRIBED(EquipmentManage)
public:
    using Equipments = engine::OrderedMap<int32_t, std::shared_ptr<EquipmentConfig>>;
    static constexpr char c_equipment_attrs_name[] = "equipmentattrs";

    Equipments equimentMap;       // by item id
    Equipments equipmentIndexMap; // by index, from 1

    static EquipmentManage& instance();
    void Initialize();

    int32_t getEquipmentCount() const { return static_cast<int32_t>(equimentMap.size()); }
    std::shared_ptr<EquipmentConfig> getEquipmentByItemID(int32_t itemID) const;
    std::shared_ptr<EquipmentConfig> getEquipmentByIndex(int32_t index) const;
    static int32_t getEquipmentOrder(int32_t id) { return id - 850; }
    int32_t FindEquipmentOwner(int32_t equipId) const;
    bool isAllEquip() const;
    bool isAllMaxLevel() const;
    std::vector<int32_t> getNotBuyList() const;
    int32_t getCurEquipmentForShow() const;
    static int32_t getEquipmentStream(int32_t) { return 0; }
    static int32_t getEquipmentItemID(int32_t) { return -1; }
    static int32_t getEquipmentItemIDTeach(int32_t) { return -1; }
    // Can one be unlocked or improved with what the player has?
    bool isBuyVailable() const;
    static bool isUpgradeVailable(const EquipmentConfig& ec);
    // An owned weapon whose hero isn't owned, another one each time; none without.
    std::shared_ptr<EquipmentConfig> unlockToRole() const;
    // The next of the paid upgrades that this level takes, from 1.
    int32_t getEquipmentUpgradeCount(int32_t EquipID, int32_t level) const;
    void setEquipmentUpgardeCount(int32_t EquipID, int32_t count);

    const Records& IData() override;
    int32_t ICurrentID() override { return -1; }
    void setICurrentID(int32_t) override {}
    std::vector<int32_t> ICurrentIDs() override; // these two throw
    void setICurrentIDs(std::vector<int32_t> ids) override;

private:
    EquipmentManage() = default;
    void OnCfgUpdateResult(const std::string& name);

    Records records;
};

}
