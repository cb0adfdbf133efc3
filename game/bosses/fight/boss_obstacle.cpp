#include "game/bosses/fight/boss_obstacle.h"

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

}
