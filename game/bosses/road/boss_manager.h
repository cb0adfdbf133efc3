#pragma once

#include "game/engine.h"

namespace game {

// The run's place for a road boss: one at a time, with a rest between two.
class BossManager : public Component {
    DESCRIBED(BossManager)
public:
    static inline Ref<BossManager> instance;

    Ref<SceneObject> activeBoss;
    float endBossTime = 0; // when the last boss left
    float BossCD = 10;

    void Init();
    // None while one is there or the rest isn't over.
    Ref<SceneObject> CreateBoss(int32_t id);
    // The boss left: the road is an ordinary one again.
    void EndBossRoad();

protected:
    void onWake() override;
};

}
