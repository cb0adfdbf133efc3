/*
 * Lists the fields that describe a road step, all except key.
 */
#include "game/road/sequence/map_config.h"

#include "game/road/types.h"

namespace game {

DESCRIBE(MapConfig, void,
         FIELDS(type, sceneID, mapID, obstacleID, speed, pipeSpeed, decorationID, pathID, info, loop,
                distanceFlag))

}
