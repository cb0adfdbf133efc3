/*
 * Shows a plan's obstacles, props and pickups around the player and gives them back to their
 * pools. ShowObstacles places props and specials at once, while obstacles and pickup rows wait for
 * onFrame, which shows them by distance. A slot is one index shared by obstacleInfoList,
 * obstacleObjs and obstacleComps, so the three must keep the same length. PutbackObstacles ends
 * the showing and clears the spawned marks, so the plan can be shown again. Dropped items and
 * obstacles are tracked in lists of their own.
 */
#include "game/obstacles/plans/obstacle_group.h"

#include "game/app/data_controller.h"
#include "game/arena/battle/enemy_turn_based_control.h"
#include "game/arena/battle/turn_based_stop.h"
#include "game/bosses/fight/boss_obstacle.h"
#include "game/bosses/running/pleb_obstacle.h"
#include "game/core/log/tobrin_log.h"
#include "game/enemies/defend/defend_enemy_obstacle.h"
#include "game/enemies/defend/defend_enemy_stop.h"
#include "game/enemies/enemy_control.h"
#include "game/modes/special/cut_melon_control.h"
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/authoring/obstacle_container_field_info.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/plans/obstacle_container.h"
#include "game/obstacles/plans/obstacle_group_transition.h"
#include "game/obstacles/plans/obstacle_special_constant.h"
#include "game/pickups/cash/invitation.h"
#include "game/pickups/cash/reward_item.h"
#include "game/pickups/cash/telephone_fare.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/pickups/prop_spawn.h"
#include "game/pickups/prop_spawn_info.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/triggers/fly_trigger.h"
#include "game/road/triggers/game_push_item.h"
#include "game/road/triggers/lock_track_trigger.h"
#include "game/road/triggers/shake_camera_trigger.h"
#include "game/road/triggers/story_control.h"
#include "game/road/triggers/switch_road_mode.h"
#include "game/road/triggers/ui_camera_show.h"
#include "game/run/player/player_control.h"
#include "game/run/props/base_buff_prop.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_show.h"
#include "game/track/data/enemy_records.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"

#include "engine/base/random.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

namespace {

constexpr int32_t rewardBox = 7; // battle prop that holds money

}

DESCRIBE(ObstacleGroup, Component,
         FIELDS(canUseDriver, obstacleInfoList, obstacleContainerList, obstacleObjs, obstacleComps,
                propSpawnInfos, props, buffPropInfos, buffProps, pickupGroups, cameraParmRecord,
                obstacleContainers, roadModes, storyControl, tutorialShow, uicameraShow, shakeCameraTriggers,
                flyTriggers, bossList, plebs, defendEnemyObstacleData, obstacleSpecials, playerTrans, Self,
                startShow, showAllContainer, dropObsList, dropItemList, obstacleSpecialObjects, showGizmos,
                isSortPickup, startPoint, curTime, startTime, isClear, curbuildStyle, addPickupSpawnList,
                gamePushItem) FIELDS(enemys, defendEnemyStop, defendEnemyObstacle, turnBasedStop, enemyTurns)
             METHODS(ShowObstacles, PutbackObstacles, RemoveObstacles, GetObstacleContainerTrans,
                     IsRunAfterLevel, IsShowObstacle, IsHideObstacle, CheckRecycle, TransObstacleGroup,
                     SerializeObstacles, DeserializeObstacles, CreateCoinSpline, CreateCameraParameterRecored,
                     CreateObstacleContainer, CreateEnemy, CreateRoadMode, CreateStoryControl,
                     CreateTutorialShow, CreateUICameraShow, CreateBoss, CreatNPC, CreateCameraShaker,
                     CreateDefendEnemyStop, CreateTurnBasedStop, CreateEnemyTurnBased, CreateGamePushItem,
                     CreateFlyTrigger, CreateSpecialObstacle, AddDropItem, AddDropObstacles,
                     addPickupSpawnToList, ComparerPickupSpawnGroup, TransObstacleGroupData))

void ObstacleGroup::onWake() {
    Self = &object();
}

