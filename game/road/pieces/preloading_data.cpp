/*
 * Describes the preloading records to the engine by field name, the last one holding lists of the
 * other two.
 */
#include "game/road/pieces/preloading_data.h"

namespace game {

DESCRIBE(PreloadingBuildData, void, FIELDS(buildName, count))
DESCRIBE(PreloadingObstacleData, void, FIELDS(obstacleID, count))
DESCRIBE(PreloadingData, void, FIELDS(subMapRandomIDs, buildDataList, obstacleDataList))

}
