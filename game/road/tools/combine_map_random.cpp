/*
 * Joins the lists, libraries and packages of several sequences into one MapRandom. Combine adds up
 * the sizes, makes the new vectors at full length, and copies source by source into the places
 * that the three offsets mark. Steps name libraries and packages by number, so CopyMapContents
 * shifts those numbers by the same offsets.
 */
#include "game/road/tools/combine_map_random.h"

#include "engine/base/log.h"

namespace game {

DESCRIBE(CombineMapRandom, Component,
         FIELDS(mapRandoms, mapContentArrOffset, randomOffset, packageOffset) METHODS(Combine))

void CombineMapRandom::Combine() {
    // The offsets are fields and keep their values after a run; a second one would otherwise write
    // past the new vectors.
    mapContentArrOffset = randomOffset = packageOffset = 0;
    if (mapRandoms.empty()) return engine::logError("待合并的地图配置为空！");
    size_t lists = 0, libraries = 0, packages = 0;
    for (const Ref<MapRandom>& source : mapRandoms) {
        lists += source->mapContentArrList.size();
        libraries += source->mapLib.size();
        packages += source->mapPackage.size();
    }
    // The target may be one of the sources.
    std::vector<MapContentArr> newLists(lists);
    std::vector<MapLib> newLibraries(libraries), newPackages(packages);
    for (const Ref<MapRandom>& source : mapRandoms) {
        // All three copies come before the offsets move on, since the offsets mark where this
        // source begins.
        ConcatMapContentArr(source->mapContentArrList, newLists);
        ConcatMapLibs(source->mapLib, newLibraries, randomOffset);
        ConcatMapLibs(source->mapPackage, newPackages, packageOffset);
        mapContentArrOffset += static_cast<int32_t>(source->mapContentArrList.size());
        randomOffset += static_cast<int32_t>(source->mapLib.size());
        packageOffset += static_cast<int32_t>(source->mapPackage.size());
    }
    // A MapRandom already on the object is reused: these three vectors are replaced, its other
    // fields stay.
    MapRandom& target = object().getOrAdd<MapRandom>();
    target.mapContentArrList = std::move(newLists);
    target.mapLib = std::move(newLibraries);
    target.mapPackage = std::move(newPackages);
}

void CombineMapRandom::ConcatMapContentArr(const std::vector<MapContentArr>& source,
                                           std::vector<MapContentArr>& des) const {
    for (size_t i = 0; i < source.size(); ++i)
        CopyMapContents(source[i], des[static_cast<size_t>(mapContentArrOffset) + i]);
}

void CombineMapRandom::CopyMapContents(const MapContentArr& source, MapContentArr& des) const {
    des.SceneID = source.SceneID;
    for (const MapContent& step : source.mapContents) {
        int32_t id = step.mapID;
        // If the sources before hold 4 libraries, a draw from library 2 becomes one from library
        // 6. A 指定 step names the map itself and keeps its number.
        if (step.type == MapType::随机) id += randomOffset;
        if (step.type == MapType::打组) id += packageOffset;
        des.mapContents.emplace_back(step.type, id, step.obstacleID, step.speed, step.pipeSpeed, 1, 1, false);
    }
}

void CombineMapRandom::ConcatMapLibs(const std::vector<MapLib>& source, std::vector<MapLib>& des,
                                     int32_t offset) {
    for (size_t i = 0; i < source.size(); ++i) {
        MapLib& copy = des[static_cast<size_t>(offset) + i];
        copy.maps = source[i].maps;
        copy.info = source[i].info;
    }
}

}