void ObstacleGroup::onEnabled() {
    dropObsList.clear();
    dropItemList.clear();
    if (const Ref<PlayerControl> player = PlayerControl::Instance()) playerTrans = player->trans;
    // Sorting needs a Ground among the parents; a group enabled without one tries again the next
    // time it is enabled.
    if (!isSortPickup && !pickupGroups.empty()) SortPickups();
}

void ObstacleGroup::SortPickups() {
    const auto ground = object().getInParents<Ground>();
    if (!ground) return;
    isSortPickup = true;
    startPoint = ground->DefaultStartPoint();
    // UpdatePickups walks the rows in this order and gives each shown row a later start time, so
    // they should run outwards from the start point. The stable sort leaves rows at equal distance
    // in their given order.
    std::ranges::stable_sort(
        pickupGroups, [&](const auto& a, const auto& b) { return ComparerPickupSpawnGroup(a, b) < 0; });
}

// Measures to the first pickup of a row, or to the row's own object if it has none. position[0] is
// converted from this group's space, not the row's. SortPickups sets startPoint before using this.
// Distances 12 and 30 give -1, so the nearer row comes first.
int32_t ObstacleGroup::ComparerPickupSpawnGroup(Ref<PickupSpawnGroup> a, Ref<PickupSpawnGroup> b) const {
    const auto distance = [&](const Ref<PickupSpawnGroup>& group) {
        const Vector3 first =
            group->position.empty() ? group->object().position() : object().pointToWorld(group->position[0]);
        return (first - startPoint->position()).length();
    };
    const float toA = distance(a), toB = distance(b);
    return toA > toB ? 1 : toA < toB ? -1 : 0;
}

// ---------------------------------------------------------------- shown

void ObstacleGroup::ShowObstacles(BuildStyle buildStyle) {
    TakeObstacles();
    showAllContainer = true;
    curbuildStyle = buildStyle;
    const Ref<GroundManager> roads = GroundManager::Instance();
    // Remembered from the moment of showing; UpdateSlot compares it with the live groundType,
    // which may have changed since.
    isBossRoad = roads && roads->groundType == GroundType::Boss;
    obstacleObjs.assign(obstacleInfoList.size(), {});
    obstacleComps.assign(obstacleInfoList.size(), {});
    startShow = startShow || !obstacleInfoList.empty();
    ShowProps();
    if (!pickupGroups.empty()) {
        curTime = startTime = 0;
        startShow = true;
        ShareOutDrops();
    }
    ShowBuffProps();
    for (const Ref<EnemyControl>& enemy : enemys) enemy->Init();
    for (const Ref<BossObstacle>& boss : bossList) boss->OnShowObstacles();
    for (const Ref<PlebObstacle>& mark : plebs) mark->OnShowObstacles();
    ShowDefendObstacles();
    for (const Ref<GamePushItem>& item : gamePushItem) item->Init();
    obstacleSpecialObjects.assign(obstacleSpecials.size(), {});
    for (size_t i = 0; i < obstacleSpecials.size(); ++i) {
        const auto source =
            engine::resources::loadTemplate("Obstacle/Special/" + obstacleSpecials[i]->prefabName);
        if (!source) continue;
        obstacleSpecialObjects[i] = &engine::clone(*source, &obstacleSpecials[i]->object());
        obstacleSpecialObjects[i]->setLocalPosition({});
        obstacleSpecialObjects[i]->setLocalRotation({});
        obstacleSpecialObjects[i]->setActive(true);
    }
}

void ObstacleGroup::ShareOutDrops() {
    std::vector<Ref<PickupSpawnGroup>> rows;
    for (const Ref<PickupSpawnGroup>& group : pickupGroups) {
        group->isInvitation = group->isTelephoneFare = false;
        if (!group->isTriggerCreate) rows.push_back(group);
    }
    const Ref<GroundManager> road = GroundManager::Instance();
    if (!road || rows.empty()) return;
    const auto drawn = [&] { return engine::random::pick(rows); };
    // At most one drop goes out for each showing, and the invitation wins: the fare is asked only
    // when no invitation is due.
    if (road->invitation && road->invitation->CheckInvitationCreated()) {
        drawn()->isInvitation = true;
    } else if (road->telephoneFare && road->telephoneFare->OnCreated()) {
        const Ref<PickupSpawnGroup> row = drawn();
        row->isTelephoneFare = true;
        // The amount is read before Reset, so the row gets the sum the fare held when it came due.
        row->money = road->telephoneFare->GetMoney();
        road->telephoneFare->Reset(false);
    }
}

