/*
 * Supplies pieces of road and copies of templates. A request for a piece first looks in the pool
 * of its theme and map, then builds one from a stored segment, and last clones a template scene
 * object. Pieces come back through addObject, which parks them far from the road under their
 * theme's container until getObject hands them out again. Parsed segments are kept with the
 * resources, so building another piece needs no new parsing. The remaining getters copy a template
 * or ask SpawnManager for an object.
 */
#include "game/road/pieces/asset_manager.h"

#include "game/core/log/tobrin_log.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/road/builder/road_model_config.h"
#include "game/road/pieces/ground.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/running_level.h"
#include "game/server/sdk_manager.h"
#include "game/track/data/data_object.h"
#include "game/track/data/data_serializer.h"
#include "game/track/data/segment.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

// LoadSceneAsset and RemoveAndLoadMapAsset are also started by name through startRoutine, so a
// rename has to reach those strings too.
DESCRIBE(AssetManager, Component,
         FIELDS(initLocation, trans, SceneId, roadCount, mapContainers, loadedAssetPercent, isLoading,
                preThemeId, nextThemeId, preTime, TresureBoxPrefab, BingGanHePrefab, HanBaoPrefab,
                XueGaoPrefab, FlyerPrefab, SnowBallPreafab, skillMusicPrefab, SwimRingPrefab,
                DriverTigerPrefab, pickUpParticle, pickUpEnergyParticle, enemyHurtEffect, levelEndPoint,
                rankLablePreafab, rewardItemPrefab, equipRoadPrefab, bossTreasurePrefab)
             METHODS(GetRoad, getObject, GetRoadSystemObj, LoadRoadSystemSegment, LoadNewGround,
                     OnSceneMapLoaded, GetNextMapId, GetMaxSubID, LoadSceneAsset, RemoveAndLoadMapAsset,
                     getPickupParticle, GetEnemyHurtEffect, getBossTreasure, GetTresureBox, GetBingGanHe,
                     GetHanBao, GetXueGao, GetFlyer, GetSnowBall, getSkillMusic, GetSwimRing, getDriverTiger,
                     getLevelEndPoint, getRankLabel, getRewardItem, getEquipRoad))

void AssetManager::onWake() {
    instance = this;
    trans = &object();
    // Container i - 1 belongs to theme i, and addObject counts on that order. With roadCount 2 the
    // children are Map1 and Map2.
    for (int32_t i = 1; i <= roadCount; ++i)
        mapContainers.push_back(&SceneObject::create(engine::str("Map", i), &object()));
}

// --- pieces

Ref<SceneObject> AssetManager::GetRoad(int32_t themeId, int32_t id) {
    TobrinLog::Log(engine::str("GetRoad:", themeId, " ", id));
    return getObject(themeId, id);
}

Ref<SceneObject> AssetManager::getObject(int32_t sceneID, int32_t mapID) {
    // Indexing makes an empty pool for a theme or map that has none yet, so an unknown pair simply
    // falls through to building.
    auto& pool = dicArrys[sceneID][mapID];
    while (!pool.empty()) {
        const Ref<SceneObject> piece = pool.front();
        pool.erase(pool.begin());
        // References that have become empty are dropped from the pool on the way to the first
        // usable piece.
        if (!piece) continue;
        // The piece leaves both pool and container, and keeps the position and active state that
        // addObject gave it. The caller has to place it, and give it back with addObject if it is
        // to be used again.
        piece->setParent(nullptr);
        return piece;
    }
    // Theme 2 and map 3 give the segment name Road_2_3 and, when no segment can be built, the
    // template path Scene2/Road_2_3.
    const std::string name = engine::str("Road_", sceneID, "_", mapID);
    if (const Ref<SceneObject> piece = GetRoadSystemObj(name)) return piece;
    const std::string path = engine::str("Scene", sceneID, "/", name);
    if (const SceneObject* source = engine::resources::loadTemplate(path)) {
        SceneObject& piece = engine::clone(*source);
        engine::logError(engine::str("*********map: ", piece.name(), " error********"));
        // The clone takes the plain road name because Ground and the pools' log messages work with
        // names of that form.
        piece.setName(name);
        return &piece;
    }
    TobrinLog::Log(path + " 不存在!");
    return {};
}

