/*
 * Collects the light map index and tiling of each renderer in the road pieces placed below this
 * object, and answers lookups by piece name and build id. SaveData empties the store, then reads
 * and destroys the pieces one after another. The records hold no renderer names: only their order
 * links them to renderers, so whoever applies them must walk the objects in the same order.
 */
#include "game/track/mesh/baking/road_baking_receiver.h"

#include "game/track/mesh/authoring/data_serializable_array_behavior.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"
#include "game/track/mesh/baking/road_baking_tools.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/renderer.h"

#include <algorithm>

namespace game {

DESCRIBE(RoadBakingReceiver, Component, METHODS(SaveData, ClearData))

namespace {

template <class T> Records<LightmapBakingData> lightOf(SceneObject& root) {
    Records<LightmapBakingData> records;
    for (const T* renderer : root.getAllBelow<T>()) {
        auto& record = records.emplace_back(std::make_shared<LightmapBakingData>());
        record->lightmapIndex = renderer->lightmapIndex;
        record->lightmapTilingOffset = renderer->lightmapScaleOffset;
    }
    return records;
}

// Gives the first record with this id, or null.
std::shared_ptr<RoadBakingData> find(const Records<RoadBakingData>& list, int32_t buildId) {
    const auto found = std::ranges::find(list, buildId, [](const auto& record) { return record->buildId; });
    return found == list.end() ? nullptr : *found;
}

}

Ref<RoadBakingReceiver> RoadBakingReceiver::Instance() {
    // Searched for only while no instance is known. If there is no "Baking" object, the result is
    // empty and the next call looks again.
    if (!instance)
        if (const SceneObject* baking = SceneObject::find("Baking"))
            instance = baking->get<RoadBakingReceiver>();
    return instance;
}

void RoadBakingReceiver::SaveData() {
    ClearData();
    // Each pass destroys the first child, also after a duplicate, and that is what ends the loop.
    while (object().childCount() > 0) {
        const Ref<SceneObject> road = object().child(0);
        const int32_t buildId = road->get<RoadBakingTools>()->buildId;
        auto& list = roadBakingDic[road->name()];
        // The store was emptied above, so a clash means two pieces of the same name and id in this
        // run. The first one is kept.
        if (CheckBakingExist(list, buildId)) {
            engine::logError(engine::str(road->name(), "的第", buildId, "个装饰已存在，忽略"));
        } else {
            auto& record = list.emplace_back(std::make_shared<RoadBakingData>());
            record->buildId = buildId;
            record->roadBakingData = GetRoadBakingData(*road);
            const auto plans =
                road->child("Builds")->get<DataSerializableArrayBehavior>()->GetSortedProxies();
            // The id is also the index among the sorted plans: id 2 takes the third.
            record->buildBakingData = GetBuildBakingData(plans.at(static_cast<size_t>(buildId))->object());
        }
        // Last, since everything above still reads from the piece.
        engine::destroyNow(road);
    }
}

Records<LightmapBakingData> RoadBakingReceiver::GetRoadBakingData(SceneObject& road) {
    return lightOf<engine::MeshRenderer>(*road.child("model"));
}

Records<LightmapBakingArrayData> RoadBakingReceiver::GetBuildBakingData(SceneObject& build) {
    Records<LightmapBakingArrayData> records;
    // A building without renderers gets no record, so indices count only those that have some:
    // with 2, 0 and 1 renderers, the third building is at index 1.
    for (SceneObject* child : build.children())
        if (auto light = lightOf<engine::Renderer>(*child); !light.empty())
            records.emplace_back(std::make_shared<LightmapBakingArrayData>())->lightmapBakingData =
                std::move(light);
    return records;
}

bool RoadBakingReceiver::CheckBakingExist(const Records<RoadBakingData>& list, int32_t buildId) {
    return find(list, buildId) != nullptr;
}

std::shared_ptr<RoadBakingData> RoadBakingReceiver::GetRoadBakingData(const std::string& roadName,
                                                                      int32_t buildId) const {
    // Uses find, so asking for an unknown piece adds no empty list. An unknown name and an unknown
    // id both give null.
    const auto list = roadBakingDic.find(roadName);
    return list == roadBakingDic.end() ? nullptr : find(list->second, buildId);
}

}
