#pragma once

#include "game/engine.h"
#include "game/track/data/boss_records.h"

namespace game {

// A place of the road from which a fight boss is called once the runner is near.
class BossObstacle : public Component {
    DESCRIBED(BossObstacle)
public:
    BossData bossData;
    float showdelay = 0;   // still to wait
    bool needShow = false; // the runner came near enough

    // Takes the record's place too.
    void SetData(const BossData& dataVal);
    BossData GetData();
    // Looks out for the runner again.
    virtual void OnShowObstacles();
    // Is the runner near enough?
    bool CheckShow() const;
    void AddBossToScene();

protected:
    void onFrame() override;
};

}
