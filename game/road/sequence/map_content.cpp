/*
 * Describes authored steps and their lists, and builds a step from its short text form.
 */
#include "game/road/sequence/map_content.h"

#include "game/road/types.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(MapContent, void,
         FIELDS(type, sceneIndex, mapIndex, mapID, obstacleID, decorationID, pathID, speed, speed2, pipeSpeed,
                info, commit, distanceFlag))
DESCRIBE(MapContentArr, void,
         FIELDS(mapContents, SceneID, useBuildStyle, buildStyleID, useSpeed2, showCommit))

MapContent::MapContent(const std::string& text) {
    const std::vector<std::string> parts = engine::split(text, ":");
    // A part that is missing throws, while one that is no number becomes 0.
    const auto number = [&](size_t i) { return engine::parseFloat(parts.at(i), 0); };
    const std::string& kind = parts[0];
    // Fields that a kind does not mention keep their defaults, and an unknown kind leaves a plain
    // 指定 step with map 1 and speed 0.
    if (kind == "A") {
        const std::vector<std::string> ids = engine::split(parts.at(1), "_");
        mapID = engine::parseInt(ids[0], 0);
        obstacleID = engine::parseInt(ids.at(1), 0);
        speed = number(2);
    } else if (kind == "R" || kind == "Z") {
        type = kind == "R" ? MapType::随机 : MapType::打组;
        mapID = engine::parseInt(parts.at(1), 0);
        speed = number(2);
    } else if (kind == "Boss") {
        type = MapType::特殊;
        speed = number(1);
    }
}

}
