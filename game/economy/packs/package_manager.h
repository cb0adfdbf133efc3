#pragma once

#include "game/economy/deals/i_manager.h"

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <memory>
#include <string>

namespace game {

class PackageConfigUI;

// All packs, by their item ids.
class PackageManager : public IManager {
    DESCRIBED(PackageManager)
public:
    static constexpr char c_name[] = "PackageAttr";

    static PackageManager& instance();
    void init();
    static void init1(); // at the start

    std::shared_ptr<PackageConfigUI> getPackConfigByItemID(int32_t itemID) const;
    // One pack, or twins: who buys one of them owns both.
    bool holdSame(int32_t itemID, int32_t other) const;
    void OnCfgUpdateResult(const std::string& name);

    void ShowRandom(); // one that is not owned
    void ShowRandom1(int32_t itemID);

    const Records& IData() override;
    // Packs are not chosen: these throw.
    int32_t ICurrentID() override;
    void setICurrentID(int32_t id) override;
    std::vector<int32_t> ICurrentIDs() override;
    void setICurrentIDs(std::vector<int32_t> ids) override;

private:
    PackageManager() { init(); }

    engine::OrderedMap<int32_t, std::shared_ptr<PackageConfigUI>> packs;
    Records records;
};

}
