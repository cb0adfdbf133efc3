#pragma once

#include "game/scenes/companion_model_controller.h"

namespace game {

// On every pet's root. Screens reach it by messages.
class PetModelController : public CompanionModelController {
    DESCRIBED(PetModelController)
public:
    std::string selectParticleName = "select";
    std::vector<Ref<SceneObject>> selectParticles;
    std::vector<Ref<SceneObject>> petDress; // by level; some have none
    int32_t maxSkinCount = 1;
    int32_t petId = -1;
    int32_t petLevel = 0; // from 1

    void Init(int32_t petIndex);
    // Without a runner it is the player's.
    void init(int32_t petIndex, Ref<CharacterControl> runner);
    void getAnimatorCtrl();
    void AutoFit();
    void SetModelScale() {}
    void setPetId(int32_t petIndex) { petId = petIndex; }

    void OnAnimatorEvent(AnimatorEventType event, int32_t param = 0);
    void playIdleAni(int32_t idleId);
    bool IsIdlePlaying();
    void PlaySkillAnim();
    // The clips of its skill tell.
    void onSkillStartAniStart();
    void onSkillStartAniOver();
    void onSkillEndAniStart();
    void onSkillEndAniOver();
    void playTouch();
    void playLevelUp();
    void PlayUIAni(const std::string& state);
    void HideEffect();
    void PlayEffect(Ref<SceneObject> effect);
    // Its own level's, or the one asked for.
    void updatePetDress(int32_t petIndex);
    void UpdatePetDressUI(int32_t level);
    void PlayUpgradeAnima();
    std::vector<Ref<SceneObject>> FindChildrenObjectByName(Ref<SceneObject> trans, const std::string& name);

    void PlaySelectAnima() {}
    void UpdateSkin(int32_t) {}
    void playSkillParticle() {}
    void playNormalParticle() {}
    void stopAllParticle() {}

private:
    void UseSkill(int32_t param);
};

}
