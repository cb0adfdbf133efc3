#pragma once

#include "game/enemies/enemy_track_info.h"
#include "game/enemies/movement_behaviour.h"

namespace game {

// An effect that flies along beside and above the road for a time.
class RoadMoveBase : public MovementBehaviour {
    DESCRIBED(RoadMoveBase)
public:
    static constexpr float roadW = 32;
    float rightGap = 1, upGap = 1; // in roadW
    float duration = 2;            // seconds left
    float speed = 40;
    EnemyTrackInfo trackInfo;

    virtual void OnInit() {}
    // From initPos.z ahead of the runner.
    void Init(float duration, float speed, Vector3 initPos);

protected:
    void onFrame() override;

private:
    void Move(float way);
};

class SkillShipFire : public RoadMoveBase {
    DESCRIBED(SkillShipFire)
};

}
