/*
 * Declares the model controller of a ride, built on what it shares with the other companions. It
 * holds the object that the hero is seated on, two trail particles and the animator that moves the
 * ride. The ride belongs to a runner or to the player, and the start and the end of a skill have a
 * pair of hooks each.
 */
#pragma once

#include "game/scenes/companion_model_controller.h"

namespace engine {
class AnimatorController;
}

namespace game {

// On every ride's root: the hero sits on its seat bone.
class DriverModelController : public CompanionModelController {
    DESCRIBED(DriverModelController)
public:
    Ref<SceneObject> playerDriverBoneTrans;
    std::string driverBoneName = "driverBone", normalParticleName = "lizi_pettrail",
                skillParticleName = "trail_pet2";
    Ref<SceneObject> normalParticle, skillParticle;
    // The forward declaration above is enough for this, since a shared_ptr binds its deleter where
    // the pointer is created.
    std::shared_ptr<engine::AnimatorController> driverController;
    int32_t driverId = -1, maxLevel = 5;
    Vector3 driverOriginalVec; // the ride's place is so large but for its skill

    DriverModelController();

    void Init(int32_t index);
    // Without a runner it is the player's.
    void init(Ref<CharacterControl> runner);
    void getAnimatorCtrl();
    void AutoFit();
    void startDriver();
    // Only stores the index; no model is loaded here.
    void setPetId(int32_t index) { driverId = index; }
    void updatePetDress();

    void OnAnimatorEvent(AnimatorEventType event, int32_t param = 0);
    void SetShipEatDir(int32_t direction);
    void PlaySelectAnima();
    void onSkillStartAniStart();
    void onSkillStartAniOver();
    void onSkillEndAniStart();
    void onSkillEndAniOver();
    void playSkillParticle();
    void playNormalParticle();
    void stopAllParticle();

    void UpdateSkin(int32_t) {}
    void playIdleAni() {}
    void PlayUpgradeAnima() {}

protected:
    void onWake() override;
    void onRemoved() override;

private:
    void NoteSize();
    void ShowTrails(bool isNormal, bool isSkill);
};

}
