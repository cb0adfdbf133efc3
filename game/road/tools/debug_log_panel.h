#pragma once

#include "game/road/tools/debug_map_info.h"

// Apart from the DebugLog that counts taps.
namespace game::panels {

// For developers: as DebugMapInfo, at the top and without the country.
class DebugLog : public Component {
    DESCRIBED(DebugLog)
public:
    using DebugType = DebugMapInfo::DebugType;

    DebugType type = DebugType::地图信息;

    std::string Text() const;

protected:
    void onGui() override;
};

}
