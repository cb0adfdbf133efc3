/*
 * Turns game requests into parameters and states of the model's animator, and passes nearly all of
 * them on to the wings' animator when there is one. Requests take three forms: a trigger, which
 * first clears the pending ones; a state played by its name; and a pulse, a value set now and put
 * back to 0 a frame later by a routine. Init must come first, because it finds the animator and
 * collects the trigger names that the clearing relies on. Pulses and the skill request are
 * remembered, so that disabling the component can take them back early.
 */
#include "game/presentation/animation/animator_control.h"

#include "game/core/log/tobrin_log.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"

namespace game {

// Play and playJump have two forms each, so a bare name would not say which is meant; their
// signatures pick one.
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

// ---------------------------------------------------------------- plain

void AnimatorControl::Init(std::shared_ptr<engine::AnimatorController> controller) {
    // The order matters: the names are read from the controller, so a new one has to be in place
    // before they are collected.
    animator = object().getBelow<engine::Animator>(true);
    if (animator && controller) animator->setController(std::move(controller));
    GetAllTriggerNames();
}

void AnimatorControl::GetAllTriggerNames() {
    // Emptied first, so names from a former controller do not linger. Without an animator or a
    // controller the list stays empty and ClearAllTrigger does nothing.
    allTriggerNames.clear();
    if (!animator || !animator->controller()) return;
    for (const engine::AnimatorParameter& parameter : animator->controller()->parameters)
        if (parameter.kind == engine::AnimatorParameter::Trigger) allTriggerNames.push_back(parameter.name);
}

// The model's animator is used without a check and has to exist; the wings' one is optional. The
// call runs once on each, the model first.
template <class Call> void AnimatorControl::OnBoth(Call&& call) {
    call(*animator);
    if (wingAnimator) call(*wingAnimator);
}

void AnimatorControl::setSpeed(float value) {
    OnBoth([=](engine::Animator& each) { each.speed = value; });
}

void AnimatorControl::SetTrigger(const std::string& name) {
    // A trigger stays set until a transition uses it. Clearing the others first keeps an older
    // request from firing after this one.
    ClearAllTrigger();
    OnBoth([&](engine::Animator& each) { each.setTrigger(name); });
}

void AnimatorControl::ClearAllTrigger() {
    for (const std::string& name : allTriggerNames) animator->resetTrigger(name);
}

void AnimatorControl::ResetTrigger(const std::string& name) {
    animator->resetTrigger(name);
}

void AnimatorControl::SetBool(const std::string& name, bool value) {
    OnBoth([&](engine::Animator& each) { each.setBool(name, value); });
}

void AnimatorControl::SetInteger(const std::string& name, int32_t value) {
    OnBoth([&](engine::Animator& each) { each.setInt(name, value); });
}

void AnimatorControl::SetFloat(const std::string& name, float value) {
    OnBoth([&](engine::Animator& each) { each.setFloat(name, value); });
}

void AnimatorControl::Play(const std::string& name) {
    if (animator)
        animator->play(name);
    else
        engine::logError("animator is null!");
    if (wingAnimator) wingAnimator->play(name);
}

void AnimatorControl::Play(const std::string& name, float normalizedTime) {
    OnBoth([&](engine::Animator& each) { each.play(name, normalizedTime); });
}

void AnimatorControl::UpdateAnimator(float dt) {
    OnBoth([=](engine::Animator& each) { each.advance(dt); });
}

// Compares clip names, not state names, and the first match wins. The length is the clip's own,
// with the speed given to setSpeed left out of account.
float AnimatorControl::GetAnimatorClipLength(const std::string& name) {
    if (!animator->controller()) return 0;
    for (const std::shared_ptr<const engine::Clip>& clip : animator->controller()->clips())
        if (clip->name() == name) return clip->length;
    return 0;
}

bool AnimatorControl::IsUISelect() {
    return animator && animator->isIn("NoWeapon_Selected");
}

// A share of the current state's length, not seconds.
float AnimatorControl::nowTime() {
    return animator ? animator->normalizedTime() : 0;
}

// ---------------------------------------------------------------- requests that stay

void AnimatorControl::onSpeedChange(int32_t speed) {
    SetInteger("Player_Speed", speed);
}

void AnimatorControl::playThrowObj() {
    SetTrigger("isThrowObj");
}

void AnimatorControl::playHitedByProp(int32_t aniId) {
    // The id goes in before the trigger, so the transition that the trigger opens already sees the
    // right variant.
    SetInteger("Skill_Ani_Id", aniId);
    SetTrigger("isPropHited");
}

void AnimatorControl::playBuffOver() {
    SetTrigger("isPropBuffOver");
}

void AnimatorControl::playRun(int32_t) {
    SetTrigger("IsRunning");
}

void AnimatorControl::playLevelUp() {
    SetTrigger("IsLevelUp");
}

void AnimatorControl::playRide(int32_t riderId) {
    TobrinLog::Log(engine::str("playRide: True ", riderId));
    // -1 means no particular mount: RideId keeps its former value and only the trigger is set.
    if (riderId != -1) SetInteger("RideId", riderId);
    SetTrigger("IsRide");
}

void AnimatorControl::stopPlayRide() {
    TobrinLog::Log("playRide:False");
    SetTrigger("IsRide");
}

void AnimatorControl::changePlayerRunAni(int32_t aniId) {
    SetInteger("Run_Ani_Id", aniId);
}

void AnimatorControl::playMissionSuccess(int32_t aniId) {
    SetInteger("Run_Ani_Id", aniId);
    SetTrigger("IsMissionSuccess");
}

void AnimatorControl::playOpenTresure() {
    SetTrigger("IsOpenTresure");
}

void AnimatorControl::playMissionFailed(int32_t) {
    SetTrigger("IsMissionFailed");
}

void AnimatorControl::playNeedPet() {
    SetTrigger("IsNeedPetAni");
}

void AnimatorControl::playSelectRoleAni(int32_t weaponId) {
    SetInteger("weaponId", weaponId);
    SetTrigger("IsPlaySelectRole");
}

void AnimatorControl::playWingShowAni() {
    SetTrigger("IsPlayWingShow");
    // These two values outlast the trigger and stay until something else changes them.
    SetBool("isStand", true);
    SetBool("isPlaneToPersion", false);
}

void AnimatorControl::playUpgradeAni() {
    SetTrigger("IsUpgrade");
}

void AnimatorControl::playIdle(int32_t idleId) {
    SetInteger("Idle_Ani_Id", idleId);
    SetTrigger("IsPlayIdle");
}

void AnimatorControl::playWinIdle(int32_t) {
    SetInteger("playerId", -1);
}

void AnimatorControl::playClimpUp(bool isLeft) {
    SetTrigger("IsPlayClimp");
    // Stays true until playClimpDown lowers it, which needs no trigger of its own.
    SetBool("isClimpUp", true);
    SetBool("isClimpLeft", isLeft);
}

void AnimatorControl::playClimpDown() {
    SetBool("isClimpUp", false);
}

// A way to move that lasts until it is taken back.
void AnimatorControl::Loop(const char* request, const char* trigger, bool isOn) {
    TobrinLog::Log(engine::str(request, isOn ? ":True" : ":False"));
    // The same trigger is sent at the start and at the end, and this value tells the two apart.
    // playBalance(false) logs "playBalance:False", sets the value to false and sends isBalance
    // again.
    SetBool("isInLooping", isOn);
    SetTrigger(trigger);
}

// The field is a copy for code that asks this component; the animator has its own parameter of the
// same name, set in Loop.
void AnimatorControl::playBalance(bool isBalance) {
    isInLooping = isBalance;
    Loop("playBalance", "isBalance", isBalance);
}

void AnimatorControl::playSwiming(bool start) {
    isInLooping = start;
    Loop("playSwiming", "isSwiming", start);
}

void AnimatorControl::playDrevan(bool start) {
    isInLooping = start;
    Loop("playDrevan", "isDrevan", start);
}

// Leaves the isInLooping field as it is; only the animator's parameter changes.
void AnimatorControl::playDriverTiger(bool isDriver) {
    Loop("playDriverTiger", "isDriverTiger", isDriver);
}

void AnimatorControl::playScoff() {
    TobrinLog::Log("playScoff:");
    // The upper bound is left out, so this gives 0 or 1. The choice stays in Run_Ani_Id, which the
    // run and mission success requests also write.
    SetInteger("Run_Ani_Id", engine::random::range(0, 2));
    SetTrigger("isPlayScoff");
}

void AnimatorControl::playHighJumpFall() {
    // Stays set until the next playHighJump lowers it.
    SetBool("isHighJumpFall", true);
}

void AnimatorControl::playFall(bool isFall) {
    SetBool("isFall", isFall);
    // Only the beginning of a fall sends a trigger and so clears the pending ones. The end just
    // lowers the value.
    if (isFall) SetTrigger("isFallTrigger");
}

void AnimatorControl::SetFall(bool isFall) {
    // Unlike playFall(true), this leaves pending triggers alone.
    SetBool("isFall", isFall);
}

void AnimatorControl::playSkill() {
    SetTrigger("isSkill");
}

void AnimatorControl::playTouch() {
    SetTrigger("IsTouch");
}

void AnimatorControl::playElevatorStand() {
    SetTrigger("IsElevatorTrigger");
    // Holds the standing pose until playElevatorRun lowers it.
    SetBool("isElevator", true);
}

void AnimatorControl::playElevatorRun() {
    SetBool("isElevator", false);
}

void AnimatorControl::PlayStand() {
    SetTrigger("IsStandTrigger");
}

void AnimatorControl::PlayAttack(int32_t id) {
    SetTrigger("IsAttackTrigger");
    SetInteger("attackId", id);
}

void AnimatorControl::PlayTurnSkill(int32_t id) {
    SetTrigger("isTurnTrigger");
    SetInteger("turnId", id);
    // Comes last, so that the animator weighs the trigger and the id together, within this call.
    UpdateAnimator(0);
}

void AnimatorControl::SetShipEatDir(int32_t ind) {
    // An attack already under way is not started over. Outside of it, 1 to 3 pick left, center and
    // right, and other values do nothing.
    if (animator->hasTag("Attack_Road")) return;
    if (ind == 1) animator->play("Attack_Left");
    if (ind == 2) animator->play("Attack_Center");
    if (ind == 3) animator->play("Attack_Right");
}

// ---------------------------------------------------------------- states by name

void AnimatorControl::PlayNow(const std::string& name) {
    Play(name);
    // Advancing by 0 lets the state take hold at once without moving time on, so the old pose is
    // not shown for one more frame.
    UpdateAnimator(0);
}

void AnimatorControl::PlayPlane() {
    // The name is Chinese for "flying" and has to match the state in the controller letter for
    // letter.
    PlayNow("飞行");
}

void AnimatorControl::PlayPersionTranslate() {
    PlayNow("人变形");
}

void AnimatorControl::PlaySkillAni(int32_t aniId) {
    // An id of 3 plays "SkillAni_3". There is no advance by 0 here, so the state comes in with the
    // animator's next step.
    Play(engine::str("SkillAni_", aniId));
}

void AnimatorControl::PlayMechSkill() {
    PlayNow("SkillAni_Mech");
}

void AnimatorControl::PlayMechSkillFinal() {
    PlayNow("SkillAni_Mech_Final");
}

void AnimatorControl::PlayRoleOpenStand(int32_t weaponId) {
    Play(engine::str("OpenStand_", weaponId));
}

// ---------------------------------------------------------------- for one frame

// The value goes back to 0 a frame later. A hidden model misses it.
void AnimatorControl::Pulse(const char* routine, const char* name, int32_t value) {
    // Checked before anything is set, so no value is left behind on an inactive object.
    if (!object().isActive()) return;
    SetInteger(name, value);
    // Noted before the routine starts, so that onDisabled knows of the value if the frame does not
    // end normally.
    pulses_.emplace_back(name);
    startRoutine(TakeBack(name), routine);
}

// The name is taken by value because the routine goes on after the caller has returned, when a
// reference could point to nothing.
Routine AnimatorControl::TakeBack(std::string name) {
    co_await engine::nextFrame();
    SetInteger(name, 0);
    // Removes all entries of that name. After two pulses of "IsHurt" in one frame, the first
    // routine to wake sets 0 and drops both.
    std::erase(pulses_, name);
}

// Takes the values back without waiting for the routines, so a model hidden in the middle of a
// pulse does not return with its request still set. The animator may be missing here, but the list
// is emptied either way.
void AnimatorControl::onDisabled() {
    if (animator)
        for (const std::string& name : pulses_) SetInteger(name, 0);
    pulses_.clear();
    EndSkillRequest();
}

void AnimatorControl::playOpenningShow() {
    Pulse("doOpennningShowAni", "IsOpenningShow");
}

void AnimatorControl::stopSkill() {
    Pulse("doStopSkill", "IsSkillOver");
}

// Here the pulsed value is the id itself. As 0 is also the value at rest, only other ids stand
// out.
void AnimatorControl::changeRunAni(int32_t aniId) {
    Pulse("doChangeRunAni", "Run_Ani_Id", aniId);
}

void AnimatorControl::playRoleIdle() {
    Pulse("doplayRoleIdle", "IsRoleIdle");
}

// Does not go through Pulse, because the request has to last a tenth of a second, not one frame.
// The flag is what lets EndSkillRequest know there is something to take back.
void AnimatorControl::playSkillAni(int32_t aniId) {
    TobrinLog::Log("Skill_Ani_Id", aniId);
    SetBool("IsFallToGround", false);
    SetBool("IsUseSkill", true);
    SetInteger("Skill_Ani_Id", aniId);
    SetTrigger("UsePetSkillTrigger");
    isSkillAsked_ = true;
    startRoutine(doSkillAni(), "doSkillAni");
}

Routine AnimatorControl::doSkillAni() {
    co_await engine::seconds(0.1);
    EndSkillRequest();
}

void AnimatorControl::EndSkillRequest() {
    // The exchange reads the flag and lowers it in one step, so whichever comes first, the routine
    // or onDisabled, does the work and the other finds nothing to do.
    if (!std::exchange(isSkillAsked_, false) || !animator) return;
    animator->setBool("IsUseSkill", false);
    animator->setInt("Skill_Ani_Id", 0);
}

void AnimatorControl::playHurt() {
    // playHurt and playDead pulse the same IsHurt; Player_Life tells them apart, 1 for a hit that
    // is survived and 0 for death. It is set first and stays after the pulse.
    SetInteger("Player_Life", 1);
    Pulse("doHurtAni", "IsHurt");
}

void AnimatorControl::playDead(int32_t deadAniId) {
    SetInteger("Player_Life", 0);
    SetInteger("Dead_Ani_Id", deadAniId);
    Pulse("doDeadAni", "IsHurt");
}

void AnimatorControl::playResurrection(int32_t) {
    startRoutine(playResurrection1(), "playResurrection1");
}

Routine AnimatorControl::playResurrection1() {
    // The trigger is sent one frame after the call, not within it.
    co_await engine::nextFrame();
    SetTrigger("isReurrect");
}

// The sign gives the side: 1 for right, -1 for left, and 0, which TakeBack writes, for neither.
// The fly and turn requests below work the same way.
void AnimatorControl::playKonockRight() {
    Pulse("doKonockRightAni", "Knock_Track_Id");
}

void AnimatorControl::playKonockLeft() {
    Pulse("doKonockLeftAni", "Knock_Track_Id", -1);
}

void AnimatorControl::playFlyLeft() {
    Pulse("doFlyLeftAni", "Fly_Track_Id", -1);
}

void AnimatorControl::playFlyRight() {
    Pulse("doFlyRightAni", "Fly_Track_Id");
}

void AnimatorControl::playTurnLeft(bool) {
    Pulse("doTurnLeftAni", "Turn_Track_Id", -1);
}

void AnimatorControl::playTurnRight(bool) {
    Pulse("doTurnRightAni", "Turn_Track_Id");
}

void AnimatorControl::playRiseToAir() {
    // A landing noted earlier would compete with the rise, so it is lowered first.
    SetBool("IsFallToGround", false);
    Pulse("doRiseToAirAni", "IsRiseToAir");
}

void AnimatorControl::playFallToGround() {
    SetBool("IsRiseToAir", false);
    // Not a pulse: it holds until a rise, a jump or a pet skill lowers it.
    SetBool("IsFallToGround", true);
}

void AnimatorControl::playHighJump(int32_t id) {
    SetInteger("Jump_Ani_Id", id);
    SetBool("IsFallToGround", false);
    SetBool("isHighJumpFall", false);
    Pulse("doHighJumpAni", "IsHighJump");
}

void AnimatorControl::playJump() {
    const int32_t variant = engine::random::range(0, 2);
    // Only variant 0 has the sound, and only by this way in; playJump(0) called directly makes
    // none.
    if (variant == 0) MusicManager::PlayJump();
    playJump(variant);
}

void AnimatorControl::playJump(int32_t jumpId) {
    SetInteger("Jump_Ani_Id", jumpId);
    SetBool("IsFallToGround", false);
    Pulse("doJumpAni", "IsJump");
    // Runs while IsJump is still 1, since the routine takes it back only a frame later. The jump
    // can therefore begin within this call.
    UpdateAnimator(0);
}

void AnimatorControl::playRoll() {
    // Gives 0, 1 or 2, chosen before the pulse so that the roll starts with its variant known.
    SetInteger("Roll_Ani_Id", engine::random::range(0, 3));
    Pulse("doRollAni", "IsRoll");
}

void AnimatorControl::PlaySkillEnd() {
    // Clears the other pending triggers on the way, so a skill request not yet used gives way to
    // the end.
    SetTrigger("isSkillEnd");
    startRoutine(TakeBack("isSkillEnd"), "playerSkillEndCoroutine");
}

void AnimatorControl::StopYiJiBiSha() {
    PlaySkillEnd();
}

}
