#pragma once

#include "game/engine.h"
#include "game/road/types.h"

namespace game {

// A step of the road as the sequencer hands it out: which piece comes, and how it is dressed.
struct MapConfig {
    DESCRIBED(MapConfig)
    MapType type = MapType::指定;   // only 指定, 特殊 and 分叉路
    int32_t sceneID = 0, mapID = 0; // the piece; of a control step the code
    int32_t obstacleID = 0;         // plan, from 1; 0: none
    float speed = 0, pipeSpeed = 0; // of a control step a count and a chance
    int32_t decorationID = 0;       // plan, from 1; of a control step a second count
    int32_t pathID = 1;
    std::string info;          // of a fork the sequences: "1,2,-1"
    int32_t loop = 0;          // how often its list had run through
    bool distanceFlag = false; // counts for the distance of the run
    std::string key;           // saved once the story on the piece has been told

    MapConfig() = default;
    MapConfig(MapType type, int32_t sceneID, int32_t mapID, int32_t obstacleID, float speed, float pipeSpeed,
              int32_t loop, int32_t decorationID, int32_t pathID, std::string info, bool distanceFlag)
        : type(type), sceneID(sceneID), mapID(mapID), obstacleID(obstacleID), speed(speed),
          pipeSpeed(pipeSpeed), decorationID(decorationID), pathID(pathID), info(std::move(info)), loop(loop),
          distanceFlag(distanceFlag) {}
};

}
