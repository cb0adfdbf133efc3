/*
 * Gives methods of PickupSpawnGroup bodies that pass their own qualified name to engine::notBuilt
 * and read or change no member. Should that call return, a caller gets an empty value: Vector3{},
 * false or 0. Since no state is shared here, the methods need no order among themselves, and
 * fields such as isSpawned and pickupArr keep what they held before.
 */
#include "game/pickups/pickup_spawn_group.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

Vector3 PickupSpawnGroup::StartPickupPosition() { engine::notBuilt("PickupSpawnGroup::StartPickupPosition"); return {}; }
void PickupSpawnGroup::ShowPickup(float) { engine::notBuilt("PickupSpawnGroup::ShowPickup"); }
void PickupSpawnGroup::HidePickup(int32_t) { engine::notBuilt("PickupSpawnGroup::HidePickup"); }
// The co_return makes this body a coroutine. Without it the function would be an ordinary one that
// ends without returning its Routine.
Routine PickupSpawnGroup::InitPickUp(float) { engine::notBuilt("PickupSpawnGroup::InitPickUp"); co_return; }
bool PickupSpawnGroup::IsCreateProp() { engine::notBuilt("PickupSpawnGroup::IsCreateProp"); return {}; }
int32_t PickupSpawnGroup::GetFlyPropIndex() { engine::notBuilt("PickupSpawnGroup::GetFlyPropIndex"); return {}; }
int32_t PickupSpawnGroup::GetFragmentPropIndex(int32_t) { engine::notBuilt("PickupSpawnGroup::GetFragmentPropIndex"); return {}; }
void PickupSpawnGroup::Serialize() { engine::notBuilt("PickupSpawnGroup::Serialize"); }
void PickupSpawnGroup::SplineSerialize() { engine::notBuilt("PickupSpawnGroup::SplineSerialize"); }
void PickupSpawnGroup::ManualSerialize() { engine::notBuilt("PickupSpawnGroup::ManualSerialize"); }
void PickupSpawnGroup::Deserialize() { engine::notBuilt("PickupSpawnGroup::Deserialize"); }
void PickupSpawnGroup::onWake() { engine::notBuilt("PickupSpawnGroup::onWake"); }
void PickupSpawnGroup::onTriggerEnter(engine::Collider&) { engine::notBuilt("PickupSpawnGroup::onTriggerEnter"); }

}
