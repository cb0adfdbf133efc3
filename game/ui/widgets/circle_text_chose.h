#pragma once

#include "game/engine.h"

#include "engine/device/device.h"

namespace game {

// Is seen in one language only; Chinese means both scripts.
class CircleTextChose : public Component {
    DESCRIBED(CircleTextChose)
public:
    engine::Language textlangtype = engine::Language::English;

protected:
    void onFirstFrame() override;
};

}
