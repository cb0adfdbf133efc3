#pragma once

#include "game/engine.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Text;
}

namespace game {

class OnlineRewardData;

// Behind a button: counts down to the next gift for staying, and opens its panel. Each day begins anew.
class Online_Reward_Mananger : public Component {
    DESCRIBED(Online_Reward_Mananger)
public:
    static constexpr char File_Name[] = "Online_Reward_Config";
    static constexpr char Online_Prefix[] = "OnlineReward", Online_Get_Time[] = "Get_Time",
                          Online_Last_Get_Time[] = "Last_Get_Time",
                          Online_Double_Reward[] = "Get_Double_Reward";

    Ref<engine::Text> remainTime;
    std::string m_stringOK; // in place of the time: it's ready
    Ref<SceneObject> effect;
    std::vector<std::shared_ptr<OnlineRewardData>> rewardDatas;

    void LoadConfig();
    Routine RefreshTime();
    bool isCanGetFree() const;
    static bool m_isShowPackage();
    void OnClickReward();
    void TrueGetNormalReward();
    void TryeGetDoubleReward();
    bool isGetDouble() const;
    std::shared_ptr<OnlineRewardData> stage() const; // of the day; none with an empty table

    // Keys of saved values.
    static std::string getToday();
    static std::string GetTime();
    static std::string LastGetTime();
    static std::string GetDouble(int32_t stage); // from 1

protected:
    void onWake() override;
    void onEnabled() override;

private:
    void countDown();
};

}
