#pragma once

#include "game/engine.h"

namespace game {

struct BuffPropInfo;

// A big water bubble: thrown ahead, where it bursts over all who come by.
class BigPopObj : public Component {
    DESCRIBED(BigPopObj)
public:
    Ref<SceneObject> mTrans;
    bool isStart = false;
    std::shared_ptr<BuffPropInfo> info;
    bool isCanMove = false;
    float targetDis = 100;   // ahead of who throws it
    float throwHeight = 17;  // degrees
    float speedMultiple = 3; // of his speed
    Ref<SceneObject> popPrefab;
    Vector3 targetPos;
    bool isActiveCollider = false; // it has burst

    void setBuffInfo(std::shared_ptr<BuffPropInfo> info);
    void obomb();

protected:
    void onWake() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    void Aim();
    Routine Vanish(float lifetime);
};

}
