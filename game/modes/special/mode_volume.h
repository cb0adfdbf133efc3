#pragma once

#include "game/engine.h"

namespace game {

class PlayerControl;

// A volume on the road that begins or ends a special way to move, once each time its road is laid.
class ModeVolume : public Component {
    DESCRIBED(ModeVolume)
public:
    bool isEnable = false; // lies there and hasn't acted yet

protected:
    void onEnabled() override { isEnable = true; }
    void onDisabled() override { isEnable = false; }
    void onTriggerEnter(engine::Collider& other) override;

    virtual const char* LogName() const = 0;
    virtual bool IsBegin() const = 0;
    virtual void Change(PlayerControl& player) = 0;
};

}
