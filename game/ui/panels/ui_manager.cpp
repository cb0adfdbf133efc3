/*
 * Runs the stack of panels, the tips and the access to the game's own interface object. PanelsPool
 * remembers panels by name, open or not, while showUIList holds the open ones with the top one
 * last. ShowPanel finds or clones a panel, puts it in place and on the stack, and only then
 * activates it; HidePanel takes it off the stack before it tells the next one. References can
 * outlive their objects, so look-ups treat condemned ones as missing. Tips are clones too, and
 * they report back through onAlertFinish, which destroys them.
 */
#include "game/ui/panels/ui_manager.h"

#include "game/ui/panels/image_util.h"
#include "game/ui/panels/ui_alert_item.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/input/screen.h"
#include "engine/resources/resources.h"
#include "engine/ui/canvas.h"

#include <algorithm>
#include <cmath>

namespace game {

DESCRIBE(UIManager, Component,
         FIELDS(UIRoot, AlertTipPanel, AlertTip, defaultFromPos, defaultTopPos, defaultEndPos, defaultTime,
                isAutoScale, loadImagesOnLoad) FIELD_AS("showUIList", showUIList, engine::NotStored)
             OVERLOAD(ShowPanel, void(const std::string&, int32_t))
                 METHODS(PrefarePanel, HidePanel, MovePanel, GetPanel, GetTopPanelZ, GetContainerPanel,
                         GetPanelPrefabName, GetScale, showAlertTip, ShowAlertTip)
                     OVERLOAD(GetTopPanel, SceneObject*() const)
                         OVERLOAD(GetTopPanel, SceneObject*(int32_t) const))

namespace {

bool isGone(const Ref<SceneObject>& object) {
    return !object || object->isCondemned();
}

}

// The interface lives as long as the game. Every scene may bring one, to work when started by itself; the
// first one stays.
void UIManager::onWake() {
    if (instance && instance != this) {
        engine::destroy(&object());
        // The tips may hang outside this object, so they have to go separately.
        engine::destroy(AlertTipPanel);
        return;
    }
    instance = this;
    if (!UIRoot) UIRoot = &object();
    object().surviveSceneChange();
    if (AlertTipPanel) AlertTipPanel->surviveSceneChange();
    if (isAutoScale && object().get<engine::Canvas>()) {
        const Vector2 wanted = engine::Canvas::resolution, size = engine::screen::size();
        // The axis with the larger ratio stays at 1 and the other is stretched. If 1080 x 1920 is
        // wanted and the screen has 1080 x 2400, a is 1 and b is 0.8, which gives (1, 1.25, 1).
        const float a = wanted.x / size.x, b = wanted.y / size.y;
        scale = a > b ? Vector3{1, a / b, 1} : Vector3{b / a, 1, 1};
        engine::logInfo(
            engine::str("UI缩放比例为：(", scale.x, ", ", scale.y, ", ", scale.z, ")(", a, "/", b, ")"));
    }
    // Zero, a negative number and NaN all fail this test and count as unset. The whole vector is
    // replaced then, x and z included.
    if (!(defaultFromPos.y > 0)) defaultFromPos = {0, 100, 0};
    if (!(defaultTopPos.y > 0)) defaultTopPos = {0, 250, 0};
    if (!(defaultEndPos.y > 0)) defaultEndPos = {0, 400, 0};
    if (!(defaultTime > 0)) defaultTime = 3;
    if (loadImagesOnLoad) startRoutine(ImageUtil::LoadAllAync());
}

void UIManager::onFrame() {
    SceneObject* top = GetTopPanel();
    if (top && engine::input::isDown(engine::Key::Escape) && !engine::CanvasGroup::bars(*top))
        top->send("OnClose");
}

// ---------------------------------------------------------------- panels

SceneObject* UIManager::findChild(const std::string& panelName) const {
    const auto child = UIRoot->child(panelName);
    return child ? child : UIRoot->child(panelName + "(Clone)");
}

// It comes up later, when it stands in its place.
SceneObject* UIManager::createPanel(const std::string& panelName) {
    Ref<SceneObject> source = engine::resources::loadTemplate(UIPrefabPath + panelName);
    // Without a template, a child of the root with that name serves as the source.
    if (!source) source = findChild(panelName);
    if (!source) return nullptr;
    const bool wasActive = source->activeSelf();
    // The source is off while it is cloned, so the copy starts inactive and can be placed before
    // it comes up. Afterwards the source gets its own state back.
    source->setActive(false);
    SceneObject& panel = engine::clone(*source, UIRoot);
    source->setActive(wasActive);
    panel.setLocalScale(scale);
    PanelsPool[panelName] = &panel;
    return &panel;
}

void UIManager::ShowPanel(const std::string& panelName, int32_t priority) {
    // Read before the panel is shown, since that changes the answer. One that is barred because it
    // is closing counts as not open and hears OpenedByName again.
    const SceneObject* known = GetPanel(panelName);
    const bool wasOpen = known && known->activeSelf() && !engine::CanvasGroup::bars(*known);
    ShowPanel(panelName, true, priority);
    if (!wasOpen) CallPanelFunction(panelName, "OpenedByName", {});
}

void UIManager::ShowPanel(const std::string& panelName, bool isEnable, int32_t priority) {
    // This also reaches a panel that is on top and shown once more: it loses the focus here and
    // gains it again at the end.
    if (SceneObject* top = GetTopPanel(); top && top->isActive()) top->send("LooseFocus");
    SceneObject* found = GetPanel(panelName);
    // A reference, not a pointer, so that the checks below notice when the panel is destroyed
    // while it comes up.
    const Ref<SceneObject> panel = found ? found : createPanel(panelName);
    if (!panel) return;
    // Priority 150 becomes z = -150; GetTopPanelZ takes the absolute value to get 150 back.
    panel->setLocalPosition({0, 0, static_cast<float>(-priority)});
    if (!isEnable) return panel->setActive(false);
    // In its place first: what it opens while it comes up lies above it.
    panel->setLastSibling();
    std::erase_if(showUIList, isGone);
    // The panel joins the stack before it is activated, so that a panel it opens while waking
    // lands above it in the list as well.
    if (std::find(showUIList.begin(), showUIList.end(), panel) == showUIList.end())
        showUIList.push_back(panel);
    panel->setActive(true);
    if (!panel || !panel->activeSelf()) return; // it may have closed itself
    PanelEvent(panelName, true, showUIList);
    // A listener of PanelEvent may have destroyed the panel.
    if (panel) panel->send("GainFocus");
}

void UIManager::HidePanel(const std::string& panelName, bool isDestroy) {
    // Kept to compare at the end: hiding a panel below the top must not give the top one the focus
    // twice.
    const SceneObject* topBefore = GetTopPanel();
    SceneObject* panel = GetPanel(panelName);
    // A child of the root that ShowPanel didn't make is taken into the pool here, so that later
    // calls find it by name.
    if (!panel && !panelName.empty() && (panel = UIRoot->child(panelName))) PanelsPool[panelName] = panel;
    if (panel) {
        // Off the stack before it hears LooseFocus, so whatever it does in answer already sees the
        // next panel as the top one.
        std::erase(showUIList, Ref<SceneObject>(panel));
        panel->send("LooseFocus");
        panel->setActive(false);
        if (isDestroy) {
            PanelsPool.erase(panelName);
            engine::destroy(panel);
        }
    } else {
        engine::logWarning("Can't HidePanel : " + panelName + " Because it not exist!");
    }
    std::erase_if(showUIList, isGone);
    PanelEvent(panelName, false, showUIList);
    SceneObject* top = GetTopPanel();
    if (top && top != topBefore && top->isActive()) top->send("GainFocus");
}

void UIManager::MovePanel(const std::string& panelName, float x) {
    SceneObject* panel = GetPanel(panelName);
    // It leaves the stack but not the pool, so GetPanel still finds it and ShowPanel can open it
    // again.
    if (panel) std::erase(showUIList, Ref<SceneObject>(panel));
    if (!panel) panel = UIRoot->child(panelName);
    if (!panel) return engine::logWarning("Can't MovePanel : " + panelName + " Because it not exist!");
    const Vector3 position = panel->localPosition();
    panel->setLocalPosition({x, position.y, position.z});
}

SceneObject* UIManager::GetPanel(const std::string& panelName) const {
    const auto found = PanelsPool.find(panelName);
    // A destroyed panel may leave its entry behind; it reads as missing, and createPanel
    // overwrites it.
    return found == PanelsPool.end() || isGone(found->second) ? nullptr : found->second.get();
}

SceneObject* UIManager::GetTopPanel(int32_t topIndex) const {
    // Condemned entries don't use up the index. With A, B, C on the stack and C condemned, 0 gives
    // B and 1 gives A.
    for (size_t i = showUIList.size(); i-- > 0;)
        if (!isGone(showUIList[i]) && topIndex-- == 0) return showUIList[i];
    return nullptr;
}

int32_t UIManager::GetTopPanelZ() const {
    const SceneObject* top = GetTopPanel();
    return top ? engine::toInt(std::abs(top->localPosition().z)) : 0;
}

SceneObject* UIManager::GetContainerPanel(SceneObject* obj) const {
    while (obj && obj->parent() != UIRoot) obj = obj->parent();
    return obj;
}

std::string UIManager::GetPanelPrefabName(const SceneObject* panel) {
    // Without a bracket find gives npos, and substr then returns the whole name.
    return panel ? panel->name().substr(0, panel->name().find('(')) : "";
}

void UIManager::CallPanelFunction(const std::string& panelName, std::string_view function,
                                  const engine::Value& param) const {
    if (SceneObject* panel = GetPanel(panelName)) panel->send(function, param);
}

// ---------------------------------------------------------------- tips

void UIManager::showAlertTip(const std::string& tip) {
    // The delay of -1 asks ShowAlertTip to work one out from the tips still rising.
    if (AlertTip) ShowAlertTip(tip, -1, defaultTime, defaultFromPos, defaultTopPos, defaultEndPos);
}

void UIManager::ShowAlertTip(const std::string& tip, float delayTime, float time, Vector3 fromPos,
                             Vector3 toPos, Vector3 endPos) {
    SceneObject& object = engine::clone(*AlertTip, AlertTipPanel);
    object.setLocalScale(Vector3::one());
    auto& item = object.getOrAdd<UIAlertItem>();
    // Tips destroyed before they reported would otherwise lengthen the delay of later ones.
    std::erase_if(risingTips, [](const Ref<UIAlertItem>& other) { return !other; });
    risingTips.push_back(&item);
    // The new tip is already counted: the first waits 0.2 seconds, a second one sent while it
    // rises 0.4, a third 0.6.
    if (!(delayTime > 0)) delayTime = 0.2f * static_cast<float>(risingTips.size());
    item.showTip(tip, delayTime, time, fromPos, toPos, endPos, {this, &UIManager::onAlertFinish});
}

void UIManager::onAlertFinish(UIAlertItem* item, bool isAtTop) {
    // Comes twice for a tip. At the top it only leaves the queue, so that later tips wait less; on
    // the second call there is nothing left to erase and the object goes.
    std::erase(risingTips, Ref<UIAlertItem>(item));
    if (!isAtTop) engine::destroy(&item->object());
}

// ---------------------------------------------------------------- the game's interface

engine::Object* UIManager::getInterface() {
    if (!implType) engine::logWarning("You Must call <RegisterInterface> Before Get!");
    // Made once and kept: registering another type afterwards doesn't replace an object that
    // exists. With nothing registered or made the result is null.
    if (!uiInterface && implType) uiInterface = implType();
    return uiInterface.get();
}

}
