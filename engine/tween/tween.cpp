/*
 * Moves properties of scene objects, tints and plain numbers over time. The functions in the tween
 * namespace build a State of the fitting kind, start it and wrap it in a handle; State does the
 * timekeeping, and the kinds turn progress into a value for their target. Once a frame, step()
 * walks the shared list of running states, moves those that are due and drops those that no longer
 * run. Handles and list share ownership, so a tween runs on after its handle is dropped. A
 * sequence halts the tweens it takes in and drives their time itself.
 */
#include "engine/tween/tween.h"

#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <algorithm>
#include <limits>
#include <string>
#include <vector>

namespace engine {

DESCRIBE_ENUM(LoopKind, Restart, Yoyo)

using Callback = TweenHandle::Callback;

// A tween's time runs from 0 through its delay and all its passes, or back.
struct TweenHandle::State {
    virtual ~State() = default;
    // False when the target is gone.
    virtual bool isAlive() const = 0;
    // Takes the present value.
    virtual void begin() {}
    // 0 is the beginning, 1 the end.
    virtual void apply(float progress) = 0;
    // Shows the very start of the first pass. Sequence replaces this, since it has to set back its
    // parts one by one.
    virtual void returnToStart() { show(0, 0); }
    virtual void startNextPass() {}

    // The delay counts once, not per pass: delay 1, duration 2 and 3 loops make 7. Negative loops
    // are endless only with a duration above 0; with none the tween still ends, right after its
    // delay.
    double length() const {
        if (loops < 0 && duration > 0) return std::numeric_limits<double>::infinity();
        return delay + duration * std::max(1, loops);
    }
    void beginOnce() {
        if (!std::exchange(isBegun, true)) begin();
    }
    void advance(double to);
    void retreat(double to);
    void rewind();
    void retime(double newDelay, double newDuration);
    void show(double passesDone, double rest);
    void show(bool isBackwards);
    bool isRunning() const { return play == Play::Forwards || play == Play::Backwards; }
    // Leaves Done as it is, so a finished tween isn't mistaken for a paused one that could play
    // on.
    void halt() {
        if (isRunning()) play = Play::Resting;
    }

    // The id outlasts the object, which is how an owner that has gone is told from one that was
    // never set.
    bool isOwnerGone() const { return ownerId != 0 && !owner; }
    void fire(const Callback& callback) const {
        if (!isOwnerGone()) callback();
    }

