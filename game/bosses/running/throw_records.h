#pragma once

#include "game/bosses/types.h"
#include "game/engine.h"
#include "game/run/types.h"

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

// A step of the boss's lesson: the run waits for a gesture once a certain thing comes close.
struct DataPlebTutorial {
    DESCRIBED(DataPlebTutorial)
    Gesture gestrue = Gesture::Left;
    int32_t distance = 0; // from the thing to the runner
    std::vector<BossCallInterval> callInterval;
    int32_t index = 0;     // the throw of that schedule …
    int32_t indexCall = 0; // … and the thing of that throw
    bool _isFinish = false;

    bool isFinish() const { return _isFinish; }
    void SetFinish(bool isFinish) { _isFinish = isFinish; }
};

struct BossCallIntervalID {
    DESCRIBED(BossCallIntervalID)
    int32_t id = 0;
    float interval = 0;
};

}
