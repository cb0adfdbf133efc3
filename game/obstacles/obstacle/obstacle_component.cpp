/*
 * Carries an obstacle through its reuse: onWake notes the body's place in the template,
 * Deserialize loads a plan's record, Init readies it for showing, and onDisabled undoes what the
 * last use left behind. Deserialize has to come before Init, which reads isRender, showFace and
 * isActiveTargetEffect from the loaded values. The type field decides which motion attribute is
 * set up, reset and loaded, while triggerResult decides which trigger data is taken. The remaining
 * methods answer questions about speed, body and ways to dodge, or switch renderers and colliders.
 */
#include "game/obstacles/obstacle/obstacle_component.h"

#include "game/enemies/types.h"
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/motion/broken_line_attribute.h"
#include "game/obstacles/motion/keyframe_anim_attribute.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/motion/obstacle_anim_clip.h"
#include "game/obstacles/motion/obstacle_mult_anim_move_vo.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"
#include "game/obstacles/motion/wave_obstacle_attribute.h"
#include "game/obstacles/obstacle/trigger_result_data.h"
#include "game/obstacles/plans/obstacle_container.h"
#include "game/obstacles/plans/obstacle_group_transition.h"
#include "game/obstacles/types.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/road/pieces/ground.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/running_level.h"
#include "game/track/data/obstacle_records.h"

#include "engine/animation/clip.h"
#include "engine/animation/clip_player.h"
#include "engine/audio/audio_clip.h"
#include "engine/audio/audio_source.h"
#include "engine/base/random.h"
#include "engine/physics/collider.h"
#include "engine/render/renderer.h"

#include <algorithm>

