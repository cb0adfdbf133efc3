#pragma once

#include "game/engine.h"

namespace game {

struct BuffPropInfo;

// A banana peel: the next runner slips on it.
class BananaObj : public Component {
    DESCRIBED(BananaObj)
public:
    bool isTriggerd = false;
    std::shared_ptr<BuffPropInfo> info;

    // Drops it to the ground.
    void setBuffInfo(std::shared_ptr<BuffPropInfo> info);

protected:
    void onTriggerEnter(engine::Collider& other) override;

private:
    Routine Rot(float lifetime);
};

}
