/*
 * Runs coroutines and delayed calls for components. launch lists a routine and steps it at once to
 * its first wait; later runRoutines, called at three moments of a frame, resumes those whose wait
 * is over. Stopping only marks an entry, and runRoutines erases the marked ones at its end, so no
 * loop loses entries under its feet. Timed calls stand apart in a set sorted by due time, which
 * runTimedCalls works off from the front.
 */
#include "engine/scene/routine.h"

#include "engine/base/log.h"
#include "engine/scene/frame.h"
#include "engine/scene/world.h"

#include <algorithm>
#include <cassert>
#include <set>

namespace engine {
namespace {

struct Running {
    uint64_t id;
    std::string name;
    Ref<Component> owner;
    Routine routine;
    uint64_t awaitedBy = 0; // the routine that began this one and waits for its end
    int64_t since = 0;      // the frame in which its present wait began
    double until = 0;
    // Began to wait after the animators had run: it goes on after them too, so that they see what it set.
    bool isAfterAnimators = false;
    bool isStopped = false, isStepping = false;
};

struct TimedCall {
    double due;
    // Breaks ties by the order of asking. Without it the set would take two calls due at the same
    // time for one and drop the second.
    uint64_t order;
    Ref<Component> target;
    std::string method;
    float period;

    bool operator<(const TimedCall& other) const {
        return due != other.due ? due < other.due : order < other.order;
    }
    // An empty name fits any method.
    bool is(const Component& component, std::string_view name) const {
        return target.id() == component.id() && (name.empty() || method == name);
    }
};

// Held by pointer, so that an entry stays where it is when a routine starts another and the vector
// grows.
std::vector<std::shared_ptr<Running>> routines;
std::set<TimedCall> calls; // the next one first
uint64_t nextId = 1, nextCall = 1;
int64_t lastAnimators = -1; // the frame in which the animators last ran

// A stopped routine counts as gone at once, though its entry may still be listed.
Running* find(uint64_t id) {
    for (const auto& running : routines)
        if (running->id == id && !running->isStopped) return running.get();
    return nullptr;
}

void step(const std::shared_ptr<Running>& running) {
    Routine::Handle handle = running->routine.handle();
    // Keeps the entry from being erased while the coroutine runs, since only a suspended one may
    // be destroyed.
    running->isStepping = true;
    {
        const costs::Scope cost(handle.promise().owner->classOf().name);
        handle.resume();
    }
    running->isStepping = false;
    if (handle.done()) {
        running->isStopped = true;
        // An exception ends the coroutine, which leaves the error in its promise. It is thrown
        // again inside guarded, under the routine's name if it has one.
        if (const std::exception_ptr error = handle.promise().error) {
            guarded(running->name.empty() ? "routine" : running->name,
                    [&] { std::rethrow_exception(error); });
        }
        return;
    }
    running->since = frame::count();
    running->until = frame::now() + handle.promise().wait.seconds;
    running->isAfterAnimators = lastAnimators == frame::count();
}

// Waits for the end of the frame or for another routine can end in the frame they began in; the
// others need a later frame. A nextFrame begun in frame 10 before the animators is over in frame
// 11, before the animators.
bool isReady(const Running& running, Moment moment) {
    const Wait& wait = running.routine.handle().promise().wait;
    if (wait.kind == Wait::EndOfFrame) return moment == Moment::EndOfFrame;
    if (wait.kind == Wait::OtherRoutine) return !wait.routine.isRunning();
    if (moment == Moment::EndOfFrame || running.since >= frame::count()) return false;
    // Holds for one frame only. A wait begun after the animators of frame 10 is tested after them
    // in frame 11; if its seconds aren't over by then, it is tested before them from frame 12 on.
    const bool isLate = running.isAfterAnimators && running.since + 1 == frame::count();
    if (isLate != (moment == Moment::AfterAnimators)) return false;
    switch (wait.kind) {
    case Wait::Seconds:
        return frame::now() >= running.until;
    case Wait::Load:
        // Without a Pending there is nothing to wait for.
        return !wait.pending || wait.pending->isDone;
    default:
        return true;
    }
}

// Those that are just stepping end at their next wait. What a stopped one awaits ends with it.
template <class Test> void stopWhere(Test&& test) {
    // The second loop carries a stop down a whole chain in one pass: if 1 awaits 2 and 2 awaits 3,
    // stopping 1 marks 2, and that marks 3.
    for (const auto& running : routines)
        if (!running->isStopped && test(*running)) running->isStopped = true;
    // An inner routine stands behind the one that began it.
    for (const auto& running : routines)
        if (running->awaitedBy && !find(running->awaitedBy)) running->isStopped = true;
}

RoutineHandle launch(Component& owner, Routine routine, std::string_view name, uint64_t awaitedBy = 0) {
    // An empty handle has id 0, which no routine gets since ids begin at 1. It never counts as
    // running, so waiting for it is over at once.
    if (!routine.handle()) return {};
    if (!owner.hasObject() || !owner.object().isActive()) {
        logError("Routine " + std::string(name) + " of " + owner.classOf().name + " not started: " +
                 (owner.hasObject() ? "\"" + owner.object().path() + "\" is inactive" : "it has no object"));
        return {};
    }
    auto running = std::make_shared<Running>();
    running->id = nextId++;
    running->name = name;
    running->owner = &owner;
    running->awaitedBy = awaitedBy;
    running->routine = std::move(routine);
    running->routine.handle().promise().owner = &owner;
    // Listed before its first step, because a co_await on another routine within that step looks
    // up its own entry here.
    routines.push_back(running);
    step(running);
    return {running->id};
}

}

bool RoutineHandle::isRunning() const {
    return find(id) != nullptr;
}

void RoutineHandle::stop() const {
    stopWhere([this](const Running& running) { return running.id == id; });
}

// True leaves the outer routine suspended, false lets it go straight on. The latter happens when
// the inner one has ended within its first step, or couldn't start, so no frame is lost.
bool RoutineAwaiter::await_suspend(Routine::Handle handle) {
    const auto outer = std::find_if(routines.begin(), routines.end(), [handle](const auto& running) {
        return running->routine.handle() == handle;
    });
    assert(outer != routines.end() && "a routine is started by its component");
    // Only the id is kept: launch adds to the list, after which the iterator may be invalid.
    const RoutineHandle self{(*outer)->id};
    // One that was stopped waits here for its end, also when the inner one did it.
    if (!self.isRunning()) return true;
    const RoutineHandle inner = launch(*handle.promise().owner, std::move(routine), {}, self.id);
    handle.promise().wait = endOf(inner);
    return inner.isRunning() || !self.isRunning();
}

RoutineHandle Component::startRoutine(Routine routine, std::string_view name) {
    return launch(*this, std::move(routine), name);
}

RoutineHandle Component::startRoutine(std::string_view name, const Value& argument) {
    const Class& type = classOf();
    uint32_t offset = 0;
    const Member* method = type.findMethod(name, argument, offset);
    if (!method || !method->isRoutine) {
        logError(std::string(type.name) + " has no routine " + std::string(name));
        return {};
    }
    Routine routine;
    char* self = static_cast<char*>(type.fromObject(this)) + offset;
    // A None argument calls the method without arguments. A coroutine made here stays suspended at
    // its very start until launch steps it.
    method->call(self, &argument, argument.isNone() ? 0 : 1, &routine);
    return launch(*this, std::move(routine), name);
}

void Component::stopRoutines(std::string_view name) {
    stopWhere([&](const Running& running) {
        return running.owner.id() == id() && (name.empty() || running.name == name);
    });
}

void runRoutines(Moment moment) {
    if (moment == Moment::AfterAnimators) lastAnimators = frame::count();
    const size_t count = routines.size(); // those started meanwhile have just had their step
    for (size_t i = 0; i < count; ++i) {
        const std::shared_ptr<Running> running = routines[i];
        if (!running->owner) running->isStopped = true;
        if (!running->isStopped && isReady(*running, moment)) step(running);
    }
    // Who waited for the end of one of these goes on in the same frame.
    for (size_t i = count; i-- > 0;) {
        // Going backwards reaches an inner routine before the one that awaits it: when 3 has
        // ended, 2 goes on, and if that ends too, 1 follows in the same pass.
        const std::shared_ptr<Running> running = routines[i];
        const bool isWaiting = running->routine.handle().promise().wait.kind == Wait::OtherRoutine;
        if (!running->isStopped && isWaiting && isReady(*running, moment)) step(running);
    }
    std::erase_if(routines, [](const auto& running) { return running->isStopped && !running->isStepping; });
}

void endRoutinesOf(const SceneObject& object) {
    stopWhere([&](const Running& running) { return running.owner && &running.owner->object() == &object; });
}

void endCallsAndRoutinesOf(const Component& component) {
    stopWhere([&](const Running& running) { return running.owner.id() == component.id(); });
    std::erase_if(calls, [&](const TimedCall& call) { return call.is(component, {}); });
}

void Component::callLater(std::string_view method, float seconds) {
    callRepeating(method, seconds, 0);
}

void Component::callRepeating(std::string_view method, float seconds, float period) {
    // The due time is absolute and scaled, so calls stand still while the time scale is 0. A
    // period of 0 means once.
    calls.insert({frame::now() + std::max(0.0f, seconds), nextCall++, this, std::string(method), period});
}

bool Component::isCallPending(std::string_view method) const {
    return std::any_of(calls.begin(), calls.end(),
                       [&](const TimedCall& call) { return call.is(*this, method); });
}

void Component::cancelCalls(std::string_view method) {
    std::erase_if(calls, [&](const TimedCall& call) { return call.is(*this, method); });
}

void runTimedCalls() {
    // A call made or cancelled meanwhile counts; one made now waits for the next frame.
    const uint64_t limit = nextCall;
    while (!calls.empty() && calls.begin()->due <= frame::now() && calls.begin()->order < limit) {
        // Keys in a set can't be changed in place; taking the node out allows a new due time and a
        // sorted return.
        auto entry = calls.extract(calls.begin());
        const Ref<Component> target = entry.value().target;
        const std::string method = entry.value().method;
        if (entry.value().period > 0) {
            // Counted from the time it was due, not from now, so missed calls are made up for: due
            // at 1.0 with a period of 0.5, a frame at 2.1 calls three times and leaves 2.5.
            entry.value().due += static_cast<double>(entry.value().period);
            // Put back before the method runs, so that the method can cancel its own repetition.
            calls.insert(std::move(entry));
        }
        if (target && !callMethod(*target, method, {}))
            logError(std::string(target->classOf().name) + " has no method " + method);
    }
}

}
