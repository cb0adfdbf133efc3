/*
 * Drives a pet's model: taking the model, dressing it by level, and turning the game's events into
 * animations. Init or init comes first, since it fetches aniControl and, through AutoFit, the
 * dresses and select particles that the other methods work on. Events arrive at OnAnimatorEvent,
 * which keeps skills and idles for itself and passes other movement on to EchoMovement. Clip
 * events for the start of a skill go back to the runner's skillControl.
 */
#include "game/scenes/pet_model_controller.h"

#include "game/core/log/tobrin_log.h"
#include "game/presentation/animation/animator_control.h"
#include "game/run/player/player_control.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(PetModelController, CompanionModelController,
         FIELDS(selectParticleName, selectParticles, petDress, maxSkinCount, petId, petLevel)
             METHODS(Init, init, getAnimatorCtrl, AutoFit, SetModelScale, setPetId, OnAnimatorEvent,
                     playIdleAni, IsIdlePlaying, PlaySkillAnim, onSkillStartAniStart, onSkillStartAniOver,
                     onSkillEndAniStart, onSkillEndAniOver, playTouch, playLevelUp, PlayUIAni, HideEffect,
                     PlayEffect, updatePetDress, UpdatePetDressUI, PlayUpgradeAnima, PlaySelectAnima,
                     UpdateSkin, playSkillParticle, playNormalParticle, stopAllParticle))

// ---------------------------------------------------------------- taking a model

void PetModelController::Init(int32_t petIndex) {
    petId = petIndex;
    getAnimatorCtrl();
}

// Unlike Init, this also sets the runner and the dress. The dress comes last because AutoFit,
// reached through getAnimatorCtrl, fills petDress.
void PetModelController::init(int32_t petIndex, Ref<CharacterControl> runner) {
    petId = petIndex;
    charactorCtrl = runner ? runner : Ref<CharacterControl>(PlayerControl::Instance().get());
    getAnimatorCtrl();
    updatePetDress(petIndex);
}

void PetModelController::getAnimatorCtrl() {
    MakeAnimatorControl();
    // Without an animator control there is nothing to fit, and AutoFit would use it unchecked.
    if (aniControl) AutoFit();
}

void PetModelController::AutoFit() {
    // Rebuilt on each call, with the dress of level n at place n - 1: level 1 looks for
    // "shengji01". A level whose child isn't found keeps an empty place, so that the later ones
    // don't move up.
    petDress.clear();
    for (int32_t level = 1; level <= maxSkinCount; ++level)
        petDress.emplace_back(modelObject->child(engine::str("shengji0", level)));
    // Particles already found are kept, so a further call neither searches for them again nor
    // hides them.
    if (selectParticles.empty()) {
        selectParticles = FindChildrenObjectByName(&object(), selectParticleName);
        HideEffect();
    }
    aniControl->Init();
}

std::vector<Ref<SceneObject>> PetModelController::FindChildrenObjectByName(Ref<SceneObject> trans,
                                                                           const std::string& name) {
    // Searches level by level, so matches nearer the root come first. The root itself is included
    // and must not be null.
    std::vector<Ref<SceneObject>> found, row{trans};
    while (!row.empty()) {
        std::vector<Ref<SceneObject>> next;
        for (const Ref<SceneObject>& one : row) {
            if (one->name() == name) found.push_back(one);
            for (SceneObject* child : one->children()) next.emplace_back(child);
        }
        row = std::move(next);
    }
    return found;
}

void PetModelController::updatePetDress(int32_t petIndex) {
    // The index only tells whether there is a pet, -1 meaning none; the dress shown follows
    // petLevel.
    if (petIndex != -1) UpdatePetDressUI(petLevel);
}

void PetModelController::UpdatePetDressUI(int32_t level) {
    // Shows one dress and hides the others: level 2 shows place 1. Level 0, or one beyond the
    // list, hides them all.
    for (size_t i = 0; i < petDress.size(); ++i)
        if (petDress[i]) petDress[i]->setActive(static_cast<int32_t>(i) == level - 1);
}

// ---------------------------------------------------------------- what the game asks for

void PetModelController::OnAnimatorEvent(AnimatorEventType event, int32_t param) {
    if (!aniControl) return;
    if (event == AnimatorEventType::Use_Skill) return UseSkill(param);
    if (event == AnimatorEventType::Pet_Idle) return aniControl->playIdle(param);
    EchoMovement(event, param);
}

// Not while the ride uses a skill.
void PetModelController::UseSkill(int32_t param) {
    const Ref<SkillManager> skills = SkillManager::instance;
    // A gap anywhere in this chain drops the skill too, as there is then no launcher to ask.
    if (!aniControl || !skills || !skills->player || !skills->player->skillControl ||
        skills->player->skillControl->skillLauncher == SkillLauncher::Driver)
        return;
    isSkilling = true;
    aniControl->playSkillAni(param);
}

void PetModelController::PlaySkillAnim() {
    UseSkill(0);
}

void PetModelController::onSkillStartAniStart() {
    // Passed to the runner, so that his skill keeps time with the pet's clip. A pet without a
    // runner plays its clip with no further effect.
    if (charactorCtrl && charactorCtrl->skillControl) charactorCtrl->skillControl->onSkillStartAniStart();
}

void PetModelController::onSkillStartAniOver() {
    if (charactorCtrl && charactorCtrl->skillControl) charactorCtrl->skillControl->onSkillStartAniOver();
}

void PetModelController::onSkillEndAniStart() {
    TobrinLog::Log("onSkillEndAniStart");
}

void PetModelController::onSkillEndAniOver() {
    TobrinLog::Log("onSkillEndAniOver");
}

void PetModelController::playIdleAni(int32_t idleId) {
    aniControl->playIdle(idleId);
    for (const Ref<SceneObject>& particles : selectParticles) {
        if (!particles) continue;
        // Hidden first, so particles left from the last idle don't simply stay on.
        particles->setActive(false);
        PlayEffect(particles);
    }
}

bool PetModelController::IsIdlePlaying() {
    const auto animator = aniControl ? aniControl->animator : nullptr;
    // False only once the "Change" state has run through, at a normalizedTime of 1 or more. At
    // 0.4, in another state or without an animator it is true.
    return !animator || !animator->isIn("Change") || animator->normalizedTime() < 1;
}

void PetModelController::playTouch() {
    aniControl->playTouch();
}

void PetModelController::playLevelUp() {
    aniControl->playLevelUp();
}

void PetModelController::PlayUIAni(const std::string& state) {
    aniControl->Play(state);
}

void PetModelController::HideEffect() {
    for (const Ref<SceneObject>& particles : selectParticles)
        if (particles) particles->setActive(false);
}

void PetModelController::PlayEffect(Ref<SceneObject> effect) {
    CharacterControl::PlayEffect(effect);
}

void PetModelController::PlayUpgradeAnima() {
    TobrinLog::Log(engine::str("PlayUpgradeAnima__Pet:", petId));
}

}
