#pragma once

#include "game/engine.h"

namespace game {

// How the others run in a race for money.
struct RewardNpcRunInfo {
    DESCRIBED(RewardNpcRunInfo)
    int32_t frontPlayerRank = 0, behindPlayerRank = 0;
    float maxDistance = 0, minSpeed = 0, maxSpeed = 0;
};

// How often they shoot while the richest has at most maxMoney.
struct RewardShotItemInfo {
    DESCRIBED(RewardShotItemInfo)
    int32_t maxMoney = 0;
    float minTime = 0, maxTime = 0;

    bool operator==(const RewardShotItemInfo&) const = default;
};

// Red envelopes among the props of a race: on the root object of a level that pays them.
class RewardItem : public Component {
    DESCRIBED(RewardItem)
public:
    int32_t nextRoadCount = 0, curRoadCount = 0; // pieces to wait, below 0 none comes; and waited
    std::string money;                           // scrambled
    RewardNpcRunInfo npcRunInfo;
    std::vector<RewardShotItemInfo> npcShotInfo; // by rising maxMoney

    void Init();
    void Reset(bool restart);
    // Once for each piece with props: is one due?
    bool CheckRewardCreated();
    std::string GetMoney() const { return money; }
    // Racer 0 is the player. Knocked: off another racer.
    void AddRewardItem(int32_t index, int32_t amount, bool knocked);
    RewardShotItemInfo GetCurrentShotInfo(int32_t amount) const;
};

}
