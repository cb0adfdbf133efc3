/*
 * Moves the child between the object's own position and PointB turned with the object, and turns
 * it smoothly as it goes. A_B picks the goal and flips on arrival, so the next frame heads the
 * other way. While Enabled is off, the child is put back on the object.
 */
#include "game/obstacles/motion/obstacle_motor_cs.h"

#include "game/obstacles/motion/obstacle_motion.h"

#include "engine/render/debug_draw.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(ObstacleMotorCS, Component,
         FIELDS(Self, child, PointA, PointB, pointA, pointB, Speed, A_B, dis, MinDis, TempPos, QTemp,
                RoationSmooth, Enabled) METHODS(OnDrawGizmos))

void ObstacleMotorCS::onWake() {
    Self = &object();
    if (child) child->setPosition(Self->position());
}

void ObstacleMotorCS::onLateFrame() {
    if (!child) return;
    if (!Enabled) return child->setPosition(Self->position());
    pointA = Self->position();
    pointB = pointA + Self->rotation() * PointB;
    const Vector3 goal = A_B ? pointA : pointB;
    const float dt = engine::frame::delta();
    const Vector3 place = child->position() + (goal - child->position()).normalized() * (Speed * dt);
    child->setPosition(place);
    dis = (goal - place).lengthSquared();
    // Both sides are squared to spare a root: with MinDis 0.2 the turn comes below 0.04.
    if (dis < MinDis * MinDis) A_B = !A_B;
    // It looks back to where it comes from.
    TempPos = (A_B ? pointB : pointA) - place;
    if (motion::hasLength(TempPos)) QTemp = Quaternion::lookRotation(TempPos.normalized());
    // QTemp starts as all zeros, which stands for no direction yet; the child keeps its rotation
    // until one is found.
    if (!QTemp.isZero()) child->setRotation(lerp(child->rotation(), QTemp, dt * RoationSmooth));
}

void ObstacleMotorCS::OnDrawGizmos() const {
    if (child) engine::debugDraw::line(pointA, pointB, {1, 0.92156863f, 0.015686275f, 1});
}

}
