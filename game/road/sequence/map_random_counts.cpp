/*
 * Answers questions about the authored lists without moving the place in them: how many pieces
 * they hold, where control steps sit, which themes occur and which pieces must be loaded. Steps
 * name libraries, packages and groups from 1, so lookups subtract one. For loading, GetAllMapID
 * and GetCurrentSceneMapID hand lists to GetMapContentMapIDS, which turns steps into map numbers
 * and passes them in road order to AddToMapDiction. That order matters, because
 * LoadMapInfoPreMapID carries the last map over to the next call.
 */
#include "game/core/log/tobrin_log.h"
#include "game/road/sequence/map_content.h"
#include "game/road/sequence/map_lib.h"
#include "game/road/sequence/map_random.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <algorithm>

// What a sequence holds, asked before a run.
namespace game {

namespace {

// Counts commas instead of splitting: "3_1,4_2,5_1" has two and gives 3. An empty text still
// counts as one entry.
int32_t entryCount(const MapLib& library) {
    return static_cast<int32_t>(std::ranges::count(library.maps, ',')) + 1;
}

std::vector<int32_t> numbersOf(const std::string& text) {
    std::vector<int32_t> result;
    for (const std::string& part : engine::split(text, ",")) result.push_back(engine::parseInt(part, 0));
    return result;
}

// The first number of each entry.
std::vector<int32_t> mapsOf(const MapLib& library) {
    // "12_3" gives 12. Without an underscore find returns npos, and substr then takes the whole
    // entry.
    std::vector<int32_t> result;
    for (const std::string& entry : engine::split(library.maps, ","))
        result.push_back(engine::parseInt(entry.substr(0, entry.find('_')), 0));
    return result;
}

// The steps that give one piece by themselves. The distance counts take only these, so flagged
// packages, groups and forks add nothing there.
bool isPiece(const MapContent& step) {
    return step.type == MapType::指定 || step.type == MapType::随机;
}

}

int32_t MapRandom::GetRoadCount(int32_t id) const {
    int32_t count = 0;
    // The id counts from 1; 0 or a number past the last list makes at() throw.
    for (const MapContent& step : mapContentArrList.at(static_cast<size_t>(id - 1)).mapContents) {
        switch (step.type) {
        case MapType::指定:
        case MapType::随机:
        case MapType::特殊:
        case MapType::分叉路:
            ++count;
            break;
        case MapType::打组:
            // A package number that is too high is logged and adds nothing, so the rest of the
            // list is still counted.
            if (step.mapID > static_cast<int32_t>(mapPackage.size()))
                engine::logError("打组ID超过组数量");
            else
                count += entryCount(mapPackage.at(static_cast<size_t>(step.mapID - 1)));
            break;
        case MapType::随机组:
            // For a group, maps holds package numbers from 1, not map entries, hence numbersOf and
            // not mapsOf.
            for (int32_t package : numbersOf(mapPackageIDsArr.at(static_cast<size_t>(step.mapID - 1)).maps))
                count += entryCount(mapPackage.at(static_cast<size_t>(package - 1)));
            break;
        }
    }
    TobrinLog::Log(engine::str("GetRoadCount:", count));
    return count;
}

int32_t MapRandom::GetDistanceRoadCount() const {
    int32_t count = 0;
    // The sum adds a bool, 1 for a flagged piece and 0 otherwise. With the flag of the whole
    // sequence off the answer is 0.
    if (isShowDistanceFlag)
        for (const MapContentArr& list : mapContentArrList)
            for (const MapContent& step : list.mapContents) count += step.distanceFlag && isPiece(step);
    return count;
}

int32_t MapRandom::GetDistanceRoadCount(int32_t specialID) const {
    int32_t count = 0;
    if (!isShowDistanceFlag) return count;
    for (const MapContentArr& list : mapContentArrList)
        for (const MapContent& step : list.mapContents) {
            // This test comes first, so a control step ends its list only if it carries
            // distanceFlag itself. The break leaves the inner loop alone: the next list is counted
            // from its start, and a list without that step is counted in full.
            if (!step.distanceFlag) continue;
            if (step.type == MapType::特殊 && step.mapID == specialID) break;
            count += isPiece(step);
        }
    return count;
}

std::vector<int32_t> MapRandom::GetSpecialRoadsIndex(int32_t sceneID,
                                                     const std::vector<int32_t>& specialIDs) const {
    std::vector<int32_t> result;
    int32_t position = 0;
    // Here the list is counted from 0, unlike in GetRoadCount and GetSceneMapCount.
    for (const MapContent& step : mapContentArrList.at(static_cast<size_t>(sceneID)).mapContents) {
        // A control step's speed says how many positions after its own it covers: speed 2 at
        // position 5 gives 5, 6 and 7. The test for i == 0 keeps the step's own position even when
        // speed is negative. Results are not cut at the end of the list, and overlapping steps
        // give duplicates.
        if (step.type == MapType::特殊 && std::ranges::find(specialIDs, step.mapID) != specialIDs.end())
            for (int32_t i = 0; i == 0 || static_cast<float>(i) <= step.speed; ++i)
                result.push_back(position + i);
        ++position;
    }
    return result;
}

std::vector<int32_t> MapRandom::GetAllSceneID() const {
    // One entry for each list, in their order, so a theme that two lists share comes twice.
    std::vector<int32_t> result;
    for (const MapContentArr& list : mapContentArrList) {
        TobrinLog::Log(list.SceneID);
        result.push_back(list.SceneID);
    }
    return result;
}

int32_t MapRandom::GetFirstSceneID() const {
    // Taken from CurrentList, not from the front of mapContentArrList.
    return CurrentList().SceneID;
}

int32_t MapRandom::GetSceneMapCount(int32_t sceneID) const {
    // A bad number is logged and gives 0, where GetRoadCount would throw. Steps are counted, not
    // pieces: a package of five is one.
    if (sceneID >= 1 && sceneID <= static_cast<int32_t>(mapContentArrList.size()))
        return static_cast<int32_t>(mapContentArrList[static_cast<size_t>(sceneID - 1)].mapContents.size());
    engine::logError(engine::str("sceneID：", sceneID, "无效！"));
    return 0;
}

void MapRandom::GetAllMapID(SceneMapList& sceneMapList, const MapRandomList& forkMapRandomList) {
    // Lists of the same theme add to the same entry of sceneMapList, and what the caller already
    // had in it stays.
    for (const MapContentArr& list : mapContentArrList)
        GetMapContentMapIDS(list, sceneMapList, forkMapRandomList);
}

void MapRandom::GetCurrentSceneMapID(SceneMapList& sceneMapList, const MapRandomList& forkMapRandomList) {
    // Only the current list is walked, but a fork in it still brings in all lists of the other
    // sequence.
    GetMapContentMapIDS(CurrentList(), sceneMapList, forkMapRandomList);
}

void MapRandom::GetMapContentMapIDS(const MapContentArr& list, SceneMapList& sceneMapList,
                                    const MapRandomList& forkMapRandomList) {
    sceneMapList[list.SceneID]; // also of a list without pieces
    const auto add = [&](int32_t map) { AddToMapDiction(sceneMapList[list.SceneID], map); };
    const auto libraryMaps = [&](const MapContent& step) {
        return mapsOf(mapLib.at(static_cast<size_t>(step.mapID - 1)));
    };
    const auto addPackage = [&](int32_t number) {
        std::ranges::for_each(mapsOf(mapPackage.at(static_cast<size_t>(number - 1))), add);
    };
    // The step just before, of whatever type, so a control step between two pieces parts them. It
    // starts empty for each list.
    const MapContent* before = nullptr;
    for (const MapContent& step : list.mapContents) {
        const bool isDrawnBefore = before && before->type == MapType::随机;
        switch (step.type) {
        case MapType::指定:
        case MapType::随机: {
            const std::vector<int32_t> maps =
                step.type == MapType::指定 ? std::vector{step.mapID} : libraryMaps(step);
            if (!isDrawnBefore) {
                std::ranges::for_each(maps, add);
                break;
            }
            // After a drawn step each map of its library may be the neighbour, so every pair is
            // tried. The previous map is set again before each add, because add overwrites it.
            // With the library "3_0,4_0" and then a fixed 4, the pair 3, 4 changes nothing and the
            // pair 4, 4 raises num to 2.
            for (int32_t previous : libraryMaps(*before))
                for (int32_t map : maps) {
                    LoadMapInfoPreMapID = previous;
                    add(map);
                }
            break;
        }
        case MapType::打组:
            addPackage(step.mapID);
            break;
        case MapType::随机组:
            std::ranges::for_each(numbersOf(mapPackageIDsArr.at(static_cast<size_t>(step.mapID - 1)).maps),
                                  addPackage);
            break;
        case MapType::分叉路:
            // The info of a fork lists keys of forkMapRandomList, and negative ones are skipped.
            // The other sequence adds to the same sceneMapList but keeps its own
            // LoadMapInfoPreMapID. No record is kept of sequences already entered, so forks must
            // not lead round in a circle.
            for (int32_t id : numbersOf(step.info)) {
                if (id < 0) continue;
                if (const Ref<MapRandom>* fork = forkMapRandomList.find(id))
                    (*fork)->GetAllMapID(sceneMapList, forkMapRandomList);
                else
                    engine::logError(engine::str("MapRandom id = ", id, "is not exist."));
            }
            break;
        case MapType::特殊:
            break;
        }
        before = &step;
    }
}

void MapRandom::AddToMapDiction(engine::OrderedMap<int32_t, LoadMapInfo>& maps, int32_t map) {
    // A new map starts with num 1, and only one that directly follows itself gets 2: 5, 7, 5
    // leaves 5 at 1, while 5, 5 and also 5, 5, 5 give 2. The previous map is not reset between
    // lists, so the end of one and the start of the next are neighbours too.
    if (LoadMapInfo* known = maps.find(map)) {
        if (map == LoadMapInfoPreMapID) known->num = 2;
    } else {
        maps[map] = {map, 1};
    }
    LoadMapInfoPreMapID = map;
}

}
