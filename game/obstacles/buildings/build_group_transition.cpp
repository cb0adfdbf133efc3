/*
 * Copies building plans between stored records and live objects, field by field and in both
 * directions. Placement and settings go through templates that work either way, while clips and
 * boxes have a separate helper for each direction. Clips are newly allocated on every copy, so
 * changing a live one does not touch its record.
 */
#include "game/obstacles/buildings/build_group_transition.h"

#include "game/obstacles/buildings/build_component_info.h"
#include "game/obstacles/buildings/build_info.h"
#include "game/obstacles/motion/obstacle_anim_clip.h"
#include "game/road/triggers/dead_trigger.h"
#include "game/road/triggers/road_change_trigger.h"
#include "game/track/data/building_records.h"
#include "game/track/data/obstacle_records.h"

#include "engine/animation/clip.h"
#include "engine/physics/collider.h"

namespace game {
namespace {

// What BuildInfo and BuildComponentInfo share with their records.
void copyPlace(auto& to, const auto& from) {
    // Fields are matched by name alone, so both types must keep the same spelling.
    to.buildName = from.buildName;
    to.localPosition = from.localPosition;
    to.localRotation = from.localRotation;
    to.localScale = from.localScale;
}

// The two clips are left out because their types differ on each side; callers convert them with
// liveClip or storedClip.
void copySettings(auto& to, const auto& from) {
    to.moveType = from.moveType;
    to.rotateType = from.rotateType;
    to.cameraParamType = from.cameraParamType;
    to.target = from.target;
    to.speed = from.speed;
    to.acceration = from.acceration;
    to.activeDis = from.activeDis;
}

std::shared_ptr<ObstacleAnimClip> liveClip(const ObstacleAnimClipData& data) {
    auto clip = std::make_shared<ObstacleAnimClip>();
    clip->name = data.name;
    clip->speed = data.speed;
    clip->wrapMode = static_cast<engine::WrapMode>(data.wrapMode);
    return clip;
}

// Null stays null, so a building without a clip stores none.
std::shared_ptr<ObstacleAnimClipData> storedClip(const std::shared_ptr<ObstacleAnimClip>& clip) {
    if (!clip) return nullptr;
    auto data = std::make_shared<ObstacleAnimClipData>();
    data->name = clip->name;
    data->speed = clip->speed;
    data->wrapMode = static_cast<int32_t>(clip->wrapMode);
    return data;
}

// A new box on the object, where the record says.
engine::BoxCollider& makeBox(SceneObject& object, const auto& data, const char* layer) {
    // Adds a collider at every call, so it is meant for an object that has none yet. The box is
    // returned for the caller to make it a trigger.
    object.setLocalPosition(data.localPosition);
    object.setLocalRotation(data.localRotation);
    object.setLocalScale(data.localScale);
    object.setLayer(layer);
    auto& box = object.add<engine::BoxCollider>();
    box.setCenter(data.colliderCenter);
    box.setSize(data.colliderSize);
    return box;
}

// The object must already carry a BoxCollider, as it is read without a check.
void storeBox(auto& data, const SceneObject& object) {
    const Ref<engine::BoxCollider> box = object.get<engine::BoxCollider>();
    data.localPosition = object.localPosition();
    data.localRotation = object.localRotation();
    data.localScale = object.localScale();
    data.colliderCenter = box->center();
    data.colliderSize = box->size();
}

}

// buildCompInfo is never null afterwards: a record without settings yields the defaults, with both
// clips null.
void BuildGroupTransition::TransBuildInfo(BuildInfo& info, const BuildInfoData& data) {
    copyPlace(info, data);
    info.buildCompInfo = std::make_shared<BuildComponentInfo>();
    if (!data.buildCompInfo) return;
    const BuildComponentInfoData& stored = *data.buildCompInfo;
    copySettings(*info.buildCompInfo, stored);
    // Where settings exist, animClip is always an object, if need be an empty one, while
    // activeAnimClip may stay null.
    info.buildCompInfo->animClip =
        stored.animClip ? liveClip(*stored.animClip) : std::make_shared<ObstacleAnimClip>();
    if (stored.activeAnimClip) info.buildCompInfo->activeAnimClip = liveClip(*stored.activeAnimClip);
}

// Not an exact inverse of TransBuildInfo. A record that came without settings goes back with
// default ones, and a missing animClip next to settings comes back as an empty clip.
void BuildGroupTransition::TransBuildInfoData(BuildInfoData& data, const BuildInfo& info) {
    copyPlace(data, info);
    if (!info.buildCompInfo) return;
    data.buildCompInfo = std::make_shared<BuildComponentInfoData>();
    copySettings(*data.buildCompInfo, *info.buildCompInfo);
    data.buildCompInfo->animClip = storedClip(info.buildCompInfo->animClip);
    data.buildCompInfo->activeAnimClip = storedClip(info.buildCompInfo->activeAnimClip);
}

// Tag and layer are fixed here rather than read from the record, which is why TransDeadTriggerData
// does not store them.
void BuildGroupTransition::TransDeadTriggerInfo(Ref<DeadTrigger> trigger, const DeadTriggerData& data) {
    SceneObject& object = trigger->object();
    object.setName(data.name);
    object.setTag("Dead");
    makeBox(object, data, "Obstacle").setTrigger(true);
    trigger->resurrectPosition = data.resurrectPosition;
}

void BuildGroupTransition::TransDeadTriggerData(DeadTriggerData& data, Ref<DeadTrigger> trigger) {
    data.name = trigger->object().name();
    storeBox(data, trigger->object());
    data.resurrectPosition = trigger->resurrectPosition;
}

void BuildGroupTransition::TransBoxColliderInfo(Ref<SceneObject> obj, const BoxColliderData& data) {
    obj->setName(data.name);
    // Not made a trigger, unlike the other two boxes. "Ground" is also the layer on which a broken
    // line's falling item looks for its landing place.
    makeBox(*obj, data, "Ground");
}

void BuildGroupTransition::TransBoxColliderData(BoxColliderData& data, Ref<SceneObject> obj) {
    data.name = obj->name();
    storeBox(data, *obj);
}

void BuildGroupTransition::TransRoadChangeInfo(Ref<RoadChangeTrigger> trigger, const RoadChangeData& data) {
    trigger->swipeDir = static_cast<SwipeDir>(data.swipeDir);
    makeBox(trigger->object(), data, "Obstacle").setTrigger(true);
}

// The object's name is not stored; CreateBuildGroup gives each of these triggers the same fixed
// one.
void BuildGroupTransition::TransRoadChangeData(RoadChangeData& data, Ref<RoadChangeTrigger> trigger) {
    data.swipeDir = static_cast<int32_t>(trigger->swipeDir);
    storeBox(data, trigger->object());
}

}
