#pragma once

#include "game/engine.h"
#include "game/track/data/boss_records.h"

#include <map>

namespace game {

// A boss's treasure on the road: gone once the runner touches it.
class BossTreasure : public Component {
    DESCRIBED(BossTreasure)
public:
    std::map<int32_t, int32_t> dict; // counts by item

    void SetBossReward(const Records<BossRewardData>& data);

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

// How a boss's drop begins.
struct BossDropAnimStartVO {
    DESCRIBED(BossDropAnimStartVO)
    BossDataDropItemObsType obsType = BossDataDropItemObsType::障碍物;
    int32_t obsId = 0;
    Ref<SceneObject> startPoint;
    Vector3 endPointGap;
    float dropTime = 0;
    int32_t animInd = 0;
};

}