    // All in seconds but pass, the index of the pass last shown. That is a whole number kept as a
    // double, because its limit is infinity for an endless tween.
    double delay = 0, duration = 0, time = 0, pass = 0;
    int loops = 1;
    LoopKind loopKind = LoopKind::Restart;
    Ease ease = Ease::OutQuad;
    Curve curve;
    Ref<const Object> owner; // the id, when it is an object
    uint64_t ownerId = 0;
    std::string text; // the id, when it is a text
    Callback onStart, onUpdate, onComplete;
    int64_t playedAt = -1; // the frame; it moves from the next one on
    // Done is at the end of forward play, until it's told to run back. Parts of a sequence rest meanwhile.
    enum class Play : uint8_t { Resting, Forwards, Backwards, Done } play = Play::Resting;
    // isBegun means the starting value has been read, and it survives a rewind. isStarted means
    // onStart has fired in this run, and it is cleared on the way back. isListed mirrors
    // membership in the running list, so that no state is in it twice.
    bool isFrom = false, isBegun = false, isStarted = false, isListed = false;
};

namespace {

using State = TweenHandle::State;

std::vector<std::shared_ptr<State>> running;

void step() {
    const double delta = frame::delta();
    // Callbacks and setters may start tweens, which appends to the list and may move its storage.
    // So the loop goes by index, asks for the size each time and holds its own pointer to the
    // state.
    for (size_t i = 0; i < running.size(); ++i) {
        const std::shared_ptr<State> state = running[i];
        // One played during this very frame waits for the next, even if it was added in the middle
        // of this loop.
        if (!state->isRunning() || state->playedAt == frame::count()) continue;
        const bool isFine = state->isAlive() && guarded("tween", [&] {
                                if (state->play == State::Play::Backwards)
                                    state->retreat(state->time - delta);
                                else
                                    state->advance(state->time + delta);
                            });
        if (!isFine) state->halt();
    }
    // Removal waits until the walk is over, so indices stay valid. A tween that was halted and
    // played again meanwhile is running by now and keeps its place.
    std::erase_if(running, [](const std::shared_ptr<State>& state) {
        state->isListed = state->isRunning();
        return !state->isListed;
    });
}

// Ties step() to the Tweens phase of the frame. It is defined after the list, which is therefore
// constructed first.
const frame::Hook stepHook{frame::Phase::Tweens, step};

void run(const std::shared_ptr<State>& state, bool backwards) {
    const bool wasRunning = state->isRunning();
    state->play = backwards ? State::Play::Backwards : State::Play::Forwards;
    // Turning a moving tween around changes only its direction; it loses no frame to playedAt.
    if (wasRunning) return;
    state->playedAt = frame::count();
    if (!std::exchange(state->isListed, true)) running.push_back(state);
}

// Starts it before the caller has set delay, easing or loops. That works because it doesn't move
// until the next frame, when the chained calls on the handle have long been made.
std::shared_ptr<State> started(std::shared_ptr<State> state, float seconds) {
    state->duration = std::max(0.0f, seconds);
    run(state, false);
    return state;
}

}

void State::show(double passesDone, double rest) {
    float progress = static_cast<float>(rest);
    // With Yoyo the odd passes run the other way. The flip comes before the easing, so the way
    // back retraces the same curve.
    if (loopKind == LoopKind::Yoyo && std::fmod(passesDone, 2) == 1) progress = 1 - progress;
    progress = curve.keys.empty() ? eased(ease, progress) : curve.evaluate(progress);
    // The flip for from() comes after the easing, so the motion keeps its chosen ease but goes
    // from the given value to the one that was read.
    apply(isFrom ? 1 - progress : progress);
}

void State::show(bool isBackwards) {
    const double all =
        loops < 0 && duration > 0 ? std::numeric_limits<double>::infinity() : std::max(1, loops);
    // Without a duration there is nothing to divide by: forwards counts as all passes done,
    // backwards as none.
    const double passes = duration > 0 ? std::max(0.0, time - delay) / duration : isBackwards ? 0 : all;
    // The cap makes the very end count as the last pass in full, not as the start of one more.
    // With duration 2 and 3 loops, time 6 gives passes 3, pass 2 and a rest of 1, while time 4
    // gives pass 2 and a rest of 0.
    const double before = std::exchange(pass, std::min(std::floor(passes), all - 1));
    if (pass > before && loopKind == LoopKind::Restart) startNextPass();
    show(pass, passes - pass);
}

// Moves to a time, not by an amount, and works on resting tweens too; complete() and sequences
// rely on that. A finished one stays as it is until it is rewound or run back.
void State::advance(double to) {
    const double end = length();
    time = std::min(to, end);
    if (time < delay || play == Play::Done) return;
    // The starting value is read only here, once the delay is over, so whatever moved the target
    // during the delay is taken into account.
    beginOnce();
    if (!std::exchange(isStarted, true)) fire(onStart);
    show(false);
    fire(onUpdate);
    if (time < end) return;
    // Set before the callback, which thus finds the tween finished and can restart it or send it
    // back.
    play = Play::Done;
    fire(onComplete);
}

void State::retreat(double to) {
    time = std::max(0.0, to);
    // A sequence runs its finished parts back through here. Were they still Done, advance() would
    // refuse them the next time forwards.
    if (play == Play::Done) play = Play::Resting;
    if (isBegun) show(true);
    if (isStarted) fire(onUpdate);
    // The way back ends where the delay would begin; the delay itself isn't waited out. Clearing
    // isStarted lets onStart fire again on the next run.
    if (time > delay) return;
    isStarted = false;
    halt();
    time = 0;
}

// Keeps isBegun, so the target goes back to the value read the first time and a new run starts
// from that one. A tween that never began has changed nothing and has nothing to restore.
void State::rewind() {
    play = Play::Resting;
    isStarted = false;
    time = pass = 0;
    if (isBegun && isAlive()) returnToStart();
}

void State::retime(double newDelay, double newDuration) {
    if (play == Play::Done) {
        delay = newDelay, duration = newDuration;
        time = length();
        return;
    }
    // Keeps the passes done, not the seconds: time 3 with delay 1 and duration 2 is one pass, so
    // with delay 0 and duration 4 the time becomes 4. A time still within the delay stays as it
    // is.
    if (time > delay) time = newDelay + (duration > 0 ? (time - delay) / duration * newDuration : 0);
    delay = newDelay, duration = newDuration;
}

// ---------------------------------------------------------------- handles

TweenHandle& TweenHandle::delay(float seconds) {
    if (state_) state_->retime(std::max(0.0f, seconds), state_->duration);
    return *this;
}
TweenHandle& TweenHandle::duration(float seconds) {
    if (state_) state_->retime(state_->delay, std::max(0.0f, seconds));
    return *this;
}
TweenHandle& TweenHandle::ease(Ease ease) {
    // The curve has to go, since show() prefers a curve that has keys to the ease.
    if (state_) state_->ease = ease, state_->curve.keys.clear();
    return *this;
}
TweenHandle& TweenHandle::ease(Curve curve) {
    if (state_) state_->curve = std::move(curve);
    return *this;
}
TweenHandle& TweenHandle::loops(int count, LoopKind kind) {
    if (state_) state_->loops = count, state_->loopKind = kind;
    return *this;
}
// Makes the tween run from its given value to the present one. The present value is read now and
// not after the delay, and the target jumps at once: at 0 with a tween to 10, it is put at 10 and
// then moves to 0. A second call does nothing, as it would read the value just set.
TweenHandle& TweenHandle::from() {
    // The copy keeps the state alive should a setter cancel this handle.
    const std::shared_ptr<State> state = state_;
    if (!state || state->isFrom || !state->isAlive()) return *this;
    state->isFrom = true;
    state->beginOnce();
    state->returnToStart();
    return *this;
}
TweenHandle& TweenHandle::id(const Object* object) {
    if (state_) state_->owner = object, state_->ownerId = object ? object->id() : 0;
    return *this;
}
TweenHandle& TweenHandle::id(std::string_view text) {
    if (state_) state_->text = text;
    return *this;
}
TweenHandle& TweenHandle::onStart(const Callback& callback) {
    if (state_) state_->onStart += callback;
    return *this;
}
TweenHandle& TweenHandle::onUpdate(const Callback& callback) {
    if (state_) state_->onUpdate += callback;
    return *this;
}
TweenHandle& TweenHandle::onComplete(const Callback& callback) {
    if (state_) state_->onComplete += callback;
    return *this;
}

void TweenHandle::play() {
    // A finished tween needs restart() or playBackwards() to move again.
    if (state_ && state_->play != State::Play::Done) run(state_, false);
}
void TweenHandle::playBackwards() {
    if (!state_) return;
    if (state_->time > 0)
        run(state_, true);
    else
        state_->halt(); // it stands at its beginning
}
void TweenHandle::pause() {
    if (state_) state_->halt();
}
void TweenHandle::rewind() {
    if (const std::shared_ptr<State> state = state_) state->rewind(); // a setter may cancel it
}
// rewind() leaves the tween resting, so play() counts as a fresh start and it moves from the next
// frame on.
void TweenHandle::restart() {
    rewind();
    play();
}
void TweenHandle::complete() {
    if (!state_ || state_->play == State::Play::Done || !state_->isAlive()) return;
    const std::shared_ptr<State> state = state_;
    // Halted first, so an endless tween, which has no end to jump to, simply stops where it is.
    // For others advance() then shows the end and fires the callbacks still due.
    state->halt();
    const double end = state->length();
    if (std::isfinite(end)) guarded("tween", [&] { state->advance(end); });
}
// The halt matters to those who share the state: without it the list would go on moving the tween.
// The target stays where it is and onComplete doesn't fire.
void TweenHandle::cancel() {
    if (state_) state_->halt();
    state_ = nullptr;
}

bool TweenHandle::isPlaying() const {
    return state_ && state_->isRunning() && state_->isAlive();
}
float TweenHandle::duration() const {
    return state_ ? static_cast<float>(state_->duration) : 0;
}

// ---------------------------------------------------------------- kinds

namespace {

// Moves one property from the value found at the start to a given one. The getter and setter are
// plain function pointers, so they can't capture anything and get the target handed in.
template <class Target, class T> struct Motion final : State {
    using Get = T (*)(Target&);
    using Set = void (*)(Target&, T);

    Motion(Target& target, T last, Get get, Set set) : target(&target), last(last), get(get), set(set) {}
    bool isAlive() const override { return target.get() != nullptr; }
    void begin() override { first = get(*target); }
    void apply(float progress) override {
        if constexpr (std::is_same_v<T, Quaternion>)
            set(*target, slerpUnclamped(first, last, progress));
        else
            set(*target, progress == 1 ? last : lerpUnclamped(first, last, progress));
    }

    Ref<Target> target;
    T first{}, last;
    Get get;
    Set set;
};

// Target is deduced from the first argument alone. The types of the getter and setter take no part
// in that, which lets lambdas without captures convert to them.
template <class T, class Target>
TweenHandle motion(Target& target, std::type_identity_t<T> last, float seconds,
                   typename Motion<Target, T>::Get get, typename Motion<Target, T>::Set set) {
    return TweenHandle(started(std::make_shared<Motion<Target, T>>(target, last, get, set), seconds));
}

// Scales the angles instead of interpolating between two rotations, so turns beyond a half round
// work: by 720 degrees, a progress of 0.25 stands at 180 and 0.5 at one full round.
struct Turn final : State {
    Turn(SceneObject& target, Vector3 by) : target(&target), by(by) {}
    bool isAlive() const override { return target.get() != nullptr; }
    void begin() override { first = target->localRotation(); }
    void apply(float progress) override {
        target->setLocalRotation(first * Quaternion::euler(by * progress));
    }

