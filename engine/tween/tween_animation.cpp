/*
 * Runs one property of an object between two ends written as text. The tween itself only carries a
 * progress from 0 to 1; show turns that into a value between first_ and last_ and sets it on the
 * object. The ends are read once, by prepare, the first time tween() is called with a target that
 * still exists, so later edits of from and to have no effect. Duration, delay, loops and ease are
 * handed over again at each call of tween().
 */
#include "engine/tween/tween_animation.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/field_text.h"

namespace engine {

DESCRIBE_ENUM(TweenKind, Position, Rotation, Scale, Size, Color, Alpha)
DESCRIBE(TweenAnimation, Component,
         FIELDS(kind, from, to, duration, delay, ease, curve, loops, loopKind, autoplay, target, onPlay,
                onComplete) METHODS(play, playBackwards, restart, rewind, pause, complete))

namespace {

Vector4 wide(Vector3 v) {
    return {v.x, v.y, v.z, 0};
}
Tintable& tintOf(const SceneObject& object) {
    return *object.get<Tintable>();
}

}

Vector4 TweenAnimation::present() const {
    const SceneObject& object = moved();
    switch (kind) {
    // A rectangle mixes two sources: x and y are anchored, z is the local depth. show writes them
    // back the same way.
    case TweenKind::Position: {
        if (!object.hasRect()) return wide(object.localPosition());
        const Vector2 at = object.anchoredPosition();
        return {at.x, at.y, object.localPosition().z, 0};
    }
    case TweenKind::Rotation:
        return wide(object.localEulerAngles());
    case TweenKind::Scale:
        return wide(object.localScale());
    case TweenKind::Size:
        return {object.rect().width, object.rect().height, 0, 0};
    case TweenKind::Color: {
        const Color tint = tintOf(object).tint();
        return {tint.r, tint.g, tint.b, tint.a};
    }
    case TweenKind::Alpha:
        return {tintOf(object).tint().a, 0, 0, 0};
    }
    return {};
}

// Numbers that are left out stay as they are; one number scales all sides.
Vector4 TweenAnimation::read(const std::string& text, Vector4 otherwise) const {
    // Numbers overwrite `otherwise` from the left, so "0 -700" sets x and y and keeps z. A word
    // that isn't a number, or a fifth number, ends the reading with an error in the log; numbers
    // before it stay in the result. A colour that can't be read leaves `otherwise` as it was.
    std::string reason;
    if (kind == TweenKind::Color && !trim(text).empty()) {
        Color color;
        reason = readText(text, color);
        if (reason.empty()) return {color.r, color.g, color.b, color.a};
    }
    int count = 0;
    for (const std::string& word : split(text, " ")) {
        if (word.empty() || !reason.empty()) continue;
        const auto number = parseFloat(word);
        if (!number || count == 4)
            reason = "\"" + text + "\" isn't a value to run to";
        else
            otherwise[count++] = *number;
    }
    if (kind == TweenKind::Scale && count == 1) otherwise.z = otherwise.y = otherwise.x;
    if (!reason.empty()) logError("TweenAnimation of \"" + object().path() + "\": " + reason);
    return otherwise;
}

void TweenAnimation::prepare() {
    const Vector4 now = present();
    first_ = read(from, now);
    last_ = read(to, now);
    if (kind == TweenKind::Rotation) { // the short way, unless both ends are given
        // Moves the end that was not given by whole turns. Standing at 350 with a `to` of 10, the
        // start becomes 10 - 20 = -10, so it turns by 20 degrees and not back by 340.
        for (int i = 0; i < 3 && from.empty(); ++i) first_[i] = last_[i] + deltaAngle(last_[i], first_[i]);
        for (int i = 0; i < 3 && to.empty(); ++i) last_[i] = first_[i] + deltaAngle(first_[i], last_[i]);
    }
    tween_ = tween::value(0, 1, duration, {this, &TweenAnimation::show})
                 .onComplete({this, &TweenAnimation::finish});
    // Paused at once, so that asking for the tween doesn't set it going; play or restart does.
    tween_.pause();
}

TweenHandle& TweenAnimation::tween() {
    if (isTargetGone())
        tween_.cancel();
    else if (!std::exchange(isReady_, true))
        prepare();
    return tween_.duration(duration).delay(delay).loops(loops, loopKind).ease(ease).ease(curve);
}

void TweenAnimation::show(float progress) {
    if (isTargetGone()) return tween_.cancel();
    SceneObject& object = moved();
    Vector4 v;
    // Unclamped, since an ease such as OutBack takes the progress beyond 1 for a while.
    for (int i = 0; i < 4; ++i) v[i] = lerpUnclamped(first_[i], last_[i], progress);
    switch (kind) {
    case TweenKind::Position:
        // The anchored position goes first: the line after it reads x and y back from the result
        // and replaces only z.
        if (object.hasRect()) object.setAnchoredPosition({v.x, v.y});
        object.setLocalPosition(object.hasRect()
                                    ? Vector3{object.localPosition().x, object.localPosition().y, v.z}
                                    : Vector3{v.x, v.y, v.z});
        return;
    case TweenKind::Rotation:
        object.setLocalEulerAngles({v.x, v.y, v.z});
        return;
    case TweenKind::Scale:
        object.setLocalScale({v.x, v.y, v.z});
        return;
    case TweenKind::Size:
        object.setSize({v.x, v.y});
        return;
    case TweenKind::Color:
        tintOf(object).setTint({v.x, v.y, v.z, v.w});
        return;
    case TweenKind::Alpha:
        tintOf(object).setTint(tintOf(object).tint().withAlpha(v.x));
        return;
    }
}

void TweenAnimation::onWake() {
    // Once the tween has been prepared, by a play before waking for example, autoplay leaves it
    // alone.
    if (autoplay && !isReady_) restart();
}

void TweenAnimation::play() {
    tween().play();
    onPlay();
}

void TweenAnimation::playBackwards() {
    tween().playBackwards();
}

void TweenAnimation::restart() {
    tween();
    // Shows the beginning right away; otherwise the object would keep its old look during the
    // delay.
    show(0);
    tween_.restart();
    onPlay();
}

void TweenAnimation::rewind() {
    tween().rewind();
    show(0);
}

void TweenAnimation::pause() {
    // Goes past tween(), so a pause before the first play doesn't fix the ends yet.
    tween_.pause();
}
void TweenAnimation::complete() {
    tween().complete();
}

}
