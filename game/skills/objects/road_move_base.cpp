/*
 * Carries an effect along the road on a track position of its own and poses the object beside it.
 * Init copies the runner's track position and shifts it by initPos.z; from then on onFrame moves
 * it by speed until the time or the road runs out.
 */
#include "game/skills/objects/road_move_base.h"

#include "game/road/pieces/ground.h"
#include "game/run/player/player_control.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(RoadMoveBase, MovementBehaviour, FIELDS(rightGap, upGap, duration, speed, trackInfo) METHODS(Init))
DESCRIBE(SkillShipFire, RoadMoveBase, )

void RoadMoveBase::Init(float durationVal, float speedVal, Vector3 initPos) {
    duration = durationVal;
    speed = speedVal;
    const auto& runner = PlayerControl::Instance()->playerTrackInfo;
    trackInfo = runner ? *runner : EnemyTrackInfo();
    Move(initPos.z);
    OnInit();
}

void RoadMoveBase::onFrame() {
    const float dt = engine::frame::delta();
    // Time is taken off before the move, so the frame that reaches 0 switches the object off where
    // it stands.
    duration -= dt;
    if (duration <= 0 || !trackInfo.curGround)
        object().setActive(false);
    else
        Move(speed * dt);
}

void RoadMoveBase::Move(float way) {
    if (!trackInfo.curGround) return;
    if (way > 0)
        MoveForward(trackInfo, way, true);
    else
        MoveBack(trackInfo, -way, true);
    const Quaternion rotation = GetQuaternionLerp(trackInfo);
    // Turned with the road, so the gap holds in bends: rightGap 1 and upGap 0.5 give 32 to the
    // side and 16 up.
    const Vector3 beside = rotation * Vector3{rightGap * roadW, upGap * roadW};
    object().setPose(trackInfo.GetCurrentPosition() + beside, rotation);
}

}
