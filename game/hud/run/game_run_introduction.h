#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

#include <utility>

namespace game {

// Explains a kind of run before it goes on.
template <class T> class GameRunIntroduction : public Panel<T> {
public:
    CallBack_Void m_callback; // once it is closed

    static void Show(CallBack_Void callback) {
        Panel<T>::open();
        Panel<T>::instance->init(std::move(callback));
    }
    void init(CallBack_Void callback) { m_callback = std::move(callback); }
    void OnClose() {
        Panel<T>::close();
        std::exchange(m_callback, {})();
    }
};

}
