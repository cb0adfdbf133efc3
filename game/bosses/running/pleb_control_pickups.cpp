// What the running boss takes from the road, and what it can leave there.
#include "game/bosses/running/pleb_control.h"
#include "game/core/log/tobrin_log.h"
#include "game/obstacles/plans/obstacles.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/pickups/types.h"
#include "game/road/pieces/ground.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_flags.h"
#include "game/run/runner/running.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

// Takes only ids on the boss's list, and nothing once it has been knocked away. The answer is true
// even if the pickup carries no data: AddHitSpawn then records nothing, yet the pickup counts as
// taken.
bool PlebControl::CheckHitSpawn(int32_t idVal, const std::vector<PickupData>& pickupDataListVal) {
    if (isHitFly || std::ranges::find(hitSpawnIdList, idVal) == hitSpawnIdList.end()) return false;
    AddHitSpawn(idVal, pickupDataListVal);
    return true;
}

void PlebControl::AddHitSpawn(int32_t idVal, const std::vector<PickupData>& pickupDataListVal) {
    if (!pickupDataListVal.empty()) hitPickupList.emplace_back(idVal, pickupDataListVal);
}

// Only coins are doubled: with isDoubleCoin, 5 coins add 10, while 5 of another type add 5. The id
// is not used, and without PlayerFlags nothing is doubled.
void PlebControl::AddPickupData(int32_t, const std::vector<PickupData>& pickupDatas) {
    const Ref<PlayerFlags> run = PlayerFlags::instance;
    const bool isDouble = run && run->isDoubleCoin;
    for (const PickupData& pickup : pickupDatas)
        pickList[pickup.type] +=
            pickup.type == LocalPickUpType::金币 && isDouble ? 2 * pickup.num : pickup.num;
    OpenFace();
}

void PlebControl::PrintHitSpawn() const {
    std::vector<int32_t> ids;
    for (const PlebHitPickupVO& taken : hitPickupList) ids.push_back(taken.pickId);
    TobrinLog::Log("PrintHitSpawn", ids.size(), ids);
}

// The timer restarts even while the effect is on, so a further pickup prolongs it: with a faceTime
// of 2, one taken at 1.5 keeps it on until about 3.5.
void PlebControl::OpenFace() {
    curFaceTime = 0;
    if (isFaceEffect) return;
    isFaceEffect = true;
    if (faceEffect) faceEffect->setActive(true);
}

void PlebControl::UpdateFace() {
    if (!isFaceEffect) return;
    if (curFaceTime < faceTime)
        curFaceTime += engine::frame::delta();
    else
        CloseFace();
}

void PlebControl::CloseFace() {
    if (!isFaceEffect) return;
    isFaceEffect = false;
    if (faceEffect) faceEffect->setActive(false);
}

// ---------------------------------------------------------------- drops

void PlebControl::UpdateDropProp() {
    if (!isDropProp) return;
    // Being knocked away ends the drops for good, not just for the flight.
    if (isHitFly) {
        isDropProp = false;
        return;
    }
    dropPropTimeCurr -= engine::frame::delta();
    if (dropPropTimeCurr > 0) return;
    // Holds the timer at zero, so the drop comes on the first frame that allows it and none of the
    // count is spent meanwhile. DropProp also relies on this test, as it uses running->selfGround
    // without one.
    if (!IsRuning() || !running->selfGround) {
        dropPropTimeCurr = 0;
        return;
    }
    dropPropTimeCurr = dropPropGapTime;
    // Counted before the attempt, so a drop that fails uses up a turn too. A total of 3 makes
    // three attempts.
    --dropPropCountTotal;
    DropProp();
    if (dropPropCountTotal <= 0) isDropProp = false;
}

void PlebControl::DropProp() {
    if (dropPropId.empty()) return;
    const int32_t id = engine::random::pick(dropPropId);
    const auto type = static_cast<SpawnType>(dropPropType);
    const Ref<SpawnManager> pools = SpawnManager::Instance();
    const Ref<SceneObject> item = pools ? pools->GetSpawnObject(type, id) : nullptr;
    if (!item) {
        engine::logError(engine::str("The running boss can't drop ", dropPropType, ", ", id));
        return;
    }
    item->setParent(nullptr);
    item->setActive(true);
    // pools can't be null here, since the item came from it.
    pools->SetDropPropSite(id, item, object().position());
    // Other types are finished once placed; only a collectable is marked as dropped and entered in
    // the plan of the ground under the boss.
    if (type != SpawnType::收集物) return;
    const auto pickup = item->get<PickupSpawn>();
    if (!pickup) return;
    pickup->isNpcDrop = true;
    if (const auto plan = running->selfGround->object().get<Obstacles>()) plan->AddDropItem(pickup);
}

// ---------------------------------------------------------------- knocked away

void PlebControl::HitFly() {
    const Ref<PlayerControl> player = playerControl();
    const Vector3 ahead = player->trans->forward();
    // The height is taken out of the player's direction and set separately below. At speed 10,
    // facing along z with a hitFlyMulZ of 2, this gives (0, 0, 20).
    hitFlySpeed = Vector3{ahead.x, 0, ahead.z} * (player->currentSpeed * hitFlyMulZ);
    hitFlySpeed.y = player->currentSpeed * hitFlyMulY;
    hitFlyTimeCurr = 0;
    isHitFly = true;
    CloseFace();
}

// Gravity is added to the speed before the step, so it takes a negative value to bring the boss
// down. The flight ends by time, whatever the height, and then the boss is recycled.
void PlebControl::MoveHitFly() {
    const float dt = engine::frame::delta();
    hitFlyTimeCurr += dt;
    hitFlySpeed.y += hitFlyGravity * dt;
    object().setPosition(object().position() + hitFlySpeed * dt);
    if (hitFlyTimeCurr >= hitFlyTime) OnRecycle();
}

}
