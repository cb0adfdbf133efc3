#pragma once

#include "game/engine.h"

#include "engine/base/delegate.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace game {

class UIAlertItem;

// After a panel was opened, and after every wish to hide one. The list is the stack of open panels.
using OnPanelEvent = engine::Delegate<void(const std::string& panelName, bool isShow,
                                           const std::vector<Ref<SceneObject>>& panelPool)>;

// Opens and closes the screens, which are templates "UI/<name>". Open ones form a stack: the last is the top
// panel. It hears "GainFocus" and "LooseFocus" as that changes, and "OnClose" when the player presses the
// back key. A panel that is barred as a whole, because it is closing, hears of no key.
class UIManager : public Component {
    DESCRIBED(UIManager)
public:
    static inline Ref<UIManager> instance;
    static constexpr char UIPrefabPath[] = "UI/";

    OnPanelEvent PanelEvent;
    Ref<SceneObject> UIRoot;        // of all panels; none: this object
    Ref<SceneObject> AlertTipPanel; // of all tips
    Ref<SceneObject> AlertTip;      // the template of one
    Vector3 defaultFromPos{0, 100, 0}, defaultTopPos{0, 250, 0}, defaultEndPos{0, 400, 0};
    float defaultTime = 3;
    bool isAutoScale = false;
    bool loadImagesOnLoad = false;

    // By its name alone, as messages and scripts do: it hears "OpenedByName", to show something by itself.
    void ShowPanel(const std::string& panelName, int32_t priority);
    // A panel's depth is its priority. One that is open already keeps its place in the stack.
    void ShowPanel(const std::string& panelName, bool isEnable, int32_t priority);
    // Makes it ahead of use.
    void PrefarePanel(const std::string& panelName) { ShowPanel(panelName, false, -1); }
    void HidePanel(const std::string& panelName, bool isDestroy);
    // Sideways, out of sight: it stays active, but is no longer open.
    void MovePanel(const std::string& panelName, float x);

    SceneObject* GetPanel(const std::string& panelName) const;
    SceneObject* GetTopPanel() const { return GetTopPanel(0); }
    SceneObject* GetTopPanel(int32_t topIndex) const; // so many below the top
    int32_t GetTopPanelZ() const;                     // its priority
    SceneObject* GetContainerPanel(SceneObject* obj) const;
    static std::string GetPanelPrefabName(const SceneObject* panel);
    void CallPanelFunction(const std::string& panelName, std::string_view function,
                           const engine::Value& param) const;
    Vector3 GetScale() const { return scale; }

    void showAlertTip(const std::string& tip);
    // Without a delay it waits for the tips before it.
    void ShowAlertTip(const std::string& tip, float delayTime, float time, Vector3 fromPos, Vector3 toPos,
                      Vector3 endPos);

    // One object for the whole game, made when it's first asked for.
    template <class T> static void RegisterInterface() {
        implType = [] { return std::shared_ptr<engine::Object>(std::make_shared<T>()); };
    }
    template <class T> static T* GetInterface() { return dynamic_cast<T*>(getInterface()); }

protected:
    void onWake() override;
    void onFrame() override;

private:
    SceneObject* findChild(const std::string& panelName) const;
    SceneObject* createPanel(const std::string& panelName);
    void onAlertFinish(UIAlertItem* item, bool isAtTop);
    static engine::Object* getInterface();

    std::map<std::string, Ref<SceneObject>, std::less<>> PanelsPool;
    std::vector<Ref<SceneObject>> showUIList;
    std::vector<Ref<UIAlertItem>> risingTips;
    Vector3 scale{1, 1, 1};
    static inline std::shared_ptr<engine::Object> uiInterface;
    static inline std::shared_ptr<engine::Object> (*implType)() = nullptr;
};

}
