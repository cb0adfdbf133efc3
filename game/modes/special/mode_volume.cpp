/*
 * Acts at most once per enabling, when the player himself enters: it logs, disarms itself, and
 * then leaves the real work to the derived Change().
 */
#include "game/modes/special/mode_volume.h"

#include "game/core/log/tobrin_log.h"
#include "game/road/triggers/player_touch.h"
#include "game/run/player/player_control.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(ModeVolume, Component, FIELDS(isEnable))

void ModeVolume::onTriggerEnter(engine::Collider& other) {
    if (!isEnable || !isPlayerHimself(other)) return;
    TobrinLog::Log(engine::str(LogName(), IsBegin() ? ":True" : ":False"));
    isEnable = false;
    Change(*PlayerControl::Instance());
}

}
