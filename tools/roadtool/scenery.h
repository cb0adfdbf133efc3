#pragma once

#include "tools/roadtool/source.h"

namespace roadtool {

// Of the middle line, in the piece's space.
game::TrackWaypoint placeAt(const game::TrackChunk& chunk, float distance);
// Along a track of the piece, from 0.
game::TrackWaypoint placeAt(game::SegmentSequence& segment, float distance, int32_t track = 0);

// What stands beside the tracks, as their styles and the piece say. Each plan of a piece differs, and stays
// the same from one making to the next.
std::shared_ptr<game::BuildGroupData> makeScenery(game::SegmentSequence& segment,
                                                  const std::vector<std::vector<const RoadStyle*>>& looks,
                                                  const RoadPiece& piece, int32_t plan);

}
