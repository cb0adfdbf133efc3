/*
 * Defines AnimatorControl's methods as single calls that pass the method's own qualified name to
 * engine::notBuilt. None of the bodies reads its arguments, touches a field or calls another
 * method here, so the order of calls makes no difference to the object's state. Three methods have
 * a result and return a zero value after the call. The labels are plain strings, so renaming a
 * method means changing its label by hand.
 */
#include "game/presentation/animator_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The controller comes in as a shared_ptr by value: the caller's copy keeps its share, and the one
// passed in is dropped when the call is over. Nothing is stored, so Init doesn't prolong the
// controller's life.
void AnimatorControl::Init(std::shared_ptr<engine::AnimatorController>) { engine::notBuilt("AnimatorControl::Init"); }
// Has no result, and leaves the allTriggerNames field as it was.
void AnimatorControl::GetAllTriggerNames() { engine::notBuilt("AnimatorControl::GetAllTriggerNames"); }
void AnimatorControl::setSpeed(float) { engine::notBuilt("AnimatorControl::setSpeed"); }
// The trigger's name isn't looked at, so an empty or unknown name takes the same path as a known
// one. The same goes for ResetTrigger.
void AnimatorControl::SetTrigger(const std::string&) { engine::notBuilt("AnimatorControl::SetTrigger"); }
// Doesn't go through ResetTrigger for single names; the two report separately.
void AnimatorControl::ClearAllTrigger() { engine::notBuilt("AnimatorControl::ClearAllTrigger"); }
void AnimatorControl::ResetTrigger(const std::string&) { engine::notBuilt("AnimatorControl::ResetTrigger"); }
// The setters for bool, integer and float have names of their own instead of being overloads, so
// the type is chosen by the name and not by the argument: SetFloat with a plain 1 still passes a
// float.
void AnimatorControl::SetBool(const std::string&, bool) { engine::notBuilt("AnimatorControl::SetBool"); }
void AnimatorControl::SetInteger(const std::string&, int32_t) { engine::notBuilt("AnimatorControl::SetInteger"); }
void AnimatorControl::SetFloat(const std::string&, float) { engine::notBuilt("AnimatorControl::SetFloat"); }
// Both Play overloads pass the same label, so the label alone doesn't tell which of them was
// called.
void AnimatorControl::Play(const std::string&) { engine::notBuilt("AnimatorControl::Play"); }
void AnimatorControl::Play(const std::string&, float) { engine::notBuilt("AnimatorControl::Play"); }
// The float is not read, so zero and negative steps are no special case.
void AnimatorControl::UpdateAnimator(float) { engine::notBuilt("AnimatorControl::UpdateAnimator"); }
// The empty braces give 0 for a float, whatever clip is named. A caller that divides by the length
// must allow for 0.
float AnimatorControl::GetAnimatorClipLength(const std::string&) { engine::notBuilt("AnimatorControl::GetAnimatorClipLength"); return {}; }
// The empty braces give false for a bool, so callers take their "not selected" branch.
bool AnimatorControl::IsUISelect() { engine::notBuilt("AnimatorControl::IsUISelect"); return {}; }
// Gives 0 on each call, so the difference between two readings is 0 as well and can't be used to
// wait for progress.
float AnimatorControl::nowTime() { engine::notBuilt("AnimatorControl::nowTime"); return {}; }
// The speed arrives here as a whole number, while setSpeed takes a float; neither calls the other.
void AnimatorControl::onSpeedChange(int32_t) { engine::notBuilt("AnimatorControl::onSpeedChange"); }
void AnimatorControl::playThrowObj() { engine::notBuilt("AnimatorControl::playThrowObj"); }
// The number has no name and no range check, as in the other methods here that take an int32_t;
// negative values are treated like the rest.
void AnimatorControl::playHitedByProp(int32_t) { engine::notBuilt("AnimatorControl::playHitedByProp"); }
void AnimatorControl::playBuffOver() { engine::notBuilt("AnimatorControl::playBuffOver"); }
void AnimatorControl::playRun(int32_t) { engine::notBuilt("AnimatorControl::playRun"); }
void AnimatorControl::playLevelUp() { engine::notBuilt("AnimatorControl::playLevelUp"); }
void AnimatorControl::playRide(int32_t) { engine::notBuilt("AnimatorControl::playRide"); }
void AnimatorControl::stopPlayRide() { engine::notBuilt("AnimatorControl::stopPlayRide"); }
void AnimatorControl::changePlayerRunAni(int32_t) { engine::notBuilt("AnimatorControl::changePlayerRunAni"); }
void AnimatorControl::playMissionSuccess(int32_t) { engine::notBuilt("AnimatorControl::playMissionSuccess"); }
void AnimatorControl::playOpenTresure() { engine::notBuilt("AnimatorControl::playOpenTresure"); }
void AnimatorControl::playMissionFailed(int32_t) { engine::notBuilt("AnimatorControl::playMissionFailed"); }
void AnimatorControl::playNeedPet() { engine::notBuilt("AnimatorControl::playNeedPet"); }
void AnimatorControl::playSelectRoleAni(int32_t) { engine::notBuilt("AnimatorControl::playSelectRoleAni"); }
void AnimatorControl::playWingShowAni() { engine::notBuilt("AnimatorControl::playWingShowAni"); }
void AnimatorControl::playUpgradeAni() { engine::notBuilt("AnimatorControl::playUpgradeAni"); }
void AnimatorControl::playIdle(int32_t) { engine::notBuilt("AnimatorControl::playIdle"); }
void AnimatorControl::playWinIdle(int32_t) { engine::notBuilt("AnimatorControl::playWinIdle"); }
// True and false lead to the same call, so a pair of calls that switches something on and off
// leaves no trace in the object.
void AnimatorControl::playClimpUp(bool) { engine::notBuilt("AnimatorControl::playClimpUp"); }
void AnimatorControl::playClimpDown() { engine::notBuilt("AnimatorControl::playClimpDown"); }
void AnimatorControl::playBalance(bool) { engine::notBuilt("AnimatorControl::playBalance"); }
void AnimatorControl::playScoff() { engine::notBuilt("AnimatorControl::playScoff"); }
void AnimatorControl::playDriverTiger(bool) { engine::notBuilt("AnimatorControl::playDriverTiger"); }
void AnimatorControl::playSwiming(bool) { engine::notBuilt("AnimatorControl::playSwiming"); }
void AnimatorControl::playDrevan(bool) { engine::notBuilt("AnimatorControl::playDrevan"); }
void AnimatorControl::playHighJumpFall() { engine::notBuilt("AnimatorControl::playHighJumpFall"); }
void AnimatorControl::playFall(bool) { engine::notBuilt("AnimatorControl::playFall"); }
// Separate from playFall, though both take a bool: each reports under its own name, and neither
// calls the other.
void AnimatorControl::SetFall(bool) { engine::notBuilt("AnimatorControl::SetFall"); }
void AnimatorControl::playSkill() { engine::notBuilt("AnimatorControl::playSkill"); }
void AnimatorControl::playTouch() { engine::notBuilt("AnimatorControl::playTouch"); }
void AnimatorControl::playElevatorStand() { engine::notBuilt("AnimatorControl::playElevatorStand"); }
void AnimatorControl::playElevatorRun() { engine::notBuilt("AnimatorControl::playElevatorRun"); }
void AnimatorControl::PlayStand() { engine::notBuilt("AnimatorControl::PlayStand"); }
void AnimatorControl::PlayAttack(int32_t) { engine::notBuilt("AnimatorControl::PlayAttack"); }
void AnimatorControl::PlayTurnSkill(int32_t) { engine::notBuilt("AnimatorControl::PlayTurnSkill"); }
void AnimatorControl::SetShipEatDir(int32_t) { engine::notBuilt("AnimatorControl::SetShipEatDir"); }
void AnimatorControl::PlayPlane() { engine::notBuilt("AnimatorControl::PlayPlane"); }
void AnimatorControl::PlayPersionTranslate() { engine::notBuilt("AnimatorControl::PlayPersionTranslate"); }
// Differs from playSkillAni further down only in its first letter. C++ takes them for two methods,
// and their labels keep the difference, so a search that ignores case will mix them up.
void AnimatorControl::PlaySkillAni(int32_t) { engine::notBuilt("AnimatorControl::PlaySkillAni"); }
void AnimatorControl::PlayMechSkill() { engine::notBuilt("AnimatorControl::PlayMechSkill"); }
void AnimatorControl::PlayMechSkillFinal() { engine::notBuilt("AnimatorControl::PlayMechSkillFinal"); }
void AnimatorControl::PlayRoleOpenStand(int32_t) { engine::notBuilt("AnimatorControl::PlayRoleOpenStand"); }
void AnimatorControl::playOpenningShow() { engine::notBuilt("AnimatorControl::playOpenningShow"); }
// Reports by itself and doesn't pass through PlaySkillEnd.
void AnimatorControl::stopSkill() { engine::notBuilt("AnimatorControl::stopSkill"); }
void AnimatorControl::changeRunAni(int32_t) { engine::notBuilt("AnimatorControl::changeRunAni"); }
void AnimatorControl::playRoleIdle() { engine::notBuilt("AnimatorControl::playRoleIdle"); }
void AnimatorControl::playSkillAni(int32_t) { engine::notBuilt("AnimatorControl::playSkillAni"); }
void AnimatorControl::playHurt() { engine::notBuilt("AnimatorControl::playHurt"); }
void AnimatorControl::playDead(int32_t) { engine::notBuilt("AnimatorControl::playDead"); }
void AnimatorControl::playResurrection(int32_t) { engine::notBuilt("AnimatorControl::playResurrection"); }
void AnimatorControl::playKonockRight() { engine::notBuilt("AnimatorControl::playKonockRight"); }
void AnimatorControl::playKonockLeft() { engine::notBuilt("AnimatorControl::playKonockLeft"); }
void AnimatorControl::playFlyLeft() { engine::notBuilt("AnimatorControl::playFlyLeft"); }
void AnimatorControl::playFlyRight() { engine::notBuilt("AnimatorControl::playFlyRight"); }
// Left and right are two methods, each with its own bool, so the direction lies in the name and
// not in the argument.
void AnimatorControl::playTurnLeft(bool) { engine::notBuilt("AnimatorControl::playTurnLeft"); }
void AnimatorControl::playTurnRight(bool) { engine::notBuilt("AnimatorControl::playTurnRight"); }
void AnimatorControl::playRiseToAir() { engine::notBuilt("AnimatorControl::playRiseToAir"); }
void AnimatorControl::playFallToGround() { engine::notBuilt("AnimatorControl::playFallToGround"); }
void AnimatorControl::playHighJump(int32_t) { engine::notBuilt("AnimatorControl::playHighJump"); }
void AnimatorControl::playJump() { engine::notBuilt("AnimatorControl::playJump"); }
// The compiler picks between the two by the argument: playJump() takes the one above, playJump(0)
// this one. Their labels are the same.
void AnimatorControl::playJump(int32_t) { engine::notBuilt("AnimatorControl::playJump"); }
void AnimatorControl::playRoll() { engine::notBuilt("AnimatorControl::playRoll"); }
void AnimatorControl::PlaySkillEnd() { engine::notBuilt("AnimatorControl::PlaySkillEnd"); }
void AnimatorControl::StopYiJiBiSha() { engine::notBuilt("AnimatorControl::StopYiJiBiSha"); }

}
