/*
 * Draws the arc of a jump from where the object stands and faces, in short straight pieces. It
 * reads only its fields and moves nothing.
 */
#include "game/presentation/aids/jump_tip_gizmos.h"

#include "engine/render/debug_draw.h"

namespace game {

DESCRIBE(JumpTipGizmos, Component,
         FIELDS(JumpCurve, JumpHeight, JumpSpeed, MaxJumpTime, speed_Move, speedY, gravity, height, currPos,
                prevPos, JumpTime) METHODS(OnDrawGizmos))

void JumpTipGizmos::OnDrawGizmos() {
    constexpr float step = 0.01f;
    constexpr Color red{1, 0, 0, 1}, yellow{1, 0.92156863f, 0.015686275f, 1};
    const Vector3 start = object().position(), ahead = object().forward(), up = Vector3::up();
    prevPos = start;
    // The time comes from the count, so rounding doesn't add up over the steps.
    for (int i = 1; (JumpTime = static_cast<float>(i) * step) < MaxJumpTime; ++i) {
        // With speed 10 and gravity 20 the top is 2.5 up at 0.5 s, and the start level is reached
        // again at 1 s.
        const float rise = speedY * JumpTime - 0.5f * gravity * JumpTime * JumpTime;
        currPos = start + ahead * (JumpTime * speed_Move) + up * rise;
        engine::debugDraw::line(prevPos, currPos, red);
        // The same arc for the top of the runner's head.
        engine::debugDraw::line(prevPos + up * height, currPos + up * height, yellow);
        prevPos = currPos;
    }
}

}
