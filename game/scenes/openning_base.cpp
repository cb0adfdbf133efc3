/*
 * Holds what the openings share: StartCG prepares the end of the show and then starts it through
 * _InnerStartCG, and the helpers take the camera over and give it back through Finish. An opening
 * has to reach OnOpenningFinished, by Finish or directly, or the run or the callback waits for
 * good.
 */
#include "game/scenes/openning_base.h"

#include "game/core/helper/game_helper_build.h"
#include "game/hud/run/ui_game_run_white.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/player_control.h"
#include "game/scenes/game_openning.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"

#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(OpenningBase, Component, FIELDS(cam, anim) METHODS(_InnerStartCG))

void OpenningBase::StartCG(int32_t type, engine::Delegate<void()> callback) {
    const auto hero = [] { return PlayerControl::Instance()->characterModelCtrl; };
    if (hero()) hero()->SetPlayerModelNormalScale();
    // Set before _InnerStartCG, as a show may finish without any wait. Type and callback are
    // captured by value because this runs after StartCG has returned, and the hero's model is
    // looked up anew at each use.
    OnOpenningFinished = {Ref<Object>(this), [=, this] {
                              if (hero()) hero()->ResetPlayerModelScale();
                              if (type == 0)
                                  object().getInParents<GameOpenning>()->gameStart();
                              else
                                  callback();
                              if (hero()) hero()->ShowPoliceLightEffect(true);
                          }};
    _InnerStartCG();
}

void OpenningBase::TakeStage() {
    CameraFollow::Instance->SetCameraOn(false);
    if (const Ref<ShipsControl> models = PlayerControl::Instance()->shipsContrl) models->hideShadow();
}

void OpenningBase::TakeStage(Vector3 cameraAngles) {
    TakeStage();
    cam->object().setLocalEulerAngles(cameraAngles);
}

void OpenningBase::ShowHero(bool isShown) {
    // Hides him from this camera by his layer alone; his object stays active, so his animator can
    // reach the pose meanwhile.
    cam->setSees(engine::layers::find("Player"), isShown);
}

void OpenningBase::Finish() {
    if (GameHelper::isFromLoading())
        UIGameRunWhite::Show({this, [this] { OnOpenningFinished(); }});
    else
        OnOpenningFinished();
}

}
