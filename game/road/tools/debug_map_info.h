#pragma once

#include "game/engine.h"

namespace game {

class Ground;

// For developers: the pieces that are laid, or how far the run has come.
class DebugMapInfo : public Component {
    DESCRIBED(DebugMapInfo)
public:
    enum class DebugType : int32_t { 地图信息, 奔跑距离 };

    DebugType type = DebugType::地图信息;
    engine::Color textColor = engine::Color::white();
    int32_t fontSize = 35; // on a screen 1080 wide

    std::string Text() const;
    static std::string Distance();
    // A line for it and for each of its neighbours.
    static std::string Pieces(const Ref<Ground>& current);
    // Letters are measured on a screen 1080 wide.
    static void Draw(const std::string& text, int32_t letters, bool isOnTop);

protected:
    void onGui() override;
};
ENUM_NAMES(DebugMapInfo::DebugType)

}
