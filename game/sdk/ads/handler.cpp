/*
 * Carries work to the main thread: other code queues actions under a mutex, and the component's
 * onFrame takes out one per frame. The component also drives DataHelper's saving.
 */
#include "game/sdk/ads/handler.h"

#include "game/sdk/ads/data_helper.h"

#include <deque>
#include <mutex>

namespace game {

DESCRIBE(Handler, Component)

namespace {

std::mutex mutex;
std::deque<CallBack_Void> executeOnMainThreadQueue;
Ref<Handler> instance;

}

Ref<Handler> Handler::Instance() {
    std::lock_guard lock(mutex);
    if (!instance) instance = &SceneObject::create("Handler__DIVAVIRU").add<Handler>();
    return instance;
}

void Handler::ExecuteOnMainThread(const CallBack_Void& action) {
    std::lock_guard lock(mutex);
    executeOnMainThreadQueue.push_back(action);
}

void Handler::onWake() {
    object().surviveSceneChange();
}

void Handler::onFrame() {
    CallBack_Void action;
    {
        // The action is taken out under the lock but runs after its release, so it may queue
        // further actions without blocking on the mutex.
        std::lock_guard lock(mutex);
        if (executeOnMainThreadQueue.empty()) return;
        action = std::move(executeOnMainThreadQueue.front());
        executeOnMainThreadQueue.pop_front();
    }
    action();
}

void Handler::onLateFrame() {
    DataHelper::saveChanges();
}

void Handler::onPaused(bool) {
    DataHelper::save();
}

engine::Timer GHandler::WaitForMillSeconds(int64_t timeDelay, const CallBack_Void& callback) {
    // Queued actions run only if the component exists, so it is created here.
    Handler::Instance();
    return engine::startTimer(timeDelay, [callback] {
        if (callback) Handler::ExecuteOnMainThread(callback);
    });
}

}
