#pragma once

#include "game/ui/localisation/auto_fit_language.h"

#include <array>

namespace engine {
class Slider;
}

namespace game {

// How far the day's deliveries are: a bar that grows in three steps, and a badge for each city. It stands
// below the map, and goes on while a run delivers.
class TaskProgress : public AutoFitLanguage {
    DESCRIBED(TaskProgress)
public:
    static inline Ref<TaskProgress> instance;

    Ref<engine::Slider> SliderProgressBar;
    std::vector<Ref<SceneObject>> haveArrivedCity; // badges
    std::vector<Ref<engine::Text>> CityName;

    // The bar by deliveries made, and what each step adds.
    static constexpr std::array progressData{0.0f, 0.25f, 0.55f, 1.0f};
    static constexpr std::array addprogressData{0.25f, 0.3f, 0.45f};
    static constexpr float growTime = 0.8f;
    static inline float ProgressBarTimes = growTime; // left
    static inline bool startPlusProgress = false;
    static inline int32_t CurProgressIndex = 0; // the step that grows
    bool idEndPlus = false;                     // the badge is due

    // The board remembers what it has shown; what a run adds there grows once more at the board.
    static void SetProgressAni(int32_t count, bool isFromBoard);
    void RefreshProgressBar();
    void InitialCompleteFlag(); // for other deliveries
    void AnimationCompleteCallback();

protected:
    void onWake() override;
    void onEnabled() override { RefreshProgressBar(); }
    void onFrame() override;

private:
    void showNames();
    Ref<SceneObject> latestBadge() const;
};

}
