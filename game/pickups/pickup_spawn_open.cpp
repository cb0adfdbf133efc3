/*
 * Gives PickupSpawn's set-up, contact and frame methods bodies that report their own qualified
 * name through engine::notBuilt. Arguments are left unnamed because nothing reads them, and no
 * member is read or written, so a call leaves the pickup as it was. Should notBuilt return, the
 * methods with a result give false.
 */
#include "game/pickups/pickup_spawn.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PickupSpawn::Init(bool, ClearTelephoneFare) { engine::notBuilt("PickupSpawn::Init"); }
void PickupSpawn::SetParabolaAttribute(SpawnGroupEffectType, float, float, float, float, float) { engine::notBuilt("PickupSpawn::SetParabolaAttribute"); }
void PickupSpawn::SetFallAttribute(float, float, float) { engine::notBuilt("PickupSpawn::SetFallAttribute"); }
void PickupSpawn::SetNeedAutoToPlayer(float) { engine::notBuilt("PickupSpawn::SetNeedAutoToPlayer"); }
void PickupSpawn::SetAbsorbDis(float) { engine::notBuilt("PickupSpawn::SetAbsorbDis"); }
void PickupSpawn::SetClearFare(ClearTelephoneFare) { engine::notBuilt("PickupSpawn::SetClearFare"); }
void PickupSpawn::OnContackPlayer() { engine::notBuilt("PickupSpawn::OnContackPlayer"); }
// The empty braces value-initialise the bool, so the answer doesn't depend on who touched the
// pickup or on its type.
bool PickupSpawn::OnContackTroublemaker() { engine::notBuilt("PickupSpawn::OnContackTroublemaker"); return {}; }
void PickupSpawn::OnContackPleb() { engine::notBuilt("PickupSpawn::OnContackPleb"); }
void PickupSpawn::DestroySelf() { engine::notBuilt("PickupSpawn::DestroySelf"); }
void PickupSpawn::AddPickupData() { engine::notBuilt("PickupSpawn::AddPickupData"); }
// Gives false by the same rule, with no look at the pickup's fields.
bool PickupSpawn::canMagnet() { engine::notBuilt("PickupSpawn::canMagnet"); return {}; }
bool PickupSpawn::IsChangeMusic() { engine::notBuilt("PickupSpawn::IsChangeMusic"); return {}; }
void PickupSpawn::onWake() { engine::notBuilt("PickupSpawn::onWake"); }
void PickupSpawn::onEnabled() { engine::notBuilt("PickupSpawn::onEnabled"); }
void PickupSpawn::onDisabled() { engine::notBuilt("PickupSpawn::onDisabled"); }
void PickupSpawn::onFrame() { engine::notBuilt("PickupSpawn::onFrame"); }
void PickupSpawn::onLateFrame() { engine::notBuilt("PickupSpawn::onLateFrame"); }
void PickupSpawn::onTriggerEnter(engine::Collider&) { engine::notBuilt("PickupSpawn::onTriggerEnter"); }

}
