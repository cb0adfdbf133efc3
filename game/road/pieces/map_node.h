#pragma once

#include "game/engine.h"

namespace game {

// Where an authored piece begins and ends, by its children "Start", "End" and "End2".
class MapNode : public Component {
    DESCRIBED(MapNode)
public:
    Ref<SceneObject> StartPoint, EndPoint, EndPoint2;
    int32_t ThemeID = 0, ID = 0;
    int32_t transitionType = 0; // above 0: it has two ends
    bool isCurve = false;

    void EnableStartPoint();

protected:
    void onWake() override;
};

}
