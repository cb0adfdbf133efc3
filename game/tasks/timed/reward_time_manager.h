#pragma once

#include "game/core/values/callbacks.h"

#include "engine/base/date.h"
#include "engine/base/describe.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

namespace game {

class RewardTimeItem;

// Rewards that come back after a while. Each has stages, one after the other and then from the first again,
// and one moment at which the present stage can be collected.
class RewardTimeManager {
    DESCRIBED(RewardTimeManager)
public:
    static constexpr char c_path[] = "RewardTimeAttr";

    static inline std::map<int32_t, std::vector<std::shared_ptr<RewardTimeItem>>> m_dictRewardTime;
    CallBack_Void m_callback; // after each collected stage

    static RewardTimeManager& instance();
    void init();
    void OnCfgResult(const std::string& name);
    void initDebug() const;

    std::shared_ptr<RewardTimeItem> getRewardTimeItemByVersion(int32_t version) const; // or none
    engine::DateTime getDateTimeByVersion(int32_t version) const;
    void AddRewardTimeItemByVersion(int32_t version); // it was collected
    void addListener(const CallBack_Void& callback) { m_callback += callback; }
    void removeListener(const CallBack_Void& callback) { m_callback -= callback; }

private:
    RewardTimeManager() { init(); }
};

}
