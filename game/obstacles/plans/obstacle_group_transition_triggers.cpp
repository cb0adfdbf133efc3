/*
 * Converts pickup groups, camera recorders and trigger volumes between records and scene objects.
 * Loading places the object, copies its values and, for volumes, adds a trigger collider; storing
 * reads the same values back from the object and its collider. The collider is thus the only
 * holder of a volume's extent while the object is live. Camera recorders go further and rebuild
 * their spline points as child objects.
 */
#include "game/obstacles/plans/obstacle_group_transition.h"
#include "game/pickups/lines/pickup_line.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/road/triggers/game_push_item.h"
#include "game/road/triggers/shake_camera_trigger.h"
#include "game/road/triggers/story_control.h"
#include "game/road/triggers/switch_road_mode.h"
#include "game/road/triggers/ui_camera_show.h"
#include "game/run/rules/tutorial_show.h"
#include "game/track/data/obstacle_records.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/physics/collider.h"

// Volumes, camera settings and rows of pickups: what stands in the plan as objects.
namespace game {

namespace {

// Works for any record with these three members. The values are local, so they hold only under the
// same parent as when they were stored.
void place(SceneObject& object, const auto& data) {
    object.setLocalPosition(data.localPosition);
    object.setLocalRotation(data.localRotation);
    object.setLocalScale(data.localScale);
}

void storePlace(auto& data, const SceneObject& object) {
    data.localPosition = object.localPosition();
    data.localRotation = object.localRotation();
    data.localScale = object.localScale();
}

// Adds a new collider on each call without looking for an existing one. As a trigger it reports
// contact and does not block movement.
void addBox(SceneObject& object, Vector3 center, Vector3 size) {
    engine::BoxCollider& box = object.add<engine::BoxCollider>();
    box.setTrigger(true);
    box.setCenter(center);
    box.setSize(size);
}

// The object must have a box, since the result of get() is used unchecked. Where the box is
// optional, the caller tests for it first.
void storeBox(const SceneObject& object, Vector3& center, Vector3& size) {
    const Ref<engine::BoxCollider> box = object.get<engine::BoxCollider>();
    center = box->center();
    size = box->size();
}

void addSphere(SceneObject& object, const auto& data) {
    engine::SphereCollider& sphere = object.add<engine::SphereCollider>();
    sphere.setTrigger(true);
    sphere.setCenter(data.center);
    sphere.setRadius(data.radius);
}

void storeSphere(auto& data, const SceneObject& object) {
    const Ref<engine::SphereCollider> sphere = object.get<engine::SphereCollider>();
    data.center = sphere->center();
    data.radius = sphere->radius();
}

#define TAKE(member) to.member = static_cast<decltype(to.member)>(from.member);

void takeGroup(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, containerId, spawnGroupType, position, spawnType, spawnID, fruitRate, isAllFruit,
                  minFruitIndex, maxFruitIndex, isTriggerCreate, splinePointsPos, spawnGroupTriggerType,
                  spawnGroupShowType, spawnGroupEffectType, distance, interval, startSpeed, height, time,
                  shift, forward, isAutoAbsorb)
}

// useSpline decides which half is copied: spline movement, or following and lens values. The other
// half of the target is not reset, so a spline record leaves an existing distance or height as it
// was.
void takeCamera(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, type, useSpline, isSkillPush, isTimeTrigger, appearTime)
    if (from.useSpline) {
        DESCRIBE_EACH(TAKE, moveType, AutoClose, startSpeed, endSpeed)
        return;
    }
    DESCRIBE_EACH(TAKE, distance, height, shiftAngle, distanceDamping, heightDamping, shiftDamping,
                  isFollowTarget, lerpDamping, isAutoRotate, restorePreParam, fileOfView, farClipPlane,
                  targetPos, targetRot, targetPosDamping, targetRotDamping, fieldOfViewDamping, farDamping,
                  restoreDemping)
}

