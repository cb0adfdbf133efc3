/*
 * Fades a cover over the screen in or out. Fade resets the action and enables the component; each
 * frame onFrame passes the elapsed time to Advance, which turns it into progress and hands the
 * coverage to OnUpdate, and onGui draws the result. When the time is up the callback runs, and it
 * may start the next fade, which is how FadeInOut chains its halves. After an out the component
 * disables itself; after an in it goes on drawing the cover.
 */
#include "game/core/widgets/tobrin_camera_fade.h"

#include "engine/input/screen.h"
#include "engine/render/texture.h"
#include "engine/scene/frame.h"
#include "engine/ui/gui.h"

#include <utility>

namespace game {

DESCRIBE_ENUM(TobrinCameraFadeType, In, Out)
DESCRIBE(TobrinCameraFade, engine::Component, FIELDS(guiRect, defDuration))

void TobrinCameraFadeAction::Fade(TobrinCameraFadeType type, float durationVal,
                                  const CallBack_Void& whenDone) {
    fadeType = type;
    duration = durationVal;
    callback = whenDone;
    progress = timeCurr = 0;
    enabled = true;
    OnFade();
}

bool TobrinCameraFadeAction::Advance(float seconds) {
    // Reached on the frame after the end. An out reports that it's finished; an in doesn't, so its
    // cover stays.
    if (timeCurr >= duration) return fadeType == TobrinCameraFadeType::Out;
    timeCurr += seconds;
    progress = engine::clamp01(timeCurr / duration);
    // After 0.1 of 0.5 seconds, an in is covered by 0.2 and an out by 0.8.
    OnUpdate(fadeType == TobrinCameraFadeType::In ? progress : 1 - progress);
    if (timeCurr < duration) return false;
    OnEnd();
    enabled = false;
    // It may begin another fade, with a callback of its own.
    const CallBack_Void whenDone = std::exchange(callback, {});
    whenDone();
    // False even after an out: the callback may have begun a new fade, which onFrame would
    // otherwise switch off.
    return false;
}

void TobrinCameraFadeAlpha::SetTexture(engine::Color color) {
    // One pixel is enough, as it's stretched over the rectangle.
    texture = std::make_shared<engine::Texture>(1, 1, color.bytes());
}

void TobrinCameraFadeAlpha::OnFade() {
    from = 0, to = 1;
    alpha = fadeType == TobrinCameraFadeType::Out ? 1 : 0; // it may be drawn before its first step
}

void TobrinCameraFadeAlpha::OnUpdate(float progressVal) {
    alpha = engine::lerp(from, to, progressVal);
}

void TobrinCameraFadeAlpha::DrawOverlay(const engine::Rect& guiRect) {
    if (texture) engine::gui::texture(guiRect, *texture, guiColor.withAlpha(alpha));
}

TobrinCameraFadeAction& TobrinCameraFade::FadeAction() {
    if (!mfadeAction) {
        auto action = std::make_shared<TobrinCameraFadeAlpha>();
        action->SetTexture(engine::Color::white());
        mfadeAction = action;
    }
    return *mfadeAction;
}

void TobrinCameraFade::SetGUIRect() {
    const engine::Vector2 size = engine::screen::size();
    guiRect = {0, 0, size.x, size.y};
    isFullScreen = true;
}
void TobrinCameraFade::SetGUIRect(const engine::Rect& rect) {
    guiRect = rect;
    isFullScreen = false;
}

void TobrinCameraFade::Fade(TobrinCameraFadeType fadeTypeVal, float durationVal,
                            const CallBack_Void& callback) {
    FadeAction().Fade(fadeTypeVal, durationVal, callback);
    setEnabled(true);
}
void TobrinCameraFade::FadeIn(float durationVal, const CallBack_Void& callback) {
    Fade(TobrinCameraFadeType::In, durationVal, callback);
}
void TobrinCameraFade::FadeOut(float durationVal, const CallBack_Void& callback) {
    Fade(TobrinCameraFadeType::Out, durationVal, callback);
}
void TobrinCameraFade::FadeInOut(float durationVal, const CallBack_Void& inCallback,
                                 const CallBack_Void& outCallback) {
    // Copies are captured, because this call has returned by the time they're used.
    FadeIn(durationVal, CallBack_Void(this, [=, this] {
               inCallback();
               FadeOut(durationVal, outCallback);
           }));
}

void TobrinCameraFade::OnInstance() {
    object().surviveSceneChange();
    SetGUIRect();
    setEnabled(false);
}

void TobrinCameraFade::onFrame() {
    // The copy keeps the action alive if its callback puts another in its place.
    const std::shared_ptr<TobrinCameraFadeAction> action = mfadeAction;
    if (!action || action->Advance(engine::frame::delta())) setEnabled(false);
}

void TobrinCameraFade::onGui() {
    if (isFullScreen) SetGUIRect();
    if (mfadeAction) mfadeAction->DrawOverlay(guiRect);
}

}