namespace game {

DESCRIBE(ObstacleComponent, Component,
         FIELDS(obstacleID, Self, obstacleTrans, type, triggerType, triggerResult, audioType, animType,
                random, randomRate, isRender, colliderRadius, colliderCenter, colliderSize, up, down, left,
                right, resurrentType, resurrectionPoint, RaycastNPCIdList, moveObstacleAttribute,
                waveObstacleAttribute, splineObstacleAttribute, brokenLineAttribute, triggerData, hurtType,
                moreDataActiveTime, moreDataList, moreDataInd, moreGapTime, obstacleCurved, obstacleDebuff,
                drawDebuffVODistance, aiType, isActiveTargetEffect, minRandomTime, maxRandomTime,
                curRandomTime, hasAnim, anim, animClip, activeAnimClip, animStop, isSingleTrackTrigger,
                idleAnimNames, activeAnimDis, standDelay, totemsAniID, isFowardPlay, totemsAniNames,
                multiAnimDef, multiAnimList, multiAnimTriggerData, multiAnimTimeCurr, multiAnimInd,
                multiAnimEditorPlayerSpeed, multiAnimDrawCircle, multiAnimDrawColor, particleType, particle,
                activeParticleDis, cameraParamType, hasAudio, playAudioTime, playAudioDis, audioSource,
                audioClip, audioAnimClip, Enabled, isOnTargetPos, isHitFly, hitFlyState, isPause, isRecycle,
                skillProtected, isSkillShoot, isPointActive, showFace, faceTrans, isObstacleRecycle,
                recycleDistance, useOwnShowDistance, showDistance, bounceStartOff, localPos, animStates,
                lastIsRender, flyDir, m_time, totaltime, multAnimMoveList, curTime, hitFlyDir, hitStartSpeed,
                curHitSpeed, hitForward, centerLocal, isPlayAudio, enableAudio, audioName, isPlayActiveAnim,
                dis2Player, curStandDelay, playerTran, playerheight, isJumpPlayer, playerInitPos,
                characterCtrl, CollisionPlayerNPCId, isCanbeTap, isTriggered, triggerEndTime,
                triggerDataUpspeed, triggerDataFlyspeed, triggerDataGravity, isDrawGizoms,
                drawGizomsSceneColor, drawGizomsSceneSize, drawGizomsColor, drawGizomsSize, slot)
             METHODS(Init, Serialized, ObstacleTrans, GetObstacleTrans, GetMoveSpeed, GetMoveDir, GetAIType,
                     onGetTargetPos, Deactivate, SetObstacleColider, EnableObstacleTrans,
                     checkTargetEffectShow, ActiveTriggerResult, UpdateLate, UpdateMove, CanUseSkill,
                     CheckPlayerHurt, EndAutoMove, OnDebuffTrigger, OnCurvedTrigger, OnHitFly,
                     UpdatePreviewMechaHitFly, CheckHitFly, SetFlyDirection, RecurrentClearObstacleEvent,
                     RecycleObstacleAtTime, Recycle, InitAnim, EnableAnim, UpdateAnimation, PlayActive2Idle,
                     PlayMultiAnim, activeTotemsAniModels, showTotemsAniModel, hideTotemsAniModel,
                     UpdateParticle, InitAudio, EnableAudio, UpdateAudio, PlaySound, GetMultiAnimName,
                     CheckMultAnim, AddMultiAnimListAnim, AddMultiAnimListObj, GetMoveDirTest,
                     GetBounceSpeedY, activeChildRender, GetObstacle, ExitObstacle, OnMechaHitFly, PlayEffect,
                     OnDrawGizmos))

ObstacleComponent::ObstacleComponent()
    : moveObstacleAttribute(std::make_shared<MoveObstacleAttribute>()),
      waveObstacleAttribute(std::make_shared<WaveObstacleAttribute>()),
      splineObstacleAttribute(std::make_shared<SplineObstacleAttribute>()),
      brokenLineAttribute(std::make_shared<BrokenLineAttribute>()),
      triggerData(std::make_shared<TriggerResultData>()),
      obstacleCurved(std::make_shared<ObstacleComponentCurvedVO>()),
      obstacleDebuff(std::make_shared<ObstacleComponentDebuffVO>()),
      animClip(std::make_shared<ObstacleAnimClip>()), activeAnimClip(std::make_shared<ObstacleAnimClip>()),
      multiAnimDef(std::make_shared<ObstacleMultiAnimData>()),
      multiAnimTriggerData(std::make_shared<ObstacleMultiAnimTriggerData>()) {}

// ---------------------------------------------------------------- coming up

void ObstacleComponent::onWake() {
    Self = &object();
    // Taken before anything moves the body, because EnableObstacleTrans puts a static body back
    // here each time it is shown.
    if (obstacleTrans) localPos = obstacleTrans->localPosition();
    InitAnim();
    InitAudio();
}

void ObstacleComponent::onFirstFrame() {
    // Setup of the motion that fits the type, done on the first frame only; what must be fresh at
    // every showing belongs in EnableObstacleTrans.
    if (type == ObstacleType::两点移动)
        moveObstacleAttribute->Init(Ref<ObstacleComponent>(this), obstacleTrans);
    if (type == ObstacleType::原地漂浮) waveObstacleAttribute->Init(Self);
    if (type == ObstacleType::曲线移动) splineObstacleAttribute->Init(Self, obstacleTrans);
    if (type == ObstacleType::折线移动) brokenLineAttribute->Init(this);
}

void ObstacleComponent::onEnabled() {
    // Both lists hold runners already dealt with. Kept over from the last use, they would make the
    // obstacle ignore the same runners at its new place.
    CollisionPlayerNPCId.clear();
    RaycastNPCIdList.clear();
}

void ObstacleComponent::onDisabled() {
    // Routines go first, so none started in this use can run on into the next.
    stopRoutines();
    // Nobody is left hanging where it carried him.
    if (Enabled && isPointActive && PlayerControl::Instance()) EndAutoMove();
    if (type == ObstacleType::折线移动) brokenLineAttribute->RecycleItem();
    if (_clearFare) _clearFare(this);
    isJumpPlayer = false;
    // Colliders may have been switched off during use, and nothing in Init switches them on again.
    SetObstacleColider(true);
}

void ObstacleComponent::onSeen() {
    if (type == ObstacleType::两点移动) moveObstacleAttribute->OnBecameVisible();
}

void ObstacleComponent::onUnseen() {
    // Out of sight it stops acting, and coming back into sight does not by itself set Enabled
    // again here.
    Enabled = false;
}

void ObstacleComponent::onTriggerEnter(engine::Collider& other) {
    // Only the broken-line type reacts to a touch here; a runner's touch reaches the other types
    // through GetObstacle.
    if (type == ObstacleType::折线移动) brokenLineAttribute->OnCatchItemTrigger(other);
}

// ---------------------------------------------------------------- shown by a plan

void ObstacleComponent::Init() {
    // Static, so one pointer serves all obstacles. Without a player it keeps its former value.
    if (const Ref<PlayerControl> player = PlayerControl::Instance()) playerTrans = player->trans;
    // Walking all renderers below is costly, so it is done only when the wish differs from what
    // was last applied. lastIsRender starts true, so a visible obstacle skips it at first.
    if (isRender != lastIsRender) activeChildRender(&object(), isRender);
    lastIsRender = isRender;
    checkTargetEffectShow();
    EnableObstacleTrans();
    EnableAnim();
    if (particle) particle->setActive(false);
    EnableAudio();
    activeTotemsAniModels(false);
    // The same object serves again and again, so the marks of its last use must not decide how it
    // behaves in this one.
    isPause = isRecycle = isSkillShoot = isPointActive = isPlayAudio = false;
    InitKeyframes();
    if (faceTrans) faceTrans->setActive(showFace);
}

void ObstacleComponent::InitKeyframes() {
    // Keyframes matter only to the two-point and curve types, and only when their activeType asks
    // for keyframe activation; the rest leave without a search.
    const bool isMove =
        type == ObstacleType::两点移动 && moveObstacleAttribute->activeType == ActiveType::关键帧激活;
    const bool isCurve =
        type == ObstacleType::曲线移动 && splineObstacleAttribute->activeType == ActiveType::关键帧激活;
    if (!isMove && !isCurve) return;
    if (!anim) anim = object().getBelow<engine::ClipPlayer>(true);
    const auto& keyframe =
        isMove ? moveObstacleAttribute->keyframeAttribute : splineObstacleAttribute->keyframeAttribute;
    // The Ground is looked up at every showing, since the obstacle may lie under another piece of
    // road than last time.
    if (keyframe) keyframe->InitTargetPos(object().getInParents<Ground>(), anim);
}

void ObstacleComponent::EnableObstacleTrans() {
    if (obstacleTrans) {
        obstacleTrans->setActive(true);
        // A static body returns to its template position and keeps its rotation. Any other body
        // goes to the origin of its object with a default rotation, since its motion works from
        // there.
        const bool isStatic = type == ObstacleType::静态障碍;
        obstacleTrans->setLocalPosition(isStatic ? localPos : Vector3());
        if (!isStatic) obstacleTrans->setLocalRotation({});
    }
    isCanbeTap = isTriggered = isPlayActiveAnim = isHitFly = false;
    // Cleared along with the flags above, or an obstacle triggered in its last use would count as
    // spent.
    triggerEndTime = 0;
    if (type == ObstacleType::两点移动) moveObstacleAttribute->Reset();
    if (type == ObstacleType::原地漂浮) waveObstacleAttribute->Init(&object()); // rests at its new place
    if (type == ObstacleType::曲线移动) splineObstacleAttribute->Reset();
    if (type == ObstacleType::折线移动 && anim) anim->object().setActive(false);
    // The three travelling types wait to be started, so they begin with Enabled false; every other
    // type acts from the moment it shows.
    Enabled =
        type != ObstacleType::两点移动 && type != ObstacleType::曲线移动 && type != ObstacleType::折线移动;
}

void ObstacleComponent::checkTargetEffectShow() {
    // The mark is optional: an obstacle without a child named "Effect" has nothing to switch.
    const auto mark = object().child("Effect");
    if (!mark) return;
    const bool isPadForCatching =
        runningLevel::is(LevelType::CatchNPC) && triggerResult == TriggerResult::加速;
    // Either reason is enough to want the mark, but isActiveTargetEffect can still hide it. A
    // speed-up pad in a CatchNPC level shows it even if the level does not ask for its id.
    const bool isWanted = isPadForCatching || runningLevel::asksFor(LevelType::GetObstacle, obstacleID);
    mark->setActive(isWanted && isActiveTargetEffect);
}

void ObstacleComponent::activeChildRender(Ref<SceneObject> trans, bool isActive) {
    // Only drawing is switched; the objects stay active and their colliders are untouched, so an
    // invisible obstacle can still be hit.
    for (auto* renderer : trans->getAllBelow<engine::MeshRenderer>(true)) renderer->setEnabled(isActive);
    for (auto* renderer : trans->getAllBelow<engine::SkinnedMeshRenderer>(true))
        renderer->setEnabled(isActive);
}

// ---------------------------------------------------------------- its place in a plan

void ObstacleComponent::Deserialize(const ObstacleComponentFieldInfo& obsInfo, bool isRunning) {
    // The pose is relative to the parent, so the same record gives another world position under
    // another parent.
    object().setLocalPosition(obsInfo.localPosition);
    object().setLocalRotation(obsInfo.localRotation);
    object().setLocalScale(obsInfo.localScale);
    if (type == ObstacleType::两点移动) moveObstacleAttribute->Deserialize(obsInfo, &object());
    if (type == ObstacleType::曲线移动) splineObstacleAttribute->Deserialize(obsInfo, &object());
    // This type leaves here with its pose and its own record; none of the fields below is loaded
    // for it, and they keep their former values.
    if (type == ObstacleType::折线移动)
        return brokenLineAttribute->Deserialize(obsInfo, &object(), isRunning);
    TakeResultData(obsInfo);
// Each listed name becomes one assignment, so a name added to the list must exist in both the
// component and the record.
#define TAKE(member) member = obsInfo.member;
    DESCRIBE_EACH(TAKE, up, down, left, right, aiType, random, randomRate, isRender, totemsAniID,
                  activeAnimDis, isFowardPlay, standDelay, resurrentType, isActiveTargetEffect, animType,
                  animClip, activeAnimClip, idleAnimNames, minRandomTime, maxRandomTime, showFace,
                  activeParticleDis, cameraParamType, skillProtected, useOwnShowDistance, showDistance)
#undef TAKE
    if (resurrectionPoint) resurrectionPoint->setLocalPosition(obsInfo.resurrectPos);
    // Exactly 1 is replaced by 35; values such as 0 or 2 pass through unchanged.
    if (activeAnimDis == 1) activeAnimDis = 35;
    // Copies only as many steps as both lists have. With three in the template and two in the
    // record, the third keeps its data.
    for (size_t i = 0; i < std::min(moreDataList.size(), obsInfo.moreDataList.size()); ++i)
        moreDataList[i]->SetData(*obsInfo.moreDataList[i]);
    obstacleCurved->SetData(*obsInfo.obstacleCurved);
    obstacleDebuff->SetData(*obsInfo.obstacleDebuff);
    multiAnimDef->SetData(*obsInfo.multiAnimDef);
    multiAnimTriggerData->SetData(*obsInfo.multiAnimTriggerData);
    for (size_t i = 0; i < multiAnimList.size(); ++i) {
        ObstacleMultiAnimData& step = *multiAnimList[i];
        if (i < obsInfo.multiAnimList.size()) step.SetData(*obsInfo.multiAnimList[i]);
        // Placed even for a step the record does not reach, which then uses the position it
        // already had.
        if (step.animTarget) step.animTarget->setLocalPosition(step.animTargetPos);
    }
    // Both are needed: a camera type other than none, and recorded settings. Otherwise no recorder
    // is added to the object.
    if (cameraParamType == CameraParamType::无 || !obsInfo.cameraParameterRecorderData) return;
    // The settings bring a name of their own, but an obstacle's name is that of its pool.
    const std::string name = object().name();
    // A recorder left from an earlier use is taken again, so loading the settings twice does not
    // add a second one.
    ObstacleGroupTransition::TransCameraParamRecord(&object().getOrAdd<CameraParameterRecorder>(),
                                                    *obsInfo.cameraParameterRecorderData);
    object().setName(name);
}

void ObstacleComponent::TakeResultData(const ObstacleComponentFieldInfo& info) {
    TriggerResultData& data = *triggerData;
    // Only the fields that the obstacle's own result uses are taken. For other results the
    // record's accTime is ignored and the old value stays.
    if (triggerResult == TriggerResult::加速 || triggerResult == TriggerResult::减速)
        data.accTime = info.accTime;
    if (triggerResult == TriggerResult::生成收集物组) data.pickupTrigger = info.pickupTrigger;
    if (triggerResult != TriggerResult::弹跳) return;
    data.mechanismCount = info.mechanismCount;
    data.isCanShift = info.isCanShift;
    data.flySpeed = info.flySpeed;
    data.gravity = info.gravity;
    if (data.bounceStart) {
        data.bounceStart->setLocalPosition(info.bounceStart);
        // The plain start shows only when no mechanism does; it is the parent that is switched, so
        // anything beside bounceStart goes with it.
        data.bounceStart->parent()->setActive(info.mechanismCount == 0);
    }
    if (data.bounceTarget) data.bounceTarget->setLocalPosition(info.bounceTarget);
    const auto place = [&](const Ref<SceneObject>& mechanism, Vector3 position, int32_t bit) {
        if (!mechanism) return;
        mechanism->setLocalPosition(position);
        // mechanismCount is tested as a set of bits, not as a number of mechanisms: 5 is 1 + 4, so
        // the first and third are shown and the second and fourth hidden. A hidden one still gets
        // its position.
        mechanism->setActive(info.mechanismCount & bit);
    };
    place(data.openMechanism1, info.openMechanism1, 1);
    place(data.openMechanism2, info.openMechanism2, 2);
    place(data.openMechanism3, info.openMechanism3, 4);
    place(data.openMechanism4, info.openMechanism4, 8);
}

std::shared_ptr<ObstacleComponentFieldInfo> ObstacleComponent::Serialized() {
    return ObstacleComponentFieldInfo::CreateObstacleComponentInfo(this);
}

// ---------------------------------------------------------------- what others ask

Ref<SceneObject> ObstacleComponent::ObstacleTrans() const {
    // Callers always get an object to work with, even for an obstacle without a separate body.
    return obstacleTrans ? obstacleTrans : Ref<SceneObject>(&object());
}

float ObstacleComponent::GetMoveSpeed() const {
    // Only two-point motion counts towards the sum; curve and broken-line obstacles add nothing of
    // their own.
    float speed = type == ObstacleType::两点移动 ? moveObstacleAttribute->Speed : 0;
    for (const SceneObject* parent = object().parent(); parent; parent = parent->parent()) {
        const auto container = parent->get<ObstacleContainer>();
        // Containers must follow one another without a gap, as the first parent that is not one
        // ends the walk. An obstacle at 5 in a container at 3, itself in one at 2, gives 10 if all
        // move between two points.
        if (!container) break;
        // A container of another type adds no speed but does not end the walk.
        if (container->type == ObstacleContainerType::两点移动)
            speed += container->moveObstacleAttribute->Speed;
    }
    return speed;
}

int32_t ObstacleComponent::GetMoveDir() const {
    std::vector<int32_t> ways;
    // The order here fixes the numbers returned. With down and right open the list is 1 and 3, and
    // one of them is picked at random.
    const bool isOpen[] = {up, down, left, right};
    for (int32_t way = 0; way < 4; ++way)
        if (isOpen[way]) ways.push_back(way);
    // 4 lies outside the four ways and means no way out; it also keeps an empty list from reaching
    // the random pick.
    if (ways.empty()) return 4;
    return engine::random::pick(ways);
}

void ObstacleComponent::Deactivate() {
    // Switches off the whole object, not only the body that obstacleTrans names.
    object().setActive(false);
}

void ObstacleComponent::SetObstacleColider(bool isActive) {
    // The search flag is true just when the object is inactive, as it may be when onDisabled calls
    // this. Only box colliders are switched; other shapes keep their state.
    for (engine::BoxCollider* box : object().getAllBelow<engine::BoxCollider>(!object().isActive()))
        box->setEnabled(isActive);
}

}
