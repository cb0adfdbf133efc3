/*
 * Builds road pieces ahead of need, spread over frames by routines. Before a run, LoadAsset starts
 * LoadSceneAsset, which makes the globe, works out how many pieces of each map the sequences call
 * for, parks them in the pools and then calls back with the preloading data. For a change of
 * theme, LoadNewGround destroys the parked pieces of the old theme, builds those of the new one
 * and lets SpawnManager finish the rest. The routines take their input from fields of the manager,
 * and isLoading keeps a second change of theme from starting meanwhile.
 */
#include "game/app/data_controller.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/log/tobrin_log.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/preloading_data.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/running_level.h"
#include "game/track/data/xml_reader.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"

// What is made before a run, and when the road comes into another theme on weak devices.
namespace game {

namespace {

using SceneMapList = MapRandom::SceneMapList;

// Of two numbers for a map the larger one counts.
void merge(SceneMapList& plan, const SceneMapList& more) {
    for (const auto& [theme, maps] : more) {
        // A theme or map that the plan lacks is added. Numbers aren't summed: 2 in the plan and 4
        // in the other list leave 4, and the whole info is taken over with it.
        auto& known = plan[theme];
        for (const auto& [map, info] : maps)
            if (!known.contains(map) || known[map].num < info.num) known[map] = info;
    }
}

// A sequence that isn't set gives an empty list, which merge leaves without effect.
SceneMapList allMaps(MapRandom* sequence) {
    SceneMapList maps;
    if (sequence) sequence->GetAllMapID(maps, {});
    return maps;
}

// Low quality plans only the maps of the main sequence's current scene and leaves out the
// RainbowFly sequence. Otherwise all maps of all sequences are planned.
SceneMapList planOfRun(const GroundManager& road) {
    SceneMapList plan;
    if (road.mapRandom) {
        if (QualityManager::isLow)
            road.mapRandom->GetCurrentSceneMapID(plan, road.GetMapRandomDict());
        else
            road.mapRandom->GetAllMapID(plan, road.GetMapRandomDict());
    }
    for (const Ref<MapRandom>& sequence : road.subMapRandoms)
        if (sequence && !(QualityManager::isLow && sequence->object().name() == "RainbowFly"))
            merge(plan, allMaps(sequence));
    merge(plan, allMaps(road.PKMapRandom));
    return plan;
}

std::shared_ptr<PreloadingData> preloadingData(const std::string& name) {
    return XMLReader<PreloadingData>::ImportXMLDataInPlayingMode("PreloadingData/" + name);
}

bool isLowCountry() {
    const Ref<DataController> data = DataController::instance;
    // Without a DataController the lighter data is chosen.
    return !data || data->GetBoolParam("LowCountry", true);
}

// A running level comes before any question of quality: levelID 12 gives Level12. LoadBuildings
// can still set isResourceLow, so this has to be asked after it has ended.
std::string preloadingNameOfRun(const GroundManager& road) {
    if (runningLevel::isOn()) return engine::str("Level", road.levelID);
    if (!QualityManager::isLow && !QualityManager::isResourceLow) return "Endless";
    return isLowCountry() ? "Endless_Low_1" : "Endless_1";
}

constexpr char earthPath[] = "Build/FlyEarth";

}

// The globe that is flown over before a run.
void AssetManager::MakeFlyEarth(const SceneObject* source) {
    if (!source) return;
    flyEarth = &engine::clone(*source, Vector3(), Quaternion());
    flyEarth->setName(source->name());
    // The control is looked up by its class name; when there is no such class the globe is made
    // without it.
    if (const engine::Class* control = engine::Class::find("FlyEarthControl")) flyEarth->add(*control);
    flyEarth->setActive(false);
}

// What stands beside the road may lie in a pack. Without it there is only the lighter content.
Routine AssetManager::LoadBuildings() {
    const std::string pack = "build";
    if (!AppBundleAgent::HasAssetInLocal(pack, pack)) {
        QualityManager::isResourceLow = true;
        co_return;
    }
    // Shared with both callbacks by value, so the flag lives as long as whichever of them is kept
    // longest. The routine waits, looking once a frame, until one of them sets it.
    const auto isDone = std::make_shared<bool>(false);
    const AppBundleAgent::OnAssets<SceneObject> take = [this, isDone](const auto& templates) {
        *isDone = true;
        TakeBuildings(templates);
    };
    const CallBack_Void fail = [isDone] {
        *isDone = true;
        QualityManager::isResourceLow = true;
    };
    AppBundleAgent::LoadAssetBundle<SceneObject>(this, pack, pack, false, true, take, fail);
    while (!*isDone) co_await engine::nextFrame();
}

// The globe is cloned at once, while other templates are only registered under their own names for
// SpawnManager. A later template of the same name replaces the earlier one.
void AssetManager::TakeBuildings(const std::vector<Ref<SceneObject>>& templates) {
    for (const Ref<SceneObject>& source : templates) {
        if (source->name() == "FlyEarth") {
            MakeFlyEarth(source);
            continue;
        }
        engine::logGame("添加AssetBundle资源： " + source->name());
        SpawnManager::Instance()->assetbundleBuildPrefabs[source->name()] = source;
    }
}

void AssetManager::LoadAsset(engine::Delegate<void(std::shared_ptr<PreloadingData>)> callBack) {
    TobrinLog::Log("LoadAsset");
    loadedAssetPercent = 0;
    // Stored before the start, because the routine is started by name and reads the callback from
    // this field.
    assetLoadedCallBack = std::move(callBack);
    startRoutine("LoadSceneAsset");
}

Routine AssetManager::LoadSceneAsset() {
    TobrinLog::Log("LoadSceneAsset");
    if (!QualityManager::isLow) {
        if (!GameHelper::IsGP() || engine::device().editor) {
            MakeFlyEarth(engine::resources::loadTemplate(earthPath));
        } else {
            Routine buildings = LoadBuildings();
            co_await std::move(buildings);
        }
    }
    const Ref<DataController> data = DataController::instance;
    // Also serves low quality, where the step above is skipped. The check of flyEarth prevents a
    // second globe when one has already been made.
    if (data && data->isAllResourcePackage && !flyEarth)
        MakeFlyEarth(engine::resources::loadTemplate(earthPath));
    // From here until it is cleared, LoadNewGround drops its requests.
    isLoading = true;
    // Stays null when there is no player; the callback is called all the same and must accept
    // that.
    std::shared_ptr<PreloadingData> preloading;
    if (PlayerControl::Instance()) {
        const Ref<GroundManager> road = GroundManager::Instance();
        preloading = preloadingData(preloadingNameOfRun(*road));
        SceneMapList plan = planOfRun(*road);
        Routine building = PreloadingAllRoads(std::move(plan));
        co_await std::move(building);
        // Sets the exact value, as maps that couldn't be built have added nothing to the progress.
        loadedAssetPercent = 0.6f;
    }
    loadedAssetPercent = 0.7f;
    // Cleared before the callback, so that the callback can already ask for another theme.
    isLoading = false;
    TobrinLog::Log("LoadSceneAsset End!");
    assetLoadedCallBack(preloading);
}

// The plan is taken by value because the routine goes on over many frames, when a caller's list
// could be gone.
Routine AssetManager::PreloadingAllRoads(SceneMapList plan) {
    size_t mapNum = 0;
    for (const auto& [theme, maps] : plan) mapNum += maps.size();
    for (const auto& [theme, maps] : plan)
        for (const auto& [map, info] : maps) {
            const std::string name = engine::str("Road_", theme, "_", map);
            // Only segments are tried here. A map that has just a template is reported and
            // skipped, and getObject clones it when it is asked for.
            const Ref<SceneObject> piece = GetRoadSystemObj(name);
            if (!piece) {
                engine::logError(engine::str("Scene", theme, "/", name, " 不存在！"));
                continue;
            }
            addObject(piece, theme, map, false);
            // Starts at 1 because the first piece is already parked: num 3 builds three in all,
            // and num 0 still leaves one. On sparing devices addObject destroys the extra ones.
            for (int32_t i = 1; i < info.num; ++i) addObject(GetRoadSystemObj(name), theme, map, false);
            // With 12 maps each adds 0.05. The pause comes once a map, so all copies of a map are
            // built within one frame.
            loadedAssetPercent += 0.6f / static_cast<float>(mapNum);
            co_await engine::nextFrame();
        }
}

// --- another theme

void AssetManager::LoadNewGround(int32_t sceneId) {
    TobrinLog::Log(engine::str("LoadNewGround:", SceneId, "->", sceneId));
    // A request during loading is dropped, not queued.
    if (!isLoading && sceneId != SceneId) RemoveAndLoadSceneMap(SceneId, sceneId, {});
}

void AssetManager::RemoveAndLoadSceneMap(int32_t _pre, int32_t _next, OnAssetLoaded callBack) {
    preThemeId = _pre;
    nextThemeId = _next;
    removeAndLoadCallback = std::move(callBack);
    startRoutine("RemoveAndLoadMapAsset");
}

Routine AssetManager::RemoveAndLoadMapAsset() {
    isLoading = true;
    const Ref<GroundManager> road = GroundManager::Instance();
    // The theme the run began with is left in its pools when the road leaves it, and for that
    // reason isn't built again below when the road returns.
    if (preThemeId != road->firstSceneID) {
        // The pools are emptied before the first pause, so getObject can't hand out a piece that
        // is waiting to be destroyed. Pieces in use aren't in the pools and stay.
        std::vector<Ref<SceneObject>> pieces;
        for (auto& [map, pool] : dicArrys[preThemeId]) {
            pieces.insert(pieces.end(), pool.begin(), pool.end());
            pool.clear();
        }
        for (size_t i = 0; i < pieces.size(); ++i) {
            engine::destroy(pieces[i]);
            // Pauses after every tenth piece: 25 pieces take pauses after the 10th and the 20th.
            if (i % 10 == 9) co_await engine::nextFrame();
        }
    }
    std::shared_ptr<PreloadingData> data;
    if (nextThemeId != road->firstSceneID) {
        data = preloadingData(engine::str(isLowCountry() ? "Endless_Low_" : "Endless_", nextThemeId));
        road->mapRandom->SceneID = nextThemeId;
        SceneMapList plan;
        road->mapRandom->GetCurrentSceneMapID(plan, road->GetMapRandomDict());
        // The data names the side sequences this theme needs: a negative id stands for
        // PKMapRandom, others are places in subMapRandoms, counted from 0, and must exist there.
        if (data)
            for (int32_t id : data->subMapRandomIDs)
                merge(plan,
                      allMaps(id < 0 ? road->PKMapRandom : road->subMapRandoms.at(static_cast<size_t>(id))));
        Routine building = PreloadingAllRoads(std::move(plan));
        co_await std::move(building);
    }
    // The routine ends here but isLoading stays set until SpawnManager calls OnSceneMapLoaded. The
    // data is null when the road returns to the first theme.
    SpawnManager::Instance()->LoadSceneObject(nextThemeId, data, {this, &AssetManager::OnSceneMapLoaded});
}

void AssetManager::OnSceneMapLoaded() {
    // SceneId changes only now, so during loading it still names the theme being left.
    SceneId = nextThemeId;
    TobrinLog::Log(engine::str("OnSceneMapLoaded SceneId:", SceneId));
    isLoading = false;
    removeAndLoadCallback();
}

}
