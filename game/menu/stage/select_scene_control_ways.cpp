/*
 * Moves the stage's camera and carries out what waits at the end of each way. StartMove() notes
 * the pose to leave from, and MoveCamera() blends from it to a target by the share of time passed.
 * To the task board the same clock runs forwards, and on the way back StepFromTask() runs it
 * backwards. The ways into a run and to the title end behind a white screen, whose callback swaps
 * the scenes.
 */
#include "game/app/data_controller.h"
#include "game/app/types.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/menu/stage/select_scene_control.h"
#include "game/menu/title/cover_scene.h"
#include "game/pickups/spawn_manager.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/tasks/board/ui_assignment.h"
#include "game/ui/panels/white_screen_ui.h"

#include "engine/animation/clip_player.h"
#include "engine/base/log.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"

// Where the camera goes: to the task board, into a run, and back to the title.
namespace game {

void SelectSceneControl::StartMove() {
    curCameraMoveTime = 0;
    // World values, to match the world poses of the camera points in MoveCamera().
    startCameraPos = rt->position();
    startCameraRot = rt->rotation();
}

// False once the time is over.
bool SelectSceneControl::Advance(float duration) {
    if (curCameraMoveTime >= duration) return false;
    // The step that reaches the end still counts as a move: at 0.4 of 0.5 s, a frame of 0.2 s
    // gives 0.5 and true, and the next call gives false.
    curCameraMoveTime = engine::clamp(curCameraMoveTime + engine::frame::delta(), 0.0f, duration);
    return true;
}

bool SelectSceneControl::MoveCamera(const Ref<SceneObject>& target, float duration) {
    if (!Advance(duration)) return false;
    const float share = curCameraMoveTime / duration;
    // The target is read anew in each step, so a point that moves is still met at the end.
    rt->setPose(lerp(startCameraPos, target->position(), share),
                lerp(startCameraRot, target->rotation(), share));
    return true;
}

// ---------------------------------------------------------------- the task board

// The screen with map and cities hangs where the board has its buttons for them.
void SelectSceneControl::PlaceCityInfo() {
    // Remembers whether the board was there before, so that only a board opened for this
    // measurement is closed again.
    const bool isMade = UIAssignment::instance;
    if (!isMade) UIAssignment::open();
    if (!UIAssignment::instance) return;
    const Vector3 home = rt->position();
    const Quaternion homeRotation = rt->rotation();
    // The projection has to be made from where the camera will stand at the board. The old pose
    // returns before this method ends.
    rt->setPose(enterTaskCameraPoint->position(), enterTaskCameraPoint->rotation());
    const SceneObject& buttons = *UIAssignment::instance->collectTransParent;
    const engine::Camera& screen = *engine::Canvas::of(buttons)->camera;
    Vector3 place = screen.worldToScreen(buttons.position());
    // The buttons give the place on the screen, and the object keeps its own depth. Together with
    // the absolute scale this lets the method run again without adding up.
    place.z = camera->worldToScreen(CityInfoListOBJ->position()).z;
    CityInfoListOBJ->setPosition(camera->screenToWorld(place));
    CityInfoListOBJ->setLocalScale(Vector3::one() * screen.viewport.height); // a banner takes its share
    rt->setPose(home, homeRotation);
    if (!isMade) UIAssignment::close();
}

// The way there starts where the last one did.
void SelectSceneControl::OnEnterTask() {
    PlaceCityInfo();
    CityInfoListOBJ->setActive(true);
    curCameraMoveTime = 0;
    // A second call on the way must not store ToTask, or StepFromTask() would lead straight back
    // to the board.
    if (curState != ToTask) preState = curState;
    curState = ToTask;
    SpawnManager::Instance()->SetAssignmentActive(true);
    SpawnManager::Instance()->SetTaskProgressActive(true);
}

void SelectSceneControl::OnExitTask() {
    const Ref<MechModelControl> mech = Mech();
    // The jump counts as done, so the mech gets the same InitGameModel() call that StepJumpOn()
    // would have made.
    if (preState == Opening) { // nobody saw the hero jump on
        preState = RobotView;
        if (mech) mech->InitGameModel();
    }
    if (preState == RobotView || preState == CarView) {
        const Ref<SceneObject>& from = preState == CarView ? carCameraPoint : mechaCameraPoint;
        // The way back runs towards the start pose, so the view to return to is put there.
        startCameraPos = from->position();
        startCameraRot = from->rotation();
        PlayAnim(preState == CarView ? "CarStand" : "PersonStand", 0);
    }
    curState = FromTask;
    CityInfoListOBJ->setActive(false);
    SpawnManager::Instance()->SetAssignmentActive(false);
    SpawnManager::Instance()->SetTaskProgressActive(false);
}

void SelectSceneControl::StepFromTask() {
    // Counts down from wherever the way there got to: left after 0.3 of 0.5 s, the return takes
    // 0.3 s and starts at a share of 0.6. It ends at 0, so the view that follows makes its own
    // move before it takes a press.
    curCameraMoveTime =
        engine::clamp(curCameraMoveTime - engine::frame::delta(), 0.0f, enterTaskCameraMoveTime);
    const float share = curCameraMoveTime / enterTaskCameraMoveTime;
    rt->setPose(lerp(startCameraPos, enterTaskCameraPoint->position(), share),
                lerp(startCameraRot, enterTaskCameraPoint->rotation(), share));
    if (curCameraMoveTime <= 0) curState = preState;
}

// ---------------------------------------------------------------- into a run

void SelectSceneControl::OnEnterGame() {
    // Without this a second call would restart the move and allow a second white screen.
    if (curState == IntoRun) return; // on the way already
    isWhiteScreen = false;
    curState = IntoRun;
    StartMove();
    SpawnManager::Instance()->SetAssignmentActive(false);
    SpawnManager::Instance()->SetTaskProgressActive(true);
    DataController::EveryGameCreatBoxNum = 0;
    CityInfoListOBJ->setActive(false);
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
        // The mech goes first, while the white screen is up; then the cover scene takes over and
        // the stage is hidden last.
        ships->EndMecha();
        ships->DestoryMech();
        ships->ResetMechaUIShadowPos();
    }
    const Ref<CoverScene> cover = CoverScene::instance;
    cover->scenes->setActive(true);
    cover->OnEnterGameScene({this, &SelectSceneControl::EnterCutScene});
    if (!isRace) Board(cover->startPlaneAnim);
    // onLateFrame() sets the lights only while the stage is active, so they are put out by hand
    // here.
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
    // Clears the offsets from the former parent, so the hero sits exactly on the seat.
    model.setLocalPosition({});
    model.setLocalRotation({});
    model.setLocalScale(Vector3::one());
    hero->Play("飞行");
}

// ---------------------------------------------------------------- back to the title

void SelectSceneControl::BackToCoverUI() {
    isWhiteScreen = false;
    // Means this only in the hero's display; in the mech's the same number is the robot view.
    curState = BackToCover;
    StartMove();
}

void SelectSceneControl::BackCoverScene() {
    CoverScene::instance->StartCoverScene();
    ShowSelectScene(false, CameraType::主角, false);
}

}
