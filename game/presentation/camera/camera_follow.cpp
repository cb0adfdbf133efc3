/*
 * Sets up the run camera, switches it between whole views and drives its fog, sky, water, speed
 * and shake effects. Init records the starting view in initParam; replaceCameraParam then swaps
 * views by keeping the outgoing one in tempParam and letting HeadFor write the new goals. Goals
 * and saved views share the same live fields, so a snapshot has to be taken before HeadFor
 * overwrites them. Reset goes back to the starting view first and runs Init afterwards, because
 * Init reads its values from the scene as it stands. Effects that take time run as routines beside
 * all this.
 */
#include "game/presentation/camera/camera_follow.h"

#include "game/bosses/fight/player_attack_boss_control.h"
#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/presentation/camera/camera_dolly_zoom_fx.h"
#include "game/presentation/camera/camera_param.h"
#include "game/presentation/camera/camera_shake_effects.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"

#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "engine/render/scene_settings.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(
    CameraFollow, Component,
    FIELDS(distance, height, shiftAngle, lookHeight, heightDamping, shiftDamping, distanceDamping,
           lerpDamping, isFollowTarget, isAutoRotate, targetPosDamping, targetRotDamping, fieldOfViewDamping,
           farDamping, lowCameraFar, MaxFOV, cameraPercent, slopMinHeight, slopStartDamping, slopAddDamping,
           fallGroundAnimationCurve, cameraWaitTs, flyCameraShiftAngle, flyCameraHeight, flyCameraDistance,
           flyCameraTargetPos, flyCameraAnimationCurve, flyEndCameraCatchUpSpeed,
           flyzhuijiCameraAnimationCurve, flyHorizentalCameraAnimationCurve, flyVerticalCameraAnimationCurve,
           CameraVerticalAnimationCurve, ShowFlyParticleTimeRate, HideFlyParticleTimeRate,
           WarpAcceleratorDollyZoomSmoothTime, WarpAcceleratorDollyZoomDistanceMultiplier, targetFollowDelta,
           dollyZoomFx, groundTag, obstacleTag, slopeTag, trackTag, buildPathTag, groundLayer, obstacleLayer,
           hitAllLength, tr, child, cam, animTrans, target, player, cameraShake, upDownEffect, waterEffect,
           AccParticle, skyBox, yijibishaBG, collidePoints, fogColor, targetPos, targetRot, fieldOfView,
           farClipPlane, cameraNear, currentDistance, currentHeight, currentShift, currentRotationAngle,
           disMulti, heightMulti, targetDisMulti, targetHeightMulti, targetLookHeight, curTargetPos,
           preFlyTargetPos, addTargetPos, underGroundTargetPos, preTargetPosY, preTrackY, startSlopeY,
           heightOffset, shakeOffset, _currentShift, curTime, curFlyTime, startflytime, transformTime,
           curFlyDuration, m_time, uptime, curCameraPosTime, curCameraPosSpeed, cameraPosSpeed,
           cameraWaitTime, startCameraRot, flydistacels, cameraVertialdistacels, fly_HorizentalOffset,
           fly_VerticalOffset, droptime, PreZ, DetalMoveZ, Enable, closeTarget, isResetPos,
           isCameraRecorderChange, isCameraPosLerp, isSlopLerp, isSlopeLerpInAir, isSlopeLerpGrounded,
           isFallGrounded, isFlyEndCatchUp, isUnderGround, isTrackRecord, isendFly_playRun, islock, initParam,
           tempParam, targetparam, initTargetPosDamping, initTargetRotDamping, initShiftDamping,
           initDistanceDamping, initHeightDamping, initFieldOfViewDamping, initFarDamping)
        METHODS(Init, Reset, RestoreTempCameraParam, resetParamAfterTime, ShowWaterEffect, HideWaterEffect,
                StartSpeedEffect, SpeedEffect, ShowFog, TweenFog, ShowSkyBox, TweenSkyBox,
                ShakeCameraTurnBased, DisableCamera, Disable, EnableCamera, SetTargetPos, SetCameraPos,
                AdjustCameraPos, SetCameraTargetRot, GetCameraTargetPos, CheckPlayerUnderGround, ChangePath,
                ResetSlopeLerp, SlopeLerpGrounded, StartFly, EndFly, UpdateChildState, UpdateMultiper,
                UpdateCameraData, UpdateDollyZoom, SetCameraState, HasBoss, getAngle, UpdatelerpDamping)
            OVERLOAD(ShakeCamera, void()) OVERLOAD(ShakeCamera, void(float, float)))

