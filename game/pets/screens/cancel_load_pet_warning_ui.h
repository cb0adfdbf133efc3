/*
 * The panel keeps a single callback, which ShowPage overwrites, so a second Show before any answer
 * drops the first caller's callback.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

namespace game {

// Stop loading the pet? The callback hears the answer.
class CancelLoadPetWarningUI : public Panel<CancelLoadPetWarningUI> {
    DESCRIBED(CancelLoadPetWarningUI)
public:
    static constexpr char c_name[] = "CancelLoadPetWarningPanel";

    CallBack_Void_B onCloseCallback;

    static void Show(const CallBack_Void_B& callback);
    void ShowPage(const CallBack_Void_B& callback) { onCloseCallback = callback; }
    void OnConfirm();
    void OnClose();
};

}
