/*
 * Marks the player's character with isRideStop at one end of a stretch and clears it at the other;
 * an Enter volume also ends a ride under way if driverId is 0.
 */
#include "game/road/triggers/driver_stop_trigger.h"

#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

#include "engine/physics/collider.h"

namespace game {

DESCRIBE_ENUM(DriverStopTrigger::DriverStopType, Enter, Exit)
DESCRIBE(DriverStopTrigger, Component, FIELDS(driverStopType))

void DriverStopTrigger::onTriggerEnter(engine::Collider& other) {
    if (other.object().name() != "Player") return;
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // Written before the return below, so that an Exit volume lifts the stop too.
    player->character->isRideStop = driverStopType == DriverStopType::Enter;
    // Only the first ride gives way.
    if (driverStopType == DriverStopType::Exit || !player->character->isRide ||
        player->shipsContrl->driverId != 0)
        return;
    player->skillControl->EndFly();
    player->skillControl->EndRideDriver();
}

}