#undef TAKE

}

// ---------------------------------------------------------------- rows of pickups

void ObstacleGroupTransition::TransPickupGroup(Ref<PickupSpawnGroup> group, const PickupSpawnGroupData& data,
                                               bool isPlaying) {
    SceneObject& object = group->object();
    object.setName(data.name);
    place(object, data);
    takeGroup(*group, data);
    // Reads the type from the group, so takeGroup() has to come first. Groups with another trigger
    // type get no collider.
    if (group->spawnGroupTriggerType == SpawnGroupTriggerType::触发器激活)
        addBox(object, data.colliderCenter, data.colliderSize);
    // While playing, or without spline points, the group is complete here. The SpawnCreater comes
    // last, when the group already holds the record's values.
    if (isPlaying || data.splinePointsPos.empty()) return;
    object.add<SpawnCreater>().CreateSpawnCreater();
}

void ObstacleGroupTransition::TransPickupGroupData(PickupSpawnGroupData& data, Ref<PickupSpawnGroup> group) {
    const SceneObject& object = group->object();
    data.name = object.name();
    storePlace(data, object);
    takeGroup(data, *group);
    // Tests for the box because loading adds one only for 触发器激活. Without it storeBox() would
    // dereference nothing, and the record's collider values stay unchanged.
    if (object.get<engine::BoxCollider>()) storeBox(object, data.colliderCenter, data.colliderSize);
}

// ---------------------------------------------------------------- camera settings

void ObstacleGroupTransition::TransCameraParamRecord(Ref<CameraParameterRecorder> recorder,
                                                     const CameraParameterRecorderData& data) {
    SceneObject& object = recorder->object();
    object.setName(data.name);
    place(object, data);
    takeCamera(*recorder, data);
    if (!data.useSpline) return;
    // Destroys only points that hang directly below this object. Points listed here but standing
    // elsewhere in the scene merely leave the list.
    for (const Ref<SceneObject>& point : recorder->mTransforms)
        if (point && point->parent() == &object) engine::destroy(point);
    recorder->mTransforms.clear();
    for (size_t i = 0; i < data.mTransformsPos.size(); ++i) {
        SceneObject& point = SceneObject::create(engine::str("point_", i + 1), &object);
        point.setLocalPosition(data.mTransformsPos[i]);
        // Each position needs a rotation at the same index; at() throws if the record has fewer.
        point.setLocalRotation(data.mTransformsRot.at(i));
        recorder->mTransforms.push_back(&point);
    }
    recorder->duration = data.duration;
    // A record without durations gets one entry of 1 per point, so four points give 1, 1, 1, 1. A
    // list that is present is taken over as it is. This must follow the loop, which determines the
    // number of points.
    if (data.duration.empty()) recorder->duration.assign(recorder->mTransforms.size(), 1);
}

void ObstacleGroupTransition::TransCameraParamRecordData(CameraParameterRecorderData& data,
                                                         Ref<CameraParameterRecorder> recorder) {
    data.name = recorder->object().name();
    storePlace(data, recorder->object());
    takeCamera(data, *recorder);
    // Without a spline the record keeps whatever points and durations it had. With one, both lists
    // are emptied and refilled in step, so they end up equally long.
    if (!data.useSpline) return;
    data.mTransformsPos.clear();
    data.mTransformsRot.clear();
    for (const Ref<SceneObject>& point : recorder->mTransforms) {
        data.mTransformsPos.push_back(point->localPosition());
        data.mTransformsRot.push_back(point->localRotation());
    }
    data.duration = recorder->duration;
}

// ---------------------------------------------------------------- volumes

void ObstacleGroupTransition::TransSwitchRoadMode(Ref<SwitchRoadMode> trigger,
                                                  const SwitchRoadModeData& data) {
    place(trigger->object(), data);
    addBox(trigger->object(), data.center, data.size);
    // The record holds the road type as a number, and the cast accepts any value without checking
    // that it names a road type.
    trigger->roadType = static_cast<SwitchRoadMode::RoadType>(data.roadType);
}

