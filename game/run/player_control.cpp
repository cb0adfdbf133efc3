/*
 * Describes PlayerControl's fields and methods under their names and gives the rest of the game
 * one shared way to reach the player. Instance returns the stored reference, or looks for the
 * object in the scene when there is none yet. onWake stores the same reference, so after it the
 * search is no longer needed.
 */
#include "game/run/player_control.h"

#include "game/enemies/enemy_track_info.h"
#include "game/presentation/camera_parameter_recorder.h"
#include "game/presentation/dead_camera_changer.h"

#include "engine/render/particles.h"
#include "engine/scene/scene_object.h"

namespace game {

// The names must match the members letter for letter, odd spellings such as
// curMecahSkillTutorialTime included. fixoutroad and fixOutRoad differ only in case and are two
// separate entries.
DESCRIBE(PlayerControl, CharacterControl,
         FIELDS(DestyorObsEffectPrefab, BigWaterParticle, bubbleEffect, flyAddCoins, flyAddScores, shootPoint,
                tutorialSpeed, respondTime, isflyshowtime, flyThroughBackState, lastFlyThroughTime,
                groundspeed, flyThroughGravity, equipId, sendShotTrans, clearObstacleDistance,
                playerTrackInfo, isRoadSpline, isPetGoOn, runSmoke, isDefendEnemyStop, isPushCameraPlaying,
                mechaCameraParam, FlyCameraParam, coinEffectPos, rollCoinEffectPos, preSpeedRatio,
                obstacleLayer, groundLayer, isMechaSkillTutorial, isFlySkillTutorial, mechaSkillTutorialState,
                mechaSkillChangeTutorialTime, curMechaSkillCDTime, curMecahSkillTutorialTime, FlyTrail,
                RainbowFlyAniLeft, RainbowFlyAniRight, FlyEndKnife, KnifeMoveDis, KnifeInitialPos,
                KnifeMoveDuration, RaycastLength, EndFlyClearDis, EnableInput, prePosition, isinit,
                m_hurtPleb, m_offsetPleb, isOnRoad, skyboxMaterialRotateName, DeadTagForHole, isPipeRun,
                isPrePipeRun, outRoadTime, IfDie, DieTime, i, isAutoResurrect, isGameOver, isDeadTrigger,
                resurrectPosition, runDis, pauseRunTime, mechaDuration, isMechaStart, isMechaCar,
                targetColliderLength, groundTag, obstacleTag, slopeTag, mechaStandAnimName, isMechaAttack,
                mechaAttackTime, isPushCam, boatParent, boatPos, deadCameraChanger, YiJiBiShaObj,
                YiJiBiShaEffectObj, m_objectMech, m_objectMechEffect, hitRelativeSpeed, hitFlyAngle, hitSpeed,
                hitAccerate, hitMinSpeed, hitHeight, hitGravity, hitTotalTime, hitRotateSpeed, shuttleFlytime)
             METHODS(Instance, Reset, PauseAnimator, ResumeAnimator, UpdateAnimatorSpeed, UpdateControl,
                     UpdatePlayerTrackInfo, UpdatePlayerRunning, UpdateRunTime, UpdateFlyThroughBack,
                     AddRunDistance, AddRunScore, GetRunScoreMultiple, HasScoreMultiple, GetRunTypeId,
                     ResetPosition, IsPetFollowPlayer, UpdateSprintToPleb, OnAttackTurnBased, OnAttackBox,
                     OnHurtTurnBased, PlayerRelay, initPlayer, fixoutroad, OnTurntoCenterRoad, ShowMech,
                     ShowMechEffect, StartChangeToMecha, IsMechaPerson, ISMechaState, IsMechaCar,
                     ChangeCarToMecha, ChangeMechaToCar, EndChangeToMecha, ForceEndMecha,
                     SetMechaSkillTutorialTime, CheckNearestColliders, CheckMechaAttack, StartFly2,
                     OnFlyComplete, SetFlyParticle, SetFlyEndParticle, ShowYiJiBiSha, HideYiJiBiSha,
                     ShowYiJiBiShaEffect, HideYiJiBiShaEffect, characterMoveToCamera, characterMoveOutCamera,
                     doMoveToTargetTrack, IfDeath, GameOver, Resurrection, resurrectResetPosition,
                     StartDieCamera, ResumeDieCamera, isCanGoOn, isDeadInAir, fixOutRoad, waitGameState))

Ref<PlayerControl> PlayerControl::Instance() {
    // The search depends on the object being called "Player". What it finds is kept, so it runs
    // once; if there is no such object, or it has no PlayerControl, the result is null and the
    // next call searches again. Callers have to test the result, as PlayerDate::onGotComboObj
    // does.
    if (!instance)
        if (const SceneObject* player = SceneObject::find("Player")) instance = player->get<PlayerControl>();
    return instance;
}

void PlayerControl::onWake() {
    // The base class wakes first, so its part is done before others can reach this object through
    // instance.
    CharacterControl::onWake();
    instance = this;
    engine::notBuilt("PlayerControl::onWake");
}

}
