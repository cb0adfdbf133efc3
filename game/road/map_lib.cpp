/*
 * Describes the map library and two small records used with it; for these two only fields are
 * listed, no methods.
 */
#include "game/road/map_lib.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(MapLib, void,
         FIELDS(maps, info, mapIDs, obstacleIDs, decorationIDs)
             METHODS(GetMapID, GetObstacleID, GetDecorationID, Count, GetMapContentArray, ParseData))
DESCRIBE(MapLibCountry, void,
         FIELDS(countryName, skyboxName, sceneID, isChooseSkip, isModify, sceneBuildIDsArr))
DESCRIBE(LoadMapInfo, void, FIELDS(mapID, num))

}
