/*
 * Turns the record of one plan into live lists and child objects, both in play and for authoring.
 * CreateObstacleGroup drives it and hands each record to a function of ObstacleGroupTransition, or
 * to the component's own Deserialize, to fill in the fields, while the code here settles object,
 * name, layer and parent. Containers have to be made before the pickup rows, since a row looks up
 * the container that carries it. Obstacle records take a detour through stored, from which
 * TakeObstacles converts them. Lists are emptied or overwritten before they are filled, so
 * building again doesn't append to them.
 */
#include "game/arena/battle/enemy_turn_based_control.h"
#include "game/arena/battle/turn_based_stop.h"
#include "game/bosses/fight/boss_obstacle.h"
#include "game/bosses/running/pleb_obstacle.h"
#include "game/enemies/defend/defend_enemy_stop.h"
#include "game/enemies/enemy_control.h"
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/authoring/obstacle_container_field_info.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"
#include "game/obstacles/plans/obstacle_container.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/obstacles/plans/obstacle_group_transition.h"
#include "game/obstacles/plans/obstacle_special_constant.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/pickups/prop_spawn_info.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/road/triggers/fly_trigger.h"
#include "game/road/triggers/game_push_item.h"
#include "game/road/triggers/shake_camera_trigger.h"
#include "game/road/triggers/story_control.h"
#include "game/road/triggers/switch_road_mode.h"
#include "game/road/triggers/ui_camera_show.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/rules/tutorial_show.h"
#include "game/track/data/boss_records.h"
#include "game/track/data/enemy_records.h"
#include "game/track/data/obstacle_records.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/physics/collider.h"

