/*
 * Turns a stored plan into triggers, colliders and pooled buildings. CreateBuildGroup makes the
 * triggers and colliders at once but only keeps the record; Init later copies its buildings into
 * working lists and sizes the slots. From then on ShowBuild fills the slots in one go, or onFrame
 * shows and retires buildings singly as the player moves. Both go through EachSlot, which pairs
 * records with slots purely by position, so the three lists must keep their lengths after Init.
 */
#include "game/obstacles/buildings/build_group.h"

#include "game/obstacles/buildings/build_component.h"
#include "game/obstacles/buildings/build_component_info.h"
#include "game/obstacles/buildings/build_group_transition.h"
#include "game/obstacles/buildings/build_hole_control.h"
#include "game/obstacles/buildings/build_info.h"
#include "game/obstacles/buildings/build_path_select.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/road_below.h"
#include "game/road/travel/time_travel_entrance_group.h"
#include "game/road/triggers/dead_trigger.h"
#include "game/road/triggers/road_change_trigger.h"
#include "game/road/triggers/road_spline_trigger.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/running_level.h"
#include "game/track/data/building_records.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"

namespace game {

DESCRIBE(BuildGroup, Component,
         FIELDS(buildList, builds, deadZone, boxCollider, roadChange, roadSpline, buildPathSelect,
                timeTravelEntranceGroup, buildHoleControl, curBuildSyle, buildLoadType, combines)
             METHODS(Init, IsBuildLoadStatic, ShowBuild, ShowBuildInRunning, HideBuildInRunning, DestroyBuild,
                     TransBuildGroup, SerializeBuilds, DeserializeBulids, CheckBuilds, CheckBuildGroup,
                     CreateDeadZone, CreateCollision, CreateRoadChangeTrigger, CreateRoadSplineTrigger,
                     CreateFishPushTirgger, DestroyBuildExcept, ResetStaticMode, TransBuildGroupData,
                     CheckBuild))

static constexpr float showDistance = 200, hideDistance = 50;
// There is no lower bound on showAhead, so in a chase a place behind the runner counts as near
// too.
static constexpr float showAhead = 50, hideBehind = 200; // when something chases the runner

// Signed distance along the runner's facing; sideways offset drops out. With the runner at z 100
// facing +z, a place at z 130 and x 40 gives 30, one at z 80 gives -20. PlayerControl must exist,
// which onFrame checks first.
static float wayAhead(Vector3 position) {
    const SceneObject& runner = PlayerControl::Instance()->object();
    return dot(runner.forward(), position - runner.position());
}

// Left squared to spare the root, so callers compare it with squared limits.
static float squaredDistance(Vector3 position) {
    return (position - PlayerControl::Instance()->object().position()).lengthSquared();
}

// ---------------------------------------------------------------- the plan

void BuildGroup::onWake() {
    const Ref<GroundManager> road = GroundManager::Instance();
    if (road && road->settingBuildStyle != BuildStyle::None) curBuildSyle = road->settingBuildStyle;
}

// A null record changes nothing. Otherwise the record's style replaces whatever onWake had chosen.
void BuildGroup::CreateBuildGroup(std::shared_ptr<const BuildGroupData> data) {
    if (!data) return;
    curBuildSyle = static_cast<BuildStyle>(data->buildStyle);
    const auto create = [&](const std::string& name) -> SceneObject& {
        return SceneObject::create(name, &object());
    };
    deadZone.clear();
    for (const auto& zone : data->deadZone) {
        // The trigger component has to exist first, because the transition reaches the object
        // through it and then adds the box.
        deadZone.emplace_back(&create(zone->name).add<DeadTrigger>());
        BuildGroupTransition::TransDeadTriggerInfo(deadZone.back(), *zone);
    }
    boxCollider.clear();
    for (const auto& box : data->boxCollider) {
        boxCollider.emplace_back(&create(box->name));
        BuildGroupTransition::TransBoxColliderInfo(boxCollider.back(), *box);
    }
    roadChange.clear();
    for (const auto& change : data->roadChange) {
        roadChange.emplace_back(&create("变道触发器").add<RoadChangeTrigger>());
        BuildGroupTransition::TransRoadChangeInfo(roadChange.back(), *change);
    }
    roadSpline.clear();
    for (const auto& spline : data->roadSpline) {
        roadSpline.emplace_back(&create("道路引导").add<RoadSplineTrigger>());
        roadSpline.back()->Deserialize(*spline, &object());
    }
    // Moved last, since the loops above still read from data. The buildings wait in it for Init.
    stored = std::move(data);
}

// Makes the plan's own copies, because the shared record is const while isSpawned and isHide
// change during a run.
void BuildGroup::TakeRecords(const BuildGroupData& data) {
    buildList.clear();
    for (const auto& build : data.buildList)
        BuildGroupTransition::TransBuildInfo(*buildList.emplace_back(std::make_shared<BuildInfo>()), *build);
    const auto copy = []<class T>(const Records<T>& records) {
        Records<T> copies;
        for (const auto& record : records) {
            copies.push_back(std::make_shared<T>(*record));
            // Both flags start false whatever the record holds, so Update treats each building as
            // not yet shown.
            copies.back()->isSpawned = copies.back()->isHide = false;
        }
        return copies;
    };
    buildPathSelect = copy(data.buildPathSelect);
    buildHoleControl = copy(data.buildHoleControl);
}

// Only the first call finds a stored record; later ones keep the lists and just empty the slots.
// Call DestroyBuild before a repeat, since assign drops the references without returning buildings
// to the pool. With 2 paths, 1 hole record and 5 buildings there are 8 slots, and buildList begins
// at slot 3.
void BuildGroup::Init(BuildLoadType loadType) {
    if (stored) TakeRecords(*std::exchange(stored, nullptr));
    builds.assign(buildPathSelect.size() + buildHoleControl.size() + buildList.size(), {});
    buildLoadType = loadType;
    frames = 0;
}

bool BuildGroup::IsBuildLoadStatic() const {
    return buildLoadType == BuildLoadType::仅允许静态加载;
}

// The visitor receives three record types, so it must be generic. Before Init there are no slots
// and nothing is visited; at() throws if the lists have outgrown the slots.
template <class Visit> void BuildGroup::EachSlot(Visit visit) {
    if (builds.empty()) return;
    size_t slot = 0;
    for (const auto& data : buildPathSelect) visit(*data, builds.at(slot++));
    for (const auto& data : buildHoleControl) visit(*data, builds.at(slot++));
    for (const auto& info : buildList) visit(*info, builds.at(slot++));
}

// ---------------------------------------------------------------- buildings come and go

template <class Data> Ref<SceneObject> BuildGroup::Place(const Data& data) {
    // Null when there is no pool manager or it has no such building; callers then leave the slot
    // empty.
    const Ref<SpawnManager> pools = SpawnManager::Instance();
    const Ref<SceneObject> build = pools ? pools->GetBuildObjectByName(data.buildName) : nullptr;
    if (!build) return nullptr;
    // Parent first, as the values that follow are relative to it.
    build->setParent(&object(), false);
    build->setLocalPosition(data.localPosition);
    build->setLocalEulerAngles(data.localRotation);
    build->setLocalScale(data.localScale);
    return build;
}

// An empty slot is skipped, so a repeated call does nothing. Pickups are hidden while the building
// is still ours, before the pool takes it back.
void BuildGroup::PutBack(Ref<SceneObject>& slot) {
    if (!slot) return;
    timeTravelEntranceGroup = slot->get<TimeTravelEntranceGroup>();
    if (timeTravelEntranceGroup) timeTravelEntranceGroup->HidePickupGroups();
    SpawnManager::Instance()->PutbackSpawnObject(slot);
    slot = nullptr;
}

void BuildGroup::Show(BuildPathSelectData& data, Ref<SceneObject>& slot) {
    slot = Place(data);
    if (!slot) return;
    slot->setActive(true);
    // Written at each showing, because a pooled building may still carry the path of its last use.
    if (BuildPathSelect* path = slot->getBelow<BuildPathSelect>()) path->pathId = data.pathId;
}

void BuildGroup::Show(BuildHoleControlData& data, Ref<SceneObject>& slot) {
    slot = Place(data);
    if (!slot) return;
    // Switched off while the holes are set, so that BuildHoleControl's onEnabled runs with the new
    // list.
    slot->setActive(false);
    if (BuildHoleControl* holes = slot->get<BuildHoleControl>()) holes->SetHideHoles(data.hideHolesIndex);
    slot->setActive(true);
}

void BuildGroup::Show(BuildInfo& info, Ref<SceneObject>& slot) {
    slot = Place(info);
    if (!slot) return;
    slot->setActive(true);
    const auto life = slot->get<BuildComponent>();
    if (life && info.buildCompInfo) life->Deserialize(*info.buildCompInfo);
    timeTravelEntranceGroup = slot->get<TimeTravelEntranceGroup>();
    if (timeTravelEntranceGroup) timeTravelEntranceGroup->ShowPickupGroups();
}

// Leaves isSpawned alone; onFrame does not look at it while the load type is static.
void BuildGroup::ShowBuild() {
    buildStaticList.clear();
    EachSlot([&](auto& data, Ref<SceneObject>& slot) { Show(data, slot); });
}

// Normally a circle of 200 around the runner, behind as well as ahead. In a chase only the way
// ahead counts: 60 ahead is too far, 40 ahead is near.
bool BuildGroup::ShowBuildInRunning(Vector3 position) const {
    return runningLevel::isRunAfter() ? wayAhead(position) < showAhead
                                      : squaredDistance(position) < showDistance * showDistance;
}

// A building 60 behind is over in a normal run, but stays in a chase until it is more than 200
// behind.
bool BuildGroup::HideBuildInRunning(Vector3 position) const {
    return wayAhead(position) < -(runningLevel::isRunAfter() ? hideBehind : hideDistance);
}

bool BuildGroup::IsNear(const BuildInfo&, Vector3 position) const {
    return ShowBuildInRunning(position);
}
// Path and hole records land in this overload through their base class and use ObstacleGroup's
// distances instead.
bool BuildGroup::IsNear(const IDataSerializable&, Vector3 position) const {
    return squaredDistance(position) < ObstacleGroup::ShowDistance * ObstacleGroup::ShowDistance;
}
bool BuildGroup::IsPassed(const BuildInfo&, Vector3 position) const {
    return HideBuildInRunning(position);
}
bool BuildGroup::IsPassed(const IDataSerializable&, Vector3 position) const {
    // Both tests are needed: distance alone would also retire a building far ahead.
    return wayAhead(position) < 0 &&
           squaredDistance(position) > ObstacleGroup::HideDistance * ObstacleGroup::HideDistance;
}

// Once each way, until the whole plan is put back.
template <class Data> void BuildGroup::Update(Data& data, Ref<SceneObject>& slot) {
    // Before showing there is no object to ask, so the plan's local position is turned into a
    // world one. isSpawned is set even if the pool yields nothing, so the request is not repeated
    // each time; the null slot then fails the test below.
    if (!data.isSpawned) {
        if (!IsNear(data, object().pointToWorld(data.localPosition))) return;
        data.isSpawned = true;
        data.isHide = false;
        Show(data, slot);
    } else if (!data.isHide && slot && IsPassed(data, slot->position())) {
        data.isHide = true;
        PutBack(slot);
    }
}

void BuildGroup::onFrame() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (IsBuildLoadStatic() || !player || isAboveRoad()) return;
    // Nobody runs far in a few frames.
    const Vector3 place = player->object().position();
    // Looks around on every eighth frame, or sooner once the player is 5 or more from the last
    // look. A move of 4 gives 16, below 25, and waits. Init sets frames to 0, so the first pass
    // that gets here always looks.
    if (frames++ % 8 != 0 && (place - lastPlace).lengthSquared() < 25) return;
    lastPlace = place;
    EachSlot([&](auto& data, Ref<SceneObject>& slot) { Update(data, slot); });
}

void BuildGroup::DestroyBuild() {
    EachSlot([&](auto& data, Ref<SceneObject>& slot) {
        PutBack(slot);
        // Lets the building be shown again when the plan is next used.
        data.isSpawned = false;
    });
    object().setActive(false);
}

// The kept building holds on to its slot and flags. Unlike DestroyBuild this leaves the group
// active, so a dynamic plan may show the others again when they are near.
void BuildGroup::DestroyBuildExcept(Ref<SceneObject> obj) {
    EachSlot([&](auto& data, Ref<SceneObject>& slot) {
        if (slot == obj) return;
        PutBack(slot);
        data.isSpawned = false;
    });
}

}
