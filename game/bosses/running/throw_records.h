#pragma once

#include "game/bosses/types.h"
#include "game/engine.h"

namespace game {

// One thing that the running boss throws. The last three go to the thing itself.
struct CommonBossThrowTrackData {
    DESCRIBED(CommonBossThrowTrackData)
    ThrowMode throwMode = ThrowMode::指定;
    TrackType trackType = TrackType::Middle;
    CommonBossThrowType throwType = CommonBossThrowType::雷管;
    float distance = 0; // ahead of the boss, along the road
    float startSpeed = 0, runSpeed = 0, duration = 0;
};

// A throw, which several schedules may use.
class CommonBossThrowData : public Component {
    DESCRIBED(CommonBossThrowData)
public:
    std::vector<CommonBossThrowTrackData> trackData; // the first decides the animation
    TypeTurn turnType = TypeTurn::No;
    int32_t musicID = -1; // variant of "bossThrow"
};

struct BossCallInterval {
    DESCRIBED(BossCallInterval)
    Ref<CommonBossThrowData> data;
    float interval = 0; // since the throw before
};

// A schedule.
struct CommonBossThrowList {
    DESCRIBED(CommonBossThrowList)
    std::vector<BossCallInterval> ids;
};

struct BossCallIntervalID {
    DESCRIBED(BossCallIntervalID)
    int32_t id = 0;
    float interval = 0;
};

}
