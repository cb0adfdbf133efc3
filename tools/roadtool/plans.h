#pragma once

#include "tools/roadtool/source.h"

namespace roadtool {

// The plan with each thing placed along the first track. Others have some of them, mirrored.
std::shared_ptr<game::ObstacleGroupData> makePlan(game::SegmentSequence& segment, const RoadPlan& source,
                                                  bool isSwapped);

}
