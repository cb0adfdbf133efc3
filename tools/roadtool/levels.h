#pragma once

#include "tools/roadtool/source.h"

namespace roadtool {

// Its roads, but for those of its ending. Throws std::runtime_error for a road that isn't there.
std::vector<RoadPiece> piecesOf(const RoadLevel& level, const std::vector<RoadPiece>& all);

// A template with the libraries of endless runs, and with the sequence of each level as a child.
// Managers/GroundManager is based on it.
std::string writeLevels(const std::vector<RoadSource>& roads);

}
