/*
 * A panel and a separate component for its buttons, which closes the panel through the static
 * close() and so needs no reference to it.
 */
#pragma once

#include "game/core/helper/panel_names.h"
#include "game/ui/panels/panel.h"

namespace game {

// Says that there is no network.
class NoNetworkAlertViewUI : public Panel<NoNetworkAlertViewUI, Component> {
    DESCRIBED(NoNetworkAlertViewUI)
public:
    static constexpr const char* c_name = PanelNames::NoNetworkAlertView;
};

// Its buttons.
class NetworkAlert : public Component {
    DESCRIBED(NetworkAlert)
public:
    // Confirming does the same as closing.
    void OnConfirm() { OnClose(); }
    void OnClose() { NoNetworkAlertViewUI::close(); }
};

}
