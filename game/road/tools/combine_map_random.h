#pragma once

#include "game/road/sequence/map_random.h"

namespace game {

// For authors: puts several sequences into the one on its own object.
class CombineMapRandom : public Component {
    DESCRIBED(CombineMapRandom)
public:
    std::vector<Ref<MapRandom>> mapRandoms;
    int32_t mapContentArrOffset = 0, randomOffset = 0, packageOffset = 0; // copied so far

    void Combine();

private:
    void ConcatMapContentArr(const std::vector<MapContentArr>& source, std::vector<MapContentArr>& des) const;
    void CopyMapContents(const MapContentArr& source, MapContentArr& des) const;
    static void ConcatMapLibs(const std::vector<MapLib>& source, std::vector<MapLib>& des, int32_t offset);
};

}
