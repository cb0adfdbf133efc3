#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace game {

struct BuffPropInfo;

// A box on the road that gives a battle prop to the runner who touches it.
class BaseBuffProp : public Component {
    DESCRIBED(BaseBuffProp)
public:
    BuffPropType type{};
    int32_t spawnID = 0;
    float buffKeepDuration = 3, showRate = 100;
    bool isShow = true;
    Ref<SceneObject> needhideModel, rewardItem; // the normal look and that of a box with money
    float autoCreateTime = 2;                   // gone so long once taken
    bool isTriggerd = false, isReward = false;
    int32_t rewardRate = 70;   // percent of computer-run runners who go for the money
    bool isRandomRate = false; // they do, this time
    std::string money;         // as MD5Code scrambles it
    float curReCreateTime = 0;

    std::shared_ptr<BuffPropInfo> Serialize() const;
    void DeSerialize(const BuffPropInfo& info);
    void activeThis(bool isActive, bool isRewardItem);

protected:
    void onEnabled() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;
};

}
