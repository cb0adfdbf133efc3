/*
 * Walks through lists of authored steps and hands out one finished step at a time. SceneID, from
 * 1, names the list and SceneMapId, from 0, the next step in it; ArrayMapId and RandomPackMapId
 * hold the place within a package while a single step yields several pieces. GetNextMapContent
 * first finds a list with a step left, going round from the last to the first, and TakeStep then
 * resolves libraries, packages and decorations and moves on. ResetMapRandom sets country, position
 * and style for a run.
 */
#include "game/road/sequence/map_random.h"

#include "game/road/sequence/map_config.h"
#include "game/road/sequence/map_content.h"
#include "game/road/sequence/map_lib.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"

#include <algorithm>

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

namespace {

std::vector<int32_t> toIds(const std::string& text) {
    std::vector<int32_t> ids;
    for (const std::string& part : engine::split(text, ",")) ids.push_back(engine::parseInt(part, 0));
    return ids;
}

}

MapRandom::MapRandom() : mapLib(1), mapPackage(1), mapPackageIDsArr(1) {
    mapLib[0].maps = "3_1,3_2,3_3,3_4,3_5,3_15", mapLib[0].info = "纯岩石";
    mapPackage[0].maps = "1_16,1_17", mapPackage[0].info = "连续螃蟹难";
    mapPackageIDsArr[0].maps = "1,2", mapPackageIDsArr[0].info = "连续螃蟹难";
}

void MapRandom::onFirstFrame() {
    self = this;
    if (!sceneLoopCount.empty()) return; // a run uses it already
    sceneLoopCount.assign(mapContentArrList.size(), 0);
    GoToStart();
}

void MapRandom::GoToStart() {
    if (!isDebug) SceneID = 1;
    // The debug range counts steps from 1, so a start at 3 means position 2.
    SceneMapId = isDebug ? std::max(mapContentStartID - 1, 0) : 0;
    ArrayMapId = 0;
    RandomPackMapId = -1;
}

// The country and the start position are set first, because the style is looked up by both.
void MapRandom::ResetMapRandom(int32_t country, int32_t styleID) {
    countryID = country;
    GoToStart();
    sceneLoopCount.assign(mapContentArrList.size(), 0);
    buildStyleIDs = GetBuildStyleIDs(styleID);
}

// Before a run has begun it is the first one.
const MapContentArr& MapRandom::CurrentList() const {
    return mapContentArrList.at(static_cast<size_t>(std::max(SceneID, 1) - 1));
}

int32_t& MapRandom::LoopCount() {
    // Lists added since the last reset get a count of 0, and the others keep theirs.
    sceneLoopCount.resize(mapContentArrList.size());
    return sceneLoopCount.at(static_cast<size_t>(SceneID - 1));
}

void MapRandom::GoToNextList(int32_t position) {
    // Counted before SceneID changes, since the round belongs to the list being left. The style is
    // fetched after the change, as it belongs to the new list.
    ++LoopCount();
    SceneMapId = position;
    ArrayMapId = 0;
    if (++SceneID > static_cast<int32_t>(mapContentArrList.size())) SceneID = 1;
    buildStyleIDs = GetBuildStyleIDs(0);
}

bool MapRandom::IsListOver() const {
    return SceneMapId < 0 || SceneMapId >= static_cast<int32_t>(CurrentList().mapContents.size());
}

bool MapRandom::GetNextMapContent1() {
    // The debug range includes its end: from 3 to 5 the positions 2, 3 and 4 are played, and 5
    // leads back to 2.
    if (isDebug && SceneMapId >= mapContentEndID) {
        ++LoopCount();
        ArrayMapId = 0;
        SceneMapId = mapContentStartID - 1;
    }
    if (!IsListOver()) return true;
    GoToNextList(0);
    // False means that the list has just been changed and may be empty itself, so the caller has
    // to ask again.
    return false;
}

bool MapRandom::GetNextMapData() {
    if (isDebug && SceneMapId >= mapContentEndID) {
        ArrayMapId = 0;
        SceneMapId = mapContentStartID - 1;
    }
    const MapData& window = m_dictMapData.at(m_typeMapData);
    // The upper limit lies outside the window. Behind it the next list is entered at the window's
    // start, which with a single list repeats the same steps.
    if (SceneMapId >= window.getSceneMapIdMin() && SceneMapId < window.getSceneMapIdMax() && !IsListOver())
        return true;
    GoToNextList(window.getSceneMapIdMin());
    return false;
}

std::shared_ptr<MapConfig> MapRandom::GetNextMapContent() {
    // One pass at most: all lists may be empty, or shorter than the window.
    for (size_t i = 0; i <= mapContentArrList.size(); ++i) {
        const bool hasStep = m_isMapData ? GetNextMapData() : GetNextMapContent1();
        if (hasStep) return TakeStep();
    }
    engine::logError(engine::str("The road sequence on ", object().path(), " has no step to give"));
    return nullptr;
}

