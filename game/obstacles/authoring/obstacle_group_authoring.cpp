/*
 * Turns the objects placed under an obstacle plan into records and builds them again from those
 * records. SerializeObstacles captures what is placed into the group's lists, destroying
 * obstacles, props and buff props as it goes, and then has TransObstacleGroupData copy the lists
 * into the data held by the proxy. DeserializeObstacles goes the other way and places objects from
 * the lists. The Create methods add new, empty things for an author to set up; the next
 * SerializeObstacles finds most of them by their component.
 */
#include "game/arena/battle/enemy_turn_based_control.h"
#include "game/arena/battle/turn_based_stop.h"
#include "game/bosses/fight/boss_obstacle.h"
#include "game/bosses/running/pleb_obstacle.h"
#include "game/core/log/tobrin_log.h"
#include "game/enemies/defend/defend_enemy_obstacle.h"
#include "game/enemies/defend/defend_enemy_stop.h"
#include "game/enemies/enemy_control.h"
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/authoring/obstacle_container_field_info.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/plans/obstacle_container.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/obstacles/plans/obstacle_group_transition.h"
#include "game/obstacles/plans/obstacle_special_constant.h"
#include "game/pickups/lines/pickup_line.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/pickups/prop_spawn.h"
#include "game/pickups/prop_spawn_info.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/road/triggers/fly_trigger.h"
#include "game/road/triggers/game_push_item.h"
#include "game/road/triggers/shake_camera_trigger.h"
#include "game/road/triggers/story_control.h"
#include "game/road/triggers/switch_road_mode.h"
#include "game/road/triggers/ui_camera_show.h"
#include "game/run/props/base_buff_prop.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/rules/tutorial_show.h"
#include "game/track/data/boss_records.h"
#include "game/track/data/enemy_records.h"
#include "game/track/data/obstacle_records.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/physics/collider.h"
#include "engine/render/camera.h"
#include "engine/resources/resources.h"

#include <algorithm>

