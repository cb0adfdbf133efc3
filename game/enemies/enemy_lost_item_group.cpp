/*
 * Makes coins from the children of a group, which serve as the pattern of a burst. In the game
 * CreateItems reads only their local poses, so it works alike whether they are bare points or
 * coins. For authoring, ReplaceChildren swaps the children themselves between those two forms.
 */
#include "game/enemies/enemy_lost_item_group.h"

#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/coin_shape_effect.h"
#include "game/run/rules/run_scope.h"

#include "engine/render/debug_draw.h"

namespace game {

DESCRIBE(EnemyLostItemGroup, Component,
         FIELDS(moveType, totalTime, delay, speed, showGizmos)
             METHODS(ShowItems, HideItems, CreateItems, OnDrawGizmos))

void EnemyLostItemGroup::CreateItems(Vector3 position, Quaternion rotation) {
    for (const SceneObject* place : object().children()) {
        const Ref<SceneObject> item =
            SpawnManager::Instance()->GetSpawnObject(SpawnType::收集物, pickupID::coin);
        item->setParent(&RunScope::things(), false);
        item->setActive(true);
        const auto pickup = item->get<PickupSpawn>();
        pickup->Init(true);
        // All coins start at the same spot; the child's local position goes only to
        // ShowCoinShapeEffect, which gets it as the coin's place in the spread.
        item->setPosition(position);
        item->setRotation(rotation * place->localRotation());
        item->setLocalScale(place->localScale());
        pickup->coinShapeEffect->ShowCoinShapeEffect(moveType, delay, speed, totalTime, position, rotation,
                                                     place->localPosition());
    }
}

// ---------------------------------------------------------------- authoring

void EnemyLostItemGroup::ReplaceChildren(bool toCoins) {
    const SceneObject& coin = *SpawnManager::Instance()->pickups.at(0);
    for (SceneObject* old : object().children()) {
        if (!toCoins && !old->get<PickupSpawn>()) continue;
        SceneObject& child = toCoins ? clone(coin, &object()) : SceneObject::create("point", &object());
        if (toCoins) child.setName(coin.name());
        child.setLocalPosition(old->localPosition());
        child.setLocalRotation(old->localRotation());
        child.setLocalScale(old->localScale());
        destroy(old);
    }
}

void EnemyLostItemGroup::ShowItems() {
    ReplaceChildren(true);
}

void EnemyLostItemGroup::HideItems() {
    ReplaceChildren(false);
}

void EnemyLostItemGroup::OnDrawGizmos() const {
    if (showGizmos) engine::debugDraw::sphere(object().position(), 0.5f, {0, 0, 1, 1});
}

}
