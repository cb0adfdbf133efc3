#pragma once

#include "game/track/data/segment.h"

#include <string>

namespace roadtool {

// Takes a picture of the piece as a runner sees it after `distance`. `sky` is a material's path.
bool takePicture(game::SegmentSequence& segment, float distance, const std::string& sky,
                 const std::string& file);

}
