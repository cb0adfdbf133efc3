/*
 * Joins the rider table with the player's own state behind one shared instance. Only Initialize
 * can create it, as the constructor is private. Two questions have two names each:
 * getCurRiderItemID repeats curRiderId, and getRiderCount repeats RiderCount.
 */
#pragma once

#include "game/heroes/riders/rider.h"
#include "game/heroes/riders/rider_events.h"

#include "engine/base/ordered_map.h"

#include <memory>
#include <string>

namespace game {

// The mounts. The game doesn't use them yet: nobody calls Initialize, and who asks for `instance` finds none.
class RiderManager {
    DESCRIBED(RiderManager)
public:
    static constexpr char c_riders[] = "riderAttrCfg", c_server[] = "rideUrlrCfg",
                          c_levels[] = "riderLevelCfg";

    static inline std::shared_ptr<RiderManager> instance;
    static void Initialize();

    int32_t curRiderId() const; // -1 for none
    void setCurRiderId(int32_t id);
    int32_t getCurRiderItemID() const { return curRiderId(); }
    int32_t curRiderSkillID() const;
    int32_t RiderCount() const { return static_cast<int32_t>(riders.size()); }
    int32_t getRiderCount() const { return RiderCount(); }
    std::shared_ptr<Rider> getRider(int32_t riderId) const; // below 930 it is an index
    bool isAllRiderGot() const;
    void UnLockAllRider();
    bool isBuyVailable() const;
    int32_t getRiderUpgradeCount(int32_t riederID) const;
    void setRiderUpgradeCount(int32_t riderID, int32_t count);
    void initRiderSkill() {}

private:
    RiderManager();
    void LoadServer();
    void LoadRiders();
    // Loads the named table anew; other names do nothing.
    void OnCfgUpdateResult(const std::string& name);

    // Keyed by item id, not by index: getRider adds 930 to a smaller number before it looks here.
    engine::OrderedMap<int32_t, std::shared_ptr<Rider>> riders;
    RiderConfig server;
    // Holds the ids before and after the last real change.
    OnRiderEquipChangeEvent change;
};

}
