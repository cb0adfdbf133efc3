/*
 * Waits at a place of the road for the runner and then calls a boss there. onFrame first notes
 * that the runner is near, then counts showdelay down, and at its end switches the place off and
 * has AddBossToScene clone and start the boss. OnShowObstacles makes the place ready for another
 * round. SetData and GetData carry the object's local placement between the scene and the record.
 */
#include "game/bosses/fight/boss_obstacle.h"

#include "game/bosses/fight/boss_control.h"
#include "game/core/log/tobrin_log.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"

#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(BossObstacle, Component,
         FIELDS(bossData, showdelay, needShow) METHODS(OnShowObstacles, CheckShow, AddBossToScene))

void BossObstacle::SetData(const BossData& dataVal) {
    bossData.SetData(dataVal);
    object().setLocalPosition(bossData.localPosition);
    object().setLocalRotation(bossData.localRotation);
    object().setLocalScale(bossData.localScale);
}

BossData BossObstacle::GetData() {
    // Reads the present placement first, so the copy holds changes made since SetData.
    bossData.localPosition = object().localPosition();
    bossData.localRotation = object().localRotation();
    bossData.localScale = object().localScale();
    BossData copy;
    copy.SetData(bossData);
    return copy;
}

void BossObstacle::OnShowObstacles() {
    setEnabled(true);
    needShow = false;
}

void BossObstacle::onFrame() {
    if (!Master::IsGameRun()) return;
    const bool isNear = CheckShow();
    // While a boss is in play, a place the runner reaches switches itself off until
    // OnShowObstacles.
    if (BossControl::instance) {
        if (!needShow && !isNear) return; // who tries again takes a boss along to the next one's road
        setEnabled(false);
    }
    if (needShow) {
        // Counts only while the run goes on, and keeps counting even if the runner is no longer
        // near. A delay of 0 brings the boss on the next frame.
        showdelay -= engine::frame::delta();
        if (showdelay > 0) return;
        setEnabled(false);
        AddBossToScene();
    } else if (isNear) {
        needShow = true;
        showdelay = bossData.showDelay;
    }
}

bool BossObstacle::CheckShow() const {
    const SceneObject& runner = *PlayerControl::Instance()->trans;
    const Vector3 way = object().position() - runner.position();
    return (runningLevel::isRunAfter() ? dot(runner.forward(), way) : way.lengthSquared()) <
           bossData.activeDistance;
}

void BossObstacle::AddBossToScene() {
    // A bossId of 3 gives "Boss/Boss3".
    const std::string path = engine::str("Boss/Boss", bossData.bossId);
    const auto pattern = engine::resources::loadTemplate(path);
    // A failed load is logged once, not each frame, since onFrame has already switched the place
    // off.
    if (!pattern) {
        TobrinLog::Error(bossData.bossId, "找不到BOSS ", path);
        return;
    }
    const auto boss = clone(*pattern, &RunScope::things()).get<BossControl>();
    if (!boss) {
        TobrinLog::Error(bossData.bossId, "找不到BOSS脚本 BossControl");
        return;
    }
    boss->Init(bossData);
    setEnabled(false);
}

}
