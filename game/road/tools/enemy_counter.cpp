/*
 * Tallies the enemies of authored sequences and logs one line for each sequence.
 * PrintAllMapRandoms takes the sequences from the PreloadingResources on the same object and hands
 * them to PrintOneMapRandom one by one. That treats the lists of a sequence as a single run of
 * steps, reads the road of each 指定 step and counts the enemies in the obstacle plan the step
 * names. Roads stay in segmentList, so a road used by several steps or sequences is loaded once.
 */
#include "game/road/tools/enemy_counter.h"

#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/preloading_resources.h"
#include "game/track/data/enemy_records.h"
#include "game/track/data/obstacle_records.h"
#include "game/track/data/segment.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game {

using engine::logError;
using engine::str;

DESCRIBE(EnemyCounter, Component, METHODS(PrintAllMapRandoms))

void EnemyCounter::PrintAllMapRandoms() {
    for (const MapRandomInfo& info : object().get<PreloadingResources>()->mapRandomList) {
        std::string line = info.mapRandom->object().name() + "怪物个数: ";
        int32_t total = 0;
        for (const auto& [id, count] : PrintOneMapRandom(*info.mapRandom)) {
            line += str(id, " -- ", count, " | ");
            total += count;
        }
        logError(str(line, "总数 -- ", total));
    }
}

engine::OrderedMap<int32_t, int32_t> EnemyCounter::PrintOneMapRandom(const MapRandom& mapRandom) {
    engine::OrderedMap<int32_t, int32_t> counts;
    int32_t sceneID = 0;
    // GetMapContent also sets sceneID, which the road's name below is made of. No step means the
    // end of the last list.
    for (int32_t i = 0; const MapContent* step = GetMapContent(mapRandom.mapContentArrList, sceneID, i);
         ++i) {
        if (step->type == MapType::特殊) continue;
        if (step->type != MapType::指定) {
            logError(str(step->type, "未统计"));
            continue;
        }
        // The road is read before the plan is looked at, so a missing one is logged even where the
        // step has no obstacles. Where it has some, it ends the tally.
        const auto segment = ReadSegment(sceneID, step->mapID);
        if (step->obstacleID == 0) continue;
        if (!segment) throw std::runtime_error("a segment is missing");
        if (step->obstacleID > static_cast<int32_t>(segment->obstacles.size())) {
            logError(str("Road_", sceneID, "_", step->mapID, "没有障碍方案", step->obstacleID));
            continue;
        }
        for (const auto& enemy : segment->obstacles.at(static_cast<size_t>(step->obstacleID - 1))->enemys)
            ++counts[enemy->enemyId];
    }
    return counts;
}

const MapContent* EnemyCounter::GetMapContent(const std::vector<MapContentArr>& mapContentArrList,
                                              int32_t& sceneID, int32_t index) {
    for (const MapContentArr& list : mapContentArrList) {
        const auto count = static_cast<int32_t>(list.mapContents.size());
        // With lists of 3 and 4 steps, index 5 passes the first list, becomes 2 and gives the
        // third step of the second.
        if (index < count) {
            sceneID = list.SceneID;
            return &list.mapContents[static_cast<size_t>(index)];
        }
        index -= count;
    }
    sceneID = -1;
    return nullptr;
}

std::shared_ptr<SegmentSequence> EnemyCounter::ReadSegment(int32_t sceneID, int32_t roadID) {
    const std::string name = str("Road_", sceneID, "_", roadID);
    const auto known = segmentList.find(name);
    if (known != segmentList.end()) return known->second;
    const auto segment = AssetManager::LoadRoadSystemSegment(name);
    const auto sequence = std::dynamic_pointer_cast<SegmentSequence>(segment);
    if (!segment)
        logError(name + "不存在");
    else if (!sequence)
        logError(name + "类型与SegmentSequence类型不匹配");
    // A failed read is kept too, as null, so its error is logged once per road.
    return segmentList[name] = sequence;
}

}
