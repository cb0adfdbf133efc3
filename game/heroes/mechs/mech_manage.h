#pragma once

#include "game/economy/deals/i_manager.h"

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>

namespace game {

class MechConfig;

// The mechs, and the one on trial: for one run, after a video.
class MechManage : public IManager {
    DESCRIBED(MechManage)
public:
    static constexpr char c_name[] = "mechAttr";

    static MechManage& instance();
    void initData(); // ends a trial

    bool s_FreeMech() const; // is a trial on?
    void setS_FreeMech(bool isOn);
    int32_t curFreeMechID() const;
    void setCurFreeMechID(int32_t id);
    bool isFreeUse(int32_t id) const;

    int32_t getMechCount() const { return static_cast<int32_t>(mechs.size()); }
    std::shared_ptr<MechConfig> getMechByIndex(int32_t index) const; // from 1
    std::shared_ptr<MechConfig> getMechByItemId(int32_t itemID) const;
    bool isSkillGet() const; // has the current hero's mech
    void OnCfgUpdateResult(const std::string& name);

    const Records& IData() override;
    int32_t ICurrentID() override;
    void setICurrentID(int32_t id) override;
    std::vector<int32_t> ICurrentIDs() override { return {ICurrentID()}; }
    void setICurrentIDs(std::vector<int32_t>) override {}

private:
    MechManage() { initData(); }

    engine::OrderedMap<int32_t, std::shared_ptr<MechConfig>> mechs, byIndex;
    Records records;
};

}