// What makes a plan out of things that somebody placed under it, and back.
namespace game {

using To = ObstacleGroupTransition;

namespace {

// Their records, in place of the objects. Nothing placed leaves the list as it is.
template <class Placed, class Info, class Capture>
void gather(SceneObject& plan, std::vector<std::shared_ptr<Info>>& list, Capture capture) {
    // Because an empty search changes nothing, serializing a plan whose objects were already
    // turned into records keeps those records.
    const std::vector<Placed*> placed = plan.getAllBelow<Placed>(true);
    if (placed.empty()) return;
    list.assign(placed.size(), nullptr);
    // Going from the back lets a nested object be captured and destroyed before the one it stands
    // under, as long as the search lists parents first. Writing by index keeps the records in the
    // order of the search.
    for (size_t i = placed.size(); i-- > 0;) {
        list[i] = capture(*placed[i]);
        // The whole object goes, not just the component, so the capture above has to take
        // everything that is to be kept.
        engine::destroyNow(&placed[i]->object());
    }
}

// Rebuilds the list from what is placed now and leaves the objects alone. Unlike gather, finding
// nothing empties the list.
template <class Placed> void find(SceneObject& plan, std::vector<Ref<Placed>>& list) {
    list.clear();
    for (Placed* placed : plan.getAllBelow<Placed>(true)) list.emplace_back(placed);
}

// DeserializeObstacles asks this before placing a kind of object, so that running it twice does
// not place everything twice.
template <class Placed> bool holds(const SceneObject& plan) {
    return plan.getBelow<Placed>(true) != nullptr;
}

}

// Builds the plan from the proxy's data. Having no proxy is accepted silently, while a proxy whose
// data is missing or of another type is logged.
void ObstacleGroup::TransObstacleGroup() {
    const auto proxy = object().get<DataSerializableProxyBehavior>();
    if (!proxy) return;
    const auto data = std::dynamic_pointer_cast<ObstacleGroupData>(proxy->GetDataSerializable());
    if (!data) return engine::logError(object().path() + " holds no obstacle plan");
    CreateObstacleGroup(data, false);
}

// The check for a zero ID goes through all obstacles before anything is destroyed, so a refused
// plan is left whole. After it the order matters: special objects are emptied first, then records
// are gathered, and the data is written last from the finished lists.
void ObstacleGroup::SerializeObstacles() {
    const auto obstacles = object().getAllBelow<ObstacleComponent>(true);
    for (size_t i = 0; i < obstacles.size(); ++i)
        if (obstacles[i]->obstacleID == 0) {
            const auto named = object().child(static_cast<int>(i));
            return engine::logError((named ? *named : obstacles[i]->object()).name() + " 的 ObstacleID == 0");
        }
    // What a special object consists of is no part of the plan.
    find(object(), obstacleSpecials);
    // This has to come before the gather calls, or obstacles and props among these children would
    // be recorded as the plan's own. DeserializeObstacles puts the children back from the
    // template.
    for (const Ref<ObstacleSpecialConstant>& special : obstacleSpecials)
        for (SceneObject* child : special->object().children()) engine::destroyNow(child);
    // Each obstacle becomes a record and its object is destroyed.
    gather<ObstacleComponent>(object(), obstacleInfoList, [](auto& placed) { return placed.Serialized(); });
    gather<PropSpawn>(object(), propSpawnInfos, [](auto& placed) { return placed.Serialize(); });
    // Pickup groups stay in the scene; each one serializes its own contents.
    find(object(), pickupGroups);
    for (const Ref<PickupSpawnGroup>& group : pickupGroups) {
        const auto parent = group->object().parent();
        const ObstacleContainer* container = parent ? parent->get<ObstacleContainer>() : nullptr;
        // Only the direct parent counts. Zero means the group stands in no container, which is
        // free for this use because CreateObstacleContainer numbers from 1.
        group->containerId = container ? container->containerId : 0;
        group->Serialize();
    }
    gather<BaseBuffProp>(object(), buffPropInfos, [](auto& placed) { return placed.Serialize(); });
    // Containers are taken from the list as it stands, not searched for. A lost one leaves an
    // empty record, so the positions of the two lists still match.
    obstacleContainerList.assign(obstacleContainers.size(), nullptr);
    for (size_t i = 0; i < obstacleContainers.size(); ++i)
        if (obstacleContainers[i]) obstacleContainerList[i] = obstacleContainers[i]->Serialized();
    find(object(), cameraParmRecord);
    // A recorder that shares its object with an obstacle is not kept in this list.
    std::erase_if(cameraParmRecord,
                  [](const auto& recorder) { return recorder->object().template get<ObstacleComponent>(); });
    find(object(), enemys);
    find(object(), bossList);
    find(object(), plebs);
    find(object(), roadModes);
    find(object(), storyControl);
    find(object(), tutorialShow);
    find(object(), uicameraShow);
    find(object(), shakeCameraTriggers);
    find(object(), defendEnemyStop);
    find(object(), turnBasedStop);
    find(object(), enemyTurns);
    find(object(), defendEnemyObstacle);
    find(object(), gamePushItem);
    find(object(), flyTriggers);
    // With no proxy the call returns at once, and the results stay in this component's lists only.
    TransObstacleGroupData(object().get<DataSerializableProxyBehavior>());
}

// Overwrites the target's plan data with this group's lists. It reads only the lists and not the
// scene's hierarchy, so they have to be up to date first, as SerializeObstacles makes them.
void ObstacleGroup::TransObstacleGroupData(Ref<DataSerializableProxyBehavior> target) {
    if (!target) return;
    const auto data = std::dynamic_pointer_cast<ObstacleGroupData>(target->GetDataSerializable());
    if (!data) return engine::logError(object().path() + " holds no obstacle plan");
    // Refills one list of records, converting entry by entry. A missing source still takes up a
    // place: sources A, none, B give record A, an empty one, record B.
    const auto store = []<class Data, class Source, class Trans>(
                           Records<Data>& records, const std::vector<Source>& sources, Trans trans) {
        records.clear();
        for (const Source& source : sources) {
            records.emplace_back();
            if (!source) continue;
            records.back() = std::make_shared<Data>();
            // Some conversions take the reference itself and others the object behind it. The
            // choice is made when compiling, so both kinds can be passed to the same helper.
            if constexpr (std::is_invocable_v<Trans, Data&, Source>)
                trans(*records.back(), source);
            else
                trans(*records.back(), *source);
        }
    };
    data->canUseDriver = canUseDriver;
    store(data->obstacleInfoList, obstacleInfoList, To::TransObstacleComponentFiledInfoData);
    store(data->obstacleContainerList, obstacleContainerList, To::TransObstacleContainerFieldInfoData);
    store(data->propSpawnInfos, propSpawnInfos, To::TransPropSpawnInfoData);
    store(data->buffPropInfos, buffPropInfos, To::TransBuffPropInfoData);
    store(data->pickupGroups, pickupGroups, To::TransPickupGroupData);
    // The collider belongs to the recorder's object rather than to the recorder, so it is read
    // here. Without a sphere the record keeps its default centre and radius.
    store(data->cameraParameterRecord, cameraParmRecord,
          [](CameraParameterRecorderData& record, const Ref<CameraParameterRecorder>& recorder) {
              if (const auto sphere = recorder->object().get<engine::SphereCollider>()) {
                  record.colliderCenter = sphere->center();
                  record.colliderRadius = sphere->radius();
              }
              To::TransCameraParamRecordData(record, recorder);
          });
    store(data->enemys, enemys, To::TransEnemyControlData);
    // Boss and pleb conversions return a finished record instead of filling one, so these lists
    // are rebuilt without the helper.
    data->bossList.clear();
    for (const auto& boss : bossList) data->bossList.push_back(To::TransBossData(boss));
    data->plebs.clear();
    for (const auto& mark : plebs) data->plebs.push_back(To::TransPlebData(mark));
    store(data->roadModes, roadModes, To::TransSwitchRoadModeData);
    store(data->storyControl, storyControl, To::TransStoryControlData);
    store(data->tutorialShow, tutorialShow, To::TransTutorialShowData);
    store(data->uicameraShow, uicameraShow, To::TransUICameraShowData);
    store(data->shakeCameraTriggers, shakeCameraTriggers, To::TransShakeCameraTriggerData);
    store(data->defendEnemyStop, defendEnemyStop, To::TransDefendEnemyStopData);
    store(data->enemyTurns, enemyTurns, To::TransEnemyTurnsData);
    store(data->turnBasedStop, turnBasedStop, To::TransTurnBasedStopData);
    store(data->defendEnemyObstacle, defendEnemyObstacle, To::TransDefendEnemyObstacleData);
    store(data->gamePushItem, gamePushItem, To::TransGamePushItemData);
    data->flyTriggers.clear();
    // Each trigger is called directly, so none in the list may be missing. The search in
    // SerializeObstacles has just refilled it when the call comes from there.
    for (const Ref<FlyTrigger>& trigger : flyTriggers) data->flyTriggers.push_back(trigger->Serialize());
    data->obstacleSpecials.clear();
    for (const auto& special : obstacleSpecials) data->obstacleSpecials.push_back(special->Serialize());
}

// Places objects for the records, kind by kind. A kind with even one object already under the plan
// is passed over completely, so a half-placed plan is not topped up.
void ObstacleGroup::DeserializeObstacles() {
    const Ref<SpawnManager> templates = SpawnManager::Instance();
    if (!holds<ObstacleComponent>(object()))
        for (const auto& info : obstacleInfoList) {
            const Ref<SceneObject> obstacle = templates->GetSpawnObjectInEdit(info->obstacleID);
            // An ID that yields no object is skipped, but its record stays in the list.
            if (!obstacle) continue;
            const Ref<SceneObject> carrier = GetObstacleContainerTrans(info->containerId, false);
            // The parent is set before the local transform, since the recorded numbers are
            // relative to the container. Without a container the plan itself is the parent.
            obstacle->setParent(carrier ? carrier.get() : &object(), false);
            obstacle->setLocalPosition(info->localPosition);
            obstacle->setLocalRotation(info->localRotation);
            obstacle->setLocalScale(info->localScale);
            obstacle->get<ObstacleComponent>()->Deserialize(*info, false);
        }
    // Gets an object for the ID and hangs it under the plan, or returns nothing if there is none.
    // It sets no position; the record is applied by the caller.
    const auto place = [&](SpawnType type, int32_t id) {
        const Ref<SceneObject> placed = templates->GetSpawnObjectInEdit(type, id);
        if (placed) placed->setParent(&object(), false);
        return placed;
    };
    if (!holds<PropSpawn>(object()))
        for (const auto& info : propSpawnInfos)
            if (const Ref<SceneObject> prop = place(SpawnType::道具, info->spawnID))
                prop->get<PropSpawn>()->DeSerialize(*info);
    if (!holds<DefendEnemyObstacle>(object())) ShowDefendObstacles(true);
    // Pickup groups were never destroyed, so each one is asked to restore its own contents.
    for (const Ref<PickupSpawnGroup>& group : pickupGroups) group->Deserialize();
    if (!holds<BaseBuffProp>(object()))
        for (const auto& info : buffPropInfos)
            if (const Ref<SceneObject> prop = place(SpawnType::道具赛道具, info->spawnID))
                prop->get<BaseBuffProp>()->DeSerialize(*info);
    for (const Ref<ObstacleSpecialConstant>& special : obstacleSpecials) {
        // A special object that still has children is taken as complete, which prevents a second
        // copy of its template.
        if (special->object().childCount() > 0) continue;
        // The name is appended to a fixed folder, so a prefabName of "Gate" loads
        // "Obstacle/Special/Gate".
        const auto source = engine::resources::loadTemplate("Obstacle/Special/" + special->prefabName);
        if (!source) continue;
        SceneObject& object = engine::clone(*source, &special->object());
        // The copy sits exactly on the special object, whatever position the template was saved
        // with.
        object.setLocalPosition({});
        object.setLocalRotation({});
        // Makes the copy visible even if the template is stored inactive.
        object.setActive(true);
    }
}

// ---------------------------------------------------------------- new things to place

void ObstacleGroup::CreateCoinSpline() {
    SceneObject& row = AddChild("金币", "Item");
    // Listed at once, so DeserializeObstacles can reach the group before the plan is next
    // serialized.
    pickupGroups.emplace_back(&row.add<PickupSpawnGroup>());
    row.add<SpawnCreater>();
}

// Adds a trigger volume and starts its recorder off with the values of the scene's current camera.
// If there is no rig or follow target, the volume is still complete but the values concerned keep
// their defaults.
void ObstacleGroup::CreateCameraParameterRecored() {
    SceneObject& volume = AddChild("替换相机参数", "Obstacle");
    CameraParameterRecorder& recorder = volume.add<CameraParameterRecorder>();
    volume.add<engine::SphereCollider>().setTrigger(true);
    const auto rig = SceneObject::find("CameraBox");
    const CameraFollow* follow = rig ? rig->get<CameraFollow>() : nullptr;
    if (!follow) return;
    // A rig without a camera does not stop the target's pose from being copied below.
    if (const auto camera = rig->getBelow<engine::Camera>(true)) {
        recorder.fileOfView = camera->fieldOfView;
        recorder.farClipPlane = camera->far;
    }
    if (!follow->target) return;
    // Position and rotation are both relative to the target's parent, not to the world.
    recorder.targetPos = follow->target->localPosition();
    recorder.targetRot = follow->target->localEulerAngles();
}

void ObstacleGroup::CreateObstacleContainer() {
    SceneObject& child = AddChild("障碍组容器", "Obstacle");
    child.add<engine::BoxCollider>().setTrigger(true);
    // SerializeObstacles does not search for containers, so one has to be in this list to be
    // recorded.
    obstacleContainers.emplace_back(&child.add<ObstacleContainer>());
    // Numbers and names all containers again by position, leaving lost ones as gaps: first, lost,
    // third and new get 1, 3 and 4. Records refer to containers by these numbers, so entries
    // should not be reordered or removed on their own.
    for (size_t i = 0; i < obstacleContainers.size(); ++i) {
        if (!obstacleContainers[i]) continue;
        obstacleContainers[i]->containerId = static_cast<int32_t>(i) + 1;
        obstacleContainers[i]->object().setName(engine::str("障碍组容器", i + 1));
    }
}

// Adds an enemy with encounter data and two marker children, start and end, which can then be
// moved into place.
void ObstacleGroup::CreateEnemy() {
    SceneObject& child = AddChild("怪物");
    EnemyControl& enemy = child.add<EnemyControl>();
    enemy.CreateEncounterData();
    enemy.start = &SceneObject::create("start", &child);
    // Turned half round about the vertical axis, so start faces against the direction of its
    // parent; end keeps its parent's direction.
    enemy.start->setLocalRotation(Quaternion::euler(0, 180, 0));
    enemy.end = &SceneObject::create("end", &child);
}

void ObstacleGroup::CreateBoss() {
    // No list is changed here; SerializeObstacles later finds the object by this component.
    AddChild("Boss").add<BossObstacle>();
}

void ObstacleGroup::CreatNPC() {
    AddChild("NPC").add<PlebObstacle>();
}

void ObstacleGroup::CreateDefendEnemyStop() {
    AddChild("主角停止点").add<DefendEnemyStop>();
}

void ObstacleGroup::CreateTurnBasedStop() {
    AddChild("回合制停止点").add<TurnBasedStop>();
}

void ObstacleGroup::CreateEnemyTurnBased() {
    AddChild("回合制怪物").add<EnemyTurnBasedControl>();
}

// The box is a trigger, so it notices what enters without blocking it. The other Create methods
// that add a collider set it the same way.
void ObstacleGroup::CreateRoadMode() {
    SceneObject& child = AddChild("道路切换", "Obstacle");
    child.add<SwitchRoadMode>();
    child.add<engine::BoxCollider>().setTrigger(true);
}

void ObstacleGroup::CreateStoryControl() {
    SceneObject& child = AddChild("剧情", "Obstacle");
    child.add<StoryControl>();
    child.add<engine::BoxCollider>().setTrigger(true);
}

void ObstacleGroup::CreateGamePushItem() {
    SceneObject& child = AddChild("游戏推送", "Obstacle");
    child.add<GamePushItem>();
    child.add<engine::SphereCollider>().setTrigger(true);
}

void ObstacleGroup::CreateTutorialShow() {
    SceneObject& child = AddChild("新手教学", "Item");
    child.add<TutorialShow>();
    child.add<engine::SphereCollider>().setTrigger(true);
}

void ObstacleGroup::CreateUICameraShow() {
    SceneObject& child = AddChild("UI界面显示", "Obstacle");
    child.add<UICameraShow>();
    child.add<engine::SphereCollider>().setTrigger(true);
}

void ObstacleGroup::CreateCameraShaker() {
    SceneObject& child = AddChild("震屏触发器", "Obstacle");
    child.add<ShakeCameraTrigger>();
    child.add<engine::BoxCollider>().setTrigger(true);
}

void ObstacleGroup::CreateFlyTrigger() {
    SceneObject& child = AddChild("飞行控制", "Obstacle");
    child.add<FlyTrigger>();
    child.add<engine::BoxCollider>().setTrigger(true);
}

void ObstacleGroup::CreateSpecialObstacle() {
    // Its prefabName selects the template that DeserializeObstacles hangs under it while it has no
    // children.
    AddChild("特殊指定").add<ObstacleSpecialConstant>();
}

}
