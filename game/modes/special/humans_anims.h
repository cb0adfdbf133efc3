#pragma once

#include "game/presentation/animation/anim_value.h"

namespace game {

enum class humansState : int32_t { CG, Game, Over, RideShark };
ENUM_NAMES(humansState)

struct allanims {
    DESCRIBED(allanims)
    std::shared_ptr<engine::Clip> Idle_01, Idle_02, Idle_03, Idle_04, Jump, Down, GetMoney, Beaten_01,
        Beaten_02, Die;
    animValue Idle_01Value, Idle_02Value, Idle_03Value, Idle_04Value, JumpValue, DownValue, GetMoneyValue,
        Beaten_01Value, Beaten_02Value, DieValue;
};

struct CGAnims {
    DESCRIBED(CGAnims)
    std::shared_ptr<engine::Clip> CG, CGIdle;
    animValue CGValue, CGIdleValue;
};

struct RideAnims {
    DESCRIBED(RideAnims)
    std::shared_ptr<engine::Clip> RideIdle, Ride02, Ride03;
    animValue RideIdleValue, Ride02Value, Ride03Value;
};

// Plays the clips of somebody aboard: those that are asked for by number, and idle ones by chance.
class HumansAnims : public Component {
    DESCRIBED(HumansAnims)
public:
    Ref<engine::ClipPlayer> Self;
    humansState HumansState = humansState::CG;
    int32_t PlayID = 0; // 1 to 4 idle, 11 jump, 12 down, 21 money, 31 and 32 beaten, 41 dead
    allanims Anim;
    CGAnims CGAnim;
    RideAnims RideAnim;
    float Idle_01Time = 2; // how often the first idle is played before another one
    bool HasDie = false;
    int32_t CGID = 0;       // 1 once the opening clip is over
    int32_t RideAnimID = 0; // 0 sits, 1 and 2 do something

    void CGMode();
    void GameMode();
    void OverMode() {}
    void RideSharkMode();
    // Who is to die does so at once.
    void CheckState();

protected:
    void onWake() override;
    void onFrame() override;

private:
    void BackToIdle();
    void ChangeIdle();
    void EndDie();
    void Vanish();
};

}
