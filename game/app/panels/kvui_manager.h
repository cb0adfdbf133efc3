#pragma once

#include "game/engine.h"

#include <string>
#include <unordered_map>
#include <vector>

namespace game {

// Panels beside those of the UIManager, in the order of their priority, with a pool of their own.
class KVUIManager : public Component {
    DESCRIBED(KVUIManager)
public:
    static inline Ref<KVUIManager> instance;
    static constexpr char UIPrefabPath[] = "UI/";

    Ref<SceneObject> UIRoot, AlertTipPanel; // parents of the panels and of the tips
    Ref<SceneObject> AlertTip;              // the template of one
    std::vector<Ref<SceneObject>> showUIList;

    void ShowPanel(const std::string& panelName, int32_t priority);
    void HidePanel(const std::string& panelName, bool isDestroy);
    Ref<SceneObject> GetPanel(const std::string& panelName) const;
    Ref<SceneObject> GetTopPanel() const;
    void CallPanelFunction(const std::string& panelName, const std::string& function,
                           const engine::Value& param) const;
    void showAlertTip(const std::string& tip);
    void DestroyMenuscenePanel();
    void ShowGameStartPopWindows() {}

protected:
    void onWake() override;

private:
    std::unordered_map<std::string, Ref<SceneObject>> PanelsPool;
};

}