void AssetManager::addObject(Ref<SceneObject> piece, int32_t sceneID, int32_t mapID, bool isActive) {
    piece->setPosition(initLocation);
    piece->setActive(isActive);
    // Themes count from 1 and containers from 0. With two containers, theme 3 is reported and its
    // piece goes under the manager itself, but it is still pooled by its own theme and can be
    // found again.
    const bool isKnown = sceneID >= 1 && sceneID <= static_cast<int32_t>(mapContainers.size());
    if (!isKnown)
        engine::logError(
            engine::str("There is no place for road pieces of theme ", sceneID, ": ", piece->name()));
    piece->setParent(isKnown ? mapContainers[static_cast<size_t>(sceneID - 1)].get() : &object());
    auto& pool = dicArrys[sceneID][mapID];
    // On a low device at low quality, outside running levels, a piece is destroyed instead of
    // parked when its pool already has an entry. The caller must not use the piece after addObject
    // in that case.
    const bool isSparing = QualityManager::isLow && !runningLevel::isOn() && SDKManager::instance &&
                           SDKManager::instance->lowDevice;
    if (isSparing && !pool.empty()) return engine::destroy(piece);
    // Compares the objects themselves, not their names, since all copies of a map share one name.
    // An object pooled twice would be handed out to two users.
    const auto isThis = [&](const Ref<SceneObject>& other) { return other.get() == piece.get(); };
    if (std::ranges::any_of(pool, isThis))
        return TobrinLog::Log(piece->name() + " (SceneObject)already exist");
    pool.push_back(piece);
}

Ref<SceneObject> AssetManager::GetRoadSystemObj(const std::string& segmentName) {
    const std::shared_ptr<Segment> segment = LoadRoadSystemSegment(segmentName);
    if (!segment) return {};
    SceneObject& piece = SceneObject::create(segmentName);
    // The builder fills the new piece and its child "model" from the segment. A Ground component
    // on the piece is the sign that it worked; without one the half-built object is destroyed, so
    // that the caller gets either a whole piece or none.
    RoadModelConfig::CreateChunkFromSegmentGenerators(segment, &piece, &SceneObject::create("model", &piece));
    if (piece.get<Ground>()) return &piece;
    engine::logError("The road piece " + segmentName + " can't be built");
    engine::destroy(&piece);
    return {};
}

// Asked only after no Segment came out of the bytes. Damaged data throws and counts as not newer,
// so the message about a newer game is kept for data that FromBytes turns down without an
// exception.
static bool isNewer(const std::string& bytes) {
    DataObject root;
    try {
        return !DataObject::FromBytes(bytes, root);
    } catch (const DamagedData&) {
        return false;
    }
}

// Read once: a piece is built again and again.
struct StoredSegment : engine::Resource {
    // Kept to tell by pointer whether the parsed segment still belongs to the text file that is
    // loaded now.
    std::shared_ptr<engine::TextFile> file;
    std::shared_ptr<Segment> segment;
};

static std::shared_ptr<engine::Resource> readSegment(const std::string& path, const std::string&) {
    auto stored = std::make_shared<StoredSegment>();
    stored->file = engine::resources::load<engine::TextFile>(path);
    if (!stored->file) return nullptr;
    // The part after the last slash becomes the segment's id: Segments/Road_1_2 gives Road_1_2.
    const std::string name = path.substr(path.rfind('/') + 1), &bytes = stored->file->bytes;
    stored->segment = std::dynamic_pointer_cast<Segment>(
        DataSerializer::Deserialize(bytes, SegmentFactory::Instance(), name));
    if (stored->segment)
        stored->segment->id = name;
    else if (isNewer(bytes))
        engine::logError(name + " was made by a newer game");
    // Returned even when the segment is null, so a file that can't be read is remembered as such
    // and isn't parsed again at each request.
    return stored;
}
// Ties the type to its reader, so that a StoredSegment can be loaded by path like other resources.
static const engine::resources::Kind segmentKind{typeid(StoredSegment), "", readSegment};

