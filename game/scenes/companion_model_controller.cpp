/*
 * Keeps a companion's animation in step with its runner: onFrame passes on his speed and now and
 * then changes the way of running, while EchoMovement repeats his turns, jumps and rolls. Derived
 * classes call MakeAnimatorControl first, since the animations go through aniControl. While
 * isSkilling is set, movements and accelerations are ignored until onSkillEnd clears it.
 */
#include "game/scenes/companion_model_controller.h"

#include "game/presentation/animation/animator_control.h"
#include "game/run/events.h"
#include "game/run/runner/character_control.h"

#include "engine/base/random.h"
#include "engine/scene/frame.h"

#include <cmath>

namespace game {

DESCRIBE(CompanionModelController, Component,
         FIELDS(charactorCtrl, aniControl, modelObject, changeRunAniTime, changeRunAniProb, originalPos,
                isSkilling, tempT)
             METHODS(onSkillEnd, playPetRollAroundPlayer, doPlayPetAroundPlayerAni, FindChildByName))

void CompanionModelController::onWake() {
    originalPos = object().localPosition();
}

// True only for the call that makes the control, so a caller can hang its one-time setup on it.
// False means either that it exists already or that there is no model yet, and a later call may
// still succeed.
bool CompanionModelController::MakeAnimatorControl() {
    if (aniControl) return false;
    if (!modelObject) modelObject = object().child(0);
    if (!modelObject) return false;
    aniControl = &modelObject->getOrAdd<AnimatorControl>();
    return true;
}

Ref<SceneObject> CompanionModelController::FindChildByName(Ref<SceneObject> trans, const std::string& name) {
    return trans ? trans->findDepthFirst(name, true) : nullptr;
}

void CompanionModelController::EchoMovement(AnimatorEventType event, int32_t param) {
    // The caller must have checked aniControl, which is used below without a test.
    if (isSkilling) return;
    switch (event) {
    case AnimatorEventType::Turn_Left:
        return aniControl->playTurnLeft(false);
    case AnimatorEventType::Turn_Right:
        return aniControl->playTurnRight(false);
    case AnimatorEventType::Jump:
        return aniControl->playJump();
    case AnimatorEventType::HighJump:
        return aniControl->playHighJump(param);
    case AnimatorEventType::Roll:
        return aniControl->playRoll();
    case AnimatorEventType::Rise_To_Air:
        return aniControl->playRiseToAir();
    case AnimatorEventType::Fall_To_Ground:
        aniControl->playFallToGround();
        // Landing also undoes any shift of the root gathered in the air.
        object().setLocalPosition(originalPos);
        return;
    default:
        return;
    }
}

void CompanionModelController::onAccEvent(const engine::Value&, const GameEvent& evt) {
    // The cast is unchecked, so this may be registered for CharacterAccEvent only. The event can
    // concern another runner, hence the comparison with charactorCtrl.
    const auto& acc = static_cast<const CharacterAccEvent&>(evt);
    if (!isSkilling && acc.speedUp && acc.characterCtrl == charactorCtrl && aniControl) aniControl->playAcc();
}

void CompanionModelController::onSkillEnd() {
    if (aniControl) aniControl->stopSkill();
    // Cleared even without an aniControl, or the companion would stay deaf.
    isSkilling = false;
}

void CompanionModelController::playPetRollAroundPlayer() {
    // Started by name, so the string has to match the method.
    startRoutine("doPlayPetAroundPlayerAni");
}

Routine CompanionModelController::doPlayPetAroundPlayerAni() {
    co_await engine::seconds(0.3f);
    aniControl->changeRunAni(1);
}

void CompanionModelController::onFrame() {
    if (!charactorCtrl || !aniControl) return;
    aniControl->onSpeedChange(static_cast<int32_t>(std::floor(charactorCtrl->GetCurrentSpeed())));
    tempT += engine::frame::delta();
    if (tempT < changeRunAniTime) return;
    // Reset before the draw, so a failed draw also waits a full changeRunAniTime.
    tempT = 0;
    if (engine::random::range(0, 100) <= changeRunAniProb)
        aniControl->changeRunAni(engine::random::range(1, 3));
}

}
