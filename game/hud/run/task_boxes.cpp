/*
 * Hides the two boxes by scaling them to zero, so their active flags stay as others set them.
 */
#include "game/hud/run/task_boxes.h"

#include "game/hud/run/game_run_ui.h"

namespace game {

void showTaskBoxes(bool isShown) {
    const GameRunUI* display = GameRunUI::instance;
    if (!display) return;
    for (const Ref<SceneObject>& box : {display->missionViewS, display->missionTips})
        if (box) box->setLocalScale(isShown ? Vector3::one() : Vector3::zero());
}

}
