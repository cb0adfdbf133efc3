#pragma once

#include "game/engine.h"

namespace game {

// For developers: the pieces that are laid, or how far the run has come.
class DebugMapInfo : public Component {
    DESCRIBED(DebugMapInfo)
public:
    enum class DebugType : int32_t { 地图信息, 奔跑距离 };

    DebugType type = DebugType::地图信息;
    engine::Color textColor = engine::Color::white();
    int32_t fontSize = 35; // on a screen 1080 wide

    std::string Text() const;

protected:
    void onGui() override;
};

}
