/*
 * Subscribes to the click of the button on its own object and answers it by sending OnClose to the
 * panel around it, which then decides for itself how to close.
 */
#include "game/ui/panels/panel_close_button.h"

#include "game/ui/panels/ui_manager.h"

#include "engine/base/describe.h"
#include "engine/ui/control.h"

namespace game {

DESCRIBE(PanelCloseButton, Component)

void PanelCloseButton::onWake() {
    const Ref<engine::Button> button = object().get<engine::Button>();
    button->onClick += engine::Event<>::Handler(this, &PanelCloseButton::close);
}

void PanelCloseButton::close() {
    const UIManager* ui = UIManager::instance;
    if (SceneObject* panel = ui ? ui->GetContainerPanel(&object()) : nullptr) panel->send("OnClose");
}

}
