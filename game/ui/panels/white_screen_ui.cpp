/*
 * Covers the screen for a change behind it: a view comes up, the caller's callback runs while it
 * is there, then the view goes and the panel closes. Each static Show function opens the panel and
 * hands callback and duration to the instance, which starts Cover or Fade as a routine. Both share
 * m_callbackBlack and end in End. The routines named "view" replace each other, while the one
 * named "rainbow" may run beside them.
 */
#include "game/ui/panels/white_screen_ui.h"

#include "game/hud/run/game_run_ui.h"

#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(WhiteScreenUI, Component,
         FIELDS(m_animation, m_rainbowAnimation, m_fadeInCurveAnimation, m_fadeOutCurveAnimation, fadeInImage,
                fadeOutImage, m_duration) METHODS(OnClose, ShowBlackViewAni, ShowBlackViewAni2,
                                                  ShowAnimatoinBlackViewAni, HideAllAnimations))

void WhiteScreenUI::onWake() {
    Panel::onWake();
    fadeInImage = m_fadeInCurveAnimation->object().get<engine::Image>();
    fadeOutImage = m_fadeOutCurveAnimation->object().get<engine::Image>();
}

void WhiteScreenUI::Show(const CallBack_Void& callback, float duration) {
    // Opening comes first, because the instance is set only when the panel wakes for the first
    // time.
    open();
    instance->OnEnablef(callback, duration);
}

void WhiteScreenUI::RainFadeOutShow(const CallBack_Void& callback, float duration) {
    open();
    instance->RainFadeOutOnEnablef(callback, duration);
}

void WhiteScreenUI::RainFadeInShow(const CallBack_Void& callback, float duration) {
    open();
    instance->RainFadeInOnEnablef(callback, duration);
}

void WhiteScreenUI::OnEnablef(const CallBack_Void& callback, float duration) {
    m_duration = duration;
    m_callbackBlack = callback;
    // The animation and the waits in Cover must have the same length, or the callback would run
    // before the screen is covered or long after.
    m_animation->duration = duration;
    ShowBlackViewAni();
}

void WhiteScreenUI::RainFadeOutOnEnablef(const CallBack_Void& callback, float duration) {
    m_duration = duration;
    m_callbackBlack = callback;
    m_rainbowAnimation->duration = duration;
    ShowBlackViewAni2();
}

// The duration goes unused: Fade takes its times from the two curve animations.
void WhiteScreenUI::RainFadeInOnEnablef(const CallBack_Void& callback, float) {
    m_callbackBlack = callback;
    ShowAnimatoinBlackViewAni();
}

void WhiteScreenUI::ShowBlackViewAni() {
    HideAllAnimations();
    startRoutine(Cover(m_animation), "view");
}

void WhiteScreenUI::ShowBlackViewAni2() {
    HideAllAnimations();
    // HideAllAnimations leaves the rainbow alone, so an earlier run of it is stopped here.
    stopRoutines("rainbow");
    startRoutine(Cover(m_rainbowAnimation), "rainbow");
}

void WhiteScreenUI::ShowAnimatoinBlackViewAni() {
    HideAllAnimations();
    startRoutine(Fade(), "view");
}

void WhiteScreenUI::HideAllAnimations() {
    stopRoutines("view"); // the end of an earlier transition would close this one
    for (const auto& view : {m_animation, m_fadeInCurveAnimation, m_fadeOutCurveAnimation})
        view->object().setActive(false);
}

void WhiteScreenUI::OnClose() {
    // The wish to close goes to the run's interface; the cover itself stays until its transition
    // ends.
    if (GameRunUI::instance) GameRunUI::instance->OnClose();
}

void WhiteScreenUI::onDisabled() {
    // HideAllAnimations doesn't switch this view off. Left active, it would keep End from closing
    // the panel after the next transition.
    m_rainbowAnimation->object().setActive(false);
}

// The last view to go closes the panel.
void WhiteScreenUI::End(const Ref<engine::TweenAnimation>& view) {
    view->object().setActive(false);
    // If a rainbow ends while a fade is still showing, the panel stays open, and the fade closes
    // it later.
    for (const auto& other :
         {m_animation, m_rainbowAnimation, m_fadeInCurveAnimation, m_fadeOutCurveAnimation})
        if (other->object().activeSelf()) return;
    close();
}

// Once, also when transitions overlap. Stays in front of what the caller opens.
void WhiteScreenUI::Call() {
    // The member is emptied before the call, so a callback that starts another transition can
    // store a new one without losing it.
    std::exchange(m_callbackBlack, {})();
    object().setLastSibling();
}

Routine WhiteScreenUI::Cover(Ref<engine::TweenAnimation> view) {
    view->object().setActive(true);
    view->restart();
    // With a duration of 0.5 the callback runs after half a second and the view is gone after one.
    co_await engine::seconds(m_duration);
    Call();
    view->playBackwards();
    co_await engine::seconds(m_duration);
    End(view);
}

Routine WhiteScreenUI::Fade() {
    const auto show = [](const Ref<engine::TweenAnimation>& view, const Ref<engine::Image>& image,
                         float alpha) {
        view->object().setActive(true);
        // The image starts at the end of the fade it comes from: clear before fading in, opaque
        // before fading out.
        image->color.a = alpha;
        view->rewind();
        view->restart();
    };
    show(m_fadeInCurveAnimation, fadeInImage, 0);
    // Waits one second longer than the animation's duration before the callback runs.
    co_await engine::seconds(m_fadeInCurveAnimation->duration + 1);
    Call();
    // Off before End looks at the views, since an active one would keep the panel open.
    m_fadeInCurveAnimation->object().setActive(false);
    show(m_fadeOutCurveAnimation, fadeOutImage, 1);
    co_await engine::seconds(m_fadeOutCurveAnimation->duration + 1);
    End(m_fadeOutCurveAnimation);
}

}
