#pragma once

#include "tools/roadtool/source.h"

namespace roadtool {

// The plan of that name with each thing placed along the first track. A minus before the name swaps left and
// right. Throws std::runtime_error for a name that isn't there.
std::shared_ptr<game::ObstacleGroupData> makePlan(game::SegmentSequence& segment,
                                                  const std::vector<RoadPlan>& plans, std::string name);

}