Ref<SceneObject> ObstacleGroup::TakeInto(SpawnType type, int32_t spawnID) {
    const Ref<SceneObject> taken = SpawnManager::Instance()->GetSpawnObject(type, spawnID);
    if (taken) taken->setParent(&object(), false);
    return taken;
}

void ObstacleGroup::ShowProps() {
    props.assign(propSpawnInfos.size(), {});
    for (size_t i = 0; i < propSpawnInfos.size(); ++i) {
        const PropSpawnInfo& info = *propSpawnInfos[i];
        // showRate is the chance to appear: at 0.3 a draw of 0.25 goes on and a draw of 0.3 is
        // skipped. Skipped entries stay empty, so props keeps the indices of propSpawnInfos.
        if (engine::random::value() >= info.showRate) continue;
        if (info.spawnID == 2 && !DataController::FirstPackageisDeliverd()) {
            TobrinLog::Log("第一次快递没有送达");
            continue;
        }
        TobrinLog::Log("生成道具****************", i);
        props[i] = TakeInto(SpawnType::道具, info.spawnID);
        if (!props[i]) continue;
        const Ref<PropSpawn> prop = props[i]->get<PropSpawn>();
        prop->DeSerialize(info);
        props[i]->setActive(true);
        prop->Init();
    }
}

void ObstacleGroup::ShowBuffProps() {
    buffProps.assign(buffPropInfos.size(), {});
    const Ref<GroundManager> road = GroundManager::Instance();
    const Ref<RewardItem> reward = road ? road->rewardItem : nullptr;
    const bool isRewardDue = reward && !buffPropInfos.empty() && reward->CheckRewardCreated();
    // The winner is drawn before the showRate test. If that entry then fails its own draw or gets
    // no object, no reward appears and Reset is not called. When nothing is due, -1 matches no
    // index.
    const int32_t rewardIndex = isRewardDue ? engine::random::place(buffPropInfos) : -1;
    for (size_t i = 0; i < buffPropInfos.size(); ++i) {
        const BuffPropInfo& info = *buffPropInfos[i];
        if (engine::random::value() >= info.showRate) continue;
        const bool isReward = static_cast<int32_t>(i) == rewardIndex;
        buffProps[i] = TakeInto(SpawnType::道具赛道具, isReward ? rewardBox : info.spawnID);
        if (!buffProps[i]) continue;
        const Ref<BaseBuffProp> prop = buffProps[i]->get<BaseBuffProp>();
        prop->DeSerialize(info);
        buffProps[i]->setActive(true);
        prop->isReward = isReward;
        if (!isReward) continue;
        prop->money = reward->GetMoney();
        reward->Reset(false);
    }
}

// Rebuilds the list from scratch. Only obstacles that were obtained are added, so an index here
// need not match defendEnemyObstacleData. Edit mode uses GetSpawnObjectInEdit and leaves Init out,
// so the object gets its data but is not started.
void ObstacleGroup::ShowDefendObstacles(bool isForEdit) {
    defendEnemyObstacle.clear();
    const Ref<SpawnManager> pools = SpawnManager::Instance();
    for (const auto& data : defendEnemyObstacleData) {
        constexpr SpawnType type = SpawnType::防守关障碍物;
        const Ref<SceneObject> object = isForEdit ? pools->GetSpawnObjectInEdit(type, data->obstacleID)
                                                  : pools->GetSpawnObject(type, data->obstacleID);
        if (!object) continue;
        object->setParent(&this->object(), false);
        const Ref<DefendEnemyObstacle> obstacle = object->get<DefendEnemyObstacle>();
        ObstacleGroupTransition::TransDefendEnemyObstacle(obstacle, *data);
        if (!isForEdit) obstacle->Init();
        defendEnemyObstacle.push_back(obstacle);
    }
}

// ---------------------------------------------------------------- each frame

