#pragma once

#include "game/engine.h"
#include "game/road/types.h"

namespace game {

// A step as it is authored. What mapID means, says the type: a map, library, package or group, or a code.
struct MapContent {
    DESCRIBED(MapContent)
    MapType type = MapType::指定;
    int32_t sceneIndex = 0, mapIndex = 0; // its place, from 1, for the preload generator
    int32_t mapID = 1, obstacleID = 1, decorationID = 1, pathID = 1;
    float speed = 0;
    float speed2 = 0; // once the list has run through, if that uses it
    float pipeSpeed = 0;
    std::string info;
    std::string commit; // a note for authors
    bool distanceFlag = false;

    MapContent() = default;
    MapContent(MapType type, int32_t mapID, int32_t obstacleID, float speed, float pipeSpeed,
               int32_t decorationID, int32_t pathID, bool distanceFlag)
        : type(type), mapID(mapID), obstacleID(obstacleID), decorationID(decorationID), pathID(pathID),
          speed(speed), pipeSpeed(pipeSpeed), distanceFlag(distanceFlag) {}
    // "A:3_1:20" map 3 with plan 1 at speed 20, "R:2:20" library 2, "Z:1:20" package 1, "Boss:3" three boss
    // steps.
    explicit MapContent(const std::string& text);
};

// The steps of a scene theme.
struct MapContentArr {
    DESCRIBED(MapContentArr)
    std::vector<MapContent> mapContents;
    int32_t SceneID = 1;        // the theme
    bool useBuildStyle = false; // the decorations come from a style of the country
    int32_t buildStyleID = 0;   // always this one; 0: one is drawn
    bool useSpeed2 = false, showCommit = false;
};

}
