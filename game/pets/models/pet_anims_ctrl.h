#pragma once

#include "game/engine.h"
#include "game/pets/types.h"

namespace engine {
class Animator;
}

namespace game {

// Plays a pet's animations, and tells the screens of them.
class PetAnimsCtrl : public Component {
    DESCRIBED(PetAnimsCtrl)
public:
    PetAnimState animState{}; // for the screens
    Ref<engine::Animator> petAnimator;
    AnimatorState petAnimatorState{};
    int32_t randomAnim = 0; // which of several
    float Idle_01Time = 2;
    bool HasDie = false;

    void Init();
    void ChangeAnimaState();
    void DispatchEvent();
    void PlayTap();
    void PlayFeed();
    void PlayOnBoat();
    void PlayOutBoat();
    void PlayLevelUp();
    void PlayBorn();
    void OtherAnimaOver();
    void IdleOver();

private:
    void play(AnimatorState state, int32_t random);
    void playAndTell(AnimatorState state, int32_t random, PetAnimState told);
};

}