void ObstacleGroup::onFrame() {
    // curTime stands still on these returns, so a pause or time spent out of range does not use up
    // the pickups' start times.
    if (Master::GameState() == GameState::Pause || !startShow || !playerTrans) return;
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player || !player->IsTransformInEffectiveRange(&object().root())) return;
    // Comes before the slots, because ShowSlot may parent an obstacle to a container, and the type
    // loaded here decides which of its objects that is.
    if (showAllContainer) ResetContainers();
    const Vector3 playerPos = playerTrans->position();
    for (size_t i = 0; i < obstacleInfoList.size(); ++i) UpdateSlot(i, playerPos);
    UpdatePickups(playerPos);
    curTime += engine::frame::delta();
}

void ObstacleGroup::ResetContainers() {
    showAllContainer = false;
    for (size_t i = 0; i < obstacleContainers.size(); ++i) {
        if (!obstacleContainers[i]) continue;
        // Deserialize sets the type by which Init picks the attribute to reset, so the order
        // matters. A container with no info at its index makes at throw std::out_of_range.
        obstacleContainers[i]->Deserialize(*obstacleContainerList.at(i));
        obstacleContainers[i]->Init();
    }
}

// Takes a slot from waiting to spawned to hidden. isHide is final for the showing: a passed
// obstacle does not come back until PutbackObstacles clears isSpawned and the plan is shown again.
void ObstacleGroup::UpdateSlot(size_t i, Vector3 playerPos) {
    ObstacleComponentFieldInfo& info = *obstacleInfoList[i];
    if (!info.isSpawned) {
        // Measured from the group even when the obstacle belongs to a container, so the
        // container's motion does not change when its obstacles appear.
        const Vector3 place = object().pointToWorld(info.localPosition);
        if (!IsShowObstacle(place, playerPos, info.useOwnShowDistance, info.showDistance)) return;
        constexpr float inSight = 70;
        // For a plan shown on a boss road, obstacles wait until the live type is no longer Boss.
        // After that, one less than 70 ahead still waits, so it does not pop up in plain view: 50
        // ahead is held back, 80 ahead may appear.
        if (isBossRoad && (GroundManager::Instance()->groundType == GroundType::Boss ||
                           dot(place - playerPos, playerTrans->forward()) < inSight))
            return;
        ShowSlot(i);
        return;
    }
    if (info.isHide || !obstacleComps[i]) return;
    const ObstacleComponent& obstacle = *obstacleComps[i];
    // An obstacle this slot no longer owns, or one marked isRecycle, skips the distance tests and
    // goes straight to being hidden.
    if (OwnsObstacle(i) && !obstacle.isRecycle) {
        if (obstacle.isPause) return;
        const Vector3 place = obstacle.ObstacleTrans()->position();
        if (!CheckRecycle(place, 0)) return;
        if (obstacle.isObstacleRecycle ? !CheckRecycle(place, obstacle.recycleDistance)
                                       : !IsHideObstacle(place, playerPos))
            return;
    }
    info.isHide = true;
    ReturnObstacle(i);
}

void ObstacleGroup::ShowSlot(size_t i) {
    const std::shared_ptr<ObstacleComponentFieldInfo>& info = obstacleInfoList[i];
    // Marked before the roll and the pool lookup, so a slot that fails either is not tried again
    // on the next frame.
    info->isSpawned = true;
    info->isHide = false;
    // randomRate is the chance to be shown. At 0.5 a roll of 60 gives 0.6 and hides the slot,
    // while 50 gives 0.5 and shows it.
    if (info->random && static_cast<float>(engine::random::range(0, 101)) / 100 > info->randomRate) {
        info->isHide = true;
        return;
    }
    const Ref<SceneObject> obstacle =
        SpawnManager::Instance()->GetSpawnObject(info->obstacleID, curbuildStyle);
    if (!obstacle) return;
    obstacle->setActive(true);
    const Ref<SceneObject> carrier = GetObstacleContainerTrans(info->containerId, true);
    obstacle->setParent(carrier ? carrier.get() : &object(), false);
    obstacleObjs[i] = obstacle;
    obstacleComps[i] = obstacle->get<ObstacleComponent>();
    if (obstacleComps[i]) {
        obstacleComps[i]->slot = info;
        obstacleComps[i]->Deserialize(*info, true);
        obstacleComps[i]->Init();
    } else {
        // Without a component the object is not hidden by distance, because UpdateSlot stops at an
        // empty obstacleComps entry; it stays until PutbackObstacles.
        obstacle->setLocalPosition(info->localPosition);
        obstacle->setLocalRotation(info->localRotation);
    }
}

