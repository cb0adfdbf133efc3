#pragma once

#include "game/engine.h"

namespace engine {
class Collider;
}

namespace game {

// What a fight boss throws: pops out, then flies in an arc to the runner and hurts him unless it is shot
// down. It travels with him, so all its places are in his space.
class ThrowItemFlyToPlayer : public Component {
    DESCRIBED(ThrowItemFlyToPlayer)
public:
    enum class State : int32_t {
        无,
        等待,
        蹦出来,
        飞向玩家,
        死亡
    }; // none, waits, pops out, flies, shot down

    Ref<SceneObject> obj;       // what is seen
    Ref<SceneObject> hitEffect; // template
    float DelayTime = 0;        // before it pops out, and again before it flies
    float flySpeed = 1, flyAcc = 1;
    float bounceLength = 3; // of popping out
    float Angle = 0;        // by which the arc leans aside
    Ref<SceneObject> dieEffect;
    Ref<engine::Collider> col; // on while it flies
    Ref<SceneObject> sightingEffect;

    Ref<SceneObject> self, playerTrans;
    State state = State::无;
    float timer = 0;
    int32_t AttackPoint = 0;
    float curHealth = 0; // 0 once shot down
    Vector3 bounceDir, bounceTarget;
    Vector3 bounceCenter, bounceStart, bounceEnd; // of the arc
    float flyForce = 0;
    bool left = false;
    float angle = 0, distance = 0, curDis = 0;
    Vector3 tempv;

    void Init(float delayTime, int32_t atk, int32_t health);
    void OnHurt(int32_t damage);

protected:
    void onWake() override;
    void onFixedStep() override;

private:
    void PopOut(float dt);
    void BeginFlight();
    void Fly(float dt);
    void Hit();
};

}
