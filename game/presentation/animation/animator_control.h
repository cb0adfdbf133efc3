/*
 * Declares the component through which a model and its wings are animated by name. The public
 * methods fall into basic setters, requests whose values stay, states played directly, and
 * requests that are taken back after a short time. The private part holds the shared steps behind
 * them and the record of what is still to be taken back.
 */
#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
class AnimatorController;
}

namespace game {

// Through this the game drives the animator of a model and, where it has one, that of its wings. Usable after
// Init. Only one trigger is pending at a time.
class AnimatorControl : public Component {
    DESCRIBED(AnimatorControl)
public:
    // Init fills in the first. The second may stay empty, and the calls then reach the model
    // alone.
    Ref<engine::Animator> animator, wingAnimator;
    // Follows playBalance, playSwiming and playDrevan.
    bool isInLooping = false;
    // Has to match the controller in use: after a change made without Init, GetAllTriggerNames
    // must be called again.
    std::vector<std::string> allTriggerNames;

    // Without a controller it keeps the present one.
    void Init(std::shared_ptr<engine::AnimatorController> controller = nullptr);
    void GetAllTriggerNames();
    void setSpeed(float value);
    void SetTrigger(const std::string& name);
    void ClearAllTrigger();
    void ResetTrigger(const std::string& name);
    void SetBool(const std::string& name, bool value);
    void SetInteger(const std::string& name, int32_t value);
    void SetFloat(const std::string& name, float value);
    // Reports a missing animator in the log, while the form with a time requires one.
    void Play(const std::string& name);
    void Play(const std::string& name, float normalizedTime);
    // With 0, changes work within this frame.
    void UpdateAnimator(float dt);
    // 0 for an unknown clip.
    float GetAnimatorClipLength(const std::string& name);
    bool IsUISelect();
    float nowTime();

    void onSpeedChange(int32_t speed);
    void playThrowObj();
    void playHitedByProp(int32_t aniId);
    void playBuffOver();
    void playRun(int32_t type);
    void playLevelUp();
    void playRide(int32_t riderId);
    void stopPlayRide();
    void changePlayerRunAni(int32_t aniId);
    void playMissionSuccess(int32_t aniId);
    void playOpenTresure();
    void playMissionFailed(int32_t aniId);
    void playNeedPet();
    void playSelectRoleAni(int32_t weaponId);
    void playWingShowAni();
    void playUpgradeAni();
    void playIdle(int32_t idleId);
    void playWinIdle(int32_t idleId);
    void playClimpUp(bool isLeft);
    void playClimpDown();
    void playBalance(bool isBalance);
    void playScoff();
    void playDriverTiger(bool isDriver);
    void playSwiming(bool start);
    void playDrevan(bool start);
    void playHighJumpFall();
    void playFall(bool isFall);
    // Sets the value alone; playFall(true) also sends a trigger.
    void SetFall(bool isFall);
    void playSkill();
    void playTouch();
    void playElevatorStand();
    void playElevatorRun();
    void PlayStand();
    void PlayAttack(int32_t id);
    void PlayTurnSkill(int32_t id);
    void SetShipEatDir(int32_t ind);
    void playAcc() {}
    void playSlingShot(bool) {}

    void PlayPlane();
    void PlayPersionTranslate();
    void PlaySkillAni(int32_t aniId);
    void PlayMechSkill();
    void PlayMechSkillFinal();
    void PlayRoleOpenStand(int32_t weaponId);

    // These set a value for one frame.
    void playOpenningShow();
    void stopSkill();
    void changeRunAni(int32_t aniId);
    void playRoleIdle();
    // The exception in this group: its values last 0.1 seconds.
    void playSkillAni(int32_t aniId);
    void playHurt();
    void playDead(int32_t deadAniId);
    void playResurrection(int32_t playerLife);
    void playKonockRight();
    void playKonockLeft();
    void playFlyLeft();
    void playFlyRight();
    void playTurnLeft(bool isTurnBack);
    void playTurnRight(bool isTurnBack);
    void playRiseToAir();
    // This one stays until a later request lowers it.
    void playFallToGround();
    void playHighJump(int32_t id);
    // One of two at random.
    void playJump();
    void playJump(int32_t jumpId);
    void playRoll();
    void PlaySkillEnd();
    void StopYiJiBiSha();

protected:
    void onDisabled() override;

private:
    // Its body is in the source file, so it can be used only there.
    template <class Call> void OnBoth(Call&& call);
    void PlayNow(const std::string& name);
    void Loop(const char* request, const char* trigger, bool isOn);
    // The routine name only labels the routine; the second name is the parameter. A value of 0
    // would equal the state at rest.
    void Pulse(const char* routine, const char* name, int32_t value = 1);
    Routine TakeBack(std::string name);
    Routine doSkillAni();
    void EndSkillRequest();
    Routine playResurrection1();

    // One entry for each running pulse, so a name can appear twice.
    std::vector<std::string> pulses_; // to be taken back
    // True from playSkillAni until EndSkillRequest, which may be called at any time and acts once.
    bool isSkillAsked_ = false;       // too
};

}