std::shared_ptr<MapConfig> MapRandom::MakePiece(const MapContent& step, int32_t map, int32_t obstacles,
                                                int32_t decoration, int32_t path, bool isSpeed2Allowed) {
    const MapContentArr& list = CurrentList();
    // The second speed applies once this list has been run through, and only if the list asks for
    // it. Debugging and loop windows rule it out through the caller.
    const bool isSpeed2 = isSpeed2Allowed && list.useSpeed2 && LoopCount() >= 1;
    return std::make_shared<MapConfig>(MapType::指定, list.SceneID, map, obstacles,
                                       isSpeed2 ? step.speed2 : step.speed, step.pipeSpeed, LoopCount(),
                                       decoration, path, std::string(), step.distanceFlag);
}

std::shared_ptr<MapConfig> MapRandom::TakeStep() {
    mapIndexTable = CurrentList().mapContents;
    const MapContent& step = mapIndexTable[static_cast<size_t>(SceneMapId)];
    const bool isSpeed2Allowed = !isDebug && !m_isMapData;
    const auto piece = [&](int32_t decoration) {
        return MakePiece(step, GroundID, ObstaclesID, decoration, PathID, isSpeed2Allowed);
    };
    switch (step.type) {
    case MapType::指定: {
        // The style is looked up by SceneMapId, so this must happen before the position moves on.
        const int32_t decoration = StyleDecoration(step.decorationID);
        ++SceneMapId;
        return MakePiece(step, step.mapID, step.obstacleID, decoration, step.pathID, isSpeed2Allowed);
    }
    case MapType::随机: {
        const MapLib& library = mapLib.at(static_cast<size_t>(step.mapID - 1));
        m_mapLib = &library;
        const std::vector<std::string> entries = engine::split(library.maps, ",");
        roadStr = engine::random::pick(entries);
        ParseConfig(roadStr);
        const int32_t decoration = StyleDecoration(DecorationID);
        ++SceneMapId;
        return piece(decoration);
    }
    case MapType::打组:
        m_mapLib = &mapPackage.at(static_cast<size_t>(step.mapID - 1));
        // SceneMapId stays on this step until the package is used up, so each call yields its next
        // piece. The decoration comes from the package entry and not from the style.
        TakeFromPackage(*m_mapLib);
        return piece(DecorationID);
    case MapType::随机组: {
        const std::vector<int32_t> packages =
            toIds(mapPackageIDsArr.at(static_cast<size_t>(step.mapID - 1)).maps);
        // The drawn place in the group is kept until its package has ended; without that, each
        // piece could come from another package. In a group "1,2" place 1 means package 2.
        if (RandomPackMapId < 0) RandomPackMapId = engine::random::place(packages);
        const int32_t package = packages.at(static_cast<size_t>(RandomPackMapId));
        if (TakeFromPackage(mapPackage.at(static_cast<size_t>(package - 1)))) RandomPackMapId = -1;
        return piece(DecorationID);
    }
    case MapType::特殊:
    case MapType::分叉路:
        ++SceneMapId;
        // Here decorationID is passed on untouched, because a control step uses it as a count and
        // not as a plan.
        return std::make_shared<MapConfig>(step.type, CurrentList().SceneID, step.mapID, 0, step.speed,
                                           step.pipeSpeed, LoopCount(), step.decorationID, step.pathID,
                                           step.info, step.distanceFlag);
    }
    return nullptr;
}

bool MapRandom::TakeFromPackage(const MapLib& package) {
    const std::vector<std::string> entries = engine::split(package.maps, ",");
    ParseConfig(entries.at(static_cast<size_t>(ArrayMapId)));
    // For "1_16,1_17" the first call moves to entry 1 and returns false; the second reaches 2,
    // starts over at 0, goes to the next step and returns true.
    if (++ArrayMapId < static_cast<int32_t>(entries.size())) return false;
    ArrayMapId = 0;
    ++SceneMapId;
    return true;
}

// "3_5" gives map 3, obstacles 5, decoration 0 and path 1. A part that is no number gets its
// default without an error.
void MapRandom::ParseConfig(const std::string& entry) {
    const std::vector<std::string> parts = engine::split(entry, "_");
    const auto part = [&](size_t i, int32_t otherwise) {
        return i < parts.size() ? engine::parseInt(parts[i], otherwise) : otherwise;
    };
    GroundID = part(0, 0);
    ObstaclesID = part(1, 0);
    DecorationID = part(2, 0);
    PathID = part(3, 1);
}

