/*
 * Makes the panel's Show, OnGoto and OnClose known to the engine.
 */
#include "game/ui/dialogs/ios_good_reputation_panel.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(IosGoodReputationPanel, Component, METHODS(Show, OnGoto, OnClose))

}
