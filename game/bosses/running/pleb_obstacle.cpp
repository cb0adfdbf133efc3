#include "game/bosses/running/pleb_obstacle.h"

namespace game {

DESCRIBE(PlebObstacle, Component, FIELDS(plebData, color) METHODS(OnShowObstacles))

void PlebObstacle::SetData(const PlebData& dataVal) {
    plebData.SetData(dataVal);
    object().setLocalPosition(plebData.localPosition);
    object().setLocalRotation(plebData.localRotation);
    object().setLocalScale(plebData.localScale);
}

PlebData PlebObstacle::GetData() {
    plebData.localPosition = object().localPosition();
    plebData.localRotation = object().localRotation();
    plebData.localScale = object().localScale();
    PlebData copy;
    copy.SetData(plebData);
    return copy;
}

void PlebObstacle::OnShowObstacles() {
    setEnabled(true);
}

}
