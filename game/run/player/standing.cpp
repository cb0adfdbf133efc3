/*
 * Switches the hero between his stand and run actions and keeps the animator's isStand in step,
 * except while runningLevel::isRunAfter() holds.
 */
#include "game/run/player/standing.h"

#include "game/presentation/animation/animator_control.h"
#include "game/presentation/types.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/running_level.h"

namespace game {

void stand(PlayerControl& player, bool isStanding) {
    if (runningLevel::isRunAfter()) return;
    player.ShowAction(isStanding ? AnimatorEventType::Stand : AnimatorEventType::Run);
    if (AnimatorControl* hero = player.Animator()) hero->SetBool("isStand", isStanding);
}

}
