/*
 * Adds up an angle per frame and writes it as the object's rotation. With a goal set, approach
 * compares the turn made since then with toAngle, and once that is reached it puts angle at the
 * goal and Speed at 0. From then on a goal alone moves nothing; it takes a new speed, RotateFree
 * or a new enabling.
 */
#include "game/ui/animation/kv_rotate_gui.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(KVRotateGUI, Component,
         FIELDS(Speed, Axis, angle, toAngle, maxAngle, origSpeed, freeRot, greater, rotatedAngle)
             METHODS(RotateFree, RotateToAtLeastRound) OVERLOAD(RotateTo, void(float))
                 OVERLOAD(RotateTo, void(float, float)))

void KVRotateGUI::onWake() {
    origSpeed = Speed;
    maxAngle = 360;
}

void KVRotateGUI::onEnabled() {
    freeRot = true;
    toAngle = angle = 0;
    Speed = origSpeed;
}

void KVRotateGUI::RotateFree() {
    freeRot = true;
    maxAngle = 360;
    Speed = origSpeed;
}

void KVRotateGUI::RotateTo(float goal) {
    freeRot = false;
    rotatedAngle = 0;
    maxAngle = 360;
    toAngle = goal;
    if ((Speed > 0 && goal < angle) || (Speed < 0 && goal > angle)) greater = true;
}

void KVRotateGUI::RotateTo(float goal, float newSpeed) {
    Speed = newSpeed;
    RotateTo(goal);
}

float KVRotateGUI::RotateToAtLeastRound(float goal, float newSpeed) {
    toAngle = goal;
    freeRot = false;
    rotatedAngle = 0;
    Speed = newSpeed;
    if (goal < 180) {
        // The wrap limit must rise with the goal: 90 becomes 450, and under a limit of 360 that
        // resting angle would be wrapped to 0 on the next frame.
        maxAngle = 720;
        toAngle = goal + 360;
    }
    greater = false;
    return toAngle;
}

void KVRotateGUI::onFrame() {
    const float step = Speed * engine::frame::delta();
    angle += step;
    if (angle < 0) angle = 360;
    // A wrap drops the excess, so 361.5 becomes 0; rotatedAngle counts the full steps regardless.
    if (angle > maxAngle) angle = 0;
    if (!freeRot) {
        approach();
        rotatedAngle += step;
    }
    object().setLocalRotation(Quaternion::angleAxis(angle, Axis));
}

void KVRotateGUI::approach() {
    if ((Speed > 0 && rotatedAngle < toAngle) || (Speed < 0 && rotatedAngle > toAngle)) {
        greater = false;
    } else if (!greater && Speed != 0) {
        angle = toAngle;
        Speed = 0;
    }
}

}
