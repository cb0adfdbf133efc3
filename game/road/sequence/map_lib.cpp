/*
 * Turns the text of a library into three parallel lists of ids, which the getters read by index.
 * Parsing happens at the first request, with an empty list as the sign that it is still to be
 * done, so the getters do not notice a later change of the text.
 */
#include "game/road/sequence/map_lib.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(MapLib, void,
         FIELDS(maps, info, mapIDs, obstacleIDs, decorationIDs)
             METHODS(GetMapID, GetObstacleID, GetDecorationID, Count, GetMapContentArray, ParseData))
DESCRIBE(MapLibCountry, void,
         FIELDS(countryName, skyboxName, sceneID, isChooseSkip, isModify, sceneBuildIDsArr))
DESCRIBE(LoadMapInfo, void, FIELDS(mapID, num))

void MapLib::ParseData() {
    const std::vector<std::string> entries = engine::split(maps, ",");
    // Sized beforehand so that the lists stay equally long after a bad entry: "3_1,x,3_3" gives
    // the maps 3, 0, 0.
    for (auto* ids : {&mapIDs, &obstacleIDs, &decorationIDs}) ids->assign(entries.size(), 0);
    for (size_t i = 0; i < entries.size(); ++i) {
        const std::vector<std::string> parts = engine::split(entries[i], "_");
        const auto map = engine::parseInt(parts[0]);
        const auto obstacle = parts.size() > 1 ? engine::parseInt(parts[1]) : std::nullopt;
        const auto decoration = parts.size() > 2 ? engine::parseInt(parts[2]) : 0;
        // Tests whether the parts could be read, not whether they are zero; a missing decoration
        // is a valid 0.
        if (!map || !obstacle || !decoration)
            return engine::logError(
                engine::str("\"", entries[i], "\" in \"", maps, "\" is no piece of road"));
        mapIDs[i] = *map;
        obstacleIDs[i] = *obstacle;
        decorationIDs[i] = *decoration;
    }
}

int32_t MapLib::GetMapID(int32_t index) {
    if (mapIDs.empty()) ParseData();
    return mapIDs.at(static_cast<size_t>(index));
}

int32_t MapLib::GetObstacleID(int32_t index) {
    if (obstacleIDs.empty()) ParseData();
    return obstacleIDs.at(static_cast<size_t>(index));
}

int32_t MapLib::GetDecorationID(int32_t index) {
    if (decorationIDs.empty()) ParseData();
    return decorationIDs.at(static_cast<size_t>(index));
}

int32_t MapLib::Count() {
    if (mapIDs.empty()) ParseData();
    return static_cast<int32_t>(mapIDs.size());
}

// Parses afresh on each call, so it does see a changed text. The path is fixed at 1, whatever an
// entry says.
std::vector<MapContent> MapLib::GetMapContentArray(float speed) {
    ParseData();
    std::vector<MapContent> result;
    for (size_t i = 0; i < mapIDs.size(); ++i)
        result.emplace_back(MapType::指定, mapIDs[i], obstacleIDs[i], speed, 0.0f, decorationIDs[i], 1,
                            false);
    return result;
}

}