// A plan from its record: records for what comes from the pools, objects for all that must stand there before
// the runner comes.
namespace game {

using To = ObstacleGroupTransition;

// The child hangs under the plan's own object; callers that want it elsewhere move it afterwards.
// Without a layer it keeps the one it was created with.
SceneObject& ObstacleGroup::AddChild(std::string name, const char* layer) {
    SceneObject& child = SceneObject::create(std::move(name), &object());
    if (layer) child.setLayer(layer);
    return child;
}

void ObstacleGroup::CreateObstacleGroup(std::shared_ptr<const ObstacleGroupData> data, bool isPlaying) {
    // Without a record the plan stays as it was, lists included.
    if (!data) return;
    canUseDriver = data->canUseDriver;
    // Makes a fresh live entry for each record, so changes to the entry don't touch the record.
    // Entries are dereferenced unchecked: these lists must have no gaps, unlike the container
    // list.
    const auto copy = []<class Live, class Data>(std::vector<std::shared_ptr<Live>>& list,
                                                 const Records<Data>& records,
                                                 void (*trans)(Live&, const Data&)) {
        list.clear();
        for (const auto& record : records) trans(*list.emplace_back(std::make_shared<Live>()), *record);
    };
    // One child with one component per record, in record order. The component is already in the
    // list when trans fills it in.
    const auto create = [&]<class Live, class Data>(
                            std::vector<Ref<Live>>& list, const Records<Data>& records, const char* name,
                            const char* layer, void (*trans)(Ref<Live>, const Data&)) {
        list.clear();
        for (const auto& record : records)
            trans(list.emplace_back(&AddChild(name, layer).add<Live>()), *record);
    };

    stored = data;
    // Authoring needs the obstacles at once. In play they stay unconverted in stored, which shares
    // ownership of the record. TakeObstacles lets go of stored, but data still holds the record
    // for the steps below.
    if (!isPlaying) TakeObstacles();
    CreateContainers(*data);
    copy(propSpawnInfos, data->propSpawnInfos, To::TransPropSpawnInfo);
    copy(buffPropInfos, data->buffPropInfos, To::TransBuffPropInfo);
    pickupGroups.clear();
    // Rows don't go through create because they take their name from the record, may move into a
    // container and are filled differently in play.
    for (const auto& record : data->pickupGroups) {
        SceneObject& row = AddChild(record->name, "Item");
        // With no carrier found, the row stays directly under the plan, where AddChild put it.
        if (const Ref<SceneObject> carrier = GetObstacleContainerTrans(record->containerId, false))
            row.setParent(carrier, false);
        To::TransPickupGroup(pickupGroups.emplace_back(&row.add<PickupSpawnGroup>()), *record, isPlaying);
    }
    CreateCameraSettings(*data, isPlaying);
    create(roadModes, data->roadModes, "道路切换", "Obstacle", To::TransSwitchRoadMode);
    create(storyControl, data->storyControl, "剧情", "Obstacle", To::TransStoryControl);
    create(tutorialShow, data->tutorialShow, "新手教学", "Item", To::TransTutorialShow);
    create(uicameraShow, data->uicameraShow, "UI界面显示", "Obstacle", To::TransUICameraShow);
    create(shakeCameraTriggers, data->shakeCameraTriggers, "震屏触发器", "Obstacle",
           To::TransShakeCameraTrigger);
    // These two kinds read their record through their own Deserialize, so create, which wants a
    // transfer function, doesn't fit them.
    flyTriggers.clear();
    for (const auto& record : data->flyTriggers)
        flyTriggers.emplace_back(&AddChild("飞行控制").add<FlyTrigger>())->Deserialize(*record);
    obstacleSpecials.clear();
    for (const auto& record : data->obstacleSpecials)
        obstacleSpecials.emplace_back(&AddChild("特殊指定").add<ObstacleSpecialConstant>())
            ->Deserialize(*record);
    create(enemys, data->enemys, "怪物", nullptr, To::TransEnemyControl);
    create(bossList, data->bossList, "Boss", nullptr, To::TransBossObstacle);
    create(plebs, data->plebs, "NPC", nullptr, To::TransPlebObstacle);
    create(defendEnemyStop, data->defendEnemyStop, "主角停止点", nullptr, To::TransDefendEnemyStop);
    create(enemyTurns, data->enemyTurns, "回合制怪物", nullptr, To::TransEnemyTurns);
    create(turnBasedStop, data->turnBasedStop, "回合制停止点", nullptr, To::TransTurnBasedStop);
    create(gamePushItem, data->gamePushItem, "游戏推送", nullptr, To::TransGamePushItem);
    // Kept as records in play; for authoring they are shown right away, which is why the list is
    // set first.
    defendEnemyObstacleData = data->defendEnemyObstacle;
    if (!isPlaying) ShowDefendObstacles(true);
}

void ObstacleGroup::TakeObstacles() {
    // Once the record has been taken, a further call does nothing and leaves the converted list
    // alone.
    if (!stored) return;
    obstacleInfoList.clear();
    for (const auto& record : stored->obstacleInfoList)
        To::TransObstacleComponentFiledInfo(
            *obstacleInfoList.emplace_back(std::make_shared<ObstacleComponentFieldInfo>()), *record);
    stored = nullptr;
}

void ObstacleGroup::CreateContainers(const ObstacleGroupData& data) {
    obstacleContainerList.clear();
    obstacleContainers.clear();
    for (const auto& record : data.obstacleContainerList) {
        // Both lists grow even for an empty record, so that one index means the same container in
        // each; NestContainers relies on it. With records A, none, B both have three entries, the
        // middle one empty, and the objects are numbered 1 and 3.
        obstacleContainerList.emplace_back();
        obstacleContainers.emplace_back();
        if (!record) continue;
        obstacleContainerList.back() = std::make_shared<ObstacleContainerFieldInfo>();
        To::TransObstacleContainerFieldInfo(*obstacleContainerList.back(), *record);
        SceneObject& child = AddChild(engine::str("障碍组容器", obstacleContainers.size()), "Obstacle");
        child.add<engine::BoxCollider>().setTrigger(true);
        ObstacleContainer& container = child.add<ObstacleContainer>();
        container.containerId = record->containerId;
        container.parentContainerId = record->parentContainerId;
        container.Deserialize(*obstacleContainerList.back());
        obstacleContainers.back() = &container;
    }
    // Only now, when all containers exist, since a parent may come later in the list than its
    // child.
    NestContainers();
}

void ObstacleGroup::NestContainers() {
    for (size_t i = 0; i < obstacleContainers.size(); ++i) {
        const Ref<ObstacleContainer> container = obstacleContainers[i];
        // Skips gaps, and containers with a parent id of zero or less, which stay directly under
        // the plan.
        if (!container || container->parentContainerId <= 0) continue;
        const Ref<SceneObject> parent = GetObstacleContainerTrans(container->parentContainerId, false);
        // Keeps the hierarchy free of loops. If 1 names 2 as parent and 2 names 1, the first goes
        // into 2; then 2 is refused, as its parent already stands inside it. A refused container
        // stays where it was.
        if (!parent || parent->isChildOf(container->object())) {
            engine::logError(engine::str(object().path(), ": container ", container->containerId,
                                         " can't stand in container ", container->parentContainerId));
            continue;
        }
        SceneObject& child = container->object();
        child.setParent(parent, false);
        // Position, rotation and scale in the record are relative to the parent, so they are set
        // once the new parent is in place.
        child.setLocalPosition(obstacleContainerList[i]->localPosition);
        child.setLocalRotation(obstacleContainerList[i]->localRotation);
        child.setLocalScale(obstacleContainerList[i]->localScale);
    }
}

void ObstacleGroup::CreateCameraSettings(const ObstacleGroupData& data, bool isPlaying) {
    cameraParmRecord.clear();
    for (const auto& record : data.cameraParameterRecord) {
        SceneObject& child = AddChild(record->name, "Obstacle");
        engine::SphereCollider& sphere = child.add<engine::SphereCollider>();
        sphere.setTrigger(true);
        sphere.setCenter(record->colliderCenter);
        sphere.setRadius(record->colliderRadius);
        cameraParmRecord.emplace_back(&child.add<CameraParameterRecorder>());
        // One that is for all plans acts whichever is chosen.
        if (isPlaying && record->type == 1) child.setParent(object().parent(), false);
        // Filled in last, when the object already has its final parent and its collider.
        To::TransCameraParamRecord(cameraParmRecord.back(), *record);
    }
}

}
