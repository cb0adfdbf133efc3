#pragma once

#include "engine/base/curve.h"
#include "engine/base/delegate.h"
#include "engine/base/math.h"
#include "engine/tween/ease.h"
#include "engine/tween/tintable.h"

#include <memory>
#include <string_view>

// Values that run to a goal by themselves, once a frame in scaled time:
//
//     tween::localPosition(card, {0, 40, 0}, 0.3f).delay(0.1f).ease(Ease::OutBack).id(this)
//         .onComplete({this, &Shop::CardShown});
//     tween::pause(this);
//
// Nobody needs to keep the handle. A tween whose target is gone ends silently, and so does a callback whose
// owner is gone; a plain lambda lives as long as the object given as id.
namespace engine {

class SceneObject;

enum class LoopKind : int32_t { Restart, Yoyo };
ENUM_NAMES(LoopKind)

class TweenHandle {
public:
    using Callback = Delegate<void()>;

    // --- settings; they hold from the tween's next step on
    TweenHandle& delay(float seconds);
    TweenHandle& duration(float seconds); // keeps how far it has come
    TweenHandle& ease(Ease ease);
    TweenHandle& ease(Curve curve);                                   // from 0 to 1
    TweenHandle& loops(int count, LoopKind kind = LoopKind::Restart); // below 0: for ever
    // Jumps to the given value and runs to the present one.
    TweenHandle& from();
    TweenHandle& id(const Object* object);
    TweenHandle& id(std::string_view text);
    TweenHandle& onStart(const Callback& callback); // after the delay
    TweenHandle& onUpdate(const Callback& callback);
    TweenHandle& onComplete(const Callback& callback); // at the end of forward play only

    // --- control; none of it does anything to an empty or ended handle
    void play(); // on from where it stands
    void playBackwards();
    void pause();
    void rewind(); // to its beginning, where it waits
    void restart();
    void complete(); // jumps to the end
    void cancel();   // ends it where it stands

    bool isPlaying() const;
    float duration() const; // of one pass, without the delay

    struct State;
    TweenHandle() = default;
    explicit TweenHandle(std::shared_ptr<State> state) : state_(std::move(state)) {}

protected:
    friend class TweenSequence;
    std::shared_ptr<State> state_;
};

// Tweens, pauses and calls one after another. They are given before any setting of the whole.
class TweenSequence : public TweenHandle {
public:
    using TweenHandle::TweenHandle;
    TweenSequence& then(const TweenHandle& tween);
    TweenSequence& together(const TweenHandle& tween); // with the one before
    TweenSequence& wait(float seconds);
    TweenSequence& call(const Callback& callback);
};

namespace tween {

TweenHandle position(SceneObject& target, Vector3 to, float seconds);
TweenHandle positionX(SceneObject& target, float to, float seconds);
TweenHandle localPosition(SceneObject& target, Vector3 to, float seconds);
TweenHandle localPositionX(SceneObject& target, float to, float seconds);
TweenHandle anchoredPosition(SceneObject& target, Vector2 to, float seconds);
TweenHandle anchoredPosition3D(SceneObject& target, Vector3 to, float seconds); // with the depth
// Angles in degrees, by the shortest way.
TweenHandle rotation(SceneObject& target, Vector3 to, float seconds);
TweenHandle localRotation(SceneObject& target, Vector3 to, float seconds);
// Turns it further, any number of times around.
TweenHandle turn(SceneObject& target, Vector3 by, float seconds);
TweenHandle scale(SceneObject& target, Vector3 to, float seconds);
TweenHandle scale(SceneObject& target, float to, float seconds);
TweenHandle size(SceneObject& target, Vector2 to, float seconds);
TweenHandle color(Tintable& target, Color to, float seconds);
TweenHandle alpha(Tintable& target, float to, float seconds);
// Through a setter, which should know its owner: {this, &Bar::SetWidth} or {this, [this](float v) { … }}.
TweenHandle value(float from, float to, float seconds, const Delegate<void(float)>& setter);

// Swings around the local pose, fading out. `vibrato` is swings a second; randomness 0 keeps it on one line,
// 90 shakes all over.
TweenHandle shakePosition(SceneObject& target, float seconds, Vector3 strength, int vibrato = 10,
                          float randomness = 90);
TweenHandle shakeRotation(SceneObject& target, float seconds, Vector3 strength, int vibrato = 10,
                          float randomness = 90);
TweenHandle shakeScale(SceneObject& target, float seconds, Vector3 strength, int vibrato = 10,
                       float randomness = 90);
// In `count` arcs of the given height.
TweenHandle jump(SceneObject& target, Vector3 to, float height, int count, float seconds);

TweenSequence sequence();

// All with that id.
void pause(const Object* id);
void pause(std::string_view id);

}

}