// ---------------------------------------------------------------- begin and end

void CameraFollow::onWake() {
    Instance = this;
    cam = object().getBelow<engine::Camera>(true);
    obstacleLayer = engine::layers::find("Obstacle");
    groundLayer = engine::layers::find("Ground");
    cameraNear = cam->near;
    child = object().child(0);
    if (!animTrans) animTrans = cam->object().parent();
    if (!upDownEffect.camera) upDownEffect.camera = cam;
    cameraShake = object().get<CameraShakeEffects>();
    HideWaterEffect();
    // Init writes these back into the live dampings each time it runs, so they have to be saved
    // before the first call below.
    initTargetPosDamping = targetPosDamping;
    initTargetRotDamping = targetRotDamping;
    initShiftDamping = shiftDamping;
    initDistanceDamping = distanceDamping;
    initHeightDamping = heightDamping;
    initFieldOfViewDamping = fieldOfViewDamping;
    initFarDamping = farDamping;
    Init();
    // Switched off only after Init has read the lens and placed the rig, so the camera is ready
    // when it is turned on.
    if (GameHelper::isFromLoading()) SetCameraOn(false);
}

// Shared by onWake and Reset. The starting view is read from the scene, the lens from cam and the
// aim from target's local pose, so a caller that runs it again must put both back first, or a
// changed view becomes the new starting one.
void CameraFollow::Init() {
    tr = &object();
    self = this;
    if (!target) target = SceneObject::find("Player/cameraTarget");
    ResetSlopeLerp();
    isResetPos = false;
    currentRotationAngle = shiftAngle = lookHeight = targetLookHeight = currentShift = 0;
    currentHeight = height;
    currentDistance = distance;
    // Held between 0 and 1, so a cameraPercent of 1.4 counts as 1.
    laneShare_ = engine::clamp01(cameraPercent);
    disMulti = heightMulti = targetDisMulti = targetHeightMulti = 1;
    // The shorter range goes in before farClipPlane is read, so the starting view saved below
    // already carries it.
    if (QualityManager::isLow) cam->far = lowCameraFar;
    fieldOfView = cam->fieldOfView;
    farClipPlane = cam->far;
    targetPosDamping = initTargetPosDamping;
    targetRotDamping = initTargetRotDamping;
    shiftDamping = initShiftDamping;
    distanceDamping = initDistanceDamping;
    heightDamping = initHeightDamping;
    fieldOfViewDamping = initFieldOfViewDamping;
    farDamping = initFarDamping;
    if (target) {
        targetPos = target->localPosition();
        targetRot = target->localRotation();
        preTargetPosY = target->position().y;
        // Height and distance are laid off along the world's axes, whichever way target faces:
        // with height 5 and distance 10, a target at (0, 1, 0) puts the rig at (0, 6, -10).
        tr->setPosition(target->position() + Vector3{0, currentHeight, -currentDistance});
    }
    // Comes after the goals above are set, since Snapshot reads them from the live fields and cam.
    initParam = std::make_shared<CameraParam>(Snapshot());
    // Zero only in the saved view; the live dampings keep the values restored above until HeadFor
    // is given this view. The next replaceCameraParam with another view replaces these two with
    // that view's dampings.
    initParam->targetPosDamping = initParam->targetRotDamping = 0;
    GameEventDispatcher::addListener(ChangeCameraAttriEvent::Name,
                                     {this, &CameraFollow::OnCameraAttriChange});
}

void CameraFollow::onRemoved() {
    GameEventDispatcher::removeListener(ChangeCameraAttriEvent::Name,
                                        {this, &CameraFollow::OnCameraAttriChange});
}

// The order matters: RestoreCameraParam loads the starting goals into targetPos, targetRot,
// fieldOfView and farClipPlane, the lines after it write them to target and cam, and only then
// does Init read them back. Without a target the rig stays at the default pose set first.
void CameraFollow::Reset() {
    tr->setPose({}, {});
    if (const Ref<PlayerControl> runner = PlayerControl::Instance()) runner->ResumeDieCamera();
    RestoreCameraParam(nullptr, false);
    if (target) {
        target->setLocalPosition(targetPos);
        target->setLocalRotation(targetRot);
    }
    cam->fieldOfView = fieldOfView;
    cam->far = farClipPlane;
    Init();
    isCameraPosLerp = isFlyEndCatchUp = isTrackRecord = false;
    cameraSplineEvt.clear();
    if (AccParticle) AccParticle->setActive(false);
}

