#include "game/hud/run/game_run_send.h"

#include "game/hud/run/game_run_ui.h"
#include "game/tasks/deliveries/task_config.h"

#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunSend, AutoFitLanguage,
         FIELDS(loadingObject, loadingTxt, firstObject, secondObject, thirdObject, reachTxt, reachTipTxt,
                rewardTxt, image, TaskProgressAni, firstTime, secondTime, thirdTime, thirdEndTime)
             METHODS(Show, Hide, Init, SetSecondTip, SetTaskProgressTip, SetThirdTip, DoFirstComplete,
                     DoSecondComplete, DoThirdComplete, OnClose))

void GameRunSend::OnClose() {
    if (GameRunUI::instance) GameRunUI::instance->OnClose();
}

}
