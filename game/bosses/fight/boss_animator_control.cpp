/*
 * Starts the attack animation of a boss's vehicle, or logs an error if no animator is set.
 */
#include "game/bosses/fight/boss_animator_control.h"

#include "game/core/log/tobrin_log.h"

#include "engine/animation/animator.h"

namespace game {

DESCRIBE(BossAnimatorControl, Component, FIELDS(carAnim, bossAnim) METHODS(SetAttack))
DESCRIBE(BossControlManager, Component, )

void BossAnimatorControl::SetAttack(int32_t attackIndVal) {
    if (!carAnim) {
        TobrinLog::Error("BossAnimatorControl: carAnim == null");
        return;
    }
    // Set before the trigger, so that the transition it fires finds the new number.
    carAnim->setInt("AttackInd", attackIndVal);
    carAnim->setTrigger("IsAttack");
}

}
