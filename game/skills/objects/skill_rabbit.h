#pragma once

#include "game/engine.h"

#include "engine/physics/collider.h"

namespace game {

// A small shot: straight on for a distance, or after a target, which it knocks away if it is an obstacle.
class SkillRabbit : public Component {
    DESCRIBED(SkillRabbit)
public:
    float speed = 150;
    bool isEnemyVisible = false; // the target is still there
    Ref<engine::Collider> target;
    Vector3 targetPos; // where it was seen last
    float distance = 0;
    Vector3 dir;
    float curDis = 0;

    void Init(Ref<engine::Collider> target);
    void Init(Vector3 dir, float distance);

protected:
    void onFrame() override;

private:
    void Chase(float way);
    void Strike() const;
    bool isChasing = false;
};

}
