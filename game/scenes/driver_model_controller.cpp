/*
 * Runs the model of a pet or ride: Init or init records its size and builds the animator control,
 * after which OnAnimatorEvent turns game events into animations. Skills, resurrection and idling
 * are dealt with here, and other events go to EchoMovement of the base class. The callbacks of the
 * skill animation switch the two particle objects, enlarge the parent and inform the runner's
 * skillControl.
 */
#include "game/scenes/driver_model_controller.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/animation/animator_control.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"

#include "engine/animation/animator_controller.h"

namespace game {

DESCRIBE(DriverModelController, CompanionModelController,
         FIELDS(playerDriverBoneTrans, driverBoneName, normalParticleName, skillParticleName, normalParticle,
                skillParticle, driverController, driverId, maxLevel, driverOriginalVec)
             METHODS(Init, init, getAnimatorCtrl, AutoFit, startDriver, setPetId, updatePetDress,
                     OnAnimatorEvent, SetShipEatDir, PlaySelectAnima, onSkillStartAniStart,
                     onSkillStartAniOver, onSkillEndAniStart, onSkillEndAniOver, playSkillParticle,
                     playNormalParticle, stopAllParticle, UpdateSkin, playIdleAni, PlayUpgradeAnima))

DriverModelController::DriverModelController() {
    // Replaces the base values of 8 seconds and 100 percent, so the way of running is drawn more
    // often but changes less surely.
    changeRunAniTime = 3;
    changeRunAniProb = 60;
}

void DriverModelController::onWake() {
    // The base call stores originalPos, to which the model returns on landing.
    CompanionModelController::onWake();
    GameEventDispatcher::addListener(CharacterAccEvent::Name, {this, &DriverModelController::onAccEvent});
}

void DriverModelController::onRemoved() {
    // Names the same event and method as onWake, so that the dispatcher does not keep calling a
    // component that is gone.
    GameEventDispatcher::removeListener(CharacterAccEvent::Name, {this, &DriverModelController::onAccEvent});
}

// Records the parent's scale only once, with a default Vector3 meaning not yet recorded. Without a
// parent it stays unrecorded, and the next call tries again.
void DriverModelController::NoteSize() {
    if (driverOriginalVec == Vector3{} && object().parent())
        driverOriginalVec = object().parent()->localScale();
}

void DriverModelController::Init(int32_t index) {
    driverId = index;
    NoteSize();
    getAnimatorCtrl();
}

void DriverModelController::init(Ref<CharacterControl> runner) {
    // Without a runner given, it follows the player.
    charactorCtrl = runner ? runner : Ref<CharacterControl>(PlayerControl::Instance().get());
    NoteSize();
    getAnimatorCtrl();
    updatePetDress();
}

void DriverModelController::updatePetDress() {
    // An id of -1 means none was chosen, so one set through Init earlier is kept.
    if (driverId == -1) driverId = GameDataManager::getCurrentPetIndex();
}

void DriverModelController::getAnimatorCtrl() {
    // The fitting is done once, on the call that makes the control; later calls to Init or init
    // leave it alone.
    if (MakeAnimatorControl()) AutoFit();
}

// Needs modelObject and aniControl, both set by MakeAnimatorControl. A child that is not found
// leaves its reference null, which ShowTrails tolerates.
void DriverModelController::AutoFit() {
    normalParticle = FindChildByName(modelObject, normalParticleName);
    skillParticle = FindChildByName(modelObject, skillParticleName);
    playerDriverBoneTrans = FindChildByName(modelObject, driverBoneName);
    aniControl->Init(driverController);
}

void DriverModelController::startDriver() {
    if (aniControl) aniControl->playRide(-1);
}

// ---------------------------------------------------------------- what the game asks for

void DriverModelController::OnAnimatorEvent(AnimatorEventType event, int32_t param) {
    if (!aniControl) return;
    // Handled ahead of EchoMovement and its isSkilling test, so a resurrection plays even during a
    // skill.
    if (event == AnimatorEventType::Resurrection) return aniControl->playResurrection(param);
    if (event == AnimatorEventType::Use_Skill) {
        const Ref<SkillManager> skills = SkillManager::instance;
        // Checked before isSkilling is set, so a skill that cannot start does not leave the model
        // ignoring the runner.
        if (!skills || !skills->player || !skills->player->skillControl) return;
        isSkilling = true;
        return aniControl->playSkillAni(param);
    }
    if (event == AnimatorEventType::Pet_Idle) {
        // An idling pet shows neither of its particle objects.
        stopAllParticle();
        return aniControl->playIdle(param);
    }
    EchoMovement(event, param);
}

// Uses aniControl without a test, as PlaySelectAnima does, so Init or init must have found a model
// first.
void DriverModelController::SetShipEatDir(int32_t direction) {
    aniControl->SetShipEatDir(direction);
}

void DriverModelController::PlaySelectAnima() {
    aniControl->playIdle(0);
}

// Half as large again while its skill lasts.
void DriverModelController::onSkillStartAniStart() {
    NoteSize();
    // Scales from the recorded size and not the present one, so repeated skills do not add up:
    // from 1 it becomes 1.5 each time, not 2.25 on the second.
    if (object().parent()) object().parent()->setLocalScale(driverOriginalVec * 1.5f);
    playSkillParticle();
    if (charactorCtrl && charactorCtrl->skillControl) charactorCtrl->skillControl->onSkillStartAniStart();
}

void DriverModelController::onSkillStartAniOver() {
    playNormalParticle();
    // The runner's own skill goes on from here, so the call is passed along if he has a
    // skillControl.
    if (charactorCtrl && charactorCtrl->skillControl) charactorCtrl->skillControl->onSkillStartAniOver();
}

void DriverModelController::onSkillEndAniStart() {
    TobrinLog::Log("onDriverSkillEndAniStart");
}

void DriverModelController::onSkillEndAniOver() {
    TobrinLog::Log("onDriverSkillEndAniOver");
}

// Sets both objects on each call, so switching one on cannot leave the other showing by mistake.
void DriverModelController::ShowTrails(bool isNormal, bool isSkill) {
    if (normalParticle) normalParticle->setActive(isNormal);
    if (skillParticle) skillParticle->setActive(isSkill);
}

void DriverModelController::playSkillParticle() {
    ShowTrails(false, true);
}

void DriverModelController::playNormalParticle() {
    ShowTrails(true, false);
}

void DriverModelController::stopAllParticle() {
    ShowTrails(false, false);
}

}
