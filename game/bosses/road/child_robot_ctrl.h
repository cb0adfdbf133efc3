#pragma once

#include "game/engine.h"

#include "engine/base/curve.h"

namespace engine {
class Animator;
class ClipPlayer;
}

namespace game {

class RobotBossCtrl;

// What the robot throws: it hops along its lane towards the runner. Small robots hurt him; a bomb that he
// touches flies back and hurts the robot.
class ChildRobotCtrl : public Component {
    DESCRIBED(ChildRobotCtrl)
public:
    Ref<RobotBossCtrl> robotBossCtrl;
    Ref<engine::Animator> animator;
    Ref<engine::ClipPlayer> animation; // of a bomb: "bombStart", "bombIdle", "fly"
    Ref<SceneObject> bombHint;         // shown while a bomb comes
    float speed = 0;
    bool isMove = false;
    float upTime = 0; // since the throw
    float height = 1;
    engine::Curve animCurve; // of the hops, over upTime
    Ref<SceneObject> tr;
    int32_t trackID = 0;
    Vector3 bornPosition, tempPosition; // on its lane beside the robot: at last, and now
    float posY = 0, tempY = 0;          // of the ground, and above it
    float moveDistance = 0;
    float t = 0; // of the way back
    Vector3 p0, p1, targetPos;
    bool isDie = false;
    float flySpeed = 50; // parts of the way back in a second
    bool fly2Boss = false;
    bool isBomb = false;

    void EnableMove(int32_t trackID, bool randomTrack);
    void Die();
    void DieAnimEnd();
    // How far B is ahead of A.
    static float AxesDistance(const SceneObject& A, const SceneObject& B);
    void BezierMove();

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    void Run();
    void FlyBack();
    void TurnBack();
    Vector3 OnWayBack() const;
};

}