    Ref<SceneObject> target;
    Quaternion first;
    Vector3 by;
};

struct ValueTween final : State {
    ValueTween(float first, float last, Delegate<void(float)> setter)
        : first(first), last(last), setter(std::move(setter)) {}
    // With no target to watch, it lives as long as the owner given through id(), or without limit
    // if none was given.
    bool isAlive() const override { return setter && !isOwnerGone(); }
    void apply(float progress) override {
        setter(progress == 1 ? last : lerpUnclamped(first, last, progress));
    }

    float first, last;
    Delegate<void(float)> setter;
};

// Goes in a line to its goal with an arc on top for each hop. The ease is linear so that all hops
// take the same time, unless the caller sets another.
struct Jump final : State {
    Jump(SceneObject& target, Vector3 last, float height, int count)
        : target(&target), last(last), height(height), count(std::max(1, count)) {
        ease = Ease::Linear;
    }
    bool isAlive() const override { return target.get() != nullptr; }
    void begin() override { first = target->position(); }
    void apply(float progress) override {
        const float arc = repeat(progress * static_cast<float>(count), 1);
        // 4 * arc * (1 - arc) is 0 at both ends of a hop and 1 in its middle. With 2 hops,
        // progress 0.25 gives arc 0.5 and the full height, and progress 0.5 touches down between
        // them.
        target->setPosition(lerpUnclamped(first, last, progress) +
                            Vector3{0, height * 4 * arc * (1 - arc), 0});
    }

