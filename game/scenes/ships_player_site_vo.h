#pragma once

#include "game/engine.h"

namespace game {

// How the hero sits on a ride.
struct ShipsPlayerSiteVO {
    DESCRIBED(ShipsPlayerSiteVO)
    std::string voInfo = "坐骑";
    bool isPos = false;
    Vector3 pos;
    bool isRot = false;
    Vector3 rot; // degrees
    bool isScale = false;
    Vector3 scale{1, 1, 1};

    void SetSite(Ref<SceneObject> trans) const;
};

}
