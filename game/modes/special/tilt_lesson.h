#pragma once

#include "game/modes/special/mode_volume.h"

namespace game {

// A volume that asks whoever comes first to tilt a few times, once in all the game's time.
class TiltLesson : public ModeVolume {
    DESCRIBED(TiltLesson)
public:
    bool isTutorial = false; // waits for the player to tilt
    float curHoriz = 0;      // how far he last did
    int32_t shakeCount = 0;  // and how often

    // Still to come. The setter saves it.
    bool isFirstBalance() const;
    void setIsFirstBalance(bool value);

protected:
    void onEnabled() override;
    void onFrame() override;
    void Change(PlayerControl& player) override;

    virtual const char* SavedKey() const = 0;
    virtual void Begin(PlayerControl& player) = 0;
};

}
