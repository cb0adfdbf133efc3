#pragma once

#include "game/modes/special/mode_volume.h"

namespace game {

// From here on tilting steers, or no longer.
class BalanceChanger : public ModeVolume {
    DESCRIBED(BalanceChanger)
public:
    bool isBalance = true;

protected:
    const char* LogName() const override { return "balanceChangerTrigger"; }
    bool IsBegin() const override { return isBalance; }
    void Change(PlayerControl& player) override;
};

}
