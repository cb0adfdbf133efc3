/*
 * Runs one stretch of coins from Init until the runner has left it behind. Init collects the
 * pickup groups and sorts them by distance from the start. Each frame shows the groups that have
 * come near and gives each a time offset, so that the coins turn as one wave. Once the runner is
 * far enough past the end, Recycle hides the coins, tells the owner and destroys the object.
 */
#include "game/modes/fly/fly_coins_road.h"

#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/lines/pickup_line.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"

#include "engine/physics/physics.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(FlyCoinsRoad, Component,
         FIELDS(start, end, roadWidth, pickupGroups, curTime, startTime) METHODS(Recycle, CreateCoinSpline))

void FlyCoinsRoad::Init(RecycleCallback onRecycle) {
    // Groups assigned beforehand are kept; the search fills an empty list.
    if (pickupGroups.empty())
        for (PickupSpawnGroup* group : object().getAllBelow<PickupSpawnGroup>())
            pickupGroups.emplace_back(group);
    // ShowNear hands out the time offsets in list order, so the wave runs from the start only if
    // the nearest group comes first. A group without positions counts as distance 0.
    std::ranges::stable_sort(
        pickupGroups, [&](const auto& a, const auto& b) { return ComparerPickupSpawnGroup(a, b) < 0; });
    curTime = startTime = 0;
    onRecycleCallback = std::move(onRecycle);
}

int32_t FlyCoinsRoad::ComparerPickupSpawnGroup(Ref<PickupSpawnGroup> a, Ref<PickupSpawnGroup> b) const {
    const auto away = [&](const PickupSpawnGroup& group) {
        return group.position.empty()
                   ? 0
                   : distance(object().pointToWorld(group.position.front()), start->position());
    };
    const float first = away(*a), second = away(*b);
    return first > second ? 1 : first < second ? -1 : 0;
}

void FlyCoinsRoad::onFrame() {
    const Ref<PlayerControl> runner = PlayerControl::Instance();
    if (!runner) return;
    const Vector3 position = runner->trans->position();
    if (!pickupGroups.empty()) {
        ShowNear(position);
        curTime += engine::frame::delta();
    }
    // Measures how far the end lies behind him along his heading; sideways distance doesn't count.
    if (dot(runner->trans->forward(), position - end->position()) >= ObstacleGroup::HideDistance) Recycle();
}

void FlyCoinsRoad::ShowNear(Vector3 runner) {
    for (const Ref<PickupSpawnGroup>& group : pickupGroups) {
        if (!group || group->isSpawned || group->isTriggerCreate || group->position.empty() ||
            group->spawnGroupTriggerType == SpawnGroupTriggerType::触发器激活)
            continue;
        // A group with its own distance uses that in place of the common ShowDistance.
        const bool hasOwn = group->spawnGroupTriggerType == SpawnGroupTriggerType::自定义距离激活;
        if (distance(group->StartPickupPosition(), runner) >=
            (hasOwn ? group->distance : ObstacleGroup::ShowDistance))
            continue;
        // The offset is what remains of the wave before this group. With an interval of 0.1, a
        // first group of 10 coins moves startTime to 1; a second one shown at curTime 0.4 gets
        // 0.6.
        group->ShowPickup(startTime - curTime);
        group->isSpawned = true;
        startTime += GroundManager::Instance()->coinRotInterval * static_cast<float>(group->position.size());
    }
}

void FlyCoinsRoad::Recycle() {
    for (const Ref<PickupSpawnGroup>& group : pickupGroups) {
        if (!group) continue;
        if (group->isSpawned)
            for (size_t i = 0; i < group->position.size(); ++i) group->HidePickup(static_cast<int32_t>(i));
        group->isSpawned = false;
    }
    // The owner is told while the object still exists, so it can drop its reference. The callback
    // is taken out of the field before it runs.
    std::exchange(onRecycleCallback, {})(this);
    engine::destroy(&object());
}

void FlyCoinsRoad::CreateCoinSpline() {
    SceneObject& line = SceneObject::create("金币", &object());
    line.setLayer(engine::layers::find("Item"));
    line.add<PickupSpawnGroup>();
    line.add<SpawnCreater>();
}

}
