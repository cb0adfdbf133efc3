/*
 * Declares a cover reached through static calls; onWake records the current instance, and that
 * instance holds one callback, replaced by each Show.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace game {

// A cover that says when it goes.
class GameLoading : public Component {
    DESCRIBED(GameLoading)
public:
    static inline Ref<GameLoading> s_instance;

    CallBack_Void m_callBack;

    static void Show(const CallBack_Void& callback);
    static void Hide();

protected:
    void onWake() override { s_instance = this; }
};

}
