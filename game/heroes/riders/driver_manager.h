#pragma once

#include "game/engine.h"

namespace game {

// A ride as the run knows it: a row of the table "DriverConfig".
struct DriverConfigInfo {
    DESCRIBED(DriverConfigInfo)
    int32_t driverId = 0;
    int32_t driverSkillType = 0; // 5 lets a dying runner go on, once
    int32_t skillCDTime = 10, skillDuration = 10;
    std::string driverName = "-", driverDescrption = "-";
    bool isCanUseSkill = true;
};

// The first one stays for good.
class DriverManager : public Component {
    DESCRIBED(DriverManager)
public:
    static inline Ref<DriverManager> instance;

    std::vector<DriverConfigInfo> driverConfigList;

    void init();
    // A copy for one ride, as its skill is used up. None without a row.
    static std::shared_ptr<DriverConfigInfo> RideOf(int32_t driverId);

protected:
    void onWake() override;
};

}
