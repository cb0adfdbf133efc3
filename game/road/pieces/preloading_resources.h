#pragma once

#include "game/engine.h"

namespace game {

class MapRandom;
struct PreloadingData;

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
    // Writes the file that says what a run of this sequence needs. `step` -1 takes all its lists, else that
    // one, from 0. Not while the game is playing.
    bool Calculate(Ref<MapRandom> mapRandom, const std::string& fileName, int32_t step, bool isBuildStatic);
    void ExportXML(const std::string& name, const PreloadingData& data) const;
};

}
