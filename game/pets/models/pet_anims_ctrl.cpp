/*
 * Drives a pet's Animator through two integers and announces some of the animations. Init has to
 * find the Animator before anything can play. The Play methods use either play, which stores state
 * and variant and passes them on, or playAndTell, which also sends animState in a
 * PetUIAnimChangeEvent.
 */
#include "game/pets/models/pet_anims_ctrl.h"

#include "game/core/values/game_event_dispatcher.h"
#include "game/pets/events.h"

#include "engine/animation/animator.h"
#include "engine/base/describe.h"
#include "engine/base/random.h"

namespace game {

DESCRIBE(PetAnimsCtrl, Component,
         FIELDS(animState, petAnimator, petAnimatorState, randomAnim, Idle_01Time, HasDie)
             METHODS(Init, ChangeAnimaState, DispatchEvent, PlayTap, PlayFeed, PlayOnBoat, PlayOutBoat,
                     PlayLevelUp, PlayBorn, OtherAnimaOver, IdleOver))

void PetAnimsCtrl::Init() {
    const auto model = object().child(0);
    petAnimator = model ? model->get<engine::Animator>() : nullptr;
    if (!petAnimator) engine::logInfo("petanimator is null ");
}

void PetAnimsCtrl::ChangeAnimaState() {
    // Without an Animator nothing plays, yet playAndTell still sends its event.
    if (!petAnimator) return engine::logInfo("petAnimator is null");
    // The Animator gets the enum's number, so renumbering AnimatorState changes what plays.
    petAnimator->setInt("AnimaState", static_cast<int32_t>(petAnimatorState));
    petAnimator->setInt("RandomAnim", randomAnim);
}

void PetAnimsCtrl::DispatchEvent() {
    const PetUIAnimChangeEvent event(animState);
    GameEventDispatcher::dispatcherEvent(&object(), &event);
}

void PetAnimsCtrl::play(AnimatorState state, int32_t random) {
    petAnimatorState = state;
    randomAnim = random;
    ChangeAnimaState();
}

void PetAnimsCtrl::playAndTell(AnimatorState state, int32_t random, PetAnimState told) {
    // Set before DispatchEvent, which reads animState instead of taking an argument.
    animState = told;
    play(state, random);
    DispatchEvent();
}

void PetAnimsCtrl::PlayTap() {
    // Rolled into a local first, because C++ doesn't fix the order in which arguments are
    // evaluated.
    const int32_t animation = engine::random::range(0, 2);
    playAndTell(AnimatorState::Tap, animation,
                engine::random::range(0, 2) == 0 ? PetAnimState::BeTap1 : PetAnimState::BeTap2);
}

void PetAnimsCtrl::PlayFeed() {
    // A running feed isn't started over. The state stays Feed until another animation is set, for
    // instance by OtherAnimaOver, and until then further calls do nothing.
    if (petAnimatorState == AnimatorState::Feed) return;
    const int32_t animation = engine::random::range(0, 2);
    playAndTell(AnimatorState::Feed, animation,
                engine::random::range(0, 2) == 0 ? PetAnimState::Feed1 : PetAnimState::Feed2);
}

void PetAnimsCtrl::PlayOnBoat() {
    playAndTell(AnimatorState::Boat, 0, PetAnimState::OnBoat);
}

void PetAnimsCtrl::PlayOutBoat() {
    // Shares the Boat state with PlayOnBoat; only the variant, 1 instead of 0, tells them apart
    // for the Animator.
    playAndTell(AnimatorState::Boat, 1, PetAnimState::OutBoat);
}

void PetAnimsCtrl::PlayLevelUp() {
    playAndTell(AnimatorState::Upgrade, 0, PetAnimState::LevelUp);
}

void PetAnimsCtrl::PlayBorn() {
    play(AnimatorState::Born, 0);
}

void PetAnimsCtrl::OtherAnimaOver() {
    play(AnimatorState::Idle, 0);
}

void PetAnimsCtrl::IdleOver() {
    // Starts at 1, because 0 is the idle that OtherAnimaOver sets.
    play(AnimatorState::Idle, engine::random::range(1, 4));
}

}
