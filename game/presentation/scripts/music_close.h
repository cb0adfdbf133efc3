#pragma once

#include "game/engine.h"

namespace game {

// Marks where the music once became quiet; it plays on now.
class MusicClose : public Component {
    DESCRIBED(MusicClose)
public:
    void invoke_turnVolumeOff() {}

protected:
    void onEnabled() override { callLater("invoke_turnVolumeOff", 2); }
};

}
