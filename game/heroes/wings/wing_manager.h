#pragma once

#include "game/economy/deals/i_manager.h"
#include "game/engine.h"

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>

namespace game {

class WingConfig;

class WingManager : public IManager {
    DESCRIBED(WingManager)
public:
    static constexpr char c_name[] = "wingAttr";

    static WingManager& instance();
    void initData();
    void OnCfgUpdateResult(const std::string& name);
    static void test_wingConfig(); // writes a sample table

    // On the bone that heroes have for it, in place of what hung there.
    static void PutOn(SceneObject& hero, const WingConfig& wing, float size = 1);
    // For a run, if he has got his pair.
    static void PutOnOwn(SceneObject& hero, int32_t heroIndex);

    const Records& IData() override;
    int32_t ICurrentID() override;
    void setICurrentID(int32_t id) override;
    std::vector<int32_t> ICurrentIDs() override { return {}; }
    void setICurrentIDs(std::vector<int32_t>) override {}

private:
    WingManager() { initData(); }

    engine::OrderedMap<int32_t, std::shared_ptr<WingConfig>> wings;
    Records records;
};

}
