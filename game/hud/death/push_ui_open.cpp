/*
 * Answers the wish to improve by visiting UpgradeInGame through ClosedPlace.
 */
#include "game/hud/death/push_ui.h"

#include "game/menu/hub/closed_place.h"

namespace game {

void PushUI::Improve(bool) {
    ClosedPlace::Visit("UpgradeInGame");
}

}
