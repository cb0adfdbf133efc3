/*
 * Ends an endless run as soon as its run time reaches totalTime, and until then keeps the time
 * that is left in lastTime.
 */
#include "game/run/rules/endless_level_manager.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/values/dynamic_data.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"

namespace game {

DESCRIBE(EndlessLevelManager, Component, FIELDS(totalTime, isGameOver, lastTime) METHODS(IsGameOver))

void EndlessLevelManager::onWake() {
    instance = this;
    RunScope::watch(*this);
}

void EndlessLevelManager::onFrame() {
    if (!GameHelper::isFromLoading() || !Master::IsGameRun() || isGameOver) return;
    if (DynamicData::RunTime() >= totalTime) {
        isGameOver = true;
        // A frame can overshoot the limit; set back to it, the time left comes out as 0.
        DynamicData::setRunTime(totalTime);
        PlayerControl::Instance()->StopRun();
    }
    lastTime = totalTime - DynamicData::RunTime();
}

}
