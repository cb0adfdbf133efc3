/*
 * Passes tips, panel requests and network notices on to GameHelper, and looks panels up by name in
 * UIManager.
 */
#include "game/app/data_controller.h"

#include "game/core/helper/game_helper_panels.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/text.h"

// What the server client says to the player.
namespace game {

void DataController::ShowAlertTip(const std::string& message) {
    GameHelper::ShowAlertTip(engine::trim(message)); // lists end with a line break
}
void DataController::ShowPanel(const std::string& panelName, int32_t depth) {
    GameHelper::ShowPanelPoor(UIManager::instance, panelName, depth);
}
Ref<SceneObject> DataController::getPanel(const std::string& panelName) {
    return UIManager::instance->GetPanel(panelName);
}
// Sender, reason and text are all ignored: whatever the notice, the player sees the same panel at
// depth 0.
void DataController::showNotePanel(NOTE_FROM, NOTE_REASON, const std::string&) {
    ShowPanel("NoNetworkAlertView", 0);
}

}
