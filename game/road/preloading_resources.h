#pragma once

#include "game/engine.h"

namespace game {

class MapRandom;

struct MapRandomInfo {
    DESCRIBED(MapRandomInfo)
    Ref<MapRandom> mapRandom;
    bool buildStatic = true; // its buildings stand from the start
};

// The road's sequences, listed for what is loaded before a run.
class PreloadingResources : public Component {
    DESCRIBED(PreloadingResources)
public:
    std::vector<MapRandomInfo> mapRandomList;

    // Lists the sequences of its children anew.
    void AddMapRandomInfoOneKey();
};

}
