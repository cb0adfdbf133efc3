#pragma once

#include "game/engine.h"

namespace engine {
class Clip;
class ClipPlayer;
}

namespace game {

class BezierUtil;

// Comes in while the runner defends a place, waits there and leaves, unless something knocks it away.
class DefendEnemyObstacle : public Component {
    DESCRIBED(DefendEnemyObstacle)
public:
    static constexpr int32_t State_None = 0, State_Run = 1, State_Wait = 2, State_Exit = 3, State_Hit = 4;

    int32_t obstacleID = 0;
    float appearTime = 0; // after the stop began
    float waitTime = 0;
    Ref<SceneObject> target; // at its own place
    Ref<SceneObject> stopPoint, exitPoint, hitPoint;
    std::vector<Ref<SceneObject>> runBezierPoints, exitBezierPoints, hitBezierPoints;
    Ref<engine::ClipPlayer> ani;
    std::shared_ptr<engine::Clip> runClip, standClip, flyClip;
    float runSpeed = 0, exitSpeed = 0, hitSpeed = 0;
    bool isChangeDir = true; // faces where it goes
    int32_t curState = State_None;
    float curTime = 0;
    Vector3 pre_pos;
    std::shared_ptr<BezierUtil> runBeizer, hitBeizer, exitBeizer;
    bool dontExit = false, isCreated = false;
    bool RotWhenHited = false; // spins when knocked away
    Ref<SceneObject> rotCenter;
    float rotAngle = 50, rotSpeed = 10, rotAccSpeed = 5;
    float curRotSpeed = 0, curRotAngle = 0;
    Vector3 rotAxis;
    bool hideAfterHitFin = false; // stays where it falls
    Ref<SceneObject> self;
    float waitForAniTime = 0;
    std::shared_ptr<engine::Clip> waitSpecialAni; // once, after so long a wait
    float waitForAniTimer = 0;
    bool playedWaitSpecialAni = false;

    DefendEnemyObstacle();

    void Init();
    void OnStart();
    void SetState(int32_t newState);
    // By a boss.
    void OnHurt();
    static std::vector<Ref<SceneObject>>
    TransformBezierPoints(Ref<SceneObject> start, Ref<SceneObject> end,
                          const std::vector<Ref<SceneObject>>& bezierPoints);
    void OnRunBezierFinished(float overshoot);
    void OnExitBezierFinished(float overshoot);
    void OnHitBezierFinished(float overshoot);
    void OnDrawGizmosSelected();

protected:
    void onFrame() override;

private:
    void Play(const std::shared_ptr<engine::Clip>& clip);
    void Follow(BezierUtil& way, float speed);
    void Wait();
    void Spin();
};

}
