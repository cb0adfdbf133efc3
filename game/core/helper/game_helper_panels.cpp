/*
 * Prepares, shows and hides panels through the UIManager and tracks which are open. addPoor and
 * addPoorDontClear fill the name lists that initPoor walks, so they have to run before it. addPoor
 * also sets s_isLowRAM, which makes initPoor skip the preparing and HidePanelPoor destroy what it
 * closes. Once initLOG has hooked panelEvent to the manager, s_listPanel follows each panel event,
 * and IsOnlyPanel counts from it.
 */
#include "game/core/helper/game_helper_panels.h"

#include "game/ui/panels/ui_manager.h"
#include "game/ui/widgets/ui_tween_helper_close.h"

#include "engine/base/ordered_map.h"
#include "engine/device/device.h"
#include "engine/ui/canvas.h"

#include <algorithm>

namespace game {

namespace {

engine::OrderedMap<std::string, std::vector<std::string>> s_dictPoorPanel;
std::vector<std::string> s_listPoorDC;
std::string m_stringPoorState;

void add(std::vector<std::string>& list, const std::vector<std::string>& names) {
    list.insert(list.end(), names.begin(), names.end());
}

// A device that doesn't know its memory isn't small.
bool hasLowMemory() {
    const int32_t memory = engine::device().memory;
    // 512 is still low, 513 isn't; a negative value is the unknown case.
    return memory >= 0 && memory < 513;
}

}

void GameHelper::addPoor(UIManager*, std::string_view key, const std::vector<std::string>& tempList) {
    // The memory is asked for once, at the first call. Until then s_isLowRAM is false on small
    // devices too.
    static const bool isLow = hasLowMemory();
    s_isLowRAM = isLow;
    add(s_dictPoorPanel[std::string(key)], tempList);
}

void GameHelper::addPoorDontClear(UIManager*, const std::vector<std::string>& tempList) {
    add(s_listPoorDC, tempList);
}

void GameHelper::initPoor(UIManager*, std::string_view key) {
    // Set before the return for small devices, so isPoorState gives the right answer there as
    // well.
    m_stringPoorState = key;
    if (s_isLowRAM) return;
    for (const auto& [state, panels] : s_dictPoorPanel)
        for (const std::string& panel : panels) {
            if (state == key)
                UIManager::instance->PrefarePanel(panel);
            else
                UIManager::instance->HidePanel(panel, true);
        }
    // Comes last, so a panel that is also in a group hidden above is prepared again.
    for (const std::string& panel : s_listPoorDC) UIManager::instance->PrefarePanel(panel);
}

bool GameHelper::isPoorState(UIManager*, std::string_view key) {
    return key == m_stringPoorState;
}

void GameHelper::ShowPanelPoor(UIManager* manager, const std::string& name, int32_t z, bool isTold) {
    const Ref<UIManager> ui = manager;
    isTold ? ui->ShowPanel(name, true, z) : ui->ShowPanel(name, z);
    SceneObject* panel = ui->GetPanel(name);
    if (!panel || !panel->hasRect()) return;
    engine::RectLayout layout = panel->layout();
    layout.pivot = {0.5f, 0.5f};
    panel->setLayout(layout);
    // A panel kept since its last showing may still have another scale, and isOnEnable takes a
    // scale of zero for closed.
    panel->setLocalScale(Vector3::one());
}

void GameHelper::HidePanelPoor(UIManager* manager, const std::string& key, bool isDestroy) {
    hidePanel(manager, key, isDestroy || s_isLowRAM);
}

void GameHelper::hidePanel(UIManager* manager, const std::string& key, bool isDestroy) {
    const Ref<UIManager> ui = manager;
    SceneObject* panel = ui->GetPanel(key);
    // A panel that isn't there has no closings either and goes to HidePanel. With several closings
    // each is told to close, and hiding is left to them.
    const auto closings = panel ? panel->getAll<UITweenHelperClose>() : std::vector<UITweenHelperClose*>();
    for (UITweenHelperClose* closing : closings) closing->Close(key, isDestroy);
    if (closings.empty()) ui->HidePanel(key, isDestroy);
}

// Hides at once, without a closing animation, and keeps the panel even on small devices, unlike
// HidePanelPoor.
void GameHelper::movePanel(UIManager* manager, const std::string& name) {
    Ref<UIManager>(manager)->HidePanel(name, false);
}

void GameHelper::initLOG(const Callback_I_ListString& callback) {
    UIManager::instance->PanelEvent.addOnce(panelEvent);
    s_callbackPayPos.addOnce(callback);
}

void GameHelper::panelEvent(const std::string& panelName, bool isShow, const std::vector<Ref<SceneObject>>&) {
    // Removing first keeps each name listed once and brings a panel that is shown again to the
    // front: with A, B listed, showing B gives B, A.
    std::erase(s_listPanel, panelName);
    if (isShow) s_listPanel.insert(s_listPanel.begin(), panelName);
}

// True for exactly one: none open gives false, and a listed panel that is missing or switched off
// isn't counted.
bool GameHelper::IsOnlyPanel() {
    return std::count_if(s_listPanel.begin(), s_listPanel.end(), [](const std::string& name) {
               const SceneObject* panel = UIManager::instance->GetPanel(name);
               return panel && panel->activeSelf();
           }) == 1;
}

Vector2 GameHelper::s_rect() {
    static Vector2 _rect;
    // A size still equal to Vector2() is asked for again at the next call; the first other one is
    // kept, even if the interface changes its size later.
    if (_rect == Vector2()) _rect = UIManager::instance->object().sizeDelta();
    return _rect;
}

engine::Canvas* GameHelper::UICanvas() {
    static Ref<engine::Canvas> _UICanvas;
    // Searched again while the reference is empty, so a call before there is a "Canvas" gives null
    // and a later one can still find it.
    if (!_UICanvas)
        if (const SceneObject* canvas = SceneObject::find("Canvas"))
            _UICanvas = canvas->get<engine::Canvas>();
    return _UICanvas;
}

}