void CameraFollow::SetCameraOn(bool isOn) {
    if (!cam) return;
    cam->object().setActive(isOn);
    cam->setEnabled(isOn);
}

// ---------------------------------------------------------------- sets of parameters

// Where it is heading, with lens and aim as they stand now.
CameraParam CameraFollow::Snapshot() const {
    CameraParam now = CameraParam::Of(*this);
    now.fileOfView = cam->fieldOfView;
    now.farClipPlane = cam->far;
    if (target) {
        now.targetPos = target->localPosition();
        now.targetRot = target->localEulerAngles();
    }
    return now;
}

void CameraFollow::HeadFor(const CameraParam& param) {
    distance = param.distance;
    height = param.height;
    shiftAngle = param.shiftAngle;
    isFollowTarget = param.isFollowTarget;
    lerpDamping = param.lerpDamping;
    isAutoRotate = param.isAutoRotate;
    fieldOfView = param.fileOfView;
    // On low quality the far plane of the given view is ignored, so no change of view can lengthen
    // the range.
    farClipPlane = QualityManager::isLow ? lowCameraFar : param.farClipPlane;
    targetPos = param.targetPos;
    // Snapshot stores the turn as Euler angles, so it is converted back here.
    targetRot = Quaternion::euler(param.targetRot);
    distanceDamping = param.distanceDamping;
    shiftDamping = param.shiftDamping;
    heightDamping = param.heightDamping;
    targetPosDamping = param.targetPosDamping;
    targetRotDamping = param.targetRotDamping;
    fieldOfViewDamping = param.fieldOfViewDamping;
    farDamping = param.farDamping;
}

// Makes param the current view; it must not be null. Even when isReplace is false, param is
// remembered in targetparam and its dampings pass to initParam, so a later plain restore eases
// with the dampings of the latest view.
void CameraFollow::replaceCameraParam(std::shared_ptr<CameraParam> param, bool isReplace, float) {
    targetparam = param;
    initParam->TakeDampings(*param);
    if (!isReplace) return;
    if (!tempParam) tempParam = std::make_shared<CameraParam>();
    // Has to run before HeadFor changes the fields. If param is tempParam itself the copy is
    // skipped, or the goal would be overwritten by the present view.
    if (param != tempParam) *tempParam = Snapshot();
    // Compared before HeadFor copies isFollowTarget, so that only a switch from not following to
    // following asks for the reset.
    if (!isFollowTarget && param->isFollowTarget) isResetPos = true;
    HeadFor(*param);
}

// param is read only when restoreDemping is true and must not be null then; otherwise null will
// do. The dampings go into a copy of initParam, but replaceCameraParam hands them on to initParam
// as well, so they outlast this call.
void CameraFollow::RestoreCameraParam(std::shared_ptr<CameraParam> param, bool restoreDemping) {
    std::shared_ptr<CameraParam> goal = initParam;
    if (restoreDemping) {
        goal = std::make_shared<CameraParam>(*initParam);
        goal->TakeDampings(*param);
    }
    isCameraRecorderChange = false; // its own view again, whichever stretch changed it
    replaceCameraParam(goal, true);
}

void CameraFollow::RestoreTempCameraParam() {
    const bool isRoadSet = tempParam && isCameraRecorderChange;
    // A copy is passed because replaceCameraParam fills tempParam with the outgoing view. While
    // isCameraRecorderChange stays set, a second call therefore swaps back to the view just left.
    replaceCameraParam(isRoadSet ? std::make_shared<CameraParam>(*tempParam) : initParam, true);
}

Routine CameraFollow::resetParamAfterTime(float keepTime) {
    co_await engine::seconds(keepTime);
    // Ends in the starting view, even if another one was active before the change.
    RestoreCameraParam(nullptr, false);
}

// Multipliers and look height go into their target fields, not the current ones. The event also
// sets Enable, which undoes an earlier DisableCamera.
void CameraFollow::OnCameraAttriChange(const engine::Value&, const GameEvent& evt) {
    const auto& change = static_cast<const ChangeCameraAttriEvent&>(evt);
    shiftAngle = change.shiftAngle;
    targetDisMulti = change.distanceMulti;
    targetHeightMulti = change.heightMulti;
    targetLookHeight = change.lookHeight;
    Enable = true;
}

// Copies from this camera to the one passed in, and leaves that one's pose alone.
void CameraFollow::SetCameraParam(Ref<engine::Camera> camera) {
    camera->clearMode = cam->clearMode;
    camera->mask = cam->mask;
    camera->far = cam->far;
    camera->fieldOfView = cam->fieldOfView;
}

