/*
 * Describes the panel and the component with its buttons to the engine.
 */
#include "game/ui/dialogs/no_network_alert_view_ui.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(NoNetworkAlertViewUI, Component, METHODS(OnClose))
DESCRIBE(NetworkAlert, Component, METHODS(OnConfirm, OnClose))

}
