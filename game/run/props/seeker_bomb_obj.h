#pragma once

#include "game/engine.h"

namespace game {

struct BuffPropInfo;

// A missile: it hovers over who fires it, then flies after its target.
class SeekerBombObj : public Component {
    DESCRIBED(SeekerBombObj)
public:
    float speed = 3; // also how near a hit is
    float stayTime = 2;
    Ref<SceneObject> mTrans;
    std::shared_ptr<BuffPropInfo> info;
    bool isStart = false; // it flies
    float autoDetroyTime = 0;

    void setBuffInfo(std::shared_ptr<BuffPropInfo> info);
    void hitTarget();

protected:
    void onWake() override;
    void onFrame() override;
    void onRemoved() override;

private:
    Routine Hover();
};

}
