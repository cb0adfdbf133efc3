#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Image;
class TweenAnimation;
}

namespace game {

// Covers the screen, lets the caller change what lies behind, and uncovers it:
//     WhiteScreenUI::Show([] { GameRunUI::Hide(); … }, 0.5f);
class WhiteScreenUI : public Panel<WhiteScreenUI, Component> {
    DESCRIBED(WhiteScreenUI)
public:
    static constexpr char c_name[] = "WhiteScreenUI";

    Ref<engine::TweenAnimation> m_animation, m_rainbowAnimation, m_fadeInCurveAnimation,
        m_fadeOutCurveAnimation;
    Ref<engine::Image> fadeInImage, fadeOutImage;
    CallBack_Void m_callbackBlack; // of the latest transition
    float m_duration = 0;          // until it covers all, and again until it's gone

    static void Show(const CallBack_Void& callback, float duration);
    static void RainFadeOutShow(const CallBack_Void& callback, float duration);
    // Takes the time that its own tweens need.
    static void RainFadeInShow(const CallBack_Void& callback, float duration);

    void OnClose(); // the back key pauses the run behind it

    // The same on the open panel.
    void OnEnablef(const CallBack_Void& callback, float duration);
    void RainFadeOutOnEnablef(const CallBack_Void& callback, float duration);
    void RainFadeInOnEnablef(const CallBack_Void& callback, float duration);

    void ShowBlackViewAni();
    void ShowBlackViewAni2();
    void ShowAnimatoinBlackViewAni();
    // But for the rainbow, which goes on to its own end.
    void HideAllAnimations();

protected:
    void onWake() override;
    void onDisabled() override;

private:
    void Call();
    void End(const Ref<engine::TweenAnimation>& view);
    Routine Cover(Ref<engine::TweenAnimation> view);
    Routine Fade();
};

}
