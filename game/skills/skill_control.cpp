#include "game/skills/skill_control.h"

#include "game/run/runner/character_control.h"

namespace game {

DESCRIBE(SkillControl, Component,
         FIELDS(characterCtrl, trans, growAnim, scaleSize, growUpTime, growUpDuration, growUpCameraShift,
                growUpCameraHeightMulti, growUpCameraDistanceMulti, ShieldPrefab, CleanObstaclePrefab,
                MagicEffectPrefab, MagnetEffectPrefab, BoomEffectPrefab, SpeedUpEffectPrefab, shieldParticle,
                skillShowCamera, skillShowMaskCamera, obToGoldEffectPrefab, targetFlyHeight, flyUpSpeed,
                isFlyUp, boomParticlePrefab, boomParticleList, isInit, driverSkillCD, isDriverCD, petSkillID,
                curPetSkillCD, beforeGrowUpSize, curDoubleCoinTime, doubleCoinDuration, tiger,
                driverTigerDura, tempPlayerPos, isSkilling, rideTime, rideDuration, magicEffectObj,
                snowBallTime, snowBallDuration, magnetEffectObj, skillLauncher, petOriginalPos, flyerItem,
                flyType, flySpeedMultiplier, flySpeed, flyHeight, flyDuration, isFlyClosed, flyTime,
                magnetTime, magnetDuration, musicTime, musicDuration, musicCount, shieldTime, shieldDuration,
                speedUpTime, SpeedUpDuration, isShipSkill, editorSkillId)
             METHODS(SpeedUp, UseMagnet, EquipShield, GrowUp, SnowBall, UseMusic, UseDoubleCoin,
                     startDriverTiger, CleanObstacle, ObstacleToGold, CreateSkillMusic, endSkill, endAllSkill,
                     Reset, EndGrowUp, EndMagnet, EndSpeedUp, EndShield, EndMusic, stopDriverTiger,
                     ShowShield, DestroyShield, ClearShield, DestroyShieldST, init, getDriverSkillInfo,
                     getPetSKillInfo, UseRolePassiveSkill, UseDriverSkill, canUseDriver, getCurSkill,
                     UseSleighCarSkill, EditorSkillUser, checkPetSkill, StopSkillEquipAni, playSkillEquipAni,
                     startSkillShow, onSkillShowOver, onSkillStartAniStart, onSkillStartAniOver,
                     doSkillStartAniOverI, destroyAllParticle, CreatBoomParticle, getBoomParticleEffect,
                     playObsToGoldEffect, findChildByName, onGotPetProp, SwitchEnemyMode, UsePetSkill,
                     UseShipSkill, EndRideDriver, StartFly, WiatSetStatus, EndFly, RunEndFly, FlyByPetStart,
                     FlyByPetEnd, FlyByItemStart, FlyByItemEnd, CheckStartFly, PlayPlaneToPersionAni,
                     waitSetValue))

}
