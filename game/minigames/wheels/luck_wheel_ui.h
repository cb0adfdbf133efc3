#pragma once

#include "game/ui/panels/panel.h"

#include <string>
#include <vector>

namespace engine {
class Text;
}

namespace game {

class RewardItemUI;

// The lucky wheel: a needle stops on one of ten prizes. Each turn takes a video, and a day has twenty.
class LuckWheelUI : public Panel<LuckWheelUI> {
    DESCRIBED(LuckWheelUI)
public:
    static constexpr char c_name[] = "UILuckyWheel";

    Ref<SceneObject> objNeedle;
    bool startRot = false, isAdjust = false; // it spins; it settles on the prize
    bool _isRotating = false;                // from the start to the prize
    float speed = 5;                         // degrees in this frame
    float rotTime = 0;
    int32_t targetAward = 0;
    std::vector<float> luckWheelWeight;
    float WeightSum = 0;
    Ref<engine::Text> LuckWheelTitle, TimesDec, TimesLimit;
    Ref<SceneObject> probabilityPanel, niddleButton, probabilityButton;
    std::vector<Ref<RewardItemUI>> prizes; // around the wheel
    Ref<SceneObject> chance;               // a line of the odds, copied for each prize

    static void Show();
    void OnClickStartBtn();
    void OnClose();
    void OnClickShowProbabilityPanel();
    void OnClickHideProbabilityPanel();
    void EndRotate() { startRot = false; }

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;

private:
    void refresh();
    void showTimes();
    void showPrizes();
    static void onVideo(bool isWatched);
    void begin();
    void draw();
    void turnNeedle(float degrees);
    Routine Rotate();
    Routine AdjustNeedle();
    void GetAward(int32_t index);

    std::string won;         // said once the needle rests
    bool isWatching = false; // a video
};

}