// An obstacle that was knocked away, collected or cleared is in its pool or in another slot by now.
bool ObstacleGroup::OwnsObstacle(size_t i) const {
    if (!obstacleObjs[i]) return false;
    // Where there is a component, its slot pointer decides; a plain object counts as owned while
    // it is below this group.
    return obstacleComps[i] ? obstacleComps[i]->slot == obstacleInfoList[i]
                            : obstacleObjs[i]->isChildOf(object());
}

// A slot that lost its object only forgets it, so an object now in use elsewhere is not put back
// from here.
void ObstacleGroup::ReturnObstacle(size_t i) {
    if (OwnsObstacle(i)) {
        if (obstacleComps[i]) obstacleComps[i]->slot = nullptr;
        SpawnManager::Instance()->PutbackSpawnObject(obstacleObjs[i]);
    }
    obstacleObjs[i] = nullptr;
}

void ObstacleGroup::UpdatePickups(Vector3 playerPos) {
    for (const Ref<PickupSpawnGroup>& group : pickupGroups) {
        if (group->isSpawned || group->isTriggerCreate ||
            group->spawnGroupTriggerType == SpawnGroupTriggerType::触发器激活)
            continue;
        const bool isOwn = group->spawnGroupTriggerType == SpawnGroupTriggerType::自定义距离激活;
        const float distance = isOwn ? group->distance : ShowDistance;
        if ((group->StartPickupPosition() - playerPos).lengthSquared() >= distance * distance) continue;
        // The difference fixes a row's start on the shared clock, however late it appears. With an
        // interval of 0.1, a row of 10 moves startTime from 0 to 1.0; the next row gets 0.6 if
        // shown at curTime 0.4, and -0.5 if shown at 1.5.
        group->ShowPickup(startTime - curTime);
        group->isSpawned = true;
        const Ref<GroundManager> road = GroundManager::Instance();
        startTime += (road ? road->coinRotInterval : 0) * static_cast<float>(group->position.size());
    }
}

// Searches the templates and not the clones, so it can answer before ShowObstacles has run. A
// prefab that cannot be loaded counts as no.
bool ObstacleGroup::HasPlay() const {
    return std::ranges::any_of(obstacleSpecials, [](const Ref<ObstacleSpecialConstant>& special) {
        const SceneObject* source =
            engine::resources::loadTemplate("Obstacle/Special/" + special->prefabName);
        return source && (source->getBelow<LockTrackTrigger>(true) || source->getBelow<FlyTrigger>(true) ||
                          source->getBelow<CutMelonControl>(true));
    });
}

// ---------------------------------------------------------------- distances

bool ObstacleGroup::IsRunAfterLevel() {
    return runningLevel::isRunAfter();
}

bool ObstacleGroup::IsShowObstacle(Vector3 obstaclePos, Vector3 playerPos, bool useOwnDistance,
                                   float ownDistance) const {
    const float distance = useOwnDistance ? ownDistance : ShowDistance;
    const Vector3 way = obstaclePos - playerPos;
    // With IsRunAfterLevel only the distance along the player's direction counts, so obstacles
    // behind pass too; otherwise it is a plain radius. For distance 50, an obstacle 30 ahead and
    // 45 aside, about 54 away, passes only the first test.
    return IsRunAfterLevel() ? dot(way, playerTrans->forward()) < distance
                             : way.lengthSquared() < distance * distance;
}

bool ObstacleGroup::IsHideObstacle(Vector3 obstaclePos, Vector3 playerPos) const {
    const float distance = IsRunAfterLevel() ? ShowDistance : HideDistance;
    return (obstaclePos - playerPos).lengthSquared() > distance * distance;
}

// Tells whether a point lies far enough behind the player. For 5 or -5 the limit is -5, so -6
// passes and -4 does not. With IsRunAfterLevel the limit is -200 and the argument is ignored, even
// when UpdateSlot asks with 0.
bool ObstacleGroup::CheckRecycle(Vector3 obstaclePos, float distance) const {
    const float ahead = dot(obstaclePos - playerTrans->position(), playerTrans->forward());
    return ahead < (IsRunAfterLevel() ? -200 : -std::abs(distance));
}