// Moves target at once and makes the same place its goal, so the two agree. Height and distance
// change only as goals. It needs a target.
void CameraFollow::SetTargetPos(Vector3 position, float newHeight, float newDistance) {
    targetPos = position;
    height = newHeight;
    distance = newDistance;
    target->setLocalPosition(position);
}

// ---------------------------------------------------------------- effects

void CameraFollow::ShowWaterEffect() {
    if (!waterEffect) return;
    waterEffect->setActive(true);
    for (engine::ParticleSystem* particles : waterEffect->getAllBelow<engine::ParticleSystem>()) {
        particles->Stop(false);
        particles->Clear(false);
        particles->Play(false);
    }
    // Called by its name, so renaming HideWaterEffect means changing this string too.
    callLater("HideWaterEffect", 1);
}

void CameraFollow::HideWaterEffect() {
    if (waterEffect) waterEffect->setActive(false);
}

void CameraFollow::StartSpeedEffect(float duration) {
    // A routine still waiting from an earlier call would switch the particles off too soon:
    // started for 3 seconds and again at 2, they would go out at 3 instead of 5.
    stopRoutines("SpeedEffect");
    startRoutine(SpeedEffect(duration), "SpeedEffect");
}

Routine CameraFollow::SpeedEffect(float duration) {
    if (AccParticle) AccParticle->setActive(true);
    co_await engine::seconds(duration);
    if (AccParticle) AccParticle->setActive(false);
}

void CameraFollow::ShowFog(float delay) {
    startRoutine(TweenFog(delay), "TweenFog");
}

namespace {

constexpr float farFog = 120, nearFog = 50, skyFog = 80, fogSpeed = 20;

}

// After the delay the fog's start comes in from 120 to 50 at 20 a second, which takes 3.5 seconds.
// The sky box goes once the start is below 80, about 2 seconds in, and the background already has
// the fog's colour by then.
Routine CameraFollow::TweenFog(float delay) {
    co_await engine::seconds(delay);
    engine::SceneSettings& look = engine::sceneSettings();
    cam->background = look.fogColor = fogColor;
    look.hasFog = true;
    look.fogStart = farFog;
    while (look.fogStart > nearFog) {
        look.fogStart -= fogSpeed * engine::frame::delta();
        if (look.fogStart < skyFog && skyBox) skyBox->setActive(false);
        co_await engine::nextFrame();
    }
}

void CameraFollow::ShowSkyBox() {
    startRoutine(TweenSkyBox(), "TweenSkyBox");
}

Routine CameraFollow::TweenSkyBox() {
    engine::SceneSettings& look = engine::sceneSettings();
    while (look.fogStart < farFog) {
        look.fogStart += fogSpeed * engine::frame::delta();
        if (look.fogStart > skyFog && skyBox) skyBox->setActive(true);
        co_await engine::nextFrame();
    }
    look.hasFog = false;
}

void CameraFollow::ShakeCamera() {
    if (cameraShake) cameraShake->LightCameraShake(0.8f);
}

void CameraFollow::ShakeCameraTurnBased() {
    if (cameraShake) cameraShake->LightCameraShakeTurnBased(0.8f);
}

void CameraFollow::ShakeCamera(float shakeIntensity, float shakeTime) {
    if (cameraShake) cameraShake->ShakeCamera(shakeIntensity, shakeTime, true);
}

void CameraFollow::UpdateDollyZoom() {
    if (!player) player = PlayerControl::Instance();
    if (!dollyZoomFx || !player) return;
    const Character& runner = *player->character;
    // A warp counts only while more than the smoothing time is left, so 0.4 against 0.5 doesn't
    // start the effect. With a follow offset of -2 and a multiplier of 0.35, StartFx is given -2
    // and -0.7.
    if (!dollyZoomFx->FxActive() &&
        (runner.acceleratorTime > 0 || runner.warpTime > WarpAcceleratorDollyZoomSmoothTime))
        dollyZoomFx->StartFx(targetFollowDelta.z,
                             targetFollowDelta.z * WarpAcceleratorDollyZoomDistanceMultiplier,
                             WarpAcceleratorDollyZoomSmoothTime);
    if (dollyZoomFx->FxActive() && runner.acceleratorTime == 0) dollyZoomFx->StopFx();
}

void CameraFollow::SetCameraState(int32_t, float delay) {
    TobrinLog::Warning("SetCameraState:", delay);
}

// False also when there is no boss control at all.
bool CameraFollow::HasBoss() {
    return PlayerAttackBossControl::instance && PlayerAttackBossControl::instance->IsAttack();
}

}