void ObstacleGroupTransition::TransSwitchRoadModeData(SwitchRoadModeData& data, Ref<SwitchRoadMode> trigger) {
    storePlace(data, trigger->object());
    storeBox(trigger->object(), data.center, data.size);
    data.roadType = static_cast<int32_t>(trigger->roadType);
}

void ObstacleGroupTransition::TransStoryControl(Ref<StoryControl> trigger, const StoryControlData& data) {
    place(trigger->object(), data);
    addBox(trigger->object(), data.center, data.size);
    trigger->storyID = data.storyID;
    trigger->openTimeTrigger = data.openTimeTrigger;
    trigger->time = data.time;
}

void ObstacleGroupTransition::TransStoryControlData(StoryControlData& data, Ref<StoryControl> trigger) {
    storePlace(data, trigger->object());
    storeBox(trigger->object(), data.center, data.size);
    data.storyID = trigger->storyID;
    data.openTimeTrigger = trigger->openTimeTrigger;
    data.time = trigger->time;
}

void ObstacleGroupTransition::TransTutorialShow(Ref<TutorialShow> trigger, const TutorialShowData& data) {
    place(trigger->object(), data);
    // The sphere takes centre and radius straight from the record, so a record passed here needs
    // members of exactly these names.
    addSphere(trigger->object(), data);
    // The gesture is stored under the name type, as a number; the storing side casts it back.
    trigger->gesture = static_cast<Gesture>(data.type);
}

void ObstacleGroupTransition::TransTutorialShowData(TutorialShowData& data, Ref<TutorialShow> trigger) {
    storePlace(data, trigger->object());
    storeSphere(data, trigger->object());
    data.type = static_cast<int32_t>(trigger->gesture);
}

void ObstacleGroupTransition::TransUICameraShow(Ref<UICameraShow> trigger, const UICameraShowData& data) {
    place(trigger->object(), data);
    addSphere(trigger->object(), data);
    trigger->showUI = data.showUI;
}

void ObstacleGroupTransition::TransUICameraShowData(UICameraShowData& data, Ref<UICameraShow> trigger) {
    storePlace(data, trigger->object());
    storeSphere(data, trigger->object());
    data.showUI = trigger->showUI;
}

void ObstacleGroupTransition::TransShakeCameraTrigger(Ref<ShakeCameraTrigger> trigger,
                                                      const ShakeCameraTriggerData& data) {
    place(trigger->object(), data);
    trigger->shakeTime = data.shakeTime;
    trigger->shakeIntensity = data.shakeIntensity;
    // This record calls its box colCenter and colSize, so both directions pass the members
    // explicitly.
    addBox(trigger->object(), data.colCenter, data.colSize);
}

void ObstacleGroupTransition::TransShakeCameraTriggerData(ShakeCameraTriggerData& data,
                                                          Ref<ShakeCameraTrigger> trigger) {
    storePlace(data, trigger->object());
    data.shakeTime = trigger->shakeTime;
    data.shakeIntensity = trigger->shakeIntensity;
    storeBox(trigger->object(), data.colCenter, data.colSize);
}

void ObstacleGroupTransition::TransGamePushItem(Ref<GamePushItem> item, const GamePushItemData& data) {
    place(item->object(), data);
    // The layer is set here in code and is not part of the record, so storing does not write it.
    item->object().setLayer("Obstacle");
    // Only the centre comes from the record; its size is not read. Storing a loaded item therefore
    // writes 12, 4, 1 as size, unless the collider was changed in between.
    addBox(item->object(), data.center, {12, 4, 1}); // over all lanes
}

void ObstacleGroupTransition::TransGamePushItemData(GamePushItemData& data, Ref<GamePushItem> item) {
    storePlace(data, item->object());
    storeBox(item->object(), data.center, data.size);
}

}