// ---------------------------------------------------------------- put back

void ObstacleGroup::PutbackObstacles() {
    startShow = false;
    // isHide may stay as it is, because UpdateSlot does not read it while isSpawned is false and
    // ShowSlot resets it.
    for (const auto& info : obstacleInfoList) info->isSpawned = false;
    for (const Ref<GamePushItem>& item : gamePushItem) item->Recycle();
    for (const Ref<SceneObject>& special : obstacleSpecialObjects)
        if (special) engine::destroy(special);
    obstacleSpecialObjects.clear();
    RemoveObstacles();
    for (size_t i = obstacleObjs.size(); i-- > 0;) ReturnObstacle(i);
    for (auto* list : {&props, &buffProps})
        for (Ref<SceneObject>& prop : *list) {
            // A prop that has moved to another parent is no longer this group's to return.
            if (!prop || prop->parent() != &object()) continue;
            SpawnManager::Instance()->PutbackSpawnObject(prop);
            prop = nullptr;
        }
    for (const Ref<DefendEnemyObstacle>& obstacle : std::exchange(defendEnemyObstacle, {}))
        if (obstacle) SpawnManager::Instance()->PutbackSpawnObject(&obstacle->object());
    for (const Ref<PickupSpawnGroup>& group : pickupGroups) {
        if (!group->isSpawned) continue;
        for (size_t i = 0; i < group->pickupArr.size(); ++i) group->HidePickup(static_cast<int32_t>(i));
        group->isSpawned = false;
    }
    // What was collected may lie in another row by now.
    for (const Ref<SceneObject>& added : std::exchange(addPickupSpawnList, {}))
        if (added && (!added->parent() || added->parent() == &object()))
            added->get<PickupSpawn>()->DestroySelf();
}

void ObstacleGroup::AddDropItem(Ref<PickupSpawn> item) {
    dropItemList.push_back(item);
    item->Init(true, {this, &ObstacleGroup::OnItemTaken});
}

void ObstacleGroup::AddDropObstacles(Ref<ObstacleComponent> obstacle) {
    dropObsList.push_back(obstacle);
    obstacle->SetClearFare({this, &ObstacleGroup::OnObstacleCleared});
}

void ObstacleGroup::OnItemTaken(Ref<PickupSpawn> item) {
    // RemoveObstacles walks this list while isClear is set, and erasing from it then would
    // invalidate the loop's iterators.
    if (!isClear) std::erase(dropItemList, item);
}

void ObstacleGroup::OnObstacleCleared(Ref<ObstacleComponent> obstacle) {
    if (!isClear) std::erase(dropObsList, obstacle);
}

void ObstacleGroup::RemoveObstacles() {
    isClear = true;
    for (const Ref<PickupSpawn>& item : dropItemList)
        if (item) item->DestroySelf();
    dropItemList.clear();
    for (const Ref<ObstacleComponent>& obstacle : dropObsList)
        if (obstacle) SpawnManager::Instance()->PutbackSpawnObject(&obstacle->object());
    dropObsList.clear();
    isClear = false;
}

void ObstacleGroup::addPickupSpawnToList(Ref<SceneObject> obj, bool isSetParent) {
    // Without isSetParent the object keeps its parent. PutbackObstacles later removes only those
    // with no parent or directly under this group, so one held elsewhere is left alone.
    if (isSetParent) obj->setParent(&object());
    addPickupSpawnList.push_back(obj);
}

// Id 0 means no container, and the first container with a matching id wins. Outside play a spline
// container returns its own object too, so no child is created for it from here.
Ref<SceneObject> ObstacleGroup::GetObstacleContainerTrans(int32_t containerId, bool isPlaying) {
    if (containerId == 0) return {};
    for (const Ref<ObstacleContainer>& container : obstacleContainers) {
        if (!container || container->containerId != containerId) continue;
        if (!isPlaying || container->type != ObstacleContainerType::曲线移动) return &container->object();
        container->AddChildInSplineMode();
        return container->Child;
    }
    return {};
}

}
