#include "game/app/data_controller.h"
#include "game/app/types.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/menu/stage/select_scene_control.h"
#include "game/menu/title/cover_scene.h"
#include "game/pickups/spawn_manager.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/ui/panels/white_screen_ui.h"

#include "engine/animation/clip_player.h"
#include "engine/base/log.h"
#include "engine/scene/frame.h"

// Where the camera goes: to the task board, into a run, and back to the title.
namespace game {

void SelectSceneControl::StartMove() {
    curCameraMoveTime = 0;
    startCameraPos = rt->position();
    startCameraRot = rt->rotation();
}

// False once the time is over.
bool SelectSceneControl::Advance(float duration) {
    if (curCameraMoveTime >= duration) return false;
    curCameraMoveTime = engine::clamp(curCameraMoveTime + engine::frame::delta(), 0.0f, duration);
    return true;
}

bool SelectSceneControl::MoveCamera(const Ref<SceneObject>& target, float duration) {
    if (!Advance(duration)) return false;
    const float share = curCameraMoveTime / duration;
    rt->setPose(lerp(startCameraPos, target->position(), share),
                lerp(startCameraRot, target->rotation(), share));
    return true;
}

// ---------------------------------------------------------------- the task board

// The way there starts where the last one did.
void SelectSceneControl::OnEnterTask() {
    curCameraMoveTime = 0;
    preState = curState;
    curState = ToTask;
    SpawnManager::Instance()->SetAssignmentActive(true);
    SpawnManager::Instance()->SetTaskProgressActive(true);
}

void SelectSceneControl::OnExitTask() {
    const Ref<MechModelControl> mech = Mech();
    if (preState == Opening) { // nobody saw the hero jump on
        preState = RobotView;
        if (mech) mech->InitGameModel();
    }
    if (preState == RobotView || preState == CarView) {
        const Ref<SceneObject>& from = preState == CarView ? carCameraPoint : mechaCameraPoint;
        startCameraPos = from->position();
        startCameraRot = from->rotation();
        PlayAnim(preState == CarView ? "CarStand" : "PersonStand", 0);
    }
    curState = FromTask;
    SpawnManager::Instance()->SetAssignmentActive(false);
    SpawnManager::Instance()->SetTaskProgressActive(false);
}

void SelectSceneControl::StepFromTask() {
    curCameraMoveTime =
        engine::clamp(curCameraMoveTime - engine::frame::delta(), 0.0f, enterTaskCameraMoveTime);
    const float share = curCameraMoveTime / enterTaskCameraMoveTime;
    rt->setPose(lerp(startCameraPos, enterTaskCameraPoint->position(), share),
                lerp(startCameraRot, enterTaskCameraPoint->rotation(), share));
    if (curCameraMoveTime <= 0) curState = preState;
}

// ---------------------------------------------------------------- into a run

void SelectSceneControl::OnEnterGame() {
    if (curState == IntoRun) return; // on the way already
    isWhiteScreen = false;
    curState = IntoRun;
    StartMove();
    SpawnManager::Instance()->SetAssignmentActive(false);
    SpawnManager::Instance()->SetTaskProgressActive(true);
    DataController::EveryGameCreatBoxNum = 0;
    enterTaskCameraPoint->setActive(false);
}

void SelectSceneControl::OnExitGame() {
    SpawnManager::Instance()->SetTaskProgressActive(false);
    enterTaskCameraPoint->setActive(true);
}

void SelectSceneControl::StepIntoRun() {
    if (!MoveCamera(enterGameCameraPoint, enterGameCameraMoveTime)) return;
    if (isWhiteScreen || curCameraMoveTime < whiteScreenStartTime) return;
    isWhiteScreen = true;
    WhiteScreenUI::Show({this, &SelectSceneControl::EnterCoverScene},
                        enterGameCameraMoveTime - whiteScreenStartTime);
}

void SelectSceneControl::EnterCoverScene() {
    const bool isRace = DataController::isPkMode();
    if (const Ref<ShipsControl> ships = ShipsControl::instance) {
        ships->EndMecha();
        ships->DestoryMech();
        ships->ResetMechaUIShadowPos();
    }
    const Ref<CoverScene> cover = CoverScene::instance;
    cover->scenes->setActive(true);
    cover->OnEnterGameScene({this, &SelectSceneControl::EnterCutScene});
    if (!isRace) Board(cover->startPlaneAnim);
    if (const auto hero = Hero()) hero->ShowPoliceLightEffect(false);
    ShowSelectScene(false, CameraType::主角, false);
}

void SelectSceneControl::EnterCutScene() {
    Board(CoverScene::instance->cutPlaneAnim);
    if (const auto hero = Hero()) hero->ShowPoliceLightEffect(false);
}

void SelectSceneControl::Board(const Ref<engine::ClipPlayer>& plane) {
    const auto hero = Hero();
    SceneObject* seat = plane->object().child("player");
    if (!hero || !seat) return;
    SceneObject& model = hero->object();
    TobrinMonoUtil::SetLayer(&model, engine::layers::find("Openning"));
    model.setParent(seat, false);
    model.setLocalPosition({});
    model.setLocalRotation({});
    model.setLocalScale(Vector3::one());
    hero->Play("飞行");
}

// ---------------------------------------------------------------- back to the title

void SelectSceneControl::BackToCoverUI() {
    isWhiteScreen = false;
    curState = BackToCover;
    StartMove();
}

void SelectSceneControl::BackCoverScene() {
    CoverScene::instance->StartCoverScene();
    ShowSelectScene(false, CameraType::主角, false);
}

}
