#pragma once

#include "game/economy/deals/i_manager.h"

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>

namespace game {

class CompanionConfig;

// The companions. Three places hold those that the player takes along.
class CompanionManager : public IManager {
    DESCRIBED(CompanionManager)
public:
    static constexpr char c_name[] = "CompanionAttr";

    static CompanionManager& instance();
    void init() { LoadConfig(); }
    void LoadConfig();
    void OnCfgUpdateResult(const std::string& name);

    int32_t getCount() const { return static_cast<int32_t>(companions.size()); }
    std::shared_ptr<CompanionConfig> getCompanionByItemID(int32_t itemID) const;
    std::shared_ptr<CompanionConfig> getCompanionByIndex(int32_t index) const; // from 1

    const std::vector<int32_t>& getCurrentItemIDs();
    void setCurrentItemIDByIndex(int32_t index, int32_t itemID); // -1 empties the place
    bool setCurrentItemID(int32_t itemID);                       // false when already there
    bool isCurrentItemID(int32_t itemID);
    int32_t getCurrentFighting();

    // Can one be improved or unlocked with what the player has?
    static bool isUpgradeVailable(const CompanionConfig& record);
    bool isBuyVailable() const;

    const Records& IData() override;
    int32_t ICurrentID() override; // these two throw: there are three
    void setICurrentID(int32_t id) override;
    std::vector<int32_t> ICurrentIDs() override { return getCurrentItemIDs(); }
    void setICurrentIDs(std::vector<int32_t> ids) override;

private:
    CompanionManager() { LoadConfig(); }
    void SavePlaces();

    engine::OrderedMap<int32_t, std::shared_ptr<CompanionConfig>> companions;
    std::vector<int32_t> places;
    Records records;
};

}
