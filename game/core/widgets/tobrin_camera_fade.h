/*
 * Declares the screen fade in two layers. TobrinCameraFadeAction keeps the time of a fade and
 * leaves the look to its subclasses, which get the coverage through OnUpdate and paint it in
 * DrawOverlay. TobrinCameraFade is the component that holds the action, drives it every frame and
 * says where it draws. Another look needs only a new subclass, handed over with setFadeAction
 * before the fade begins.
 */
#pragma once

#include "game/core/types.h"
#include "game/core/values/callbacks.h"
#include "game/core/widgets/tobrin_instance_mono.h"

#include "engine/base/math.h"

#include <memory>

namespace engine {
class Texture;
}

namespace game {

enum class TobrinCameraFadeType : int32_t { In = 1, Out = 2 };
ENUM_NAMES(TobrinCameraFadeType)

// How the screen is covered.
class TobrinCameraFadeAction {
public:
    float duration = 1;
    TobrinCameraFadeType fadeType = TobrinCameraFadeType::In;
    // Taken out before it's called, so it runs once for a fade.
    CallBack_Void callback;
    bool enabled = false;
    // progress runs from 0 to 1 in both directions; timeCurr counts seconds.
    float progress = 0, timeCurr = 0;

    virtual ~TobrinCameraFadeAction() = default;
    void Fade(TobrinCameraFadeType type, float durationVal, const CallBack_Void& whenDone);
    // True when there is nothing to draw any more.
    bool Advance(float seconds);

    // Called at the end of Fade, when type and duration are already set.
    virtual void OnFade() {}
    virtual void OnUpdate(float progressVal) = 0; // 1 is covered
    // Comes after the last OnUpdate and before the callback.
    virtual void OnEnd() {}
    virtual void DrawOverlay(const engine::Rect& guiRect) = 0;
};

// With a texture that becomes opaque.
class TobrinCameraFadeAlpha : public TobrinCameraFadeAction {
public:
    float alpha = 0, from = 0, to = 1;
    engine::Color guiColor = engine::Color::white();
    std::shared_ptr<engine::Texture> texture;

    void SetTexture(engine::Color color);
    void SetTexture(std::shared_ptr<engine::Texture> value) { texture = std::move(value); }
    void OnFade() override;
    void OnUpdate(float progressVal) override;
    void DrawOverlay(const engine::Rect& guiRect) override;
};

// Covers the screen (in) and uncovers it (out), above everything else. After fading in it stays covered.
class TobrinCameraFade : public TobrinInstanceMono<TobrinCameraFade> {
    DESCRIBED(TobrinCameraFade)
public:
    // While the full screen is covered, onGui overwrites this before it draws; SetGUIRect(rect)
    // makes another value last.
    engine::Rect guiRect;
    float defDuration = 0.5f;

    TobrinCameraFadeAction& FadeAction();
    // With null, FadeAction makes a default one when it's next asked.
    void setFadeAction(std::shared_ptr<TobrinCameraFadeAction> action) { mfadeAction = std::move(action); }
    void SetGUIRect(); // the whole screen, also when its size changes
    void SetGUIRect(const engine::Rect& rect);

    void Fade(TobrinCameraFadeType fadeTypeVal, float durationVal, const CallBack_Void& callback = {});
    void FadeIn(const CallBack_Void& callback = {}) { FadeIn(0.5f, callback); }
    void FadeIn(float durationVal, const CallBack_Void& callback = {});
    void FadeOut(const CallBack_Void& callback = {}) { FadeOut(defDuration, callback); }
    void FadeOut(float durationVal, const CallBack_Void& callback = {});
    void FadeInOut(const CallBack_Void& inCallback, const CallBack_Void& outCallback) {
        FadeInOut(defDuration, inCallback, outCallback);
    }
    void FadeInOut(float durationVal, const CallBack_Void& inCallback, const CallBack_Void& outCallback);

protected:
    void OnInstance() override;
    void onFrame() override;
    void onGui() override;

private:
    std::shared_ptr<TobrinCameraFadeAction> mfadeAction;
    bool isFullScreen = true;
};

}
