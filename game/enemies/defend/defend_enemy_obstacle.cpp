/*
 * Moves an obstacle along prepared curves: in to its stop, then out to its exit or, when hit, off
 * to the hit point. DefendEnemyStop activates it and calls OnStart, which builds the curves and
 * picks the first state. After that onFrame works on the current state, and the curves' end
 * callbacks, the wait timer and OnHurt change it through SetState. Init has to run before OnStart
 * if no target was set, as the way in starts there.
 */
#include "game/enemies/defend/defend_enemy_obstacle.h"

#include "game/enemies/bezier_util.h"

#include "game/run/rules/master.h"

#include "engine/animation/clip_player.h"
#include "engine/render/debug_draw.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(DefendEnemyObstacle, Component,
         FIELDS(obstacleID, appearTime, waitTime, target, stopPoint, exitPoint, hitPoint, runBezierPoints,
                exitBezierPoints, hitBezierPoints, ani, runClip, standClip, flyClip, runSpeed, exitSpeed,
                hitSpeed, isChangeDir, curState, curTime, pre_pos, dontExit, isCreated, RotWhenHited,
                rotCenter, rotAngle, rotSpeed, rotAccSpeed, curRotSpeed, curRotAngle, rotAxis,
                hideAfterHitFin, self, waitForAniTime, waitSpecialAni, waitForAniTimer, playedWaitSpecialAni)
             METHODS(Init, OnStart, SetState, OnHurt, OnRunBezierFinished, OnExitBezierFinished,
                     OnHitBezierFinished, OnDrawGizmosSelected))

DefendEnemyObstacle::DefendEnemyObstacle() = default;

void DefendEnemyObstacle::Init() {
    curState = State_None;
    pre_pos = object().position();
    if (!target) target = &SceneObject::create("target", &object());
    // Zero local values put the target exactly on its parent, so it gives the obstacle's own place
    // and facing as the start of the way in.
    target->setLocalPosition({});
    target->setLocalRotation({});
    isCreated = false;
    self = &object();
    if (!ani || ani->autoplay || !ani->play()) return;
    // Samples a single pose at 0.1 and stops, so an obstacle whose player doesn't start by itself
    // still stands in a pose of its clip.
    ani->defaultState().time = 0.1;
    ani->sample();
    ani->stop();
}

std::vector<Ref<SceneObject>>
DefendEnemyObstacle::TransformBezierPoints(Ref<SceneObject> start, Ref<SceneObject> end,
                                           const std::vector<Ref<SceneObject>>& bezierPoints) {
    // Without points between, the row is just start and end, which BezierUtil joins with one
    // curve.
    std::vector<Ref<SceneObject>> way{start};
    way.insert(way.end(), bezierPoints.begin(), bezierPoints.end());
    way.push_back(end);
    return way;
}

// ---------------------------------------------------------------- what it does

void DefendEnemyObstacle::OnStart() {
    const auto curve = [](std::vector<Ref<SceneObject>> points, std::function<void(float)> end) {
        auto way = std::make_shared<BezierUtil>();
        way->Init(std::move(points), 0.5f);
        way->OnFinished(std::move(end));
        return way;
    };
    // The target moves along with the obstacle, but BezierUtil copies the places when it is built,
    // so the way in doesn't shift under it.
    runBeizer = curve(TransformBezierPoints(target, stopPoint, runBezierPoints),
                      [this](float rest) { OnRunBezierFinished(rest); });
    // Without this curve State_Exit has nothing to follow; Wait tests the same flag and doesn't go
    // there.
    if (!dontExit)
        exitBeizer = curve(TransformBezierPoints(stopPoint, exitPoint, exitBezierPoints),
                           [this](float rest) { OnExitBezierFinished(rest); });
    hitBeizer = curve(TransformBezierPoints(stopPoint, hitPoint, hitBezierPoints),
                      [this](float rest) { OnHitBezierFinished(rest); });
    // At speed zero the way in would not end and the wait would not begin, so the obstacle waits
    // at once where it stands. A later exit still starts from stopPoint.
    SetState(runSpeed > 0 ? State_Run : State_Wait);
}

void DefendEnemyObstacle::OnRunBezierFinished(float) {
    SetState(State_Wait);
}

void DefendEnemyObstacle::OnExitBezierFinished(float) {
    object().setActive(false);
}

