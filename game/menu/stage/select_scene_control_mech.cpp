/*
 * Drives the display of hero and mech together. BeginMechDisplay() measures the jump, StepJumpOn()
 * carries it out and hands over to the robot view; from there OnPressed() switches between robot
 * and car, and OnBack() starts the leave that StepLeaving() steps and EndLeave() finishes with the
 * caller's callback. All of them share curState and the camera's clock curCameraMoveTime, and both
 * jumps share the values set by PrepareJump(). The video box appears along the way, once the robot
 * stands.
 */
#include "game/app/types.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/tables/game_data_manager.h"
#include "game/menu/stage/select_scene_control.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/player/player_control.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/tasks/offers/ui_video_box_reward.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"

#include <cmath>

// The hero jumps onto the mech, which turns into a car and back, and off again.
namespace game {

namespace {

// ShowVideoBox() asks about the same number that OnclickVideoBox() plays, so the two have to stay
// together.
constexpr int32_t boxVideo = -13;

}

// Hero and mech get the same state at the same time, which keeps the rider in step with the
// machine. The advance by 0 applies the pose at once; BeginMechDisplay() reads a position right
// afterwards.
void SelectSceneControl::PlayAnim(const std::string& animName, float normalizedTime) {
    if (const auto hero = Hero()) {
        hero->aniControl->Play(animName, normalizedTime);
        hero->aniControl->UpdateAnimator(0);
    }
    if (const Ref<MechModelControl> mech = Mech()) {
        mech->m_animator->play(animName, normalizedTime);
        mech->m_animator->advance(0);
    }
}

const Ref<SceneObject>& SelectSceneControl::Framing(int32_t state) const {
    const bool isReady = type == CameraType::备战;
    // Every state but CarView gets the robot's framing; StepJumpOn() relies on that when it asks
    // for Opening.
    if (state == CarView) return isReady ? prepareCarCameraPoint : carCameraPoint;
    return isReady ? prepareMechaCameraPoint : mechaCameraPoint;
}

void SelectSceneControl::StepMechDisplay() {
    const bool isBoxThere = VideoBoxAnim && VideoBoxAnim->object().isActive();
    if (isBoxThere && videoBoxShadow && !videoBoxShadow->activeSelf() && VideoBoxAnim->isIn("idle"))
        videoBoxShadow->setActive(true);
    // While hero or mech is still absent, isJustShow stays set and this is tried again in each
    // late frame.
    if (isJustShow && Hero() && Mech()) return BeginMechDisplay();
    switch (curState) {
    case Opening:
        return StepJumpOn();
    case RobotView:
        timeShowVideoBox();
        MoveCamera(Framing(RobotView), carToMechaCameraMoveTime);
        return;
    case CarView:
        MoveCamera(Framing(CarView), carToMechaCameraMoveTime);
        return;
    case Leaving:
        return StepLeaving();
    case IntoRun:
        return StepIntoRun();
    case ToTask:
        MoveCamera(enterTaskCameraPoint, enterTaskCameraMoveTime);
        return;
    case FromTask:
        return StepFromTask();
    }
}

// ---------------------------------------------------------------- jumps

// landing and top: heights above where the jump begins. Without time there is no jump.
void SelectSceneControl::PrepareJump(float landing, float top, float duration) {
    curTime = 0;
    totalTime = duration;
    gravity = startSpeed = 0;
    if (duration <= 0) return;
    // The length of the path up and down again. The largest of the three heights is the summit, so
    // it never lies below start or landing and the root below stays real. For landing 3, top 4 and
    // 3 seconds: way is 5, the root 4, gravity -2 and startSpeed 4. The hero is at height 4 after
    // 2 seconds and at 3 after 3.
    const float way = 2 * std::max({top, landing, 0.0f}) - landing;
    gravity = -2 * (way + std::sqrt(way * way - landing * landing)) / (duration * duration);
    startSpeed = std::sqrt(-gravity * (way + landing));
}

void SelectSceneControl::StepJump(Vector3 from, Quaternion fromRot, Vector3 to, Quaternion toRot) {
    // The cap makes the last step end exactly on the landing place, however long the frame was.
    curTime = std::min(curTime + engine::frame::delta(), totalTime);
    const float share = totalTime > 0 ? curTime / totalTime : 1;
    Vector3 place = lerp(from, to, share);
    // Height follows the throw, the other two axes run evenly. Without time the share is 1, and
    // the hero stands at the goal at once.
    if (totalTime > 0) place.y = from.y + startSpeed * curTime + gravity * curTime * curTime / 2;
    if (const auto hero = Hero()) hero->object().setPose(place, lerp(fromRot, toRot, share));
}

void SelectSceneControl::BeginMechDisplay() {
    isJustShow = false;
    isshow = true;
    HideVideoBox();
    if (mechaRecycleEffect) mechaRecycleEffect->setActive(false);
    const auto hero = Hero();
    const Ref<MechModelControl> mech = Mech();
    // Shown at its end for a moment, only to learn where the hero will sit; then the animation
    // goes back to its start. Both happen in this one call.
    PlayAnim("CarOpenning", 1);
    targetPlayerPos = mech->m_transformParent->position();
    targetPlayerRot = mech->m_transformParent->rotation();
    PlayAnim("CarOpenning", 0);
    const float height = targetPlayerPos.y - startPlayerPoint->position().y;
    // The summit lies maxPlayerJumpHeight above the seat. The time is a part of the opening: 2 s
    // with a keyframe of 0.4 give 0.8 s. A hero without a keyframe gets 0 and is on the mech in
    // the first step.
    PrepareJump(height, height + maxPlayerJumpHeight,
                mech->m_animator->stateLength() * ofHero(startPlayerAnimKeyframes));
    StartMove();
    hero->object().setPose(startPlayerPoint->position(), startPlayerPoint->rotation());
    hero->PlayUIOpenningEffect(false, 0);
    ShipsControl::instance->SetMechaUIShadowPos(GameDataManager::getCurrentRoleIndex());
}

void SelectSceneControl::StepJumpOn() {
    if (isJustShow) return; // nobody to jump, or nothing to jump on
    MoveCamera(Framing(Opening), startCameraMoveTime);
    StepJump(startPlayerPoint->position(), startPlayerPoint->rotation(), targetPlayerPos, targetPlayerRot);
    if (curTime < totalTime) return;
    if (const auto mech = Mech()) mech->InitGameModel();
    curState = RobotView;
    // The jump alone decides when the robot view begins. If the camera is still on its way, this
    // move takes over from where it stands.
    StartMove();
}

// ---------------------------------------------------------------- robot or car

void SelectSceneControl::OnPressed() {
    // The exact comparison works because Advance() clamps the clock to the duration itself, so a
    // finished move holds the very same value.
    if ((curState != RobotView && curState != CarView) || curCameraMoveTime != carToMechaCameraMoveTime)
        return;
    curState = curState == CarView ? RobotView : CarView;
    StartMove();
    PlayAnim(curState == CarView ? "PersonToCar" : "CarToPerson", 0);
    curState == CarView ? MusicManager::PlayMechaTransformToCar(true)
                        : MusicManager::PlayerTransformToMecha(true);
}

// ---------------------------------------------------------------- off the mech

void SelectSceneControl::OnBack(CallBack_Void callback) {
    const auto hero = Hero();
    if (!hero || !Mech()) { // nobody has to jump off
        OnBackEvent = std::move(callback);
        return EndLeave();
    }
    // A call during a move or in another state is dropped along with its callback; nothing is kept
    // for later.
    if ((curState != RobotView && curState != CarView) || curCameraMoveTime != carToMechaCameraMoveTime)
        return;
    OnBackEvent = std::move(callback);
    curState = Leaving;
    if (const Ref<UIManager> panels = UIManager::instance) leftPanel = panels->GetTopPanel();
    BarLeftPanel(true);
    curCameraMoveTime = 0;
    // Local values, unlike those of StartMove(), because MoveCameraHome() blends towards the local
    // home pose.
    startCameraPos = rt->localPosition();
    startCameraRot = rt->localRotation();
    hero->aniControl->Play("CarOpenning", 0);
    hero->aniControl->UpdateAnimator(0);
    targetPlayerPos = hero->object().position();
    targetPlayerRot = hero->object().rotation();
    const float height = startPlayerPoint->position().y - targetPlayerPos.y;
    // Needs the opening to be the hero's current state, since it takes the length of that one;
    // hence the play and the zero update above.
    PrepareJump(height, maxPlayerJumpHeight - height, hero->aniControl->animator->stateLength());
    hero->object().setParent(ShipsControl::instance->PlayerContainer);
}

void SelectSceneControl::MoveCameraHome(float duration) {
    // True only if the clock was below the duration, so the division cannot meet a zero.
    if (!Advance(duration)) return;
    const float share = curCameraMoveTime / duration;
    rt->setLocalPosition(lerp(startCameraPos, firstPosition, share));
    rt->setLocalRotation(lerp(startCameraRot, Quaternion::euler(firstRoate), share));
}

void SelectSceneControl::StepLeaving() {
    bool isOver = false;
    if (endPlayerPoint && endCameraMoveTime > 0) {
        MoveCameraHome(endCameraMoveTime);
        const float share = curCameraMoveTime / endCameraMoveTime;
        if (const auto hero = Hero())
            hero->object().setPose(lerp(targetPlayerPos, endPlayerPoint->position(), share),
                                   lerp(targetPlayerRot, endPlayerPoint->rotation(), share));
        isOver = share >= 1;
    } else {
        MoveCameraHome(startCameraMoveTime);
        StepJump(targetPlayerPos, targetPlayerRot, startPlayerPoint->position(),
                 startPlayerPoint->rotation());
        // Camera and jump have times of their own, and the leave waits for the longer one.
        isOver = curCameraMoveTime >= startCameraMoveTime && curTime >= totalTime;
    }
    // Measured on the camera's clock, which stops at the camera's duration; a recycle time beyond
    // that would never be reached. The test of Mech() skips this once there is none.
    if (curCameraMoveTime >= mechaRecycleTime && Mech()) {
        ShipsControl::instance->DestoryMech();
        if (mechaRecycleEffect) mechaRecycleEffect->setActive(true);
    }
    if (isOver) EndLeave();
}

void SelectSceneControl::BarLeftPanel(bool isBarred) {
    if (leftPanel) leftPanel->getOrAdd<engine::CanvasGroup>().isInteractable = !isBarred;
    if (!isBarred) leftPanel = nullptr;
}

void SelectSceneControl::EndLeave() {
    BarLeftPanel(false);
    if (OnBackEvent) {
        // Set before the callback runs, because ShowSelectScene() and the display it begins read
        // it.
        backToRoleUI = true;
        // curState stays at Leaving here, so StepLeaving() may come by again in the next frame.
        // The callback is emptied before the call and therefore runs once.
        std::exchange(OnBackEvent, {})();
    }
    if (const Ref<ShipsControl> ships = ShipsControl::instance) ships->ResetMechaUIShadowPos();
}

// ---------------------------------------------------------------- the video box

void SelectSceneControl::timeShowVideoBox() {
    const Ref<MechModelControl> mech = Mech();
    // Asked in every frame of the robot view until the robot stands; clearing isshow then allows
    // one draw per mech display.
    if (!isshow || !mech || !mech->m_animator->isIn("PersonStand")) return;
    isshow = false;
    ShowVideoBox();
}

void SelectSceneControl::ShowVideoBox() {
    if (!VideoBoxAnim || (GameHelper::isAndroid() && !UniversalVideoManager::isAdsOpen(boxVideo))) return;
    // With a probability of 30 the draws 0 to 29 bring the box, and with 0 none does.
    const bool isFalling = engine::random::range(0, 100) < ShowBoxProbility;
    VideoBoxAnim->object().setActive(isFalling);
    if (isFalling) {
        VideoBoxAnim->play("Fall", 0);
        VideoBoxAnim->advance(0);
    }
    if (Corner) Corner->setActive(!GameHelper::isAndroid());
}

void SelectSceneControl::OnPointDownVideoBox() {
    // Lets a fall or an earlier click nearly finish before the next one starts.
    if (VideoBoxAnim->normalizedTime() >= 0.95f) VideoBoxAnim->play("Click", 0);
}

void SelectSceneControl::OnclickVideoBox() {
    UniversalVideoManager::PlayVideo(boxVideo, 0, 0, {this, &SelectSceneControl::OnVideo});
}

void SelectSceneControl::OnVideo(bool isSuccess) {
    if (isSuccess)
        UIVideoBoxReward::Show();
    else
        HideVideoBox();
}

void SelectSceneControl::HideVideoBox() {
    if (VideoBoxAnim) VideoBoxAnim->object().setActive(false);
    SetvideoBoxShadow(false);
}

void SelectSceneControl::SetvideoBoxShadow(bool enable) {
    if (videoBoxShadow) videoBoxShadow->setActive(enable);
}

}
