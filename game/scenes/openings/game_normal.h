#pragma once

#include "game/scenes/openning_base.h"

namespace game {

// The hero strikes his pose, then shows what he can.
class GameNormal : public OpenningBase {
    DESCRIBED(GameNormal)
public:
    Ref<SceneObject> normalKaiChang; // props of the show
    Ref<SceneObject> roleStartPos;   // where he poses

    void _InnerStartCG() override;
    Routine PlayCG();

protected:
    void onWake() override;
};

}
