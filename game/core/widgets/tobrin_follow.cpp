/*
 * Copies the target's position, axis by axis, and optionally its rotation, in world or local
 * space. SetFollow takes the object's own position anew and moves it at once.
 */
#include "game/core/widgets/tobrin_follow.h"

#include "game/core/log/tobrin_log.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(TobrinFollow, Component, FIELDS(target, isGlobal, isRot, isPosX, isPosY, isPosZ) METHODS(SetFollow))

Vector3 TobrinFollow::place(const SceneObject& of) const {
    return isGlobal ? of.position() : of.localPosition();
}

void TobrinFollow::SetFollow() {
    onWake();
    onFrame();
}

void TobrinFollow::onWake() {
    if (!target) setEnabled(false);
    selfVec = place(object());
}

void TobrinFollow::onFrame() {
    if (!target) return TobrinLog::Error("跟随目标为空");
    const Vector3 goal = place(*target);
    // Axes that aren't followed keep their value from waking: from (1, 2, 3) with only isPosX and
    // a target at (7, 8, 9) comes (7, 2, 3).
    if (isPosX) selfVec.x = goal.x;
    if (isPosY) selfVec.y = goal.y;
    if (isPosZ) selfVec.z = goal.z;
    if (isGlobal) {
        object().setPosition(selfVec);
        if (isRot) object().setRotation(target->rotation());
    } else {
        object().setLocalPosition(selfVec);
        if (isRot) object().setLocalRotation(target->localRotation());
    }
}

}
