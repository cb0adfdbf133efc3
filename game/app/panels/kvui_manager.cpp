/*
 * Shows, hides and finds panels by name. ShowPanel takes a panel from PanelsPool or clones its
 * template into it, and HidePanel either destroys the panel or switches it off for reuse.
 * showUIList holds the panels being shown, and GetTopPanel reads its end. Alert tips are cloned
 * separately and enter neither.
 */
#include "game/app/panels/kvui_manager.h"

#include "game/core/helper/panel_names.h"
#include "game/core/log/tobrin_log.h"

#include "engine/resources/resources.h"

namespace game {

DESCRIBE(KVUIManager, Component,
         FIELDS(UIRoot, AlertTipPanel, AlertTip, showUIList)
             METHODS(ShowPanel, HidePanel, GetPanel, GetTopPanel, showAlertTip, DestroyMenuscenePanel,
                     ShowGameStartPopWindows))

void KVUIManager::onWake() {
    instance = this;
    object().surviveSceneChange();
    if (AlertTipPanel) AlertTipPanel->surviveSceneChange();
}

void KVUIManager::ShowPanel(const std::string& panelName, int32_t priority) {
    TobrinLog::Log("ShowPanel : " + panelName);
    Ref<SceneObject> panel = GetPanel(panelName);
    if (!panel) {
        const auto source = engine::resources::loadTemplate(UIPrefabPath + panelName);
        // Without a template nothing is shown, and neither pool nor list changes.
        if (!source) return;
        panel = &engine::clone(*source, UIRoot);
        panel->setLocalScale(Vector3::one());
        PanelsPool[panelName] = panel;
    }
    panel->setActive(true);
    // The priority is negated into z: priority 5 puts the panel at -5.
    panel->setLocalPosition({0, 0, static_cast<float>(-priority)});
    // A panel shown twice is listed once and keeps its place.
    if (std::ranges::find(showUIList, panel) == showUIList.end()) showUIList.push_back(panel);
}

void KVUIManager::HidePanel(const std::string& panelName, bool isDestroy) {
    Ref<SceneObject> panel = GetPanel(panelName);
    // A panel from the scene is not in the pool until it is first hidden; from then on ShowPanel
    // reuses it instead of cloning a template.
    if (!panel) panel = UIRoot->child(panelName); // made with the scene
    if (!panel) return TobrinLog::Log("Can't HidePanel : " + panelName + " Because it not exist!");
    std::erase(showUIList, panel);
    if (isDestroy) {
        // Taken out of the pool, so that the next ShowPanel loads a new panel rather than finding
        // the destroyed one.
        PanelsPool.erase(panelName);
        engine::destroy(panel);
    } else {
        panel->setActive(false);
        PanelsPool[panelName] = panel;
    }
}

Ref<SceneObject> KVUIManager::GetPanel(const std::string& panelName) const {
    const auto found = PanelsPool.find(panelName);
    return found == PanelsPool.end() ? nullptr : found->second;
}

Ref<SceneObject> KVUIManager::GetTopPanel() const {
    return showUIList.empty() ? nullptr : showUIList.back();
}

void KVUIManager::CallPanelFunction(const std::string& panelName, const std::string& function,
                                    const engine::Value& param) const {
    // Reaches pooled panels only, hidden ones included; for other names nothing happens.
    if (const Ref<SceneObject> panel = GetPanel(panelName)) panel->send(function, param);
}

void KVUIManager::showAlertTip(const std::string& tip) {
    // Each call makes a new tip, so several can stand at once.
    SceneObject& shown = engine::clone(*AlertTip, AlertTipPanel);
    shown.setLocalScale(Vector3::one());
    shown.send("showTip", tip);
}

void KVUIManager::DestroyMenuscenePanel() {
    HidePanel(PanelNames::MainPanel, true);
}

}
