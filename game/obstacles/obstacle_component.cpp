/*
 * Describes the obstacle component, builds the objects it owns and answers basic questions about
 * its state. The constructor allocates the attribute, trigger, curve, debuff and clip data up
 * front, so outcome code can dereference them without a check. References to scene objects and
 * engine players are not created there and may be empty, which is why ObstacleTrans has a
 * fallback.
 */
#include "game/obstacles/obstacle_component.h"

#include "game/enemies/types.h"
#include "game/obstacles/broken_line_attribute.h"
#include "game/obstacles/move_obstacle_attribute.h"
#include "game/obstacles/obstacle_anim_clip.h"
#include "game/obstacles/obstacle_component_field_info.h"
#include "game/obstacles/obstacle_mult_anim_move_vo.h"
#include "game/obstacles/spline_obstacle_attribute.h"
#include "game/obstacles/trigger_result_data.h"
#include "game/obstacles/types.h"
#include "game/obstacles/wave_obstacle_attribute.h"
#include "game/run/character_control.h"
#include "game/track/data/obstacle_records.h"

#include "engine/animation/clip.h"
#include "engine/animation/clip_player.h"
#include "engine/audio/audio_clip.h"
#include "engine/audio/audio_source.h"
#include "engine/scene/scene_object.h"

namespace game {

// The names are matched against the members themselves, so renaming or removing a field or method
// means changing this list too. Settings and running state such as isTriggered or m_time stand
// side by side in it; being listed does not make a field a setting.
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
                     CheckMultAnim, AddMultiAnimListAnim, GetBounceSpeedY))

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

// Never empty: without a separate body the component's own object is returned. Code that must
// treat the two differently, such as the reset at the end of FlyKnocked, has to test obstacleTrans
// itself.
Ref<SceneObject> ObstacleComponent::ObstacleTrans() const {
    return obstacleTrans ? obstacleTrans : Ref<SceneObject>(&object());
}

// Switches off the component's own object and not the body from ObstacleTrans(). No field is
// reset, so the flights clear isTriggered themselves before they call this; otherwise the obstacle
// would still count as triggered when it is shown again.
void ObstacleComponent::Deactivate() {
    object().setActive(false);
}

// Lists exactly the results whose branch in TakeEffect leads to a hurt event. 中毒, for example,
// does harm through a debuff instead and gives false.
bool ObstacleComponent::CheckPlayerHurt() const {
    return triggerResult == TriggerResult::角色受伤 || triggerResult == TriggerResult::不销毁加角色受伤 ||
           triggerResult == TriggerResult::复活销毁加角色受伤;
}

// All three conditions must hold: a 角色受伤 obstacle with both flags clear gives true, and the same
// one gives false once isHitFly is set, so an obstacle already flying off is not picked again. A
// speed pad gives false whatever its flags are.
bool ObstacleComponent::CanUseSkill() const {
    return !skillProtected && !isHitFly && CheckPlayerHurt();
}

}
