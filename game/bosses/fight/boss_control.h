#pragma once

#include "game/enemies/enemy_track_info.h"
#include "game/enemies/movement_behaviour.h"

namespace game {

struct BossData;

// A large enemy that keeps ahead of the runner and attacks in stages until its health runs out.
class BossControl : public MovementBehaviour {
    DESCRIBED(BossControl)
public:
    static inline Ref<BossControl> instance; // the one in play

    float bossLifeCurr = 0;
    EnemyTrackInfo trackInfo; // where on the road it stands, without its own motions

    void Init(const BossData& bossDataVal);
    // Only while its collider is on.
    void OnHurt(int32_t damage);
    void ShowHurtEffect(Vector3 showPos);
    // A weak point was broken.
    void BreakAttack();
    // From 1 to 0.
    float HPPercent();

protected:
    void onWake() override;
};

}
