/*
 * Declares a panel for a rewarded video, with a countdown routine and a static callback that
 * receives as a bool whether the video was watched.
 */
#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Slider;
}

namespace game {

// Diamonds and props for a video. One can leave after five seconds.
class SuperGiftPanel : public Panel<SuperGiftPanel> {
    DESCRIBED(SuperGiftPanel)
public:
    static constexpr char c_name[] = "SuperGiftPanel";

    float durationTime = 6;
    Ref<SceneObject> countDown, closeBtn, connerADS;
    Ref<engine::Text> countDownText;
    Ref<engine::Slider> countDownSlider;

    static void Show();
    void RefreshPage();
    void OnClickWQZVideoBtn();
    Routine StartCountDown();
    // This method and the two after it have empty bodies, so calling them changes nothing.
    void SetVideoPlayer() {}
    void SetobjTVShowActive() {}
    void OnFreeVideoClick() {}

protected:
    void onWake() override;

private:
    static void FreeVideoResult(bool isWatched);
    bool isWatching = false;
};

}
