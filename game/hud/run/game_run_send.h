#pragma once

#include "game/ui/panels/panel.h"

#include <memory>

namespace engine {
class TweenAnimation;
}

namespace game {

class TaskConfig;

// What the player hears of the delivery: where it goes, that it is near, that it is done.
class GameRunSend : public Panel<GameRunSend> {
    DESCRIBED(GameRunSend)
public:
    static constexpr char c_name[] = "GameSendPanel";
    using Tip = Ref<engine::TweenAnimation>;

    Ref<SceneObject> loadingObject;
    Ref<engine::Text> loadingTxt;
    Tip firstObject, secondObject, thirdObject;
    Ref<engine::Text> reachTxt, reachTipTxt, rewardTxt;
    Ref<engine::Image> image; // the reward
    Tip TaskProgressAni;
    Ref<engine::Text> progress;                                           // deliveries of the day
    float firstTime = 1, secondTime = 1, thirdTime = 1, thirdEndTime = 1; // seconds that each stays

    static void Show(bool isGame);
    static void Hide();
    void Init(bool isGame);
    void LoadTip(std::shared_ptr<TaskConfig> cfg);
    void SetFirstTip(std::shared_ptr<TaskConfig> cfg);
    void SetSecondTip();
    void SetTaskProgressTip(int32_t num);
    void SetThirdTip();
    void DoFirstComplete();
    void DoSecondComplete();
    void DoThirdComplete();
    Routine PlayBackwards(Tip tw, float ts);
    Routine PlayFirstBackwards(float ts);
    Routine PlaySecondBackwards(float ts);
    Routine PlayThirdBackwards(float ts);
    Routine PlayEndBackwards();
    void OnClose();

protected:
    void onDisabled() override;

private:
    Routine Welcome(int32_t taskId);
    Routine TellOfDelivery();
    void ShowDelivered();

    int32_t delivered_ = 0; // today
};

}
