/*
 * Plays named clips by keeping one State per clip and letting a mixer blend the poses of those
 * that play. A step moves times and weights on, writes the mixed pose, ends the states that ran
 * out or faded away, starts the next queued name and calls the clips' events last. States are made
 * from the clip list when first needed, so lookups by name go through states(), while work on
 * playing states uses states_ directly. A successful play or cross-fade drops the queue.
 */
#include "engine/animation/clip_player.h"

#include "engine/base/log.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <utility>

namespace engine {

DESCRIBE(ClipPlayer, AnimationPlayer,
         FIELDS(clips, defaultClip, wrap, autoplay) OVERLOAD(play, bool())
             OVERLOAD(play, bool(const std::string&)) METHODS(queue, sample) OVERLOAD(stop, void())
                 OVERLOAD(stop, void(const std::string&)))

std::deque<ClipPlayer::State>& ClipPlayer::states() {
    // Entries below known_ are not looked at again, so only clips appended since the last call get
    // a state. A null entry is counted but gets none.
    for (; known_ < clips.size(); ++known_) {
        if (!clips[known_]) continue;
        State& state = states_.emplace_back();
        state.clip = clips[known_];
        state.name = state.clip->name();
    }
    return states_;
}

void ClipPlayer::add(std::shared_ptr<Clip> clip, std::string name) {
    if (!clip) return;
    clips.push_back(std::move(clip));
    // The clip just pushed is the last of the list, so states() has put its state at the back.
    // Without a name it keeps the clip's own.
    if (!name.empty()) states().back().name = std::move(name);
}

ClipPlayer::State* ClipPlayer::find(std::string_view name) const {
    // Looking up may append states, hence the cast. Appending to a deque leaves references to its
    // elements valid, so pointers handed out earlier still hold.
    for (State& state : const_cast<ClipPlayer*>(this)->states())
        if (state.name == name) return &state;
    return nullptr;
}

ClipPlayer::State& ClipPlayer::state(std::string_view name) {
    if (State* found = find(name)) return *found;
    throw Missing("\"" + object().path() + "\" has no clip \"" + std::string(name) + "\"");
}

ClipPlayer::State& ClipPlayer::defaultState() {
    // The default clip need not be in the list; it joins on first use. The check goes by name, so
    // a listed clip of the same name is taken instead.
    if (defaultClip && !has(defaultClip->name())) add(defaultClip);
    if (defaultClip) return state(defaultClip->name());
    if (states().empty()) throw Missing("\"" + object().path() + "\" has no clip");
    return states_.front();
}

WrapMode ClipPlayer::wrapOf(const State& state) const {
    if (state.wrap != WrapMode::Default) return state.wrap;
    if (state.clip->wrap != WrapMode::Default) return state.clip->wrap;
    return wrap == WrapMode::Default ? WrapMode::Once : wrap;
}

// ---------------------------------------------------------------- playing

void ClipPlayer::begin(State& state) {
    // A state that plays already keeps its time and weight.
    if (std::exchange(state.isPlaying_, true)) return;
    // Run backwards from 0, a clip would be over at its first step, so it starts at its end: with
    // a length of 2, at 2. Another time set beforehand is kept.
    if (state.speed < 0 && state.time == 0) state.time = state.length();
    state.isBeginning_ = true;
    state.weight_ = 0;
    state.playedAt_ = frame::count();
}

void ClipPlayer::end(State& state) {
    if (!std::exchange(state.isPlaying_, false)) return; // a time set by hand stays
    state.time = state.weight_ = state.goal_ = 0;
}

void ClipPlayer::playOnly(State& state) {
    for (State& other : states_)
        if (&other != &state) end(other);
    begin(state);
    state.weight_ = state.goal_ = 1;
}

bool ClipPlayer::play() {
    if (!defaultClip && states().empty()) return false;
    queue_.clear();
    playOnly(defaultState());
    return true;
}

bool ClipPlayer::play(const std::string& name) {
    State* state = find(name);
    if (!state) return false;
    queue_.clear();
    playOnly(*state);
    return true;
}

bool ClipPlayer::crossFade(const std::string& name, float seconds) {
    State* state = find(name);
    // With nothing to fade from, or no time to do it, this is a plain play(), which also refuses
    // an unknown name without touching what plays.
    if (!state || seconds <= 0 || !isPlaying()) return play(name);
    queue_.clear();
    if (state->isPlaying_ && state->goal_ == 1) return true; // asked for again while it fades in
    begin(*state);
    for (State& other : states_) {
        other.goal_ = &other == state ? 1.0f : 0.0f;
        // The rate is per second: a fade of 0.25 seconds gives 4, which takes a weight from 0 to 1
        // in that time. A state that was fading out turns round at its present weight.
        other.fade_ = 1 / seconds;
    }
    return true;
}

bool ClipPlayer::queue(const std::string& name) {
    if (!isPlaying()) return play(name);
    if (!has(name)) return false;
    queue_.emplace_back(name);
    return true;
}

void ClipPlayer::stop() {
    queue_.clear();
    for (State& state : states_) end(state);
}
void ClipPlayer::stop(const std::string& name) {
    if (State* state = find(name)) end(*state);
}
void ClipPlayer::rewind() {
    for (State& state : states()) state.time = 0;
}
void ClipPlayer::rewind(const std::string& name) {
    if (State* state = find(name)) state->time = 0;
}

bool ClipPlayer::isPlaying() const {
    return const_cast<ClipPlayer*>(this)->playing() != nullptr;
}
bool ClipPlayer::isPlaying(std::string_view name) const {
    const State* state = find(name);
    return state && state->isPlaying_;
}
ClipPlayer::State* ClipPlayer::playing() {
    const auto found =
        std::find_if(states_.begin(), states_.end(), [](const State& s) { return s.isPlaying_; });
    return found == states_.end() ? nullptr : &*found;
}

void ClipPlayer::onEnabled() {
    AnimationPlayer::onEnabled();
    if (autoplay && !isPlaying()) play();
}

// ---------------------------------------------------------------- a frame

void ClipPlayer::sample() {
    for (const State& state : states_)
        if (state.isPlaying_)
            mixer_.add(object(), state.clip, state.clip->placeOf(state.time, wrapOf(state)), state.weight_);
    mixer_.write(false);
}

void ClipPlayer::advance(State& state, float seconds, std::vector<ClipEvent>& due) {
    const double before = state.time;
    state.time += static_cast<double>(seconds) * state.speed;
    // Both ends of the stretch are passed, so events between them are found. The beginning flag is
    // true for one call after begin().
    state.clip->collectEvents(before, state.time, std::exchange(state.isBeginning_, false), wrapOf(state),
                              due);
    state.weight_ = moveTowards(state.weight_, state.goal_, seconds * state.fade_);
}

void ClipPlayer::step(float seconds) {
    std::vector<ClipEvent> due;
    bool isAnyOn = false;
    for (State& state : states_) {
        if (!state.isPlaying_) continue;
        // A state begun in this frame moves by 0, so its starting pose is shown, yet its first
        // events are still collected.
        advance(state, state.playedAt_ == frame::count() ? 0 : seconds, due);
        isAnyOn = true;
    }
    if (!isAnyOn) return;
    // Must come before the loop below, since end() clears time and weight and the last pose would
    // never be written.
    sample();
    for (State& state : states_) {
        if (!state.isPlaying_) continue;
        const bool isOver = wrapOf(state) == WrapMode::Once &&
                            (state.speed < 0 ? state.time <= 0 : state.time >= state.length());
        // With Once and a length of 2, speed 1 ends at 2 and speed -1 at 0. The second case is a
        // finished fade-out.
        if ((isOver && state.speed != 0) || (state.goal_ == 0 && state.weight_ == 0)) end(state);
    }
    if (!queue_.empty() && !isPlaying()) {
        // Copied, because erasing destroys the string in the queue.
        const std::string next = queue_.front();
        queue_.erase(queue_.begin());
        playOnly(state(next));
    }
    if (!due.empty()) callEvents(due);
}

}
