/*
 * Defines the methods of ui_network_link.cpp with bodies that only report their name to
 * engine::notBuilt; no panel opens and no reward is given.
 */
#include "game/server/ui_network_link.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void UINetworkLink::Show() { engine::notBuilt("UINetworkLink::Show"); }
void UINetworkLink::OnClickGet() { engine::notBuilt("UINetworkLink::OnClickGet"); }
void UINetworkLink::OnClose() { engine::notBuilt("UINetworkLink::OnClose"); }
void UINetworkLink::close() { engine::notBuilt("UINetworkLink::close"); }
// The empty value is false, which callers read as a reward already taken.
bool UINetworkLink::m_isGetNetLink() { engine::notBuilt("UINetworkLink::m_isGetNetLink"); return {}; }
void UINetworkLink::setM_isGetNetLink(bool) { engine::notBuilt("UINetworkLink::setM_isGetNetLink"); }
void UINetworkLink::onWake() { engine::notBuilt("UINetworkLink::onWake"); }
// Returns an empty Ref and creates no object, so a caller has to check it before use.
Ref<NetworkHelper> NetworkHelper::instance() { engine::notBuilt("NetworkHelper::instance"); return {}; }
void NetworkHelper::openNet() { engine::notBuilt("NetworkHelper::openNet"); }
void NetworkHelper::onFrame() { engine::notBuilt("NetworkHelper::onFrame"); }

}
