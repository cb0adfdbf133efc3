#pragma once

#include "game/economy/deals/i_manager.h"
#include "game/engine.h"

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class BackpackConfig;

// The backpacks, and the one that the player carries.
class BackpackManager : public IManager {
    DESCRIBED(BackpackManager)
public:
    static constexpr char c_name[] = "BackpackAttrs";

    static BackpackManager& instance();
    void init() { LoadConfig(); }
    void LoadConfig();
    void OnCfgUpdateResult(const std::string& name);

    int32_t getBackpackCount() const { return static_cast<int32_t>(backpacks.size()); }
    std::shared_ptr<BackpackConfig> getBackpackConfigByIndex(int32_t index) const; // from 1
    std::shared_ptr<BackpackConfig> getBackpackConfigByItemID(int32_t itemID) const;
    std::vector<int32_t> getNotBuyList() const;

    int32_t getCurBackpackItemID() const; // -1 for none
    void setCurBackpackItemID(int32_t itemID);
    static void syncBackpackByItemID(int32_t itemID); // tells the run
    // Hangs the carried one on a hero's back, in place of what was there. Heroes count from 0.
    void PutOn(SceneObject& hero, int32_t index) const;

    // Can one be unlocked or improved with what the player has?
    bool isBuyVailable() const;
    static bool isUpgradeVailable(const BackpackConfig& record);

    const Records& IData() override;
    int32_t ICurrentID() override { return getCurBackpackItemID(); }
    void setICurrentID(int32_t id) override { setCurBackpackItemID(id); }
    std::vector<int32_t> ICurrentIDs() override; // these two throw: there is one
    void setICurrentIDs(std::vector<int32_t> ids) override;

private:
    BackpackManager() { LoadConfig(); }

    engine::OrderedMap<int32_t, std::shared_ptr<BackpackConfig>> backpacks; // by index
    Records records;
};

}
