/*
 * Hands out objects for a run and takes them back for reuse. A getter finds a template by id or
 * name, takes an idle copy from objectDicPool and clones a new one when the pool has none.
 * PutbackSpawnObject switches a copy off, hangs it under Self and files it by its own name less
 * surplusName. Names therefore tie the two ends together: a copy renamed while in use goes back to
 * a different pool. The getters for editing clone without looking in the pools.
 */
#include "game/pickups/spawn_manager.h"

#include "game/core/log/tobrin_log.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/types.h"
#include "game/pickups/cash/player_telephone_fare.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/prop_spawn.h"
#include "game/presentation/effects/distort_control.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/road/pieces/preloading_data.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/running_level.h"

#include "engine/base/text.h"
#include "engine/scene/scene_object.h"

#include <algorithm>

namespace game {

DESCRIBE(ObstacleLoadInfo, void, FIELDS(levelId, obstacleInfo, buildInfo))
DESCRIBE(SpawnManager, Component,
         FIELDS(prefabs, prefabsSnow, prefabNames, pickups, pickupNames, props, buffProps, bossPrefabs,
                enemys, defendEnemyObstacles, builds, buildsName, CoinNum, obstacleLoadInfo, showLog,
                dropPropSiteList, hasPreloadingData, buildList, buildNameList, mechaIcon, flyIcon,
                assignmentScene, TaskProgressSc, highScoreScene, GameOverResultSc, ActivityHeroView,
                ActivityPetView, musicItem, Self, preloadingData, surplusName, distortControlList)
             METHODS(Instance, GetSpawnObjectByPrefab, GetBossObject, GetBuildObjectByName,
                     PutbackSpawnObject, GetBuildPrefab, GetObstacleName, GetBuildObjectInEdit, LoadAsset,
                     LoadObjectAsset, SetGameOverResultScActive, SetHighScoreSceneActive,
                     SetTaskProgressActive, SetAssignmentActive, ClearMusicItem, SetDropPropSite,
                     GetObstacleLoadInfo, UpdateObstacleID, ImportLightData, AddLightData, GetObjectSpawnType,
                     AddDistortControl, RemoveDisortControl)
                 OVERLOAD(GetSpawnObject, Ref<SceneObject>(SpawnType, int32_t))
                     OVERLOAD(GetSpawnObject, Ref<SceneObject>(SpawnType))
                         OVERLOAD(GetSpawnObject, Ref<SceneObject>(int32_t, BuildStyle))
                             OVERLOAD(GetSpawnObjectInEdit, Ref<SceneObject>(SpawnType, int32_t))
                                 OVERLOAD(GetSpawnObjectInEdit, Ref<SceneObject>(int32_t))
                                     OVERLOAD(GetSpawnObjectInEdit, Ref<SceneObject>(SpawnType))
                                         FIELD_AS("isStartedByCover", isStartedByCover, engine::NotStored))

namespace {

// New pooled copies start 1000 units up, away from the road, until the caller places them.
const Vector3 farAbove{0, 1000, 0};

SceneObject* makeNew(const Ref<SceneObject>& prefab) {
    return prefab ? &engine::clone(*prefab, farAbove, Quaternion()) : nullptr;
}

// An entry counted from 1; none beyond the end. Ids below 1 are an error.
Ref<SceneObject> entryOf(const std::vector<Ref<SceneObject>>& table, int32_t id) {
    // With three entries, id 4 gives none, while id 0 wraps to a huge index at which at() throws.
    if (id > static_cast<int32_t>(table.size())) return {};
    return table.at(static_cast<size_t>(id - 1));
}

// It names what the first theme needs; the rest is loaded when the road comes to it.
bool isPlanShort() {
    return QualityManager::isResourceLow && !runningLevel::isOn();
}

// The id of an obstacle or a prop is its place in the table, which templates needn't repeat.
Ref<SceneObject> withId(Ref<SceneObject> object, int32_t id) {
    if (!object) return object;
    if (ObstacleComponent* obstacle = object->get<ObstacleComponent>()) obstacle->obstacleID = id;
    if (PropSpawn* prop = object->get<PropSpawn>()) prop->spawnID = id;
    return object;
}

// A failure inside costs the object, not the caller's work.
template <class Get, class... T> Ref<SceneObject> orNone(Get&& get, const T&... details) {
    // Catches std::exception and its heirs, among them the std::out_of_range that at() throws, so
    // a bad id ends as a log entry and an empty result.
    try {
        return get();
    } catch (const std::exception& error) {
        TobrinLog::Log(error.what(), details...);
        return {};
    }
}

}

void SpawnManager::onWake() {
    // The manager that woke last becomes the shared one. Self must be set before anything is put
    // back, since without it PutbackSpawnObject destroys the object.
    instance = this;
    Self = &object();
    musicItem = SceneObject::find("MusicItem");
    if (!musicItem) musicItem = &SceneObject::create("MusicItem");
    UpdateObstacleID();
}

Ref<SpawnManager> SpawnManager::Instance() {
    // As long as nothing is found, each call searches again, and the result may be none.
    if (!instance)
        if (SceneObject* object = SceneObject::find("Managers/SpawnManager"))
            instance = object->get<SpawnManager>();
    return instance;
}

// ---------------------------------------------------------------- out of the pools, and back

std::vector<Ref<SceneObject>>* SpawnManager::TableOf(SpawnType type) {
    switch (type) {
    case SpawnType::障碍物:
        return &prefabs;
    case SpawnType::收集物:
        return &pickups;
    case SpawnType::道具:
        return &props;
    case SpawnType::道具赛道具:
        return &buffProps;
    case SpawnType::小怪:
        return &enemys;
    case SpawnType::防守关障碍物:
        return &defendEnemyObstacles;
    // Both types use the one boss table, so an id means the same boss for either.
    case SpawnType::Boss1:
    case SpawnType::Fish:
        return &bossPrefabs;
    default:
        return nullptr;
    }
}

Ref<SceneObject> SpawnManager::Take(const std::string& pool) {
    // A lookup with find, so asking for an unknown name creates no pool.
    std::vector<Ref<SceneObject>>* copies = objectDicPool.find(pool);
    while (copies && !copies->empty()) {
        const Ref<SceneObject> copy = copies->front();
        // Erased before it is judged, so dead entries drop out and the loop ends. Copies leave
        // from the front and return at the back, the longest idle first.
        copies->erase(copies->begin());
        if (!copy || copy->isCondemned()) continue;
        // Leaving Self marks the copy as in use; PutbackSpawnObject reads the parent to tell the
        // two states apart.
        copy->setParent(nullptr, false);
        return copy;
    }
    return {};
}

Ref<SceneObject> SpawnManager::TakeOrMake(const Ref<SceneObject>& prefab, const std::string& pool,
                                          const std::string& newName) {
    if (!prefab) return {};
    // A pooled copy keeps the name it has; newName is for new ones. Less surplusName it has to
    // equal the pool's name, or the copy won't come back to this pool: "box(Clone)" returns to
    // "box".
    if (const Ref<SceneObject> copy = Take(pool)) return copy;
    SceneObject& copy = *makeNew(prefab);
    copy.setName(newName);
    // Logged when the pool had no copy to give, which shows which templates need more copies made
    // beforehand.
    if (showLog) TobrinLog::Error("****************:::: " + prefab->name());
    return &copy;
}

Ref<SceneObject> SpawnManager::GetSpawnObject(SpawnType type, int32_t spawnID) {
    return orNone(
        [&]() -> Ref<SceneObject> {
            const auto* table = TableOf(type);
            // The id is stamped on reused copies too. A type without a table, or an id past its
            // end, gives none without a log entry.
            return table ? withId(GetSpawnObjectByPrefab(entryOf(*table, spawnID)), spawnID)
                         : Ref<SceneObject>();
        },
        type, spawnID);
}

Ref<SceneObject> SpawnManager::GetSpawnObjectByPrefab(Ref<SceneObject> prefab) {
    // The template's bare name serves as both pool and copy name, so nothing has to be stripped on
    // return.
    return orNone(
        [&] { return prefab ? TakeOrMake(prefab, prefab->name(), prefab->name()) : Ref<SceneObject>(); });
}

Ref<SceneObject> SpawnManager::GetSpawnObject(SpawnType type) {
    return orNone([&] {
        const Ref<SceneObject> prefab = prefabs.at(static_cast<size_t>(type));
        // The table is read from 0 but GetObstacleName counts from 1, hence the one added: type 4
        // reads prefabs.at(4) and asks for the name of id 5, which is place 4 again.
        return TakeOrMake(prefab, GetObstacleName(static_cast<int32_t>(type) + 1),
                          prefab ? prefab->name() + surplusName : "");
    });
}

Ref<SceneObject> SpawnManager::GetSpawnObject(int32_t obstacleID, BuildStyle style) {
    return orNone([&]() -> Ref<SceneObject> {
        const bool isSnow = style == BuildStyle::雪地;
        // The plain template is needed for snow as well, because the snowy pool's name is derived
        // from its name.
        Ref<SceneObject> prefab = entryOf(prefabs, obstacleID);
        if (!prefab && isPlanShort()) prefab = LoadObstacle(obstacleID);
        if (!prefab) {
            TobrinLog::Log(engine::str("ID: ", obstacleID, " 的障碍物不存在！"));
            return {};
        }
        if (!isSnow)
            return withId(TakeOrMake(prefab, prefab->name(), prefab->name() + surplusName), obstacleID);
        // The snowy twin sits at the same place as the plain one, so the two tables must keep the
        // same order.
        const Ref<SceneObject> snowy = prefabsSnow.at(static_cast<size_t>(obstacleID - 1));
        return withId(TakeOrMake(snowy, SnowName(prefab->name()), snowy->name() + surplusName), obstacleID);
    });
}

Ref<SceneObject> SpawnManager::GetBossObject(int32_t bossID) {
    return orNone([&] {
        // Unlike entryOf, at() throws for an id past the end too, so that case is logged by
        // orNone.
        const Ref<SceneObject> prefab = bossPrefabs.at(static_cast<size_t>(bossID - 1));
        return TakeOrMake(prefab, prefab->name(), prefab->name() + surplusName);
    });
}

Ref<SceneObject> SpawnManager::GetBuildObjectByName(const std::string& name) {
    return orNone([&] {
        Ref<SceneObject> prefab = GetBuildPrefab(name);
        if (!hasPreloadingData) return GetSpawnObjectByPrefab(prefab);
        if (!prefab && isPlanShort() && (prefab = LoadBuild(name))) {
            // Both lists grow together, as GetBuildPrefab matches a name in one to a template in
            // the other by index. The next call finds the building there and loads nothing.
            builds.push_back(prefab);
            buildsName.push_back(name);
        }
        if (!prefab) TobrinLog::Log("Build: " + name);
        // A missing template gives none here. The requested name, not the template's, is used for
        // pool and copy, so both ends agree.
        return TakeOrMake(prefab, name, name);
    });
}

void SpawnManager::PutbackSpawnObject(Ref<SceneObject> obj, const std::string&) {
    if (!obj || obj->isCondemned()) return;
    // With the store gone there is nothing to hang the object under, so it is destroyed instead of
    // being left in the scene.
    if (!Self || Self->isCondemned()) {
        engine::destroy(obj);
        return;
    }
    // Makes an empty pool the first time a name comes back.
    std::vector<Ref<SceneObject>>& pool = objectDicPool[engine::replaceAll(obj->name(), surplusName, "")];
    obj->setActive(false);
    if (obj->parent() == Self) {
        // An object already under Self may be in the pool from an earlier return. A second entry
        // would let two callers get the same object.
        if (std::ranges::find(pool, obj) == pool.end()) pool.push_back(obj);
        return;
    }
    obj->setParent(Self, false);
    pool.push_back(obj);
}

Ref<SceneObject> SpawnManager::GetBuildPrefab(const std::string& name) {
    for (size_t i = 0; i < builds.size(); ++i)
        if (builds[i] && (hasPreloadingData ? buildsName.at(i) : builds[i]->name()) == name) return builds[i];
    return {};
}

std::string SpawnManager::GetObstacleName(int32_t obstacleID) {
    // An id below 1 or past the end throws; outside orNone that reaches the caller.
    const auto place = static_cast<size_t>(obstacleID - 1);
    return hasPreloadingData ? prefabNames.at(place) : prefabs.at(place)->name();
}

std::string SpawnManager::SnowName(const std::string& name) {
    // "城市01" becomes "雪地01"; a name without 城市 stays as it is.
    return engine::replaceAll(name, "城市", "雪地");
}

// ---------------------------------------------------------------- always new ones

Ref<SceneObject> SpawnManager::GetSpawnObjectInEdit(SpawnType type, int32_t spawnID) {
    const bool isForEdit = type == SpawnType::障碍物 || type == SpawnType::收集物 ||
                           type == SpawnType::道具 || type == SpawnType::道具赛道具 ||
                           type == SpawnType::防守关障碍物;
    // Each type listed above has a table in TableOf, which is why its result is used without a
    // check. Types left out, such as 小怪, give none although they have a table.
    return isForEdit ? withId(makeNew(entryOf(*TableOf(type), spawnID)), spawnID) : nullptr;
}

Ref<SceneObject> SpawnManager::GetSpawnObjectInEdit(int32_t obstacleID) {
    // The range is tested first, so a bad id is logged instead of throwing in entryOf.
    if (obstacleID >= 1 && obstacleID <= static_cast<int32_t>(prefabs.size()))
        return withId(makeNew(entryOf(prefabs, obstacleID)), obstacleID);
    TobrinLog::Log(engine::str("GetSpawnObjectInEdit ID无效 ：", obstacleID));
    return {};
}

Ref<SceneObject> SpawnManager::GetSpawnObjectInEdit(SpawnType type) {
    // Counted from 0, with no id stamped; a place past the end throws to the caller.
    return makeNew(prefabs.at(static_cast<size_t>(type)));
}

Ref<SceneObject> SpawnManager::GetBuildObjectInEdit(const std::string& name) {
    const Ref<SceneObject> prefab = GetBuildPrefab(name);
    if (!prefab) {
        TobrinLog::Error("error: 未找到build(" + name + ")!");
        return {};
    }
    SceneObject& copy = engine::clone(*prefab);
    // Gives the copy the plain building name, the one PutbackSpawnObject files it under.
    copy.setName(name);
    return &copy;
}

// ---------------------------------------------------------------- the rest

void SpawnManager::SetGameOverResultScActive(bool active) {
    if (GameOverResultSc) GameOverResultSc->setActive(active);
}

void SpawnManager::SetHighScoreSceneActive(bool active) {
    if (highScoreScene) highScoreScene->setActive(active);
}

void SpawnManager::SetTaskProgressActive(bool active) {
    if (TaskProgressSc) TaskProgressSc->setActive(active);
}

void SpawnManager::SetAssignmentActive(bool active) {
    if (assignmentScene) assignmentScene->setActive(active);
    // The progress scene follows the assignment scene, but can also be switched alone through its
    // own setter.
    SetTaskProgressActive(active);
}

void SpawnManager::ClearMusicItem() {
    const Ref<GroundManager> road = GroundManager::Instance();
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // Fares are cleared before the items go back to their pools, and only on a road with
    // telephoneFare set.
    if (road && road->telephoneFare && player)
        if (const auto fares = player->object().get<PlayerTelephoneFare>()) fares->ClearAll();
    for (SceneObject* item : musicItem->children()) PutbackSpawnObject(item);
}

void SpawnManager::SetDropPropSite(int32_t site, Ref<SceneObject> item, Vector3 position) {
    if (dropPropSiteList.empty()) {
        TobrinLog::Error("掉落位置必须有数据");
        return;
    }
    // A site outside the list falls back to the first entry: with three entries, both -1 and 5 use
    // entry 0. That is why an empty list has to be turned away above.
    const bool isThere = site >= 0 && site < static_cast<int32_t>(dropPropSiteList.size());
    const PlebDropPropVO& place = dropPropSiteList[isThere ? static_cast<size_t>(site) : 0];
    // The saved place is an offset from the given position, while rotation and scale replace the
    // item's own.
    item->setPose(place.pos + position, place.rot);
    item->setLocalScale(place.scale);
}

std::string SpawnManager::GetObstacleLoadInfo(int32_t levelID) {
    for (const ObstacleLoadInfo& info : obstacleLoadInfo)
        if (info.levelId == levelID) return info.obstacleInfo + ";" + info.buildInfo;
    return {};
}

void SpawnManager::UpdateObstacleID() {
    for (size_t i = 0; i < pickups.size(); ++i)
        if (PickupSpawn* pickup = pickups[i] ? pickups[i]->get<PickupSpawn>() : nullptr)
            pickup->spawnID = static_cast<int32_t>(i) + 1;
}

int32_t SpawnManager::GetObjectSpawnType(const std::string& name) {
    for (size_t i = 0; i < prefabs.size(); ++i)
        if (prefabs[i] && prefabs[i]->name() == name) return static_cast<int32_t>(i);
    return 0;
}

void SpawnManager::AddDistortControl(Ref<DistortControl> control) {
    // Uses instance directly, so no scene search starts here; without a manager the call does
    // nothing.
    if (instance) instance->distortControlList.push_back(control);
}

void SpawnManager::RemoveDisortControl(Ref<DistortControl> control) {
    // Removes each equal entry, so a control added twice is gone after one call.
    if (instance) std::erase(instance->distortControlList, control);
}

}
