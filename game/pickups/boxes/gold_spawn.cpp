/*
 * Lays coins at stored local positions when its object is enabled and takes them back when it is
 * disabled. ShowCoin empties the slots and starts InitCoin, which fills them and may put a box or
 * food at boxPosId. HideGold uses the same index to tell what it destroys from what goes back to
 * the pool. Serialize and Deserialize turn child objects into goldPosition and back.
 */
#include "game/pickups/boxes/gold_spawn.h"

#include "game/core/log/tobrin_log.h"
#include "game/pickups/boxes/item_drop_mgr.h"
#include "game/pickups/boxes/road_gifts.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/sequence/rainbow_manger.h"
#include "game/run/rules/tutorial_manager.h"

#include "engine/base/random.h"

namespace game {

DESCRIBE(GoldSpawn, Component,
         FIELDS(goldPosition, coins, Self, boxPosId, isDropBinggan, isDropBox)
             METHODS(ShowCoin, InitCoin, HideGold, Serialize, Deserialize))

void GoldSpawn::onWake() {
    Self = &object();
}

void GoldSpawn::onEnabled() {
    ShowCoin();
}

void GoldSpawn::onDisabled() {
    HideGold();
}

void GoldSpawn::ShowCoin() {
    coins.assign(goldPosition.size(), {});
    boxPosId = -1;
    isDropBinggan = isDropBox = false;
    // Started by its name, so a renamed InitCoin has to be renamed in this text too.
    startRoutine("InitCoin");
}

Routine GoldSpawn::InitCoin() {
    const Ref<RainbowManger> rainbow = RainbowManger::instance;
    const Ref<TutorialManager> lessons = TutorialManager::instance;
    // A missing TutorialManager counts as no lesson, but without a RainbowManger there are only
    // coins.
    if (rainbow && !rainbow->isInRainbow && !(lessons && lessons->isTutorial)) {
        isDropBox = ItemDropMgr::IsDropBox();
        // Food is rolled for only when the box roll failed, so both flags are never set together.
        isDropBinggan = !isDropBox && engine::random::range(0, 100) < 10;
        if (isDropBox || isDropBinggan) boxPosId = engine::random::place(goldPosition);
    }
    for (size_t i = 0; i < goldPosition.size(); ++i) {
        // With boxPosId still -1 no index matches, and each place gets a coin.
        const bool isSpecial = static_cast<int32_t>(i) == boxPosId;
        const Ref<SceneObject> placed =
            isSpecial ? MakeSpecial() : SpawnManager::Instance()->GetSpawnObject(SpawnType::Gold);
        if (placed) {
            placed->setParent(Self, false);
            placed->setLocalPosition(goldPosition[i]);
            placed->setRotation(Quaternion::euler(90, 0, 0));
            placed->setActive(true);
            if (const auto coin = placed->get<PickupSpawn>()) coin->Init(true);
            // Init stores the local position as the base of the bobbing, so it has to follow the
            // placing above.
            if (const auto box = placed->get<TresureBox>()) box->Init();
            coins.at(i) = placed;
        }
        co_await engine::nextFrame();
    }
}

Ref<SceneObject> GoldSpawn::MakeSpecial() const {
    AssetManager& assets = *AssetManager::instance;
    if (isDropBox) return assets.GetTresureBox();
    const int32_t food = engine::random::range(0, 3);
    return food == 0 ? assets.GetBingGanHe() : food == 1 ? assets.GetHanBao() : assets.GetXueGao();
}

void GoldSpawn::HideGold() {
    for (size_t i = 0; i < coins.size(); ++i) {
        // The slot is emptied first, so a second HideGold finds nothing to give back twice.
        const Ref<SceneObject> placed = std::exchange(coins[i], {});
        if (!placed) continue;
        // The special object came from AssetManager and not from the pool, so it is not put back
        // there.
        if (static_cast<int32_t>(i) == boxPosId)
            engine::destroy(placed);
        else if (const Ref<SpawnManager> pools = SpawnManager::Instance();
                 pools && placed->parent() == Self.get()) // else it has gone back already
            pools->PutbackSpawnObject(placed);
    }
    boxPosId = -1;
}

void GoldSpawn::Serialize() {
    const auto first = object().child(0);
    if (!first) return;
    if (first->name().starts_with("point")) {
        TobrinLog::Log("CreateGolds");
        object().send("CreateGolds");
        object().send("HideSplineController");
    }
    // Only the local positions are kept; Deserialize lays plain gold there, whatever the children
    // were.
    goldPosition.clear();
    for (SceneObject* child : object().children()) {
        goldPosition.push_back(child->localPosition());
        engine::destroyNow(child);
    }
}

void GoldSpawn::Deserialize() {
    // Children already there are left alone, so a second call does not double the coins.
    if (object().childCount() > 0) return;
    for (const Vector3 place : goldPosition) {
        const Ref<SceneObject> coin = SpawnManager::Instance()->GetSpawnObjectInEdit(SpawnType::Gold);
        if (!coin) continue;
        coin->setParent(&object(), false);
        coin->setLocalPosition(place);
        coin->setRotation({});
        coin->setActive(true);
    }
}

}
