#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include "engine/base/timer.h"

namespace game {

// Runs on the main thread what other threads ask for, one action a frame.
class Handler : public Component {
    DESCRIBED(Handler)
public:
    static Ref<Handler> Instance();
    // From any thread.
    static void ExecuteOnMainThread(const CallBack_Void& action);
    void init() {}
    void Check() {}

protected:
    void onWake() override;
    void onFrame() override;
    void onLateFrame() override;
    void onPaused(bool isPaused) override;
};

struct GHandler {
    // The callback runs on the main thread.
    static engine::Timer WaitForMillSeconds(int64_t timeDelay, const CallBack_Void& callback);
};

}
