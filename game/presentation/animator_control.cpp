/*
 * Registers AnimatorControl with its fields and methods under their names; it holds no behaviour
 * of its own. The method bodies are defined apart from this table, so a change to a name or
 * signature in the class has to be followed here too.
 */
#include "game/presentation/animator_control.h"

#include "engine/animation/animator.h"

namespace game {

// The names are those of real members, so odd spellings such as playClimpUp must match the class
// letter for letter. PlaySkillAni and playSkillAni differ only in case and are two separate
// entries. Play and playJump stand under OVERLOAD with their full signatures, because the bare
// name of an overloaded method doesn't say which one is meant.
DESCRIBE(AnimatorControl, Component,
         FIELDS(animator, wingAnimator, isInLooping, allTriggerNames)
             METHODS(GetAllTriggerNames, setSpeed, SetTrigger, ClearAllTrigger, ResetTrigger, SetBool,
                     SetInteger, SetFloat, UpdateAnimator, GetAnimatorClipLength, IsUISelect, nowTime,
                     onSpeedChange, playThrowObj, playHitedByProp, playBuffOver, playRun, playLevelUp,
                     playRide, stopPlayRide, changePlayerRunAni, playMissionSuccess, playOpenTresure,
                     playMissionFailed, playNeedPet, playSelectRoleAni, playWingShowAni, playUpgradeAni,
                     playIdle, playWinIdle, playClimpUp, playClimpDown, playBalance, playScoff,
                     playDriverTiger, playSwiming, playDrevan, playHighJumpFall, playFall, SetFall, playSkill,
                     playTouch, playElevatorStand, playElevatorRun, PlayStand, PlayAttack, PlayTurnSkill,
                     SetShipEatDir, playAcc, playSlingShot, PlayPlane, PlayPersionTranslate, PlaySkillAni,
                     PlayMechSkill, PlayMechSkillFinal, PlayRoleOpenStand, playOpenningShow, stopSkill,
                     changeRunAni, playRoleIdle, playSkillAni, playHurt, playDead, playResurrection,
                     playKonockRight, playKonockLeft, playFlyLeft, playFlyRight, playTurnLeft, playTurnRight,
                     playRiseToAir, playFallToGround, playHighJump, playRoll, PlaySkillEnd, StopYiJiBiSha)
                 OVERLOAD(Play, void(const std::string&)) OVERLOAD(Play, void(const std::string&, float))
                     OVERLOAD(playJump, void()) OVERLOAD(playJump, void(int32_t)))

}
