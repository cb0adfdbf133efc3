/*
 * Declares the one table of hats, kept by index, with lookups by index and by item id, the id of
 * the current hat and checks on what the player has or could still get. The constructor is private
 * and runs init(), so making the single instance also loads the table.
 */
#pragma once

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class HatConfig;

class HatManager {
    DESCRIBED(HatManager)
public:
    static constexpr char c_fileNameHat[] = "HatAttrs";

    // The key is the index, so an item id must not be used to look a hat up here.
    engine::OrderedMap<int32_t, std::shared_ptr<HatConfig>> m_dictHat; // by index

    static HatManager& instance();
    void init();

    int32_t m_curHatItemID() const; // -1 for none
    int32_t getCurHatItemID() const { return m_curHatItemID(); }
    void setCurHatItemID(int32_t ItemID);
    std::shared_ptr<HatConfig> getHatConfigByItemID(int32_t id) const;
    std::shared_ptr<HatConfig> getHatConfigByIndex(int32_t index) const;
    int32_t getHatConfigCount() const { return static_cast<int32_t>(m_dictHat.size()); }
    bool isBuySomeThing() const; // owns at least one
    std::vector<int32_t> getNotBuyList() const;
    // Can one be unlocked or improved with what the player has?
    bool isBuyVailable() const;
    static bool isUpgradeVailable(const HatConfig& hc);
    void syncHatByItemID(int32_t) {}

private:
    HatManager() { init(); }
    void OnCfgUpdateResult(const std::string& name);
};

}
