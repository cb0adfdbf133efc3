#pragma once

#include "game/tasks/ladder/reward_ladder.h"
#include "game/ui/panels/panel.h"

namespace game {

// Five steps a day, each for a video. The very first one is free.
class DailyAdRewardUI : public Panel<DailyAdRewardUI, RewardLadder> {
    DESCRIBED(DailyAdRewardUI)
public:
    static constexpr char c_name[] = "DailyAdReward";

    SevenDayItem anotherSecondReward; // on the second step once the robot was taken, from the next day on
    Ref<RewardItemUI> anotherSecondRewardData;
    Ref<SceneObject> adConcer; // says that it takes a video

    static void Show(const CallBack_Void& callback);
    static int32_t GetRewardCount(); // steps taken today
    static void setGetRewardCount(int32_t count);
    static bool isGetAll();
    void init();
    void RefreshData();
    void RefreshModel();
    void ShowSecondReward();
    void OnClickGetReward();
    void GetReward();
    void OnClose();

private:
    bool isOpen = false, isWatching = false;
    double restsUntil = 0; // a quick second tap doesn't start the next video
};

}