    Ref<SceneObject> target;
    Vector3 first, last;
    float height;
    int count;
};

// Swings about the place, rotation or scale found at the start and fades out to it, so the target
// ends where it was.
struct Shake final : State {
    enum What : uint8_t { Position, Rotation, Scale };

    Shake(SceneObject& target, What what, Vector3 strength, int vibrato, float randomness)
        : target(&target), strength(strength), randomness(randomness), vibrato(vibrato), what(what) {
        // A running number gives each shake its own pattern.
        static uint32_t shakes = 0;
        seed = ++shakes;
        ease = Ease::Linear;
    }
    bool isAlive() const override { return target.get() != nullptr; }
    void begin() override {
        rest = what == Position ? target->localPosition() : target->localScale();
        restRotation = target->localRotation();
    }
    void apply(float progress) override {
        const Vector3 offset = offsetAt(progress);
        if (what == Position)
            target->setLocalPosition(rest + offset);
        else if (what == Scale)
            target->setLocalScale(rest + offset);
        else
            target->setLocalRotation(restRotation * Quaternion::euler(offset));
    }

    Vector3 offsetAt(float progress) const {
        // vibrato is swings per second: 10 over 0.5 seconds makes 5. At progress 0.5 the place is
        // then 2.5, halfway between turning points 2 and 3, and the fade halves the offset. At
        // least 2 are needed, since the first and last points are zero.
        const int swings = std::max(2, roundToInt(vibrato * duration));
        const float place = progress * static_cast<float>(swings);
        const int before = floorToInt(place);
        return lerp(swing(before, swings), swing(before + 1, swings),
                    smoothStep(0, 1, place - static_cast<float>(before))) *
               (1 - progress);
    }
    // Where a swing turns back. It draws nothing from the shared random source, so that runs stay the same.
    Vector3 swing(int index, int swings) const {
        if (index <= 0 || index >= swings) return {};
        Vector3 result;
        for (int axis = 0; axis < 3; ++axis) {
            uint32_t mixed =
                (seed * 4096 + static_cast<uint32_t>(index) * 3 + static_cast<uint32_t>(axis)) * 2654435761u;
            mixed ^= mixed >> 15, mixed *= 2246822519u, mixed ^= mixed >> 13;
            // The top 24 bits become a number from -1 up to 1, then an angle within randomness
            // degrees. Its cosine weakens the swing: 0 keeps full strength, 90 allows anything
            // from none to full. Odd and even points lie on opposite sides.
            const float turn = (static_cast<float>(mixed >> 8) / 8388608.0f - 1) * randomness;
            result[axis] = strength[axis] * std::cos(turn * degreesToRadians) * (index % 2 ? 1.0f : -1.0f);
        }
        return result;
    }

