#pragma once

#include "game/road/sequence/map_random.h"

namespace game {

// The other sequences of a level: for forks, track changes and the way back.
class MapRandomManager : public Component {
    DESCRIBED(MapRandomManager)
public:
    std::vector<Ref<MapRandom>> mapRandomList;

    // By index.
    MapRandom::MapRandomList GetMapRandomDict() const;
};

}
