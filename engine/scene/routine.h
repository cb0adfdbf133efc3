#pragma once

#include <coroutine>
#include <cstdint>
#include <exception>
#include <memory>
#include <utility>

namespace engine {

class Component;

struct RoutineHandle {
    uint64_t id = 0;

    bool isRunning() const;
    void stop() const;
};

// Something that ends later, off the frame: a load, a download.
struct Pending {
    bool isDone = false;
};

// What a routine waits for.
struct Wait {
    enum Kind : uint8_t { NextFrame, Seconds, EndOfFrame, OtherRoutine, Load };
    Kind kind = NextFrame;
    double seconds = 0;
    RoutineHandle routine;
    std::shared_ptr<Pending> pending;
};

// Work spread over frames, run by a component:
//     Routine Door::Open(float speed) {
//         while (angle < 90) { angle += speed; co_await nextFrame(); }
//     }
//     startRoutine(Open(3));
// Take arguments by value. `co_await` stands alone or fills a variable, never inside a condition.
class Routine {
public:
    struct promise_type {
        Wait wait;
        Component* owner = nullptr;
        std::exception_ptr error;

        Routine get_return_object() {
            return Routine(std::coroutine_handle<promise_type>::from_promise(*this));
        }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { error = std::current_exception(); }
    };
    using Handle = std::coroutine_handle<promise_type>;

    Routine() = default;
    explicit Routine(Handle handle) : handle_(handle) {}
    Routine(Routine&& other) noexcept : handle_(std::exchange(other.handle_, nullptr)) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(handle_, other.handle_);
        return *this;
    }
    ~Routine() {
        if (handle_) handle_.destroy();
    }
    Handle handle() const { return handle_; }

private:
    Handle handle_;
};

struct WaitAwaiter {
    Wait wait;
    bool await_ready() const noexcept { return false; }
    void await_suspend(Routine::Handle handle) noexcept { handle.promise().wait = std::move(wait); }
    void await_resume() const noexcept {}
};

struct RoutineAwaiter {
    Routine routine;
    bool await_ready() const noexcept { return false; }
    bool await_suspend(Routine::Handle handle);
    void await_resume() const noexcept {}
};

inline WaitAwaiter operator co_await(Wait wait) {
    return {std::move(wait)};
}
// Starts it on the same component and goes on when it has ended.
inline RoutineAwaiter operator co_await(Routine routine) {
    return {std::move(routine)};
}

inline Wait nextFrame() {
    return {};
}
// Scaled; 0 or less waits for the next frame.
inline Wait seconds(double s) {
    return {s > 0 ? Wait::Seconds : Wait::NextFrame, s, {}, {}};
}
// After rendering.
inline Wait endOfFrame() {
    return {Wait::EndOfFrame, 0, {}, {}};
}
inline Wait endOf(RoutineHandle routine) {
    return {Wait::OtherRoutine, 0, routine, {}};
}
inline Wait endOf(std::shared_ptr<Pending> pending) {
    return {Wait::Load, 0, {}, std::move(pending)};
}

}
