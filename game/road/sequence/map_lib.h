#pragma once

#include "game/road/sequence/map_content.h"

namespace game {

// A library, a package, a group of packages or a build style.
struct MapLib {
    DESCRIBED(MapLib)
    // Of pieces "map_obstacles_decoration_path,…", the last two may lack; of packages or decorations "1,2,…".
    std::string maps = "3_1,3_2,3_3,3_4,3_5,3_15";
    std::string info = "地图库描述";
    std::vector<int32_t> mapIDs, obstacleIDs, decorationIDs; // taken from maps when first asked for

    int32_t GetMapID(int32_t index);
    int32_t GetObstacleID(int32_t index);
    int32_t GetDecorationID(int32_t index);
    int32_t Count();
    std::vector<MapContent> GetMapContentArray(float speed);
    void ParseData();
};

struct MapLibCountry {
    DESCRIBED(MapLibCountry)
    std::string countryName, skyboxName;
    int32_t sceneID = 1;
    bool isChooseSkip = false; // no choose roads
    bool isModify = false;
    std::vector<MapLib> sceneBuildIDsArr; // build styles
};

// A piece to build before the run.
struct LoadMapInfo {
    DESCRIBED(LoadMapInfo)
    int32_t mapID = 0;
    int32_t num = 0; // 2 when it can follow itself
};

}