std::shared_ptr<Segment> AssetManager::LoadRoadSystemSegment(const std::string& segmentName) {
    const std::string path = "Segments/" + segmentName;
    const auto file = engine::resources::load<engine::TextFile>(path);
    if (!file) {
        engine::logGame("---------->" + segmentName);
        return {};
    }
    auto stored = engine::resources::load<StoredSegment>(path);
    // A different TextFile object under the same path means the parsed segment is out of date. It
    // is then read anew and stored over the old entry.
    if (!stored || stored->file != file) { // another one was put in its place
        stored = std::static_pointer_cast<StoredSegment>(readSegment(path, {}));
        engine::resources::add(path, stored);
    }
    // Pieces of the same name are built from this one shared Segment, so a change made to it would
    // show in later pieces. It is null when the file holds no readable segment.
    return stored->segment;
}

int32_t AssetManager::GetNextMapId(int32_t theme) {
    engine::logInfo(engine::str("GetNextMapId:", theme));
    return engine::random::range(1, 6);
}

// --- templates for others

Ref<SceneObject> AssetManager::getPickupParticle(bool isenergy) {
    const auto now = static_cast<float>(engine::frame::now());
    // Both kinds of particle share one clock: an energy particle at 5.00 s also holds back an
    // ordinary one at 5.05 s. Callers have to expect none.
    if (now - preTime <= 0.1f) return {};
    preTime = now;
    return SpawnManager::Instance()->GetSpawnObjectByPrefab(isenergy ? pickUpEnergyParticle : pickUpParticle);
}

Ref<SceneObject> AssetManager::GetEnemyHurtEffect() {
    return SpawnManager::Instance()->GetSpawnObjectByPrefab(enemyHurtEffect);
}

Ref<SceneObject> AssetManager::getBossTreasure() {
    return SpawnManager::Instance()->GetSpawnObjectByPrefab(bossTreasurePrefab);
}

// A template that isn't set gives none instead of a failed clone, and this holds for the getters
// below that use it.
static Ref<SceneObject> copyOf(const Ref<SceneObject>& source) {
    return source ? &engine::clone(*source) : nullptr;
}

Ref<SceneObject> AssetManager::GetTresureBox() {
    return copyOf(TresureBoxPrefab);
}
Ref<SceneObject> AssetManager::GetBingGanHe() {
    return copyOf(BingGanHePrefab);
}
Ref<SceneObject> AssetManager::GetHanBao() {
    return copyOf(HanBaoPrefab);
}
Ref<SceneObject> AssetManager::GetXueGao() {
    return copyOf(XueGaoPrefab);
}
Ref<SceneObject> AssetManager::GetFlyer() {
    return copyOf(FlyerPrefab);
}
Ref<SceneObject> AssetManager::GetSnowBall() {
    return copyOf(SnowBallPreafab);
}
Ref<SceneObject> AssetManager::getSkillMusic() {
    return copyOf(skillMusicPrefab);
}
Ref<SceneObject> AssetManager::GetSwimRing() {
    return copyOf(SwimRingPrefab);
}
Ref<SceneObject> AssetManager::getDriverTiger() {
    return copyOf(DriverTigerPrefab);
}
Ref<SceneObject> AssetManager::getLevelEndPoint() {
    return copyOf(levelEndPoint);
}
Ref<SceneObject> AssetManager::getRankLabel() {
    return copyOf(rankLablePreafab);
}
Ref<SceneObject> AssetManager::getRewardItem() {
    return copyOf(rewardItemPrefab);
}
Ref<SceneObject> AssetManager::getEquipRoad() {
    return copyOf(equipRoadPrefab);
}

}
