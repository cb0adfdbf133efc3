#pragma once

#include "game/engine.h"

namespace game {

// Ends of a stretch that the player runs in the middle lane, without control or flight.
class LockTrackTrigger : public Component {
    DESCRIBED(LockTrackTrigger)
public:
    enum class LockTrack : int32_t { 进入, 离开 };

    LockTrack type = LockTrack::进入;

protected:
    void onTriggerEnter(engine::Collider& other) override;
};
ENUM_NAMES(LockTrackTrigger::LockTrack)

}
