/*
 * Shows one obstacle plan and one building plan of a road piece, chosen by index, and puts them
 * away again when the piece is disabled. SetObstacleID stores the choice and starts SetActive,
 * which does the showing over two frames. OnDisableObstacle then empties both groups and hands the
 * piece to AssetManager. In between, obstacleGroup and buildGroup point at what shows, and dropped
 * items are passed on through obstacleGroup.
 */
#include "game/obstacles/plans/obstacles.h"

#include "game/obstacles/buildings/build_group.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/pickup_spawn.h"
#include "game/road/pieces/asset_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/track/mesh/baking/road_baking_receiver.h"

#include "engine/base/log.h"

namespace game {

DESCRIBE(Obstacles, Component,
         FIELDS(sceneID, mapID, obstacleID, buildID, obstacle, build, buildLoadType, obstacleGroup,
                buildGroup, isInDisable) METHODS(SetObstacleID, SetActive, OnDisableObstacle, GetObstacleName,
                                                 HideObstacles, HideBuilds, AddDropItem, AddObstacles))

static SceneObject* planAt(const std::vector<Ref<SceneObject>>& plans, int32_t id) {
    // The sign is tested before the cast, as -1 would turn into a huge size_t. An id past the end
    // also gives null, which callers take as no plan.
    return id >= 0 && id < static_cast<int32_t>(plans.size()) ? plans[static_cast<size_t>(id)].get()
                                                              : nullptr;
}

void Obstacles::SetObstacleID(int32_t newSceneID, int32_t newMapID, int32_t newObstacleID, int32_t newBuildID,
                              BuildLoadType newBuildLoadType) {
    sceneID = newSceneID;
    mapID = newMapID;
    // Plan 3 becomes index 2, and 0 becomes -1, for which planAt gives null.
    obstacleID = newObstacleID - 1;
    buildID = newBuildID - 1;
    buildLoadType = newBuildLoadType;
    // Cleared before the routine starts, so AddDropItem and AddObstacles do nothing until
    // SetActive has found the new group.
    obstacleGroup = nullptr;
    buildGroup = nullptr;
    startRoutine("SetActive");
}

Routine Obstacles::SetActive() {
    SceneObject *shown = planAt(obstacle, obstacleID), *shownBuild = planAt(build, buildID);
    // The plans not chosen go off at once; the chosen ones are left as they are until the next
    // frame.
    for (const Ref<SceneObject>& plan : obstacle)
        if (plan && plan != shown) plan->setActive(false);
    for (const Ref<SceneObject>& plan : build)
        if (plan && plan != shownBuild) plan->setActive(false);
    co_await engine::nextFrame();
    // Looked up again after the wait, so a buildID changed in the meantime counts. Buildings come
    // before obstacles because ShowObstacles below needs their style.
    if (SceneObject* plan = planAt(build, buildID)) {
        plan->setActive(true);
        buildGroup = plan->get<BuildGroup>();
        if (buildGroup) buildGroup->Init(buildLoadType);
        if (buildGroup && buildGroup->IsBuildLoadStatic()) {
            // The data is found by the piece's name and the building's index from 0, and is handed
            // over before ShowBuild. Without a receiver the building still shows.
            if (const Ref<RoadBakingReceiver> baking = RoadBakingReceiver::Instance())
                buildGroup->SetRoadBakingData(baking->GetRoadBakingData(object().name(), buildID));
            buildGroup->ShowBuild();
        }
    }
    if (SceneObject* plan = planAt(obstacle, obstacleID)) {
        plan->setActive(true);
        obstacleGroup = plan->get<ObstacleGroup>();
        // With no player, or once the level is complete, the plan is active but ShowObstacles
        // isn't called. Without a building group the style falls back to 普通.
        if (obstacleGroup && PlayerControl::Instance() && Master::GameState() != GameState::LevelComplete)
            obstacleGroup->ShowObstacles(buildGroup ? buildGroup->curBuildSyle : BuildStyle::普通);
    }
    isInDisable = false;
}

void Obstacles::OnDisableObstacle() {
    // A second call before the piece is shown again ends here, so the piece isn't handed to
    // AssetManager twice.
    if (isInDisable) return;
    isInDisable = true;
    if (buildGroup) buildGroup->DestroyBuild();
    buildGroup = nullptr;
    // The group puts its obstacles back while its plan is still active; only then is the pointer
    // dropped and the plan turned off.
    if (obstacleGroup) obstacleGroup->PutbackObstacles();
    obstacleGroup = nullptr;
    if (SceneObject* plan = planAt(obstacle, obstacleID)) plan->setActive(false);
    AssetManager::instance->addObject(&object(), sceneID, mapID, false);
}

void Obstacles::AddDropItem(Ref<PickupSpawn> item) {
    if (obstacleGroup) obstacleGroup->AddDropItem(item);
}

void Obstacles::AddObstacles(Ref<ObstacleComponent> dropped) {
    if (obstacleGroup) obstacleGroup->AddDropObstacles(dropped);
}

// The two names are joined with nothing between them; without a chosen plan the piece's name
// stands alone.
std::string Obstacles::GetObstacleName() const {
    const SceneObject* plan = planAt(obstacle, obstacleID);
    return object().name() + (plan ? plan->name() : "");
}

void Obstacles::HideObstacles() {
    for (const Ref<SceneObject>& plan : obstacle) {
        if (!plan) continue;
        // Obstacles are serialized before their plan is turned off. A plan without a group is just
        // hidden.
        if (ObstacleGroup* group = plan->get<ObstacleGroup>()) group->SerializeObstacles();
        plan->setActive(false);
    }
}

void Obstacles::HideBuilds() {
    for (const Ref<SceneObject>& plan : build)
        if (plan) plan->setActive(false);
}

}