    Ref<SceneObject> target;
    Vector3 strength, rest;
    Quaternion restRotation;
    float randomness;
    int vibrato;
    uint32_t seed = 0;
    What what;
};

TweenHandle shake(SceneObject& target, Shake::What what, float seconds, Vector3 strength, int vibrato,
                  float randomness) {
    return TweenHandle(
        started(std::make_shared<Shake>(target, what, strength, vibrato, randomness), seconds));
}

// Plays steps along one time line. Its duration is also the place where the next step goes, so it
// grows as steps are added.
struct Sequence final : State {
    struct Step {
        double at = 0;
        std::shared_ptr<State> tween; // none for a call
        Callback call;
        bool isCalled = false;
    };

    Sequence() { ease = Ease::Linear; }
    // A target that is gone ends it, unless its part is over.
    bool isAlive() const override {
        return std::all_of(steps.begin(), steps.end(), [](const Step& each) {
            return !each.tween || each.tween->play == Play::Done || each.tween->isAlive();
        });
    }
    void apply(float progress) override {
        const double now = progress * duration;
        // Only the direction of the time matters here, so playing backwards and the odd passes of
        // a Yoyo take the same path. Going back visits the steps in reverse: where two parts move
        // the same property, the earlier one has the last word.
        if (now >= last)
            for (Step& each : steps) forward(each, now);
        else
            for (size_t i = steps.size(); i-- > 0;) backward(steps[i], now);
        last = now;
    }
    void forward(Step& each, double now) {
        if (now < each.at) return;
        if (each.tween) {
            if (each.tween->play == Play::Done || !each.tween->isAlive()) return;
            each.tween->advance(now - each.at);
        } else if (!std::exchange(each.isCalled, true)) {
            // Called once per crossing; backward() clears the flag when the time falls below the
            // step again.
            fire(each.call);
        }
    }
    static void backward(Step& each, double now) {
        if (now < each.at) each.isCalled = false;
        if (!each.tween || each.tween->time <= 0 || !each.tween->isAlive()) return;
        // A part that ended early holds its end until the time comes back to it. With length 1 at
        // 2, now 3.5 gives min(1, 1.5) = 1 and now 2.4 gives 0.4.
        each.tween->retreat(std::min(each.tween->time, now - each.at));
    }
    void returnToStart() override {
        for (size_t i = steps.size(); i-- > 0;) {
            steps[i].isCalled = false;
            if (steps[i].tween) steps[i].tween->rewind();
        }
        last = 0;
    }
    // A frame can jump past the end of a pass. With duration 2, going from 1.9 to 2.1 first plays
    // the rest up to 2, so no call or final value is skipped, then sets all back; show() goes on
    // to 0.1.
    void startNextPass() override {
        apply(1);
        returnToStart();
    }

