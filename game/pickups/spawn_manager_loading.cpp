/*
 * Makes copies of buildings, obstacles, coins and enemies ahead of need and puts them into named
 * pools. Init and LoadSceneObject store a plan and a callback and start a routine. LoadAsset fills
 * the pools before a run; LoadObjectAsset destroys the pooled copies of the last theme, except in
 * pools that CheckPrefabRecycle claims, and then fills up for the next. Both get templates from
 * LoadBuild or LoadObstacle, make copies with Fill, and let frames pass in between.
 * LoadAssetBundleResources adds a pack's buildings in a single call, without waiting.
 */
#include "game/core/helper/game_helper_build.h"
#include "game/core/log/tobrin_log.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/title/cover_scene.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/presentation/meshes/combine_build_material.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/preloading_data.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/running_level.h"
#include "game/scenes/game_openning.h"
#include "game/track/data/xml_reader.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/graphics.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "engine/scene/scene_object.h"

#include <algorithm>

// How the pools are filled before a run, when the theme changes, and by the store's pack.
namespace game {

namespace {

// What stays through a change of theme.
bool isKept() {
    // LoadBuilds and LoadObstacles ask this to decide which templates to remember, and
    // LoadObjectAsset asks it again before it relies on them.
    return QualityManager::isLow && !runningLevel::isOn();
}

Ref<SceneObject> makeScene(const char* path, bool isActive, Vector3 position = {}) {
    const auto source = engine::resources::loadTemplate(path);
    if (!source) return {};
    SceneObject& scene = engine::clone(*source, position, Quaternion());
    scene.setActive(isActive);
    return &scene;
}

// What the menus' pictures lie on is large: its first use takes as long as many frames.
void PrepareSprites() {
    if (!engine::graphics::isOpen()) return;
    const auto atlas = engine::resources::load<engine::Atlas>("Sprites/Common");
    if (atlas && !atlas->sprites.empty()) atlas->sprites.begin()->second->texture->use();
}

void showProgress(float percent) {
    if (AssetManager::instance) AssetManager::instance->loadedAssetPercent = percent;
}

}

// The prefab must not be empty when count is above 0. A count of 0 or less makes nothing.
void SpawnManager::Fill(const Ref<SceneObject>& prefab, const std::string& name, int32_t count) {
    const SceneObject* source = prefab;
    for (int32_t i = 0; i < count; ++i) {
        SceneObject& copy = engine::clone(*source, Vector3(0, 1000, 0), Quaternion());
        // From here on the merged copy is the one cloned: with a count of 3, the second comes from
        // the first and the third from the second, so the merging need not start again from the
        // template.
        if (copy.get<CombineBuildMaterial>()) source = &copy; // it has merged its meshes for all
        // Replaces whatever name cloning gave, because CountMissing and CheckPrefabRecycle look
        // pools up by the plain name.
        copy.setName(name);
        PutbackSpawnObject(&copy);
    }
}

Ref<SceneObject> SpawnManager::LoadBuild(const std::string& name) {
    // A building from the store's pack goes before the game's own template of the same name.
    const auto packed = assetbundleBuildPrefabs.find(name);
    if (packed != assetbundleBuildPrefabs.end() && packed->second) return packed->second;
    const Ref<SceneObject> prefab = engine::resources::loadTemplate("Build/" + name);
    if (!prefab) TobrinLog::Error("Build: " + name);
    return prefab;
}

// An id beyond the names is as good as a missing template.
Ref<SceneObject> SpawnManager::LoadObstacle(int32_t id) {
    // Ids count from 1, so id 1 is place 0. Id 0 wraps round to the largest size_t and fails the
    // range test below, as negative ids do.
    const size_t place = static_cast<size_t>(id) - 1;
    if (place < prefabs.size())
        prefabs[place] = engine::resources::loadTemplate("Obstacle/" + prefabNames.at(place));
    if (place < prefabs.size() && prefabs[place]) return prefabs[place];
    TobrinLog::Error(engine::str("Obstacle: ", id));
    return {};
}

// ---------------------------------------------------------------- before a run

void SpawnManager::Init(std::shared_ptr<PreloadingData> data, LoadSceneAssetCallback whenLoaded) {
    // Only the references go; the objects themselves are not destroyed here.
    objectDicPool.clear();
    callback = std::move(whenLoaded);
    // Plan and callback must be in place before the routine starts, since it reads both from the
    // members.
    preloadingData = std::move(data);
    startRoutine("LoadAsset", 1);
}

Routine SpawnManager::LoadAsset(int32_t) {
    TobrinLog::Log("SpawnManager LoadAsset");
    showProgress(0.7f);
    GameRunUI::initBufferPool();
    if (GameOpenning::instance) GameOpenning::instance->LoadResource();
    pickupNames.clear();
    // Empty pickups are left out, so a place in pickupNames equals the place in pickups only as
    // long as no gap comes before it. LoadCoins uses place 0 and tests pickups[0] first.
    for (const Ref<SceneObject>& pickup : pickups)
        if (pickup) pickupNames.push_back(pickup->name());
    Routine coins = LoadCoins();
    co_await std::move(coins);
    mechaIcon = engine::resources::loadTemplate("Push/MechaIcon");
    flyIcon = engine::resources::loadTemplate("Push/FlyIcon");
    MakeMenuScenes();
    const Ref<AssetManager> assets = AssetManager::instance;
    if (!QualityManager::isLow && assets && assets->pickUpParticle)
        Fill(assets->pickUpParticle, assets->pickUpParticle->name(), 10);
    if (preloadingData) {
        hasPreloadingData = true;
        // Obstacles count twice because LoadObstacles goes through its plan once for the plain
        // templates and once for the snowy ones. With 20 buildings and 30 obstacles that is 20 +
        // 60 = 80 steps.
        stepCount = static_cast<int32_t>(preloadingData->buildDataList.size() +
                                         2 * preloadingData->obstacleDataList.size());
        steps = 0;
        Routine buildings = LoadBuilds();
        co_await std::move(buildings);
        Routine obstacles = LoadObstacles();
        co_await std::move(obstacles);
        // Lets go of the plan only after both routines have ended, as each reads it when it
        // starts.
        preloadingData = nullptr;
    }
    co_await engine::nextFrame();
    engine::graphics::prepare(); // the loading picture still covers the scene
    PrepareSprites();
    showProgress(1);
    // The callback comes before the game is started below, so what it sets up is there when
    // StartGame or StartLoadGame runs.
    callback();
    TobrinLog::Log("SpawnManager LoadAsset Finish");
    const Ref<GameControl> game = GameControl::instance;
    // When the cover starts the run, nothing is started here. Nor is it for a level mode game that
    // came through loading, which passes both branches below.
    if (!game || isStartedByCover) co_return;
    if (!GameHelper::isFromLoading())
        game->StartGame();
    else if (!game->isLevelMode)
        game->StartLoadGame();
}

// Outside a special level all the coins are made in one go, with no progress shown and no enemies.
// In a special one the work is spread over frames.
Routine SpawnManager::LoadCoins() {
    const bool isSpecial = runningLevel::isSpecial();
    if (!pickups.empty() && pickups[0])
        for (int32_t i = 0; i < CoinNum; ++i) {
            Fill(pickups[0], pickupNames.at(0), 1);
            if (!isSpecial) continue;
            if (AssetManager::instance)
                AssetManager::instance->loadedAssetPercent += 0.2f * 0.5f / static_cast<float>(CoinNum);
            // Waits after coins 0, 10, 20 and so on, so the first wait comes after a single coin.
            if (i % 10 == 0) co_await engine::nextFrame();
        }
    if (!isSpecial) co_return;
    // Loops over a copy of the list, so a change to enemys while the routine waits cannot upset
    // the iteration.
    for (const Ref<SceneObject>& enemy : std::vector(enemys)) {
        if (!enemy) continue;
        Fill(enemy, enemy->name(), 5);
        co_await engine::nextFrame();
    }
}

void SpawnManager::MakeMenuScenes() {
    makeScene("Scene/CoverScene", true);
    const Ref<GameControl> game = GameControl::instance;
    // The cover has to be made first, as its instance is looked up here to hand it the way to
    // start the game.
    if (const Ref<CoverScene> cover = CoverScene::instance; cover && game)
        cover->RegisterStartGameCallback({game.get(), &GameControl::StartLoadGame});
    makeScene("Scene/SelectScene", true);
    if (!GameHelper::isFromLoading()) return;
    assignmentScene = makeScene("Scene/AssignmentScene", false);
    TaskProgressSc = makeScene("Scene/TaskProgress", false);
    GameOverResultSc = makeScene("Scene/GameOverResult", false);
    highScoreScene = makeScene("Scene/HighScoreScene", false);
    // The two model views are placed far out, at 1000 and 1500 on every axis, which keeps them
    // clear of each other.
    ActivityHeroView = makeScene("UI/ActivityModelShow", true, Vector3::one() * 1000);
    ActivityPetView = makeScene("UI/ActivityPetShow", true, Vector3::one() * 1500);
}

// True when it is time to let a frame pass.
bool SpawnManager::CountStep() {
    // Loading takes the bar from 0.7 to 1: at step 40 of 80 it shows 0.7 + 0.3 * 0.5 = 0.85. The
    // step is counted after it is shown, so the last one stays just below 1. An empty plan never
    // gets here, so stepCount is not 0 in the division.
    showProgress(0.7f + 0.3f * static_cast<float>(steps) / static_cast<float>(stepCount));
    return ++steps % 2 == 0;
}

Routine SpawnManager::LoadBuilds() {
    // A copy, so the loop does not depend on preloadingData while it waits for frames.
    const std::vector<PreloadingBuildData> plan = preloadingData->buildDataList;
    // builds and buildsName run in parallel. A template that fails to load leaves an empty Ref
    // beside its name, so the places still match.
    builds.assign(plan.size(), {});
    buildsName.assign(plan.size(), {});
    for (size_t i = 0; i < plan.size(); ++i) {
        const std::string& name = buildsName[i] = plan[i].buildName;
        if ((builds[i] = LoadBuild(name))) {
            Fill(builds[i], name, plan[i].count);
            if (isKept()) firstBuildPrefabs[name] = builds[i];
        }
        // Counted for missing templates too, or the steps would not add up to stepCount.
        if (CountStep()) co_await engine::nextFrame();
    }
}

Routine SpawnManager::LoadObstacles() {
    const std::vector<PreloadingObstacleData> plan = preloadingData->obstacleDataList;
    // The table must have its full size first, because LoadObstacle refuses any place beyond it.
    prefabs.assign(prefabNames.size(), {});
    prefabsSnow.assign(prefabNames.size(), {});
    for (const PreloadingObstacleData& entry : plan) {
        if (const Ref<SceneObject> prefab = LoadObstacle(entry.obstacleID)) {
            Fill(prefab, prefab->name(), entry.count);
            if (isKept()) firstObstaclePrefabs[entry.obstacleID] = prefab;
        }
        if (CountStep()) co_await engine::nextFrame();
    }
    // The snowy templates are only loaded, with no copies made of them.
    for (const PreloadingObstacleData& entry : plan) {
        LoadSnowyObstacle(entry.obstacleID);
        if (CountStep()) co_await engine::nextFrame();
    }
}

void SpawnManager::LoadSnowyObstacle(int32_t id) {
    // Relies on prefabsSnow being as long as prefabNames, which LoadObstacles sees to. A template
    // that is not found leaves the place empty without an error in the log.
    const size_t place = static_cast<size_t>(id) - 1;
    if (place < prefabNames.size())
        prefabsSnow[place] = engine::resources::loadTemplate("ObstacleSnow/" + SnowName(prefabNames[place]));
}

// ---------------------------------------------------------------- the next theme

void SpawnManager::LoadSceneObject(int32_t sceneID, std::shared_ptr<PreloadingData> data,
                                   LoadSceneAssetCallback whenLoaded) {
    callback = std::move(whenLoaded);
    preloadingData = std::move(data);
    startRoutine("LoadObjectAsset", sceneID);
}

// True means the pool's copies may be destroyed. For a pool that stays, it also puts the template
// back into buildList or prefabs, so LoadObjectAsset must empty those lists before it asks.
bool SpawnManager::CheckPrefabRecycle(const std::string& pool) {
    if (const auto build = firstBuildPrefabs.find(pool); build != firstBuildPrefabs.end()) {
        buildList.push_back(build->second);
        buildNameList.push_back(pool);
        return false;
    }
    for (const auto& [id, prefab] : firstObstaclePrefabs)
        if (prefab && prefab->name() == pool) {
            prefabs.at(static_cast<size_t>(id - 1)) = prefab;
            prefabNames.at(static_cast<size_t>(id - 1)) = pool;
            return false;
        }
    return true;
}

// What a pool that was kept still lacks. A full one gets all of it again.
int32_t SpawnManager::CountMissing(const std::string& pool, int32_t count) {
    const auto* copies = objectDicPool.find(pool);
    const int32_t there = copies ? static_cast<int32_t>(copies->size()) : 0;
    // With 3 copies there and 5 wanted it gives 2; with 5 or more there it gives 5. Only copies
    // lying in the pool count, not those in use.
    return there < count ? count - there : count;
}

Routine SpawnManager::LoadObjectAsset(int32_t sceneID) {
    prefabs.assign(prefabs.size(), {});
    buildList.clear();
    buildNameList.clear();
    int32_t worked = 0;
    std::vector<std::string> names;
    // The names are gathered first because the map may change while the routine waits between
    // destroying copies.
    for (const auto& [name, copies] : objectDicPool) names.push_back(name);
    for (const std::string& name : names) {
        if (!CheckPrefabRecycle(name)) continue;
        // Takes the copies out of the pool before the first wait, so none of them can be handed
        // out while it is due to be destroyed.
        const std::vector<Ref<SceneObject>> copies = std::exchange(objectDicPool[name], {});
        for (const Ref<SceneObject>& copy : copies) {
            engine::destroy(copy);
            // One count runs through the whole routine: a frame passes after every 30 objects,
            // destroyed or made.
            if (++worked % 30 == 0) co_await engine::nextFrame();
        }
    }
    // The routine now owns the plan itself, and the member is free for the next one.
    const std::shared_ptr<PreloadingData> data = std::exchange(preloadingData, {});
    const Ref<GroundManager> road = GroundManager::Instance();
    // The first theme's templates and pools were kept, so a return to it needs no filling.
    if (!data || (isKept() && road && sceneID == road->firstSceneID)) {
        callback();
        co_return;
    }
    for (const PreloadingBuildData& entry : data->buildDataList) {
        // Finds buildings that were kept as well as those an earlier entry of this plan loaded.
        const auto kept = std::ranges::find(buildNameList, entry.buildName);
        const bool isKnown = kept != buildNameList.end();
        const Ref<SceneObject> prefab = isKnown ? buildList[static_cast<size_t>(kept - buildNameList.begin())]
                                                : LoadBuild(entry.buildName);
        if (!prefab) continue;
        if (!isKnown) {
            buildList.push_back(prefab);
            buildNameList.push_back(entry.buildName);
        }
        for (int32_t left = isKnown ? CountMissing(entry.buildName, entry.count) : entry.count; left > 0;
             --left) {
            Fill(prefab, entry.buildName, 1);
            if (++worked % 30 == 0) co_await engine::nextFrame();
        }
    }
    // Replaced only after all buildings are filled, so the old lists stay in use during the waits.
    // A building without a template is left out of both.
    builds = buildList;
    buildsName = buildNameList;
    for (const PreloadingObstacleData& entry : data->obstacleDataList) {
        const size_t place = static_cast<size_t>(entry.obstacleID) - 1;
        // prefabs was emptied at the start, so a template here was either kept by
        // CheckPrefabRecycle or loaded for an earlier entry.
        const bool isKnown = place < prefabs.size() && prefabs[place];
        const Ref<SceneObject> prefab = isKnown ? prefabs[place] : LoadObstacle(entry.obstacleID);
        if (!prefab) continue;
        for (int32_t left = isKnown ? CountMissing(prefab->name(), entry.count) : entry.count; left > 0;
             --left) {
            Fill(prefab, prefab->name(), 1);
            if (++worked % 30 == 0) co_await engine::nextFrame();
        }
    }
    callback();
}

// ---------------------------------------------------------------- from the store

void SpawnManager::LoadAssetBundleResources(const std::string& packName,
                                            const std::vector<Ref<SceneObject>>& objects) {
    engine::logGame("LoadAssetBundleResources=" + packName);
    if (packName != "build") return;
    bool hasEarth = false;
    for (const Ref<SceneObject>& source : objects) {
        // Only the first FlyEarth becomes an object in the scene, switched off until needed;
        // everything else is stored as a building template.
        if (!hasEarth && source->name() == "FlyEarth") {
            hasEarth = true;
            SceneObject& earth = engine::clone(*source, Vector3(), Quaternion());
            earth.setName("FlyEarth");
            if (const engine::Class* control = engine::Class::find("FlyEarthControl")) earth.add(*control);
            earth.setActive(false);
            continue;
        }
        // Must be done before the loop over missing buildings, where LoadBuild looks here first.
        assetbundleBuildPrefabs[source->name()] = source;
        engine::logGame("添加AssetBundle资源：" + source->name());
    }
    const auto data = XMLReader<PreloadingData>::ImportXMLDataInPlayingMode("PreloadingData/Endless");
    std::vector<PreloadingBuildData> missing =
        data ? data->buildDataList : std::vector<PreloadingBuildData>();
    // Leaves only the buildings not yet listed: with A, B and C planned and A and C in buildsName,
    // just B is loaded. If the plan could not be read, the list is empty and nothing is loaded.
    std::erase_if(missing, [&](const PreloadingBuildData& entry) {
        return std::ranges::find(buildsName, entry.buildName) != buildsName.end();
    });
    for (size_t i = 0; i < missing.size(); ++i) {
        const auto& [name, count] = missing[i];
        const Ref<SceneObject> prefab = LoadBuild(name);
        // Added even when empty, to keep builds in step with buildsName.
        builds.push_back(prefab);
        buildsName.push_back(name);
        if (prefab) {
            engine::logGame("加载新资源: " + name);
            Fill(prefab, name, count);
        }
        showProgress(static_cast<float>(i) / static_cast<float>(missing.size()));
        QualityManager::isResourceLow = QualityManager::isLow;
    }
    if (data) LoadMissingObstacles(data->obstacleDataList);
    showProgress(1);
}

// The roads that now come have more of them than those without the pack.
void SpawnManager::LoadMissingObstacles(const std::vector<PreloadingObstacleData>& plan) {
    for (const PreloadingObstacleData& entry : plan) {
        const size_t place = static_cast<size_t>(entry.obstacleID) - 1;
        // LoadObstacle stores the template, so a second entry with the same id is skipped and only
        // the first one's count is made.
        if (place >= prefabs.size() || prefabs[place]) continue;
        const Ref<SceneObject> prefab = LoadObstacle(entry.obstacleID);
        if (!prefab) continue;
        Fill(prefab, prefab->name(), entry.count);
        LoadSnowyObstacle(entry.obstacleID);
    }
}

}
