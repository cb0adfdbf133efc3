#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace engine {
class Animator;
}

namespace game {

// Moves the one in the control tower who hands out the deliveries. It stands on "TaskCameraPoint" of the
// hall.
class TavikAnimatorCotroller : public Component {
    DESCRIBED(TavikAnimatorCotroller)
public:
    static inline Ref<TavikAnimatorCotroller> insatance;
    static Ref<TavikAnimatorCotroller> Instance(); // or none

    Ref<engine::Animator> animator;
    CallBack_Void s_callBack; // once the runner is off
    std::vector<std::string> allTriggerNames;

    void playStartGame(const CallBack_Void& callback = {});
    void playEnter();  // and hands out the deliveries, in one of three ways
    void playAction(); // one of three
    bool IsIdle() const;
    bool IsEnterGame() const;
    void ClearAllTrigger();
    void SetInteger(const std::string& name, int32_t value);
    void SetBool(const std::string& name, bool value);
    void ResetTrigger(const std::string& name);

protected:
    void onWake() override;

private:
    Routine doStartGame();
    Routine doEnter();
    Routine doAction(int32_t id);
};

}