    std::vector<Step> steps;
    double last = 0;
};

}

// ---------------------------------------------------------------- sequences

TweenSequence& TweenSequence::then(const TweenHandle& tween) {
    if (!state_) return *this;
    auto& self = static_cast<Sequence&>(*state_);
    const std::shared_ptr<State>& part = tween.state_;
    if (!part || part == state_) return *this;
    // From here on only the sequence may move it; left running, step() would move it as well.
    part->halt();
    // An endless part would put everything after it at infinity.
    if (part->loops < 0) part->loops = 1;
    self.steps.push_back({self.duration, part, {}, false});
    self.duration += part->length();
    return *this;
}

TweenSequence& TweenSequence::together(const TweenHandle& tween) {
    if (!state_) return *this;
    auto& self = static_cast<Sequence&>(*state_);
    const double end = self.duration;
    // Steps back to the start of the latest tween, passing over calls, and lets then() add there.
    // After a part of 2 seconds at 0, one of 1 second also goes to 0; the duration drops to 0,
    // grows to 1 and is put back to 2.
    for (size_t i = self.steps.size(); i-- > 0;)
        if (self.steps[i].tween) {
            self.duration = self.steps[i].at;
            break;
        }
    then(tween);
    self.duration = std::max(self.duration, end);
    return *this;
}

TweenSequence& TweenSequence::wait(float seconds) {
    if (state_) state_->duration += std::max(0.0f, seconds);
    return *this;
}

TweenSequence& TweenSequence::call(const Callback& callback) {
    if (!state_) return *this;
    auto& self = static_cast<Sequence&>(*state_);
    self.steps.push_back({self.duration, nullptr, callback, false});
    return *this;
}

// ---------------------------------------------------------------- making them

namespace tween {

TweenHandle position(SceneObject& target, Vector3 to, float seconds) {
    return motion<Vector3>(
        target, to, seconds, [](SceneObject& o) { return o.position(); },
        [](SceneObject& o, Vector3 v) { o.setPosition(v); });
}
TweenHandle positionX(SceneObject& target, float to, float seconds) {
    return motion<float>(
        target, to, seconds, [](SceneObject& o) { return o.position().x; },
        [](SceneObject& o, float x) {
            // Reads the other two axes afresh at each step, so other tweens or code can move them
            // meanwhile.
            const Vector3 now = o.position();
            o.setPosition({x, now.y, now.z});
        });
}
TweenHandle localPosition(SceneObject& target, Vector3 to, float seconds) {
    return motion<Vector3>(
        target, to, seconds, [](SceneObject& o) { return o.localPosition(); },
        [](SceneObject& o, Vector3 v) { o.setLocalPosition(v); });
}
TweenHandle localPositionX(SceneObject& target, float to, float seconds) {
    return motion<float>(
        target, to, seconds, [](SceneObject& o) { return o.localPosition().x; },
        [](SceneObject& o, float x) {
            const Vector3 now = o.localPosition();
            o.setLocalPosition({x, now.y, now.z});
        });
}
TweenHandle anchoredPosition(SceneObject& target, Vector2 to, float seconds) {
    return motion<Vector2>(
        target, to, seconds, [](SceneObject& o) { return o.anchoredPosition(); },
        [](SceneObject& o, Vector2 v) { o.setAnchoredPosition(v); });
}
TweenHandle anchoredPosition3D(SceneObject& target, Vector3 to, float seconds) {
    return motion<Vector3>(
        target, to, seconds,
        [](SceneObject& o) {
            return Vector3(o.anchoredPosition().x, o.anchoredPosition().y, o.localPosition().z);
        },
        [](SceneObject& o, Vector3 v) {
            o.setAnchoredPosition(v.xy());
            // Read after the anchored position is set, so that its effect on x and y is kept and
            // only z is replaced.
            const Vector3 now = o.localPosition();
            o.setLocalPosition({now.x, now.y, v.z});
        });
}
TweenHandle rotation(SceneObject& target, Vector3 to, float seconds) {
    return motion<Quaternion>(
        target, Quaternion::euler(to), seconds, [](SceneObject& o) { return o.rotation(); },
        [](SceneObject& o, Quaternion q) { o.setRotation(q); });
}
TweenHandle localRotation(SceneObject& target, Vector3 to, float seconds) {
    return motion<Quaternion>(
        target, Quaternion::euler(to), seconds, [](SceneObject& o) { return o.localRotation(); },
        [](SceneObject& o, Quaternion q) { o.setLocalRotation(q); });
}
TweenHandle turn(SceneObject& target, Vector3 by, float seconds) {
    return TweenHandle(started(std::make_shared<Turn>(target, by), seconds));
}
TweenHandle scale(SceneObject& target, Vector3 to, float seconds) {
    return motion<Vector3>(
        target, to, seconds, [](SceneObject& o) { return o.localScale(); },
        [](SceneObject& o, Vector3 v) { o.setLocalScale(v); });
}
TweenHandle scale(SceneObject& target, float to, float seconds) {
    return scale(target, Vector3{to, to, to}, seconds);
}
TweenHandle size(SceneObject& target, Vector2 to, float seconds) {
    return motion<Vector2>(
        target, to, seconds, [](SceneObject& o) { return o.rect().size(); },
        [](SceneObject& o, Vector2 v) { o.setSize(v); });
}
TweenHandle color(Tintable& target, Color to, float seconds) {
    return motion<Color>(
        target, to, seconds, [](Tintable& t) { return t.tint(); },
        [](Tintable& t, Color c) { t.setTint(c); });
}
TweenHandle alpha(Tintable& target, float to, float seconds) {
    // Touches alpha alone, so a change of the colour's other parts during the fade isn't undone.
    return motion<float>(
        target, to, seconds, [](Tintable& t) { return t.tint().a; },
        [](Tintable& t, float a) { t.setTint(t.tint().withAlpha(a)); });
}
TweenHandle value(float from, float to, float seconds, const Delegate<void(float)>& setter) {
    return TweenHandle(started(std::make_shared<ValueTween>(from, to, setter), seconds));
}

TweenHandle shakePosition(SceneObject& target, float seconds, Vector3 strength, int vibrato,
                          float randomness) {
    return shake(target, Shake::Position, seconds, strength, vibrato, randomness);
}
TweenHandle shakeRotation(SceneObject& target, float seconds, Vector3 strength, int vibrato,
                          float randomness) {
    return shake(target, Shake::Rotation, seconds, strength, vibrato, randomness);
}
TweenHandle shakeScale(SceneObject& target, float seconds, Vector3 strength, int vibrato, float randomness) {
    return shake(target, Shake::Scale, seconds, strength, vibrato, randomness);
}
TweenHandle jump(SceneObject& target, Vector3 to, float height, int count, float seconds) {
    return TweenHandle(started(std::make_shared<Jump>(target, to, height, count), seconds));
}

TweenSequence sequence() {
    // Starts with no duration and already running; fill it in the same frame, before step() first
    // moves it.
    return TweenSequence(started(std::make_shared<Sequence>(), 0));
}

void pause(const Object* id) {
    if (!id) return;
    // Halting leaves the list itself unchanged, so the walk is safe; step() drops the halted ones
    // later. Parts of a sequence rest anyway, so the id has to be on the sequence to stop it.
    for (const std::shared_ptr<State>& state : running)
        if (state->ownerId == id->id()) state->halt();
}
void pause(std::string_view id) {
    // An empty id would match all tweens that were given no text.
    if (id.empty()) return;
    for (const std::shared_ptr<State>& state : running)
        if (state->text == id) state->halt();
}

}

}
