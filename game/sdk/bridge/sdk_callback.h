/*
 * Defines the contract between the platform bridge and the game: notices go in through the On,
 * Use, Jump and Show calls, and the Get calls ask the game for values. Rewards and deductions both
 * travel as GRewardItem lists.
 */
#pragma once

#include "game/sdk/types.h"

#include <string>
#include <vector>

namespace game {

// Field order matters: reduceUserItems fills it by position as item, count, typeId and type.
struct GRewardItem {
    int32_t itemId = 0, count = 0, typeId = 0;
    GRewardType type = GRewardType::添加物品;
};

// What the platform tells and asks the game.
class SDKCallback {
public:
    virtual ~SDKCallback() = default;
    virtual void OnMailCountChanged(int32_t count) = 0;
    virtual void UseUIMode(int32_t modeId) = 0;
    // The items are read from data, which comes along unparsed. Deductions arrive here too, marked
    // 消耗物品, so look at the type before adding anything.
    virtual void OnGotServerData(const std::string& data, const std::vector<GRewardItem>& items) = 0;
    virtual std::string GetUserData() = 0;
    virtual void JumpPage(const std::string& data) = 0;
    virtual int32_t GetMaxScore() = 0;
    virtual int32_t GetGameLevel(bool isMax) = 0;
    virtual void ShowTips(const std::string& tip) = 0;
};

// Only writes down what it hears.
class DefaultSDKCallback : public SDKCallback {
public:
    void OnMailCountChanged(int32_t count) override;
    void UseUIMode(int32_t modeId) override;
    void OnGotServerData(const std::string& data, const std::vector<GRewardItem>& items) override;
    std::string GetUserData() override { return {}; }
    void JumpPage(const std::string& data) override;
    // Fixed values stand in for a real player: score 1 and level 1.
    int32_t GetMaxScore() override { return 1; }
    int32_t GetGameLevel(bool) override { return 1; }
    void ShowTips(const std::string& tip) override;
};

}
