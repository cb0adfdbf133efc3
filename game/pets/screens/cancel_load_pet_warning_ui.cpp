/*
 * Asks a yes-or-no question in a panel. Show opens it and hands the callback to the instance; each
 * button then calls close before it passes on its answer, true for OnConfirm and false for
 * OnClose.
 */
#include "game/pets/screens/cancel_load_pet_warning_ui.h"

#include "game/ui/panels/developer_screens.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(CancelLoadPetWarningUI, AutoFitLanguage, METHODS(OnConfirm, OnClose))

static const DeveloperScreens::Entry cancelLoadPetWarningScreen(CancelLoadPetWarningUI::c_name, [] {
    CancelLoadPetWarningUI::Show(
        [](bool isStopped) { engine::logInfo(engine::str("stopped: ", isStopped)); });
});

void CancelLoadPetWarningUI::Show(const CallBack_Void_B& callback) {
    open();
    instance->ShowPage(callback);
}

void CancelLoadPetWarningUI::OnConfirm() {
    close();
    onCloseCallback(true);
}

void CancelLoadPetWarningUI::OnClose() {
    close();
    onCloseCallback(false);
}

}
