#pragma once

#include "game/tasks/ladder/reward_ladder.h"
#include "game/ui/panels/panel.h"

namespace game {

// A reward for each day on which the player comes and collects it, five times in all.
class SevenDayRewardUI : public Panel<SevenDayRewardUI, RewardLadder> {
    DESCRIBED(SevenDayRewardUI)
public:
    static constexpr char c_name[] = "SevenDayReward";

    SevenDayItem insteadOfMech; // on the last day, for who has the robot
    Ref<SceneObject> chest;     // beside him, else alone

    static inline int32_t loginDay = 1; // the one that is shown, from 1
    static inline bool isGet = true;    // its reward was collected

    static void Show(const CallBack_Void& callback, bool isAutoOpen);
    static void getLoginDay();
    void init();
    void refreshData();
    void RefreshModel();
    void OnClickGetReward();
    void OnClickCloseButton();
    void OnClose() { OnClickGetReward(); } // whoever leaves takes the day's reward along

private:
    void collect();

    bool isOpen = false; // and nothing was collected since
};

}
