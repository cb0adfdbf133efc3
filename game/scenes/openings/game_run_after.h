#pragma once

#include "game/scenes/openning_base.h"

namespace game {

// Whoever is to be run after breaks out: gate and water first, and behind the hero a door closes.
class GameRunAfter : public OpenningBase {
    DESCRIBED(GameRunAfter)
public:
    Ref<engine::ClipPlayer> bossAnim;
    Ref<SceneObject> runAfterInSideKaiChang; // props of the show
    Ref<SceneObject> road;
    Ref<SceneObject> RunAfterInSide_roleStartPos;
    float delay = 0, roleOpendelay = 0; // of the scenery and of the hero's show, from his pose on
    float menCloseTime = 0.5f;
    Ref<engine::ClipPlayer> runAfterWaterAnim, runAfterOpenAnim;
    Ref<engine::ClipPlayer> runAfterInSide_menAnim; // its clip opens the door

    void _InnerStartCG() override;
    Routine PlayRunAfterInSideCG();

protected:
    void onWake() override;

private:
    void StartScenery();
};

}
