/*
 * Describes the random map picker, fills its three map lists with one default entry each and looks
 * up the scene of the current entry.
 */
#include "game/road/map_random.h"

#include "game/road/map_content.h"
#include "game/road/map_lib.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(MapRandom, Component,
         FIELDS(sceneNum, mapContentArrList, mapLib, mapPackage, mapPackageIDsArr, sceneBuildIDsCountryArr,
                SceneID, countryID, GroundID, ObstaclesID, DecorationID, PathID, SceneMapId, ArrayMapId,
                RandomPackMapId, sceneLoopCount, buildStyleId, roadStr, buildStyleIDs, isDebug,
                isShowDecorationID, isShowPathID, mapContentStartID, mapContentEndID, isShowDistanceFlag,
                m_typeMapData, m_isMapData, LoadMapInfoPreMapID)
             METHODS(ResetMapRandom, GetNextMapContent, SkipMap, GotoNewSceneAndMap, GetNextAllMapContents,
                     GetSceneBuildIDsCountryRandom, GetRoadCount, GetAllSceneID, GetFirstSceneID,
                     GetSceneMapID, GetSceneMapCount, AddMapData, SetMapData, SetMapDataFinish))

MapRandom::MapRandom() : mapLib(1), mapPackage(1), mapPackageIDsArr(1) {
    // The initializer list has already given each list one element, so index 0 is valid here. The
    // maps text separates its entries by commas, and info is a readable note on them.
    mapLib[0].maps = "3_1,3_2,3_3,3_4,3_5,3_15", mapLib[0].info = "纯岩石";
    mapPackage[0].maps = "1_16,1_17", mapPackage[0].info = "连续螃蟹难";
    mapPackageIDsArr[0].maps = "1,2", mapPackageIDsArr[0].info = "连续螃蟹难";
}

int32_t MapRandom::GetFirstSceneID() const {
    // The component's own SceneID counts from 1: a value of 1 reads entry 0, and the entry's
    // SceneID is returned. Zero would turn into a huge index, so it must be set to a valid place
    // first.
    return mapContentArrList.at(static_cast<size_t>(SceneID - 1)).SceneID;
}

}
