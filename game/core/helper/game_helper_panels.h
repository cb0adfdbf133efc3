#pragma once

#include "game/core/values/callbacks.h"

#include "engine/base/math.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Canvas;
template <class T> class Ref;
}

namespace game {

class UIManager;

// How screens are opened and closed:
//     GameHelper::ShowPanelPoor(UIManager::instance, "UIMain", 0);
namespace GameHelper {

// On small devices nothing is made ahead of use, and a closed panel is gone.
inline bool s_isLowRAM = false;
// The open panels, the latest first. Known once initLOG was called.
inline std::vector<std::string> s_listPanel;
inline Callback_I_ListString s_callbackPayPos;

// Panels of a group are made ahead while the game is in the state of that name, and destroyed in all others.
void addPoor(UIManager* manager, std::string_view key, const std::vector<std::string>& tempList);
// These stay ready in every state.
void addPoorDontClear(UIManager* manager, const std::vector<std::string>& tempList);
void initPoor(UIManager* manager, std::string_view key);
bool isPoorState(UIManager* manager, std::string_view key);

// Who tells the panel what to show sets `isTold`; else it's opened by its name alone.
void ShowPanelPoor(UIManager* manager, const std::string& name, int32_t z, bool isTold = false);
// A panel with a closing animation goes when that has ended.
void HidePanelPoor(UIManager* manager, const std::string& key, bool isDestroy);
void hidePanel(UIManager* manager, const std::string& key, bool isDestroy);
void movePanel(UIManager* manager, const std::string& name);

// The callback turns the open panels into a number for the place where the player is.
void initLOG(const Callback_I_ListString& callback);
void panelEvent(const std::string& panelName, bool isShow,
                const std::vector<engine::Ref<engine::SceneObject>>& panelPool);
bool IsOnlyPanel();

// Size of the whole interface.
engine::Vector2 s_rect();
engine::Canvas* UICanvas();

}

}
