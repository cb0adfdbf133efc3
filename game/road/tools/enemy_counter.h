#pragma once

#include "game/road/sequence/map_random.h"

namespace game {

struct SegmentSequence;

// For authors: how many enemies the sequences of the PreloadingResources beside it send.
class EnemyCounter : public Component {
    DESCRIBED(EnemyCounter)
public:
    std::map<std::string, std::shared_ptr<SegmentSequence>> segmentList; // read so far; none: not to be had

    void PrintAllMapRandoms();
    // By enemy, in the order in which they come.
    engine::OrderedMap<int32_t, int32_t> PrintOneMapRandom(const MapRandom& mapRandom);
    // The lists taken as one; none and -1 past its end.
    static const MapContent* GetMapContent(const std::vector<MapContentArr>& mapContentArrList,
                                           int32_t& sceneID, int32_t index);
    std::shared_ptr<SegmentSequence> ReadSegment(int32_t sceneID, int32_t roadID);
};

}
