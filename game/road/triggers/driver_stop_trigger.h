#pragma once

#include "game/engine.h"

namespace game {

// Ends of a stretch on which nobody rides.
class DriverStopTrigger : public Component {
    DESCRIBED(DriverStopTrigger)
public:
    enum class DriverStopType : int32_t { Enter, Exit };

    DriverStopType driverStopType = DriverStopType::Enter;

protected:
    void onTriggerEnter(engine::Collider& other) override;
};
ENUM_NAMES(DriverStopTrigger::DriverStopType)

}
