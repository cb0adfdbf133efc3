#include "engine/base/timer.h"

#include <algorithm>
#include <chrono>
#include <condition_variable>
#include <map>
#include <mutex>
#include <thread>

namespace engine {
namespace {

using Clock = std::chrono::steady_clock;

class Timers {
public:
    ~Timers() {
        {
            std::lock_guard lock(mutex_);
            isEnding_ = true;
        }
        changed_.notify_all();
        if (thread_.joinable()) thread_.join();
    }

    uint64_t start(int64_t milliseconds, Delegate<void()> action) {
        std::lock_guard lock(mutex_);
        const uint64_t id = ++lastId_;
        const auto delay = std::chrono::milliseconds(std::clamp<int64_t>(milliseconds, 0, int64_t{1} << 40));
        waiting_.emplace(std::pair(now() + delay, id), std::move(action));
        if (!isStepped_ && !thread_.joinable()) thread_ = std::thread([this] { run(); });
        changed_.notify_all();
        return id;
    }

    void stop(uint64_t id) {
        std::lock_guard lock(mutex_);
        std::erase_if(waiting_, [id](const auto& entry) { return entry.first.second == id; });
    }

    void useSteps() {
        std::lock_guard lock(mutex_);
        stepped_ = now();
        isStepped_ = true;
    }

    void advance(double seconds) {
        std::unique_lock lock(mutex_);
        const auto end =
            stepped_ + std::chrono::duration_cast<Clock::duration>(std::chrono::duration<double>(seconds));
        while (isStepped_ && !waiting_.empty() && waiting_.begin()->first.first <= end) {
            stepped_ = std::max(stepped_, waiting_.begin()->first.first);
            runFirst(lock);
        }
        stepped_ = end;
    }

private:
    std::mutex mutex_;
    std::condition_variable changed_;
    std::map<std::pair<Clock::time_point, uint64_t>, Delegate<void()>> waiting_;
    std::thread thread_;
    uint64_t lastId_ = 0;
    bool isEnding_ = false, isStepped_ = false;
    Clock::time_point stepped_;

    Clock::time_point now() const { return isStepped_ ? stepped_ : Clock::now(); }

    void runFirst(std::unique_lock<std::mutex>& lock) {
        const Delegate<void()> action = std::move(waiting_.begin()->second);
        waiting_.erase(waiting_.begin());
        lock.unlock();
        action();
        lock.lock();
    }

    void run() {
        std::unique_lock lock(mutex_);
        while (!isEnding_) {
            if (isStepped_ || waiting_.empty())
                changed_.wait(lock);
            else if (const auto next = waiting_.begin()->first.first; next > Clock::now())
                changed_.wait_until(lock, next);
            else
                runFirst(lock);
        }
    }
};

Timers& timers() {
    static Timers all;
    return all;
}

}

void Timer::stop() const {
    timers().stop(id);
}
Timer startTimer(int64_t milliseconds, Delegate<void()> action) {
    return {timers().start(milliseconds, std::move(action))};
}
void useSteppedTimers() {
    timers().useSteps();
}
void advanceTimers(double seconds) {
    timers().advance(seconds);
}

}
