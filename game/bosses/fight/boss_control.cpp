#include "game/bosses/fight/boss_control.h"

#include "game/track/data/boss_records.h"

namespace game {

DESCRIBE(BossControl, MovementBehaviour,
         FIELDS(bossLifeCurr, trackInfo) METHODS(OnHurt, ShowHurtEffect, BreakAttack, HPPercent))

void BossControl::onWake() {
    instance = this;
}

}
