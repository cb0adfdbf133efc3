/*
 * Hides the age notice through the UIManager, by the name in c_name.
 */
#include "game/ui/dialogs/ui_appropriate.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIAppropriate, Component, METHODS(Show, OnClose))

void UIAppropriate::OnClose() {
    UIManager::instance->HidePanel(c_name, false);
}

}
