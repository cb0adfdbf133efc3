/*
 * Passes three named messages on to the UI helpers: open a panel, show a tip, close the panel this
 * sits on.
 */
#include "game/ui/panels/panel_gallery.h"

#include "game/core/helper/game_helper_panels.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(PanelGallery, AutoFitLanguage, METHODS(Open, Tip, OnClose))

void PanelGallery::Open(const std::string& panelName) {
    UIManager* ui = UIManager::instance;
    // A hundred above the top panel: over one at 200 the new panel gets 300, and with none open
    // 100.
    GameHelper::ShowPanelPoor(ui, panelName, ui->GetTopPanelZ() + 100);
}

void PanelGallery::Tip(const std::string& text) {
    GameHelper::ShowAlertTip(text);
}

void PanelGallery::OnClose() {
    // The object's name is cut at its first bracket, so "Shop(Clone)" hides the panel known as
    // "Shop".
    GameHelper::HidePanelPoor(UIManager::instance, UIManager::GetPanelPrefabName(&object()), false);
}

}
