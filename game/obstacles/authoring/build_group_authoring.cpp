// What makes a building plan out of buildings that somebody placed under it, and back.
#include "game/obstacles/buildings/build_group.h"

#include "game/obstacles/buildings/build_component.h"
#include "game/obstacles/buildings/build_component_info.h"
#include "game/obstacles/buildings/build_group_transition.h"
#include "game/obstacles/buildings/build_hole_control.h"
#include "game/obstacles/buildings/build_info.h"
#include "game/obstacles/buildings/build_path_select.h"
#include "game/obstacles/motion/spline_obstacle_interpolator.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/triggers/dead_trigger.h"
#include "game/road/triggers/road_change_trigger.h"
#include "game/road/triggers/road_spline_trigger.h"
#include "game/track/data/building_records.h"
#include "game/track/mesh/authoring/data_serializable_array_behavior.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"
#include "game/track/mesh/baking/road_baking_receiver.h"

#include "engine/base/log.h"
#include "engine/physics/collider.h"
#include "engine/render/renderer.h"

#include <algorithm>

namespace game {

// A child is a building unless it is a listed dead zone or blocking box, or carries a road
// trigger. Dead zones and boxes are known only by the group's own lists, so one that isn't listed
// there counts as a building.
bool BuildGroup::CheckBuild(Ref<SceneObject> obj) const {
    const auto isOf = [&](const auto& triggers) {
        return std::ranges::any_of(triggers, [&](const auto& t) { return t && &t->object() == obj.get(); });
    };
    return !isOf(deadZone) && std::ranges::find(boxCollider, obj) == boxCollider.end() &&
           !obj->get<RoadChangeTrigger>() && !obj->get<RoadSplineTrigger>();
}

bool BuildGroup::CheckBuilds() const {
    return std::ranges::any_of(object().children(), [&](SceneObject* child) { return CheckBuild(child); });
}

// True for a group without children too, as all_of is on an empty range.
bool BuildGroup::CheckBuildGroup() const {
    return std::ranges::all_of(object().children(), [](SceneObject* c) { return c->get<DeadTrigger>(); });
}

void BuildGroup::SerializeBuilds() {
    // Recording destroys the buildings, so a second call finds none left. Without this test it
    // would clear the lists and lose the plan; with it, the lists stay and are just copied to the
    // proxy again.
    if (CheckBuilds()) {
        buildPathSelect.clear();
        buildHoleControl.clear();
        buildList.clear();
        // Path pieces go first and hole pieces next, each destroyed once it is recorded.
        // CheckBuild doesn't tell them from plain buildings, so if they were still there in the
        // last loop they would land in buildList as well.
        for (SceneObject* child : object().children())
            if (const BuildPathSelect* path = child->getBelow<BuildPathSelect>(true)) {
                auto& data = buildPathSelect.emplace_back(std::make_shared<BuildPathSelectData>());
                // The path component may sit deeper down, but the place recorded is that of the
                // direct child, since that is what gets put back.
                capturePlace(*data, *child);
                data->pathId = path->pathId;
                engine::destroyNow(child);
            }
        for (SceneObject* child : object().children())
            if (const BuildHoleControl* holes = child->get<BuildHoleControl>()) {
                buildHoleControl.push_back(holes->Serialize());
                engine::destroyNow(child);
            }
        for (SceneObject* child : object().children()) {
            if (!CheckBuild(child)) continue;
            auto& info = buildList.emplace_back(std::make_shared<BuildInfo>());
            capturePlace(*info, *child);
            // Without a BuildComponent, buildCompInfo stays null, and DeserializeBulids then
            // leaves the new building's component as it came.
            if (const BuildComponent* life = child->get<BuildComponent>()) {
                info->buildCompInfo = std::make_shared<BuildComponentInfo>();
                life->Serialize(*info->buildCompInfo);
            }
            engine::destroyNow(child);
        }
    }
    TransBuildGroupData(object().get<DataSerializableProxyBehavior>());
}

void BuildGroup::TransBuildGroupData(Ref<DataSerializableProxyBehavior> target) {
    // A group without a proxy is passed over silently; a proxy that holds some other kind of data
    // is logged.
    if (!target) return;
    const auto data = std::dynamic_pointer_cast<BuildGroupData>(target->GetDataSerializable());
    if (!data) return engine::logError(object().path() + " holds no building plan");
    // Empties the target list and gives each source a new record, which trans fills. The plan's
    // lists therefore have the order and length of the group's, and repeated calls don't pile up
    // entries.
    const auto capture = []<class T>(Records<T>& records, const auto& sources, auto trans) {
        records.clear();
        for (const auto& source : sources) trans(*records.emplace_back(std::make_shared<T>()), source);
    };
    using To = BuildGroupTransition;
    data->buildStyle = static_cast<int32_t>(curBuildSyle);
    capture(data->buildList, buildList,
            [](auto& to, const auto& info) { To::TransBuildInfoData(to, *info); });
    capture(data->deadZone, deadZone, To::TransDeadTriggerData);
    capture(data->boxCollider, boxCollider, To::TransBoxColliderData);
    // Road triggers are looked up afresh among the direct children, while dead zones and boxes
    // come from lists that the Create methods extend. A road trigger added by hand is thus picked
    // up without being registered.
    roadChange.clear();
    roadSpline.clear();
    for (SceneObject* child : object().children()) {
        if (auto change = child->get<RoadChangeTrigger>()) roadChange.emplace_back(change);
        if (auto spline = child->get<RoadSplineTrigger>()) roadSpline.emplace_back(spline);
    }
    capture(data->roadChange, roadChange, To::TransRoadChangeData);
    data->roadSpline.clear();
    for (const auto& spline : roadSpline) data->roadSpline.push_back(spline->Serialize());
    const auto copy = [](auto& to, const auto& from) { to = *from; };
    capture(data->buildPathSelect, buildPathSelect, copy);
    capture(data->buildHoleControl, buildHoleControl, copy);
}

void BuildGroup::TransBuildGroup() {
    const auto proxy = object().get<DataSerializableProxyBehavior>();
    if (proxy) CreateBuildGroup(std::dynamic_pointer_cast<BuildGroupData>(proxy->GetDataSerializable()));
}

void BuildGroup::DeserializeBulids() {
    // Buildings already standing under the group are left alone, so calling this twice doesn't
    // double them.
    if (CheckBuilds()) return;
    ApplyRoadLight();
    const auto place = [&](const auto& data) -> Ref<SceneObject> {
        const Ref<SpawnManager> pools = SpawnManager::Instance();
        const Ref<SceneObject> build = pools ? pools->GetBuildObjectInEdit(data.buildName) : nullptr;
        // No pool manager or no object of that name gives null, and the callers skip that entry
        // and go on with the next.
        if (!build) return nullptr;
        // Parent first: the recorded values are local to this group and would mean something else
        // under another parent.
        build->setParent(&object(), false);
        build->setLocalPosition(data.localPosition);
        build->setLocalEulerAngles(data.localRotation);
        build->setLocalScale(data.localScale);
        return build;
    };
    for (const auto& data : buildPathSelect)
        if (const auto build = place(*data))
            if (auto path = build->getBelow<BuildPathSelect>(true)) path->pathId = data->pathId;
    for (const auto& data : buildHoleControl)
        if (const auto build = place(*data))
            if (auto holes = build->get<BuildHoleControl>()) holes->SetHideHoles(data->hideHolesIndex);
    for (const auto& info : buildList) {
        engine::logGame("创建装饰方案位置111");
        const auto build = place(*info);
        auto life = build ? build->get<BuildComponent>() : nullptr;
        if (life && info->buildCompInfo) life->Deserialize(*info->buildCompInfo);
    }
}

// As it was when the piece was lit with this plan.
void BuildGroup::ApplyRoadLight() {
    const SceneObject* list = object().parent();
    // The road is the grandparent where there is one, otherwise the parent. Its child "model"
    // holds the renderers to be lit.
    SceneObject* road = list && list->parent() ? list->parent() : object().parent();
    const auto model = road ? road->child("model") : nullptr;
    if (!model) return;
    const Ref<RoadBakingReceiver> baking = RoadBakingReceiver::Instance();
    const int32_t number = DataSerializableArrayBehavior::NumberOf(object().name());
    roadBakingData = baking ? baking->GetRoadBakingData(road->name(), number) : nullptr;
    size_t i = 0;
    for (engine::MeshRenderer* renderer : model->getAllBelow<engine::MeshRenderer>()) {
        // Renderers and baked records are matched by order alone, so the order under the model
        // must be the one used for baking. With three renderers and two records, the first two get
        // theirs and the third gets the default index, keeping its own scale and offset.
        const bool isLit = roadBakingData && i < roadBakingData->roadBakingData.size();
        const LightmapBakingData light = isLit ? *roadBakingData->roadBakingData[i] : LightmapBakingData();
        renderer->lightmapIndex = light.lightmapIndex;
        if (isLit) renderer->lightmapScaleOffset = light.lightmapTilingOffset;
        ++i;
    }
}

// The renderers here need no marks for what stands still.
void BuildGroup::ResetStaticMode(Ref<SceneObject>) {}

// ---------------------------------------------------------------- what belongs to the scenery, unseen

SceneObject& BuildGroup::AddVolume(const char* name, const char* layer, bool isTrigger) {
    // Makes the volume a child of this group with a box collider, so the capture loops over the
    // children meet it. The callers add what gives it a meaning.
    SceneObject& volume = SceneObject::create(name, &object());
    volume.setLayer(layer);
    volume.add<engine::BoxCollider>().setTrigger(isTrigger);
    return volume;
}

void BuildGroup::CreateDeadZone() {
    SceneObject& zone = AddVolume("死亡陷阱", "Obstacle", true);
    zone.setTag("Dead");
    // Listed at once, as CheckBuild goes by this list; otherwise SerializeBuilds would record the
    // zone as a building and destroy it.
    deadZone.emplace_back(&zone.add<DeadTrigger>());
}

void BuildGroup::CreateCollision() {
    // A solid box, not a trigger. It is listed for the same reason as the dead zone.
    boxCollider.emplace_back(&AddVolume("阻挡框", "Ground", false));
}

void BuildGroup::CreateRoadChangeTrigger() {
    // Needs no list: CheckBuild knows it by its component, and TransBuildGroupData finds it among
    // the children.
    AddVolume("变道触发器", "Obstacle", true).add<RoadChangeTrigger>();
}

void BuildGroup::CreateRoadSplineTrigger() {
    SceneObject& guide = AddVolume("道路引导", "Obstacle", true);
    guide.add<SplineObstacleInterpolator>();
    guide.add<RoadSplineTrigger>();
}

void BuildGroup::CreateFishPushTirgger() {
    AddVolume("鱼群推送", "Obstacle", true);
}

}
