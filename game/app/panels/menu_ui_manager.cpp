/*
 * Switches panels on and off; the UpgradeMaxUI panel is also sent "Flush" after it is switched on.
 */
#include "game/app/panels/menu_ui_manager.h"

namespace game {

DESCRIBE(MenuUIManager, Component,
         FIELDS(MenuUI, SelectRoleUI, UpgradeUI, UpgradeMaxUI, ExitUI)
             METHODS(ShowPanel, HidePanel, ShowUpgradeMaxUI, CloseUpgradeMaxUI))

void MenuUIManager::ShowUpgradeMaxUI() {
    ShowPanel(UpgradeMaxUI);
    UpgradeMaxUI->send("Flush", {}, true);
}

}
