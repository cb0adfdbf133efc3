#pragma once

#include "engine/scene/component.h"
#include "engine/scene/event.h"
#include "engine/tween/tween.h"

#include <string>

namespace engine {

// What a TweenAnimation moves, all of it local. Position is the anchored one of a rectangle.
enum class TweenKind : int32_t { Position, Rotation, Scale, Size, Color, Alpha };
ENUM_NAMES(TweenKind)

// A tween set by a template; an object may have several.
//
//     <TweenAnimation kind="Position" from="0 -700" duration="0.4" ease="OutBack" onComplete="/Shop.Opened"/>
class TweenAnimation : public Component {
    DESCRIBED(TweenAnimation)
public:
    TweenKind kind = TweenKind::Position;
    // Numbers, or a colour. What is left out is as the object stands when it first plays.
    std::string from, to;
    float duration = 0.3f, delay = 0;
    Ease ease = Ease::OutQuad;
    Curve curve;   // in place of the ease when it has keys
    int loops = 1; // below 0: for ever
    LoopKind loopKind = LoopKind::Restart;
    bool autoplay = true;       // once, when it comes up
    Ref<SceneObject> target;    // none: its own object
    Event<> onPlay, onComplete; // complete: at the end of forward play only

    // These work while the object is inactive too.
    void play();          // forwards from where it stands
    void playBackwards(); // from where it stands
    void restart();
    void rewind(); // to its beginning, where it waits
    void pause();
    void complete();
    // For code that wants to know when the running tween ends.
    TweenHandle& tween();

protected:
    void onWake() override;
    void onRemoved() override { tween_.cancel(); }

private:
    bool isTargetGone() const { return target.id() != 0 && !target; }
    SceneObject& moved() const { return target.id() != 0 ? *target : object(); }
    Vector4 present() const;
    Vector4 read(const std::string& text, Vector4 otherwise) const;
    void prepare();
    void show(float progress);
    void finish() { onComplete(); }

    TweenHandle tween_;
    bool isReady_ = false;
    Vector4 first_, last_;
};

}
