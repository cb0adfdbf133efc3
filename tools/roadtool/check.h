#pragma once

#include "game/track/data/segment.h"

#include <string>
#include <vector>

namespace roadtool {

// One line about a piece, and what would break or look broken in the game.
struct Report {
    std::string summary;
    std::vector<std::string> problems;
};

Report check(game::SegmentSequence& segment);

}
