/*
 * Starts the stored shuttle flight on request, provided FlyBase::CanBegin allows it for the
 * current player.
 */
#include "game/modes/fly/shuttle_pad.h"

#include "game/modes/fly/shuttle_fly.h"
#include "game/run/player/player_control.h"

namespace game {

DESCRIBE(ShuttlePad, Component, FIELDS(fly) METHODS(Launch))

void ShuttlePad::Launch() {
    PlayerControl& player = *PlayerControl::Instance();
    if (FlyBase::CanBegin(player)) FlyBase::Begin(player, fly);
}

}
