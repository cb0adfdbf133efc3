#pragma once

#include "game/tasks/online/online_reward_data.h"
#include "game/ui/panels/panel.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class CanvasGroup;
class Text;
}

namespace game {

class ButtonPayConfig;
class Online_Reward_Mananger;
class RewardItemUI;

// The next gift for staying, and a larger one at a price.
class Online_Reward_Panel : public Panel<Online_Reward_Panel> {
    DESCRIBED(Online_Reward_Panel)
public:
    static constexpr char c_name[] = "Online_Reward_Panel";

    std::vector<Ref<RewardItemUI>> normalRewards, doubleRewards;
    Ref<engine::Text> remainTime;
    std::string m_timeFormat; // {0} is the time
    Ref<Online_Reward_Mananger> manager;
    Ref<ButtonPayConfig> m_buttonDouble;
    std::string m_stringFist, m_stringNotFist;
    Ref<SceneObject> m_objectDouble; // the larger gift
    Ref<SceneObject> ready;          // in place of the time
    Ref<engine::CanvasGroup> take;   // the button, grey until then

    // A depth below 0 is above all others.
    static void Show(const Ref<Online_Reward_Mananger>& manager, int32_t depth);
    void RefreshRewards();
    void OnClickNormalRewards();
    void OnClickDoubleRewards();
    void getRewardsDouble(bool isPaid);
    void GetRewards(const OnlineRewardData::Items& items);
    void RefreshGetButton();
    void RefreshDouble();
    void OnClickClose() { OnClose(); }
    bool m_isFirst() const { return false; }
    int32_t c_payID() const;

protected:
    void onFrame() override;

private:
    std::shared_ptr<OnlineRewardData> shown; // the stage
};

}
