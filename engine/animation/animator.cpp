/*
 * Plays an AnimatorController: it keeps the parameter values and a list of playing states, the
 * present one last, and blends them into one pose. evaluate() does the work of a step: it moves
 * the times on, follows at most one transition, drops states that are fully covered, writes the
 * pose and calls events last. values_ and playing_ hold indices and values that fit running_
 * alone, so isReady() rebuilds them when the controller has changed and must come before their
 * use.
 */
#include "engine/animation/animator.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <set>

namespace engine {

DESCRIBE(Animator, AnimationPlayer,
         FIELD_AS("controller", controller_) FIELDS(speed) OVERLOAD(play, void(const std::string&))
             METHODS(playAgain, setTrigger, resetTrigger, rebind, stateName, stateTag, stateLength,
                     normalizedTime))

// ---------------------------------------------------------------- controllers

namespace {
int placeOf(const auto& list, std::string_view name) {
    const auto found =
        std::find_if(list.begin(), list.end(), [name](const auto& each) { return each.name == name; });
    return found == list.end() ? -1 : static_cast<int>(found - list.begin());
}
}

int AnimatorController::findState(std::string_view name) const {
    return placeOf(states, name);
}
int AnimatorController::findParameter(std::string_view name) const {
    return placeOf(parameters, name);
}

std::vector<std::shared_ptr<const Clip>> AnimatorController::clips() const {
    std::vector<std::shared_ptr<const Clip>> result;
    for (const AnimatorState& state : states)
        if (state.clip && std::find(result.begin(), result.end(), state.clip) == result.end())
            result.push_back(state.clip);
    return result;
}

// ---------------------------------------------------------------- parameters

bool Animator::isReady() const {
    if (running_ != controller_) {
        running_ = controller_;
        values_.clear();
        playing_.clear();
        // Values are filled even when there are no states, so parameters can be set and read
        // although the result is false.
        if (running_)
            for (const AnimatorParameter& each : running_->parameters) values_.push_back(each.value);
        if (running_ && !running_->states.empty()) playing_.push_back({running_->start});
    }
    return !playing_.empty();
}

void Animator::setController(std::shared_ptr<AnimatorController> controller) {
    controller_ = std::move(controller);
    rebind();
}

void Animator::rebind() {
    mixer_.reset();
    // Unless controller_ is null too, the next isReady() sees a difference and builds everything
    // anew from the start values.
    running_ = nullptr;
    playing_.clear();
}

int Animator::parameter(std::string_view name) const {
    isReady();
    if (!running_) return -1;
    const int found = running_->findParameter(name);
    static std::set<std::string> said;
    // insert() is reached only for a missing name and succeeds once for each pair of path and
    // name, so a call in every frame gives one warning.
    if (found < 0 && said.insert(str(running_->path(), " ", name)).second)
        logWarning(str("The animator controller ", running_->path(), " has no parameter \"", name, "\""));
    return found;
}

void Animator::set(std::string_view name, float value) {
    if (const int place = parameter(name); place >= 0) values_[static_cast<size_t>(place)] = value;
}

float Animator::get(std::string_view name) const {
    const int place = parameter(name);
    return place < 0 ? 0 : values_[static_cast<size_t>(place)];
}

// ---------------------------------------------------------------- states

const AnimatorState* Animator::state() const {
    return isReady() ? &running_->states[static_cast<size_t>(playing_.back().state)] : nullptr;
}

const std::string& Animator::stateName() const {
    static const std::string none;
    return state() ? state()->name : none;
}
const std::string& Animator::stateTag() const {
    static const std::string none;
    return state() ? state()->tag : none;
}
bool Animator::stateLoops() const {
    return state() && state()->loops;
}

float Animator::speedOf(const AnimatorState& state) const {
    return state.speedParameter < 0 ? state.speed
                                    : state.speed * values_[static_cast<size_t>(state.speedParameter)];
}

namespace {
// A state without clip lasts a second.
float lengthOf(const AnimatorState& state) {
    return state.clip && state.clip->length > 0 ? state.clip->length : 1;
}
}

float Animator::stateLength() const {
    if (!state()) return 0;
    const float speed = std::abs(speedOf(*state()));
    // Half speed makes a clip of 2 seconds last 4; at speed 0 the plain length is given, which
    // avoids a division by zero.
    return speed > 0 ? lengthOf(*state()) / speed : lengthOf(*state());
}

float Animator::normalizedTime() const {
    return state() ? static_cast<float>(playing_.back().time / lengthOf(*state())) : 0;
}

void Animator::enter(int state, float blend, float normalizedTime) {
    // Without a blend the new state has full weight at once, so nothing older would be seen.
    if (blend <= 0) playing_.clear();
    const AnimatorState& next = running_->states[static_cast<size_t>(state)];
    // A state that runs backwards starts at its end, or it would leave its clip with the first
    // step.
    if (normalizedTime == 0 && speedOf(next) < 0) normalizedTime = 1;
    playing_.push_back({state, static_cast<double>(normalizedTime) * lengthOf(next), blend <= 0 ? 1.0f : 0.0f,
                        blend, true, frame::count()});
    // At most four play together; when the oldest goes, pose() gives the remaining weight to the
    // one after it.
    if (playing_.size() > 4) playing_.erase(playing_.begin());
}

void Animator::play(const std::string& name) {
    if (!isIn(name)) play(name, 0);
}

void Animator::play(const std::string& name, float normalizedTime) {
    if (!isReady()) return;
    const int place = running_->findState(name);
    if (place >= 0)
        enter(place, 0, normalizedTime);
    else
        logWarning(str("The animator controller ", running_->path(), " has no state \"", name, "\""));
}

void Animator::playAgain() {
    if (isReady()) enter(playing_.back().state, 0);
}

// ---------------------------------------------------------------- a frame

bool Animator::follow(const std::vector<AnimatorTransition>& transitions, bool isFromAny) {
    // Measures the part already played: running backwards at normalised time 0.3, 0.7 is done.
    const float time = speedOf(*state()) < 0 ? 1 - normalizedTime() : normalizedTime();
    for (const AnimatorTransition& transition : transitions) {
        if (transition.after > 0 && time < transition.after) continue;
        const auto holds = [this](const AnimatorCondition& condition) {
            return condition.holds(values_[static_cast<size_t>(condition.parameter)]);
        };
        if (!std::all_of(transition.when.begin(), transition.when.end(), holds)) continue;
        // Triggers are taken even if the transition is then passed over below, and later
        // transitions in the list see them as 0.
        for (const AnimatorCondition& condition : transition.when)
            if (running_->parameters[static_cast<size_t>(condition.parameter)].kind ==
                AnimatorParameter::Trigger)
                values_[static_cast<size_t>(condition.parameter)] = 0;
        // The state that it leads to goes on, unless it says otherwise.
        if (isFromAny && transition.to == playing_.back().state && !transition.isAgain) continue;
        enter(transition.to, transition.blend);
        return true;
    }
    return false;
}

void Animator::pose() {
    float left = 1;
    // From the newest down, each takes its share of what is left and the oldest takes the rest, so
    // the weights add up to 1. Three states with the newer two half blended in get 0.5, 0.25 and
    // 0.25. A state without clip uses up its share but adds nothing.
    for (size_t i = playing_.size(); i-- > 0;) {
        const Playing& each = playing_[i];
        const AnimatorState& state = running_->states[static_cast<size_t>(each.state)];
        const float weight = i == 0 ? left : left * each.blended;
        left -= weight;
        if (state.clip)
            mixer_.add(object(), state.clip,
                       state.clip->placeOf(each.time, state.loops ? WrapMode::Loop : WrapMode::ClampForever),
                       weight);
    }
    mixer_.write(true);
}

void Animator::evaluate(float seconds, bool isFrame) {
    if (!isReady()) return;
    std::vector<ClipEvent> due;
    const auto run = [&](Playing& each, float step) {
        const AnimatorState& state = running_->states[static_cast<size_t>(each.state)];
        const double before = each.time;
        each.time += static_cast<double>(step) * speedOf(state);
        if (state.clip)
            state.clip->collectEvents(before, each.time, std::exchange(each.isBeginning, false),
                                      state.loops ? WrapMode::Loop : WrapMode::ClampForever, due);
        // There is no division by zero: enter() sets blended to 1 at once when blend isn't above
        // 0.
        if (each.blended < 1) each.blended = std::min(1.0f, each.blended + step / each.blend);
    };
    // What was entered in this frame begins with the next one.
    for (Playing& each : playing_)
        run(each, isFrame && each.enteredAt == frame::count() ? 0 : seconds * speed);
    // Transitions from any state go first, and the short circuit lets only one be followed. The
    // step of 0 collects events at the very start of the new state without moving it.
    if (follow(running_->fromAny, true) || follow(state()->transitions, false)) run(playing_.back(), 0);
    while (playing_.size() > 1 && playing_.back().blended >= 1) playing_.erase(playing_.begin());
    pose();
    // Comes last because an event may change or end this component; none of its members are used
    // here afterwards.
    if (!due.empty()) callEvents(due);
}

void Animator::step(float seconds) {
    evaluate(seconds, true);
}
void Animator::advance(float seconds) {
    evaluate(seconds, false);
}

}