// Entry n of the style dresses step n of the list. Where the style is shorter or empty, the step's
// own decoration holds.
int32_t MapRandom::StyleDecoration(int32_t otherwise) const {
    const auto position = static_cast<size_t>(SceneMapId);
    return position < buildStyleIDs.size() ? buildStyleIDs[position] : otherwise;
}

// Steps skipped beyond the end of a list are not carried over: the next list begins at its first
// step.
std::shared_ptr<MapConfig> MapRandom::SkipMap(int32_t skipNum) {
    SceneMapId += skipNum;
    return GetNextMapContent();
}

std::shared_ptr<MapConfig> MapRandom::GotoNewSceneAndMap(int32_t sceneId, int32_t mapId) {
    // Both numbers count from 1. A wrong one returns null before the position is touched.
    if (sceneId < 1 || sceneId > static_cast<int32_t>(mapContentArrList.size()) || mapId < 1) return nullptr;
    if (mapId > static_cast<int32_t>(mapContentArrList[static_cast<size_t>(sceneId - 1)].mapContents.size()))
        return nullptr;
    SceneMapId = mapId - 1;
    SceneID = sceneId;
    return GetNextMapContent();
}

std::vector<std::shared_ptr<MapConfig>> MapRandom::GetNextAllMapContents() {
    // Passes over finished and empty lists, at most one round. If all are empty, the access below
    // throws.
    for (size_t i = 0; i <= mapContentArrList.size() && IsListOver(); ++i) GoToNextList(0);
    const MapContent& step = CurrentList().mapContents.at(static_cast<size_t>(SceneMapId));
    std::vector<std::shared_ptr<MapConfig>> result;
    if (step.type == MapType::指定) {
        result.push_back(MakePiece(step, step.mapID, step.obstacleID, StyleDecoration(step.decorationID),
                                   step.pathID, true));
    } else if (step.type == MapType::随机) {
        m_mapLib = &mapLib.at(static_cast<size_t>(step.mapID - 1));
        for (const std::string& entry : engine::split(m_mapLib->maps, ",")) {
            ParseConfig(entry);
            result.push_back(
                MakePiece(step, GroundID, ObstaclesID, StyleDecoration(DecorationID), PathID, true));
        }
    } else {
        // Thrown before the position moves, so the sequence still stands on the unsuitable step.
        throw std::logic_error("只支持指定和随机类型");
    }
    ++SceneMapId;
    return result;
}

std::vector<int32_t> MapRandom::GetBuildStyleIDs(int32_t styleID) {
    return GetBuildStyleIDs(CurrentList(), countryID, styleID);
}

std::vector<int32_t> MapRandom::GetBuildStyleIDs(const MapContentArr& mapContentArr, int32_t country,
                                                 int32_t styleID) {
    // 0 stands for no style; the empty result then leaves the steps their own decorations.
    buildStyleId = 0;
    if (!mapContentArr.useBuildStyle) return {};
    const auto& styles = sceneBuildIDsCountryArr.at(static_cast<size_t>(country)).sceneBuildIDsArr;
    // A style fixed by the list goes before the one asked for, and only without either is one
    // drawn. Styles count from 1, so with four of them the draw is from 1 to 4.
    if (mapContentArr.buildStyleID > 0)
        buildStyleId = mapContentArr.buildStyleID;
    else if (styleID != 0)
        buildStyleId = styleID;
    else
        buildStyleId = engine::random::range(1, static_cast<int32_t>(styles.size()) + 1);
    return toIds(styles.at(static_cast<size_t>(buildStyleId - 1)).maps);
}

// Draws among all styles of the country, without regard to the one in use and without changing it.
// An unknown country, or one without styles, gives an empty list.
std::vector<int32_t> MapRandom::GetSceneBuildIDsCountryRandom(int32_t country) const {
    const auto at = static_cast<size_t>(country);
    if (at >= sceneBuildIDsCountryArr.size() || sceneBuildIDsCountryArr[at].sceneBuildIDsArr.empty())
        return {};
    const auto& styles = sceneBuildIDsCountryArr[at].sceneBuildIDsArr;
    return toIds(engine::random::pick(styles).maps);
}

void MapRandom::AddMapData(int32_t type, int32_t length) {
    // The marker has been taken already, so SceneMapId is the first step behind it. Only the first
    // window of a type is kept; passing the marker again changes nothing.
    m_dictMapData.try_emplace(type, MapData{type, SceneMapId, length});
}

void MapRandom::SetMapData(int32_t type) {
    m_typeMapData = type;
    // A type without a window switches back to the plain sequence, which keeps the lookup in
    // GetNextMapData from throwing.
    m_isMapData = m_dictMapData.contains(type);
}

// The position stays where it is and the windows are kept, so the plain sequence goes on from
// there and a window can be chosen again.
void MapRandom::SetMapDataFinish() {
    m_isMapData = false;
    m_typeMapData = -1;
}

}
