/*
 * Describes the fields of one map entry and of the group that holds several, with void where a
 * component names its base.
 */
#include "game/road/map_content.h"

#include "game/road/types.h"

namespace game {

DESCRIBE(MapContent, void,
         FIELDS(type, sceneIndex, mapIndex, mapID, obstacleID, decorationID, pathID, speed, speed2, pipeSpeed,
                info, commit, distanceFlag))
DESCRIBE(MapContentArr, void,
         FIELDS(mapContents, SceneID, useBuildStyle, buildStyleID, useSpeed2, showCommit))

}