void DefendEnemyObstacle::OnHitBezierFinished(float) {
    if (!hideAfterHitFin) object().setActive(false);
}

void DefendEnemyObstacle::Play(const std::shared_ptr<engine::Clip>& clip) {
    if (ani && clip) ani->play(clip->name());
}

// Entering a state also resets its counters, so setting State_Wait or State_Hit again starts it
// over.
void DefendEnemyObstacle::SetState(int32_t newState) {
    curState = newState;
    switch (newState) {
    case State_Run:
    case State_Exit:
        return Play(runClip);
    case State_Wait:
        curTime = 0;
        waitForAniTimer = waitForAniTime;
        playedWaitSpecialAni = false;
        return Play(standClip);
    case State_Hit:
        curRotSpeed = rotSpeed;
        curRotAngle = 0;
        if (rotCenter) rotAxis = rotCenter->forward();
        return Play(flyClip);
    }
}

void DefendEnemyObstacle::OnHurt() {
    // Only a waiting obstacle can be knocked away. One that is coming, leaving or already flying
    // ignores the hit, so a second one doesn't restart the flight.
    if (curState == State_Wait) SetState(State_Hit);
}

void DefendEnemyObstacle::onFrame() {
    if (!Master::IsGameRun()) return;
    switch (curState) {
    case State_Run:
        return Follow(*runBeizer, runSpeed);
    case State_Wait:
        return Wait();
    case State_Exit:
        return Follow(*exitBeizer, exitSpeed);
    case State_Hit:
        Follow(*hitBeizer, hitSpeed);
        if (RotWhenHited) Spin();
    }
}

void DefendEnemyObstacle::Follow(BezierUtil& way, float speed) {
    // The step may call the end callback, so by the time the place is set the state may have
    // changed or the object may be inactive.
    object().setPosition(way.GetPointAtDistance(speed * engine::frame::delta()));
    if (!isChangeDir) return;
    const Vector3 direction = (object().position() - pre_pos).normalized();
    // A frame without movement gives no direction, and the last facing is kept.
    if (direction != Vector3{}) object().setForward(direction);
    pre_pos = target->position();
}

void DefendEnemyObstacle::Wait() {
    const float dt = engine::frame::delta();
    waitForAniTimer -= dt;
    // Comes before the dontExit test so that an obstacle that stays can play it too. With
    // waitForAniTime 0 it starts on the first waiting frame; without a clip Play does nothing.
    if (waitForAniTimer <= 0 && !playedWaitSpecialAni) {
        playedWaitSpecialAni = true;
        Play(waitSpecialAni);
    }
    if (dontExit) return;
    if (curTime < waitTime) curTime += dt;
    // Leaves in the same frame in which the sum reaches waitTime: for 1 second and frames of 0.25,
    // in the fourth.
    if (curTime >= waitTime) SetState(State_Exit);
}

void DefendEnemyObstacle::Spin() {
    // A negative rotAngle sets no limit. Otherwise the test looks at the turn made so far, so the
    // last step may go past the limit.
    if (rotAngle >= 0 && curRotAngle >= rotAngle) return;
    curRotSpeed += rotAccSpeed * engine::frame::delta();
    curRotAngle += curRotSpeed;
    object().setRotation(object().rotation() * Quaternion::angleAxis(curRotSpeed, rotAxis));
}

void DefendEnemyObstacle::OnDrawGizmosSelected() {
    const auto draw = [](const std::vector<Ref<SceneObject>>& way, float r, float g, float b) {
        // One missing object leaves out its whole way, while the other ways are still drawn.
        for (const Ref<SceneObject>& point : way)
            if (!point) return;
        BezierUtil().OnDrawGizmos(way, r, g, b, 1);
    };
    draw(TransformBezierPoints(target, stopPoint, runBezierPoints), 1, 0, 0);
    draw(TransformBezierPoints(stopPoint, exitPoint, exitBezierPoints), 1, 0.92f, 0.016f);
    draw(TransformBezierPoints(stopPoint, hitPoint, hitBezierPoints), 0, 0, 1);
    if (!rotCenter) return;
    const Vector3 center = rotCenter->position();
    engine::debugDraw::sphere(center, 0.3f, {0, 0, 0, 1});
    engine::debugDraw::line(center, center + rotCenter->forward() * 4, {0, 0, 0, 1});
}

}
