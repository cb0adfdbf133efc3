/*
 * Sets up the start of a PK race: hero in his opening pose, camera at rest, run camera off. After
 * loading, a start panel is shown first, and its end lets the run begin; otherwise the run begins
 * at once. While ismove is set, CamPo carries the camera along by the run camera's step of each
 * frame.
 */
#include "game/scenes/pk_run_opening.h"

#include "game/arena/pk/pk_run_start_panel.h"
#include "game/core/helper/game_helper_build.h"
#include "game/enemies/npc_control.h"
#include "game/enemies/npc_manager.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/player_control.h"

#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(PKRunOpening, OpenningBase,
         FIELDS(CamPo, InitialFiedOfView, Tower, CameraInitPos, CameraInitRot, PlayerOpeningPos,
                NPCOpeningPos, ismove) METHODS(ResetCamera, InitRefresh))

namespace {

void letRivalsRun() {
    for (const Ref<NPCControl>& rival : NPCManager::CurRunningNPCList)
        if (rival) rival->PlayAnimal("Run_Ani_Normal");
}

}

void PKRunOpening::onWake() {
    instance = this;
    // Kept here, before any show has moved the camera, as the rest that ResetCamera returns to.
    CameraInitPos = cam->object().localPosition();
    CameraInitRot = cam->object().rotation();
    InitialFiedOfView = cam->fieldOfView;
}

void PKRunOpening::_InnerStartCG() {
    if (AnimatorControl* hero = PlayerControl::Instance()->Animator()) {
        hero->Play("RaceOpening");
        // An update of no time puts him into the pose at once instead of at the animator's next
        // frame.
        hero->UpdateAnimator(0);
    }
    // Has to precede InitRefresh, whose panel sets the ismove that this clears.
    ResetCamera();
    startRoutine(InitRefresh());
}

void PKRunOpening::ResetCamera() {
    ismove = false;
    if (anim) anim->stop();
    cam->setEnabled(true);
    cam->fieldOfView = InitialFiedOfView;
    cam->object().setLocalPosition(CameraInitPos);
    cam->object().setRotation(CameraInitRot);
    // Undoes what onLateFrame has added, or a second race would start with the camera where the
    // last one left it.
    CamPo->setLocalPosition({});
    if (Tower) Tower->setLocalEulerAngles({270, 250, 0});
}

Routine PKRunOpening::InitRefresh() {
    CameraFollow::Instance->SetCameraOn(false);
    PlayerControl::Instance()->trans->setPosition(PlayerOpeningPos);
    if (!GameHelper::isFromLoading()) {
        // Without loading there is no panel, and ismove stays false, so CamPo stands still.
        OnOpenningFinished();
        letRivalsRun();
        co_return;
    }
    PKRunStartPanel::Show({this, [this] {
                               OnOpenningFinished();
                               ismove = true;
                               letRivalsRun();
                           }});
}

void PKRunOpening::onLateFrame() {
    if (ismove) CamPo->move(CameraFollow::Instance->DetalMoveZ, false);
}

}
